namespace Tarnwel;

/// <summary>
/// Sends the developers a tester's logs, benchmark reports, parties, statistics and settings, when he asks for it in a phone's menu.
/// </summary>
public static partial class PhoneLogs
{
    /// <summary>Seconds that sending may take.</summary>
    const int TIMEOUT = 120;

    /// <summary>Length of a tester's identifier, and greatest length of a machine's name.</summary>
    const int TESTER_LENGTH = 6, WHO_LENGTH = 24;

    /// <summary>Letters and digits that aren't easily mistaken for each other.</summary>
    const string TESTER_LETTERS = "abcdefghijkmnpqrstuvwxyz23456789";

    /// <summary>Begins to send the logs to the server that also takes benchmark reports; returns false if it can't.</summary>
    /// <param name="done">Is told later whether the logs arrived.</param>
    public static bool Send(Action<bool> done)
    {
        if (Bench.Target() is not { } to) return false;
        byte[] archive;
        int count;
        try { archive = Pack(out count); }
        catch (Exception error)
        {
            Log.Warn("Логи не собраны: " + error.Message);
            return false;
        }
        var call = WebCall.Post(to.Root + "report.php", archive, "application/zip");
        call.TimeoutSeconds = TIMEOUT;
        (call.Headers["X-Key"], call.Headers["X-Tester"], call.Headers["X-Who"]) = (to.token ?? "", Tester(), Who());
        call.Ended += _ =>
        {
            bool accepted = call.Ok && call.Text.Trim() == "ok";
            Log.Info($"Логи с телефона: {count} файлов, {archive.Length / 1024} КБ — " +
                (accepted ? "отправлены" : $"не приняты: {call.Status} {call.Error}"));
            done(accepted);
        };
        call.Send();
        return true;
    }

    /// <summary>
    /// An identifier that tells one tester's reports from another's, and nothing about him; "phone0" if it can't be read or saved.
    /// </summary>
    public static string Tester()
    {
        string file = Path.Combine(Folders.Persistent, "tester.txt");
        try
        {
            string id = File.Exists(file) ? File.ReadAllText(file).Trim() : "";
            if (id.Length == TESTER_LENGTH && !id.Any(char.IsControl)) return id;
            SafeFile.Write(file, id = new(Random.Shared.GetItems<char>(TESTER_LETTERS, TESTER_LENGTH)));
            return id;
        }
        catch (Exception) { return "phone0"; }
    }

    /// <summary>The machine's model, in characters that a header may hold.</summary>
    public static string Who() => string.Concat(App.Device.Where(c => char.IsAsciiLetterOrDigit(c) || c == '-').Take(WHO_LENGTH));
}
