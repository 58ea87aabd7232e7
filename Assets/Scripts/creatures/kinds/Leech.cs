namespace Tarnwel;

/// <summary>
/// A small creature that comes in numbers. It crawls like an inchworm, hops now and then, and bites only in the air; each bite
/// throws it back, and after some bites it bursts.
/// </summary>
public sealed partial class Leech : Enemy
{
    /// <summary>Frames per second of crawling.</summary>
    const float CRAWL_FPS = 7;

    /// <summary>How many times faster the pictures run inside a wall.</summary>
    const float WALL_FPS_K = 3;

    /// <summary>Pixels through a wall, and the least seconds that this takes, whatever the settings say.</summary>
    const float WALL_THICK = 2 * Wall.HALF_W, LEAST_WALL_TIME = 0.1f;

    /// <summary>Seconds of the crouch before a jump, and of the landing.</summary>
    const float CROUCH_TIME = 0.4f, LAND_TIME = 0.38f;

    /// <summary>Pixels in front of a wall's middle within which the leech doesn't jump.</summary>
    const float WALL_NEAR = 30;

    /// <summary>Pixels of the run-up for a jump at the dome.</summary>
    const float DOME_RUNUP = 22.5f;

    /// <summary>Pixels between two specks of slime.</summary>
    const float SLIME_STEP = 3;

    /// <summary>
    /// Pictures of the jump sheet: the first and last in the air, and the last of the landing. The crouch comes first.
    /// </summary>
    const int AIR_FIRST = 6, AIR_LAST = 11, JUMP_LAST = 15;

    /// <summary>
    /// Speed during each picture of the crawl, as a multiple of the usual speed: the body surges as the head reaches out.
    /// </summary>
    static readonly float[] CRAWL_PUSH = [0.3f, 0.35f, 0.5f, 0.7f, 0.9f, 1.1f, 1.6f, 1.15f];

    static readonly Color GLOW = new(0.85f, 0.3f, 0.95f), SLIME = new(0.85f, 0.35f, 0.9f);

    Sprite[] crawlSheet, jumpSheet;

    /// <summary>Direction in which the leech goes, −1 or 1.</summary>
    int dir = 1;

    // Seconds until the next hop on its way, and left of the crouch and of the landing.
    float jumpT, crouchT, landT;

    /// <summary>Whether the leech is inside a solid wall.</summary>
    bool wallSquirm;

    /// <summary>World x of the last speck of slime, and how many there have been.</summary>
    float slimeMark = float.NaN;
    int slimeN;

    public override float AimHeight => 4.5f;
    public override float HpFor() => BeastParts.Leech.BodyHp;
    public override float WalkSpeed => BeastParts.Leech.Speed(gear: null);
    public override float HitDamage => Cfg.leechDamage;
    public override float Theft => Cfg.leechTheft;
    public override bool Squashable => true;

    /// <summary>Less than the picture's area, which has room for an arched back: gunners shoot at any big creature first.</summary>
    public override float Size => 154;
    public override bool TinyDeath => true;
    protected override bool OwnDomeAttack => true;
    protected override bool BitesTitan => false;

    // It strikes by hops of its own, and leaves out the usual leap and blow.
    protected override bool LeapsToStrike => false;
    protected override void Swing(float targetX) { }

    protected override bool FacesRight => true;
    protected override float ShakeWeight => 0;
    protected override float Front => Math.Max(InkAhead(crawlSheet, right: true), InkAhead(jumpSheet, right: true));

    protected override void Build()
    {
        TakeBand(BAND_ENEMY, ENEMY_SLOTS);
        (crawlSheet, jumpSheet) = (Tex.Frames("leech"), Tex.Frames("leech_jump"));
        MakeSprite(crawlSheet, Band + L_MAIN);
        World.MakeLight(Object, new(0, 2), intensity: 0.35f, GLOW, scale: 0.22f);
        jumpT = Dice.Range(1.5f, 4f);
    }

    protected override void Rest(float dt) => FinishFlight(dt);

    protected override void Patrol(float dt, World w)
    {
        if (!FinishFlight(dt)) base.Patrol(dt, w);
    }

    protected override void Think(float dt, World w)
    {
        if (InAir)
        {
            Fly(dt);
            if (!bouncing) BiteInFlight(dt, w);
        }
        else if (landT > 0) Land(dt);
        else if (crouchT > 0)
        {
            crouchT -= dt;
            if (crouchT <= 0) Launch(w);
        }
        else CrawlOn(dt, w);
    }

    void CrawlOn(float dt, World w)
    {
        lunging = bouncing = false;
        recoverT -= dt;
        var prey = Target(w);
        dir = prey is { } p ? p.X >= X ? 1 : -1 : -Side;
        wallSquirm = InWall(w);
        if (wallSquirm) Crawl(Math.Min(WallPace, speed), dt);
        else if (prey is { Dome: { } dome } && TooNearFor(dome, prey.Value.X, out int away))
        {
            dir = away;
            Crawl(speed, dt);
        }
        else if (WallInFront(w))
        {
            jumpT -= dt;
            Crawl(speed, dt);
        }
        else if (prey is { } near && recoverT <= 0 && Math.Abs(near.X - X) < LUNGE_RANGE) Crouch(near);
        else
        {
            jumpT -= dt;
            if (jumpT <= 0) Crouch(prey: null);
            else Crawl(speed, dt);
        }
    }

    /// <summary>Whether the leech is too near to the glass for a run-up. "away" is the direction to go then.</summary>
    bool TooNearFor(TreeCore dome, float glassX, out int away)
    {
        away = X < dome.X ? -1 : 1;
        return away * (X - glassX) < DOME_RUNUP;
    }

    static float WallPace => WALL_THICK / Math.Max(LEAST_WALL_TIME, Cfg.leechWallTime);

    bool InWall(World w)
    {
        foreach (var wall in w.Walls)
            if (wall.Lives() && wall.Solid && Math.Abs(wall.X - X) <= Wall.HALF_W) return true;
        return false;
    }

    /// <summary>Whether a wall is so near in front that the leech doesn't jump.</summary>
    bool WallInFront(World w)
    {
        foreach (var wall in w.Walls)
            if (wall.Lives() && wall.Solid && dir * (wall.X - X) is < WALL_NEAR and >= -Wall.HALF_W) return true;
        return false;
    }

    void Crawl(float pace, float dt)
    {
        X += dir * pace * CRAWL_PUSH[Math.Clamp(Frame, 0, CRAWL_PUSH.Length - 1)] * dt;
        Slime();
    }

    /// <summary>Leaves a faint trail, with a brighter speck here and there.</summary>
    void Slime()
    {
        if (Math.Abs(X - slimeMark) < SLIME_STEP) return;
        slimeMark = X;
        bool bright = slimeN++ % 4 == 3;
        Motes.Emit(new(X - 2 * dir, 0.6f), default, SharedRandom.Range(2.2f, 3.2f), SLIME.WithAlpha(bright ? 0.8f : 0.5f),
            size: bright ? 1.5f : 1, bright ? Motes.Look.Glow : Motes.Look.Dot, order: Band, unlit: true);
    }

    protected override void FleeStep(float dt, World w)
    {
        if (FinishFlight(dt)) return;
        crouchT = 0;
        lunging = bouncing = false;
        dir = Math.Sign(FleeDir(w));
        wallSquirm = InWall(w);
        float pace = speed * Cfg.fleeMultiplier;
        Crawl(wallSquirm ? Math.Min(WallPace, pace) : pace, dt);
    }

    protected override void Animate(float dt)
    {
        if (crouchT > 0) Show(0, AIR_FIRST - 1, 1 - crouchT / CROUCH_TIME);
        else if (InAir) Show(AIR_FIRST, AIR_LAST, launchV <= 0 ? 0.5f : (launchV - vy) / (2 * launchV));
        else if (landT > 0) Show(AIR_LAST + 1, JUMP_LAST, 1 - landT / LAND_TIME);
        else
        {
            SetSheet(crawlSheet);
            if (Mode == Drill.Stand || AweStill) Frame = 0;
            else Animate(dt, wallSquirm ? CRAWL_FPS * WALL_FPS_K : CRAWL_FPS);
        }
    }

    /// <summary>Shows the picture of the jump sheet that lies between two others at this share of the way, 0 to 1.</summary>
    void Show(int from, int to, float k)
    {
        SetSheet(jumpSheet);
        Frame = Math.Clamp(from + Maths.FloorInt(Maths.Clamp01(k) * (to - from + 1)), from, to);
    }
}
