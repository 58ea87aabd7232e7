namespace Tarnwel;

/// <summary>The measures of the warlord's sheets, in pixels and frames. They are painted by these numbers.</summary>
public static partial class WarlordData
{
    public const string Prefix = "warlord";
    public const int FrameW = 64, FrameH = 60;

    /// <summary>
    /// RimY: height of the rim of the warlord's cap when he stands; all of him hangs from there. DeepBob: the rim's height while
    /// he is in the ground, relative to that.
    /// </summary>
    public const int RimY = 22, DeepBob = -24;

    /// <summary>Height of the sheets for the salute and the march.</summary>
    public const int SaluteH = 72;

    /// <summary>Frames of standing to attention; the raised hand has as many.</summary>
    public const int SaluteN = 16;

    /// <summary>Frames in a step on the spot.</summary>
    public const int MarchStep = 8;

    /// <summary>
    /// Frames in a cycle of the walking legs, and pixels that it carries him. The sheet ends with a frame at rest.
    /// </summary>
    public const int WalkCycle = 8, WalkStride = 16;

    /// <summary>Frames in a cycle of the running legs, and pixels that it carries him.</summary>
    public const int RunCycle = 16, RunStride = 28;

    /// <summary>
    /// The flying warlord's sheet: JellyTrail rows by how far his tentacles trail, with JellyPhase frames each.
    /// </summary>
    public const int JellyTrail = 5, JellyPhase = 16;

    /// <summary>Size of the picture of the cracks.</summary>
    public const int CrackW = 128, CrackH = 34;

    /// <summary>Size of a pile of earth.</summary>
    public const int PileW = 14, PileH = 8;

    /// <summary>Frames in which a pile grows.</summary>
    public const int PileSteps = 8;

    /// <summary>Size of the flash's picture.</summary>
    public const int FlashW = 720, FlashH = 400;

    /// <summary>Rows from the flash's upper edge down to the ground.</summary>
    public const int FlashGround = 280;

    /// <summary>Places of the piles, in pixels from the impact.</summary>
    public static ReadOnlySpan<int> PileX => [-12, 11, -25, 26, -33, 35];

    /// <summary>Returns the number of frames that a sheet must have; 0 for an unknown one.</summary>
    public static int Frames(string sheet) => sheet switch
    {
        "warlord_idle"      => 16,
        "warlord_walk"      => WalkCycle + 1,
        "warlord_run"       => RunCycle,
        "warlord_runstop"   => 10,
        "warlord_transform" => 32,
        "warlord_jelly"     => JellyTrail * JellyPhase,
        // After his fall he is stuck in the ground: his legs come out first, and then pull him out like a cork, in two sheets.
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
