namespace Tarnwel;

// Weather made by hand, by launch keys and cheats.
public partial class Weather
{
    /// <summary>A phase is forced.</summary>
    [Unbuilt] public bool Held => false;
    [Unbuilt] public bool LullHeld => false;
    [Unbuilt] public bool DiamondHeld => false;

    /// <summary>Full strength without an end; clear weather lets it go its own way again.</summary>
    [Unbuilt] public void Force(Phase phase, RainKind kind) { }
    [Unbuilt] public void ForceRush(float v) { }
    [Unbuilt] public void ForceWind(float v) { }
    [Unbuilt] public void HoldLull(bool on) { }
    [Unbuilt] public void HoldDiamond(bool on) { }
    [Unbuilt] public void FullRime() { }
}
