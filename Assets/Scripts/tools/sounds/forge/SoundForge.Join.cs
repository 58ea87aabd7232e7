using System.Collections;

namespace Tarnwel;

// Several copies of the game may run at once: the settings window itself starts some, to try other screens. And the sound program
// strikes out the orders that it has fulfilled. So a save writes only what was decided here, and leaves the rest of the file alone.
public sealed partial class SoundForge
{
    /// <summary>The decisions as this tool last read or wrote them. Once it is made, only its writes in the background use this.</summary>
    Marks settled = new();

    /// <summary>Copies all that differs between two states of the decisions into a third.</summary>
    static void CopyChanged(Marks now, Marks before, Marks into)
    {
        foreach (var field in ConfigFields.Of(typeof(Marks)))
        {
            object value = field.GetValue(now), was = field.GetValue(before);
            if (value is IList list) CopyChanged(list, (IList)was, (IList)field.GetValue(into));
            else if (AsText(value) != AsText(was)) field.SetValue(into, value);
        }
    }

    static void CopyChanged(IList now, IList before, IList into)
    {
        Dictionary<string, object> was = ByKey(before), theirs = ByKey(into);
        into.Clear();
        foreach (object entry in now)
        {
            string key = KeyOf(entry);
            bool there = theirs.Remove(key, out object kept);
            if (AsText(entry) != AsText(was.GetValueOrDefault(key))) into.Add(entry);
            else if (there) into.Add(kept);
        }
        // What is left was either added by somebody else or removed here.
        foreach (var (key, entry) in theirs)
            if (!was.ContainsKey(key)) into.Add(entry);
    }

    static Dictionary<string, object> ByKey(IList entries)
    {
        var found = new Dictionary<string, object>();
        foreach (object entry in entries) found[KeyOf(entry)] = entry;
        return found;
    }

    /// <summary>Returns what an entry of a list is about: a sound, one of its variants, or the text that it consists of.</summary>
    static string KeyOf(object entry)
    {
        if (entry is string text) return text;
        var type = entry.GetType();
        return $"{type.GetField("id").GetValue(entry)}#{type.GetField("v")?.GetValue(entry)}";
    }

    static string AsText(object value) => value is string or bool or int ? value.ToString() : Json.Write(value);
}
