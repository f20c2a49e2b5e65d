namespace Zund.Engine;

/// <summary>Where the lines of a list start, when some have a length of their own and the rest a usual one.</summary>
internal sealed class LineLengths
{
    private const float Unknown = -1;

    /// <summary>Reaches only as far as the last line that was measured.</summary>
    private readonly List<float> _measured = [];
    private readonly List<float> _starts = [];
    private (float Length, float Gap) _usual;

    public void SetUsual(float length, float gap)
    {
        if (_usual != (length, gap))
            _starts.Clear();
        _usual = (length, gap);
    }

    public float LengthOf(int line) =>
        line < _measured.Count && _measured[line] != Unknown ? _measured[line] : _usual.Length;

    public float StartOf(int line)
    {
        var known = Math.Min(line, _measured.Count);
        while (_starts.Count <= known)
            _starts.Add(_starts.Count == 0 ? 0 : _starts[^1] + LengthOf(_starts.Count - 1) + _usual.Gap);
        return _starts[known] + (line - known) * (_usual.Length + _usual.Gap);
    }

    /// <summary>The last of that many lines that starts at or before the position.</summary>
    public int LineAt(float position, int lines)
    {
        var (low, high) = (0, lines - 1);
        while (low < high)
        {
            var middle = (low + high + 1) / 2;
            (low, high) = StartOf(middle) <= position ? (middle, high) : (low, middle - 1);
        }
        return low;
    }

    /// <summary>Returns whether that moves the lines after it.</summary>
    public bool Measure(int line, float length)
    {
        if (Math.Abs(LengthOf(line) - length) < 0.01f)
            return false;
        while (_measured.Count <= line)
            _measured.Add(Unknown);
        _measured[line] = length;
        _starts.Clear();
        return true;
    }

    public void KeepFirst(int lines)
    {
        if (lines >= _measured.Count)
            return;
        _measured.RemoveRange(lines, _measured.Count - lines);
        _starts.Clear();
    }
}
