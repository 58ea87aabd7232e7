using System.Reflection;

namespace Tarnwel;

/// <summary>Master switches, which dim the rows that they govern.</summary>
public sealed partial class SettingsMenu
{
    /// <summary>One master switch and the rows under it.</summary>
    sealed record GateRows(FieldInfo Field, object Values, List<UiGroup> Rows);

    readonly List<GateRows> gates = [];

    /// <summary>Finds the master switches among the page's children in this span.</summary>
    [Unbuilt] void Gate(Type rows, object values, int from, int to) { }

    [Unbuilt] void RefreshGate() { }
    [Unbuilt] void RefreshGate(GateRows gate) { }
}
