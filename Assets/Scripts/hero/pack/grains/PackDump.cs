namespace Tarnwel;

/// <summary>Launch key --packparts: writes the layers of every backpack as pictures into Build/pack_parts, and quits.</summary>
public static class PackDump
{
    const string KEY = "--packparts";

    [OnStart(SceneStart.After)]
    public static void Run()
    {
        if (!App.Args.Contains(KEY)) return;
        string root = string.IsNullOrEmpty(GameConfig.Root) ? Folders.Data : GameConfig.Root;
        string folder = Path.Combine(root, "Build", "pack_parts");
        Directory.CreateDirectory(folder);
        var host = new SceneObject("PackDump");
        // Tests lists all backpacks of the game, despite its name.
        for (int i = 0; i < PackShape.Tests.Length; i++)
        {
            var pack = new Backpack(host, PackShape.Tests[i], sortOrder: 0, seed: 1);
            string prefix = Path.Combine(folder, "pack" + i);
            pack.DumpLayers(prefix);
            pack.Destroy();
            Log.Info($"Слои рюкзака «{PackShape.Tests[i].Title}»: {prefix}_*.png");
        }
        App.Quit();
    }
}
