namespace Tarnwel;

// Dust, sparks and chips fly when the gate moves.
public sealed partial class SecretCabin
{
    /// <summary>Sorting orders of what flies, while nobody is inside and while somebody is.</summary>
    const int ORDER_FX = 7, ORDER_FX_INSIDE = 7705;

    /// <summary>Pixels that each half of the gate slides.</summary>
    const float TRAVEL = (SecretKit.DoorR - SecretKit.DoorL) / 2;

    /// <summary>Pixels from the gate's middle to where dust comes out of its frame.</summary>
    const float FRAME_AT = TRAVEL + 3;

    /// <summary>Seconds between two puffs from the frame.</summary>
    const float PUFF_EVERY = 0.07f;

    /// <summary>World height of the cabin's floor.</summary>
    const float FLOOR = SecretKit.OffsetY;

    static readonly Color DUST = new(0.56f, 0.50f, 0.44f, 0.8f);
    static readonly Color[] SPARK = [new(1, 0.95f, 0.78f), new(1, 0.82f, 0.42f), new(0.98f, 0.60f, 0.24f)];
    static readonly Color[] CHIPS =
        [new(0.46f, 0.44f, 0.43f), new(0.44f, 0.29f, 0.20f), new(0.34f, 0.27f, 0.22f), new(0.58f, 0.55f, 0.52f)];

    /// <summary>Seconds for which the gate has moved since dust last puffed out of its frame.</summary>
    float puffClock;

    int FxOrder => AnyInside ? ORDER_FX_INSIDE : ORDER_FX;

    void SlamOpen()
    {
        World.I.Shake(amp: 0.45f, time: 0.2f, DoorMid, swell: false);
        DustFromFrame(puffs: 5);
    }

    void SlamShut()
    {
        const int SPARKS = 14;
        World.I.Shake(amp: 0.6f, time: 0.22f, DoorMid, swell: false);
        for (int i = 0; i < SPARKS; i++) Spark(new(DoorMid, FLOOR + Vary(4, 64)), SharedRandom.Side, power: 1.3f);
        DustAt(DoorMid, dir: 0, puffs: 4);
    }

    /// <summary>Throws sparks and chips from the edges of both halves.</summary>
    /// <param name="open">How far the gate is open, 0 to 1.</param>
    void Grind(float open)
    {
        const int SPARKS = 5, CHIPS_THROWN = 3;
        for (int side = -1; side <= 1; side += 2)
        {
            var edge = new Vector2(DoorMid + side * (open * TRAVEL + 1), 1);
            for (int i = 0; i < SPARKS; i++) Spark(edge, -side, power: 1);
            for (int i = 0; i < CHIPS_THROWN; i++) Chip(edge, -side);
        }
    }

    void Dust(float dt)
    {
        puffClock += dt;
        if (puffClock < PUFF_EVERY) return;
        puffClock = 0;
        DustFromFrame(puffs: 2);
    }

    void DustFromFrame(int puffs)
    {
        DustAt(DoorMid - FRAME_AT, dir: -1, puffs);
        DustAt(DoorMid + FRAME_AT, dir: 1, puffs);
    }

    /// <param name="dir">The side to which the dust flies: −1, 1, or 0 for both.</param>
    void DustAt(float x, int dir, int puffs)
    {
        for (int i = 0; i < puffs; i++)
            Motes.Emit(new(x + Vary(-3, 3), FLOOR + Vary(2, 46)), new((dir == 0 ? Vary(-1, 1) : dir) * Vary(6, 22), Vary(-2, 8)),
                life: Vary(0.9f, 1.6f), DUST, size: Vary(5, 9), Motes.Look.Puff, accel: new(0, 4), drag: 1.6f, grow: 1.4f,
                order: FxOrder);
    }

    void Spark(Vector2 at, int dir, float power) =>
        Motes.Emit(at + new Vector2(0, Vary(-1, 2)), new Vector2(dir * Vary(40, 150), Vary(20, 110)) * power,
            life: Vary(0.18f, 0.45f), SharedRandom.Pick(SPARK), size: 1, accel: new(0, -420), drag: 0.6f, twinkle: Vary(8, 20),
            order: FxOrder, unlit: true, floor: FLOOR);

    void Chip(Vector2 at, int dir) =>
        Motes.Emit(at, new(dir * Vary(30, 100), Vary(30, 90)), life: Vary(0.6f, 1.1f), SharedRandom.Pick(CHIPS),
            size: Vary(1, 2), accel: new(0, -380), drag: 0.4f, order: FxOrder, floor: FLOOR);
}
