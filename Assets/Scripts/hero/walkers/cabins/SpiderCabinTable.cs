namespace Tarnwel;

/// <summary>One scene at the spider's cabin: what is where in each frame, put together move by move.</summary>
public sealed class SpiderCabinTable(int length)
{
    /// <summary>Pixels by which the lid has left its place in the shut cabin: forward, and up.</summary>
    public readonly float[] LidX = new float[length], LidY = new float[length];

    /// <summary>
    /// Astro: number of the pilot's drawing, −1 for none. X, Y: its place, in pixels in front of the spider's middle and above the
    /// ground. Front: whether it covers the lid. Mirror: whether the pilot faces the spider.
    /// </summary>
    public readonly short[] Astro = None(length);
    public readonly float[] X = new float[length], Y = new float[length];
    public readonly bool[] Front = new bool[length], Mirror = new bool[length];

    /// <summary>Number of the drawing of the lid's arm; −1 while it is folded away.</summary>
    public readonly short[] LidArm = None(length);

    public int Length => length;

    static short[] None(int length) => [.. Enumerable.Repeat((short)-1, length)];

    /// <summary>
    /// Moves the lid between two frames; afterwards it stays there. To open, it comes out and then slides; it shuts the other way
    /// round.
    /// </summary>
    internal SpiderCabinTable Lid(int from, int to, bool opens)
    {
        for (int f = from; f < length; f++)
        {
            float t = Maths.Clamp01((f - from) / (float)(to - from)), way = Eased(opens ? t : 1 - t);
            var at = SpiderCabinData.LidAt(way);
            (LidX[f], LidY[f]) = (at.X, at.Y);
            LidArm[f] = (short)(way > 0 ? Maths.RoundInt(way * (SpiderCabinData.LidArmFrames - 1)) : -1);
        }
        return this;
    }

    /// <summary>Smooths the lid's way, so that it stops for a moment between coming out and sliding.</summary>
    static float Eased(float t)
    {
        // Where the two moves meet, as shares: "pop" of the lid's way, "meet" of its time.
        const float pop = SpiderCabinData.POP_SHARE, meet = 0.3f;
        return t < meet ? Maths.Smooth(0, pop, t / meet) : Maths.Smooth(pop, 1, (t - meet) / (1 - meet));
    }

    /// <summary>
    /// Moves the pilot from a to b (places like X and Y) and from drawing "pose" to "toPose". He would get there in frame "to", which
    /// is left to the next move. From "over" until "until" he is drawn in front of the lid. A leap rises by "arc" pixels on its way.
    /// </summary>
    internal SpiderCabinTable Pilot(int from, int to, int pose, int toPose, Vector2 a, Vector2 b, int over = int.MaxValue,
        int until = int.MaxValue, bool mirror = false, float arc = 0)
    {
        for (int f = from; f < to; f++)
        {
            float t = (f - from) / (float)(to - from);
            Astro[f] = (short)(pose + (int)((toPose - pose) * t));
            X[f] = a.X + (b.X - a.X) * t;
            Y[f] = a.Y + (b.Y - a.Y) * t + arc * 4 * t * (1 - t);
            (Front[f], Mirror[f]) = (f >= over && f < until, mirror);
        }
        return this;
    }

    /// <summary>
    /// Lets the pilot walk over the ground from a to b, in pixels in front of the spider's middle. He arrives in the last frame,
    /// which is the one before "to".
    /// </summary>
    internal SpiderCabinTable Walk(int from, int to, float a, float b, bool mirror)
    {
        for (int f = from; f < to; f++)
        {
            Astro[f] = (short)SpiderCabinData.WalkPose(f - from);
            X[f] = a + (b - a) * (f - from + 1) / (to - from);
            (Front[f], Mirror[f]) = (true, mirror);
        }
        return this;
    }
}
