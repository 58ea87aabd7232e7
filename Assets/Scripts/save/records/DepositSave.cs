namespace Tarnwel;

/// <summary>An ore deposit or a crystal rock.</summary>
[Serializable]
public sealed class DepositSave
{
    public float x;

    /// <summary>state is an <see cref="OreNode.Phase"/> or a <see cref="Rock.Phase"/>.</summary>
    public int variant, state;

    /// <summary>ordered: paid for, so that miners come. tagged: marked by a beacon.</summary>
    public bool ordered, tagged;

    /// <summary>
    /// paid: grams paid for digging. digT, regenT, growT: seconds that it has been dug, has lain empty, and has been growing
    /// again. charge: energy left in it.
    /// </summary>
    public float paid, digT, regenT, growT, charge;

    /// <summary>The vein near the base that the first day leads to.</summary>
    public bool starter;
}
