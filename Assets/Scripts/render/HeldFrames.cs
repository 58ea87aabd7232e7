namespace Tarnwel;

/// <summary>A film whose pictures are each shown for a time of their own, for motions that slow down.</summary>
/// <param name="hold">Time for which each picture is held, in proportion to the others.</param>
public sealed class HeldFrames(params float[] hold)
{
    /// <summary>The share of the whole time at which each picture ends.</summary>
    readonly float[] edge = [.. hold.Select((_, i) => hold.Take(i + 1).Sum() / hold.Sum())];

    /// <summary>Index of the picture at a share of the film's time; the number of pictures once the film is over (t is 1).</summary>
    public int At(float t)
    {
        int i = 0;
        while (i < edge.Length && t >= edge[i]) i++;
        return i;
    }
}
