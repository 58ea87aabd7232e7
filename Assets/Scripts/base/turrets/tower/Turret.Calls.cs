namespace Tarnwel;

// How a turret's printer shows what it lacks: a hologram of the thing, and red blips when there is no iron to be had at all.
public partial class Turret
{
    /// <summary>Seconds from one run of the red blips to the next.</summary>
    const float BEG_PERIOD = 3;

    /// <summary>Frames per second of the begging printer's picture. The blips have a pace of their own.</summary>
    const float BEG_FPS = 9;

    /// <summary>Pixels from the printer's foot up to the foot of the hologram, not to its top.</summary>
    const float HOLO_TOP = 28;

    /// <summary>Colours of the red blips, and of the glow that swells and fades in the printer's mouth.</summary>
    static readonly Color BLIP = new(1, 0.34f, 0.26f), BREATH = new(1, 0.16f, 0.12f);

    /// <summary>The two things that the printer can lack: its part (a spiral coil) and iron.</summary>
    Sprite partSheet, ironSheet;

    /// <summary>What the hologram shows: partSheet or ironSheet, so not always a coil. Null before it first opens.</summary>
    Sprite coilSubject;

    /// <summary>The layer that shows coilSubject; null before the hologram first opens.</summary>
    SpriteRenderer coilSr;

    /// <summary>How far the hologram is open, 0 to 1.</summary>
    float screenK;

    /// <summary>Whether a player is near enough for the hologram to open.</summary>
    bool Watched => World.I.PlayerNear(X) is { } player && Math.Abs(player.X - X) <= Cfg.spiralHoloReach;

    /// <summary>Whether the printer begs for iron: it needs some, and none lies about that could be brought.</summary>
    bool Begs => WantsIron && World.I.HasIronRequest && !InMyStage(OreShard.All) && !InMyStage(World.I.OreNodes);

    bool InMyStage<T>(List<T> things) where T : Entity
    {
        foreach (var thing in things)
            if (thing.Lives() && thing.Object.Parent == Object.Parent) return true;
        return false;
    }

    /// <summary>Opens and closes the hologram. It closes before it shows another thing.</summary>
    void SpiralScreen(float dt)
    {
        var subject = WantsIron ? ironSheet : WantsPart ? partSheet : null;
        if (subject != null && CourierLanding) subject = null;
        if (subject == null && screenK <= 0) return;
        bool changes = coilSr != null && subject != null && subject != coilSubject;
        float wanted = subject != null && !changes && Watched ? 1 : 0;
        screenK = Maths.Toward(screenK, wanted, dt / Math.Max(Cfg.spiralScreenTime, 0.05f));
        if (changes && screenK <= 0) coilSubject = subject;
        if (coilSr == null && subject != null && screenK > PrinterHolo.HOLO_CONE)
            (coilSubject, coilSr) = (subject, Object.AddSprite("spiral_call", TurretOrb.GlowMaterial, Band + 7, subject));
        var shown = coilSubject ?? subject;
        PrinterHolo.Draw(OverPrinter(HOLO_TOP), screenK, shown, shown == ironSheet, X, Band, Cfg.spiralBlink, coilSr);
    }

    /// <summary>Draws the red blips with which the printer begs for iron, and the glow of its mouth.</summary>
    void DrawBeg()
    {
        // Number of blips in a run, seconds from one to the next, seconds in which each fades, pixels above the printer's foot.
        const float BLIPS = 3, BLIP_APART = 0.17f, BLIP_FADE = 0.11f, BLIP_Y = 34;
        // Seconds from one glow of the mouth to the next.
        const float BREATH_TIME = 1.1f;
        if (!begSr.Lives()) return;
        bool begs = Begs;
        float since = WorldTime.Now % BEG_PERIOD;
        int frame = (int)(since * BEG_FPS);
        begSr.Enabled = begs && frame < begF.Length;
        if (!begs) return;
        begSr.Sprite = Tex.Pick(begF, frame);
        begSr.Object.LocalPosition = new(0, PrinterY);
        for (int i = 0; i < BLIPS && since >= BLIP_APART * i; i++)
        {
            float left = 1 - Maths.Clamp01((since - BLIP_APART * i) / BLIP_FADE);
            if (left > 0) P.Glow(OverPrinter(BLIP_Y), 6 + 6 * left, BLIP.WithAlpha(0.55f * left), Band + L_OVER);
        }
        float breath = Maths.Sin(since % BREATH_TIME / BREATH_TIME * Maths.PI);
        P.Glow(Mouth, 11 + 7 * breath * breath, BREATH.WithAlpha(0.22f * breath * breath), Band + L_OVER);
    }
}
