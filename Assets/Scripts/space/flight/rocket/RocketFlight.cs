namespace Tarnwel;

/// <summary>
/// A player's way to the platform in orbit, from the countdown to the landing, his visit there, and the start of the pod's fall.
/// Whoever wakes on the platform, or was saved there, begins with the visit.
/// </summary>
[NotSaved("полёт ракеты: место на платформе пишет запись ракеты")]
public sealed partial class RocketFlight : Component, World.ICamTarget
{
    /// <summary>
    /// Height in pixels at which a climbing rocket and a falling pod stay on the screen while the scenery moves.
    /// </summary>
    public const float CRUISE_Y = 4226;

    /// <summary>
    /// Speed in pixels per second at which a pod begins at the top of the sky. One from a deck at DECK_Y is as fast at the cruise
    /// height, after 652 pixels with DROP_ACC.
    /// </summary>
    public const float ShuttleOutV = 523.29724f;

    public static readonly Color32[] EXHAUST = [new(84, 82, 92), new(124, 120, 126), new(170, 166, 166), new(214, 210, 204)];

    /// <summary>
    /// For whoever begins on the platform: height of its deck in the world, and the view's altitude there, in pixels. A rocket
    /// that flies up finds the deck at the top of its way, wherever that is.
    /// </summary>
    const float DECK_Y = 5000, DECK_ALT = 10150;

    /// <summary>Pixels from the rocket's axis on its tower to the platform's right end.</summary>
    const float NEAR_GAP = 95;

    /// <summary>Sorting orders, counted from the rocket's.</summary>
    const int O_PLATFORM = -6, O_TRAIL = -3, O_FROST = 4, O_PUFFS = 5, O_VIEW = 6;

    /// <summary>
    /// Shift and Descent bring the rocket sideways over the platform's pad and down onto it. In Shuttle the pod falls towards the
    /// planet.
    /// </summary>
    public enum Stage { Countdown, Ascent, Coast, Shift, Descent, Landed, Visit, Shuttle }

    [Party] static readonly RocketFlight[] seats = new RocketFlight[2];

    /// <summary>The player's visit to the platform; null until it begins.</summary>
    public PlatformVisit visit;

    /// <summary>Random numbers for what is only shown.</summary>
    readonly Random rnd = new(19);

    int seat;
    Stage stage;

    /// <summary>
    /// t: seconds since the countdown began; below 0 in the quiet before that of a test launch. stageT: seconds since the stage
    /// began.
    /// </summary>
    float t, stageT;
    World w;
    RocketBody body;
    FlightCore view;
    OrbitalPlatform platform;

    /// <summary>World x at which the rocket stands on its tower.</summary>
    float axisX;

    /// <summary>The first player's flight.</summary>
    public static RocketFlight I => Of(seat: 0);
    public static RocketFlight Of(int seat) => seat is 0 or 1 ? seats[seat].Alive() : null;

    /// <summary>Whether the first player has a flight, or is on his visit to the platform.</summary>
    public static bool Active => I.Lives();

    /// <summary>Whether the first player is between the lift-off and his visit to the platform, or falls from there.</summary>
    public static bool Flying => I is { stage: not (Stage.Countdown or Stage.Visit) };

    /// <summary>Whether the first player's rocket counts down on its tower. False on the platform's landing pad.</summary>
    public static bool OnPad => I is { stage: Stage.Countdown };

    /// <summary>
    /// Whether the first player's flight up goes on: from when he can't stop the launch any more until his visit to the platform,
    /// or until a sick rocket, which the station throws off, has burst. The quiet before a test launch doesn't count.
    /// </summary>
    public static bool InFlight => RocketDock.Committed ||
        I is { stage: < Stage.Visit, t: >= 0 } or { Walking: true, doomed: true, platform.Station.Gone: false };

    public Stage Now => stage;
    public RocketBody Body => body;

    /// <summary>−1 or 1 at random.</summary>
    int AnySide => rnd.Next(2) * 2 - 1;

    /// <summary>Makes a field of smoke that is also seen from orbit.</summary>
    /// <param name="x">World x of the field's middle.</param>
    /// <param name="y">Height of the field's lower edge.</param>
    /// <param name="palette">Colours from dark to light; null for those of plain dust.</param>
    public static WarlordSmoke Smoke(
        World w, string name, float x, float y, int width, int height, int order, Color32[] palette, int seed)
    {
        var field = new SceneObject(name, w.Stage);
        OrbitView.Add(field);
        var smoke = field.Add<WarlordSmoke>();
        smoke.Init(x, y, width, height, order, palette, seed);
        return smoke;
    }

    /// <summary>Returns the world x of the shuttle's shaft, which lies to the left of the rocket's axis.</summary>
    public static float ShuttleBayX(float axisX) => axisX - NEAR_GAP - OrbitalPlatform.W + ShuttleBay.SHAFT_X;

    public void EndScene()
    {
        // The visit's object lives until the end of the frame, and would stop time for a player who is alone on the ground now.
        visit.Alive()?.Hold(on: false);
        ClearScene();
        Object.Discard();
    }

    /// <summary>
    /// Makes a flight with its rocket on the tower and the player's view; null if the player has a flight already, or there is no
    /// tower.
    /// </summary>
    static RocketFlight Make(int seat)
    {
        if (seat is not (0 or 1) || Of(seat) != null || !HasTower(World.I)) return null;
        var go = new SceneObject(seat == 0 ? "RocketFlight" : "RocketFlight " + (seat + 1), World.I.OrbitRoot);
        OrbitView.Add(go);
        var flight = seats[seat] = go.Add<RocketFlight>();
        (flight.w, flight.seat, flight.axisX) = (World.I, seat, World.I.RocketBuild.AxisX);
        flight.body = new(flight.w.OrbitRoot, flight.w.RocketBuild, flight.axisX, y: 0);
        flight.view = new(flight.w, flight, flight.body.Order + O_VIEW, seat);
        return flight;
    }

    static bool HasTower(World w) => w.Lives() && w.RocketBuild.Lives() && w.Launch.Lives();

    /// <summary>Returns a random number from this thing's own sequence, which only decides looks.</summary>
    float Vary(float from, float to) => rnd.Vary(from, to);

    void Go(Stage next) => (stage, stageT) = (next, 0);

    void AcquirePlatform(float deckY) =>
        platform = OrbitalPlatform.Acquire(w.OrbitRoot, axisX - NEAR_GAP, deckY, body.Order + O_PLATFORM, body.Order);

    protected override void OnFrame()
    {
        if (!w.Lives() || w != World.I) Object.Discard();
        else if (body != null)
        {
            // All that this step shows and plays belongs to the orbit's scene.
            using var orbit = World.Orbit(body.Y);
            long began = FrameProf.Start();
            if (Time.Delta > 0) Step(Time.Delta);
            // The streaks are drawn anew in each frame, also in a pause.
            else view?.ShowStreaks();
            FrameProf.Add(FrameProf.FLIGHT, began);
        }
    }

    void Step(float dt)
    {
        (t, stageT) = (t + dt, stageT + dt);
        switch (stage)
        {
            case Stage.Countdown: Countdown(dt); break;
            case Stage.Ascent: Ascent(dt); break;
            case Stage.Coast: Coast(dt); break;
            case Stage.Shift: Shift(dt); break;
            case Stage.Descent: Descent(dt); break;
            case Stage.Landed: Settle(); break;
            case Stage.Visit: AwaitVisitEnd(); break;
            case Stage.Shuttle: DropPod(dt); break;
        }
        if (body == null) return;
        AwaitBoom(dt);
        if (body.Root.Active) DriveBody(dt);
        Watch(dt);
    }

    void DriveBody(float dt)
    {
        FlightCore.EngineSound(this, body.Power, view.Density, seat);
        if (Weightless) FlightCore.LoopSound(this, "rocket_coast_hum", gain: 1, seat);
        body.AdaptFlames(view);
        body.Rattle = body.Power * stage switch { Stage.Countdown => 1, Stage.Ascent => 0.6f, _ => 0 };
        body.DriftX = stage == Stage.Shift ? (platform.PadX - shiftFrom) / SIDE_TIME : 0;
        var under = body.Y < FLAME_REACH ? RocketBody.Under.Ground : RocketBody.Under.None;
        body.Tick(dt, stage >= Stage.Descent ? RocketBody.Under.Pad : under, platform);
        Blight?.Tick(dt, stage == Stage.Coast ? ribbonHeight : null);
    }

    /// <summary>Whether the rocket floats in space, from the engine's cut-off until it stands on the platform.</summary>
    bool Weightless => stage is Stage.Coast or Stage.Shift or Stage.Descent;

    void ClearScene()
    {
        if (seats[seat] == this) seats[seat] = null;
        body?.Destroy();
        clouds?.Destroy();
        trail.Alive()?.Object.Discard();
        OrbitalPlatform.Release(platform);
        view?.End();
        (body, platform, view) = (null, null, null);
    }

    protected override void OnGone() => ClearScene();
}
