namespace Tarnwel;

// Changes a shape when one of its handles is dragged to a point of the pack's cavity. Shapes are never modified: each move makes
// a new one, and the backpack is built again. A move that would close the inlet (the throat) isn't made.
public sealed partial class PackStand
{
    /// <summary>In pixels: the greatest width of a shape, and the least width of its top and of its bottom.</summary>
    const float WIDEST = 28, LEAST_TOP = 4, LEAST_BOTTOM = 2;

    /// <summary>In pixels: the greatest and the least height of a shape.</summary>
    const float HIGHEST = 32, LOWEST = 4;

    /// <summary>In pixels: the greatest radii of the rounded corners below and above, and the least width of the inlet.</summary>
    const float MOST_BOTTOM_ROUND = 12, MOST_TOP_ROUND = 8, LEAST_INLET = 2;

    /// <summary>Pixels that a humped shape keeps of its lid beside the inlet, and of its floor beside the rounding.</summary>
    const float LID_ROOM = 1.5f, FLOOR_ROOM = 3;

    /// <summary>Pixels beyond the shell at which the pivot may still lie.</summary>
    const int PIVOT_OUT = 4;

    void Drag(Carrier carrier, Grip grip, Vector2 to)
    {
        var point = carrier.Pack.CavityPoint((to - carrier.Lens.Position) / LENS);
        var old = carrier.Pack.Shape;
        float width = carrier.Pack.Sim.W;
        var shape =
            grip == Grip.Pivot ? DragPivot(old, width, point)
            : old.IsHump ? DragHump(old, width, grip, point)
            : DragSides(old, width, grip, point);
        if (shape != old && (PackSim.HasThroat(shape) || !PackSim.HasThroat(old))) Reshape(carrier, shape);
    }

    /// <summary>Limits a value to a range. If the ends have crossed, the lower end wins.</summary>
    static float Clamp(float v, float least, float most) => Math.Max(least, Math.Min(v, most));

    /// <summary>Rounds to half pixels.</summary>
    static float Half(float v) => Maths.Round(2 * v) / 2;

    /// <summary>
    /// Returns the greatest width of an inlet in a top of this width. An inlet is an even number of pixels wide.
    /// </summary>
    static float WidestInlet(float top) => Math.Max(LEAST_INLET, 2 * MathF.Floor(top / 2));

    static PackShape DragPivot(PackShape old, float width, Vector2 point)
    {
        int reach = old.Shell + PIVOT_OUT;
        float fromBack = Clamp(Maths.Round(width - point.X), -reach, width + reach);
        var at = new Vector2(fromBack, Clamp(Maths.Round(point.Y), -reach, old.Height + reach));
        if (at == old.Pivot) return old;
        return old.IsHump
            ? new(old.Title, old.Height, old.Lid, old.Floor, old.BottomRound, old.TopRound, old.Hump, old.Shell, old.Inlet, at)
            : new(old.Title, old.TopWidth, old.BottomWidth, old.Height, old.BottomRound, old.TopRound, old.Shell, old.Inlet, at);
    }

    static PackShape DragSides(PackShape old, float width, Grip grip, Vector2 point)
    {
        var before = (old.TopWidth, old.BottomWidth, old.Height, old.BottomRound, old.TopRound, old.Inlet);
        var (top, bottom, height, bottomRound, topRound, inlet) = before;
        float aside = Math.Abs(point.X - width / 2);
        switch (grip)
        {
            case Grip.Top:
                top = Clamp(Maths.Round(2 * aside), LEAST_TOP, WIDEST);
                height = Clamp(Maths.Round(point.Y), LOWEST, HIGHEST);
                break;
            case Grip.Bottom:      bottom = Clamp(Maths.Round(2 * aside), LEAST_BOTTOM, WIDEST); break;
            case Grip.BottomRound: bottomRound = Clamp(Half(point.Y), 0, MOST_BOTTOM_ROUND); break;
            case Grip.TopRound:    topRound = Clamp(Half(height - point.Y), 0, MOST_TOP_ROUND); break;
            case Grip.Inlet:       inlet = Clamp(2 * Maths.Round(aside), LEAST_INLET, Math.Max(top, LEAST_TOP) - 2); break;
        }
        inlet = Math.Min(inlet, WidestInlet(top - 2 * topRound));
        bool same = (top, bottom, height, bottomRound, topRound, inlet) == before;
        return same ? old : new(old.Title, top, bottom, height, bottomRound, topRound, old.Shell, inlet, old.PivotSet);
    }

    static PackShape DragHump(PackShape old, float width, Grip grip, Vector2 point)
    {
        var before = (old.Height, old.Lid, old.Floor, old.BottomRound, old.TopRound, old.Inlet);
        var (height, lid, floor, bottomRound, topRound, inlet) = before;
        Vector2[] hump = [.. old.Hump];
        // A hump is measured from its straight side, which lies at the carrier's back, on the right.
        float fromBack = Half(width - point.X);
        switch (grip)
        {
            case Grip.Top:
                lid = Clamp(fromBack, topRound + inlet + LID_ROOM, WIDEST);
                height = Clamp(Maths.Round(point.Y), hump.Length + 3, HIGHEST);
                break;
            case Grip.Bottom:      floor = Clamp(fromBack, bottomRound + FLOOR_ROOM, WIDEST); break;
            case Grip.BottomRound: bottomRound = Clamp(Half(point.Y), 0, Math.Min(floor - FLOOR_ROOM, height / 2)); break;
            case Grip.TopRound:
                topRound = Clamp(Half(height - point.Y), 0, Math.Min(lid - inlet - LID_ROOM, MOST_TOP_ROUND));
                break;
            case Grip.Inlet:
                float widest = WidestInlet(lid - topRound - LID_ROOM);
                inlet = Clamp(2 * Maths.Round(Math.Abs(point.X - old.ThroatX)), LEAST_INLET, widest);
                break;
            default:
                int k = grip - Grip.Hump0;
                float under = k + 1 < hump.Length ? hump[k + 1].Y + 1 : 1, over = (k > 0 ? hump[k - 1].Y : height) - 1;
                hump[k] = new(Clamp(fromBack, 1, WIDEST), Clamp(Half(point.Y), under, over));
                break;
        }
        Order(hump, height);
        bool same = (height, lid, floor, bottomRound, topRound, inlet) == before;
        return same && hump.SequenceEqual(old.Hump)
            ? old : new(old.Title, height, lid, floor, bottomRound, topRound, hump, old.Shell, inlet, old.PivotSet);
    }

    /// <summary>
    /// Puts the hump's points in order from the top down, each at least a pixel below the one before it and the last above the
    /// floor.
    /// </summary>
    static void Order(Vector2[] hump, float height)
    {
        for (int i = 0; i < hump.Length; i++) hump[i].Y = Math.Min(hump[i].Y, (i > 0 ? hump[i - 1].Y : height) - 1);
        for (int i = hump.Length - 1; i >= 0; i--) hump[i].Y = Math.Max(hump[i].Y, (i + 1 < hump.Length ? hump[i + 1].Y : 0) + 1);
    }

    /// <summary>Moves a handle by the smallest step that changes the shape.</summary>
    void Nudge(Carrier carrier, Grip grip, Vector2 way)
    {
        const float STEP = 0.5f, FARTHEST = 4;
        PackShape[] before = [.. shapes];
        var from = GripWorld(carrier, grip);
        for (float far = STEP; far <= FARTHEST && shapes[carrier.Index] == before[carrier.Index]; far += STEP)
            Drag(carrier, grip, from + way * far * LENS);
        Commit(before);
    }

    /// <summary>Builds a carrier's backpack again in another shape, and moves over what fits of its grains and parts.</summary>
    void Reshape(Carrier carrier, PackShape shape)
    {
        var old = carrier.Pack;
        int[] parts = [.. old.Sim.Parts.Select(static part => part.Part)];
        int grams = (int)(old.Energy + NEGLIGIBLE_GRAMS);
        shapes[carrier.Index] = shape;
        GivePack(carrier);
        carrier.Pack.CoverLike(old);
        old.Destroy();
        GiveLens(carrier);
        foreach (int part in parts) carrier.Pack.AddPart(part);
        carrier.Pack.Stock(grams);
        MovePacks(dt: 0);
        PlaceLenses();
    }
}
