/*
 * Draws the darts in two ways. Heads, bodies, flames and glows go through Painter and must be
 * drawn anew in each frame, which Fly does by way of Travel and Smoulder; smoke and dust are
 * particles that are emitted once. LaunchPuff and StickDust each run once, when a dart leaves and
 * when it sticks. The dart's Smoke timer serves the trail first and then the fuse, and Stick sets
 * it anew in between.
 */
using static Tarnwel.Motes;

namespace Tarnwel;

// Darts of a few pixels, and the smoke and dust that they make on their way.
public partial class MinerSalvo
{
    const int ORDER = Entity.ORDER_SHOT, ORDER_DUST = ORDER - 1;

    /// <summary>Seconds between two puffs of a flying dart's trail, and of a burning fuse.</summary>
    const float SMOKE_GAP = 0.03f, WISP_GAP = 0.16f;

    /// <summary>Seconds before the blast in which the fuse flares up.</summary>
    const float FUSE_WARN = 0.3f;

    /// <summary>Pixels between a dart's four parts: head, body, flame, tail.</summary>
    const float LINK = 1.1f;

    static readonly Color METAL_HI = new(0.86f, 0.88f, 0.93f), METAL = new(0.5f, 0.54f, 0.62f), SMOKE = new(0.64f, 0.63f, 0.66f),
        FLAME = new(1, 0.8f, 0.38f), FLAME_TAIL = new(1, 0.46f, 0.16f), EMBER_HOT = new(1, 0.95f, 0.7f);

    static void Pixel(Vector2 cell, Color color, bool unlit = false) => Painter.I?.Rect(cell, Vector2.One, color, ORDER, unlit);
    /// <summary>
    /// Cells are whole pixels, so the half pixel moves the glow to the cell's middle.
    /// </summary>
    static void Glow(Vector2 cell, float radius, Color color) => Painter.I?.Glow(cell + new Vector2(0.5f), radius, color, ORDER);

    static void LaunchPuff(Vector2 at)
    {
        Emit(at, new(Vary(-4, 4), Vary(2, 6)), life: 0.35f, SMOKE.WithAlpha(0.4f), size: 1.4f, Look.Puff,
            accel: new(0, 6), drag: 2, grow: 1.6f, order: ORDER_DUST);
        Emit(at, default, life: 0.1f, FLAME.WithAlpha(0.9f), size: 1, Look.Glow, order: ORDER, unlit: true);
    }

    static void DrawFlying(ref Dart d, Vector2 at, float dt)
    {
        // Smoke starts at 0, so the first puff comes at once. Adding the gap carries the overshoot
        // along: 0.01 s left and a frame of 0.016 s give 0.024 s to the next.
        if ((d.Smoke -= dt) <= 0)
        {
            d.Smoke += SMOKE_GAP;
            Emit(at - 3 * d.Dir, 2 * SharedRandom.InCircle - 3 * d.Dir, life: Vary(0.3f, 0.5f), SMOKE.WithAlpha(0.32f), size: 1,
                Look.Puff, accel: new(0, 5), drag: 2, grow: 1.3f, order: ORDER_DUST);
        }
        var back = LINK * d.Dir;
        // Each part is rounded down by itself, so on a slant two can share a pixel. At (10.9,
        // 10.9), flying at 45° up to the right, head and body both fall in (10, 10); the checks
        // below then leave out the hinder one.
        Vector2 head = Maths.Floor(at), body = Maths.Floor(at - back);
        Vector2 flame = Maths.Floor(at - 2 * back), tail = Maths.Floor(at - 3 * back);
        Glow(flame, 3.5f, FLAME.WithAlpha(0.35f));
        // The tail flickers, showing about 70% of the time; the target x in the hash keeps darts
        // from flickering in step.
        if (Maths.Hash01(WorldTime.Now + d.To.X) < 0.7f && tail != flame) Pixel(tail, FLAME_TAIL.WithAlpha(0.75f), unlit: true);
        if (flame != body) Pixel(flame, FLAME, unlit: true);
        if (body != head) Pixel(body, METAL);
        Pixel(head, METAL_HI);
    }

    /// <summary>
    /// Needs d.To as Stick has left it, already lifted by OnTop.
    /// </summary>
    static void StickDust(in Dart d)
    {
        for (int i = 0; i < 3; i++)
            Emit(d.To + new Vector2(Vary(-1, 1), Vary(0, 1)), new(Vary(-8, 8), Vary(3, 10)), life: Vary(0.35f, 0.6f),
                d.Dust.WithAlpha(0.4f), size: 1.2f, Look.Puff, accel: new(0, 3), drag: 3, grow: 1.2f, order: ORDER_DUST);
        for (int i = 0; i < 2; i++) Clod(d.Clods, d.To, new(Vary(-18, 18), Vary(14, 30)), life: Vary(0.5f, 0.8f), size: 1);
    }

    static void DrawStuck(ref Dart d, float dt)
    {
        if ((d.Smoke -= dt) <= 0)
        {
            d.Smoke += WISP_GAP * Vary(0.7f, 1.3f);
            Emit(d.To - 2.5f * d.Dir, new(Vary(-2, 2), Vary(4, 8)), life: Vary(0.5f, 0.8f), SMOKE.WithAlpha(0.26f), size: 0.8f,
                Look.Puff, accel: new(0, 3), drag: 1.5f, grow: 1.8f, order: ORDER_DUST);
        }
        Vector2 body = Maths.Floor(d.To - 1.2f * d.Dir), ember = Maths.Floor(d.To - 2.4f * d.Dir);
        // Sharing a pixel, the ember would hide the body, so it moves one pixel sideways, against
        // the flight.
        if (ember == body) ember.X += d.Dir.X >= 0 ? -1 : 1;
        // Stays 0 until 0.3 s before the blast, then rises to 1: a fuse of 0.15 s gives 0.5.
        float warning = Maths.Clamp01(1 - d.Fuse / FUSE_WARN);
        // Swings between 0.1 and 1, and faster as the warning rises; d.To.X shifts the phase from
        // dart to dart.
        float flicker = 0.55f + 0.45f * Maths.Sin(WorldTime.Now * (9 + 30 * warning) + 1.7f * d.To.X);
        var color = Color.Lerp(Color.Lerp(FLAME_TAIL, FLAME, flicker), EMBER_HOT, warning);
        Pixel(body, METAL);
        Pixel(ember, color, unlit: true);
        // Alpha runs from 0.24 (no warning, dimmest flicker) to 0.84 (full warning, brightest),
        // while the radius doubles from 2.5 to 5.
        Glow(ember, 2.5f + 2.5f * warning, color.WithAlpha((1 + warning) * (0.2f * flicker + 0.22f)));
    }
}
