namespace Tarnwel;

public static partial class Picker
{
    [Lasting(Because.ASSET)] static Sprite thinFrame;

    /// <summary>A thin line around a square with round corners; can be stretched.</summary>
    static Sprite ThinFrame => thinFrame = thinFrame.Alive() ?? MakeFrame();

    static Sprite MakeFrame()
    {
        const int SIDE = 16;
        const float RADIUS = 4, STRAIGHT = 3.5f;
        var picture = Texture.Painted("thinFrame", SIDE, SIDE, static (x, y) =>
        {
            // The line runs at RADIUS from an inner square, so its corners are round.
            float dx = Math.Abs(x + 0.5f - SIDE / 2f) - STRAIGHT, dy = Math.Abs(y + 0.5f - SIDE / 2f) - STRAIGHT;
            float away = Math.Min(Math.Max(dx, dy), 0) + new Vector2(Math.Max(dx, 0), Math.Max(dy, 0)).Length();
            return Color.White.WithAlpha(Maths.Clamp01(1 - Math.Abs(away - RADIUS)));
        }, Filtering.Smooth);
        return Sprite.Whole(picture, new(0.5f), pixelsPerUnit: 100, border: new(6));
    }
}
