namespace Tarnwel;

// What interrupts its work: flying creatures, and the gathering at the tree. It keeps its load through both.
public partial class Drone
{
    /// <summary>Multiples of the distance at which it notices a flyer: where it calms down, and what it tries to keep.</summary>
    const float SCARE_FAR = 1.55f, SCARE_KEEP = 1.35f;

    /// <summary>Its escape when frightened: first jolt, speed, acceleration, lowest height, and the bias upward.</summary>
    const float SCARE_JOLT = 45, SCARE_SPEED = 100, SCARE_ACCEL = 190, SCARE_FLOOR = 34, SCARE_UP = 0.4f;

    /// <summary>Pixels: how far beside the tree it hangs, its drift there, and the least dome and deck that it assumes.</summary>
    const float GATHER_SIDE = 150, GATHER_DRIFT = 30, FULL_DOME = 215, DECK = 28;

    /// <summary>The share of its speed at which it flies there, the seconds it is early, and the rate of its drift.</summary>
    const float GATHER_PACE = 0.7f, GATHER_EARLY = 2, DRIFT_RATE = 0.35f;

    Enemy scare;
    bool scared, gatherGo;
    float gatherSide = 1;

    static Vector2 Middle(Enemy foe) => foe.Pos + new Vector2(0, foe.AimHeight / 2);

    Enemy Threat(World w)
    {
        if (Cfg.droneShy <= 0.5f) return null;
        Enemy nearest = null;
        float within = Cfg.droneShy * (scared ? SCARE_FAR : 1);
        foreach (var foe in w.Enemies)
            if (foe.Lives() && foe.Flies && !foe.Spellbound && (Middle(foe) - pos).Length() is var far && far < within)
                (nearest, within) = (foe, far);
        return nearest;
    }

    void Shy(Enemy foe, float dt)
    {
        var away = pos - Middle(foe);
        if (away.Length() < 2) away = new(-facing, 0.5f);
        away = away / away.Length() + new Vector2(0, SCARE_UP);
        away /= away.Length();
        if (!scared)
        {
            (scared, vel) = (true, vel + away * SCARE_JOLT);
            Enter(state is St.DownNode or St.Grab ? St.AimNode : SettingDown ? St.AimBelt : state);
        }
        var safe = Middle(foe) + away * (SCARE_KEEP * Cfg.droneShy);
        Steer(safe with { Y = Math.Max(safe.Y, SCARE_FLOOR) }, dt, SCARE_SPEED, SCARE_ACCEL);
        legFor = St.Sleep;
    }

    /// <summary>True while the gathering takes the place of its work.</summary>
    bool Gather(World w, float dt)
    {
        if (w.Tree.Alive() is not { Gathering: true } tree) return gatherGo = false;
        float height = (tree.Plinth.Lives() ? tree.Plinth.DeckY : DECK) + Math.Max(tree.DomeHeight, FULL_DOME) / 2;
        float speed = GATHER_PACE * Cfg.droneSpeed;
        if (!gatherGo)
        {
            gatherSide = pos.X < tree.X ? -1 : 1;
            float travel = (new Vector2(tree.X + gatherSide * GATHER_SIDE, height) - pos).Length() / Math.Max(speed, 1);
            if (tree.GatherLeft > travel + GATHER_EARLY) return false;
            gatherGo = true;
            // Afterwards it has to fly back before it can go on: its claws don't reach from the tree.
            Enter(Fetching ? St.ToNode : carrying ? St.ToBelt : state);
        }
        float drift = GATHER_DRIFT * (0.5f + 0.5f * Maths.Sin(DRIFT_RATE * WorldTime.Now));
        Steer(new(tree.X + gatherSide * (GATHER_SIDE + drift), height), dt, speed);
        legFor = St.Sleep;
        return true;
    }
}
