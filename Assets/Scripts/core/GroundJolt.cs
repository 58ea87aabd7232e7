namespace Tarnwel;

/// <summary>
/// Heavy impacts that run along the ground: what stands there hops, robots and walkers are knocked aside. A hop is only
/// seen: things are raised just before the frame is drawn and lowered right after, so the game never notices. The same goes for
/// the throw by a twister, which comes at other times on each computer of a network game.
/// </summary>
public static class GroundJolt
{
    /// <summary>Pixels per second at which an impact runs along the ground.</summary>
    const float WAVE_SPEED = 700;

    /// <summary>Seconds of a hop, and of the small bounce that follows it.</summary>
    const float HOP_TIME = 0.32f, BOUNCE_TIME = 0.16f;

    /// <summary>Height of the bounce, as a part of the hop's.</summary>
    const float BOUNCE_K = 0.28f;

    /// <summary>Height in pixels above which a thing is in the air and feels nothing.</summary>
    const float GROUNDED = 1;

    /// <summary>Height of the hop of the titan, a huge machine, as a share of that of robots and creatures.</summary>
    public const float TITAN_HOP = 0.3f;

    /// <param name="Start">world time at which the hop begins, which may be still to come</param>
    /// <param name="Time">seconds of the hop; 0 for the usual time</param>
    public record struct Hop(SceneObject Thing, float Start, float Height, float Time);

    /// <summary>A knock that is on its way to a robot or to a walker; the other of the two is null.</summary>
    /// <param name="Push">pixels aside for a robot, pixels per second for a walker</param>
    /// <param name="Height">pixels that a robot is thrown up; 0 for a walker</param>
    public record struct Kick(Robot Robot, Protagonist Walker, float Start, float Push, float Height);

    /// <summary>What arrives of an impact: when, how much of it, and to which side it knocks.</summary>
    readonly record struct Wave(float At, float Force, int Side);

    [Party] static readonly List<Hop> hops = [];
    [Party] static readonly List<Kick> kicks = [];

    /// <summary>What a twister has thrown up, and by how many pixels.</summary>
    [Party] static readonly List<(SceneObject Thing, float Up)> thrown = [];

    /// <summary>
    /// What is raised while the cameras draw, and where it really is: adding the height and subtracting it again would round the
    /// place.
    /// </summary>
    [Party] static readonly List<(SceneObject Thing, Vector2 From)> raised = [];

    [Lasting(Because.ONCE)]
    static bool hooked;

    /// <summary>
    /// Lets an impact run along the ground from x: it reaches things the later and the weaker, the farther off they are.
    /// </summary>
    /// <param name="height">pixels that things hop right beside the impact</param>
    /// <param name="reach">pixels from the impact at which nothing is felt any more</param>
    /// <param name="push">pixels by which robots are really thrown aside, in an arc; 0 lets them only hop</param>
    /// <param name="heroPush">pixels per second at which walkers are knocked aside; they hop too</param>
    /// <param name="dir">the side to knock to; 0 for away from the impact</param>
    public static void Hit(float x, float height, float reach, float push, float heroPush, int dir)
    {
        Hook();
        var world = World.I;
        if (!world.Lives() || reach <= 0) return;

        foreach (var walker in world.Walkers())
        {
            if (!Feels(walker.Alive()?.Pos, x, reach, dir, out var wave)) continue;
            if (heroPush > 0) kicks.Add(new(Robot: null, walker, wave.At, wave.Force * wave.Side * heroPush, 0));
            StartHop(walker.Object, wave, height);
        }
        foreach (var robot in world.Robots)
        {
            if (!Feels(robot.Alive()?.Pos, x, reach, dir, out var wave)) continue;
            if (push > 0) Knock(robot, wave, push, height);
            else StartHop(robot.Object, wave, height);
        }
        foreach (var enemy in world.Enemies) Shock(enemy.Alive()?.Object, height);
        Shock(TitanField.I.Alive()?.Body, height * TITAN_HOP);
        foreach (var grazer in Scenes.All<Grazer>()) Shock(grazer.Object, height);

        void Shock(SceneObject t, float hop)
        {
            if (Feels(t.Alive()?.Position, x, reach, dir, out var wave)) StartHop(t, wave, hop);
        }
    }

    /// <param name="place">Where a thing stands; null for none.</param>
    static bool Feels(Vector2? place, float x, float reach, int dir, out Wave wave)
    {
        wave = default;
        if (place is not { } at) return false;
        float away = Math.Abs(at.X - x);
        if (at.Y > GROUNDED || away >= reach) return false;
        int side = Math.Sign(dir != 0 ? dir : at.X - x);
        if (side == 0) side = Dice.value < 0.5f ? -1 : 1;
        float near = 1 - away / reach;
        wave = new(WorldTime.Now + away / WAVE_SPEED, near * MathF.Sqrt(near), side);
        return true;
    }

    static void Knock(Robot robot, Wave wave, float push, float height)
    {
        kicks.RemoveAll(kick => kick.Robot == robot);
        kicks.Add(new(robot, Walker: null, wave.At, wave.Force * wave.Side * push, wave.Force * height));
    }

    /// <summary>Lets a single thing hop now by this many pixels, even one in the air.</summary>
    public static void Bump(SceneObject thing, float height) => Bump(thing, height, HOP_TIME);

    /// <param name="time">Seconds of the hop, without the small bounce after it.</param>
    public static void Bump(SceneObject thing, float height, float time)
    {
        Hook();
        if (thing.Lives() && height > 0) Replace(new(thing, WorldTime.Now, height, Math.Max(time, 0.05f)));
    }

    static void StartHop(SceneObject thing, Wave wave, float height) =>
        Replace(new(thing, wave.At, wave.Force * height, Time: 0));

    /// <summary>
    /// Shows a thing this many pixels higher until the next call. What is painted before the result is disposed belongs to the
    /// thing, and is raised by its hop as well.
    /// </summary>
    public static Painter.RaisedScope ShowRaised(SceneObject thing, float up)
    {
        for (int i = thrown.Count - 1; i >= 0; i--)
            if (thrown[i].Thing == thing) thrown.RemoveAt(i);
        if (up > 0)
        {
            Hook();
            thrown.Add((thing, up));
        }
        return Painter.Raise(up + HopOf(thing));
    }

    /// <summary>Returns the height of a thing's hop now, 0 if it stands.</summary>
    static float HopOf(SceneObject thing)
    {
        foreach (var hop in hops)
            if (hop.Thing == thing) return Math.Max(0, At(WorldTime.Now - hop.Start, hop.Height, hop.Time));
        return 0;
    }

    /// <summary>Starts a hop and ends the thing's last one, since it has only one at a time.</summary>
    static void Replace(Hop hop)
    {
        hops.RemoveAll(old => old.Thing == hop.Thing);
        hops.Add(hop);
    }

    /// <summary>Seconds for which a thing stays in the air that is thrown to a height.</summary>
    public static float FlightTime(float height, float gravity) => 2 * MathF.Sqrt(2 * Math.Max(height, 0) / Math.Max(gravity, 1));

    /// <summary>Lands the knocks that are due.</summary>
    public static void Tick()
    {
        for (int i = kicks.Count - 1; i >= 0; i--)
        {
            var kick = kicks[i];
            bool robot = kick.Robot.Lives(), walker = kick.Walker.Lives();
            if ((robot || walker) && WorldTime.Now < kick.Start) continue;
            kicks.RemoveAt(i);
            if (robot) kick.Robot.Knock(kick.Push, Math.Max(kick.Height, 1));
            else if (walker) kick.Walker.Knock(kick.Push);
        }
    }

    /// <summary>The height of a hop after some seconds, in whole pixels; −1 once it and its bounce are over.</summary>
    public static float At(float seconds, float height, float hopTime)
    {
        if (seconds <= 0) return 0;
        float length = hopTime > 0 ? hopTime : HOP_TIME, bounce = length * BOUNCE_TIME / HOP_TIME;
        if (seconds >= length + bounce) return -1;
        float progress = seconds < length ? seconds / length : (seconds - length) / bounce;
        return Maths.Round((seconds < length ? height : height * BOUNCE_K) * 4 * progress * (1 - progress));
    }

    static void Hook()
    {
        if (hooked) return;
        hooked = true;
        Camera.BeforeAll += RaiseAll;
        Camera.AfterAll += LowerAll;
    }

    /// <summary>Raises the hopping things, just before the cameras draw.</summary>
    internal static void RaiseAll()
    {
        for (int i = hops.Count - 1; i >= 0; i--)
        {
            var hop = hops[i];
            float up = hop.Thing.Lives() ? At(WorldTime.Now - hop.Start, hop.Height, hop.Time) : -1;
            if (up < 0)
            {
                hops.RemoveAt(i);
                continue;
            }
            Raise(hop.Thing, up);
        }
        foreach (var (thing, up) in thrown) Raise(thing, up);
    }

    static void Raise(SceneObject thing, float up)
    {
        if (up == 0 || !thing.Lives()) return;
        raised.Add((thing, thing.Position));
        thing.Position += new Vector2(0, up);
        // These pictures stand for an empty walker, but don't lie below it in the scene.
        if (thing.Get<Protagonist>() is not { } walker) return;
        Raise(walker.StandIn, up);
        Raise(walker.CabinPictures, up);
    }

    /// <summary>Lowers the hopping things to where they really are, once the cameras have drawn.</summary>
    internal static void LowerAll()
    {
        // The last one first, since a thing can be raised twice.
        for (int i = raised.Count - 1; i >= 0; i--)
            if (raised[i].Thing.Lives()) raised[i].Thing.Position = raised[i].From;
        raised.Clear();
    }
}
