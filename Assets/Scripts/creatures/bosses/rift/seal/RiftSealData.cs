namespace Tarnwel;

/// <summary>
/// How falling rocks seal the dead boss's maw. Places are columns and rows, from the upper left, of the picture of the cliff in
/// which it lived; times are seconds since the first rumble.
/// </summary>
public static partial class RiftSealData
{
    /// <summary>Number of the rocks' pictures, and their width and height in pixels.</summary>
    public const int Kinds = 57, CellW = 50, CellH = 43;

    /// <summary>Number of pictures in which the wall behind the rocks rises.</summary>
    public const int Stages = 15;

    /// <summary>Gravity in pixels per second squared.</summary>
    public const float G = 900;

    /// <summary>Seconds in which the cracks spread, and until all is still.</summary>
    public const float Anticipation = 0.9f, End = 7.72f;

    /// <summary>
    /// Middle, foot and width of the wall behind the rocks, and its middle where the sheet is mirrored, at the map's left end.
    /// </summary>
    public const int BackX = 210, BackBottom = 470, BackW = 150, BackXL = 391;

    /// <summary>Middle, foot and width of the finished pile.</summary>
    public const int DoneX = 191, DoneBottom = 470, DoneW = 196;

    /// <summary>Share of its speed that a big rock keeps in its one hop.</summary>
    public const float Bounce = 0.22f;

    /// <summary>The rocks that hop and raise the most dust, by their index in the tables of all rocks.</summary>
    public static readonly int[] Big = [2, 16, 32, 44, 52, 79, 91, 98, 121];

    /// <summary>Seconds at which the wall's pictures show.</summary>
    public static readonly float[] BackT =
        [1.48f, 1.79f, 2.08f, 2.51f, 2.72f, 2.98f, 3.35f, 3.66f, 4.02f, 4.53f, 4.89f, 5.39f, 5.83f, 6.33f, 6.52f];
}
