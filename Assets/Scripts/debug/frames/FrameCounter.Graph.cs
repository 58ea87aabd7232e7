namespace Tarnwel;

// The strip of seconds, the newest at the right. The more frames a second has dropped, the redder and lower its bar.
public sealed partial class FrameCounter
{
    /// <summary>Width of a bar, the gap to the next, and the height of a full one.</summary>
    const float BAR_W = 3, BAR_GAP = 1, BAR_H = 28;

    /// <summary>Gap between the bars and the text to their right, and the bars' height above the screen's edge.</summary>
    const float GRAPH_GAP = 6, GRAPH_Y = 10;

    /// <summary>Minimum and maximum number of bars, which the settings choose.</summary>
    const int BARS_MIN = 5, BARS_MAX = 120;

    /// <summary>Colours of the bars, and their heights as shares of a full one: for 0, 1, 2, and 3 or more drops.</summary>
    [Lasting(Because.CATALOG)]
    static readonly (Color Ink, float Tall)[] BARS =
    [
        (new(1, 1,     1,     0.85f), 1),
        (new(1, 0.85f, 0.2f,  0.9f),  0.9f),
        (new(1, 0.55f, 0.15f, 0.9f),  0.6f),
        (new(1, 0.2f,  0.2f,  0.95f), 0.3f),
    ];

    readonly Image[] bars = new Image[BARS_MAX];
    UiObject graph;

    /// <summary>Dropped frames of the last seconds, as a ring buffer.</summary>
    readonly int[] drops = new int[BARS_MAX];

    /// <summary>The ring's next place, and the number of its places that are filled.</summary>
    int head, count;

    void ResetGraph()
    {
        if (graph == null) BuildGraph();
        graph.Active = shown;
        head = count = 0;
        PaintGraph();
    }

    void BuildGraph()
    {
        graph = InCorner("graph", Object);
        for (int i = 0; i < BARS_MAX; i++)
        {
            bars[i] = InCorner("bar", graph).Add<Image>();
            (bars[i].CatchesPointer, bars[i].Box.Place) = (false, new(-(BAR_W + BAR_GAP) * i, 0));
        }
    }

    void AddSecond(int dropped)
    {
        drops[head] = dropped;
        head = (head + 1) % BARS_MAX;
        count = Math.Min(count + 1, BARS_MAX);
        PaintGraph();
    }

    int BarsShown => Math.Min(Math.Clamp(Maths.RoundInt(GameConfig.I.game.fpsGraphSeconds), BARS_MIN, BARS_MAX), count);

    void PaintGraph()
    {
        int length = BarsShown;
        for (int i = 0; i < BARS_MAX; i++)
        {
            if (!(bars[i].Enabled = i < length)) continue;
            var (ink, tall) = BARS[Math.Min(drops[(head - 1 - i + BARS_MAX) % BARS_MAX], BARS.Length - 1)];
            (bars[i].Color, bars[i].Box.Size) = (ink, new(BAR_W, Maths.Round(tall * BAR_H)));
        }
    }
}
