namespace Tarnwel;

/// <summary>A player's walker.</summary>
[Serializable]
public sealed class HeroSave
{
    /// <summary>What was happening to a player who had lost his walker or his life.</summary>
    public enum Fate
    {
        /// <summary>Nothing, or the wreck was crawling.</summary>
        None,

        /// <summary>The walker was about to blow up.</summary>
        Bursting,

        /// <summary>The wreck lay and waited for the partner to pay for its repair.</summary>
        Lying,

        /// <summary>The hero was dying, and no new body had been taken for him yet.</summary>
        Dying,

        /// <summary>A new body had been taken for him, and was waking on the platform.</summary>
        Waking,

        /// <summary>A new hero was coming down in a pod, which costs no spare body.</summary>
        Dropping,
    }

    public float x = 120;

    /// <summary>Grams of energy in the backpack.</summary>
    public float energy;
    public int facing = 1;

    /// <summary>True if the walker was a wreck. One that the base was rebuilding is saved as whole.</summary>
    public bool down;

    public Fate fate;

    /// <summary>Grams of energy that the partner has paid for the repair of a lying wreck.</summary>
    public float repaid;

    /// <summary>The title of the backpack's shape.</summary>
    public string pack;

    /// <summary>Memory planks (collected finds) in the backpack.</summary>
    public int planks;

    /// <summary>The kind of walker.</summary>
    public string kind;

    /// <summary>
    /// What the player has done so far: pixels driven in the walker, those of them on boost, grams given away by beam, and pixels
    /// gone without the walker; −1 in older files.
    /// </summary>
    [AnySize] public float walked = -1, boosted = -1, given = -1, astroWalked = -1;

    /// <summary>Which of these four the player has learned, one bit each in the same order; −1 in older files.</summary>
    public int learned = -1;
}
