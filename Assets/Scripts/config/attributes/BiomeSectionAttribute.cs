using System.Reflection;

namespace Tarnwel;

/// <summary>
/// Marks a section of the configuration that has its own values for every biome. Such a section is a set of boxes: it has a field
/// for each biome, named after the biome's key, and all of them are of one type. Sections with a box for every kind of walker are
/// handled here too.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed partial class BiomeSectionAttribute : Attribute
{
    [Lasting(Because.CACHE)]
    static readonly Dictionary<(Type Set, string Key), FieldInfo> fieldsByKey = [];

    /// <summary>
    /// For each set, its fields in the order of the biomes. The game reads the current biome's values all the time.
    /// </summary>
    [Lasting(Because.CACHE)]
    static readonly Dictionary<Type, FieldInfo[]> biomeFields = [];

    /// <summary>Whether a section is a set of boxes, for biomes or for walkers.</summary>
    public static bool Has(FieldInfo section) => section.Has<BiomeSectionAttribute>() || Walkers(section);

    /// <summary>Whether a section has a box for every kind of walker.</summary>
    public static bool Walkers(FieldInfo section) => section.Has<WalkerSectionAttribute>();

    /// <summary>Whether a section is a set in which some values are the same in all boxes.</summary>
    public static bool HasShared(FieldInfo section) => Has(section) && ConfigFields.Of(Numbers(section)).Any(SharedAttribute.Of);

    /// <summary>Returns the type whose fields are the section's values. For a set, that is the type of its boxes.</summary>
    public static Type Numbers(FieldInfo section) =>
        Has(section) ? ConfigFields.Of(section.FieldType)[0].FieldType : section.FieldType;

    /// <summary>Keys and titles of the section's boxes: of all biomes, or of all kinds of walkers.</summary>
    public static IEnumerable<(string Key, string Title)> Keys(FieldInfo section) =>
        Walkers(section) ? WalkerKind.Names : Biomes.All.Select(biome => (biome.Key, biome.Title));

    public static bool IsKey(FieldInfo section, string key) => !string.IsNullOrEmpty(key) && Keys(section).Any(k => k.Key == key);

    public static string Title(FieldInfo section, string key) => Keys(section).FirstOrDefault(k => k.Key == key).Title ?? key;

    /// <summary>Returns the key of the section's first box.</summary>
    public static string First(FieldInfo section) => Keys(section).First().Key;

    /// <summary>Returns the key of the current biome, or of the first player's kind of walker.</summary>
    public static string Current(FieldInfo section)
    {
        if (!Walkers(section)) return Biomes.Current.Key;
        var hero = World.I.Lives() ? World.I.hero : null;
        return (hero.Lives() ? hero.Kind : Biomes.Current.Walker).Id;
    }

    /// <summary>Returns a biome's box; null stands for the first biome.</summary>
    public static object Of(object set, BiomeCard biome)
    {
        var type = set.GetType();
        if (!biomeFields.TryGetValue(type, out var fields)) biomeFields[type] = fields = FieldsOf(type);
        return fields[(biome ?? Biomes.All[0]).Number - 1].GetValue(set);
    }

    static FieldInfo[] FieldsOf(Type set) => Array.ConvertAll(Biomes.All, card => Field(set, card.Key));

    /// <summary>Another name for <see cref="Get"/>.</summary>
    public static object OfKey(object set, string key) => Get(set, key);

    /// <summary>Returns a set's boxes for the biomes. A set for the walkers has none.</summary>
    public static IEnumerable<object> Each(object set) =>
        from biome in Biomes.All
        let field = set.GetType().GetField(biome.Key)
        where field != null
        select field.GetValue(set);

    /// <summary>
    /// Returns the field of a set for a key. If there is none, returns the first biome's field, or else the first one.
    /// </summary>
    public static FieldInfo Field(Type set, string key)
    {
        key ??= "";
        if (!fieldsByKey.TryGetValue((set, key), out var field))
            fieldsByKey[(set, key)] = field = set.GetField(key) ?? set.GetField(Biomes.All[0].Key) ?? ConfigFields.Of(set)[0];
        return field;
    }

    /// <summary>Returns a set's box for a biome's or a walker's key; for an unknown key, that of <see cref="Field"/>.</summary>
    public static object Get(object set, string key) => set == null ? null : Field(set.GetType(), key).GetValue(set);

    /// <summary>
    /// Returns a section's box for a key, or the one in use if the key is null. An ordinary section is its own only box.
    /// </summary>
    public static object Box(FieldInfo section, GameConfig cfg, string key)
    {
        object value = section.GetValue(cfg);
        return value == null || !Has(section) ? value : Get(value, key ?? Current(section));
    }

    /// <summary>Replaces the box that <see cref="Box"/> returns.</summary>
    public static void Put(FieldInfo section, GameConfig cfg, string key, object box)
    {
        if (Has(section)) Field(section.FieldType, key ?? Current(section)).SetValue(section.GetValue(cfg), box);
        else section.SetValue(cfg, box);
    }

    /// <summary>
    /// Returns the boxes of a section with their keys. An ordinary section is its own only box, with null as its key.
    /// </summary>
    public static IEnumerable<(string Key, object Box)> Boxes(FieldInfo section, GameConfig cfg)
    {
        object value = section.GetValue(cfg);
        if (value == null) yield break;
        if (!Has(section))
        {
            yield return (null, value);
            yield break;
        }
        foreach (var (key, _) in Keys(section))
            if (section.FieldType.GetField(key) is { } field) yield return (key, field.GetValue(value));
    }

    /// <summary>Whether a type is that of a set's boxes.</summary>
    public static bool Owns(Type type) => ConfigFields.Sections.Any(section => Has(section) && Numbers(section) == type);

    /// <summary>Copies the shared values of each set's first box to its other boxes.</summary>
    public static void Unify(GameConfig cfg)
    {
        foreach (var section in ConfigFields.Sections.Where(HasShared))
        {
            var boxes = Boxes(section, cfg).Select(b => b.Box).ToArray();
            foreach (var field in ConfigFields.Of(Numbers(section)).Where(SharedAttribute.Of))
                for (int i = 1; i < boxes.Length; i++) field.SetValue(boxes[i], field.GetValue(boxes[0]));
        }
    }

    /// <summary>Sets a shared field in every box of its set. Does nothing for other fields.</summary>
    public static void Spread(GameConfig cfg, FieldInfo f, object value)
    {
        if (!SharedAttribute.Of(f)) return;
        foreach (var section in ConfigFields.Sections.Where(s => Has(s) && Numbers(s) == f.DeclaringType))
            foreach (var (_, box) in Boxes(section, cfg)) f.SetValue(box, value);
    }
}
