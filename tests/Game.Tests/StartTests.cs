namespace Game.Tests;

public class StartTests
{
    [Fact]
    public void WithoutAScreenTheGameSaysSoAndFails()
    {
        string home = Directory.CreateTempSubdirectory().FullName;
        var errors = new List<string>();
        var surroundings = new Dictionary<string, string>
        {
            ["DISPLAY"] = "", ["WAYLAND_DISPLAY"] = "", ["SDL_VIDEODRIVER"] = "x11", ["HOME"] = home, ["XDG_DATA_HOME"] = home,
        };
        using var game = Desktop.Start("dotnet", [typeof(Program).Assembly.Location], home, surroundings, errors: errors.Add);
        Assert.True(game.WaitForEnd(60_000));
        Assert.Equal(1, game.ExitCode);
        Assert.Contains("экран не найден", string.Join('\n', errors));
        Directory.Delete(home, recursive: true);
    }

    /// <summary>
    /// The scripts note what they have found in order, to start faster the next time. Here the folder for that is missing; a player
    /// may also lack the right to write there.
    /// </summary>
    [Fact]
    public void WhereNothingCanBeWrittenTheGameStillStarts()
    {
        string[] script = ["-ec", "root=$0/none; source \"$0/tools/ready.sh\"; remember; echo started", Project.In()];
        var said = new List<string>();
        using var shell = Desktop.Start("bash", script, output: said.Add, errors: said.Add);
        Assert.True(shell.WaitForEnd(60_000));
        Assert.Equal(["started"], said);
    }
}
