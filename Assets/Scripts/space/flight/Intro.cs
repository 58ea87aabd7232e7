namespace Tarnwel;

/// <summary>A new party begins: the hero falls from space.</summary>
[NotSaved("интро: идёт один раз, пока капсула падает")]
public sealed partial class Intro : Component
{
    [Unbuilt] public static void Begin(World w) { }

    /// <summary>Ends it at once.</summary>
    [Unbuilt] public static void Drop(World w) { }
}
