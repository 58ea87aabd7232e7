using static Tarnwel.SettingsMenu;

namespace Tarnwel;

// The buttons below the stage.
public sealed partial class UnitForge
{
    /// <summary>Letters of the icon font.</summary>
    const string SAVE_ICON = "\uE14D", UNDO_ICON = "\uE148", DROP_ICON = "\uE1B2";

    /// <summary>Canvas units from the page's top down to the buttons, and the buttons' height.</summary>
    const float SAVE_Y = 528, SAVE_H = 34;

    Image saveFace;
    Label saveLabel, saveIcon;

    /// <summary>Tells why no part can be moved while two play over the network.</summary>
    Label fixedNote;

    void BuildButtons()
    {
        var save = SmallButton(host, "Сохранить", () =>
        {
            Flush();
            Sfx.Ui("ui_save");
        });
        At(save, TOP_RIGHT, TOP_LEFT, new(-380, -SAVE_Y), new(150, SAVE_H));
        save.Add<QuietClick>();
        (saveFace, saveLabel) = (save.Get<Image>(), Caption(save));
        saveLabel.Box.OffsetMin += new Vector2(20, 0);
        saveIcon = Put(Glyph(save, SAVE_ICON, 15, TEXT), LEFT, 12, 0, 18, 30);
        CenterCaps(saveLabel);
        IconKey(UNDO_ICON, "Отменить изменения в этой сессии", UndoUnit, -227);
        IconKey(DROP_ICON, "Сбросить юнита", DropUnit, -190);

        fixedNote = PlainText(host, "В игре вдвоём части не двигаются, иначе миры разойдутся.", 12, MUTED, TextAlign.TopLeft);
        fixedNote.Wraps = true;
        At(fixedNote, TOP_RIGHT, TOP_LEFT, new(-380, -SAVE_Y - SAVE_H - 8), new(224, SAVE_H));
    }

    /// <param name="x">Canvas units from the page's right edge to the button's left one; negative inside the page.</param>
    void IconKey(string icon, string tip, Action act, float x)
    {
        var key = SmallButton(host, icon, act);
        At(key, TOP_RIGHT, TOP_LEFT, new(x, -SAVE_Y), new(SAVE_H, SAVE_H));
        (Caption(key).Font, Caption(key).FontSize) = (Fonts.Icons, 16);
        Tip(key, tip);
    }
}
