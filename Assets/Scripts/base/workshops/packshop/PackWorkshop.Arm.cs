using System.Collections;

namespace Tarnwel;

// The arm on its sagging rail. It is old: after each move it trembles, creaks and sparks.
public partial class PackWorkshop
{
    /// <summary>Pixels that the cart stays to the left of the claw.</summary>
    const float CART_LAG = 8;

    /// <summary>The rail's height at its ends, how far its middle sags, and the length of each pixel of the sag.</summary>
    const int RAIL_Y = 116, RAIL_SAG = 3, SAG_STEP = 22;

    /// <summary>How often in a second the arm trembles, and how often a joint's flash could fade.</summary>
    const float TREMBLE_RATE = 14, JOINT_FLASH_FADE = 6;

    /// <summary>Where the claw is while it waits, and while it sleeps.</summary>
    static Vector2 Park => new(21, 85);
    static Vector2 Droop => new(25, 73);

    WorkshopArm arm;
    int armBase = ARM_ORDER;
    float cartX = 3;

    /// <summary>Where the claw is, and its trembling around that.</summary>
    Vector2 armAt = Park, shake;
    bool gripped;
    SpriteRenderer carried;

    /// <summary>Seconds left: of the creak, until the next tremble, and until the next sparks.</summary>
    float creakLeft, shakeT, sparkJointT;
    int shakeTick;
    float jointFlash;
    Vector2 jointFlashAt;

    static float RailY(float x) => RAIL_Y - Math.Max(0, RAIL_SAG - (int)(Math.Abs(x - PackWorkshopKit.BeamMid) / SAG_STEP));

    IEnumerator Creak(float mult)
    {
        creakLeft = Cfg.workshopCreak * mult * Dice.Range(0.8f, 1.25f);
        sparkJointT = 0;
        while (creakLeft > 0) yield return null;
    }

    void PaintArm(float dt, int lit, float sleep)
    {
        if (State != Phase.Handing) cartX = Maths.Toward(cartX, armAt.X - CART_LAG, Cfg.workshopArm * dt);
        TickCreak(dt);
        arm.Draw(cartX, RailY(cartX), armAt + shake, gripped, lit, sleep, seen);
        if (jointFlash > 0) P.Glow(Local(jointFlashAt), 5, WORK.WithAlpha(0.5f * jointFlash), armBase + 1);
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
            Spark(Local(jointFlashAt), new(Vary(-30, 30), Vary(0, 40)), life: Vary(0.3f, 0.55f), armBase + 1);
    }
}
