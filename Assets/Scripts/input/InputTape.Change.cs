using System.Globalization;
using InputTick = Tarnwel.GameInput.InputTick;

namespace Tarnwel;

public sealed partial class InputTape
{
    /// <summary>A line of the tape: from this tick on, this is the player's input.</summary>
    public readonly record struct Change(int Tick, int Seat, InputTick Input)
    {
        /// <summary>Minimum number of fields in such a line: tick, seat, held, pressed, firm, axis and boost.</summary>
        const int FIELDS = 7;

        /// <summary>Whether a line says nothing about input: a remark, an empty line, or one like seed=5.</summary>
        public static bool IsRemark(string line) => line == "" || line.StartsWith('#') || line.Contains('=');

        /// <summary>Reads a line of a tape; null for remarks and for invalid lines.</summary>
        public static Change? Parse(string line)
        {
            if (IsRemark(line)) return null;
            string[] parts = line.Split(' ');
            var plain = CultureInfo.InvariantCulture;
            if (parts.Length < FIELDS ||
                !int.TryParse(parts[0], plain, out int tick) || !int.TryParse(parts[1], plain, out int seat) ||
                !byte.TryParse(parts[2], plain, out byte held) || !byte.TryParse(parts[3], plain, out byte pressed) ||
                !byte.TryParse(parts[4], plain, out byte firm) || !sbyte.TryParse(parts[5], plain, out sbyte axis)) return null;
            var input = new InputTick { Held = held, Pressed = pressed, Firm = firm, Axis = axis, Boost = parts[6] == "1" };
            return new(tick, seat, input);
        }
    }
}
