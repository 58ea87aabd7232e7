namespace Tarnwel;

// Repairmen mend the titan inside the base.
public partial class TitanField
{
    [Unbuilt] public bool NeedsMend => false;

    /// <summary>The worst damage.</summary>
    [Unbuilt] public Vector2 MendAim => default;

    /// <summary>Where a repairman stands.</summary>
    [Unbuilt] public float MendStandX(int side, int slot, float jitter) => X;
    [Unbuilt] public void Mend(float dt) { }
}
