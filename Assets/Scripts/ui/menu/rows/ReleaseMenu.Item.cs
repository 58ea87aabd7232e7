namespace Tarnwel;

public sealed partial class ReleaseMenu
{
    public enum Page { Main, Settings, Coop, Save }

    /// <summary>
    /// Screen: the full screen. Scale: how much of the world is in view. Slot: a place for saved parties. TouchScheme: how a
    /// touchscreen steers. CoopTop, CoopBottom: the two players' plates. CoopHere, CoopNet: invite a second player to this
    /// machine or over the network.
    /// </summary>
    public enum Kind
    {
        Play, Save, Settings, Exit,
        Screen, VSync, Sound, Music, Difficulty, Scale, Back,
        Coop, CoopTop, CoopBottom, CoopHere, CoopNet, CoopLeave,
        Slot, TouchScheme,
    }

    /// <summary>A plate that can be chosen.</summary>
    public sealed class Item
    {
        public Kind Kind;
        public UiObject Rect;
        public Image Plate, Icon;

        /// <summary>The switch of a setting that is either on or off.</summary>
        public Image Toggle;

        /// <summary>The ten bars that show a volume.</summary>
        public Image[] Squares;

        /// <summary>The bars that show how much of the world is in view.</summary>
        public Image[] Steps;

        /// <summary>Width and height in menu pixels.</summary>
        public (int W, int H) Size;

        /// <summary>
        /// Outlines that swim away from the plate where an arrow key does something: left, right and, only for a slot, up.
        /// </summary>
        public Image[] Trail;

        /// <summary>Strength of the trail on each of these sides, 0 to 1.</summary>
        public readonly float[] TrailK = new float[3];

        /// <summary>Fades the item while it may not be used; null until that first happens.</summary>
        public UiGroup Fade;
    }
}
