using System.Globalization;
using System.Reflection;

namespace Tarnwel;

// The rows of a page, one for each value that people may change.
public sealed partial class SettingsMenu
{
    const string UNDO_TIP = "Отменить редактирование — вернуть значение, с которым игра запустилась";

    /// <summary>
    /// For each field that a row of the page edits as a single number: gives it a new value, which the row shows at once.
    /// </summary>
    readonly Dictionary<FieldInfo, Action<float>> rowApply = [];

    /// <summary>The row, or the head of the rows, with which a field of the page is edited.</summary>
    readonly Dictionary<FieldInfo, UiObject> rowOf = [];

    /// <summary>
    /// Builds what edits a field, from y down, and returns where it ends. The three objects hold the live value, the built-in
    /// one, and that from before the first look into the settings.
    /// </summary>
    public float ParamRow(
        UiObject parent, FieldInfo f, ParamAttribute p, object values, object defaults, object launched, float y)
    {
        if (Ladder.Is(f)) return LadderRow(parent, f, p, values, defaults, launched, y);
        if (CreatureList.Is(f)) return CreatureListRows(parent, f, p, values, defaults, launched, y);
        if (RangePair.ToOf(f) is { } to) return RangeRow(parent, f, to, p, values, defaults, launched, y);
        return new NumberRow(this, f, p, values, (float)f.GetValue(defaults), (float)f.GetValue(launched)).Build(parent, y);
    }

    /// <summary>Writes a number with at most three decimals.</summary>
    public static string Fmt(float v)
    {
        float whole = Maths.Round(v);
        if (Maths.Near(whole, v)) return whole.ToString("0", CultureInfo.InvariantCulture);
        return v.ToString("0.###", CultureInfo.InvariantCulture);
    }

    /// <summary>A value in words: its option, its colour or its number.</summary>
    public static string Choice(ParamAttribute p, float v)
    {
        if (p.IsColor) return ColorField.Hex(ColorField.ToColor(v));
        return p.Options == null ? Fmt(v) : p.Options[Math.Clamp(Maths.RoundInt(v), 0, p.Options.Length - 1)];
    }

    /// <summary>Returns a value one step up or down, counted from the nearest whole step.</summary>
    static float Stepped(ParamAttribute p, float v, int direction) => p.Step * Maths.Round(v / p.Step) + p.Step * direction;

    /// <summary>Takes over a typed number. If the text isn't a number, the box shows the present value again.</summary>
    static void Take(TextField box, string text, float present, Action<float> set)
    {
        // A box that was only visited hands back the digits that it shows, which can be fewer than the value has.
        if (text == Fmt(present)) return;
        bool read = float.TryParse(text.Replace(',', '.'), NumberStyles.Float, CultureInfo.InvariantCulture, out float v);
        if (read && float.IsFinite(v)) set(v);
        else box.SetSilently(Fmt(present));
    }

    /// <summary>Adds the button that puts back the value from before the first look into the settings.</summary>
    UiObject UndoButton(UiObject row, Action undo)
    {
        var button = SmallButton(row, "↺", undo);
        At(button, geo.CtlAnchor, geo.CtlAnchor, new(geo.ResetX, geo.ResetY), new(28, 26));
        button.Add<HoverTip>().Init(UNDO_TIP, Hint);
        return button;
    }

    /// <summary>Writes a text smaller until it fits into a width, as long as it can be read.</summary>
    static void Shrink(Label label, float width)
    {
        const int LEAST_FONT = 7;
        while (label.FontSize > LEAST_FONT && label.PreferredWidth > width) label.FontSize--;
    }

    void UnitLabel(UiObject row, string unit, Vector2 pivot, float x)
    {
        if (string.IsNullOrEmpty(unit)) return;
        var label = Label(row, unit, 12, MUTED, TextAlign.Left);
        At(label, geo.CtlAnchor, pivot, new(x, geo.CtlY), new(geo.UnitW, 20));
        Shrink(label, geo.UnitW);
    }

    /// <summary>
    /// Writes a value into the live configuration. If several biomes or walkers share it, all of them get it. One that is too
    /// small to work is raised.
    /// </summary>
    static void Write(FieldInfo f, object values, float v)
    {
        f.SetValue(values, v);
        BiomeSectionAttribute.Spread(GameConfig.I, f, v);
        GameConfig.RaiseToLeast(GameConfig.I);
    }

    /// <summary>
    /// Call this when a value was edited: it is saved soon, and everything that depends on it is updated. The guest of a network
    /// game gets the host's value back, and his page is built again once he lets go of the row.
    /// </summary>
    void Edited()
    {
        if (GameConfig.DropGuestEdits())
        {
            builtLook = default;
            if (!ToastUp) Notify("В гостях действуют настройки хозяина, иначе миры разойдутся.", Tone.Warn);
        }
        dirty = true;
        RefreshPageMarks();
        RefreshNotes();
        RefreshGate();
    }
}
