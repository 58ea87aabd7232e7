namespace Tarnwel;

/// <summary>A control is dim until the pointer is over it.</summary>
[Unbuilt]
public sealed class HoverLight : Component
{
    /// <summary>Stays bright.</summary>
    public bool Lit;
}
