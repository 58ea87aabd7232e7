namespace Tarnwel;

/// <summary>
/// A heavy drone in place of the headquarters' own one, to judge its flame: it is held at any height and power by sliders,
/// rehearses its engines, or flies by itself. It stays until the world ends.
/// </summary>
[NotSaved("стенд пламени: его заново ставит ключ запуска")]
public sealed partial class FlameStand : Component
{
    /// <summary>Pixels that the sliders reach: upwards, and to either side.</summary>
    const float MAX_HEIGHT = 260, MAX_SHIFT = 320;

    /// <summary>Seconds that the drone stands at the tree, and pixels from the tree's middle to the drone's near side there.</summary>
    const float TRIP_WAIT = 1.5f, TREE_GAP = 90;

    /// <summary>Pixels from the landing place within which the drone counts as arrived.</summary>
    const float THERE = 3;

    /// <summary>Sorting orders of the drone's body and jets within the headquarters' band.</summary>
    const int BODY_LAYER = 12, JET_LAYER = 5;

    Hq hq;
    HeavyDrone heavy;

    /// <summary>
    /// Where the sliders hold the drone, in pixels above the ground and beside the headquarters, and its power from 0 to 1.
    /// </summary>
    float height = HeavyDrone.PAD_TOP, shift, power;

    /// <summary>Seconds since the engines' rehearsal began; −1 without one.</summary>
    float run = -1;

    /// <summary>Whether the sliders hold the drone when it doesn't fly by itself.</summary>
    bool manual;

    /// <summary>
    /// roundTrip: the drone flies to the tree, waits and comes back by itself. tripSpot: where it lands there. tripWait: seconds
    /// that it has waited there.
    /// </summary>
    bool roundTrip;
    Vector2 tripSpot;
    float tripWait;

    public static void Spawn(World world)
    {
        if (world.Hq.Lives()) new SceneObject("FlameStand", world.Stage).Add<FlameStand>().Build(world);
        else Log.Error("Стенд пламени: нет главной базы");
    }

    void Build(World world)
    {
        hq = world.Hq;
        hq.HideDrone();
        if (world.RocketDrone.Lives()) world.RocketDrone.Object.Active = false;
        heavy = HeavyDrone.Create(Object, hq.X, hq.Pos.Y, hq.Band + BODY_LAYER, hq.Band + JET_LAYER);
        BuildUi();
        Refresh();
    }

    protected override void OnFrame()
    {
        window.Active = !ReleaseMode.On;
        if (!hq.Lives()) return;
        float dt = Time.Delta;
        if (run >= 0) Rehearse(dt);
        if (manual && !heavy.Busy) heavy.Manual(new(hq.X + shift, hq.Pos.Y + height), power, dt);
        heavy.Tick(dt);
        if (roundTrip && heavy.Parked && Math.Abs(heavy.Pos.X - tripSpot.X) < THERE && (tripWait += dt) >= TRIP_WAIT)
        {
            roundTrip = false;
            heavy.FlyTo(heavy.PadSpot);
        }
        if (heavy.Busy) Follow();
    }

    void Rehearse(float dt)
    {
        run += dt;
        power = DroneJet.Rehearsal(run);
        if (run > DroneJet.REHEARSAL) run = -1;
        ShowSliders();
        Refresh();
    }

    /// <summary>Moves the sliders along with the drone while it flies by itself.</summary>
    void Follow()
    {
        (height, shift, power) = (heavy.Pos.Y - hq.Pos.Y, heavy.Pos.X - hq.X, heavy.Power);
        ShowSliders();
        Refresh();
    }

    void Fly(Vector2 to)
    {
        (manual, roundTrip, run) = (false, false, -1);
        heavy.FlyTo(to);
    }

    void TreeTrip(World world)
    {
        if (world.Tree.Alive()?.Plinth.Alive() is not { } plinth)
        {
            Log.Warn("Стенд пламени: дерева в мире нет — лететь не к чему");
            return;
        }
        Fly(tripSpot = heavy.SpotBeside(plinth.X, half: 0, TREE_GAP));
        (roundTrip, tripWait) = (true, 0);
    }
}
