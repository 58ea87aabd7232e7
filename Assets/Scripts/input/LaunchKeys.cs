namespace Tarnwel;

/// <summary>The keys this run was started with.</summary>
public static partial class LaunchKeys
{
    /// <summary>The command line; on phones also what the last run left for this one.</summary>
    [Unbuilt] public static IReadOnlyList<string> All => [];
    [Unbuilt] public static bool Has(string key) => false;

    /// <summary>Leaves a key for the next start.</summary>
    [Unbuilt] public static void Next(string key) { }
}
