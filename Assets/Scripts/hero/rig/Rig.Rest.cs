namespace Tarnwel;

// How a machine stands: its chassis folds, and now and then its body stretches or its head looks around.
public sealed partial class Rig
{
    /// <summary>Seconds in which the chassis folds, and in which one that rolls or hovers gets up again.</summary>
    internal const float FOLD_TIME = 0.45f;

    /// <summary>
    /// Seconds in which a chassis on legs gets up. It starts at once, so it must be up before it has moved by more than a few
    /// pixels, or its feet slide.
    /// </summary>
    const float LEGS_UP_TIME = 0.15f;

    /// <summary>
    /// Frames per second at which a body opens or shuts: twice those of a stretch, as a builder's beam works from the start.
    /// </summary>
    const float UNFOLD_FPS = 16;

    /// <summary>
    /// Minimum seconds from one episode, a stretch or a look around, to the next of its kind, whatever the settings say.
    /// </summary>
    const float SHORTEST_EVERY = 0.1f;

    /// <summary>Minimum seconds of one pose of the head, whatever the settings say.</summary>
    const float SHORTEST_LOOK = 0.02f;

    /// <summary>
    /// Seconds in which a machine that is called away from a stretch puts its tool back, and the steps of the stretch that it shows
    /// of that.
    /// </summary>
    const float HURRY_TIME = 0.2f;
    const int HURRY_STEPS = 4;

    /// <summary>Values of <see cref="EpisodeKind"/> that allow one kind of episode only.</summary>
    internal const int ONLY_STRETCH = 0, ONLY_LOOK = 1;

    /// <summary>Times at which the machine began to stand and to walk.</summary>
    float idleSince = NEVER, walkSince = NEVER;

    /// <summary>Times: when the stretch or look that plays now began, and when the next of each is due.</summary>
    float restAt = NEVER, nextIdle = NEVER, nextLook = NEVER;

    /// <summary>Whether the head looks around, and not the body stretches.</summary>
    bool episodeLook;

    /// <summary>Pose of the head that is shown now; 0 unless it looks around.</summary>
    int lookPose;

    /// <summary>The step of a stretch that the body showed last, and when that was.</summary>
    int stretched;
    float stretchedAt = NEVER;

    /// <summary>Row of the idle sheet that a body shows while it opens up: from 0, shut, to idleBack, open.</summary>
    float unfoldT;

    /// <summary>
    /// Whether a body that opens up is shut, and whether it is open; one that never does is both. Folding is about the chassis.
    /// </summary>
    public bool Folded => unfoldT <= 0;
    public bool Unfolded => unfoldT >= idleBack;

    float GetUpTime => parks ? FOLD_TIME : LEGS_UP_TIME;
    internal static float RestEvery => Math.Max(GameConfig.I.robots.idleEvery, SHORTEST_EVERY);
    static float LookEvery => Math.Max(GameConfig.I.robots.lookEvery, SHORTEST_EVERY);

    // The body's idle sheet has a row for each moment of a stretch and in it a column for each frame of the body's loop.
    int IdleColumns => bodyLoop != null && bodyIdle.Length % bodyLoop.Length == 0 ? bodyLoop.Length : 1;
    int IdleRows => bodyIdle.Length / IdleColumns;
    float StretchLength => (IdleRows + idleBack) / LOOP_FPS;

    Sprite IdleFrame(int row, float now) => bodyIdle[LoopTick(now) % IdleColumns + IdleColumns * row];

    /// <summary>Opens or shuts a body that can open up.</summary>
    public void Unfold(float dt, bool open) => unfoldT = Maths.Toward(unfoldT, open ? idleBack : 0, UNFOLD_FPS * dt);

    void BeginIdling()
    {
        // A machine that has worked stands firmly already, and one that had hardly got up goes on from there.
        idleSince = Clock - FOLD_TIME * (braced ? 1 : Folding(Clock));
        restAt = nextIdle = nextLook = NEVER;
    }

    void BeginWalking() => walkSince = Clock - GetUpTime * (idling ? 1 - Folding(Clock) : 0);

    /// <summary>Returns how far the chassis is folded: 0 is ready to walk, 1 is at rest.</summary>
    float Folding(float now)
    {
        if (StillChassis) return 0;
        if (chassisFold == null) return idling ? 1 : 0;
        return idling ? Maths.Clamp01((now - idleSince) / FOLD_TIME) : 1 - Maths.Clamp01((now - walkSince) / GetUpTime);
    }

    /// <summary>
    /// Returns the chassis' picture at rest. Its loop waits for its next start, so that nothing jumps when the chassis has folded.
    /// </summary>
    Sprite RestingChassis(int tick)
    {
        int at = tick % chassisIdle.Length;
        return chassisIdle[tick - at < LoopTick(idleSince + FOLD_TIME) ? 0 : at];
    }

    void IdleAround(float now)
    {
        int tick = LoopTick(now);
        if (chassisIdle != null && !StillChassis) chassisFrame = RestingChassis(tick);
        if (bodyIdle != null || headLook != null)
        {
            Schedule(now);
            if (restAt == NEVER) BeginEpisode(now);
            if (restAt != NEVER) PlayEpisode(now);
        }
        if (headLook == null && headIdle != null) headFrame = headIdle[tick % headIdle.Length];
    }

    void Schedule(float now)
    {
        if (nextIdle == NEVER && bodyIdle != null) nextIdle = now + FirstPause(RestEvery);
        if (nextLook == NEVER && headLook != null) nextLook = now + FirstPause(Math.Clamp(LookTime - LookLength(), 0, LookEvery));
    }

    /// <summary>Chooses when the first episode of a kind comes.</summary>
    float FirstPause(float longest) => RestPause >= 0 ? RestPause : Vary(0, longest);

    void BeginEpisode(float now)
    {
        bool stretch = bodyIdle != null && EpisodeKind != ONLY_LOOK && (Stretches ?? now >= nextIdle);
        bool look = headLook != null && EpisodeKind != ONLY_STRETCH && now >= nextLook && LookTime >= LookLength();
        if (!stretch && !look) return;
        restAt = now;
        episodeLook = look && (!stretch || nextLook <= nextIdle);
    }

    void PlayEpisode(float now)
    {
        if ((episodeLook ? headLook : bodyIdle) == null)
        {
            // The machine has been dressed anew, and no longer has the sheet.
            restAt = NEVER;
            return;
        }
        float t = now - restAt, length = episodeLook ? LookLength() : StretchLength;
        if (t >= length) EndEpisode(now, length);
        else if (episodeLook) Look(LookPoseAt(t));
        else
        {
            (stretched, stretchedAt) = ((int)(LOOP_FPS * t), now);
            bodyFrame = StretchFrame(stretched, now);
        }
    }

    /// <summary>After its last row the body shuts by the rows that opened it, played backward.</summary>
    Sprite StretchFrame(int step, float now) =>
        IdleFrame(step < IdleRows ? step : Math.Max(0, IdleRows + idleBack - 1 - step), now);

    /// <summary>
    /// Has a machine that was called away from a stretch put its tool back as it goes. It shows only the last steps of the stretch,
    /// or the first ones backward: a whole one at such a speed would flicker.
    /// </summary>
    void HurryBack(float now)
    {
        float done = (now - stretchedAt) / HURRY_TIME;
        if (done >= 1 || bodyIdle == null) return;
        int last = IdleRows + idleBack - 1;
        int left = Maths.CeilInt(HURRY_STEPS * (1 - done));
        bodyFrame = StretchFrame(2 * stretched < last ? Math.Min(stretched, left) : Math.Max(stretched, last - left), now);
    }

    void EndEpisode(float now, float length)
    {
        stretchedAt = NEVER;
        float next = RestPause >= 0 ? now + RestPause : restAt + Math.Max(episodeLook ? LookEvery : RestEvery, length);
        if (episodeLook) nextLook = next;
        else nextIdle = next;
        restAt = NEVER;
    }

    void Look(int pose)
    {
        lookPose = pose;
        headFrame = headLook[pose];
    }

    // The head turns to its last pose and back, and stays there longest. LookPoseOf is the pose in a step, LookHold its seconds.
    int LookSteps => 2 * headLook.Length - 3;
    int LookPoseOf(int step) => step < headLook.Length - 1 ? step + 1 : LookSteps - step;
    float LookHold(int step) => Math.Max(UnitFit.LookHold(LookPoseOf(step) == headLook.Length - 1 ? 1 : 0), SHORTEST_LOOK);

    float LookLength()
    {
        float length = 0;
        for (int i = 0; i < LookSteps; i++) length += LookHold(i);
        return length;
    }

    int LookPoseAt(float t)
    {
        for (int i = 0; i < LookSteps; i++)
        {
            t -= LookHold(i);
            if (t < 0) return LookPoseOf(i);
        }
        return 0;
    }
}
