using System.Reflection;

namespace Tarnwel;

/// <summary>The row of two values, a least and a most.</summary>
public sealed partial class SettingsMenu
{
    [Unbuilt]
    float RangeRow(UiObject parent, FieldInfo from, FieldInfo to, ParamAttribute p, object values, object defaults,
        object launched, float y) => y;
}
