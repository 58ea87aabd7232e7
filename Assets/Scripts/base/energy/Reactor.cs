namespace Tarnwel;

/// <summary>The power bank: what it is given by day is more by the next morning.</summary>
public sealed partial class Reactor : Entity
{
    public float InGrams, OutGrams;

    /// <summary>From nightfall to daybreak.</summary>
    public bool Reacting;

    /// <summary>The ends that beams go to.</summary>
    [Unbuilt] public ReactorPort In { get; private set; }
    [Unbuilt] public ReactorPort Out { get; private set; }
    [Unbuilt] public static float InCap => 0;
    [Unbuilt] public static float OutCap => 0;

    [Unbuilt] public void Init(float x) => X = x;
    [Unbuilt] public ReactorSave Capture() => new();
    [Unbuilt] public void Restore(ReactorSave s) { }

    /// <summary>The foot of the giving or the taking mast, seen from the middle.</summary>
    [Unbuilt] public Vector2 MastFoot(bool giving) => default;

    /// <summary>Repairs it and fills it to one gram below the top.</summary>
    [Unbuilt] public void ReadyDeposit() { }
    [Unbuilt] public void DebugDemo(float input) { }
}
