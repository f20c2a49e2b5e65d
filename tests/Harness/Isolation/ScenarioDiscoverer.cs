/*
 * Turns a scenario method into test cases: one without arguments if it has no parameters,
 * otherwise one for each row of its data attributes.
 */
using Xunit.Abstractions;
using Xunit.Sdk;

namespace Zund.Harness;

public sealed class ScenarioDiscoverer(IMessageSink diagnostics) : IXunitTestCaseDiscoverer
{
    public IEnumerable<IXunitTestCase> Discover(
        ITestFrameworkDiscoveryOptions options,
        ITestMethod test,
        IAttributeInfo attribute
    )
    {
        var method = test.Method.ToRuntimeMethod();
        // The single null row stands for no arguments. A method with parameters but no data
        // attribute yields no cases.
        IEnumerable<object[]?> rows =
            method.GetParameters().Length == 0
                ? [null]
                : method
                    .GetCustomAttributes(inherit: true)
                    .OfType<DataAttribute>()
                    .SelectMany(data => data.GetData(method));
        return rows.Select(row => new ScenarioCase(diagnostics, options.MethodDisplayOrDefault(), test, row));
    }
}
