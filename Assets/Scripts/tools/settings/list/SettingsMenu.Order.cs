namespace Tarnwel;

// The order of the list, as the developer has put it.
public sealed partial class SettingsMenu
{
    const string ORDER_KEY = "settings.order";

    /// <summary>The order that is written in the source; also one that this run has written there.</summary>
    [Lasting(Because.TOOL)] static string bakedOrder = BAKED_ORDER;

    /// <summary>The ids of all entries, in the order in which the list shows them.</summary>
    List<string> order = [];

    /// <summary>Id of an entry by its number: first the designers (tools for units, sounds and effects), then the sections.</summary>
    string ItemId(int n) => n < DESIGNERS.Length ? STAND_IDS[n] : sections[n - DESIGNERS.Length].Field.Name;

    internal void LoadOrder() => order = ReadOrder(Prefs.Text(ORDER_KEY, bakedOrder));

    /// <summary>Brings a kept order up to date: entries that are gone drop out, new ones come last.</summary>
    List<string> ReadOrder(string saved)
    {
        var missing = Enumerable.Range(0, ItemCount).Select(ItemId).ToList();
        bool old = saved != "" && !saved.Contains('#');
        List<string> read = [.. saved.Split(',').SelectMany(id => Migrate(id, old)).Where(missing.Remove)];
        return [.. read, .. missing];
    }

    /// <summary>Returns today's names for an id. In old lists the designers had no "#".</summary>
    static IEnumerable<string> Migrate(string id, bool old)
    {
        string designer = "#" + id;
        if (!old || !STAND_IDS.Contains(designer)) return [GameConfig.RenamedSection(id)];
        // This id stood for the sound designer, and for the section that has the same name.
        return id == nameof(GameConfig.sounds) ? [designer, id] : [designer];
    }

    void SaveOrder()
    {
        Prefs.Set(ORDER_KEY, string.Join(',', order));
        Prefs.Save();
    }

    /// <summary>Returns the place in the list at which the entry with this number is shown.</summary>
    int SlotOf(int n)
    {
        if (order.Count != ItemCount) LoadOrder();
        return Math.Max(0, order.IndexOf(ItemId(n)));
    }

    /// <summary>Whether the order differs from the one in the source.</summary>
    bool OrderUnbaked
    {
        get
        {
            if (order.Count != ItemCount) LoadOrder();
            return !order.SequenceEqual(ReadOrder(bakedOrder));
        }
    }

    /// <summary>
    /// Takes over what older versions remembered: the open page and how far each was scrolled, by the numbers of the sections.
    /// </summary>
    void MigratePagePrefs()
    {
        const string SECTION_KEY = "settings.section", SCROLL_KEY = "settings.scroll.";
        if (Prefs.Has(PAGE_KEY) || !Prefs.Has(SECTION_KEY)) return;

        // Those versions had three designers, after the sections.
        string[] old = [.. AllSections.Where(s => !OwnBoard(s.Field)).Select(s => s.Field.Name), .. STAND_IDS[..3]];
        int at = Prefs.Int(SECTION_KEY);
        Prefs.Set(PAGE_KEY, PageId(at >= 0 && at < old.Length ? Math.Max(0, PageOf(old[at])) : 0));
        Prefs.Remove(SECTION_KEY);
        for (int i = 0; i < old.Length; i++)
        {
            if (!Prefs.Has(SCROLL_KEY + i)) continue;
            // A section that is now shown on another's page has no scroll of its own.
            if (PageId(PageOf(old[i])) == old[i]) Prefs.Set(PAGE_SCROLL_KEY + old[i], Prefs.Float(SCROLL_KEY + i));
            Prefs.Remove(SCROLL_KEY + i);
        }
        Prefs.Save();
    }
}
