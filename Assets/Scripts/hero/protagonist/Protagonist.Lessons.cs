namespace Tarnwel;

// Counts what the player has already done, so that hints know what to teach. Each count ends at OLD_HAND, a million, which is also
// what a save from before these counts gives: its player needs no lessons.
public partial class Protagonist
{
    /// <summary>Pixels that the player himself has driven the walker, and how many of them on boost.</summary>
    public float SelfPx, BoostPx;

    /// <summary>Pixels that the pilot has gone on foot.</summary>
    public float AstroPx;

    /// <summary>Grams given away by beam.</summary>
    public float GivenGrams;

    /// <summary>Whether the player has done a thing often enough, so that no hint teaches it any more.</summary>
    public bool KnowsWalk, KnowsBoost, KnowsGive, KnowsAstro;
}
