namespace Tarnwel;

/// <summary>A peaceful animal out on the map.</summary>
[Serializable]
public sealed class GrazerSave
{
    /// <summary>Key of the animal's kind.</summary>
    public string kind;

    /// <summary>Side of the map to which the animal belongs, −1 or 1.</summary>
    public int side;
    public float x;

    /// <summary>Grams of energy that the animal carries.</summary>
    public float charge;

    /// <summary>leaving: the animal walks off, to its den if there is one. coming: it is on its way to its pasture.</summary>
    public bool leaving, coming;

    /// <summary>Place of the pasture (x) to which the animal is coming; 0 if it isn't.</summary>
    public float pasture;
}
