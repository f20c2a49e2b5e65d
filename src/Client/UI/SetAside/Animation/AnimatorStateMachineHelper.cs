namespace tovo;

/// <summary>Marks one clip of the node's animator with a token, for an <see cref="AnimatorStateMachineListener"/>.</summary>
public sealed class AnimatorStateMachineHelper(string clip, string token) : Component
{
    protected override void OnAttached()
    {
        var animator = Node.Require<Animator>();
        animator.ClipEntered += name => Listener(name)?.OnStateEnterListener?.Invoke();
        animator.ClipExited += name => Listener(name)?.OnStateExitListener?.Invoke();
    }

    private AnimatorStateMachineListener.TokenHelper? Listener(string name) =>
        name == clip ? Get<AnimatorStateMachineListener>()?.Find(token) : null;
}
