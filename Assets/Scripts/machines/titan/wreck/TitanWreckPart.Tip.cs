namespace Tarnwel;

// How a part of the wreck turns over at the shaft's edge and falls out of sight.
public partial class TitanWreckPart
{
    /// <summary>Radians per second at which the part begins to turn.</summary>
    const float TIP_SPIN = 0.6f;

    /// <summary>Radians at which the part goes over the edge, and the most that it turns.</summary>
    const float TIP_OVER = 0.45f, TIP_MOST = 2.6f;

    /// <summary>Radians per second squared by which the part turns faster.</summary>
    const float TIP_QUICKENS = 5;

    /// <summary>What each pixel beyond the shaft's edge adds to TIP_QUICKENS.</summary>
    const float TIP_LEVER = 0.08f;

    /// <summary>Pixels per second towards the shaft's middle: the least before the part goes over, and after that.</summary>
    const float TIP_CREEP = 6, FALL_DRIFT = 22;

    /// <summary>Pixels per second squared at which the part falls.</summary>
    const float FALL_GRAVITY = 320;

    /// <summary>Pixels that the part falls, besides its height and half its width, until it is gone.</summary>
    const float GONE_BELOW = 30;

    /// <summary>The shaft into which the part falls.</summary>
    TitanShaft into;

    /// <summary>
    /// edgeX: the shaft's edge. ang, angV: angle in radians and its speed. fallY, fallV: height above the ground in pixels and its
    /// speed, both negative in the fall.
    /// </summary>
    float edgeX, ang, angV, fallY, fallV;

    /// <summary>Direction from the edge into the shaft, −1 or 1.</summary>
    int tipDir;

    /// <summary>True while the part tips over the shaft's edge and falls in. One that was thrown through the air is Flying.</summary>
    public bool Falling { get; private set; }

    /// <summary>Tips the part in if it lies over a shaft that takes parts; returns whether it did.</summary>
    public bool InMouth()
    {
        if (TitanShaft.I.Alive() is not { Accepts: true } shaft || Math.Abs(X - shaft.X) >= TitanShaft.MOUTH_HALF) return false;
        Tip(shaft.X + Maths.Side(X - shaft.X) * TitanShaft.MOUTH_HALF, shaft);
        return true;
    }

    /// <summary>Begins to tip the part over the shaft's edge. Robots that haul it let go.</summary>
    /// <param name="edge">World x of that edge.</param>
    public void Tip(float edge, TitanShaft shaft)
    {
        while (Robot.HolderOf(Robot.Claim.Haul, this).Alive() is { } robot) robot.DropHaul();
        (into, Ordered, Falling) = (shaft, false, true);
        (edgeX, ang, angV, fallY, fallV, tipDir) = (edge, 0, TIP_SPIN, 0, 0, edge <= shaft.X ? 1 : -1);
        Say("переваливается в шахту");
        Sfx.At("titan_tip", edge);
        shaft.FallStarted();
    }

    void Fall(float dt)
    {
        angV += (Math.Abs(X - edgeX) * TIP_LEVER + TIP_QUICKENS) * dt;
        ang = Math.Min(ang + angV * dt, TIP_MOST);
        bool over = ang > TIP_OVER;
        if (over)
        {
            fallV -= FALL_GRAVITY * dt;
            fallY += fallV * dt;
        }
        X += (over ? FALL_DRIFT : Math.Max(Math.Abs(Vx), TIP_CREEP)) * tipDir * dt;

        // The picture turns about the shaft's edge, not about its own foot.
        float turn = -tipDir * ang, lever = X - edgeX;
        Spr.Object.LocalAngle = turn / Maths.TO_RADIANS;
        Spr.Object.LocalPosition = Maths.Direction(turn) * lever + new Vector2(-lever, fallY);
        TickClods(dt);
        if (fallY >= -(Height + Half + GONE_BELOW)) return;

        // The part leaves the list at once, so that a save in this very frame doesn't count it twice.
        All.Remove(this);
        into.Alive()?.TakePart(Object.Name);
        Object.Discard();
    }
}
