namespace Tarnwel;

/// <summary>How long the player has gone without what the holograms hint at.</summary>
[Serializable]
public sealed class HintClockSave
{
    public float warlordT, keyT, treeT;
    public bool warlordAgain, keyAgain, treeAgain;
    public int rocketStage = -1;

    public HintClockSave Copy() => (HintClockSave)MemberwiseClone();
}
