namespace Tarnwel;

/// <summary>Paints gas that doesn't fill its dome: the clouds of a full one, up to a waving surface.</summary>
public static class DomeGas
{
    static readonly Color32 SURFACE = new(198, 238, 252, 170);

    /// <param name="full">The picture of a full dome; what is painted has its size.</param>
    /// <param name="top">Row of the gas's surface, counted from above.</param>
    /// <param name="phase">
    /// Phase of the waves, 0 to 1. Not all of them close at 1, so the surface jumps a little when the phase begins again.
    /// </param>
    public static void Paint(Span<Color32> px, Sprite full, int w, int h, float top, float phase)
    {
        px.Clear();
        float turn = phase * Maths.PI;
        Span<float> surface = stackalloc float[w];
        for (int x = 0; x < w; x++)
            surface[x] = top + 1.6f * Maths.Sin(2 * turn + 0.11f * x) + Maths.Sin(0.27f * x - 3.2f * turn);
        for (int y = Math.Max(0, Maths.FloorInt(top - 3.6f)); y < h; y++)
        {
            int row = h - 1 - y;
            var clouds = Tex.Row(full, row);
            for (int x = 0; x < clouds.Length; x++)
                if (clouds[x].A != 0 && y >= surface[x] - 1) px[row * w + x] = y < surface[x] + 1.5f ? SURFACE : clouds[x];
        }
    }
}
