namespace tovo.UI;

/// <summary>The atlas names of the newer screens.</summary>
public sealed record UnityAtlases(
    string mainUI = "UI",
    string countriesAtlas = "Flags",
    string buildingsAtlas = "Buildings"
);
