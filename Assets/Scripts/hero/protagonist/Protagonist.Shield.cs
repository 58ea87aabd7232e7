namespace Tarnwel;

// A creature's blow that knocks a gram out of the backpack sets off a shield, which shoves away whatever stands near.
public partial class Protagonist
{
    /// <summary>Seconds for which the shield is seen.</summary>
    const float SHIELD_LIFE = 0.6f;

    /// <summary>Radius in pixels at which the shield begins.</summary>
    const float SHIELD_FROM = 30;
    const int SHIELD_FACETS = 7, SHIELD_SPARKS = 28;

    /// <summary>
    /// Pixels from the shield's middle within which a thing has no side to be pushed to. Then creatures go away from the base,
    /// robots towards it, and the other player behind this one's back.
    /// </summary>
    const float MIDDLE = 0.5f;

    /// <summary>Pixels beyond a wall's middle, towards the base, from which on a creature has passed the wall.</summary>
    const float PAST_WALL = 3;

    static readonly Color
        BURST_PALE = new(0.6275f, 0.9255f, 1), BURST_CORE = new(0.9f, 0.98f, 1),
        SHIELD_RIM = new(0.62f, 0.94f, 1), WAVE_BODY = new(0.32f, 0.85f, 1);

    /// <summary>Seconds since the shield burst; infinite without one.</summary>
    float shieldT = float.PositiveInfinity;

    /// <summary>Angles at which the bubble glints.</summary>
    readonly float[] shieldFacets = new float[SHIELD_FACETS];

    Vector2 ShieldMid => Pos + new Vector2(5 * Facing, rig.Bobbed + 27);

    void ShieldBurst()
    {
        shieldT = waveSparkT = shieldDustT = 0;
        float turn = SharedRandom.Value;
        for (int i = 0; i < SHIELD_FACETS; i++) shieldFacets[i] = 2 * Maths.PI * (turn + i + Vary(-0.3f, 0.3f)) / SHIELD_FACETS;
        for (int i = 0; i < SHIELD_SPARKS; i++) ShieldSpark(2 * Maths.PI * (turn + i + Vary(-0.35f, 0.35f)) / SHIELD_SPARKS);
        if (World.I.Lives() && Boost.shieldRadius > 0 && Boost.shieldPush > 0) ShoveAll(World.I, ShieldMid.X);
    }

    void ShieldSpark(float angle)
    {
        var way = Maths.Direction(angle);
        var from = ShieldMid + SHIELD_FROM * way;
        if (from.Y < Pos.Y + 1) return;
        Motes.Emit(from, way * Vary(60, 150) + new Vector2(Vx / 2, 0), Vary(0.35f, 0.7f),
            SharedRandom.Chance(0.5f) ? ENERGY : SHIELD_RIM, size: 1,
            SharedRandom.Chance(0.3f) ? Motes.Look.Glow : Motes.Look.Dot, accel: new(0, -140), drag: 2.4f, twinkle: Vary(14, 24),
            order: ORDER_SHOT, unlit: true, floor: Pos.Y + 0.5f);
    }

    void ShoveAll(World world, float middle)
    {
        float radius = Boost.shieldRadius, push = Boost.shieldPush, time = Boost.shieldPushTime;
        foreach (var enemy in world.Enemies)
            if (enemy.Lives() && enemy.DistanceTo(middle) <= radius)
                enemy.Shove(ShoveOutside(world, enemy, push * AwayFrom(middle, enemy, enemy.Side)), time);
        foreach (var robot in world.Robots)
            if (robot.Lives() && Math.Abs(robot.X - middle) <= radius)
                robot.Shove(push * AwayFrom(middle, robot, X > 0 ? -1 : 1), time);
        foreach (var seat in Seat.All)
        {
            if (!seat.Hero.Lives() || seat.Hero == this || !World.InWorld(seat.Index)) continue;
            if (Math.Abs(seat.Hero.X - middle) <= radius)
                seat.Hero.Knock(push * AwayFrom(middle, seat.Hero, -Facing) / Math.Max(0.1f, time));
        }
    }

    /// <summary>Returns the side to which a thing is pushed; "other" if it stands right in the middle.</summary>
    static int AwayFrom(float middle, Entity thing, int other) =>
        Math.Abs(thing.X - middle) <= MIDDLE ? other : MathF.Sign(thing.X - middle);

    /// <summary>Limits dx, the pixels by which a creature is shoved, so that it doesn't pass a wall towards the base.</summary>
    public static float ShoveOutside(World world, Enemy enemy, float dx)
    {
        int side = Maths.Side(enemy.Side);
        float from = side * enemy.X, to = side * (enemy.X + dx);
        if (to >= from) return dx;
        foreach (var wall in world.Walls)
        {
            bool passed = from < side * wall.X - PAST_WALL;
            if (!wall.Lives() || wall.Side != side || !wall.Solid || passed) continue;
            to = Math.Max(to, Math.Min(from, side * wall.X + enemy.WallStop - 0.5f));
        }
        return side * to - enemy.X;
    }
}
