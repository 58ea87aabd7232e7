using static Tarnwel.World;

namespace Tarnwel;

/// <summary>
/// Strews single strange things over the land, between the buildings and landmarks, in the forest and around the titan's shaft.
/// </summary>
sealed class ScatteredProps(World w)
{
    const string SPECIAL = "special";

    /// <summary>Random places that are tried for a prop in the forest.</summary>
    const int FOREST_PROP_TRIES = 40;

    /// <summary>Sorting order of props in the forest: in front of its trees.</summary>
    const int FOREST_ORDER = 3;

    /// <summary>Places a zone's props where the party had them, or at random.</summary>
    /// <param name="saved">All props of the party; null in a new world.</param>
    /// <param name="zone">One of World's constants ending in ZONE. OPEN_ZONE, an empty text, is all land outside the others.</param>
    public void PlaceScatteredProps(List<PropSave> saved, string zone)
    {
        if (zone == CAVE_ZONE)
        {
            if (saved != null) w.CaveProps.Restore(saved);
            w.PlaceCaveProps();
            return;
        }
        string line = zone switch
        {
            FOREST_ZONE => "Разметчик, фоны в лесу:",
            STATION_ZONE => "Разметчик, фоны станции:",
            _ => "Разметчик, штучные фоны:",
        };
        Log.Info(line + (saved == null ? ScatterProps(zone) : RestoreProps(saved, zone)));
    }

    string RestoreProps(List<PropSave> saved, string zone)
    {
        string line = "";
        foreach (var kind in PropDeck(zone, restored: true))
            if (saved.FindLast(prop => prop.kind == kind.Name) is { } known && !float.IsNaN(known.x))
                line += w.MakeProp(kind, known.x, PropShape(kind), zone == FOREST_ZONE ? FOREST_ORDER : Prop.ORDER);
        return line;
    }

    /// <summary>The kinds that a zone may get. Special ones have places of their own; here they are only restored.</summary>
    static List<PropKit.Kind> PropDeck(string zone, bool restored)
    {
        var deck = PropKit.Kinds.Where(kind => kind.Zone == zone &&
            (zone != OPEN_ZONE || InDeck(kind) || restored && kind.Category == SPECIAL)).ToList();
        SharedRandom.Shuffle(deck);
        return deck;
    }

    string ScatterProps(string zone)
    {
        int most = zone switch
        {
            STATION_ZONE => float.IsNaN(TitanShaftX) ? 0 : SharedRandom.Range(3, 6),
            FOREST_ZONE => w.forest.Lives() ? SharedRandom.Range(1, 3) : 0,
            _ => int.MaxValue,
        };
        var spread = zone == OPEN_ZONE ? new PropSpread(w.props) : null;
        var (station, windows, edge) = (StationSpan(), w.LayoutKeys(), w.LayoutEdge());
        var deck = PropDeck(zone, restored: false);
        SeenDecks.Order(deck, static kind => kind.Name);
        string line = "";
        int placed = 0;
        foreach (var kind in deck)
        {
            if (placed >= most || spread is { Full: true }) break;
            if (w.PropStands(kind)) continue;
            var shape = PropShape(kind);
            float x = zone == FOREST_ZONE ? ForestPropX(shape, windows) : ScatteredX(shape);
            if (float.IsNaN(x))
            {
                if (spread != null) line += $" {kind.Name} (нет места)";
                continue;
            }
            line += w.MakeProp(kind, x, shape, zone == FOREST_ZONE ? FOREST_ORDER : Prop.ORDER);
            spread?.Add(shape);
            placed++;
        }
        return line;

        float ScatteredX(Layout.Bulk shape)
        {
            var taken = w.LandmarkBulks();
            if (w.lots != null) taken.AddRange(w.lots.Select(static lot => lot.Bulk));
            return Layout.PlaceLandmark(shape, windows, taken, edge, anywhere: true, x =>
            {
                float lo = x + shape.LocalLo, hi = x + shape.LocalHi;
                if (zone == STATION_ZONE) return lo >= station.lo && hi <= station.hi;
                bool outside = float.IsNaN(station.lo) || hi <= station.lo || lo >= station.hi;
                return outside && (spread == null || spread.Allows(x, lo, hi));
            });
        }
    }

    /// <summary>World x of both ends of the station that is painted behind the titan's shaft; NaN without a shaft.</summary>
    static (float lo, float hi) StationSpan()
    {
        if (float.IsNaN(TitanShaftX) || Tex.Maybe(SceneryPlan.ROBOT_STATION) is not [var picture, ..])
            return (float.NaN, float.NaN);
        return SpanAround(TitanShaftX, picture.Rect.W / 2);
    }

    float ForestPropX(Layout.Bulk shape, List<Layout.Window> windows)
    {
        if (!w.forest.Lives()) return float.NaN;
        var taken = w.LandmarkBulks();
        taken.Remove(w.forestBulk);
        float lo = w.forestBulk.Lo - shape.LocalLo, hi = w.forestBulk.Hi - shape.LocalHi;
        for (int i = 0; i < FOREST_PROP_TRIES && lo <= hi; i++)
        {
            shape.Offset = Maths.Round(SharedRandom.Range(lo, hi));
            if (Layout.Fits(shape, windows, taken)) return shape.Offset;
        }
        return float.NaN;
    }
}
