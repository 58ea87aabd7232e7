namespace Tarnwel;

/// <summary>A crystal rock full of energy.</summary>
public sealed partial class Rock : Entity
{
    public enum Phase { Raw, Opening, Open, Spent, Growing }
}
