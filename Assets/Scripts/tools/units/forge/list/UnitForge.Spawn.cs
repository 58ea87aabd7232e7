using static Tarnwel.SettingsMenu;

namespace Tarnwel;

// Units of the chosen kind for the running world.
public sealed partial class UnitForge
{
    const string SPAWN_ICON = "\uE412";

    /// <summary>Pixels between two new units.</summary>
    const float SPAWN_GAP = 24;

    /// <summary>Width and height of the small button that spawns units.</summary>
    const float MINI_W = 26, MINI_H = 18;

    /// <summary>Adds a small button that spawns; right clicks raise the number of units, which "fire" gets.</summary>
    public static UiObject MiniSpawn(UiObject parent, Action<int> fire)
    {
        var button = SmallButton(parent, SPAWN_ICON, onClick: null);
        Counted(button, iconSize: 11, numSize: 12, fire);
        (Caption(button).Font, Caption(button).FontSize) = (Fonts.Icons, 11);
        return button;
    }

    /// <summary>
    /// Closes the window and spawns the units side by side in the middle of the view. Does nothing while the input comes from the
    /// network or a tape: the click isn't part of that, so the other machine's world or the replay would differ.
    /// </summary>
    public static void SpawnKit(SettingsMenu menu, UnitFit.Kit kit, int count)
    {
        if (kit?.Spawn == null || GameInput.Feeding) return;
        float x = World.I.Alive()?.CameraX ?? 0;
        if (menu.Lives()) menu.Close();
        count = Math.Max(count, 1);
        for (int i = 0; i < count; i++) kit.Spawn(x + (i - (count - 1) / 2f) * SPAWN_GAP);
    }

    void SpawnUnit(int count) => SpawnKit(menu, Kit, count);

    /// <summary>Chooses one of a kit's bodies by its number, and spawns it.</summary>
    void SpawnBody(int kit, int part, int count)
    {
        ChooseBody(kit, part);
        SpawnUnit(count);
    }

    static void Counted(UiObject button, int iconSize, int numSize, Action<int> fire)
    {
        var spawn = button.Add<CountedSpawn>();
        (spawn.Mark, spawn.Icon, spawn.Fire) = (Caption(button), SPAWN_ICON, fire);
        (spawn.IconSize, spawn.NumSize) = (iconSize, numSize);
    }
}
