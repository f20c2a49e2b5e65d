using static tovo.Heroes.CommanderWidgets;

namespace tovo.Heroes;

/// <summary>One way to come by a talent's parts, with the button that leads there.</summary>
public sealed class CommanderTalentHowToGetItem : View
{
    private static readonly Dictionary<ItemOrigin, (string Icon, string Title, string Description)> spriteData = new()
    {
        [ItemOrigin.ConvertItem] = (
            "commander_universal_talent_rare",
            "HowToGetMedalsConvertTitle",
            "HowToGetMedalsConvertDescription"
        ),
        [ItemOrigin.Shop] = ("gold_big", "ShopTabShop", "HowToGetMedalsShopDescription"),
        [ItemOrigin.Tavern] = ("chest_closed", "TavernBuildingName", "HowToGetMedalsTavernDescription"),
        [ItemOrigin.Event] = ("icon_trophy", "EventsWindowTitle", "HowToGetMedalsEventDescription"),
        [ItemOrigin.Supplies] = ("quest_icon", "Supplies", "HowToGetMedalsSuppliesDescription"),
    };

    private Image icon = null!;
    private Label titleLabel = null!;
    private Label descriptionLabel = null!;
    private Commander AttachedCommander = null!;
    private int TalentSlotIndex;

    public ItemOrigin Type { get; private set; }

    public void SetupFor(Commander cmd, int slotIndex, ItemOrigin orig)
    {
        (AttachedCommander, TalentSlotIndex, Type) = (cmd, slotIndex, orig);
        (icon.SpriteName, titleLabel.Term, descriptionLabel.Term) = spriteData[orig];
    }

    public void OnClickGo()
    {
        switch (Type)
        {
            case ItemOrigin.ConvertItem:
                Screens.Show<UIWindowCommanderTalentConvert>().Setup(AttachedCommander, TalentSlotIndex);
                break;
            case ItemOrigin.Shop:
                Screens.HideAll();
                UIStorePanel.Open();
                break;
            case ItemOrigin.Tavern:
                Screens.HideAllAndShow<UIWindowTavern>();
                break;
            case ItemOrigin.Event:
                Screens.HideAll();
                UIWindow.ShowClean(GameManager.Instance.uiWindows.evelsSelectWindow);
                break;
            case ItemOrigin.Supplies:
                GameManager.Instance.ScreenManager.HideAll();
                UIWindow.ShowClean(GameManager.Instance.uiWindows.recommendedQuests);
                break;
        }
    }

    protected override Node Build() =>
        Theme.CardRow(
            icon = Theme.Icon(size: 110),
            Ui.Column(0, titleLabel = Theme.Strong().OneLine(), descriptionLabel = Theme.Caption()).Grow(),
            Theme.Button("HowToGetMedalsGo", OnClickGo, Tone.Blue).Small()
        );
}
