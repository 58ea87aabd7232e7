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
}
