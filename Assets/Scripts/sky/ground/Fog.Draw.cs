namespace Tarnwel;

// Draws the fog: two squares over the foot of the view, which their material paints.
public partial class Fog
{
    /// <summary>Side of the noise's texture in texels.</summary>
    const int NOISE = 128;

    /// <summary>Pixels below the ground line at which fog begins.</summary>
    const float LOW = 4;

    /// <summary>Pixels by which the fog is wider than the view, half of them on each side.</summary>
    const float ASIDE = 200;

    static readonly int ColorId = Shaders.Id("_Color"), ShapeId = Shaders.Id("_Shape"), FlowId = Shaders.Id("_Flow"),
        RevealId = Shaders.Id("_Reveal"), TimeId = Shaders.Id("_T");

    /// <summary>
    /// Height of the tallest billow, as a multiple of the fog's height: 0.3 + 0.9 in the material's Fog.glsl, and room for wisps.
    /// </summary>
    const float BILLOWS = 1.45f;

    SpriteRenderer back, front;

    bool BuildLayers()
    {
        var material = Assets.Load<Material>("Materials/Fog");
        if (!material.Lives())
        {
            Log.Error("Туман: нет материала Materials/Fog");
            return false;
        }
        var noise = MakeNoise(PixelKind.HalfOne);
        var square = PixelSparks.Pixel(new(0.5f, 0));
        OwnedAssets.Hold(Object, noise, square, square.Texture);
        back = Layer("FogBack", ORDER_BACK);
        front = Layer("FogFront", ORDER_FRONT);
        return true;

        SpriteRenderer Layer(string name, int order)
        {
            var own = new Material(material, name);
            OwnedAssets.Hold(Object, own);
            own.Values.Set("_NoiseTex", noise);
            var layer = Object.AddSprite(name, own, order, square, shown: false);
            SunShafts.Clear(layer.Object);
            return layer;
        }
    }

    /// <summary>Lays the fog over the view that is drawn next.</summary>
    public static void PlaceFor(World w)
    {
        if (I.Lives() && w.Lives()) I.Draw(w);
    }

    void Draw(World world)
    {
        if (!back.Lives()) return;
        if (!On || world.ViewCam is not { } eye || !eye.Lives())
        {
            back.Enabled = front.Enabled = false;
            return;
        }
        float reveal = Strength * LightCore.Air;
        var tint = Tint(world);
        Put(back, eye, tint, reveal, density, inFront: 0);
        Put(front, eye, tint, reveal, density * Cfg.frontShare, inFront: 1);
    }

    /// <param name="reveal">How far the fog has come or is still there, 0 to 1.</param>
    /// <param name="inFront">1 for the layer in front of the machines, 0 for the one behind them.</param>
    void Put(SpriteRenderer layer, Camera eye, Color tint, float reveal, float alpha, int inFront)
    {
        layer.Enabled = reveal > 0.001f && alpha > 0.001f;
        if (!layer.Enabled) return;
        float soft = Math.Max(Cfg.soft, 1), top = height * BILLOWS + 2 * soft;
        layer.Object.Position = new(eye.Object.Position.X, -LOW);
        layer.Object.Scale = new(2 * eye.HalfWidth + ASIDE, top + LOW);
        var values = layer.Material.Values;
        values.Set(ColorId, tint.WithAlpha(alpha));
        values.Set(ShapeId, new Vector4(height, soft, Math.Max(Cfg.scale, 8), Cfg.warp));
        values.Set(FlowId, new Vector4(Cfg.drift, Cfg.churn, seed, inFront));
        values.Set(RevealId, reveal);
        values.Set(TimeId, WorldTime.Now);
    }

    /// <summary>Makes a seamless texture of soft noise, for all that drifts, such as fog, dust and snow.</summary>
    /// <param name="kind">
    /// Byte or HalfOne. Without a graphics card, bytes are also mixed in whole steps: where such a value decides between two flat
    /// tones, pixels flicker while it drifts.
    /// </param>
    public static Texture MakeNoise(PixelKind kind = PixelKind.Byte)
    {
        var random = new System.Random(20261012);
        NoiseGrid wide = new(random, 8), fine = new(random, 16);
        var noise = new Texture(NOISE, NOISE, kind) { Name = "fog_noise", Filter = Filtering.Smooth, Repeat = true };
        for (int y = 0; y < NOISE; y++)
            for (int x = 0; x < NOISE; x++)
            {
                float v = 0.67f * wide.At(x, y, NOISE) + 0.33f * fine.At(x, y, NOISE);
                if (kind == PixelKind.HalfOne) noise.Halves[y * NOISE + x] = (Half)v;
                else noise.Bytes[y * NOISE + x] = (byte)Maths.Round(255 * v);
            }
        noise.Apply();
        return noise;
    }
}
