namespace Tarnwel;

/// <summary>The measures of the warlord's sheets, in pixels and frames. They are painted by these numbers.</summary>
public static partial class WarlordData
{
    public const string Prefix = "warlord";
    public const int FrameW = 64, FrameH = 60;

    /// <summary>
    /// All of him hangs from the rim of his cap. RimY: its height when he stands. DeepBob: the same while he is in the ground,
    /// relative to that.
    /// </summary>
    public const int RimY = 22, DeepBob = -24;

    /// <summary>The salute's sheet: its height, and the frames of standing to attention; the raised hand has as many.</summary>
    public const int SaluteH = 72, SaluteN = 16;

    /// <summary>Frames in a step on the spot.</summary>
    public const int MarchStep = 8;

    /// <summary>
    /// Frames in a cycle of the legs, and pixels that it carries him. The walk's sheet ends with a frame at rest.
    /// </summary>
    public const int WalkCycle = 8, WalkStride = 16, RunCycle = 16, RunStride = 28;

    /// <summary>The jellyfish has a row of phases for each degree to which its tentacles trail.</summary>
    public const int JellyTrail = 5, JellyPhase = 16;

    public const int CrackW = 128, CrackH = 34;

    /// <summary>A pile of earth: width and height in pixels, and the frames in which it grows.</summary>
    public const int PileW = 14, PileH = 8, PileSteps = 8;

    /// <summary>The flash's picture: width, height, and rows from its upper edge down to the ground.</summary>
    public const int FlashW = 720, FlashH = 400, FlashGround = 280;

    /// <summary>Where the piles lie beside the place of the impact.</summary>
    public static ReadOnlySpan<int> PileX => [-12, 11, -25, 26, -33, 35];

    public static int Frames(string sheet) => sheet switch
    {
        "warlord_idle"      => 16,
        "warlord_walk"      => WalkCycle + 1,
        "warlord_run"       => RunCycle,
        "warlord_runstop"   => 10,
        "warlord_transform" => 32,
        "warlord_jelly"     => JellyTrail * JellyPhase,
        "warlord_legs"      => 104,
        "warlord_cork_a"    => 75,
        "warlord_cork_b"    => 75,
        "warlord_salute"    => 2 * SaluteN,
        "warlord_march"     => 2 * MarchStep,
        "warlord_cracks"    => 57,
        "warlord_flash"     => 2,
        "warlord_piles"     => PileX.Length * PileSteps,
        _                   => 0,
    };
}
