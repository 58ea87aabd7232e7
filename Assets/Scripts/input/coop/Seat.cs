namespace Tarnwel;

/// <summary>One of at most two players: their devices, their hero, the colour of their glass.</summary>
public sealed partial class Seat
{
    /// <summary>What a player steers with. Left and Right are the halves of one keyboard or pad, which two players can share.</summary>
    public enum Device { Keyboard, KeyboardLeft, KeyboardRight, Gamepad, GamepadLeft, GamepadRight }

    /// <summary>Maximum number of players.</summary>
    public const int MAX = 2;

    public static readonly Seat[] All = [new(0), new(1)];

    /// <summary>Colours of helmets and cabins; the first is the walker's own look.</summary>
    public static readonly Color32[] GLASS =
    [
        new(44, 138, 178, 255),
        new(226, 96, 156, 255),
        new(76, 178, 86, 255),
        new(226, 200, 52, 255),
        new(142, 86, 200, 255),
        new(240, 150, 60, 255),
        new(40, 190, 168, 255),
    ];

    public readonly int Index;

    /// <summary>The walker that this player pilots; the second player plays exactly when there is one.</summary>
    public Protagonist Hero;
    public Device Dev;

    /// <summary>Index of the player's colour in <see cref="GLASS"/>.</summary>
    public int Glass;

    /// <summary>While two play, the pad that only this player uses; null if he has none or takes whichever is free.</summary>
    public Gamepad OwnPad;

    Seat(int index) => Index = index;

    public static Seat First => All[0];
    public static Seat Second => All[1];

    /// <summary>Whether two players are in the game.</summary>
    public static bool Two => Second.Hero.Lives();
    public GameInput.Controls Input => Index == 1 ? GameInput.Second : GameInput.First;

    /// <summary>Returns the player to whom a walker belongs, or null.</summary>
    public static Seat Of(Protagonist walker)
    {
        if (!walker.Lives()) return null;
        return walker == First.Hero ? First : walker == Second.Hero ? Second : null;
    }

    public static bool IsPad(Device d) => d is Device.Gamepad or Device.GamepadLeft or Device.GamepadRight;
    public static bool IsPadHalf(Device d) => d is Device.GamepadLeft or Device.GamepadRight;

    /// <summary>Returns the kind of device this many steps further on, or −1.</summary>
    public int Next(int step)
    {
        int next = (int)Dev + step;
        return next is >= 0 and <= (int)Device.GamepadRight ? next : -1;
    }

    /// <summary>Chooses this player's device. The other player gets the device that goes with it.</summary>
    public void Take(Device d)
    {
        Dev = d;
        if (!Two) return;
        var other = All[1 - Index];
        // If there are two pads, both players get a whole one at once: the menu changes both their devices at each step.
        var pair = d == Device.Gamepad && Gamepad.All.Count > 1 ? Device.Gamepad : Pair(d, other.Dev);
        if (other.Dev != pair) (other.Dev, other.OwnPad) = (pair, null);
    }

    /// <summary>Returns the device that the other player uses beside this one.</summary>
    /// <param name="was">The device that he has used so far.</param>
    public static Device Pair(Device d, Device was) => d switch
    {
        Device.Keyboard => Device.Gamepad,
        Device.KeyboardLeft => Device.KeyboardRight,
        Device.KeyboardRight => Device.KeyboardLeft,
        Device.GamepadLeft => Device.GamepadRight,
        Device.GamepadRight => Device.GamepadLeft,
        _ => was == Device.Gamepad ? Device.Gamepad : Device.Keyboard,
    };
}
