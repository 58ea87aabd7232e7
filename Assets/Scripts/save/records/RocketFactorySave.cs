namespace Tarnwel;

/// <summary>A workshop that makes a part of the rocket.</summary>
[Serializable]
public sealed class RocketFactorySave
{
    /// <summary>Grams paid into each of the workshop's bays, including the price of what was only half made.</summary>
    public List<float> pay = [];

    /// <summary>True while the finished part waits to be fetched.</summary>
    public bool ready;
}
