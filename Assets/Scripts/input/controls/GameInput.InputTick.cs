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

        /// <summary>Lies in the two bits that <see cref="Pressed"/> and <see cref="Firm"/> each have to spare.</summary>
        public ScreenWish Wish
        {
            readonly get => (ScreenWish)(Pressed >> COMMANDS | Firm >> COMMANDS << 2);
            set
            {
                const int KEPT = (1 << COMMANDS) - 1;
                Pressed = (byte)(Pressed & KEPT | (int)value << COMMANDS);
                Firm = (byte)(Firm & KEPT | (int)value >> 2 << COMMANDS);
            }
        }

        internal readonly int Menu => Held >> 7;
    }
}
