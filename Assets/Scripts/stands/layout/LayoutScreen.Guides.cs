using System.Globalization;

namespace Tarnwel;

// Guides for the eye: a ruler along the ground, lines at the caves, and the base's own ground.
public sealed partial class LayoutScreen
{
    /// <summary>Pixels of the world from one long mark of the ruler to the next.</summary>
    const int RULER_THOUSAND = 1000;

    /// <summary>Number of arrows that lead away from the base on either side.</summary>
    const int ARROWS = 6;

    /// <summary>Font size of those arrows.</summary>
    const int ARROW = 36;

    /// <summary>Minimum screen pixels between two of a ruler's ticks, and between two labels.</summary>
    const float RULER_TICK_PX = 6, RULER_LABEL_PX = 46;

    /// <summary>Width of the line that marks a cave, in screen pixels.</summary>
    const float RIFT_W = 2;

    /// <summary>Side of the box that holds an arrow, and its distance from the top, in screen pixels.</summary>
    const float ARROW_BOX = 44, ARROW_TOP = 4;
    const string ARROW_LEFT = "\uE1E2", ARROW_RIGHT = "\uE1E3";
    static readonly int[] RULER_STEPS = [50, 100, 250, 500, 1000, 2000];

    static readonly Color
        RULER_TICK = new(0.5f, 0.95f, 1, 0.75f),
        RULER_BIG  = new(1, 0.78f, 0.35f, 0.95f),
        RIFT_LINE  = new(0.72f, 0.36f, 1, 0.85f),
        HOME_VEIL  = new(0.3f, 1, 0.4f, 0.08f),
        HOME_ARROW = new(0.2f, 0.95f, 0.3f);

    /// <summary>Guides on one host. Lines that aren't needed are hidden and used again later.</summary>
    sealed class Guides(UiObject host)
    {
        /// <summary>Layers for the ruler, the lines at the caves, the icons of places, and the arrows away from the base.</summary>
        public readonly UiObject Ruler = Layer("ruler", host), Rifts = Layer("rifts", host),
            Icons = Layer("icons", host), Home = Layer("arrows", host);

        /// <summary>What lies on them: Ticks and Numbers on Ruler, Lines on Rifts, Glyphs on Icons, Arrows on Home.</summary>
        public readonly List<Graphic> Ticks = [], Numbers = [], Lines = [], Glyphs = [], Arrows = [];

        /// <summary>Veil: the band over the base's ground. Flash: the band that pulses over a trouble that was chosen.</summary>
        public UiObject Veil, Flash;

        /// <summary>Moves the guides in front of the marks. To be called whenever marks have been made.</summary>
        public void ToFront()
        {
            foreach (var layer in (ReadOnlySpan<UiObject>)[Ruler, Rifts, Icons, Home]) layer.Index = int.MaxValue;
        }

        static UiObject Layer(string name, UiObject host)
        {
            var layer = new UiObject(name, host);
            layer.Stretch();
            return layer;
        }
    }

    /// <summary>The guides of each host: the two rows of the picture, and the lens.</summary>
    readonly Guides[] guides = new Guides[3];

    Guides Of(int host) => guides[host] ??= new(hosts[host]);

    /// <summary>Returns the i-th line of a pool and shows it; makes it if it is missing.</summary>
    static Graphic Pool(List<Graphic> pool, int i, UiObject root)
    {
        if (i == pool.Count)
        {
            pool.Add(SettingsMenu.Panel(root, "tick", Color.White).Get<Image>());
            pool[i].CatchesPointer = false;
        }
        pool[i].Object.Active = true;
        return pool[i];
    }

    static Label PoolText(List<Graphic> pool, int i, UiObject root)
    {
        if (i == pool.Count) pool.Add(SettingsMenu.Pixel(root, "", 16, Color.White, TextAlign.TopCenter));
        pool[i].Object.Active = true;
        return (Label)pool[i];
    }

    static Label PoolGlyph(List<Graphic> pool, int i, UiObject root, int size)
    {
        if (i == pool.Count) pool.Add(SettingsMenu.Glyph(root, "", size, Color.White));
        pool[i].Object.Active = true;
        return (Label)pool[i];
    }

    /// <summary>
    /// World pixels between a ruler's ticks and between its labels, if a world pixel takes "scale" screen pixels.
    /// </summary>
    internal static (int tick, int label) RulerSteps(float scale)
    {
        int tick = Step(0, RULER_TICK_PX);
        return (tick, Step(tick, RULER_LABEL_PX));

        int Step(int least, float room) =>
            Array.Find(RULER_STEPS, step => step >= least && step * scale >= room) is > 0 and var found ? found : RULER_STEPS[^1];
    }

    /// <summary>Draws the ruler along the ground: ticks, longer ones with their x below them, and marks at thousands.</summary>
    /// <param name="at">Index of the host in "hosts".</param>
    /// <param name="view">The part of the world that the host shows.</param>
    void FitRuler(int at, UiObject host, Rect view)
    {
        var on = Of(at);
        on.Ruler.Active = Cheats.Ruler && view.W > 0;
        if (!on.Ruler.Active) return;
        var (tick, label) = RulerSteps(host.Rect.W / view.W);
        float ground = Share(0, view);
        int ticks = 0, numbers = 0;
        for (int v = Maths.CeilInt(view.X / tick) * tick; v <= view.Right; v += tick)
        {
            float x = (v - view.X) / view.W, length = v % RULER_THOUSAND == 0 ? 16 : v % label == 0 ? 10 : 5;
            var color = v % RULER_THOUSAND == 0 ? RULER_BIG : RULER_TICK;
            var line = Pool(on.Ticks, ticks++, on.Ruler);
            line.Color = color;
            Place(line.Box, new(x, ground), new(x, ground), new(1, length), TOP);
            if (v % label != 0) continue;
            var text = PoolText(on.Numbers, numbers++, on.Ruler);
            (text.Text, text.Color) = (v.ToString(CultureInfo.InvariantCulture), color);
            Place(text.Box, new(x, ground), new(x, ground), new(80, 20), TOP);
            text.Box.Place = new(0, -length - 2);
        }
        on.Ticks.HideFrom(ticks);
        on.Numbers.HideFrom(numbers);
    }

    /// <summary>Draws a line at each cave, here called a rift.</summary>
    void FitRifts(int at, Rect view)
    {
        var on = Of(at);
        on.Rifts.Active = riftsShown && view.W > 0;
        if (!on.Rifts.Active) return;
        int lines = 0;
        foreach (var cave in world.Caves)
        {
            if (!cave.Lives() || cave.X < view.X || cave.X > view.Right) continue;
            var line = Pool(on.Lines, lines++, on.Rifts);
            line.Color = RIFT_LINE;
            float x = (cave.X - view.X) / view.W;
            Place(line.Box, new(x, Share(0, view)), new(x, 1), new(RIFT_W, 0), MIDDLE);
        }
        on.Lines.HideFrom(lines);
    }

    /// <summary>Draws the base's ground, which ends at the first caves, and arrows that point away from the base.</summary>
    void FitHome(int at, UiObject host, Rect view)
    {
        var on = Of(at);
        float reach = World.CaveAt(1), lo = Math.Max(view.X, -reach), hi = Math.Min(view.Right, reach);
        if (on.Veil == null)
        {
            on.Veil = SettingsMenu.Panel(host, "home", HOME_VEIL);
            on.Veil.Get<Image>().CatchesPointer = false;
            // In front of the picture's pieces, behind all marks.
            on.Veil.Index = Chunks.Length;
        }
        on.Veil.Active = homeShown && view.W > 0 && hi > lo;
        if (on.Veil.Active) Place(on.Veil, new((lo - view.X) / view.W, 0), new((hi - view.X) / view.W, 1), Vector2.Zero, MIDDLE);

        int arrows = 0;
        if (arrowsShown)
            for (int side = -1; side <= 1; side += 2)
                for (int i = 0; i < ARROWS; i++)
                {
                    float x = side * reach / ARROWS * (i + 0.5f);
                    if (x < view.X || x > view.Right) continue;
                    var arrow = PoolGlyph(on.Arrows, arrows++, on.Home, ARROW);
                    (arrow.Object.Name, arrow.Color) = ("home arrow", HOME_ARROW);
                    arrow.Text = side < 0 ? ARROW_LEFT : ARROW_RIGHT;
                    float share = (x - view.X) / view.W;
                    Place(arrow.Box, new(share, 1), new(share, 1), new(ARROW_BOX, ARROW_BOX), TOP);
                    arrow.Box.Place = new(0, -ARROW_TOP);
                }
        on.Arrows.HideFrom(arrows);
    }
}
