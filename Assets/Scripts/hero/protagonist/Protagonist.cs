namespace Tarnwel;

/// <summary>
/// A player's walker. This file holds what it is and how it is set up; its frame is in Tick, and each thing that it can do
/// in a file of its own.
/// </summary>
public partial class Protagonist : PlayerBody
{
    /// <summary>Sorting order of the first player's walker. ORDER_PACK: that of its backpack until it sits on a picture.</summary>
    public const int ORDER_WORLD = BAND_HERO + L_MAIN;
    const int ORDER_PACK = ORDER_WORLD + 3;

    // Layers of effects within the walker's band of sorting orders. TRAIL: what the jet leaves in the air. BEHIND: sparks and
    // drops behind the machine. FRONT: dust and glow right in front of it. STEAM: steam in front of these.
    const int L_TRAIL = 1, L_BEHIND = 3, L_FRONT = 6, L_STEAM = 7;

    /// <summary>Seed for how the energy's grains lie and sparkle in the backpack.</summary>
    const int PACK_SEED = 7;

    /// <summary>Speed of the developers' sprint, as a multiple of the setting maxSpeed.</summary>
    const float SPRINT_TIMES = 6;

    /// <summary>
    /// Falling: hit without energy, the walker shakes, blows up, and its hull is thrown toward the base. Crawling: the hull drags
    /// itself there, or lies. Docking: the base takes it in. Rebuilding: the base makes a new walker.
    /// Dead: the hull is destroyed, too.
    /// </summary>
    public enum Life { Whole, Falling, Crawling, Docking, Rebuilding, Dead }

    /// <summary>Kind of walker: legs, spider, tracks and so on.</summary>
    public WalkerKind Kind = WalkerKind.Start;

    public Life Status { get; set; }

    Rig rig;

    /// <summary>All settings of the players' walkers: besides the boost, how they break and are rebuilt, the shield.</summary>
    static GameConfig.ProtagonistCfg Boost => GameConfig.I.protagonist;
    static GameConfig.BeamCfg Beam => GameConfig.I.beam;

    /// <summary>Index of the player's seat. It is 0 for a walker that nobody plays, too, as when its player has left.</summary>
    public int SeatNo => Seat.Of(this)?.Index ?? 0;

    /// <summary>The controls of the player; the first player's for a walker that nobody plays.</summary>
    public GameInput.Controls Ctl => (Seat.Of(this) ?? Seat.First).Input;
    public override bool IsWhole => Status == Life.Whole;

    /// <summary>Whether the walker is whole and its pilot hasn't left it on foot; true while he sits in the titan.</summary>
    public override bool Machine => IsWhole && !Vacant;

    /// <summary>Factor on the speed, by the walker's kind and the sand that it is in.</summary>
    float SpeedK => GameConfig.I.gait.SpeedOf(Kind.Id) * sand.SpeedK;

    /// <summary>Highest speed of a boost, in pixels per second.</summary>
    public virtual float TopSpeed => Boost.maxSpeed * SpeedK;

    /// <summary>Speed without a boost, in pixels per second.</summary>
    public float CruiseSpeed => Kind.Move.Cruise * SpeedK;

    /// <summary>Speed of the developers' sprint, in pixels per second.</summary>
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

    /// <summary>
    /// Makes the backpack: the smallest, unless a launch key asks for another. It stays out of sight until it is first put onto
    /// the walker's picture.
    /// </summary>
    void MakePack()
    {
        var shapes = PackShape.Tests;
        pack = new(Object, shapes[Math.Clamp(startPack, 0, shapes.Length - 1)], ORDER_PACK, PACK_SEED);
        pack.Transform.Active = false;
        packSaddle = Object.GetOrAdd<PackSaddle>();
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
