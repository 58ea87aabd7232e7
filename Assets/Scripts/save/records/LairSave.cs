namespace Tarnwel;

/// <summary>A lair and the animal that lives there.</summary>
[Serializable]
public sealed class LairSave
{
    /// <summary>Index of the lair's animal among the herd's; −1 if it isn't out.</summary>
    public int beast = -1;
    public float left, next;
    public string hidden = "";
    public float hiddenCharge;
    public bool met;
}
