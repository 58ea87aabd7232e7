using System.Globalization;
using static Tarnwel.SettingsMenu;

namespace Tarnwel;

// What the window shows: the palettes after every change, the clock and the marks in every frame.
public sealed partial class SkyForge
{
    /// <summary>Size of the bar that sets the horizon.</summary>
    const float HORIZON_W = 84, HORIZON_H = 10;

    /// <summary>Height of the line that shows the horizon on the screen.</summary>
    const float HORIZON_LINE_H = 2;

    /// <summary>Seconds for which the line on the screen stays after an edit, and in which it fades.</summary>
    const float HORIZON_LINE_HOLD = 1, HORIZON_LINE_FADE = 0.5f;

    static readonly Color UNSAVED = new(0.55f, 0.45f, 0.12f);

    readonly Color[] hourColors = new Color[SkyGradients.COLS];

    /// <summary>One button for each kit (set of all sky states) that this biome can use; none if it has only its own.</summary>
    readonly List<UiObject> tabs = [];

    /// <summary>The horizon in the last frame.</summary>
    float horizonSeen;

    /// <summary>Real time in seconds at which the horizon last changed.</summary>
    double horizonEdited = double.NegativeInfinity;

    /// <summary>Shows a time of day in words: 0 to 1 is the day, 1 to 2 the night. Writes only changes.</summary>
    sealed class ClockText(Label label)
    {
        (int Percent, bool Night, bool Paused)? shown;

        public void Show(float time, bool paused = false)
        {
            var now = (Maths.RoundInt(100 * (time < 1 ? time : time - 1)), time >= 1, paused);
            if (shown == now) return;
            shown = now;
            label.Text = When(time) + (paused ? " · пауза" : "");
        }
    }

    public static string When(float time) => time < 1 ? "день " + Percents(time) : "ночь " + Percents(time - 1);

    static string Percents(float share) => Maths.RoundInt(100 * share).ToString(CultureInfo.InvariantCulture) + "%";

    void BuildTabs()
    {
        // Right end and height of the row, gap between two tabs, room around a caption, and the least width of a letter.
        const float RIGHT = 312, TOP = -90, GAP = 4, MARGIN = 12, LETTER = 6;
        foreach (var old in tabs) old.Discard();
        tabs.Clear();
        string[] names = SkyGradients.Tabs;
        if (names.Length < 2) return;
        float x = RIGHT;
        for (int i = names.Length - 1; i >= 0; i--)
        {
            int tab = i;
            var button = PutButton(names[i], () => UseTab(tab), 0, 0, 0).Box;
            float width = MathF.Ceiling(Math.Max(Caption(button).PreferredWidth, LETTER * names[i].Length)) + MARGIN;
            Put(button, x - width, TOP, width, ROW_H);
            x -= width + GAP;
            tabs.Insert(0, button);
        }
    }

    void Repaint()
    {
        PaintStrip();
        for (int i = 0; i < rows.Length; i++) PaintAcross(rows[i].Chip, States[i].Of(pal));
        PaintDown(columnSky, Colors);
        for (int i = 0; i < swatches.Length; i++) swatches[i].Color = Colors[i].WithAlpha(1);
        for (int i = 0; i < bands.Length; i++) PaintBand(bands[i], Colors[i]);
        for (int i = 0; i < palettes.Length; i++)
        {
            PaintDown(palettes[i].Sky, States[NOON].Of(i));
            palettes[i].Button.Color = i == pal ? ACCENT : PANEL2;
        }
        for (int i = 0; i < tabs.Count; i++) Light(tabs[i].Get<Image>(), i == SkyGradients.Tab);

        horizonFill.Size = new(Math.Max(HORIZON_W * SkyGradients.Horizon, 1), HORIZON_H);
        horizonNumber.Text = Percents(SkyGradients.Horizon);
        stateName.Text = $"{States[sel].Title} · {PAL_NAMES[pal]}";
        title.Text = Biomes.Current.Title;
        biomeIcon.Sprite = Tex.One("biome_" + Biomes.Current.Key);
        Light(sceneryButton, !World.HideScenery);
        Light(parallaxButton, !World.HideParallax);
    }

    /// <summary>Shows by a button's colour whether what it switches is on.</summary>
    static void Light(Image button, bool on) => button.Color = on ? CHOSEN : PANEL2;

    /// <summary>Paints the strip that shows the sky of a whole day and night, from left to right.</summary>
    void PaintStrip()
    {
        const float WHOLE_CYCLE = 2;
        for (int x = 0; x < STRIP_W; x++)
        {
            SkyGradients.Eval((x + 0.5f) / STRIP_W * WHOLE_CYCLE, pal, hourColors);
            for (int y = 0; y < STRIP_H; y++) stripSky[x, y] = SkyGradients.Along(hourColors, 1 - y / (STRIP_H - 1f));
        }
        stripSky.Apply();
    }

    static void PaintDown(Texture picture, Color[] colors)
    {
        for (int y = 0; y < picture.Height; y++) picture[0, y] = SkyGradients.Along(colors, 1 - y / (picture.Height - 1f));
        picture.Apply();
    }

    static void PaintAcross(Texture picture, Color[] colors)
    {
        for (int x = 0; x < picture.Width; x++) picture[x, 0] = SkyGradients.Along(colors, x / (picture.Width - 1f));
        picture.Apply();
    }

    /// <summary>Paints a band's bar of opacity, which is the band's brightness in the sky.</summary>
    static void PaintBand(BandRow row, Color color)
    {
        for (int x = 0; x < ALPHA_W; x++)
        {
            float light = x / (ALPHA_W - 1f);
            row.Bar[x, 0] = new Color(Dim(color.R), Dim(color.G), Dim(color.B));
            float Dim(float channel) => Maths.ToGamma(Maths.ToLinear(channel) * light);
        }
        row.Bar.Apply();
        float width = row.Mark.Parent is UiObject bar ? bar.Rect.W : 0;
        row.Mark.Place = row.Mark.Place with { X = Math.Clamp(width * color.A - 1, 0, width - 2) };
        row.Number.Text = Percents(color.A);
    }

    /// <summary>Updates the ticks, the playhead and the times.</summary>
    void Marks()
    {
        const float HALF = STRIP_W / 2;
        for (int i = 0; i < rows.Length; i++)
        {
            var (row, state, chosen) = (rows[i], States[i], i == sel);
            row.Tick.Color = chosen ? ACCENT : Color.White;
            row.Tick.Box.Size = chosen ? new(4, 12) : new(3, 8);
            row.Tick.Box.Place = new(PAD + HALF * state.At - (chosen ? 2 : 1.5f), -75);
            row.Back.Color = chosen ? CHOSEN.WithAlpha(0.6f) : UNSEEN;
            row.Time.Show(state.At);
            if (row.Dot.Active != state.Changed) row.Dot.Active = !row.Dot.Active;
        }
        float shown = SkyGradients.Shown(W);
        playhead.Place = playhead.Place with { X = PAD - 1 + HALF * shown };
        phase.Show(shown, Halt.Paused);
        saveButton.Color = dirty ? UNSAVED : PANEL2;
    }

    /// <summary>Shows on the screen where the horizon lies, for a moment after it was moved.</summary>
    void HorizonLine()
    {
        if (!Maths.Near(SkyGradients.Horizon, horizonSeen)) (horizonSeen, horizonEdited) = (SkyGradients.Horizon, Time.RealNow);
        float gone = (float)((Time.RealNow - horizonEdited - HORIZON_LINE_HOLD) / HORIZON_LINE_FADE);
        if (horizonLine.Active != gone < 1) horizonLine.Active = !horizonLine.Active;
        if (gone >= 1) return;
        horizonLine.Get<Image>().Color = HORIZON_LINE.WithAlpha(HORIZON_LINE.A * (1 - Ease.Smooth(gone)));
        horizonLine.Place = horizonLine.Place with { Y = Maths.Clamp01(HorizonShare()) * ((UiObject)Object).Rect.H };
    }

    /// <summary>
    /// Height of the horizon, as a share of the screen's height from below. It belongs to the sky, so it sinks on the screen when
    /// the view is lifted.
    /// </summary>
    static float HorizonShare()
    {
        var (bottom, top) = (World.SkyFrame.X, World.SkyFrame.Y);
        var (restBottom, restTop) = (World.SkyFrame.Z, World.SkyFrame.W);
        if (top - bottom <= 1) return SkyGradients.Horizon;
        float y = restBottom + (restTop - restBottom) * Math.Clamp(SkyGradients.Horizon, 0, HORIZON_MOST);
        return (y - bottom) / (top - bottom);
    }
}
