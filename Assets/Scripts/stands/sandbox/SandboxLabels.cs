namespace Tarnwel;

/// <summary>Names over the things on the test ground.</summary>
public sealed partial class SandboxLabels : Component
{
    [Unbuilt] public void Init(Sandbox sandbox) { }
}
