namespace tovo.Alliances;

/// <summary>Tells a player who has never been in an alliance what he is missing.</summary>
public sealed class UIJoinAlliancePromo : View
{
    protected override Node Build() =>
        Theme.DialogBox(
            Theme.Title("JoinAlliance"),
            Close,
            Theme.Banner("alliance_hall", height: 300),
            AllianceWidgets.Explained("gold_big", "JoinPromoGold", 110),
            AllianceWidgets.Explained("help_icon", "JoinPromoHelp", 110),
            AllianceWidgets.Explained("reinforce_icon", "JoinPromoDefence", 110),
            Theme.Button("JoinPromoButton", Close)
        );

    private void Close() => UIModal.Instance.Hide(Node);
}
