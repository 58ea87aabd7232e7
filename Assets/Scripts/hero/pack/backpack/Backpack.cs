namespace Tarnwel;

/// <summary>
/// The walker's store of energy, drawn in section: every whole gram is a grain that falls and settles in it. Memory
/// planks and other parts lie among the grains. Its wearer calls its Tick. A hero's grams are counted by
/// Protagonist.Energy, and the grains only follow that.
/// </summary>
public sealed partial class Backpack
{
    /// <summary>Seconds in which the cover opens or closes.</summary>
    const float COVER_TIME = 0.35f;

    /// <summary>Seconds in which a hit blows the cover open.</summary>
    const float COVER_BLOW = 0.08f;

    /// <summary>How quickly inGlow and outGlow fade, per second.</summary>
    const float GLOW_FADE = 3.5f;

    /// <summary>Seconds from the start of one sparkle to that of the next, and seconds that a sparkle lasts.</summary>
    const float TWINKLE_EVERY = 0.4f, TWINKLE_TIME = 0.24f;

    /// <summary>Values of Mode: on whole pixels, between them, and turning.</summary>
    public const int GRID = 0, SMOOTH = 1, TUMBLE = 2;

    public PackShape Shape { get; }
    public PackSim Sim { get; }

    /// <summary>
    /// Shut: the cover is held closed, as nobody steers the walker. AlwaysOpen: otherwise it never closes; for the pack stand.
    /// </summary>
    public bool AlwaysOpen, Shut;

    readonly SceneObject root;

    /// <summary>Random numbers for the looks, and for how a hit shakes the grains.</summary>
    readonly Random dice;

    /// <summary>True if the backpack is used in this frame.</summary>
    bool used;

    /// <summary>Seconds since the backpack was last used.</summary>
    float idle = float.PositiveInfinity;

    /// <summary>How far the cover is closed, 0 to 1.</summary>
    float coverK = 1;

    /// <summary>True while a hit blows the cover open.</summary>
    bool blowOpen;

    /// <summary>Flashes that fade from 1 to 0 after energy has come in, has gone out, or a hit.</summary>
    float inGlow, outGlow, jolt;

    /// <summary>The grain that sparkles now, or did so last.</summary>
    PackSim.Grain twinkle;

    /// <summary>Seconds for which it still sparkles (0 or less when it is done), and since its sparkle began.</summary>
    float twinkleLeft, twinkleT;

    public Backpack(SceneObject parent, PackShape shape, int sortOrder, int seed)
    {
        Shape = shape;
        Sim = new(shape, seed);
        dice = new(seed * 31 + 7);
        sparkSeed = seed * 7.13f + 1.7f;
        order = sortOrder;

        pw = Maths.CeilInt(Sim.W);
        ph = Maths.CeilInt(Sim.H);
        pt = ph + PackSim.GRAIN;
        (ox, oy) = (shape.Shell + PAD_SIDE, shape.Shell + PAD_BOTTOM);
        cw = pw + 2 * ox;
        ch = ph + oy + shape.Shell + PAD_TOP;
        taken = new bool[pw * pt];
        cavity = new bool[pw * pt];
        for (int j = 0; j < pt; j++)
            for (int i = 0; i < pw; i++) cavity[i + j * pw] = Sim.Cavity(i, j);
        FindInlet();
        FindChannel();
        BuildVein();

        root = new("Backpack", parent);
        core = new(this, "core", above: 0, World.UnlitMaterial);
        fx = new(this, "fx", above: 4, World.UnlitMaterial);
        shell = new(this, "shell", above: 3, World.LitMaterial);
        cover = new(this, "cover", above: 5, World.LitMaterial);
        nozzle = new(this, "nozzle", above: 3, World.LitMaterial);
        grainHolder = new("grains", root);
        Render();
    }

    /// <summary>How the grains look and move.</summary>
    public static int Mode => Math.Clamp(Maths.RoundInt(GameConfig.I.pack.grains), GRID, TUMBLE);

    /// <summary>Opens the cover as if the backpack were used: it closes some seconds after the last call.</summary>
    public void Peek() => used = true;

    public void Tick(float dt)
    {
        var cfg = GameConfig.I.pack;
        Sim.Step(dt, new(cfg.gravity, cfg.friction, cfg.wallFriction, cfg.bounce, cfg.drag, cfg.scatter,
            Round: Maths.Clamp01(cfg.round) * 0.5f + 0.5f, Free: Mode == TUMBLE));
        ShakeLoose();
        MoveSparks(dt);
        MoveVein(dt);
        MoveMast(dt);
        MoveMotes(dt, cfg.meltTime);
        MoveCover(dt, cfg.closeAfter);

        inGlow = Math.Max(0, inGlow - GLOW_FADE * dt);
        outGlow = Math.Max(0, outGlow - GLOW_FADE * dt);
        jolt = Math.Max(0, jolt - dt / Math.Max(0.05f, 1.5f * cfg.hitFlash));
        if (rattle > 0)
        {
            rattle = Math.Max(0, rattle - dt / Math.Max(0.05f, cfg.emptyShakeTime));
            rattlePhase += Math.Max(0, cfg.emptyShakeRate) * dt;
        }
        Twinkle(dt);
        Render();
    }

    void MoveCover(float dt, float closeAfter)
    {
        idle = used ? 0 : idle + dt;
        used = false;
        bool closed = Shut || !AlwaysOpen && idle >= Math.Max(0.1f, closeAfter);
        coverK = Maths.Toward(coverK, closed ? 1 : 0, dt / (!closed && blowOpen ? COVER_BLOW : COVER_TIME));
        if (closed || coverK == 0) blowOpen = false;
    }

    void Twinkle(float dt)
    {
        twinkleLeft -= dt;
        twinkleT += dt;
        if (twinkleT < TWINKLE_EVERY || Sim.Count == 0) return;
        twinkleT = 0;
        twinkle = Sim.Grains[dice.Next(Sim.Count)];
        twinkleLeft = TWINKLE_TIME;
    }

    void Render()
    {
        if (drawnFacing != facing)
        {
            drawnFacing = facing;
            DrawShell();
        }
        DrawCore();
        DrawFx();
        DrawViews();
        DrawCover();
    }

    /// <summary>Frees everything that the backpack has made, lenses too.</summary>
    public void Destroy()
    {
        foreach (var lens in lenses)
            if (lens.Lives()) lens.Discard();
        lenses.Clear();
        if (root.Lives()) root.Discard();
    }
}
