namespace tovo.Store;

/// <summary>A text in one language.</summary>
/// <param name="key">The language's English name.</param>
public sealed record LocalDictionary(string key, string value);
