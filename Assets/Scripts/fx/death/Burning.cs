namespace Tarnwel;

/// <summary>
/// Flames on a burning creature: a quad over each of its pictures that follows it frame by frame, sparks and smoke. What has no
/// pictures, such as a salt claw, throws off flames instead.
/// </summary>
public sealed class Burning : Component
{
    /// <summary>Seconds until the body is as charred as it gets.</summary>
    const float CHAR_TIME = 3;

    /// <summary>How dark a charred body is, 0 to 1.</summary>
    const float CHAR_MAX = 0.75f;

    /// <summary>Sparks and puffs of smoke per second at full fire.</summary>
    const float SPARKS = 7, SMOKE = 5;

    /// <summary>Flames per second at full fire that come off a body without pictures.</summary>
    const float TONGUES = 60;

    /// <summary>Texels of room for the flames beside a picture and above it.</summary>
    const float SIDE = 3, TOP = 14;

    /// <summary>Seconds in which the fire grows.</summary>
    const float GROW = 0.55f;

    /// <summary>Swing of <see cref="Ease.OutBack"/>: how far the fire flares above its full strength before it settles.</summary>
    const float FLARE = 1.4f;

    /// <summary>Strength of the fire at first, and the share of the body that it covers then.</summary>
    const float POWER0 = 0.15f, COVER0 = 0.08f;

    /// <summary>Value of _Mode in Demise.glsl for flames on a living body.</summary>
    const float MODE_FLAMES = 3;

    /// <summary>Opacity up to which a picture counts as hidden.</summary>
    const float NO_INK = 0.01f;

    /// <summary>Number of the fire's colours, from the hottest on, that sparks have.</summary>
    const int SPARK_TONES = 3;

    static readonly int S_T = Shaders.Id("_T"), S_BURN = Shaders.Id("_Burn"), S_SIZE = Shaders.Id("_TexSize"),
        S_RECT = Shaders.Id("_Rect");

    /// <summary>A picture of the body, and the flames on it.</summary>
    sealed class Layer(SpriteRenderer body, MeshRenderer flames)
    {
        public readonly SpriteRenderer Sr = body;
        public readonly MeshRenderer Mr = flames;
        public readonly Material Mat = flames.Material;

        /// <summary>The sprite to which the flames' quad was last fitted, and whether it was flipped.</summary>
        public Sprite Shown;
        public bool Flip;
    }

    readonly List<Layer> layers = [];
    readonly Dictionary<(int Sprite, bool Flip), Mesh> meshes = [];
    Enemy host;

    /// <summary>Seconds since the creature caught fire.</summary>
    float clock;

    /// <summary>Flames, sparks and puffs of smoke that are due; the fraction waits for the next frame.</summary>
    float tongueAcc, sparkAcc, smokeAcc;

    /// <summary>Shows flames on a creature, unless it has them or the graphics card can't draw them. They do no damage.</summary>
    public static void Attach(Enemy e)
    {
        if (e.Lives() && Demise.Source() != null && e.Object.Get<Burning>() == null) e.Object.Add<Burning>().Build(e);
    }

    /// <summary>Returns the fire's strength at the share u of its growth. It flares a little above 1 before it settles.</summary>
    public static float Grow(float u) => POWER0 + (1 - POWER0) * Ease.OutBack(u, FLARE);

    void Build(Enemy e)
    {
        host = e;
        float seed = Vary(1, 90);
        // Hidden pictures count too: fleas that are under the sand come up in flames.
        foreach (var body in e.Object.GetAll<SpriteRenderer>(inactiveToo: true))
        {
            if (body.Material != World.LitMaterial) continue;
            var flames = new SceneObject("burning", body.Object) { LocalPosition = default }.Add<MeshRenderer>();
            flames.Material = new(Demise.Source());
            flames.Material.Values.Set("_Mode", MODE_FLAMES);
            flames.Material.Values.Set("_Seed", seed);
            OwnedAssets.Hold(Object, flames.Material);
            layers.Add(new(body, flames));
        }
    }

    protected override void OnLate()
    {
        clock += Time.Delta;
        float burn = Grow(clock / GROW), cover = Maths.Lerp(COVER0, 1, Ease.OutQuad(clock / GROW));
        // Char, how far the body has burnt away (never, here), and the flames' strength and cover.
        var fire = new Vector4(Math.Min(1, clock / CHAR_TIME) * CHAR_MAX, 0, burn, cover);
        Rect? all = null;
        foreach (var layer in layers)
        {
            if (!layer.Sr.Lives() || !Show(layer, fire)) continue;
            var box = layer.Sr.Bounds;
            all = all is not { } sum ? box : Rect.Between(
                Math.Min(sum.X, box.X), Math.Min(sum.Y, box.Y), Math.Max(sum.Right, box.Right), Math.Max(sum.Top, box.Top));
        }
        float seconds = Math.Min(1, burn) * Time.Delta;
        if (all == null && host.Lives() && host.FireBox is { } bare) Blaze((all = bare).Value, seconds);
        if (all is { } body) Smoulder(body, seconds);
    }

    /// <summary>Shows the flames on a picture. Returns false when that picture is hidden.</summary>
    bool Show(Layer layer, Vector4 fire)
    {
        var body = layer.Sr;
        layer.Mr.Enabled = body.Enabled && body.Object.ActiveInTree && body.Sprite.Lives() && body.Color.A > NO_INK;
        if (!layer.Mr.Enabled) return false;
        if (body.Sprite != layer.Shown || body.FlipX != layer.Flip) Fit(layer, body.Sprite, body.FlipX);
        (layer.Mr.SortingLayer, layer.Mr.Order) = (body.SortingLayer, body.Order + 1);
        layer.Mat.Values.Set(S_T, clock);
        layer.Mat.Values.Set(S_BURN, fire);
        return true;
    }

    void Fit(Layer layer, Sprite sprite, bool flip)
    {
        (layer.Shown, layer.Flip) = (sprite, flip);
        if (!meshes.TryGetValue((sprite.Id, flip), out var quad))
        {
            var builder = Demise.Builder.Begin();
            builder.Whole(new(layer.Sr), SIDE, TOP, local: true);
            OwnedAssets.Hold(Object, meshes[(sprite.Id, flip)] = quad = builder.Bake("burning"));
        }
        layer.Mr.Mesh = quad;
        layer.Mat.MainTexture = sprite.Texture;
        layer.Mat.Values.Set(S_SIZE, new Vector4(sprite.Texture.Width, sprite.Texture.Height, 0, 0));
        layer.Mat.Values.Set(S_RECT, new Vector4(sprite.Rect.X, sprite.Rect.Y, sprite.Rect.Right, sprite.Rect.Top));
    }

    /// <summary>Sorting order of what flies off the body.</summary>
    int Order => host.Lives() && host.Spr.Lives() ? host.Spr.Order + 2 : Entity.ORDER_SHOT;

    /// <summary>Lets out the flames that a full fire gives in this number of seconds on a body without pictures.</summary>
    void Blaze(Rect body, float seconds)
    {
        for (tongueAcc += seconds * TONGUES; tongueAcc >= 1; tongueAcc--)
            Motes.Emit(new(Vary(body.X, body.Right), Vary(body.Y, body.Top)), new(Vary(-4, 4), Vary(14, 34)),
                life: Vary(0.3f, 0.6f), Color.White.WithAlpha(Vary(0.7f, 1)), size: Vary(2, 4), Motes.Look.Fire, order: Order);
    }

    /// <summary>Lets out the sparks and smoke that a full fire gives in this number of seconds.</summary>
    void Smoulder(Rect body, float seconds)
    {
        int order = Order;
        for (sparkAcc += seconds * SPARKS; sparkAcc >= 1; sparkAcc--)
            Motes.Emit(new(Vary(body.X, body.Right), Vary(body.Center.Y, body.Top)), new(Vary(-10, 10), Vary(18, 44)),
                life: Vary(0.35f, 0.8f), Demise.FIRE[SharedRandom.Range(0, SPARK_TONES)], size: 1, accel: new(0, 20), drag: 0.5f,
                order: order, unlit: true);
        for (smokeAcc += seconds * SMOKE; smokeAcc >= 1; smokeAcc--)
            DemiseSmoke.Puff(DemiseSmoke.Kind.Coal, new(Vary(body.X, body.Right), body.Top + Vary(0, 5)), r: Vary(2.4f, 3.6f),
                grow: 8, life: Vary(1, 1.6f), alpha: 0.4f, rise: Vary(26, 44), drift: 5, order);
    }
}
