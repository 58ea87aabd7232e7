using System.Collections;
using System.Globalization;
using System.Reflection;
using System.Text;

namespace Tarnwel;

/// <summary>
/// A piece of the party's record, named after its field. Two worlds that should be the same are compared piece by piece, to tell
/// where they differ.
/// </summary>
readonly record struct PartySection(string Name, object Value)
{
    static readonly FieldInfo[] SAVE_FIELDS = FieldsOf(typeof(SaveData));

    static FieldInfo[] FieldsOf(Type record) => record.GetFields(BindingFlags.Public | BindingFlags.Instance);

    public string Text => TextOf(Value);

    /// <summary>
    /// Cuts the party's record into its sections, without what may differ between two machines in the same game. The second
    /// player's walker comes last.
    /// </summary>
    public static List<PartySection> Of(World w)
    {
        var saved = w.Capture();
        saved.stamp = saved.debugLaunch = saved.world.statsId = null;
        saved.world.statsTime = 0;
        var sections = new List<PartySection>();
        foreach (var field in SAVE_FIELDS)
        {
            object value = field.GetValue(saved);
            if (value is WorldSave or HeroSave)
                foreach (var part in FieldsOf(value.GetType()))
                    sections.Add(new($"{field.Name}.{part.Name}", part.GetValue(value)));
            else sections.Add(new(field.Name, value));
        }
        sections.Add(new("second", SecondPrint()));
        return sections;
    }

    public static string TextOf(object value) => value switch
    {
        null => "null",
        string text => text,
        IList list => TextOf(list),
        Enum or IConvertible => Convert.ToString(value, CultureInfo.InvariantCulture),
        _ => Json.Write(value),
    };

    static string TextOf(IList list)
    {
        var text = new StringBuilder("[");
        foreach (object item in list) text.Append(TextOf(item)).Append(',');
        return text.Append(']').ToString();
    }

    /// <summary>Describes the second player's walker; "нет" if there is none.</summary>
    static string SecondPrint()
    {
        var h = Seat.Second.Hero;
        if (!h.Lives()) return "нет";
        return FormattableString.Invariant($"{h.Status} x={h.X} e={h.Energy} vx={h.Vx} lying={h.lying} homing={h.Homing}");
    }
}
