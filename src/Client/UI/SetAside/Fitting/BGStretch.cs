namespace tovo.UI;

/// <summary>Stretches its node's quad over the whole view of an orthographic camera.</summary>
public sealed class BGStretch(Camera camera) : Component
{
    protected override void OnUpdate()
    {
        if (Get<Quad>() is { } quad)
            Node.LocalScale = new Vector3(Screen.Size / Screen.PageHeight * 2 * camera.OrthographicSize / quad.Size, 1);
    }
}
