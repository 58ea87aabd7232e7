using System.Globalization;

namespace Tarnwel;

/// <summary>Slows time down when a hero first meets a place that gives upgrades.</summary>
/// <param name="key">Name under which the slow motion is begun and ended.</param>
/// <param name="who">The place's name, which begins its lines in the log.</param>
public sealed class UpgradeSlow(string key, string who)
{
    /// <summary>Whether a hero has met the place already; time slows down only once.</summary>
    public bool Seen;
    bool slowing;

    /// <param name="distance">Pixels from the hero to the place.</param>
    /// <param name="reach">Pixels within which they meet.</param>
    /// <param name="ready">Whether the place can be met now.</param>
    public void Tick(Protagonist hero, float distance, float reach, bool ready)
    {
        if (distance > reach || !SlowMotion.Holding) Release();
        if (Seen || !ready || !hero.Lives() || distance >= reach || hero.InCutscene) return;
        var cfg = GameConfig.I.pack;
        Seen = slowing = true;
        SlowMotion.Begin(key, cfg.workshopSlow, cfg.workshopSlowIn, cfg.workshopSlowHold, cfg.workshopSlowOut);
        string sol = World.I.Lives() ? $" (сол {World.I.Day})" : "";
        Log.Info($"{who}: первая встреча — время ×{cfg.workshopSlow.ToString("0.##", CultureInfo.InvariantCulture)}{sol}");
    }

    public void Release()
    {
        if (!slowing) return;
        slowing = false;
        SlowMotion.Release(key);
    }
}
