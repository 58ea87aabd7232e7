namespace Tarnwel;

/// <summary>A camel of the caravan.</summary>
[Serializable]
public sealed class CamelSave
{
    /// <summary>
    /// Grams of energy. deposit: given to the camel on this stop. gold: what it still has to give back. goldFull: what it brought
    /// from the oasis, 0 once all is given back.
    /// </summary>
    public float deposit, gold, goldFull;

    /// <summary>Only read, from older files: whether the camel had begun to give out its gold.</summary>
    public bool spent;

    /// <summary>True while the camel lies or kneels down to lie.</summary>
    public bool lying;
}
