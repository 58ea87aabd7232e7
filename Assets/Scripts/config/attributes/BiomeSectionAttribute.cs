using System.Reflection;

namespace Tarnwel;

/// <summary>
/// The section holds a box of values for every biome. Its set record has a field for each key, all of one type.
/// The sections with a box for every kind of walker are handled here too.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed partial class BiomeSectionAttribute : Attribute
{
    [Lasting(Because.CACHE)]
    static readonly Dictionary<(Type Set, string Key), FieldInfo> answers = [];

    /// <summary>Fields by type and biome index: the game asks for the current biome's values all the time.</summary>
    [Lasting(Because.CACHE)]
    static readonly Dictionary<Type, FieldInfo[]> biomeAnswers = [];

    public static bool Has(FieldInfo section) => section.Has<BiomeSectionAttribute>() || Walkers(section);

    public static bool Walkers(FieldInfo section) => section.Has<WalkerSectionAttribute>();

    public static bool HasShared(FieldInfo section) => Has(section) && ConfigFields.Of(Numbers(section)).Any(SharedAttribute.Of);

    /// <summary>The type whose fields are the section's values: of a set, its boxes' type.</summary>
    public static Type Numbers(FieldInfo section) =>
        Has(section) ? ConfigFields.Of(section.FieldType)[0].FieldType : section.FieldType;

    public static IEnumerable<(string Key, string Title)> Keys(FieldInfo section) =>
        Walkers(section) ? WalkerKind.Names : Biomes.All.Select(biome => (biome.Key, biome.Title));

    public static bool IsKey(FieldInfo section, string key) => !string.IsNullOrEmpty(key) && Keys(section).Any(k => k.Key == key);

    public static string Title(FieldInfo section, string key) => Keys(section).FirstOrDefault(k => k.Key == key).Title ?? key;

    public static string First(FieldInfo section) => Keys(section).First().Key;

    /// <summary>The key that holds in the running game.</summary>
    public static string Current(FieldInfo section)
    {
        if (!Walkers(section)) return Biomes.Current.Key;
        var hero = World.I.Lives() ? World.I.hero : null;
        return (hero.Lives() ? hero.Kind : Biomes.Current.Walker).Id;
    }

    /// <summary>The box of a biome; without one, the first biome's.</summary>
    public static object Of(object set, BiomeCard biome)
    {
        if (set == null) return null;
        var type = set.GetType();
        if (!biomeAnswers.TryGetValue(type, out var fields)) biomeAnswers[type] = fields = FieldsOf(type);
        return fields[(biome ?? Biomes.All[0]).Number - 1].GetValue(set);
    }

    static FieldInfo[] FieldsOf(Type set) => Array.ConvertAll(Biomes.All, card => Field(set, card.Key));

    public static object OfKey(object set, string key) => Get(set, key);

    public static IEnumerable<object> Each(object set) =>
        from biome in Biomes.All
        let field = set?.GetType().GetField(biome.Key)
        where field != null
        select field.GetValue(set);

    /// <summary>The field of a set for a key: the key's own, or else the first biome's, or else the first.</summary>
    public static FieldInfo Field(Type set, string key)
    {
        key ??= "";
        if (!answers.TryGetValue((set, key), out var field))
            answers[(set, key)] = field = set.GetField(key) ?? set.GetField(Biomes.All[0].Key) ?? ConfigFields.Of(set)[0];
        return field;
    }

    public static object Get(object set, string key) => set == null ? null : Field(set.GetType(), key).GetValue(set);

    public static object Box(FieldInfo section, GameConfig cfg, string key = null)
    {
        object value = section.GetValue(cfg);
        return value == null || !Has(section) ? value : Get(value, key ?? Current(section));
    }

    public static void Put(FieldInfo section, GameConfig cfg, string key, object box)
    {
        if (Has(section)) Field(section.FieldType, key ?? Current(section)).SetValue(section.GetValue(cfg), box);
        else section.SetValue(cfg, box);
    }

    /// <summary>The boxes of a section with their keys; an ordinary section is its own only box, without a key.</summary>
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

    public static bool Owns(Type type) => ConfigFields.Sections.Any(section => Has(section) && Numbers(section) == type);

    /// <summary>Gives every box the shared values of the first.</summary>
    public static void Unify(GameConfig cfg)
    {
        foreach (var section in ConfigFields.Sections.Where(HasShared))
        {
            var boxes = Boxes(section, cfg).Select(b => b.Box).ToArray();
            foreach (var field in ConfigFields.Of(Numbers(section)).Where(SharedAttribute.Of))
                for (int i = 1; i < boxes.Length; i++) field.SetValue(boxes[i], field.GetValue(boxes[0]));
        }
    }

    /// <summary>Gives a shared value to every box of its set.</summary>
    public static void Spread(GameConfig cfg, FieldInfo f, object value)
    {
        if (cfg == null || !SharedAttribute.Of(f)) return;
        foreach (var section in ConfigFields.Sections.Where(s => Has(s) && Numbers(s) == f.DeclaringType))
            foreach (var (_, box) in Boxes(section, cfg)) f.SetValue(box, value);
    }
}
