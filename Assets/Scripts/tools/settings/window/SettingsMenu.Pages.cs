using System.Reflection;

namespace Tarnwel;

// Pages go by number: the sections in the configuration's order, then the designers of units, sounds and effects.
// Their ids outlive changes of the order.
public sealed partial class SettingsMenu
{
    const string PAGE_KEY = "settings.page", OPEN_AT = "--settings=";

    /// <summary>A tab whose name in the launch key begins like this ("индивидуальные") opens the creatures' cards.</summary>
    const string BY_UNIT = "инд";

    /// <summary>Ids of the three designers' pages, and of one that only old versions had.</summary>
    static readonly string[] STAND_IDS = ["#forge", "#sounds", "#fx", "#raids"];

    /// <summary>True once the launch key was looked for.</summary>
    [Lasting(Because.LAUNCH_KEY)] static bool argTaken;

    /// <summary>The sections that have a page of their own.</summary>
    readonly (FieldInfo Field, SectionAttribute Mark)[] sections =
        [.. AllSections.Where(s => string.IsNullOrEmpty(s.Mark.Inside))];

    /// <summary>The page that is shown, or is about to be.</summary>
    int sectionIndex;

    /// <summary>The page whose rows stand in the list; −1 for none.</summary>
    int builtSection = -1;

    /// <summary>All sections in the configuration's order, those shown on another's page too.</summary>
    public static (FieldInfo Field, SectionAttribute Mark)[] AllSections =>
        ConfigFields.Marked<SectionAttribute>(typeof(GameConfig));

    /// <summary>Numbers of the pages of the unit designer, the sound designer and the effect designer.</summary>
    int UnitsPage => sections.Length;
    int SoundsPage => sections.Length + 1;
    int EffectsPage => sections.Length + 2;

    /// <summary>Whether the unit designer's page is chosen.</summary>
    public bool OnForge => sectionIndex == UnitsPage;
    public bool OnSounds => sectionIndex == SoundsPage;
    public bool OnEffects => sectionIndex == EffectsPage;

    /// <summary>Returns the page with this id; −1 if there is none.</summary>
    int PageOf(string id)
    {
        int stand = Array.IndexOf(STAND_IDS, id, 0, DESIGNERS.Length);
        return stand >= 0 ? sections.Length + stand : PageOfSection(AllSections.FirstOrDefault(s => s.Field.Name == id).Field);
    }

    /// <summary>The page that shows a section, maybe among others.</summary>
    int PageOfSection(FieldInfo section)
    {
        var host = section == null ? null : HostOf(section);
        return Array.FindIndex(sections, s => s.Field == host);
    }

    string PageId(int page)
    {
        if (page < 0 || page > EffectsPage) return "";
        return page < sections.Length ? sections[page].Field.Name : STAND_IDS[page - sections.Length];
    }

    int SavedPage
    {
        get
        {
            MigratePagePrefs();
            return Math.Max(0, PageOf(Prefs.Text(PAGE_KEY)));
        }
    }

    /// <summary>Remembers the open page for the next run.</summary>
    void Remember()
    {
        lastSection = sectionIndex;
        Prefs.Set(PAGE_KEY, PageId(sectionIndex));
        Prefs.Save();
    }

    /// <summary>Opens a page and remembers it.</summary>
    void GoTo(int page)
    {
        sectionIndex = page;
        Remember();
        Rebuild();
    }

    /// <summary>
    /// Opens the page that a launch key names by its title, and the tab after a slash: a biome, a kind of walker, or BY_UNIT.
    /// </summary>
    void OpenAtArg()
    {
        if (argTaken) return;
        argTaken = true;
        foreach (string arg in App.Args.Where(static a => a.StartsWith(OPEN_AT, StringComparison.Ordinal)))
        {
            string[] parts = arg[OPEN_AT.Length..].Split('/', 2, StringSplitOptions.TrimEntries);
            foreach (var (field, mark) in AllSections)
            {
                if (!Same(mark.Title, parts[0]) || PageOfSection(field) is not (>= 0 and var page)) continue;
                sectionIndex = page;
                Remember();
            }
            if (parts.Length > 1 && parts[1] != "") OpenTabAtArg(parts[1]);
        }
    }

    static void OpenTabAtArg(string tab)
    {
        EnemiesUnitsShown = tab.StartsWith(BY_UNIT, StringComparison.OrdinalIgnoreCase);
        BiomeShown = Biomes.All.LastOrDefault(b => Same(b.Title, tab))?.Key;
        if (WalkerKind.Names.LastOrDefault(w => Same(w.Title, tab)).Id is { } walker) WalkerShown = walker;
    }

    static bool Same(string a, string b) => string.Equals(a, b, StringComparison.OrdinalIgnoreCase);
}
