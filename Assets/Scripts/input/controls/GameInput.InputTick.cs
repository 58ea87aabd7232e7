namespace Tarnwel;

public static partial class GameInput
{
    /// <summary>One seat's input in one frame, as it travels over the network and lies on a tape.</summary>
    public record struct InputTick
    {
        /// <summary>In <see cref="Held"/>: the pause menu was open.</summary>
        public const byte MENU = 128;

        /// <summary>A bit for each command.</summary>
        public byte Held, Pressed;

        /// <summary>Pressed by more than a push of a stick or a turn of the wheel.</summary>
        public byte Firm;

        /// <summary>From -127 to 127.</summary>
        public sbyte Axis;
        public bool Boost;

        /// <summary>A setting that the host changes at this tick.</summary>
        public byte Setting;

        internal readonly int Menu => Held >> 7;
    }
}
