namespace Tarnwel;

/// <summary>A workshop that makes a part of the rocket.</summary>
[Serializable]
public sealed class RocketFactorySave
{
    /// <summary>Grams paid into each of the workshop's bays. A part that was only half made gives its price back here.</summary>
    public List<float> pay = [];

    /// <summary>True while the finished part waits for the drones that fetch it.</summary>
    public bool ready;
}
