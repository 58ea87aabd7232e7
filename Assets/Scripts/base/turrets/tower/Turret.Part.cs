namespace Tarnwel;

// The part that a drone brings for a turret's dead printer: it melts into the printer and wakes it.
public partial class Turret
{
    /// <summary>Seconds that the part lies whole before it melts.</summary>
    const float PART_HOLD = 0.7f;

    /// <summary>Frames per second of the part's melting.</summary>
    const float PART_FPS = 11;

    /// <summary>Pixels per second at which the part settles into its seat.</summary>
    const float PART_SETTLE = 14;

    /// <summary>Seconds between two looks at whether the drone is setting its load down.</summary>
    const float IRON_ASK_EVERY = 0.5f;

    /// <summary>The last drone that took up a part or iron for this turret. It stays known after the delivery.</summary>
    public Drone Courier;

    /// <summary>The brought part; the living printer, its antenna, and its face while it begs for iron.</summary>
    SpriteRenderer partSr, printerSr, antennaSr, begSr;

    /// <summary>Where the part settles on the dead printer.</summary>
    Vector2 partSeat;

    /// <summary>partT: frames (not seconds) that the part has melted. partWait: seconds until it begins to.</summary>
    float partT, partWait;

    /// <summary>World time of the next look at the drone, and whether the last one found it setting its load down here.</summary>
    float ironAskAt;
    bool ironLanding;

    public bool WantsPart => State == Phase.Sealed;

    /// <summary>Whether the drone is just setting its load down on this turret.</summary>
    bool CourierLanding
    {
        get
        {
            if (!Courier.Lives()) return false;
            if (WorldTime.Now >= ironAskAt) (ironAskAt, ironLanding) = (WorldTime.Now + IRON_ASK_EVERY, Courier.LandsAt(this));
            return ironLanding;
        }
    }

    /// <summary>Takes the part that the drone lets fall.</summary>
    /// <param name="at">World position of the seat into which the part falls.</param>
    /// <param name="from">World position of the drone's claws.</param>
    public void TakePart(Vector2 at, Vector2 from)
    {
        if (!WantsPart || partSr.Lives()) return;
        (State, partSeat, partT, partWait) = (Phase.Idle, at, 0, PART_HOLD);
        partSr = Layer("part", Tex.Pick(partMeltF, 0), above: 24);
        partSr.Object.Position = from;
        Sfx.At("turret_part_drop", X);
        if (World.PartTrace)
            Log.Info($"спираль: слой {partSr.Order}, корпус {Spr.Order}; " +
                $"из клешней {from.X:F1};{from.Y:F1}, гнездо {at.X:F1};{at.Y:F1}");
    }

    /// <summary>Wakes the dead printer without a part, for launch keys and test stands.</summary>
    public void Unseal()
    {
        if (!WantsPart) return;
        State = Phase.Idle;
        SpawnAntenna();
    }

    void MeltPart(float dt)
    {
        if (!partSr.Lives()) return;
        var at = partSr.Object.Position = Maths.Toward(partSr.Object.Position, partSeat, PART_SETTLE * dt);
        if (partWait > 0)
        {
            partWait -= dt;
            if (partWait <= 0) Sfx.At("turret_part_melt", X);
            return;
        }
        int frame = (int)(partT += PART_FPS * dt);
        if (frame < partMeltF.Length)
        {
            partSr.Sprite = partMeltF[frame];
            DrawPartMelt(at, frame / (float)partMeltF.Length);
            return;
        }
        Remove(ref partSr);
        SpawnAntenna();
    }

    /// <summary>Puts the living printer and its antenna in the place of the dead one.</summary>
    void SpawnAntenna()
    {
        if (printerSr.Lives()) return;
        (antennaT, liveT) = (0, 0);
        antennaSr = Layer("antenna", Tex.Pick(antennaF, 0), above: 8, PrinterY + ANTENNA_AT);
        printerSr = Layer("printer", Tex.Pick(liveF, 0), above: 7, PrinterY);
        begSr = Layer("beg", Tex.Pick(begF, 0), above: 9, PrinterY);
        antennaSr.Enabled = begSr.Enabled = Spr.Enabled = false;
    }

    /// <param name="above">Sorting places above the lower end of the turret's band; from 16 on, in front of its neighbours.</param>
    /// <param name="y">Pixels above the turret's foot.</param>
    SpriteRenderer Layer(string name, Sprite sprite, int above, float y = 0) =>
        Object.AddSprite(name, World.LitMaterial, Band + above, sprite, new(0, y));

    static void Remove(ref SpriteRenderer layer)
    {
        if (layer.Lives()) layer.Object.Discard();
        layer = null;
    }
}
