namespace Tarnwel;

// Landed pieces smoulder, and light the ground.
public partial class OrbDeath
{
    /// <summary>Pixels from the ground to the light of the embers.</summary>
    const float BED_Y = 5;

    /// <summary>Sum of all embers' heat at which their light has an intensity of 1, and its maximum intensity.</summary>
    const float FULL_HEAT = 14, BRIGHTEST = 1.6f;

    /// <summary>Pieces that have landed.</summary>
    int landed;

    /// <summary>World x of the embers' light, and seconds from the burst to the last glow of an ember.</summary>
    float bedX, lastEmber;

    void Land(ref Bit b)
    {
        (b.Vel, b.Age, b.Down, b.Heat0) = (new(0.4f * b.Vel.X, 0), 0, true, b.Heat);
        b.Life = b.Kind == Kind.Spark
            ? Vary(0.6f, 2.2f) * Maths.Clamp01(b.Heat * 1.5f)
            : Vary(EMBER_MIN, EMBER_MAX) * (b.Kind == Kind.Chunk ? 1.1f : 1);
        landed++;
    }

    void Smoulder(ref Bit b, float dt)
    {
        bool chunk = b.Kind == Kind.Chunk;
        // Seconds in which a piece that has burnt out disappears.
        float fade = chunk ? 2.5f : 0.8f;
        b.Vel.X *= Maths.Exp(-10 * dt);
        b.Pos.X += b.Vel.X * dt;
        b.Alive = (b.Age += dt) < b.Life + fade;
        if (!b.Alive) return;
        var cell = Maths.Round(b.Pos);
        int size = chunk ? b.Size : 1;
        var cold = (chunk ? SHELL : CINDER).WithAlpha(1 - Maths.Clamp01((b.Age - b.Life) / fade));
        P.Rect(cell, new(size, Math.Max(size - 1, 1)), cold, EMBER_ORDER);
        float heat = b.Age < b.Life ? Burn(ref b, cell, dt) : 0;
        if (heat <= 0.02f) return;
        P.Rect(cell + new Vector2(size / 2, Math.Max(size - 2, 0)), Vector2.One, HeatColor(heat), EMBER_ORDER + 1, unlit: true);
        P.Glow(cell + Vector2.One / 2, 2.5f * heat + 2.5f, new(1, 0.42f, 0.2f, Math.Min(heat, 1) * 0.32f), EMBER_ORDER - 1);
    }

    /// <summary>Lets a thread of smoke rise, and returns how brightly the ember glows.</summary>
    float Burn(ref Bit b, Vector2 cell, float dt)
    {
        float flicker = Maths.Sin(b.Phase * 7 + b.Age * (b.Phase * 0.5f + 4)) * 0.22f + 0.78f;
        if (Maths.Perlin(b.Age * 2.5f, b.Phase * 13) > 0.7f) flicker += 0.3f;
        float heat = Maths.Pow(1 - b.Age / b.Life, 1.3f) * b.Heat0 * flicker;
        for (b.Smoke += 1.4f * heat * dt; b.Smoke >= 1; b.Smoke--)
            Add(new Cloud
            {
                Pos = cell + new Vector2(0.5f, 2), Vel = new(Vary(-2, 2), Vary(7, 12)), Life = Vary(0.8f, 1.3f), R0 = 1, R1 = 2,
                Drag = 0.5f, Alpha = 0.28f, Col = SMOKE, Order = DUST_ORDER,
            });
        lastEmber = SinceBurst;
        return heat;
    }

    /// <summary>Moves the light of the embers to where most of the heat lies.</summary>
    void StepBedLight(float dt)
    {
        // The heat of all embers, and the sum of their places, each times its heat.
        float sum = 0, weighted = 0;
        foreach (ref var b in bits.AsSpan())
        {
            if (!b.Alive || !b.Down || b.Age >= b.Life) continue;
            float heat = (1 - b.Age / b.Life) * b.Heat0;
            (sum, weighted) = (sum + heat, weighted + heat * b.Pos.X);
        }
        if (sum > 0.01f) bedX = Maths.Lerp(bedX, weighted / sum, Ease.Approach(3 * dt));
        (bedLight.Object.Position, bedLight.Intensity) = (new(bedX, GroundAt(bedX) + BED_Y), Math.Min(sum / FULL_HEAT, BRIGHTEST));
    }
}
