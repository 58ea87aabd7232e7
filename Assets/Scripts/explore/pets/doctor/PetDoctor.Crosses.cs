namespace Tarnwel;

// Red crosses, which pop out of the pet's patient and rise.
public sealed partial class PetDoctor
{
    record struct Cross(Vector2 At, float Age, float Life, float Phase, float Size);

    /// <summary>Maximum number of crosses at a time, and number that a finished cure adds.</summary>
    const int MAX_CROSSES = 12, DONE_CROSSES = 5;

    /// <summary>Least and most seconds from one cross to the next.</summary>
    const float CROSS_MIN = 0.3f, CROSS_MAX = 0.5f;

    /// <summary>Least and most seconds for which a cross lasts.</summary>
    const float CROSS_LIFE_MIN = 1.2f, CROSS_LIFE_MAX = 1.8f;

    /// <summary>Least and most pixels across a usual cross.</summary>
    const float CROSS_SIZE_MIN = 4, CROSS_SIZE_MAX = 7.5f;

    /// <summary>Pixels across a tiny cross, and the share of crosses that are tiny.</summary>
    const float CROSS_TINY = 3, CROSS_TINY_SHARE = 0.45f;

    /// <summary>Seconds in which a new cross grows to its size.</summary>
    const float CROSS_GROW = 0.175f;

    /// <summary>Seconds in which a new cross swells and shrinks again, and the share by which it swells.</summary>
    const float CROSS_POP = 0.25f, CROSS_SWELL = 0.25f;

    /// <summary>Pixels by which a cross rises in its life.</summary>
    const float CROSS_RISE = 20;

    /// <summary>Pixels by which a cross sways to each side, and radians per second of its sway.</summary>
    const float CROSS_SWAY = 1.8f, CROSS_SWAY_RATE = 2.6f;

    /// <summary>Width of a cross's bars as a share of its size.</summary>
    const float CROSS_THICK = 0.4f;

    /// <summary>Opacity of a cross, and the share of its life from which it fades.</summary>
    const float CROSS_ALPHA = 0.6f, CROSS_FADES = 0.55f;

    static readonly Color32 CROSS_RED = new(228, 42, 58);

    readonly Cross[] crosses = new Cross[MAX_CROSSES];

    /// <summary>Draws the crosses.</summary>
    DotBatch dots;

    /// <summary>Number of crosses in the air: the first ones of the array.</summary>
    int crossN;

    /// <summary>Seconds until the next cross.</summary>
    float crossT;

    /// <summary>Lets crosses rise for a robot that has been healed or raised.</summary>
    void Cheer(Vector2 at)
    {
        for (int i = 0; i < DONE_CROSSES; i++) AddCross(at + new Vector2(Vary(-10, 10), Vary(-4, 10)));
        if (Heard) Sfx.At("pet_doctor_cured", at.X);
    }

    void AddCross(Vector2 at)
    {
        if (crossN == MAX_CROSSES || !Shown || InRoom) return;
        float size = SharedRandom.Chance(CROSS_TINY_SHARE) ? CROSS_TINY : Vary(CROSS_SIZE_MIN, CROSS_SIZE_MAX);
        crosses[crossN++] = new(at, Age: 0, Vary(CROSS_LIFE_MIN, CROSS_LIFE_MAX), Vary(0, 2 * Maths.PI), size);
    }

    void Crosses(float dt, bool spawn)
    {
        if (spawn && (crossT -= dt) <= 0)
        {
            crossT = Vary(CROSS_MIN, CROSS_MAX);
            AddCross(TargetPoint + new Vector2(Vary(-9, 9), Vary(0, 8)));
        }
        dots.Begin();
        for (int i = crossN - 1; i >= 0; i--)
        {
            ref var cross = ref crosses[i];
            if ((cross.Age += dt) >= cross.Life) cross = crosses[--crossN];
            else DrawCross(cross);
        }
        dots.End();
    }

    void DrawCross(in Cross cross)
    {
        float lived = cross.Age / cross.Life;
        float swell = 1 + CROSS_SWELL * Maths.Sin(Maths.PI * Maths.Clamp01(cross.Age / CROSS_POP));
        float size = Maths.Clamp01(cross.Age / CROSS_GROW) * cross.Size * swell;
        float thick = cross.Size <= CROSS_TINY ? 1 : Math.Max(1.2f, CROSS_THICK * size);
        float x = cross.At.X + CROSS_SWAY * Maths.Sin(CROSS_SWAY_RATE * cross.Age + cross.Phase);
        float y = cross.At.Y + CROSS_RISE * (1 - Maths.Pow(1 - lived, 1.6f));
        var color = CROSS_RED with { A = (byte)(byte.MaxValue * CROSS_ALPHA * (1 - Maths.Share(CROSS_FADES, 1, lived))) };
        dots.Put(x - size / 2, y - thick / 2, size, thick, color);
        dots.Put(x - thick / 2, y - size / 2, thick, size, color);
    }
}
