namespace Tarnwel;

// A trophy in the lower right corner of the main page: how many achievements the party has, and the way to their shelf.
public sealed partial class ReleaseMenu
{
    /// <summary>Pixels of the screen from the trophy to its corner, and from the update's arrow to the left edge.</summary>
    const int TAG_MARGIN = 8;

    /// <summary>Pixels of the screen: the size of the trophy, and from it to the number.</summary>
    const int TAG_ICON = 16, TAG_GAP = 6;

    /// <summary>Pixels of the screen by which the trophy moves up while the frame counter has its corner.</summary>
    const int TAG_OVER_COUNTER = 36;

    /// <summary>Pixels of the screen below the shelf of achievements.</summary>
    const float SHELF_Y = 24;

    UiObject achTag;
    Label achLabel;
    Image achIcon;
    readonly List<Achievements.Kind> achGot = [];

    /// <summary>Font size that the label has now.</summary>
    int achDressed = -1;

    /// <summary>True if the label has to be measured again.</summary>
    bool achInkDirty = true;
    MenuRepeat shelfRepeat;

    void BuildAchTag()
    {
        Vector2 corner = new(1, 0);
        achTag = new("ach_tag", Root)
            { AnchorMin = corner, AnchorMax = corner, Pivot = corner, Size = default, Place = new(-TAG_MARGIN, TAG_MARGIN) };
        achLabel = NewText(achTag, "count", Fonts.Small, TextAlign.BottomRight);
        achLabel.AlignByGlyphs = false;
        SettingsMenu.At(achLabel, corner, corner, new(-(TAG_ICON + TAG_GAP), 0), new(200, 40));
        achIcon = NewImage(achTag, "trophy", TAG_INK, Tex.One("ui_ach_trophy"));
        SettingsMenu.At(achIcon, corner, corner, default, new(TAG_ICON, TAG_ICON));
        achTag.Active = false;
    }

    /// <summary>Writes the number of achievements beside the trophy.</summary>
    void AchTagCount()
    {
        Achievements.GotList(achGot);
        string count = TextPool.Of($"{achGot.Count}/{Achievements.KINDS.Length}");
        if (achLabel.Text != count) (achLabel.Text, achInkDirty) = (count, true);
    }

    /// <summary>Updates the trophy; returns true if a click on it was handled.</summary>
    bool AchTagTick()
    {
        achTag.Active = page == Page.Main && GameConfig.I.game.achTagOn >= 0.5f && AchievementToast.I.Lives();
        if (!achTag.Active) return false;
        // In a network game the party may earn more while the menu is open.
        AchTagCount();
        achTag.Place = new(-TAG_MARGIN, FrameCounter.Shown ? TAG_MARGIN + TAG_OVER_COUNTER : TAG_MARGIN);
        int size = Math.Max(1, Maths.RoundInt(GameConfig.I.game.versionFont));
        if (size != achDressed)
        {
            achLabel.FontSize = achDressed = size;
            achInkDirty = true;
        }
        if (achInkDirty) MeasureTag();

        bool hovered = achTag.Contains(MousePos());
        achLabel.Color = achIcon.Color = hovered || AchievementToast.ShelfOpen ? Color.White : TAG_INK;
        cursorHot |= hovered;
        if (!hovered || AchievementToast.ShelfOpen || Pointer is not { Left.Down: true }) return false;
        MenuMelody.Next();
        AchievementToast.ShowShelf(SHELF_Y);
        mouseWas = MousePos();
        return true;
    }

    /// <summary>Measures the label and moves the trophy level with the middle of its digits.</summary>
    void MeasureTag()
    {
        achInkDirty = false;
        var laid = new TextLayout();
        laid.Lay(achLabel.Text, achLabel.Settings);
        float trophy = 0, high = 0;
        if (laid.Corners.Count > 0)
        {
            float unit = Math.Max(achLabel.PixelsPerUnit, 0.0001f), foot = achLabel.Box.Rect.H * achLabel.Box.Pivot.Y;
            float low = laid.Corners.Min(c => c.Y), top = laid.Corners.Max(c => c.Y);
            trophy = Maths.Round((low + top) / 2 / unit + foot - TAG_ICON / 2f);
            high = top / unit + foot;
        }
        achIcon.Box.Place = new(0, trophy);
        achTag.Size = new(achLabel.PreferredWidth + TAG_GAP + TAG_ICON, Math.Max(high, TAG_ICON));
    }

    /// <summary>Handles the keys and the mouse while the shelf of achievements is open.</summary>
    void UpdateShelf(bool back)
    {
        bool up = GameInput.MenuHeld(GameInput.Command.Up), down = GameInput.MenuHeld(GameInput.Command.Down);
        int steps = 0;
        if (GameInput.MenuPressed(GameInput.Command.Up)) steps++;
        if (GameInput.MenuPressed(GameInput.Command.Down)) steps--;
        if (shelfRepeat.Steps(up || down, pressed: steps != 0)) steps += up ? 1 : -1;
        var mouse = Pointer;
        if (mouse != null && Math.Abs(mouse.Wheel.Y) > 0.01f) steps += Math.Sign(mouse.Wheel.Y);
        if (steps != 0) AchievementToast.ScrollShelf(steps);
        mouseWas = MousePos();

        bool clicked = mouse is { Left.Down: true }, enter = GameInput.MenuEnter(held: false);
        bool done = back || clicked || enter || GameInput.MenuPressed(GameInput.Command.Action)
            || GameInput.MenuPressed(GameInput.Command.Left) || GameInput.MenuPressed(GameInput.Command.Right);
        if (!done) return;
        MenuMelody.Next();
        AchievementToast.HideShelf();
    }
}
