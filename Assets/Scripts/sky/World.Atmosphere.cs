/*
 * Atmosphere runs once per step: it eases fogK towards the morning's target, draws fog columns
 * over the view and any second span, then either counts down to a star or flies the current one.
 * FogColumn reads fogK for its opacity, so fogK must be updated before the fog is drawn. The sign
 * of starAge decides which star method runs.
 */
namespace Tarnwel;

// Two small touches: fog in the morning, and shooting stars.
public partial class World
{
    const float FOG_LASTS = 14, FOG_FADE = 1.5f, FOG_STEP = 46, FOG_EDGE = 138, FOG_DRIFT = 4;
    const int STAR_PARTS = 6, STAR_ORDER = -50;

    /// <summary>Seconds until the next one.</summary>
    float starWait = 15;

    /// <summary>Of the one that flies; below 0 for none.</summary>
    float starAge = -1;
    float starLife;

    /// <summary>From the middle of the view.</summary>
    Vector2 starFrom, starVel;

    void Atmosphere(float delta)
    {
        if (!cam.Lives()) return;
        float half = cam.HalfWidth;
        // Falls evenly from 1 at CycleT 0 to 0 at FOG_LASTS; CycleT 7 gives 0.5.
        float fog = IsNight || LayoutScreen.Holds ? 0 : Maths.Clamp01(1 - CycleT / FOG_LASTS);
        fogK = Maths.Toward(fogK, fog, delta / FOG_FADE);
        if (fogK > 0.01f) DrawFog(half);
        if (starAge < 0) AwaitStar(delta, half);
        else DrawStar(delta);
    }

    void DrawFog(float half)
    {
        float drift = FOG_DRIFT * WorldTime.Now, x = cam.Object.Position.X;
        float first = FogStart(x - half, drift), end = x + half + FOG_EDGE - drift;
        for (float at = first; at < end; at += FOG_STEP) FogColumn(Painter.I, at, drift, WorldTime.Now);
        if (!SecondSpan(half, out float lo, out float hi)) return;
        // Skips columns that the first loop drew, since overlapping spans would double the fog
        // there; half a step absorbs rounding.
        for (float at = FogStart(lo, drift); at < hi + FOG_EDGE - drift; at += FOG_STEP)
            if (at < first - FOG_STEP / 2 || at >= end) FogColumn(Painter.I, at, drift, WorldTime.Now);
    }

    /// <summary>
    /// Snaps to multiples of FOG_STEP without the drift, so a column keeps its x, and the shape
    /// FogColumn derives from it, while view and wind move. Left 100 and drift 20 give -92, drawn
    /// around -72.
    /// </summary>
    static float FogStart(float left, float drift) => MathF.Floor((left - FOG_EDGE - drift) / FOG_STEP) * FOG_STEP;

    /// <summary>Drawn from the shared chances, not the dice: nothing in the game depends on it.</summary>
    void AwaitStar(float delta, float half)
    {
        // Daylight 0.6 gives 0, 0.45 gives 0.5 and 0.3 gives 1, so dusk slows the wait.
        float dark = Maths.Clamp01((0.6f - Daylight) / 0.3f);
        starWait -= dark * delta;
        if (starWait > 0 || dark < 0.5f) return;
        float high = cam.HalfHeight;
        starWait = SharedRandom.Range(18f, 48f);
        starAge = 0;
        starLife = SharedRandom.Range(0.55f, 0.9f);
        starFrom = new(SharedRandom.Range(-0.8f * half, 0.8f * half), SharedRandom.Range(0.45f * high, 0.9f * high));
        float speed = SharedRandom.Range(160f, 260f);
        if (SharedRandom.Value < 0.5f) speed = -speed;
        starVel = new(speed, -SharedRandom.Range(50f, 110f));
    }

    void DrawStar(float delta)
    {
        starAge += delta;
        float part = starAge / starLife;
        if (part >= 1)
        {
            starAge = -1;
            return;
        }
        float shine = Maths.Sin(part * Maths.PI), length = 28 * shine + 6;
        // Counted from the camera, so the star moves along with the view.
        var head = cam.Object.Position + starFrom + starVel * starAge;
        var tail = -Vector2.Normalize(starVel) * length;
        for (int i = 0; i < STAR_PARTS; i++)
        {
            float from = i / (float)STAR_PARTS, to = (i + 1) / (float)STAR_PARTS;
            Painter.I.PixelLine(head + tail * from, head + tail * to, new(1, 0.97f, 0.9f, 0.9f * shine * (1 - from)), STAR_ORDER);
        }
        Painter.I.Glow(head, 5 * shine, new(0.8f, 0.9f, 1, 0.5f * shine), STAR_ORDER);
    }
}
