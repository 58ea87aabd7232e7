namespace Tarnwel;

// A damaged file may name places beyond the ends of the map, where no player ever gets to what stands there.
public sealed partial class World
{
    /// <summary>
    /// Maximum height in pixels for a drone of a saved party. No drone flies as high, but from a damaged file's height it would
    /// need hours to come home.
    /// </summary>
    const float HIGHEST_DRONE = 1000;

    /// <summary>
    /// Maximum pixels beyond the end of the map at which creatures can be. The boss's lair, from which they come, lies a little
    /// outside.
    /// </summary>
    const float LAIR_OUTSIDE = 150;

    /// <summary>Brings things that a saved party has beyond the ends of the map back onto it. The ends must be known by then.</summary>
    void BringOntoMap(SaveData save)
    {
        var record = save.world;
        record.workshop.x = OntoMap(record.workshop.x);
        foreach (var trap in record.petTraps) trap.x = OntoMap(trap.x);
        foreach (var pile in record.lostPlanks) pile.x = OntoMap(pile.x);
        OntoMap(record.loosePlanks);
        foreach (var ore in save.ore) ore.x = OntoMap(ore.x);
        foreach (var rock in save.rocks) rock.x = OntoMap(rock.x);
        foreach (var turret in save.turrets) (turret.x, turret.driveTo) = (OntoMap(turret.x), OntoMap(turret.driveTo));
        foreach (var lab in save.labs) lab.x = OntoMap(lab.x);
        foreach (var orb in save.orbs) orb.x = OntoMap(orb.x);
        foreach (var wreck in save.wrecks) wreck.x = OntoMap(wreck.x);
        foreach (var satellite in save.satellites) satellite.x = OntoMap(satellite.x);
        foreach (var cocoon in save.cocoons) cocoon.x = OntoMap(cocoon.x);
        foreach (var crawler in save.crawlers) crawler.x = OntoMap(crawler.x);
        foreach (var enemy in save.enemies)
            if (Math.Abs(enemy.x - ClampMap(enemy.x)) > LAIR_OUTSIDE) enemy.x = OntoMap(enemy.x);
        foreach (var beast in save.herd.beasts) beast.x = OntoMap(beast.x);
        foreach (var pile in save.piles) pile.x = OntoMap(pile.x);
        foreach (var plant in save.acidPlants) plant.x = OntoMap(plant.x);
        foreach (var outpost in save.outposts) outpost.x = OntoMap(outpost.x);
        foreach (var depot in save.outpostDepots) depot.x = OntoMap(depot.x);
        OntoMap(save.shards);
        (save.tree.lostX, save.tree.weedX) = (OntoMap(save.tree.lostX), OntoMap(save.tree.weedX));
        foreach (var run in record.warlords.runs) run.x = OntoMap(run.x);
        satFallX = OntoMap(satFallX);
        (save.hero.x, save.secondSeat.hero.x) = (OntoMap(save.hero.x), OntoMap(save.secondSeat.hero.x));
        (save.caravan.oasisL, save.caravan.oasisR) = (OntoMap(save.caravan.oasisL), OntoMap(save.caravan.oasisR));
        OntoMap(record.astro);
        OntoMap(save.secondSeat.astro);
        OntoMap(save.rocket);
        save.drone.pos = new(OntoMap(save.drone.pos.X), Math.Clamp(save.drone.pos.Y, 0, HIGHEST_DRONE));
    }

    void OntoMap(AstroSave astro) => (astro.walkerX, astro.x) = (OntoMap(astro.walkerX), OntoMap(astro.x));

    void OntoMap(RocketSave rocket) =>
        (rocket.droneX, rocket.droneY) = (OntoMap(rocket.droneX), Math.Clamp(rocket.droneY, 0, HIGHEST_DRONE));

    void OntoMap(List<float> places)
    {
        for (int i = 0; i < places.Count; i++) places[i] = OntoMap(places[i]);
    }

    /// <summary>Returns a place as it is, or one near the end of the map beyond which it lies.</summary>
    float OntoMap(float x) => x < -HalfOf(side: -1) ? EDGE_PAD - HalfOf(side: -1)
        : x > HalfOf(side: 1) ? HalfOf(side: 1) - EDGE_PAD : x;
}
