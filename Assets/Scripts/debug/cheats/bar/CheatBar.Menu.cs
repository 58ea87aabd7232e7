namespace Tarnwel;

// Menus that drop down. A press on a menu's button opens it. One can also drag on to an item and let go there.
public sealed partial class CheatBar
{
    /// <summary>A menu's column of buttons, and the button that opens it.</summary>
    sealed class Menu
    {
        public UiObject Column, Main;

        /// <summary>Functions that repaint the menu's buttons.</summary>
        public readonly List<Action> Repaints = [];

        /// <summary>For each button of the column, what it chooses.</summary>
        public readonly Dictionary<SceneObject, CheatDeck.Item> Picks = [];

        /// <summary>Whether the menu was open when its button was pressed; letting go then closes it.</summary>
        public bool WasOpen;
    }

    /// <summary>The menu that is open; null while none is.</summary>
    Menu open;

    /// <param name="hint">The tip about the menu's button.</param>
    /// <param name="labeled">Whether the items' tips stand beside them, instead of being shown under the pointer.</param>
    void AddMenu(float x, Action<UiObject, Color> icon, Func<bool> isOn, string hint, Color? tint, CheatDeck.Item[] items,
        bool labeled)
    {
        var menu = new Menu { Column = new("menu", root) };
        SettingsMenu.At(menu.Column, LEFT, LEFT, new(x, -STEP), new(SIZE, 0));
        menu.Main = CheatIcons.Button(root, new(x, 0), SIZE, icon, () => { }, isOn, hint, ShowTip, family, tint: tint);
        for (int i = 0; i < items.Length; i++)
        {
            var item = items[i];
            var button = CheatIcons.Button(menu.Column, new(0, -STEP * i), SIZE, item.Icon, () => Choose(menu, item), item.IsOn,
                item.Tip, labeled ? null : ShowTip, menu.Repaints, tint: item.Tint);
            if (labeled) ItemLabel(button, item.Tip);
            menu.Picks[button] = item;
        }
        menu.Column.Active = false;
        menu.Main.Add<MenuGrip>().Init(() => Press(menu), over => Release(menu, over));
        menu.Column.Index = root.Children.Count - 1;
        menu.Main.Index = root.Children.Count - 1;
    }

    void Press(Menu menu)
    {
        menu.WasOpen = menu.Column.Active;
        if (menu.WasOpen) return;
        open?.Column.Active = false;
        menu.Column.Active = true;
        open = menu;
        // An icon may show a number that play has changed, such as that of the spare bodies.
        foreach (var repaint in menu.Repaints) repaint();
        // The tip would cover the first items.
        ShowTip("");
    }

    /// <summary>Chooses the entry over which the mouse button was let go.</summary>
    void Release(Menu menu, SceneObject over)
    {
        for (; over != null; over = over.Parent)
        {
            if (menu.Picks.TryGetValue(over, out var item))
            {
                Choose(menu, item);
                return;
            }
            if (over != menu.Main) continue;
            if (menu.WasOpen) Close(menu);
            return;
        }
        Close(menu);
    }

    void Choose(Menu menu, CheatDeck.Item item)
    {
        item.Pick();
        if (!item.Keep) Close(menu);
        // An item may also light or put out other buttons, on the bar itself ("family") and in its menu.
        foreach (var repaint in family) repaint();
        foreach (var repaint in menu.Repaints) repaint();
    }

    void Close(Menu menu)
    {
        menu.Column.Active = false;
        if (open == menu) open = null;
    }

    void CloseMenuOutside()
    {
        if (open == null || Mouse.Current is not { Left.Down: true } mouse) return;
        if (!Over(open.Column, mouse.Position) && !Over(open.Main, mouse.Position)) Close(open);
    }

    /// <summary>Whether a point of the screen lies on a thing or on one of its children.</summary>
    static bool Over(UiObject thing, Vector2 screen)
    {
        if (!thing.ActiveInTree) return false;
        if (thing.Contains(screen)) return true;
        foreach (var child in thing.Children)
            if (child is UiObject part && Over(part, screen)) return true;
        return false;
    }
}
