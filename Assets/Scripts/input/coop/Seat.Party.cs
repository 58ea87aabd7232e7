namespace Tarnwel;

// The players and their devices.
public sealed partial class Seat
{
    /// <summary>Gives a new world its first player, and forgets the second one of the world before.</summary>
    public static void Begin(Protagonist first)
    {
        (First.Hero, Second.Hero) = (first, null);
        First.Glass = 0;
        Apply();
    }

    /// <summary>Brings the second player in. He gets a pad if there is one, else half of the keyboard.</summary>
    /// <param name="halves">Whether they share the keyboard even if there is a pad.</param>
    public static void Join(Protagonist second, bool halves)
    {
        bool share = halves || Gamepad.All.Count == 0;
        Join(second, share ? Device.KeyboardLeft : Device.Keyboard, share ? Device.KeyboardRight : Device.Gamepad,
            pad0: null, pad1: null);
    }

    /// <summary>Brings the second player in on a pad of his own, while the first one keeps the keyboard.</summary>
    /// <param name="firstPad">The pad that the first player may use beside the keyboard; null for none.</param>
    public static void JoinWith(Protagonist second, Gamepad firstPad, Gamepad secondPad) =>
        Join(second, Device.Keyboard, Device.Gamepad, firstPad, secondPad);

    static void Join(Protagonist second, Device dev0, Device dev1, Gamepad pad0, Gamepad pad1)
    {
        Second.Hero = second;
        (First.Dev, First.OwnPad) = (dev0, pad0);
        (Second.Dev, Second.OwnPad) = (dev1, pad1);
        Second.Glass = First.Glass == 1 ? 0 : 1;
        Apply();
    }

    /// <summary>Takes the second player out, and gives the first one his first colour back.</summary>
    public static void Leave()
    {
        Second.Hero = null;
        First.Glass = 0;
        First.OwnPad = Second.OwnPad = null;
        Apply();
    }

    /// <summary>Gives the players their devices. Called in every frame while two play, so that pads may come and go.</summary>
    public static void Apply()
    {
        // When the window loses the focus, two players go on with their pads. A menu waits until they are back.
        Devices.PadsInBackground = Two && !ReleaseMenu.IsOpen;
        if (!Two)
        {
            First.Input.Solo();
            var second = Second.Input;
            (second.On, second.Keys, second.Pad, second.AnyPad) = (false, GameInput.KeyPart.None, null, false);
            return;
        }
        Second.Input.On = true;
        // Whoever plays on a pad gets the next one before a partner who still has the keyboard.
        bool secondFirst = IsPad(Second.Dev) && !IsPad(First.Dev);
        var own2 = secondFirst ? Second.PadHere(First.OwnPad) : null;
        var own1 = First.PadHere(own2 ?? Second.OwnPad);
        own2 ??= Second.PadHere(own1);
        if (IsPadHalf(First.Dev) && IsPadHalf(Second.Dev))
        {
            var shared = own1 ?? own2 ?? Connected(0);
            First.Give(shared, any: shared == null, own1);
            Second.Give(shared, any: shared == null, own2);
            return;
        }
        bool bothOnPads = IsPad(First.Dev) && IsPad(Second.Dev);
        First.GiveOwnOr(bothOnPads, own1, own2);
        Second.GiveOwnOr(bothOnPads, own2, own1);
    }

    /// <summary>
    /// Returns the player's own pad. While it is unplugged, he has the next one that isn't his partner's. Returns null for none.
    /// </summary>
    Gamepad PadHere(Gamepad partnersPad) => OwnPad is { Connected: false } ? FirstBut(partnersPad) : OwnPad;

    static Gamepad Connected(int i) => i < Gamepad.All.Count ? Gamepad.All[i] : null;

    /// <summary>
    /// Gives a player his own pad, or another one. If only one player uses a pad, he takes whichever is in use, but never the
    /// other's own. Two share them out by the order of their connection.
    /// </summary>
    /// <param name="own">His own pad, or the one that he uses while that is unplugged; null for none.</param>
    /// <param name="others">His partner's pad, found in the same way.</param>
    void GiveOwnOr(bool bothOnPads, Gamepad own, Gamepad others)
    {
        if (bothOnPads)
        {
            // From now on this pad is his: while it sleeps he mustn't get his partner's.
            OwnPad ??= others == null ? Connected(Index) : FirstBut(others);
            own ??= OwnPad;
        }
        if (own != null || !bothOnPads && others == null) Give(own, any: own == null, own);
        else Give(FirstBut(others), any: false, own: null);
    }

    static Gamepad FirstBut(Gamepad taken) => Connected(0) == taken ? Connected(1) : Connected(0);

    /// <param name="pad">The pad that he plays on if he has chosen one or half of one.</param>
    /// <param name="any">Whether he may then use whichever pad is at hand.</param>
    /// <param name="own">The pad that he may use beside the keyboard; null for none.</param>
    void Give(Gamepad pad, bool any, Gamepad own)
    {
        var input = Input;
        input.Keys = Dev switch
        {
            Device.Keyboard => GameInput.KeyPart.All,
            Device.KeyboardLeft => GameInput.KeyPart.Left,
            Device.KeyboardRight => GameInput.KeyPart.Right,
            _ => GameInput.KeyPart.None,
        };
        input.Pad = IsPad(Dev) ? pad : own;
        input.AnyPad = IsPad(Dev) && any;
        input.PadHalf = Dev switch
        {
            Device.GamepadLeft => GameInput.KeyPart.Left,
            Device.GamepadRight => GameInput.KeyPart.Right,
            _ => GameInput.KeyPart.All,
        };
    }
}
