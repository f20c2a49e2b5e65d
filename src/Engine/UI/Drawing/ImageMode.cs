namespace Zund.Engine;

public enum ImageMode
{
    /// <summary>Keeps its proportions inside the box. A sprite with borders is sliced instead.</summary>
    Fit,

    /// <summary>Takes the whole box; borders keep their size.</summary>
    Stretch,

    /// <summary>Keeps its proportions and covers the box, cut off at the edges.</summary>
    Crop,
}
