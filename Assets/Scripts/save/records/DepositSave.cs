namespace Tarnwel;

/// <summary>An ore deposit or a crystal rock.</summary>
[Serializable]
public sealed class DepositSave
{
    public float x;
    public int variant, state;
    public bool ordered, tagged;
    public float paid, digT, regenT, growT, charge;

    /// <summary>The vein near the base that the first day leads to.</summary>
    public bool starter;
}
