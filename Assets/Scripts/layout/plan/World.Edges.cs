namespace Tarnwel;

// Where the base's buildings and the map end, as they are drawn.
public sealed partial class World
{
    /// <summary>
    /// EDGE_MARGIN: pixels that things keep from the pictures at the end of the map. EDGE_ROOM: further pixels that they keep
    /// from the end itself.
    /// </summary>
    const float EDGE_MARGIN = 16, EDGE_ROOM = 100;

    /// <summary>Pixels that things keep from RiftBoss, besides EDGE_MARGIN.</summary>
    const float RIFT_ROOM = 145;

    /// <summary>Half widths in pixels of the charge station and of the factory, as they are drawn.</summary>
    const float STATION_DRAWN_HALF = ChargeStation.HALF_W, FACTORY_DRAWN_HALF = Factory.HALF_W;

    /// <summary>Ends of the charge station's ground, as StationEdges measured them; NaN before.</summary>
    (float lo, float hi) stationEdges = (float.NaN, float.NaN);

    /// <summary>Greatest distance from the map's middle, x = 0, at which things may stand on either side.</summary>
    internal float LayoutEdge() => Math.Min(LayoutEdgeOf(side: -1), LayoutEdgeOf(side: 1));

    /// <summary>
    /// Greatest distance from the map's middle at which things may stand on a side. The colossus's yard lies beyond it.
    /// </summary>
    public float LayoutEdgeOf(int side)
    {
        float edge = HalfOf(side) - YardRoomOf(side) - EDGE_ROOM;
        foreach (var end in Stage.GetAll<MapEdge>()) edge = Math.Min(edge, Inner(end, side, shownAboveGround: false));
        foreach (var boss in Stage.GetAll<RiftBoss>())
            edge = Math.Min(edge, Inner(boss, side, shownAboveGround: true) - RIFT_ROOM);
        float claw = Math.Max(0, GameConfig.I.bosses.saltClawReach);
        foreach (var boss in Stage.GetAll<SaltRock>()) edge = Math.Min(edge, Inner(boss, side, shownAboveGround: true) - claw);
        return edge - EDGE_MARGIN;
    }

    /// <summary>Distance from the map's middle to the nearest picture of a thing on a side; infinite without one.</summary>
    /// <param name="shownAboveGround">True to count only pictures that are shown and reach above the ground.</param>
    float Inner(Component thing, int side, bool shownAboveGround)
    {
        float inner = float.PositiveInfinity;
        thing.Object.GetAll(drawn);
        foreach (var part in drawn)
        {
            if (!part.Sprite.Lives()) continue;
            var box = part.Bounds;
            if (shownAboveGround && (!part.Enabled || box.Top <= 0) || (box.Center.X > 0) != (side > 0)) continue;
            inner = Math.Min(inner, side > 0 ? box.X : -box.Right);
        }
        drawn.Clear();
        return inner;
    }

    /// <summary>The ends of the charge station's ground, measured once; until it is built, of the place kept for it.</summary>
    public float StationLo() => Station.Lives() ? StationEdges().lo : STATION_X - STATION_HALF;
    public float StationHi() => Station.Lives() ? StationEdges().hi : STATION_X + STATION_HALF;

    (float lo, float hi) StationEdges()
    {
        if (!float.IsNaN(stationEdges.lo)) return stationEdges;
        var window = EntityWindow(Station, Layout.Find(nameof(ChargeStation)), out _);
        return stationEdges = (window.SpanLo, window.SpanHi);
    }

    /// <summary>The ends of the charge station as it is drawn now.</summary>
    float StationLeft() => StationDrawn().lo;
    public float StationRight() => StationDrawn().hi;

    (float lo, float hi) StationDrawn()
    {
        var span = SpanAround(STATION_X, STATION_DRAWN_HALF);
        return Station.Lives() ? DrawnSpan(Station, span) : span;
    }

    /// <summary>Whether x lies between the outer edges of headquarters, factory and charge station, as they are drawn.</summary>
    public bool OnBase(float x)
    {
        var span = SpanAround(Factory.Lives() ? Factory.X : FACTORY_X, FACTORY_DRAWN_HALF);
        if (Hq.Lives()) span = Joined(span, SpanAround(Hq.X, Hq.HALF_W));
        if (Station.Lives()) span = Joined(span, SpanAround(Station.X, STATION_DRAWN_HALF));
        return span.lo <= x && x <= span.hi;
    }

    /// <summary>Whether x is near the factory, where no acid plants are laid, and no iron but the first deposit.</summary>
    public static bool NearFactory(float x) =>
        x > ConveyorLeft - FACTORY_ROOM && x < FACTORY_X + FACTORY_RIGHT + FACTORY_ROOM;

    /// <summary>Pixels on each side of the factory that count as near.</summary>
    const float FACTORY_ROOM = 600;
}
