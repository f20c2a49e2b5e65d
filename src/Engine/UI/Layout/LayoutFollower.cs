namespace Zund.Engine;

/// <summary>A component that reacts to where the layout put things, before the picture is drawn.</summary>
public abstract class LayoutFollower : Component
{
    private static readonly List<LayoutFollower> Followers = [];

    public abstract void Follow();

    internal static void FollowAll()
    {
        for (var i = 0; i < Followers.Count; i++)
        {
            try
            {
                Followers[i].Follow();
            }
            catch (Exception exception)
            {
                Log.Error(exception, "A widget failed to follow the layout");
            }
        }
    }

    protected override void OnEnabled() => Followers.Add(this);

    protected override void OnDisabled() => Followers.Remove(this);
}
