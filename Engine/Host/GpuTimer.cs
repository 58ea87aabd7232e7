using Silk.NET.OpenGL;

namespace Tarnwel.Engine;

/// <summary>
/// Measures how long the graphics card draws a frame. The result is fetched a few frames later, so that nothing waits for it.
/// </summary>
sealed class GpuTimer
{
    /// <summary>Frames after which a result is fetched.</summary>
    const int FRAMES_BEHIND = 4;

    readonly uint[] queries = new uint[FRAMES_BEHIND];
    int next;

    public void Time(Action draw)
    {
        var gl = Gl.Api;
        ref uint query = ref queries[next];
        next = (next + 1) % FRAMES_BEHIND;
        if (query == 0) query = gl.GenQuery();
        else Fetch(query);
        gl.BeginQuery(QueryTarget.TimeElapsed, query);
        try { draw(); }
        finally { gl.EndQuery(QueryTarget.TimeElapsed); }
    }

    static void Fetch(uint query)
    {
        Gl.Api.GetQueryObject(query, QueryObjectParameterName.ResultAvailable, out int ready);
        if (ready == 0) return;
        Gl.Api.GetQueryObject(query, QueryObjectParameterName.Result, out ulong nanoseconds);
        Counters.GpuMs = nanoseconds / 1e6f;
    }
}
