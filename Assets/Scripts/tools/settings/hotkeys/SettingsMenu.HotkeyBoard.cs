namespace Tarnwel;

// A keyboard on which the developers' hotkeys are lit, each with its tip.
public sealed partial class SettingsMenu
{
    /// <summary>
    /// Width and height of a usual key, the gap between two, and the height of the whole keyboard. The rows of
    /// <see cref="MAIN_KEYS"/> and of the other tables lie KEY_H + KEY_G apart, and have to change with them.
    /// </summary>
    const float KEY_U = 26, KEY_H = 24, KEY_G = 3, KEYBOARD_H = 177;

    /// <summary>Adds the keyboard to a page; returns the y below it.</summary>
    /// <param name="section">The settings whose switches turn hotkeys on and off; values is the object that holds them.</param>
    /// <param name="y">Where the keyboard begins: 0 at the top of the page, negative below it.</param>
    float HotkeyBoard(UiObject parent, Type section, object values, float y)
    {
        const float MARGIN = 12, BETWEEN = 16, BELOW_TITLE = 6;
        var bound = HotkeyMap(section, values);
        // Unless it is the first thing on the page, a title stands above it.
        if (y < -1) y -= BELOW_TITLE;
        var board = Panel(parent, "hotkeys", CLEAR);
        Fill(board, TOP_LEFT, TOP_RIGHT, new(0, y - KEYBOARD_H), new(0, y));
        float x = Block(MAIN_KEYS, MARGIN);
        x = Block(MOVE_KEYS, x + BETWEEN);
        Block(NUMPAD_KEYS, x + BETWEEN);
        return y - KEYBOARD_H;

        // Returns where the longest row ends.
        float Block(KeyLine[] lines, float left) => lines.Max(line => KeyRow(board, bound, line.Y, left, line.Caps));
    }

    float KeyRow(UiObject parent, Dictionary<string, KeyUse> bound, float y, float x, KeyCap[] caps)
    {
        foreach (var cap in caps)
        {
            float width = Span(cap.Units, KEY_U);
            if (!cap.Gap) PutKey(parent, cap, bound, x, y, width, Span(cap.Rows, KEY_H));
            x += width + KEY_G;
        }
        return x;

        static float Span(float count, float each) => count * each + Math.Max(count - 1, 0) * KEY_G;
    }

    void PutKey(UiObject parent, KeyCap cap, Dictionary<string, KeyUse> bound, float x, float y, float w, float h)
    {
        bool used = bound.TryGetValue(cap.Id, out var use);
        var color = !used ? KEY_IDLE : use.Music ? (use.On ? KEY_MUSIC : KEY_MUSIC_DIM) : (use.On ? KEY_ON : KEY_DIM);
        var key = Panel(parent, "k_" + cap.Id, color);
        At(key, TOP_LEFT, TOP_LEFT, new(x, y), new(w, h));
        if (cap.Face != "")
        {
            int size = cap.Face.Length switch { 1 => 12, 2 or 3 => 9, _ => 8 };
            Label(key, cap.Face, size, used ? KEY_INK : MUTED, TextAlign.Center).Box.Stretch();
        }
        if (used) key.Add<HoverTip>().Init(use.Tip, Hint);
    }
}
