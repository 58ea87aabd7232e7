namespace Tarnwel;

// The parts of this machine's screen in which emotes are shown.
public sealed partial class CoopEmotes
{
    /// <summary>
    /// SHARED: key of a view that both players share. NO_VIEW: key of no view, for a fan (the emotes to choose from) that isn't drawn.
    /// </summary>
    const int SHARED = -1, NO_VIEW = -2;

    /// <summary>World pixels from a player's <see cref="SecretHints.Anchor"/> up to his emote.</summary>
    const float ABOVE = 26;

    /// <summary>A part of the screen in which emotes are shown.</summary>
    /// <param name="Key">The player to whom the view belongs, or <see cref="SHARED"/>.</param>
    /// <param name="Half">Whether the view is one side of a split screen.</param>
    /// <param name="N">The split's normal, pointing into this view.</param>
    /// <param name="Shift">Pixels from the screen's middle to the split, along that normal.</param>
    readonly record struct View(int Key, Camera Cam, bool Half = false, Vector2 N = default, float Shift = 0)
    {
        static Vector2 Screen => Display.Size;

        /// <summary>Screen pixels for a world pixel.</summary>
        public float Scale => Math.Max(1, Maths.Round(Display.Height / (2 * Cam.HalfHeight)));

        /// <summary>The point of the split that is nearest to the screen's middle; without a split that middle itself.</summary>
        public Vector2 OnSplit => Screen / 2 + N * Shift;

        /// <summary>A place well inside the view: the screen's middle, or beside the split.</summary>
        public Vector2 Middle => Vector2.Clamp(OnSplit + N * (Math.Min(Screen.X, Screen.Y) / 4), default, Screen);

        public Vector2 ToScreen(Vector2 world) => Cam.ToScreen(world).AsVector2();

        /// <param name="margin">Pixels by which the view is shrunk.</param>
        public bool Holds(Vector2 at, float margin = 0) =>
            new Rect(0, 0, Screen.X, Screen.Y).Grown(-margin).Contains(at) && (!Half || Vector2.Dot(at - OnSplit, N) >= margin);

        /// <summary>Returns the height at which the view ends above this x.</summary>
        public float Top(float x) =>
            Half && N.Y < 0 ? Math.Min(Screen.Y, OnSplit.Y - (x - OnSplit.X) * N.X / N.Y) : Screen.Y;

        /// <summary>Returns where the shrunk view ends at this height, on its left (−1) or right (1).</summary>
        public Vector2 Edge(int side, float y, float margin)
        {
            float x = side > 0 ? Screen.X - margin : margin;
            if (!Half || N.X * side >= 0) return new(x, y);
            float split = OnSplit.X + (margin - (y - OnSplit.Y) * N.Y) / N.X;
            return new(side > 0 ? Math.Min(x, split) : Math.Max(x, split), y);
        }
    }

    readonly View[] views = new View[Seat.MAX];
    int viewCount;

    void FindViews()
    {
        var w = World.I;
        viewCount = 0;
        if (World.NetSolo) Add(new(World.OwnSeat, w.ViewCamera(World.OwnSeat)));
        else if (w.SeatPart(0, out _, out _) != World.PART_HALF) Add(new(SHARED, w.ViewCamera(0)));
        else
            for (int seat = 0; seat < Seat.MAX; seat++)
            {
                w.SeatPart(seat, out var normal, out float shift);
                var half = new View(seat, w.ViewCamera(seat), Half: true, normal, shift);
                Add(half);
                PoolOf(half).ClipTo(half);
            }

        void Add(View view)
        {
            if (view.Cam.Lives()) views[viewCount++] = view;
        }
    }

    /// <summary>Returns the view of a player, also of one at the other machine; null if both look at one view.</summary>
    View? ViewOf(int seat)
    {
        foreach (var view in views.AsSpan(0, viewCount))
            if (view.Key == seat) return view;
        return World.NetSolo && World.I.ViewCamera(seat).Alive() is { } cam ? new View(seat, cam) : null;
    }

    /// <summary>
    /// Returns the point on the screen "height" world pixels above a player's anchor; null for an empty walker whose pilot isn't
    /// out on foot.
    /// </summary>
    static Vector2? Above(int seat, in View view, float height) =>
        Seat.All[seat].Hero.Alive() is { } walker && SecretHints.Anchor(walker, seat, out var anchor, out _)
            ? view.ToScreen(anchor + new Vector2(0, height))
            : null;

    static Vector2? Head(int seat, in View view) => Above(seat, view, ABOVE);
}
