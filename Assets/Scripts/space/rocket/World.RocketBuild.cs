namespace Tarnwel;

// The three workshops make the rocket's parts, a heavy drone carries them to the tower, and there it is put together.
public partial class World
{
    HeavyFlybys HeavyFlybys => field ??= new(this);

    /// <summary>Sends a heavy drone across the first view from left to right. This is a cheat.</summary>
    public void HeavyFlyby() => HeavyFlybys.HeavyFlyby();

    /// <summary>Whether the smoke of flight and landing has been prepared.</summary>
    bool smokeWarm;

    /// <summary>Runs the three workshops; the factory that makes robots runs by itself.</summary>
    void TickFactories(float dt)
    {
        if (!NoStandOpen || TimeHeld) return;
        if (RocketSmelter.Lives()) RocketSmelter.Shipped = Taken(part: 0);
        if (RocketCarousel.Lives()) RocketCarousel.Shipped = Taken(part: 1);
        if (RocketHive.Lives()) RocketHive.Shipped = Taken(part: 2);

        long at = FrameProf.Mark();
        if (RocketHive.Lives()) RocketHive.Tick(dt);
        at = FrameProf.Sub("фабрики: улей", at);
        if (RocketCarousel.Lives()) RocketCarousel.Tick(dt);
        at = FrameProf.Sub("фабрики: карусель", at);
        if (RocketSmelter.Lives()) RocketSmelter.Tick(dt);
        FrameProf.Sub("фабрики: плавильня", at);
    }

    /// <summary>Whether a part has left its workshop, is being fetched, or is no longer needed.</summary>
    bool Taken(int part) => RocketBuild.Lives() && RocketBuild.Taken(part);

    void TickRocketBuild(float dt)
    {
        if (!NoStandOpen || TimeHeld) return;
        if (!smokeWarm)
        {
            smokeWarm = true;
            RocketFlight.PrewarmSmoke();
            RocketLanding.PrewarmSmoke();
        }
        if (RocketLanding.HomeActive) RocketLanding.HomeTick(dt);
        else if (RocketHomeDue && SkyIsFree && PlayerDistance(Launch.X) <= SeenHalf) RocketLanding.Home(this);

        long at = FrameProf.Mark();
        if (RocketDrone.Lives()) RocketDrone.Tick(BuildOwnsSlowness ? SlowMotion.Unslowed(dt) : dt);
        at = FrameProf.Sub("ракета: дрон", at);
        if (RocketBuild.Lives()) RocketBuild.Tick(dt, PlayerNear(HomeX));
        FrameProf.Sub("ракета: стройка", at);
        HeavyFlybys.TickFlybys(dt);
    }

    /// <summary>
    /// Whether a flight from a save or another biome has yet to go on, as in a world's first frames. The walkers stand on the
    /// ground until then.
    /// </summary>
    public bool FlightToGoOn => aloftResume > 0 || coldDescent > 0;

    /// <summary>Whether nobody flies or comes back to life.</summary>
    bool SkyIsFree =>
        !RocketFlight.Active && !RocketLanding.Active && !ShuttleDrop.Active && !Respawn.I.Lives() && !FlightToGoOn;

    /// <summary>Whether the slow motion was begun to watch the drone, which then isn't slowed down itself.</summary>
    bool BuildOwnsSlowness => RocketBuild.Lives() && RocketBuild.SlowOwn && SlowMotion.Factor < 1;
}
