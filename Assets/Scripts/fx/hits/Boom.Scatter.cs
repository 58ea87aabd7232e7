namespace Tarnwel;

// Pieces that fly out of the body at once, and its smoke.
public sealed partial class Boom
{
    /// <summary>smokeTime: seconds for which the burst smokes; 0 if it doesn't. smokeClock: seconds until the next puff.</summary>
    float smokeTime, smokeClock;

    /// <summary>Breaks one to three pictures of the body, chosen at random, into pieces.</summary>
    void BreakUp(List<Part> parts)
    {
        for (int i = Math.Min(parts.Count, SharedRandom.Range(1, 4)); i > 0; i--)
        {
            var part = parts[SharedRandom.Range(0, parts.Count)];
            Rubble.Burst(part.Sprite, part.Pos, PARTS_ORDER, count: Count(4, 8, min: 2), lean, spread: Vary(18, 36) * scale,
                up: Vary(60, 130) * MathF.Sqrt(scale), floor);
        }
    }

    /// <summary>Throws what falls down again: a machine's embers, a creature's drops.</summary>
    void ThrowDrops()
    {
        float root = MathF.Sqrt(scale);
        // Embers shine in front of things, as everything does whose sorting order is LOW or higher. Where snow lies, they fall
        // behind it instead, or they would be seen falling through it.
        int embers = SnowCore.Depth(at.X) > 0 ? DROPS_ORDER : LOW;
        for (int i = Count(8, 16, min: 1); i > 0; i--)
        {
            var from = at + SharedRandom.InCircle * 3 * scale;
            var way = Vector2.Normalize(new(Vary(-1, 1) + 0.6f * lean, Vary(0.35f, 1)));
            if (Machine)
                Motes.Emit(from, way * Vary(45, 130) * root, life: Vary(1.1f, 2.3f), SharedRandom.Chance(0.5f) ? FIRE : EMBER,
                    size: SharedRandom.Chance(0.7f) ? 1 : 1.5f, Motes.Look.Glow, new(0, -170), drag: 0.5f, twinkle: Vary(4, 9),
                    order: embers, unlit: true, floor: 0.5f);
            else
                Motes.Emit(from, way * Vary(40, 115) * root, life: Vary(1.4f, 2.6f),
                    (SharedRandom.Chance(0.7f) ? tint : tint2).WithAlpha(0.95f), size: SharedRandom.Chance(0.6f) ? 1.5f : 2.25f,
                    accel: new(0, -GRAVITY), drag: 0.3f, order: DROPS_ORDER, unlit: SharedRandom.Chance(0.4f), floor: 0.75f);
        }
    }

    /// <summary>Throws specks that rise slowly: a creature's spores, a machine's sparks.</summary>
    void ThrowSpores()
    {
        for (int i = Machine ? Count(5, 10, min: 1) : Count(8, 16, min: 1); i > 0; i--)
            if (Machine)
                Motes.Emit(at + SharedRandom.InCircle * 5 * scale, new(Vary(-10, 10), Vary(14, 34)), life: Vary(0.9f, 1.7f),
                    SharedRandom.Chance(0.3f) ? Color.White : Entity.ENERGY, size: Vary(0.75f, 1.25f), Motes.Look.Glow,
                    new(0, 10), drag: 1.1f, twinkle: Vary(6, 11), order: LOW, unlit: true);
            else
                Motes.Emit(at + SharedRandom.InCircle * 6 * scale, new(Vary(-14, 14) + 6 * lean, Vary(8, 30)),
                    life: Vary(1.2f, 2.4f), SporeColor(SharedRandom.Value).WithAlpha(0.9f), size: Vary(0.75f, 1.5f),
                    Motes.Look.Glow, new(0, Vary(4, 12)), drag: 1.4f, twinkle: Vary(2, 6), order: LOW, unlit: true);
    }

    Color SporeColor(float chance) => chance < 0.45f ? tint : chance < 0.8f ? tint2 : PALE;

    void Smoke(float dt)
    {
        const float PUFF_EVERY = 0.05f;
        for (smokeClock -= dt; smokeClock <= 0; smokeClock += PUFF_EVERY)
            Motes.Emit(at + new Vector2(Vary(-4, 4), Vary(0, 6)) * scale, new(wind + Vary(-4, 4), Vary(16, 28)),
                life: Vary(1, 1.8f), SMOKE.WithAlpha(0.5f * (1 - t / smokeTime)), size: Vary(2, 3.5f) * scale, Motes.Look.Puff,
                new(0.4f * wind, 0), drag: 0.8f, grow: Vary(1.2f, 2.2f), order: SMOKE_ORDER);
    }
}
