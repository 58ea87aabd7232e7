namespace Tarnwel;

// A turret is paid in two places: on the beacon (a "bug") for the digging, and on the printer for each tier.
public partial class Turret
{
    /// <summary>Pixels from the printer's foot to its telescopic antenna. The mast for the beam stands on top of that.</summary>
    const float ANTENNA_AT = 26;

    /// <summary>Pixels by which the antenna slides out.</summary>
    const float ANTENNA_H = 26;

    /// <summary>Frames per second of the antenna's sliding.</summary>
    const float ANTENNA_FPS = 14;

    /// <summary>Share from which the antenna, or the printer's gate, counts as fully out.</summary>
    const float ALL_OUT = 0.98f;

    /// <summary>paid: grams paid for the next tier. antennaT: frames, not seconds, by which the antenna is out.</summary>
    float paid, antennaT;

    /// <summary>Grams of energy for each tier of the turret.</summary>
    public static int TierCost => Maths.RoundInt(Cfg.tierCost);

    bool TierPaid => Grams.Enough(paid, TierCost);

    /// <summary>How far the telescopic antenna is out, 0 to 1.</summary>
    float TeleOut => antennaF.Length < 2 ? 1 : antennaT / (antennaF.Length - 1);

    public override bool CanAccept() =>
        State == Phase.Idle ? !MastDone && !ironDue : State == Phase.Heap && !digOrdered && Tagged;

    public override float Owed => Math.Max(0, State == Phase.Heap ? DigCost - digPaid : TierCost - paid);

    public override float Charge(float amount) => !CanAccept() ? 0 : StillHeap ? PayDig(amount) : PayTier(amount);

    float PayDig(float amount)
    {
        float taken = Grams.Pour(ref digPaid, DigCost, amount);
        if (!Grams.Enough(digPaid, DigCost)) return taken;
        digOrdered = true;
        World.I.Sparks(Pos + BUG_AT + new Vector2(0, 4));
        Sfx.At("heap_call", X);
        return taken;
    }

    float PayTier(float amount)
    {
        float taken = Grams.Pour(ref paid, TierCost, amount);
        if (!TierPaid) return taken;
        AskForIron();
        Sfx.At("turret_iron_call", X);
        return taken;
    }

    public override bool HasAntenna() => CanAccept();

    public override Vector2 AntennaFoot() =>
        StillHeap ? DigSite.MastFoot(BUG_AT) : new(0, PrinterY + ANTENNA_AT + TeleOut * ANTENNA_H);

    public override float AntennaLen() => StillHeap ? GameConfig.I.beam.bugMast : GameConfig.I.beam.turretMast;
    public override Vector2? LaterTip =>
        StillHeap ? new(0, PrinterY + ANTENNA_AT + ANTENNA_H + GameConfig.I.beam.turretMast) : null;

    public override bool AntennaWanted() =>
        StillHeap ? Tagged && !digOrdered && BeamChosen() : TeleOut > ALL_OUT && base.AntennaWanted();

    /// <summary>Slides the antenna out while the printer wants energy, and in again afterwards.</summary>
    void SlideAntenna(float dt)
    {
        // Frames of the antenna's sheet below which it counts as fully in.
        const float IN = 0.01f;
        if (!antennaSr.Lives()) return;
        float wanted = CanAccept() ? antennaF.Length - 1 : 0;
        if (antennaT <= IN && wanted > antennaT) Sfx.At("turret_antenna", X);
        antennaT = Maths.Toward(antennaT, wanted, ANTENNA_FPS * dt);
        antennaSr.Sprite = Tex.Pick(antennaF, Maths.RoundInt(antennaT));
        antennaSr.Enabled = antennaT > IN;
        antennaSr.Object.LocalPosition = new(0, PrinterY + ANTENNA_AT);
    }

    /// <summary>Draws the lights that show the price of the next tier.</summary>
    void DrawNeed()
    {
        // Pixels: from the printer's foot to the lights, size of a light, and from one light to the next.
        const float ABOVE = 30, PIP = 1.5f, STEP = 3;
        // Share of its length from which the mast for the beam is far enough out.
        const float MAST_OUT = 0.9f;
        if (State != Phase.Idle || !CanAccept() || TeleOut <= ALL_OUT || AntennaExtent() <= MAST_OUT * AntennaLen()) return;
        Beacon.NeedColumn(OverPrinter(ABOVE), TierCost, paid, PIP, STEP, Band + L_LIGHT, clipY: Pos.Y);
    }

    /// <summary>Draws the mast for the beam, and its light. The turret's own mast, of three tiers, is another thing.</summary>
    void RunMast()
    {
        if (State == Phase.Ready || Travelling)
        {
            AntennaLight.Enabled = false;
            return;
        }
        UpdateAntennaLight();
        DrawAntenna();
    }
}
