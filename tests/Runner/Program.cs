using Tarnwel.Runner;

// Runs the built tests in several processes; ./test starts it in the project folder, with the words to look for.
string[] words = [.. args.SelectMany(arg => arg.Split('|', StringSplitOptions.RemoveEmptyEntries))];
var report = new Report();
using (var run = new Run(report)) run.Tests(words);
return report.Print() ? 0 : 1;
