namespace Tarnwel;

/// <summary>Mounds of earth beside the first landing, which hold the hero for a while.</summary>
[NotSaved("холмы интро: стоят ли они, пишет запись ракеты")]
public sealed partial class IntroMounds : Component
{
    [Unbuilt] public static void Stand(World w) { }

    /// <summary>Hidden until the pod has come down.</summary>
    [Unbuilt] public static void Prepare(World w) { }
    [Unbuilt] public static void Rise(World w) { }
}
