/*
 * Selects how a text field behaves; FieldLabel wraps lines only for Multiline.
 */
namespace Zund.Engine;

public enum FieldKind
{
    Line,
    Multiline,
    Digits,
    Password,
}
