using StbImageWriteSharp;
using Tarnwel.Tools;

namespace Tarnwel.Art;

/// <summary>The music board's thumbs up and down, filled: the icon font has only their outlines.</summary>
static class ThumbsUpDown
{
    /// <summary>Pixels along a side of the picture, and samples along a side of each pixel, which smooth the outline.</summary>
    const int SIDE = 64, SAMPLES = 4;

    /// <summary>Side of the square in which hand and cuff are drawn, y down, as the icon font draws the outline.</summary>
    const float GRID = 24;

    static readonly Vector2[]
        Hand =
        [
            new(8.2f, 10), new(11.6f, 1.4f), new(13.4f, 1.4f), new(15.2f, 2.6f), new(16, 4.6f), new(15.9f, 6.2f), new(15.2f, 9),
            new(20, 9), new(21.8f, 9.8f), new(22.7f, 11.4f), new(22.6f, 13), new(20.3f, 20.9f), new(19.2f, 22.4f), new(17.6f, 23),
            new(8.2f, 23),
        ],
        Cuff = [new(6.6f, 9), new(6.6f, 23), new(4, 23), new(2, 22.2f), new(1, 20), new(1, 12), new(2, 9.8f), new(4, 9)];

    public static void Make()
    {
        Save("music_like_fill", at => at);
        Save("music_dislike_fill", at => new Vector2(GRID) - at);
    }

    /// <param name="turn">Returns the point of the drawing that is shown at a point of the picture; both in units of GRID.</param>
    static void Save(string name, Func<Vector2, Vector2> turn)
    {
        string folder = Directory.CreateDirectory(Path.Combine(Project.Made, "UI")).FullName;
        var pixels = new byte[SIDE * SIDE * 4];
        for (int i = 0; i < SIDE * SIDE; i++)
        {
            int inside = 0;
            for (int s = 0; s < SAMPLES * SAMPLES; s++)
            {
                var at = new Vector2(i % SIDE + (s % SAMPLES + 0.5f) / SAMPLES, i / SIDE + (s / SAMPLES + 0.5f) / SAMPLES);
                at = turn(at * GRID / SIDE);
                if (Within(Hand, at) || Within(Cuff, at)) inside++;
            }
            pixels.AsSpan(i * 4, 3).Fill(255);
            pixels[i * 4 + 3] = (byte)(inside * 255 / (SAMPLES * SAMPLES));
        }
        using var file = File.Create(Path.Combine(folder, name + ".png"));
        new ImageWriter().WritePng(pixels, SIDE, SIDE, ColorComponents.RedGreenBlueAlpha, file);
    }

    /// <summary>Whether a point lies inside an outline: a ray to the right then crosses it an odd number of times.</summary>
    static bool Within(Vector2[] outline, Vector2 at)
    {
        bool inside = false;
        for (int i = 0; i < outline.Length; i++)
        {
            Vector2 a = outline[i], b = outline[(i + 1) % outline.Length];
            if (a.Y > at.Y != b.Y > at.Y && at.X < a.X + (at.Y - a.Y) / (b.Y - a.Y) * (b.X - a.X)) inside = !inside;
        }
        return inside;
    }
}
