using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>A town that is not there: it hangs over the horizon with its mirror image below, and trembles in the heat.</summary>
[NotInGame]
static class DesertMirage
{
    /// <summary>
    /// The mirage's houses: left edge, width, height, and what crowns them: 'o' a garden under glass, 'i' the rings of a mast,
    /// ' ' nothing.
    /// </summary>
    static readonly (int Left, int Wide, int High, char Crown)[] Houses =
    [
        (-76, 16, 5, ' '), (-62, 22, 6, 'o'), (-42, 12, 13, ' '), (-34, 4, 26, 'i'), (-29, 30, 9, 'o'), (2, 13, 20, ' '),
        (5, 4, 36, 'i'),   (14, 10, 13, ' '), (22, 20, 7, 'o'),   (42, 11, 15, ' '), (46, 3, 24, 'i'),  (53, 15, 8, ' '),
        (66, 10, 4, ' '),
    ];

    const int Frames = 8;

    /// <summary>Size of the canvas on which the upright town is painted before it trembles.</summary>
    const int TownWide = 160, TownHigh = 60;

    public static readonly Sheet Town = new("desert_mirage", 172, 92, Frames, foot: (86, 32), (c, frame) =>
    {
        var town = new Canvas(TownWide, TownHigh, footX: TownWide / 2, footY: 0);
        foreach (var (left, wide, high, crown) in Houses) House(town, left, wide, high, crown);
        // Below 0 lies the mirror image: two thirds as high, and every fourth row is missing.
        for (int y = -30; y < 58; y++)
        {
            float sway = MathF.Sin(y * .45f + frame * MathF.Tau / Frames) * (y < 0 ? 1.4f : y < 6 ? 1 : .55f);
            for (int x = 0; x < TownWide; x++)
                if (town.Cell(x, y < 0 ? Math.Min(TownHigh - 1, -y * 3 / 2) : y, out int tone) is { } ramp
                    && (y >= 0 || (y + frame / 2 + 32) % 4 != 0))
                    c.Dot(x - TownWide / 2 + MathF.Round(sway), y, ramp, tone);
        }
    });

    static void House(Canvas c, int left, int wide, int high, char crown)
    {
        var ramp = DesertRamps.Mirage;
        float middle = left + wide / 2f;
        c.Paint(Drum(left, 0, wide, high), ramp);
        if (crown == 'o')
        {
            Vector2 root = V(middle, high);
            float r = wide / 2f;
            c.Paint(Ring(root, r, r - 1.4f).And(Box(left, high, wide, r + 1)).Flat(), ramp.Brighter(1), Relief.None);
            c.Paint(Box(middle - 1, high, 2, r * .5f), ramp.Darker(1), Relief.None);
            c.Paint(Ball(root + V(0, r * .55f), r * .6f, r * .34f), ramp.Darker(1), Relief.None);
        }
        if (crown == 'i')
            foreach (int ring in (int[])[0, 5])
                c.Paint(Pod(V(middle, high - ring), wide + 2 - ring * .4f, 1.4f, boxy: 2.4f), ramp);
        for (int x = left + 2; x < left + wide - 2; x += 4) if (high > 8 && crown != 'i') c.Dot(x, high - 4, ramp, Tone.Shadow);
    }
}
