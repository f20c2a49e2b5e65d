/*
 * Plugs scenarios into the test runner so that their bodies run in a worker process. The runner
 * calls RunAsync on the case, which passes through Runner to SandboxRunner, and that overrides
 * only the step that would invoke the method. Reporting, skipping and timing thus stay with the
 * library's base classes.
 */
using System.Diagnostics;
using Xunit.Abstractions;
using Xunit.Sdk;
using Tasks = System.Threading.Tasks;

namespace Zund.Harness;

public sealed class ScenarioCase : XunitTestCase
{
    [Obsolete("For the test runner's serialiser")]
    public ScenarioCase() { }

    public ScenarioCase(IMessageSink diagnostics, TestMethodDisplay display, ITestMethod test, object[]? arguments)
        : base(diagnostics, display, TestMethodDisplayOptions.None, test, arguments) { }

    /// <summary>
    /// The constructor arguments go unused, because the test class is instantiated inside the
    /// sandbox and without any.
    /// </summary>
    public override Tasks.Task<RunSummary> RunAsync(
        IMessageSink diagnostics,
        IMessageBus bus,
        object[] constructorArguments,
        ExceptionAggregator failures,
        CancellationTokenSource cancellation
    ) => new Runner(this, bus, failures, cancellation).RunAsync();

    private sealed class Runner(
        ScenarioCase scenario,
        IMessageBus bus,
        ExceptionAggregator failures,
        CancellationTokenSource cancellation
    ) : TestCaseRunner<ScenarioCase>(scenario, bus, failures, cancellation)
    {
        /// <summary>
        /// The test gets its own aggregator, which starts with the failures gathered so far and
        /// keeps new ones out of the case's.
        /// </summary>
        protected override Tasks.Task<RunSummary> RunTestAsync() =>
            new SandboxRunner(
                TestCase,
                MessageBus,
                new ExceptionAggregator(Aggregator),
                CancellationTokenSource
            ).RunAsync();
    }

    private sealed class SandboxRunner(
        ScenarioCase scenario,
        IMessageBus bus,
        ExceptionAggregator failures,
        CancellationTokenSource cancellation
    )
        : TestRunner<ScenarioCase>(
            new XunitTest(scenario, scenario.DisplayName),
            bus,
            scenario.TestMethod.TestClass.Class.ToRuntimeType(),
            [],
            scenario.Method.ToRuntimeMethod(),
            scenario.TestMethodArguments ?? [],
            scenario.SkipReason,
            failures,
            cancellation
        )
    {
        protected override Tasks.Task<Tuple<decimal, string>> InvokeTestAsync(ExceptionAggregator failures)
        {
            var watch = Stopwatch.StartNew();
            // Blocks until the worker has answered. The aggregator catches what Worker.Run throws,
            // so a failed scenario still reaches the next line and reports its time.
            failures.Run(() => Worker.Run($"{TestClass.Name}.{TestMethod.Name}", TestMethod, TestMethodArguments));
            return Tasks.Task.FromResult(Tuple.Create((decimal)watch.Elapsed.TotalSeconds, ""));
        }
    }
}
