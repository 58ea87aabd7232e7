namespace Tarnwel;

/// <summary>The page where effects are tuned.</summary>
public sealed partial class EffectForge
{
    [Unbuilt] public EffectForge(SettingsMenu menu, UiObject main) { }

    [Unbuilt] public void Show(bool on) { }
    [Unbuilt] public void Tick() { }

    /// <summary>Writes what was changed.</summary>
    [Unbuilt] public void Flush() { }

    /// <summary>All effects were reset: shows them as they are now.</summary>
    [Unbuilt] public void Reload() { }

    /// <summary>Frees the stage's picture.</summary>
    [Unbuilt] public void Drop() { }
}
