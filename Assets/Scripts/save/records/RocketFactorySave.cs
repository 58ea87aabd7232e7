namespace Tarnwel;

/// <summary>A workshop that makes a part of the rocket.</summary>
[Serializable]
public sealed class RocketFactorySave
{
    /// <summary>Grams paid into each of the workshop's bays.</summary>
    public List<float> pay = [];

    /// <summary>True once the part is finished.</summary>
    public bool ready;
}
