namespace Tarnwel;

// How a launch begins: from the dock, or for a test that an option on the program's command line asks for.
public partial class RocketFlight
{
    /// <summary>Pixels from the rocket's axis at which the hero stands for a test launch.</summary>
    const float DEMO_ASIDE = 260;

    /// <summary>Seconds of quiet before the countdown of a test launch.</summary>
    const float DEMO_WAIT = 1.5f;

    /// <summary>The altitude in pixels from which a test flies into the ribbons of pollen in orbit.</summary>
    const float LATE_ALT = 7750;

    /// <summary>
    /// Returns whether there is a launch or a landing to watch, and the world x of the rocket's axis, 0 without a tower.
    /// </summary>
    public static bool LaunchShow(out float axis)
    {
        axis = World.I.Alive()?.RocketBuild.Alive()?.AxisX ?? 0;
        return RocketLanding.HomeActive || (Active ? I.stage <= Stage.Ascent : RocketDock.Committed);
    }

    public static void PrewarmSmoke()
    {
        PadClouds.Prewarm(PAD_SEED, STEAM_SEED);
        WarlordSmoke.Prewarm(TRAIL_W, TRAIL_H, TRAIL_SEED);
    }

    public static void Launch() => Begin(startT: 0);

    /// <summary>Starts a test launch: puts the hero beside the tower, and launches the rocket after a short wait.</summary>
    public static void Demo()
    {
        var w = World.I;
        if (!HasTower(w) || !w.hero.Lives()) return;
        float axis = w.RocketBuild.AxisX;
        w.hero.X = axis + (w.Hq.Lives() && w.Hq.X < axis ? DEMO_ASIDE : -DEMO_ASIDE);
        w.SnapCamera(axis, zoom: false);
        Begin(startT: -DEMO_WAIT);
    }

    /// <summary>Starts a test flight shortly before the end of the ascent.</summary>
    public static void ToRibbons()
    {
        if (Begin(startT: T_LIFT + 1) is not { } flight) return;
        (flight.v, flight.body.Y, flight.body.Power, flight.boomed) = (V_APPROACH, CRUISE_Y, APPROACH_POWER, true);
        (flight.view.Alt, flight.view.Rate) = (LATE_ALT, V_APPROACH);
        flight.SlideTrail();
        flight.view.Sky();
        flight.view.SnapCamera(flight.body.X, flight.body.Y, RocketBody.H, ZOOM_FLIGHT);
        flight.w.RocketBuild.ReleaseClamps();
        flight.Go(Stage.Ascent);
        Log.Info("Взлёт ракеты: сразу в конце подъёма, впереди ленты пыльцы");
    }

    /// <summary>Launches the rocket from its tower; null without a tower, or while a flight or a landing is under way.</summary>
    /// <param name="startT">Seconds since the countdown began; negative for a wait before it.</param>
    static RocketFlight Begin(float startT)
    {
        double began = Time.SinceStart;
        if (LeaveTower() is not { } flight) return null;
        if (flight.w.RibbonsLeft > 0) flight.Blight = new(flight.body, flight.w.RibbonsLeft);
        int bodyMs = Lap(ref began);

        flight.clouds = new(flight.w, "rocket_pad", flight.axisX, flight.body.Order, PAD_SEED, STEAM_SEED);
        float x = flight.axisX, bottom = TRAIL_TOP - TRAIL_H;
        int order = flight.body.Order + O_TRAIL;
        flight.trail = Smoke(flight.w, "rocket_trail", x, bottom, TRAIL_W, TRAIL_H, order, EXHAUST, TRAIL_SEED);
        SonicBoom.Prewarm();
        int smokeMs = Lap(ref began);

        flight.view.Sky();
        flight.view.SoftTake();
        flight.t = startT;
        Log.Info($"Взлёт ракеты: отсчёт (сборка: тело {bodyMs} мс, дым {smokeMs} мс, небо {Lap(ref began)} мс)");
        return flight;
    }

    /// <summary>Returns the milliseconds since a time, and sets that to now.</summary>
    static int Lap(ref double since)
    {
        int ms = FlightCover.Ms(since);
        since = Time.SinceStart;
        return ms;
    }
}
