namespace Zund.Services;

/// <param name="SystemLanguage">The language's English name, such as "English".</param>
/// <param name="DataFolder">Where the game keeps its files between runs.</param>
public sealed record DeviceInfo(
    string UniqueIdentifier,
    string SystemLanguage,
    string Model,
    string OperatingSystem,
    string BundleId,
    string DataFolder,
    bool IsIPhone = false
);
