namespace Tarnwel;

/// <summary>Nothing springs up before a player's eyes: what can't come now waits until nobody looks.</summary>
public sealed partial class World
{
    const float UNSEEN_EVERY = 0.25f;

    readonly List<(string what, Func<bool> tryPlace)> unseen = [];
    float unseenT;

    /// <param name="tryPlace">Places the thing; false when it can't yet.</param>
    public void SpawnUnseen(string what, Func<bool> tryPlace, bool tryNow)
    {
        if (tryNow && tryPlace()) return;
        unseen.Add((what, tryPlace));
        if (tryNow) Log.Info("Появление отложено — место на виду: " + what);
    }

    internal void TickUnseen(float dt)
    {
        if (unseen.Count == 0) return;
        unseenT -= dt;
        if (unseenT > 0) return;
        unseenT = UNSEEN_EVERY;
        for (int i = unseen.Count - 1; i >= 0; i--)
            if (unseen[i].tryPlace()) unseen.RemoveAt(i);
    }
}
