namespace Tarnwel;

// The colours of the burning wreck, and all that it throws into the air.
public sealed partial class WreckBurn
{
    /// <summary>
    /// Keep the pool of motes from overflowing: seconds of motes' lives that the wreck may spend per second, and the most that it
    /// can save up.
    /// </summary>
    const float ALIVE_MAX = 160, BUDGET_MAX = 40;

    static readonly Color
        HOLE         = new Color32(16, 14, 16),
        CHAR         = new Color32(24, 20, 20),
        SMOKED_GLASS = new Color32(70, 44, 40),
        SHARD_DARK   = new Color32(40, 34, 30),
        CRUMBLED     = new Color32(60, 52, 46),
        DUST         = new Color32(110, 98, 86),
        ASH          = new Color32(80, 72, 66),
        DULL_HEAT    = new Color32(110, 26, 12),
        RED_HEAT     = new Color32(230, 90, 30),
        WHITE_HEAT   = new Color32(255, 210, 120),
        EMBER        = new(1, 0.47f, 0.16f),
        SPARK        = new(1, 0.85f, 0.55f),
        SPARK_HOT    = new(1, 0.55f, 0.16f),   // redder and darker than SPARK
        ENERGY       = new(0, 0.765f, 1),
        ENERGY_HI    = new(0.67f, 0.94f, 1);

    static readonly Color32[]
        SOOT  = [new(26, 25, 30), new(44, 42, 46), new(64, 60, 62), new(86, 80, 78)],
        STEEL = [new(150, 154, 166), new(118, 122, 134), new(88, 90, 102), new(58, 58, 68), new(34, 32, 38)];

    /// <summary>
    /// A kind of mote. Vx, Vy and Life each hold the least and the greatest value of one number: speed to the right and up in pixels
    /// per second, and seconds. Accel is an ordinary vector.
    /// </summary>
    /// <param name="Vx">If a speed is left out, Emit's push is all of it.</param>
    /// <param name="Lands">Whether the mote stops at the ground instead of falling through it.</param>
    /// <param name="Forced">Whether the mote appears even if the budget is spent, and uses up none of it.</param>
    readonly record struct Spray(Vector2 Vx, Vector2 Vy, Vector2 Life, Vector2 Accel, float Drag = 0, bool Unlit = false,
        bool Lands = false, bool Forced = false);

    static readonly Spray
        HOLE_EMBER  = new(new(-14, 18), new(20, 45), new(0.6f, 1.2f), new(4, -8),   0.6f, Unlit: true),
        HULL_EMBER  = new(new(-6, 10),  new(18, 38), new(0.6f, 1.2f), new(0, 4),    0.6f, Unlit: true),
        WELD_SPARK  = new(new(-40, 40), new(5, 55),  new(0.2f, 0.5f), new(0, -180), 0.4f, Unlit: true),
        SNAP_SPARK  = new(default,      new(20),     new(0.3f, 0.7f), new(0, -120), 2,    Unlit: true, Forced: true),
        SHARD_DUST  = new(new(-30, 30), new(10, 40), new(0.3f, 0.6f), new(0, -200), Lands: true),
        PILE_DUST   = new(new(-6, 6),   new(-2, 12), new(0.45f),      new(0, -140), Lands: true),
        HULL_ASH    = new(new(-5, 5),   new(-4, 8),  new(0.4f, 0.9f), new(0, -90),  Lands: true),
        ARM_ASH     = new(new(-5, 5),   new(-6, 6),  new(0.4f, 0.8f), new(0, -90),  Lands: true),
        CHUNK_ASH   = new(new(-4, 4),   new(-2, 6),  new(0.6f),       new(0, -80),  Lands: true),
        BOOM_GLASS  = new(default,      new(40),     new(0.7f, 1.4f), new(0, -280), 0.6f, Unlit: true, Lands: true, Forced: true),
        BOOM_SPARK  = new(default,      default,     new(0.3f, 0.8f), new(0, -200), 1.2f, Unlit: true, Lands: true, Forced: true),
        BOOM_FLAKE  = new(default,      default,     new(0.8f, 1.4f), new(0, -300), 0.4f, Lands: true, Forced: true);

    /// <summary>Seconds of motes' lives that the wreck may still spend.</summary>
    float budget = BUDGET_MAX;

    static Color AnyAsh => Color.Lerp(CHAR, ASH, SharedRandom.Value);
    static Vector2 AshDrift => new(10 * Wind, 0);

    /// <summary>Returns the colour of metal at a heat from 0 to 1.</summary>
    static Color Ember(float e) =>
        e < 0.5f ? Color.Lerp(DULL_HEAT, RED_HEAT, 2 * e) : Color.Lerp(RED_HEAT, WHITE_HEAT, 2 * e - 1);

    static Color32 Glow(Color c, float a) => a <= 0.01f ? Color.Clear : c.WithAlpha(Math.Min(a, 1));

    /// <param name="push">Speed that is added to the spray's own.</param>
    void Emit(in Spray spray, Vector2 at, Color color, Vector2 push = default)
    {
        float life = Vary(spray.Life.X, spray.Life.Y);
        if (!spray.Forced)
        {
            if (life > budget) return;
            budget -= life;
        }
        var v = push + new Vector2(Vary(spray.Vx.X, spray.Vx.Y), Vary(spray.Vy.X, spray.Vy.Y));
        Motes.Emit(at, v, life, color, size: 1, accel: spray.Accel, drag: spray.Drag, order: ord + L_MOTES, unlit: spray.Unlit,
            floor: spray.Lands ? 0 : float.NegativeInfinity);
    }

    /// <summary>Adds a puff to the tall column of smoke over a lying wreck, which a partner sees from afar.</summary>
    void TallPuff(Vector2 at)
    {
        // A puff rises at about this many pixels per second, as long as it lives neither too briefly nor too long.
        const float USUAL_RISE = 14, SHORTEST = 2.4f, LONGEST = 12;
        float life = Vary(0.85f, 1.15f) * Math.Clamp(Cfg.wreckSmokeHeight / USUAL_RISE, SHORTEST, LONGEST);
        float speed = Cfg.wreckSmokeHeight / life;
        Vector2 v = new(20 * Wind + Vary(-2, 3), Vary(0.8f, 1.2f) * speed);
        smoke.Add(at, v, life, size: Vary(3, 4.6f) * Cfg.wreckSmokeSize, drag: 0.5f, rise: speed * 0.5f, jit: 12, amt: 0.85f);
    }

    /// <summary>Adds a puff to the low smoke of a dead wreck.</summary>
    /// <param name="amt">Density, up to 1.</param>
    void Puff(Vector2 at, bool thin, float amt)
    {
        Vector2 v = new(20 * Wind + Vary(-2, 3), Vary(9, 15));
        float size = thin ? Vary(1.6f, 2.4f) : Vary(3, 4.6f);
        smoke.Add(at, v, life: Vary(2.4f, 3.6f), size, drag: 0.5f, rise: 2, jit: 12, amt);
    }
}
