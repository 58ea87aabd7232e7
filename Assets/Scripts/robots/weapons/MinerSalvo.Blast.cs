/*
 * Turns one blast into a burst of particles that fly on without further calls. Blast works out two
 * measures from the configured strength and the power: the amount, which sets how many particles
 * there are, and its square root, which sets speeds and sizes. It passes them to EmitFireball and
 * RaiseDust and throws the clods and sparks itself. It is only for the eye: Explode tells the
 * target about the hit, and randomness comes from Vary and SharedRandom, not from Dice.
 */
using static Tarnwel.Motes;

namespace Tarnwel;

// The blast of a dart, the small rocket that miners shoot at iron piles. A pile that bursts shows the same blasts, but stronger.
public partial class MinerSalvo
{
    /// <summary>Particles of a blast of power 1: rising dust, dust along the ground, and clods of earth.</summary>
    const float DUST_PUFFS = 14, SKIRTS = 5, CLODS = 16;

    static readonly Color SMOKE_DARK = new(0.36f, 0.34f, 0.33f), BOOM = new(1, 0.78f, 0.42f), SPARK = new(1, 0.9f, 0.6f);
    static readonly Color[] PLAIN_CLODS = [Puff.STONE, Puff.DUST];

    /// <param name="clods">Colours of the clods that fly up; null or empty for plain earth.</param>
    /// <param name="power">Strength, as a multiple of a dart's blast.</param>
    public static void Blast(Vector2 at, Color dust, Color[] clods, float power = 1)
    {
        // A negative setting counts as 0, and then nothing is shown, though Explode still counts
        // the blast and plays its sound.
        float amount = Math.Max(Cfg.salvoBlast, 0) * power;
        if (amount <= 0.01f) return;
        // The root keeps strong blasts from growing too wide: amount 4 gives 64 clods instead of
        // 16, but only twice as fast.
        float scale = Maths.Sqrt(amount);
        at = SnowCore.OnTop(at);
        EmitFireball(at, scale);
        RaiseDust(at, dust, amount, scale);
        for (int i = Maths.RoundInt(CLODS * amount); i > 0; i--)
        {
            // The arms are tested in order: 15% of the clods get size 3, the next 35% size 2, and
            // half of them size 1.
            int size = SharedRandom.Value switch { < 0.15f => 3, < 0.5f => 2, _ => 1 };
            var v = scale * new Vector2(SharedRandom.Side * Vary(12, 72), Vary(45, 130));
            Clod(clods, at + new Vector2(Vary(-1.5f, 1.5f), Vary(0, 1.5f)), v, life: Vary(1.1f, 1.9f), size);
        }
        for (int i = 0; i < 3; i++)
            Emit(at, new(Vary(-40, 40), Vary(20, 55)), life: Vary(0.18f, 0.34f), SPARK, size: 1, Look.Glow,
                accel: new(0, -160), twinkle: 18, order: ORDER, unlit: true);
    }

    /// <summary>
    /// Only the halos and flame puffs grow with the scale; the hot core stays 2 in size and lies
    /// one order higher.
    /// </summary>
    static void EmitFireball(Vector2 at, float scale)
    {
        Emit(at, default, life: 0.24f, BOOM.WithAlpha(0.34f), size: 12 * scale, Look.Halo, order: ORDER);
        Emit(at, default, life: 0.16f, BOOM.WithAlpha(0.5f), size: 6 * scale, Look.Halo, order: ORDER);
        Emit(at, default, life: 0.09f, EMBER_HOT, size: 2, Look.Glow, order: ORDER + 1, unlit: true);
        for (int i = 0; i < 3; i++)
            Emit(at + 1.5f * SharedRandom.InCircle, 14 * SharedRandom.InCircle, life: Vary(0.16f, 0.26f), FLAME.WithAlpha(0.9f),
                size: scale * Vary(1.4f, 2.2f), Look.Puff, drag: 5, grow: 1.2f, order: ORDER, unlit: true);
    }

    static void RaiseDust(Vector2 at, Color dust, float amount, float scale)
    {
        // The side flips with each puff, so 14 puffs go 7 to each side, whatever their random
        // speeds.
        for (int i = Maths.RoundInt(DUST_PUFFS * amount), side = 1; i > 0; i--, side = -side)
            Emit(at + new Vector2(Vary(-3, 3), Vary(0, 3)), scale * new Vector2(side * Vary(6, 40), Vary(8, 44)),
                life: Vary(0.8f, 1.5f), dust.WithAlpha(0.5f), size: Vary(1.6f, 2.8f), Look.Puff,
                accel: new(0, 5), drag: 2.4f, grow: 2.2f, order: ORDER_DUST);
        // The skirts start at 0.4 of the blast's height but no lower than 1.5: height 10 gives 4,
        // height 3 gives 1.5. A stronger blast has more of them, not faster ones.
        for (int i = Maths.RoundInt(SKIRTS * amount), side = 1; i > 0; i--, side = -side)
            Emit(new(at.X + Vary(-5, 5), Math.Max(0.4f * at.Y, 1.5f)), new(side * Vary(18, 48), Vary(1, 6)),
                life: Vary(0.9f, 1.4f), dust.WithAlpha(0.42f), size: 2.2f, Look.Puff,
                accel: new(0, 2), drag: 2.2f, grow: 2.4f, order: ORDER_DUST);
        for (int i = 0; i < 3; i++)
            Emit(at + new Vector2(Vary(-2, 2), Vary(1, 3)), new(Vary(-6, 6), Vary(10, 18)),
                life: Vary(1.2f, 1.8f), SMOKE_DARK.WithAlpha(0.4f), size: Vary(1.8f, 2.4f), Look.Puff,
                accel: new(0, 4), drag: 1.6f, grow: 2.6f, order: ORDER_DUST);
    }

    /// <summary>
    /// The pattern fails for null as well as for an empty array, so Pick gets at least one colour.
    /// StickDust uses this too.
    /// </summary>
    static void Clod(Color[] clods, Vector2 at, Vector2 v, float life, float size) =>
        Emit(at, v, life, Biomes.TintSoil(SharedRandom.Pick(clods is { Length: > 0 } ? clods : PLAIN_CLODS)).WithAlpha(1), size,
            accel: new(0, -240), drag: 0.3f, order: ORDER_DUST, floor: 0.5f);
}
