namespace Tarnwel;

/// <summary>A gram that a mast takes in: small lights spiral down to its foot.</summary>
public sealed partial class Absorb : Component
{
    [Unbuilt] public void Init(Vector2 tip, Vector2 foot, Color col) { }
}
