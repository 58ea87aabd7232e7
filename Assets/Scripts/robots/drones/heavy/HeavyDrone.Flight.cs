namespace Tarnwel;

// The heavy drone flies in an arc to a point above its target. From there it sinks, or stays if it is only to hover.
public partial class HeavyDrone
{
    /// <summary>Minimum pixels above the target at which the descent begins.</summary>
    const float HOVER_UP = 26;

    /// <summary>
    /// ARC_FULL: pixels of a flight from which its arc reaches the full height. ARC_PULL: pixels per second back to the arc for
    /// each pixel off it; ARC_PULL_MAX is the most of that.
    /// </summary>
    const float ARC_FULL = 300, ARC_PULL = 2, ARC_PULL_MAX = 40;

    /// <summary>Pixels from home within which no descent begins, unless the target lies within them too.</summary>
    const float DESCENT_FROM_HOME = 128;

    /// <summary>
    /// Minimum pixels sideways of a descent to a target farther out, even if it begins nearer to home for that.
    /// </summary>
    const float SHORTEST_DESCENT = 40;

    /// <summary>Pixels of a step in the search for the foot of a high place.</summary>
    const float RISE_STEP = 4;

    /// <summary>Pixels in front of a high place's foot at which the arc levels out.</summary>
    const float RISE_SPARE = 8;

    /// <summary>Difference of height in pixels that doesn't matter.</summary>
    const float SAME_HEIGHT = 0.5f;

    /// <summary>Distance and speed below which the drone has reached the point above its target.</summary>
    const float NEAR_HOVER = 4, SLOW_HOVER = 6;

    /// <summary>Distance and speed, both sideways, below which the drone may land on the target.</summary>
    const float NEAR_TARGET = 2, SLOW_TARGET = 1.5f;

    /// <summary>Pixels above a surface within which the drone counts as standing on it.</summary>
    const float ON_SURFACE = 0.01f;

    /// <summary>Sideways acceleration for each pixel per second that the drone is too slow or too fast.</summary>
    const float GAIN_X = 1.2f;

    /// <summary>
    /// Vertical acceleration in pixels per second squared: the most that is used, and what the drone counts on for braking.
    /// </summary>
    const float ACC_Y = 6, BRAKE_Y = 3;

    /// <summary>Vertical speed in pixels per second for each pixel of height that is left.</summary>
    const float ALT_GAIN = 0.35f;

    /// <summary>Pixels per second sideways for each pixel from the target while the drone sinks, and the most of that.</summary>
    const float CENTRE_GAIN = 1.5f, CENTRE_SPEED = 8;

    /// <summary>Seconds that the drone looks ahead for the safe height, which SlopeAt returns.</summary>
    const float LOOK_AHEAD = 1.5f;

    /// <summary>Pixels around the target within which the safe height gives way to the target's own.</summary>
    const float FUNNEL = 18;

    /// <summary>
    /// TOO_LOW: pixels below the safe height at which the drone no longer moves sideways at all. TOO_LOW_BLEND: pixels from there
    /// up to where it would move at full speed.
    /// </summary>
    const float TOO_LOW = 12, TOO_LOW_BLEND = 16;

    /// <summary>Pixels above a surface at which the drone begins to speed up sideways, and over which it comes to full speed.</summary>
    const float SKIM = 4, SKIM_BLEND = 12;

    /// <summary>Minimum share of the sideways speed more than a pixel above a surface.</summary>
    const float SKIM_SHARE = 0.25f;

    /// <summary>
    /// Pixels per second by which the drone still climbs close to its height: RISE below the safe height, CREEP near the top of
    /// a climb.
    /// </summary>
    const float RISE = 1, CREEP = 0.5f;

    /// <summary>
    /// Lowest cruising speed and acceleration sideways, and lowest top speed up and down, in pixels and seconds: with a 0 in the
    /// settings, no rocket would ever be built.
    /// </summary>
    const float LEAST_CRUISE = 10, LEAST_ACCEL = 2, LEAST_RISE = 4;

    readonly ArcPilot pilot = new() { Pull = ARC_PULL, PullMax = ARC_PULL_MAX, ArcFull = ARC_FULL };

    /// <summary>The place to land on, and the point above it. A drone that is to stay in the air stays at "hover".</summary>
    Vector2 target, hover;

    /// <summary>
    /// True on the way to a point "hover" at which the drone is to stay in the air instead of landing. False again once it is
    /// there.
    /// </summary>
    bool hoverOnly;

    static float Accel => Math.Max(Cfg.accel, LEAST_ACCEL);
    static float Climb => Math.Max(Cfg.climb, LEAST_RISE);
    static float Descend => Math.Max(Cfg.descend, LEAST_RISE);

    /// <summary>Flies to a place and lands there.</summary>
    public void FlyTo(Vector2 to)
    {
        (hoverOnly, target) = (false, to);
        hover = new(to.X, Math.Max(SlopeAt(to.X), to.Y + HOVER_UP));
        float beyond = Math.Abs(to.X - homeX) - DESCENT_FROM_HOME;
        pilot.Begin(pos);
        pilot.ClimbRun = Cfg.climbRun;
        pilot.DescentRun = beyond <= 0 ? Cfg.descentRun
            : beyond < SHORTEST_DESCENT ? SHORTEST_DESCENT : Math.Min(beyond, Cfg.descentRun);
        pilot.CruiseY = groundY + (HasCargo ? Cfg.cargoAltitude : Cfg.altitude);
        pilot.RiseFlat = hover.Y > pilot.CruiseY + SAME_HEIGHT ? FlatRise() : 0;
        if (phase is Phase.Spool or Phase.Fly) return;

        bool cold = phase is (Phase.Parked or Phase.Cut or Phase.Manual) && Power < FLY_MIN;
        Enter(cold ? Phase.Spool : Phase.Fly);
        if (cold) Sfx.At("drone_preflight", pos.X);
    }

    /// <summary>Flies to a place and stays in the air.</summary>
    public void HoverAt(Vector2 at)
    {
        FlyTo(at);
        (hoverOnly, hover) = (true, new(at.X, Math.Max(at.Y, SlopeAt(at.X))));
    }

    /// <summary>Shifts a drone that is in the air already to a point nearby, straight and without an arc.</summary>
    public void HoldAt(Vector2 at)
    {
        hover = at;
        if (!Hovering) Enter(Phase.Hold);
    }

    public void HoldHere()
    {
        hover = pos;
        Enter(Phase.Hold);
    }

    /// <summary>Returns the pixels in front of a high target in which the cruise height is no longer safe.</summary>
    float FlatRise()
    {
        float way = pos.X - hover.X;
        for (float d = 0; d < Math.Abs(way); d += RISE_STEP)
            if (SlopeAt(hover.X + Maths.Side(way) * d) <= pilot.CruiseY + SAME_HEIGHT) return d + RISE_SPARE;
        return 0;
    }

    void Pilot(float dt)
    {
        float off = Math.Abs(target.X - pos.X);
        var want = KeptClear(phase == Phase.Fly ? AlongArc() : DescentVelocity(), off);
        float lift = Weight + DRAG_Y * vel.Y + Math.Clamp(want.Y - vel.Y, -ACC_Y, ACC_Y);
        Spin(Math.Clamp(HOVER * lift / Weight, FLY_MIN, 1), dt);
        push = Math.Clamp(GAIN_X * (want.X - vel.X), -Accel, Accel) * Maths.Clamp01(Power / HOVER);
        Body(push, dt);
        if (phase != Phase.Down || pos.Y > SurfaceAt(pos.X) + ON_SURFACE || Math.Abs(vel.X) >= SLOW_TARGET) return;
        // On the ground it can't move sideways: if it has come down beside its target, it rises and sinks again.
        if (off < NEAR_TARGET) Enter(Phase.Settle);
        else FlyTo(target);
    }

    /// <summary>Returns the velocity that keeps the drone on its arc. At the arc's end it begins the descent, or hovers.</summary>
    Vector2 AlongArc()
    {
        var want = pilot.Desired(pos, vel, hover, Math.Max(Cfg.cruise, LEAST_CRUISE), Accel);
        if (Vector2.Distance(pos, hover) >= NEAR_HOVER || vel.Length() >= SLOW_HOVER) return want;
        Enter(hoverOnly ? Phase.Hold : Phase.Down);
        hoverOnly = false;
        return want;
    }

    /// <summary>Returns the velocity with which the drone comes down on its target.</summary>
    Vector2 DescentVelocity() => new(
        Math.Clamp((target.X - pos.X) * CENTRE_GAIN, -CENTRE_SPEED, CENTRE_SPEED),
        -Math.Min(Descend, (pos.Y - target.Y) * ALT_GAIN + Cfg.touch));

    /// <summary>
    /// Returns a velocity that is cut down so that the drone climbs before it travels, and can brake where a climb or a descent
    /// ends.
    /// </summary>
    /// <param name="off">Pixels sideways from the target.</param>
    Vector2 KeptClear(Vector2 want, float off)
    {
        float floor = Math.Max(SlopeAt(pos.X), SlopeAt(pos.X + LOOK_AHEAD * vel.X));
        // The lowest height that is allowed here: the safe one, which near the target gives way to the target's own.
        float low = Maths.Lerp(Math.Min(floor, target.Y), floor, Ease.Smooth((off - NEAR_TARGET) / FUNNEL));
        if (pos.Y < low)
        {
            want.X *= Ease.Smooth((pos.Y - low + TOO_LOW) / TOO_LOW_BLEND);
            want.Y = Math.Max(want.Y, Math.Min(Climb, (low - pos.Y) * ALT_GAIN + RISE));
        }
        want.Y = Math.Clamp(want.Y, -Descend, Climb);
        float above = pos.Y - SurfaceAt(pos.X);
        want.X *= Math.Max(Ease.Smooth((above - SKIM) / SKIM_BLEND), above > 1 ? SKIM_SHARE : 0);

        if (want.Y > 0) want.Y = Math.Min(want.Y, BrakingSpeed(Math.Max(pilot.CruiseY, Math.Max(hover.Y, low)) - pos.Y) + CREEP);
        else if (phase == Phase.Down) want.Y = Math.Max(want.Y, -BrakingSpeed(pos.Y - target.Y) - Cfg.touch);
        else want.Y = Math.Max(want.Y, -BrakingSpeed(pos.Y - hover.Y));
        return want;
    }

    /// <summary>Returns the highest vertical speed that can be braked within this number of pixels.</summary>
    static float BrakingSpeed(float pixels) => Maths.Sqrt(2 * BRAKE_Y * Math.Max(0, pixels));
}
