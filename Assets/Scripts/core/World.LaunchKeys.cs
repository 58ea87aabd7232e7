namespace Tarnwel;

public sealed partial class World
{
    /// <summary>Somebody started this run with keys, so it isn't a player's.</summary>
    public static bool LaunchKeys => Array.Exists(App.Args, static key => key.StartsWith("--"));

    [Unbuilt] void ReadLaunchKeys() { }
}
