namespace Tarnwel;

// For test stands and benchmarks.
public partial class Warlord
{
    /// <summary>Not a number without a target.</summary>
    [Unbuilt] public float SiegeTargetX => float.NaN;
    [Unbuilt] public void DebugPlace(float x) { }
    [Unbuilt] public void DebugMuster() { }

    /// <summary>Goes to and fro.</summary>
    /// <param name="swap">Walks one way and runs the other.</param>
    [Unbuilt] public void DebugTreadmill(bool run, bool swap) { }
    [Unbuilt] public void BenchEscort(float x) { }
}
