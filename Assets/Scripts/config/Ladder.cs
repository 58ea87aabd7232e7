using System.Reflection;

namespace Tarnwel;

/// <summary>
/// A list with a value for each biome in the order in which a party visits them. Visits count from 1; those past the end
/// have the last value.
/// </summary>
public static class Ladder
{
    /// <summary>Number of values in a list, one for each biome.</summary>
    public static int Count => Biomes.All.Length;

    /// <summary>Whether a setting is such a list, and not one of creatures' numbers in the bestiary.</summary>
    public static bool Is(FieldInfo f) => f.FieldType == typeof(float[]) && !f.Has<CreatureAttribute>();

    public static float At(float[] cells, int visit) => cells is not { Length: > 0 } ? 0 : cells[Cell(cells, visit)];

    public static void Set(float[] cells, int visit, float v)
    {
        if (cells is { Length: > 0 }) cells[Cell(cells, visit)] = v;
    }

    public static bool Same(float[] a, float[] b)
    {
        for (int visit = 1; visit <= Count; visit++)
            if (!Maths.Near(At(a, visit), At(b, visit))) return false;
        return true;
    }

    public static float[] Copy(float[] cells) => (float[])cells?.Clone();

    public static string Text(float[] cells, Func<float, string> fmt) =>
        string.Join(" · ", Enumerable.Range(1, Count).Select(visit => fmt(At(cells, visit))));

    /// <summary>Brings a list to the number of biomes: a short one repeats its last value.</summary>
    /// <param name="factory">The built-in list, for one that is null or empty.</param>
    public static float[] Fit(float[] cells, float[] factory)
    {
        if (cells is not { Length: > 0 }) cells = factory;
        if (cells is not { Length: > 0 } || cells.Length == Count) return cells;
        return [.. Enumerable.Range(1, Count).Select(visit => At(cells, visit))];
    }

    /// <summary>Fits all such lists of a section, and logs those that had another length.</summary>
    public static void FitAll(object box)
    {
        object builtIn = null;
        foreach (var field in Of(box.GetType()))
        {
            var cells = (float[])field.GetValue(box);
            if (cells?.Length == Count) continue;
            builtIn ??= Activator.CreateInstance(box.GetType());
            field.SetValue(box, Fit(cells, (float[])field.GetValue(builtIn)));
            Log.Warn($"Config: лесенка «{field.Name}» пришла на {cells?.Length ?? 0} ячеек, а биомов {Count} — подогнана");
        }
    }

    /// <summary>Logs an error for each built-in list that has more or fewer values than there are biomes.</summary>
    public static void Check()
    {
        var builtIn = new GameConfig();
        foreach (var section in ConfigFields.Sections)
            foreach (var (_, box) in BiomeSectionAttribute.Boxes(section, builtIn))
                foreach (var field in Of(box.GetType()))
                {
                    int cells = ((float[])field.GetValue(box))?.Length ?? 0;
                    if (cells != Count)
                        Log.Error($"Config: лесенка «{field.Name}» в разделе «{section.Name}» — {cells} ячеек, " +
                                  $"а биомов в Biomes.All {Count}: допиши инициализатор");
                }
    }

    static IEnumerable<FieldInfo> Of(Type type) => ConfigFields.Marked<ParamAttribute>(type).Select(p => p.Field).Where(Is);

    static int Cell(float[] cells, int visit) => Math.Clamp(visit - 1, 0, cells.Length - 1);
}
