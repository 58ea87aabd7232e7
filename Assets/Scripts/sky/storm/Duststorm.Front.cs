namespace Tarnwel;

// Draws murk and running sand over the whole view: each is a square that its material paints.
public partial class Duststorm
{
    const int ORDER_NEAR = 7202, ORDER_SAND = 7203;

    /// <summary>Drift of the murk in front of everything, as a multiple of that of the haze on the ground.</summary>
    const float NEAR_DRIFT = 0.73f;

    /// <summary>Pixels by which the drawn squares reach beyond the views.</summary>
    const float OVERHANG = 32;

    static readonly int
        ColorId = Shaders.Id("_Color"), MurkId = Shaders.Id("_Murk"), BaseId = Shaders.Id("_Base"),
        ShapeId = Shaders.Id("_Shape"), FlowId = Shaders.Id("_Flow"), TimeId = Shaders.Id("_T"),
        DensId = Shaders.Id("_Dens"), PhaseId = Shaders.Id("_Phase"), DirId = Shaders.Id("_Dir"), TiltId = Shaders.Id("_Tilt");

    /// <summary>The squares of murk, of sand and of blurred air. veilBack and veilFront are the haze on the ground.</summary>
    SpriteRenderer veilQuad, sandQuad, blurQuad;

    /// <summary>Pixels that the murk (veilDrift) and the sand (sandPhase) have drifted.</summary>
    float veilDrift, sandPhase;

    /// <summary>Colours of the murk and of the sand for the view that sees the most of the storm.</summary>
    Color murkColor, sandColor;

    /// <summary>Random number that gives the murk another shape in each world.</summary>
    float veilSeed;

    /// <summary>
    /// Draws the dust between the eye and the world: murk, streaks of sand, and the waves that blur the view.
    /// </summary>
    void Front(World world, float wind, float gust, float dust, float murk, float dt)
    {
        if (!veilQuad.Lives() && !BuildFront()) return;
        veilDrift += VEIL_DRIFT * NEAR_DRIFT * wind * gust * dt;
        sandPhase += Math.Max(Cfg.sandSpeed, 0) * wind * gust * dt;

        bool on = dust > TRACE && !frontHide;
        float light = 0.35f + 0.65f * Maths.Clamp01(world.Daylight);
        float cover = Maths.Clamp01(1.4f * dust) * Maths.Clamp01(Cfg.murkNear);
        if (Place(veilQuad, on && cover > 0.001f)) FeedMurk(veilQuad.Material.Values, light, cover, murk, wind);
        BlurWave(on, wind, murk, dt);
        float thicker = 1 + Math.Max(Cfg.murkStreaks, 0) * murk;
        float sand = (0.55f + 0.45f * Math.Abs(wind)) * Maths.Clamp01(Cfg.sandDensity) * dust * thicker;
        if (Place(sandQuad, on && sand > 0.002f)) FeedSand(sandQuad.Material.Values, light, sand, wind);
        Thin();
    }

    /// <summary>Thins murk, sand and blur for a view that rises above the storm while another one stays on the ground.</summary>
    void Thin()
    {
        if (!veilQuad.Lives()) return;
        float share = Maths.Clamp01(World.StormSeen / Math.Max(seen, TRACE));
        veilQuad.Material.Values.Set(ColorId, murkColor.WithAlpha(murkColor.A * share));
        sandQuad.Material.Values.Set(ColorId, sandColor.WithAlpha(sandColor.A * share));
        blurQuad.Alive()?.Material.Values.Set(BandId, blurBand with { Z = blurBand.Z * share });
    }

    void FeedMurk(MaterialValues values, float light, float cover, float murk, float wind)
    {
        murkColor = (veil * light).WithAlpha(cover);
        values.Set(MurkId, murk);
        values.Set(BaseId, Maths.Clamp01(Cfg.murkBase));

        // StormVeil.glsl tells what these two hold.
        values.Set(ShapeId, new Vector4(Math.Max(Cfg.murkScale, 8), 1.6f, Maths.Clamp01(Cfg.murkSheets), 0));
        values.Set(FlowId, new Vector4(veilDrift, 0.06f, veilSeed, 0));
        values.Set(TimeId, WorldTime.Now);
        values.Set(DirId, Maths.Side(wind));
    }

    void FeedSand(MaterialValues values, float light, float density, float wind)
    {
        float way = wind >= 0 ? 1 : -1;
        sandColor = (Color.Lerp(veil, Color.White, 0.35f) * light).WithAlpha(Maths.Clamp01(Cfg.sandBright));
        values.Set(DensId, Maths.Clamp01(density));
        values.Set(PhaseId, sandPhase);
        values.Set(DirId, way);

        // Pixels: a row's height, the length of its cells, the longest streak, and how thick a streak is.
        values.Set(ShapeId, new Vector4(6, 140, Math.Clamp(Cfg.sandLong, 4, 120), Math.Max(Cfg.sandThick, 0.3f)));
        values.Set(TiltId, 0.05f * way);
    }

    /// <summary>Lays the squares over the views again once these have moved.</summary>
    public void FollowViews(World world)
    {
        if (!veilQuad.Lives()) return;
        FindViews(world);
        foreach (var quad in (ReadOnlySpan<SpriteRenderer>)[veilQuad, sandQuad, blurQuad])
            if (quad is { Enabled: true }) Cover(quad);
    }

    /// <summary>Lays a square over all views; returns whether it shows.</summary>
    bool Place(SpriteRenderer quad, bool on)
    {
        quad.Enabled = on;
        if (!on) return false;
        Cover(quad);
        quad.Object.Layer = frontLayer;
        return true;
    }

    void Cover(SpriteRenderer quad)
    {
        Vector2 lo = new(float.MaxValue), hi = new(float.MinValue);
        foreach (var view in frames.AsSpan(0, nv))
        {
            Vector2 middle = new(view.X, view.Y), half = new(view.HalfW, view.HalfH);
            (lo, hi) = (Vector2.Min(lo, middle - half), Vector2.Max(hi, middle + half));
        }
        quad.Object.Position = (lo + hi) / 2;
        quad.Object.Scale = hi - lo + new Vector2(2 * OVERHANG);
        if (quad == blurQuad) KeepAbove(quad.Object, Water.Here ? Water.FarShore : 0);
    }

    bool BuildFront()
    {
        var murk = Assets.Load<Material>("Materials/StormVeil");
        var sand = Assets.Load<Material>("Materials/StormSand");
        if (!murk.Lives() || !sand.Lives())
        {
            Log.Error("Ураган: нет материалов Materials/StormVeil или Materials/StormSand");
            return false;
        }
        veilQuad = Quad("StormVeil", murk, ORDER_NEAR);
        var noise = Fog.MakeNoise();
        OwnedAssets.Hold(Object, noise);
        veilQuad.Material.Values.Set("_NoiseTex", noise);
        sandQuad = Quad("StormSand", sand, ORDER_SAND);
        if (Assets.Load<Material>("Materials/StormBlur") is { } blur)
        {
            blurQuad = Quad("StormBlur", blur, ORDER_BLUR);
            blurQuad.SortingLayer = "Haze";
        }
        else Log.Error("Ураган: нет материала Materials/StormBlur");
        veilSeed = SharedRandom.Range(0f, 100f);
        return true;
    }

    /// <summary>Makes a hidden square with a material of its own.</summary>
    SpriteRenderer Quad(string name, Material material, int order)
    {
        var quad = new SceneObject(name, Object).Add<SpriteRenderer>();
        quad.Sprite = PixelSparks.Pixel(new(0.5f, 0.5f));
        (quad.Material, quad.Order, quad.Enabled) = (new(material, name), order, false);
        OwnedAssets.Hold(quad.Object, quad.Material, quad.Sprite, quad.Sprite.Texture);
        return quad;
    }
}
