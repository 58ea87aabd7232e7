namespace Tarnwel;

// The warlord on the platform's deck: he stands and strolls, and runs to the shaft when the visitor gets into the shuttle.
public sealed partial class PlatformWarlord
{
    /// <summary>Pixels from the waiting place within which he needn't run.</summary>
    const float IN_PLACE = 0.5f;

    /// <summary>Minimum frames of a run's last stride, and minimum pixels that each of them covers.</summary>
    const float LEAST_FRAMES = 0.5f, LEAST_FRAME_LENGTH = 0.05f;

    /// <summary>goal: world x to which he goes. ft: frames of his stride that have been shown.</summary>
    float goal, ft;

    /// <summary>True while he is in his last stride.</summary>
    bool stopping;

    /// <summary>World x at which the last stride ends.</summary>
    float stopX;

    /// <summary>Pixels that each frame of the last stride covers.</summary>
    float stopPer;

    /// <summary>Updates him while he is on the deck.</summary>
    void Deck(float dt)
    {
        y = platform.DeckY;
        if (!visit.Lives()) Attach(PlatformVisit.Current);
        if (visit.Lives() && visit.ShuttleGone)
        {
            StartDive();
            return;
        }
        // With nobody on the deck he keeps to the visitor whom he has watched last.
        Attach(PlatformVisit.NearestOnDeck(x));
        if (mode == Mode.Unfold)
        {
            if (PlayOnce(sUnfold, UNFOLD_FPS)) return;
            Rest(least: 0.3f, most: 0.8f);
        }
        WatchShuttle();
        switch (mode)
        {
            case Mode.Stand: Stand(dt); break;
            case Mode.Stroll: Stroll(dt); break;
            case Mode.Run when Walk(dt, running: true): Enter(Mode.RunStop); break;
            case Mode.RunStop when !PlayOnce(sRunStop, RUNSTOP_FPS): Enter(Mode.Wait); break;
            case Mode.Wait:
                FaceShaft();
                Place(sIdle, (int)(modeT * IDLE_FPS));
                break;
        }
    }

    void FaceShaft() => face = ShaftX < x ? -1 : 1;

    /// <summary>Sends him to the shaft when the visitor gets into the shuttle, and lets him rest when the visitor gets out.</summary>
    void WatchShuttle()
    {
        bool boarded = visit.Lives() && visit.InShuttle, atCall = mode is Mode.Run or Mode.RunStop or Mode.Wait;
        if (boarded && !atCall)
        {
            goal = WaitX;
            Enter(Math.Abs(x - goal) < IN_PLACE ? Mode.Wait : Mode.Run);
        }
        else if (atCall && !boarded) Rest(least: 0.4f, most: 1.2f);
    }

    void Stand(float dt)
    {
        Place(sIdle, (int)(modeT * IDLE_FPS));
        // Perceive sets lurk, and is true only when that has changed.
        bool roused = LookDue(dt) && Perceive() && lurk != Lurk.Roam;
        if (roused || modeT >= pauseT) Decide();
    }

    void Stroll(float dt)
    {
        if (LookDue(dt) && (Perceive() || lurk == Lurk.Sneak)) Retarget();
        if (!Walk(dt, running: false)) return;
        // The frame after the cycle shows him at rest.
        Place(sWalk, WarlordData.WalkCycle);
        if (lurk == Lurk.Roam) Rest(least: 0.8f, most: 3.5f);
        else Rest(least: 0.3f, most: 0.9f);
    }

    /// <summary>
    /// Moves him towards the goal; returns true when he has arrived. A walk ends where its last stride does; a run's last stride
    /// is made to fit the goal.
    /// </summary>
    bool Walk(float dt, bool running)
    {
        var gait = WarlordGait.Of(running);
        float usual = gait.FrameLength(gait.Speed), ahead = goal - x, framesLeft = gait.Frames - ft;
        if (!stopping && Math.Abs(ahead) <= (running ? usual * framesLeft : gait.Stride))
        {
            (stopping, face) = (true, WarlordGait.Way(ahead, face));
            stopX = running ? goal : x + face * framesLeft * usual;
            stopPer = running ? Math.Max(Math.Abs(ahead) / Math.Max(framesLeft, LEAST_FRAMES), LEAST_FRAME_LENGTH) : usual;
        }
        float frameLength = stopping ? stopPer : usual, speed = frameLength / usual * gait.Speed, from = x;
        x = Maths.Toward(x, stopping ? stopX : goal, speed * dt);
        ft += Math.Abs(x - from) / frameLength;
        if (!stopping) ft %= gait.Frames;
        if (x != from)
        {
            face = Maths.Side(x - from);
            gait.Sound(this, x, speed);
        }
        Place(running ? sRun : sWalk, Math.Min((int)ft, gait.Frames - 1));
        return stopping && x == stopX;
    }
}
