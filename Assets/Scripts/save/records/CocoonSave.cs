namespace Tarnwel;

/// <summary>An energy cocoon that hangs near a cave.</summary>
[Serializable]
public sealed class CocoonSave
{
    public float x;

    /// <summary>Index of the stalk's picture.</summary>
    public int variant;

    /// <summary>Grams of energy when the cocoon was new, and now.</summary>
    public int full;
    public float charge;

    /// <summary>True once the cocoon has burst empty; the husk goes on hanging for a while.</summary>
    public bool husk;

    /// <summary>
    /// Seconds for which the cocoon has been an empty husk. A cocoon that has withered begins with a husk's full time, so that it
    /// melts at once.
    /// </summary>
    public float huskT;

    /// <summary>Seconds for which the cocoon has hung whole.</summary>
    public float age;

    /// <summary>True once a cocoon that nobody has drained dries up by itself.</summary>
    public bool withering;
}
