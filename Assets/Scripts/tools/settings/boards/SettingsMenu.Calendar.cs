namespace Tarnwel;

/// <summary>From which night each creature comes, and how portraits are framed.</summary>
public sealed partial class SettingsMenu
{
    /// <summary>Adds what stands at the right end of the creatures' tabs.</summary>
    [Unbuilt] void CalendarButton() { }

    [Unbuilt] public void OpenRobotAvatars() { }
}
