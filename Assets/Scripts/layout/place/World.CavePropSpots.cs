namespace Tarnwel;

// Each cave has something strange on both sides.
public sealed partial class World
{
    /// <summary>Pixels from a cave within which a place for its prop is looked for.</summary>
    const float CAVE_PROP_FAR = 420;

    /// <summary>Pixels beyond the first place found within which others count, too.</summary>
    const float CAVE_PROP_SPREAD = 40;

    /// <summary>Pixels from a cave's middle at which its side begins; negative, as a prop may reach over the middle.</summary>
    const float CAVE_PROP_INNER = -60;

    /// <summary>Pixels between two places that are tried.</summary>
    const float PROP_STEP = 4;

    void RestoreCaveProps(List<PropSave> saved)
    {
        string line = "";
        foreach (var known in saved)
        {
            var kind = PropKit.Find(known.kind);
            if (kind.Name == known.kind && kind.Zone == CAVE_ZONE)
                line += MakeProp(kind, known.x, CavePropShape(kind), Prop.ORDER);
        }
        Log.Info("Разметчик, фоны у пещер:" + line);
    }

    /// <summary>Silhouette of a cave's prop. Cocoons may hang in front of it, too.</summary>
    static Layout.Bulk CavePropShape(PropKit.Kind kind) => PropShape(kind, Layout.Find(nameof(Cocoon)).Title);

    public void PlaceCaveProps()
    {
        var deck = new List<PropKit.Kind>();
        string line = "";
        foreach (var cave in Caves)
        {
            if (!cave.Lives() || OutpostAt(cave.X)) continue;
            for (int way = -1; way <= 1; way += 2)
            {
                if (deck.Count == 0) deck.AddRange(PropKit.Kinds.Where(static kind => kind.Zone == CAVE_ZONE));
                if (deck.Count > 0 && !HasCaveProp(cave.X, way)) line += PlaceCaveProp(deck, cave.X, way);
            }
        }
        Log.Info("Разметчик, фоны у пещер:" + line);
    }

    static bool OutpostAt(float x) => Outpost.All.Exists(post => post.Lives() && Math.Abs(post.X - x) < 1);

    bool HasCaveProp(float cave, int way) => props.Exists(prop => prop.Lives() && PropKit.Find(prop.Kind).Zone == CAVE_ZONE &&
        (prop.X - cave) * way > CAVE_PROP_INNER && (prop.X - cave) * way < CAVE_PROPS_REACH);

    string PlaceCaveProp(List<PropKit.Kind> deck, float cave, int way)
    {
        var (keys, taken) = (LayoutKeys(), LandmarkBulks());
        for (int t = 0; t < 2 * deck.Count; t++)
        {
            int i = SeenDecks.Pick(deck, static kind => kind.Name);
            var shape = CavePropShape(deck[i]);
            var places = new List<float>();
            float end = CAVE_PROP_FAR;
            for (float away = 0; away <= end; away += PROP_STEP)
            {
                shape.Offset = Maths.Round(cave + away * way);
                if (!Layout.Fits(shape, keys, taken)) continue;
                if (places.Count == 0) end = Math.Min(end, away + CAVE_PROP_SPREAD);
                places.Add(shape.Offset);
            }
            if (places.Count == 0) continue;
            float x = OneOf(places);
            string name = MakeProp(deck[i], x, shape, BACK_ORDER);
            deck.RemoveAt(i);
            return $"{name} ({Whole(Math.Abs(x - cave))} от пещеры)";
        }
        return $" бок пещеры {Whole(cave)} {SideWord(way)} — нет места";
    }
}
