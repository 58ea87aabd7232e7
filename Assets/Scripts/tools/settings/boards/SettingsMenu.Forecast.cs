using System.Globalization;

namespace Tarnwel;

// Shows which of the coming nights will be blood nights: those under a red sky, when more creatures come.
public sealed partial class SettingsMenu
{
    const string FORECAST = "Прогноз набегов";

    /// <summary>Nights that are shown.</summary>
    const int FORECAST_SOLS = 60;

    const int FORECAST_NUM_FONT = 9;

    /// <summary>Number of bars of which the arrow over today is made.</summary>
    const int FORECAST_ARROW_ROWS = 7;

    /// <summary>Width of the arrow's first bar, and the space below the last.</summary>
    const float FORECAST_ARROW_W = 13, FORECAST_ARROW_GAP = 4;

    /// <summary>Height of a bar, and by how much each is narrower than the one above.</summary>
    const float FORECAST_ARROW_STEP = 2;

    float ForecastBoard(UiObject parent, float y)
    {
        const float HEIGHT = 58;
        var row = Panel(parent, "raid_forecast", CLEAR);
        Fill(row, TOP_LEFT, TOP_RIGHT, new(0, y - HEIGHT), new(0, y));
        Fill(Panel(row, "line", LINE), Vector2.Zero, BOTTOM_RIGHT, Vector2.Zero, new(0, 1));
        At(Label(row, FORECAST, 15, TEXT, TextAlign.TopLeft), TOP_LEFT, TOP_LEFT, new(TEXT_LEFT, -6), new(380, 20));
        At(SmallButton(row, "Посмотреть прогноз", ShowForecast), LEFT, LEFT, new(geo.CtlX, 3), new(240, 26));
        return y - HEIGHT;
    }

    void ShowForecast()
    {
        const float FORECAST_MARGIN = 40, FORECAST_NUM_H = 14, FORECAST_NUM_GAP = 3, LEAST_WIDTH = 440, LEAST_GAP = 3;
        // Share of a night's width that is the gap after its square.
        const float FORECAST_GAP_K = 0.22f;
        const float ARROW_H = FORECAST_ARROW_ROWS * FORECAST_ARROW_STEP + FORECAST_ARROW_GAP;
        if (World.I.Alive() is not { } world) return;
        bool[] red = world.RedForecast(FORECAST_SOLS);
        int today = world.Day;

        float room = PopLayer.Rect.W < 1 ? winRect.Rect.W : PopLayer.Rect.W;
        float width = Math.Max(room - 2 * FORECAST_MARGIN, LEAST_WIDTH);
        float step = MathF.Floor((width - 2 * ASK_PAD) / FORECAST_SOLS);
        float gap = Math.Max(Maths.Round(FORECAST_GAP_K * step), LEAST_GAP), cell = step - gap;
        Peek(FORECAST, ARROW_H + cell + FORECAST_NUM_GAP + FORECAST_NUM_H, Draw, width);

        void Draw(UiObject box, float bodyWidth)
        {
            float left = Maths.Round((bodyWidth - (FORECAST_SOLS * step - gap)) / 2);
            TodayArrow(box, left + cell / 2);
            // Three digits don't fit under a narrow square.
            int every = step < 16 ? 5 : 1;
            for (int i = 0; i < FORECAST_SOLS; i++)
            {
                float x = left + i * step;
                var sol = Panel(box, "sol" + i, red[i] ? FORECAST_RED : FORECAST_WHITE);
                sol.Get<Image>().CatchesPointer = false;
                At(sol, TOP_LEFT, TOP_LEFT, new(x, -ARROW_H), new(cell));
                if (i % every != 0) continue;
                string day = (today + i).ToString(CultureInfo.InvariantCulture);
                var number = Label(box, day, FORECAST_NUM_FONT, i == 0 ? ACCENT : MUTED, TextAlign.TopCenter, bold: i == 0);
                At(number, TOP_LEFT, new(0.5f, 1),
                    new(x + cell / 2, -ARROW_H - cell - FORECAST_NUM_GAP), new(step, FORECAST_NUM_H));
            }
        }
    }

    static void TodayArrow(UiObject box, float cx)
    {
        for (int k = 0; k < FORECAST_ARROW_ROWS; k++)
        {
            var bar = Panel(box, "today_arrow" + k, ACCENT);
            bar.Get<Image>().CatchesPointer = false;
            At(bar, TOP_LEFT, new(0.5f, 1), new(Maths.Round(cx), -FORECAST_ARROW_STEP * k),
                new(Math.Max(FORECAST_ARROW_W - FORECAST_ARROW_STEP * k, 1), FORECAST_ARROW_STEP));
        }
    }
}
