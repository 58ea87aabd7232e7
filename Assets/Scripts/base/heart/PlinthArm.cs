namespace Tarnwel;

/// <summary>An arm of the plinth that takes or gives energy.</summary>
public sealed partial class PlinthArm : Entity
{
    /// <summary>Asked for each frame by a hologram that points at the arm.</summary>
    public bool HoldOut;

    [Unbuilt] public bool FullyOut => false;
    [Unbuilt] public Vector2 CupAt => default;
}
