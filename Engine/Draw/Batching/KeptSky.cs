namespace Tarnwel.Engine;

/// <summary>
/// A texture for the small pictures of one camera. The sky's stays in it, so that the next frame can show it again.
/// </summary>
sealed class KeptSky
{
    /// <summary>The cells of the sky that were painted, counted from its lower left corner, and where on the texture.</summary>
    public readonly record struct Part(RectInt Cells, RectInt Place);

    public RenderTexture? Picture;

    RenderTexture? paintedOn;
    Part painted;
    Vector2 cell;
    int frame;

    /// <summary>For each strip of the view, between which heights above the sky's lower edge it was painted.</summary>
    readonly (double Low, double High)[] strips = new (double, double)[Skyline.STRIPS];

    /// <summary>Whether the last frame has painted all that this one would show. If not, this one is noted as painting it.</summary>
    /// <param name="again">whether the sky may look as it did then</param>
    /// <param name="size">width and height of a cell in the world</param>
    /// <param name="bottom">height of the sky's lower edge in the world</param>
    public bool Shows(bool again, in Part part, Vector2 size, ReadOnlySpan<Skyline.Stretch> seen, double bottom)
    {
        const float SAME = 0.0001f;
        again &= paintedOn == Picture && painted == part && frame == Time.Frame - 1 && Vector2.Distance(cell, size) < SAME;
        for (int i = 0; i < seen.Length && again; i++)
            again = seen[i].High <= seen[i].Low || seen[i].Low - bottom >= strips[i].Low && seen[i].High - bottom <= strips[i].High;
        if (again) return true;
        (paintedOn, painted, cell, frame) = (Picture, part, size, Time.Frame);
        for (int i = 0; i < seen.Length; i++) strips[i] = (seen[i].Low - bottom, seen[i].High - bottom);
        return false;
    }
}
