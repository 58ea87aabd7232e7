namespace Tarnwel;

/// <summary>
/// The land is made of planes that repeat sideways and pass by at different speeds: three far ones with haze between them, the
/// ground that is walked on, and a ridge in front of everything.
/// </summary>
public sealed partial class LandPlanes(World w)
{
    /// <summary>Speeds at which the planes pass by; the ground's is 1.</summary>
    const float FAR_SCROLL = 0.06f, MID_SCROLL = 0.15f, NEAR_SCROLL = 0.4f, FORE_SCROLL = 1.3f;

    /// <summary>Heights of the far planes' upper edges, in pixels above the ground.</summary>
    const float FAR_TOP = 177, MID_TOP = 132, NEAR_TOP = 99;

    /// <summary>Pixels that a veil of haze reaches below the ground, and above it: higher than any view rises.</summary>
    const float HAZE_BELOW = 64, HAZE_TOP = 20000;

    /// <summary>Height of the colour below the ridge, in pixels.</summary>
    const float FORE_FILL = 1200;

    /// <summary>
    /// Pixels: upper edge of the colour below the ground, where the picture of the ground ends (Ground.Depth in tools/art), and
    /// the height of that colour.
    /// </summary>
    const float DEEP_TOP = -132, DEEP_FILL = 900;

    /// <summary>Sorting orders of the cut through the ground, and of the ridge.</summary>
    internal const int ORDER_GROUND = 7046, ORDER_RIDGE = Entity.ORDER_FOREGROUND;

    /// <summary>Number of the nearest of the far planes. It touches the ground.</summary>
    const int NEAREST = 2;

    /// <summary>Maximum height of the ridge's upper edge, which stays below the ground line.</summary>
    const float FORE_TOP = -6;

    public struct Layer
    {
        public SpriteRenderer Sr;

        /// <summary>Speed at which the plane passes by; the ground's is 1.</summary>
        public float Scroll;

        /// <summary>Pixels after which the plane's picture repeats, and the height of its upper edge in a view at rest.</summary>
        public float Width, Y;

        /// <summary>0 for the farthest plane to NEAREST; −1 for the ground and the ridge.</summary>
        public int Plane;
    }

    /// <summary>The three far planes from the farthest on, the ground, and the ridge.</summary>
    public readonly List<Layer> layers = [];

    /// <summary>Veils of haze in front of the far planes.</summary>
    readonly List<SpriteRenderer> hazes = [];

    /// <summary>Pictures of the ground that take the light's colour.</summary>
    public readonly List<SpriteRenderer> groundTinted = [];

    /// <summary>The cut through the ground on which everybody walks.</summary>
    public SpriteRenderer groundLayer { get; private set; }

    /// <summary>The ridge in front of everything, and the colour below it.</summary>
    public SpriteRenderer foreLayer { get; private set; }
    public SpriteRenderer foreFillSr { get; private set; }

    /// <summary>The earth that goes on below the ridge and sinks into the dark. A view at rest doesn't reach down to it.</summary>
    SpriteRenderer belowRidge;

    /// <summary>The colour below the ground.</summary>
    SpriteRenderer deepSr;

    /// <summary>Height of the near plane's lower edge, where water meets it.</summary>
    public float NearFoot { get; private set; }

    static float ForeHeight => SoilSheets.SoilSprite(Biomes.Current.Soil.Ridge).Bounds.H;

    /// <summary>Height of the ridge's lower edge. It lies just below the view at rest.</summary>
    static float ForeBottom => Math.Min(-World.SCREEN_H / 2 / World.BaseZoom + World.CAMERA_Y - 30, FORE_TOP - ForeHeight);

    /// <summary>Makes the far planes and the ground.</summary>
    public void BuildGround()
    {
        var soil = Biomes.Current.Soil;
        AddLayer(SoilSheets.OwnPlane(soil.Far), FAR_SCROLL, FAR_TOP, order: -40, plane: 0);
        Haze(order: -35);
        AddLayer(SoilSheets.OwnPlane(soil.Mid), MID_SCROLL, MID_TOP, order: -30, plane: 1);
        Haze(order: -25);
        AddLayer(SoilSheets.OwnPlane(soil.Near), NEAR_SCROLL, NEAR_TOP, order: -20, NEAREST);
        NearFoot = NEAR_TOP - layers[^1].Sr.Sprite.Bounds.H;
        Haze(order: -17);
        AddLayer(soil.Cut, scroll: 1, y: 0, ORDER_GROUND, plane: -1);
        groundLayer = layers[^1].Sr;
    }

    /// <summary>Makes the ridge, and the colours that fill the screen below it and below the ground.</summary>
    public void BuildRidge()
    {
        var soil = Biomes.Current.Soil;
        float foreTop = ForeBottom + ForeHeight;
        LightCore.ForeTop = foreTop;
        AddLayer(soil.Ridge, FORE_SCROLL, foreTop, ORDER_RIDGE, plane: -1);
        foreLayer = layers[^1].Sr;
        var below = SoilSheets.SoilSprite(SoilSheets.Below(soil.Ridge));
        // The earth is a child of the ridge, and moves with it.
        belowRidge = foreLayer.Object.AddSprite("below", material: null, ORDER_RIDGE, below, new(0, -ForeHeight));
        (belowRidge.TiledSize, belowRidge.Color) = (new(foreLayer.TiledSize.X, below.Bounds.H), foreLayer.Color);
        LightCore.Fill(belowRidge, fore: true);
        var fill = SoilSheets.FillUnder(SoilSheets.Below(soil.Ridge), soil.RidgeFill);
        foreFillSr = OneColor(ORDER_RIDGE - 1, fill, ForeBottom - FORE_FILL, FORE_FILL);
        LightCore.Fill(foreFillSr, fore: true);

        deepSr = OneColor(order: -12, SoilSheets.FillUnder(soil.Cut, soil.Deep), DEEP_TOP - DEEP_FILL, DEEP_FILL);
        LightCore.Fill(deepSr, fore: false);
    }

    void AddLayer(string texName, float scroll, float y, int order, int plane)
    {
        var soil = Biomes.Current.Soil;
        bool ridge = texName == soil.Ridge, ground = ridge || texName == soil.Cut;
        var sprite = SoilSheets.SoilSprite(texName);
        var renderer = new SceneObject("layer_" + texName, w.BiomeRoot) { Position = new(0, y) }.Add<SpriteRenderer>();
        if (ground && w.xray) renderer.Color = Color.White.WithAlpha(0.35f);
        (renderer.Sprite, renderer.Order) = (sprite, order);
        renderer.Material = ground ? LightCore.GroundMaterial : SoilSheets.PlaneMaterial(sprite);
        renderer.TiledSize = new(2 * sprite.Bounds.W + w.ViewW, sprite.Bounds.H);
        layers.Add(new() { Sr = renderer, Scroll = scroll, Width = sprite.Bounds.W, Y = y, Plane = plane });

        if (plane >= 0)
        {
            Pallor.Dim(renderer, near: plane == NEAREST);
            Foot(renderer);
            w.Windows.Add(renderer, texName);
            SunShafts.Block(renderer.Object);
        }
        else if (ridge) LightCore.Fill(renderer, fore: true);
        else groundTinted.Add(renderer);
    }

    /// <summary>Hangs a veil between two planes. All veils share one picture, so that it is painted only once.</summary>
    void Haze(int order)
    {
        hazes.Add(Veil(order, "Materials/Veil"));
    }

    /// <summary>Makes a veil that a material paints over the whole land and sky.</summary>
    public SpriteRenderer Veil(int order, string material)
    {
        var veil = OneColor(order, Color.White, -HAZE_BELOW, HAZE_BELOW + HAZE_TOP);
        if (hazes.Count > 0) veil.Sprite = hazes[0].Sprite;
        veil.Material = Assets.Load<Material>(material);
        SunShafts.Clear(veil.Object);
        return veil;
    }

    /// <summary>Puts the ridge with all below it in front of the water, or back into the world.</summary>
    public void SortRidge(string sortingLayer)
    {
        foreLayer.Alive()?.SortingLayer = sortingLayer;
        belowRidge.Alive()?.SortingLayer = sortingLayer;
        foreFillSr.Alive()?.SortingLayer = sortingLayer;
    }

    /// <summary>Gives the veils their colour for this frame.</summary>
    public void TintHazes(Color color)
    {
        foreach (var veil in hazes)
        {
            if (!veil.Lives()) continue;
            veil.Color = color;
            veil.Enabled = !World.ParallaxHidden;
        }
    }

    /// <summary>Makes a rectangle of one colour over the whole width of the map.</summary>
    SpriteRenderer OneColor(int order, Color32 color, float bottom, float height)
    {
        var texel = Sprite.Painted("texel", 1, 1, default, [color]);
        var rectangle = w.BiomeRoot.AddSprite("static", World.LitMaterial, order, texel);
        rectangle.Object.Position = new(World.GroundLeft, bottom);
        rectangle.Object.Scale = new(World.GROUND_SPAN, height);
        return rectangle;
    }
}
