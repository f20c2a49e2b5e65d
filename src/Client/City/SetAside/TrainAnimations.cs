/*
 * Starts two endless tween loops when the component starts, one for each train, with waits drawn
 * at random so that the two keep different time.
 */
namespace tovo.City;

/// <summary>Sends two pieces of scenery along fixed tracks, again and again.</summary>
public sealed class TrainAnimations : Component
{
    public Node train1 { get; set; } = null!;
    public Node train2 { get; set; } = null!;

    protected override void OnStarted()
    {
        Loop(pause: 4 + Rng.Range(5f, 10f))
            .Append(train1.TweenLocalPosition(new Vector3(-882, -603, 0), 20))
            .AppendInterval(3)
            .Append(train1.TweenLocalPosition(new Vector3(-1868, -105, 0), 20).SetEase(Ease.InQuad));
        Loop(pause: Rng.Range(6f, 14f))
            .Append(train2.TweenLocalPosition(new Vector3(-164, -1018, 0), 30).SetEase(Ease.Linear));
    }

    private Sequence Loop(float pause)
    {
        // The wait is a step inside the sequence, so it belongs to the looped part; its length is
        // drawn once and stays.
        var loop = Tween.Sequence().AppendInterval(pause);
        loop.SetLoops(-1).SetTarget(Node);
        return loop;
    }
}
