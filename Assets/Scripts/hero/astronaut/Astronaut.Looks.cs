namespace Tarnwel;

// How the pilot on foot looks. The steps follow the ground that he has covered, so that his boots don't slide.
public sealed partial class Astronaut
{
    /// <summary>Pixels of ground that the pilot covers in one cycle of FRAMES frames, walking and running.</summary>
    internal const float WALK_CYCLE = 10, RUN_CYCLE = 16;
    const int FRAMES = 8;

    /// <summary>Pixels per second from which on the pilot is seen to walk, and to run.</summary>
    internal const float WALKS_FROM = 1, RUNS_FROM = (WALK + RUN) / 2;

    /// <summary>Frames per second of the breathing of a pilot who stands.</summary>
    const float IDLE_FPS = 8;

    /// <summary>First and last frame of the breathing in which his shoulders hang.</summary>
    const int EXHALE_FROM = 5, EXHALE_TO = 10;

    /// <summary>Minimum seconds of standing before he first looks around.</summary>
    const float FIRST_LOOK = 3;

    /// <summary>Minimum seconds between two looks.</summary>
    const float NEXT_LOOK = 6;

    /// <summary>Maximum seconds before he looks around, for the first time or again.</summary>
    const float LATEST_LOOK = 14;

    /// <summary>Ways to look around: at the viewer (pose 2), back (pose 4), or both.</summary>
    static readonly (int Pose, float Seconds)[][] LOOKS =
    [
        [(1, 0.07f), (2, 1.3f), (1, 0.07f)],
        [(1, 0.07f), (2, 0.1f), (3, 0.07f), (4, 1.1f), (3, 0.07f), (2, 0.1f), (1, 0.07f)],
        [(1, 0.07f), (2, 0.8f), (3, 0.07f), (4, 0.9f), (3, 0.07f), (2, 0.5f), (1, 0.07f)],
    ];

    /// <summary>Drawings by frame. look has two for each pose from 0 on: with raised shoulders, and with hanging ones.</summary>
    Sprite[] idle, walk, run, look;

    /// <summary>Drawing of the pilot's step or breath, before a look around replaces it.</summary>
    Sprite stance;

    /// <summary>Index of the colour in which the visor is painted now.</summary>
    int visor = -1;

    /// <summary>phase: share of the walk's cycle that has passed. idleT: seconds that the pilot has stood.</summary>
    float phase, idleT;
    float lastX = float.NaN;

    /// <summary>Whether the pilot's last step was a running one.</summary>
    bool fast;

    /// <summary>Frame of the cycle that is shown; −1 while the pilot stands.</summary>
    int frame = -1;

    readonly Glances glances = new(LOOKS, NEXT_LOOK, LATEST_LOOK);

    /// <summary>Pixels by which a pilot sinks into deep snow: to his knees, or less when he lies or crawls.</summary>
    const float KNEES = 5, FLAT = 1;

    /// <summary>Pixels per second at which snow lifts or lowers his picture. A steep drift rises about as fast as he runs.</summary>
    const float CLIMB = 60;

    /// <summary>Pixels by which the snow lifts his picture.</summary>
    float lifted;

    /// <summary>Takes the pictures in which the visor has the colour of the pilot's seat.</summary>
    void Repaint()
    {
        visor = Seat.All[SeatIndex].Glass;
        idle = GlassPaint.Helmet("astro_idle", visor);
        walk = GlassPaint.Helmet("astro_walk", visor);
        run = GlassPaint.Helmet("astro_run", visor);
        look = GlassPaint.Helmet("astro_look", visor);
    }

    protected override void OnLate()
    {
        if (!IsActive || idle is not { Length: > 0 }) return;
        long from = FrameProf.Start();
        if (!IsHidden) w.SetSeatZoom(SeatIndex, ZoomCore.Astro, GameConfig.I.camera.astroZoom);
        float moved = float.IsNaN(lastX) ? 0 : Math.Abs(X - lastX);
        lastX = X;
        sr.Sprite = Math.Abs(Vx) > WALKS_FROM && moved > 0 ? Stride(moved) : Stand(Time.Delta);
        Wade(Time.Delta);
        (sr.Enabled, sr.FlipX) = (!IsHidden, Facing < 0);
        if (!IsHidden)
            using (FxScope()) RaiseStepDust();
        FrameProf.Add(FrameProf.ASTRO, from);
    }

    /// <summary>
    /// Puts what the pilot paints into the same room and view as himself, until the result is disposed. Outside, the sorting
    /// order of his dust is 2 behind his own. A room adds its own order less bodyOrder, so the 4 that are taken off bodyOrder
    /// bring the dust 2 in front of him there.
    /// </summary>
    Secrets.FxScope FxScope() => Secrets.Fx(this, SeatIndex, bodyOrder: OrderOf(SeatIndex) - 4);

    /// <summary>Returns the height at which deep snow carries a pilot.</summary>
    /// <param name="flat">Whether he lies or crawls.</param>
    public static float SnowHeight(float x, bool flat = false) => Maths.Round(SnowCore.Carry(x, flat ? FLAT : KNEES));

    /// <summary>Lifts the pilot onto deep snow.</summary>
    void Wade(float dt)
    {
        float deep = Pos.Y == 0 && World.InWorld(SeatIndex) ? SnowHeight(X) : 0;
        lifted = sr.Enabled ? Maths.Toward(lifted, deep, CLIMB * dt) : deep;
        sr.Object.LocalPosition = new(0, Maths.Round(lifted));
    }

    Sprite Stride(float moved)
    {
        fast = Math.Abs(Vx) > RUNS_FROM;
        phase = Maths.Repeat(phase + moved / (fast ? RUN_CYCLE : WALK_CYCLE), 1);
        frame = (int)(phase * FRAMES) % FRAMES;
        idleT = 0;
        return stance = (fast ? run : walk) is { Length: >= FRAMES } cycle ? cycle[frame] : idle[0];
    }

    Sprite Stand(float dt)
    {
        (phase, frame) = (0, -1);
        if (idleT == 0) glances.Rest(now: 0, FIRST_LOOK);
        idleT += dt;
        int breath = (int)(idleT * IDLE_FPS) % idle.Length, pose = look is { Length: > 0 } ? glances.Pose(idleT) : 0;
        stance = idle[breath];
        if (pose < 1) return stance;
        return look[Math.Min(2 * pose + (breath is >= EXHALE_FROM and <= EXHALE_TO ? 1 : 0), look.Length - 1)];
    }
}
