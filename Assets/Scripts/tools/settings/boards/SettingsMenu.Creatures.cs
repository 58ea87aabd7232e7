using System.Reflection;

namespace Tarnwel;

/// <summary>Rows that choose creatures, and the skulls that set the difficulty.</summary>
public sealed partial class SettingsMenu
{
    [Unbuilt]
    float CreatureListRows(UiObject parent, FieldInfo f, ParamAttribute p, object values, object defaults, object launched, float y) => y;

    /// <summary>Adds a button that chooses a creature; answers what brings the button up to date.</summary>
    [Unbuilt]
    Action CreaturePick(UiObject row, RowGeo rg, Func<float> get, Action<float> set, bool none, Func<HashSet<int>> taken = null) => null;

    /// <summary>Opens the creatures to choose from under a thing.</summary>
    [Unbuilt] void CreaturePalette(UiObject under, int current, bool none, HashSet<int> taken, Action<int> pick) { }

    [Unbuilt] static bool IsDifficulty(FieldInfo f) => false;
    [Unbuilt] void DifficultySkulls(UiObject row, RowGeo rg, FieldInfo f, object values, Action<float> apply) { }
}
