/*
 * Draws what is seen of the flare from launch to burst, using the place, order and clock that the
 * flight code keeps. Ignite runs once at the launch; Trail and DrawCore then run in each frame of
 * the climb, after pos has moved. ThrowStars runs once at the burst, and from the next frame on
 * DrawFlash takes over. Sparks, puffs and stars are handed to Motes with a lifetime, whereas the
 * core and the flash are drawn again in each frame.
 */
namespace Tarnwel;

// The flare's sparks, smoke and light.
public sealed partial class SosFlare
{
    const int STARS = 44, LAUNCH_SPARKS = 10, LAUNCH_PUFFS = 4;

    /// <summary>Sparks and puffs of the trail per second while the flare has thrust, and later.</summary>
    const float THRUST_SPARKS = 180, THRUST_PUFFS = 60, COAST_SPARKS = 30, COAST_PUFFS = 36;

    /// <summary>Seconds for which the burst dazzles.</summary>
    const float FLASH = 0.25f;

    static readonly Color
        RED_HI = new(1, 0.588f, 0.471f),
        HOT    = new(1, 0.98f, 0.925f),
        TRAIL  = new(1, 0.667f, 0.353f),
        SMOKE  = new(0.839f, 0.824f, 0.8f);

    /// <summary>Sparks and puffs of the trail that are due; the fractions wait for the next frame.</summary>
    float sparksDue, puffsDue;

    void Spark(Vector2 at, Vector2 v, float life, float gravity) =>
        Motes.Emit(at, v, life, TRAIL, size: 1, accel: new(0, -gravity), order: order, unlit: true);

    void Puff(Vector2 at, Vector2 v, float life, float alpha, float size, float grow) =>
        Motes.Emit(at, v, life, SMOKE.WithAlpha(alpha), size, Motes.Look.Puff, drag: 0.5f, grow: grow, order: order);

    void Ignite()
    {
        // Angles from 0 to π throw these sparks only sideways and upward, in a half ellipse.
        for (int i = 0; i < LAUNCH_SPARKS; i++)
            Spark(pos, Maths.Direction(Vary(0, Maths.PI)) * new Vector2(40, 30), life: Vary(0.2f, 0.4f), gravity: 120);
        for (int i = 0; i < LAUNCH_PUFFS; i++)
            Puff(pos + new Vector2(Vary(-3, 3), Vary(-1, 2)), new(Vary(-4, 4), 6), life: 1, alpha: 0.5f, size: 1.2f, grow: 1.4f);
    }

    void Trail(bool thrusting, float dt)
    {
        var tail = pos - Vector2.UnitY;
        // At 60 frames per second thrust adds 180 / 60 = 3 sparks a frame; coasting adds 0.5, so
        // one comes every second frame. Without the carried fraction, coasting would leave none.
        for (sparksDue += dt * (thrusting ? THRUST_SPARKS : COAST_SPARKS); sparksDue >= 1; sparksDue--)
            if (thrusting) Spark(tail, new(Vary(-10, 10), Vary(-40, -15)), life: Vary(0.2f, 0.45f), gravity: 60);
            else Spark(tail, new(Vary(-3, 3), Vary(-8, -2)), life: Vary(0.2f, 0.4f), gravity: 20);
        // Without weather the smoke drifts at 12 * 0.2 = 2.4 pixels per second.
        float wind = 12 * (Weather.I.Alive()?.WindNow ?? 0.2f);
        for (puffsDue += dt * (thrusting ? THRUST_PUFFS : COAST_PUFFS); puffsDue >= 1; puffsDue--)
            Puff(tail - Vector2.UnitY, new(wind, 2), life: 0.9f, alpha: 0.45f, size: 0.7f, grow: 1.2f);
    }

    void DrawCore(bool thrusting)
    {
        Painter.I?.Glow(pos, thrusting ? 6 : 3.5f, new(1, 0.47f, 0.31f, 0.6f), order);
        Painter.I?.Rect(pos - new Vector2(0.5f), new(1, 2), HOT, order + 1, unlit: true);
    }

    void ThrowStars()
    {
        for (int i = 0; i < STARS; i++)
        {
            float shade = SharedRandom.Value;
            // The same random number picks and mixes the colour: about 15% of the stars are HOT,
            // and the others start 0.15 of the way to RED.
            var color = shade < 0.15f ? HOT : Color.Lerp(RED_HI, RED, shade);
            Motes.Emit(pos, SharedRandom.OnCircle * Vary(25, 85), life: Vary(1, 1.8f), color, size: 1, accel: new(0, -14),
                drag: 1.6f, twinkle: SharedRandom.Chance(0.4f) ? 8 : 0, order: order, unlit: true);
        }
        Motes.Emit(pos, default, life: 0.3f, new(1, 0.85f, 0.8f, 0.9f), size: 20, Motes.Look.Halo, order: order + 1, unlit: true);
    }

    void DrawFlash()
    {
        // Falls from 1 to 0 during FLASH: after 0.125 s it is 0.5, so the square's side is 3.5 and
        // the glow's radius 17.6. Later nothing is drawn here, though EdgeNow may still be fading.
        float left = 1 - SinceBurst / FLASH, side = 2 + 3 * left;
        if (left <= 0) return;
        Painter.I?.Glow(pos, (0.6f + 0.4f * left) * 22, new(1, 0.78f, 0.7f, 0.9f * left), order);
        Painter.I?.Rect(pos - new Vector2(side / 2), new(side), HOT, order + 1, unlit: true);
    }
}
