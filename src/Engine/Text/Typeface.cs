/*
 * Names the two font families a TextStyle can ask for; a style that sets none gets Sans, the zero
 * value.
 */
namespace Zund.Engine;

public enum Typeface
{
    Sans,
    Serif,
}
