using Command = Tarnwel.GameInput.Command;

namespace Tarnwel;

// The search in the full menu: everything typed searches the rows, and only keys without a letter still steer.
public sealed partial class LauncherMenu
{
    /// <summary>Share of its way that a pad's stick must be pushed to count as held.</summary>
    const float STICK_ON = 0.5f;

    /// <summary>Letters typed since the last frame.</summary>
    string typed = "";

    void Hear(char letter)
    {
        // The key that adds a row to the combination types one of these. No search begins with them.
        bool adds = !Searching && letter is '=' or '+';
        if (full && !adds && !char.IsWhiteSpace(letter) && !char.IsControl(letter)) typed += letter;
    }

    /// <summary>Returns whether anything was typed.</summary>
    bool TakeText()
    {
        bool any = typed.Length > 0;
        // The key that opens and closes the panel types a letter, too, which isn't meant for the search.
        if (any) Search(query + (!Searching && OwnKeyPressed ? typed[1..] : typed));
        typed = "";
        if (Searching && JustPressed(Key.Backspace)) Search(query[..^1]);
        return any;
    }

    void Search(string text)
    {
        query = text;
        ArrangeRows(jump: true);
    }

    static bool JustPressed(Key key) => GameInput.MenuKeyboard?[key].Down == true;

    bool Held(Command c)
    {
        if (!Searching) return GameInput.MenuHeld(c);
        var (key, button, way) = Letterless(c);
        var pad = GameInput.MenuPad;
        return GameInput.MenuKeyboard?[key].Held == true ||
            pad != null && (pad[button].Held || Vector2.Dot(pad.LeftStick, way) > STICK_ON);
    }

    bool Pressed(Command c)
    {
        if (!Searching) return GameInput.MenuPressed(c);
        var (key, button, _) = Letterless(c);
        return JustPressed(key) || GameInput.MenuPad?[button].Down == true;
    }

    /// <summary>What steers the menu while letters go into the search: a key, a pad's button, and a direction of its stick.</summary>
    static (Key, PadButton, Vector2 Way) Letterless(Command c) => c switch
    {
        Command.Left  => (Key.Left,  PadButton.DpadLeft,  new(-1, 0)),
        Command.Right => (Key.Right, PadButton.DpadRight, new(1, 0)),
        Command.Up    => (Key.Up,    PadButton.DpadUp,    new(0, 1)),
        Command.Down  => (Key.Down,  PadButton.DpadDown,  new(0, -1)),
        _             => (Key.None,  PadButton.South,     default),
    };
}
