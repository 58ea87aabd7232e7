using Tarnwel.Runner;

// Runs the built tests in several processes; ./test starts it in the project folder, with words from the names of those to run. A
// whole run also plays the game itself.
string[] words = [.. args.SelectMany(arg => arg.Split('|', StringSplitOptions.RemoveEmptyEntries))];
bool played = words is [] or [FirstMorning.NAME], tested = words is not [FirstMorning.NAME];
var report = new Report();
var game = played ? Task.Factory.StartNew(FirstMorning.Play, TaskCreationOptions.LongRunning) : null;
if (tested)
    using (var run = new Run(report)) run.Tests(words);
if (played) report.Add(await game, $"TestResults/{FirstMorning.NAME}.log");
return report.Print() ? 0 : 1;
