namespace Tarnwel;

/// <summary>A lair and the animal that lives there.</summary>
[Serializable]
public sealed class LairSave
{
    /// <summary>Index of the lair's animal in HerdSave.beasts; −1 if it isn't out.</summary>
    public int beast = -1;

    /// <summary>Seconds for which this animal still roams, and until the next one comes.</summary>
    public float left, next;

    /// <summary>Kind of the animal that sits out a storm in the lair (empty for none), and the grams that it carries.</summary>
    public string hidden = "";
    public float hiddenCharge;

    /// <summary>True if a player has already met this animal.</summary>
    public bool met;
}
