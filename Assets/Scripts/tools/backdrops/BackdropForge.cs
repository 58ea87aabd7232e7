namespace Tarnwel;

/// <summary>Places, groups and filters backdrops in the living world.</summary>
public sealed partial class BackdropForge : Component
{
    public static BackdropForge I;

    /// <summary>The run is for designing backdrops: no creatures come, no birds fly.</summary>
    [Lasting(Because.LAUNCH_KEY)] public static bool On;

    /// <summary>The world's own scenery shows behind the designer's.</summary>
    [Lasting(Because.TOOL)] public static bool WorldScenery;

    /// <summary>The view follows the walker.</summary>
    [Unbuilt] public static bool Walking => false;

    /// <summary>The arrows move what is selected, so the game must not have them.</summary>
    [Unbuilt] public static bool HoldsArrows => false;

    /// <summary>The launch key names this designer.</summary>
    [Unbuilt] public static bool Named(string name) => false;

    /// <summary>Builds the designer when the run is for it.</summary>
    [Unbuilt] public static void Begin(World w) { }
    [Unbuilt] public void Tick(Camera cam) { }
    [Unbuilt] public void ToggleWorldScenery() { }
}
