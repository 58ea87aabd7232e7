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
    public const float TitanBottom = 0;

    /// <summary>The drawings of the walker's canopy and ladder, and where the ladder hangs.</summary>
    public const int CanopyFrames = 17, LadderFrames = 41;
    public const float LadderX = -16, LadderBottom = 17;

    /// <summary>The pilot's place on the walker's picture, and his width there.</summary>
    public const float PilotX = 1, PilotY = 51, PilotW = 5;
    public const int PilotPoses = 5;

    /// <summary>Where the titan's eye is in its first frames.</summary>
    public static readonly float[] EyeX = Eye(ParkEyeX, 58.5f), EyeY = Eye(ParkEyeY, 86);

    /// <summary>Out of the walker and into the titan.</summary>
    public static readonly Scene Board = BoardingScript.Board();

    /// <summary>Back again.</summary>
    public static readonly Scene Leave = BoardingScript.Leave();

    /// <summary>It bows, by whole pixels like its head.</summary>
    static float[] Eye(float from, float to) =>
        [.. Enumerable.Range(0, EyeFrames).Select(i => from + Maths.Round((to - from) * Ease.Smooth(i / (EyeFrames - 1f))))];

    public sealed class Scene
    {
        // One for each frame of the scene.
        public short[] Titan = [];
        public byte[] Eye = [];
        public byte[] Ladder = [];

        /// <summary>Which frame of the canopy is shown; −1 for none.</summary>
        public sbyte[] Canopy = [];

        /// <summary>Which of the pilot's poses is shown; −1 for none.</summary>
        public short[] Astro = [];

        // One for each pose.
        /// <summary>What the place is measured from: the walker, the titan, or the way between them.</summary>
        public byte[] Anchor = [];
        public float[] X = [], Y = [];

        /// <summary>The share of the way between them.</summary>
        public float[] U = [];

        /// <summary>For each frame: 1 where he is drawn in front of both machines.</summary>
        public byte[] Front = [];
    }
}
