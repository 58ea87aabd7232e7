namespace Tarnwel;

// Measures how high the depot is, its wall and its pile, so that a piece of the pile can be lifted clear of it.
public partial class OutpostDepot
{
    /// <summary>A pixel with more alpha than this isn't empty.</summary>
    const int CLEAR = 8;

    /// <summary>For each frame and each of its columns: pixels above the ground, −1 where the column is empty.</summary>
    float[][] tops = [];

    /// <summary>Returns how high the depot is between two places, in pixels above the ground.</summary>
    /// <param name="x0">Pixels from the depot's middle, like x1; below 0 to its left.</param>
    public float TopIn(float x0, float x1)
    {
        float top = 0;
        for (int k = 0; k < tops.Length; k++)
        {
            if (!inPile[k]) continue;   // a piece that was taken; the wall is always there
            float middle = Pictures[k].PivotPixels.X;
            int last = Math.Min(tops[k].Length - 1, Maths.CeilInt(middle + x1));
            for (int column = Math.Max(Maths.FloorInt(middle + x0), 0); column <= last; column++)
                top = Math.Max(top, tops[k][column]);
        }
        return top;
    }

    void Measure() => tops = Array.ConvertAll(Pictures, static frame =>
    {
        var pixels = Tex.Pixels(frame, out int w, out int h);
        var columns = new float[w];
        for (int x = 0; x < w; x++)
        {
            int top = h;
            while (top > 0 && pixels[(top - 1) * w + x].A <= CLEAR) top--;
            columns[x] = top > 0 ? top - frame.PivotPixels.Y : -1;
        }
        return columns;
    });
}
