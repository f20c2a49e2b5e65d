namespace tovo.Map;

// Who falls in a fight tips over about his feet, lies there and fades. Those who come to afterwards appear where they stand.
public sealed partial class MapObject
{
    private const float TipSeconds = 0.35f;
    private const float FadeSeconds = 0.6f;
    private const float ReturnSeconds = 0.3f;
    private const float TipAngle = 80;

    /// <summary>Of the way to the foe. One who fights up or down the screen falls outwards instead.</summary>
    private const float Sideways = 0.5f;

    private float _tipped;
    private float _presence = 1;
    private float _tipsTo;

    /// <summary>No longer among the troops that his side has left.</summary>
    public bool HasFallen { get; private set; }

    /// <summary>The figure's own, and the flag that it may carry.</summary>
    private Quad[] Pictures => field ??= [.. _stand.GetAllInChildren<Quad>(includeInactive: true)];

    /// <param name="atOnce">He lay there before he was seen.</param>
    public void SetFallen(bool hasFallen, bool atOnce = false)
    {
        if (hasFallen && !HasFallen)
            _tipsTo = FallsTo();
        HasFallen = hasFallen;
        if (atOnce)
            (_tipped, _presence) = hasFallen ? (1, 0) : (0, 1);
    }

    private float FallsTo()
    {
        var toFoe = Parent?.Stance.ToFoe.X ?? 0;
        return Math.Abs(toFoe) > Sideways ? Math.Sign(toFoe)
            : Node.LocalPosition.X > 0 ? -1
            : 1;
    }

    private void Fall()
    {
        if (!HasFallen && (_tipped, _presence) == (0, 1))
            return;
        if (!HasFallen && _presence == 0)
            _tipped = 0;
        _tipped = Math.Clamp(_tipped + (HasFallen ? 1 : -1) * Clock.DeltaTime / TipSeconds, 0, 1);
        var change =
            !HasFallen ? 1 / ReturnSeconds
            : _tipped == 1 ? -1 / FadeSeconds
            : 0;
        _presence = Math.Clamp(_presence + change * Clock.DeltaTime, 0, 1);
        ShowFall();
    }

    private void ShowFall()
    {
        // He falls ever faster.
        var angle = _tipsTo * TipAngle * _tipped * _tipped;
        if (_stand.LocalEulerAngles.Z != angle)
            _stand.LocalEulerAngles = MapScene.CameraAngles with { Z = angle };
        foreach (var picture in Pictures)
            picture.Color = Color.White.WithAlpha(_presence);
    }
}
