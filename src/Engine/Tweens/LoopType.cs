/*
 * Chooses how further loops run: Restart plays each from the start, Yoyo plays every second one
 * backwards.
 */
namespace Zund.Engine;

public enum LoopType
{
    Restart,
    Yoyo,
}
