namespace Tarnwel;

/// <summary>
/// One of the salt den's three claws. It creeps under the sand to the prey that the den points out, threatens there, and bursts
/// up. It can be shot only while it stands above the ground.
/// </summary>
public sealed partial class SaltClaw : Enemy
{
    /// <summary>
    /// Out: it creeps to its prey and lurks below. Rise, Stand, Sink: it strikes and goes under again. Back: it withdraws
    /// halfway, to lie in a Coil for a while. Home: without prey it returns into the den, to Rest.
    /// </summary>
    public enum Act { Rest, Out, Rise, Stand, Sink, Back, Coil, Home, Dead }

    /// <summary>Sorting orders of the layers, within the claw's own.</summary>
    const int LAYER_ARM = 4, LAYER_SAND = 5, LAYER_SPRAY = 8;

    /// <summary>Height of the claw's tip in pixels: HEIGHT while it stands, AIM_TOP while it lurks under the sand.</summary>
    const float HEIGHT = 44, AIM_TOP = -11;

    /// <summary>Seconds in which the claw shoots up, and in which it then settles.</summary>
    const float RISE_TIME = 0.22f, SETTLE_TIME = 0.25f;

    /// <summary>Shares of the rise after which the claw can be shot, and after which it strikes.</summary>
    const float BARE_AT = 0.4f, STRIKE_AT = 0.45f;

    /// <summary>Share of the sinking after which the claw can't be shot any more.</summary>
    const float BARE_UNTIL = 0.6f;

    /// <summary>Minimum seconds of sinking, of pulling back and of coiling, whatever the settings say.</summary>
    const float LEAST_TIME = 0.1f;

    SaltRock rock;
    SaltArm arm;
    Act act;

    /// <summary>Seconds since the act began.</summary>
    float T;

    /// <summary>Number that gives each claw its own phase in all that wobbles.</summary>
    float seed;

    /// <summary>Place of the tip: pixels behind the den's front edge (below 0: in front of it), and above the ground.</summary>
    float tx, top = AIM_TOP;

    /// <summary>Pixels of the arm that have come out of its root.</summary>
    float s;

    /// <summary>Number of the claw in the den, from 0.</summary>
    public int Index { get; private set; }
    public Act Doing => act;
    public bool Alive => act != Act.Dead;

    /// <summary>Whether the claw strikes, or still withdraws from a strike. The den begins no other strike meanwhile.</summary>
    public bool InStrike => act is Act.Rise or Act.Stand or Act.Sink or Act.Back;

    static GameConfig.BossCfg B => GameConfig.I.bosses;

    public override float HpFor() => Math.Max(B.saltClawHp * Bench.BossHp, 1);
    public override float WalkSpeed => B.saltClawCrawl;
    public override float HitDamage => B.saltClawDamage;
    public override float Theft => B.saltClawTheft;
    public override float AimHeight => Math.Max(0.55f * top, 4);

    public override bool Targetable => act switch
    {
        Act.Rise => T >= BARE_AT * RISE_TIME,
        Act.Sink => T < BARE_UNTIL * B.saltClawSink,
        _ => act == Act.Stand,
    };

    public override bool HuntsRobots => false;
    public override bool BeamInFront => true;

    /// <summary>True: the boss whose limb this is saves it, and not the world.</summary>
    public override bool OwnerSaves => true;
    public override bool StompProof => true;
    public override bool Spellbound => false;
    public override bool FearsSun => false;
    public override string DeathSound => "";
    public override void Dawn() { }

    /// <summary>Does nothing: the claw is rooted in the den, and would count as killed if it left.</summary>
    public override void Flee() { }

    protected override bool BitesDome => false;
    protected override bool BitesTitan => false;
    protected override bool BrushesTree => false;
    protected override bool LeapsToStrike => false;
    protected override float Front => 6;
    protected override float MeasureWidth() => 12;

    /// <summary>Lets the claw go on as ever while an aurora holds other creatures.</summary>
    protected override void Awed(float dt, World w, float was) => Think(dt, w);
    protected override void Build() => TakeBand(BAND_ENEMY, ENEMY_SLOTS);

    /// <param name="leftSide">Whether the den stands at the left end of the map.</param>
    public void Setup(SaltRock owner, int index, bool leftSide)
    {
        (rock, Index, seed, tx) = (owner, index, index * 5.9f + 7.3f, SaltArm.Roots[index].X);
        X = rock.ToWorld(tx);

        // The claw itself isn't seen, only its arm.
        MakeSprite(Tex.Frames("salt_claw_" + (leftSide ? "l" : "r")), Band + LAYER_ARM).Enabled = false;
        arm = new(rock.Object, leftSide, index, Band + LAYER_ARM);
    }

    protected override void OnGone()
    {
        base.OnGone();
        arm?.Destroy();
    }
}
