using System.Reflection;

namespace Tarnwel;

/// <summary>The row of a value that changes from biome to biome of a journey: a cell for each.</summary>
public sealed partial class SettingsMenu
{
    [Unbuilt]
    float LadderRow(UiObject parent, FieldInfo f, ParamAttribute p, object values, object defaults, object launchedValues, float y) => y;
}
