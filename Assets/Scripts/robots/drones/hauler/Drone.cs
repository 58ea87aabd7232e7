namespace Tarnwel;

/// <summary>
/// The base's small hauler. It rests on the belt's tower, and flies out to bring ore to the belt, and parts and iron to turrets.
/// </summary>
public sealed partial class Drone : Entity
{
    /// <summary>Steps of the drone's work. "Node" stands for any load, "Belt" for any place to put it.</summary>
    public enum St { Sleep, ToNode, AimNode, DownNode, Grab, ToBelt, AimBelt, DownBelt, Drop, Home }

    /// <summary>Pixels by which the claws reach over the top of a load.</summary>
    const float GRIP_BITE = 3;

    /// <summary>Height of a chunk of ore in pixels.</summary>
    public const float ORE_TOP = 21;

    /// <summary>Seconds between two looks for work on the way home.</summary>
    const float LOOK_EVERY = 0.5f;

    /// <summary>Place of the last load that the drone brought to a turret, at the moment when it let go.</summary>
    [Party] public static Vector2 DropSpot;

    Conveyor belt;
    St state;

    /// <summary>Seconds in the current step.</summary>
    float t;

    /// <summary>Seconds until the next look for work.</summary>
    float lookT;

    /// <summary>
    /// Whether a saved party has just begun with ore in the drone's claws. A turret's printer that waits for iron then comes
    /// before the belt.
    /// </summary>
    bool resumed;

    /// <summary>Place and speed of the claws; the picture bobs around them.</summary>
    Vector2 pos, vel;

    internal St State => state;
    public Conveyor Belt => belt;

    /// <summary>Whether the drone sleeps on its pad. AtPad only tells that it is there, awake or not.</summary>
    public bool OnPad => parked;
    public bool Carrying => carrying;

    /// <summary>True while the drone sets ore down on the belt.</summary>
    public bool AtBelt => toBelt && SettingDown;

    static GameConfig.RobotCfg Cfg => GameConfig.I.robots;
    bool Fetching => state is >= St.ToNode and <= St.Grab;
    bool SettingDown => state is St.DownBelt or St.Drop;
    bool AtPad => (pos - belt.PadAt()).Length() < 1;
    bool Resting => !scared && state == St.Sleep && AtPad;

    public void Init(Conveyor conveyor)
    {
        belt = conveyor;
        pos = belt.PadAt();
        BuildPicture();
        ApplyPosition();
    }

    /// <summary>Saves the drone. A turret's part counts as not carried: it lies where it was, to be fetched again.</summary>
    public DroneSave Capture() => new() { pos = pos, carrying = carrying && cargo is not TurretPart };

    public void Restore(DroneSave s)
    {
        s ??= new();
        (pos, vel, carrying) = (s.pos, default, s.carrying);
        (target, cargo, ironFor, toBelt, dropPoint, cargoTop) = (null, null, null, true, default, ORE_TOP);
        (lookT, slot, load.Sprite) = (0, Math.Max(belt.FreeSlot(), 0), Tex.One("ore_chunk"));
        resumed = carrying;
        Enter(carrying ? St.ToBelt : St.Home);
        parked = !carrying && AtPad;
        ShowLoad();
        ApplyPosition();
    }

    protected override void OnFrame()
    {
        if (World.I.Alive() is not { ScreenStopsWorld: false } w || !belt.Lives()) return;
        float dt = Time.Delta;
        if (TRACE) Trace(w, dt);
        scare = Threat(w);
        if (scare != null) Shy(scare, dt);
        else
        {
            scared = false;
            if (!Gather(w, dt)) Step(w, dt);
        }
        Animate(dt);
        ApplyPosition();
        UpdateAir(w, dt);
    }

    void Step(World w, float dt)
    {
        if (Fetching && !target.Lives()) CarryOn(w);
        if (resumed) ServePrinter(w);
        resumed = false;
        if (state is (St.ToBelt or St.AimBelt) && toBelt) Reroute(w);
        switch (state)
        {
            case St.Sleep when !AtPad: Enter(St.Home); break;
            case St.Sleep:
                Steer(belt.PadAt(), dt, Cfg.droneSlow);
                Fetch(FindLoad(w, belt.CanAccept() || w.HasIronRequest));
                break;
            case St.ToNode: Cruise(Over(GrabPoint), St.AimNode, dt); break;
            case St.AimNode: Hold(Over(GrabPoint), St.DownNode, dt); break;
            case St.DownNode: Fly(GrabPoint, St.Grab, dt); break;
            case St.Grab:
                if (Work(GrabPoint, dt)) Take(w);
                break;
            case St.ToBelt: Cruise(Over(CarryPoint), St.AimBelt, dt); break;
            case St.AimBelt:
                if (toBelt && !belt.CanAccept()) t = 0;
                Hold(Over(CarryPoint), St.DownBelt, dt);
                break;
            case St.DownBelt: Fly(CarryPoint, St.Drop, dt); break;
            case St.Drop:
                if (Work(CarryPoint, dt)) Put(w);
                break;
            case St.Home: GoHome(w, dt); break;
        }
    }

    void Enter(St next) => (state, t, legFor) = (next, 0, St.Sleep);

    void GoHome(World w, float dt)
    {
        lookT -= dt;
        if (lookT <= 0)
        {
            lookT = LOOK_EVERY;
            if (TakeNext(w)) return;
        }
        var pad = belt.PadAt();
        if (Math.Abs(pos.X - pad.X) >= ARRIVE || pos.Y >= Over(pad).Y + ARRIVE)
        {
            Arc(Over(pad), dt);
            return;
        }
        Steer(pad, dt, Cfg.droneSlow);
        if (!AtPad) return;
        Enter(St.Sleep);
        vel = default;
    }
}
