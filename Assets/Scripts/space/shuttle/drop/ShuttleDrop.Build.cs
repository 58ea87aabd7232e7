namespace Tarnwel;

// The two ways in which a pod's fall begins, and where it will land.
public sealed partial class ShuttleDrop
{
    /// <summary>Pixels right of the base at which a pod lands in a world without a launch tower.</summary>
    const float CRASH_FROM_BASE = 190;

    /// <summary>Pixels by which the second player's pod lands farther out.</summary>
    const float SECOND_APART = 56;

    /// <summary>Sorting order of a pod on the ground, and of one that starts at the top of the sky.</summary>
    const int GROUND_ORDER = 3184;

    /// <summary>Sorting orders of door, plasma and streaks of air, counted from the pod's.</summary>
    const int DOOR_OVER = 2, PLASMA_OVER = 3, STREAKS_OVER = 6;

    /// <summary>Width and height in pixels, and sorting order, of the crash's smoke.</summary>
    const int SMOKE_W = 700, SMOKE_H = 320, SMOKE_ORDER = 3187;

    /// <summary>Width and height in pixels, and sorting order, of the plume over the wreck.</summary>
    const int PLUME_W = 140, PLUME_H = 200, PLUME_ORDER = GROUND_ORDER - 1;

    /// <summary>Random seed of smoke and plume.</summary>
    const int SMOKE_SEED = 61;

    /// <summary>True if the pod was seen leaving the platform's shaft; false if it began at the top of the sky.</summary>
    bool fromOrbit;

    /// <summary>
    /// Whether the players' rocket has stayed up on the orbital platform; the tower on the ground then begins a new one.
    /// </summary>
    bool resetTower;

    /// <summary>Frames of the opening door.</summary>
    Sprite[] doorF;

    /// <summary>Starts a pod at the top of the sky, as fast as one that has come out of the platform's shaft.</summary>
    public static void FromSpace(World w, bool resetTower, int seat = 0)
    {
        if (Make(w, resetTower, seat) is not { } drop) return;
        float x = w.RocketBuild.Lives() ? RocketFlight.ShuttleBayX(w.RocketBuild.AxisX) : float.NaN;
        drop.Build(x, RocketFlight.ShuttleOutV, GROUND_ORDER, flight: null);
        // Of the pods that begin here, only one that brings players back from a rocket's flight shows the planet's edge.
        // None of them takes over a flight's view, so they are at their true height from the start (rise).
        (drop.view.HideLimb, drop.rise) = (!resetTower, 1);
        drop.view.Sky();

        // What the landing needs is made now, while a slow frame goes unnoticed.
        drop.MakeBrake(on: false);
        IntroMounds.Prepare(w);
        drop.view.SnapCamera(drop.x, drop.PodY, POD_H, FLIGHT_ZOOM);
    }

    /// <summary>Takes over a pod that has left the platform's shaft, with the flight's view.</summary>
    /// <param name="v">Pixels per second at which the pod falls.</param>
    /// <param name="camLift">Pixels by which the player's view is raised above the one that shows the ground.</param>
    /// <param name="alt">The view's altitude in pixels.</param>
    public static void Continue(float x, float v, float camLift, int order, bool resetTower, int seat, float alt,
        FlightCore flight)
    {
        if (Make(World.I, resetTower, seat) is not { } drop) return;
        if (World.FirstBiome) GameStats.Mark("shuttle_back");
        drop.fromOrbit = true;
        drop.Build(x, v, order, flight);
        drop.view.Alt = Math.Min(alt, FlightCore.TOP);
        drop.view.Adopt(camLift, v: 0, FLIGHT_ZOOM);

        // Its first step comes only in the next frame, but the shaft's pod is gone in this one.
        drop.PlacePod();
    }

    /// <summary>Makes a player's pod; null if the player has one already, or the world is gone.</summary>
    static ShuttleDrop Make(World w, bool resetTower, int seat)
    {
        if (!w.Lives() || Of(seat) != null) return null;
        var go = new SceneObject(seat == 0 ? "ShuttleDrop" : "ShuttleDrop " + (seat + 1), w.Stage);
        OrbitView.Add(go);
        var drop = seats[seat] = go.Add<ShuttleDrop>();
        (drop.w, drop.seat, drop.resetTower) = (w, seat, resetTower);
        Respawn.Away(seat);
        return drop;
    }

    /// <param name="startX">Where the fall begins; NaN for a pod that falls straight down.</param>
    void Build(float startX, float speed, int baseOrder, FlightCore flight)
    {
        w.RespawnDescent();
        crashX = LandingX(startX);
        x = x0 = float.IsNaN(startX) ? crashX : startX;
        (v, order) = (speed, baseOrder);

        doorF = Tex.Frames("shuttle_door");
        pod = Object.AddSprite("shuttle_falling", World.LitMaterial, order, Tex.One("shuttle_pod"));
        door = Object.AddSprite("shuttle_falling_door", World.LitMaterial, order + DOOR_OVER, doorF.FirstOrDefault());
        plasma = new(Object, order + PLASMA_OVER);
        smoke = Smoke("shuttle_crash_smoke", SMOKE_W, SMOKE_H, SMOKE_ORDER);
        plume = Smoke("shuttle_plume", PLUME_W, PLUME_H, PLUME_ORDER);

        flight?.Retarget(this);
        view = flight ?? new(w, this, order + STREAKS_OVER, seat);
        view.Alt = FlightCore.TOP;
        view.Sky();
        Log.Info($"Челнок: падение к главной базе, x={crashX:F0}");
    }

    /// <summary>Makes a field of smoke on the ground where the pod lands.</summary>
    WarlordSmoke Smoke(string name, int width, int height, int smokeOrder) =>
        RocketFlight.Smoke(w, name, crashX, 0, width, height, smokeOrder, RocketFlight.EXHAUST, SMOKE_SEED);

    /// <summary>
    /// Returns where the pod lands: halfway from the base to the launch tower, or beside the base if there is no tower. Without a
    /// base the start of the fall or the hero stands in for it.
    /// </summary>
    float LandingX(float startX)
    {
        float baseX = w.Hq.Lives() ? w.Hq.X : !float.IsNaN(startX) ? startX : Walker?.X ?? w.HomeX;
        float landing = LandingBeside(w, baseX);
        return seat == 1 ? landing + Maths.Side(landing - baseX) * SECOND_APART : landing;
    }

    /// <summary>Returns where the first player's pods land.</summary>
    public static float LandingBeside(World w, float baseX) =>
        Maths.Round(w.RocketBuild.Lives() ? (baseX + w.RocketBuild.AxisX) / 2 : baseX + CRASH_FROM_BASE);
}
