namespace Tarnwel;

/// <summary>What a view shows of the street while somebody is inside.</summary>
public static partial class Secrets
{
    /// <summary>How dark the street is in this view, 0 to 1.</summary>
    [Unbuilt] public static float ViewDim(int view) => 0;

    /// <summary>The layer for what belongs to the street; hidden when no view shows it.</summary>
    [Unbuilt]
    public static int StreetFront(out bool hidden)
    {
        hidden = false;
        return 0;
    }

    /// <summary>The layer for the lights of a seat that stands outside while the other one is in a room.</summary>
    [Unbuilt] public static int OutsideLayer(int seat) => 0;

    /// <summary>Until it is disposed, effects are drawn for a body inside a room, at its order.</summary>
    [Unbuilt] public static FxScope Fx(PlayerBody body, int seat, int order) => default;

    public readonly partial struct FxScope : IDisposable
    {
        [Unbuilt] public void Dispose() { }
    }
}
