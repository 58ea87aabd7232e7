namespace Tarnwel;

/// <summary>How an outpost's parts lie in the depot. The depot's sheet is painted from this table.</summary>
public static class DepotPile
{
    public const string PORTAL = "portal_parts", RECEIVER = "outpost_receiver";

    /// <summary>A part in the pile.</summary>
    /// <param name="Sheet">The sheet that shows the part by itself, upright.</param>
    /// <param name="Index">The part's frame in that sheet.</param>
    /// <param name="Frame">The frame of the depot's sheet that shows it in the pile.</param>
    /// <param name="Tone">Brightness in the pile: the rows at the back are darker.</param>
    /// <param name="Center">Pixels from the depot's foot to the middle of the part's box.</param>
    /// <param name="Above">Rows of this table with the pieces that lie on this one.</param>
    public sealed record Piece(string Sheet, int Index, int Frame, float Tone, Vector2 Center, int[] Above)
    {
        /// <summary>Degrees by which the part lies turned to the left.</summary>
        public int Angle { get; init; }

        /// <summary>Whether the part lies mirrored, left to right.</summary>
        public bool Flip { get; init; }

        /// <summary>The sheet whose frames turn the part upright once it leaves the pile; empty if it isn't turned.</summary>
        public string Turn { get; init; } = "";

        /// <summary>Pixels from the middle of the turning sheet's first frame to the middle of the part in it.</summary>
        public Vector2 TurnFrom { get; init; }

        /// <summary>Like TurnFrom, in the last frame.</summary>
        public Vector2 TurnTo { get; init; }
    }

    public static readonly Piece[] All =
    [
        new(PORTAL,            16, 10, 0.72f, new(0, 1.5f),       [2]),
        new("outpost_pipe",    0,  11, 0.72f, new(-45.5f, 2.5f),  []),
        new(PORTAL,            13, 12, 0.72f, new(29, 10),        []),
        new(PORTAL,            10, 13, 0.72f, new(-27, 9.5f),     [7]),
        new(PORTAL,            0,  14, 0.72f, new(-9.5f, 10.5f),  [7, 8]),
        new(PORTAL,            1,  15, 0.72f, new(9.5f, 10.5f),   [8, 9]),
        new(PORTAL,            11, 16, 0.72f, new(27, 9.5f),      [2, 9]),
        new(PORTAL,            8,  17, 0.72f, new(-13.5f, 24.5f), [10]),
        new(PORTAL,            9,  18, 0.72f, new(0.5f, 24.5f),   [10, 11]) { Flip = true },
        new(PORTAL,            12, 19, 0.72f, new(15.5f, 22),     []),
        new(PORTAL,            7,  20, 0.72f, new(-6.5f, 38),     [12, 13]),
        new(PORTAL,            6,  21, 0.72f, new(7, 37.5f),      [13]),
        new(PORTAL,            14, 22, 0.72f, new(-5, 53),        []),
        new(PORTAL,            15, 23, 0.72f, new(5, 52.5f),      []) { Flip = true },
        new(PORTAL,            5,  24, 0.86f, new(-33.5f, 9.5f),  [15]),
        new("outpost_lantern", 0,  25, 0.86f, new(-35.5f, 36.5f), []),
        new(PORTAL,            4,  26, 0.86f, new(34, 9),         []),
        new("outpost_dish",    0,  27, 0.86f, new(30, 39.5f),     []),
        new(RECEIVER,          0,  28, 1,     new(10, 11.5f),     [])
            { Angle = -90, Turn = "outpost_turn_receiver_0", TurnFrom = new(0, 0.5f), TurnTo = new(-0.5f, 0) },
        new(PORTAL,            2,  29, 1,     new(-48, 9),        []) { Angle = 90, Turn = "outpost_turn_portal_parts_2" },
        new(PORTAL,            3,  30, 1,     new(50, 9),         []) { Angle = -90, Turn = "outpost_turn_portal_parts_3" },
    ];

    /// <summary>Returns the row of the piece that is this frame of this sheet, or −1.</summary>
    public static int Find(string sheet, int index) =>
        Array.FindIndex(All, piece => piece.Sheet == sheet && piece.Index == index);
}
