using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>White sheets that the game tints: the daylight in a secret room, and the shape of the room's exit.</summary>
static class RoomLight
{
    /// <summary>Whites by opacity. The last one is solid: the game shows the whole sheet as faint as light is.</summary>
    static readonly Ramp[] Whites = [.. new[] { .45f, .7f, 1 }.Select(White)];

    static Ramp White(float opacity) => new(0xFFFFFF, 0xFFFFFF, 0xFFFFFF, 0xFFFFFF) { Opacity = opacity };

    public static void Fill(Canvas c, Form form)
    {
        foreach (var (x, y) in Piece.Cells(form)) c.Dot(x, y, Whites[^1], Tone.Base);
    }

    /// <summary>Streaks of light from a hole to the floor, where they end in a bright pool.</summary>
    public static void Shaft(Canvas c, Vector2 hole, float holeHalf, Vector2 floor, float floorHalf)
    {
        for (int y = (int)floor.Y; y < hole.Y; y++)
        {
            float down = (hole.Y - y) / (hole.Y - floor.Y), middle = float.Lerp(hole.X, floor.X, down);
            float half = float.Lerp(holeHalf, floorHalf, down);
            for (int x = (int)(middle - half); x < middle + half; x++)
            {
                float across = (x + .5f - middle) / half, streaks = Noise.At(across * 3.5f + 9, hole.X) * 2.2f;
                float strength = streaks + 1.3f - down * 1.2f - across * across;
                c.Dot(x, y, Whites[Math.Clamp((int)strength, 0, 2)], Tone.Base);
            }
        }
        Fill(c, Ball(floor, floorHalf + 3, 4).Only(q => q.Y > floor.Y));
    }
}
