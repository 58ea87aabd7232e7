namespace Tarnwel;

/// <summary>Up to three robots at one task, by seat.</summary>
public partial struct Crew(int length)
{
    public const int MAX = 3;

    /// <summary>How many seats there are.</summary>
    public readonly int Length = Math.Clamp(length, 1, MAX);

    /// <summary>The robot in a seat, or none.</summary>
    [Unbuilt] public readonly Robot this[int i] => null;

    /// <summary>How many seats are taken.</summary>
    [Unbuilt] public readonly int Count => 0;
    [Unbuilt] public readonly bool Any => false;

    /// <summary>The first free seat, −1 for none.</summary>
    [Unbuilt] public readonly int Free => -1;
    [Unbuilt] public readonly bool Empty(int i) => true;
    [Unbuilt] public readonly bool Has(Robot r) => false;
    [Unbuilt] public static Crew One(Robot holder) => default;
}
