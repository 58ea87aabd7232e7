using System.Text;

namespace Tarnwel;

// The developers' server. A build names it in "bench_upload.json"; without that file the game never contacts it.
public sealed partial class Bench
{
    public sealed class UploadTo
    {
        /// <summary>Address to which passports (the runs' reports) are sent, and the key with which the server accepts them.</summary>
        public string url, key;

        /// <summary>Key with which the same server accepts logs.</summary>
        public string token;

        public string Root => new Uri(url).GetLeftPart(UriPartial.Authority) + "/";
    }

    /// <summary>Address of the server's root, "https://…/"; null if the build names no server.</summary>
    public static string Host => Target()?.Root;

    /// <summary>Reads the server's address and keys; null if the build names none, or an address that isn't safe.</summary>
    public static UploadTo Target()
    {
        try
        {
            if (StreamFile.Path("bench_upload.json") is not { } path) return null;
            var to = Json.Read<UploadTo>(File.ReadAllText(path));
            if (string.IsNullOrEmpty(to?.url) || string.IsNullOrEmpty(to.key)) return null;
            if (new Uri(to.url) is { Scheme: "https" } or { Scheme: "http", IsLoopback: true }) return to;
            Log.Warn("Контрольный прогон: адрес выгрузки не прочитан — нужен https или адрес этой же машины");
        }
        catch (Exception error)
        {
            // The error's own message might quote the file with its keys.
            Log.Warn("Контрольный прогон: адрес выгрузки не прочитан — " + error.GetType().Name);
        }
        return null;
    }

    /// <summary>Sends a passport; returns false if there is no server to send it to.</summary>
    /// <param name="timeout">Seconds that the server may take to reply.</param>
    static bool Post(string json, int timeout, Action<WebCall> ended)
    {
        if (Target() is not { } to) return false;
        var call = WebCall.Post(to.url, Encoding.UTF8.GetBytes(json), "application/json");
        (call.Headers["X-Bench-Key"], call.TimeoutSeconds) = (to.key, timeout);
        call.Ended += ended;
        call.Send();
        return true;
    }
}
