namespace Tarnwel;

// What the crane throws about while somebody sees it: soil, sparks, steam and dust.
public partial class DepotCrane
{
    /// <summary>Seconds for which a rail throws soil as each of its sections comes out, and as it goes in.</summary>
    const float DIG_OUT = 0.35f, DIG_IN = 0.3f;

    /// <summary>Seconds from a section's start until its latch flashes, and for how long it does.</summary>
    const float LATCH_AFTER = 0.32f, LATCH_LIT = 0.12f;

    /// <summary>Seconds between two motes of a steady stream.</summary>
    const float EMIT_EVERY = 1 / 30f;

    /// <summary>Bursts of sparks per second from the governors, and from the rails' joints.</summary>
    const float GOV_SPARKS = 1.6f, JOINT_SPARKS = 1.2f;

    /// <summary>Half the load's width in pixels.</summary>
    const float LOAD_HALF = 68;

    /// <summary>Height of the load's foot from which on soil falls from it; 0 is its place in the depot.</summary>
    const float SHED_FROM = -8;

    /// <summary>Motes of dust when the load lands.</summary>
    const int LANDING_DUST = 12;

    static readonly Color SPARK_HOT = new Color32(255, 248, 210), SPARK_WARM = new Color32(255, 150, 80),
        SOIL = new Color32(136, 98, 68), SOIL_DARK = new Color32(104, 72, 50), DUST = new Color32(186, 160, 128),
        STEAM = new Color32(232, 228, 222);

    /// <summary>Seconds since the steady streams last got a mote.</summary>
    float emitT;

    /// <summary>Whether the crane is on a screen.</summary>
    bool seen;

    /// <summary>Whether steady streams get a mote in this frame.</summary>
    bool emit;

    static Color AnySoil => Biomes.TintSoil(SharedRandom.Chance(0.5f) ? SOIL : SOIL_DARK);

    /// <summary>Finds out whether the crane is seen, and whether steady streams get a mote in this frame.</summary>
    void CheckSeen(float dt)
    {
        seen = Painter.I?.Unseen(Pos, RAIL_X, BEAM_Y + CARRIAGE_TOP) == false;
        bool due = (emitT += dt) >= EMIT_EVERY;
        if (due) emitT = 0;
        emit = seen && due;
    }

    /// <summary>Throws up soil where a rail goes through the ground, once t reaches "from".</summary>
    void ThrowSoil(float x, float from, string sound, float seconds)
    {
        if (Crossed(from)) Sfx.At(sound, Pos.X + x);
        if (!emit || !During(from, from + seconds)) return;
        Motes.Emit(Pos + new Vector2(x + Vary(-3f, 3f), 0.5f), new(Vary(-14f, 14f), Vary(14f, 26f)), life: Vary(0.4f, 0.7f),
            AnySoil, size: 1, accel: new(0, -120), order: front + 3, floor: 0);
    }

    /// <summary>Flashes the latch of a rail's joint when t reaches "at".</summary>
    void FlashLatch(Vector2 joint, float at)
    {
        if (Crossed(at)) Sparks(joint.X, joint.Y, count: 4, speed: 30);
        if (!During(at, at + LATCH_LIT) || Painter.I == null) return;
        for (int side = -1; side <= 1; side += 2) Lamp(joint.X + side * 3.5f, joint.Y - 1, LAMP_HOT, front + 3);
    }

    /// <summary>Throws sparks and steam where the crane labours, soil off the load, and dust when it lands.</summary>
    void ThrowDebris()
    {
        if (Spinning && SharedRandom.Chance(GOV_SPARKS * Time.Delta))
            Sparks(SharedRandom.Side * GOV_DX, beamY + CARRIAGE_TOP + 5, count: 3, speed: 18);
        if (During(T_HOIST0, T_FREE) && SharedRandom.Chance(JOINT_SPARKS * Time.Delta))
            Sparks(SharedRandom.Side * (RAIL_X - 3), SEC * SharedRandom.Range(1, SECTIONS), count: 3, speed: 14);
        if (mode is Mode.Bang or Mode.Stall or Mode.Kick) Fume();
        if (mode == Mode.Kick && modePrev != mode) Sparks(0, cabY + 6, count: 10, speed: 34);
        if (mode == Mode.Slip && modePrev != mode)
            for (int side = -1; side <= 1; side += 2) Sparks(side * DRUM_DX, cabY + DRUM_Y + 2, count: 12, speed: 40);
        if (Crossed(T_THUD)) Land();
        if (Hoisting && emit && LoadY > SHED_FROM && SharedRandom.Chance(0.5f))
            Motes.Emit(Pos + new Vector2(Vary(-LOAD_HALF, LOAD_HALF), 0.5f), new(Vary(-4f, 4f), 0), life: 1,
                AnySoil, size: 1, accel: new(0, -200), order: front + 3, floor: 0);
    }

    void Fume()
    {
        Sfx.Hold(this, "depot_crane_stall", Pos.X);
        if (!emit) return;
        Motes.Emit(Pos + new Vector2(Vary(-4f, 4f), cabY + 4), new(Vary(-6f, 6f), Vary(10f, 18f)), life: Vary(0.6f, 1.1f), STEAM,
            size: 1, Motes.Look.Puff, accel: new(0, 4), drag: 1.5f, grow: 1.2f, order: BeamOrder + 2);
    }

    void Land()
    {
        Sfx.At("depot_crane_land", Pos.X);
        for (int i = 0; seen && i < LANDING_DUST; i++)
        {
            int side = i % 2 == 1 ? 1 : -1;
            Motes.Emit(Pos + new Vector2(side * (LOAD_HALF + Vary(-2f, 2f)), 1), new(side * Vary(8f, 30f), Vary(8f, 20f)),
                life: Vary(0.4f, 0.8f), Biomes.TintSoil(i % 3 == 0 ? SOIL : DUST), size: 1,
                accel: new(0, -60), drag: 0.5f, order: front + 3, floor: 0);
        }
    }

    void Sparks(float x, float y, int count, float speed)
    {
        for (int i = 0; seen && i < count; i++)
        {
            var way = Vector2.Normalize(new(Vary(-1f, 1f), Vary(0.1f, 1f)));
            Motes.Emit(Pos + new Vector2(x, y), way * Vary(0.4f * speed, speed), life: Vary(0.2f, 0.5f),
                SharedRandom.Chance(0.5f) ? SPARK_HOT : SPARK_WARM, size: 1, accel: new(0, -200), order: Entity.ORDER_SHOT,
                unlit: true);
        }
    }
}
