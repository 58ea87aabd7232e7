using System.Reflection;

namespace Tarnwel;

// Logs, whenever a world begins, which sections with values of their own for every biome or walker are declared wrongly. The game
// goes on with what it finds.
public sealed partial class BiomeSectionAttribute
{
    public static void Check()
    {
        foreach (var section in ConfigFields.Of(typeof(GameConfig)).Where(Has)) Check(section);
    }

    static void Check(FieldInfo section)
    {
        bool walkers = Walkers(section);
        string name = section.Name;
        string what = walkers ? "раздел шагоходов" : "раздел биома";
        string whose = walkers ? "вида" : "биома";
        string table = walkers ? "WalkerKind.Names" : "Biomes.All";

        // The section's type is a set: it has one field for each biome or kind of walker, all of the type "box".
        var set = section.FieldType;
        var box = Numbers(section);

        if (walkers && section.Has<BiomeSectionAttribute>())
            Log.Error($"Config: «{name}» помечен и [BiomeSection], и [WalkerSection] — ключи у раздела одни");
        if (!section.Has<SectionAttribute>())
            Log.Error($"Config: {what} «{name}» без [Section] — его не видно в настройках");
        if (!GameConfig.IsStored(set) || !GameConfig.IsStored(box))
            Log.Error($"Config: {what} «{name}» — {set.Name} и {box.Name} " +
                      "обязаны быть [Serializable], иначе его числа не пишутся в config.json");

        foreach (var (key, title) in Keys(section))
            if (set.GetField(key) == null)
                Log.Error($"Config: у {whose} «{title}» нет своих чисел в разделе «{name}» — " +
                          $"поле «{key}» в {set.Name}; берутся первого {whose}");
        foreach (var field in ConfigFields.Of(set))
        {
            if (!IsKey(section, field.Name))
                Log.Error($"Config: в наборе раздела {set.Name} поле «{field.Name}», а {whose} с таким ключом нет в {table}");
            if (field.FieldType != box)
                Log.Error($"Config: в наборе раздела {set.Name} поле «{field.Name}» типа {field.FieldType.Name}, " +
                          $"а у прочих — {box.Name}");
        }
        foreach (var (field, _) in ConfigFields.Marked<BiomeAttribute>(box))
            Log.Error($"Config: в разделе «{name}» поле «{field.Name}» помечено [Biome] — " +
                      $"у раздела набором числа и так свои у каждого {whose}");

        if (!walkers) return;
        foreach (var kind in WalkerKind.All)
            if (!IsKey(section, kind.Id))
                Log.Error($"Config: вида шагохода «{kind.Id}» нет среди закладок раздела «{name}» — " +
                          $"строка в WalkerKind.Names и поле в {set.Name}");
    }
}
