namespace Tarnwel;

// The shape of the sky: its horizon, and the patches of clear and cloudy air. SkyBanks.glsl has a copy of these formulas.
public static partial class SkyReal
{
    /// <summary>In metres: the planet's radius, the eye's height, and the farthest cloud.</summary>
    const float PLANET = 6360000, EYE = 50, FARTHEST = 90000;

    /// <summary>The sine of the lowest angle at which patches are seen.</summary>
    const float LOWEST = 0.012f;

    static readonly int NoiseId = Shaders.Id("_Noise"), RtId = Shaders.Id("_Rt"), EyeId = Shaders.Id("_Eye");
    static readonly int AirId = Shaders.Id("_Air"), DeckId = Shaders.Id("_Deck"), FlowId = Shaders.Id("_Flow");
    static readonly int PixId = Shaders.Id("_Pix"), DomeId = Shaders.Id("_Dome"), VarId = Shaders.Id("_Var");
    static readonly int TintId = Shaders.Id("_Tint"), SunRiseId = Shaders.Id("_SunRise"), SunElId = Shaders.Id("_SunEl");

    // The next three belong to this computer's player; if two share it, to the first.

    /// <summary>Height of his view's upper edge in the last frame, without the camera's lift.</summary>
    [Party] static float lastTop;

    /// <summary>X of his camera in the last frame.</summary>
    [Party] static float lastCamX;

    /// <summary>Whether there has been a frame, so that both are known.</summary>
    [Party] static bool haveFrame;

    [Party] static float horizonNow = float.NaN;

    /// <summary>Pixels from the ground line up to the horizon, in the view whose sky was updated last.</summary>
    public static float HorizonNow => float.IsNaN(horizonNow) ? Cfg.horizon : horizonNow;

    /// <summary>Pixels in which the view turns by a third of a radian to the side and, without Cfg.pinTop, by 45° upwards.</summary>
    static float Focal => Math.Max(Cfg.focal, 20);

    /// <summary>Thickness of the layer of clouds, in metres.</summary>
    static float Thick => Math.Max(Cfg.cloudThick, 100);

    /// <summary>Width of a cloud, in metres.</summary>
    static float Scale => Math.Max(Cfg.cloudScale, 500);

    /// <summary>Pixels from the ground line up to the horizon, in a view that is zoomed out "away" times.</summary>
    public static float HorizonAt(float away) => away switch
    {
        <= 1.5f => Maths.Lerp(Cfg.horizon, Cfg.horizon15, Maths.Share(1, 1.5f, away)),
        <= 2    => Maths.Lerp(Cfg.horizon15, Cfg.horizon2, Maths.Share(1.5f, 2, away)),
        _       => Maths.Lerp(Cfg.horizon2, Cfg.horizon4, Maths.Share(2, 4, away)),
    };

    /// <summary>
    /// How cloudy the sky is, 0 to 1, sx pixels from the middle of the view and wy above the ground line; −1 if that isn't known.
    /// </summary>
    public static float CoverAt(float sx, float wy)
    {
        if (!haveFrame || !On) return -1;
        float cover = Cfg.cover;
        if (Weather.I.Alive() is { } wx) cover = Maths.Lerp(cover, 1, wx.Cloud) * (1 - 0.8f * wx.Dust);

        float top = Math.Clamp(Cfg.topAngle * Maths.TO_RADIANS, 0.05f, 1.5f);
        // Pixels in which the view turns by 45° upwards. With pinTop, its upper edge always looks Cfg.topAngle above the horizon.
        float dome = Cfg.pinTop > 0.5f ? Math.Max(lastTop - HorizonNow, 4) * Maths.Cos(top) / Maths.Sin(top) : Focal;
        var up = Maths.Direction(Maths.Atan((wy - HorizonNow) / dome));
        if (up.Y < LOWEST || Cfg.spread <= 0) return cover;

        // Where the line of sight meets the clouds: metres ahead (X) and to the side (Y).
        var met = Maths.Direction(sx / (3 * Focal)) * up.X * ToDeck(up.Y);
        float patch = Scale * Math.Max(Cfg.patch, 0.2f);
        float u = (met.Y + lastCamX * Cfg.parallax + flowX) / patch, v = (met.X + flowZ) / patch;
        // Broad patches with finer ones in them, each from a slice of its own.
        float noise = (SkyNoise.Sample(u, v, 0.37f) + 0.5f * SkyNoise.Sample(2.1f * u + 0.43f, 2.1f * v + 0.43f, 0.71f)) / 1.5f;

        // A thin cover varies most, a closed one not at all.
        float open = 0.15f * (1 - Ease.Smooth(cover));
        return Maths.Clamp01(cover + open * Cfg.spread * (noise - 0.5f) * 2.2f);
    }

    /// <summary>Metres to the clouds along a line of sight. "rise" is the sine of its angle above the horizon.</summary>
    static float ToDeck(float rise)
    {
        float high = Cfg.cloudBase + 0.3f * Thick, along = (PLANET + EYE) * rise, gap = (high - EYE) * (high + 2 * PLANET + EYE);
        // The line leaves the sphere of the clouds at the distance d that solves d² + 2 · along · d = gap.
        return Math.Min(gap / (along + MathF.Sqrt(along * along + gap)), FARTHEST);
    }

    static void Setup(Material m, Material sky, Texture target, float camX)
    {
        var (c, values) = (Cfg, m.Values);
        m.CopyValues(sky);
        values.Set(SunRiseId, SunRise);
        // SunEl is 0 at the horizon and about 1 at noon. −10 gives no glow of dawn.
        values.Set(SunElId, float.IsNaN(SunEl) ? -10 : SunEl);
        values.Set(NoiseId, SkyNoise.Block);
        values.Set(RtId, new Vector4(target.Width, target.Height, 1f / target.Width, 1f / target.Height));
        values.Set(EyeId, new Vector4(Focal, HorizonNow, camX, c.parallax));
        values.Set(AirId, new Vector4(c.air, c.haze, c.sunPower, c.exposure));
        values.Set(DeckId, new Vector4(c.cloudBase, Thick, c.cover, c.cloudDense));
        values.Set(FlowId, new Vector4(flowX, flowZ, Scale, Math.Clamp(Maths.Round(c.cloudSteps), 4, 96)));
        values.Set(PixId, new Vector4(Maths.Round(c.levels), c.dither, c.saturation, 0));
        values.Set(DomeId, new Vector4(c.pinTop, c.topAngle * Maths.TO_RADIANS, 0, 0));
        values.Set(VarId, new Vector4(c.spread, c.patch, 0, 0));
        values.Set(TintId, (Vector4)ColorField.ToColor(c.tint).WithAlpha(Maths.Clamp01(c.tintK)));
    }
}
