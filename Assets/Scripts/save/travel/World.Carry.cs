namespace Tarnwel;

// What stays in a biome that is left, and what goes along with the party.
public sealed partial class World
{
    /// <summary>
    /// A biome's record for the atlas, the list of biomes that the party has left. It holds no atlas of its own, and nothing of
    /// this machine's clock or statistics: that travels with the party, and two machines must store the same text.
    /// </summary>
    public static BiomeStoreSave Store(SaveData party, string key, int visit, bool towerGone)
    {
        var kept = (party.atlas, party.stamp, party.debugLaunch, party.world.statsId, party.world.statsTime);
        (party.atlas, party.stamp, party.debugLaunch, party.world.statsId, party.world.statsTime) = ([], null, null, null, 0);
        party.version = SaveData.VERSION;
        string json = Json.Write(party, pretty: false);
        (party.atlas, party.stamp, party.debugLaunch, party.world.statsId, party.world.statsTime) = kept;
        return new() { key = key, visit = visit, towerGone = towerGone, json = json };
    }

    /// <summary>Moves what belongs to the party into the record of the biome that it enters.</summary>
    public static void Carry(SaveData from, SaveData to)
    {
        (to.stamp, to.debugLaunch, to.hero) = (from.stamp, from.debugLaunch, from.hero);
        var second = from.secondSeat ?? new();
        // A friend at another machine flies along as he is. What any other second player carried waits for him at the next base.
        to.secondSeat = NetSolo ? second : second.Parked();

        // Each biome gives its own kind of walker.
        to.hero.kind = to.secondSeat.hero.kind = null;
        (to.plankBank, to.hintsDone, to.pets) = (from.plankBank, from.hintsDone, from.pets);

        // The sols that passed elsewhere bring no hurricane nearer, or each arrival would begin with one.
        if (to.weather.hurricaneFrom > 0) to.weather.hurricaneFrom += from.world.day - to.world.day;
        CarryWorld(from.world, to.world);
        CarryOrbit(from.rocket, to.rocket);
        if (to.rocket.approved) GiveBackBays(to);
    }

    /// <summary>
    /// Puts what was paid at the rocket workshops' bays into the base's battery, even if that is full: the party has got its rocket
    /// elsewhere, and the bays never open again.
    /// </summary>
    static void GiveBackBays(SaveData to)
    {
        foreach (var workshop in to.rocket.factories)
        {
            to.station += workshop.pay.Sum();
            workshop.pay.Clear();
        }
    }

    static void CarryWorld(WorldSave from, WorldSave to)
    {
        // Compared before the clock is carried over: "to" still has the hour at which the party left that biome.
        missedHere = (Dawn: from.day != to.day || to.night && !from.night, Turn: from.night != to.night);
        (to.statsId, to.statsTime, to.played) = (from.statsId, from.statsTime, from.played);
        (to.day, to.cycleT, to.night, to.zeroSol) = (from.day, from.cycleT, from.night, from.zeroSol);
        (to.shots, to.hits, to.vapors, to.vaporSparks) = (from.shots, from.hits, from.vapors, from.vaporSparks);
        (to.titan.key, to.titan.keyFound) = (from.titan.key, from.titan.keyFound);

        // Both players come from space. The record may still expect an absent one in a secret room.
        to.inRoom = [];

        // Tonight's raid goes on. With a new plan, all who have come out already would come a second time.
        if (missedHere is { Dawn: false, Turn: false }) return;
        var r = to.raid;
        // A red night ends with its dawn, at which all dens fall asleep.
        if (missedHere.Dawn) (to.blood, r.bloodDecor, to.caves.awake, to.caves.denAwake) = (false, false, [], false);

        // The raid that was under way belonged to another night.
        (r.spawnQueue, r.released, r.spawnTimer, r.crowdBorn, r.nightSeed) = (0, 0, 0, 0, 0);
        (r.day, r.leadLeft, r.leadRight, r.breedNames, r.breedLeft) = (-1, -1, -1, [], []);
        (r.cameOut, r.outBeforeWait, r.calm) = ([], -1, false);
    }

    static void CarryOrbit(RocketSave from, RocketSave to)
    {
        (to.rocketAt, to.approved, to.ribbons, to.platform) = (from.rocketAt, from.approved, from.ribbons, from.platform);
        (to.warlordLeft, to.warlordFollows, to.warlordDeckX) = (from.warlordLeft, from.warlordFollows, from.warlordDeckX);
        (to.bodies, to.deaths, to.aloft, to.aloftX, to.above) = (from.bodies, from.deaths, from.aloft, from.aloftX, null);
    }
}
