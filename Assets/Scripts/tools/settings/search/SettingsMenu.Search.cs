using System.Reflection;

namespace Tarnwel;

/// <summary>Finds values and sounds by the words of their titles and hints.</summary>
public sealed partial class SettingsMenu
{
    /// <summary>The row to land on after the next page has been built: a value's name, or a sound's.</summary>
    string jumpName;

    /// <summary>Results are shown in place of a page.</summary>
    [Unbuilt] bool Searching => false;

    [Unbuilt] static int SearchFont => 20;

    [Unbuilt] void SearchTick() { }
    [Unbuilt] void ShowSearch() { }

    /// <summary>A page has been built: scrolls to the row that was asked for, and flashes it.</summary>
    [Unbuilt] void LandJump() { }
    [Unbuilt] void RevealKnobs() { }

    /// <summary>Sizes the search box and its parts after its font.</summary>
    [Unbuilt] void DressSearch() { }
    [Unbuilt] void OnQuery(string text) { }
    [Unbuilt] void ClearSearch() { }
    [Unbuilt] void OnFontRebuilt(Font font) { }

    /// <summary>A page is about to open in place of the results.</summary>
    [Unbuilt] void LeaveSearch() { }

    /// <summary>The section is shown as a board of its own, not as rows.</summary>
    [Unbuilt] static bool OwnBoard(FieldInfo section) => false;
}
