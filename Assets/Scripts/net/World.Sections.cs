using System.Collections;
using System.Globalization;
using System.Reflection;
using System.Text;

namespace Tarnwel;

// The party's record cut into named texts, so that two worlds that should be equal can tell where they differ.
public partial class World
{
    readonly record struct Section(string Name, object Value)
    {
        public string Text => TextOf(Value);
    }

    static readonly FieldInfo[] SAVE_FIELDS = FieldsOf(typeof(SaveData));

    static FieldInfo[] FieldsOf(Type record) => record.GetFields(BindingFlags.Public | BindingFlags.Instance);

    /// <summary>
    /// What depends on the clock on the wall or on this machine's statistics doesn't belong to the world. The second player's
    /// walker comes last.
    /// </summary>
    List<Section> Sections()
    {
        var saved = Capture();
        saved.stamp = saved.debugLaunch = saved.world.statsId = null;
        saved.world.statsTime = 0;
        var sections = new List<Section>();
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

    static string TextOf(object value) => value switch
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

    static string SecondPrint()
    {
        var h = Seat.Second.Hero;
        return h.Lives() ? Plain($"{h.Status} x={h.X} e={h.Energy} vx={h.Vx} lying={h.lying} homing={h.Homing}") : "нет";
    }

    static string Plain(FormattableString text) => FormattableString.Invariant(text);
}
