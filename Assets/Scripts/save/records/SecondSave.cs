namespace Tarnwel;

/// <summary>The second player; in a party without one, what the base keeps for the next who joins.</summary>
[Serializable]
public sealed class SecondSave
{
    /// <summary>
    /// True if a second player was in the game, and the record tells where and how he is. Otherwise it has only what the base
    /// keeps for him (baseGrams, basePlanks), and "hero" only his kind of walker.
    /// </summary>
    public bool seated;

    public HeroSave hero = new();

    /// <summary>True while the second player drives the titan.</summary>
    public bool titan;

    public AstroSave astro = new();

    /// <summary>Where the second player stands on the orbital platform (x); NaN if he isn't there.</summary>
    public float deckX = float.NaN;

    /// <summary>
    /// Grams that the base keeps for a second player: the next one begins with just these, be it 0. −1 if it keeps none: he then
    /// begins with the usual ones.
    /// </summary>
    public float baseGrams = -1;

    /// <summary>Planks that the base keeps for a second player.</summary>
    public int basePlanks;

    /// <summary>
    /// The record for a party that goes on without a second player: what his walker carried goes to the base. A wreck's grams are
    /// lost: he gets a new walker.
    /// </summary>
    public SecondSave Parked()
    {
        if (!seated) return this;
        return new()
        {
            baseGrams = hero.down ? baseGrams : Math.Max(0, baseGrams) + hero.energy,
            basePlanks = Math.Max(0, basePlanks) + Math.Max(0, hero.planks),
            hero = new() { kind = hero.kind },
        };
    }
}
