namespace Tarnwel;

// How keys, pads and a hovering pointer choose rows on the main page and in the settings.
public sealed partial class ReleaseMenu
{
    /// <summary>Repeat what a held key does: rowRepeat for Up and Down, levelRepeat for Left and Right on a volume setting.</summary>
    MenuRepeat rowRepeat, levelRepeat;

    /// <summary>The volume setting under the pointer (null for none), and the level at which the pointer is there (or −1).</summary>
    Item hoverBar;
    int hoverLevel = -1;

    /// <param name="back">Whether a player has just pressed what leaves a page.</param>
    void UpdateRows(bool back)
    {
        if (back && page == Page.Settings)
        {
            Back();
            return;
        }
        var rows = PageItems;
        int was = sel;
        StepRows(rows.Count);
        var mouse = MousePos();
        var hovered = Hover(rows, mouse);
        if (sel != was) MenuMelody.Next();
        if (StepValue(rows[sel])) return;

        hoverBar = hovered?.Squares != null ? hovered : null;
        hoverLevel = hoverBar != null ? LevelAt(hoverBar, mouse.X) : -1;
        bool enter = GameInput.MenuEnter(held: false) || GameInput.MenuPressed(GameInput.Command.Action, firm: true);
        if (!UsePointer(hovered, mouse) && enter) Activate(rows[sel]);
    }

    void StepRows(int count)
    {
        bool up = GameInput.MenuHeld(GameInput.Command.Up), down = GameInput.MenuHeld(GameInput.Command.Down);
        int step = 0;
        if (GameInput.MenuPressed(GameInput.Command.Up)) step--;
        if (GameInput.MenuPressed(GameInput.Command.Down)) step++;
        if (rowRepeat.Steps(up || down, pressed: step != 0)) step += up ? -1 : 1;
        sel = Math.Clamp(sel + step, 0, count - 1);
    }

    /// <summary>
    /// Returns the row under the pointer. It is chosen only when the pointer moves, so that a resting pointer doesn't undo the
    /// keys.
    /// </summary>
    Item Hover(List<Item> rows, Vector2 mouse)
    {
        int over = RowAt(rows, mouse);
        bool moved = (mouse - mouseWas).LengthSquared() > 0.25f;
        mouseWas = mouse;
        if (over < 0) return null;
        cursorHot = true;
        if (moved) sel = over;
        return rows[over];
    }

    static int RowAt(List<Item> rows, Vector2 mouse)
    {
        int row = rows.Count - 1;
        while (row >= 0 && !rows[row].Rect.Contains(mouse)) row--;
        return row;
    }

    /// <summary>
    /// Handles the Left and Right keys. Returns true if they did what Enter does on the main page, or left the settings.
    /// </summary>
    bool StepValue(Item item)
    {
        bool right = GameInput.MenuPressed(GameInput.Command.Right), left = GameInput.MenuPressed(GameInput.Command.Left);
        if (right && page == Page.Main)
        {
            Activate(item);
            return true;
        }
        if (left && !right && item.Kind == Kind.Back)
        {
            Back();
            return true;
        }
        if (right || left) Adjust(item, right ? 1 : -1);

        bool leftHeld = GameInput.MenuHeld(GameInput.Command.Left), rightHeld = GameInput.MenuHeld(GameInput.Command.Right);
        bool holding = item.Squares != null && (leftHeld || rightHeld);
        if (levelRepeat.Steps(holding, pressed: left || right)) Adjust(item, leftHeld ? -1 : 1);
        return false;
    }
}
