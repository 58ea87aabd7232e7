namespace Tarnwel;

// At the shaft's edge it turns over and falls out of sight.
public partial class TitanWreckPart
{
    /// <summary>Radians: its first turning speed, the angle at which it goes over, and the most that it turns.</summary>
    const float TIP_SPIN = 0.6f, TIP_OVER = 0.45f, TIP_MOST = 2.6f;

    /// <summary>
    /// Acceleration of its turn in radians per second squared, and what each pixel beyond the edge adds to it.
    /// </summary>
    const float TIP_QUICKENS = 5, TIP_LEVER = 0.08f;

    /// <summary>Pixels per second towards the middle, at least, before it goes over; and after.</summary>
    const float TIP_CREEP = 6, FALL_DRIFT = 22;

    /// <summary>Pixels per second squared; and how far below its own size it is gone.</summary>
    const float FALL_GRAVITY = 320, GONE_BELOW = 30;

    /// <summary>It went down into the shaft.</summary>
    public bool Delivered;

    TitanShaft into;
    float edgeX, ang, angV, fallY, fallV;
    int tipDir;

    public bool Falling { get; private set; }

    /// <summary>Tips it in if it lies over a shaft that takes parts.</summary>
    public bool InMouth()
    {
        if (TitanShaft.I.Alive() is not { Accepts: true } shaft || Math.Abs(X - shaft.X) >= TitanShaft.MOUTH_HALF) return false;
        Tip(shaft.X + Maths.Side(X - shaft.X) * TitanShaft.MOUTH_HALF, shaft);
        return true;
    }

    public void Tip(float edge, TitanShaft shaft)
    {
        while (Robot.HolderOf(Robot.Claim.Haul, this).Alive() is { } robot) robot.DropHaul();
        (into, Ordered, Delivered, Falling) = (shaft, false, true, true);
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

        float turn = -tipDir * ang, lever = X - edgeX;
        Spr.Object.LocalAngle = turn / Maths.TO_RADIANS;
        Spr.Object.LocalPosition = Maths.Direction(turn) * lever + new Vector2(-lever, fallY);
        TickClods(dt);
        if (fallY >= -(Height + Half + GONE_BELOW)) return;

        // It leaves the list at once, so that a save in this very frame doesn't count it twice.
        All.Remove(this);
        into.Alive()?.TakePart(Object.Name);
        Object.Discard();
    }
}
