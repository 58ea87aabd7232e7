namespace Tarnwel;

// Logs, whenever the configuration is loaded, what is declared wrongly in its own code.
public partial class GameConfig
{
    /// <summary>Whether values of a type come into the file.</summary>
    internal static bool IsStored(Type type) => type.IsDefined(typeof(SerializableAttribute), false);

    /// <summary>Logs an error for each section that config.json would leave out.</summary>
    public static void GuardSerializable()
    {
        foreach (var section in ConfigFields.Of(typeof(GameConfig)))
            if (!IsStored(section.FieldType))
                Log.Error($"Config: раздел «{section.Name}» ({section.FieldType.Name}) без [Serializable] — " +
                          "его настройки не сохраняются в config.json");
    }

    /// <summary>Logs an error for each tab that its section doesn't list, and so doesn't show.</summary>
    public static void GuardTabs()
    {
        foreach (var (section, tabs) in ConfigFields.Marked<SectionTabsAttribute>(typeof(GameConfig)))
            foreach (var (field, tab) in ConfigFields.Marked<TabAttribute>(BiomeSectionAttribute.Numbers(section)))
                if (!tabs.Titles.Contains(tab.Title))
                    Log.Error($"Config: закладки «{tab.Title}» (поле {field.Name}) " +
                              $"нет среди закладок раздела «{section.Name}» — её числа не видны в настройках");
    }

    static void Check()
    {
        GuardSerializable();
        GuardTabs();
        BiomeAttribute.Check();
        BiomeSectionAttribute.Check();
        Ladder.Check();
        Bestiary.Check();
    }
}
