/*
 * Shows one research tree at a time and keeps its cards and lines up to date. Taps on tabs and
 * calls from elsewhere go through SetResearchCategory, and ShowCategory then marks the tab, hides
 * the other trees, gets the wanted one from RootOf, refreshes it and points the guide arrow. Trees
 * once built stay in researchCategories, hidden until they are chosen again.
 */
using static tovo.City.ResearchTypes;

namespace tovo.UI;

/// <summary>The research trees, one category at a time. A tree is built when it is first looked at.</summary>
public sealed partial class UIResearchTrees : View
{
    private readonly Dictionary<Category, Node> researchCategories = [];
    private readonly Dictionary<Category, Toggle> _tabs = [];

    private Label windowTitleLabel = null!;
    private ScrollView _scroll = null!;
    private Node content = null!;

    public Category researchCategory { get; private set; }

    public void SetResearchCategory(Category category)
    {
        researchCategory = category;
        // A window that is already open is not enabled again by Show, so it has to switch trees
        // here. A closed one leaves that to OnEnabled, which reads the category set above.
        if (IsActiveAndEnabled)
            ShowCategory();
        UIWindow.Show(Node);
    }

    public void UpdateResearchesStatus(Node root)
    {
        // Cards sit on direct children of the root, and the layers of lines have none and are
        // skipped. The branches hang on those layers, so they need the deeper search.
        foreach (var child in root.Children)
            child.Get<UIResearchItem>()?.UpdateItem();
        foreach (var branch in root.GetAllInChildren<UIResearchTreeBranch>())
            branch.UpdateBranch();
    }

    protected override void OnEnabled()
    {
        ShowCategory();
        KeepUpToDate(() =>
        {
            // The tree is looked up on each update because the category can change while the
            // window stays open.
            if (researchCategories.GetValueOrDefault(researchCategory) is { } root)
                UpdateResearchesStatus(root);
        });
    }

    private void ShowCategory()
    {
        foreach (var (category, tab) in _tabs)
        {
            tab.SetSilently(category == researchCategory);
            researchCategories.GetValueOrDefault(category)?.SetActive(false);
        }
        // Stops before a tree is built, since the layout throws for a category without rows.
        if (!_tabs.ContainsKey(researchCategory))
            return;
        windowTitleLabel.Term = ResearchTreeLayout.TermOf(researchCategory);
        var root = RootOf(researchCategory);
        root.SetActive(true);
        UpdateResearchesStatus(root);
        _scroll.ScrollToStart();
        FollowGuide(root);
    }

    private void FollowGuide(Node root)
    {
        // Nothing is scrolled or marked when the guided research stands in another tree.
        var guided = QuestHelper.Instance.GuidedResearch;
        if (
            root.GetAllInChildren<UIResearchItem>().FirstOrDefault(item => item.researchType == guided)
            is not { } target
        )
            return;
        _scroll.CenterOn(target);
        // Over the topmost card the arrow would leave the list, and on any other it would hide the name.
        var (card, list) = (target.Widget.ScreenRect, _scroll.Widget.ScreenRect);
        // The arrow goes over the card only if more than half the card's height lies between its
        // top and the list's. A card 200 high on screen needs more than 100, and with less the
        // arrow goes to its foot.
        UIManager.Instance.AddGuideArrow(list.Top - card.Top > card.Height / 2 ? target.Node : target.Foot);
    }

    private Node RootOf(Category category)
    {
        if (!researchCategories.TryGetValue(category, out var root))
        {
            // Starts inactive; ShowCategory turns it on.
            researchCategories[category] = root = new Node($"{category} Tree") { Active = false };
            root.Add(new UIResearchCategory { category = category }).In(content);
        }
        return root;
    }

    private void Select(Category category)
    {
        // Without this check, a tap on the current tab would scroll the tree back to its start.
        if (category != researchCategory)
            SetResearchCategory(category);
    }
}
