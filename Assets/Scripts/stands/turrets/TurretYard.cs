namespace Tarnwel;

/// <summary>The test stand for turrets, their orbs and labs.</summary>
public sealed partial class TurretYard : Component
{
    public const float HALF = 3000;

    [Unbuilt] public bool IsOpen { get; private set; }
}
