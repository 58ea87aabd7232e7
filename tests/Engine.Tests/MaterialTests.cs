/*
 * Loads the materials under the project's Assets/Resources inside Card.Run, and fails if one is
 * unsupported or anything is logged meanwhile.
 */
namespace Engine.Tests;

public class MaterialTests
{
    static readonly string project = Above(AppContext.BaseDirectory);

    /// <summary>
    /// Climbs from the build's output to the folder that holds Assets; above the root, Path.Combine
    /// throws on null.
    /// </summary>
    static string Above(string folder) => Directory.Exists(Path.Combine(folder, "Assets")) ? folder : Above(Path.GetDirectoryName(folder));

    [Fact]
    public void EveryMaterialCompiles() => Card.Run(() =>
    {
        Assets.LookIn(Path.Combine(project, "Assets/Resources"));
        var errors = new List<string>();
        void Note(string message, string stack, LogLevel level) => errors.Add(message);
        Log.Written += Note;
        var materials = Assets.LoadAll<Material>("Materials");
        // Assert.All would pass on an empty list.
        Assert.NotEmpty(materials);
        Assert.All(materials, m => Assert.True(m.Supported, m.Name));
        Log.Written -= Note;
        Assert.Empty(errors);
    });
}
