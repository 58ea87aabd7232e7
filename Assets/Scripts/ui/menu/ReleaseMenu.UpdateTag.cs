namespace Tarnwel;

// An arrow in the lower left corner of the main page tells of a newer version and opens the game's page.
public sealed partial class ReleaseMenu
{
    const float UPD_GAP = 6, UPD_LINE = 1.3f, UPD_RISE = 3, UPD_PERIOD = 2, UPD_DIP = 0.4f;

    UiObject updRt;
    Image updIcon, updArrow;

    /// <summary>The press that runs began here.</summary>
    bool updHeld;
    bool updWasDown;

    void BuildUpdTag()
    {
        updRt = new("update", Root) { AnchorMin = default, AnchorMax = default, Pivot = default };
        updIcon = updRt.Add<Image>();
        (updIcon.Sprite, updIcon.CatchesPointer) = (Tex.One("ui_menu_update_tray"), false);
        updArrow = NewImage(updRt, "arrow", DIM, Tex.One("ui_menu_update_arrow"));
        updArrow.Box.Stretch();
        updRt.Active = false;
    }

    /// <summary>True when it took the pointer.</summary>
    bool UpdTagTick()
    {
        updRt.Active = page == Page.Main && UpdateCheck.Available;
        if (!updRt.Active) return updHeld = updWasDown = false;
        PlaceUpdTag();
        bool hovered = updRt.Contains(MousePos()), taken = PressUpdTag(hovered);
        cursorHot |= hovered;
        updIcon.Color = updArrow.Color = updHeld ? ACCENT : hovered ? WHITE : DIM;
        return taken;
    }

    void PlaceUpdTag()
    {
        if (updIcon.Sprite.Lives()) updRt.Size = updIcon.Sprite.Rect.Size * px;
        float build = Math.Max(1, GameConfig.I?.game.versionFont ?? 1) * UPD_LINE;
        updRt.Place = new(TAG_MARGIN, Maths.Round(build + TAG_MARGIN + UPD_GAP));
        float t = (float)(Time.RealNow % UPD_PERIOD);
        float dip = t < 2 * UPD_DIP ? UPD_RISE * Maths.Sin(MathF.PI * (t % UPD_DIP) / UPD_DIP) : 0;
        updArrow.Box.Place = new(0, -dip * px);
    }

    bool PressUpdTag(bool hovered)
    {
        bool down = GameInput.MenuMouse is { Left.Held: true }, begins = down && !updWasDown && hovered;
        updWasDown = down;
        if (begins)
        {
            (updHeld, mouseWas) = (true, MousePos());
            return true;
        }
        if (down || !updHeld) return updHeld;
        updHeld = false;
        if (hovered) OpenGamePage();
        return true;
    }

    static void OpenGamePage()
    {
        MenuMelody.Next();
        Desktop.OpenUrl(GameConfig.I.game.gamePage);
    }
}
