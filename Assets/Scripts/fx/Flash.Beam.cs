namespace Tarnwel;

// The beam in which energy flows: two strands of bright grains that wind around each other.
public static partial class Flash
{
    /// <summary>Limits for the number of times that the strands wind around each other.</summary>
    const int FEWEST_TURNS = 2, MOST_TURNS = 6;

    /// <summary>Pixels from grain to grain.</summary>
    const float GRAIN_STEP = 1.5f;

    /// <summary>Height of the beam's arc, as a share of its length.</summary>
    const float BOW = 0.08f;

    /// <summary>Greatest height of the arc in pixels.</summary>
    const float BOW_MOST = 8;

    /// <summary>Reach from which a beam counts as arrived and flares at its end. EnergyHint stays below it.</summary>
    const float ARRIVED = 0.99f;

    /// <summary>A beam as it runs in this frame.</summary>
    /// <param name="Way">Its direction.</param>
    /// <param name="Swing">Pixels from its middle line to a strand.</param>
    readonly record struct Strands(Vector2 From, Vector2 Way, float Length, int Turns, float Swing)
    {
        /// <summary>The point at the share h of a strand's length.</summary>
        /// <param name="turned">Where the strand starts on its way around the middle line, 0 to 1.</param>
        /// <param name="swing">Pixels from the middle line, in place of those of the strands.</param>
        public Vector2 At(float h, float turned, float swing)
        {
            var at = Wave(From, Way, new(-Way.Y, Way.X), Length, h, Turns, swing, turned);
            return at with { Y = at.Y + Math.Min(BOW_MOST, BOW * Length) * 4 * h * (1 - h) };
        }
    }

    /// <summary>Draws an energy beam, whose grains move from "from" to "to".</summary>
    /// <param name="phase">How far its grains have moved on, 0 to 1.</param>
    /// <param name="reach">Share of its length to which it has grown.</param>
    /// <param name="fade">Opacity of the beam.</param>
    /// <param name="crystalFade">Opacity of its crystals without their glow; that of the beam when negative.</param>
    public static void Beam(Vector2 from, Vector2 to, Color col, float phase, int order, float reach = 1, float fade = 1,
        float crystalFade = -1)
    {
        float length = Vector2.Distance(from, to), r = Maths.Clamp01(reach);
        if (r <= DARK || length < 1) return;
        int turns = Math.Clamp(Maths.RoundInt(length / Math.Max(1, BEAM_TURN)), FEWEST_TURNS, MOST_TURNS);
        var beam = new Strands(from, (to - from) / length, length, turns, Math.Min(BEAM_SWING, 3 + 0.05f * length) / 2);

        Thread(beam, col, phase, order, r, fade);
        int crystals = Math.Max(1, BEAM_PER), between = Math.Max(1, Maths.RoundInt(length / GRAIN_STEP / crystals));
        for (int strand = 0; strand < 2; strand++)
            for (int i = 0; i < crystals * between; i++)
            {
                float h = Maths.Repeat(i / (float)(crystals * between) + phase, 1);
                if (h > r) continue;
                // The first strand lacks every third grain, the second has only every fourth.
                bool grain = strand == 0 ? i % 3 != 0 : i % 4 == 0;
                if (i % between == 0) Crystal(beam, h, strand * 0.5f, col, order, fade, crystalFade < 0 ? fade : crystalFade);
                else if (grain) Grain(beam, h, strand * 0.5f, col, order, fade);
            }
        Sparks(beam, col, phase, order, r, fade);

        float pulse = 0.5f + 0.5f * Maths.Sin(2 * Maths.PI * phase * crystals);
        if (r > ARRIVED) Burst(to, 8, col, order, fade * (0.4f + 0.4f * pulse));
        else Burst(beam.At(r, turned: 0, swing: 0), 6, col, order, 0.7f * fade);
        Painter.I.Glow(from, 6, col.WithAlpha(0.3f * fade), order);
    }

    /// <summary>How near to the eye a grain is: 1 in front of the beam's middle, 0 behind it.</summary>
    static float Nearness(in Strands beam, float h, float turned) =>
        0.5f * Maths.Cos(2 * Maths.PI * (turned + h * beam.Turns)) + 0.5f;

    /// <summary>Draws the faint thread around which the strands wind.</summary>
    static void Thread(in Strands beam, Color col, float phase, int order, float reach, float fade)
    {
        // The thread winds, too: this is its distance from the middle line, as a share of that of the strands.
        const float TIGHT = 0.25f;
        for (int i = 0; i < reach * beam.Length; i++)
            Pixel(beam.At(i / beam.Length, phase, TIGHT * beam.Swing), 1, col.WithAlpha(BEAM_THREAD * fade), order);
    }

    static void Grain(in Strands beam, float h, float turned, Color col, int order, float fade)
    {
        float near = Nearness(beam, h, turned);
        var color = Color.Lerp(col, Color.White, 0.6f * near).WithAlpha((0.55f + 0.45f * near) * fade);
        Pixel(beam.At(h, turned, beam.Swing), 1, color, order + 1);
    }

    /// <summary>Draws a crystal: the nearer, the larger and brighter.</summary>
    static void Crystal(in Strands beam, float h, float turned, Color col, int order, float fade, float coreFade)
    {
        float near = Nearness(beam, h, turned), bright = 0.65f * near + 0.35f;
        float size = (0.45f * Maths.Sin(Maths.PI * h) + 0.55f) * (1.7f * near + 0.9f);
        var at = beam.At(h, turned, beam.Swing);
        Painter.I.GlowLight(at, 3.2f * size, col.WithAlpha(bright * BEAM_GLOW * fade), order);
        var color = Color.Lerp(col, Color.White, 0.25f * near).WithAlpha(coreFade * bright * 0.95f);
        Pixel(at, Math.Max(1, Maths.RoundInt(size)), color, order + 1);
        if (near > 0.55f) Pixel(at, 1, Color.White.WithAlpha(coreFade * bright), order + 2);
    }

    /// <summary>Draws specks that drift off the beam and go out.</summary>
    static void Sparks(in Strands beam, Color col, float phase, int order, float reach, float fade)
    {
        for (int i = 0; i < BEAM_SPARKS; i++)
        {
            float h = Maths.Repeat(1.7f * phase + 0.37f * i, 1), age = Maths.Repeat(3.1f * phase + 0.61f * i, 1);
            if (h > reach) continue;
            Pixel(beam.At(h, turned: 0, beam.Swing + 7 * age), 1, col.WithAlpha(0.5f * (1 - age) * fade), order + 1);
        }
    }

    /// <summary>Draws a square of whole pixels with "at" in its middle.</summary>
    static void Pixel(Vector2 at, int size, Color color, int order) =>
        Square(new(MathF.Floor(at.X) - (size - 1) / 2, MathF.Floor(at.Y) - (size - 1) / 2), size, color, order);
}
