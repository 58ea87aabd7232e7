namespace Tarnwel;

/// <summary>Makes distant things pale, so that what matters in play stands out.</summary>
public static class Pallor
{
    /// <summary>Share of the light's hue that the air loses, at night too.</summary>
    const float DAY_TINT = 0.5f;

    /// <summary>Brightness of the air, as a share of the haze's.</summary>
    const float AIR_DIM = 0.78f;

    /// <summary>Brightness below which a colour counts as black.</summary>
    const float BLACK = 0.001f;

    /// <summary>Share of the lamps' light that reaches the plane behind the play.</summary>
    const float NEAR_LAMPS = 0.4f;

    static readonly int LAMPS = Shaders.Id("_Lamps"), PALLOR = Shaders.Id("_Pallor"), BACKDROP = Shaders.Id("_Backdrop");
    static readonly int NIGHT = Shaders.Id("_Night"), NIGHT_K = Shaders.Id("_NightK");

    [Lasting(Because.ASSET)] static Material props, big, far, land, thawing, wintry, plain;

    static GameConfig.LightCfg Cfg => GameConfig.I.light;

    /// <summary>Material of single things in the background.</summary>
    public static Material Props => props.Alive() ?? World.LitMaterial;

    /// <summary>Material of bulky things in the background.</summary>
    public static Material Big => big.Alive() ?? World.LitMaterial;

    /// <summary>Material of what stands among the distant hills.</summary>
    public static Material Far => far.Alive() ?? World.LitMaterial;

    /// <summary>Material of the planes of the land. By day only the sheets of haze between them make them pale.</summary>
    public static Material Land => land.Alive() ?? World.LitMaterial;

    /// <summary>Material of things whose painted snow can thaw. Where it never snows, it is the world's own.</summary>
    public static Material Thawing => GameConfig.I.weather.Snowy ? thawing.Alive() ?? World.LitMaterial : World.LitMaterial;

    /// <summary>Material of things that don't turn pale, but take on snow.</summary>
    public static Material Winter => wintry.Alive() ?? World.LitMaterial;

    /// <summary>Like <see cref="Winter"/>, but for what shows its plain colours, whatever the light.</summary>
    public static Material WinterUnlit => plain.Alive() ?? World.UnlitMaterial;

    public static void Init()
    {
        if (props.Lives() && big.Lives() && far.Lives() && land.Lives() && thawing.Lives() && wintry.Lives() && plain.Lives())
            return;
        if (Assets.Load<Material>("Materials/SpritePale") is not { } pale)
        {
            Log.Error("Бледность фонов: нет материала Materials/SpritePale — фоны остаются своим цветом");
            return;
        }
        props = props.Alive() ?? new(pale, "SpritePale props");
        big = big.Alive() ?? new(pale, "SpritePale big");
        far = far.Alive() ?? new(pale, "SpritePale far");
        far.Values.Set(LAMPS, 0f);
        // By night these are darker and bluer than the play in front of them.
        props.Values.Set(BACKDROP, 1f);
        big.Values.Set(BACKDROP, 1f);
        land = land.Alive() ?? new(pale, "SpritePale land");
        thawing = thawing.Alive() ?? new(pale, "SpritePale thawing");
        wintry = wintry.Alive() ?? Snowy("SpritePale thaw");
        plain = plain.Alive() ?? Snowy("SpritePale plain");
        plain.Values.Set("_Plain", 1f);

        Material Snowy(string name)
        {
            var material = new Material(pale, name);
            material.Values.Set("_Wintry", 1f);
            Set(material, Color.White, k: 0);
            return material;
        }
    }

    /// <summary>Sets how much of the lamps' light a plane of the land gets: some for the nearest plane, none for the others.</summary>
    public static void Dim(SpriteRenderer sr, bool near) => sr.Values.Set(LAMPS, near ? NEAR_LAMPS : 0);

    /// <summary>Makes things in the background pale, as this hour has it.</summary>
    /// <param name="haze">The colour of the haze between the planes.</param>
    /// <param name="air">How pale things turn at this time of day, as a share of the settings' values.</param>
    /// <param name="lit">Colour of the light in which the view is drawn.</param>
    public static void Tint(Color haze, float air, Color lit)
    {
        var color = Air(haze, lit);
        Set(props, color, Cfg.propPallor * air);
        Set(big, color, Cfg.bigPallor * air);
    }

    /// <summary>Makes what stands among the distant hills pale, and gives it and the planes of the land the night's colour.</summary>
    /// <param name="night">0 by day, 1 at night.</param>
    /// <param name="veil">Opacity of one sheet of haze.</param>
    public static void TintFar(Color haze, float night, float veil, Color lit)
    {
        float n = Maths.Clamp01(night);
        // A sheet of haze lies over these things at any hour; by day they are also pale by themselves.
        Set(far, haze, 1 - (1 - Maths.Clamp01(veil)) * (1 - (1 - n) * Maths.Clamp01(Cfg.farPallor)));
        if (!far.Lives()) return;

        Color hue = Hue(lit), dark = Hue(LightCore.Night(SkyGradients.RedLightK));
        var air = Color.Lerp(hue, dark, Maths.Clamp01(Cfg.nightHazeBlue)).WithAlpha(n * Maths.Clamp01(Cfg.nightHazePower));
        float light = Maths.ToLinear(Maths.Clamp01(Luma(lit) * Math.Max(Cfg.nightHazeLight, 0)));
        // What the night leaves of a picture's contrast and of its own colours, and the brightness that all turns to.
        var left = new Vector4(Maths.Clamp01(Cfg.nightHazeContrast), Maths.Clamp01(Cfg.nightHazeColor), light, 0);
        far.Values.Set(NIGHT, air);
        far.Values.Set(NIGHT_K, left);
        land.Values.Set(NIGHT, air);
        land.Values.Set(NIGHT_K, left);
    }

    /// <summary>Colour of the air that things turn to: darker than the haze, grey with a touch of the light's hue.</summary>
    internal static Color Air(Color haze, Color lit)
    {
        var tint = Color.Lerp(Hue(lit), Color.White, DAY_TINT);
        float k = AIR_DIM * Luma(haze) / Math.Max(Luma(tint), BLACK);
        return new(Math.Min(tint.R * k, 1), Math.Min(tint.G * k, 1), Math.Min(tint.B * k, 1));
    }

    static Color Hue(Color c)
    {
        float most = Math.Max(Math.Max(c.R, c.G), Math.Max(c.B, BLACK));
        return new(c.R / most, c.G / most, c.B / most);
    }

    static float Luma(Color c) => 0.299f * c.R + 0.587f * c.G + 0.114f * c.B;

    static void Set(Material material, Color air, float k)
    {
        if (material.Lives()) material.Values.Set(PALLOR, air.WithAlpha(Maths.Clamp01(k)));
    }
}
