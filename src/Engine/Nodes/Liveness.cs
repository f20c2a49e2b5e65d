using System.Diagnostics.CodeAnalysis;

namespace Zund.Engine;

/// <summary>The one test for "neither null nor destroyed".</summary>
public static class Liveness
{
    public static bool IsAlive([NotNullWhen(true)] this Node? node) => node is { IsDestroyed: false };

    public static bool IsAlive([NotNullWhen(true)] this Component? component) =>
        component is { IsDestroyed: false, Node.IsDestroyed: false };
}
