using Command = Tarnwel.GameInput.Command;

namespace Tarnwel;

// Scrolls the list so that the picked row is in view, and by the mouse wheel. The row under the pointer shows its plus button.
public sealed partial class LauncherMenu
{
    /// <summary>Canvas units: room above and below the picked row, a notch of the wheel, the thumb's width and least height.</summary>
    const float ROOM = 66, WHEEL_STEP = 66, THUMB_W = 3, LEAST_THUMB = 16;

    /// <summary>Rates per second at which the list and the highlight follow.</summary>
    const float LIST_RATE = 18, BAR_RATE = 30;

    /// <summary>Pixels that the mouse must move to count as being used, in however many frames.</summary>
    const float MOUSE_MOVED = 2;

    /// <summary>Canvas units down from the list's top: how far it is scrolled, how far it should be, and where the highlight is.</summary>
    float scroll, scrollTo, barY;

    /// <summary>Whether the mouse was used later than the keys, so that it shows where the plus button is.</summary>
    bool byMouse;

    /// <summary>Where the mouse was when it last counted as being used.</summary>
    Vector2 mouseWas;

    float MostScroll => Math.Max(0, content.Rect.H - view.Rect.H);

    /// <summary>Scrolls the list so far that the picked row is in view.</summary>
    /// <param name="jump">Whether it goes there at once instead of gliding.</param>
    void Follow(bool jump)
    {
        float least = Picked.top + Picked.Height + ROOM - view.Rect.H, most = Picked.top - ROOM;
        scrollTo = Math.Clamp(Math.Min(Math.Max(scrollTo, least), most), 0, MostScroll);
        if (jump) (scroll, barY) = (scrollTo, Picked.top);
    }

    void Scroll(float dt)
    {
        float wheel = GameInput.MenuMouse?.Wheel.Y ?? 0;
        if (Math.Abs(wheel) > 0.01f) scrollTo = Math.Clamp(scrollTo - Math.Sign(wheel) * WHEEL_STEP, 0, MostScroll);
        scroll = Maths.Lerp(scroll, scrollTo, Ease.Approach(LIST_RATE * dt));
        content.Place = new(0, scroll);

        barY = Maths.Lerp(barY, Picked.top, Ease.Approach(BAR_RATE * dt));
        (bar.Active, bar.Place, bar.Size) = (tool == NO_TOOL, new(0, -barY), new(W, Picked.Height));

        thumb.Active = MostScroll > 0.5f;
        if (!thumb.Active) return;
        float room = view.Rect.H, height = Math.Max(LEAST_THUMB, room * room / content.Rect.H);
        thumb.Size = new(THUMB_W, height);
        thumb.Place = new(-THUMB_W, -HEAD - (room - height) * Maths.Clamp01(scroll / Math.Max(1, MostScroll)));
    }

    void PaintTools()
    {
        for (int i = 0; i < tools.Length; i++)
            tools[i].Color = i == tool ? SettingsMenu.ACCENT.WithAlpha(0.45f) : SettingsMenu.PANEL2;
    }

    void PaintPluses()
    {
        var mouse = GameInput.MenuMouse?.Position ?? mouseWas;
        if (Vector2.Distance(mouse, mouseWas) > MOUSE_MOVED) (byMouse, mouseWas) = (true, mouse);
        byMouse &= !(Held(Command.Up) || Held(Command.Down) || Held(Command.Left) || Held(Command.Right));
        foreach (var row in shown)
        {
            if (row.kind != Kind.Key) continue;
            bool pointed = byMouse ? view.Contains(mouse) && row.box.Contains(mouse) : row == Picked && tool == NO_TOOL;
            bool lit = pointed && (byMouse ? row.plusBox.Contains(mouse) : onPlus);
            row.plusBox.Active = pointed;
            row.sub.Enabled = pointed || full || row.HasValue;
            if (!row.HasValue) row.sub.Color = row == Picked ? SettingsMenu.TEXT : SettingsMenu.MUTED;

            // The outline is made of copies behind the button. A button that shows it needs a solid face to cover their middle.
            row.plusLight.Enabled = lit;
            row.plusBox.Get<Image>().Color = lit ? SettingsMenu.PANEL2 : INVISIBLE;
        }
    }
}
