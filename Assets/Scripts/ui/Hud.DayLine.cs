namespace Tarnwel;

// The sol, the seconds left of its day or night, the time played, and beside a thermometer the number of the day in this biome,
// with which nights get harder. A bar of the day or night lies below.
public sealed partial class Hud
{
    /// <summary>Font size of the line, the width of a space in it, and how far below its top its bar and tooltip are.</summary>
    const float DAY_SIZE = 20, DAY_SPACE = 5, BAR_Y = 17, TIP_Y = 23;

    /// <summary>Size of the thermometer's picture, and how far below the line's top it begins.</summary>
    const float THERMO_W = 5, THERMO_H = 10, THERMO_TOP = 3;

    /// <summary>Space in front of the thermometer, and from its left edge to its number.</summary>
    const float THERMO_GAP = 10, THERMO_INDEX = 8;

    static readonly Color THERMO_RED = new(0.91f, 0.25f, 0.25f), THERMO_GLASS = new(0.82f, 0.84f, 0.89f);
    static readonly Color THERMO_TEXT = new(0.93f, 0.59f, 0.59f), TIP_BACK = new(0.07f, 0.08f, 0.11f, 0.95f);
    static readonly Color BAR_BACK = new(0.22f, 0.23f, 0.26f), BAR_DAY = Color.White, BAR_NIGHT = new(0.35f, 0.55f, 1);
    static readonly Vector2 TIP_PAD = new(6, 4);

    Canvas dayCanvas;
    Label dayLbl, minutesLbl, thermoLbl, minutesTipText;
    UiObject thermoRt, minutesTip;
    Image dayBarBack, dayBar, dayBarEnd;

    /// <summary>Numbers that the line shows now. The texts are made again only when one of them changes.</summary>
    (int Day, bool Night, int Left, int Minutes, int Index) written;

    /// <summary>Canvas units from the screen's left edge to the line's end; 0 while it is hidden.</summary>
    public float DayLineEnd => dayLbl.Enabled ? MARGIN + dayBarBack.Box.Size.X : 0;

    /// <summary>Writes seconds as whole minutes, and from an hour on as hours and minutes.</summary>
    public static string Span(float seconds)
    {
        var (hours, minutes) = Math.DivRem(Maths.FloorInt(seconds / 60), 60);
        return hours > 0 ? $"{hours} ч. {minutes} мин" : $"{minutes} мин";
    }

    void BuildDayLine()
    {
        dayLbl = Line(y: 3, DAY_SIZE);
        var line = dayLbl.Box;
        dayCanvas = line.Add<Canvas>();
        dayCanvas.Order = DAY_OVER_MENU;
        BuildThermo(line);
        minutesLbl = Text(Box("minutes", line), DAY_SIZE, Color.White);
        (dayBarBack, dayBar, dayBarEnd) = (Bar("day bar back", BAR_BACK), Bar("day bar", BAR_DAY), Bar("day bar end", BAR_DAY));
        minutesTip = Picture(Box("minutes tip", line), TIP_BACK).Box;
        minutesTipText = Text(Box("text", minutesTip, new(TIP_PAD.X, -TIP_PAD.Y)), 16, Color.White, shadow: false);
        minutesTip.Active = false;

        Image Bar(string name, Color color) => Picture(Box(name, line, new(0, -BAR_Y)), color);
    }

    void BuildThermo(UiObject line)
    {
        thermoRt = Box("difficulty", line, size: new(60, 24));
        Icon("Icons/thermo_fill", THERMO_RED);
        Icon("Icons/thermo_glass", THERMO_GLASS);
        thermoLbl = Text(Box("index", thermoRt, new(THERMO_INDEX, 0), thermoRt.Size), DAY_SIZE, THERMO_TEXT);

        void Icon(string name, Color color) =>
            Picture(Box("thermo", thermoRt, new(0, -THERMO_TOP), new(THERMO_W, THERMO_H)), color, Assets.Load<Sprite>(name));
    }

    /// <param name="overSettings">Whether the settings window is open: the line is then shown in front of it.</param>
    void ShowDayLine(bool shown, bool overSettings)
    {
        dayLbl.Enabled = shown || overSettings;
        dayCanvas.OwnOrder = overSettings;
        dayLbl.Object.Active = shown || overSettings;
    }

    void WriteDayLine(World w)
    {
        float length = w.IsNight ? World.NightLength : World.DayLength;
        int left = Maths.CeilInt(length - w.CycleT);
        var numbers = (w.Day, w.IsNight, left, Maths.FloorInt(played / 60), w.DifficultyIndex);
        if (written != numbers)
        {
            written = numbers;
            dayLbl.Text = $"Сол {w.Day} · {(w.IsNight ? "ночь" : "день")} · {left} с · ";
            (minutesLbl.Text, thermoLbl.Text) = (Span(played), $"{w.DifficultyIndex}");
        }
        // A text's width leaves out the space at its end.
        float day = dayLbl.PreferredWidth + DAY_SPACE, minutes = minutesLbl.PreferredWidth;
        (minutesLbl.Box.Place, minutesLbl.Box.Size) = (new(day, 0), new(minutes, dayLbl.FontSize + 4));
        thermoRt.Place = new(day + minutes + THERMO_GAP, 0);
        MinutesTip(day);
        FillBar(thermoRt.Place.X + THERMO_INDEX + thermoLbl.PreferredWidth, length > 0 ? w.CycleT / length : 0, w.IsNight);
    }

    /// <summary>
    /// Fills the bar of the day or night, which is one pixel of the screen thick, by whole pixels. Its last pixel is always lit.
    /// </summary>
    void FillBar(float width, float share, bool night)
    {
        float pixel = canvas.ScaleFactor > 0 ? 1 / canvas.ScaleFactor : 1;
        dayBarBack.Box.Size = new(width, pixel);
        dayBar.Box.Size = new(Maths.Round(width * Maths.Clamp01(share) / pixel) * pixel, pixel);
        (dayBarEnd.Box.Place, dayBarEnd.Box.Size) = (new(width - pixel, -BAR_Y), new(pixel));
        dayBar.Color = dayBarEnd.Color = night ? BAR_NIGHT : BAR_DAY;
    }

    void MinutesTip(float x)
    {
        minutesTip.Active = minutesLbl.Box.Contains(GameInput.MouseScreen());
        if (!minutesTip.Active) return;
        minutesTipText.Text = $"Минут в игре: {Span(played)}\nМинут с запуска игры: {Span((float)Time.RealNow)}";
        minutesTip.Place = new(x, -TIP_Y);
        minutesTip.Size = new Vector2(minutesTipText.PreferredWidth, minutesTipText.PreferredHeight) + 2 * TIP_PAD;
    }
}
