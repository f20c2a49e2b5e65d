/*
 * Decides which actions the selected building offers and shows them as a ring that follows quest
 * guides. SetBaseItem has to come before the component is enabled, because OnEnabled fits the
 * layout to BaseItem and subscribes to its changes. ShowItemOptions then chooses the buttons into
 * _shown, arranges them, points out the one a quest asks for and plays the entrance.
 * HideItemOptions plays the exit on the same list.
 */
using static tovo.City.BuildingsTypes;

namespace tovo.Construction;

/// <summary>The ring of actions round the selected building, with its name, its move arrows and its placement grid.</summary>
public sealed partial class BaseItemSelectionUIScript : Component
{
    private const float FadeSeconds = 0.2f;

    /// <summary>
    /// The buttons of the latest ring, in order from the left. The list outlives HideItemOptions,
    /// as the exit animation and the placing in OnLateUpdate still need it.
    /// </summary>
    private List<RingButton> _shown = [];
    private Routine? _sequence;

    public BaseItemScript BaseItem { get; private set; } = null!;

    /// <summary>The screen's pixels that the open ring takes with its building and its name; empty while none is open.</summary>
    public static Rect Covered
    {
        get => ToastPlace.Selection;
        private set => ToastPlace.Selection = value;
    }

    private Building Building => BaseItem.building!;

    public void SetBaseItem(BaseItemScript view) => BaseItem = view;

    /// <summary>The button with that caption, if the ring has it now.</summary>
    public Button? ButtonOf(string term) => _shown.Find(button => button.Term == term)?.Button;

    public void ShowItemOptions()
    {
        if (!IsActiveAndEnabled)
            return;
        CityManager.instance.selectedItem = BaseItem;
        UpdateVisuals();
        // Filled before the next three calls: Arrange positions this list, FollowGuide looks for
        // its target in it and Play animates it.
        _shown = [.. ChooseButtons()];
        Arrange(_shown);
        FollowGuide();
        Play("show", shadow: 1);
    }

    /// <summary>A building at other work has no button for what the player is led to, so that opens by itself.</summary>
    public void OpenWhatIsLacking()
    {
        if (IsActiveAndEnabled)
            StartRoutine(OpenOnceInView());
    }

    public void HideItemOptions()
    {
        if (IsActiveAndEnabled)
            Play("hide", shadow: 0);
    }

    /// <summary>A building that is only being placed keeps its grid.</summary>
    public void ShowGrid(bool show) => Grid.SetActive(show || !BaseItem.ownedItem);

    public void UpdateVisuals()
    {
        NameLabel.Text = Building.Name;
        // A building taller than usual pushes the name up to its own top; lower ones share
        // NameHeight.
        _buildingInfo.LocalPosition = new Vector3(0.5f, Math.Max(NameHeight, BaseItem.Renderer.Top), 0.5f);
        // A building at level 0 is shown as level 1.
        LevelLabel.Text = Utils.FormatLevel(Math.Max(1, Building.Level));
        InfoButton.Show(
            Building.Type switch
            {
                GOLD_MINE => ("action_shop", "RingShop"),
                TAVERN => ("action_tavern", "RingChests"),
                BUILDERS_HUT => ("builder_portrait", "RingBuilders"),
                _ => ("icon_info", "RingInfo"),
            }
        );
    }

    protected override void OnEnabled()
    {
        FitToBuilding();
        ShowGrid(false);
        WhileEnabled(BaseItem.BuildingProperty.Where(building => building != null).Subscribe(_ => UpdateVisuals()));
        WhileEnabled(BaseItem.IsPlaceable.Subscribe(ShowPlaceability));
    }

    /// <summary>
    /// Covered is static, so without this reset the last ring's area would stay reserved after it
    /// has gone.
    /// </summary>
    protected override void OnDisabled() => Covered = default;

    private void ShowPlaceability(bool free) =>
        (BuildButton.Button.Interactable, Grid.Color) = (free, free ? GridGreen : GridRed);

    private IEnumerable<RingButton> ChooseButtons()
    {
        // A building still being placed can only be confirmed or cancelled, whatever its type.
        if (!BaseItem.ownedItem)
            return [BuildButton, CancelButton];

        // Any active timer makes the building busy, which swaps upgrade, training and research for
        // the speed-up button.
        var (type, isIdle) = (Building.Type, BaseItem.GetCurrentActiveTimer == null);
        var canRise = BaseItem.itemData.configuration.isUpgradable && Building.Level < Game.constructionMaxLevel;
        (RingButton Button, bool Applies)[] choices =
        [
            (InfoButton, !Building.IsDecoration),
            (UpgradeButton, isIdle && canRise),
            (TrainButton, isIdle && type == BARRACKS),
            (SpeedupButton, !isIdle),
            (ResearchButton, isIdle && type == UNIVERSITY),
            (HealButton, type == HOSPITAL && ConvertJson.HasChildNodes(Game.Instance.UserInjuredTroops)),
            (DemolishButton, Building.IsDecoration),
            (WarStatusButton, type is WATCHTOWER or EMBASSY or HALL_OF_WAR),
            (SendResourcesButton, type == MARKETPLACE),
            (ChooseSkinButton, type == CASTLE),
            (
                DetailsButton,
                Building.Level > 0
                    && (Building.IsResourceType || type is STOREHOUSE or CASTLE or WALLS or HOSPITAL or GOLD_MINE)
            ),
        ];
        return choices.Where(choice => choice.Applies).Select(choice => choice.Button);
    }

    /// <summary>
    /// The order of the cases matters: a planned building of the guided type gets the build button
    /// before the upgrade case is tried. Null means that this building has nothing for the guide.
    /// </summary>
    private RingButton? ButtonFor(QuestGuide guide) =>
        guide.IsTrain() ? TrainButton
        : guide.IsResearch() ? ResearchButton
        : !BaseItem.ownedItem && guide.BuildingType == Building.Type ? BuildButton
        : guide.IsUpgrade(Building.Type) ? UpgradeButton
        : guide.IsSpeedup(Building.Type) ? SpeedupButton
        : null;

    // The screen that led here is still closing, and none opens meanwhile.
    private IEnumerator OpenOnceInView()
    {
        yield return Wait.While(() => GameManager.Instance.ScreenManager.IsInFront);
        // Checked again after the wait, during which the ring may have been disabled or the guide
        // ended.
        if (!IsActiveAndEnabled || QuestHelper.Instance.QuestGuide is not { } guide)
            yield break;
        // Only a button missing from the ring is clicked here; one that is shown already has its
        // arrow from FollowGuide.
        if (ButtonFor(guide) is not { } target || _shown.Contains(target))
            yield break;
        target.Button.Click();
        EndGuide(target);
    }

    private void FollowGuide()
    {
        if (QuestHelper.Instance.QuestGuide is not { } guide)
            return;
        if (ButtonFor(guide) is not { } target || !_shown.Contains(target))
            return;
        UIManager.Instance.AddGuideArrow(target);
        EndGuide(target);
    }

    // The screens behind these two take the guide further.
    private void EndGuide(RingButton target)
    {
        // For upgrade and research the guide has to survive the click, because
        // UpgradeActions.ShowQuestArrow reads it to point at the next button and clears it there.
        if (target != UpgradeButton && target != ResearchButton)
            QuestHelper.Instance.QuestGuide = null;
    }

    private void Play(string trigger, float shadow)
    {
        // Stops the fade and the sequence still under way, so that a quick show and hide don't
        // animate the same nodes against each other.
        _shadow.Node.KillTweens();
        _shadow.Fade(shadow, FadeSeconds);
        StopRoutine(_sequence);
        _sequence = StartRoutine(RingButton.OneByOne(_shown, trigger));
    }
}
