namespace Tarnwel;

/// <summary>The long scenes between walker and titan, frame by frame.</summary>
public static class BoardingData
{
    public const float Fps = 40;

    /// <summary>Pixels from the titan's x to the walker's in the scenes.</summary>
    public const float HeroGap = 160;

    /// <summary>Drawings of the titan, from upright to bowed down: Frames in the art tool's TitanBoarding.</summary>
    public const int TitanFrames = 268;

    /// <summary>Number of drawings on each of the titan's sheets: Part in TitanBoarding.</summary>
    public const int TitanPart = 30;

    /// <summary>Number of those sheets.</summary>
    public const int TitanParts = 9;

    /// <summary>Number of drawings, from the first on, in which the titan's eye has a picture of its own.</summary>
    public const int EyeFrames = 120;

    /// <summary>Place of the eye of a titan that stands empty, relative to its feet.</summary>
    public const float ParkEyeX = 43.5f, ParkEyeY = 136;

    /// <summary>World y of the lower edge of the titan's drawings.</summary>
    public const float TitanBottom = 0;

    /// <summary>Place of the ladder's pivot, from the foot of a walker that looks left. The ladder goes down to the ground.</summary>
    public const float LadderX = -16, LadderBottom = 17;

    /// <summary>These four aren't used: the game places the pilot in his walker by WalkerSheet.PilotHead.</summary>
    public const float PilotX = 1, PilotY = 51, PilotW = 5;
    public const int PilotPoses = 5;

    /// <summary>Place of the titan's eye, relative to its feet, in each of its first EyeFrames drawings.</summary>
    public static readonly float[] EyeX = Eye(ParkEyeX, 58.5f), EyeY = Eye(ParkEyeY, 86);

    /// <summary>The scene in which the pilot gets out of the walker and into the titan.</summary>
    public static readonly Scene Board = BoardingScript.Board();

    /// <summary>The scene of the way back.</summary>
    public static readonly Scene Leave = BoardingScript.Leave();

    /// <summary>Returns the eye's place in each frame while the titan bows, in whole pixels like its head.</summary>
    static float[] Eye(float from, float to) =>
        [.. Enumerable.Range(0, EyeFrames).Select(i => from + Maths.Round((to - from) * Ease.Smooth(i / (EyeFrames - 1f))))];

    public sealed class Scene
    {
        // These arrays have an element for each frame of the scene.

        /// <summary>Index of the titan's drawing.</summary>
        public short[] Titan = [];

        /// <summary>1 if the titan's eye glows, which has a picture of its own; else 0.</summary>
        public byte[] Eye = [];

        /// <summary>Frame of the walker's ladder, which grows longer; 0 while it is in.</summary>
        public byte[] Ladder = [];

        /// <summary>Frame of the walker's canopy: 16 is open, 0 shut, and −1 shut with the pilot inside.</summary>
        public sbyte[] Canopy = [];

        /// <summary>Index of the pilot's pose; −1 for none.</summary>
        public short[] Astro = [];

        // These have an element for each pose of the pilot. X counts to the right from the machine's middle, with the titan on
        // the left and the walker on the right.

        /// <summary>
        /// Where the pilot is in a pose: 0 at the walker, 1 at the titan, 2 on the run between them. X is measured from the walker
        /// for 0, and from the titan for 1 and 2.
        /// </summary>
        public byte[] Anchor = [];
        public float[] X = [], Y = [];

        /// <summary>For each pose: 1 if the pilot is drawn in front of both machines.</summary>
        public byte[] Front = [];
    }
}
