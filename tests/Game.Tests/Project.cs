using Tarnwel;

namespace Game.Tests;

/// <summary>The real project folder, which the game in a test doesn't see.</summary>
static class Project
{
    static readonly string root = GameConfig.FindProject(AppContext.BaseDirectory);

    public static string In(params string[] names) => Path.Combine([root, .. names]);
}
