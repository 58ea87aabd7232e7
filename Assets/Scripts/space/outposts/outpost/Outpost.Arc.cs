namespace Tarnwel;

// The arc that jumps between the horns, and the spikes' bolts into the middle. CR are the portal's colours, from
// dark (0) to pale (8).
public partial class Outpost
{
    /// <summary>Pixels by which the arc is bowed, and how often per second it changes its shape.</summary>
    const float ARC_BOW = 1.5f, ARC_FPS = 10;

    /// <summary>Number of sparks that fly when the two halves of the arc meet.</summary>
    const int POP_SPARKS = 12;

    /// <summary>Random seed of the first bolt.</summary>
    const int BOLT_SEED = 200;

    /// <summary>Pixels per second squared by which the sparks fall.</summary>
    const float POP_FALL = 120;

    /// <summary>Seconds for which the middle flashes once a bolt is fired.</summary>
    const float BOLT_FLASH = 0.25f;

    Vector2 ArcMid => Pos + (HORN_TIP[0] + HORN_TIP[1]) / 2 + new Vector2(0, ARC_BOW);

    /// <summary>Draws the arc while it grows from both horns. Its pixels jump by up to two, differently in each shape.</summary>
    /// <param name="reach">Share of the gap that the arc has crossed from each horn, up to a half.</param>
    /// <param name="clock">The world's seconds; only the arc's changing shape depends on it.</param>
    void ArcGrow(float reach, float clock)
    {
        // Counted in steps of 7 per shape and of 13 per pixel, the remainder of a division by 5 looks random.
        int steps = (int)Math.Abs(HORN_TIP[1].X - HORN_TIP[0].X) + 1, jitter = (int)(clock * ARC_FPS) * 7;
        for (int i = 0; i <= steps; i++, jitter += 13)
        {
            float along = i / (float)steps, fromHorn = Math.Min(along, 1 - along);
            if (fromHorn > reach) continue;
            var at = Maths.Lerp(HORN_TIP[0], HORN_TIP[1], along);
            float jump = Maths.Repeat(jitter, 5) - 2;
            at = new(MathF.Floor(at.X), MathF.Floor(at.Y + Maths.Sin(Maths.PI * along) * (jump + ARC_BOW)));
            Dot(at, reach - fromHorn < 1.5f / steps ? HOT : i % 3 == 0 ? CR[7] : CR[8], 1, O_ARC);
            Dot(at + Vector2.UnitY, CR[6], 0.6f, O_ARC);
            Dot(at - Vector2.UnitY, CR[5], 0.4f, O_ARC);
        }
    }

    void ArcPop()
    {
        arcPopped = true;
        for (int i = 0; i < POP_SPARKS; i++)
            Motes.Emit(ArcMid, SharedRandom.OnCircle * Vary(30f, 90f), Vary(0.25f, 0.5f), SharedRandom.Chance(0.5f) ? HOT : CR[7],
                size: 1, accel: new(0, -POP_FALL), order: Band + O_FX, unlit: true);
        Sfx.At("outpost_arc_pop", ArcMid.X);
    }

    /// <param name="k">From 0, when the arc closes, to 1, the flash's end.</param>
    void ArcFlash(float k)
    {
        P.Circle(ArcMid, Ease.Smooth(k) * 6 + 2, CR[7].WithAlpha((1 - k) * 0.7f), Band + O_FX, unlit: true);
        P.Circle(ArcMid, (1 - k) * 2 + 1.5f, HOT.WithAlpha(1 - k), Band + O_FX + 1, unlit: true);
    }

    /// <param name="k">The bolt's number, in the order in which they are fired.</param>
    /// <param name="age">Seconds since it was fired.</param>
    void DrawSpikeBolt(int k, float age)
    {
        if (age is < 0 or > BOLT_FLASH) return;
        PortalBolt.Draw(P, SpikeTip(boltOrder[k]), Pos + CENTER, age, BOLT_LIFE, BOLT_SEED + k, Band + O_FX);
        float left = 1 - age / BOLT_FLASH, radius = left * 3.5f + 1.5f;
        P.Circle(Pos + CENTER, radius, CR[7].WithAlpha(left), Band + O_FX + 1, unlit: true);
        P.Circle(Pos + CENTER, radius / 2, HOT.WithAlpha(left), Band + O_FX + 2, unlit: true);
    }
}
