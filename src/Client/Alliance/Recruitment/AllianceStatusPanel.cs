namespace tovo.Alliances;

/// <summary>A page whose toggles set who may join the alliance. They always end up showing what the server holds.</summary>
public abstract class AllianceStatusPanel : View
{
    protected static string Status => UIAllianceProfile.selectedAlliance?.Status ?? "";

    public void SetAllianceStatus(string status) =>
        GameManager.Instance.SetAllianceStatus(
            status,
            isAccepted =>
            {
                if (isAccepted)
                    UIAllianceProfile.selectedAlliance?.Status = status;
                ShowStatus();
            }
        );

    /// <summary>Sets the toggles without their reporting it.</summary>
    protected abstract void ShowStatus();

    protected override void OnEnabled() => ShowStatus();
}
