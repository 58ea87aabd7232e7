using System.Text.RegularExpressions;
using Tarnwel;

namespace Game.Tests.Save;

/// <summary>One value of a party's file is damaged. Nothing may be lost with it that the other values can replace.</summary>
public class DamagedFieldsTests
{
    /// <summary>Finds a field whose value is a number, a flag, or a list that holds no other lists or objects.</summary>
    static readonly Regex FIELD =
        new("""(?<!\\)"(?<name>\w+)":(?<value>-?[\d.]+|NaN|true|false|\[[^][{}]*\])(?=[,}])""");

    static readonly string[] NUMBERS = ["0", "-1", "900000"];

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void NoDamagedFieldCostsTheLastThingOfAKind(int seed)
    {
        const int DAMAGES = 20;
        var random = new Random(seed);
        string text = RichParty();
        string[] owned = Load(text);
        Assert.True(owned.Length > 30, string.Join(' ', owned));
        Match[] fields = Fields(text);
        for (int i = 0; i < DAMAGES; i++)
        {
            var field = fields[random.Next(fields.Length)];
            string damaged = Damages(field).ElementAt(random.Next(Damages(field).Count()));
            string[] lost = [.. owned.Except(Load(text[..field.Index] + damaged + text[(field.Index + field.Length)..]))];
            Assert.True(lost.Length == 0, $"{field.Value} became {damaged}, which cost {string.Join(", ", lost)}");
        }
    }

    [Fact]
    public void ADenWhosePlaceIsDamagedGetsANewOneAndNotTheBase()
    {
        string file = Path.Combine(Folders.Persistent, "damaged.json");
        using (var party = new Party("--seed=5", "--save=" + file)) Assert.True(party.World.WriteSave());
        var save = SaveGame.ReadFile(file);
        Assert.Equal(2, save.world.places.dens.Count);
        const float INSIDE_BASE = 5;
        foreach (var den in save.world.places.dens) den.x = INSIDE_BASE;
        SaveGame.Write(save, file);
        using var again = new Party("--save=" + file);
        Assert.Equal(2, again.World.Dens.Count);
        Assert.All(again.World.Dens, den => Assert.True(Math.Abs(den.X) > World.CAVE_X, $"A den lies at {den.X}."));
    }

    [Theory]
    [InlineData("islands")]
    [InlineData("megapolis")]
    public void APartyWhoseBiomeHasLostItsNameIsStillThere(string biome)
    {
        string file = Path.Combine(Folders.Persistent, "damaged.json");
        using (var party = new Party("--seed=5", "--biome=" + biome, "--save=" + file)) Assert.True(party.World.WriteSave());
        var save = SaveGame.ReadFile(file);
        save.biome = null;
        SaveGame.Write(save, file);
        using var again = new Party("--save=" + file);
        Assert.Equal(biome, Biomes.Current.Key);
    }

    /// <summary>
    /// The texts that may take a field's place. Either its name is damaged, or its value is: another number, or a list that is
    /// empty, begins with null, or has its first item twice.
    /// </summary>
    static IEnumerable<string> Damages(Match field)
    {
        string value = field.Groups["value"].Value;
        string[] others = value is "true" or "false" or "[]" ? [] : value[0] != '[' ? NUMBERS
            : ["[]", "[null," + value[1..], $"[{value[1..^1].Split(',')[0]},{value[1..]}"];
        return [$"\"?\":{value}", .. others.Select(other => $"\"{NameOf(field)}\":{other}")];
    }

    /// <summary>Each field once, except for the version: a party of another version is refused.</summary>
    static Match[] Fields(string text) =>
        [.. FIELD.Matches(text).DistinctBy(NameOf).Where(field => NameOf(field) != "version")];

    static string NameOf(Match field) => field.Groups["name"].Value;

    static string RichParty()
    {
        using var party = new Party("--seed=11", "--biome=desert", "--biomevisit=2", "--peace");
        Lives.ASecondOfPlay(party);
        party.World.MakeOutpost(party.World.Caves[1].X, side: 1, built: true);
        var save = party.World.Capture();
        save.version = SaveData.VERSION;
        save.atlas.Add(new() { key = "wastes", visit = 1 });
        return Json.Write(save);
    }

    /// <summary>Loads a party. Returns the kinds of things on its map, and the ids of the walkers in its hangar.</summary>
    static string[] Load(string text)
    {
        string file = Path.Combine(Folders.Persistent, "damaged.json");
        File.WriteAllText(file, text);
        using var party = new Party("--seed=999", "--peace", "--save=" + file);
        party.Frames(20);
        var w = party.World;
        var things = Scenes.All<Entity>(inactiveToo: true).Where(thing => thing.X >= World.WorldLo && thing.X <= World.WorldHi);
        return
        [
            // Walls that had to be planned anew may stand where a weed would grow.
            .. things.Select(thing => thing.GetType().Name).Distinct().Where(kind => kind != "WeedPlot"),
            .. w.VisitOrder().Where(card => w.Hq.Hangar.Holds(card.Walker)).Select(card => card.Walker.Id),
        ];
    }
}
