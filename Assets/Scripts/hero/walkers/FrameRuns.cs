namespace Tarnwel;

/// <summary>Tables of frames in which a value stays for a while: each pair is a value and its number of frames.</summary>
public static class FrameRuns
{
    public static T[] Runs<T>(params (T Value, int Frames)[] runs) =>
        [.. runs.SelectMany(r => Enumerable.Repeat(r.Value, r.Frames))];
}
