namespace Tarnwel;

// The printer melts a chunk of iron for each tier, and climbs the mast that it prints.
public partial class Turret
{
    /// <summary>Height in pixels of a tier that takes exactly the configured printing time.</summary>
    const float TIER_H = 32;

    /// <summary>Pixels by which the printer overlaps the top tier.</summary>
    const float PRINTER_GRIP = 14;

    /// <summary>Pixels from the printer's foot to its mouth.</summary>
    const float MOUTH_Y = 19;

    /// <summary>Pixels from the printer's foot to the iron that a drone drops.</summary>
    const float IRON_ABOVE = 22;

    /// <summary>Share of the configured printing time in which the iron melts.</summary>
    const float MELT_SHARE = 0.35f;

    /// <summary>Maximum seconds that the melting takes.</summary>
    const float MELT_MAX = 1.4f;

    [Lasting(Because.CACHE)] static readonly Dictionary<(Sprite Whole, int Rows), Sprite> cuts = [];

    readonly SpriteRenderer[] tierSr = new SpriteRenderer[TIERS];
    SpriteRenderer growSr, ironSr;

    /// <summary>Rows of the next tier that are printed.</summary>
    int growRows;

    /// <summary>Whether the next tier is paid for, and its iron asked for.</summary>
    bool ironDue;

    /// <summary>Seconds since the printer took the next tier's iron, which melts before the tier begins to grow.</summary>
    float printT;

    /// <summary>Whether the printer waits for a drone to bring iron.</summary>
    public bool WantsIron => State == Phase.Idle && ironDue;

    /// <summary>Height above the ground at which a drone lets the iron fall.</summary>
    public float IronDropY => PrinterY + IRON_ABOVE;

    /// <summary>Seconds that the next tier takes, from the melting of its iron on.</summary>
    public float TierTime => Math.Max(DigSite.LEAST_TIME, Cfg.tierPrint * TierH(Math.Min(Tiers, TIERS - 1)) / TIER_H);

    /// <summary>Share of the next tier that is printed.</summary>
    public float PrintPart => Maths.Clamp01((printT - Melt) / Math.Max(TierTime - Melt, 0.1f));

    /// <summary>Height of the printer's foot above the ground. It climbs while a tier grows.</summary>
    public float PrinterY => Maths.Lerp(Perch(Tiers), Perch(Tiers + 1), State == Phase.Printing ? PrintPart : 0);

    /// <summary>Seconds in which the iron melts, before the tier begins to grow.</summary>
    static float Melt => Math.Min(Cfg.tierPrint * MELT_SHARE, MELT_MAX);
    Vector2 Mouth => OverPrinter(MOUTH_Y);

    Vector2 OverPrinter(float height) => Pos + new Vector2(0, PrinterY + height);

    /// <summary>Returns the height of the printer's foot on a mast of this many tiers.</summary>
    float Perch(int tiers) => Math.Max(0, TierBase(tiers) - PRINTER_GRIP);

    /// <summary>Returns the height of a tier's picture.</summary>
    float TierH(int i) => i is >= 0 and < TIERS && tierPictures[i] is { } picture ? picture.Rect.H : TIER_H;

    /// <summary>Returns the height of a tier's foot above the ground.</summary>
    float TierBase(int tier)
    {
        float y = 0;
        for (int i = 0; i < Math.Min(tier, TIERS); i++) y += TierH(i);
        return y;
    }

    void AskForIron()
    {
        ironDue = true;
        World.I.Alive()?.RequestIron(this);
    }

    public void TakeIron()
    {
        if (State != Phase.Idle) return;
        (State, printT) = (Phase.Printing, 0);
        ironSr = Layer("iron", Tex.Pick(ironMeltF, 0), above: 9, IronDropY);
        Sfx.At("turret_print_start", X);
    }

    void Print(float dt)
    {
        printT += dt;
        if (ironSr.Lives()) MeltIron();
        if (!MastDone) Grow();
        if (printT >= TierTime) FinishTier();
    }

    void MeltIron()
    {
        float k = Maths.Share(0, Melt, printT);
        ironSr.Sprite = Tex.Pick(ironMeltF, (int)(k * ironMeltF.Length));
        DrawPartMelt(ironSr.Object.Position, k);
        ironSr.Object.LocalPosition = new(0, PrinterY + Maths.Lerp(IRON_ABOVE, MOUTH_Y, k));
        if (printT >= Melt) Remove(ref ironSr);
    }

    void Grow()
    {
        if (tierPictures[Tiers] is not { } whole) return;
        int height = (int)whole.Rect.H, rows = Math.Clamp(Maths.RoundInt(PrintPart * height), 1, height);
        growSr ??= Layer($"tier{Tiers}_print", sprite: null, L_MAIN, MastTop);
        if (rows != growRows) (growRows, growSr.Sprite) = (rows, Cut(whole, rows));
    }

    /// <summary>Cuts out the lowest rows of a picture.</summary>
    static Sprite Cut(Sprite src, int rows)
    {
        if (cuts.TryGetValue((src, rows), out var known) && known.Lives()) return known;
        return cuts[(src, rows)] = new(src, src.Rect with { H = rows }, new(0.5f, 0), src.PixelsPerUnit);
    }

    void FinishTier()
    {
        Sfx.At("turret_tier_done", X);
        World.I.Sparks(Pos + new Vector2(0, MastTop + TierH(Tiers) / 2));
        Remove(ref growSr);
        Remove(ref ironSr);
        RaiseTier();
        (growRows, paid, ironDue, printT) = (0, 0, false, 0);
        State = MastDone ? Phase.Ready : Phase.Idle;
        if (MastDone) FinishMast();
    }

    void RaiseTier()
    {
        tierSr[Tiers] = Layer($"tier{Tiers}", tierPictures[Tiers], L_MAIN - Tiers, MastTop);
        Tiers++;
    }

    void FinishMast()
    {
        if (Object.Parent == World.I.MainStage)
        {
            if (World.I.StatsHere) GameStats.MarkNext("turret_1", "turret_2");
            Achievements.Grant("turret_first", Achievements.ANYBODY);
        }
        Sfx.At("turret_printer_gone", X);
        (goneT, goneFrom) = (0, PrinterY);
        Remove(ref begSr);
    }
}
