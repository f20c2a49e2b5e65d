namespace tovo.UI;

/// <summary>A button whose picture and action are given when it is shown.</summary>
public sealed class ButtonWithBkg(Image btnImage) : Component
{
    public void Setup(Sprite? icon, Action action, bool interactable)
    {
        SetActive(true);
        if (Get<Button>() is { } button)
        {
            button.Clicked.Set(action);
            button.Interactable = interactable;
        }
        btnImage.Sprite = icon;
    }
}
