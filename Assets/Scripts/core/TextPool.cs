using System.Runtime.CompilerServices;

namespace Tarnwel;

/// <summary>
/// Reuses strings, for texts that are put together again and again and seldom change, such as a row that is filled in every
/// frame. Equal texts give one string, so they cost memory only once.
/// </summary>
public static class TextPool
{
    /// <summary>Maximum number of strings that are kept; beyond that all are forgotten.</summary>
    const int MOST = 4096;

    [Lasting(Because.CACHE)] static readonly HashSet<string> known = new(StringComparer.Ordinal);

    /// <summary>Called with an interpolated text.</summary>
    public static string Of(ref DefaultInterpolatedStringHandler text)
    {
        var pool = known.GetAlternateLookup<ReadOnlySpan<char>>();
        if (!pool.TryGetValue(text.Text, out string same))
        {
            if (known.Count >= MOST) known.Clear();
            known.Add(same = text.Text.ToString());
        }
        text.Clear();
        return same;
    }
}
