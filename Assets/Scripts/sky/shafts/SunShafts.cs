namespace Tarnwel;

/// <summary>
/// The sun's rays, cut by what stands in front of the sun; a rim of light on those things; and a flare at their edge.
/// </summary>
[RunOrder(1000)]
[NotSaved("эффект кадра: солнце берётся с неба, маска заслона снимается заново каждый кадр")]
public sealed partial class SunShafts : Component
{
    /// <summary>
    /// Layers of things that never block the rays, that block them, and that block them without being seen themselves. Things on
    /// the default layer don't block them either.
    /// </summary>
    public const int CLEAR_LAYER = 30, BLOCK_LAYER = 23, SHAFT_ONLY = 26;

    const int ORDER = -4;

    /// <summary>Strength below which there are no rays.</summary>
    const float FAINT = 0.003f;

    /// <summary>Share of the sun's halo that a full eclipse takes away.</summary>
    const float HALO_ECLIPSE = 0.9f;

    /// <summary>Exponent by which the glow fades with the distance from the sun.</summary>
    const float PROFILE = 1.5f;

    /// <summary>
    /// Height in pixels of the sky for which the settings are given: a view of 360 pixels, and one more pixel above and below it.
    /// </summary>
    const float REF_SKY = 362;

    /// <summary>Share of the day in which the rays appear in the morning and fade in the evening.</summary>
    const float TWILIGHT = 0.05f;

    /// <summary>Share of the sun that an eclipse must cover for the rays to have the eclipse's strength.</summary>
    const float ECLIPSED = 0.4f;

    static readonly Color BLOOD = new(1, 0.22f, 0.16f);

    // SunShafts.glsl tells what each part of these vectors is.
    static readonly int SunXId = Shaders.Id("_SunX"), CloudId = Shaders.Id("_Cloud"), DustId = Shaders.Id("_Dust");
    static readonly int SourceId = Shaders.Id("_Source"), PixelId = Shaders.Id("_Pixel"), StepsId = Shaders.Id("_Steps");
    static readonly int TintId = Shaders.Id("_Tint"), RaysId = Shaders.Id("_Rays"), RimId = Shaders.Id("_Rim");
    static readonly int RimTintId = Shaders.Id("_RimTint"), FlareId = Shaders.Id("_Flare"), SoftId = Shaders.Id("_Soft");

    public static SunShafts I;

    /// <summary>How low the sun stands: 0 at noon, 1 at the horizon. At night the value of the evening stays.</summary>
    public float Low;

    Camera eye, eye2;
    Material sky, mat;
    SpriteRenderer quad;

    static GameConfig.SunCfg Cfg => GameConfig.I.sun;

    /// <summary>Lets the rays pass through an object.</summary>
    public static void Clear(SceneObject go) => go.Alive()?.Layer = CLEAR_LAYER;

    /// <summary>Makes an object block the rays.</summary>
    public static void Block(SceneObject go) => go.Alive()?.Layer = BLOCK_LAYER;

    /// <summary>How much air there is for rays to show in, 0 to 1.</summary>
    public static float Air() => FlightCore.RayAir >= 0 ? FlightCore.RayAir : LightCore.Air;

    public void Init(Camera main, Material skyMat)
    {
        (I, eye, sky) = (this, main, skyMat);
        if (Assets.Load<Material>("Materials/SunShafts") is not { } material)
        {
            Log.Error("Лучи солнца: нет материала Materials/SunShafts");
            Enabled = false;
            return;
        }
        mat = new(material, "SunShafts");
        quad = Object.AddSprite("SunShaftsLight", mat, ORDER, PixelSparks.Pixel(new(0.5f, 0.5f)), shown: false);
        Clear(quad.Object);
        if (RenderTexture.CanCopy) BuildMaskEye();
    }

    /// <summary>Sets the second view's camera; null without a second view.</summary>
    public void Second(Camera c) => eye2 = c;

    protected override void OnLate()
    {
        if (!mat.Lives() || !eye.Lives() || !sky.Lives() || World.I.Alive() is not { } w) return;
        eye.Mask &= ~(1 << SHAFT_ONLY);
        quad.Enabled = false;
        float sx = sky.Values.Float(SunXId);
        if (Cfg.on < 0.5f || sx < 0 || Cfg.rays < 0.5f && Cfg.rim < 0.5f && Cfg.flare < 0.5f) return;

        Low = 4 * (sx - 0.5f) * (sx - 0.5f);
        float strength = Strength(sx);
        Tune(w);
        Take(w, view: 0, eye, sx, strength);
        frames[1].Strength = 0; // unless there is a second view
        if (eye2.Lives() && eye2.Enabled && eye2.Object.Active)
        {
            w.PlaceView(1);
            Take(w, view: 1, eye2, sx, strength);
            w.PlaceView(0);
        }
        quad.Enabled = frames[0].Strength >= FAINT || frames[1].Strength >= FAINT;
        View(0);
    }

    protected override void OnGone()
    {
        foreach (var frame in frames) frame.Release();
        if (I == this) I = null;
    }

    /// <summary>Strength of the rays at this hour, in this weather and eclipse.</summary>
    /// <param name="sx">Share of the day that is over. The sky has −1 at night.</param>
    float Strength(float sx)
    {
        float power = Maths.Lerp(Cfg.noon, Cfg.low, Low), open = 1 - sky.Values.Float(CloudId);
        if (Eclipse.I.Lives()) power = Maths.Smooth(power, Cfg.eclipse, Eclipse.I.Cover / ECLIPSED);
        float risen = Ease.Smooth(sx / TWILIGHT) * Ease.Smooth((1 - sx) / TWILIGHT);
        return power * risen * open * open * Maths.Clamp01(1 - sky.Values.Float(DustId));
    }

    /// <summary>Sets the values that both views share.</summary>
    void Tune(World w)
    {
        var (c, values) = (Cfg, mat.Values);
        float skyHeight = 2 * eye.HalfHeight + 2, halo = Maths.Lerp(c.haloNoon, c.haloLow, Low);
        float glow = Math.Max(skyHeight * DISK_FADE + 1, skyHeight * Maths.Lerp(c.glowNoon, c.glowLow, Low) / REF_SKY);
        halo *= 1 - HALO_ECLIPSE * (Eclipse.I.Alive()?.Dark ?? 0);
        values.Set(SourceId, new Vector4(halo, glow, Maths.Lerp(c.lenNoon, c.lenLow, Low), PROFILE));
        values.Set(SoftId, new Vector4(Math.Max(c.blur, 0), Math.Max(c.soft, 0), 0, 0));
        values.Set(PixelId, Switch(c.pixel, 1));
        values.Set(StepsId, Maths.Round(c.steps));
        values.Set(RaysId, Switch(c.rays, 1));
        values.Set(TintId, Bloody(Color.Lerp(ColorField.ToColor(c.tintNoon), ColorField.ToColor(c.tintLow), Low), w.BloodSun));
        values.Set(RimTintId, Bloody(ColorField.ToColor(c.rimTint), w.BloodSun));
        values.Set(RimId,
            new Vector4(Switch(c.rim, c.rimPower), Math.Max(c.rimWidth, 1), Math.Max(c.rimReach, 1), Math.Max(c.rimBlur, 0)));
        values.Set(FlareId,
            new Vector4(Switch(c.flare, c.flarePower), Math.Max(c.flareSize, 1), Maths.Clamp01(c.flareFrom),
                Math.Max(c.flareGlow, 0)));
    }

    static float Switch(float on, float power) => on >= 0.5f ? Math.Max(power, 0) : 0;

    static Color Bloody(Color c, float k) => Color.Lerp(c, BLOOD, k).WithAlpha(c.A);
}
