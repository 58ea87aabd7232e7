namespace Tarnwel;

/// <summary>Colours of the strikes of alien props (see PropStrikeFx), and places on the props.</summary>
public static partial class PropStrikeKit
{
    /// <summary>Violet tones of the strikes' glow, sap and sparks, from dark to light.</summary>
    public static readonly Color32[] Vein =
        [new(70, 24, 84), new(120, 40, 130), new(176, 70, 180), new(226, 120, 220), new(250, 190, 245)];

    /// <summary>Colours of clods that fly up, from dark to light.</summary>
    public static readonly Color32[] Dirt = [new(58, 40, 33), new(74, 52, 42), new(92, 66, 52), new(110, 82, 64)];

    /// <summary>Colours of a thorn below its tip, from dark to light.</summary>
    public static readonly Color32[] Skin =
        [new(28, 20, 36), new(46, 30, 58), new(70, 42, 84), new(98, 60, 112), new(128, 84, 140)];

    public static readonly Color32
        White = new(250, 240, 250),
        Bug = new(26, 16, 30),
        Wing = new(170, 140, 190),
        Silk = new(188, 134, 182),
        SilkHi = new(246, 232, 246);
}
