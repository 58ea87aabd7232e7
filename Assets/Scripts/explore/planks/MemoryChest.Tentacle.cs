using static Tarnwel.PlankTentacleKit;

namespace Tarnwel;

// The tentacle digs its plank out of the ground beside it, and buries it again when the hero walks off.
public sealed partial class MemoryChest
{
    /// <summary>Seconds between two kicks of dirt.</summary>
    const float DUST_EVERY = 0.16f;

    static readonly Color SOIL_DUST = new(0.62f, 0.56f, 0.50f), SOIL_CLOD = new(0.36f, 0.30f, 0.27f),
        SOIL_GRAIN = new(0.70f, 0.64f, 0.55f);
    static readonly Vector2 DUST_FALL = new(0, -12), DIRT_FALL = new(0, -240);

    float dustT;

    /// <param name="want">Whether the tentacle should hold the plank out to somebody.</param>
    void StepTentacle(float dt, bool want)
    {
        float was = t;
        // The plank was taken out of the outstretched tentacle: it rolls up and stays so. (t counts frames, not seconds.)
        if (Taken && !curled && t >= LastFrame)
        {
            Show(Curl(dt), curled, dt);
            if (curled) t = 0;
            return;
        }
        // If the plank is taken while the tentacle still moves, it finishes its movement first.
        int frame = Open(dt, want || Taken && !curled);
        Cross(was, DIG_FRAME, "plank_tentacle_in", back: "plank_tentacle_out");
        Cross(was, OUT_FRAME, "plank_tentacle_out", back: "plank_tentacle_in");
        PutPlank(At(PlankX, frame), At(PlankBottom, frame), Present(frame), clipBelow: 0);
        if (Visible && t > was && frame is >= DIG_FRAME and <= DIRT_TO) Dig(dt);
    }

    void Dig(float dt)
    {
        if ((dustT -= dt) > 0) return;
        dustT = Vary(0.7f, 1.3f) * DUST_EVERY;
        Kick(Maths.Round(X) + HOLE_X, Vary(0.7f, 1.1f));
    }

    void Kick(float x, float power)
    {
        for (int i = Maths.RoundInt(Vary(18, 26) * power); i > 0; i--)
            Dirt(x + Vary(-4, 4), new((i % 2 * 2 - 1) * Vary(8, 46) * power, Vary(4, 30)), life: Vary(0.6f, 1.3f),
                Biomes.TintSoil(SOIL_DUST).WithAlpha(Vary(0.35f, 0.7f)), size: 1, DUST_FALL, drag: 2.6f);
        for (int i = Maths.RoundInt(Vary(12, 18) * power); i > 0; i--)
            Dirt(x + Vary(-4, 4), new(SharedRandom.Side * Vary(16, 60), MathF.Sqrt(power) * Vary(60, 130)),
                life: Vary(0.7f, 1.3f), Biomes.TintSoil(SOIL_CLOD),
                size: SharedRandom.Value switch { < 0.2f => 3, < 0.55f => 2, _ => 1.5f },
                DIRT_FALL, drag: 0.3f);
        for (int i = Maths.RoundInt(Vary(12, 20) * power); i > 0; i--)
            Dirt(x + Vary(-3, 3), new(Vary(-50, 50), Vary(40, 100)), life: Vary(0.5f, 0.9f), SOIL_GRAIN, size: 1, DIRT_FALL,
                drag: 0.6f);
    }

    /// <summary>Emits a crumb of dirt. It is unlit, like everything in a room: the night outside would turn it black.</summary>
    void Dirt(float x, Vector2 speed, float life, Color color, float size, Vector2 fall, float drag) =>
        Motes.Emit(new(x, size / 2), speed, life, color, size, accel: fall, drag: drag, order: order + 2, unlit: true,
            floor: size / 2);
}
