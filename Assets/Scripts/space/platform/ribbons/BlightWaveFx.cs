namespace Tarnwel;

/// <summary>Smoke, glow and aurora of the pollen ribbons: three pictures that are painted each frame, and their hum.</summary>
[NotSaved("дым лент: переходит в новый мир вместе с ними, в файл не пишется")]
public sealed partial class BlightWaveFx
{
    /// <summary>Sorting orders: smoke, halos, motes, glow, and the aurora with the ribbons' fire.</summary>
    public const int ORDER_SMOKE = 7208, ORDER_HALO = 7209, ORDER_MOTES = 7210, ORDER_GLOW = 7212, ORDER_TOP = 7212;

    /// <summary>Pixels across a cell of the smoke's grid.</summary>
    const int CELL = 4;

    /// <summary>Pixels by which the grid reaches beyond the platform's left and right end.</summary>
    const int LEFT_PAD = 600, RIGHT_PAD = 1300;

    /// <summary>Pixels by which the grid reaches below and above the ribbons' level: the deck's plus their Lift.</summary>
    const int BELOW = 100, ABOVE = 60;
    const int GRID_W = (LEFT_PAD + (int)OrbitalPlatform.W + RIGHT_PAD + CELL - 1) / CELL, GRID_H = (BELOW + ABOVE) / CELL;

    /// <summary>Rows that the pictures have below the grid, for when the ribbons bend down.</summary>
    const int BEND_ROWS = 20;

    /// <summary>Columns on either side of the view in which the smoke flows too.</summary>
    const int ACT_PAD = 64;

    /// <summary>Pixels below the ribbons' level at which their hum sounds, in their midst.</summary>
    const float HUM_UNDER = 30;

    readonly PollenRibbons rib;
    readonly PollenRibbons.IDeck platform;
    readonly SceneObject root;
    readonly SpriteRenderer smokeSr, glowSr, auroraSr;

    /// <summary>World y of the platform's deck, and world x of the grid's left edge.</summary>
    readonly float deckY, gridLeft;

    /// <summary>For each cell, row by row: the smoke's density, and the motes in it in this frame.</summary>
    readonly float[] smoke = new float[GRID_W * GRID_H], glow = new float[GRID_W * GRID_H];

    /// <summary>The first and the last visible column, and the first and the last in which the smoke flows.</summary>
    int seenFrom, seenTo, flowFrom, flowTo = GRID_W - 1;

    /// <summary>Height of the grid's lower edge, and both ends of the stretch that the views see.</summary>
    float gridBottom, viewX0, viewX1;

    /// <summary>The ribbons' clock, in seconds.</summary>
    float t;
    bool glows;

    public BlightWaveFx(SceneObject parent, PollenRibbons rib, PollenRibbons.IDeck platform)
    {
        (this.rib, this.platform) = (rib, platform);
        (deckY, gridLeft) = (platform.DeckY, Maths.FloorInt(platform.Left - LEFT_PAD));
        gridBottom = GridY;
        root = new SceneObject("blight_wave", parent);
        smokeSr = Picture("blight_smoke", GRID_W, GRID_H + BEND_ROWS, CELL, ORDER_SMOKE, adds: false);
        glowSr = Picture("blight_glow", GRID_W, GRID_H + BEND_ROWS, CELL, ORDER_GLOW, adds: true);
        auroraSr = Picture("blight_aurora", AURORA_W, AURORA_H, AURORA_CELL, ORDER_TOP, adds: true);
        OrbitView.Add(root);
        for (float time = -WARM_FOR; time < 0; time += WARM_STEP) StepSmoke(time, WARM_STEP);
    }

    /// <summary>The object that the hum's sound belongs to.</summary>
    public SceneObject HumOwner => root;
    public bool Seen => viewX1 > viewX0 && seenFrom < seenTo;

    static SpaceCfg Cfg => GameConfig.I.space;
    static float SMOKE_K => Cfg.blightSmoke;
    static float GLOW_K => Cfg.blightGlow;
    static float AURORA_K => Cfg.blightAurora;
    float GridY => Maths.FloorInt(deckY - BELOW) + rib.Lift;

    /// <summary>Starts a frame in which the views see the ribbons between x0 and x1; both are 0 if no view shows them.</summary>
    public void Begin(float x0, float x1)
    {
        (viewX0, viewX1, gridBottom, glows) = (x0, x1, GridY, GLOW_K > 0);
        smokeSr.Object.Position = glowSr.Object.Position = new(gridLeft, gridBottom - BEND_ROWS * CELL);
        if (glows) Array.Clear(glow);
        seenFrom = Math.Clamp(Maths.FloorInt((x0 - gridLeft) / CELL) - 2, 0, GRID_W - 1);
        seenTo = Math.Clamp(Maths.CeilInt((x1 - gridLeft) / CELL) + 2, 0, GRID_W - 1);
        (flowFrom, flowTo) = (Math.Max(seenFrom - ACT_PAD, 0), Math.Min(seenTo + ACT_PAD, GRID_W - 1));
    }

    /// <summary>Counts a mote that is drawn at this place, for the glow around it.</summary>
    public void Glow(float x, float y)
    {
        if (!glows) return;
        int i = (int)((x - gridLeft) / CELL), j = RowOf(x, y);
        if (i is >= 0 and < GRID_W && j is >= 0 and < GRID_H) glow[j * GRID_W + i]++;
    }

    /// <param name="density">Motes of a ribbon for each pixel of its length.</param>
    public void Tick(float time, float dt, float density)
    {
        t = time;
        Hum();
        if (!Seen) return;
        StepSmoke(time, dt);
        DrawSmoke();
        DrawGlow(density);
        DrawAurora();
    }

    public float[] SaveSmoke() => [.. smoke];

    public void LoadSmoke(float[] s)
    {
        if (s?.Length == smoke.Length) s.CopyTo(smoke, 0);
    }

    public void Destroy() => root.Discard();

    void Hum()
    {
        int live = 0;
        for (int k = 0; k < PollenRibbons.COUNT; k++) live += rib.Live(k) ? 1 : 0;
        float outdoors = 1 - platform.RoomShown;
        if (live == 0 || outdoors <= 0.01f || viewX1 <= viewX0 || World.I.Alive() is not { } world) return;
        float y = deckY + rib.Lift - HUM_UNDER, ear = world.EarFor((viewX0 + viewX1) / 2, y, orbit: true, out _, out _);
        Sfx.Hold(root, "blight_ambience", Math.Clamp(ear, viewX0, viewX1), outdoors * live / PollenRibbons.COUNT, y: y);
    }

    float ColumnX(int i) => gridLeft + CELL * (i + 0.5f);

    /// <summary>Returns the grid row of a point. The rows are straight, also while the ribbons droop.</summary>
    int RowOf(float x, float y) => (int)((y + rib.BendAt(x) - gridBottom) / CELL);

    SpriteRenderer Picture(string name, int width, int height, int texel, int order, bool adds)
    {
        var texture = new Texture(width, height) { Name = name, Filter = Filtering.Smooth };
        var sprite = Sprite.Whole(texture, Vector2.Zero, 1f / texel);
        var paint = new Material(Assets.Load<Material>("Materials/SpriteSoft"));
        paint.Values.Set("_Add", adds ? 1f : 0f);
        OwnedAssets.Hold(root, texture, sprite, paint);
        return root.AddSprite(name, paint, order, sprite, shown: false);
    }
}
