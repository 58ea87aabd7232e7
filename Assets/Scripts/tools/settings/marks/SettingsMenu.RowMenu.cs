using System.Reflection;

namespace Tarnwel;

// The menu that a right click on a row opens, to set its marks: favourite, unread, or due to leave this window.
public sealed partial class SettingsMenu
{
    /// <summary>
    /// Pixels. MENU_W: the menu's width. MENU_ICON_X: middle of an icon. MENU_TEXT_X: where a line's text begins. NEW_ICON: size of the
    /// dot for "unread".
    /// </summary>
    const float MENU_W = 236, MENU_ICON_X = 23, MENU_TEXT_X = 40, NEW_ICON = 9;
    const string ICON_TICK = "\uE06C";

    /// <summary>Covers the window under the open menu, and closes the menu when clicked; null while none is open.</summary>
    UiObject favShade;

    /// <summary>Opens the menu for a row.</summary>
    /// <param name="key">Name under which the row is kept as a favourite.</param>
    /// <param name="skullKey">Name under which its setting is kept as one that should leave the window.</param>
    /// <param name="screen">Place of the click on the screen.</param>
    /// <param name="changed">Called after a mark has changed.</param>
    void FavMenu(UiObject row, FieldInfo f, string key, string skullKey, Vector2 screen, Action changed)
    {
        const int LINES = 3;
        CloseFavMenu();
        favShade = PopupShade("favShade", CloseFavMenu);
        var menu = PopupPlate(favShade, "ctx", root.ToLocal(screen), new(MENU_W, LINES * MENU_ROW + 2 * MENU_PADY));

        bool fav = Favs.Contains(key), unread = IsNew(f), skull = Skulls.Contains(skullKey);
        var line = MenuItem(menu, 0, "Избранное", fav, () =>
        {
            Toggle(Favs, key);
            SaveFavs();
            changed();
        });
        FavHeart.Make(line, fav, LEFT, new(MENU_ICON_X, 0), FAV_SIZE);

        line = MenuItem(menu, 1, "Отметить как непрочитанное", unread, () => MarkUnread(row, f, !unread, changed));
        MenuIcon(line, NewDotSprite, NEW_ON.WithAlpha(unread ? 1 : 0.45f), LEFT, new(MENU_ICON_X, 0), NEW_ICON);

        line = MenuItem(menu, 2, "Убрать из конфигуратора", skull, () =>
        {
            Toggle(Skulls, skullKey);
            SaveKeys(SkullPath, Skulls, SKULLS_TITLE);
            changed();
        });
        MenuIcon(line, SkullSprite, skull ? ACCENT : SKULL_INK, LEFT, new(MENU_ICON_X, 0), FAV_SIZE);
    }

    void CloseFavMenu()
    {
        favShade.Discard();
        favShade = null;
    }

    static void Toggle(HashSet<string> set, string key)
    {
        if (!set.Remove(key)) set.Add(key);
    }

    UiObject MenuItem(UiObject menu, int at, string caption, bool on, Action act)
    {
        var line = SmallButton(menu, caption, () =>
        {
            CloseFavMenu();
            act();
        });
        PutMenuLine(line, at, MENU_W, MENU_TEXT_X, on);
        SoundForge.CenterInk(Caption(line));
        if (on) SoundForge.CenterInk(Tick(line));
        return line;
    }

    /// <summary>Adds a tick at the right end of a menu's line.</summary>
    static Label Tick(UiObject b)
    {
        var tick = Glyph(b, ICON_TICK, 11, ACCENT);
        At(tick, RIGHT, RIGHT, new(-12, 0), new(16, 16));
        return tick;
    }
}
