namespace Tarnwel;

// The visitor's picture in every state.
public sealed partial class PlatformVisit
{
    /// <summary>The first and the last frame of sitting down in the boarding sheet, as BoardingScript has them.</summary>
    const int SIT0 = 348, SIT1 = 364;

    /// <summary>Pixels from the pod's middle to its left seat, and to the right one for a player who follows the first.</summary>
    const float POD_SEAT_L = -8, POD_SEAT_R = 7;

    /// <summary>Pixels by which a seat in the pod, or the bench, lifts the visitor.</summary>
    const float SEAT = 3;

    /// <summary>Pixels of ground in a cycle of walking and of running.</summary>
    const float WALK_STRIDE = Astronaut.WALK_CYCLE, RUN_STRIDE = Astronaut.RUN_CYCLE;

    /// <summary>Pixels per second from which the visitor is shown walking and running.</summary>
    const float WALK_FROM = Astronaut.WALKS_FROM, RUN_FROM = Astronaut.RUNS_FROM;

    /// <summary>Frames per second while the visitor stands.</summary>
    const int IDLE_FPS = 8;

    /// <summary>Frames of walking for each stair.</summary>
    const int FRAMES_A_STAIR = 4;

    /// <summary>Frame of the running sheet that shows a thrown visitor.</summary>
    const int FLAILING = 2;

    SpriteRenderer sr;
    Material unlit;

    /// <summary>The visitor's pictures in his suit, and putting it on (suitF). Without it he has kneelF and runF.</summary>
    Sprite[] idle, walk, run, sitF, suitF;

    /// <summary>Index of the colour in which the helmet is painted now.</summary>
    int glass = -1;

    /// <summary>Share of a stride that is done, and seconds for which the visitor has stood.</summary>
    float phase, idleT;

    /// <summary>How far the visitor has gone into the pod, and how far he has sat down in it, 0 to 1.</summary>
    float deepK, podSit;

    bool InBay => state is >= State.PodIn and <= State.Dropped;
    bool SeatedInPod => InBay && state != State.PodIn && (state != State.PodOut || podSit > 0);

    Sprite[] Sheet(string name) => GlassPaint.Helmet(name, glass) ?? [];
    Sprite Board(int frame) => GlassPaint.HelmetFrame("astro_board", frame, glass);

    /// <summary>Paints the visitor's pictures in the colour that his player has chosen.</summary>
    void LoadSheets()
    {
        glass = Seat.All[seat].Glass;
        (idle, walk, run) = (Sheet("astro_idle"), Sheet("astro_walk"), Sheet("astro_run"));
        (sitF, suitF, unlit) = (Sheet("astro_sit"), Sheet("person_suitup"), World.UnlitMaterial);
    }

    void Draw(float dt)
    {
        if (glass != Seat.All[seat].Glass) LoadSheets();
        bool seated = SeatedInPod, leaving = state == State.PodOut;
        deepK = Maths.Toward(deepK, seated ? 1 : 0, dt / ShuttleBay.DEEP_TIME);
        if (!InBay) podSit = 0;
        else if (!leaving || bay.DoorOpen) podSit = Maths.Toward(podSit, seated && !leaving ? 1 : 0, dt / SIT_TIME);
        sr.Masking = (InBay ? seated : gear?.Clips(sr) == true) ? Masking.Inside : Masking.None;
        if (InBay) sr.Enabled = state is State.PodIn or State.PodOut || !bay.DoorShut;
        if (InBay && state != State.PodIn) (x, y) = (bay.PodX, bay.Sill);
        if (!sr.Enabled) return;

        Sort(seated);
        var at = seated && podSit > 0 ? PoseInPod() : Pose(dt) + new Vector2(ShuttleBay.DEEP_X * Ease.Smooth(deepK), 0);
        sr.Color = Color.Lerp(Color.White, ShuttleBay.DEEP_TINT, Ease.Smooth(deepK));
        sr.Object.Position = new(at.X, state == State.Thrown ? at.Y : Maths.Round(at.Y));
        feetY = at.Y;
    }

    void Sort(bool seated)
    {
        // While the dark around a room clears, a visitor who has left the room is still drawn over it. With two visitors, the
        // dark may belong to the other one's room.
        float roomShown = !Seat.Two || state is >= State.DomeIn and <= State.Suited ? lounge.Shown : 0;
        sr.Material = roomShown > 0.5f ? unlit : World.LitMaterial;

        // Of two on the bench, the one on its right half (benchSide 1) sits in front.
        sr.Order = InBay ? (seated ? bay.DeepOrder : bay.AstroOrder)
            : roomShown > 0 ? lounge.AstroOrder + Math.Max(benchSide, 0)
            : body.Order + (OnStep ? O_STEP : O_DECK);
        sr.Object.Layer = InRoom ? lounge.ViewLayer : OrbitView.ORBIT;
    }

    static int SitDownFrame(float k) => SIT0 + Maths.RoundInt(k * (SIT1 - SIT0));

    /// <summary>Pixels that the pilot has moved since the first frame of sitting down.</summary>
    static float SitShift(int frame) => BoardingData.Board.X[frame] - BoardingData.Board.X[SIT0];

    Vector2 PoseInPod()
    {
        int frame = SitDownFrame(podSit), way = Follows ? -1 : 1;
        float k = Ease.Smooth(podSit), toSeat = (Follows ? POD_SEAT_R : POD_SEAT_L) - way * SitShift(SIT1);
        (sr.Sprite, sr.FlipX) = (Board(frame), Follows);
        return new(x + way * SitShift(frame) + k * toSeat, y + SEAT * k);
    }

    /// <summary>Shows the frame for the current state, and returns the place of its feet.</summary>
    Vector2 Pose(float dt)
    {
        sr.FlipX = face < 0;
        if (state == State.ClimbDown) return PoseOnLadder();
        if (SitsOnBench) return PoseOnBench();
        sr.Sprite = state switch
        {
            State.DomeIn or State.DomeOut => Cycle(walk, (int)(FRAMES_A_STAIR * StairsDone)),
            State.WakeStep => Tex.Pick(kneelF, KneelFrame(stepT)),
            State.WakeWalk => Stride(runF, RUN_STRIDE, dt),
            State.WakeQueue => Tex.Pick(kneelF, K_STAND),
            State.SuitUp => Tex.Pick(suitF, (int)(SUIT_FPS * stepT)),
            State.Thrown => Jetting ? Tex.Pick(idle, 0) : Tex.Pick(run, FLAILING),
            _ => null,
        } ?? OnFoot(dt);
        return new(x, y);
    }

    Vector2 PoseOnLadder()
    {
        int s = Math.Clamp(Maths.RoundInt(climb), 0, climbN - 1);
        (sr.Sprite, sr.FlipX) = (GlassPaint.HelmetFrame("astro_leave", Climb(s), glass), true);
        return new(RungX(s), body.Y + ClimbY(s));
    }

    Vector2 PoseOnBench()
    {
        float done = Maths.Clamp01(stepT / SIT_TIME), k = state switch { State.Sit => done, State.Stand => 1 - done, _ => 1 };
        int frame = SitDownFrame(k);
        sr.Sprite = state == State.Seated && sitF.Length > 0 ? Tex.Pick(sitF, glances.Pose(stepT)) : Board(frame);
        return new(x + SitShift(frame) * face, lounge.Floor + SEAT * Ease.Smooth(k));
    }

    Sprite OnFoot(float dt)
    {
        if (Math.Abs(vx) > RUN_FROM) return Stride(run, RUN_STRIDE, dt);
        if (Math.Abs(vx) > WALK_FROM) return Stride(walk, WALK_STRIDE, dt);
        (idleT, phase) = (idleT + dt, 0);
        return Cycle(idle, (int)(IDLE_FPS * idleT));
    }

    Sprite Stride(Sprite[] frames, float stride, float dt)
    {
        (phase, idleT) = ((phase + Math.Abs(vx) * dt / stride) % 1, 0);
        return Cycle(frames, (int)(frames.Length * phase));
    }

    static Sprite Cycle(Sprite[] frames, int i) => frames.Length > 0 ? frames[i % frames.Length] : null;
}
