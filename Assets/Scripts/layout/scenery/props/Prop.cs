namespace Tarnwel;

/// <summary>
/// A piece of scenery beside the way. The alien kinds, at the creatures' caves, may strike at a walker that stops there.
/// </summary>
public sealed partial class Prop : Component
{
    /// <summary>
    /// Usual sorting order of a prop. Those in the woods have another, and some new ones World.BACK_ORDER until the next load.
    /// </summary>
    public const int ORDER = -3;

    /// <summary>Sorting orders of the prop and of its moving part, within the prop's own group.</summary>
    const int ORDER_BODY = -9, ORDER_LIVE = -8;

    /// <summary>True for a demonstration, in which the prop bites every second.</summary>
    public bool BiteDemo;

    /// <summary>Name of the prop's kind.</summary>
    public string Kind;
    public float X;

    SpriteRenderer body;

    /// <summary>The picture that the prop shows unless it strikes.</summary>
    Sprite rest;

    /// <summary>The prop's moving part; null if it has none.</summary>
    SpriteRenderer live;
    Sprite[] liveFrames;
    float liveFps;

    /// <summary>World time at which the moving part's animation began.</summary>
    float liveZero;

    /// <summary>The frame that the moving part shows.</summary>
    int liveAt = -1;

    /// <summary>Pixels from the prop's foot to the pivot of the moving part's sheet.</summary>
    Vector2 liveBase;

    /// <summary>Returns the outline of a kind, made anew so that the planner may change it.</summary>
    public static Layout.Bulk Silhouette(string kind)
    {
        var known = PropKit.Find(kind);
        var outline = Tex.Maybe(known.Sheet) is [var picture, ..]
            ? Layout.Bulk.OfSprites(known.Title, (picture, 0)) : Layout.Bulk.OfSprites(known.Title);
        outline.Prop = true;
        return outline;
    }

    /// <param name="material">Null for the usual one of props.</param>
    public void Init(string kind, float x, Material material, int order)
    {
        (Kind, X) = (kind, Maths.Round(x));
        var known = PropKit.Find(kind);
        material = material.Alive() ?? Pallor.Props;
        Object.Position = new(X, 0);
        Object.Add<SortingGroup>().Order = order;
        if (Tex.Frames(known.Sheet) is not [var first, ..]) return;

        rest = first;
        body = Part(rest, default, ORDER_BODY, material);
        LightCore.Attach(body, offset: 1, known.Sheet, known.Sheet + STRIKE);
        if (GameConfig.I.weather.Snowy) body.Values.Set("_Wintry", 1f);
        if (known.Live != "") Enliven(known, material);
        if (known.Alien) InitBite(known);
    }

    void Enliven(PropKit.Kind known, Material material)
    {
        (liveFrames, liveFps, liveBase) = (Tex.Frames(known.Live), known.Fps, new(known.LiveX, known.LiveY));
        if (liveFrames.Length == 0) return;
        live = Part(liveFrames[0], liveBase, ORDER_LIVE, material);
        LightCore.Attach(live, offset: 1, known.Live);
    }

    SpriteRenderer Part(Sprite sprite, Vector2 at, int order, Material material)
    {
        var part = Object.AddSprite(sprite.Name, at: at);
        float bright = GameConfig.I.light.backdropBright;
        (part.Sprite, part.Material, part.Order, part.Color) = (sprite, material, order, new(bright, bright, bright));
        return part;
    }

    /// <summary>The frame that the moving part has reached.</summary>
    public int LiveFrame => Maths.FloorInt(liveFps * Math.Max(0, WorldTime.Now - liveZero)) % liveFrames.Length;

    protected override void OnFrame()
    {
        if (alien) Bite(Time.Delta);
        if (!live.Lives() || !live.Enabled) return;
        int frame = LiveFrame;
        if (frame == liveAt) return;
        liveAt = frame;
        live.Sprite = liveFrames[frame];
    }
}
