namespace Tarnwel;

public static partial class MusicBoard
{
    /// <summary>Opens the folder of the playing track's pack in the system's file browser, or that of the pack picked.</summary>
    static void OpenInFolder()
    {
        var track = Current();
        string pack = (track?.Pack ?? PickedPack()).Id;
        if (FolderOf(pack) is not { } folder) return;
        string file = track == null ? null : FileIn(folder, track.Single);
        // Explorer can also select a file: that of the track's full version. Explorer's arguments go as a list, so that no file's
        // name can add one of its own.
        bool shown = OperatingSystem.IsWindows()
            ? Desktop.Start("explorer.exe", file != null ? ["/select,", file] : [folder]) != null
            : Desktop.OpenFolder(folder);
        if (!shown) Log.Warn("Плеер: не открыть папку — " + folder);
    }

    /// <summary>
    /// Returns the folder with a pack's music: files that somebody put into the project, or else those that tools/sound has made.
    /// </summary>
    static string FolderOf(string pack)
    {
        if (string.IsNullOrEmpty(GameConfig.Root)) return null;
        string[] places =
        [
            Path.Combine(GameConfig.Root, "Assets", "Resources", "Music", pack),
            Path.Combine(GameConfig.Root, "Made", "Music", pack),
        ];
        return Array.Find(places, Directory.Exists);
    }

    /// <summary>Returns the file with this name, whatever its extension; null if there is none.</summary>
    static string FileIn(string folder, string stem) =>
        string.IsNullOrEmpty(stem)
            ? null
            : Directory.EnumerateFiles(folder, stem + ".*")
                .FirstOrDefault(file => !file.EndsWith(".tmp", StringComparison.Ordinal));
}
