namespace Tarnwel;

// The pad's white, soft-edged pictures, each painted when it is first shown.
public static partial class TouchPad
{
    /// <summary>Texels: a chevron's width and height, the glow's height, and the dot's side.</summary>
    const int CHEV_W = 40, CHEV_H = 64, FADE_H = 64, DOT_SIDE = 32;

    /// <summary>Texels: half the thickness of the two lines that make the chevron.</summary>
    const float CHEV_HALF_WIDTH = 5.5f;

    static readonly Vector2 CHEV_TOP = new(8, 58), CHEV_TIP = new(32, 32), CHEV_BOTTOM = new(8, 6);

    [Lasting(Because.ASSET)] static Texture fade, chevron, dot;

    /// <summary>The glow's picture: white at the bottom, clear at the top.</summary>
    static Texture FadePicture => fade = fade.Alive() ?? White("touch fade", 1, FADE_H,
        static at => Ease.InQuad(1 - MathF.Floor(at.Y) / (FADE_H - 1)));

    /// <summary>The chevron's picture, which points to the right.</summary>
    static Texture ChevronPicture => chevron = chevron.Alive() ?? White("touch chevron", CHEV_W, CHEV_H,
        static at => CHEV_HALF_WIDTH - Math.Min(Segment(at, CHEV_TOP, CHEV_TIP), Segment(at, CHEV_BOTTOM, CHEV_TIP)));

    static Texture DotPicture => dot = dot.Alive() ?? White("touch dot", DOT_SIDE, DOT_SIDE,
        static at => DOT_SIDE / 2f - Vector2.Distance(at, new(DOT_SIDE / 2f)));

    /// <param name="opacity">Returns the opacity at a texel's middle.</param>
    static Texture White(string name, int width, int height, Func<Vector2, float> opacity) => Texture.Painted(name, width, height,
        (x, y) => new(255, 255, 255, (byte)Maths.RoundInt(255 * Maths.Clamp01(opacity(new(x + 0.5f, y + 0.5f))))),
            Filtering.Smooth);

    /// <summary>The distance of a point from the line between a and b.</summary>
    static float Segment(Vector2 at, Vector2 a, Vector2 b) =>
        Vector2.Distance(at, Maths.Lerp(a, b, Vector2.Dot(at - a, b - a) / Vector2.DistanceSquared(a, b)));
}
