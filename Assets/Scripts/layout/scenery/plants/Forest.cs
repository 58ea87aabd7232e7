namespace Tarnwel;

/// <summary>The dead forest: dry trees, two planes of others in the fog behind them, and a hideout.</summary>
public sealed partial class Forest : Component
{
    /// <summary>The share of the fog's height that one sees as fog.</summary>
    const float FOG_SEEN = 0.8f;
    const int ORDER = 1;

    static readonly float[] FOG_ALPHA = [0.72f, 0.34f];
    static readonly Color FOG = new Color32(92, 84, 94), FADE = new Color32(78, 68, 78);

    public float x;

    /// <summary>Pixels from the ground up to the highest twig.</summary>
    float crown;
    LocationLayers layers;
    Apron apron;

    public float X => x;
    public int Seed { get; private set; }

    /// <summary>World x of the outermost shrubs.</summary>
    public float Left { get; private set; }
    public float Right { get; private set; }

    /// <summary>Returns the forest's outline for the planner, a new one each time.</summary>
    public static Layout.Bulk Silhouette(int seed) => Layout.Bulk.OfSprites("лес",
    [
        .. Plan(seed).Where(static piece => piece.Plane == NEAR)
            .Select(static piece => (sprite: Tex.Maybe(piece.Sheet, piece.Frame), piece.Anchor))
            .Where(static part => part.sprite != null),
    ]);

    public void Init(float at, int seed)
    {
        (x, Seed) = (Maths.Round(at), seed);
        (Left, Right) = (x, x);
        BackgroundSounds.Add(this, "forest", "bg_forest", () => (Left, Right), varies: true);
        layers = new(Make, Derelict.SoftSprite(band: true), FOG, FOG_ALPHA, FADE);
        (float lo, float hi) dark = (float.PositiveInfinity, float.NegativeInfinity);
        foreach (var piece in Plan(seed))
        {
            float place = x + piece.Anchor;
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
        if (dark.lo < dark.hi) Gloom.Add(this, () => new(dark.lo, dark.hi, GameConfig.I.light.forestGloom));
        new SceneObject("SecretForest").Add<SecretForest>().Init(this);
        apron = new(Make, "apron_forest", x);
        Place(x);   // until a camera comes, all its planes would stand in the middle of the map
    }

    /// <summary>Puts the forest's planes where a camera sees them.</summary>
    public void Place(float cx)
    {
        layers?.Place(x, cx, FogHeight, Math.Max(0, GameConfig.I.worldMap.forestFogDensity));
        apron?.Place(cx);
    }

    /// <summary>Height of the fog in pixels. It veils the crowns and some of the sky above them.</summary>
    public float FogHeight => (crown + Math.Max(0, GameConfig.I.worldMap.forestFogAbove)) / FOG_SEEN;

    /// <summary>The number of rows up to the highest that holds ink.</summary>
    static float InkTop(Sprite sprite) => Tex.InkOf(sprite).Top;

    SpriteRenderer Make(Sprite sprite, int order, Material material) => Object.AddSprite("forest", material, order, sprite);
}
