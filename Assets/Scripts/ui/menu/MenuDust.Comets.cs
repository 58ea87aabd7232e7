namespace Tarnwel;

// The comets: one for each month that the party has lasted.
public sealed partial class MenuDust
{
    /// <summary>Radius of the first comet's orbit in the menu's pixels, and the comets' speed in radians per second.</summary>
    const float COMET_R = 143, COMET_SPEED = -0.16f;

    /// <summary>Dots along a comet's tail, and how many of them, at most, have more dots above and below.</summary>
    const int TAIL = 70, TAIL_WIDE = 25;

    /// <summary>Sparks behind a comet.</summary>
    const int SPARKS = 16;

    /// <summary>WARM and COMET_NIGHT: a comet's colour by day and by night. CORE: the middle of its head.</summary>
    static readonly Color
        WARM        = new Color32(255, 214, 150),
        COMET_NIGHT = new Color32(170, 210, 255),
        TAIL_END    = new Color32(110, 110, 110),
        CORE        = new Color32(255, 255, 248),
        SPARK       = new Color32(255, 250, 230);

    void DrawComet(int i, Color colour)
    {
        float angle = 0.7f * i + MathF.Tau * i / months + COMET_SPEED * t;
        float radius = COMET_R + 14 * i + 3 * Maths.Sin(0.4f * t + i);
        DrawTail(angle, radius, colour);
        DrawSparks(i, angle, radius);
        DrawHead(Orbit(radius, angle), colour);
    }

    void DrawTail(float angle, float radius, Color head)
    {
        for (int j = 1; j < TAIL; j++)
        {
            float seen = Maths.Pow(1 - j / (float)TAIL, 1.4f);
            var colour = Color.Lerp(TAIL_END, head, seen);
            var place = Orbit(radius + 0.8f * Maths.Sin(0.4f * j - 3 * t), angle - COMET_SPEED * 0.085f * j);
            Splat(place, colour, 0.9f * seen);
            int wide = j < TAIL_WIDE ? (int)(3 * (1 - j / (float)TAIL_WIDE)) : 0;
            for (int q = 1; q <= wide; q++)
            {
                var off = new Vector2(0, 0.8f * q);
                Splat(place + off, colour, 0.45f * seen / q);
                Splat(place - off, colour, 0.45f * seen / q);
            }
        }
    }

    /// <summary>Draws a comet's sparks, which drift aside, fall and go out.</summary>
    void DrawSparks(int i, float angle, float radius)
    {
        for (int k = 0; k < SPARKS; k++)
        {
            float age = Maths.Repeat(0.31f * i + 0.173f * k + 1.3f * t, 1);
            float aside = Maths.Sin(12.9f * k + i), down = Maths.Cos(7.1f * k + i), flicker = Maths.Sin(2.3f * k + 18 * t);
            var place = Orbit(radius, angle - COMET_SPEED * (4 * age + 0.4f));
            place += new Vector2(5 * aside * age, -(4 * down * age + 6 * age * age));
            Splat(place, SPARK, (0.6f + 0.4f * flicker) * 0.9f * (1 - age));
        }
    }

    void DrawHead(Vector2 place, Color colour)
    {
        for (int x = -4; x <= 5; x++)
            for (int y = -4; y <= 5; y++)
            {
                float far = new Vector2(x - 0.5f, y - 0.5f).Length();
                if (far <= 1) Splat(place + new Vector2(x, y), CORE, strength: 1);
                else if (far <= 4.5f) Splat(place + new Vector2(x, y), colour, 0.55f * Maths.Pow(1 - (far - 1) / 3.5f, 1.5f));
            }
    }
}
