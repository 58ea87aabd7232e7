namespace Tarnwel;

// Hot metal around a turret's printer. Each speck's place follows from the clock alone: it flies its way again and again, each
// time at another angle.
public partial class Turret
{
    /// <summary>Radians between two specks. This angle spreads any number of them evenly.</summary>
    const float GOLDEN = 2.399f;

    /// <summary>Pixels by which the print head swings to each side.</summary>
    const float HEAD_SWING = 8;

    /// <summary>Number of times per second that the print head goes from one side to the other.</summary>
    const float HEAD_SPEED = 0.55f;

    /// <summary>Rows of pixels that glow at the growing edge.</summary>
    const int HOT_ROWS = 5;

    /// <summary>Layers of the turret's band: in front of its picture (L_MAIN) and behind its gear (L_GEAR).</summary>
    const int L_EDGE = 5, L_EDGE_GLOW = 6, L_MOUTH_GLOW = 7;

    static readonly Color MOLTEN = new(1, 0.62f, 0.26f), HEAT = new(1, 0.6f, 0.26f);

    static float Now => WorldTime.Now;

    /// <summary>Returns how far the present round has come, 0 to 1.</summary>
    static float Fraction(float rounds) => rounds - MathF.Floor(rounds);

    /// <summary>Returns the angle at which a speck flies in its present round.</summary>
    static float Bearing(int speck, float rounds) => GOLDEN * speck + 1.7f * MathF.Floor(rounds);

    /// <summary>Returns a value that swings between 0 and 1, at this pace in radians per second.</summary>
    static float Throb(float pace) => 0.5f + 0.5f * Maths.Sin(pace * Now);

    static void Speck(Vector2 at, Color color, int order, bool unlit = false) => P.Rect(at, Vector2.One, color, order, unlit);

    /// <summary>Draws drops that run from the melting edge of a part or a piece of iron into the printer's mouth.</summary>
    /// <param name="melted">Share of the part or piece that has melted.</param>
    void DrawPartMelt(Vector2 at, float melted)
    {
        const int DROPS = 12;
        int inFront = Band + BAND;
        P.Glow(at + new Vector2(0, 7), 6 + 3 * melted, MOLTEN.WithAlpha(0.15f), inFront);
        for (int i = 0; i < DROPS; i++)
        {
            float rounds = 1.7f * Now + 0.19f * i, flown = Fraction(rounds), angle = Bearing(i, rounds), way = flown * flown;
            var from = at + new Vector2(3.2f * Maths.Cos(angle), 2 + 13 * Maths.Clamp01(melted + 0.12f * Maths.Sin(angle)));
            var sway = new Vector2(2.5f * (1 - way) * Maths.Sin(4.2f * flown + angle), 0);
            var color = new Color(0.95f + 0.05f * way, 0.66f + 0.22f * way, 0.28f + 0.34f * way, 1 - way);
            Speck(Maths.Lerp(from, Mouth, way) + sway, color, inFront + L_LIGHT);
        }
    }

    /// <summary>Draws metal that sinks from the print head onto the growing edge, and cools on its way.</summary>
    void DrawCloud()
    {
        const int GRAINS = 26;
        var landing = Pos + new Vector2(HEAD_SWING * (2 * Maths.PingPong(Now * HEAD_SPEED, 1) - 1), MastTop + growRows);
        float dense = 1 - 0.65f * PrintPart;
        for (int i = 0; i < GRAINS; i++)
        {
            float sunk = Fraction(0.37f * i + 0.9f * Now), angle = GOLDEN * i + 1.6f * Now;
            float radius = (0.5f + 0.5f * Maths.Cos(0.7f * angle)) * (10 - 8.5f * sunk);
            var off = new Vector2(0.7f * radius * Maths.Cos(angle), 13 * (1 - sunk) + 0.25f * radius * Maths.Sin(1.3f * angle));
            float alpha = dense * (0.95f - 0.05f * sunk);
            Speck(landing + off, new(0.93f - 0.51f * sunk, 0.62f - 0.17f * sunk, 0.24f + 0.31f * sunk, alpha), Band + L_LIGHT);
        }
    }

    /// <summary>Draws the glow of the newest rows of the tier that is being printed.</summary>
    void DrawHotEdge()
    {
        if (growRows < 1) return;
        float wide = tierPictures[Tiers].Rect.W, flicker = 0.85f + 0.15f * Maths.Sin(7.3f * Now);
        var corner = Maths.Round(X - wide / 2, Pos.Y + MastTop + growRows);
        for (int row = 0; row < Math.Min(HOT_ROWS, growRows); row++)
        {
            float hot = flicker * (1 - row / (float)HOT_ROWS), white = hot * hot;
            var color = new Color(0.85f + 0.15f * white, 0.26f + 0.66f * white, 0.1f + 0.62f * white, 0.95f * white * hot);
            P.Rect(corner - new Vector2(0, 1 + row), new(wide, 1), color, Band + L_EDGE, unlit: true);
        }
        P.Glow(new(X, corner.Y), 9 + 3 * flicker, HEAT.WithAlpha(0.2f * flicker), Band + L_EDGE_GLOW);
    }

    /// <summary>Draws the glow of the printer's open mouth.</summary>
    void DrawMouth()
    {
        float pulse = Throb(5.3f);
        P.Glow(Mouth, gateT * (9 + 3 * pulse), new(1, 0.62f, 0.24f, gateT * (0.16f + 0.08f * pulse)), Band + L_GEAR);
        P.Glow(Mouth, gateT * (18 + 5 * pulse), new(1, 0.52f, 0.18f, gateT * (0.07f + 0.03f * pulse)), Band + L_MOUTH_GLOW);
    }

    /// <summary>
    /// Draws the sparks, drops of metal and soot that come out of the printer's mouth, and a faint glow on each side of it.
    /// </summary>
    void DrawForge()
    {
        const int SPARKS = 9, DRIPS = 4, SOOT = 6;
        var mouth = Mouth;
        for (int i = 0; i < SPARKS; i++)
        {
            float rounds = 1.35f * Now + 0.31f * i, flown = Fraction(rounds), cooled = flown * flown;
            var off = new Vector2((2 + 7 * flown) * Maths.Cos(Bearing(i, rounds)), 22 * Maths.Sin(0.55f * Maths.PI * flown));
            var color = new Color(1 - 0.15f * cooled, 0.86f - 0.54f * cooled, 0.55f - 0.43f * cooled, (1 - cooled) * gateT);
            Speck(mouth + off, color, Band + L_OVER);
        }
        for (int i = 0; i < DRIPS; i++)
        {
            float fallen = Fraction(0.8f * Now + 0.27f * i) / 0.75f;
            if (fallen > 1) continue;
            var off = new Vector2((i % 2 == 1 ? 1 : -1) * (i + 3), -2 - 16 * fallen * fallen);
            var color = new Color(1 - 0.5f * fallen, 0.7f - 0.52f * fallen, 0.3f - 0.22f * fallen, (1 - fallen) * gateT);
            Speck(mouth + off, color, Band + L_OVER);
        }
        for (int i = 0; i < SOOT; i++)
        {
            float risen = Fraction(0.55f * Now + 0.17f * i);
            var off = new Vector2((1 + 4 * risen) * Maths.Sin(1.4f * Now + 1.9f * i), 10 + 26 * risen);
            Speck(mouth + off, new(0.72f, 0.62f, 0.58f, 0.34f * (1 - risen) * gateT), Band + L_LIGHT);
        }
        float radius = gateT * (5 + 2 * Throb(6.1f));
        for (int side = -1; side <= 1; side += 2)
            P.Glow(mouth + new Vector2(13 * side, -3), radius, new(1, 0.55f, 0.22f, 0.12f * gateT), Band + L_GEAR);
    }

    /// <summary>Draws the embers of a printer that melts away.</summary>
    void DrawGoneDust(Vector2 at, float melted)
    {
        const int EMBERS = 10;
        P.Glow(at, 10 + 6 * (1 - melted), HEAT.WithAlpha(0.1f * (1 - melted)), Band + L_GEAR);
        for (int i = 0; i < EMBERS; i++)
        {
            float rounds = 0.7f * Now + 0.21f * i, risen = Fraction(rounds);
            var off = new Vector2((4 + 9 * risen) * Maths.Cos(Bearing(i, rounds)), 20 * risen);
            Speck(at + off, new(1, 0.78f, 0.44f, (1 - 0.4f * melted) * 0.8f * (1 - risen)), Band + L_OVER);
        }
    }
}
