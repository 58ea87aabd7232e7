namespace Tarnwel;

/// <summary>
/// How far the chain, a creeping spine with a skull in front, gets in its drawn movements. Each array is indexed by the number of
/// its vertebrae with the skull, 1 to 10; entry 0 is unused. The art tool paints the chain's sheets by the same numbers.
/// </summary>
public static class ChainData
{
    /// <summary>Frames of a crawl, and of each act that lasts a fixed time.</summary>
    public const int FRAMES = 16;

    /// <summary>Most frames in one sheet of a climb or a turn. Longer ones come in several sheets, their parts.</summary>
    public const int PART = 32;

    /// <summary>Pixels that the chain creeps in each frame of a climb or a turn.</summary>
    public const float PATH_STEP = 2.5f;

    /// <summary>Where the skull is when a climb begins: pixels past the wall's middle, so in front of the wall.</summary>
    public const float CLIMB_FROM = -27.3f;

    /// <summary>
    /// CLIMB_PHASE: frame of the crawl from which the climb begins. CLIMB_FRAMES: number of frames of the climb. CLIMB_TO: pixels
    /// past the wall's middle at which the skull is when the climb ends.
    /// </summary>
    public static readonly int[]
        CLIMB_PHASE  = [0,   7,   1,  12,   6,   0,  11,   5,   0,  10,   4],
        CLIMB_FRAMES = [0,  38,  40,  43,  46,  48,  51,  53,  56,  59,  61],
        CLIMB_TO     = [0,  41,  46,  53,  61,  66,  73,  78,  85,  93,  98];

    /// <summary>How many frames a turn has, and the pixels that the skull has moved along its old facing by the end.</summary>
    public static readonly int[]
        TURN_FRAMES  = [0,  12,  15,  18,  20,  23,  41,  43,  46,  49,  51],
        TURN_TO      = [0, -11, -18, -26, -31, -39, -72, -77, -84, -92, -97];
}
