namespace Zund.Engine;

/// <summary>What rows and columns share: dividing a length among the children.</summary>
public abstract class Line : Layout
{
    /// <summary>A child's share of the spare length, or 0 if it keeps its own.</summary>
    protected abstract float Weight(Widget item);

    protected abstract float Least(Widget item);

    /// <summary>The length at which every child, growing or not, gets at least its natural length.</summary>
    protected float NaturalLength(List<Widget> items, ReadOnlySpan<float> lengths)
    {
        float rigid = 0,
            weights = 0,
            perWeight = 0;
        for (var i = 0; i < items.Count; i++)
        {
            var weight = Weight(items[i]);
            weights += weight;
            if (weight > 0)
                perWeight = Math.Max(perWeight, lengths[i] / weight);
            else
                rigid += lengths[i];
        }
        return rigid + perWeight * weights + Gaps(items.Count);
    }

    /// <summary>Gives the growing children what the others leave, and returns the length still unused.</summary>
    protected float Share(List<Widget> items, Span<float> lengths, float length)
    {
        var spare = length - Gaps(items.Count);
        var weights = 0f;
        for (var i = 0; i < items.Count; i++)
        {
            weights += Weight(items[i]);
            spare -= Weight(items[i]) > 0 ? 0 : lengths[i];
        }
        for (var i = 0; i < items.Count; i++)
        {
            var weight = Weight(items[i]);
            if (weight <= 0)
                continue;
            lengths[i] = Math.Max(Least(items[i]), spare * weight / weights);
            spare -= lengths[i];
            weights -= weight;
        }
        return Math.Max(0, spare);
    }
}
