namespace Tarnwel;

/// <summary>An ore deposit or a crystal rock.</summary>
[Serializable]
public sealed class DepositSave
{
    public float x;

    /// <summary>
    /// variant: the look of an ore deposit, 0 or 1. state: an <see cref="OreNode.Phase"/> or a <see cref="Rock.Phase"/>.
    /// </summary>
    public int variant, state;

    /// <summary>ordered: paid for, so that miners come. tagged: marked by a beacon.</summary>
    public bool ordered, tagged;

    /// <summary>
    /// paid: grams paid for digging, 0 again once that is ordered. digT: seconds of work by all diggers together. regenT, growT:
    /// seconds for which the deposit has lain empty, and has been growing again. charge: grams left in an open crystal rock.
    /// </summary>
    public float paid, digT, regenT, growT, charge;

    /// <summary>Whether it is the crystal rock that each new base has beside its headquarters.</summary>
    public bool starter;
}
