using System.Reflection;
using Xunit.Abstractions;
using Xunit.Sdk;

namespace Tarnwel.Harness;

/// <summary>The usual test framework, with a <see cref="FreshStart"/> before each test's class is made.</summary>
public sealed class FreshFramework(IMessageSink diagnostics) : XunitTestFramework(diagnostics)
{
    protected override ITestFrameworkExecutor CreateExecutor(AssemblyName name) =>
        new Executor(name, SourceInformationProvider, DiagnosticMessageSink);

    sealed class Executor(AssemblyName name, ISourceInformationProvider sources, IMessageSink diagnostics)
        : XunitTestFrameworkExecutor(name, sources, diagnostics)
    {
        protected override void RunTestCases(
            IEnumerable<IXunitTestCase> cases, IMessageSink sink, ITestFrameworkExecutionOptions options)
        {
            // Synchronous, so that a test begins only when its start has been reported.
            options.SetValue<bool?>("xunit.execution.SynchronousMessageReporting", true);
            base.RunTestCases(cases, new Listener(message =>
            {
                if (message is ITestStarting) FreshStart.Begin();
                sink.OnMessage(message);
            }), options);
        }
    }
}

sealed class Listener(Action<IMessageSinkMessage> hear) : LongLivedMarshalByRefObject, IMessageSink
{
    public bool OnMessage(IMessageSinkMessage message)
    {
        hear(message);
        return true;
    }
}
