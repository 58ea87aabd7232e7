namespace Tarnwel;

/// <summary>Builds the side list and the page anew.</summary>
public sealed partial class SettingsMenu
{
    [Unbuilt] public void Rebuild() { }
}
