using System.Text.RegularExpressions;
using Tarnwel;

namespace Game.Tests.Render;

public partial class FontTests
{
    /// <summary>A machine may have no fonts of its own, and then shows an empty box for a letter that the game's fonts lack.</summary>
    [Fact]
    public void EveryLetterOfTheGamesTextsComesWithIt()
    {
        var letters = Directory.GetFiles(Project.In("Assets", "Scripts"), "*.cs", SearchOption.AllDirectories)
            .SelectMany(file => TEXT().Matches(File.ReadAllText(file))).SelectMany(text => text.Value).ToHashSet();
        Assert.True(letters.Count > 150);
        letters.RemoveWhere(letter => Font.Standard.Has(letter));
        Assert.Empty(letters);
    }

    [GeneratedRegex("(?<=\")[^\"\r\n]+(?=\")")]
    private static partial Regex TEXT();
}
