namespace Tarnwel;

// Draws the planet: six pictures, one over the other.
public sealed partial class Eclipse
{
    const int ORDER = -97;

    /// <summary>Distance from the camera.</summary>
    const float PLANET_Z = 26;

    /// <summary>Seconds of a pulse of the planet's glowing core.</summary>
    const float CORE_PULSE = 3.2f;

    /// <summary>Distance beyond the view's edge from which on the planet isn't drawn, in widths of the view.</summary>
    const float OUTSIDE = 0.45f;

    /// <summary>Seconds in which an omen's planet fades when a fallen cave puts the eclipse off.</summary>
    const float FADE = 4;

    /// <summary>
    /// The pictures from the back to the front: the planet lit from above, the planet lit from the side, the sun that shines
    /// through it, its glowing core, its growths, its corona.
    /// </summary>
    SpriteRenderer baseR, sideR, seeR, coreR, fxR, coronaR;
    EclipsePollen pollen;

    Sprite[] frames = [], fxFrames = [];

    /// <summary>The planet's face and size whose sheets are loaded; −1 before the first.</summary>
    (int Side, bool Near) framesFor = (-1, false);

    /// <summary>Opacity of the planet, 0 to 1.</summary>
    float solid;

    public void Init(Material material)
    {
        I = this;
        var smooth = Assets.Load<Material>("Materials/SpriteSmooth") ?? material;
        (baseR, sideR, seeR) = (Layer("base", above: 0), Layer("side", above: 1), Layer("see", above: 2));
        (coreR, fxR, coronaR) = (Layer("core", above: 3), Layer("fx", above: 4), Layer("corona", above: 6));
        // The sun's rays pass through corona and growths.
        SunShafts.Clear(coronaR.Object);
        SunShafts.Clear(fxR.Object);
        pollen = new(Object, material);

        SpriteRenderer Layer(string name, int above) => Object.AddSprite(name, smooth, ORDER + above, shown: false);
    }

    protected override void OnGone()
    {
        if (I == this) I = null;
    }

    /// <param name="sunDrop">Heights of the view by which the sun stands below its arc: the planet stays in front of it.</param>
    /// <param name="scale">The size of one of the planet's pixels in the world.</param>
    /// <param name="step">True in one call per frame: only then the pollen moves and a fading planet fades further.</param>
    public void Place(Vector3 cam, float halfW, float halfH, float sunDrop, float scale, bool step)
    {
        bool near = Now == Kind.Full;
        if (Now != Kind.None) solid = 1;
        else if (step) solid = Maths.Toward(solid, 0, Time.Delta / FADE);
        if (solid <= 0 || aimUv.X < -OUTSIDE || aimUv.X > 1 + OUTSIDE || !FindSheets(near))
        {
            Hide();
            return;
        }
        var size = new Vector2(2 * halfW + 2, 2 * halfH + 2);
        var view = new SkySpan(new(cam.X, cam.Y - sunDrop * size.Y), size, Math.Max(scale, 0.05f));
        Vector2 at = view.ToWorld(aimUv) - aimPx * view.Pixel, toSun = view.ToWorld(sunUv) - at;
        (Object.Position, Object.LocalZ, Object.Scale) = (at, cam.Z + PLANET_Z, new(view.Pixel));
        Shade(near, toSun.LengthSquared() > 0.0001f ? toSun.X / toSun.Length() : 0);
        // Pollen comes out of the rift, which gapes opposite the point that crosses the sun.
        if (near) pollen.Show(Math.Max(Cfg.pollen, 0), view, at, -Vector2.Normalize(aimPx), step);
        else pollen.Hide();
    }

    bool FindSheets(bool near)
    {
        if (framesFor != (Side, near))
        {
            string sheet = OmenKit.Sheet(Side, near);
            (framesFor, frames, fxFrames) = ((Side, near), Tex.Frames(sheet), Tex.Frames(sheet + "_fx"));
        }
        return frames.Length > OmenKit.CORONA;
    }

    /// <param name="sunward">Where the sun is: −1 straight to the left, 1 to the right.</param>
    void Shade(bool near, float sunward)
    {
        int size = near ? OmenKit.NEAR_FRAME : OmenKit.FAR_FRAME, margin = near ? OmenKit.NEAR_FX_MARGIN : OmenKit.FAR_FX_MARGIN;
        float pulse = 0.78f + 0.22f * Maths.Sin(MathF.Tau * WorldTime.Now / CORE_PULSE);
        Set(baseR, frames[OmenKit.LIT_TOP], alpha: 1, size);
        Set(sideR, frames[sunward >= 0 ? OmenKit.LIT_RIGHT : OmenKit.LIT_LEFT], Ease.Smooth(Math.Abs(sunward)), size);
        Set(seeR, frames[OmenKit.SEE], Maths.Clamp01(Cfg.see) * Dark, size);
        Set(coreR, frames[OmenKit.CORE], pulse * Maths.Clamp01(Cfg.core), size);
        Set(coronaR, frames[OmenKit.CORONA], near ? 0.7f + 0.3f * Dark : 0, size);
        var growths =
            fxFrames.Length > 0 ? fxFrames[Maths.Repeat(Maths.FloorInt(WorldTime.Now * OmenKit.FX_FPS), fxFrames.Length)] : null;
        Set(fxR, growths, Cfg.infect, size + 2 * margin);
    }

    void Set(SpriteRenderer sr, Sprite frame, float alpha, int size)
    {
        sr.Enabled = frame.Lives() && alpha > 0.003f;
        if (!sr.Enabled) return;
        (sr.Sprite, sr.Color) = (frame, Color.White.WithAlpha(Math.Min(alpha, 1) * solid));
        sr.Object.LocalPosition = new(0, -size / 2f);
    }

    void Hide()
    {
        baseR.Enabled = sideR.Enabled = seeR.Enabled = coreR.Enabled = fxR.Enabled = coronaR.Enabled = false;
        pollen.Hide();
    }
}
