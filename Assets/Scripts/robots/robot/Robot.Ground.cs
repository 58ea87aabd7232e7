namespace Tarnwel;

// What a robot's chassis does to the ground, and the ground to it.
public partial class Robot
{
    /// <summary>Half the robot's width at the ground, in pixels.</summary>
    const float HALF_W = 8;

    /// <summary>Pixels per second below which a robot raises no dust.</summary>
    const float DUSTS = 7;

    /// <summary>Names of the chassis' sounds, by sheet.</summary>
    [Lasting(Because.CACHE)] static readonly Dictionary<string, string> loops = [];

    readonly SandSink sand = new();

    /// <summary>
    /// dustT: part of a puff that is still missing until the wheels raise the next one. lastFoot: frame of the walk that was last
    /// looked at for dust from the feet.
    /// </summary>
    float dustT;
    int lastFoot = -1;

    /// <summary>Raises dust: under wheels all the time and more when they skid, else twice in each cycle of the walk.</summary>
    /// <param name="want">Direction in which the robot drives, −1 or 1. Wheels skid while it still moves the other way.</param>
    void GroundFx(float dt, float want)
    {
        if (dt <= 0 || Aloft || World.I.Alive() is not { } w || Math.Abs(vx) < DUSTS) return;
        float strength = Maths.Clamp01(Math.Abs(vx) / Math.Max(1, speed));
        int back = vx >= 0 ? -1 : 1;
        if (chassis.Sheet.Contains("wheels"))
        {
            bool skids = vx * want < 0;
            float puffsPerSecond = 5 * strength + (skids ? 9 : 1.6f);
            dustT -= puffsPerSecond * dt;
            if (dustT > 0) return;
            dustT++;
            w.DragDust(new(X - 7 * facing, 0), back, 0.22f * strength + (skids ? 0.5f : 0.14f));
            return;
        }
        if (rig.Step == lastFoot) return;
        lastFoot = rig.Step;
        // The front foot lands at the start of the cycle, the rear one at its middle, and none in the other frames.
        int ahead = lastFoot == 0 ? 1 : lastFoot == rig.WalkCycle / 2 ? -1 : 0;
        if (ahead != 0) w.DragDust(new(X + 4 * ahead * facing, 0), back, 0.2f * strength + 0.1f);
    }

    /// <summary>
    /// Lets the robot sink into soft sand while it stands. Once it has dug itself out, it drives on at full speed at once, unless
    /// it is turning round and still rolls the old way.
    /// </summary>
    void Sand(float dt)
    {
        if (Aloft) sand.Reset();
        else
        {
            sand.Step(dt, moving, GameConfig.I.gait.SinkOf(Gait));
            if (sand.BrokeFree && vx * facing > 0)
            {
                Pace();
                vx = Math.Sign(vx) * Math.Max(Math.Abs(vx), speed * Hurry() * Weather.Slow);
            }
        }
        Object.Position = new(X, -sand.Depth);
        sand.Fx(dt, X, HALF_W, -facing, Band + 6);
        if (Hovers && !Aloft) sand.Hover(dt, X, HALF_W, Math.Abs(vx) / Math.Max(1, speed), -facing, Band);
    }

    void ChassisSound()
    {
        if (rig.Arriving) return;
        float k = Maths.Clamp01(Math.Abs(vx) / Math.Max(1, speed));
        bool hums = chassis.Sheet is "chassis_garden_hover" or "chassis_jet";
        if (!hums && k <= 0.05f) return;
        if (!loops.TryGetValue(chassis.Sheet, out string id))
            loops[chassis.Sheet] = id = "robot_" + chassis.Sheet.Replace("chassis_", "");
        Sfx.Hold(this, id, X, hums ? 0.35f + 0.65f * k : k);
    }
}
