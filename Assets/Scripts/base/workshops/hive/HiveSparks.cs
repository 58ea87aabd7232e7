namespace Tarnwel;

/// <summary>The hive's sparks, which bounce off its floors, and its embers, steam and dust.</summary>
sealed class HiveSparks(Hive hive, int insideOrder, int outsideOrder) : WorkshopSparks(hive, FX, insideOrder, outsideOrder)
{
    /// <summary>Maximum number of particles at a time.</summary>
    const int FX = 640;

    static readonly Color SPARK_HOT = Hive.WHITE_HOT, SPARK_MID = new Color32(255, 190, 80),
        SPARK_END = new Color32(160, 50, 20, 0), EMBER = new Color32(255, 140, 50);

    static readonly Kind
        SPARK  = new(SPARK_HOT, SPARK_END, Gravity: 170, Drag: 0.6f, Lands: true),
        GLINT  = new(SPARK_HOT, SPARK_END),
        TRAIL  = new(Hive.HOT,  Hive.HOT.WithAlpha(0)),
        CINDER = new(EMBER,     SPARK_END, Gravity: -12, Drag: 1.5f),
        LOST   = new(Hive.HOT,  SPARK_END, Gravity: -10, Drag: 1.5f),
        VAPOUR = new(STEAM,     STEAM_END, Gravity: -6,  Drag: 1.4f),
        GRIT   = new(DUST,      DUST_END,  Gravity: 8,   Drag: 1.2f);

    /// <summary>Share of a spark's speed that it keeps in a bounce, along the floor and upwards.</summary>
    static readonly Vector2 BOUNCE = new(0.6f, -0.35f);

    public void Sparks(Vector2 at, int n, float speed, bool outside = false)
    {
        for (int i = 0; i < n; i++) Spray(SPARK, at, speed, Vary(0.35f, 0.9f), outside);
    }

    public void Puff(Vector2 at, Vector2 way, bool outside = false)
    {
        for (int i = 0; i < 2; i++)
        {
            var v = way * Vary(8, 22) + new Vector2(Vary(-6, 6), Vary(4, 14));
            Add(VAPOUR, at + new Vector2(Vary(-2, 2), 0), v, Vary(0.6f, 1.3f), outside);
        }
    }

    /// <summary>Shows that an atom has reached the ribs of the rocket's nose.</summary>
    public void Landing(Vector2 at)
    {
        Add(GLINT, at, default, 0.12f);
        if (SharedRandom.Chance(0.3f)) Sparks(at, 1, speed: 30);
    }

    public void Glint(Vector2 at) => Add(GLINT, at, default, 0.15f);
    public void Trail(Vector2 at) => Add(TRAIL, at, default, 0.18f);
    public void Ember(Vector2 at) => Add(CINDER, at, new(Vary(-6, 6), Vary(8, 22)), Vary(0.5f, 0.9f));

    /// <summary>A speck of a melted builder that goes out without becoming an atom.</summary>
    public void LostMote(Vector2 at) => Add(LOST, at, new(Vary(-5, 5), Vary(6, 16)), Vary(0.4f, 0.8f));

    public void Vent(Vector2 at) => Add(VAPOUR, at, new(Vary(6, 18), Vary(10, 24)), Vary(0.6f, 1.1f), outside: true);
    public void Dust(Vector2 at) => Add(GRIT, at, new(Vary(-12, 12), Vary(2, 8)), Vary(0.5f, 1), outside: true);

    protected override bool Step(ref Bit bit, float dt, out Color color)
    {
        var (kind, k) = (bit.Kind, bit.Age / bit.Life);
        Fly(ref bit, dt);
        if (kind.Lands && bit.V.Y < 0 && bit.At.Y < FloorUnder(bit.At.X))
            (bit.At.Y, bit.V) = (FloorUnder(bit.At.X), bit.V * BOUNCE);
        color = kind.To == SPARK_END ? Cooling(kind.From, SPARK_MID, SPARK_END, k) : Color.Lerp(kind.From, kind.To, k);
        return k < 1;
    }

    /// <summary>Height of the floor at x: of the table, of the bays beside it, or of the ground.</summary>
    static float FloorUnder(float x) => Math.Abs(x) switch { < 40 => Hive.TABLE_Y, < 84 => Hive.FLOOR, _ => 0 };
}
