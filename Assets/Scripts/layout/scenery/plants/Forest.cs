namespace Tarnwel;

/// <summary>The dead forest: dry trees, two planes of others in the fog behind them, and a hideout.</summary>
public sealed partial class Forest : Location
{
    /// <summary>The share of the fog's height that one sees as fog.</summary>
    const float FOG_SEEN = 0.8f;
    const int ORDER = Entity.ORDER_FOREST;

    /// <summary>Pixels from the ground up to the highest twig.</summary>
    float crown;

    protected override string Sheet => "forest";
    public int Seed { get; private set; }

    /// <summary>World x of the outermost shrubs.</summary>
    public float Left { get; private set; }
    public float Right { get; private set; }

    /// <summary>Returns the outline of the forest that grows from a seed: a new one each time, as planners change it.</summary>
    public static Layout.Bulk Silhouette(int seed) => Layout.Bulk.OfSprites("лес",
    [
        .. Plan(seed).Where(static piece => piece.Plane == NEAR)
            .Select(static piece => (sprite: Tex.Maybe(piece.Sheet, piece.Frame), piece.Anchor))
            .Where(static part => part.sprite != null),
    ]);

    public void Init(float at, int seed)
    {
        (X, Seed) = (Maths.Round(at), seed);
        (Left, Right) = (X, X);
        BackgroundSounds.Add(this, "forest", "bg_forest", () => (Left, Right), varies: true);
        MakeFog(ASH);
        (float lo, float hi) dark = (float.PositiveInfinity, float.NegativeInfinity);
        foreach (var piece in Plan(seed))
        {
            float place = X + piece.Anchor;
            if (piece.Plane == NEAR) (Left, Right) = (Math.Min(Left, place), Math.Max(Right, place));
            if (Tex.Maybe(piece.Sheet, piece.Frame) is not { } picture) continue;
            if (piece.Plane != NEAR)
            {
                var mask = piece.Plane == MID ? Tex.Maybe(ForestKit.MASKS, piece.Frame) : null;
                layers.Add(picture, mask, piece.Plane, piece.Anchor, piece.Off, piece.Width, flip: false, Pallor.Big);
                continue;
            }
            Make(picture, ORDER, Pallor.Big).Object.Position = new(place, 0);
            crown = Math.Max(crown, InkTop(picture) - picture.PivotPixels.Y);
            dark = (Math.Min(dark.lo, place - piece.Width / 2), Math.Max(dark.hi, place + piece.Width / 2));
        }
        if (dark.lo < dark.hi) Gloom.Add(this, dark.lo, dark.hi, () => GameConfig.I.light.forestGloom);
        new SceneObject("SecretForest").Add<SecretForest>().Init(this);
        MakeApron();
        Place(X);   // until a camera comes, all its planes would stand in the middle of the map
    }

    protected override float FogDensity => Math.Max(0, GameConfig.I.worldMap.forestFogDensity);

    /// <summary>Height of the fog in pixels. It veils the crowns and some of the sky above them.</summary>
    public override float FogHeight => (crown + Math.Max(0, GameConfig.I.worldMap.forestFogAbove)) / FOG_SEEN;

    /// <summary>The number of rows up to the highest that holds ink.</summary>
    static float InkTop(Sprite sprite) => Tex.InkOf(sprite).Top;
}
