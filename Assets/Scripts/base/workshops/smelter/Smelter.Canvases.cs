using static Tarnwel.PixCanvas;

namespace Tarnwel;

// The building is two pictures that are painted again while it works: the hall, and in front of it the arms.
public sealed partial class Smelter
{
    /// <summary>The hall's picture in pixels: width, height, and x of its left edge.</summary>
    const int CW = SmelterHallData.WIDE, CH = SmelterHallData.HIGH, CX0 = -CW / 2;

    /// <summary>The arms' picture, likewise.</summary>
    const int FW = 284, FH = 160, FX0 = 58;

    /// <summary>The room in which the hook moves, likewise.</summary>
    const int HOOK_W = 384, HOOK_H = 144, HOOK_X0 = -136;

    /// <summary>Shades between a cold wall and the reddest one.</summary>
    const int GLOW_STEPS = 8;

    /// <summary>Brightness and size of the lights: over the bath, at the yard's lantern, and at the stove's door.</summary>
    const float BATH_LIGHT = 1.7f, BATH_LIGHT_SCALE = 2.2f, YARD_LIGHT = 0.7f, YARD_LIGHT_SCALE = 1.9f;
    const float STOVE_LIGHT = 1.4f, STOVE_LIGHT_SCALE = 0.5f;

    /// <summary>Places of the yard's lantern and of the stove's door, in pixels from the middle of the building's foot.</summary>
    static readonly Vector2 YARD_LANTERN = new(DOCK + 40, 60), STOVE_DOOR = new(-227, 24);

    static readonly int WINTRY = Shaders.Id("_Wintry");

    static readonly Color32[] LAVA = LavaBath.LAVA;
    static readonly Color32 HEAT = C(255, 128, 48), BATH_TINT = C(255, 214, 168), YARD_TINT = C(255, 226, 184);

    /// <summary>
    /// Canvases of the hall (cv), of the arms and what else takes no snow (fcv), and of the hook, which is painted apart and laid
    /// on the hall's.
    /// </summary>
    internal readonly PixCanvas cv = new(CW, CH, CX0), fcv = new(FW, FH, FX0);
    readonly PixCanvas layer = new(HOOK_W, HOOK_H, HOOK_X0);

    /// <summary>The sprites that show the hall's canvas and the arms'.</summary>
    SpriteRenderer sr, armsR;
    Light2D bathLight;

    /// <summary>The hall as it stands cold and empty.</summary>
    Color32[] basePx;

    /// <summary>
    /// Pixels of the hall that the bath's heat reddens. Fall: share of the heat that arrives there. Dither: threshold of the
    /// pixel.
    /// </summary>
    (int Index, float Fall, float Dither)[] glow = [];

    /// <summary>Whether something has moved since the hall was painted.</summary>
    bool stale = true;

    bool InSight => World.I.Alive() is not { } w || w.OnScreen(X, CW / 2) || sr.Seen || armsR.Seen;

    /// <summary>How strongly the bath glows, from 0 to a little over 1.</summary>
    float Radiance
    {
        get
        {
            float flicker = 1 + 0.05f * Maths.Sin(7.3f * WorldTime.Now) + 0.04f * Maths.Sin(12.9f * WorldTime.Now);
            return lv.Heat * (0.45f + 0.55f * Fullness) * flicker;
        }
    }

    void BuildCanvases()
    {
        basePx = HallSheet("smelter_hall");
        if (basePx == null) Log.Error($"Купель: лист smelter_hall не читается или не {CW}×{CH}");
        basePx ??= new Color32[CW * CH];
        if (HallSheet("smelter_glow") is { } heat)
            glow = [.. Enumerable.Range(0, heat.Length).Where(i => heat[i].A > 0)
                .Select(i => (i, heat[i].R / 255f, Bayer.At(i, i / CW)))];

        basePx.CopyTo(cv.Px, 0);
        sr = Show("smelter_canvas", cv, Band);
        sr.Material = Pallor.Winter;
        armsR = Show("smelter_arms", fcv, Band + L_GEAR);
        stackSmoke = new SceneObject("smelter_smoke", Object).Add<WarlordSmoke>();
        stackSmoke.Init(X + MID, SMOKE_Y0, SMOKE_W, SMOKE_H, Band + 1, seed: SMOKE_SEED);
        stackSmoke.Alpha = SMOKE_ALPHA;
        bathLight = World.MakeLight(Object, new(MID, 44), intensity: 0, BATH_TINT, BATH_LIGHT_SCALE, managed: false);
        World.MakeLight(Object, YARD_LANTERN, YARD_LIGHT, YARD_TINT, YARD_LIGHT_SCALE);
        World.MakeLight(Object, STOVE_DOOR, STOVE_LIGHT, BATH_TINT, STOVE_LIGHT_SCALE);
    }

    static Color32[] HallSheet(string name) =>
        Tex.Pixels(FirstFrame(name), out int w, out int h) is { } px && (w, h) == (CW, CH) ? px : null;

    SpriteRenderer Show(string name, PixCanvas canvas, int order)
    {
        var sprite = Sprite.Painted(name, canvas.W, canvas.H, new(-canvas.X0 / (float)canvas.W, 0), canvas.Px);
        OwnedAssets.Hold(Object, sprite, sprite.Texture);
        return Object.AddSprite(name, World.LitMaterial, order, sprite);
    }

    static void Upload(PixCanvas canvas, SpriteRenderer into)
    {
        canvas.Px.CopyTo(into.Sprite.Texture.Pixels);
        into.Sprite.Texture.Apply();
    }

    void Shine()
    {
        // The hall's snow melts while it works: the crane and the hot pieces are in the same picture.
        sr.Values.Set(WINTRY, 1 - Maths.Clamp01(Math.Max(power, lv.Liquid)));
        bathLight.Intensity = lv.Heat > 0 ? BATH_LIGHT * LightCore.Dark(X) * Maths.Sqrt(Radiance) : 0;
        bathLight.Enabled = bathLight.Intensity > 0;
    }

    /// <summary>Reddens the back wall by the bath's heat, in dithered steps.</summary>
    void DrawGlow()
    {
        float strength = Radiance;
        if (strength <= 0.02f) return;
        foreach (var (i, fall, dither) in glow)
            if ((int)(GLOW_STEPS * strength * fall + dither) is > 0 and var steps)
                cv.Px[i] = Mix(basePx[i], HEAT, 0.7f * steps / GLOW_STEPS);
    }
}
