namespace Tarnwel;

// The day of an animal: out of the den, grazing and ambling, and home again.
public partial class Grazer
{
    /// <summary>
    /// Multiples of the usual pace. TREK: between den and pasture. MOUTH_PACE: in the dark end of the den's mouth. LEAST_PACE:
    /// the lowest one that a setting can give.
    /// </summary>
    const float TREK = 1.6f, MOUTH_PACE = 0.45f, LEAST_PACE = 0.1f;

    /// <summary>
    /// Change of speed per second as a multiple of its full speed: whenever it speeds up or ends a walk, and right at its goal.
    /// </summary>
    const float SPEED_UP = 3, BRAKE = 4;

    /// <summary>Pixels from its goal within which the animal has arrived, is at its den's door, and brakes.</summary>
    const float ARRIVED = 4, AT_DOOR = 3, BRAKES_AT = 2;

    /// <summary>Pixels by which an animal aims past the inner end of a den's mouth, past its door, and past VanishDist.</summary>
    const float INTO_DEN = 6, OUT_OF_DEN = 6, PAST_END = 60;

    /// <summary>Pixels per second above which an animal turns to look where it goes.</summary>
    const float TURN_SPEED = 3;

    /// <summary>Maximum pixels of one stroll, unless it leads to the tree.</summary>
    const float AMBLE_REACH = 90;

    /// <summary>Pixels from the tree within which animals of a herd come to look at it, if it grew a level yesterday.</summary>
    const float CALL_RANGE = 900;

    /// <summary>Minimum and maximum pixels from the tree at which an animal that comes to look at it chooses its place.</summary>
    const float CALL_NEAR = 120, CALL_FAR = 260;

    /// <summary>Minimum and maximum seconds of a mood: of grazing or strolling, and of fleeing.</summary>
    static readonly Vector2 SHORT_SPELL = new(2, 5), LONG_SPELL = new(3, 7), FLIGHT = new(1.6f, 3.2f);

    /// <summary>Seconds left of grazing, strolling or fleeing. The other moods last until the animal has arrived.</summary>
    float moodT;

    /// <summary>World x to which the animal goes now.</summary>
    float targetX;

    /// <summary>World x to which the animal walks when it comes out.</summary>
    float pasture;

    /// <summary>Pixels per second at which the animal strolls.</summary>
    protected virtual float Pace => Cfg.speed;

    /// <summary>Whether the animal is rooted to the spot, as a cactus is until it stands upright.</summary>
    protected virtual bool Rooted => false;

    /// <summary>Pixels per second of an animal that walks "factor" times as fast as the herd; at least LEAST_PACE.</summary>
    protected static float PaceTimes(float factor) => Cfg.speed * Math.Max(LEAST_PACE, factor);
    bool Arrived => Math.Abs(targetX - X) < ARRIVED;

    /// <summary>Pixels per second between the den and the pasture; the animal is slower in the dark end of the den's mouth.</summary>
    float TrekPace => Pace * (InMouth ? Maths.Lerp(MOUTH_PACE, TREK, home.Light(X)) : TREK);

    /// <summary>Sends the animal out of a den to its pasture.</summary>
    public void Emerge(Den den, float pastureX)
    {
        (home, vx) = (den, 0);
        if (den.Lives()) (X, facing) = (den.DeepX, den.Facing);
        Come(pastureX);
    }

    /// <summary>Sends the animal to its pasture from where it stands.</summary>
    public void Come(float pastureX)
    {
        (pasture, targetX, mood, outside) = (pastureX, pastureX, Mood.Emerge, false);
        // A loaded animal may stand in the mouth of another den than its own.
        home ??= World.I.Alive()?.DenAt(X) ?? Home;
        Shade();
    }

    /// <summary>Sends the animal home; one that is still in the den's mouth turns back there.</summary>
    public void Leave()
    {
        if (!Homing) (mood, moodT) = (Home != null && InMouth ? Mood.Enter : Mood.Leave, 0);
    }

    /// <summary>Moves or feeds the animal for one frame, as its mood has it.</summary>
    protected virtual void Think(float dt, World w)
    {
        moodT -= dt;
        switch (mood)
        {
            case Mood.Graze: Graze(dt); break;
            case Mood.Amble: Amble(dt, w); break;
            case Mood.Flee: Flee(dt, w); break;
            case Mood.Leave: GoHome(dt); break;
            case Mood.Emerge: GoOut(dt); break;
            case Mood.Enter: GoIn(dt); break;
        }
    }

    void Begin(Mood next, Vector2 seconds) => (mood, moodT) = (next, Dice.Range(seconds.X, seconds.Y));

    void Graze(float dt)
    {
        RunOut(dt);
        Feed(dt);
        if (moodT > 0) return;
        Begin(Mood.Amble, SHORT_SPELL);
        targetX = Keep(X + Dice.Range(-AMBLE_REACH, AMBLE_REACH));
    }

    /// <summary>Lets an animal that has stopped walking come to rest, at its goal at the latest.</summary>
    void RunOut(float dt)
    {
        vx = Maths.Toward(vx, 0, SPEED_UP * Pace * dt);
        if (!Rooted) X = Maths.Toward(X, targetX, Math.Abs(vx) * dt);
        if (X == targetX) vx = 0;
    }

    /// <summary>Lets the animal gather energy, as it does while it grazes.</summary>
    void Feed(float dt) => charge = Math.Min(Cfg.hold, charge + Cfg.grazeRate * dt);

    /// <summary>Stays on the spot, and feeds on if it was feeding.</summary>
    protected void Stand(float dt)
    {
        vx = 0;
        if (mood == Mood.Graze) Feed(dt);
    }

    void Amble(float dt, World w)
    {
        if (!kind.Lone && w.Alive()?.Tree.Alive() is { CallsHerd: true } tree && Math.Abs(X - tree.X) < CALL_RANGE)
            targetX = tree.X + Maths.Side(X - tree.X) * Dice.Range(CALL_NEAR, CALL_FAR);
        Step(dt, Pace);
        if (moodT <= 0 || Arrived) Begin(Mood.Graze, LONG_SPELL);
    }

    void GoOut(float dt)
    {
        outside |= !InMouth;
        targetX = outside ? pasture : home.DoorX + OUT_OF_DEN * home.Facing;
        Step(dt, TrekPace);
        if (outside && Arrived) Begin(Mood.Graze, SHORT_SPELL);
    }

    void GoHome(float dt)
    {
        var den = Home;
        targetX = den?.DoorX ?? (World.CAVE_X + Cfg.beyond + PAST_END) * side;
        Step(dt, Pace * TREK);
        if (den != null && Math.Abs(targetX - X) < AT_DOOR) mood = Mood.Enter;
    }

    void GoIn(float dt)
    {
        var den = Home;
        if (den != null)
        {
            targetX = InsideX(den);
            Step(dt, TrekPace);
        }
        housed = den == null || den.Swallowed(X);
    }

    static float InsideX(Den den) => den.DeepX - INTO_DEN * den.Facing;

    void Step(float dt, float speed)
    {
        int slices = World.Slices(dt);
        float slice = dt / slices;
        for (int i = 0; i < slices; i++)
        {
            // At few frames a second, a quick animal would otherwise run past its goal again and again.
            if (Math.Abs(targetX - X) < Math.Max(BRAKES_AT, Math.Abs(vx) * slice))
            {
                vx = Maths.Toward(vx, 0, BRAKE * speed * slice);
                continue;
            }
            vx = Maths.Toward(vx, Maths.Side(targetX - X) * speed * Weather.Slow, SPEED_UP * speed * slice);
            if (!Rooted) X += vx * slice;
        }
        Turn();
    }

    void Turn()
    {
        if (Math.Abs(vx) > TURN_SPEED) facing = Maths.Side(vx);
    }

    /// <summary>
    /// The place nearest to x to which the animal may go: a lone one stays in its woods or dunes, others on the map and on their
    /// side of the water.
    /// </summary>
    public float Keep(float x) => kind.Lone
        ? Fauna.ClampToLair(kind, x)
        : Water.Hold(X, ClampToStage(x, World.I), flies: false, Water.ROBOT_SHORE_KEEP);
}
