namespace Tarnwel;

// How the main page and the settings look in this frame.
public sealed partial class ReleaseMenu
{
    const float LOCKED_ALPHA = 0.35f;

    void PaintPointer()
    {
        if (GameConfig.I is { game.menuCursorOn: > 0.5f } && !(World.I.Lives() && World.I.MenuOpen))
            MenuCursor.Show(cursorHot, WHITE, ACCENT, PLATE);
        else MenuCursor.Hide();
    }

    void PaintRows()
    {
        var rows = PageItems;
        Trails(rows, sel);
        for (int i = 0; i < rows.Count; i++) PaintRow(rows[i], i == sel);
    }

    void PaintRow(Item it, bool chosen)
    {
        it.Plate.Sprite = PlateSprite(it.Size.W, it.Size.H, chosen);
        it.Icon.Color = chosen ? WHITE : DIM;
        Fade(it, Locked(it));
        var ink = chosen ? ACCENT : WHITE;
        switch (it.Kind)
        {
            case Kind.Screen or Kind.VSync:
                it.Toggle.Sprite = IsOn(it) ? pillOn : pillOff;
                break;
            case Kind.Sound or Kind.Music:
                if (it.Kind == Kind.Sound) it.Icon.Sprite = Tex.One(ReleaseMode.Sfx <= 0.001f ? "ui_menu_sound_off" : "ui_menu_sound");
                PaintLevel(it, ink);
                break;
            case Kind.Scale:
                for (int i = 0; i < it.Steps.Length; i++) it.Steps[i].Color = i == ReleaseMode.Scale ? ink : Unselected;
                break;
            case Kind.Difficulty:
                diffPlate.Unit = px;
                diffPlate.Paint(chosen);
                break;
        }
    }

    void PaintLevel(Item it, Color ink)
    {
        int level = Level(it), pointed = it == hoverBar && dragging == null ? hoverLevel : -1;
        for (int i = 0; i < SQUARES; i++) it.Squares[i].Color = i < level ? ink : i < pointed ? HOLE_HOVER : Unselected;
    }

    static void Fade(Item it, bool locked)
    {
        if (it.Fade == null && !locked) return;
        it.Fade ??= it.Rect.Add<UiGroup>();
        it.Fade.Alpha = locked ? LOCKED_ALPHA : 1;
    }
}
