namespace Tarnwel;

/// <summary>
/// How long the party has gone without the steps of the story to which holograms give hints: the warlord's arrival, the titan's
/// key, and the tree's air.
/// </summary>
[Serializable]
public sealed class HintClockSave
{
    /// <summary>Seconds for which the party has needed each hint, counted again from 0 whenever it is shown.</summary>
    public float warlordT, keyT, treeT;

    /// <summary>Whether each hint has been shown since the party has needed it. Repeats have a waiting time of their own.</summary>
    public bool warlordAgain, keyAgain, treeAgain;

    /// <summary>
    /// The rocket's stage for which the warlord's clock runs: the parts begun, and one more once it is ready. −1 for none yet.
    /// </summary>
    public int rocketStage = -1;

    public HintClockSave Copy() => (HintClockSave)MemberwiseClone();
}
