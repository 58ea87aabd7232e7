/*
 * Repaints the rows of the current page from the values in ReleaseMode, so that a changed setting
 * shows at the next painting without being told to the row. PaintRows hands each item to PaintRow,
 * which sets what they share and then branches by kind. The difficulty's row leaves the drawing to
 * diffPlate.
 */
namespace Tarnwel;

// How the main page and the settings look in this frame.
public sealed partial class ReleaseMenu
{
    const float LOCKED_ALPHA = 0.35f;

    void PaintPointer()
    {
        if (GameConfig.I.game.menuCursorOn > 0.5f && !(World.I.Lives() && World.I.SettingsOpen))
            MenuCursor.Show(cursorHot, WHITE, ACCENT, PLATE);
        else MenuCursor.Hide();
    }

    void PaintRows()
    {
        var rows = PageItems;
        Trails(rows, sel);
        for (int i = 0; i < rows.Count; i++) PaintRow(rows[i], i == sel);
    }

    void PaintRow(Item item, bool chosen)
    {
        item.Plate.Sprite = PlateSprite(item.Size.W, item.Size.H, chosen);
        item.Icon.Color = chosen ? WHITE : DIM;
        Fade(item, Locked(item));
        var ink = chosen ? ACCENT : WHITE;
        switch (item.Kind)
        {
            case Kind.Screen or Kind.VSync:
                item.Toggle.Sprite = IsOn(item) ? pillOn : pillOff;
                break;
            case Kind.Sound or Kind.Music:
                // Only the sound's icon changes when its volume is down to 0; the music keeps its
                // own.
                if (item.Kind == Kind.Sound)
                    item.Icon.Sprite = Tex.One(ReleaseMode.Sfx <= 0.001f ? "ui_menu_sound_off" : "ui_menu_sound");
                PaintLevel(item, ink);
                break;
            case Kind.Scale:
                for (int i = 0; i < item.Steps.Length; i++) item.Steps[i].Color = i == ReleaseMode.Scale ? ink : Unselected;
                break;
            case Kind.Difficulty:
                diffPlate.Unit = px;
                diffPlate.Paint(chosen);
                break;
        }
    }

    void PaintLevel(Item item, Color ink)
    {
        // With level 3 and the pointer on 6, bars 0 to 2 get ink, 3 to 5 HOLE_HOVER and the rest
        // Unselected. −1 turns the preview off.
        int level = Level(item), pointed = item == hoverBar && dragging == null ? hoverLevel : -1;
        for (int i = 0; i < SQUARES; i++) item.Squares[i].Color = i < level ? ink : i < pointed ? HOLE_HOVER : Unselected;
    }

    static void Fade(Item item, bool locked)
    {
        // The group is added when an item is first locked, and stays with alpha 1 after that.
        if (item.Fade == null && !locked) return;
        item.Fade ??= item.Rect.Add<UiGroup>();
        item.Fade.Alpha = locked ? LOCKED_ALPHA : 1;
    }
}
