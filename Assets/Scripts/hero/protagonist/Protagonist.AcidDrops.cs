namespace Tarnwel;

// Acid from rain or squashed fruits makes the boost's flame spit drops. They sizzle where they land.
public partial class Protagonist
{
    /// <summary>Maximum number of drops in the air.</summary>
    const int ACID_DROPS = 120;

    /// <summary>Gravity on a drop in pixels per second squared, and the seconds after which one in the air vanishes.</summary>
    const float ACID_DROP_FALL = 300, ACID_DROP_LIFE = 1.6f;

    static readonly Color ACID_SMOKE_LIGHT = new(0.66f, 0.74f, 0.3f), ACID_SMOKE_DARK = new(0.3f, 0.34f, 0.13f);

    struct AcidDrop
    {
        public Vector2 Pos, Vel;
        public float Age;
        public bool Live;
    }

    /// <summary>New drops take the place of the oldest.</summary>
    readonly AcidDrop[] acidDrops = new AcidDrop[ACID_DROPS];
    int acidDropNext;

    /// <summary>
    /// Countdowns to the next drop, puff and spark of the flame. They begin at about 1, and run faster the stronger it burns.
    /// </summary>
    float acidDripT, acidSmokeT, acidSparkT;

    void Drip(Vector2 at, Vector2 vel)
    {
        acidDrops[acidDropNext] = new() { Pos = at, Vel = vel, Live = true };
        acidDropNext = (acidDropNext + 1) % ACID_DROPS;
    }

    /// <summary>Moves and draws all drops, and lets those sizzle that land.</summary>
    void AcidDrops(float dt)
    {
        for (int i = 0; i < ACID_DROPS; i++)
        {
            ref var drop = ref acidDrops[i];
            if (!drop.Live) continue;
            drop.Vel.Y -= ACID_DROP_FALL * dt;
            drop.Age += dt;
            var from = drop.Pos;
            drop.Pos += drop.Vel * dt;
            bool landed = drop.Pos.Y <= SnowCore.Landing(from, drop.Pos.X, floor: 0.5f);
            drop.Live = !landed && drop.Age < ACID_DROP_LIFE;
            if (drop.Live) DrawDrop(drop, i);
            else if (landed) Sizzle(drop.Pos.X);
        }
    }

    void DrawDrop(in AcidDrop drop, int i)
    {
        var color = JetFlame.Acid(0.3f + 0.2f * Maths.Sin(20 * drop.Age + i));
        var at = new Vector2(MathF.Floor(drop.Pos.X), MathF.Floor(drop.Pos.Y));
        P.Rect(at, new(1, drop.Vel.Y < -90 ? 2 : 1), color, Band + L_BEHIND, unlit: true);
        P.Glow(at + new Vector2(0.5f), 2.5f, color.WithAlpha(0.3f), Band);
    }

    static void Sizzle(float x)
    {
        x = MathF.Floor(x) + 0.5f;
        var at = SnowCore.OnTop(new(x, 1));
        Motes.Emit(at, default, 0.3f, JetFlame.ACID_GREEN.WithAlpha(0.5f), size: 5, Motes.Look.Halo, order: ORDER_SHOT);
        for (int i = SharedRandom.Range(2, 5); i > 0; i--)
            Motes.Emit(at, new(Vary(-28, 28), Vary(30, 70)), Vary(0.2f, 0.4f),
                Blend(JetFlame.ACID_HOT, JetFlame.ACID_GREEN), size: 1, accel: new(0, -260), drag: 0.8f, twinkle: 20,
                order: ORDER_SHOT, unlit: true, floor: 0.5f);
        if (SharedRandom.Chance(0.6f))
            Motes.Emit(at + Vector2.UnitY, new(Vary(-4, 4), Vary(8, 16)), Vary(0.6f, 1), AcidHiss.VAPOR.WithAlpha(0.4f), size: 1.3f,
                Motes.Look.Puff, new(0, 6), drag: 1.2f, grow: 2.2f, order: ORDER_SHOT);
    }

    /// <param name="back">Direction in which the flame points, −1 or 1.</param>
    /// <param name="length">Length of the flame in pixels.</param>
    /// <param name="k">How strong the flame and its acid are together, from 0 to 1.</param>
    void AcidJet(float dt, Vector2 nozzle, int back, float length, float k)
    {
        // Numbers per second of the strongest flame.
        const float PUFFS = 7, SPARKS = 3.5f;
        for (acidDripT -= Boost.acidDrops * dt * k; acidDripT <= 0; acidDripT++)
            Drip(nozzle + new Vector2(Vary(3, 0.9f * length) * back, -Vary(1, 4)),
                new(Vary(15, 45) * back + 0.2f * Vx, Vary(-8, 30)));
        for (acidSmokeT -= PUFFS * k * dt; acidSmokeT <= 0; acidSmokeT++)
            Motes.Emit(nozzle + new Vector2(Vary(0.3f, 1) * length * back, Vary(-2, 3)), new(Vary(4, 22) * back, Vary(10, 24)),
                Vary(1.2f, 2), Blend(ACID_SMOKE_LIGHT, ACID_SMOKE_DARK).WithAlpha(Vary(0.16f, 0.28f) * k), size: 1.4f,
                Motes.Look.Puff, new(0, 6), drag: 1.3f, grow: 3.8f, order: Band + L_TRAIL);
        for (acidSparkT -= SPARKS * k * dt; acidSparkT <= 0; acidSparkT += Vary(0.6f, 1.4f))
            AcidSparks(nozzle + new Vector2(Vary(0.2f, 0.8f) * length * back, Vary(-2, 2)), back);
    }

    void AcidSparks(Vector2 at, int back)
    {
        for (int i = SharedRandom.Chance(0.3f) ? 3 : 1; i > 0; i--)
            Motes.Emit(at, new(Vary(40, 140) * back - 0.1f * Vx, Vary(20, 90)), Vary(0.35f, 0.6f),
                Blend(JetFlame.ACID_YELLOW, JetFlame.ACID_RED), size: 1, Motes.Look.Glow, new(0, -240),
                drag: 0.6f, twinkle: 22, order: ORDER_SHOT, unlit: true, floor: 0.5f);
    }
}
