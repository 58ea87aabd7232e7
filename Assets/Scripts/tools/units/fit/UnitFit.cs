namespace Tarnwel;

/// <summary>
/// The fit book: where the parts of every unit sit on each other, and a few more of the units' numbers. Each such place or number
/// is a joint. A joint begins as the program has it; the unit designer's edits in parts.json go on top.
/// </summary>
public static partial class UnitFit
{
    const string LASTS = "конструктор юнитов";

    /// <summary>Present values of the robots' joints, by their keys.</summary>
    [Lasting(LASTS)] static readonly Dictionary<string, Vector2> pairs = [];

    /// <summary>All joints in the order in which they were added; null until the file is read.</summary>
    [Lasting(LASTS)] static List<Joint> joints;
    [Lasting(LASTS)] static List<Kit> kits;
    [Lasting(LASTS)] static readonly Dictionary<string, Joint> byKey = [];

    public static IReadOnlyList<Joint> Joints
    {
        get
        {
            Ensure();
            return joints;
        }
    }

    /// <summary>The units that the designer can put together, in the order of its list.</summary>
    public static IReadOnlyList<Kit> Kits
    {
        get
        {
            Ensure();
            return kits;
        }
    }

    /// <summary>Grows with every edit, so that units know when to fit themselves again.</summary>
    [Lasting(LASTS)] public static int Version { get; private set; }

    /// <summary>Edits read from the file, and those dropped because the program has moved on.</summary>
    [Lasting(LASTS)] public static int Taken { get; private set; }
    [Lasting(LASTS)] public static int Dropped { get; private set; }

    /// <summary>Whether some joint was changed since it was saved.</summary>
    public static bool Fresh => Joints.Any(static joint => joint.Dirty);

    /// <summary>Whether some joint differs from the program's source, except those that the configuration keeps.</summary>
    public static bool Changed => Joints.Any(static joint => joint.Edited);

    /// <summary>Makes all units fit themselves again.</summary>
    public static void Touch() => Version++;

    /// <summary>Reads the book during the boot, before the first robot is made.</summary>
    public static void Apply() => Ensure();

    public static Joint Find(string key) => byKey.GetValueOrDefault(key);

    /// <summary>Undoes all edits since the last save.</summary>
    public static void Forget()
    {
        foreach (var joint in Joints) joint.Revert();
    }

    /// <summary>A line for each edit.</summary>
    public static List<string> Report() => [.. Joints.Where(static joint => joint.Edited).Select(static joint => joint.Report())];

    static void Ensure()
    {
        if (joints != null) return;
        (joints, kits) = ([], []);
        var rows = Read();
        BuildRobots();
        BuildWrecks();
        BuildAliens();
        BuildBeasts();
        BuildFauna();
        Take(rows);
        foreach (var joint in joints) joint.Begin();
    }

    /// <summary>Puts the file's edits into the joints, but drops those whose value in the source has changed since.</summary>
    static void Take(Dictionary<string, Row> rows)
    {
        foreach (var joint in joints)
        {
            if (joint.InConfig || !rows.TryGetValue(joint.Key, out var row)) continue;
            var code = new Vector2(row.codeX, row.codeY);
            if (Same(code, joint.Code))
            {
                joint.Put(new(row.x, row.y));
                Taken++;
                continue;
            }
            Dropped++;
            Log.Info($"UnitFit: правка «{joint.Key}» отстала от кода ({joint.Show(code)} → {joint.Show(joint.Code)}) и снята");
        }
        if (Taken + Dropped > 0) Log.Info($"UnitFit: принято правок {Taken}, снято отставших {Dropped} ({FilePath})");
        else if (Rows > 0) Trouble += " · ключ из файла не найден: " + firstRow;
    }

    /// <summary>
    /// Adds a joint with its value in the source (code) and its step (grain), unless another unit has already added it.
    /// <see cref="Joint"/> tells what the others mean.
    /// </summary>
    static Joint Add(string key, string where, string form, bool flat, Vector2 code, Action<Vector2> push, float grain)
    {
        if (byKey.TryGetValue(key, out var known)) return known;
        var joint = new Joint(key, where, form, flat, PartsBaked.Or(key, code), push, grain);
        joint.Put(joint.Code);
        return Enter(joint);
    }

    static Joint Enter(Joint joint)
    {
        joints.Add(joint);
        return byKey[joint.Key] = joint;
    }

    static bool Same(Vector2 a, Vector2 b) => Maths.Near(a.X, b.X) && Maths.Near(a.Y, b.Y);
}
