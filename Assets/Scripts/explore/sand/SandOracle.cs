namespace Tarnwel;

/// <summary>An hourglass half buried in the sand that hands out a backpack when its sand has run.</summary>
public sealed partial class SandOracle : Entity
{
    public enum Phase { Asleep, Rising, Awake, Handing, Spent }

    public Phase State { get; set; }

    [Unbuilt] public static float Height => 0;

    [Unbuilt] public void Init(float x) => X = x;

    /// <summary>It woke at this moment of the world's time, and stands at once.</summary>
    [Unbuilt] public void SetAwake(float at) { }
    [Unbuilt] public void SetAsleep() { }

    /// <summary>Awake, its sand run through.</summary>
    [Unbuilt] public void SetReady() { }

    [Unbuilt] public SandOracleSave Capture() => new();
    [Unbuilt] public void Restore(SandOracleSave s) { }
}
