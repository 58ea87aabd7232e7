namespace Tarnwel;

// Props: single things in the background, right behind the ground that is walked on. Only those beside caves may stand twice.
public sealed partial class World
{
    /// <summary>
    /// Sorting order of new props beside caves and on the boss's ground, and of the gardeners' dome. Those that a saved party
    /// brings back have Prop.ORDER.
    /// </summary>
    internal const int BACK_ORDER = -9;

    /// <summary>
    /// Zones in the catalogue of props: around the caves, in the forest, behind the titan's shaft (STATION_ZONE), and all other
    /// ground.
    /// </summary>
    public const string CAVE_ZONE = "rift", FOREST_ZONE = "forest", STATION_ZONE = "station", OPEN_ZONE = "";

    public readonly List<Prop> props = [];
    public IReadOnlyList<Prop> Props => props;

    /// <summary>The silhouettes of the props.</summary>
    public readonly List<Layout.Bulk> propBulks = [];

    /// <summary>The props' records, sorted, so that a saved file doesn't depend on their order in memory.</summary>
    public List<PropSave> CaptureProps() =>
    [
        .. props.Where(static prop => prop.Lives())
            .OrderBy(static prop => prop.Kind, StringComparer.Ordinal).ThenBy(static prop => prop.X)
            .Select(static prop => new PropSave { kind = prop.Kind, x = prop.X }),
    ];

    /// <summary>Whether a kind belongs to this biome.</summary>
    public static bool InDeck(PropKit.Kind kind) => kind.Category == Biomes.Current.Key;

    /// <summary>This biome's kinds that may stand anywhere in the open and don't stand yet.</summary>
    internal List<PropKit.Kind> FreeDeck() =>
        [.. PropKit.Kinds.Where(kind => kind.Zone == OPEN_ZONE && InDeck(kind) && !PropStands(kind))];

    internal bool PropStands(PropKit.Kind kind) => props.Exists(prop => prop.Lives() && prop.Kind == kind.Name);

    /// <summary>Silhouette of a prop. Walls, turrets and things with a title in "more" may stand in front of it.</summary>
    internal static Layout.Bulk PropShape(PropKit.Kind kind, params string[] more)
    {
        var shape = Prop.Silhouette(kind.Name);
        shape.Behind = [Layout.Find(nameof(Wall)).Title, Layout.Find(nameof(Turret)).Title, Layout.TurretStop.Title, .. more];
        return shape;
    }

    /// <summary>Builds a prop. Returns its name and place for the log.</summary>
    internal string MakeProp(PropKit.Kind kind, float x, Layout.Bulk shape, int order)
    {
        var prop = Under<Prop>(Stage);
        prop.Init(kind.Name, x, Pallor.Props, order);
        props.Add(prop);
        shape.Offset = Maths.Round(x);
        propBulks.Add(shape);
        return $" {kind.Name}@{Whole(x)}";
    }
}
