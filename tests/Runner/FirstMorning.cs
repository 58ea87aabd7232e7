using System.Text.RegularExpressions;
using static Tarnwel.Runner.Keys.Key;

namespace Tarnwel.Runner;

/// <summary>
/// A player's first minutes in the real program: he falls from orbit, climbs into the walker, breaks out of the pen, sees the
/// first morning and leaves by the menu. All takes as long as it does for him, so it goes on beside the tests.
/// </summary>
static partial class FirstMorning
{
    public const string NAME = "first-morning";

    // Seconds to wait at most, on a machine that is busy with the tests: until he has landed, for a day and a night, and for
    // what follows at once.
    const double TO_LAND = 600, A_SOL = 600, SHORTLY = 90;

    /// <summary>
    /// An error in the log that doesn't count here: a few worlds in a thousand have no room for everything. The planner's own
    /// tests look after that.
    /// </summary>
    const string UNPLACED = "Разметчик, ОБЯЗАТЕЛЬНОЕ: нет";

    public static Outcome Play()
    {
        var outcome = new Outcome();
        try
        {
            using var game = new PlayedGame(NAME);
            Land(game);
            BreakOut(game);
            string party = SeeTheMorning(game);
            Leave(game);
            ReadJournal(game, Path.ChangeExtension(party, ".log"));
            outcome.Passed = 1;
        }
        catch (Exception error)
        {
            outcome.Failures.Add(new("The game that ./play starts, to its first morning", error.Message, error.StackTrace));
        }
        return outcome;
    }

    static void Land(PlayedGame game)
    {
        string landed = game.Await("Космонавт: на ногах", TO_LAND);
        game.Look();   // fails if the screen is blank
        // The walker is parked in front of the base, in the middle of the world.
        var home = Minus().IsMatch(landed) ? Right : Left;
        for (int steps = 0; game.TakeLine("Космонавт: лезет в шагоход") == null; steps++)
        {
            if (steps == 200) throw game.Failed("He didn't find the walker");
            game.Keys.Hold(home, 0.3);
            game.Keys.Hold(Up, 0.2);
        }
        game.Await("Космонавт: в шагоходе", SHORTLY);
    }

    /// <summary>Leaves the tutorial's pen by its short cut: all piles fall once he has boosted into one for a while.</summary>
    static void BreakOut(PlayedGame game)
    {
        game.Keys.Press(Right);
        game.Await("Обучение: носом в завал", SHORTLY);
        game.Keys.Press(Shift);
        game.Await("Обучение пройдено", SHORTLY);
        game.Keys.Release(Shift);
        game.Keys.Release(Right);
    }

    /// <summary>Waits for the morning, when the party is saved, and returns its file.</summary>
    static string SeeTheMorning(PlayedGame game)
    {
        game.Await("Обучение: утро", A_SOL);
        string file = game.Await("Сохранение: записан сол 1 ", SHORTLY).Split("→ ")[^1];
        string party = File.ReadAllText(file);
        // The zero sol is the tutorial's day, which doesn't count.
        foreach (string telling in (string[])["\"day\": 1,", "\"night\": false", "\"zeroSol\": false"])
            if (!party.Contains(telling)) throw game.Failed($"The saved party isn't in its first morning: it has no {telling}");
        game.Look();
        return file;
    }

    /// <summary>Chooses the last row of the pause menu, which saves and ends the game.</summary>
    static void Leave(PlayedGame game)
    {
        game.Keys.Hold(Escape, 0.2);
        game.Await("меню паузы — открыто", SHORTLY);
        // A held key moves on by at most one row per frame, and a busy machine may draw only one frame per second.
        game.Keys.Hold(Down, 20);
        game.Look();
        game.Keys.Hold(Return, 0.2);
        game.Await("Сохранить и выйти: партия записана", SHORTLY);
        int code = game.AwaitEnd(SHORTLY);
        if (code != 0) throw game.Failed($"It ended with code {code}");
    }

    static void ReadJournal(PlayedGame game, string file)
    {
        foreach (string line in File.ReadLines(file))
            if (Error().IsMatch(line) && !line.Contains(UNPLACED)) throw game.Failed("It logged an error: " + line);
    }

    [GeneratedRegex("x=-")]
    private static partial Regex Minus();

    [GeneratedRegex(@"^[\d:.]+ \[(Error|Exception)\]")]
    private static partial Regex Error();
}
