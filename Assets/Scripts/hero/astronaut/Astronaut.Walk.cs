namespace Tarnwel;

// How the pilot on foot moves: the player or a scene steers him.
public sealed partial class Astronaut
{
    /// <summary>Pixels per second: walking and running.</summary>
    internal const float WALK = 20, RUN = 44;

    /// <summary>Seconds in which he reaches these speeds.</summary>
    const float WALK_GRIP = 0.08f, RUN_GRIP = 0.25f;

    /// <summary>Launch key with which the game begins on foot, and pixels from the walker at which it does.</summary>
    const string KEY = "--astro";
    const float KEY_GAP = 70;

    /// <summary>True while the player can't move him; a scene still can.</summary>
    bool held;

    /// <summary>True while a scene steers him: from WalkTo to StopWalk, also once he has arrived.</summary>
    bool walking;

    /// <summary>True once the launch key has been looked at.</summary>
    bool keyStarted;

    /// <summary>Place to which a scene sends him; NaN once he is there.</summary>
    float walkTo = float.NaN;

    /// <summary>Direction in which he looks once he is there, −1 or 1.</summary>
    int walkFace = 1;

    /// <summary>Whether the launch key is given with which the game begins on foot.</summary>
    public static bool Key => Array.IndexOf(LaunchKeys.OfWorld, KEY) >= 0;

    /// <summary>Whether a walk in a scene has come to its end.</summary>
    public bool Arrived => walking && float.IsNaN(walkTo);

    public void WalkTo(float x, int face) => (walking, walkTo, walkFace) = (true, x, Maths.Side(face));
    public void StopWalk() => (walking, walkTo) = (false, float.NaN);

    protected override void OnFrame()
    {
        long from = FrameProf.Start();
        using (FxScope()) Tick(Time.Delta);
        FrameProf.Add(FrameProf.ASTRO, from);
        if (IsOut) BoardZone.Draw(BoardRect);
    }

    void Tick(float dt)
    {
        if (!w.Lives()) return;
        if (visor != Seat.All[SeatIndex].Glass) Repaint();
        if (!keyStarted && SeatIndex == 0 && w.hero.Lives())
        {
            keyStarted = true;
            if (Key) AstroEscape.ResumeAt(w, walkerX: w.hero.X + KEY_GAP, walkerFace: -1, w.hero.X, SeatIndex, hangar: false);
        }
        if (!IsActive)
        {
            sr.Enabled = false;
            if (w.ViewTargetOf(SeatIndex) == this) w.SetViewTarget(SeatIndex, null);
            return;
        }
        if (!w.ViewTargetOf(SeatIndex).Lives()) w.SetViewTarget(SeatIndex, this);
        if (w.GameOver) return;
        if (IsHidden || held && !walking) Vx = 0;
        else if (walking) WalkStep(dt);
        else Drive(dt);
    }

    void WalkStep(float dt)
    {
        if (Math.Abs(walkTo - X) <= WALK * dt) (X, walkTo) = (walkTo, float.NaN);
        if (float.IsNaN(walkTo))
        {
            (Vx, Facing) = (0, walkFace);
            return;
        }
        Facing = walkTo < X ? -1 : 1;
        Vx = Facing * WALK;
        X += Vx * dt;
    }

    void Drive(float dt)
    {
        float axis = Halt.WorldPaused ? 0 : Ctl.Axis(), before = X, stormPace = Weather.SlowOf(SeatIndex);
        // Up in the rocket's dock the first pilot only walks. The second one may run there too.
        bool runs = axis != 0 && Ctl.Boost() && (SeatIndex == 1 || !RocketDock.HeroUp);
        if (axis != 0) Facing = MathF.Sign(axis);
        float goal = runs ? Facing * RUN : axis * WALK, rate = runs ? RUN / RUN_GRIP : WALK / WALK_GRIP;
        Vx = Maths.Toward(Vx, goal * stormPace, rate * stormPace * dt);
        X = Water.Hold(X, w.HoldX(X + Vx * dt), flies: false, Water.ROBOT_SHORE_KEEP);
        // The hints ask how far he has gone on foot.
        if (Walker is { } walker) walker.AstroPx = Math.Min(walker.AstroPx + Math.Abs(X - before), Protagonist.OLD_HAND);
    }
}
