using System.Diagnostics;
using System.Globalization;

namespace Tarnwel;

/// <summary>Records a run of the bot in a JSON report, which is written again with every sol (day of the game) and at the end.</summary>
public sealed partial class BotChronicle
{
    const string DATE = "yyyy-MM-dd HH:mm:ss";

    public readonly Report R = new();
    public readonly GoalFile Goals;

    readonly string path;
    string lastDecision;

    public BotChronicle(string path, string goalsPath)
    {
        this.path = path;
        Goals = LoadGoals(goalsPath, out R.goalsFile);
        foreach (var g in Goals.goals)
            R.goals.Add(new() { id = g.id, title = g.title, kind = g.kind, value = g.value, required = g.required });
        (R.started, R.id, R.build) = (Clock(DATE), Path.GetFileNameWithoutExtension(path), BuildVersion());
        try { R.settings = Json.Write(GameConfig.I); }
        catch (Exception error) { Log.Warn("Бот: снимок настроек не снялся — " + error.Message); }
    }

    /// <summary>X of the hero, or 0 without one.</summary>
    public static float HeroX => World.I.Alive()?.Protagonist.Alive()?.X ?? 0;

    /// <summary>Returns the local time as text in the given format.</summary>
    public static string Clock(string format) => DateTime.Now.ToString(format, CultureInfo.InvariantCulture);

    public void Event(string kind, string text, float x = 0, string mood = "")
    {
        float t = (float)Math.Round(Time.Now * 10) / 10;
        R.events.Add(new() { t = t, sol = World.I.Alive()?.Day ?? 0, kind = kind, text = text, x = MathF.Round(x), mood = mood });
        if (kind != "decision") Log.Info("Бот: " + text);
    }

    public void Decision(string text, float x, string mood)
    {
        if (text != lastDecision) Event("decision", lastDecision = text, x, mood);
    }

    public void Finish(string reason, string text, World w, float realSeconds)
    {
        (R.status, R.endReason, R.endText) = ("done", reason, text);
        (R.endSol, R.endTime, R.endX) = (w?.Day ?? 0, (float)Time.Now, HeroX);
        (R.realSeconds, R.finished) = (realSeconds, Clock(DATE));
        Write();
        Log.Info($"Бот: прогон окончен — {text} (отчёт {path})");
    }

    public void Write()
    {
        try { SafeFile.Write(path, Json.Write(R)); }
        catch (Exception error) { Log.Error($"Бот: отчёт не записался в {path}: {error.Message}"); }
    }

    /// <summary>Adds a line to the file that all runs of a folder share, in which a person can follow them.</summary>
    void AddToSharedLog(GoalState goal)
    {
        string line = $"{Clock("HH:mm:ss")}  {R.id}  сол {goal.sol}  {goal.title}{Environment.NewLine}";
        try { File.AppendAllText(Path.Combine(Path.GetDirectoryName(path), "live.log"), line); }
        catch (Exception) { /* The report has the goal too. */ }
    }

    static string BuildVersion()
    {
        try
        {
            string program = Path.Combine(Path.GetDirectoryName(Folders.Data), App.Product + ".exe");
            if (File.Exists(program) && FileVersionInfo.GetVersionInfo(program).FileVersion is { Length: > 0 } own) return own;
        }
        catch (Exception) { /* The program knows its version too, if less exactly. */ }
        return App.Version;
    }
}
