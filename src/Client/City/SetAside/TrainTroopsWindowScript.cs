/*
 * Groups the selected building's queue into rows, one for each run of neighbouring equal ids. The
 * building is picked once, in OnCreated, and every change goes through RemoveFromTrainingQueue,
 * which alters the queue and then calls Render to rebuild the rows from nothing. With no building
 * or an empty queue only the note shows.
 */
namespace tovo.City;

/// <summary>The offline editor's view of the selected building's training queue.</summary>
public sealed class TrainTroopsWindowScript : WindowScript
{
    private Node TrainingTroopsContainer = null!;
    private Node _emptyNote = null!;
    private TrainingScript? _selectedBarrack;

    public static TrainTroopsWindowScript? instance { get; private set; }

    /// <summary>Draws a row for each run of equal entries.</summary>
    public void Render()
    {
        TrainingTroopsContainer.DestroyChildren();
        _emptyNote.SetActive(_selectedBarrack is not { trainingQueue.Count: > 0 });
        if (_selectedBarrack is not { trainingQueue: var queue })
            return;
        for (int first = 0, next; first < queue.Count; first = next)
        {
            var id = queue[first];
            // For the ids 1, 1, 2 the first search finds 2, so that row has count 2 and LastIndex
            // 1. The next search finds nothing and gives -1, so the run ends at the queue's count,
            // 3.
            next = queue.FindIndex(first, other => other != id) is >= 0 and var change ? change : queue.Count;
            var row = Node.With<TrainingQueueTroopItemCtrl>().In(TrainingTroopsContainer);
            row.SetId(id);
            row.SetCount(next - first);
            row.LastIndex = next - 1;
            // Only the head of the queue is in training, so just its row counts down.
            if (first == 0)
                row.StartProgress(_selectedBarrack.trainingStartTime + TrainingScript.SecondsFor(id));
        }
    }

    public void RemoveFromTrainingQueue(int index)
    {
        _selectedBarrack?.RemoveFromTrainingQueue(index);
        Render();
    }

    protected override Node Build() =>
        Theme.Dialog(
            "Train",
            Close,
            TrainingTroopsContainer = Ui.Column(Theme.SmallGap),
            _emptyNote = Theme.Empty("EditorQueueEmpty", "train_icon")
        );

    protected override void OnCreated()
    {
        instance = this;
        _selectedBarrack = CityManager.instance?.selectedItem?.Training;
        Render();
    }

    protected override void OnDestroyed() => instance = null;
}
