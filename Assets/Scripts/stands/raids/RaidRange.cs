namespace Tarnwel;

/// <summary>The test stand for night raids: plays any night, against the walls or the bare base.</summary>
public sealed partial class RaidRange : Component
{
    public static RaidRange I;

    /// <summary>The run is for this stand.</summary>
    [Lasting(Because.LAUNCH_KEY)] public static bool On;

    /// <summary>Armed: the clock waits until the raid is played.</summary>
    [Unbuilt] public static bool Holds => false;

    /// <summary>The stand is open and plays as if for two players.</summary>
    [Unbuilt] public static bool Pair => false;

    /// <summary>Creatures come only from this side.</summary>
    [Unbuilt] public static int ActiveSide => -1;

    /// <summary>The launch key names this stand.</summary>
    [Unbuilt] public static bool Named(string name) => false;
    [Unbuilt] public static bool InArgs() => false;

    /// <summary>Builds the stand when the run is for it.</summary>
    [Unbuilt] public static void Begin(World w) { }
    [Unbuilt] public void Tick(Camera cam) { }

    /// <summary>A creature came out.</summary>
    [Unbuilt] public void Born(RaidPlan.Exit x, Enemy e) { }
}
