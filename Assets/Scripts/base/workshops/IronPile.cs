namespace Tarnwel;

/// <summary>A heap of iron that breaks up into chunks.</summary>
public sealed partial class IronPile : Entity
{
    public enum Kind { Renew, Wind }
}
