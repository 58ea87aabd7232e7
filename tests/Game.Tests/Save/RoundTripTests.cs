using System.Collections;
using System.Reflection;
using Tarnwel;

namespace Game.Tests.Save;

/// <summary>A party that is saved, taken up and saved again is the same party.</summary>
public class RoundTripTests
{
    static readonly string[] ALLOWED = ["stamp"];

    [Theory]
    [InlineData("--seed=5", 1)]
    [InlineData("--seed=11 --biome=desert", 400)]
    public void APartyComesBackAsItWas(string keys, int seconds)
    {
        string file = Path.Combine(Folders.Persistent, Path.GetRandomFileName() + ".json");
        string[] all = [.. keys.Split(' '), "--save=" + file];
        SaveData saved;
        using (var party = new Party(all))
        {
            Crew(party.World);
            party.Seconds(seconds);
            Live(party.World);
            saved = Written(party.World, file);
        }
        // Nobody sits in the second seat when it is taken up, so the planks that waited for him go to the base.
        (saved.plankBank, saved.secondSeat.basePlanks) = (saved.plankBank + saved.secondSeat.basePlanks, 0);
        using (var party = new Party(all))
        {
            Assert.NotEmpty(party.World.resume.robots);
            Assert.Empty(Differences(saved, Written(party.World, file), ""));
            party.Seconds(1);
        }
    }

    static SaveData Written(World world, string file)
    {
        Assert.True(world.WriteSave());
        return SaveGame.ReadFile(file);
    }

    static void Crew(World w)
    {
        float x = -200;
        foreach (var head in RobotParts.Heads)
            foreach (var body in head.Bodies)
                w.SpawnUnit(x < 0 ? -1 : 1, x += 40, head, body, head.Chassis[w.Robots.Count % head.Chassis.Count]);
    }

    /// <summary>Things that take a party hours.</summary>
    static void Live(World w)
    {
        w.hud.Played = 7300.5f;
        (w.hero.X, w.hero.Energy) = (333.25f, 4.5f);
        (w.PlankBank, w.HintsDone, w.BossSeen, w.WindPileDue) = (3, 5, true, 9);
        (w.parkedGrams, w.parkedPlanks) = (12.5f, 2);
        (w.OxygenFreed, w.Oxygen, w.OxygenFrom, w.oxyRun) = (true, 0.25f, -300, 41);
        (w.satFallX, w.satFallAt, w.prowlT, w.spawnTimer) = (1200, 33, 4, 5);
        w.prowlHeat = [0.5f, 1];
        w.HintClocks.keyT = 8;
        w.atlas.Add(new() { key = "winter", visit = 2, towerGone = true, json = Json.Write(new SaveData { stamp = "«\"\\» — вчера" }) });
    }

    /// <summary>Every value that isn't the same in both, with its way from the root.</summary>
    static IEnumerable<string> Differences(object a, object b, string path)
    {
        if (a is IList list && b is IList other)
        {
            if (list.Count != other.Count) return [$"{path}: {list.Count} entries, then {other.Count}"];
            return Enumerable.Range(0, list.Count).SelectMany(i => Differences(list[i], other[i], $"{path}[{i}]"));
        }
        var type = (a ?? b)?.GetType();
        if (type?.Namespace != typeof(SaveData).Namespace) return Same(a, b) ? [] : [$"{path}: {a}, then {b}"];
        (a, b) = (a ?? Activator.CreateInstance(type), b ?? Activator.CreateInstance(type));
        return type.GetFields(BindingFlags.Instance | BindingFlags.Public).Where(f => !ALLOWED.Contains(f.Name))
            .SelectMany(f => Differences(f.GetValue(a), f.GetValue(b), path + "." + f.Name));
    }

    /// <summary>The file knows no difference between nothing and an empty text.</summary>
    static bool Same(object a, object b) => Equals(a is "" ? null : a, b is "" ? null : b) || (a ?? b) is ICollection { Count: 0 };
}
