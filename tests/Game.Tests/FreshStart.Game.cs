namespace Tarnwel.Harness;

// The game's part of a fresh start.
static partial class FreshStart
{
    /// <summary>
    /// Loads the pictures that most worlds show, those of the titan, the warlord and the eye in the rock among them, and the length
    /// of each sound.
    /// </summary>
    static partial void Preload()
    {
        Tex.WarmAll();
        Tex.Warm(Tex.TITAN);
        Tex.Warm(Tex.WARLORD);
        Tex.Warm(Tex.RIFT);
        foreach (int side in (int[])[-1, 1]) Tex.Warm(Tex.RIFT_SIDED, side);
        foreach (string folder in Sfx.FOLDERS) Assets.LoadAll<AudioClip>(folder);
    }

    /// <summary>Settings files that each test gets. Others, such as effects.json, hold whatever a developer has left there.</summary>
    static readonly string[] SETTINGS = ["config.json", "project.json"];

    /// <summary>
    /// The files as they were when this process began. The game that is played beside the tests may write into the originals.
    /// </summary>
    static readonly byte[][] settings =
        [.. SETTINGS.Select(static name => File.ReadAllBytes(Game.Tests.Project.In("settings", name)))];

    /// <summary>A developer's game writes into the project's settings, so each test has a copy of them.</summary>
    static partial void Furnish(string folder)
    {
        string own = Directory.CreateDirectory(Path.Combine(folder, "settings")).FullName;
        for (int i = 0; i < SETTINGS.Length; i++) File.WriteAllBytes(Path.Combine(own, SETTINGS[i]), settings[i]);
        (GameConfig.project, GameConfig.projectKnown) = (folder, true);
    }
}
