namespace Tarnwel;

// What stands on the globe: the station in its orbit, and a skull on each biome in which a hero died who isn't back yet.
public sealed partial class BiomeHolo
{
    /// <summary>Pixels from the globe's rim up to the station's orbit, and down to a skull.</summary>
    const float GAP = 12, SKULL_DEPTH = 18;

    /// <summary>Pixels: half the station's icon, and from its middle to its underside.</summary>
    const float ICON_HALF = 18, ICON_UNDER = 3.8f;

    /// <summary>Dots of the orbit on either side of the station: the first one's number, and the number after the last.</summary>
    const int TRAIL_FROM = 4, TRAIL_TO = 14;

    /// <summary>Pixels from one dot of the orbit to the next.</summary>
    const int TRAIL_STEP = 5;

    static readonly Color32 TRAIL = new(200, 220, 240), HULL = new(132, 138, 154), FITTING = new(168, 174, 188);
    static readonly Color32 SKULL_RED = new(232, 28, 28), SKULL_HI = new(255, 112, 96), SKULL_LO = new(160, 0, 10);

    /// <summary>Colour of the skulls' outlines.</summary>
    static readonly Color32 DENY_INK = new(30, 6, 14);

    static readonly string[] GLYPH_SKULL =
    [
        ".#####.",
        "#######",
        "#..#..#",
        "#..#..#",
        "###.###",
        ".#####.",
        ".#.#.#.",
    ];

    /// <summary>Draws the station in its orbit; returns the point under it.</summary>
    Vector2 Station(Pose globe)
    {
        float angle = Home * Sect - globe.Turn, orbit = globe.R + GAP;
        for (int dot = TRAIL_FROM; dot < TRAIL_TO; dot++)
            for (int side = -1; side <= 1; side += 2)
            {
                var at = Around(globe, angle + side * TRAIL_STEP * dot / orbit, orbit);
                Put(at, TRAIL, (1 - dot / (float)TRAIL_TO) * 200 / 255);
            }

        Vector2 middle = Around(globe, angle, orbit), ahead = Maths.Direction(angle), outward = new(ahead.Y, -ahead.X);
        for (int j = Maths.FloorInt(middle.Y - ICON_HALF); j <= middle.Y + ICON_HALF; j++)
            for (int i = Maths.FloorInt(middle.X - ICON_HALF); i <= middle.X + ICON_HALF; i++)
            {
                var off = new Vector2(i + 0.5f, j + 0.5f) - middle;
                if (StationCol(Vector2.Dot(off, ahead), Vector2.Dot(off, outward)) is { } color) Put(i, j, color, 1);
            }
        return middle - ICON_UNDER * outward;
    }

    /// <summary>
    /// Returns the station icon's colour at u pixels along the orbit from its shaft and v pixels above its deck; null outside.
    /// </summary>
    static Color32? StationCol(float u, float v)
    {
        float x = u - 2.5f, aside = Math.Abs(x);
        return (x, v) switch
        {
            // The deck, its edge, the belly, the solar panels at both ends, and the grating under the deck.
            (_, >= 0 and < 1) when aside < 12 => new Color32(200, 206, 218),
            (_, >= -1 and < 0) when aside < 11.5f => Maths.FloorInt(x) % 5 == 0 ? HULL : new Color32(178, 108, 62),
            (_, >= -3.5f and < -1) when aside < 11 + 1.9f * (1 + v) => Belly(u, v),
            (_, >= -2.2f and < -1.2f) when aside is >= 12 and < 14.5f =>
                (int)aside % 2 == 0 ? new(98, 134, 214) : new Color32(64, 98, 186),
            (>= 2 and < 8, >= -4.4f and < -3.5f) when (int)x % 2 == 0 => new Color32(214, 218, 228),

            // What stands on the deck: huts and masts, and a blue dome with green in it.
            (>= -10.5f and < -6.5f, >= 1 and < 2.2f) or (>= 6.5f and < 7.6f, >= 1 and < 3.2f) => FITTING,
            (>= -5.2f and < -4.2f, >= 1 and < 2.2f) => new Color32(112, 200, 120),
            (>= -6 and < -3.5f, >= 1 and < 2.2f) => new Color32(96, 160, 230),
            _ => null,
        };
    }

    /// <summary>Returns the colour of the station's underside: darker further down, with the shaft's dark opening.</summary>
    static Color32 Belly(float u, float v) =>
        Math.Abs(u) < 0.9f ? new(34, 36, 46) : v >= -2 ? HULL : v >= -3 ? new(104, 108, 124) : new(80, 84, 100);

    void DeathSkulls(Pose globe, float alpha)
    {
        for (int k = 0; k < cards.Length && World.I.Lives(); k++)
        {
            if (Array.IndexOf(World.I.DeathAt, cards[k].Key) < 0) continue;
            float radius = globe.Scale * (PR - SKULL_DEPTH) + (k == Selection ? globe.ChoiceGrowth : 0);
            var corner = Maths.Round(Around(globe, k * Sect - globe.Turn, radius)) - new Vector2(GLYPH_SKULL.Length / 2);
            for (int row = -1; row <= GLYPH_SKULL.Length; row++)
                for (int column = -1; column <= GLYPH_SKULL.Length; column++)
                    if (SkullCol(column, row) is { } color) Put(corner + new Vector2(column, row), color, alpha);
        }
    }

    /// <summary>Returns the colour of a skull's pixel, lit from the upper left and outlined; null outside.</summary>
    static Color32? SkullCol(int column, int row)
    {
        bool Red(int right, int down)
        {
            var (y, x) = (row + down, column + right);
            return (uint)y < GLYPH_SKULL.Length && (uint)x < GLYPH_SKULL.Length && GLYPH_SKULL[y][x] == '#';
        }

        bool upperLeft = Red(-1, 0) && Red(0, -1), lowerRight = Red(1, 0) && Red(0, 1);
        if (Red(0, 0)) return upperLeft == lowerRight ? SKULL_RED : lowerRight ? SKULL_HI : SKULL_LO;
        for (int near = 0; near < 9; near++)
            if (Red(near % 3 - 1, near / 3 - 1)) return DENY_INK;
        return null;
    }
}
