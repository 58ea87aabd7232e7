namespace Tarnwel;

/// <summary>What can be put on the test ground.</summary>
public static partial class SandboxKit
{
    /// <summary>What a thing is called in Russian.</summary>
    [Unbuilt] public static string NameOf(Component e) => "";
}
