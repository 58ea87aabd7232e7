using System.Collections;
using System.Reflection;
using Tarnwel;

namespace Game.Tests.Save;

/// <summary>
/// A party that is saved and loaded by another run is the same party: in the living world, and in its next save.
/// </summary>
public class RoundTripTests
{
    /// <summary>Frames within which things may work out again by themselves what the file doesn't keep.</summary>
    const int MEND_FRAMES = 6 * 60;

    /// <summary>Values that may differ: the time of saving, and seconds of digging, which a load forgets for an open crystal.</summary>
    static readonly string[] ALLOWED = ["stamp", "digT"];

    [Theory]
    [InlineData(nameof(Lives.ASecondOfPlay),    "--seed=5")]
    [InlineData(nameof(Lives.DayAndHalfANight), "--seed=5 --day=4")]
    [InlineData(nameof(Lives.DayAndHalfANight), "--seed=7 --day=9 --biome=winter --biomevisit=3")]
    [InlineData(nameof(Lives.IntoTheSecondSol), "--seed=11 --biome=desert")]
    [InlineData(nameof(Lives.IntoTheSecondSol), "--seed=5 --biome=islands")]
    [InlineData(nameof(Lives.ThreeThingsAtOnce), "--seed=5 --biome=desert --peace")]
    [InlineData(nameof(Lives.InTheColossus),    "--seed=5 --biome=megapolis")]
    [InlineData(nameof(Lives.CaravanInAnOasis), "--seed=5 --biome=desert --caravan")]
    [InlineData(nameof(Lives.CaravanHalfDrained), "--seed=5 --biome=desert --caravan=trip")]
    [InlineData(nameof(Lives.TitanHalfHauled),  "--seed=5")]
    [InlineData(nameof(Lives.CaveUnderSiege),   "--seed=5 --warlord=siege")]
    [InlineData(nameof(Lives.OrbsUnderWay),     "--seed=5 --peace")]
    [InlineData(nameof(Lives.TwoInTrouble),     "--seed=5 --peace --coop")]
    public void APartyComesBackAsItWas(string life, string keys)
    {
        string file = Path.Combine(Folders.Persistent, "party.json");
        SaveData saved;
        Census before;
        using (var party = new Party([.. keys.Split(' '), "--save=" + file]))
        {
            typeof(Lives).GetMethod(life).CreateDelegate<Action<Party>>()(party);
            saved = WriteAndRead(party.World, file);

            // Unless two play, the loaded party leaves the second seat empty, and the planks that waited there go to the base.
            party.World.BankAbsentSecond();
            before = new();
        }
        (saved.plankBank, saved.secondSeat.basePlanks) = (saved.plankBank + saved.secondSeat.basePlanks, 0);

        // With another seed and without the first run's keys: the file alone must tell all but who plays.
        string[] players = saved.secondSeat.seated ? ["--coop"] : [];
        using (var party = new Party(["--seed=999", "--save=" + file, .. players]))
        {
            var losses = before.Losses();
            string[] records = [.. Differences(saved, WriteAndRead(party.World, file), "record")];

            for (int i = 0; i < MEND_FRAMES; i++)
            {
                party.Frames();
                losses.RemoveAll(loss => loss.Mended());
            }
            string[] lines = [.. losses.DistinctBy(loss => loss.What).Select(loss => loss.Line), .. records];
            Assert.True(lines.Length == 0, $"Save these, or say in {nameof(Passing)}.cs why not:\n{string.Join('\n', lines)}");
        }
    }

    [Fact]
    public void EveryMemberThatPassingNamesStillExists()
    {
        string[] members =
            [.. typeof(World).Assembly.GetTypes().SelectMany(type => type.GetMembers().Select(m => $"{type.Name}.{m.Name}"))];
        Assert.DoesNotContain(Passing.MEMBERS, name => !members.Any(member => Passing.Names(name, member)));
    }

    static SaveData WriteAndRead(World world, string file)
    {
        Assert.True(world.WriteSave());
        return SaveGame.ReadFile(file);
    }

    /// <summary>Every value that isn't the same in both, with its way from the root.</summary>
    internal static IEnumerable<string> Differences(object a, object b, string path)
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

    /// <summary>In a file null, an empty text and an empty list are the same.</summary>
    static bool Same(object a, object b) => Equals(a is "" ? null : a, b is "" ? null : b) || (a ?? b) is ICollection { Count: 0 };
}
