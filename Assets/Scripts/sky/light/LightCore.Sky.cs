namespace Tarnwel;

// The sky's light: a part of it falls everywhere, the rest comes from above and hardly reaches the ground.
public static partial class LightCore
{
    /// <summary>Pixels of the picture that holds the ramp of the light from above.</summary>
    const int RAMP = 4096;

    /// <summary>Pixels that the light from above reaches up beyond the height of its full strength.</summary>
    const float SKY_TOP = 6000;

    /// <summary>Width of the light from above in pixels.</summary>
    const float SKY_WIDTH = 80000;

    /// <summary>Exponent by which eyes see dim light brighter than it is.</summary>
    const float EYE = 0.75f;

    /// <summary>At night, the share of a storm's darkness that eyes make up for.</summary>
    const float WIDE_EYES = 0.9f;

    static readonly int SKY_LIGHT = Shaders.Id("_SkyLight");

    /// <summary>The light that falls everywhere, and the one from above.</summary>
    static Light2D global, sky;

    /// <summary>Colour of all light from the sky, for things that lamps don't reach.</summary>
    [Party] static Color skyTint = Color.White;

    /// <summary>Height at which the light from above has its full strength, as the ramp now shows it; −1 before it is painted.</summary>
    [Party] static float skyHeight = -1;

    /// <summary>Factor by which eyes see the light of a stormy night brighter than it is.</summary>
    [Party] static float nightEyes = 1;

    [Lasting(Because.ASSET)] static Sprite ramp;

    static float SkyShare => Math.Clamp(Cfg.skyShare, 0, MOST_SKY);

    public static void Bind(SceneObject root, Light2D light)
    {
        global = light;
        sky = new SceneObject("sky_light", root) { Position = default }.Add<Light2D>();
        OrbitView.Body(sky.Object);
        (sky.Kind, sky.Intensity, sky.Enabled) = (LightKind.Sprite, 0, false);
    }

    /// <summary>Shares the sky's light out between the light that falls everywhere and the one from above.</summary>
    static void ShareOut(Color lit)
    {
        if (global.Lives()) global.Color = TintOf(lit, 1 - SkyShare);
        Shaders.Values.Set(SKY_LIGHT, skyTint = TintOf(lit));
        if (!sky.Lives()) return;
        sky.Enabled = SkyShare > 0.001f;
        if (!sky.Enabled) return;
        float height = Math.Clamp(Cfg.skyHeight, 4, 400);
        if (!Maths.Near(height, skyHeight) || !sky.Cookie.Lives()) PaintRamp(height);
        (sky.Color, sky.Intensity) = (TintOf(lit), SkyShare);
    }

    /// <summary>Paints the ramp of the light from above: none at the ground, all of it from this height on.</summary>
    static void PaintRamp(float height)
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

        float Channel(float c) => Maths.ToGamma(Maths.Pow(Math.Clamp(c * nightEyes, 0, 1), EYE) * share);
    }

    /// <summary>
    /// Sets the light for another view than the first, of which <see cref="SpaceK"/> already tells how much space it shows.
    /// Returns the colour that the global light had.
    /// </summary>
    /// <param name="x">World x of the view's player; NaN for a view that belongs to nobody.</param>
    public static Color SwapGlobal(float x)
    {
        if (!global.Lives()) return Color.White;
        var (was, seen) = (global.Color, LitAt(x));
        global.Color = TintOf(seen, 1 - SkyShare);
        TintSky(TintOf(seen));
        return was;
    }

    /// <summary>Undoes <see cref="SwapGlobal"/>, which has returned this colour.</summary>
    public static void RestoreGlobal(Color was)
    {
        if (!global.Lives()) return;
        global.Color = was;
        TintSky(skyTint);
    }

    /// <summary>Sets the colour of the light from above, and of what lamps don't reach.</summary>
    static void TintSky(Color tint)
    {
        Shaders.Values.Set(SKY_LIGHT, tint);
        if (sky.Lives()) sky.Color = tint;
    }

    /// <summary>Like <see cref="GlobalNow"/>, but where a seat's player is, whichever view is drawn now.</summary>
    public static Color GlobalOf(int seat) => !global.Lives() ? Color.White
        : TintOf(LitAt(World.I.GloomXOf(seat), World.SpaceOf(seat)), 1 - SkyShare) * global.Intensity;

    /// <summary>Colour of the light that falls everywhere, without the light from above.</summary>
    public static Color GlobalNow => global.Lives() ? global.Color * global.Intensity : Color.White;
}
