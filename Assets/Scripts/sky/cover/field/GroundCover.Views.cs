namespace Tarnwel;

// The cover is worked on only around the views: often in the active runs, seldom in the rest of the awake ground; beyond, it sleeps.
public partial class GroundCover
{
    /// <summary>Pixels beside a view on which the cover is worked on often, and on which it is awake.</summary>
    protected const float ACTIVE_PAD = 300, AWAKE_PAD = ACTIVE_PAD + 1500;

    /// <summary>Pixels beside a view beyond which a flake is removed. New ones begin within SPAWN_PAD.</summary>
    protected const float SEEN_PAD = 260;

    protected readonly record struct View(float X, float Y, float HalfW, float HalfH, bool PlayerAway)
    {
        public float Top => Y + HalfH;

        /// <summary>The air that the view shows, and a little beside it.</summary>
        public Rect Air
        {
            get
            {
                float reach = HalfW + SPAWN_PAD, low = Math.Max(0, Y - HalfH);
                return Rect.Between(X - reach, low, X + reach, Math.Max(low, Top));
            }
        }
    }

    readonly ViewFrame[] frames = new ViewFrame[Seat.MAX];
    readonly View[] views = new View[Seat.MAX];
    int viewCount;

    /// <summary>Columns near the views whose players are here, and all columns on which anything is done.</summary>
    protected readonly ColumnRanges active = new(), awakeNow = new();

    /// <summary>
    /// care: what is awake around views whose players are here. reach: care without the active columns; it is settled more
    /// seldom. awakeBefore: what was awake in the last frame.
    /// </summary>
    readonly ColumnRanges reach = new(), care = new(), awakeBefore = new();

    /// <summary>True if a view has jumped to ground that was asleep in the last frame.</summary>
    bool jumped;

    protected ReadOnlySpan<View> Views => views.AsSpan(0, viewCount);
    bool AnyPlayerAway => viewCount > 0 && (views[0].PlayerAway || views[viewCount - 1].PlayerAway);

    /// <summary>Width of all views together, as a multiple of the usual width.</summary>
    float SeenK
    {
        get
        {
            float sum = 0;
            foreach (var view in Views) sum += 2 * view.HalfW;
            return sum / VIEW_WIDTH;
        }
    }

    /// <summary>Whether this view's player is on a trip through a portal.</summary>
    /// <param name="total">Number of views: a single one may show both players.</param>
    protected virtual bool FrameAway(int view, int total) => false;

    /// <summary>Begins a frame; false when nothing moves in it. In a pause it only paints what lies on the ground.</summary>
    protected bool FetchViews()
    {
        viewCount = world.ViewFrames(frames);
        for (int v = 0; v < viewCount; v++)
            views[v] = new(frames[v].X, frames[v].Y, frames[v].HalfW, frames[v].HalfH, FrameAway(v, viewCount));
        settings = ReadSettings();
        if (viewCount > 0 && Time.Delta <= 0) ShowPiles();
        return viewCount > 0 && Time.Delta > 0;
    }

    /// <summary>Notes where the same views are once the cameras have moved.</summary>
    protected void RefreshViews()
    {
        if (world.ViewFrames(frames) != viewCount) return;
        for (int v = 0; v < viewCount; v++) views[v] = new(frames[v].X, frames[v].Y, frames[v].HalfW, frames[v].HalfH, views[v].PlayerAway);
    }

    /// <summary>Finds the runs around the views, and the things that stand in them.</summary>
    protected void FindRanges(float dt, bool falling)
    {
        awakeBefore.CopyFrom(awakeNow);
        Bands(active, ACTIVE_PAD, wholeBlocks: false, hereOnly: true);
        Bands(awakeNow, AWAKE_PAD, wholeBlocks: true, hereOnly: false);
        Bands(care, AWAKE_PAD, wholeBlocks: true, hereOnly: true);
        reach.SetDifference(care, active);
        jumped = false;
        foreach (var (lo, hi) in active.Runs) jumped |= !awakeBefore.Holds(lo, hi);
        if (Lying || falling) outlines.Refresh(dt, awakeNow, jumped);
        outlines.FindNear(active);
    }

    /// <summary>Collects the columns of all views, with "pad" pixels on each side.</summary>
    /// <param name="wholeBlocks">True to round the ends outward to whole blocks.</param>
    /// <param name="hereOnly">True to leave out views whose players are away.</param>
    void Bands(ColumnRanges into, float pad, bool wholeBlocks, bool hereOnly)
    {
        into.Clear();
        foreach (var view in Views)
        {
            if (hereOnly && view.PlayerAway) continue;
            int lo = Col(view.X - view.HalfW - pad), hi = Col(view.X + view.HalfW + pad);
            if (wholeBlocks) (lo, hi) = (lo & -BLOCK, hi | BLOCK - 1);
            into.Join(Math.Max(lo, 1), Math.Min(hi, Last));
        }
    }

    protected bool IsAwake(float x) => awakeNow.Holds(Col(x), Col(x));

    /// <summary>Whether x lies in a view, or at most "margin" pixels beside it.</summary>
    protected bool Seen(float x, float margin)
    {
        foreach (ref readonly var view in Views)
            if (Math.Abs(x - view.X) <= view.HalfW + margin) return true;
        return false;
    }

    /// <summary>Like Seen for an x, but also not far above or below what the view shows.</summary>
    protected bool Seen(Vector2 at, float margin)
    {
        foreach (ref readonly var view in Views)
            if (Math.Abs(at.X - view.X) <= view.HalfW + margin && Math.Abs(at.Y - view.Y) <= view.HalfH + SPAWN_PAD) return true;
        return false;
    }

    /// <summary>Returns a random column that a view shows.</summary>
    int SeenCol()
    {
        float along = SharedRandom.Value * SeenK * VIEW_WIDTH;
        var view = views[0];
        if (viewCount > 1 && along > 2 * view.HalfW) (along, view) = (along - 2 * view.HalfW, views[1]);
        return Col(view.X - view.HalfW + along);
    }

    /// <summary>
    /// Cuts the second view's span down to what lies beside the first view, on the second one's side of it, unless the first
    /// player is away or his view lies wholly above the second. Returns false when nothing is left.
    /// </summary>
    /// <param name="view">The view to which the span from lo to hi belongs. That of the first view (0) stays whole.</param>
    protected bool Clip(int view, ref float lo, ref float hi, float margin)
    {
        float left = views[0].X - views[0].HalfW - margin, right = views[0].X + views[0].HalfW + margin;
        bool above = views[0].Y - views[0].HalfH > views[view].Top;
        if (view == 0 || views[0].PlayerAway || above || hi <= left || lo >= right) return hi > lo;
        if (views[view].X >= views[0].X) lo = right;
        else hi = left;
        return hi > lo;
    }
}
