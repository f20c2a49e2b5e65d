/*
 * Compares the owned amount of one token with the amount an offer needs, and shows both. Init
 * fixes the token and the need; UpdateTokens rereads the owned amount, and the offer's row then
 * asks IsCovered whether a trade is possible.
 */
namespace tovo.Events;

/// <summary>How many of a token the player has, and how many an offer costs. Grey while he has too few.</summary>
public sealed class UIShopTokenDetails : View
{
    private static readonly Color greyColorBackground = Color.Hex(0x77706A);

    private Image tokenSprite = null!;
    private Image backgroundSprite = null!;
    private Label requirementsLabel = null!;
    private Item? item;
    private int ownedTokens;
    private int itemAmount;

    public bool IsCovered => ownedTokens >= itemAmount;

    /// <summary>
    /// A missing item and the rarities not named here share the default colour.
    /// </summary>
    private Color RarityTint =>
        item?.Rarity switch
        {
            ItemRarity.Rare => Palette.Blue,
            ItemRarity.Epic => Color.Hex(0x74449C),
            ItemRarity.Legendary => Color.Hex(0xC4701A),
            _ => Palette.Good,
        };

    public void Init(Item? tokenItem, int required)
    {
        (item, itemAmount, tokenSprite.SpriteName) = (tokenItem, required, tokenItem?.GetIconSpriteName());
        // The item and the need must be set before this, as the text and colour are worked out
        // from them.
        UpdateTokens();
    }

    public void UpdateTokens()
    {
        // The amount is looked up by id on each call, so a spent token shows its new count. An
        // unknown item or a token the player lacks gives 0.
        ownedTokens = item == null ? 0 : Game.Instance.Items.GetPlayerToken(item.IntegerId)?.Amount ?? 0;
        requirementsLabel.Text = $"{ownedTokens} / {itemAmount}";
        // 3 owned of 5 needed reads "3 / 5" on grey; 5 of 5 takes the rarity colour.
        backgroundSprite.Color = IsCovered ? RarityTint : greyColorBackground;
    }

    public void OnMoreInfoPressed()
    {
        if (item != null)
            GameManager.Instance.uiScripts.UiTooltipModal.Show(Node.Position, item);
    }

    protected override Node Build() =>
        Ui.Stack(
                backgroundSprite = Ui.Image("frame_round").Cover(),
                Ui.Row(6, tokenSprite = Theme.Icon(size: 56), requirementsLabel = Theme.Strong().FontSize(30).OneLine())
                    .Pad(8, 4, 16, 4)
                    .OnDark()
            )
            .OnTap(OnMoreInfoPressed);
}
