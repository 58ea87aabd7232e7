namespace Tarnwel;

/// <summary>The sky of one view. Its places are shares of its size, counted from the upper left corner.</summary>
/// <param name="Pixel">The size of one of the sky's pixels in the world.</param>
readonly record struct SkySpan(Vector2 Middle, Vector2 Size, float Pixel)
{
    public Vector2 ToWorld(Vector2 uv) => Middle + Size * new Vector2(uv.X - 0.5f, 0.5f - uv.Y);

    public Vector2 ToSky(Vector2 at) => new(0.5f + (at.X - Middle.X) / Size.X, 0.5f - (at.Y - Middle.Y) / Size.Y);
}
