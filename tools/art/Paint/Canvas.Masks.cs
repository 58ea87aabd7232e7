namespace Tarnwel.Art;

// A picture can be put together from parts of others.
sealed partial class Canvas
{
    /// <summary>Takes over a picture of the same size where it is wanted, empty places included, but not its lamps.</summary>
    /// <param name="where">Returns whether a pixel is wanted, given its place from the foot point.</param>
    public void Take(Canvas other, Func<int, int, bool> where)
    {
        for (int i = 0; i < ramps.Length; i++)
            if (where(i % width - footX, i / width - footY)) (ramps[i], tones[i]) = (other.ramps[i], other.tones[i]);
    }

    /// <summary>Changes the materials of what is painted, and keeps its tones.</summary>
    /// <param name="newRamp">
    /// Returns a pixel's new material, given its place from the foot point and its old material; null removes the pixel.
    /// </param>
    public void Repaint(Func<int, int, Ramp, Ramp?> newRamp)
    {
        for (int i = 0; i < ramps.Length; i++)
            if (ramps[i] is { } ramp) ramps[i] = newRamp(i % width - footX, i / width - footY, ramp);
    }
}
