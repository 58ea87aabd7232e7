namespace Tarnwel;

public static partial class GameInput
{
    public enum Source { Key, MouseButton, Wheel, PadButton, Stick, Trigger }

    /// <summary>One control of one device that gives a command.</summary>
    public record struct Bind
    {
        public Source Kind;
        public Key Key;

        /// <summary>Number of the mouse button: 0 left, 1 right, else the middle one.</summary>
        public int Mouse;
        public PadButton Pad;

        /// <summary>Number of the stick or trigger: 0 left, 1 right.</summary>
        public int Hand;

        /// <summary>Direction of a stick (0 up, 1 down, 2 left, 3 right) or of the wheel (1 up, −1 down).</summary>
        public int Side;

        /// <summary>Whether only developers use this control, so that players aren't told about it.</summary>
        public readonly bool Debug => Kind is Source.MouseButton or Source.Wheel;
        public readonly bool OnPad => Kind is Source.PadButton or Source.Stick or Source.Trigger;

        public readonly string Label => Kind switch
        {
            Source.Key => NameOf(Key),
            Source.MouseButton => Mouse switch { 0 => "ЛКМ", 1 => "ПКМ", _ => "СКМ" },
            Source.Wheel => Side < 1 ? "колесо ↓" : "колесо ↑",
            Source.Stick => (Hand == 0 ? "левый стик " : "правый стик ") + Side switch { 0 => "↑", 1 => "↓", 2 => "←", _ => "→" },
            Source.Trigger => Hand == 0 ? "левый курок" : "правый курок",
            _ => NameOf(Pad),
        };

        static string NameOf(Key key) => key switch
        {
            Key.Space => "Пробел",
            Key.LeftShift or Key.RightShift => "Shift",
            Key.Left => "←",
            Key.Right => "→",
            Key.Up => "↑",
            Key.Down => "↓",
            _ => key.ToString(),
        };

        static string NameOf(PadButton button) => button switch
        {
            PadButton.DpadUp => "крестовина ↑",
            PadButton.DpadDown => "крестовина ↓",
            PadButton.DpadLeft => "крестовина ←",
            PadButton.DpadRight => "крестовина →",
            PadButton.North => "Y",
            PadButton.East => "B",
            PadButton.South => "A",
            PadButton.West => "X",
            PadButton.LeftShoulder => "левый бампер",
            PadButton.RightShoulder => "правый бампер",
            _ => button.ToString(),
        };
    }
}
