namespace Tarnwel;

// What the heavy drone can stand on, and how high it has to fly.
public partial class HeavyDrone
{
    /// <summary>Half the drone's width in pixels.</summary>
    const float SPAN = 60;

    /// <summary>Half the headquarters' width in pixels.</summary>
    const float HQ_HALF = Hq.HALF_W;

    /// <summary>Pixels to either side of the perch's middle within which the drone stands on it.</summary>
    const float PERCH_HALF = 6;

    /// <summary>Height in pixels that the drone must clear over the headquarters' middle.</summary>
    const float HQ_TOP = 196;

    /// <summary>Pixels to either side of the headquarters' middle within which the drone must clear HQ_TOP.</summary>
    const float TOP_HALF = 40;

    /// <summary>Height at which the drone may pass the headquarters' edges.</summary>
    const float HQ_EDGE = 160;

    /// <summary>Pixels that the safe height falls for each pixel away from a thing.</summary>
    const float SLOPE = 2;

    /// <summary>Things that the drone must fly over: their left and right ends, and their height, all as places in the world.</summary>
    readonly List<(float From, float To, float Top)> obstacles = [];

    /// <summary>The middle and the height of the roof on which the drone may stand; null for none.</summary>
    (float X, float Top)? perch;

    /// <summary>Lets the drone stand on a roof.</summary>
    public void Perch(float x, float top) => perch = (x, top);

    /// <summary>Forgets that roof. It doesn't make the drone fly off.</summary>
    public void Unperch() => perch = null;

    /// <summary>Adds a thing that the drone must fly over.</summary>
    public void Obstacle(float from, float to, float top) => obstacles.Add((from, to, top));
    public void ClearObstacles() => obstacles.Clear();

    /// <summary>Returns a place on the ground beside a thing, on the side of the drone's home.</summary>
    /// <param name="half">Half the thing's width.</param>
    /// <param name="gap">Pixels between the thing and the drone.</param>
    public Vector2 SpotBeside(float x, float half, float gap) => new(x + (homeX >= x ? 1 : -1) * (half + SPAN + gap), groundY);

    /// <summary>Returns a place on the ground beside the headquarters: on its left (−1) or its right (1).</summary>
    public Vector2 GroundSpot(int side)
    {
        // The drone may land this far off its goal, and must not be over the headquarters even then.
        float gap = Math.Max(Cfg.landGap, NEAR_TARGET);
        return new(homeX + side * (gap + HQ_HALF + SPAN), groundY);
    }

    /// <summary>
    /// Returns the height at which the drone's feet come to rest. With cargo they stay in the air, because the cargo touches down
    /// first.
    /// </summary>
    float SurfaceAt(float x)
    {
        float y = Math.Abs(x - homeX) < HQ_HALF + SPAN ? groundY + PAD_TOP : groundY;
        if (perch is { } roof && Math.Abs(x - roof.X) < PERCH_HALF) y = Math.Max(y, roof.Top);
        if (!HasCargo) return y;
        return Math.Max(y, Math.Max(groundY, OverShelf(x) ? shelfY : groundY) + Hang);
    }

    /// <summary>Returns the lowest height at which the drone's feet can pass x, so that neither it nor its cargo hits anything.</summary>
    float SlopeAt(float x)
    {
        float away = Math.Abs(x - homeX) - SPAN;
        float y = groundY + (away <= HQ_HALF
            ? Maths.Lerp(HQ_TOP + Cfg.clearance, HQ_EDGE, Ease.Smooth((away - TOP_HALF) / (HQ_HALF - TOP_HALF)))
            : Math.Max(0, HQ_EDGE - SLOPE * (away - HQ_HALF)));
        var (wide, below) = HasCargo ? (SPAN + cargoHalf, Hang) : (SPAN, 0);
        foreach (var (from, to, top) in obstacles)
        {
            float gap = Math.Max(0, Math.Max(from - wide - x, x - to - wide));
            y = Math.Max(y, top + Cfg.clearance + below - SLOPE * gap);
        }
        // Cargo must be above its shelf before it comes over it: a drone whose cargo touches the shelf can't move sideways.
        if (HasCargo && shelfHalf > 0)
            y = Math.Max(y, shelfY + Hang + HOVER_UP - SLOPE * Math.Max(0, Math.Abs(x - shelfX) - shelfHalf));
        return y;
    }
}
