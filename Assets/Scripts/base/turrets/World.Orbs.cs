namespace Tarnwel;

// Orbs are laid one at a time.
public sealed partial class World
{
    /// <summary>The next orb waits for a place where nobody looks.</summary>
    public bool orbWaiting;

    public Turret TurretOf(int side) => Turrets.Find(turret => turret.Lives() && turret.Side == side);

    public TurretOrb MakeOrb(float x, Turret owner)
    {
        var orb = Under<TurretOrb>(Stage);
        orb.Init(x, owner);
        Orbs.Add(orb);
        return orb;
    }

    /// <summary>On a test stand no other follows.</summary>
    public void OrbSeated()
    {
        if (OnOwnStage) SpawnNextOrb(unseen: true);
    }

    /// <summary>Asks for the next orb once the last one has its turret. It may have to come where nobody looks.</summary>
    public bool SpawnNextOrb(bool unseen)
    {
        if (orbWaiting) return true;
        if (!unseen) return LayNextOrb(unseen: false);
        if (!LayNextOrb(unseen: true)) WaitOrb();
        return true;
    }

    public void WaitOrb()
    {
        orbWaiting = true;
        SpawnUnseen("шар турели", () => !(orbWaiting = !LayNextOrb(unseen: true)), tryNow: false);
    }

    public void ResumeOrb()
    {
        if (!orbWaiting) WaitOrb();
    }

    /// <summary>False when one is due and there is no place for it.</summary>
    public bool LayNextOrb(bool unseen)
    {
        if (Orbs.Exists(static orb => orb.Lives() && !orb.Seated)) return true;
        if (Turrets.Find(static turret => turret.Lives() && turret.Orb == null) is not { } owner) return true;
        float x = NextOrbX(unseen);
        if (float.IsNaN(x))
        {
            if (!unseen) Log.Error("Разметчик: шару турели нет чистого места ни с одной стороны");
            return false;
        }
        if (!WindowClear(MakeOrb(x, owner), out float top))
            Log.Warn("Разметчик: шар — окно по рисунку выше паспорта, высота рисунка " + Maths.RoundInt(top));
        return true;
    }

    /// <summary>One throw of the dice picks the side and seeds the search, so that both machines find the same place.</summary>
    float NextOrbX(bool unseen)
    {
        const int SEEDS = 1 << 24;
        float roll = Dice.value, margin = Math.Max(0, GameConfig.I.turret.orbUnseen) + TurretOrb.HALF;
        int side = roll < 0.5f ? -1 : 1;
        Func<float, bool> ok = unseen ? at => !OnScreen(at, margin) : null;
        using var seeded = new Dice.Scope((int)(roll * SEEDS));
        return OrbSpot(side, ok) is var x && float.IsNaN(x) ? OrbSpot(-side, ok) : x;
    }

    IronQueue IronQueue => field ??= new();
    public void RequestIron(Turret t) => IronQueue.RequestIron(t);

    /// <summary>Whether a turret waits for iron from the drone.</summary>
    public bool HasIronRequest => IronQueue.HasIronRequest;

    /// <summary>Returns the turret that has waited longest for iron, and strikes it off the queue; null if none waits.</summary>
    public Turret TakeIronRequest() => IronQueue.TakeIronRequest();
}
