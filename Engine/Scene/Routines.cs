using System.Collections;

namespace Tarnwel.Engine;

/// <summary>All running routines, in the order in which they were started.</summary>
static class Routines
{
    static readonly List<Routine> all = [];

    public static Routine Start(Component owner, IEnumerator steps)
    {
        var routine = new Routine(owner, steps);
        if (owner.ending)
        {
            routine.End();
            return routine;
        }
        all.Add(routine);
        routine.Step();
        return routine;
    }

    public static void EndAll(Component owner)
    {
        for (var i = 0; i < all.Count; i++)
            if (all[i].owner == owner) all[i].End();
    }

    /// <summary>Continues the routines that don't wait for the end of the frame. Those started meanwhile wait for the next frame.</summary>
    public static void AfterTick()
    {
        var count = all.Count;
        for (var i = 0; i < count; i++)
            if (!all[i].AwaitsFrameEnd) all[i].Continue();
        all.RemoveAll(static r => r.Done);
    }

    /// <summary>Continues the routines that wait for the end of the frame. Called when the cameras have rendered.</summary>
    public static void AtFrameEnd()
    {
        var count = all.Count;
        for (var i = 0; i < count; i++)
            if (all[i].AwaitsFrameEnd) all[i].ContinueNow();
    }
}
