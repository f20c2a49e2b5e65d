/*
 * Adds settings that load from the same JSON as the rest of the environment; a property absent
 * there keeps its default here.
 */
namespace tovo.Core;

// What nothing reads now.
public sealed partial class ZundEnvironment
{
    public string StagingServer { get; set; } = "";
    public string ProductionServer { get; set; } = "";
    public string EditorServer { get; set; } = "";
    public int CurrentReleaseNumber { get; set; }
    public string MetricsType { get; set; } = "sandbox";
}
