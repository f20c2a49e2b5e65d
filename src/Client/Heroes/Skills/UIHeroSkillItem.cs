/*
 * Draws one card of the skill tree and keeps its look in step with the leader's skill sheet. Build
 * lays out the parts that depend on the skill alone, and UpdateItem sets the level, bar, lock and
 * colours each time the tree asks for it. The card holds no level of its own but reads the tree's
 * sheet on each update. A tap hands the card itself to the detail view that the tree's cards
 * share.
 */
namespace tovo.Heroes;

/// <summary>One skill in a tree. A tap opens its details, locked or not.</summary>
public sealed class UIHeroSkillItem(UIHeroSkillTree tree, HeroSkillTypes.Type skillType) : View
{
    private static readonly Color LockedTint = Color.Hex(0xB9B6B4);

    private Node _card = null!;
    private Image lockSprite = null!;
    private ProgressBar levelProgressBar = null!;

    public int SkillId => (int)skillType;
    public HeroSkillTypes.HeroSkillDetail Detail => HeroSkillTypes.HeroSkillDetails[skillType];
    public Image icon { get; private set; } = null!;
    /// <summary>
    /// Read from the lock sprite, so it is as fresh as the last UpdateItem.
    /// </summary>
    public bool IsLocked => lockSprite.Node.Active;

    /// <summary>False marks a skill that is not offered yet.</summary>
    public bool isAvailable { get; set; } = true;

    public void UpdateItem()
    {
        var sheet = tree.Sheet;
        var (level, maxLevel) = (sheet.LevelOf(SkillId), sheet.Leader.GetSkillMaxLevel(SkillId));
        var (isOpen, isComplete) = (sheet.AreRequirementsMet(SkillId), level >= maxLevel);
        levelProgressBar.Text = $"{level}/{maxLevel}";
        // Level 3 of 5 fills 0.6 of the bar. A complete skill gets 1 outright, which also keeps a
        // maximum of 0 out of the division.
        levelProgressBar.Value = isComplete ? 1 : (float)level / maxLevel;
        levelProgressBar.Fill.SpriteName = isComplete ? "bar_gold" : "bar_green";
        lockSprite.SetActive(!isOpen);
        // Two tests, because a skill can be open and yet of no use to this leader: it then has no
        // lock, but stays grey.
        var isBright = isOpen && sheet.IsOfUse(Detail);
        icon.Grey = !isBright;
        _card.Background(isComplete ? "frame_card_gold" : "frame_card", isBright ? Color.White : LockedTint);
    }

    public void OnClick()
    {
        if (!isAvailable)
        {
            GameManager.Instance.ShowComingSoonNotification();
            return;
        }
        // The view is given its skill before it is made active.
        tree.skillDetailedView.OnOpenPanel(this);
        tree.skillDetailedView.SetActive(true);
    }

    protected override Node Build()
    {
        Ui.Button(Node.Size(SkillTreeLayout.ItemWidth, SkillTreeLayout.ItemHeight), OnClick);
        return _card = Ui.Column(
                2,
                icon = Theme
                    .Icon(Bonuses.GetBonusImageDetails(Detail.BonusEquivalent ?? 0)?.imageName, 116)
                    .Align(Align.Center),
                Theme.Strong(Detail.NameTerm).FontSize(28).Centered().Height(76).Named("Name"),
                levelProgressBar = Theme.ProgressBar(height: 40)
            )
            .Pad(12, 12, 12, 20)
            .Background("frame_card")
            .With(
                Theme.Icon($"level {Detail.Rank}", 48).Anchor(Align.TopLeft, 8, -8),
                lockSprite = Theme.Icon("icon_lock", 56).Anchor(Align.TopRight, -6, -6)
            );
    }
}
