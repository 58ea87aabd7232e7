namespace Tarnwel;

// The ground and the ridge in front of all get each view's light by hand, and at night a faint glow and pools of lamplight.
public static partial class LightCore
{
    /// <summary>Name of the shader value that sets the glow's colour. A material without it can't glow at night.</summary>
    const string GLOW = "_Glow";

    /// <summary>
    /// How many times more lamplight the ground takes in the dark, since little of it reaches below the lamps' feet.
    /// </summary>
    const float POOLS = 4;

    /// <summary>The glow's colour, and the pixels below the surface at which it ends.</summary>
    static readonly int GlowId = Shaders.Id(GLOW), DepthId = Shaders.Id("_Depth");

    /// <summary>How patchy the glow is, 0 to 1, and the height of the surface.</summary>
    static readonly int PatchId = Shaders.Id("_Patch"), GroundYId = Shaders.Id("_GroundY");

    /// <summary>The light without lamps, which the shader takes off to find theirs, and the factor on theirs.</summary>
    static readonly int BareId = Shaders.Id("_Bare"), PoolsId = Shaders.Id("_Pools");

    /// <summary>The colour of puddles, whose alpha is how wet the ground is; and how hard it rains, 0 to 1.</summary>
    static readonly int WaterId = Shaders.Id("_Water"), DropsId = Shaders.Id("_Drops");

    /// <summary>The time by which puddles glitter and ripple.</summary>
    static readonly int WetTimeId = Shaders.Id("_WetTime");

    /// <summary>
    /// How much of the rain's own colour a puddle has under a clear and under a closed sky. The rest is the sky that it mirrors.
    /// </summary>
    const float RAINY_CLEAR = 0.25f, RAINY_CLOSED = 0.7f;

    /// <summary>Height of the top of the ridge in front of everything.</summary>
    [Party] public static float ForeTop;

    static Material groundMaterial, wetMaterial, foreMaterial;

    /// <summary>
    /// The ridge and areas of plain colour, each with its colour in white light; and single pictures of soil or buried things.
    /// </summary>
    [Party] static readonly List<(SpriteRenderer Sr, Color Own)> fills = [];
    [Party] static readonly List<SpriteRenderer> soils = [];

    public static Material GroundMaterial => groundMaterial.Alive() ??
        (groundMaterial = Assets.Load<Material>("Materials/GroundNight") ?? World.UnlitMaterial);

    /// <summary>What the ground has in place of GroundMaterial while it is wet.</summary>
    static Material WetMaterial => wetMaterial.Alive() ??
        (wetMaterial = Assets.Load<Material>("Materials/GroundWet") ?? GroundMaterial);

    static Material ForeMaterial => foreMaterial.Alive() ??
        (foreMaterial = GroundMaterial is { } ground ? new(ground, "GroundNightFore") : null);

    /// <summary>
    /// Lets the ridge or an area of plain colour take on the light that other things get, and the ground's glow at night.
    /// </summary>
    /// <param name="fore">True for a part of the ridge in front of everything else.</param>
    public static void Fill(SpriteRenderer sr, bool fore)
    {
        if (!sr.Lives()) return;
        sr.Material = fore ? ForeMaterial : GroundMaterial;
        fills.Add((sr, sr.Color));
    }

    /// <summary>Lets a picture of soil, or of a thing buried in it, take on the ground's light from now on.</summary>
    public static void Soil(SpriteRenderer sr)
    {
        if (!sr.Lives()) return;
        sr.Material = GroundMaterial;
        soils.Add(sr);
    }

    /// <summary>Colours the ground, and all that Fill and Soil were given, for the light that a view is drawn in.</summary>
    /// <param name="dark">How dark it is where the view's player is, 0 to 1.</param>
    public static void TintGround(World w, Color lit, float dark, List<SpriteRenderer> ground)
    {
        if (ground == null) return;
        float wet = Maths.Clamp01(Weather.I.Alive()?.Wet ?? 0);
        var tint = TintOf(GroundLight(lit, w.Daylight, wet));
        // Dry ground isn't drawn with the wet one's material, as that would take longer.
        var (material, other) = wet > 0 ? (WetMaterial, GroundMaterial) : (GroundMaterial, WetMaterial);
        foreach (var sr in ground)
            if (sr.Lives()) Tint(sr);
        for (int i = soils.Count - 1; i >= 0; i--)
            if (soils[i].Lives()) Tint(soils[i]);
            else soils.RemoveAt(i);
        var shown = TintOf(lit);
        foreach (var (sr, own) in fills)
            if (sr.Lives()) sr.Color = shown * own;
        if (GroundMaterial?.Knows(GLOW) == true) Glow(dark);
        if (wet <= 0) return;
        WetMaterial.Values.Set(WaterId, PuddleColor(Weather.I).WithAlpha(wet));
        WetMaterial.Values.Set(DropsId, Maths.Clamp01(Weather.I.Rain));
        WetMaterial.Values.Set(WetTimeId, WorldTime.Now);

        void Tint(SpriteRenderer sr)
        {
            sr.Color = tint.WithAlpha(sr.Color.A);
            if (sr.Material == other) sr.Material = material;
        }
    }

    /// <summary>Returns the colour of the sky above a puddle, tinted by the rain that fell.</summary>
    static Color PuddleColor(Weather weather)
    {
        Color sky = SkyGradients.Blend(1, SkyGradients.RedK), rain = weather.RainColor;
        float bright = Strongest(sky) / Math.Max(Strongest(rain), 0.01f);
        sky = Color.Lerp(sky, rain * bright, Maths.Lerp(RAINY_CLEAR, RAINY_CLOSED, weather.Cloud));
        return Color.Lerp(sky, Color.White, 0.5f * Maths.Clamp01(Lightning.OnLand));
    }

    /// <summary>Returns the light on the ground: it has less colour than that on other things, and wet ground is darker.</summary>
    internal static Color GroundLight(Color lit, float daylight, float wet)
    {
        float bleach = 1 - Maths.Clamp01(Cfg.groundLight), dry = 1 - 0.2f * Maths.Clamp01(wet);
        float most = Math.Max(Strongest(lit), 0.02f);
        return new(Channel(lit.R), Channel(lit.G), Channel(lit.B));

        float Channel(float c)
        {
            // These factors would take all colour out of the light: by day they make it white, at night grey.
            float day = 1 / Math.Max(c, 0.2f), night = most / Math.Max(c, 0.02f);
            return c * dry * (1 + bleach * (Maths.Lerp(night, day, daylight) - 1));
        }
    }

    static void Glow(float dark)
    {
        var night = Night(Blood);
        var glow = Hue(night) * (Strongest(night) * dark);
        Glow(GroundMaterial, glow * Math.Max(Cfg.groundGlow, 0), dark, y: 0);
        Glow(WetMaterial, glow * Math.Max(Cfg.groundGlow, 0), dark, y: 0);
        Glow(ForeMaterial, glow * Math.Max(Cfg.groundGlowFore, 0), dark, ForeTop);
    }

    /// <param name="y">Height of the ground's surface.</param>
    static void Glow(Material material, Color glow, float dark, float y)
    {
        var values = material.Values;
        values.Set(GlowId, glow.WithAlpha(1));
        values.Set(DepthId, Math.Max(Cfg.groundGlowDepth, 1));
        values.Set(PatchId, Maths.Clamp01(Cfg.groundGlowPatch));
        values.Set(GroundYId, y);
        values.Set(BareId, GlobalNow);
        values.Set(PoolsId, POOLS * dark);
    }
}
