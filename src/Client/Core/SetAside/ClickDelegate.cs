namespace tovo.Core;

public enum UIPopupState
{
    SUBMIT,
    CANCEL,
}

/// <summary>Tells the opener of a pop-up dialog how it was closed.</summary>
public delegate void ClickDelegate(UIPopupState state);
