using System.Linq.Expressions;
using System.Reflection;

namespace Tarnwel;

/// <summary>
/// Marks a field that holds one biome's own value of a setting. The other biomes use the field that is named after the setting,
/// if there is one. On that field itself the mark only says on which biome's tab the row stands.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class BiomeAttribute(string key, string name) : Attribute
{
    [Lasting(Because.CACHE)]
    static readonly Dictionary<(Type Section, string Name, string Key), FieldInfo> answers = [];

    /// <summary>Key of the biome.</summary>
    public string Key { get; } = key;

    /// <summary>Name of the setting, by which code reads it in any biome.</summary>
    public string Name { get; } = name;

    /// <summary>Returns a biome's own field for a setting, or null.</summary>
    public static FieldInfo Field(Type section, string name, string key)
    {
        if (!answers.TryGetValue((section, name, key), out var field))
            answers[(section, name, key)] = field =
                Array.FindLast(ConfigFields.Marked<BiomeAttribute>(section), f => f.Mark.Name == name && f.Mark.Key == key).Field;
        return field;
    }

    /// <summary>
    /// Returns a setting as it is in a biome: the biome's own value, else the common one, else the first biome's that has one,
    /// else 0.
    /// </summary>
    public static float Value(object section, string name, BiomeCard biome)
    {
        var field = Holder(section.GetType(), name, biome);
        return field == null ? 0 : (float)field.GetValue(section);
    }

    /// <summary>Returns a function that reads the value without allocating, for use in every frame.</summary>
    public static Func<T, float> Reader<T>(string name, BiomeCard biome)
    {
        if (Holder(typeof(T), name, biome) is not { } field) return static _ => 0;
        var section = Expression.Parameter(typeof(T));
        return Expression.Lambda<Func<T, float>>(Expression.Field(section, field), section).Compile();
    }

    static FieldInfo Holder(Type type, string name, BiomeCard biome) =>
        (biome == null ? null : Field(type, name, biome.Key)) ?? type.GetField(name) ?? FirstOf(type, name);

    /// <summary>Sets a biome's own value of a setting; does nothing if the biome has none.</summary>
    public static void Set(object section, string name, BiomeCard biome, float v)
    {
        if (biome != null) Field(section.GetType(), name, biome.Key)?.SetValue(section, v);
    }

    /// <summary>Returns the keys of the biomes that a section's marks name, also those that only choose a row's tab.</summary>
    public static IEnumerable<string> Keys(Type section) =>
        from biome in Biomes.All
        where ConfigFields.Marked<BiomeAttribute>(section).Any(f => f.Mark.Key == biome.Key)
        select biome.Key;

    /// <summary>Logs marks with an unknown biome, and biomes without a value for a setting that has no common one.</summary>
    public static void Check()
    {
        foreach (var section in ConfigFields.Sections)
        {
            var fields = ConfigFields.Marked<BiomeAttribute>(section.FieldType);
            foreach (var (field, mark) in fields)
                if (Biomes.ByKey(mark.Key) == null)
                    Log.Error($"Config: «{field.Name}» помечено биомом «{mark.Key}», а такого биома нет в Biomes.All");

            foreach (string name in fields.Select(f => f.Mark.Name).Distinct().Where(n => section.FieldType.GetField(n) == null))
                foreach (var biome in Biomes.All.Where(b => Field(section.FieldType, name, b.Key) == null))
                    Log.Error($"Config: у биома «{biome.Title}» нет своего числа «{name}» " +
                              $"в разделе «{section.Name}» — берётся первого биома");
        }
    }

    static FieldInfo FirstOf(Type section, string name) =>
        Biomes.All.Select(biome => Field(section, name, biome.Key)).FirstOrDefault(f => f != null);
}
