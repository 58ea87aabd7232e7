namespace Tarnwel;

// Ground that things of importance keep for themselves.
public sealed partial class World
{
    /// <summary>Reserved stretches of ground. Each is kept as long as its owner lives; those of the world itself stay.</summary>
    public readonly List<(float lo, float hi, object owner)> keySpans = [];

    /// <summary>Minimum half width in pixels of a reserved stretch.</summary>
    internal const float LEAST_HALF = 8;

    /// <summary>Scratch list for methods that go through the sprites of a thing; empty between their calls.</summary>
    internal readonly List<SpriteRenderer> drawn = [];

    /// <summary>Reserves the ground of a thing: a small one's usual width, or all of a large one's picture.</summary>
    public void ReserveKey(Entity e)
    {
        if (!e.Lives()) return;
        float half = e is Rock or OreNode or IronPile or AcidPlant ? KeyWindows.FixedHalf(e) : 0;
        if (half == 0) Keep(DrawnSpan(e, SpanAround(e.X, LEAST_HALF)), e);
        else Keep(SpanAround(e.X, half), e);
    }

    /// <summary>Reserves a stretch of ground as long as its owner is there. Those that he has already stay reserved.</summary>
    internal void Keep((float lo, float hi) span, object owner) => keySpans.Add((span.lo, span.hi, owner));

    /// <summary>A span, widened to all that is drawn of a thing above the ground.</summary>
    internal (float lo, float hi) DrawnSpan(Component e, (float lo, float hi) span)
    {
        e.Object.GetAll(drawn);
        foreach (var part in drawn)
        {
            if (!part.Enabled || !part.Sprite.Lives()) continue;
            var box = part.Bounds;
            if (box.Top > 0) span = (Math.Min(span.lo, box.X), Math.Max(span.hi, box.Right));
        }
        drawn.Clear();
        return span;
    }

    /// <summary>
    /// Whether a thing of this half width keeps its distance from all reserved ground and from straits. Test stands have neither.
    /// </summary>
    public bool KeySpansFree(float x, float half)
    {
        if (!NoStandOpen) return true;
        float lo = x - half - CLEARANCE, hi = x + half + CLEARANCE;
        if (OnStrait(lo - BIG_GAP, hi + BIG_GAP)) return false;
        foreach (var span in keySpans)
            if (lo < span.hi && hi > span.lo && Holds(span)) return false;
        return true;
    }

    /// <summary>Whether a stretch is still reserved: its owner is there and doesn't leave it to ore.</summary>
    internal bool Holds((float lo, float hi, object owner) span) =>
        span.owner.Lives() && !OreMayTake(span.lo, span.hi);

    /// <summary>The hearts of the caravan's oases; ore may lie there, though nothing else does.</summary>
    [Party] internal static readonly List<(float lo, float hi)> oasisCores = [];

    /// <summary>True while a place for ore or crystal is being looked for.</summary>
    internal bool oreSpot;

    /// <summary>Whether ore or crystal is being placed, and may lie on this reserved stretch: the heart of an oasis.</summary>
    bool OreMayTake(float lo, float hi)
    {
        if (oreSpot)
            foreach (var (a, b) in oasisCores)
                if (Maths.Near(a, lo) && Maths.Near(b, hi)) return true;
        return false;
    }

    public static bool Overlaps(List<(float lo, float hi)> spans, float lo, float hi)
    {
        foreach (var (a, b) in spans)
            if (lo < b && hi > a) return true;
        return false;
    }

    /// <summary>Whether a stretch touches a strait's near beach or lies beyond it, where no walker can get at it.</summary>
    internal static bool OnStrait(float lo, float hi)
    {
        foreach (var (a, b) in StraitPlan)
            if (a > 0 ? hi > a - STRAIT_BEACH : lo < b + STRAIT_BEACH) return true;
        return false;
    }
}
