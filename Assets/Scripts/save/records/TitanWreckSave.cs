namespace Tarnwel;

/// <summary>A part of the titan that lies on the ground.</summary>
[Serializable]
public sealed class TitanWreckSave
{
    public string sheet;
    public float x, paid;
    public bool ordered, delivered, flip;
}
