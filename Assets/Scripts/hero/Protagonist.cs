namespace Tarnwel;

/// <summary>A player's walker.</summary>
public partial class Protagonist : PlayerBody
{
    public const int ORDER_WORLD = 4804;

    public enum Life { Whole, Falling, Crawling, Docking, Rebuilding, Dead }

    public WalkerKind Kind = WalkerKind.Legs;

    public Life Status { get; set; }

    /// <summary>The number of the player's seat, 0 without one.</summary>
    [Unbuilt] public int SeatNo => 0;

    /// <summary>What the player presses.</summary>
    [Unbuilt] public GameInput.Controls Ctl => null;

    public override bool IsWhole => Status == Life.Whole;
    public override bool Machine => IsWhole && !Vacant;

    /// <summary>The fastest that boosting gets.</summary>
    [Unbuilt] public override float TopSpeed => 0;
    [Unbuilt] public float CruiseSpeed => 0;

    /// <summary>The developers' sprint.</summary>
    [Unbuilt] public static float SprintSpeed => 0;

    /// <summary>Where the camera looks while the wreck pulls itself along.</summary>
    [Unbuilt] public float CrawlCamX => 0;
    [Unbuilt] public static float CrawlPace => 0;

    [Unbuilt] public void Init(float x) { }

    /// <summary>Turns the walker into another kind.</summary>
    [Unbuilt] public void SetKind(WalkerKind kind) { }

    [Unbuilt] public HeroSave Capture() => null;
    [Unbuilt] public void Restore(HeroSave s) { }
}
