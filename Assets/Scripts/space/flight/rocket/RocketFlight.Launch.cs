namespace Tarnwel;

// How a launch begins, from the dock or by a launch key.
public partial class RocketFlight
{
    /// <summary>Pixels from the rocket's axis at which the hero stands for a test launch.</summary>
    const float DEMO_ASIDE = 260;

    /// <summary>Seconds of quiet before the countdown of a test launch.</summary>
    const float DEMO_WAIT = 1.5f;

    /// <summary>The altitude from which a test flies into the ribbons.</summary>
    const float LATE_ALT = 7750;

    /// <summary>Returns whether there is a launch or a landing to watch, and where the rocket's axis is.</summary>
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

    public static void Launch() => Begin(0);

    public static void Demo()
    {
        var w = World.I;
        if (!HasTower(w) || !w.hero.Lives()) return;
        float axis = w.RocketBuild.AxisX;
        w.hero.X = axis + (w.Hq.Lives() && w.Hq.X < axis ? DEMO_ASIDE : -DEMO_ASIDE);
        w.SnapCamera(axis, zoom: false);
        Begin(-DEMO_WAIT);
    }

    /// <summary>Starts a flight shortly before the end of the ascent.</summary>
    public static void ToRibbons()
    {
        if (Begin(T_LIFT + 1) is not { } f) return;
        (f.v, f.body.Y, f.body.Power, f.boomed) = (V_APPROACH, CRUISE_Y, APPROACH_POWER, true);
        (f.view.Alt, f.view.Rate) = (LATE_ALT, V_APPROACH);
        f.SlideTrail();
        f.view.Sky();
        f.view.SnapCamera(f.body.X, f.body.Y, RocketBody.H, ZOOM_FLIGHT);
        f.w.RocketBuild.ReleaseClamps();
        f.Go(Stage.Ascent);
        Log.Info("Взлёт ракеты: сразу в конце подъёма, впереди ленты пыльцы");
    }

    /// <param name="startT">The second of the countdown at which the launch begins.</param>
    static RocketFlight Begin(float startT)
    {
        double began = Time.SinceStart;
        if (LeaveTower() is not { } f) return null;
        if (f.w.RibbonsLeft > 0) f.Blight = new(f.body, f.w.RibbonsLeft);
        int bodyMs = Lap(ref began);

        f.clouds = new(f.w, "rocket_pad", f.axisX, f.body.Order, PAD_SEED, STEAM_SEED);
        f.trail = Smoke(f.w, "rocket_trail", f.axisX, TRAIL_TOP - TRAIL_H, TRAIL_W, TRAIL_H, f.body.Order + O_TRAIL, EXHAUST,
            TRAIL_SEED);
        SonicBoom.Prewarm();
        int smokeMs = Lap(ref began);

        f.view.Sky();
        f.view.SoftTake();
        f.t = startT;
        Log.Info($"Взлёт ракеты: отсчёт (сборка: тело {bodyMs} мс, дым {smokeMs} мс, небо {Lap(ref began)} мс)");
        return f;
    }

    static int Lap(ref double since)
    {
        int ms = FlightCover.Ms(since);
        since = Time.SinceStart;
        return ms;
    }
}
