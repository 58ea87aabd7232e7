namespace Tarnwel;

// A deposit's pictures. Their lower part lies in the ground and is drawn over it, as if one looked through.
public partial class OreNode
{
    /// <summary>Rows of a picture that lie in the ground.</summary>
    const int ROOT_ROWS = 59;

    /// <summary>Seconds for which a freshly opened deposit steams.</summary>
    const float STEAM_TIME = 14;

    /// <summary>Frames per second of a deposit that can be dug.</summary>
    const float RAW_FPS = 5;

    /// <summary>Endings of the sheets' names for the two looks.</summary>
    static readonly string[] SUFFIX = ["", "_b"];
    static readonly Color STEAM = new(0.85f, 0.88f, 0.92f);

    /// <summary>For each picture the part of it that lies in the ground.</summary>
    [Lasting(Because.CACHE)] static readonly Dictionary<int, Sprite> rootCut = [];

    /// <summary>Frames of a deposit that is untouched, open, empty, growing again, and being dug.</summary>
    Sprite[] rawF, openF, emptyF, growF, digF;

    /// <summary>Shows the part of the picture that lies in the ground.</summary>
    SpriteRenderer roots;

    /// <summary>Seconds since the deposit was opened. A loaded one begins at STEAM_TIME, so that it no longer steams.</summary>
    float openT;

    /// <summary>Share of the pause before the next puff of steam that is left.</summary>
    float steamT;

    public void Init(float x, int variant)
    {
        (X, Variant) = (x, variant > 0 ? 1 : 0);
        (rawF, openF, digF) = (Sheet("ore_node_raw"), Sheet("ore_node_open"), Sheet("ore_node_dig"));
        (emptyF, growF) = (Sheet("ore_node_empty"), Sheet("ore_node_grow"));
        TakeBand(BAND_FRONT, FRONT_SLOTS);
        MakeSprite(rawF, BandBehind + L_MAIN).Object.LocalPosition = new(0, -ROOT_ROWS);
        // Two pictures look like four, since about every other deposit shows its own the other way round.
        Spr.FlipX = Maths.Hash01(x) < 0.5f;
        roots = Object.AddSprite("roots", Spr.Material, ORDER_UNDERGROUND);
        SetupAntenna();
    }

    Sprite[] Sheet(string name) =>
        Tex.Maybe(Biomes.Current.Tinted(name + SUFFIX[Variant])) ?? Tex.Frames(Biomes.Current.Tinted(name));

    /// <summary>Shows the deposit as its state is now.</summary>
    void Live(float dt)
    {
        switch (State)
        {
            case Phase.Raw when digT > 0.01f:
                ShowPart(digF, digT / Math.Max(0.5f, Cfg.ironDig));
                break;
            case Phase.Raw:
                if (rawF.Length > 0) Show(rawF, (int)(WorldTime.Now * RAW_FPS) % rawF.Length);
                break;
            case Phase.Open:
                Show(openF, 0);
                Steam(dt);
                break;
            case Phase.Empty:
                ShowPart(emptyF, regenT / Math.Max(1, Cfg.ironRegen));
                break;
            case Phase.Grow:
                ShowPart(growF, growT / Math.Max(0.5f, Cfg.ironGrow));
                break;
        }
    }

    void ShowPart(Sprite[] sheet, float k) => Show(sheet, (int)(Maths.Clamp01(k) * sheet.Length));

    void Show(Sprite[] sheet, int i)
    {
        if (sheet.Length == 0 || !Spr.Lives()) return;
        Spr.Sprite = sheet[Math.Clamp(i, 0, sheet.Length - 1)];
        (roots.Sprite, roots.Color, roots.FlipX) = (Roots(Spr.Sprite), Spr.Color, Spr.FlipX);
    }

    /// <summary>Returns the part of a picture that lies in the ground.</summary>
    static Sprite Roots(Sprite src)
    {
        if (rootCut.TryGetValue(src.Id, out var cut)) return cut;
        var whole = src.Rect;
        var below = new Rect(whole.X, whole.Y, whole.W, Math.Min(ROOT_ROWS, Maths.Round(whole.H)));
        return rootCut[src.Id] = new(src, below, new(0.5f, 1));
    }

    void Steam(float dt)
    {
        openT += dt;
        float k = Maths.Clamp01(1 - openT / STEAM_TIME);
        if (k <= 0) return;
        // Six puffs per second at first, one in the end.
        steamT -= (5 * k + 1) * dt;
        if (steamT > 0) return;
        steamT += 1;
        Motes.Emit(Pos + new Vector2(Vary(-5, 5), 9), new(Vary(-3, 3), Vary(8, 14)), Vary(1.4f, 2.2f),
            STEAM.WithAlpha((0.4f + 0.6f * k) * 0.28f), size: 2, Motes.Look.Puff, accel: new(Vary(-2, 2), 3), drag: 0.6f,
            grow: 2.5f, order: Band + L_GEAR);
    }
}
