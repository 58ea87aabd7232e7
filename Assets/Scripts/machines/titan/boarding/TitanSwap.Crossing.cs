namespace Tarnwel;

// How a pilot crosses from one machine to the other. The titan's part is a fixed table; the walker's cabin plays its own part
// where the table leaves room, and the run between them is stretched to the real distance. TitanSwap.Scene.cs explains g, the
// frames since the scene began, and the table's own frames (bRun, lWalk …).
public sealed partial class TitanSwap
{
    /// <summary>The fewest frames of a run.</summary>
    const int LEAST_RUN = 6;

    /// <summary>
    /// exitAt, runAt: frames of the scene at which the pilot begins to climb out of the cabin, and to run. runLen: frames of his
    /// run.
    /// </summary>
    int exitAt, runAt, runLen;

    /// <summary>Start and end of his run.</summary>
    float runFromX, runToX;

    /// <summary>cabinDone: the pilot is through with the cabin. afterOn: the cabin is still closing.</summary>
    bool cabinDone, afterOn;

    /// <summary>Frame of the scene at which a pilot who leaves the titan was through with the walker's cabin.</summary>
    float boardEndG;

    int RunEnd => runAt + runLen;

    void PlanStages()
    {
        heroX = Maths.Round(Walker?.X ?? heroX);
        if (Walker != null) (Walker.X, Walker.Vx, Walker.Facing) = (heroX, 0, -side);
        PlaceHero();
        FaceEmptyWalker(-side);
        cabinDone = afterOn = false;
        if (leaving) PlanLeaving();
        else PlanBoarding();
    }

    void PlanBoarding()
    {
        // A cabin that gets ready while the titan kneels lets its pilot out sooner.
        cabin.Prepare(CabinSpot, t: 0);
        int climb = Maths.CeilInt(cabin.ExitTime * FPS);
        exitAt = Math.Clamp(bRun - climb, 0, bExit);
        runAt = Math.Max(bRun, exitAt + climb);
        (runFromX, runToX) = (heroX - cabin.ExitForward * side, PilotX(Table, bTitan));
        runLen = RunFrames(bTitan - bRun, PoseX(Table, bRun) - PoseX(Table, bTitan));
    }

    void PlanLeaving()
    {
        runAt = lRun;
        (runFromX, runToX) = (PilotX(Table, lRun), heroX - cabin.Foot * side);
        // From lWalk on, the table measures the pilot's place from the walker; before that, from the titan.
        float drawn = PoseX(Table, lWalk) + BoardingData.HeroGap - PoseX(Table, lRun);
        runLen = RunFrames(lWalk - lRun, drawn);
    }

    /// <summary>
    /// Returns the frames of the pilot's run, at the speed of a run that takes this many frames for this many pixels.
    /// </summary>
    int RunFrames(int frames, float pixels) =>
        Math.Max(LEAST_RUN, Maths.RoundInt(Math.Abs(runToX - runFromX) * frames / Math.Max(1, Math.Abs(pixels))));

    /// <summary>Plays a frame of boarding the titan; returns true when the scene is over.</summary>
    bool BoardTick()
    {
        int f = (int)g;
        int frame = f < runAt ? Math.Min(f, bRun - 1)
            : f < RunEnd ? Math.Min(bRun + f - runAt, bTitan - 1)
            : Math.Min(bTitan + f - RunEnd, Last);
        ShowTitan(frame);
        ShowWalker(body: f < exitAt);
        if (f < exitAt)
        {
            cabin.Prepare(CabinSpot, g / FPS);
            return false;
        }
        float t = (g - exitAt) / FPS;
        if (!cabinDone)
        {
            if (cabin.Exit(CabinSpot, t, out float at)) return false;
            if (!float.IsNaN(at)) runFromX = at;
            cabinDone = afterOn = true;
        }
        afterOn = afterOn && cabin.AfterExit(CabinSpot, t);
        if (f < RunEnd)
        {
            // A boss's blow may push the titan after the run was planned.
            runToX = PilotX(Table, bTitan);
            Run(f, bRun, bTitan);
        }
        else ShowAstro(frame, PilotX(Table, frame));
        return frame == Last;
    }

    /// <summary>Plays a frame of leaving the titan; returns true when the scene is over.</summary>
    bool LeaveTick()
    {
        int f = (int)g, frame = Math.Min(f, Last);
        ShowTitan(frame);
        if (f < RunEnd)
        {
            cabin.Await(CabinSpot, g / FPS);
            if (f < runAt)
            {
                runFromX = PilotX(Table, lRun);
                ShowAstro(frame, PilotX(Table, frame));
            }
            else Run(f, lRun, lWalk);
            return false;
        }
        astro.Enabled = false;
        if (!cabinDone)
        {
            if (cabin.Board(CabinSpot, (g - RunEnd) / FPS)) return false;
            (cabinDone, afterOn, boardEndG) = (true, true, g);
            ShowWalker(body: true);
        }
        afterOn = afterOn && cabin.AfterBoard(CabinSpot, (g - boardEndG) / FPS);
        // The walker shows itself by now, and the rest of the cabin would cover it until the titan has risen.
        if (!afterOn) cabin.Hide(CabinSpot);
        return !afterOn && frame == Last;
    }

    /// <summary>Shows the pilot running, in the poses between two frames of the table. On a longer way these repeat.</summary>
    void Run(int f, int from, int to)
    {
        int step = Math.Max(0, f - runAt);
        ShowAstro(from + step % (to - from), Maths.Lerp(runFromX, runToX, step / (runLen - 1f)));
    }
}
