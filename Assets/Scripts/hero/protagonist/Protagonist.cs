namespace Tarnwel;

/// <summary>
/// A player's walker. This file holds what it is and how it is set up; its frame is in Tick, and each thing that it can do
/// in a file of its own.
/// </summary>
public partial class Protagonist : PlayerBody
{
    public const int ORDER_WORLD = 4804;
    const int ORDER_PACK = 4807;
    const int PACK_SEED = 7;
    const float SPRINT_TIMES = 6;

    public enum Life { Whole, Falling, Crawling, Docking, Rebuilding, Dead }

    /// <summary>Kind of walker: legs, spider, tracks and so on.</summary>
    public WalkerKind Kind = WalkerKind.Start;

    public Life Status { get; set; }

    Rig rig;

    static GameConfig.ProtagonistCfg Boost => GameConfig.I.protagonist;
    static GameConfig.BeamCfg Beam => GameConfig.I.beam;

    /// <summary>Index of the player's seat, 0 without one.</summary>
    public int SeatNo => Seat.Of(this)?.Index ?? 0;

    /// <summary>The controls of the player.</summary>
    public GameInput.Controls Ctl => (Seat.Of(this) ?? Seat.First).Input;
    public override bool IsWhole => Status == Life.Whole;
    public override bool Machine => IsWhole && !Vacant;

    /// <summary>Factor on the speed, by the walker's kind and the sand that it is in.</summary>
    float SpeedK => GameConfig.I.gait.SpeedOf(Kind.Id) * sand.SpeedK;

    /// <summary>Highest speed of a boost.</summary>
    public override float TopSpeed => Boost.maxSpeed * SpeedK;
    public float CruiseSpeed => Kind.Move.Cruise * SpeedK;

    /// <summary>Speed of the developers' sprint.</summary>
    public static float SprintSpeed => Boost.maxSpeed * SPRINT_TIMES;


    public void Init(float x)
    {
        ReadArgs();
        X = x;
        Energy = Beam.startEnergy;
        rig = new(Object, World.LitMaterial, ORDER_WORLD);
        MakePack();
        SetBand(BAND_HERO);
        Dress();
        MakeLamps();
        SetupAntenna();
        if (!boostTest || Mannequin) return;
        new SceneObject("BoostTest", World.I.Object).Add<BoostTest>().Init(this);
    }

    /// <summary>Makes the backpack, which stays out of sight until it is first put onto the walker's picture.</summary>
    void MakePack()
    {
        var shapes = PackShape.Tests;
        if (shapes.Length > 0) pack = new(Object, shapes[Math.Clamp(startPack, 0, shapes.Length - 1)], ORDER_PACK, PACK_SEED);
        if (pack?.Transform is { } picture) picture.Active = false;
        packSaddle = Object.Need<PackSaddle>();
        packSaddle.Owner = this;
        packSaddle.Late = LatePack;
    }

    public override void SetBand(int band)
    {
        base.SetBand(band);
        rig.SetOrder(band + L_MAIN);
        SetWreckOrder(band);
    }
}
