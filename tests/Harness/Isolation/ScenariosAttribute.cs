using Xunit.Sdk;

namespace Zund.Harness;

/// <summary>A <see cref="ScenarioAttribute"/> for each row of data: numbers, texts and enums.</summary>
[AttributeUsage(AttributeTargets.Method)]
[XunitTestCaseDiscoverer("Zund.Harness.ScenarioDiscoverer", "Zund.Harness")]
public sealed class ScenariosAttribute : TheoryAttribute;
