namespace Tarnwel;

/// <summary>Places, groups and filters backdrops in the living world.</summary>
public sealed partial class BackdropForge : Component
{
    [Lasting("ключ запуска")] public static bool On;
}
