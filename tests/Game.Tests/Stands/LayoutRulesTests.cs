/*
 * Marks rules through LayoutRules.Toggle, asks for the marks through Has, and then reads the JSON
 * file itself through OnDisk, so that both the answers and what is stored are checked. Write puts
 * another text in that file, as if it came from elsewhere. The marks are expected to be empty when
 * a test begins. The last test needs no file and compares the rules' texts with the game's
 * settings.
 */
using System.Text.RegularExpressions;
using Tarnwel;

namespace Game.Tests.Stands;

public class LayoutRulesTests
{
    /// <summary>Numbers of marks that a developer can give a rule.</summary>
    const int OK = 0, NO = 1, LIKE = 2;

    static string OnDisk => File.ReadAllText(LayoutRules.FilePath);

    [Fact]
    public void MarksAreIndependentAndKeptInTheFile()
    {
        Assert.False(LayoutRules.Has("acid", OK));
        // Toggle returns the new state of the mark: true here, and false below, where the same
        // call takes it away.
        Assert.True(LayoutRules.Toggle("acid", LIKE));
        Assert.True(LayoutRules.Toggle("map_seed", NO));
        Assert.True(LayoutRules.Toggle("map_seed", OK));
        Assert.True(LayoutRules.Has("map_seed", NO) && LayoutRules.Has("map_seed", OK) && !LayoutRules.Has("map_seed", 7));

        var marks = Json.Read<LayoutRules.Sheet>(OnDisk).marks;
        // The order isn't that of marking, for acid was marked first.
        Assert.Equal(["map_seed", "acid"], marks.Select(mark => mark.id));
        Assert.Equal(LayoutRules.All.First(rule => rule.Id == "acid").Text, marks[1].text);

        Assert.False(LayoutRules.Toggle("acid", LIKE));
        // With its only mark the whole entry leaves the file.
        Assert.DoesNotContain("acid", OnDisk);
    }

    /// <summary>The later of two entries counts, and one whose rule is gone stays as it was.</summary>
    [Fact]
    public void MarksOfOldRulesStay()
    {
        Write("""{"marks":[{"id":"gone","text":"old","dislike":true},{"id":"acid","ok":true},{"id":"acid","no":true},null]}""");
        Assert.False(LayoutRules.Has("acid", OK));
        Assert.True(LayoutRules.Has("acid", NO));
        // This rewrites the file: the null goes, the two entries for acid become one, and the
        // unknown rule moves to the end.
        LayoutRules.Toggle("map_seed", OK);
        var marks = Json.Read<LayoutRules.Sheet>(OnDisk).marks;
        Assert.Equal(["map_seed", "acid", "gone"], marks.Select(mark => mark.id));
        Assert.Equal(("old", true), (marks[2].text, marks[2].dislike));
    }

    /// <summary>A second copy of the game, or a colleague whose file was fetched meanwhile, has marked rules too.</summary>
    [Fact]
    public void MarksThatOthersHaveSetMeanwhileStay()
    {
        LayoutRules.Toggle("acid", OK);
        Write("""{"marks":[{"id":"map_seed","no":true}]}""");
        // Toggle must take in the file before it writes. So map_seed survives, and acid, which
        // only the replaced file held, is gone.
        LayoutRules.Toggle("weed", LIKE);
        Assert.Equal(["map_seed", "weed"], Json.Read<LayoutRules.Sheet>(OnDisk).marks.Select(mark => mark.id).Order());
        Assert.True(LayoutRules.Has("map_seed", NO) && !LayoutRules.Has("acid", OK));
    }

    [Fact]
    public void AFileThatCantBeReadIsSetAside()
    {
        const string BROKEN = """{"marks":[{"id":"acid","ok":tr""";
        using var watch = new Party("--seed=1");
        Write(BROKEN);
        Assert.True(LayoutRules.Toggle("map_seed", OK));
        Assert.Contains(watch.TakeErrors(), line => line.StartsWith("Правила разметчика: не прочесть", StringComparison.Ordinal));
        Assert.Equal(BROKEN, File.ReadAllText(LayoutRules.FilePath + ".broken"));
        Assert.Contains("map_seed", OnDisk);
    }

    /// <summary>A rule names a setting by its title, and may tell the built-in value behind it, in brackets.</summary>
    [Fact]
    public void RulesTellTheSettingsOfTheGame()
    {
        var settings = from section in ConfigFields.Sections
                       from box in BiomeSectionAttribute.Boxes(section, new())
                       from row in ConfigFields.Marked<ParamAttribute>(box.Box.GetType())
                       select $"«{row.Mark.Title}» ({row.Field.GetValue(box.Box)})";
        // Only a title with a whole number in brackets is compared, so a changed default or title
        // fails here until the rule's text follows.
        var told = LayoutRules.All.SelectMany(rule => Regex.Matches(rule.Text, @"«[^»]+» \(\d+\)").Select(match => match.Value));
        Assert.Empty(told.Except(settings));
    }

    static void Write(string text)
    {
        Directory.CreateDirectory(GameConfig.Folder);
        File.WriteAllText(LayoutRules.FilePath, text);
    }
}
