namespace Tarnwel;

// How the warlord walks and runs as a spider, by whole strides: he stops where a cycle of his legs ends, which may be a little
// off his goal.
public partial class Warlord
{
    /// <summary>Frames per second of the strip in which he comes to a stop after a run.</summary>
    internal const float RUNSTOP_FPS = 24;

    /// <summary>Minimum and maximum seconds that he pauses at each stop of a stroll.</summary>
    const float PAUSE_MIN = 0.3f, PAUSE_MAX = 1.2f;

    /// <summary>World x that he goes to.</summary>
    float goal;

    /// <summary>True while he is in his last stride, which ends at stopX.</summary>
    bool stopping;
    float stopX;

    /// <summary>What he does once the strip of coming to a stop has ended.</summary>
    Mode afterStop;

    /// <summary>Whether his legs run instead of walking.</summary>
    bool Running => mode is Mode.Hide or Mode.Run || mode == Mode.Stroll && strollRun;

    /// <summary>Walks or runs on. ft counts the frames of his present stride that have been played.</summary>
    void Walk(float dt, World w, float speed)
    {
        if (!Steer(w)) return;
        var gait = WarlordGait.Of(Running);
        float frameLength = gait.FrameLength(speed);
        if (!stopping && Math.Abs(goal - X) <= gait.Stride)
        {
            stopping = true;
            stopX = X + frameLength * WarlordGait.Way(goal - X, Face) * (gait.Frames - ft);
        }
        float from = X;
        X = Maths.Toward(X, stopping ? stopX : goal, dt * speed);
        float move = X - from;
        ft += Math.Abs(move) / frameLength;
        if (move != 0)
        {
            Face = Maths.Side(move);
            gait.Sound(this, X, speed);
        }
        if (stopping && (ft >= gait.Frames - ALMOST || X == stopX)) Stop();
        else ft %= gait.Frames;
    }

    /// <summary>Keeps the goal up to date; returns false when he flees instead.</summary>
    bool Steer(World w)
    {
        if (treadmill) goal = treadGoal;
        else if (EscortWanted(w))
        {
            // He ends his stride first. Once he stands, he musters the escort.
            route.Clear();
            goal = X;
        }
        else if (!ParadePending && mode is not (Mode.Hide or Mode.Run) && Scared(w))
        {
            Flee(w);
            return false;
        }
        else if (mode is Mode.Walk or Mode.Return) goal = HomeX(w);
        else if (mode == Mode.Hide) goal = HideX(w);
        else if (mode == Mode.Stroll && route.Count > 0) goal = route[0];
        return true;
    }

    void Stop()
    {
        if (treadmill) pauseT = TREAD_PAUSE;
        else if (mode == Mode.Stroll && route.Count > 0)
        {
            route.RemoveAt(0);
            pauseT = Dice.Range(PAUSE_MIN, PAUSE_MAX);
        }
        afterStop = mode == Mode.Hide ? Mode.Hidden : Mode.Stand;
        Begin(Running ? Mode.RunStop : Mode.Stand);
    }

    /// <summary>Plays the strip in which he comes to a stop after a run.</summary>
    void Brake(float dt)
    {
        if (!Advance(dt, RUNSTOP_FPS)) Begin(afterStop);
    }
}
