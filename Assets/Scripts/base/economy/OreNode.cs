namespace Tarnwel;

/// <summary>A deposit of iron ore.</summary>
public sealed partial class OreNode : Entity
{
    public enum Phase { Raw, Open, Empty, Grow }
}
