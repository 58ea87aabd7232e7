using System.Reflection;

namespace Tarnwel;

/// <summary>Green dots on what has been added since the developer last looked.</summary>
public sealed partial class SettingsMenu
{
    [Unbuilt] static bool IsNew(FieldInfo f) => false;
    [Unbuilt] static bool SectionHasNew(FieldInfo section) => false;

    /// <summary>The new values among these.</summary>
    [Unbuilt] static IEnumerable<FieldInfo> NewOf(IEnumerable<FieldInfo> fields, Func<FieldInfo, bool> pick) => [];
    [Unbuilt] static IEnumerable<FieldInfo> NewInSection(FieldInfo section) => [];

    [Unbuilt] static Image NewDot(UiObject parent, Vector2 pos) => null;

    /// <summary>A dot that stands for all new values under a thing, if there are any.</summary>
    [Unbuilt] void FreshMark(UiObject parent, Vector2 pos, Func<IEnumerable<FieldInfo>> fresh) { }

    /// <summary>A click on the dot marks everything under it as seen.</summary>
    [Unbuilt] void SeeAllOnClick(Image dot, Func<IEnumerable<FieldInfo>> under) { }

    /// <summary>More values have been seen: saves that, and fades the dots that have nothing left to tell.</summary>
    [Unbuilt] void SeenChanged() { }

    /// <summary>Shows in the side list which pages were changed.</summary>
    [Unbuilt] void RefreshSectionMarks() { }

    /// <summary>The same for the effect designer, after its own changes.</summary>
    [Unbuilt] public void MarkEffects() { }

    /// <summary>Colours an entry of the side list.</summary>
    [Unbuilt] static void MarkItem(UiObject item, bool changed, bool current) { }

    /// <summary>Marks values as seen when the pointer first comes to this thing.</summary>
    [Unbuilt] void NewSpot(UiObject spot, Vector2? pos, params FieldInfo[] shows) { }
}
