/*
 * An exception with a message and, where one is given, the exception that caused it.
 */
namespace Zund.Harness;

public sealed class PlayException(string message, Exception? cause = null) : Exception(message, cause);
