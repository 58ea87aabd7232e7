namespace Tarnwel;

/// <summary>
/// An installed copy asks the developers' server for the newest version, once per start. A newer one is remembered: from then on
/// the menu tells of the update without asking again, also offline, until it is installed.
/// </summary>
public static class UpdateCheck
{
    /// <summary>Seconds that the server may take to reply.</summary>
    const int TIMEOUT = 15;

    public sealed class Manifest
    {
        public string version;
    }

    /// <summary>Whether a newer version is known.</summary>
    [Lasting(Because.PROGRAM)] public static bool Available { get; private set; }

    /// <summary>File with the newest version that the server has named; it exists only once that was newer.</summary>
    static string Memo => Path.Combine(Folders.Persistent, "update.txt");

    [OnStart(SceneStart.After)]
    static void Boot()
    {
        // The launch key only shows how the menu tells of an update.
        if (App.Args.Contains("--update")) Available = true;
        else if (!App.Batch && GameConfig.Project == null) Ask();
    }

    internal static void Ask()
    {
        Available = Newer(Read(Memo), App.Version);
        // Nobody is asked once a newer version is known, nor by a build without the server's address.
        if (Available || Bench.Host is not { } host) return;

        // A computer's development build has a version of its own, in the server's folder "black".
        string file = App.Android ? "android/version.txt" : App.DevelopmentBuild ? "black/manifest.json" : "manifest.json";

        // The time makes each address different, so that no cache replies in place of the server.
        var call = WebCall.Get($"{host}{file}?t={DateTime.UtcNow.Ticks}");
        call.TimeoutSeconds = TIMEOUT;
        call.Ended += Hear;
        call.Send();
    }

    static void Hear(WebCall call)
    {
        if (!call.Ok) return;
        try
        {
            string remote = (App.Android ? call.Text.Trim() : Json.Read<Manifest>(call.Text)?.version) ?? "";
            Available = Newer(remote, App.Version);
            if (Available) SafeFile.Write(Memo, remote);
            Log.Info($"Обновление: на сервере {remote}, у нас {App.Version}{(Available ? " — есть новее" : "")}");
        }
        catch (Exception error) { Log.Warn("Обновление: ответ сервера не разобран — " + error.Message); }
    }

    /// <summary>Returns a small file's text, trimmed; null if the file doesn't exist or can't be read.</summary>
    public static string Read(string path)
    {
        try { return File.Exists(path) ? File.ReadAllText(path).Trim() : null; }
        catch (Exception) { return null; }
    }

    /// <summary>
    /// Whether version a is newer than b. They are compared number by number; a part that is missing or isn't a number counts as
    /// 0.
    /// </summary>
    public static bool Newer(string a, string b)
    {
        static int At(string[] parts, int i) => i < parts.Length && int.TryParse(parts[i], out int n) ? n : 0;
        if (string.IsNullOrEmpty(a) || string.IsNullOrEmpty(b)) return false;
        string[] ofA = a.Split('.'), ofB = b.Split('.');
        for (int i = 0; i < Math.Max(ofA.Length, ofB.Length); i++)
            if (At(ofA, i) != At(ofB, i)) return At(ofA, i) > At(ofB, i);
        return false;
    }
}
