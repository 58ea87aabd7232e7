namespace Tarnwel;

// The glowing bead on the mast's tip, three pixels wide. Now and then it sparkles.
public static partial class EnergyMast
{
    /// <summary>Radians per second at which the halo pulses.</summary>
    const float BREATH = 5.5f;

    /// <summary>Radius in pixels of the middle one of the halo's three circles.</summary>
    const float HALO = 3;

    /// <summary>Strength of the halo at its faintest.</summary>
    const float HALO_LOW = 0.6f;

    /// <summary>Seconds between two chances for a sparkle, and seconds that it lasts.</summary>
    const float SPARK_EVERY = 2.2f, SPARK_TIME = 0.35f;
    const float SPARK_CHANCE = 0.6f;

    /// <summary>Pixels of the longest arm of a sparkle.</summary>
    const int SPARK_ARM = 3;
    static readonly Color SPARK = new(0.9f, 1, 1);

    /// <param name="phase">The owner's Phase: its Y puts the bead's rows onto those of the owner's pixels; X has no effect.</param>
    /// <param name="shown">How far the tip has come out, from 0 to 1; also the bead's opacity.</param>
    /// <param name="glow">Additional light of a flash, 0 for none.</param>
    /// <param name="seed">Lets different masts sparkle at different times.</param>
    /// <param name="layer">Sorting order of the halo; the bead and its sparkle take the next two.</param>
    public static void Bead(Painter p, Vector2 at, Vector2 phase, float shown, float glow, float seed, int layer)
    {
        if (shown <= 0) return;
        float x = at.X - 1.5f, y = phase.Y + MathF.Floor(at.Y - phase.Y) - 1;
        DrawHalo(p, new(at.X, y + 1.5f), shown, glow, layer);
        DrawBead(p, x, y, shown, Maths.Clamp01(glow * 0.6f + 0.3f), layer + 1);
        DrawSpark(p, x, y + 2, shown, seed, layer + 2);
    }

    static void DrawHalo(Painter p, Vector2 at, float shown, float glow, int layer)
    {
        float breath = Maths.Sin(WorldTime.Now * BREATH) * 0.5f + 0.5f;
        float power = (HALO_LOW + (1 - HALO_LOW) * breath) * shown + glow, r = (glow * 0.4f + 1) * HALO;
        p.Circle(at, r * 1.8f, Entity.ANTENNA_TIP.WithAlpha(power * 0.1f), layer);
        p.Circle(at, r, Entity.ANTENNA_TIP.WithAlpha(power * 0.22f), layer);
        p.Circle(at, r * 0.55f, Entity.ANTENNA_TIP.WithAlpha(power * 0.35f), layer);
    }

    /// <summary>Draws the bead, lit from the upper left; three of its corners are rounded.</summary>
    static void DrawBead(Painter p, float x, float y, float alpha, float bright, int layer)
    {
        var body = Color.Lerp(Entity.ANTENNA_TIP, Color.White, bright);
        var light = Color.Lerp(body, Color.White, 0.35f).WithAlpha(alpha);
        var white = Color.Lerp(body, Color.White, 0.8f).WithAlpha(alpha);
        var dark = (body * 0.8f).WithAlpha(alpha);
        var corner = body.WithAlpha(alpha * 0.3f);
        body = body.WithAlpha(alpha);
        Row(p, x, y + 2, white, light, corner, layer);
        Row(p, x, y + 1, light, body, dark, layer);
        Row(p, x, y, corner, dark, corner, layer);
    }

    static void Row(Painter p, float x, float y, Color a, Color b, Color c, int layer)
    {
        Cell(p, x, y, a, layer);
        Cell(p, x + 1, y, b, layer);
        Cell(p, x + 2, y, c, layer);
    }

    static void DrawSpark(Painter p, float x, float y, float shown, float seed, int layer)
    {
        // "chance" is the number of the latest chance for a sparkle, and "age" the seconds since then.
        float chances = Hash(seed) * 10 + WorldTime.Now / SPARK_EVERY, chance = MathF.Floor(chances);
        float age = (chances - chance) * SPARK_EVERY;
        if (age >= SPARK_TIME || Hash(chance * 3.1f + seed) >= SPARK_CHANCE) return;
        float power = Maths.Sin(age / SPARK_TIME * MathF.PI) * shown;
        int arm = Math.Min(Maths.RoundInt(2 * power + 1), SPARK_ARM);
        var color = SPARK.WithAlpha(0.95f * power);
        Cell(p, x, y, color, layer);
        for (int i = 1; i <= arm; i++)
        {
            Cell(p, x - i, y, color, layer);
            Cell(p, x + i, y, color, layer);
            Cell(p, x, y - i, color, layer);
            Cell(p, x, y + i, color, layer);
        }
        p.Glow(new(x + 0.5f, y + 0.5f), 4 * power, Entity.ENERGY.WithAlpha(0.4f * power), layer);
    }

    static float Hash(float x) => Maths.Hash01(127.1f * x);
}
