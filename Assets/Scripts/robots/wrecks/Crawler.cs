namespace Tarnwel;

/// <summary>A broken gunner that crawls home.</summary>
public partial class Crawler : Entity
{
    [Party] public static readonly List<Crawler> All = [];

    public static readonly Color ALIVE = new(0.86f, 0.86f, 0.9f);

    /// <summary>The robot that it was.</summary>
    public RobotSave Who { get; private set; }
    public int Facing { get; private set; } = 1;

    /// <summary>The warlord in whose squad it was, and its rank there; −1 for none.</summary>
    public Warlord Lord;
    public int LordRank = -1;

    /// <summary>It hasn't been raised yet.</summary>
    [Unbuilt] public bool Saveable => false;

    [Unbuilt] public void Init(float x, RobotSave robot, RobotParts.Weapon weapon, string bodySheet) { }
    [Unbuilt] public void Drop(float fromY) { }

    /// <summary>Bursts apart, because the robot stands up.</summary>
    [Unbuilt] public void Crumble() { }

    /// <summary>The time left to rescue it begins anew.</summary>
    [Unbuilt] public void FreshDay() { }

    [Unbuilt] public CrawlerSave Capture() => null;
    [Unbuilt] public void Resume(CrawlerSave s) { }

    /// <summary>Seconds until it is lost.</summary>
    [Unbuilt] public float InspectLeft => 0;
    [Unbuilt] public string InspectWhere => "";
    [Unbuilt] public string InspectWeapon => "";

    public override bool Roams => true;
    [Unbuilt] public override bool HasAntenna() => false;
    [Unbuilt] public override Vector2 AntennaFoot() => default;
    [Unbuilt] public override float AntennaLen() => 0;
    [Unbuilt] public override bool CanAccept() => false;
    [Unbuilt] public override float Charge(float amount) => 0;
    [Unbuilt] public override float Owed => 0;
}
