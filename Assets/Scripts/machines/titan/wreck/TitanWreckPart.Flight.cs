namespace Tarnwel;

// How a thrown part of the wreck flies: it trails smoke, and bounces twice at most.
public partial class TitanWreckPart
{
    /// <summary>Pixels per second squared at which a thrown part falls.</summary>
    const float GRAVITY = 420;

    /// <summary>Share of the way that a part flies before it lands; its bounces make up the rest.</summary>
    const float FIRST_HOP = 0.8f;

    /// <summary>Pixels per second below which a landing is the last.</summary>
    const float RESTS_BELOW = 45;

    /// <summary>Pixels per second from which on a landing shakes the ground hardest.</summary>
    const float HARD_LANDING = 150;

    /// <summary>Shares of its speed, along and up, that a part keeps in a bounce.</summary>
    const float BOUNCE_X = 0.55f, BOUNCE_Y = 0.38f;
    const int BOUNCES = 2;

    /// <summary>Seconds between two puffs of a part's trail.</summary>
    const float TRAIL_EVERY = 0.02f;

    /// <summary>Minimum seconds between the sounds of two throws.</summary>
    const float WHOOSH_EVERY = 0.5f;

    static readonly Color TRAIL_SMOKE = new(0.36f, 0.33f, 0.34f), TRAIL_SPARK = new(1, 0.55f, 0.15f);

    /// <summary>World time at which a throw was last heard.</summary>
    [Party] static float whooshSnd = float.NegativeInfinity;

    /// <summary>Height of a flying part, and its pixels per second to the right and up.</summary>
    float flyY, flyVx, flyVy;

    /// <summary>How often the part has hit the ground in this flight, also the last time, when it stays there.</summary>
    int bounces;

    /// <summary>World x at which the part's present or last flight ends.</summary>
    internal float RestX { get; private set; }

    /// <summary>Place at which the part lies, or will lie after its flight.</summary>
    internal float Rest => Flying ? RestX : X;

    /// <summary>trail: the part trails smoke. trailT: seconds until its next puff.</summary>
    bool trail;
    float trailT;

    public bool Flying { get; private set; }

    /// <summary>Pixels of a flying part above the ground.</summary>
    public float Lift => Flying ? flyY : 0;
    public static bool AnyFlying => All.Exists(static part => part.Lives() && part.Flying);

    /// <summary>Lets a part fly from a height at these pixels per second. Where it lands, the ground holds it.</summary>
    public void Launch(float vx, float vy, float y)
    {
        (flyVx, flyVy, flyY, bounces, RestX) = (vx, vy, y, 0, RestOf(vx, vy, y));
        (Flying, Stuck, trail) = (true, true, false);
        Spr.Object.LocalPosition = new(0, Maths.Round(y));
        // It comes from a blast, so no snow lies on it yet.
        Spr.Material = World.LitMaterial;
    }

    /// <summary>Throws a part up from around (x, y), so that it comes to rest near the target.</summary>
    /// <param name="target">World x.</param>
    /// <param name="vy">Pixels per second upwards at the start.</param>
    public static void Throw(TitanWreckPart part, float x, float target, float vy, float y)
    {
        if (WorldTime.Now - whooshSnd > WHOOSH_EVERY)
        {
            whooshSnd = WorldTime.Now;
            Sfx.At("titan_wreck_whoosh", x);
        }
        part.X = x + Dice.Range(-10f, 10f);
        float seconds = (vy + MathF.Sqrt(vy * vy + 2 * GRAVITY * Math.Max(y, 0))) / GRAVITY;
        part.Launch((target - part.X) / seconds * FIRST_HOP, vy, y);
        part.trail = true;
    }

    /// <summary>Lets a part that has just been thrown land so far from other masts that a beam can choose between them.</summary>
    void LandClear(World w)
    {
        float clear = ClearRest(w);
        if (clear != RestX) (flyVx, RestX) = ((clear - X) / SecondsOf(flyVy, flyY), clear);
    }

    /// <summary>Moves a part off the mast of something new, if they stand so close that a beam can't choose between them.</summary>
    internal void MakeRoom(World w)
    {
        if (!Ordered && !Flying && !Falling) X = ClearRest(w);
    }

    /// <summary>
    /// Returns the nearest place at which a beam can choose the part. Only places towards the base are tried: the other way
    /// the map may end, or a boss's reach begin.
    /// </summary>
    float ClearRest(World w)
    {
        float at = Maths.Round(Rest);
        int home = Maths.Side(w.HomeX - at);
        return w.ClearOfMasts(this, at, x => (x - at) * home >= 0 && PastShaft(x, Half, home) == 0);
    }

    /// <summary>Returns where the part comes to rest if it flies from here at this height and speed.</summary>
    float RestOf(float vx, float vy, float y) => FlownTo(X + vx * SecondsOf(vy, y));

    /// <summary>
    /// Returns the seconds that a part would need for its whole way, bounces included, if it kept its first speed sideways.
    /// </summary>
    static float SecondsOf(float vy, float y)
    {
        // Pixels per second at which the part lands. What a bounce leaves of them takes it up, and down again as fast.
        float down = MathF.Sqrt(vy * vy + 2 * GRAVITY * Math.Max(y, 0)), seconds = (vy + down) / GRAVITY, share = 1;
        for (int i = 0; i < BOUNCES && down >= RESTS_BELOW; i++)
        {
            (share, down) = (share * BOUNCE_X, down * BOUNCE_Y);
            seconds += share * 2 * down / GRAVITY;
        }
        return seconds;
    }

    void Fly(float dt)
    {
        // Seconds. In longer steps a part would come down far from the place that was found for it.
        const float LONGEST_STEP = 1 / 240f;
        if (trail && (trailT -= dt) <= 0) Puff();
        for (; dt > 0 && Flying; dt -= LONGEST_STEP) Move(Math.Min(dt, LONGEST_STEP));
        Spr.Object.LocalPosition = new(0, Maths.Round(flyY));
    }

    void Move(float dt)
    {
        flyVy -= GRAVITY * dt;
        X = FlownTo(X + flyVx * dt);
        flyY += flyVy * dt;
        if (flyY <= 0) TouchDown();
    }

    /// <summary>Returns the place that a part flies to: not past a side's end (EndOf), where nobody could fetch it.</summary>
    float FlownTo(float x)
    {
        if (World.I.Alive() is not { } w) return x;
        float held = Math.Clamp(x, EndOf(w, side: -1) + Half, EndOf(w, side: 1) - Half);
        return Math.Clamp(x, Math.Min(X, held), Math.Max(X, held));
    }

    void Puff()
    {
        trailT = TRAIL_EVERY;
        float y = flyY + Height / 2;
        Motes.Emit(new(X + Vary(-4, 4), y), new(Vary(-6, 6), Vary(4, 14)), life: Vary(0.9f, 1.5f), TRAIL_SMOKE, size: Vary(3, 5),
            Motes.Look.Puff, accel: new(0, 4), drag: 1, grow: 2.2f, order: Spr.Order - 1);
        if (SharedRandom.Chance(0.3f))
            Motes.Emit(new(X, y), new(Vary(-20, 20), Vary(0, 30)), life: Vary(0.3f, 0.7f), TRAIL_SPARK, size: 1,
                accel: new(0, -120), drag: 0.5f, order: Spr.Order + 1, unlit: true, floor: 0);
    }

    void TouchDown()
    {
        flyY = 0;
        Spr.Material = Pallor.Winter;
        if (World.I.Alive() is { } w) RaiseDust(w, Math.Min(Math.Abs(flyVy) / HARD_LANDING, 1));
        Sfx.At("titan_parts_fall", X);
        if (++bounces <= BOUNCES && Math.Abs(flyVy) >= RESTS_BELOW)
        {
            (flyVx, flyVy) = (flyVx * BOUNCE_X, flyVy * -BOUNCE_Y);
            return;
        }
        (Flying, trail, X) = (false, false, Maths.Round(RestX));
        Say($"улёгся в x={Maths.RoundInt(X)}{(Flip ? ", зеркально" : "")}");
    }

    void RaiseDust(World w, float hard)
    {
        w.Shake(1 + 3 * hard, time: 0.25f, X, swell: false);
        for (int i = 0; i < Maths.RoundInt(3 * hard) + 2; i++)
            w.DragDust(new(X + Vary(-Half, Half), 1), i % 2 == 0 ? 1 : -1, strength: 0.4f + 0.6f * hard);
    }
}
