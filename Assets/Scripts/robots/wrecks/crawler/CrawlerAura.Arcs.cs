namespace Tarnwel;

// What flashes up now and then: arcs on rocket and laser wrecks, stars on those of machine guns.
public sealed partial class CrawlerAura
{
    /// <summary>Usual seconds that an arc lives; chance makes them 0.8 to 1.4 times as many.</summary>
    const float ARC_LIFE = 0.18f;

    /// <summary>Seconds that an arc keeps one shape.</summary>
    const float ARC_JITTER = 0.05f;

    /// <summary>Seconds in which an arc fades.</summary>
    const float ARC_FADE = 0.09f;

    /// <summary>Seconds that a star lives.</summary>
    const float STAR_LIFE = 0.14f;

    /// <summary>Pixels between two bends of an arc.</summary>
    const float BEND = 2.5f;

    /// <summary>Marks the end of an arc's points and the beginning of its fork's.</summary>
    static readonly Vector2 BREAK = new(float.NaN, 0);

    readonly List<Vector2> arcPts = new(24), branch = new(8);

    /// <summary>Ends of the arc, and middle of the star.</summary>
    Vector2 arcA, arcB, starAt;

    /// <summary>
    /// arcT, starT: seconds until the next arc and star. arcLeft, starLeft: seconds that the present ones still live.
    /// </summary>
    float arcT, arcLeft, starT, starLeft;

    /// <summary>Seconds until the arc changes its shape.</summary>
    float arcJitterT;

    /// <summary>Seconds until the next arc or star; power as in <see cref="Tick"/>.</summary>
    float NextFlash(float power) => st.ArcGap * Vary(0.5f, 1.5f) / power;

    void Arcs(float dt, float power)
    {
        arcT -= dt;
        if (arcT <= 0 && arcLeft <= 0)
        {
            (arcT, arcLeft, arcJitterT) = (NextFlash(power), ARC_LIFE * Vary(0.8f, 1.4f), 0);
            Strike();
        }
        if (arcLeft <= 0) return;
        arcLeft -= dt;
        arcJitterT -= dt;
        if (arcJitterT <= 0) Reshape();
        DrawArc(Maths.Clamp01(arcLeft / ARC_FADE) * power);
    }

    /// <summary>Chooses the ends of a new arc.</summary>
    void Strike()
    {
        int from = SharedRandom.Range(0, rim.Length), len = st.ArcLen;
        arcA = Cell(rim[from]);
        if (st.Branch)
        {
            arcB = arcA + Maths.Direction(Vary(35, 145) * Maths.TO_RADIANS) * len * Vary(0.6f, 1);
            return;
        }
        // An arc that doesn't leap out ends elsewhere on the outline.
        arcB = Cell(rim[Math.Clamp(from + SharedRandom.Range(-2 * len, 2 * len), 0, rim.Length - 1)]);
        if (Vector2.Distance(arcA, arcB) < 3) arcB = arcA + new Vector2(SharedRandom.Range(-len, len), Vary(2, 5));
    }

    void Reshape()
    {
        arcJitterT = ARC_JITTER;
        Zigzag(arcA, arcB, st.Branch ? 2.5f : 1.6f, arcPts);
        if (!st.Branch || arcPts.Count <= 4) return;
        var middle = arcPts[arcPts.Count / 2];
        Zigzag(middle, middle + new Vector2(Vary(-6, 6), Vary(-2, 5)), 1.5f, branch);
        arcPts.Add(BREAK);
        arcPts.AddRange(branch);
    }

    void DrawArc(float alpha)
    {
        Color arc = st.Arc.WithAlpha(alpha), core = st.ArcCore.WithAlpha(alpha);
        for (int i = 1; i < arcPts.Count; i++)
            if (!float.IsNaN(arcPts[i - 1].X + arcPts[i].X)) Line(arcPts[i - 1], arcPts[i], i % 3 == 0 ? core : arc, 1);
        Px(arcA, core, 2);
        Px(arcB, core, 2);
    }

    /// <summary>Fills pts with a jagged line. Its bends lie up to amp pixels aside, each in the middle of a pixel.</summary>
    public static void Zigzag(Vector2 a, Vector2 b, float amp, List<Vector2> pts)
    {
        pts.Clear();
        var way = b - a;
        float length = way.Length();
        int steps = Math.Max(2, Maths.RoundInt(length / BEND));
        var aside = length > 0.01f ? new Vector2(-way.Y, way.X) / length : Vector2.UnitY;
        for (int i = 0; i <= steps; i++)
        {
            var at = a + way * i / steps + aside * (i == 0 || i == steps ? 0 : Vary(-amp, amp));
            pts.Add(new(MathF.Floor(at.X) + 0.5f, MathF.Floor(at.Y) + 0.5f));
        }
    }

    void Stars(float dt, float power)
    {
        starT -= dt;
        if (starT <= 0 && starLeft <= 0)
            (starT, starLeft, starAt) = (NextFlash(power), STAR_LIFE, Cell(SharedRandom.Pick(rim) - new Vector2(0, 1.5f)));
        if (starLeft <= 0) return;
        starLeft -= dt;
        var color = st.Arc.WithAlpha(power);
        Pair(new(1, 0), color);
        Pair(new(0, 1), color);
        if (starLeft > STAR_LIFE / 2)
        {
            Pair(new(2, 0), color);
            Pair(new(0, 2), color);
            Pair(new(1, 1), color);
        }
        Px(starAt, st.ArcCore.WithAlpha(power), 2);
    }

    /// <summary>Draws two pixels of the star that lie opposite each other.</summary>
    void Pair(Vector2 off, Color color)
    {
        Px(starAt + off, color, 1);
        Px(starAt - off, color, 1);
    }
}
