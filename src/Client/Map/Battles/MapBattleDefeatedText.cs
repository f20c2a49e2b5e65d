namespace tovo.UI;

/// <summary>The mark on the loser's place.</summary>
public sealed class MapBattleDefeatedText : MapBattleUIElement
{
    protected override float Seconds => 2.6f;
    protected override float Rise => 30;

    protected override Node Build() =>
        Ui.Column(-16, Theme.Icon("battle_defeat", 150), Theme.Outlined("MapBattleDefeated").FontSize(44).Centered())
            .AlignChildren(Align.Center);
}
