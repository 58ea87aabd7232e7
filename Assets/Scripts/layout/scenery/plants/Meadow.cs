namespace Tarnwel;

/// <summary>The grass that spreads from the tree. It burns, and grows again.</summary>
public sealed partial class Meadow
{
    /// <summary>As wide as it gets on a test stand.</summary>
    [Unbuilt] public static float StandFull => 0;
    [Unbuilt] public static Meadow ForStand() => new();

    /// <summary>How far it wants to reach on each side.</summary>
    public float Width;

    [Unbuilt] public void Tick(World w, float dt) { }
    [Unbuilt] public void StandTick(World w, float dt, float k) { }
    [Unbuilt] public void StandSet(float width) { }

    /// <summary>Fills it at once; false when the tree allows none.</summary>
    [Unbuilt] public bool BenchFill(World w) => false;

    /// <summary>A stretch without grass.</summary>
    [Unbuilt] public static (float lo, float hi) Hole(float lo, float hi) => (Math.Min(lo, hi), Math.Max(lo, hi));
    [Unbuilt] public static void Unhole((float lo, float hi) hole) { }

    [Unbuilt] public LawnSave Capture() => new();
    [Unbuilt] public void Restore(LawnSave s) { }
}
