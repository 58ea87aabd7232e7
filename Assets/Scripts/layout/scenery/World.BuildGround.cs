namespace Tarnwel;

// The land is made of planes that repeat sideways: three far ones with haze between them, the ground that is walked on, and a
// ridge before everything.
public sealed partial class World
{
    const float FAR_SCROLL = 0.06f, MID_SCROLL = 0.15f, NEAR_SCROLL = 0.4f, FORE_SCROLL = 1.3f;
    const float FAR_TOP = 177, MID_TOP = 132, NEAR_TOP = 99;

    /// <summary>Pixels by which a sheet of haze reaches below and above the ground line.</summary>
    const float HAZE_BELOW = 64, HAZE_TOP = 20000;

    const float FORE_FILL = 1200, DEEP_TOP = -132, DEEP_FILL = 900;

    /// <summary>Pixels by which sprites that cover the whole ground reach beyond the stretch that effects cover.</summary>
    const float GROUND_PAD = 1350;

    public static float GroundLeft => -GROUND_PAD - SpanHalf;

    public void BuildGround()
    {
        var soil = Biomes.Current.Soil;
        AddLayer(OwnPlane(soil.Far), FAR_SCROLL, FAR_TOP, -40, 0);
        Haze(-35);
        AddLayer(OwnPlane(soil.Mid), MID_SCROLL, MID_TOP, -30, 1);
        Haze(-25);
        AddLayer(OwnPlane(soil.Near), NEAR_SCROLL, NEAR_TOP, -20, 2);
        NearFoot = NEAR_TOP - layers[^1].Sr.Sprite.Bounds.H;
        Haze(-17);
        AddLayer(soil.Cut, 1, 0, 7046, -1);
        groundLayer = layers[^1].Sr;
        decor = new(BiomeRoot, Biomes.Current.Decor);

        float foreTop = ForeBottom + ForeHeight;
        LightCore.ForeTop = foreTop;
        AddLayer(soil.Ridge, FORE_SCROLL, foreTop, 7100, -1);
        foreLayer = layers[^1].Sr;
        foreFillSr = Sheet(7099, FillUnder(soil.Ridge, soil.RidgeFill), ForeBottom - FORE_FILL, FORE_FILL);
        LightCore.Fill(foreFillSr, fore: true);

        deepSr = Sheet(-12, Color.White, DEEP_TOP - DEEP_FILL, DEEP_FILL);
        deepSr.Color = FillUnder(soil.Cut, soil.Deep);
        LightCore.Fill(deepSr, fore: false);
        Water.Sync(BiomeRoot, groundLayer);
    }

    public void AddLayer(string texName, float scroll, float y, int order, int plane)
    {
        var soil = Biomes.Current.Soil;
        bool ridge = texName == soil.Ridge, ground = ridge || texName == soil.Cut;
        var sprite = SoilSprite(texName);
        var renderer = new SceneObject("layer_" + texName, BiomeRoot) { Position = new(0, y) }.Add<SpriteRenderer>();
        if (ground && xray) renderer.Color = Color.White.WithAlpha(0.35f);
        (renderer.Sprite, renderer.Order) = (sprite, order);
        renderer.Material = ground ? LightCore.GroundMaterial : PlaneMaterial(sprite);
        renderer.TiledSize = new(2 * sprite.Bounds.W + ViewW, sprite.Bounds.H);
        layers.Add(new() { Sr = renderer, Scroll = scroll, Width = sprite.Bounds.W, Y = y, Plane = plane });
        nearPlane = Math.Max(nearPlane, plane);

        if (plane >= 0)
        {
            Pallor.Dim(renderer, near: plane == 2);
            Foot(renderer);
            Windows.Add(renderer, texName);
            SunShafts.Block(renderer.Object);
        }
        if (texName.StartsWith("bg_", StringComparison.Ordinal)) return;
        if (ridge) LightCore.Fill(renderer, fore: true);
        else groundTinted.Add(renderer);
    }

    /// <summary>
    /// A veil between two planes. The light colours it every frame. All veils share one picture, which is painted only once.
    /// </summary>
    void Haze(int order)
    {
        var veil = Sheet(order, Color.White, -HAZE_BELOW, HAZE_BELOW + HAZE_TOP);
        if (hazes.Count > 0) veil.Sprite = hazes[0].Sprite;
        veil.Material = Assets.Load<Material>("Materials/Veil");
        SunShafts.Clear(veil.Object);
        hazes.Add(veil);
    }

    /// <summary>One colour over the whole width of the map.</summary>
    SpriteRenderer Sheet(int order, Color32 color, float bottom, float height)
    {
        var sheet = MakeStatic(null, 0, order);
        sheet.Sprite = Texel(color, default);
        sheet.Object.Position = new(GroundLeft, bottom);
        sheet.Object.Scale = new(GROUND_SPAN, height);
        return sheet;
    }

    /// <summary>A picture that stays where it is put.</summary>
    public SpriteRenderer MakeStatic(Sprite sprite, float x, int order)
    {
        var renderer = BiomeRoot.AddSprite("static", LitMaterial, order, sprite);
        renderer.Object.Position = new(x, 0);
        return renderer;
    }
}
