namespace Tarnwel;

// The arm that is torn off a lying wreck flies away, and comes back when the wreck is repaired.
public partial class Protagonist
{
    /// <summary>Seconds of the arm's way back.</summary>
    const float ARM_LIFT_TIME = 2.4f;

    /// <summary>Pixels by which it rises on its way back.</summary>
    const float ARM_LIFT_ARC = 16;

    /// <summary>Gravity on the flying arm, in pixels per second squared.</summary>
    const float ARM_FALL_G = 320;

    /// <summary>Speed in pixels per second that a sliding arm loses in a second.</summary>
    const float ARM_STOP = 120;

    /// <summary>Numbers of the arm's drawings in which it lies, and in which it is folded up.</summary>
    const int ARM_LYING_FRAME = 8, ARM_FOLDED_FRAME = 15;

    /// <summary>Speeds in pixels per second from which the arm goes on sliding, and from which it bounces.</summary>
    const float ARM_SLIDES = 0.5f, ARM_BOUNCES = 40;

    /// <summary>Speed in pixels per second at which the arm is torn off.</summary>
    static readonly Vector2 ARM_THROW = new(45, 70);

    SpriteRenderer lostArm;

    /// <summary>The arm's speed, the place where it was torn off, and the place where it lies.</summary>
    Vector2 lostArmV, lostArmHome, lostArmRest;

    /// <summary>Share of the arm's way back that is done, from 0 to 1; −1 before.</summary>
    float liftT = -1;

    /// <summary>Place of the arm's shoulder, from the middle of its picture's lower edge.</summary>
    Vector2 ArmShoulder => new(-ARM_MID * Facing, 12);

    void TearArm()
    {
        RemoveArm();
        if (!wreckCrawlArm.Lives() || !wreckCrawlArm.Enabled || !wreckCrawlArm.Sprite.Lives()) return;
        lostArm = new SceneObject("lost_arm", Object.Parent).Add<SpriteRenderer>();
        lostArm.Sprite = ArmPicture(ARM_LYING_FRAME);
        (lostArm.FlipX, lostArm.Material) = (wreckCrawlArm.FlipX, wreckCrawlArm.Material);
        (lostArm.Order, lostArm.Color) = (wreckCrawlArm.Order, wreckCrawlArm.Color);
        lostArm.Object.Position = lostArmHome = lostArmRest = wreckCrawlArm.Object.Position;
        lostArm.Object.Scale = wreckCrawlArm.Object.WorldScale;
        lostArmV = ARM_THROW with { X = ARM_THROW.X * Facing };
        wreckCrawlArm.Enabled = false;
        World.I.Sparks(lostArmHome + new Vector2(0, 6));
        Sfx.At("lying_arm_off", lostArmHome.X);
    }

    void RemoveArm()
    {
        if (lostArm.Lives()) lostArm.Object.Discard();
        lostArm = null;
    }

    /// <summary>Moves a flying arm on by one step; returns false once it lies still.</summary>
    /// <param name="shore">Height at which it lies on land; in a strait it comes to lie deeper.</param>
    static bool FlyArm(ref Vector2 at, ref Vector2 v, float shore, float dt)
    {
        float ground = shore + Water.Floor(at.X);
        if (at.Y <= ground && v.Y <= 0 && Math.Abs(v.X) <= ARM_SLIDES) return false;
        float vx = v.X;
        v.Y -= ARM_FALL_G * dt;
        at.Y += v.Y * dt;
        if (at.Y <= ground)
        {
            at.Y = ground;
            v = Math.Abs(v.Y) > ARM_BOUNCES ? new(0.5f * v.X, -0.3f * v.Y) : new(Maths.Toward(v.X, 0, ARM_STOP * dt), 0);
        }
        at.X += vx * dt;
        return true;
    }

    /// <summary>Returns the place where an arm thrown like this comes to rest.</summary>
    public static Vector2 ArmRest(Vector2 home, Vector2 v)
    {
        const float STEP = 1 / 120f;
        const int STEPS = 1200;
        var at = home;
        for (int i = 0; i < STEPS && FlyArm(ref at, ref v, home.Y, STEP); i++) { }
        return at;
    }

    /// <summary>Lets the torn-off arm come back to the repaired wreck.</summary>
    void CallArm()
    {
        liftT = 0;
        Sfx.At("lying_arm_back", lostArmHome.X);
        Log.Info("Кооп: рука возвращается");
    }

    void ArmTick(float dt)
    {
        if (liftT < 0)
        {
            var at = lostArm.Object.Position;
            FlyArm(ref at, ref lostArmV, lostArmHome.Y, dt);
            lostArm.Object.Position = lostArmRest = at;
            return;
        }
        liftT = Math.Min(liftT + dt / ARM_LIFT_TIME, 1);
        LiftArm();
        if (liftT < 1) return;
        if (burn.Lives()) burn.Snap(lostArmHome + ArmShoulder);
        Stand();
    }

    /// <summary>Lets the arm fold and fly back, shivering. A beam from the hull's shoulder to the arm's pulls it.</summary>
    void LiftArm()
    {
        float s = Ease.Smooth(liftT), arc = Maths.Sin(Maths.PI * s);
        lostArm.Sprite = ArmPicture(ARM_LYING_FRAME + Maths.RoundInt((ARM_FOLDED_FRAME - ARM_LYING_FRAME) * s));
        float up = ARM_LIFT_ARC * arc + 0.8f * arc * Maths.Sin(40 * liftT);
        lostArm.Object.Position = Maths.Lerp(lostArmRest, lostArmHome, s) + new Vector2(0, up);
        if (!burn.Lives()) return;
        burn.Lift(liftT);
        // The beam grows as the arm sets off, and fades shortly before it is back.
        burn.Beam(lostArmHome + ArmShoulder, lostArm.Object.Position + ArmShoulder,
            Maths.Clamp01(6 * liftT) * Maths.Clamp01(12 * (1 - liftT) + 0.2f));
    }
}
