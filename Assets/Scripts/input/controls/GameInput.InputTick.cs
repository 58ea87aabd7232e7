namespace Tarnwel;

public static partial class GameInput
{
    /// <summary>One player's input in one frame, as it travels over the network and is recorded on a tape.</summary>
    public record struct InputTick
    {
        /// <summary>Bit of <see cref="Held"/> that is set while the pause menu is open.</summary>
        public const byte MENU = 128;

        /// <summary>Commands that are held, and that were pressed in this frame: a bit for each.</summary>
        public byte Held, Pressed;

        /// <summary>Commands that were pressed by more than a push of a stick or a turn of the wheel.</summary>
        public byte Firm;

        /// <summary>Direction of the walk, from −127 (left) to 127.</summary>
        public sbyte Axis;
        public bool Boost; // By its command, or by a direction that was tapped twice.

        /// <summary>The difficulty, plus 1, to which the host changes at this tick; 0 if it stays.</summary>
        public byte Setting;

        /// <summary>
        /// The request to a building's screen. It is kept in the two bits that <see cref="Pressed"/> and <see cref="Firm"/> each
        /// have to spare.
        /// </summary>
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

        /// <summary>1 while the player's pause menu is open, else 0.</summary>
        internal readonly int Menu => Held / MENU;
    }
}
