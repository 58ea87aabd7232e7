using static Tarnwel.PetFlameData;

namespace Tarnwel;

/// <summary>
/// A little pet dragon on two jets. It sets one creature alight, and then coughs smoke until it has its breath back.
/// </summary>
[NotSaved("питомец: дом, плату и хозяина пишет зал питомцев (PetHall.Capture)")]
public sealed partial class PetFlame : Pet
{
    /// <summary>Pixels by which the pet is drawn ahead of its place.</summary>
    public const float BODY_SHIFT = 5;

    /// <summary>Distances that the pet keeps from its target, sideways and upwards, as shares of its flame's reach.</summary>
    const float STAND_K = 0.6f, RISE_K = 0.35f;

    /// <summary>Heights in pixels between which the pet hovers at work.</summary>
    const float HOVER_MIN = 2, HOVER_MAX = 150;

    /// <summary>Pixels beside the pet within which it doesn't turn to a creature.</summary>
    const float BELOW_IT = 4;

    /// <summary>Pixels per second for each pixel that the pet is from its post.</summary>
    const float PULL = 5;

    readonly PetDrift drift = new(feel: new());
    Flamethrower fire;
    Enemy target;

    /// <summary>Seconds until the pet can fire again.</summary>
    float cool;

    public override string Key => "flame";
    protected override float RunSpeed => Cfg.flameRun;
    protected override float WalkSpeed => Cfg.flameWalk;
    protected override float KeepGap => Cfg.keepGap + Cfg.flameBack;
    protected override float SeekEvery => 1f / 3;
    protected override bool SeekOnMove => true;
    protected override float TaskSpeed => RunSpeed;
    protected override float TaskReach => Cfg.flameReach;
    protected override Vector2 Bob => drift.Offset;

    /// <summary>Always true: the way to its post is already part of the pet's work.</summary>
    protected override bool AtTask(float d) => true;

    public static PetFlame Spawn(World w, float x, int seat)
    {
        var pet = Make<PetFlame>(w);
        pet.Init(x, seat);
        return pet;
    }

    void Init(float x, int seat)
    {
        Setup(x, seat, new()
        {
            Idle = Tex.Frames("pet_flame_idle"), BodyShift = BODY_SHIFT, Hover = Cfg.flameHover,
            Breath = Tex.Frames("pet_flame_breath"), BreathFps = 10,
            Walk = Tex.Frames("pet_flame_walk"), WalkFrames = 8, WalkFps = 12,
            Run = Tex.Frames("pet_flame_run"), RunFrames = 16, RunFps = 20,
            Work = Tex.Frames("pet_flame_aim"),
            Joy = Tex.Frames("pet_flame_joy"), JoyFps = 16, JoySound = "pet_flame_joy",
            Fidget = [Tex.Frames("pet_flame_sneeze"), Tex.Frames("pet_flame_ring")],
            FidgetFps = [12, 10], FidgetSound = ["pet_flame_sneeze", "pet_flame_ring"],
        });
        MakeJets();
        fire = Flamethrower.Create(Object, ORDER_SHOT, Flamethrower.Profile.Pet());
        MakeCough();
    }

    static bool CanAimAt(Enemy e) => e.Lives() && e.Hp > 0 && e.Targetable;
    static bool Burnable(Enemy e) => CanAimAt(e) && !e.OnFire;

    protected override bool FindTask(World w, float ownerX, float radius, out float stand, out int lookTo)
    {
        (target, stand, lookTo) = (null, X, face);
        foreach (var e in w.Enemies)
            if (Burnable(e) && Math.Abs(e.X - ownerX) <= radius && (target == null || Math.Abs(e.X - X) < Math.Abs(target.X - X)))
                target = e;
        if (target == null) return false;
        lookTo = Maths.Side(target.AimPoint.X - X);
        (stand, doneT) = (PostFor(lookTo), 0);
        return true;
    }

    /// <summary>World x from which the pet, looking to this side, sets its target alight.</summary>
    float PostFor(int lookTo) => target.AimPoint.X - STAND_K * Cfg.flameReach * lookTo;

    protected override float WorkPace()
    {
        if (!target.Lives()) return 0;
        float ahead = target.AimPoint.X - X;
        if (Math.Abs(ahead) > BELOW_IT) taskFace = Maths.Side(ahead);
        return Math.Clamp(PULL * (PostFor(taskFace) - X), -RunSpeed, RunSpeed);
    }

    // From its post the pet aims some 30 degrees downwards. That is the pose a third of the way from level to straight down.
    protected override float HoverWant => State == Mode.Work && target.Lives()
        ? Math.Clamp(target.AimPoint.Y + RISE_K * Cfg.flameReach - MUZZLE[MUZZLE.Length / 3].Y, HOVER_MIN, HOVER_MAX)
        : Cfg.flameHover;

    /// <summary>The facing that the pet wants: towards the nearest creature while it can't fire yet, else 0 for any.</summary>
    protected override int LookAt
    {
        get
        {
            if (cool <= 0) return 0;
            var (nearest, side) = (Cfg.taskRadius, 0);
            foreach (var e in World.I.Enemies)
            {
                if (!CanAimAt(e)) continue;
                float ahead = e.AimPoint.X - X;
                if (Math.Abs(ahead) < nearest) (nearest, side) = (Math.Abs(ahead), Maths.Side(ahead));
            }
            return nearest < BELOW_IT ? face : side;
        }
    }

    protected override void After(float dt)
    {
        cool = Math.Max(cool - dt, 0);
        if (State != Mode.Work) aimK = Maths.Toward(aimK, 0, AIM_BACK * dt);
        if (Visible) Levitate(dt);
        RunJets(dt);
        RunFlame(dt);
        Cough(dt, Visible);
    }
}
