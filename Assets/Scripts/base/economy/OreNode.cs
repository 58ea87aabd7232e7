namespace Tarnwel;

/// <summary>A deposit of iron ore. Once it is dug open, a drone fetches the chunk.</summary>
public sealed partial class OreNode : Entity, IHaul
{
    public enum Phase { Raw, Open, Empty, Grow }

    public const float HALF = 21;
    public const int VARIANTS = 2;

    public Phase State;

    /// <summary>Which of its two looks it has.</summary>
    public int Variant;

    /// <summary>Its digging is paid for.</summary>
    public bool Ordered;

    [Unbuilt] public void Init(float x, int variant) => (X, Variant) = (x, variant);
    [Unbuilt] public bool Diggable => false;
    [Unbuilt] public float DugK => 0;
    public Crew Diggers => Robot.CrewOf(Robot.Claim.Ore, this, 2);

    /// <summary>One digger's frame of work; true once it is open.</summary>
    [Unbuilt] public bool Dig(float dt) => false;
    [Unbuilt] public void PlantBeacon() { }

    /// <summary>Orders its digging without payment.</summary>
    [Unbuilt] public void ForceOrder() { }
    [Unbuilt] public DepositSave Capture() => new();
    [Unbuilt] public void Restore(DepositSave s) { }

    [Unbuilt] public bool HaulReady => false;
    public bool Reserved { get; set; }
    [Unbuilt] public float HaulX => 0;
    [Unbuilt] public Vector2 HaulAt() => default;
    [Unbuilt] public void Hauled() { }
}
