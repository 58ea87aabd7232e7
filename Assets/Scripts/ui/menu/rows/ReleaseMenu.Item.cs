namespace Tarnwel;

public sealed partial class ReleaseMenu
{
    public enum Page { Main, Settings, Coop, Save }

    public enum Kind
    {
        Play, Save, Settings, Exit,
        Screen, VSync, Sound, Music, Difficulty, Scale, Back,
        Coop, CoopTop, CoopBottom, CoopHere, CoopNet, CoopLeave,
        Slot, Scheme,
    }

    /// <summary>A plate that can be chosen.</summary>
    public sealed class Item
    {
        public Kind Kind;
        public UiObject Rect;
        public Image Plate, Icon;

        /// <summary>The pill of what is either on or off.</summary>
        public Image Toggle;

        /// <summary>Ten of them show a volume.</summary>
        public Image[] Squares;

        /// <summary>How much of the world is in view.</summary>
        public Image[] Steps;

        /// <summary>In menu pixels.</summary>
        public (int W, int H) Size;

        /// <summary>Outlines that swim away to the left, the right and upward, to where the item can be changed.</summary>
        public Image[] Trail;

        /// <summary>How much of each side's trail is seen.</summary>
        public readonly float[] TrailK = new float[3];

        /// <summary>Fades it when it may not be used; made when that first happens.</summary>
        public UiGroup Fade;
    }
}
