namespace Tarnwel;

// The blow from below, and what flies up with it.
public sealed partial class SaltClaw
{
    /// <summary>Number of grains, drops and splinters that fly up as the claw bursts out of the sand.</summary>
    const int ERUPT_GRAINS = 18, ERUPT_DROPS = 10, ERUPT_CHIPS = 6;

    // Colours of splinters of salt, and of the claw's juice.
    static readonly Color GLASS = new(0.96f, 0.95f, 1), GLASS_DIM = new(0.78f, 0.76f, 0.88f);
    static readonly Color JUICE = new(0.86f, 0.36f, 0.60f), JUICE_DARK = new(0.55f, 0.16f, 0.38f);

    void Strike(World w)
    {
        struck = true;
        float reach = B.saltClawHit;
        if (TitanBody.Nearest(X) is { } titan && Math.Abs(titan.BodyX - X) < reach + TITAN_HALF)
        {
            titan.BodyHit(HitDamage);
            if (titan is TitanField field && field.Lives())
                field.Kick(X, B.saltClawTitanHop, SaltToss.FlightTime(B.saltClawTitanHop), B.saltClawTitanKnock);
        }

        // A hit may change who is in the world's lists.
        foreach (var body in w.Heroes(inSight: false).ToArray())
            if (Math.Abs(body.X - X) < reach) body.HitByEnemy(Theft);
        if (B.saltClawWalkerHop > 0) Toss(w, reach);
        foreach (var robot in w.Robots.ToArray())
        {
            if (!robot.Lives() || Math.Abs(robot.X - X) >= reach) continue;
            robot.Damage(HitDamage);
            if (robot.Lives() && B.saltClawRobotHop > 0)
                robot.Knock(Away(robot.X, robot.Facing) * B.saltClawRobotKnock, B.saltClawRobotHop);
        }
    }

    void Toss(World w, float reach)
    {
        foreach (var walker in w.Walkers())
        {
            if (!SaltToss.CanThrow(walker) || Math.Abs(walker.X - X) >= reach) continue;
            SaltToss.Hop(walker, B.saltClawWalkerHop);
            walker.Knock(Away(walker.X, walker.Facing) * B.saltClawWalkerKnock);
        }
    }

    /// <summary>Returns the direction in which a thing is thrown, −1 or 1; backward when it stands right over the claw.</summary>
    /// <param name="looks">Direction in which the thing faces, −1 or 1.</param>
    int Away(float x, int looks) => Math.Abs(x - X) >= 1 ? Maths.Side(x - X) : looks < 0 ? 1 : -1;

    void Erupt()
    {
        for (int i = 0; i < ERUPT_GRAINS; i++) Grain(X + Vary(-7, 7), new(Vary(-55, 55), Vary(40, 130)), life: Vary(0.5f, 1));
        for (int i = 0; i < ERUPT_DROPS; i++) Juice(new(X + Vary(-4, 4), 2), pace: 90);
        for (int i = 0; i < ERUPT_CHIPS; i++) Splinter(new(X + Vary(-3, 3), Vary(4, 14)), pace: 60, life: 0.9f);
        if (B.saltClawShake > 0) World.I.Shake(B.saltClawShake, B.saltClawShakeTime, X, swell: false);
    }

    void Grain(float x, Vector2 velocity, float life) =>
        Motes.Emit(new(x, 0.5f), velocity, life, SaltTones.AnySand, size: 1, accel: new(0, -180), order: Band + LAYER_SAND,
            floor: 0);

    void Splinter(Vector2 at, float pace, float life) => Motes.Emit(
        at, Maths.Direction(Vary(0.15f, Maths.PI - 0.15f)) * pace * Vary(0.4f, 1), life * Vary(0.6f, 1),
        SharedRandom.Chance(0.6f) ? GLASS : GLASS_DIM, size: SharedRandom.Chance(0.25f) ? 2 : 1,
        accel: new(0, -240), twinkle: 9, order: Band + LAYER_SPRAY, floor: 0);

    void Juice(Vector2 at, float pace) => Motes.Emit(
        at, pace * new Vector2(Vary(-0.6f, 0.6f), Vary(0.3f, 1)), life: Vary(0.7f, 1.3f),
        SharedRandom.Chance(0.7f) ? JUICE : JUICE_DARK, size: SharedRandom.Chance(0.3f) ? 2 : 1,
        accel: new(0, -300), order: Band + LAYER_SPRAY, floor: 0);
}
