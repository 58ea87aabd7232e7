using static Tarnwel.PropStrikeKit;

namespace Tarnwel;

// A crystal ripens in the infected tree, falls onto the hero's hull and bursts.
public static partial class PropStrikeFx
{
    /// <summary>Seconds until the fruit, as the ripe crystal is called here, lets go.</summary>
    const float RIPE_AT = 0.3f;

    /// <summary>Pixels per second squared by which the fruit falls.</summary>
    const float FRUIT_FALL = 560;

    /// <summary>Pixels above the hull from which on a fruit hangs high enough to fall.</summary>
    const float FRUIT_CLEAR = 12;

    /// <summary>Pixels from the hull's middle within which the fruit lands.</summary>
    const float FRUIT_ASIDE = 18;

    const int TWINKLES = 8, SPECKS = 4;

    /// <summary>Returns the crystal that falls: the nearest one that hangs high enough, or just the nearest.</summary>
    static Vector2 Fruit(float heroX) =>
        Nearest(TreeCrystals, heroX, HULL_HI + FRUIT_CLEAR) ?? Nearest(TreeCrystals, heroX).Value;

    /// <summary>The seconds that a fruit falls, and the time at which it hits.</summary>
    static (float fall, float impact) FallTime(Vector2 fruit)
    {
        float fall = MathF.Sqrt(Math.Max(4, fruit.Y - HULL_HI) * 2 / FRUIT_FALL);
        return (fall, RIPE_AT + fall);
    }

    static void Tree(float t, float heroX, Pen pen, int seed)
    {
        pen.Shake = new(Jolt(t, hz: 14, from: 0, to: 0.4f), 0);
        for (int n = 0; n < TWINKLES; n++)
        {
            var luck = new Luck(seed, n);
            var crystal = luck.Among(TreeCrystals, roll: 0);
            if (During(t, luck.Between(0.05f, 0.4f, roll: 1), seconds: 0.07f, out float share))
                pen.Dot(crystal.X, crystal.Y, White, 1 - share);
        }
        Vector2 fruit = Fruit(heroX), hit = new(Math.Clamp(fruit.X, heroX - FRUIT_ASIDE, heroX + FRUIT_ASIDE), HULL_HI);
        // The fruit lights up from 0.12 seconds on, until it lets go at RIPE_AT.
        float ripe = Ease.Smooth((t - 0.12f) / 0.18f) * 0.8f * (1 - Fade(t, RIPE_AT, 0.34f));
        pen.Glow(fruit.X, fruit.Y, 3, Vein[4], ripe);

        var (fall, impact) = FallTime(fruit);
        float loose = t - RIPE_AT;
        if (During(t, RIPE_AT, fall, out float way))
            FallingFruit(pen, Maths.Smooth(fruit.X, hit.X, way), fruit.Y - FRUIT_FALL / 2 * loose * loose);
        if (loose is >= 0 and < 1) DrawSpecks(pen, fruit, loose);
        FruitSplash(t, impact, hit, pen, seed);
    }

    /// <summary>Draws specks that sink from where the fruit hung.</summary>
    /// <param name="loose">Seconds since the fruit let go.</param>
    static void DrawSpecks(Pen pen, Vector2 fruit, float loose)
    {
        for (int k = 0; k < SPECKS; k++)
        {
            float x = fruit.X + (k - 1.5f) * 3 + 4 * Maths.Sin(6 * loose + 1.7f * k);
            pen.Dot(x, fruit.Y - 55 * loose - 3 * k, Vein[3], 1 - loose);
        }
    }

    /// <summary>Draws the fruit: four pixels wide and six high, with cut corners, lit from the left.</summary>
    static void FallingFruit(Pen pen, float x, float y)
    {
        const int TOP = 5;
        pen.Glow(x, y + 3, 4, Vein[3], 0.5f);
        for (int row = 0; row <= TOP; row++)
        {
            int cut = row is 0 or TOP ? 1 : 0;
            for (int column = cut - 1; column <= 2 - cut; column++) pen.Dot(x + column, y + row, Vein[row == TOP ? 4 : 3 - column]);
        }
    }

    /// <summary>Draws the flash, the bits, and three drops that run down the hull.</summary>
    static void FruitSplash(float t, float impact, Vector2 at, Pen pen, int seed)
    {
        if (During(t, impact, seconds: 0.2f, out float flash))
        {
            pen.Glow(at.X, at.Y, 8, Vein[3], 0.9f * (1 - flash));
            pen.Star(at.X, at.Y, t < impact + 0.08f ? 3 : 2, 1 - flash);
        }
        pen.Bits(seed, first: 500, n: 16, at, t, t0: impact, spread: 90, up: 100, life: 0.4f, SAP);
        if (!During(t, impact, seconds: 0.6f, out float drip)) return;
        for (int k = -1; k <= 1; k++) pen.Dot(at.X + 5 * k, at.Y - 1 - 16 * drip, Vein[2], 1 - drip);
    }
}
