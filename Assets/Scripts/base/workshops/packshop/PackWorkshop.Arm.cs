using System.Collections;

namespace Tarnwel;

// The arm, which hangs from a cart on a sagging rail. The arm is old: after its moves it trembles, creaks and sparks.
// Places are in pixels: to the right of the workshop's middle, and above the ground.
public partial class PackWorkshop
{
    /// <summary>Pixels by which the cart hangs to the left of the claw.</summary>
    const float CART_LAG = 8;

    /// <summary>Pixels: the rail's height at its ends, and how far its middle sags.</summary>
    const int RAIL_Y = 116, RAIL_SAG = 3;

    /// <summary>Pixels along the rail in which it rises by one, from its middle to each side.</summary>
    const int SAG_STEP = 22;

    /// <summary>Times per second that a creaking arm trembles.</summary>
    const float TREMBLE_RATE = 14;

    /// <summary>A joint's flash dies away in 1 / JOINT_FLASH_FADE seconds.</summary>
    const float JOINT_FLASH_FADE = 6;

    /// <summary>Place of the claw while the arm has nothing to do.</summary>
    static Vector2 Park => new(21, 85);

    /// <summary>Place of the claw while the workshop sleeps.</summary>
    static Vector2 Droop => new(25, 73);

    WorkshopArm arm;

    /// <summary>Sorting order of the arm now; see TitanLayer.</summary>
    int armBase = ARM_ORDER;

    /// <summary>Place of the cart on the rail.</summary>
    float cartX = 3;

    /// <summary>Place of the claw, and the tremble that is added to it.</summary>
    Vector2 armAt = Park, shake;

    /// <summary>Whether the claw is closed.</summary>
    bool gripped;

    /// <summary>What hangs from the claw; null for nothing.</summary>
    SpriteRenderer carried;

    /// <summary>Seconds for which the arm still creaks.</summary>
    float creakLeft;

    /// <summary>Seconds until a creaking arm next trembles, and until a joint next sparks.</summary>
    float shakeT, sparkJointT;

    /// <summary>Counts the trembles, which sway the arm to and fro.</summary>
    int shakeTick;

    /// <summary>Light of a joint that has sparked, from 0 to 1, and its place.</summary>
    float jointFlash;
    Vector2 jointFlashAt;

    /// <summary>Height of the rail at x.</summary>
    static float RailY(float x) => RAIL_Y - Math.Max(0, RAIL_SAG - (int)(Math.Abs(x - PackWorkshopKit.BeamMid) / SAG_STEP));

    /// <summary>Lets the arm creak, "mult" times as long as usual, and waits for the end of that.</summary>
    IEnumerator Creak(float mult)
    {
        creakLeft = Cfg.workshopCreak * mult * Dice.Range(0.8f, 1.25f);
        sparkJointT = 0;
        while (creakLeft > 0) yield return null;
    }

    /// <param name="lit">How many of the arm's lamps are on.</param>
    /// <param name="sleep">How far the arm is asleep, from 0 to 1: grey and dark.</param>
    void PaintArm(float dt, int lit, float sleep)
    {
        // While a backpack is handed out, MoveArm also moves the cart.
        if (State != Phase.Handing) cartX = Maths.Toward(cartX, armAt.X - CART_LAG, Cfg.workshopArm * dt);
        TickCreak(dt);
        arm.Draw(cartX, RailY(cartX), armAt + shake, gripped, lit, sleep, seen);
        if (jointFlash > 0) P.Glow(ToWorld(jointFlashAt), 5, WORK.WithAlpha(0.5f * jointFlash), armBase + 1);
        jointFlash = Math.Max(0, jointFlash - JOINT_FLASH_FADE * dt);
        if (carried == null) return;
        var size = carried.Sprite.Rect.Size;
        carried.Object.LocalPosition = Maths.Round(WorkshopArm.Carry(armAt + shake) - new Vector2(size.X / 2, size.Y));
    }

    void TickCreak(float dt)
    {
        if (creakLeft > 0)
        {
            Sfx.Hold(this, "workshop_arm_creak", X + armAt.X);
            creakLeft -= dt;
            if ((shakeT -= dt) <= 0) Tremble();
            if ((sparkJointT -= dt) <= 0) SparkJoint();
        }
        if (creakLeft <= 0) shake = default;
    }

    void Tremble()
    {
        shakeT = 1 / TREMBLE_RATE;
        int sway = (++shakeTick % 4) switch { 1 => 1, 3 => -1, _ => 0 };
        shake = new(SharedRandom.Chance(0.25f) ? 0 : sway, SharedRandom.Chance(0.35f) ? -1 : 0);
    }

    void SparkJoint()
    {
        sparkJointT = Vary(0.12f, 0.35f);
        jointFlash = 1;
        jointFlashAt = SharedRandom.Value switch { < 0.6f => arm.Elbow, < 0.85f => arm.Wrist, _ => arm.Shoulder };
        for (int left = SharedRandom.Range(3, 6); left > 0; left--)
            Spark(ToWorld(jointFlashAt), new(Vary(-30, 30), Vary(0, 40)), life: Vary(0.3f, 0.55f), armBase + 1);
    }
}
