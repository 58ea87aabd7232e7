using static Tarnwel.SettingsMenu;

namespace Tarnwel;

// What the planner has decided, drawn over the picture: the span in which each thing must stay readable, red where something is
// wrong, and bars along the ground as wide as the houses and landmarks above them.
public sealed partial class LayoutScreen
{
    /// <summary>
    /// What is drawn of a rectangle. Left to ThinTop: one of its edges, thick or thin. Under: a bar along its foot. Fill: all of
    /// it. Tick: a mark in the ground below its middle. Border: a hairline at its left end. Label: its name.
    /// </summary>
    enum Mark { Left, Right, Top, ThinLeft, ThinRight, ThinTop, Under, Fill, Tick, Border, Label }

    /// <summary>Marks that are shown and hidden together, on one host.</summary>
    sealed class Marks
    {
        public UiObject Root;

        /// <summary>Number of the overlay to which they belong; −1 for the spans, and the bars under houses and landmarks.</summary>
        public int Glow;
        public readonly List<(UiObject Box, Rect World, Mark Kind)> Items = [];
    }

    /// <summary>In screen pixels: the widths of lines, and the heights of the bars under things.</summary>
    const float LINE_W = 1.5f, THIN_W = 1, UNDER_H = 3, TICK_W = 3;

    /// <summary>In pixels of the world: the depth of a tick in the ground, and the least height of a thing's edges.</summary>
    const float TICK_DEPTH = 30, LEAST_EDGE = 8;

    /// <summary>Opacity of the bars under houses and landmarks.</summary>
    const float UNDER_ALPHA = 0.9f;

    /// <summary>Share by which the bars of each row of houses further back are darker, and the brightness of the darkest.</summary>
    const float DEPTH_DIM = 0.25f, DIMMEST = 0.45f;

    /// <summary>Opacity of thin marks.</summary>
    const float THIN_ALPHA = 0.6f;

    static readonly Color
        CLEAN    = new(0.35f, 0.95f, 1, 0.85f),
        BAD      = new(1, 0.25f, 0.2f),
        HOUSE    = new(0.62f, 0.64f, 0.72f),
        WRECKAGE = new(0.78f, 0.5f, 0.34f),
        WOODS    = new(0.45f, 0.7f, 0.45f),
        LANDMARK = new(0.7f, 0.66f, 0.86f);

    readonly List<Marks> marks = [];

    void BuildMarks()
    {
        foreach (var old in marks) old.Root.Discard();
        marks.Clear();
        for (int host = 0; host < hosts.Length; host++)
        {
            var all = NewMarks(hosts[host], "marks", glow: -1);
            AddWindows(all);
            foreach (var house in world.Backdrops)
                if (house.Lives() && house.Bulk is { } bulk) AddFootBar(all, bulk, Dim(HOUSE, house.Depth));
            foreach (var bulk in world.LandmarkBulks())
                AddFootBar(all, bulk, bulk.Title switch { "остов" => WRECKAGE, "лес" => WOODS, _ => LANDMARK });
            BuildGlows(host);
            Of(host).ToFront();
        }
    }

    Marks NewMarks(UiObject host, string name, int glow)
    {
        var root = new UiObject(name, host);
        root.Stretch();
        var made = new Marks { Root = root, Glow = glow };
        marks.Add(made);
        return made;
    }

    /// <summary>
    /// Adds an outline for the ground of each thing that must stay readable, and a thin one for the room around it that is kept
    /// free.
    /// </summary>
    void AddWindows(Marks all)
    {
        for (int i = 0; i < windows.Count; i++)
        {
            var window = windows[i];
            bool wrong = troubles.Exists(trouble => trouble.Key == i || trouble.Other == i);
            // Other things may hide a loose one, so that is outlined only if something is wrong with it.
            if (!wrong && window.Loose) continue;
            var color = wrong ? BAD : CLEAN;
            float height = Math.Max(window.Top - Math.Max(GameConfig.I.layout.readTop, 0), LEAST_EDGE);
            Rect own = new(window.SpanLo, 0, window.SpanHi - window.SpanLo, height);
            Rect room = new(window.Lo, 0, window.Hi - window.Lo, window.Top);
            foreach (var kind in (ReadOnlySpan<Mark>)[Mark.Left, Mark.Right, Mark.Top]) Add(all, own, kind, color);
            foreach (var kind in (ReadOnlySpan<Mark>)[Mark.ThinLeft, Mark.ThinRight, Mark.ThinTop])
                Add(all, room, kind, color.WithAlpha(color.A * THIN_ALPHA));
        }
    }

    static Color Dim(Color color, int depth)
    {
        float light = Math.Max(1 - DEPTH_DIM * depth, DIMMEST);
        return new(color.R * light, color.G * light, color.B * light);
    }

    static void AddFootBar(Marks all, Layout.Bulk bulk, Color color) =>
        Add(all, new(bulk.Lo, 0, bulk.Width, bulk.Top), Mark.Under, color.WithAlpha(UNDER_ALPHA));

    static void Add(Marks all, Rect world, Mark kind, Color color)
    {
        var mark = Panel(all.Root, "mark", color);
        mark.Get<Image>().CatchesPointer = false;
        all.Items.Add((mark, world, kind));
    }

    void FitMarks(UiObject host, Rect view)
    {
        foreach (var all in marks)
            if (all.Root.Parent == host && all.Root.Active)
                foreach (var (box, world, kind) in all.Items)
                    FitMark(box, world, kind, host, view);
    }

    static void FitMark(UiObject box, Rect world, Mark kind, UiObject host, Rect view)
    {
        float x0 = (world.X - view.X) / view.W, x1 = (world.Right - view.X) / view.W;
        float y0 = Share(world.Y, view), y1 = Share(world.Top, view);
        bool left = x0 is >= 0 and <= 1, right = x1 is >= 0 and <= 1, top = world.Top <= view.Top;
        box.Active = x0 < 1 && x1 > 0 && kind switch
        {
            Mark.Left or Mark.ThinLeft or Mark.Border => left,
            Mark.Right or Mark.ThinRight => right,
            Mark.Top or Mark.ThinTop => top,
            _ => true,
        };
        if (!box.Active) return;
        float middle = (x0 + x1) / 2;
        (x0, x1) = (Maths.Clamp01(x0), Maths.Clamp01(x1));
        switch (kind)
        {
            case Mark.Left: Place(box, new(x0, y0), new(x0, y1), new(LINE_W, 0), MIDDLE); break;
            case Mark.Right: Place(box, new(x1, y0), new(x1, y1), new(LINE_W, 0), MIDDLE); break;
            case Mark.Top: Place(box, new(x0, y1), new(x1, y1), new(0, LINE_W), MIDDLE); break;
            case Mark.ThinLeft: Place(box, new(x0, y0), new(x0, y1), new(THIN_W, 0), MIDDLE); break;
            case Mark.ThinRight: Place(box, new(x1, y0), new(x1, y1), new(THIN_W, 0), MIDDLE); break;
            case Mark.ThinTop: Place(box, new(x0, y1), new(x1, y1), new(0, THIN_W), MIDDLE); break;
            case Mark.Under: Place(box, new(x0, y0), new(x1, y0), new(0, UNDER_H), TOP); break;
            case Mark.Fill: Place(box, new(x0, y0), new(x1, y1), Vector2.Zero, MIDDLE); break;
            case Mark.Tick:
                middle = Maths.Clamp01(middle);
                Place(box, new(middle, Share(-TICK_DEPTH, view)), new(middle, Share(0, view)), new(TICK_W, 0), MIDDLE);
                break;
            case Mark.Border:
                float worldPixel = host.Rect.W / Math.Max(view.W, 1);
                Place(box, new(x0, y0), new(x0, y1), new(0.5f * worldPixel, 0), MIDDLE);
                break;
            case Mark.Label: FitLabel(box, new(x0, y0), new(x1, y1), host.Rect.W); break;
        }
    }

    static readonly Vector2 MIDDLE = new(0.5f, 0.5f), TOP = new(0.5f, 1), TOP_LEFT = new(0, 1);

    /// <summary>Converts a height in the world to its share of the view's height, from 0 to 1.</summary>
    static float Share(float y, Rect view) => Maths.Clamp01((y - view.Y) / view.H);

    /// <summary>Stretches a thing between two points of its parent, and adds a size in pixels.</summary>
    static void Place(UiObject box, Vector2 min, Vector2 max, Vector2 size, Vector2 pivot)
    {
        (box.AnchorMin, box.AnchorMax, box.Pivot) = (min, max, pivot);
        (box.Size, box.Place) = (size, Vector2.Zero);
    }
}
