using System.Reflection;

namespace Tarnwel;

// Rows that choose creatures.
public sealed partial class SettingsMenu
{
    /// <summary>
    /// Adds the rows of a list of creatures: one for each, and one more to add another. The parameters are those of
    /// <see cref="ParamRow"/>.
    /// </summary>
    float CreatureListRows(
        UiObject parent, FieldInfo f, ParamAttribute p, object values, object defaults, object launched, float y)
    {
        float[] usual = (float[])f.GetValue(defaults), atLaunch = (float[])f.GetValue(launched);
        return new CreatureListEdit(this, f, p, values, usual, atLaunch).Build(parent, y);
    }

    /// <summary>Adds a button that chooses a creature; returns what brings the button up to date.</summary>
    /// <param name="none">Whether "nobody" can be chosen, too.</param>
    /// <param name="taken">Returns the creatures that can't be chosen.</param>
    Action CreaturePick(UiObject row, RowGeo rg, Func<float> get, Action<float> set, bool none, Func<HashSet<int>> taken)
    {
        const float ICON = 20, ICON_X = 18, TEXT_X = 36;
        UiObject button = null;
        button = SmallButton(row, "", () => CreaturePalette(button, Maths.RoundInt(get()), none, taken?.Invoke(), n => set(n)));
        button.Name = "creature";
        At(button, rg.CtlAnchor, rg.CtlAnchor, new(rg.CtlX, rg.CtlY), new(rg.CtlW, 26));
        var caption = Caption(button);
        caption.Align = TextAlign.Left;
        caption.Box.OffsetMin = new(TEXT_X, 0);
        var pic = CreaturePicker.Picture(button, "pic");
        var nobody = CreaturePicker.Glyph(button, CreaturePicker.ICON_NOBODY, 13);
        At(nobody, LEFT, MIDDLE, new(ICON_X, 0), new(ICON));
        Refresh();
        return Refresh;

        void Refresh()
        {
            var card = Bestiary.Of(get());
            caption.Text = Bestiary.TitleOf(get()) + "  ▾";
            nobody.Enabled = card == null;
            CreaturePicker.FitPicture(pic, card, ICON, LEFT, new(ICON_X, 0));
        }
    }

    /// <summary>Opens the palette of creatures below the button that was clicked.</summary>
    /// <param name="current">Number of the creature that is chosen now: 0 for nobody, −1 if nothing is chosen yet.</param>
    void CreaturePalette(UiObject under, int current, bool none, HashSet<int> taken, Action<int> pick)
    {
        CloseOptionList();
        optShade = CreaturePicker.Open(root, under, current, none, taken, pick);
    }
}
