using System.Reflection;

namespace Tarnwel;

// Switches that dim and lock the rows after them while they are off.
public sealed partial class SettingsMenu
{
    const float GATED_ALPHA = 0.35f;

    /// <summary>A switch, the object that holds it, and the rows that it governs. The switch's field must be a float.</summary>
    sealed record GateRows(FieldInfo Field, object Values)
    {
        public readonly List<UiGroup> Rows = [];
    }

    readonly List<GateRows> gates = [];

    /// <summary>Finds the switches in a section's rows: the page's children from index "from" up to "to" (exclusive).</summary>
    public void Gate(Type rowType, object values, int from, int to)
    {
        foreach (var (field, master) in ConfigFields.Marked<MasterAttribute>(rowType))
        {
            var gate = new GateRows(field, values);
            gates.Add(gate);
            // A switch in a folded group still governs what follows the group's head.
            var marker = rowOf.GetValueOrDefault(field) ?? foldHidden.GetValueOrDefault(field);
            if (marker.Lives()) Gather(gate, marker, master.Group, from, to);
        }
        RefreshGate();
    }

    /// <summary>Collects the rows that a switch governs.</summary>
    /// <param name="marker">The switch's own row, or the folded heading that hides it. The rows after it are governed.</param>
    /// <param name="onlyItsGroup">True to end at the next heading, false to go on to the section's end.</param>
    void Gather(GateRows gate, UiObject marker, bool onlyItsGroup, int from, int to)
    {
        bool after = false;
        for (int i = from; i < Math.Min(to, scrollContent.Children.Count); i++)
        {
            var child = scrollContent.Children[i];
            if (after && onlyItsGroup && IsHead(child)) return;
            if (after) gate.Rows.Add(child.GetOrAdd<UiGroup>());
            after |= child == marker;
        }
    }

    /// <summary>Dims the rows whose switch is off.</summary>
    public void RefreshGate()
    {
        foreach (var gate in gates) RefreshGate(gate);
    }

    static void RefreshGate(GateRows gate)
    {
        // A bool or an int never matches this, and would count as off.
        bool on = gate.Field.GetValue(gate.Values) is >= 0.5f;
        gate.Rows.RemoveAll(row => !row.Lives());
        foreach (var row in gate.Rows)
        {
            row.Alpha = on ? 1 : GATED_ALPHA;
            // A dimmed group can still be folded.
            row.Interactable = row.CatchesPointer = on || IsHead(row.Object);
        }
    }

    static bool IsHead(SceneObject o) => o.Name == "group";
}
