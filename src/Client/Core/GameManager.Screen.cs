namespace tovo.Core;

// The loaders and the general messages.
public partial class GameManager
{
    public FullScreenPreloader? fullScreenPreloader { get; set; }

    public void BlockUI() => fullScreenPreloader?.Show();

    public void UnBlockUI() => fullScreenPreloader?.FadeOut();

    public void CheckIfRTL(bool forceRefresh) => Screen.Mirrored = Localization.IsRightToLeft;

    // TODO(net): the view switch
    public bool isKingdomViewActive => !inCityView;

    public void SwitchGameView() { }
}
