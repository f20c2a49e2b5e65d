/*
 * Turns the slider's amount into a training time and a cost, and tells observers the amount and
 * whether training can start. Set and Refresh adjust the slider silently and then call
 * SetRequirements themselves; the player's moves reach the same method through the stepper. The
 * cost view reports back through its Changed event, which updates CanTrainTroops.
 */
namespace tovo.Troops;

/// <summary>The training screen's amount slider, with the time and the resources that the amount takes.</summary>
public sealed class UITroopTrainingCost : View
{
    private Troop? _selectedTroop;
    private Slider _slider = null!;
    private Label _sliderLabel = null!;
    private Label _trainTimeLabel = null!;
    private UIBuildingRequiredResources _costs = null!;

    public ReactiveProperty<bool> CanTrainTroops { get; } = new();
    public ReactiveProperty<uint> TroopNumber { get; } = new();

    public void Set(Troop troop)
    {
        _selectedTroop = troop;
        _slider.Max = Game.Instance.TrainCapacity;
        // Begins with the full capacity selected. As the slider is set silently, the next line
        // must bring the labels and costs up to date.
        _slider.SetSilently(_slider.Max);
        SetRequirements(_slider.Max);
        TrainingRules.ReportOpening();
    }

    /// <summary>Leaves the amount as it is, if the barracks can still take it.</summary>
    public void Refresh()
    {
        _slider.SetMaxSilently(Game.Instance.TrainCapacity);
        SetRequirements(_slider.Value);
    }

    public void SetRequirements(float value)
    {
        // Without a troop there is nothing to price, so calls before the first Set change nothing.
        if (_selectedTroop == null)
            return;
        // Set before the costs are shown, so that a Changed event raised by them already finds the
        // new amount.
        TroopNumber.Value = (uint)MathF.Round(value);
        _sliderLabel.Text = Utils.FormatNumber(TroopNumber.Value);
        _trainTimeLabel.Text = _selectedTroop.TrainingTimeText(TroopNumber.Value);
        // At amount 0 the multiplied bill asks for nothing, while the unit bill still names the
        // resources.
        _costs.ShowCosts(_selectedTroop.TrainCost * TroopNumber.Value, listed: _selectedTroop.TrainCost);
    }

    protected override Node Build() =>
        Theme.Card(
            Ui.Row(
                Theme.SmallGap,
                Theme.Icon("emblem_army", 60),
                _sliderLabel = Theme.Heading().Grow(),
                Theme.Icon("icon_hourglass", 56),
                _trainTimeLabel = Theme.Heading()
            ),
            Theme.Stepper(out _slider, SetRequirements),
            _costs = Node.With<UIBuildingRequiredResources>().Height(150).Do(costs => costs.Changed += UpdateCanTrain)
        );

    /// <summary>
    /// Needs both the consent of the cost view and at least one troop, as a batch of 0 costs
    /// nothing.
    /// </summary>
    private void UpdateCanTrain() => CanTrainTroops.Value = _costs.CanStartBuild() && TroopNumber.Value > 0;
}
