using Xunit.Sdk;

namespace Zund.Harness;

/// <summary>A test that has the game's static state to itself.</summary>
[AttributeUsage(AttributeTargets.Method)]
[XunitTestCaseDiscoverer("Zund.Harness.ScenarioDiscoverer", "Zund.Harness")]
public sealed class ScenarioAttribute : FactAttribute;
