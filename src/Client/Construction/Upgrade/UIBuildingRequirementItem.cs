/*
 * Draws one row of the upgrade screen's requirements: a missing building, research or item, or
 * work that is still running. The overloads for missing things go through Offer, which shows one
 * button that leads to the thing, while the queue overload shows the speed-up button. Each fill
 * starts with ResetButtons, so a row can be filled again for another need. The controls are
 * assigned in Build, so a row must be built before it is set.
 */
namespace tovo.UI;

/// <summary>Something that stands in the way of a level, with a button that leads to it.</summary>
public sealed class UIBuildingRequirementItem : View
{
    private Image _image = null!;
    private Label _name = null!;
    private Label _buttonLabel = null!;
    private Button _button = null!;
    private Button _speedUpButton = null!;

    /// <summary>
    /// Clears the handlers as well as hiding the buttons. Handlers are added, not replaced, so a
    /// refilled row would otherwise run its old action along with the new one.
    /// </summary>
    public void ResetButtons()
    {
        foreach (var button in (Button[])[_button, _speedUpButton])
        {
            button.Clicked.Clear();
            button.SetActive(false);
        }
    }

    /// <summary>A missing building level.</summary>
    public void Set(int level, int buildingType, string name, string? picture) =>
        Offer(Utils.AtLevel(name, level), picture, "GoTo", () => UpgradeActions.GuideOn(buildingType, level));

    /// <summary>A missing research level.</summary>
    public void Set(int level, ResearchTypes.Type researchType, string name, string? spriteName) =>
        Offer(
            Utils.AtLevel(name, level),
            spriteName,
            "Research",
            () => UIManager.Instance.UIWindowUpgradeBuilding.SetWindow(null, researchType, spriteName, force: true)
        );

    /// <summary>Missing items.</summary>
    public void Set(Item item, int itemOwned, uint itemRequired) =>
        Offer(
            $"{item.GetTitle()} {Utils.FormatNumber(itemOwned)}/{Utils.FormatNumber(itemRequired)}",
            item.GetIconSpriteName(),
            "GetItem",
            () => UpgradeActions.OpenGetItemsWindow(item, itemRequired)
        );

    /// <summary>Work that is still running.</summary>
    public void Set(BusyQueue queue)
    {
        ResetButtons();
        ShowTimeLeft(queue);
        _image.SpriteName = queue.Icon;
        _speedUpButton.Clicked.Add(queue.OpenSpeedUps);
        _speedUpButton.SetActive(true);
    }

    /// <summary>
    /// Rewrites the text alone, so the window can call it on every tick without touching the
    /// handlers. A queue without a timer leaves the second line empty.
    /// </summary>
    public void ShowTimeLeft(BusyQueue queue) =>
        _name.Text = $"{Localization.Caption(queue.Title)}\n{queue.Timer?.TimeLeftText}";

    protected override Node Build() =>
        Theme
            .CardRow(
                _image = Theme.Icon(size: 104),
                _name = Theme.Strong().Tint(Palette.Danger).Grow(),
                _button = Theme.Button(out _buttonLabel, tone: Tone.Blue).Small(),
                _speedUpButton = Theme.Button("SpeedUp", tone: Tone.Blue).Small()
            )
            .Pad(24, 8, 24, 14);

    /// <summary>
    /// The text arrives already worded, while buttonTerm is a localization key.
    /// </summary>
    private void Offer(string text, string? picture, string buttonTerm, Action go)
    {
        // Has to come before the new handler is added, or it would remove that one too.
        ResetButtons();
        (_name.Text, _image.SpriteName, _buttonLabel.Term) = (text, picture, buttonTerm);
        _button.Clicked.Add(go);
        _button.SetActive(true);
    }
}
