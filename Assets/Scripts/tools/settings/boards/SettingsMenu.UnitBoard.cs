using System.Reflection;

namespace Tarnwel;

/// <summary>A card for each creature, with its own values.</summary>
public sealed partial class SettingsMenu
{
    /// <summary>The creatures' page shows the cards, not the common values.</summary>
    [Unbuilt] public static bool EnemiesUnitsShown { get => false; set { } }

    /// <summary>The creatures whose cards are unfolded.</summary>
    readonly HashSet<string> openUnits = [];

    /// <summary>The value stands on a creature's card.</summary>
    [Unbuilt] static bool IsUnitParam(FieldInfo f) => false;

    [Unbuilt] float UnitBoard(UiObject parent, object values, object defaults, object launched, float y) => y;

    /// <summary>Adds a button that tells and changes where a creature lives.</summary>
    [Unbuilt] void HomesButton(UiObject head, FieldInfo f, object values) { }
}
