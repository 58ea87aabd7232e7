namespace Tarnwel;

/// <summary>
/// A ruined house behind the ground. Only the first biome, the wastes, has any. A biome's BaseBackdrop is no such house, but one
/// of the <see cref="FarPlaces"/>.
/// </summary>
public sealed partial class Backdrop : Component
{
    /// <summary>The kinds of houses: towers, and broad ones with a honeycomb of flats.</summary>
    public const string SPIRE = "spire", COMB = "comb";
    public static readonly string[] Kinds = [SPIRE, COMB];

    /// <summary>Sorting order of the whole house among the world's things.</summary>
    const int ORDER = -9;

    /// <summary>Sorting orders of the house's parts among each other, from the back to the front.</summary>
    const int ORDER_BACK = -10, ORDER_BODY = -9, ORDER_CLUTTER = -8, ORDER_HANG = -7, ORDER_FRONT = -6;

    /// <summary>Depth from one row of houses to the next behind it, and from one picture of a house to the next.</summary>
    const float DEPTH_Z = 1, PIECE_Z = -0.0001f;

    /// <summary>Versions of the houses' scale and of their plan. Houses that were saved with other ones are planned again.</summary>
    internal const int SCALE = 16, PLAN = 1;

    /// <summary>Minimum share of its brightness that a house far back keeps.</summary>
    const float DARKEST = 0.2f;

    /// <summary>Share of its light that a wholly darkened part loses.</summary>
    const float DIM_LOSS = 0.85f;

    static readonly Color BACK_TINT = new(0.78f, 0.74f, 0.76f);

    /// <summary>Number of pictures that the house is made of.</summary>
    int pieces;

    /// <summary>Bit i is set if piece i of the <see cref="Pile"/> lies there. No pile has more than 30.</summary>
    int rubble;

    public string Kind { get; private set; }
    public float X { get; private set; }
    public int Seed { get; private set; }

    /// <summary>Row in which the house stands among its neighbours; 0 is the front one.</summary>
    public int Depth { get; private set; }

    /// <summary>Ends of the house's foot, counted from X.</summary>
    public float Left { get; private set; }
    public float Right { get; private set; }
    public float Height { get; private set; }

    /// <summary>The house's outline with the rubble around it.</summary>
    public Layout.Bulk Bulk { get; private set; }

    public static bool Known(string kind) => Array.IndexOf(Kinds, kind) >= 0;
    public static string Title(string kind) => kind == SPIRE ? "шпиль" : "дом-соты";

    public static BackdropBuilder.Plan Build(string kind, int seed) =>
        kind == SPIRE ? BackdropBuilder.Spire(seed) : BackdropBuilder.Comb(seed);

    /// <summary>
    /// Returns the outline of a house for the planner, without rubble. It is measured by the modules' sizes, so that many can be
    /// tried.
    /// </summary>
    public static Layout.Bulk Silhouette(string kind, int seed)
    {
        var rects = new List<Rect>();
        foreach (var part in Build(kind, seed).Parts)
            if (BackdropKitData.All.TryGetValue(part.Sheet["bk_".Length..], out var module))
                rects.Add(new(part.Left, part.Bottom, module.W, module.H));
        return Outline(kind, rects);
    }

    static Layout.Bulk Outline(string kind, List<Rect> rects)
    {
        var outline = Layout.Bulk.Of(Title(kind), [.. rects]);
        outline.Building = true;
        return outline;
    }

    /// <summary>Builds the house.</summary>
    /// <param name="lies">Whether a piece of rubble lies there, by its index in the pile and its area.</param>
    public void Init(string kind, float x, int seed, int depth, Material material, Func<int, Rect, bool> lies)
    {
        (Kind, X, Seed, Depth) = (kind, x, seed, Math.Max(0, depth));
        float at = Maths.Round(x);
        (Object.Position, Object.Z) = (new(at, 0), Depth * DEPTH_Z);
        Object.Add<SortingGroup>().Order = ORDER;
        float light = GameConfig.I.light.backdropBright * Math.Max(DARKEST, 1 - GameConfig.I.layout.backDim * Depth);
        var plan = Build(kind, seed);
        (Left, Right, Height) = (plan.FootLeft, plan.FootRight, plan.Height);

        var rects = new List<Rect>();
        foreach (var part in plan.Parts) Raise(part, light, material, rects);
        var pile = Pile(plan, seed);
        for (int i = 0; i < pile.Count; i++)
        {
            if (Tex.One(pile[i].Sheet) is not { } sprite) continue;
            var area = PieceRect(sprite, pile[i]);
            if (!lies(i, new(area.X + at, area.Y, area.W, area.H))) continue;
            LayPiece(pile[i], sprite, light, material);
            rects.Add(area);
            rubble |= 1 << i;
        }
        Bulk = Outline(kind, rects);
        Bulk.Offset = at;
    }

    /// <summary>Puts up a part of the house's plan, and notes its outline.</summary>
    void Raise(BackdropBuilder.Part part, float light, Material material, List<Rect> rects)
    {
        if (Tex.Frames(part.Sheet) is not { Length: > 0 } frames) return;
        var sprite = frames[Math.Clamp(part.Frame, 0, frames.Length - 1)];
        int order = part.Layer switch
        {
            BackdropBuilder.LAYER_CLUTTER => ORDER_CLUTTER,
            BackdropBuilder.LAYER_HANG => ORDER_HANG,
            _ => ORDER_BODY,
        };
        float grey = light * (1 - DIM_LOSS * part.Dim);
        Put(sprite, part.Left + sprite.Rect.W / 2, -part.Bottom, order, material, exact: true).Color = new(grey, grey, grey);
        rects.Add(new(part.Left, part.Bottom, sprite.Rect.W, sprite.Rect.H));
    }

    void LayPiece(Piece piece, Sprite sprite, float light, Material material)
    {
        var tint = piece.Back ? BACK_TINT : Color.White;
        Put(sprite, piece.X, piece.Sink, piece.Back ? ORDER_BACK : ORDER_FRONT, material, exact: false).Color =
            new(tint.R * light, tint.G * light, tint.B * light);
    }

    /// <summary>Adds a picture, a little nearer to the eye than the one before it.</summary>
    /// <param name="sink">Pixels by which the picture stands below the ground line.</param>
    /// <param name="exact">Whether x is the picture's middle to the half pixel; otherwise x is rounded to one that fits.</param>
    SpriteRenderer Put(Sprite sprite, float x, float sink, int order, Material material, bool exact)
    {
        var part = new SceneObject(sprite.Name, Object)
        {
            LocalPosition = new(exact ? x : PieceX(sprite, x), -sink), LocalZ = PIECE_Z * pieces++,
        };
        SunShafts.Block(part);
        var renderer = part.Add<SpriteRenderer>();
        (renderer.Sprite, renderer.Material, renderer.Order) = (sprite, material, order);
        return renderer;
    }

    public BackdropSave Capture() =>
        new() { sheet = Kind, x = X, seed = Seed, depth = Depth, rubble = rubble, scale = SCALE, plan = PLAN };
}
