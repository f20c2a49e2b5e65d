namespace tovo.City;

/// <summary>Moves a character along a path of cells, at a constant speed.</summary>
public sealed class WalkerScript : Component
{
    private BaseItemScript _baseItem = null!;
    private Vector3[] _path = [];
    private int _currentNodeIndex;
    private Vector3 _targetPosition;
    private bool _isWalking;
    private Routine? _finishing;

    /// <summary>Add to it after starting a walk: each new walk clears it.</summary>
    public event Action? OnFinishWalk;

    /// <summary>Cells a second.</summary>
    public float Speed { get; set; } = 5;

    public void SetData(BaseItemScript baseItem) =>
        (_baseItem, Speed) = (baseItem, baseItem.itemData.configuration.speed);

    public void WalkToPosition(Vector3 position)
    {
        CancelWalk();
        WalkThePath(GroundManager.instance.GetPath(_baseItem.GetPosition(), position, considerWalls: false));
    }

    public void CancelWalk()
    {
        StopRoutine(_finishing);
        (_isWalking, OnFinishWalk) = (false, null);
    }

    public void WalkThePath(GroundManager.Path path)
    {
        (_path, _currentNodeIndex) = (path.nodes, 0);
        if (_path.Length == 0)
        {
            FinishWalk();
            return;
        }
        _baseItem.SetState(Common.State.WALK);
        MoveToPosition(_path[0]);
    }

    public void MoveToPosition(Vector3 position)
    {
        (_isWalking, _targetPosition) = (true, position);
        _baseItem.LookAt(position);
    }

    public void FinishWalk()
    {
        _isWalking = false;
        _finishing = StartRoutine(FinishAtEndOfFrame());
    }

    // What is left of a frame's stride carries over to the next cell, so the pace is the same at any frame rate.
    protected override void OnUpdate()
    {
        for (var stride = Speed * Clock.DeltaTime; _isWalking && stride > 0; )
        {
            var place = _baseItem.GetPosition();
            var distance = Vector3.Distance(place, _targetPosition);
            _baseItem.SetPosition(
                stride < distance ? Vector3.Lerp(place, _targetPosition, stride / distance) : _targetPosition
            );
            stride -= distance;
            if (stride < 0)
                return;
            if (++_currentNodeIndex < _path.Length)
                MoveToPosition(_path[_currentNodeIndex]);
            else
                FinishWalk();
        }
    }

    // The wait lets a caller add its callback even to a walk that had no path.
    private IEnumerator FinishAtEndOfFrame()
    {
        yield return Yielders.EndOfFrame;
        _baseItem.SetState(Common.State.IDLE);
        OnFinishWalk?.Invoke();
    }
}
