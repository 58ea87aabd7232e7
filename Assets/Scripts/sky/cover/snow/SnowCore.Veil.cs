namespace Tarnwel;

// Draws the white sheets of snow that a blizzard drives over the whole view.
public partial class SnowCore
{
    const int ORDER_VEIL = 7209;

    /// <summary>Pixels per second that the sheets drift in full wind.</summary>
    const float VEIL_DRIFT = 90;

    /// <summary>Pixels by which the sheets reach beyond the views.</summary>
    const float VEIL_PAD = 32;

    /// <summary>Width of the sheets' billows as a multiple of their height.</summary>
    const float VEIL_STRETCH = 1.6f;

    /// <summary>Rate at which the billows change their shape.</summary>
    const float VEIL_CHURN = 0.08f;

    static readonly Color VEIL = new(0.9f, 0.93f, 0.97f);

    static readonly int ColorId = Shaders.Id("_Color"), MurkId = Shaders.Id("_Murk"), BaseId = Shaders.Id("_Base"),
        ShapeId = Shaders.Id("_Shape"), FlowId = Shaders.Id("_Flow"), TimeId = Shaders.Id("_T"), DirId = Shaders.Id("_Dir");

    SpriteRenderer veilQuad;

    /// <summary>Whether the sheets have been built, or couldn't be.</summary>
    bool veilTried;

    /// <summary>Pixels that the sheets have drifted.</summary>
    float veilDrift;

    /// <summary>Random place in the noise at which the sheets begin.</summary>
    float veilSeed;

    /// <summary>Colour of the sheets for a view on the ground.</summary>
    Color veilColor;

    void BuildVeil()
    {
        veilTried = true;
        if (Assets.Load<Material>("Materials/StormVeil") is not { } shared)
        {
            Log.Error("Метель: нет материала Materials/StormVeil");
            return;
        }
        var (material, noise) = (new Material(shared, "SnowVeil"), Fog.MakeNoise());
        material.Values.Set("_NoiseTex", noise);
        veilQuad = Object.AddSprite("SnowVeil", material, ORDER_VEIL, PixelSparks.Pixel(default), shown: false);
        OwnedAssets.Hold(veilQuad.Object, material, noise, veilQuad.Sprite, veilQuad.Sprite.Texture);
        veilSeed = Vary(0, 100);
    }

    void Veil(float dt, float blizzard, float wind)
    {
        if (!veilTried) BuildVeil();
        if (!veilQuad.Lives()) return;
        veilDrift += VEIL_DRIFT * wind * dt;
        float strength = Maths.Clamp01(1.4f * blizzard) * Maths.Clamp01(Cfg.blizzardVeil);

        // Hidden while no view shows the street, as from a secret room.
        veilQuad.Object.Layer = Secrets.StreetFront(out bool hidden);
        veilQuad.Enabled = strength * World.MostAir > TRACE && !hidden;
        if (!veilQuad.Enabled) return;
        CoverViews();
        var values = veilQuad.Material.Values;
        veilColor = (VEIL * Maths.Lerp(0.3f, 1, world.Daylight)).WithAlpha(strength);
        ThinVeil();
        values.Set(MurkId, Maths.Clamp01(Weather.I.Alive()?.Murk ?? 0));
        values.Set(BaseId, Maths.Clamp01(Cfg.blizzardBase));
        values.Set(ShapeId, new Vector4(Math.Max(8, Cfg.blizzardScale), VEIL_STRETCH, Maths.Clamp01(Cfg.blizzardSheets), 0));
        values.Set(FlowId, new Vector4(veilDrift, VEIL_CHURN, veilSeed, 0));
        values.Set(TimeId, WorldTime.Now);
        values.Set(DirId, Maths.Side(wind));
    }

    /// <summary>Shows a view as much rime and driving snow as there is at its height: none in space.</summary>
    public void ForView()
    {
        ThawGlobals();
        if (veilQuad.Lives()) ThinVeil();
    }

    void ThinVeil() => veilQuad.Material.Values.Set(ColorId, veilColor.WithAlpha(veilColor.A * World.StormSeen));

    /// <summary>Lays the sheets over the views again, once these have moved: a rocket's view rises far in a long frame.</summary>
    public void FollowViews()
    {
        if (veilQuad is not { Enabled: true }) return;
        RefreshViews();
        CoverViews();
    }

    /// <summary>Makes the square as large as all views together.</summary>
    void CoverViews()
    {
        Vector2 low = new(float.PositiveInfinity), high = -low;
        foreach (var view in Views)
        {
            Vector2 middle = new(view.X, view.Y), reach = new(view.HalfW + VEIL_PAD, view.HalfH + VEIL_PAD);
            (low, high) = (Vector2.Min(low, middle - reach), Vector2.Max(high, middle + reach));
        }
        // Below the ground's edge one looks into the earth, where no snow drives.
        low.Y = Math.Clamp(0, low.Y, high.Y);
        (veilQuad.Object.Position, veilQuad.Object.Scale) = (low, high - low);
    }
}
