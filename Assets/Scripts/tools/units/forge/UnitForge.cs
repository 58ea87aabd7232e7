namespace Tarnwel;

/// <summary>The page where units are put together and their joints are moved.</summary>
public sealed partial class UnitForge
{
    [Unbuilt] public UnitForge(SettingsMenu menu, UiObject main) { }

    [Unbuilt] public void Show(bool on) { }
    [Unbuilt] public void Tick() { }

    /// <summary>Frees the stage's picture.</summary>
    [Unbuilt] public void Drop() { }

    /// <summary>A small button that spawns; right clicks raise the number that fire is given.</summary>
    [Unbuilt] public static UiObject MiniSpawn(SettingsMenu menu, UiObject parent, Action<int> fire) => null;

    /// <summary>Closes the window and spawns so many in the middle of the view.</summary>
    [Unbuilt] public static void SpawnKit(SettingsMenu menu, UnitFit.Kit kit, int count) { }
}
