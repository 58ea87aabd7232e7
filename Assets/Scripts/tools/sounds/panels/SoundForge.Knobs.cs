using System.Globalization;

namespace Tarnwel;

// The knobs of a row's accepted variant, below the row. The playlist uses them for its sounds too.
public sealed partial class SoundForge
{
    /// <summary>Height of the panel, and the width that the switches of the pitch walk take from it.</summary>
    const float KNOBS_H = 128, WALK_W = 112;

    /// <summary>Space above the first knob, the distance to the next, and the greatest width of a column.</summary>
    const float KNOB_TOP = 30, KNOB_ROW = 22, KNOB_COL = 330;

    const string LOOP_NOTE = "   у петли нет нарастания и затухания";

    /// <summary>
    /// Real seconds from a change until the sound is rendered: while a knob turns, SOON if the sound plays, else LATER; AT_ONCE
    /// after any other change.
    /// </summary>
    const double SOON = 0.12, LATER = 0.35, AT_ONCE = 0.05;

    /// <summary>Id of the sound in whose row the knobs are open; null for none.</summary>
    string knobsOpen;

    /// <summary>Key of the variant that was last clicked for its knobs; null before the first.</summary>
    string knobsClicked;

    /// <summary>Whether knobsOpen's knobs are on the page: false while their row is in a folded group or filtered out.</summary>
    bool knobsShown;

    /// <summary>
    /// All knobs that were built, with the texts of their values, by the key of the variant or of the playlist's sound.
    /// </summary>
    readonly Dictionary<string, List<(Slider Slider, Label Value)>> knobSliders = [];

    /// <summary>Adds the knobs below a sound's row; returns the y below them.</summary>
    float KnobPanel(UiObject parent, Entry sound, float y)
    {
        int variant = ChosenVariant(sound);
        if (variant == 0)
        {
            knobsOpen = null;
            return y;
        }
        knobsShown = true;
        string key = Key(sound, variant);
        var panel = SettingsMenu.Panel(parent, "knobs", KNOB_TAB);
        SettingsMenu.Fill(panel, TOP_LEFT, Vector2.One, new(36, y - KNOBS_H), new(-24, y));
        string title = $"Звучание — «{Item(sound.names, variant, missing: "")}»" + (sound.loop ? LOOP_NOTE : "");
        Put(Text(panel, title, size: 12, SettingsMenu.ACCENT, TextAlign.Left), x: 10, y: -4, w: 560, h: 20);
        KnobTool(panel, ICON_ZERO, "обнулить ручки", () => AskKnobs(sound, zero: true), slot: 0);
        KnobTool(panel, ICON_BACK, "вернуть как в игре", () => AskKnobs(sound, zero: false), slot: 1);
        KnobTool(panel, ICON_COPY, "скопировать числа", () => CopyKnobs(sound), slot: 2);
        WalkControls(panel, sound);
        const string TRIM_TIP = "обрезка записи: двигать границы";
        const string SCISSORS_TIP = "подрезать запись Sonniss: выбрать начало и конец самому";
        if (trims.ContainsKey(key)) KnobTool(panel, ICON_SCISSORS, TRIM_TIP, () => OpenTrim(key), slot: 3);
        else if (KindOf(sound, variant) == "sonniss" || SoundLive.Clip(key) != null)
            KnobTool(panel, ICON_SCISSORS, SCISSORS_TIP, () => ScissorsTrim(sound, variant), slot: 3);
        KnobGrid(panel, panel.Rect.W - WALK_W, key, sound.loop, (i, value) => TurnKnob(sound, key, i, value));
        PaintKnobs(key);
        return y - KNOBS_H - 6;
    }

    /// <summary>Adds a small button at the panel's upper right; slot 0 is the rightmost.</summary>
    void KnobTool(UiObject panel, string icon, string tip, Action click, int slot) =>
        Tip(Put(IconButton(panel, icon, size: 12, click), TOP_RIGHT, -8 - 26 * slot, y: -4, w: 22, h: 20), tip);

    /// <summary>Adds two columns of sliders in the left part of a panel.</summary>
    /// <param name="turn">Gets the index of the knob in KNOB_DEFS, and its new value.</param>
    void KnobGrid(UiObject panel, float width, string key, bool loop, Action<int, int> turn)
    {
        const float TITLE_W = 100, VALUE_W = 52;
        float column = Math.Min(KNOB_COL, (width - 10) / 2), track = column - TITLE_W - VALUE_W - 16;
        var built = knobSliders[key] = [];
        int perColumn = (KNOB_DEFS.Length + 1) / 2;
        for (int i = 0; i < KNOB_DEFS.Length; i++)
        {
            var (def, index) = (KNOB_DEFS[i], i);
            bool works = !(def.Fade && loop);
            float x = 10 + column * (i / perColumn), y = -KNOB_TOP - KNOB_ROW * (i % perColumn);
            var title = Text(panel, def.Title, size: 11, works ? SettingsMenu.MUTED : SettingsMenu.LINE, TextAlign.Left);
            Put(title, x, y, TITLE_W - 4, h: 22);
            title.CatchesPointer = true;
            Tip(title.Box, KNOB_TIPS[i]);

            var slider = menu.MakeSlider(panel, def.Min, def.Max, def.Get(KnobsOf(key)), tall: 0.5f);
            SettingsMenu.At(slider, TOP_LEFT, LEFT, new(x + TITLE_W, y - 11), new(track, 8));
            (slider.WholeNumbers, slider.Interactable) = (true, works);
            if (works)
            {
                slider.Object.Add<WheelStep>().Init(by => slider.Value += by);
                slider.Object.GetOrAdd<PointerUpAction>().act += () => ReplayKnob(key);
                SettingsMenu.ResetOnDoubleClick(slider, () => slider.Value = def.Get(SoundShape.Knobs.Neutral));
            }
            slider.Changed += value => turn(index, Maths.RoundInt(value));
            var shown = Text(panel, "", size: 11, SettingsMenu.MUTED, TextAlign.Left);
            built.Add((slider, Put(shown, x + TITLE_W + track + 8, y, VALUE_W, h: 22)));
        }
    }

    void PaintKnobs(string key)
    {
        if (!knobSliders.TryGetValue(key, out var built)) return;
        SoundShape.Knobs now = KnobsOf(key), baked = BakedOf(key), neutral = SoundShape.Knobs.Neutral;
        for (int i = 0; i < built.Count; i++)
        {
            var (slider, shown) = built[i];
            if (!shown.Lives()) return;
            var def = KNOB_DEFS[i];
            int value = def.Get(now);
            if (Maths.RoundInt(slider.Value) != value) slider.SetSilently(value);
            bool changed = value != def.Get(neutral);
            shown.Text = Shown(def, value);
            shown.Color = value != def.Get(baked) ? MARK_PENDING : changed ? SettingsMenu.ACCENT : SettingsMenu.MUTED;
            SettingsMenu.PaintKnob(slider, changed);
        }
    }

    static string Shown(KnobDef def, int value)
    {
        string sign = value > 0 && def.Min < 0 ? "+" : "";
        string number = def.Fade ? (value / 100f).ToString("0.00", CultureInfo.InvariantCulture) : sign + value;
        return def.Unit == null ? number : $"{number} {def.Unit}";
    }

    void TurnKnob(Entry sound, string key, int index, int value)
    {
        SetKnobs(key, KNOB_DEFS[index].Set(KnobsOf(key), value));
        PaintShape(sound, key);
        saveAt = Time.RealNow + KNOB_SAVE;
        RenderSoon(key);
    }

    /// <summary>Updates all that shows whether a sound's knobs were turned.</summary>
    void PaintShape(Entry sound, string key)
    {
        PaintKnobs(key);
        Paint(key);
        PaintKnobButton(sound);
    }

    /// <summary>Has the sound rendered with its new knobs as soon as the hand rests.</summary>
    void RenderSoon(string key) =>
        (shapeRenderKey, shapeRenderAt) = (key, Time.RealNow + (key == playing && voice.Playing ? SOON : LATER));

    void RenderNow(string key) => (shapeRenderKey, shapeRenderAt) = (key, Time.RealNow + AT_ONCE);

    /// <summary>Lets the whole sound be heard with its new knobs.</summary>
    void ReplayKnob(string key)
    {
        // A key may have closed the window while the slider was held.
        if (!menu.IsOpen) return;
        RenderNow(key);
        shapeForce = true;
    }

    void CopyKnobs(Entry sound)
    {
        int variant = ChosenVariant(sound);
        if (variant == 0) return;
        var knobs = KnobsOf(Key(sound, variant));
        string text = $"{sound.title}, место {variant}: " + string.Join(", ", KNOB_DEFS.Select(d => $"{d.Title} {d.Get(knobs)}"));
        Desktop.Clipboard = text;
        menu.Notify("Скопировано: " + text, SettingsMenu.Tone.Good);
    }

    /// <summary>Asks whether to turn a sound's knobs back: all to zero, or to how the game has them.</summary>
    void AskKnobs(Entry sound, bool zero)
    {
        int variant = ChosenVariant(sound);
        if (variant == 0) return;
        string key = Key(sound, variant);
        SoundShape.Knobs target = zero ? SoundShape.Knobs.Neutral : BakedOf(key), now = KnobsOf(key);
        if (now.Same(target)) return;
        var moved = KNOB_DEFS.Where(knob => knob.Get(now) != knob.Get(SoundShape.Knobs.Neutral));
        var turned = moved.Select(knob => $"{knob.Title} {knob.Get(now)}").ToList();
        string text = zero ? "Все ручки встанут в ноль." : "Ручки встанут так, как они впечены в игру.";
        if (turned.Count > 0) text += $" Сейчас: {string.Join(", ", turned)}.";
        menu.Ask(zero ? "Обнулить ручки?" : "Вернуть как в игре?", text, zero ? "Обнулить" : "Вернуть", ICON_BACK,
            SettingsMenu.Tone.Warn, () =>
        {
            SetKnobs(key, target);
            PaintShape(sound, key);
            Save();
            RenderNow(key);
        });
    }

    /// <summary>Opens or shuts a variant's knobs. Only an accepted variant has them, so the variant is accepted first.</summary>
    void OpenKnobsFor(Entry sound, string key)
    {
        // The variant itself may play on while its knobs open.
        if (playing == key) StopPreview();
        else Silence();
        bool open = knobsOpen == sound.id && key == Key(sound, ChosenVariant(sound));
        knobsClicked = key;
        if (marks[key] != OK) Toggle(sound, key, OK);
        ShowKnobs(open ? null : sound.id);
    }

    void ToggleKnobs(Entry sound)
    {
        if (knobsOpen == sound.id) ShowKnobs(null);
        else if (ChosenVariant(sound) > 0) ShowKnobs(sound.id);
        else Toast("Ручки — у выбранного варианта: сначала поставьте галочку");
    }

    /// <summary>Opens the knobs in a sound's row, and closes all others; null only closes them.</summary>
    void ShowKnobs(string id)
    {
        (knobsOpen, revealKnobs, playlistKnobs) = (id, id, -1);
        Relayout?.Invoke();
    }

    void PaintKnobButton(Entry sound)
    {
        if (RowOf(sound) is not { } row) return;
        int variant = ChosenVariant(sound);
        string key = Key(sound, variant);
        var ink = variant > 0 ? SettingsMenu.TEXT : SettingsMenu.LINE;
        if (variant > 0 && !KnobsOf(key).IsNeutral || knobsOpen == sound.id) ink = SettingsMenu.ACCENT;
        if (variant > 0 && ShapeMoved(key)) ink = MARK_PENDING;
        CaptionOf(row.KnobButton).Color = ink;
    }
}
