using System.Runtime.InteropServices;

namespace Tarnwel;

// What is seen when a part of a titan's wreck is dragged: the rope, the earth that it ploughs up, and a low haze of dust.
public partial class TitanWreckPart
{
    /// <summary>A clod of earth: its place (P), speed (V) and colour (C), the seconds that it lives, and its age (T).</summary>
    record struct Clod(Vector2 P, Vector2 V, float Life, Color C, float T = 0);

    /// <summary>Sorting order of the rope: in front of the robots, behind both players' walkers.</summary>
    const int ROPE_ORDER = BAND_HERO2 - 1;

    /// <summary>Pixels per second from which on the part scrapes, and from which on it does so with full force.</summary>
    const float SCRAPE_FROM = 2, SCRAPE_FULL = 40;

    /// <summary>Pixels per second squared at which clods of earth fall.</summary>
    const float CLOD_GRAVITY = 160;

    /// <summary>Height at which clods lie.</summary>
    const float CLOD_FLOOR = 0.5f;

    /// <summary>Last share of a clod's life, in which it fades.</summary>
    const float CLOD_FADE = 0.4f;

    static readonly Color ROPE = new(0.16f, 0.17f, 0.2f), ROPE_HI = new(0.36f, 0.38f, 0.44f), HAZE = new(0.62f, 0.56f, 0.5f);
    static readonly Color[] DIRT =
        [new(0.42f, 0.31f, 0.24f), new(0.5f, 0.38f, 0.29f), new(0.33f, 0.25f, 0.2f), new(0.58f, 0.46f, 0.36f)];

    readonly List<Clod> clods = [];

    /// <summary>
    /// dustT, sparkT, hazeT: seconds until the next dust, the next grit (there are no sparks) and the next haze. hazeK: strength
    /// of the haze, 0 to 1.
    /// </summary>
    float dustT, sparkT, hazeT, hazeK;

    internal WreckShape Shape => field ??= new(Spr.Sprite, Half);

    /// <summary>Returns the place where the rope is tied on this side of the part.</summary>
    public Vector2 Knot(int dir) => new(X + (Half - KNOT_IN) * dir, Maths.Round(Height * 0.35f));

    /// <summary>Draws the rope: a slack one hangs deep, a taut one almost straight.</summary>
    void DrawRope(Robot hauler)
    {
        var winch = Winch(hauler);
        int dir = Maths.Side(winch.X - X);
        var knot = Knot(dir);
        // hang: pixels by which the rope's middle sags.
        float span = Math.Abs(winch.X - knot.X), hang = Math.Clamp((RopeLength + 2 - span) * 0.6f + 1.5f, 1, 10);
        for (int i = 0, n = Math.Max(2, Maths.RoundInt(span)); i <= n; i++)
        {
            float t = i / (float)n;
            var at = Maths.Lerp(knot, winch, t);
            // 4t(1 − t) is 1 in the rope's middle, which hangs lowest.
            Dot(at.X, Math.Max(1, at.Y - hang * 4 * t * (1 - t)), i % 5 == 2 ? ROPE_HI : ROPE, ROPE_ORDER);
        }
        Dot(knot.X - dir, knot.Y, ROPE_HI, ROPE_ORDER);
    }

    void Scrape(float dt)
    {
        TickClods(dt);
        float speed = Math.Abs(Vx), k = speed > SCRAPE_FROM ? Math.Min(speed / SCRAPE_FULL, 1) : 0;
        if (k > 0) Sfx.Hold(this, "haul_scrape", X, gain: Math.Max(k, 0.35f));
        Haze(dt, k);
        if (k <= 0 || !World.I.Lives()) return;
        if ((dustT -= dt) <= 0) Plough(World.I, Maths.Side(Vx), k);
        if ((sparkT -= dt) <= 0) ThrowGrit(Maths.Side(Vx), k);
    }

    /// <summary>Throws dust and clods off the part's leading edge, and some dust from under it.</summary>
    void Plough(World w, int dir, float k)
    {
        dustT = 0.11f - 0.075f * k;
        var lead = OnGround(dir * Mirror > 0 ? Shape.Low[^1] : Shape.Low[0], heightK: 1);
        w.DragDust(lead, dir, strength: 0.5f + 0.5f * k);
        for (int i = 0; i < 2; i++) w.DragDust(Underside(), SharedRandom.Side, strength: 0.25f + 0.45f * k);
        for (int i = Maths.RoundInt(3 * k) + 2; i > 0; i--)
            clods.Add(new(lead + new Vector2(Vary(-2, 2), Vary(0, 2)), new((k + 0.5f) * Vary(8, 46) * dir, Vary(18, 58)),
                Life: Vary(0.5f, 1.1f), Biomes.TintSoil(SharedRandom.Pick(DIRT))));
    }

    void ThrowGrit(int dir, float k)
    {
        sparkT = Vary(0.15f, 0.4f) / (k + 0.5f);
        var from = Underside();
        for (int i = 0; i < 3; i++)
            clods.Add(new(from + new Vector2(Vary(-2, 2), 0), new(Vary(-20, 20) - Vary(0, 15) * dir, Vary(14, 40)),
                Life: Vary(0.4f, 0.8f), Biomes.TintSoil(SharedRandom.Pick(DIRT))));
    }

    Vector2 Underside() => OnGround(SharedRandom.Pick(Shape.Low), heightK: 0.5f);

    /// <summary>Returns the place at which dirt flies from a point of the part's lower edge.</summary>
    /// <param name="heightK">Share of the point's height at which it flies.</param>
    Vector2 OnGround(Vector2 low, float heightK) => new(X + low.X * Mirror, Math.Max(low.Y * heightK, 1));

    void TickClods(float dt)
    {
        for (int i = clods.Count - 1; i >= 0; i--)
        {
            ref var clod = ref CollectionsMarshal.AsSpan(clods)[i];
            if ((clod.T += dt) >= clod.Life)
            {
                clods.RemoveAt(i);
                continue;
            }
            if (clod.P.Y > CLOD_FLOOR)
            {
                clod.V -= new Vector2(0, CLOD_GRAVITY * dt);
                clod.P = new(clod.P.X + clod.V.X * dt, Math.Max(clod.P.Y + clod.V.Y * dt, CLOD_FLOOR));
            }
            Dot(clod.P.X, clod.P.Y, clod.C.WithAlpha(Math.Min((1 - clod.T / clod.Life) / CLOD_FADE, 1)), Band + L_DIRT);
        }
    }

    void Haze(float dt, float target)
    {
        // Pixels by which the haze reaches beyond the part, and its height.
        const int BEYOND = 2, ROWS = 3;
        hazeK = target > 0 ? Maths.Toward(hazeK, 0.5f + 0.5f * target, 4 * dt) : Maths.Toward(hazeK, 0, 2 * dt);
        if (hazeK <= 0.01f) return;
        var (lo, hi) = Flip ? (-Shape.Sole.Hi, -Shape.Sole.Lo) : Shape.Sole;
        int from = Maths.RoundInt(X + lo) - BEYOND, to = Maths.RoundInt(X + hi) + BEYOND;
        float now = WorldTime.Now;
        for (int x = from; x <= to && P != null; x++)
            for (int row = 0; row < ROWS; row++)
            {
                float billow = Maths.Perlin(now * 3.1f + x * 0.35f, now * 1.7f + row * 0.9f) + 0.35f;
                float dense = billow * (0.75f - 0.22f * row) * Math.Min(1, Math.Min(x - from, to - x) / 4f) * hazeK;
                if (dense > 0.08f) Dot(x, row, HAZE.WithAlpha(Math.Min(dense, 0.8f)), Band + L_DIRT);
            }
        if ((hazeT -= dt) > 0 || target <= 0) return;
        hazeT = Vary(0.04f, 0.09f);
        World.I.Alive()?.DragDust(new(SharedRandom.Range(from, to), 1), SharedRandom.Side, strength: 0.2f + 0.3f * target);
    }

    static void Dot(float x, float y, Color color, int order) => P?.Rect(Maths.Round(x, y), Vector2.One, color, order);
}
