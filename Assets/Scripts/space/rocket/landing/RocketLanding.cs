namespace Tarnwel;

/// <summary>
/// A rocket's landing on its tower. One that the station in orbit has approved comes alone to the biome where the players are. The
/// whole way down from orbit is only shown to developers.
/// </summary>
[NotSaved("посадка ракеты: к поднятой партии ракета прилетает заново")]
public sealed partial class RocketLanding : Component, World.ICamTarget
{
    /// <summary>
    /// Black to Touch are the whole way down, for developers. Those with Home are the last 430 pixels, as players see them, and
    /// stay last for HomeActive. Done ends both.
    /// </summary>
    public enum Stage { Black, Reveal, Deorbit, Fall, Burn, Touch, Done, HomeBurn, HomeHover, HomeTouch }

    /// <summary>Heights in pixels up to which the flames can meet the ground, and raise smoke from it.</summary>
    const float FLAME_REACH = 300, SMOKE_REACH = 320;

    /// <summary>Maximum puffs of smoke per second: near the ground, from about 0.7 of full thrust on.</summary>
    const float PAD_RATE = 90;

    /// <summary>Pixels by which the rocket rattles at full thrust.</summary>
    const float RATTLE = 0.6f;

    /// <summary>Random seeds of smoke and steam.</summary>
    const int PAD_SEED = 53, STEAM_SEED = 59;

    /// <summary>Sorting orders, counted from the rocket's.</summary>
    const int O_SHEATH = -2, O_EMBERS = 4, O_FIRE = 5, O_VIEW = 6;

    [Party] static RocketLanding current;

    /// <summary>Random numbers for what is only shown.</summary>
    readonly Random rnd = new(37);

    World w;
    RocketBody body;
    PadClouds clouds;
    Stage stage;

    /// <summary>Seconds since the landing began, and since the current stage did.</summary>
    float t, stageT;

    /// <summary>Pixels per second at which the rocket comes down.</summary>
    float v;

    /// <summary>World x of the tower's rocket.</summary>
    float axisX;

    /// <summary>Puffs of smoke that are due; the fraction waits for the next frame.</summary>
    float padAcc;

    /// <summary>Whether the clamps hold the tower's own rocket, and the flying one is gone.</summary>
    bool docked;

    public static RocketLanding I => current.Alive();

    /// <summary>Whether a rocket is landing, until some seconds after the touch.</summary>
    public static bool Active => I != null;

    /// <summary>Whether a rocket comes home alone.</summary>
    public static bool HomeActive => I is { stage: >= Stage.HomeBurn };

    public Stage Now => stage;
    public RocketBody Body => body;

    public float CamX => axisX;
    public float CamVx => 0;
    public int CamFace => 0;

    /// <summary>
    /// Speed in pixels per second at which the view would be widest. It is never reached, as the view stands still (CamVx).
    /// </summary>
    public float CamTop => 1;

    /// <summary>−1 or 1 at random.</summary>
    int AnySide => rnd.Next(2) * 2 - 1;

    /// <summary>How near the rocket is to the ground, 0 to 1.</summary>
    float NearGround => Maths.Clamp01(1 - body.Y / SMOKE_REACH);

    public static void PrewarmSmoke() => PadClouds.Prewarm(PAD_SEED, STEAM_SEED);

    static RocketLanding Make(World w, string name)
    {
        if (Active || !w.Lives() || !w.RocketBuild.Lives() || !w.Launch.Lives()) return null;
        current = new SceneObject(name, w.Stage).Add<RocketLanding>();
        (current.w, current.axisX) = (w, w.RocketBuild.AxisX);
        return current;
    }

    /// <summary>Returns a random number from this thing's own sequence, which only decides looks.</summary>
    float Vary(float from, float to) => rnd.Vary(from, to);

    void Go(Stage next) => (stage, stageT) = (next, 0);

    /// <summary>Clears the tower, and puts the flying rocket over it, y pixels above the ground.</summary>
    void Appear(float y)
    {
        w.RocketBuild.Reset();
        w.RocketBuild.HideRocket();
        w.RocketBuild.FoldClamps();
        body = new(w.Stage, w.RocketBuild, axisX, y);
        clouds = new(w, "landing_pad", axisX, body.Order, PAD_SEED, STEAM_SEED);
    }

    void TickBody(float dt)
    {
        // Full heat rattles the rocket by a pixel.
        body.Rattle = Math.Max(RATTLE * body.Power, body.Heat);
        body.Tick(dt, body.Y >= FLAME_REACH ? RocketBody.Under.None : RocketBody.Under.Ground, pad: null);
    }

    /// <summary>Raises the smoke that the flames blow out of the pad.</summary>
    /// <param name="near">How near the rocket is to the ground, 0 to 1.</param>
    void PadSmoke(float dt, float near)
    {
        for (padAcc += dt * PAD_RATE * Maths.Clamp01(1.4f * body.Power) * near; padAcc >= 1; padAcc--)
            clouds.AddRollingPuff(rnd, axisX, body.Power, slowest: 140, fastest: 460);
    }

    /// <param name="jolt">Pixels by which things on the ground hop.</param>
    void Touchdown(float jolt, int puffs)
    {
        (body.Y, v) = (0, 0);
        GroundJolt.Hit(axisX, jolt, reach: 520, push: 0, heroPush: 0, dir: 0);
        clouds.Smoke.Impact(axisX, 0);
        for (int i = 0; i < puffs; i++)
        {
            int side = AnySide;
            clouds.Steam.Add(new(axisX + side * Vary(30, 60), Vary(4, 40)), new(side * Vary(30, 120), Vary(10, 50)),
                life: Vary(1.8f, 3), size: Vary(3, 5), drag: 1.4f, rise: 6, jit: 14, amt: 1);
        }
    }

    /// <summary>Lets the rocket sink on its legs and come up again.</summary>
    /// <param name="pixels">Measure of the depth. The rocket sinks by little more than half of this.</param>
    void Sag(float pixels, float seconds)
    {
        float k = Maths.Clamp01(stageT / seconds);
        body.Y = -pixels * (1 - k) * Maths.Sin(Maths.PI * k);
    }

    /// <summary>Replaces the flying rocket by the tower's own, held by the clamps.</summary>
    void Dock()
    {
        docked = true;
        w.RocketBuild.Dock();
        w.RocketAt = Biomes.Current.Key;
        body.Destroy();
    }

    void Finish()
    {
        stage = Stage.Done;
        clouds.Linger();
        Object.Discard();
    }

    protected override void OnGone()
    {
        if (stage == Stage.Done) return;
        body?.Destroy();
        view?.End();
        clouds?.Destroy();
    }
}
