namespace Tarnwel;

/// <summary>
/// Things that wait to appear until no player sees their place. This list isn't saved: whoever mustn't lose a thing saves that it
/// is still to come.
/// </summary>
public sealed class UnseenSpawns
{
    /// <summary>Seconds between two tries.</summary>
    const float UNSEEN_EVERY = 0.25f;

    readonly List<(string what, Func<bool> tryPlace)> unseen = [];

    /// <summary>Seconds until the next try.</summary>
    float unseenT;

    /// <param name="what">The thing's name for the log.</param>
    /// <param name="tryPlace">Places the thing unless a player sees its place; false to be called again later.</param>
    /// <param name="tryNow">Whether to try at once; otherwise the first try comes with the next frames.</param>
    public void SpawnUnseen(string what, Func<bool> tryPlace, bool tryNow)
    {
        if (tryNow && tryPlace()) return;
        unseen.Add((what, tryPlace));
        if (tryNow) Log.Info("Появление отложено — место на виду: " + what);
    }

    public void TickUnseen(float dt)
    {
        if (unseen.Count == 0) return;
        unseenT -= dt;
        if (unseenT > 0) return;
        unseenT = UNSEEN_EVERY;
        for (int i = unseen.Count - 1; i >= 0; i--)
            if (unseen[i].tryPlace()) unseen.RemoveAt(i);
    }
}
