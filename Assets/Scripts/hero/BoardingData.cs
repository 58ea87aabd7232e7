namespace Tarnwel;

/// <summary>The long scenes between walker and titan, frame by frame.</summary>
public static partial class BoardingData
{
    public const float Fps = 40;

    /// <summary>How far apart the scenes have the two machines.</summary>
    public const float HeroGap = 160;

    public const int TitanFrames = 268;
    public const int TitanPart = 30;
    public const int TitanParts = 9;
    public const int EyeFrames = 120;
    public const float ParkEyeX = 43.5f;
    public const float ParkEyeY = 136;

    /// <summary>Where the titan's eye is in its first frames.</summary>
    [Unbuilt] public static readonly float[] EyeX = [], EyeY = [];

    /// <summary>Out of the walker and into the titan.</summary>
    [Unbuilt] public static readonly Scene Board = new();

    /// <summary>Back again.</summary>
    [Unbuilt] public static readonly Scene Leave = new();

    public sealed class Scene
    {
        // One for each frame of the scene.
        public short[] Titan = [];
        public byte[] Eye = [];
        public byte[] Ladder = [];

        /// <summary>−1 for none.</summary>
        public sbyte[] Canopy = [];

        /// <summary>Which of the pilot's poses is shown; −1 for none.</summary>
        public short[] Astro = [];

        // One for each pose.
        /// <summary>What the place is measured from: the walker, the titan, or the way between them.</summary>
        public byte[] Anchor = [];
        public float[] X = [], Y = [];

        /// <summary>The share of the way between them.</summary>
        public float[] U = [];

        /// <summary>1 before both machines.</summary>
        public byte[] Front = [];
    }
}
