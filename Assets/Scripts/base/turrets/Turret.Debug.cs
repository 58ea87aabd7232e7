namespace Tarnwel;

public partial class Turret
{
    /// <summary>Every turret pays its next tier by itself.</summary>
    [Lasting(Because.TOOL)] public static bool DebugAutoPay;

    /// <summary>A sealed printer comes alive.</summary>
    [Unbuilt] public void Unseal() { }
    [Unbuilt] public void DebugPayTier() { }
    [Unbuilt] public void DebugFinishTier() { }
    [Unbuilt] public void DebugBuildMast() { }

    /// <summary>Builds it and puts an eye on it.</summary>
    [Unbuilt] public void DebugArm() { }
    [Unbuilt] public void DebugTag() { }
    [Unbuilt] public void DebugFire() { }
    [Unbuilt] public string DebugAim() => "";
    [Unbuilt] public string Report() => "";
}
