namespace Tarnwel;

/// <summary>A lair and the animal that lives there.</summary>
[Serializable]
public sealed class LairSave
{
    public int beast = -1;
    public float left, next;
    public string hidden = "";
    public float hiddenCharge;
    public bool met;
}
