namespace Tarnwel;

/// <summary>
/// How long the party has gone without the steps of the story to which holograms give hints: the warlord's arrival, the titan's
/// key, and air to breathe from the tree.
/// </summary>
[Serializable]
public sealed class HintClockSave
{
    /// <summary>Seconds for which the party has needed each hint, counted again from 0 whenever that hint is shown.</summary>
    public float warlordT, keyT, treeT;

    /// <summary>Whether each hint has been shown since the party has needed it. Repeats have a waiting time of their own.</summary>
    public bool warlordAgain, keyAgain, treeAgain;

    /// <summary>
    /// How far the rocket was built at the last check: the number of parts begun, and one more once it is ready. A change starts
    /// the warlord's clock again. −1 before the first check.
    /// </summary>
    public int rocketStage = -1;

    public HintClockSave Copy() => (HintClockSave)MemberwiseClone();
}
