using Tarnwel;

namespace Game.Tests.Debug;

/// <summary>A party that the bot plays at normal speed, towards one required goal.</summary>
sealed class BotRun : IDisposable
{
    public readonly Party Party;

    readonly string reportPath = Path.Combine(Folders.Cache, "report.json");

    public BotRun(string kind, float value, params string[] keys)
    {
        var goals = Json.Read<BotChronicle.GoalFile>(File.ReadAllText(Project.In("tools", "bot_goals.json")));
        goals.goals = [new() { id = "goal", kind = kind, value = value, required = true }];
        string goalsPath = Path.Combine(Folders.Cache, "goals.json");
        SafeFile.Write(goalsPath, Json.Write(goals));
        Party = new(["--seed=1", "--bot", "--bot-speed=1", "--bot-goals=" + goalsPath, "--bot-out=" + reportPath, .. keys]);
    }

    /// <summary>The report as the bot last wrote it to the disk.</summary>
    public BotChronicle.Report Report => Json.Read<BotChronicle.Report>(File.ReadAllText(reportPath));

    public BotChronicle.Report PlayOut(float seconds)
    {
        Party.Until(() => App.Ending, seconds);
        return Report;
    }

    public void Dispose() => Party.Dispose();
}
