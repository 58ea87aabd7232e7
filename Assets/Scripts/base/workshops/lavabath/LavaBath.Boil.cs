using static System.Runtime.InteropServices.CollectionsMarshal;

namespace Tarnwel;

// What lava does by itself once it is liquid: it sways, bubbles, spits, and carries flecks of crust.
public sealed partial class LavaBath
{
    /// <summary>X, Y: place in the bath's picture. Rise: pixels per second. Phase: start of its wobble, in radians.</summary>
    record struct Bubble(float X, float Y, float Radius, float Rise, float Phase);

    /// <summary>
    /// A fleck of crust. Left, Right: its ends, in pixels from the cavity's left side. Life: runs from 1 down to 0.
    /// </summary>
    record struct Fleck(float Left, float Right, float Life);

    /// <summary>Waves, flecks of crust and eruptions per second.</summary>
    const float STIRS = 1.6f, FLECKS = 0.35f, ERUPTIONS = 0.25f;

    /// <summary>Life that a fleck loses per second.</summary>
    const float FLECK_FADE = 0.18f;

    /// <summary>Greatest speed of flecks and of bubbles to the side, in pixels per second.</summary>
    const float FLECK_DRIFT = 1.6f, BUBBLE_WOBBLE = 2.2f;

    readonly List<Bubble> bubbles = [];
    readonly List<Fleck> flecks = [];

    /// <param name="liquid">How far the crust has melted, 0 to 1.</param>
    void Boil(float dt, float liquid)
    {
        if (liquid > 0.2f && Chance(STIRS * dt)) Poke(Vary(IX0, IX1), liquid * Vary(-7, 7), width: 12);
        StepFlecks(dt, liquid);
        StepBubbles(dt, liquid);
        if (liquid <= 0.9f || !Chance(ERUPTIONS * dt)) return;
        float x = Vary(IX0 + 12, IX1 - 12);
        Splash(x, n: 8, speed: 36);
        Poke(x, amp: -10, width: 3);
    }

    void StepFlecks(float dt, float liquid)
    {
        if (liquid > 0.85f && Chance(FLECKS * dt))
        {
            float left = Vary(4, NX - 12);
            flecks.Add(new(left, left + Vary(3, 9), Life: 1));
        }
        for (int i = flecks.Count - 1; i >= 0; i--)
        {
            var (left, right, life) = flecks[i];
            float drift = Maths.Sin(0.35f * T + 0.1f * left) * FLECK_DRIFT * dt;
            flecks[i] = new(left + drift, right + drift, life - FLECK_FADE * dt);
            if (flecks[i].Life <= 0) flecks.RemoveAt(i);
        }
    }

    void StepBubbles(float dt, float liquid)
    {
        // Up to six bubbles a second, but fewer while the lava is less than ten pixels deep.
        if (liquid > 0.15f && Chance((5 * liquid + 1) * dt * Math.Min(Level / 10, 1)))
        {
            float x = Vary(IX0 + 3, IX1 - 3);
            bubbles.Add(new(x, InnerBottom((int)x) + 1, Radius: Vary(0.6f, 1.8f), Rise: Vary(3, 7), Phase: Vary(0, 6)));
        }
        for (int i = bubbles.Count - 1; i >= 0; i--)
        {
            ref var bubble = ref AsSpan(bubbles)[i];
            bubble.Y += (liquid + 0.4f) * bubble.Rise * dt;
            bubble.X += Maths.Sin(1.6f * T + bubble.Phase) * BUBBLE_WOBBLE * dt;
            if (bubble.Y < Surface(bubble.X) - bubble.Radius) continue;
            Poke(bubble.X, -6 * bubble.Radius, width: 2);
            if (liquid > 0.5f) Splash(bubble.X, (int)(2 * bubble.Radius + 1), speed: 9 * bubble.Radius + 16);
            bubbles.RemoveAt(i);
        }
    }
}
