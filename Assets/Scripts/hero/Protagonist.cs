namespace Tarnwel;

/// <summary>A player's walker.</summary>
public partial class Protagonist : Component
{
    public WalkerKind Kind = WalkerKind.Legs;
}
