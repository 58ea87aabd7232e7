namespace Tarnwel;

// Acid eats at machines: they steam, and now and then a spark jumps off.
public partial class Rain
{
    /// <summary>Strength of acid rain above which machines steam.</summary>
    const float STEAM_FROM = 0.3f;

    /// <summary>Puffs per second from each machine in full rain.</summary>
    const float STEAM_UNIT_RATE = 1.6f;

    /// <summary>Share of the puffs that are sparks.</summary>
    const float SPARK_SHARE = 0.12f;

    static readonly Color STEAM = new(0.72f, 0.93f, 0.55f, 0.5f), SPARK = new(0.88f, 1, 0.6f, 1);

    /// <summary>Puffs that are due; the fraction waits for the next frame.</summary>
    float steamAcc;

    /// <param name="force">Strength of the acid rain, 0 to 1.</param>
    void Steam(in Sight view, float force, float dt)
    {
        if (force <= STEAM_FROM)
        {
            steamAcc = 0;
            return;
        }
        int units = CountUnits(view);
        float strength = (force - STEAM_FROM) / (1 - STEAM_FROM);
        for (int n = CountDue(ref steamAcc, strength * units * STEAM_UNIT_RATE * dt, STEAM_BURST); n > 0 && units > 0; n--)
            SteamOn(Unit(view, SharedRandom.Range(0, units)));
    }

    /// <summary>Whether the rain falls on this robot, and is seen there. None falls inside a building.</summary>
    static bool Wet(in Sight view, Robot robot) => view.Sees(robot) && !robot.Sheltered;

    /// <summary>
    /// Whether the rain falls on this walker, and is seen there. None falls inside the rocket, nor in the hangar, where a walker
    /// may wait while its pilot is outside.
    /// </summary>
    static bool Wet(in Sight view, Protagonist walker) =>
        walker.IsWhole && view.Sees(walker) && !RocketDock.SeatAboard(walker.SeatNo) && World.WalkerInWorld(walker.SeatNo);

    static int CountUnits(in Sight view)
    {
        int n = 0;
        foreach (var walker in view.World.Walkers())
            if (Wet(view, walker)) n++;
        foreach (var robot in view.World.Robots)
            if (Wet(view, robot)) n++;
        return n;
    }

    /// <summary>The machine with this index among those in sight.</summary>
    static Entity Unit(in Sight view, int n)
    {
        foreach (var walker in view.World.Walkers())
            if (Wet(view, walker) && n-- == 0) return walker;
        foreach (var robot in view.World.Robots)
            if (Wet(view, robot) && n-- == 0) return robot;
        return null;
    }

    static void SteamOn(Entity unit)
    {
        float feet = unit is Robot robot ? robot.FeetY : unit.Pos.Y;
        var at = new Vector2(unit.X + SharedRandom.Range(-7f, 7f), feet + unit.AntennaFoot().Y * SharedRandom.Range(0.35f, 1f));
        if (SharedRandom.Value < SPARK_SHARE)
            Motes.Emit(at, new(SharedRandom.Range(-6f, 6f), SharedRandom.Range(10f, 26f)),
                life: SharedRandom.Range(0.12f, 0.22f), SPARK, size: 1, Motes.Look.Glow, accel: new(0, -96), twinkle: 18,
                order: Entity.ORDER_SHOT, unlit: true);
        else
            Motes.Emit(at, new(SharedRandom.Range(-4f, 4f), SharedRandom.Range(9f, 16f)), life: SharedRandom.Range(0.6f, 1.1f),
                STEAM, size: SharedRandom.Range(1.4f, 2.6f), Motes.Look.Puff, accel: new(0, 8), drag: 1.1f, grow: 1.6f,
                order: Entity.ORDER_SHOT);
    }
}
