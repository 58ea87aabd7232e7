namespace Tarnwel;

/// <summary>The test ground's buttons.</summary>
public sealed partial class SandboxPanel : Component
{
    [Unbuilt] public void Init(Sandbox sandbox) { }
}
