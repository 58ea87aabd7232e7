namespace Tarnwel;

/// <summary>A heap of iron. Miners dig at it until it bursts into chunks.</summary>
public sealed partial class IronPile : Entity, MinerSalvo.ITarget
{
    /// <summary>One grows again where it was, the other is blown together by the wind.</summary>
    public enum Kind { Renew, Wind }

    public const float HALF = 43;
    public const int CHUNKS = 3;

    [Party] public static readonly List<IronPile> All = [];

    public Kind Variety;

    /// <summary>Its digging is paid for.</summary>
    public bool Ordered;

    [Unbuilt]
    public void Init(float x, Kind kind)
    {
        (X, Variety) = (x, kind);
        All.Add(this);
    }

    [Unbuilt] public bool Renews => Variety == Kind.Renew;
    [Unbuilt] public bool Diggable => false;

    /// <summary>How far it is dug, 0 to 1.</summary>
    [Unbuilt] public float DugK => 0;
    [Unbuilt] public bool Tagged => false;
    [Unbuilt] public bool BeingWorked => false;
    public Crew Diggers => Robot.CrewOf(Robot.Claim.Pile, this, 2);

    /// <summary>One miner's frame of work; true once it has burst.</summary>
    [Unbuilt] public bool Dig(float dt) => false;
    [Unbuilt] public void Burst() { }
    [Unbuilt] public void PlantBeacon() { }

    /// <summary>Orders its digging without payment.</summary>
    [Unbuilt] public void ForceOrder() { }

    /// <summary>Goes into the save.</summary>
    [Unbuilt] public bool Lasting => false;
    [Unbuilt] public IronPileSave Capture() => new();
    [Unbuilt] public void Restore(IronPileSave s) { }
    [Unbuilt] public static string Report(float heroX) => "";

    /// <summary>Where the next rocket sticks.</summary>
    [Unbuilt] public Vector2 SalvoHit() => default;
    [Unbuilt] public Color SalvoDust => default;
    [Unbuilt] public Color[] SalvoClods => [];
    [Unbuilt] public bool SalvoBlast(Vector2 at) => false;
}
