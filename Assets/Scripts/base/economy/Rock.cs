namespace Tarnwel;

/// <summary>A crystal rock full of energy.</summary>
public sealed partial class Rock : Entity
{
    public enum Phase { Raw, Opening, Open, Spent, Growing }

    public const float HALF = 25;

    public Phase State;

    /// <summary>The vein near the base that a new player finds first.</summary>
    public bool Starter;

    /// <summary>Its digging is paid for.</summary>
    public bool Ordered;

    /// <summary>Grams left in the crystal.</summary>
    public float ChargeLeft;

    [Unbuilt] public void Init(float x) => X = x;

    /// <summary>Unless it is buried, it starts open and full.</summary>
    [Unbuilt] public void MakeStarter(bool buried) => Starter = true;
    [Unbuilt] public bool Diggable => false;
    [Unbuilt] public float DugK => 0;
    public Crew Diggers => Robot.CrewOf(Robot.Claim.Rock, this, 2);

    /// <summary>One digger's frame of work; true once it is open.</summary>
    [Unbuilt] public bool Dig(float dt) => false;
    [Unbuilt] public void PlantBeacon() { }

    /// <summary>Orders its digging without payment.</summary>
    [Unbuilt] public void ForceOrder() { }
    [Unbuilt] public DepositSave Capture() => new();
    [Unbuilt] public void Restore(DepositSave s) { }
}
