namespace Tarnwel;

/// <summary>The glyphs and the colours of a code pad.</summary>
static class CodePadData
{
    /// <summary>Size of a glyph in pixels.</summary>
    public const int ROWS = 5, COLUMNS = 3;

    /// <summary>
    /// OFF: a dark dot of a glyph. GREY: a lit dot while the code is still being rolled. RED_HI, GREEN_HI: the brighter lit dots.
    /// ORANGE, HAZARD: stripes on the shutters' edges. WIRE: the loose wire. LED: the lamp at the casing's side.
    /// </summary>
    public static readonly Color
        SCREEN = C(14, 16, 22), OFF = C(38, 30, 32), GREY = C(138, 142, 152),
        RED = C(240, 62, 48), RED_HI = C(255, 160, 140), GREEN = C(40, 255, 70), GREEN_HI = C(190, 255, 200),
        ORANGE = C(216, 118, 42), HAZARD = C(30, 30, 34), WIRE = C(26, 26, 32), LED = C(130, 240, 150);

    /// <summary>Gunmetal, from dark to light.</summary>
    public static readonly Color[] GUN =
        [C(20, 21, 26), C(32, 34, 42), C(46, 49, 60), C(64, 68, 82), C(88, 93, 110), C(118, 124, 142), C(152, 158, 174)];

    /// <summary>The glyphs that a code consists of, each by its rows from the top down. A # is a lit dot.</summary>
    public static readonly string[][] GLYPHS =
    [
        [".#.", "##.", "#..", ".#.", ".##"],
        ["..#", ".#.", "..#", "#.#", ".#."],
        ["..#", ".#.", ".##", "..#", "##."],
        [".##", "#.#", "#..", "##.", ".#."],
        ["##.", "#..", ".#.", "..#", ".##"],
        [".#.", "..#", "..#", "##.", "#.."],
        ["##.", "#.#", "#..", "##.", "#.."],
        ["..#", "##.", ".#.", "..#", ".##"],
        [".#.", ".##", ".#.", "#..", ".#."],
        [".##", "#..", "##.", ".#.", "#.."],
        [".#.", ".##", "#..", ".##", "..#"],
        ["#..", "#.#", "#.#", ".#.", "#.."],
        ["..#", ".##", "#..", "#..", "##."],
        [".##", "#.#", ".#.", ".#.", "##."],
        [".##", ".#.", "#..", "#.#", ".##"],
        ["#..", ".##", ".#.", "#..", "##."],
    ];

    /// <summary>The casing from its lower left corner, back to front: boxes, and their tones of gunmetal.</summary>
    public static readonly (int X, int Y, int W, int H, int Tone)[] CASING =
    [
        ( 0,  0, 21, 11, 1),
        ( 1,  1, 19,  9, 3),
        ( 1,  1,  1,  9, 4),
        ( 1,  9, 19,  1, 4),
        ( 0,  0,  1, 11, 5),
        ( 0, 10, 21,  1, 5),
        // Rivets.
        ( 1,  9,  1,  1, 6),
        (19,  9,  1,  1, 6),
        ( 1,  1,  1,  1, 6),
        (19,  1,  1,  1, 6),
        // Scratches.
        ( 6, 10,  1,  1, 2),
        ( 7,  9,  1,  1, 2),
        ( 8, 10,  1,  1, 2),
        ( 9,  9,  1,  1, 2),
        (14, 10,  1,  1, 2),
        (19,  4,  1,  3, 2),
        // The box on its side.
        (-3,  4,  3,  4, 3),
        (-3,  4,  1,  3, 5),
        (-3,  7,  3,  1, 4),
    ];

    /// <summary>The pixels of the wire that hangs below the casing.</summary>
    public static readonly (int X, int Y)[] LOOSE_WIRE = [(17, -1), (18, -2), (19, -3), (20, -3), (21, -2), (21, -1)];

    static Color C(byte r, byte g, byte b) => new Color32(r, g, b);
}
