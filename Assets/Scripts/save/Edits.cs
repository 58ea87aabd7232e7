using System.Collections;

namespace Tarnwel;

/// <summary>
/// Joins what two copies of the game have changed in the same file. Several may run at once: the settings window itself starts
/// some, to try other screens. So each copy writes only what was changed in it, and leaves the rest of the file as another one may
/// have set it meanwhile.
/// </summary>
static class Edits
{
    /// <summary>
    /// Fields that tell what an entry of a list is about: a sound, a track, a variant. Entries without them would all be one.
    /// </summary>
    static readonly string[] NAMES = ["id", "key", "v"];

    /// <summary>Copies all that differs between two states of a record into a third, which may be one of them.</summary>
    /// <param name="apart">Type of the fields that are left out; null for none.</param>
    public static void Copy(object now, object before, object into, Type apart = null)
    {
        foreach (var field in ConfigFields.Of(now.GetType()))
        {
            if (field.FieldType == apart) continue;
            object value = field.GetValue(now), was = field.GetValue(before), there = field.GetValue(into);
            if (value is IList { IsFixedSize: false } list && was is IList old && there is IList rows) CopyEntries(list, old, rows);
            else if (IsRecord(value) && was != null && there != null) Copy(value, was, there, apart);
            else if (!Same(value, was)) field.SetValue(into, value is Array array ? array.Clone() : value);
        }
    }

    static void CopyEntries(IList now, IList before, IList into)
    {
        Dictionary<string, object> was = ByName(before), theirs = ByName(into);
        into.Clear();
        foreach (object entry in now)
        {
            string name = NameOf(entry);
            bool there = theirs.Remove(name, out object kept);
            if (!Same(entry, was.GetValueOrDefault(name))) into.Add(entry);
            else if (there) into.Add(kept);
        }
        // What is left was either added by another copy or removed here.
        foreach (var (name, entry) in theirs)
            if (!was.ContainsKey(name)) into.Add(entry);
    }

    static Dictionary<string, object> ByName(IList entries)
    {
        var found = new Dictionary<string, object>();
        foreach (object entry in entries) found[NameOf(entry)] = entry;
        return found;
    }

    static string NameOf(object entry) => entry as string ??
        string.Join('#', NAMES.Select(name => entry.GetType().GetField(name)?.GetValue(entry)));

    static bool IsRecord(object value) => value is not null and not IList && value.GetType() is { IsClass: true } type &&
        type.Assembly == typeof(Edits).Assembly;

    static bool Same(object a, object b) =>
        a is Array list && b is Array other ? list.Cast<object>().SequenceEqual(other.Cast<object>())
        : IsRecord(a) && b != null ? Json.Write(a) == Json.Write(b)
        : Equals(a, b);
}
