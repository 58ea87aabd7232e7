namespace Tarnwel;

// Changes a shape (s) when one of its handles (g) is dragged to a point (p) of the pack's cavity. Shapes are never modified: each
// move makes a new one, and the backpack is built again.
public sealed partial class PackStand
{
    /// <summary>In pixels: the greatest width and height of a shape, and the least width of its top and of its bottom.</summary>
    const float WIDEST = 28, HIGHEST = 32, LEAST_TOP = 4, LEAST_BOTTOM = 2;

    /// <summary>In pixels: the greatest radii of the rounded corners below and above, and the least width of the inlet.</summary>
    const float MOST_BOTTOM_ROUND = 12, MOST_TOP_ROUND = 8, LEAST_INLET = 2;

    /// <summary>Pixels that a humped shape keeps of its lid beside the inlet, and of its floor beside the rounding.</summary>
    const float LID_ROOM = 1.5f, FLOOR_ROOM = 3;

    /// <summary>Pixels beyond the shell at which the pivot may still lie.</summary>
    const int PIVOT_OUT = 4;

    void Drag(Carrier carrier, Grip g, Vector2 to)
    {
        var p = carrier.Pack.CavityPoint((to - carrier.Lens.Position) / LENS);
        var old = carrier.Pack.Shape;
        float width = carrier.Pack.Sim.W;
        var shape =
            g == Grip.Pivot ? DragPivot(old, width, p)
            : old.IsHump ? DragHump(old, width, g, p)
            : DragSides(old, width, g, p);
        if (shape != old) Reshape(carrier, shape);
    }

    /// <summary>Limits a value to a range. If the ends have crossed, the lower end wins.</summary>
    static float Clamp(float v, float least, float most) => Math.Max(least, Math.Min(v, most));

    /// <summary>Rounds to half pixels.</summary>
    static float Half(float v) => Maths.Round(2 * v) / 2;

    /// <summary>
    /// Returns the greatest width of an inlet in a top of this width. An inlet is an even number of pixels wide.
    /// </summary>
    static float WidestInlet(float top) => Math.Max(LEAST_INLET, 2 * MathF.Floor(top / 2));

    static PackShape DragPivot(PackShape s, float width, Vector2 p)
    {
        int reach = s.Shell + PIVOT_OUT;
        float fromBack = Clamp(Maths.Round(width - p.X), -reach, width + reach);
        var at = new Vector2(fromBack, Clamp(Maths.Round(p.Y), -reach, s.Height + reach));
        if (at == s.Pivot) return s;
        return s.IsHump
            ? new(s.Title, s.Height, s.Lid, s.Floor, s.BottomRound, s.TopRound, s.Hump, s.Shell, s.Inlet, at)
            : new(s.Title, s.TopWidth, s.BottomWidth, s.Height, s.BottomRound, s.TopRound, s.Shell, s.Inlet, at);
    }

    static PackShape DragSides(PackShape s, float width, Grip g, Vector2 p)
    {
        var (top, bottom, height, low, high, inlet) = (s.TopWidth, s.BottomWidth, s.Height, s.BottomRound, s.TopRound, s.Inlet);
        float aside = Math.Abs(p.X - width / 2);
        switch (g)
        {
            case Grip.Top:
                top = Clamp(Maths.Round(2 * aside), LEAST_TOP, WIDEST);
                height = Clamp(Maths.Round(p.Y), LEAST_TOP, HIGHEST);
                break;
            case Grip.Bottom:      bottom = Clamp(Maths.Round(2 * aside), LEAST_BOTTOM, WIDEST); break;
            case Grip.BottomRound: low = Clamp(Half(p.Y), 0, MOST_BOTTOM_ROUND); break;
            case Grip.TopRound:    high = Clamp(Half(height - p.Y), 0, MOST_TOP_ROUND); break;
            case Grip.Inlet:       inlet = Clamp(2 * Maths.Round(aside), LEAST_INLET, Math.Max(top, LEAST_TOP) - 2); break;
        }
        inlet = Math.Min(inlet, WidestInlet(top - 2 * high));
        bool same = (top, bottom, height, low, high, inlet) ==
            (s.TopWidth, s.BottomWidth, s.Height, s.BottomRound, s.TopRound, s.Inlet);
        return same ? s : new(s.Title, top, bottom, height, low, high, s.Shell, inlet, s.PivotSet);
    }

    static PackShape DragHump(PackShape s, float width, Grip g, Vector2 p)
    {
        var (height, lid, floor, low, high, inlet) = (s.Height, s.Lid, s.Floor, s.BottomRound, s.TopRound, s.Inlet);
        Vector2[] hump = [.. s.Hump];
        float fromBack = Half(width - p.X);
        switch (g)
        {
            case Grip.Top:
                lid = Clamp(fromBack, high + inlet + LID_ROOM, WIDEST);
                height = Clamp(Maths.Round(p.Y), hump.Length + 3, HIGHEST);
                break;
            case Grip.Bottom:      floor = Clamp(fromBack, low + FLOOR_ROOM, WIDEST); break;
            case Grip.BottomRound: low = Clamp(Half(p.Y), 0, Math.Min(floor - FLOOR_ROOM, height / 2)); break;
            case Grip.TopRound:    high = Clamp(Half(height - p.Y), 0, Math.Min(lid - inlet - LID_ROOM, MOST_TOP_ROUND)); break;
            case Grip.Inlet:
                inlet = Clamp(2 * Maths.Round(Math.Abs(p.X - s.ThroatX)), LEAST_INLET, WidestInlet(lid - high - LID_ROOM));
                break;
            default:
                int k = g - Grip.Hump0;
                float under = k + 1 < hump.Length ? hump[k + 1].Y + 1 : 1, over = (k > 0 ? hump[k - 1].Y : height) - 1;
                hump[k] = new(Clamp(fromBack, 1, WIDEST), Clamp(Half(p.Y), under, over));
                break;
        }
        Order(hump, height);
        bool same = (height, lid, floor, low, high, inlet) == (s.Height, s.Lid, s.Floor, s.BottomRound, s.TopRound, s.Inlet);
        return same && hump.SequenceEqual(s.Hump)
            ? s : new(s.Title, height, lid, floor, low, high, hump, s.Shell, inlet, s.PivotSet);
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
    void Nudge(Carrier carrier, Grip g, Vector2 way)
    {
        const float STEP = 0.5f, FARTHEST = 4;
        PackShape[] before = [.. shapes];
        var from = GripWorld(carrier, g);
        for (float far = STEP; far <= FARTHEST && shapes[carrier.Index] == before[carrier.Index]; far += STEP)
            Drag(carrier, g, from + way * far * LENS);
        Commit(before);
    }

    /// <summary>Builds a carrier's backpack again in another shape, and moves over what fits of its grains and parts.</summary>
    void Reshape(Carrier carrier, PackShape shape)
    {
        var old = carrier.Pack;
        int[] parts = [.. old.Sim.Parts.Select(static part => part.Part)];
        int grams = (int)(old.Energy + HAIR);
        shapes[carrier.Index] = shape;
        GivePack(carrier);
        carrier.Pack.CoverLike(old);
        old.Destroy();
        GiveLens(carrier);
        foreach (int part in parts) carrier.Pack.AddPart(part);
        carrier.Pack.Stock(grams);
        Mount(0);
        PlaceLenses();
    }
}
