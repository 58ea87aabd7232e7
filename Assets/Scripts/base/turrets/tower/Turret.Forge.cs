namespace Tarnwel;

// Hot metal around a turret's printer. Each speck's place follows from the clock alone: it flies its way again and again, each
// time at another angle.
public partial class Turret
{
    /// <summary>Radians between two specks. This angle spreads any number of them evenly.</summary>
    const float GOLDEN = 2.399f;

    /// <summary>Pixels by which the print head swings to each side.</summary>
    const float HEAD_SWING = 8;

    /// <summary>Swings of the print head per second.</summary>
    const float HEAD_SPEED = 0.55f;

    /// <summary>Rows of pixels that glow at the growing edge.</summary>
    const int HOT_ROWS = 5;

    static readonly Color MOLTEN = new(1, 0.62f, 0.26f), HEAT = new(1, 0.6f, 0.26f);

    static float Now => WorldTime.Now;

    /// <summary>Returns how far the present round has come, 0 to 1.</summary>
    static float Phase01(float rounds) => rounds - MathF.Floor(rounds);
    static float Bearing(int speck, float rounds) => GOLDEN * speck + 1.7f * MathF.Floor(rounds);
    static float Throb(float pace) => 0.5f + 0.5f * Maths.Sin(pace * Now);
    static void Speck(Vector2 at, Color color, int order, bool unlit = false) => P.Rect(at, Vector2.One, color, order, unlit);

    /// <summary>Draws drops that run from the melting edge of a part or a piece of iron into the printer's mouth.</summary>
    void DrawPartMelt(Vector2 at, float k)
    {
        const int DROPS = 12;
        P.Glow(at + new Vector2(0, 7), 6 + 3 * k, MOLTEN.WithAlpha(0.15f), Band + 16);
        for (int i = 0; i < DROPS; i++)
        {
            float rounds = 1.7f * Now + 0.19f * i, c = Phase01(rounds), a = Bearing(i, rounds), m = c * c;
            var from = at + new Vector2(3.2f * Maths.Cos(a), 2 + 13 * Maths.Clamp01(k + 0.12f * Maths.Sin(a)));
            var sway = new Vector2(2.5f * (1 - m) * Maths.Sin(4.2f * c + a), 0);
            var color = new Color(0.95f + 0.05f * m, 0.66f + 0.22f * m, 0.28f + 0.34f * m, 1 - m);
            Speck(Maths.Lerp(from, Mouth, m) + sway, color, Band + 25);
        }
    }

    /// <summary>Draws metal that sinks from the print head onto the growing edge, and cools on its way.</summary>
    void DrawCloud()
    {
        const int GRAINS = 26;
        var head = Pos + new Vector2(HEAD_SWING * (2 * Maths.PingPong(Now * HEAD_SPEED, 1) - 1), MastTop + growRows);
        float dense = 1 - 0.65f * PrintPart;
        for (int j = 0; j < GRAINS; j++)
        {
            float b = Phase01(0.37f * j + 0.9f * Now), a = GOLDEN * j + 1.6f * Now;
            float r = (0.5f + 0.5f * Maths.Cos(0.7f * a)) * (10 - 8.5f * b);
            var off = new Vector2(0.7f * r * Maths.Cos(a), 13 * (1 - b) + 0.25f * r * Maths.Sin(1.3f * a));
            Speck(head + off,
                new(0.93f - 0.51f * b, 0.62f - 0.17f * b, 0.24f + 0.31f * b, dense * (0.95f - 0.05f * b)), Band + 9);
        }
    }

    /// <summary>Draws the glow of the newest rows of the tier that is being printed.</summary>
    void DrawHotEdge()
    {
        if (growRows < 1) return;
        float wide = tierPictures[Tiers].Rect.W, flicker = 0.85f + 0.15f * Maths.Sin(7.3f * Now);
        var corner = Maths.Round(X - wide / 2, Pos.Y + MastTop + growRows);
        for (int j = 0; j < Math.Min(HOT_ROWS, growRows); j++)
        {
            float l = flicker * (1 - j / (float)HOT_ROWS), m = l * l;
            var color = new Color(0.85f + 0.15f * m, 0.26f + 0.66f * m, 0.1f + 0.62f * m, 0.95f * m * l);
            P.Rect(corner - new Vector2(0, 1 + j), new(wide, 1), color, Band + 5, unlit: true);
        }
        P.Glow(new(X, corner.Y), 9 + 3 * flicker, HEAT.WithAlpha(0.2f * flicker), Band + 6);
    }

    /// <summary>Draws the glow of the printer's open mouth.</summary>
    void DrawMouth()
    {
        float p = Throb(5.3f);
        P.Glow(Mouth, gateT * (9 + 3 * p), new(1, 0.62f, 0.24f, gateT * (0.16f + 0.08f * p)), Band + 8);
        P.Glow(Mouth, gateT * (18 + 5 * p), new(1, 0.52f, 0.18f, gateT * (0.07f + 0.03f * p)), Band + 7);
    }

    /// <summary>Draws the sparks, drops of metal and soot that come out of the printer's mouth.</summary>
    void DrawForge()
    {
        const int SPARKS = 9, DRIPS = 4, SOOT = 6;
        var mouth = Mouth;
        for (int i = 0; i < SPARKS; i++)
        {
            float rounds = 1.35f * Now + 0.31f * i, e = Phase01(rounds), m = e * e;
            var off = new Vector2((2 + 7 * e) * Maths.Cos(Bearing(i, rounds)), 22 * Maths.Sin(0.55f * Maths.PI * e));
            Speck(mouth + off, new(1 - 0.15f * m, 0.86f - 0.54f * m, 0.55f - 0.43f * m, (1 - m) * gateT), Band + 10);
        }
        for (int i = 0; i < DRIPS; i++)
        {
            float f = Phase01(0.8f * Now + 0.27f * i) / 0.75f;
            var off = new Vector2((i % 2 == 1 ? 1 : -1) * (i + 3), -2 - 16 * f * f);
            if (f <= 1) Speck(mouth + off, new(1 - 0.5f * f, 0.7f - 0.52f * f, 0.3f - 0.22f * f, (1 - f) * gateT), Band + 10);
        }
        for (int i = 0; i < SOOT; i++)
        {
            float d = Phase01(0.55f * Now + 0.17f * i);
            var off = new Vector2((1 + 4 * d) * Maths.Sin(1.4f * Now + 1.9f * i), 10 + 26 * d);
            Speck(mouth + off, new(0.72f, 0.62f, 0.58f, 0.34f * (1 - d) * gateT), Band + 9);
        }
        for (int side = -1; side <= 1; side += 2)
            P.Glow(mouth + new Vector2(13 * side, -3), gateT * (5 + 2 * Throb(6.1f)),
                new(1, 0.55f, 0.22f, 0.12f * gateT), Band + 8);
    }

    /// <summary>Draws the embers of a printer that melts away.</summary>
    void DrawGoneDust(Vector2 at, float melted)
    {
        const int EMBERS = 10;
        P.Glow(at, 10 + 6 * (1 - melted), HEAT.WithAlpha(0.1f * (1 - melted)), Band + 8);
        for (int i = 0; i < EMBERS; i++)
        {
            float rounds = 0.7f * Now + 0.21f * i, c = Phase01(rounds);
            var off = new Vector2((4 + 9 * c) * Maths.Cos(Bearing(i, rounds)), 20 * c);
            Speck(at + off, new(1, 0.78f, 0.44f, (1 - 0.4f * melted) * 0.8f * (1 - c)), Band + 10);
        }
    }
}
