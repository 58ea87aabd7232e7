/*
 * Builds one rectangle and its material when the component wakes, then sets the material's values
 * anew for each view. OnFrame draws it after working out shine, and PlaceFor draws it again for a
 * given camera, moving the rectangle there first. Both rely on BuildQuad having succeeded and on
 * Open matching the view being drawn.
 */
namespace Tarnwel;

// Draws the curtains of light: a rectangle in front of the camera, which their material paints.
public sealed partial class Aurora
{
    const int ORDER = -97;

    /// <summary>Distance of the rectangle from the camera.</summary>
    const float QUAD_Z = 19;

    /// <summary>Pixels by which the rectangle reaches beyond each edge of the view.</summary>
    const float OVERHANG = 4;

    // Aurora.glsl explains what each value holds.
    static readonly int ViewId = Shaders.Id("_View"), LookId = Shaders.Id("_Look"), ShapeId = Shaders.Id("_Shape");
    static readonly int MotionId = Shaders.Id("_Motion"), GreenId = Shaders.Id("_Green"), EdgeId = Shaders.Id("_Edge");
    static readonly int TopId = Shaders.Id("_Top"), SmoothId = Shaders.Id("_Smooth"), HeightId = Shaders.Id("_Height");
    static readonly int TimeId = Shaders.Id("_T");

    SpriteRenderer quad;
    Material mat;

    /// <summary>Hangs the curtains in front of this view's camera.</summary>
    public void PlaceFor(Camera eye)
    {
        if (!eye.Lives() || !mat.Lives()) return;
        // Keeping the local position preserves the QUAD_Z distance under the new camera.
        if (Object.Parent != eye.Object) Object.SetParent(eye.Object, keepWorld: false);
        Draw(eye);
    }

    /// <summary>
    /// The result becomes Enabled in OnWake, so without the material the component stays off and
    /// mat stays null, which makes PlaceFor return early.
    /// </summary>
    bool BuildQuad()
    {
        if (Assets.Load<Material>("Materials/Aurora") is not { } material)
        {
            Log.Error("Северное сияние: нет материала Materials/Aurora");
            return false;
        }
        var noise = Fog.MakeNoise();
        mat = new(material, "Aurora");
        mat.Values.Set("_NoiseTex", noise);
        OwnedAssets.Hold(Object, mat, noise);
        quad = Object.Add<SpriteRenderer>();
        quad.Sprite = PixelSparks.Pixel(new(0.5f, 0.5f));
        (quad.Material, quad.Order, quad.Enabled) = (mat, ORDER, false);
        return true;
    }

    void Draw(Camera eye)
    {
        // Open differs between views, so this can't be worked out once a frame: shine 0.5,
        // strength 1.2 and Open 0.5 give 0.3.
        float shown = shine * strength * Open;
        quad.Enabled = shown > FAINT && eye.Lives();
        if (!quad.Enabled) return;
        var (c, values) = (Cfg, mat.Values);
        float high = eye.HalfHeight, wide = high * eye.Aspect, off = World.I.Alive()?.ViewOffY ?? 0;
        Object.Scale = 2 * new Vector2(wide + OVERHANG, high + OVERHANG);
        // An offset either way shortens the last value: half height 90 and offset −20 leave 70,
        // and it never drops below 1.
        values.Set(ViewId, new Vector4(0, off, wide, Math.Max(high - Math.Abs(off), 1)));
        values.Set(LookId, new Vector4(Maths.Clamp01(c.parallax), Math.Max(c.pixel, 1), c.steps, shown));
        values.Set(ShapeId, new Vector4(c.baseY, c.sway, c.length, c.rays));
        values.Set(MotionId, new Vector4(c.speed, c.fold, seed, c.bands));
        values.Set(GreenId, ColorField.ToColor(c.green));
        values.Set(EdgeId, ColorField.ToColor(c.edge));
        values.Set(TopId, ColorField.ToColor(c.top));
        values.Set(SmoothId, c.smooth >= 0.5f ? 1 : 0);
        values.Set(HeightId, Math.Max(c.heightScale, 0.05f));
        // Age stands still while the world's time is held, and so does the time given here.
        values.Set(TimeId, age);
    }
}
