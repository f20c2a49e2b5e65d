/*
 * Calls one per-frame hook on the components whose type overrides it. Components come and go
 * through Add and Remove, even in the middle of Run, so Remove only blanks an entry and the next
 * Run closes the gaps before its loop. Each listed component holds its own index in a slot, which
 * must match its place in the list.
 */
using System.Reflection;

namespace Zund.Engine;

/// <summary>The running components that override one per-frame hook, in the order they were enabled.</summary>
internal sealed class UpdateList(Hook hook, string method)
{
    private readonly Dictionary<Type, bool> _overrides = [];
    private readonly List<Component?> _components = [];

    public void Add(Component component)
    {
        if (!Overrides(component.GetType()))
            return;
        Slot(component) = _components.Count;
        _components.Add(component);
    }

    public void Remove(Component component)
    {
        // Blanking the entry shifts no other component, so their slots and the loop in Run stay
        // valid.
        ref var slot = ref Slot(component);
        if (slot >= 0)
            _components[slot] = null;
        slot = -1;
    }

    /// <summary>Components enabled during the run wait for the next one.</summary>
    public void Run()
    {
        CloseGaps();
        for (int i = 0, count = _components.Count; i < count; i++)
        {
            _components[i]?.EnsureStarted();
            // Read from the list again, because starting the component may have removed it.
            _components[i]?.Run(hook);
        }
    }

    private void CloseGaps()
    {
        // From [A, null, C], C moves from index 2 to 1, its slot follows, and the last entry is
        // cut.
        var kept = 0;
        for (var i = 0; i < _components.Count; i++)
        {
            if (_components[i] is not { } component)
                continue;
            Slot(component) = kept;
            _components[kept++] = component;
        }
        _components.RemoveRange(kept, _components.Count - kept);
    }

    private ref int Slot(Component component) =>
        ref hook == Hook.Update ? ref component.UpdateSlot : ref component.LateUpdateSlot;

    private bool Overrides(Type type)
    {
        if (!_overrides.TryGetValue(type, out var overrides))
        {
            // The lookup finds the most derived version, so Component is the declaring type only
            // where nothing overrides the hook.
            var found = type.GetMethod(method, BindingFlags.Instance | BindingFlags.NonPublic, Type.EmptyTypes);
            _overrides[type] = overrides = found?.DeclaringType != typeof(Component);
        }
        return overrides;
    }
}
