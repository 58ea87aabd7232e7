namespace Tarnwel;

/// <summary>Tables of frames in which a value stays for a while.</summary>
public static class FrameRuns
{
    /// <summary>Returns a value for each frame. Each pair is a value and the number of frames in a row that have it.</summary>
    public static T[] Runs<T>(params (T Value, int Frames)[] runs) =>
        [.. runs.SelectMany(r => Enumerable.Repeat(r.Value, r.Frames))];
}
