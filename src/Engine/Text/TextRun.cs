namespace Zund.Engine;

/// <summary>A stretch of text with one look. A null colour or size is the label's own.</summary>
public readonly record struct TextRun(
    string Text,
    Color? Color = null,
    bool Bold = false,
    bool Italic = false,
    bool Underline = false,
    float? Size = null,
    string? Url = null
);
