namespace Tarnwel;

/// <summary>What ends the world on a side: rocks, dunes, a dead end, or a boss's den.</summary>
public sealed class MapEdge : Component
{
    /// <summary>The kinds of end that a map has on the left and on the right.</summary>
    public readonly record struct Map(string Left, string Right);

    /// <summary>A kind of end.</summary>
    /// <param name="Sheet">Name of the end's sheet without its side, "_l" or "_r".</param>
    /// <param name="Reach">Pixels from the end's inner edge to the front of a hero who can go no further.</param>
    /// <param name="ReachRight">Reach on the right side; −1 if it doesn't differ.</param>
    /// <param name="Spawn">
    /// Builds an end that is more than a picture, given the stage, the side, and the pixels from the middle of the map to the
    /// end's inner edge.
    /// </param>
    /// <param name="Sides">The only side that the end fits: −1, 1, or 0 for both.</param>
    /// <param name="View">Pixels that a camera may look past the place where a hero can go no further.</param>
    /// <param name="Unpainted">Whether a missing sheet is no error. Today all ends are painted.</param>
    /// <param name="Backed">Whether the biome's own end stands behind this one.</param>
    public sealed record Kind(string Id, string Title, string Sheet, float Reach, float ReachRight = -1,
        Action<SceneObject, int, float> Spawn = null, int Sides = 0, float View = VIEW, bool Unpainted = false,
        bool Backed = false)
    {
        public float ReachOn(int side) => side < 0 || ReachRight < 0 ? Reach : ReachRight;
    }

    /// <summary>The View of a usual end.</summary>
    public const float VIEW = 180;

    /// <summary>Pixels from a hero's middle to his front.</summary>
    const float HERO_FRONT = 18;

    internal const int ORDER_BODY = -8;

    public static readonly Kind[] Kinds =
    [
        new("rocks",     "каменный завал",    "edge_rocks",     108),
        new("crags",     "скалы",             "edge_crags",     108),
        new("dunes",     "дюны",              "edge_dunes",     215, 265),
        new("rift",      "Босс-Глаз",         null,             RiftBoss.REACH, View: RiftBoss.VIEW,
            Spawn: (stage, side, line) => RiftBoss.Spawn(stage, side, line)),
        new("salt",      "Пустынная жижа",    null,             123, Spawn: SaltRock.Spawn, View: 238, Backed: true),
        new("heart",     "главная тварь",     null,             HeartEdge.REACH, Spawn: HeartEdge.Spawn, Sides: 1,
            View: HeartEdge.VIEW),
        new("winter",    "тупик Зимы",        "edge_winter",    108, Unpainted: true),
        new("islands",   "тупик Островов",    "edge_islands",   108, Unpainted: true),
        new("megapolis", "тупик Мегаполиса",  "edge_megapolis", 108, Unpainted: true),
    ];

    [Party] static float viewLeft = VIEW, viewRight = VIEW;

    /// <summary>The ends of this world. A boss takes the place of one.</summary>
    public static Map Current
    {
        get
        {
            var card = Biomes.Current;
            if (string.IsNullOrEmpty(card.Boss)) return card.Edges;
            return World.BossSide < 0 ? card.Edges with { Left = card.Boss } : card.Edges with { Right = card.Boss };
        }
    }

    /// <summary>The kind with this name; null for an unknown one.</summary>
    public static Kind Find(string id)
    {
        foreach (var kind in Kinds)
            if (kind.Id == id) return kind;
        return null;
    }

    /// <summary>Pixels that a camera may look past the end of the map.</summary>
    public static float ViewPast(int side) => side < 0 ? viewLeft : viewRight;

    /// <summary>
    /// Pixels from the end's inner edge to the middle of a hero who can go no further; Kind.Reach counts to his front.
    /// </summary>
    public static float InsetOf(int side) => Find(At(Current, side)) is { } kind ? kind.ReachOn(side) - HERO_FRONT : 0;

    public static void Build(SceneObject stage, Material material)
    {
        var ends = Current;
        viewLeft = Find(ends.Left)?.View ?? VIEW;
        viewRight = Find(ends.Right)?.View ?? VIEW;
        Make(stage, material, side: -1, ends.Left);
        Make(stage, material, side: 1, ends.Right);
    }

    static string At(Map ends, int side) => side < 0 ? ends.Left : ends.Right;

    static void Make(SceneObject stage, Material material, int side, string id)
    {
        var kind = Find(id);
        if (kind == null)
        {
            Log.Error($"Край карты: нет вида «{id}» в MapEdge.Kinds");
            return;
        }
        if (kind.Sides != 0 && kind.Sides != side)
        {
            Log.Error($"Край карты: «{kind.Title}» на эту сторону не годится");
            return;
        }
        float line = World.HalfOf(side) + HERO_FRONT - kind.ReachOn(side);
        kind.Spawn?.Invoke(stage, side, line);
        // The end whose sheet is shown: this one, or the biome's own behind it; null if there is only what Spawn has built.
        var painted = kind.Spawn == null ? kind : kind.Backed ? Find(At(Biomes.Current.Edges, side)) : null;
        if (painted?.Sheet != null) Paint(stage, material, side, painted, line);
    }

    /// <param name="line">Distance from the middle of the map to the end's inner edge.</param>
    static void Paint(SceneObject stage, Material material, int side, Kind kind, float line)
    {
        string name = kind.Sheet + (side < 0 ? "_l" : "_r");
        if (Tex.Maybe(name) is [var picture, ..])
        {
            var edge = new SceneObject("MapEdge " + name, stage).Add<MapEdge>();
            Put(edge.Object, picture, (picture.Bounds.W / 2 + line) * side, material);
        }
        else if (!kind.Unpainted) Log.Error("Край карты: нет листа Sprites/" + name);
    }

    internal static SpriteRenderer Put(SceneObject edge, Sprite picture, float x, Material material) =>
        edge.AddSprite(picture.Name, material, ORDER_BODY, picture, new(Maths.Round(x), 0));
}
