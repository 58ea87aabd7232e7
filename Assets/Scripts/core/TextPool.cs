using System.Runtime.CompilerServices;

namespace Tarnwel;

/// <summary>
/// For texts that are put together again and again and seldom change, such as a row that is filled again in every frame: the same
/// words give the same string, so they cost memory only once.
/// </summary>
public static class TextPool
{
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
