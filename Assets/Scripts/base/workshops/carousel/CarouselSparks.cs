namespace Tarnwel;

/// <summary>
/// The carousel's blue sparks, some of which lie glowing on its disk, and its steam, dust and lifting field. Places count from the
/// middle of the workshop's foot; "outside" is in front of its walls.
/// </summary>
sealed class CarouselSparks(Centrifuge shop, int insideOrder, int outsideOrder)
    : WorkshopSparks(shop, FX, insideOrder, outsideOrder)
{
    /// <summary>Maximum number of particles at a time.</summary>
    const int FX = 260;

    /// <summary>Half the width in pixels of the floor on which a spark can land.</summary>
    const float FLOOR_HALF = 53;

    /// <summary>Maximum seconds that a spark may fall.</summary>
    const float SPARK_FLY_MAX = 3;

    public static readonly Color BLUE_HOT = new Color32(120, 210, 255), WHITE_HOT = new Color32(230, 250, 255);

    static readonly Color FIELD = new(0.47f, 0.82f, 1, 0.9f), FIELD_END = FIELD.WithAlpha(0),
        SPARK_COLD = new Color32(30, 70, 140, 0), SPARK_END = new Color32(40, 120, 200, 0);

    /// <summary>
    /// SKID: from the disk's rim and the transformer. EMBER: lies glowing on the disk. MOTE and SOLE: the field that lifts a robot,
    /// and its light at the soles.
    /// </summary>
    public static readonly Kind
        SPARK  = new(WHITE_HOT, SPARK_END,  Gravity: 150, Drag: 1),
        SKID   = new(WHITE_HOT, SPARK_END,  Gravity: 120, Drag: 1),
        EMBER  = new(WHITE_HOT, SPARK_COLD, Gravity: 150, Drag: 1, Lands: true),
        MOTE   = new(FIELD,     FIELD_END,  Gravity: -2,  Drag: 1),
        SOLE   = new(WHITE_HOT, FIELD_END,  Gravity: 0,   Drag: 1),
        VAPOUR = new(STEAM,     STEAM_END,  Gravity: -6,  Drag: 1),
        GRIT   = new(DUST,      DUST_END,   Gravity: 6,   Drag: 1);

    public void Spark(Vector2 at, float speed, bool outside) => Spray(SPARK, at, speed, Vary(0.3f, 0.7f), outside);
    public void FloorSpark(Vector2 at, int side) => Add(EMBER, at, new(side * Vary(4, 22), Vary(-2, 16)), Vary(0.5f, 1.1f));
    public void Steam(Vector2 at, Vector2 v, bool outside = true) => Add(VAPOUR, at, v, Vary(0.6f, 1.2f), outside);

    /// <summary>Adds the field that lifts a robot: motes that rise from its pad, and sparks at its feet.</summary>
    public void LiftField(float x, float feet, float dt)
    {
        const float MOTES_PER_SECOND = 70;
        // The higher the robot hangs, the longer the motes live, to get near its feet.
        float life = Math.Max(0.4f, (feet - 1) / 40);
        // Rounded up or down at random, so that the mean is right however short the frames are.
        for (int n = (int)(MOTES_PER_SECOND * dt + Vary(0, 0.999f)); n > 0; n--)
            Add(MOTE, new(x + Vary(-9, 9), Vary(15, 18)), new(Vary(-2, 2), Vary(18, 30)), life * Vary(0.5f, 0.9f));
        if (!SharedRandom.Chance(20 * dt)) return;
        for (int side = -1; side <= 1; side += 2)
            Add(SOLE, new(x + side * Vary(3, 8), feet - 1), new(side * Vary(4, 9), 0), 0.35f);
    }

    protected override bool Step(ref Bit bit, float dt, out Color color)
    {
        float k = bit.Age / bit.Life;
        if (bit.Kind.Lands && !bit.Landed) return Fall(ref bit, dt, out color);
        if (!bit.Landed) Fly(ref bit, dt);
        color = bit.Landed ? Cooling(WHITE_HOT, BLUE_HOT, SPARK_COLD, k) : Color.Lerp(bit.Kind.From, bit.Kind.To, k);
        return k < 1;
    }

    /// <summary>Moves a falling spark. When it lands, its life starts again, as the time in which it cools.</summary>
    static bool Fall(ref Bit bit, float dt, out Color color)
    {
        bit.V = new(bit.V.X * Maths.Exp(-dt), bit.V.Y - bit.Kind.Gravity * dt);
        bit.At += bit.V * dt;
        color = (int)(bit.Age * 24) % 4 == 3 ? BLUE_HOT : WHITE_HOT;
        if (bit.At.Y <= Centrifuge.FLOOR && Math.Abs(bit.At.X - Centrifuge.CX) <= FLOOR_HALF)
            (bit.At.Y, bit.Landed, bit.Age) = (Centrifuge.FLOOR, true, 0);
        return bit.At.Y >= 0 && bit.Age <= SPARK_FLY_MAX;
    }
}
