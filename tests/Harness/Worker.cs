using System.Text.Json;
using Xunit.Abstractions;
using Xunit.Sdk;

namespace Tarnwel.Harness;

/// <summary>
/// A test assembly as a program for the runner: it tells the names of its tests, then runs those whose numbers it is given,
/// one by one. What the tests print goes into the file that the argument names.
/// </summary>
static class Worker
{
    /// <summary>
    /// As the first argument: calls Run of the class that the second one names, and no tests. Tests start such programs to kill
    /// them.
    /// </summary>
    public const string RUN = "run";

    static void Main(string[] args)
    {
        if (args is [RUN, var program, .. var rest])
        {
            FreshStart.Begin();
            typeof(Worker).Assembly.GetType(program, throwOnError: true).GetMethod("Run").Invoke(null, [rest]);
            return;
        }
        var runner = Console.Out;
        var log = new StreamWriter(args[0]) { AutoFlush = true };
        Console.SetOut(log);
        Console.SetError(Console.Out);

        using var framework = new FreshFramework(new Listener(_ => { }));
        var tests = Discover(framework);
        var executor = framework.GetExecutor(typeof(Worker).Assembly.GetName());
        Tell(tests.Select(test => test.DisplayName));
        while (Console.ReadLine() is { } line)
        {
            var test = tests[int.Parse(line)];
            Console.WriteLine($"\n=== {test.DisplayName}");
            Tell(Run(executor, test));
        }

        void Tell(object answer) => runner.WriteLine(Outcome.MARK + JsonSerializer.Serialize(answer));
    }

    /// <summary>Lists all tests, in an order that doesn't depend on the process.</summary>
    static List<ITestCase> Discover(ITestFramework framework)
    {
        var tests = new List<ITestCase>();
        var discoverer = framework.GetDiscoverer(Reflector.Wrap(typeof(Worker).Assembly));
        Await<IDiscoveryCompleteMessage>(sink => discoverer.Find(includeSourceInformation: false, sink, new Options()), message =>
        {
            if (message is ITestCaseDiscoveryMessage found) tests.Add(found.TestCase);
        });
        return [.. tests.OrderBy(test => test.DisplayName, StringComparer.Ordinal)];
    }

    /// <summary>
    /// Runs one test. It has several results if it is a table whose rows the framework couldn't list beforehand.
    /// </summary>
    static Outcome Run(ITestFrameworkExecutor executor, ITestCase test)
    {
        var outcome = new Outcome();
        Await<ITestAssemblyFinished>(sink => executor.RunTests([test], sink, new Options()), message =>
        {
            if (message is ITestPassed) outcome.Passed++;
            if (message is ITestSkipped) outcome.Skipped++;
            if (message is not IFailureInformation failure) return;
            string name = (message as ITestMessage)?.Test.DisplayName ?? test.DisplayName;
            outcome.Failures.Add(
                new(name, ExceptionUtility.CombineMessages(failure), ExceptionUtility.CombineStackTraces(failure)));
        });
        return outcome;
    }

    /// <summary>Begins something that reports by messages, and waits until a TLast has come.</summary>
    static void Await<TLast>(Action<IMessageSink> begin, Action<IMessageSinkMessage> hear)
    {
        var done = new TaskCompletionSource();
        begin(new Listener(message =>
        {
            hear(message);
            if (message is TLast) done.SetResult();
        }));
        done.Task.Wait();
    }

    sealed class Options : ITestFrameworkDiscoveryOptions, ITestFrameworkExecutionOptions
    {
        readonly Dictionary<string, object> values = [];

        public T GetValue<T>(string name) => values.TryGetValue(name, out object value) ? (T)value : default;
        public void SetValue<T>(string name, T value) => values[name] = value;
    }
}
