namespace Tarnwel;

// Machines on tracks have a blade: it scrapes a layer off the snow ahead, rolls some into a bank and sprays the rest away.
public partial class SnowCore
{
    /// <summary>
    /// Pixels: a longer move of a distant robot is a jump. Its way is measured only now and then, so this is more than
    /// the LEAP of those in view.
    /// </summary>
    const float FAR_LEAP = 400;

    /// <summary>Snow, in square pixels, that makes one mote of spray.</summary>
    const float SPRAY_SIZE = 0.6f;

    /// <summary>Most snow that is kept for later spray, in square pixels.</summary>
    const float SPRAY_HELD = 3;

    /// <summary>Maximum number of motes of spray from one push of a blade.</summary>
    const int SPRAY_MOST = 8;

    static readonly Color CLOD = new(0.94f, 0.97f, 1);

    /// <summary>
    /// Blade: pixels from the machine's middle to its blade. Reach: columns in front of it that are scraped at once. Layer:
    /// pixels of snow that a whole pass takes off a column.
    /// </summary>
    readonly record struct Grader(float Blade, float Reach, float Layer);

    /// <summary>Snow that is due to fly as spray.</summary>
    float spray;

    /// <summary>
    /// Pixels per second of the blade that scrapes now. Spray gets this speed too, so that it flies ahead of the blade.
    /// </summary>
    float pace;

    /// <summary>Pixels from a robot's middle to its blade.</summary>
    static float BladeOf(Robot robot) => robot.ChassisSheet switch
    {
        "chassis_garden_tracks" => 20,
        "chassis_worker_tracks" => 17,
        "chassis_tracks" => 24,
        _ => 8,
    };

    /// <summary>Clears snow in front of a walker on tracks; any other one treads it down.</summary>
    /// <param name="tread">Share of a column that a step packs.</param>
    protected override void Walk(Protagonist walker, float tread)
    {
        if (walker.Kind.Id == "tracks") Grade(walker, new(WALKER_HALF, Cfg.largeReach, Cfg.largeLayer));
        else base.Walk(walker, tread);
    }

    /// <summary>Clears snow in front of a robot. One without tracks clears a little too.</summary>
    protected override void Walk(Robot robot, float tread)
    {
        float layer = Math.Max(0, Cfg.robotLayer) * (robot.Gait == "tracks" ? 1 : Cfg.robotPlow / 100);
        if (layer <= 0) return;
        if (IsAwake(robot.X)) Grade(robot, new(BladeOf(robot), Cfg.robotReach, layer));
        else if (farTick) Shave(robot.X, Math.Min(1, Math.Abs(Moved(robot, FAR_LEAP)) / BLOCK) * layer);
    }

    /// <summary>Scrapes the snow that a machine's blade has passed in this frame.</summary>
    void Grade(Entity machine, Grader grader)
    {
        float dx = Moved(machine, LEAP);
        if (dx == 0 || grader.Layer <= 0) return;
        int reach = Math.Max(1, Maths.RoundInt(grader.Reach)), steps = Maths.CeilInt(Math.Abs(dx) / reach), dir = Maths.Side(dx);
        float step = dx / steps, cut = Math.Abs(step) * grader.Layer / reach;
        pace = Math.Abs(dx) / Math.Max(Time.Delta, 1e-3f);
        for (int left = steps - 1; left >= 0; left--) Scoop(Col(machine.X - left * step + dir * grader.Blade), dir, reach, cut);
    }

    /// <summary>Scrapes the columns in front of the blade once.</summary>
    void Scoop(int blade, int dir, int reach, float cut)
    {
        float scraped = 0, keep = Maths.Clamp01(Cfg.graderKeep);
        for (int i = 0, c = blade + dir; i < reach && c >= 0 && c < depths.Length; i++, c += dir) scraped += Scrape(c, cut);
        if (scraped <= 0) return;
        Disturb(blade, blade + dir * (reach + 1 + HEAP_WIDTH));
        AddHeap(blade + dir * (reach + 1), dir, HEAP_WIDTH, keep * scraped);
        Spray(blade - origin, dir, reach, (1 - keep) * scraped);
    }

    /// <summary>Takes snow off a column, "depth" at most, and returns how much it took.</summary>
    float Scrape(int column, float depth)
    {
        float taken = Math.Min(depths[column], depth);
        depths[column] -= taken;
        return taken;
    }

    void Spray(float from, int dir, int reach, float amount)
    {
        int motes = Math.Min(SPRAY_MOST, (int)((spray += amount) / SPRAY_SIZE));
        spray = Math.Min(SPRAY_HELD, spray - SPRAY_SIZE * motes);
        for (int i = 0; i < motes; i++)
        {
            var speed = Math.Max(10, Cfg.graderThrow) * new Vector2(Vary(0.4f, 1) * dir, Vary(0.5f, 1.1f));
            speed.X += pace * dir;
            // Spray vanishes shortly before it would come down.
            float airTime = 2 * speed.Y / GRAVITY;
            ShowClod(from + Vary(0, reach) * dir, speed, Vary(0.6f, 0.9f) * Math.Min(1.6f, airTime));
        }
    }

    /// <summary>Shows a clod that flies, but lets its snow come down close by.</summary>
    protected override float ThrowClod(float x, Vector2 speed, float life)
    {
        ShowClod(x, speed, life);
        return x + PUSH_WIDTH * Maths.Side(speed.X);
    }

    void ShowClod(float x, Vector2 speed, float life)
    {
        if (!Seen(x, SPAWN_PAD)) return;
        Motes.Emit(new(x, Top(x) + 1), speed, life, CLOD, size: SharedRandom.Chance(0.35f) ? 2 : 1, accel: new(0, -GRAVITY),
            order: ORDER_MOTE);
    }
}
