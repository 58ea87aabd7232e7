using System.Reflection;

namespace Tarnwel;

/// <summary>Hearts and skulls that a developer puts on rows.</summary>
public sealed partial class SettingsMenu
{
    /// <summary>Hangs the marks on a row, and has it answer a right click.</summary>
    [Unbuilt] void FavRow(UiObject row, FieldInfo f) { }

    /// <summary>A value's name in the files of marks, as EnemyCfg.leechHp.</summary>
    [Unbuilt] public static string FavKey(FieldInfo f) => "";

    /// <summary>The section on the host's page, the host itself or one shown inside it, that has values of this type.</summary>
    [Unbuilt] static FieldInfo PartOf(FieldInfo host, Type t) => null;

    [Unbuilt] void CloseFavMenu() { }
}
