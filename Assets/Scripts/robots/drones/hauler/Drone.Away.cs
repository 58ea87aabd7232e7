namespace Tarnwel;

// What interrupts the drone's work: flying creatures, and the gathering at the tree. It keeps its load through both.
public partial class Drone
{
    /// <summary>Distance at which a frightened drone calms down, as a multiple of droneShy, at which it takes fright.</summary>
    const float SCARE_FAR = 1.55f;

    /// <summary>Distance that a frightened drone tries to keep from the flyer, also as a multiple of droneShy.</summary>
    const float SCARE_KEEP = 1.35f;

    /// <summary>Pixels per second that the drone gains at once when it is frightened.</summary>
    const float SCARE_JOLT = 45;

    /// <summary>Speed and acceleration of the escape, in pixels and seconds.</summary>
    const float SCARE_SPEED = 100, SCARE_ACCEL = 190;

    /// <summary>Lowest height of the escape in pixels.</summary>
    const float SCARE_FLOOR = 34;

    /// <summary>Upward part that is added to the direction away from the flyer, a vector of length 1.</summary>
    const float SCARE_UP = 0.4f;

    /// <summary>Pixels from the tree at which the drone hangs during a gathering, and by which it drifts there.</summary>
    const float GATHER_SIDE = 150, GATHER_DRIFT = 30;

    /// <summary>Minimum height in pixels that is assumed for the tree's dome.</summary>
    const float FULL_DOME = 215;

    /// <summary>Share of its usual speed at which the drone flies to a gathering.</summary>
    const float GATHER_PACE = 0.7f;

    /// <summary>Seconds before the release of the oxygen at which the drone is to be at the tree.</summary>
    const float GATHER_EARLY = 2;

    /// <summary>Radians per second of the drone's drift to and fro at a gathering.</summary>
    const float DRIFT_RATE = 0.35f;

    /// <summary>The flying creature that frightens the drone; null if there is none.</summary>
    Enemy scare;

    /// <summary>scared: the drone flees from that creature. gatherGo: it is on its way to a gathering, or hangs there.</summary>
    bool scared, gatherGo;

    /// <summary>Side of the tree on which the drone hangs, −1 or 1.</summary>
    float gatherSide = 1;

    static Vector2 Middle(Enemy foe) => foe.Pos + new Vector2(0, foe.AimHeight / 2);

    /// <summary>Returns the nearest flying creature that is close enough to frighten the drone, or null.</summary>
    Enemy Threat(World w)
    {
        if (Cfg.droneShy <= 0.5f) return null;
        Enemy nearest = null;
        float within = Cfg.droneShy * (scared ? SCARE_FAR : 1);
        foreach (var foe in w.Enemies)
        {
            if (!foe.Lives() || !foe.Flies || foe.Spellbound) continue;
            float far = (Middle(foe) - pos).Length();
            if (far < within) (nearest, within) = (foe, far);
        }
        return nearest;
    }

    /// <summary>Flies away from a creature.</summary>
    void Shy(Enemy foe, float dt)
    {
        var away = pos - Middle(foe);
        if (away.Length() < 2) away = new(-facing, 0.5f);
        away = away / away.Length() + new Vector2(0, SCARE_UP);
        away /= away.Length();
        if (!scared)
        {
            (scared, vel) = (true, vel + away * SCARE_JOLT);
            SetOutAgain();
        }
        var safe = Middle(foe) + away * (SCARE_KEEP * Cfg.droneShy);
        Steer(safe with { Y = Math.Max(safe.Y, SCARE_FLOOR) }, dt, SCARE_SPEED, SCARE_ACCEL);
    }

    /// <summary>
    /// Starts the flight to the load, or with it, again: an interruption takes the drone away from where it was to aim and sink.
    /// </summary>
    void SetOutAgain() => Enter(Fetching ? St.ToNode : carrying ? St.ToBelt : state);

    /// <summary>Flies to a gathering at the tree, and waits there. False if there is none, or still time for work.</summary>
    bool Gather(World w, float dt)
    {
        if (w.Tree.Alive() is not { Gathering: true } tree) return gatherGo = false;
        float height = tree.Plinth.DeckY + Math.Max(tree.DomeHeight, FULL_DOME) / 2;
        float speed = GATHER_PACE * Cfg.droneSpeed;
        if (!gatherGo)
        {
            gatherSide = pos.X < tree.X ? -1 : 1;
            float travel = (new Vector2(tree.X + gatherSide * GATHER_SIDE, height) - pos).Length() / Math.Max(speed, 1);
            if (tree.GatherLeft > travel + GATHER_EARLY) return false;
            gatherGo = true;
            SetOutAgain();
        }
        float drift = GATHER_DRIFT * (0.5f + 0.5f * Maths.Sin(DRIFT_RATE * WorldTime.Now));
        Steer(new(tree.X + gatherSide * (GATHER_SIDE + drift), height), dt, speed);
        return true;
    }
}
