namespace Tarnwel;

public static partial class Layout
{
    /// <summary>Pixels between two places that are tried for a large thing.</summary>
    const float COARSE_STEP = 16;

    /// <summary>
    /// Returns the world x of a random free place for a large thing, but never one near a cave; NaN if there is none. The
    /// search moves the shape, and leaves it at the last place that it tried.
    /// </summary>
    /// <param name="edge">Greatest distance from the base.</param>
    /// <param name="anywhere">
    /// Whether the thing may also stand between the walls. Then only the ends of each free stretch are tried, else all of it.
    /// </param>
    /// <param name="ok">Whether the thing may stand at an x; null for a thing that isn't particular.</param>
    /// <param name="edgeLeft">Greatest distance on the left; NaN if that is the edge too.</param>
    public static float PlaceLandmark(Bulk shape, List<Window> windows, List<Bulk> taken, float edge, bool anywhere,
        Func<float, bool> ok = null, float edgeLeft = float.NaN)
    {
        // The windows that the thing must not block; not those of things that may stand in front of it (shape.Behind).
        var barring = shape.Behind == null ? windows : windows.FindAll(window => !shape.Allows(window));
        var places = new List<float>();
        for (int side = -1; side <= 1; side += 2)
        {
            float end = side < 0 && !float.IsNaN(edgeLeft) ? edgeLeft : edge;
            var (near, far) = Reach(shape, side);
            foreach (var (lo, hi) in FreeSpans(side, barring, taken, Math.Max(Cfg.baseGap, 0), end))
            {
                // INNER is the ground between the walls, RIFT that around a cave.
                int district = At((lo + hi) / 2).Id;
                if (anywhere ? district == RIFT : district is INNER or RIFT) continue;
                float first = lo + near, last = hi - far;
                if (anywhere) Ends(first, last, side);
                else
                    for (float d = first; d <= last; d += COARSE_STEP)
                        if (Stands(d, side)) places.Add(shape.Offset);
            }
        }
        return places.Count == 0 ? float.NaN : places[SharedRandom.Range(0, places.Count)];

        void Ends(float first, float last, int side)
        {
            float d = first;
            while (d <= last && !Stands(d, side)) d += TRY_STEP;
            if (d > last) return;
            float nearest = shape.Offset;
            places.Add(nearest);
            for (d = last; d >= first; d -= TRY_STEP)
                if (Stands(d, side))
                {
                    if (shape.Offset != nearest) places.Add(shape.Offset);
                    return;
                }
        }

        bool Stands(float distance, int side)
        {
            shape.Offset = Maths.Round(distance) * side;
            return (ok == null || ok(shape.Offset)) && Fits(shape, windows, taken);
        }
    }

    /// <summary>Pixels that a silhouette reaches from its anchor towards the base (near), and away from it (far).</summary>
    static (float near, float far) Reach(Bulk shape, int side) =>
        side < 0 ? (shape.LocalHi, -shape.LocalLo) : (-shape.LocalLo, shape.LocalHi);
}
