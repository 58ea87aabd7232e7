namespace Tarnwel;

// The parts of a cave: the mound, the skin over its sleeping mouth, and roots that reach deep into the ground.
public sealed partial class Cave
{
    /// <summary>Number of sorting bands that caves take in turn.</summary>
    const int SLOTS = 4;

    /// <summary>Frames per second of the roots' animation.</summary>
    const float ROOT_FPS = 8;

    /// <summary>Local y of the lower edge of a root's picture.</summary>
    const float ROOT_DEPTH = -180;

    /// <summary>Rows of a root's picture that show above the ground, behind the mound.</summary>
    const int ROOT_OVER = 28;

    /// <summary>Local y of the lower edge of the blast's picture.</summary>
    const float BLAST_Y = -30;

    /// <summary>Sheets of the roots, which together hold one round of their animation.</summary>
    static readonly string[] ROOTS = ["root_cave_a", "root_cave_b", "root_cave_c", "root_cave_d"];

    /// <summary>One frame of a root, cut in two: Deep lies in the ground, High shows above it.</summary>
    readonly record struct Cut(Sprite Deep, Sprite High);

    [Lasting(Because.ASSET)] static readonly Dictionary<string, Cut[]> cuts = [];

    /// <summary>The cave from its first wound to its ruin, the skin over its mouth, and the explosion; null without such a sheet.</summary>
    Sprite[] ruinSheet, sleepSheet, blastSheet;
    Cut[] roots = [], sleepRoots;
    SpriteRenderer sleepPic, blastPic, rootPic, rootTopPic, rootSleepPic, rootSleepTopPic;

    /// <summary>Frames that the roots and the sleeping skin have played.</summary>
    float rootT, sleepT;

    public void Init(float x)
    {
        X = x;
        TakeBand(BAND_CAVE, SLOTS);
        MakeSprite(Tex.Frames("cave"), Band + L_MAIN).FlipX = x < 0;
        glow = World.MakeLight(Object, new(0, 10), GLOW_POWER, CaveBreath.Rift.Glow, scale: 2.2f, managed: false);
        rootPic = Part("root", ROOT_DEPTH, ORDER_UNDERGROUND);
        rootTopPic = Part("root_top", 0, Band + 2);
        Roots();
        ruinSheet = Tex.Maybe("cave_ruin");
        if ((sleepSheet = Tex.Maybe("cave_sleep")) != null) sleepPic = Part("sleep", 0, Band + 5);
        if ((blastSheet = Tex.Maybe("cave_blast")) == null) return;
        blastPic = Part("blast", BLAST_Y, ORDER_SHOT - 7);
        blastPic.Material = World.UnlitMaterial;
        blastPic.Enabled = false;
    }

    SpriteRenderer Part(string name, float y, int order)
    {
        var pic = Object.AddSprite(name, World.LitMaterial, order, at: new(0, y));
        pic.FlipX = X < 0;
        return pic;
    }

    /// <summary>Loads the root pictures of the biome that is shown.</summary>
    public void Roots()
    {
        roots = [.. ROOTS.SelectMany(name => CutsOf(Biomes.Current.Tinted(name)))];
        ShowRoot(rootPic, rootTopPic, roots, alpha: 1);
        string[] asleep = [.. ROOTS.Select(name => Biomes.Current.Tinted(name + "_sleep"))];
        sleepRoots = asleep.All(name => Tex.Maybe(name) != null) ? [.. asleep.SelectMany(CutsOf)] : null;
        if (sleepRoots?.Length != roots.Length) sleepRoots = null;
        if (sleepRoots == null || rootSleepPic.Lives()) return;
        rootSleepPic = Part("root_sleep", ROOT_DEPTH, ORDER_UNDERGROUND + 1);
        rootSleepTopPic = Part("root_sleep_top", 0, Band + 3);
    }

    static Cut[] CutsOf(string sheet)
    {
        if (cuts.TryGetValue(sheet, out var known)) return known;
        return cuts[sheet] = [.. Tex.Frames(sheet).Select(CutAtGround)];
    }

    static Cut CutAtGround(Sprite whole)
    {
        var (x, y, w, h) = whole.Rect;
        var foot = new Vector2(0.5f, 0);
        return new(new(whole, new(x, y, w, h - ROOT_OVER), foot), new(whole, new(x, y + h - ROOT_OVER, w, ROOT_OVER), foot));
    }

    /// <param name="asleep">
    /// Opacity of the sleeping roots over the others. It is 0 for a damaged cave, too, even while that sleeps.
    /// </param>
    void ShowRoots(float dt, float asleep)
    {
        rootT += ROOT_FPS * dt;
        ShowRoot(rootPic, rootTopPic, roots, alpha: 1);
        if (rootSleepPic.Lives()) ShowRoot(rootSleepPic, rootSleepTopPic, sleepRoots, asleep);
    }

    void ShowRoot(SpriteRenderer deep, SpriteRenderer high, Cut[] frames, float alpha)
    {
        deep.Enabled = high.Enabled = frames is { Length: > 0 } && alpha > FAINTEST;
        if (!deep.Enabled) return;
        (deep.Sprite, high.Sprite) = frames[(int)rootT % frames.Length];
        deep.Color = high.Color = Color.White.WithAlpha(alpha);
    }

    void ShowSleep(float dt, float asleep)
    {
        if (sleepPic is null) return;
        sleepT += SLEEP_FPS * dt;
        sleepPic.Enabled = asleep > FAINTEST;
        sleepPic.Sprite = sleepSheet[(int)sleepT % sleepSheet.Length];
        sleepPic.Color = Color.White.WithAlpha(asleep);
    }
}
