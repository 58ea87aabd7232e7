namespace Tarnwel;

// An arrow in the lower left corner of the main page tells of a newer version and opens the game's page.
public sealed partial class ReleaseMenu
{
    /// <summary>Pixels between the arrow and the version's number below it, and that number's height in font sizes.</summary>
    const float UPD_GAP = 6, UPD_LINE = 1.3f;

    /// <summary>
    /// Menu pixels by which the arrow goes down in a dip, the seconds of one dip, and the seconds after which it dips twice
    /// again.
    /// </summary>
    const float UPD_RISE = 3, UPD_DIP = 0.4f, UPD_PERIOD = 2;

    /// <summary>The tag: a tray with the arrow in it.</summary>
    UiObject updRt;

    /// <summary>Pictures of the tray and of the arrow.</summary>
    Image updIcon, updArrow;

    /// <summary>Whether the mouse button, still held, went down on the arrow.</summary>
    bool updHeld;

    /// <summary>Whether the mouse button was held in the last frame.</summary>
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

    /// <summary>Updates the arrow; returns true if it handled the mouse.</summary>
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
        float numberHeight = Math.Max(1, GameConfig.I.game.versionFont) * UPD_LINE;
        updRt.Place = new(TAG_MARGIN, Maths.Round(numberHeight + TAG_MARGIN + UPD_GAP));
        float t = (float)(Time.RealNow % UPD_PERIOD);
        float dip = t < 2 * UPD_DIP ? UPD_RISE * Maths.Sin(MathF.PI * (t % UPD_DIP) / UPD_DIP) : 0;
        updArrow.Box.Place = new(0, -dip * px);
    }

    /// <summary>
    /// Follows a click on the tag, which opens the game's page. Returns true from the press on the tag until its release, that
    /// frame included.
    /// </summary>
    bool PressUpdTag(bool hovered)
    {
        bool down = Pointer is { Left.Held: true }, begins = down && !updWasDown && hovered;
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
