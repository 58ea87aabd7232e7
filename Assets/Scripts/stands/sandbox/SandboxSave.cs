namespace Tarnwel;

/// <summary>The test ground's own saved slot.</summary>
public static partial class SandboxSave
{
    [Unbuilt] public static bool Exists => false;
}
