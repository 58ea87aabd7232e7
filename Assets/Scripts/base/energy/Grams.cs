namespace Tarnwel;

/// <summary>
/// Sums of energy, which is the world's money. They are kept to the hundredth of a gram, so that one side gives exactly what the
/// other takes. A price counts as paid if less than half a hundredth is missing.
/// </summary>
public static class Grams
{
    /// <summary>Half a hundredth of a gram: smaller differences don't count.</summary>
    public const float EPS = 0.005f;

    /// <summary>Hundredths in a gram.</summary>
    public const float CENT = 100;

    /// <summary>Hundredths by which rounding errors may keep a sum below a whole hundredth.</summary>
    const float HAIR = 0.001f;

    /// <summary>Rounds to the nearest hundredth of a gram.</summary>
    public static float Snap(float grams) => Maths.Round(grams * CENT) / CENT;

    /// <summary>Rounds down to a whole hundredth of a gram.</summary>
    public static float Whole(float grams) => MathF.Floor(grams * CENT + HAIR) / CENT;

    public static bool Enough(float have, float need) => have >= need - EPS;

    /// <summary>
    /// Returns what a giver with "have" grams hands over when asked for "amount": everything, if next to nothing would be left.
    /// </summary>
    public static float Portion(float have, float amount)
    {
        float part = Snap(amount);
        return have - part <= EPS ? have : part;
    }

    /// <summary>Pours grams into a store until its cost is reached. Returns what went in.</summary>
    public static float Pour(ref float store, float cost, float amount)
    {
        float had = store;
        float gap = cost - had;
        if (amount <= 0 || gap <= 0) return 0;
        float now = Snap(had + Math.Min(amount, gap));
        store = cost - now <= EPS ? cost : now;
        return store - had;
    }

    public static void Spend(ref float store, float amount)
    {
        float left = Snap(store - amount);
        store = left > EPS ? left : 0;
    }
}
