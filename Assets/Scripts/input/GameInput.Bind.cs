namespace Tarnwel;

public static partial class GameInput
{
    public enum Source { Key, MouseButton, Wheel, PadButton, Stick, Trigger }

    public enum PadButton
    {
        South, East, West, North, DpadUp, DpadDown, DpadLeft, DpadRight, LeftShoulder, RightShoulder, LeftTrigger, RightTrigger,
        LeftStickPress, RightStickPress, Start, Select,
    }

    /// <summary>One control of one device that gives a command.</summary>
    public record struct Bind
    {
        public Source Kind;
        public Key Key;

        /// <summary>0 left, 1 right, else the middle button.</summary>
        public int Mouse;
        public PadButton Pad;

        /// <summary>The left (0) or right (1) stick or trigger.</summary>
        public int Hand;

        /// <summary>A stick's way (0 up, 1 down, 2 left, 3 right) or the wheel's (+1 up, -1 down).</summary>
        public int Side;

        /// <summary>Only helps developers, so players aren't told about it.</summary>
        public readonly bool Debug => Kind is Source.MouseButton or Source.Wheel;
        public readonly bool OnPad => Kind is Source.PadButton or Source.Stick or Source.Trigger;
        [Unbuilt] public readonly string Label => "";
    }
}
