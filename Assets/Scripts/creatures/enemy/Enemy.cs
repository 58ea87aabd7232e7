namespace Tarnwel;

/// <summary>
/// A hostile creature. This is what all kinds share: where it comes from, how it walks, strikes, flees and dies. A kind
/// overrides what it does differently.
/// </summary>
public abstract partial class Enemy : Entity
{
    /// <summary>Walk: comes for the base, and strikes what it meets. Flee: goes home into its lair.</summary>
    public enum St { Walk, Flee }

    /// <summary>
    /// What a test stand has a creature do. Free: it acts as in the game. Stand: it keeps its place. Patrol: it goes to and fro.
    /// </summary>
    public enum Drill { Free, Stand, Patrol }

    /// <summary>Seconds by which <see cref="Vx"/> lags behind the real motion.</summary>
    const float VX_LAG = 0.1f;

    /// <summary>The red of a hit: how much of it fades per second, and the share of green and blue that it takes away.</summary>
    const float FLASH_FADE = 4, FLASH_RED = 0.45f;

    /// <summary>Side of the map to which the creature belongs, −1 or 1: it attacks from there, and flees there.</summary>
    public int Side = 1;

    /// <summary>Side of the lair from which the creature came, −1 or 1, also once it has crossed the whole map.</summary>
    int origin = 1;
    public St State;

    /// <summary>What a test stand has the creature do; always Free in the game.</summary>
    public Drill Mode;

    /// <summary>Walking speed now, in pixels per second, with the weather counted in.</summary>
    public float speed;

    /// <summary>Measured speed in pixels per second, leaps and pushes included; above 0 to the right.</summary>
    public float Vx;
    public int facing = -1;

    /// <summary>The robot that the creature hunts, which it follows even behind a cave; null for none.</summary>
    public Robot chaseBot;

    /// <summary>Whether the creature keeps its pose for a show; it moves, thinks and strikes no more.</summary>
    public bool Posed;

    /// <summary>World x in the last step, from which Vx is measured; NaN before the first step.</summary>
    float lastX = float.NaN;

    /// <summary>
    /// Seconds of this frame that are left after the present step; 0 in a frame of usual length. Everybody else has already
    /// moved for as long.
    /// </summary>
    float frameLeft;

    /// <summary>The world's time at the end of the present step.</summary>
    protected float Now => WorldTime.Now - frameLeft;

    /// <summary>How red the creature is from a hit, from 1 down to 0.</summary>
    float flash;

    /// <summary>Names under which the creature's animation and its thinking appear in the profiler.</summary>
    string profAnim, profThink;

    protected static GameConfig.EnemyCfg Cfg => GameConfig.I.enemies;

    /// <summary>The kind's number in the <see cref="Bestiary"/>; 0 if it has no card there.</summary>
    public int KindNumber => Bestiary.NumberOf(GetType());

    /// <summary>Pixels above the ground. While the creature thinks, a leap, a flyer's rise and wading don't count.</summary>
    protected float Y
    {
        get => Pos.Y;
        set => Object.Position = new(X, value);
    }

    /// <summary>Sets the creature up at its side's nearest lair. The caller adds it to the world's list, and may move it.</summary>
    public void Init(int side)
    {
        Side = origin = side;
        float home = HomeDist;
        X = (float.IsNaN(home) ? World.CAVE_X : home) * side;
        Hp = MaxHp = HpFor();
        speed = WalkSpeed;
        Build();
        // A creature that is loaded in front of a wall doesn't walk, and so wouldn't turn by itself.
        FaceTo(-Side);
        walkSheet = Pictures;
        area = FrameArea(walkSheet);
    }

    /// <summary>Pixels from the middle of the map to the nearest lair on the creature's side; NaN once all there are destroyed.</summary>
    float HomeDist => World.I.Lives() ? World.I.LairDist(Side) : World.CAVE_X;

    protected override void OnFrame()
    {
        long from = FrameProf.Start();
        if (World.I is { GameOver: false } w && w.Lives()) Run(Time.Delta, w);
        FrameProf.Add(FrameProf.ENEMIES, from);
    }

    /// <summary>
    /// Lets the creature live for one frame. It thinks on level ground: the heights of a leap, a flyer's rise and wading are
    /// undone around Tick. A long frame has several ticks, or creatures would strike more seldom and leap less far. After its
    /// death a creature has no more of them, though its object lives to the frame's end.
    /// </summary>
    void Run(float dt, World w)
    {
        if (Burn(dt)) return;
        UnHop();
        UnRise();
        RaiseFromStrait();
        int steps = World.FineSlices(dt);
        for (int left = steps - 1; left >= 0 && !gone; left--)
        {
            frameLeft = dt * left / steps;
            Tick(dt / steps, w);
        }
        LowerIntoStrait();
        RiseStep(dt);
        HopStep();
        LightThroat();
        if (World.NoseView) DrawNose();
    }

    void Tick(float dt, World w)
    {
        long from = FrameProf.Mark();
        speed = WalkSpeed * Weather.Slow;
        if (Targetable) seenAt = WorldTime.Now;
        if (dt > 0) TrackVelocity(dt);
        Animate(dt);
        FadeFlash(dt);
        if (litDir != 0) UpdateEmerge(dt);
        from = FrameProf.Sub(profAnim ??= "тварь лента: " + GetType().Name, from);

        awed = Aurora.Awe && !w.PolygonOpen || AuroraCloud.Holds(this);
        // Walkers run small creatures over.
        if (Underfoot(w) || Posed) return;

        Shoved(dt);
        LeapStep(dt);
        float was = X;
        FinishHop(dt);
        if (LeaveDome(dt))
        {
            FaceMove(X - was);
            return;
        }
        if (awed)
        {
            Relight();
            Awed(dt, w, was);
            return;
        }
        aweT = -1;
        if (State == St.Flee && Escape(dt, w, was)) return;
        from = FrameProf.Sub("тварь: толчки, купол, сияние", from);

        TurnBack(w);
        if (!Behave(dt, w)) return;
        FrameProf.Sub(profThink ??= "тварь мысль: " + GetType().Name, from);
        float walked = X - was;
        StepBack(dt);
        HoldAtDome(was);
        FaceMove(walked);
    }

    /// <summary>Lets the creature act for one step; false while the tree's dome or a titan keeps it busy.</summary>
    bool Behave(float dt, World w)
    {
        if (MidAct)
        {
            Think(dt, w);
            return true;
        }
        if (Mode == Drill.Stand)
        {
            Rest(dt);
            return true;
        }
        if (BiteDome(dt, w) || BiteTitan(dt))
        {
            FaceMove(0);
            return false;
        }
        BrushTree(dt, w);
        if (Mode == Drill.Patrol) Patrol(dt, w);
        else Think(dt, w);
        return true;
    }

    void TrackVelocity(float dt)
    {
        float measured = float.IsNaN(lastX) ? 0 : (X - lastX) / dt;
        Vx += Ease.Approach(dt / VX_LAG) * (measured - Vx);
        lastX = X;
    }

    void FadeFlash(float dt)
    {
        flash = Math.Max(0, flash - FLASH_FADE * dt);
        if (Spr.Lives()) Spr.Color = FlashColor;
    }

    Color FlashColor
    {
        get
        {
            float pale = 1 - FLASH_RED * Maths.Clamp01(flash);
            return new(1, pale, pale);
        }
    }
}
