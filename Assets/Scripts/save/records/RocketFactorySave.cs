namespace Tarnwel;

/// <summary>A workshop that makes a part of the rocket.</summary>
[Serializable]
public sealed class RocketFactorySave
{
    public List<float> pay = [];
    public bool ready;
}
