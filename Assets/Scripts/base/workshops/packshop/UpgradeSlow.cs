namespace Tarnwel;

/// <summary>Time slows down when a hero first meets a place that gives upgrades.</summary>
public sealed partial class UpgradeSlow
{
    /// <summary>They have met.</summary>
    public bool Seen;

    /// <summary>The place's name begins its lines in the log.</summary>
    [Unbuilt] public UpgradeSlow(string key, string who) { }

    [Unbuilt] public void Tick(Protagonist hero, float near, float reach, bool ready) { }
    [Unbuilt] public void Release() { }
}
