namespace Tarnwel;

// The release of the tree's oxygen is held at a fixed hour, so that its show lies in the middle of the day.
public partial class TreeCore
{
    /// <summary>Second of the day up to which a payment still brings the release on the same day.</summary>
    const float FIRST_SECOND = 1;

    /// <summary>Seconds from which on a wait counts as unknown.</summary>
    const float NO_HOUR = 1e8f;

    /// <summary>Pixels from the tree within which a player feels it shake fully, and over which the shaking then fades.</summary>
    const float SHAKE_NEAR = 500, SHAKE_FADE = 700;

    /// <summary>Day of the release; 0 while none is set.</summary>
    int openDay;

    /// <summary>
    /// openLeft: seconds until the release; huge until that is paid and has its day, and right after a load. openSpan:
    /// openLeft when the wait began, 0 before.
    /// </summary>
    float openLeft = float.MaxValue, openSpan;

    /// <summary>Seconds since the dome began to come down, until the view shakes from that; −1 at all other times.</summary>
    float shakeT = -1;

    readonly OxygenWait oxyWait = new();

    /// <summary>Whether the boiling oxygen moved the dome in the last frame.</summary>
    bool jolted;

    /// <summary>GatherShow: seconds from the dome's first move to the bloom's end. ReleaseT: second of the day of that move.</summary>
    static float GatherShow => OpenTime * OXYGEN_AT + Oxygen.BloomEnd + 1;
    static float ReleaseT => Math.Max(1, (Math.Max(1, World.DayLength) - GatherShow) * 0.5f);

    /// <summary>Whether the tree waits to be paid for its release.</summary>
    public bool AsksRelease => At == Stage.Opening && !openGo && !openPaid;

    /// <summary>
    /// Share of the wait for the release that is over: 0 while its hour is unknown, 1 from that hour on. −1 without a wait and once
    /// the oxygen is out.
    /// </summary>
    public float OxyBar
    {
        get
        {
            if (At != Stage.Opening || !openPaid || oxyLet) return -1;
            if (openGo) return 1;
            float left = openLeft >= NO_HOUR && openDay > 0 && World.I.Lives() ? ToOpen(World.I) : openLeft;
            return left >= NO_HOUR ? 0 : openSpan <= 0.0001f ? 1 : Maths.Clamp01(1 - Math.Max(0, left) / openSpan);
        }
    }

    /// <summary>Makes it day, also in the middle of a night.</summary>
    /// <param name="clock">Second of the day.</param>
    static void SetDay(World world, float clock)
    {
        bool night = world.IsNight;
        world.IsNight = false;
        world.CycleT = clock;
        // This night has no dawn that would send its creatures home.
        if (night) world.SendCreaturesHome();
    }

    /// <summary>Sets the day of the release: today only if it has just begun.</summary>
    void PlanOpen(World world) => openDay = !world.IsNight && world.CycleT < FIRST_SECOND ? world.Day : world.Day + 1;

    /// <summary>Whether the day of the release is over.</summary>
    bool OpenMissed(World world) => openDay < world.Day || openDay == world.Day && world.IsNight;

    /// <summary>Returns the seconds until the release.</summary>
    float ToOpen(World world)
    {
        float day = Math.Max(1, World.DayLength), night = Math.Max(0, World.NightLength);
        float toDawn = world.IsNight
            ? Math.Max(0, night - world.CycleT) + (day + night) * (openDay - world.Day - 1)
            : (day + night) * (openDay - world.Day) - world.CycleT;
        return Math.Max(0, toDawn + ReleaseT);
    }

    /// <summary>Shows the oxygen that gathers under the dome until the release.</summary>
    void WaitForRelease(float dt)
    {
        if (!Plinth.Lives()) return;
        bool waiting = At == Stage.Opening && openPaid && !openGo && DomeLevel > 0;
        oxyWait.Tick(waiting, openLeft, new(X, DeckY), DomeHeight, DOME_HALF, Plinth.Band, dt);
    }

    /// <summary>
    /// Shakes all views once, a set time after the dome began to come down: as strongly as the player nearest to it feels it.
    /// </summary>
    void ReleaseShake(float dt)
    {
        if (shakeT < 0) return;
        shakeT += dt;
        if (shakeT < Math.Max(0, Cfg.oxyShakeDelay)) return;
        shakeT = -1;
        if (World.I.Alive() is not { } world) return;
        float off = world.PlayerNear(X).Alive() is { } hero ? Math.Abs(hero.X - X) - SHAKE_NEAR : 0;
        float near = 1 - Maths.Clamp01(off / SHAKE_FADE);
        if (near > 0.01f) world.Shake(near * Cfg.oxyShakeAmp, Math.Max(0.05f, Cfg.oxyShakeTime), swell: true);
    }

    /// <summary>For developers: completes tree and dome, makes it day, and has the release today if it is paid.</summary>
    /// <param name="toNoon">
    /// Seconds before the release, not before noon, to which the clock is set; −1 for the start of the day.
    /// </param>
    /// <param name="unpaid">Grams that are still missing from the price of the release.</param>
    public void BurstOxygen(float toNoon, float unpaid)
    {
        if (Plinth.Lives() && !Plinth.Ready) Plinth.FixNow();
        Level = DomeLevel = TOP_LEVEL;
        grown = freeGrow = Wear = Wither = thirstT = gatherHold = openSpan = 0;
        domeGrow = gasFill = 1;
        oxyLet = openGo = Shards = false;
        openPaid = unpaid <= 0;
        openLeft = float.MaxValue;
        careRole = NOBODY;
        DropGuest();
        if (Plinth.Lives()) Plinth.ClearAsk();
        if (!openPaid && Plinth.Lives())
        {
            Plinth.Ask(OpenCost);
            Plinth.Paying = Math.Max(0, OpenCost - unpaid);
        }
        openDay = openPaid && World.I.Lives() ? World.I.Day : 0;
        if (World.I.Lives()) SetDay(World.I, toNoon >= 0 ? Math.Max(0, ReleaseT - toNoon) : 0);
        Go(Stage.Opening);
        Show();
    }
}
