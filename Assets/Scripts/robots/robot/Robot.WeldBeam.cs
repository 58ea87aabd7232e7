/*
 * Draws one frame of the repairmen's beam and keeps its sound going. WeldBeam takes the visor as
 * the start, lets Sway turn the end aside, and from these two points works out the direction,
 * length, width and flicker that FlySparks, ShineVisor and Smear share. No particle is stored:
 * each spark or smear gets its place and opacity from the world clock and its index alone. To look
 * continuous, each must therefore be invisible at the moment its cycle starts over.
 */
namespace Tarnwel;

// The beam with which repairmen weld, and melt sand, rubble and shards: a cone of sparks that ends in a hot, smeared spot.
public partial class Robot
{
    static readonly Color WELD_CORE = new(1, 0.96f, 0.86f), WELD_GLOW = new(0.62f, 0.86f, 1);

    /// <summary>
    /// Number of steps from glow to glow along the beam, of sparks in it, of sparks around the visor, and of smears at its end.
    /// </summary>
    const int WELD_STEPS = 9, WELD_SPARKS = 22, VISOR_SPARKS = 5, MEND_SMEARS = 6;

    /// <summary>Flights of each spark down the beam per second.</summary>
    const float WELD_SPARK_FPS = 1.6f;

    /// <summary>Seconds in which a smear spreads and fades.</summary>
    const float MEND_SMEAR_TIME = 1.8f;

    /// <param name="wobble">Pixels by which the beam strays sideways at its end; below 0 it sways like a builder's beam.</param>
    void WeldBeam(Vector2 target, float wobble)
    {
        var from = VisorPoint;
        // Pixels divided by distance give radians, so the end strays about equally far at any
        // range: a wobble of 3 at 100 pixels is 0.03 radians, or 1.7 degrees. The 1 prevents
        // division by zero.
        float swayDegrees = wobble < 0 ? SWAY_DEG : wobble * Maths.TO_DEGREES / Math.Max(1, Vector2.Distance(target, from));
        var to = Sway(from, target, swayDegrees);
        float length = Vector2.Distance(from, to);
        // Must come before the division by length below; so short a beam makes no sound either.
        if (length < 2) return;
        Sfx.Hold(this, "mend_beam", X);
        if (P is not { } p) return;

        var dir = (to - from) / length;
        float now = WorldTime.Now, flicker = 0.7f + 0.3f * Maths.Sin(now * 37), wide = Math.Clamp(0.45f * length, 8, 30);
        for (int i = 0; i <= WELD_STEPS; i++)
        {
            float way = (float)i / WELD_STEPS;
            // The radius grows from about 3 pixels at the visor to 1.25 times wide at the end, up
            // to 37.5.
            float radius = (0.85f + 0.15f * flicker) * ((1.25f * wide - 3) * way + 3);
            p.Glow(from + dir * length * way, radius, WELD_GLOW.WithAlpha(flicker * (0.5f - 0.35f * way)), Band + L_GEAR);
        }
        FlySparks(p, from, dir, length, wide, flicker, now);
        p.PixelLine(from, to, WELD_GLOW.WithAlpha(0.45f * flicker), Band + L_GEAR, unlit: true);
        ShineVisor(p, from, flicker, now);
        Smear(p, to, dir, flicker, now);
    }

    void FlySparks(Painter p, Vector2 from, Vector2 dir, float length, float wide, float flicker, float now)
    {
        var normal = new Vector2(-dir.Y, dir.X);
        for (int i = 0; i < WELD_SPARKS; i++)
        {
            // Over the last quarter of the flight fade falls from 1 to 0, drawing the sparks back
            // to the axis so that they meet at the beam's end.
            float flown = Maths.Repeat(0.137f * i + now * WELD_SPARK_FPS, 1), fade = flown > 0.75f ? 4 * (1 - flown) : 1;
            float off = fade * flown * 0.8f * wide * Maths.Sin(2.3f * i + 6.28f * flown);
            var at = from + dir * length * flown + normal * off;
            // Zero at both ends of the flight, which hides the spark's jump back to the visor.
            float bright = (0.55f + 0.45f * flicker) * Maths.Sin(Maths.PI * flown);
            bool hot = i % 3 == 0;
            var color = hot ? WELD_CORE : WELD_GLOW;
            p.Rect(Maths.Round(at), hot ? new(2, 2) : Vector2.One, color.WithAlpha(Math.Min(1, 1.1f * bright)), Band + L_GEAR,
                unlit: true);
            p.Glow(at, 3.5f + 2.5f * bright, color.WithAlpha(0.42f * bright), Band + L_GEAR);
        }
    }

    void ShineVisor(Painter p, Vector2 from, float flicker, float now)
    {
        p.Glow(from, 7 + 3 * flicker, WELD_GLOW.WithAlpha(0.45f), Band + L_GEAR);
        p.Glow(from, 3.5f + 1.5f * flicker, WELD_CORE.WithAlpha(0.6f), Band + L_GEAR);
        p.Rect(Maths.Round(from - Vector2.One), new(2, 2), WELD_CORE.WithAlpha(0.9f * flicker), Band + L_GEAR, unlit: true);
        for (int i = 0; i < VISOR_SPARKS; i++)
        {
            float rounds = 0.21f * i + now * 3.1f, flown = Maths.Repeat(rounds, 1);
            // The whole part of rounds counts finished flights, so a spark sets off in a new
            // direction each time, just after it has faded out.
            float angle = Maths.GOLDEN_ANGLE * i + 1.7f * MathF.Floor(rounds);
            var at = from + Maths.Direction(angle) * (1.5f + 4 * flown);
            var color = (i % 2 == 1 ? WELD_GLOW : WELD_CORE).WithAlpha(1 - flown);
            p.Rect(Maths.Round(at), Vector2.One, color, Band + L_GEAR, unlit: true);
        }
    }

    void Smear(Painter p, Vector2 to, Vector2 dir, float flicker, float now)
    {
        float pulse = Ease.Smooth(0.5f + 0.5f * Maths.Sin(now * 2.6f));
        p.Haze(to, 11 + 6 * pulse, 8 + 4 * pulse, WELD_GLOW.WithAlpha(0.22f + 0.16f * pulse), Band + L_GEAR, unlit: true);
        p.Haze(to, 5 + 2.5f * pulse, 4 + 2 * pulse, WELD_CORE.WithAlpha(0.3f + 0.2f * pulse * flicker), Band + L_GEAR,
            unlit: true);
        var normal = new Vector2(-dir.Y, dir.X);
        for (int i = 0; i < MEND_SMEARS; i++)
        {
            float rounds = now / MEND_SMEAR_TIME + (float)i / MEND_SMEARS;
            float slant = Maths.Sin(1.7f * i + 2.3f * MathF.Floor(rounds));
            // The sideways part has length 1 and is square to dir, so the sum is never zero and
            // can be normalized.
            var way = Vector2.Normalize(dir * 0.6f * slant + (i % 2 == 0 ? normal : -normal));
            // Spreading starts fast and slows: at half time left is 0.5 and spread 0.75, so the
            // smear is 14 pixels out at a quarter of its first opacity.
            float left = 1 - Maths.Repeat(rounds, 1), spread = 1 - left * left;
            var at = to + way * (2 + 16 * spread);
            p.Haze(at, 4 + 11 * spread, 3 + 6 * spread, WELD_GLOW.WithAlpha(0.3f * left * left), Band + L_GEAR, unlit: true);
        }
    }
}
