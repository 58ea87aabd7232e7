using Tarnwel.Runner;

// Runs the built tests in several processes; ./test starts it in the project folder, with words from the names of those to run. A
// whole run also plays the game itself.
string[] words = [.. args.SelectMany(arg => arg.Split('|', StringSplitOptions.RemoveEmptyEntries))];
bool playsGame = words is [] or [FirstMorning.NAME], runsTests = words is not [FirstMorning.NAME];
var report = new Report();
var game = playsGame ? Task.Factory.StartNew(FirstMorning.Play, TaskCreationOptions.LongRunning) : null;
if (runsTests)
    using (var run = new Run(report)) run.Tests(words);
if (playsGame) report.Add(await game, $"TestResults/{FirstMorning.NAME}.log");
return report.Print() ? 0 : 1;
