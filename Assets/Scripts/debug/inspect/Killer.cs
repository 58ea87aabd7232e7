namespace Tarnwel;

/// <summary>Kills what is clicked.</summary>
public static partial class Killer
{
    [Unbuilt] public static void Tick(Camera cam, World w) { }
}
