namespace Tarnwel;

// A small menu at the pointer, with at most one submenu.
public sealed partial class SoundForge
{
    /// <summary>In names, "ctx" is this context menu. Its width, an item's height, and the margin above and below them all.</summary>
    const float CTX_W = 224, CTX_ROW = 25, CTX_PADY = 4;
    static readonly Color MENU_COLOR = new(0.1f, 0.12f, 0.15f, 0.99f);

    sealed record MenuItem(string Icon, string Title, bool Ticked, Action Act);

    /// <summary>The whole screen behind the menu, on which it stands.</summary>
    UiObject ctxShade;
    UiObject ctxSub;

    /// <summary>Runs an action when the pointer enters a menu item.</summary>
    sealed class MenuHover : Component, IHover
    {
        public Action Enter;
        public void OnEnter(PointerEvent e) => Enter?.Invoke();
        public void OnExit(PointerEvent e) { }
    }

    /// <param name="subAt">The item that opens the submenu; below 0 for none.</param>
    void ShowMenu(List<MenuItem> items, Vector2 point, int subAt = -1, List<MenuItem> sub = null)
    {
        CloseCtx();
        // A panel that can't be seen, but isn't wholly transparent, still catches clicks.
        ctxShade = Cover(SettingsMenu.Panel(menu.Overlay, "ctxShade", Color.Black.WithAlpha(0.001f)));
        ctxShade.Add<ShadeClose>().Init(CloseCtx);
        ctxShade.TryLocal(point, out var at);
        var panel = CtxPanel("ctx", items.Count, at);
        for (int i = 0; i < items.Count; i++)
        {
            int row = i;
            bool opens = sub != null && i == subAt;
            var button = CtxItem(panel, items[i], i, inset: 40, opens ? () => OpenSub(panel, row, sub) : null);
            if (sub != null) button.Add<MenuHover>().Enter = opens ? () => OpenSub(panel, row, sub) : CloseSub;
            CtxSigns(button, items[i], opens);
        }
    }

    /// <summary>Number of items for which the screen is high enough. Further ones stand in columns to the right.</summary>
    int CtxRows => Math.Max(1, (int)((ctxShade.Rect.H - 2 * CTX_PADY) / CTX_ROW));

    float CtxWidth(int items) => CTX_W * ((items + CtxRows - 1) / CtxRows);

    /// <summary>Makes the plate of a menu, and keeps it within the screen.</summary>
    UiObject CtxPanel(string name, int items, Vector2 at)
    {
        var panel = SettingsMenu.Panel(ctxShade, name, MENU_COLOR);
        float width = CtxWidth(items), height = Math.Min(items, CtxRows) * CTX_ROW + 2 * CTX_PADY;
        var room = ctxShade.Rect;
        float x = Math.Clamp(at.X, room.X, Math.Max(room.X, room.Right - width));
        float top = Math.Clamp(at.Y, Math.Min(room.Top, room.Y + height), room.Top);
        SettingsMenu.At(panel, ctxShade.Pivot, TOP_LEFT, new(x, top), new(width, height));
        panel.Add<EatClicks>();
        Frame(panel);
        return panel;
    }

    /// <param name="open">What a click does instead of the item's own action.</param>
    UiObject CtxItem(UiObject panel, MenuItem item, int index, float inset, Action open)
    {
        var button = SettingsMenu.SmallButton(panel, item.Title, open ?? (() =>
        {
            CloseCtx();
            item.Act?.Invoke();
        }));
        Put(button, 4 + CTX_W * (index / CtxRows), -CTX_PADY - CTX_ROW * (index % CtxRows), CTX_W - 8, CTX_ROW - 2);
        var title = IndentCaption(button, size: 13, inset);
        title.Color = item.Ticked ? SettingsMenu.ACCENT : SettingsMenu.TEXT;
        Shorten(title, CTX_W - 8 - inset);
        CenterInk(title);
        return button;
    }

    static void CtxSigns(UiObject button, MenuItem item, bool opens)
    {
        var ink = item.Ticked ? SettingsMenu.ACCENT : SettingsMenu.MUTED;
        if (item.Icon == ICON_FAV) FavHeart.Make(button, item.Ticked, LEFT, new(23, 0));
        else CenterInk(Put(AddIcon(button, item.Icon, size: 11, ink), LEFT, x: 15, y: 0, w: 16, h: 16));
        if (!opens && !item.Ticked) return;
        // ICON_SHUT is an arrow to the right, where the submenu opens.
        var sign = AddIcon(button, opens ? ICON_SHUT : ICON_OK, size: 11, ink);
        CenterInk(Put(sign, RIGHT, x: -2, y: 0, w: 16, h: 16));
    }

    void OpenSub(UiObject panel, int row, List<MenuItem> items)
    {
        const float OVERLAP = 2;
        if (ctxSub.Lives() || !ctxShade.Lives()) return;
        float x = panel.Place.X + CTX_W - OVERLAP, width = CtxWidth(items.Count);
        if (x + width > ctxShade.Rect.Right) x = panel.Place.X - width + OVERLAP;
        ctxSub = CtxPanel("ctxSub", items.Count, new(x, panel.Place.Y - CTX_ROW * row));
        for (int i = 0; i < items.Count; i++) CtxItem(ctxSub, items[i], i, inset: 14, open: null);
    }

    void CloseSub()
    {
        ctxSub.DiscardNow();
        ctxSub = null;
    }

    void CloseCtx()
    {
        if (ctxShade.Lives()) ctxShade.DiscardNow();
        (ctxShade, ctxSub) = (null, null);
    }
}
