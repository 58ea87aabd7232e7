namespace Tarnwel;

/// <summary>
/// Sums of energy, which is the world's money. They are kept to the hundredth of a gram: one side gives exactly what the other
/// takes, and a price counts as paid if less than half a hundredth is missing.
/// </summary>
public static class Grams
{
    public const float EPS = 0.005f;
    public const float CENT = 100;

    /// <summary>Hundredths by which a product of floats may fall short of a whole one.</summary>
    const float HAIR = 0.001f;

    public static float Snap(float grams) => Maths.Round(grams * CENT) / CENT;

    /// <summary>Returns the grams without what isn't a whole hundredth.</summary>
    public static float Whole(float grams) => MathF.Floor(grams * CENT + HAIR) / CENT;

    public static bool Enough(float have, float need) => have >= need - EPS;

    /// <summary>Returns what a giver hands over: everything, when next to nothing would be left.</summary>
    public static float Portion(float have, float amount)
    {
        float part = Snap(amount);
        return have - part <= EPS ? have : part;
    }

    /// <summary>Pours into a store up to its cost; returns what went in.</summary>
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
