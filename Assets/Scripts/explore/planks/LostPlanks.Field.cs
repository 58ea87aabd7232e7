namespace Tarnwel;

// The field on which each plank floats: a glow under it, pulses that sink from it and sparks that rise to it.
public sealed partial class LostPlanks
{
    /// <summary>Pulses and sparks of a plank at a time.</summary>
    const int PULSES = 3, SPARKS = 5;

    /// <summary>Seconds in which the glow swells once, in which a pulse sinks, and in which an ordinary spark rises.</summary>
    const float GLOW_PERIOD = 1.7f, PULSE_PERIOD = 1.2f, SPARK_LIFE = 1.2f;

    /// <summary>Pixels by which a pulse sinks, half its width at first, and by how much this half width grows.</summary>
    const float PULSE_DROP = 15, PULSE_HALF = 2.5f, PULSE_WIDEN = 4.5f;

    /// <summary>
    /// Pixels: how far below the plank sparks begin to rise, the width over which they spread, and how far each sways to either
    /// side.
    /// </summary>
    const float SPARK_RISE = 18, SPARK_SPREAD = 7, SPARK_SWAY = 0.323f;

    /// <summary>Greatest opacity of a pulse and of a spark, and opacity below which nothing is drawn.</summary>
    const float PULSE_A = 0.323f, SPARK_A = 0.9f, FAINTEST = 0.01f;

    static readonly Color GLOW = ENERGY, LIGHT = new(0.7f, 0.95f, 1);

    /// <summary>Opacity of the glow's rows, from the top.</summary>
    static readonly float[] GLOW_A = [0.55f, 0.3f, 0.14f];

    PixelDots field;

    /// <summary>Returns a number from 0 to 1 that always belongs to x.</summary>
    static float Hash(float x) => Maths.Hash01(12.9898f * x);

    void Dot(float x, float y, Color color, float alpha)
    {
        if (alpha >= FAINTEST) field.Put(x, y, color.WithAlpha(Math.Min(alpha, 1)));
    }

    /// <summary>Draws the field under a plank. slot.Now is where the plank's lower edge is now.</summary>
    void DrawField(Slot slot)
    {
        float strength = Ease.Smooth(slot.Field) * slot.Plank.Alpha, shift = BOB_SPREAD * slot.Index;
        Glow(slot.Now, strength * (0.8f + 0.2f * Maths.Sin(2 * Maths.PI * (t / GLOW_PERIOD + shift))));
        for (int i = 0; i < PULSES; i++) Pulse(slot.Now, (shift + (float)i / PULSES + t / PULSE_PERIOD) % 1, strength);
        for (int i = 0; i < SPARKS; i++) Spark(slot, i, strength);
    }

    /// <summary>Draws the glow right below the plank, whose lower edge is at "at"; each row is narrower than the one above.</summary>
    void Glow(Vector2 at, float strength)
    {
        for (int row = 0; row < GLOW_A.Length; row++)
            for (int k = row; k < MemoryPlank.PW - row; k++)
            {
                float rim = k == row || k == MemoryPlank.PW - row - 1 ? 0.55f : 1;
                Dot(at.X - MemoryPlank.PW / 2 + k, at.Y - 1 - row, Color.Lerp(LIGHT, GLOW, row / 3f),
                    strength * GLOW_A[row] * rim);
            }
    }

    /// <summary>Draws a pulse: at first a short line, then only the line's two ends, which move apart.</summary>
    void Pulse(Vector2 at, float age, float strength)
    {
        float way = Ease.OutQuad(age), half = PULSE_HALF + way * PULSE_WIDEN, y = at.Y - 2 - way * PULSE_DROP;
        var (color, alpha) = (Color.Lerp(LIGHT, GLOW, age), strength * Maths.Pow(1 - age, 1.5f) * PULSE_A);
        Dot(at.X - half, y, color, alpha);
        Dot(at.X + half - 1, y, color, alpha);
        for (float x = at.X - half + 1; age < 0.35f && x < at.X + half - 1.5f; x++) Dot(x, y, color, 0.6f * alpha);
    }

    void Spark(Slot slot, int i, float strength)
    {
        float pace = Hash(1.37f * i + 17.3f * slot.Index), start = Hash(2.71f * i + 5.1f * slot.Index + 5);
        float aside = Hash(3.17f * i + 9.7f * slot.Index + 11) - 0.5f;
        float age = (t / ((0.5f * pace + 0.8f) * SPARK_LIFE) + start) % 1, bright = Maths.Sin(Maths.PI * age);
        float x = aside * SPARK_SPREAD * (1 - 0.6f * age) + SPARK_SWAY * Maths.Sin(2 * Maths.PI * (pace + 1.3f * age)) - 0.5f;
        Dot(slot.Now.X + x, slot.Now.Y - 2 - (1 - age * age) * SPARK_RISE, Color.Lerp(GLOW, LIGHT, bright),
            strength * bright * SPARK_A);
    }
}
