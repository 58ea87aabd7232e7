namespace Tarnwel;

// The dust that the pilot's boots raise.
public sealed partial class Astronaut
{
    /// <summary>Frames between two steps; a boot lands twice in a cycle.</summary>
    const int STEP_FRAMES = FRAMES / 2;

    /// <summary>Pixels in front of the pilot at which a boot lands.</summary>
    const float BOOT_AHEAD = 2;

    static readonly Color DUST = new(0.59f, 0.56f, 0.54f), STONE = new(0.41f, 0.38f, 0.36f);
    static readonly Vector2 STONE_FALL = new(0, -240);

    /// <summary>Frame of the walk's cycle that was shown before this one; −1 if the pilot stood.</summary>
    int stepSeen = -1;

    int MoteOrder => OrderOf(SeatIndex) - 2;

    void RaiseStepDust()
    {
        int before = stepSeen, gone = Maths.Repeat(frame - before, FRAMES);
        stepSeen = frame;
        bool landed = before % STEP_FRAMES + gone >= STEP_FRAMES;
        if (frame < 0 || before < 0 || gone > STEP_FRAMES || !landed) return;
        if (fast) RunDust(X + BOOT_AHEAD * Facing);
        else WalkDust(X + BOOT_AHEAD * Facing);
    }

    void WalkDust(float x)
    {
        for (int i = 0; i < 3; i++)
        {
            var drift = new Vector2((i % 2 == 0 ? -1 : 1) * Vary(4, 10), Vary(1.5f, 5));
            Motes.Emit(new(x + Vary(-1.5f, 1.5f), 0.5f), drift, life: Vary(0.4f, 0.6f),
                Biomes.TintSoil(DUST).WithAlpha(0.3f), size: 1.3f, Motes.Look.Puff, drag: 2.8f, grow: 1.6f, order: MoteOrder);
        }
    }

    void RunDust(float x)
    {
        for (int i = 0; i < 4; i++)
        {
            var drift = new Vector2(-Facing * Vary(6, 18) + Vary(-4, 4), Vary(2, 8));
            Motes.Emit(new(x + Vary(-2, 2), Vary(0.3f, 1.2f)), drift, life: Vary(0.4f, 0.7f),
                Biomes.TintSoil(DUST).WithAlpha(0.32f), size: 1.5f, Motes.Look.Puff, drag: 2.4f, grow: 1.8f, order: MoteOrder);
        }
        for (int stones = SharedRandom.Range(2, 5); stones > 0; stones--)
        {
            var fling = new Vector2(-Facing * Vary(10, 32), Vary(18, 42));
            Motes.Emit(new(x + Vary(-1.5f, 1.5f), 1), fling, life: Vary(0.4f, 0.7f), Biomes.TintSoil(STONE), size: 1,
                accel: STONE_FALL, drag: 0.3f, order: MoteOrder, floor: 0.5f);
        }
    }
}
