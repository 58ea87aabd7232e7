namespace Tarnwel;

/// <summary>The beginning of a new party: the hero falls from space while a veil lifts. The pod does the rest.</summary>
[NotSaved("интро: идёт один раз, пока капсула падает")]
public sealed class Intro : Component
{
    /// <summary>Seconds for which the veil stays shut, and the least in which it lifts.</summary>
    const float HOLD = 1, LEAST_LIFT = 0.1f;

    /// <summary>
    /// Frames in which the ground is still drawn behind the veil, so that it doesn't stutter when it comes into view.
    /// </summary>
    const int WARM_SPACE = 3;

    [Party] static Intro live;

    Image veil;

    /// <summary>Seconds since the loading screen was gone.</summary>
    float t;

    public static void Begin(World w)
    {
        if (!w.Lives() || !w.hero.Lives() || ShuttleDrop.Active || Respawn.I.Lives()) return;
        live = new SceneObject("Intro", w.Stage).Add<Intro>();
        live.veil = FlightCore.Veil(live.Object);
        live.veil.Color = LoadScreen.VEIL;
        w.IntroWall = true;

        ParkedWalker.Hide();
        Astronaut.I.Alive()?.Enter();
        ShuttleDrop.FromSpace(w, resetTower: false);
        ShuttleDrop.I.IntroFall = true;
        BringSecond(w);
        OrbitView.Unmask(WARM_SPACE);
        Log.Info("Интро: капсула падает из космоса к главной базе");
        GameTrace.Ev("интро", "капсула из космоса");
    }

    /// <summary>Puts a second player who came in while the world began into the pod.</summary>
    static void BringSecond(World w)
    {
        if (!Seat.Two) return;
        Seat.Second.Hero.SkipLeave();
        w.IntoFlight(Seat.Second.Hero);
    }

    /// <summary>Skips the intro, and with it the mounds that would hold a new hero near the base.</summary>
    public static void Drop(World w)
    {
        if (w.Lives()) w.IntroWall = false;
        if (live.Lives()) live.Object.Discard();
        live = null;
    }

    protected override void OnFrame()
    {
        if (World.I.Lives() && World.I.LoadVisible) return;
        t += Time.Delta;
        float lifted = (t - HOLD) / Math.Max(GameConfig.I.game.introVeil, LEAST_LIFT);
        veil.Color = LoadScreen.VEIL.WithAlpha(Maths.Clamp01(1 - lifted));
        if (lifted >= 1) Object.Discard();
    }

    protected override void OnGone()
    {
        if (live == this) live = null;
    }
}
