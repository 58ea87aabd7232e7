namespace Tarnwel;

/// <summary>A camel of the caravan.</summary>
[Serializable]
public sealed class CamelSave
{
    /// <summary>Grams of energy: given for the oasis; brought from there and not yet given out; brought from there in all.</summary>
    public float deposit, gold, goldFull;

    /// <summary>Only read, from older files: whether the camel had begun to give out its gold.</summary>
    public bool spent;

    /// <summary>True while the camel lies or kneels down to lie.</summary>
    public bool lying;
}
