namespace Tarnwel;

// A wall that loses strength cracks, quarter by quarter, and heals while it is mended.
public partial class Wall
{
    /// <summary>Seconds in which a stage of cracks appears.</summary>
    const float CRACK_TIME = 0.35f;

    /// <summary>Seconds in which a stage of cracks heals.</summary>
    const float HEAL_TIME = 0.7f;

    /// <summary>Added before rounding down, so that a finished stage counts in spite of rounding errors.</summary>
    const float JUST = 0.0001f;

    /// <summary>Steps in which a crack grows.</summary>
    const int GROW_STEPS = 8;

    [Lasting(Because.CACHE)] static readonly Dictionary<long, Sprite> scarred = [];

    /// <summary>The stage of cracks that is shown, 0 to 3; in between while a crack grows.</summary>
    float scarShown;

    /// <summary>The lamps painted on the wall. Cracks leave them whole.</summary>
    LightCore.Lamps lamps;

    int ScarStage => Solid ? (Hp / Math.Max(MaxHp(Level), 0.01f)) switch { > 0.75f => 0, > 0.5f => 1, > 0.25f => 2, _ => 3 } : 0;

    void UpdateScars(float dt)
    {
        if (!Spr.Enabled || !Solid)
        {
            scarShown = 0;
            return;
        }
        int old = (int)(scarShown + JUST), target = ScarStage;
        scarShown = Maths.Toward(scarShown, target, dt / (scarShown < target ? CRACK_TIME : HEAL_TIME));
        int stage = (int)(scarShown + JUST);
        if (stage > old) Crumbs(stage);
        var picture = ScarredNow();
        if (Spr.Sprite != picture) Spr.Sprite = picture;
    }

    void Crumbs(int stage)
    {
        GroundPuff(Math.Max(TopY * 0.6f, 4));
        if (stage >= 2) Rubble.Burst(Picture(Level), Pos, Band + 5, count: 3, spread: 18, up: 55, floor: Pos.Y);
    }

    Sprite ScarredNow()
    {
        var whole = Picture(Level);
        int stage = (int)(scarShown + JUST), grow = GROW_STEPS, seed = Slot * 11 + Side * 37 + 5;
        float part = scarShown - stage;
        if (part >= 0.001f)
        {
            stage++;
            grow = Math.Clamp(Maths.CeilInt((1 - (1 - part) * (1 - part)) * GROW_STEPS), 1, GROW_STEPS);
        }
        if (stage < 1) return whole;
        var picture = Scarred(whole, stage, seed, grow);
        lamps?.Share(whole, picture);
        return picture;
    }

    static Sprite Scarred(Sprite src, int stage, int seed, int grow)
    {
        if (!src.Lives()) return null;
        // From the lowest bit: 12 bits for the seed, 4 for the steps of growth, 3 for the stage, and the rest for the picture.
        long key = (long)src.Id << 19 | (long)stage << 16 | (long)grow << 12 | (uint)(seed & 0xFFF);
        if (scarred.TryGetValue(key, out var picture)) return picture;
        int w = (int)src.Rect.W, h = (int)src.Rect.H;
        picture = ScarPixels(src, stage, seed, grow) is { } px
            ? Painted(px.AsSpan(0, w * h), w, h, new(0.5f, 0), src.PixelsPerUnit)
            : src;
        return scarred[key] = picture;
    }

    /// <summary>Writes a picture for each tier into a folder: a row of walls, from whole to fully cracked.</summary>
    public static void DumpScars(string dir)
    {
        const int SEED = 42;

        // Pictures in a row: the whole wall, then each step of the three stages of cracks.
        const int STAGES = 3, CELLS = 1 + STAGES * GROW_STEPS;
        var sheet = Tex.Frames("wall");
        for (int tier = 1; tier <= TIERS && tier < sheet.Length; tier++)
        {
            if (Tex.Pixels(sheet[tier], out int w, out int h) is not { } whole) continue;
            var page = new Color32[w * CELLS * h];
            Put(whole, 0);
            for (int cell = 1; cell < CELLS; cell++)
                Put(ScarPixels(sheet[tier], (cell - 1) / GROW_STEPS + 1, SEED, (cell - 1) % GROW_STEPS + 1), cell);
            File.WriteAllBytes(Path.Combine(dir, $"scars_{tier}.png"), Texture.EncodePng(page, w * CELLS, h));

            void Put(Color32[] px, int cell)
            {
                for (int y = 0; px != null && y < h; y++) px.AsSpan(y * w, w).CopyTo(page.AsSpan((y * CELLS + cell) * w));
            }
        }
        Log.Info("Wall: кадры трещин выложены в " + dir);
    }
}
