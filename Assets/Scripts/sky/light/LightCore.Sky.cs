namespace Tarnwel;

// The light that falls everywhere: a part of it comes from above and hardly reaches the ground.
public static partial class LightCore
{
    const int RAMP = 4096;

    /// <summary>SKY_TOP: pixels upward over which the light from above fades. SKY_WIDTH: its width in pixels.</summary>
    const float SKY_TOP = 6000, SKY_WIDTH = 80000, EYE = 0.75f;

    /// <summary>How much of the light that a storm takes from the night the eyes make up for.</summary>
    const float WIDE_EYES = 0.9f;

    static readonly int SKY_LIGHT = Shaders.Id("_SkyLight");

    static Light2D global, sky;

    /// <summary>All that falls from the sky, for what lamps don't reach.</summary>
    [Party] static Color open = Color.White;

    /// <summary>Where the light from above has its full strength, as the ramp now shows it.</summary>
    [Party] static float skyHeight = -1;

    /// <summary>How much brighter than it is the light is seen.</summary>
    [Party] static float eyes = 1;

    [Lasting(Because.ASSET)] static Sprite ramp;

    static float SkyShare => Math.Clamp(Cfg.skyShare, 0, MOST_SKY);

    public static void Bind(SceneObject root, Light2D light)
    {
        global = light;
        sky = new SceneObject("sky_light", root) { Position = default }.Add<Light2D>();
        OrbitView.Body(sky.Object);
        (sky.Kind, sky.Intensity, sky.Enabled) = (LightKind.Sprite, 0, false);
    }

    static void ShareOut(Color lit)
    {
        if (global.Lives()) global.Color = TintOf(lit, 1 - SkyShare);
        Shaders.Values.Set(SKY_LIGHT, open = TintOf(lit));
        if (!sky.Lives()) return;
        sky.Enabled = SkyShare > 0.001f;
        if (!sky.Enabled) return;
        float height = Math.Clamp(Cfg.skyHeight, 4, 400);
        if (!Maths.Near(height, skyHeight) || !sky.Cookie.Lives()) Rise(height);
        (sky.Color, sky.Intensity) = (TintOf(lit), SkyShare);
    }

    /// <summary>Nothing at the ground, all of it from this height on.</summary>
    static void Rise(float height)
    {
        skyHeight = height;
        if (!ramp.Lives())
        {
            var picture = new Texture(1, RAMP) { Name = "sky_light_ramp", Filter = Filtering.Smooth };
            ramp = new(picture, new(0, 0, 1, RAMP), new(0.5f, 0));
        }
        float tall = height + SKY_TOP;
        for (int i = 0; i < RAMP; i++)
        {
            byte grey = (byte)Maths.RoundInt(255 * Ease.Smooth((i + 0.5f) / RAMP * tall / height));
            ramp.Texture.Pixels[i] = new(grey, grey, grey);
        }
        ramp.Texture.Apply();
        sky.Cookie = ramp;
        sky.Object.Scale = new(SKY_WIDTH, tall / RAMP);
    }

    /// <summary>
    /// The colour that gives things this light. Eyes get used to the dark, so a tenth of the light shows more than a tenth.
    /// </summary>
    public static Color TintOf(Color light, float share = 1)
    {
        return new(Channel(light.R), Channel(light.G), Channel(light.B));

        float Channel(float c) => Maths.ToGamma(Maths.Pow(Math.Clamp(c * eyes, 0, 1), EYE) * share);
    }

    /// <summary>Sets the global light for a view in which the share k is space. Returns the colour that it had.</summary>
    public static Color SwapGlobal(float k)
    {
        if (!global.Lives()) return Color.White;
        var was = global.Color;
        var seen = Color.Lerp(litAir, SPACE_LIT, k);
        global.Color = TintOf(seen, 1 - SkyShare);
        Shaders.Values.Set(SKY_LIGHT, TintOf(seen));
        return was;
    }

    public static void RestoreGlobal(Color was)
    {
        if (!global.Lives()) return;
        global.Color = was;
        Shaders.Values.Set(SKY_LIGHT, open);
    }

    public static Color GlobalNow => global.Lives() ? global.Color * global.Intensity : Color.White;
}
