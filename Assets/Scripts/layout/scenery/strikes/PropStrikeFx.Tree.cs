using static Tarnwel.PropStrikeKit;

namespace Tarnwel;

// A crystal ripens in the infected tree, falls onto the hull and bursts.
public static partial class PropStrikeFx
{
    /// <summary>Seconds until the fruit lets go, and pixels per second squared by which it falls.</summary>
    const float RIPE_AT = 0.3f, FRUIT_FALL = 560;

    /// <summary>Pixels above the hull at which a fruit should hang, and from the hull's middle within which it lands.</summary>
    const float FRUIT_CLEAR = 12, FRUIT_ASIDE = 18;

    const int TWINKLES = 8, SPECKS = 4;

    static Vector2 Fruit(float hx) => Nearest(TreeCrystals, hx, HULL_HI + FRUIT_CLEAR) ?? Nearest(TreeCrystals, hx).Value;

    /// <summary>The seconds that a fruit falls, and when it hits.</summary>
    static (float fall, float impact) FallTime(Vector2 fruit)
    {
        float fall = MathF.Sqrt(Math.Max(4, fruit.Y - HULL_HI) * 2 / FRUIT_FALL);
        return (fall, RIPE_AT + fall);
    }

    static void Tree(float t, float hx, Pen pen, int seed)
    {
        pen.Shake = new(Jolt(t, 14, 0, 0.4f), 0);
        for (int n = 0; n < TWINKLES; n++)
        {
            var r = new Luck(seed, n);
            var crystal = r.Among(0, TreeCrystals);
            if (During(t, r.Between(1, 0.05f, 0.4f), 0.07f, out float u)) pen.Dot(crystal.X, crystal.Y, White, 1 - u);
        }
        Vector2 fruit = Fruit(hx), hit = new(Math.Clamp(fruit.X, hx - FRUIT_ASIDE, hx + FRUIT_ASIDE), HULL_HI);
        pen.Glow(fruit.X, fruit.Y, 3, V[4], Ease.Smooth((t - 0.12f) / 0.18f) * 0.8f * (1 - Fade(t, RIPE_AT, 0.34f)));

        var (fall, impact) = FallTime(fruit);
        float loose = t - RIPE_AT;
        if (During(t, RIPE_AT, fall, out float way))
            FallingFruit(pen, Maths.Smooth(fruit.X, hit.X, way), fruit.Y - FRUIT_FALL / 2 * loose * loose);
        if (loose is >= 0 and < 1)
            for (int k = 0; k < SPECKS; k++)
            {
                float x = fruit.X + (k - 1.5f) * 3 + 4 * Maths.Sin(6 * loose + 1.7f * k);
                pen.Dot(x, fruit.Y - 55 * loose - 3 * k, V[3], 1 - loose);
            }
        FruitSplash(t, impact, hit, pen, seed);
    }

    /// <summary>Draws the fruit: four pixels wide and six high, with cut corners, lit from the left.</summary>
    static void FallingFruit(Pen pen, float x, float y)
    {
        const int TOP = 5;
        pen.Glow(x, y + 3, 4, V[3], 0.5f);
        for (int row = 0; row <= TOP; row++)
        {
            int cut = row is 0 or TOP ? 1 : 0;
            for (int column = cut - 1; column <= 2 - cut; column++) pen.Dot(x + column, y + row, V[row == TOP ? 4 : 3 - column]);
        }
    }

    static void FruitSplash(float t, float impact, Vector2 at, Pen pen, int seed)
    {
        if (During(t, impact, 0.2f, out float flash))
        {
            pen.Glow(at.X, at.Y, 8, V[3], 0.9f * (1 - flash));
            pen.Star(at.X, at.Y, t < impact + 0.08f ? 3 : 2, 1 - flash);
        }
        pen.Bits(seed, 500, 16, at, t, impact, spread: 90, up: 100, life: 0.4f, SAP);
        if (!During(t, impact, 0.6f, out float drip)) return;
        for (int k = -1; k <= 1; k++) pen.Dot(at.X + 5 * k, at.Y - 1 - 16 * drip, V[2], 1 - drip);
    }
}
