namespace Tarnwel;

// How a wreck is repaired: a bright front closes the holes, a beam pulls the arm back, and a surge runs over the hull as the arm
// snaps on.
public sealed partial class WreckBurn
{
    /// <summary>Seconds in which the holes are welded shut.</summary>
    const float WELD_TIME = 1.6f;

    /// <summary>Seconds of the flash when the arm snaps on.</summary>
    const float SNAP_FLASH = 0.8f;

    /// <summary>Seconds in which the surge runs over the hull.</summary>
    const float SURGE_TIME = 0.6f;

    /// <summary>Share of the weld from which the arm may come back.</summary>
    const float LIFT_AT = 0.55f;

    /// <summary>Share of the weld for which each pixel glows as the bright front passes over it.</summary>
    const float FRONT = 0.12f;

    /// <summary>Pixels to each side of the surge that it lights.</summary>
    const int SURGE_HALF = 3;

    /// <summary>Minimum sum of the three colour channels of a pixel that the surge lights.</summary>
    const int BRIGHT = 332;
    const int SNAP_SPARKS = 40, BEAM_DOTS = 4;

    /// <summary>Seconds since the weld began and since the snap, and the share of the arm's way back; −1 before.</summary>
    float weldT = -1, surgeT = -1, liftU = -1;

    /// <summary>Place where the arm has snapped on.</summary>
    Vector2 snapAt;

    /// <summary>The pixels that are being welded just now.</summary>
    readonly List<int> weldFront = [];

    float WeldShare => Maths.Clamp01(weldT / WELD_TIME);

    /// <summary>Begins the weld, unless it has begun already.</summary>
    public void Repair() => weldT = Math.Max(weldT, 0);

    /// <summary>Whether enough of the holes are closed for the arm to come back.</summary>
    public bool Welded => weldT >= WELD_TIME * LIFT_AT;

    /// <summary>Tells how far the arm has risen, from 0 to 1; the pile under it crumbles meanwhile.</summary>
    public void Lift(float k) => liftU = Maths.Clamp01(k);

    /// <summary>Shows how the arm snaps back onto its shoulder.</summary>
    public void Snap(Vector2 shoulder)
    {
        for (int i = 0; i < SNAP_SPARKS; i++) Emit(SNAP_SPARK, shoulder, SPARK, SharedRandom.OnCircle * Vary(30, 110));
        (surgeT, snapAt) = (0, shoulder);
    }

    /// <summary>Draws the beam from the shoulder to the lost arm for one frame: two twisted strands and running dots.</summary>
    public void Beam(Vector2 from, Vector2 to, float strength)
    {
        if (strength <= 0.01f || Painter.I is not { } painter || (to - from).Length() < 2) return;
        Strand(from, to, phase: 0, ENERGY.WithAlpha(0.85f * strength));
        Strand(from, to, phase: Maths.PI, ENERGY_HI.WithAlpha(0.85f * strength));
        for (int i = 0; i < BEAM_DOTS; i++)
        {
            var at = Maths.Floor(Maths.Lerp(from, to, Maths.Repeat((float)i / BEAM_DOTS + 1.6f * t, 1)));
            painter.Rect(at, Vector2.One, Color.White.WithAlpha(strength), ord + L_FLASH, unlit: true);
        }
    }

    void Strand(Vector2 from, Vector2 to, float phase, Color color)
    {
        Vector2 way = to - from, normal = new Vector2(-way.Y, way.X) / way.Length(), last = new(float.NaN);
        int samples = 2 * Maths.CeilInt(Math.Max(Math.Abs(way.X), Math.Abs(way.Y))) + 1;
        for (int j = 0; j <= samples; j++)
        {
            float l = (float)j / samples, aside = 2.6f * Maths.Sin(Maths.PI * l) * Maths.Sin(phase + 9 * t + 4 * Maths.PI * l);
            var pixel = Maths.Floor(from + way * l + normal * aside);
            if (pixel != last) Painter.I.Rect(pixel, Vector2.One, color, ord + L_MOTES, unlit: true);
            last = pixel;
        }
    }

    /// <summary>Paints the damage only: where there is none, the hull's own picture shows through.</summary>
    void Paint(float dt)
    {
        float reached = Ease.Smooth(WeldShare) * (1 + FRONT), heat = Maths.Clamp01(Burn * 1.3f);
        hull.Sr.Color = torso.Color.WithAlpha(1);
        hull.Clear();
        weldFront.Clear();
        for (int i = 0; i < dmg.Length; i++)
            if (dmg[i] > 0) PaintDamage(i, reached == 0 ? -1 : (reached - hull.Order[i]) / FRONT, heat);
        if (surgeT is >= 0 and < SURGE_TIME) PaintSurge(1 - surgeT / SURGE_TIME);
        hull.Apply();
        if (weldFront.Count > 0) WeldSparks(dt);
        if (surgeT is < 0 or >= SNAP_FLASH) return;
        float flash = 1 - surgeT / SNAP_FLASH;
        Painter.I?.PixelSoft(snapAt, 2 + 7 * flash, new(1, 0.9f, 0.67f, 0.8f * flash), ord + L_FLASH, unlit: true);
    }

    /// <param name="mended">How far the pixel is mended: below 0 before the weld has come to it, 1 once it has passed.</param>
    void PaintDamage(int i, float mended, float heat)
    {
        if (mended >= 1) return;
        hull.Out[i] = Color.Lerp(DamagedColor(i), hull.Src.Px[i], mended);
        if (mended >= 0)
        {
            hull.GlowOut[i] = Glow(ENERGY_HI, 1 - mended);
            weldFront.Add(i);
        }
        else if (rim[i] && heat > 0.02f)
        {
            var px = hull.Src.Place(i);
            hull.GlowOut[i] = Glow(EMBER, heat * (0.65f + 0.35f * Maths.Sin(0.7f * px.Y + 1.3f * px.X + 9 * t)));
        }
    }

    /// <param name="toCome">
    /// share of the surge that is still to come, and so its place: it runs from the picture's right edge, 1, to the left one, 0
    /// </param>
    void PaintSurge(float toCome)
    {
        var src = hull.Src;
        for (int i = 0; i < src.Px.Length; i++)
        {
            var c = src.Px[i];
            float near = 1 - Math.Abs(i % src.W - toCome * src.W) / SURGE_HALF;
            if (near > 0 && c.A > 0 && c.R + c.G + c.B > BRIGHT) hull.GlowOut[i] = Glow(ENERGY_HI, toCome * near);
        }
    }

    void WeldSparks(float dt)
    {
        for (int i = 0; i < weldFront.Count; i += 2)
            if (SharedRandom.Chance(8 * dt))
                Emit(WELD_SPARK, hull.ToWorld(weldFront[i]), Color.Lerp(SPARK_HOT, SPARK, SharedRandom.Value));
        var middle = hull.ToWorld(weldFront[weldFront.Count / 2]);
        Painter.I?.PixelSoft(middle, 5, new(1, 0.94f, 0.8f, 0.6f), ord + L_MOTES, unlit: true);
    }
}
