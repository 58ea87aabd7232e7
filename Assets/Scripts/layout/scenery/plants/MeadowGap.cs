namespace Tarnwel;

/// <summary>Gaps that the meadow leaves under things.</summary>
public static partial class MeadowGap
{
    [Unbuilt] public static void Note(Entity e) { }
}
