namespace Tarnwel.Art;

/// <summary>Small white digits and a point for numbers in the world, which are tinted as they are drawn.</summary>
static class DamageDigits
{
    /// <summary>Size of a frame; the last column of a digit is its gap. HpView.CELL_W in the game is the same width.</summary>
    const int WIDTH = 6, HEIGHT = 7;

    static readonly Ramp White = new(0xFFFFFF, 0xFFFFFF, 0xFFFFFF, 0xFFFFFF);

    /// <summary>The ten digits and the point side by side, each as wide as a frame.</summary>
    static readonly string[] Rows =
    [
        ".###...#.....###...###.....#..#####..###..#####..###...###........",
        "#...#.##....#...#.#...#...##..#.....#.........#.#...#.#...#.......",
        "#...#..#........#.....#..#.#..####..#........#..#...#.#...#.......",
        "#...#..#.......#....##..#..#......#.####.....#...###...####.......",
        "#...#..#......#.......#.#####.....#.#...#...#...#...#.....#.......",
        "#...#..#.....#....#...#....#..#...#.#...#...#...#...#.....#.......",
        ".###..###...#####..###.....#...###...###....#....###...###..#.....",
    ];

    public static readonly Sheet[] Sheets =
    [
        new("dmg_digits", WIDTH, HEIGHT, frames: 11, foot: (WIDTH / 2, 0), (c, frame) =>
        {
            for (int y = 0; y < HEIGHT; y++)
                for (int x = 0; x < WIDTH; x++)
                    if (Rows[HEIGHT - 1 - y][frame * WIDTH + x] == '#') c.Dot(x - WIDTH / 2, y, White, Tone.Base);
        }, outlined: false),
    ];
}
