/*
 * Builds the quick menu at its first opening and afterwards only shows and hides it.
 * ToggleHeadMenu places the menu below its button and repaints the items whose text depends on the
 * state of the game. CloseHeadMenu hides menu and shield together, whether an item, the shield,
 * the button or the closing of the window asks for it.
 */
using System.Globalization;

namespace Tarnwel;

// The quick menu, which drops down from its button in the window's head.
public sealed partial class SettingsMenu
{
    const float HEAD_MENU_GAP = 4;

    /// <summary>The shield takes the click that closes the menu.</summary>
    UiObject headMenu, headMenuShield;
    UiObject traceButton, cursorButton;
    Label traceLabel, cursorLabel, seedLabel;

    static string SeedText => World.Seed.ToString(CultureInfo.InvariantCulture);

    void BuildHeadMenu()
    {
        var screen = (UiObject)Object;
        headMenuShield = PointerArea(screen, "menu shield");
        headMenuShield.Stretch();
        var shield = headMenuShield.Add<Button>();
        shield.Tinted = false;
        shield.Clicked += CloseHeadMenu;

        headMenu = new UiObject("head menu", screen);
        At(headMenu, MIDDLE, TOP_LEFT, Vector2.Zero, new(HEAD_BTN, 0));
        HeadMenuItem(0, CheatIcons.BackToMenu, "Меню паузы", ToPauseMenu);
        (traceButton, traceLabel) = HeadMenuItem(1, CheatIcons.TraceOn, "", ToggleTrace, stays: true);
        (cursorButton, cursorLabel) = HeadMenuItem(2, CheatIcons.MousePointer, "", ToggleCursor, stays: true);
        (_, seedLabel) = HeadMenuItem(3, CheatIcons.Wheat, "", CopySeed);
        HeadMenuItem(4, CheatIcons.BakeCode, "Записать в код", Bake);
        // ToggleHeadMenu tests Active right after building, so the new menu must be hidden here,
        // or the first click would close it.
        CloseHeadMenu();
    }

    (UiObject, Label) HeadMenuItem(int n, Action<UiObject, Color> icon, string text, Action act, bool stays = false)
    {
        var button = IconButton(headMenu, icon, () =>
        {
            if (!stays) CloseHeadMenu();
            act();
        });
        // Items hang downwards from the menu's top: number 2 lies at −(30 + 4) · 2 = −68.
        At(button, TOP_LEFT, TOP_LEFT, new(0, -(HEAD_BTN + HEAD_MENU_GAP) * n), new(HEAD_BTN));
        return (button, CheatBar.ItemLabel(button, text));
    }

    void ToggleHeadMenu()
    {
        if (!headMenu.Lives()) BuildHeadMenu();
        if (headMenu.Active)
        {
            CloseHeadMenu();
            return;
        }
        // The shield goes first, so that the menu ends up in front of it and its items get their
        // clicks.
        foreach (var part in (UiObject[])[headMenuShield, headMenu])
        {
            part.Active = true;
            part.Index = int.MaxValue;
        }
        Span<Vector2> corners = stackalloc Vector2[4];
        headMenuButton.Corners(corners);
        // Corners are in world units, so the gap is scaled to match: at a scale of 2, its 4 units
        // become 8.
        headMenu.Position = corners[0] - new Vector2(0, HEAD_MENU_GAP * headMenuButton.WorldScale.Y);
        PaintSeed();
        PaintCursor();
        PaintTrace();
    }

    void CloseHeadMenu()
    {
        // Runs before the menu is built, too; both objects are made together, so one check covers
        // both.
        if (headMenu.Lives()) headMenu.Active = headMenuShield.Active = false;
    }

    void PaintTrace()
    {
        // PaintAudio calls this while the header is built, before the menu exists. Nothing is
        // lost, as each opening repaints.
        if (!traceButton.Lives()) return;
        bool on = GameConfig.I.game.TraceOn;
        Redraw(traceButton.Get<Button>(), on ? CheatIcons.TraceOn : CheatIcons.TraceOff, on ? ACCENT : MUTED);
        traceLabel.Text = on ? "Подробный журнал пишется" : "Подробный журнал не пишется";
    }

    void PaintCursor()
    {
        if (!cursorButton.Lives()) return;
        bool on = GameConfig.I.game.CursorHideOn;
        Redraw(cursorButton.Get<Button>(), on ? CheatIcons.MousePointerOff : CheatIcons.MousePointer, on ? ACCENT : MUTED);
        cursorLabel.Text = $"Курсор гаснет через {Fmt(GameConfig.I.game.cursorDelay)} с: {(on ? "вкл" : "выкл")}";
    }

    void PaintSeed() => seedLabel?.Text = $"Зерно {SeedText}: скопировать";

    void CopySeed()
    {
        Desktop.Clipboard = SeedText;
        Notify("Скопирован номер зерна", Tone.Good);
    }

    public void ToPauseMenu()
    {
        Close();
        ReleaseMenu.OpenIfClosed(by: -1);
    }
}
