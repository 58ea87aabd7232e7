/*
 * Edits the pitch walk of one sound, the one in walkE. OpenWalk sets that entry, builds the popup
 * if none is alive, brings it to the front and paints it; CloseWalk only hides it, so the same
 * controls serve the next sound. While building, each control adds an action to walkPaint that
 * reads the settings through WalkOf, and PaintWalk runs them all. Changes go the other way through
 * ChangeWalk, after which the controls affected are painted again.
 */
using System.Globalization;

namespace Tarnwel;

// The popup with all numbers of a pitch walk: how a sound's pitch changes from one repeat to the next.
public sealed partial class SoundForge
{
    /// <summary>Steps of a slider for one unit of its number.</summary>
    const float WALK_TENTHS = 10;

    /// <summary>The popup, and the dark sheet behind it that closes it when clicked.</summary>
    UiObject walkPanel, walkShade;
    /// <summary>
    /// Set by BuildWalk, so they are usable only once the popup has been built.
    /// </summary>
    Label walkTitle, walkNote, previewIcon;

    /// <summary>Actions that bring the popup's controls up to date.</summary>
    readonly List<Action> walkPaint = [];

    void OpenWalk(Entry sound)
    {
        // Comes before the painting, because the paint actions and the controls' handlers look up
        // walkE when they run, not when they are built.
        walkE = sound;
        StopPreview();
        if (!walkPanel.Lives()) BuildWalk();
        // The shade goes first, so that the panel ends up in front of it.
        foreach (var part in new[] { walkShade, walkPanel })
        {
            part.Active = true;
            ToFront(part);
        }
        walkTitle.Text = "Смена высоты — " + sound.title;
        PaintWalk();
    }

    void CloseWalk()
    {
        StopPreview();
        Show(walkShade, shown: false);
        Show(walkPanel, shown: false);
    }

    void PaintWalk()
    {
        foreach (var paint in walkPaint) paint();
    }

    /// <summary>
    /// Makes a popup in the middle of the screen, and a shade behind it that closes it when clicked. veil: the shade's
    /// opacity.
    /// </summary>
    (UiObject shade, UiObject panel) Popup(string name, float width, float height, float veil, Action close)
    {
        var shade = Cover(SettingsMenu.Panel(menu.Overlay, name + "Shade", new(0.01f, 0.015f, 0.02f, veil)));
        shade.Add<ShadeClose>().Init(close);
        var panel = Put(SettingsMenu.Panel(menu.Overlay, name, MENU_COLOR), MIDDLE, x: 0, y: 0, width, height);
        panel.Add<EatClicks>();
        Frame(panel);
        return (shade, panel);
    }

    void BuildWalk()
    {
        // Actions left from an earlier popup would still paint its dead controls.
        walkPaint.Clear();
        (walkShade, walkPanel) = Popup("walk", width: 420, height: 270, veil: 0.85f, CloseWalk);
        walkTitle = Put(Text(walkPanel, "", size: 14, SettingsMenu.TEXT, TextAlign.TopLeft), x: 16, y: -12, w: 388, h: 20);
        // Slider ends are tenths: 0 to 30 gives steps from 0.0 to 3.0. The gap below runs from 1
        // to 100, thus from 0.1 to 10.0 seconds, and can't be set to zero here.
        WalkSlider(y: -48, "Шаг, полутонов", c => c.step, (c, value) => c.step = value, min: 0, max: 30, "пт");
        BuildDirection();
        BuildRandom();
        WalkSlider(y: -146, "Шаг рандома", c => c.randStep, (c, value) => c.randStep = value, min: 0, max: 30, "пт");
        WalkSlider(y: -176, "Лесенка заново через", c => c.gap, (c, value) => c.gap = value, min: 1, max: 100, "с");
        walkNote = Put(Text(walkPanel, "", size: 10, SettingsMenu.MUTED, TextAlign.TopLeft), x: 16, y: -208, w: 388, h: 16);
        walkPaint.Add(PaintWalkNote);
        Put(SettingsMenu.SmallButton(walkPanel, "Закрыть", CloseWalk), new(1, 0), x: -16, y: 14, w: 100, h: 26);
        // The offset of 124 is the margin of 16, the 100 of the closing button and 8 between the
        // two.
        var listen = Put(SettingsMenu.SmallButton(walkPanel, "Послушать", PreviewWalk), new(1, 0), x: -124, y: 14, w: 130, h: 26);
        IndentCaption(listen, size: 13, x: 28);
        previewIcon = Put(AddIcon(listen, ICON_PLAY, size: 12, SettingsMenu.TEXT), LEFT, x: 5, y: 0, w: 18, h: 18);
        NoClickSound(listen);
        // There are more: PREVIEWS is their number.
        Tip(listen, "десять звуков подряд так, как они зазвучат в игре");
    }

    void BuildDirection()
    {
        Put(Text(walkPanel, "Направление", size: 12, SettingsMenu.MUTED, TextAlign.Left), x: 16, y: -78, w: 120, h: 22);
        foreach (var (title, dir, x) in new[] { ("ниже  −", -1, 140), ("выше  +", 1, 256) })
        {
            var button = SettingsMenu.SmallButton(walkPanel, title, () => ChangeWalk(walkE, c => c.dir = dir));
            Put(button, x, y: -78, w: 110, h: 22);
            // Choosing one direction must also dim the other button, so everything is painted.
            button.Get<Button>().Clicked += PaintWalk;
            walkPaint.Add(() =>
            {
                // Only the sign counts: a dir of zero or more lights the upward button.
                bool chosen = (WalkOf(walkE.id).dir < 0) == (dir < 0);
                CaptionOf(button).Color = chosen ? SettingsMenu.ACCENT : SettingsMenu.MUTED;
            });
        }
    }

    void BuildRandom()
    {
        var button = SettingsMenu.SmallButton(walkPanel, "Рандом вместо лесенки", () => ChangeWalk(walkE, c => c.rand = !c.rand));
        Put(button, x: 16, y: -112, w: 210, h: 22);
        button.Get<Button>().Clicked += PaintWalk;
        IndentCaption(button, size: 13, x: 28);
        var check = Put(AddIcon(button, "", size: 12, SettingsMenu.MUTED), LEFT, x: 5, y: 0, w: 18, h: 18);
        walkPaint.Add(() => PaintCheck(check, WalkOf(walkE.id).rand));
    }

    /// <summary>Adds a slider for one number of the walk. Its ends are in tenths of that number's unit.</summary>
    void WalkSlider(float y, string title, Func<PitchWalkCfg, float> get, Action<PitchWalkCfg, float> set, int min, int max,
        string unit)
    {
        Put(Text(walkPanel, title, size: 12, SettingsMenu.MUTED, TextAlign.Left), x: 16, y, w: 126, h: 22);
        // PaintWalk replaces this first value before anybody sees it.
        var slider = menu.MakeSlider(walkPanel, min, max, Math.Max(min, 5), tall: 0.5f);
        slider.WholeNumbers = true;
        // The row hangs 22 down from y, so y - 11 is its middle, which the slider's left end is
        // set to.
        SettingsMenu.At(slider, TOP_LEFT, LEFT, new(152, y - 11), new(182, 8));
        slider.Object.Add<WheelStep>().Init(by => slider.Value += by);
        var value = Put(Text(walkPanel, "", size: 12, SettingsMenu.ACCENT, TextAlign.Left), x: 346, y, w: 70, h: 22);
        // Reads the slider and not the settings, so it must run after the slider has moved: at 15
        // it writes 1.5.
        void Write() => value.Text = $"{OneDecimal(slider.Value / WALK_TENTHS)} {unit}";
        slider.Changed += steps =>
        {
            Write();
            ChangeWalk(walkE, c => set(c, steps / WALK_TENTHS));
            // The slider and its number are right already; only the note depends on the changed
            // setting.
            PaintWalkNote();
        };
        walkPaint.Add(() =>
        {
            // Set silently, so that painting doesn't come back as a change by the user. That is
            // also why Write is called by hand. Rounding puts a stored 1.23 at 12, shown as 1.2,
            // while the setting itself stays as it is.
            slider.SetSilently(Maths.Round(get(WalkOf(walkE.id)) * WALK_TENTHS));
            Write();
        });
    }

    /// <summary>
    /// Writes a point in every system language, as in 1.5.
    /// </summary>
    static string OneDecimal(float value) => value.ToString("0.0", CultureInfo.InvariantCulture);

    void PaintWalkNote()
    {
        var c = WalkOf(walkE.id);
        // The length matters only without rand, which is tested first; 0 means that the pitch
        // doesn't move.
        int steps = PitchWalkState.CycleLength(c);
        if (c.rand)
            walkNote.Text = $"рандом вместо лесенки: каждый звук на своей высоте, до ±{OneDecimal(c.randStep)} пт от родной";
        else if (steps == 0) walkNote.Text = "шаг 0 — лесенки нет, высота не меняется";
        else
        {
            string sounds = ForgeUi.Plural(steps, "звук", "звука", "звуков");
            // The 12 is PitchWalkState.MAX.
            walkNote.Text = $"лесенка: {steps} {sounds} подряд, потом высота возвращается на родную (предел 12 пт)";
        }
    }
}
