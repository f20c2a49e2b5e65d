/*
 * Orders the alignments so that TextLayout can halve their values into 0, 0.5 and 1, the share of
 * spare width put on the left.
 */
namespace Zund.Engine;

public enum TextAlign
{
    Left,
    Center,
    Right,
}
