namespace Tarnwel;

// "--turret": the labs are cleared of rubble, and everything is paid and ordered, so that one can watch both turrets come into
// being.
public partial class World
{
    void ShowTurrets()
    {
        // Pixels from the lab to the hero, and from him to the worker on either side.
        const float BESIDE_LAB = 70, APART = 60;
        if (!turretDemo) return;
        if (Labs.Count > 0) PutHero(Labs.MinBy(lab => Math.Abs(lab.X)).X + BESIDE_LAB);
        hero.Energy = hero.MaxEnergy;
        foreach (var lab in Labs) lab.DebugClear();
        Turret.DebugAutoPay = true;
        if (!KeysAreNew) return;
        foreach (var turret in Turrets) turret.DebugPayTier();
        SpawnWorker(side: -1, hero.X - APART, Robot.Role.Miner);
        SpawnWorker(side: 1, hero.X + APART, Robot.Role.Repairman);
        foreach (var turret in Turrets) LayIronBy(turret);
        foreach (var orb in Orbs) orb.DebugOrder();
    }

    /// <summary>Drops more iron for a printer that begs: the two turrets' six tiers need more than the first two chunks.</summary>
    void TurretDemo()
    {
        if (turretDemo && Drone.Lives() && IronQueue.First is { } turret && !Drone.IronToFetch(this)) LayIronBy(turret);
    }

    void LayIronBy(Turret turret)
    {
        // Pixels from the turret towards the base, and above the ground.
        const float INWARD = 60, HEIGHT = 20;
        Under<OreShard>(Stage).Init(new(turret.X - turret.Side * INWARD, HEIGHT), default, flipped: false);
    }
}
