using System.Reflection;

namespace Tarnwel;

// The strip of tabs above a page's rows.
public sealed partial class SettingsMenu
{
    /// <summary>
    /// Height of a tab, the space beside its title, the gap above all tabs, and the gap between the biomes' tabs and the others.
    /// </summary>
    const float TAB_H = 24, TAB_PAD = 14, TAB_GAP_TOP = 2, BIOME_TABS_GAP = 12;
    const int TAB_FONT = 13;

    /// <summary>The tab of values that aren't one biome's, walker's or creature's own.</summary>
    const string COMMON = "Общие";

    UiObject tabBar;

    /// <summary>x at which the page's tabs end, without those of biomes. Only the creatures' page needs it.</summary>
    float tabsRight;

    /// <summary>Builds a page's tabs below its hint; returns the height they take, 0 for a page without tabs.</summary>
    /// <param name="hintExtra">Units by which the title and the hint together are taller than usual.</param>
    float TabBar(FieldInfo section, float hintExtra)
    {
        var rows = BiomeSectionAttribute.Numbers(section);
        bool avatars = rows == typeof(GameConfig.RobotCfg) || rows == typeof(GameConfig.PetCfg);
        bool boxes = BiomeSectionAttribute.Has(section);
        bool tabs = section.Has<SectionTabsAttribute>() || BiomeAttribute.Keys(rows).Any();
        bool ownTabs = rows == typeof(GameConfig.LayoutCfg) || rows == typeof(GameConfig.EnemyCfg);
        if (!boxes && !avatars && !tabs && !ownTabs) return 0;

        tabBar.Active = true;
        Clear(tabBar);
        float top = HINT_TOP - HINT_H - hintExtra - TAB_GAP_TOP;
        Fill(tabBar, TOP_LEFT, TOP_RIGHT, new(24, top - TAB_H), new(-36, top));
        Fill(Panel(tabBar, "line", LINE), Vector2.Zero, BOTTOM_RIGHT, Vector2.Zero, new(0, 1));
        if (boxes) BiomeSectionTabs(section, tabBar);
        else PlainTabs(section, rows, hintExtra);
        if (avatars) AvatarsButton();
        return TAB_H + TAB_GAP_TOP;
    }

    void PlainTabs(FieldInfo section, Type rows, float hintExtra)
    {
        bool biomeOpen = BiomeTab(rows) != null;
        float x = 0;

        // Choosing a tab that isn't a biome's closes the tab of the open biome.
        void Add(string text, bool on, Action pick = null, Func<FieldInfo, bool> holds = null, string icon = "") =>
            x += Tab(x, text, !biomeOpen && on, () =>
            {
                BiomeShown = "";
                pick?.Invoke();
            }, holds == null ? null : () => NewOf(ConfigFields.Of(rows), holds), tabBar, icon);

        if (rows == typeof(GameConfig.LayoutCfg))
        {
            Add("Правила", LayoutRulesShown, () => LayoutRulesShown = true, icon: "\uE1D0");
            Add("Числа", !LayoutRulesShown, () => LayoutRulesShown = false, icon: "\uE29A");
        }
        else if (rows == typeof(GameConfig.EnemyCfg))
        {
            Add(COMMON, !EnemiesUnitsShown, () => EnemiesUnitsShown = false, f => !f.Has<UnitAttribute>());
            Add("Индивидуальные", EnemiesUnitsShown, () => EnemiesUnitsShown = true, f => f.Has<UnitAttribute>());
        }
        else if (section.GetCustomAttribute<SectionTabsAttribute>() is { } tabs)
            foreach (string title in tabs.Titles)
                Add(title, OpenTab(section) == title, () => sectionTab[section.Name] = title, f => TabAttribute.Of(f) == title);
        else Add(COMMON, on: true);

        tabsRight = x;
        BiomeTabs(x, rows);
        if (rows == typeof(GameConfig.EnemyCfg)) CalendarButton(hintExtra);
    }

    void BiomeTabs(float x, Type rows)
    {
        x += BIOME_TABS_GAP;
        foreach (string key in BiomeAttribute.Keys(rows))
            x += Tab(x, Biomes.ByKey(key)?.Title ?? key, BiomeTab(rows) == key, () => BiomeShown = key,
                () => NewOf(ConfigFields.Of(rows), f => f.GetCustomAttribute<BiomeAttribute>()?.Key == key), tabBar, biome: key);
    }

    /// <summary>
    /// Adds a tab for each biome or walker that has values of its own in a section, and one for the values that all share.
    /// </summary>
    void BiomeSectionTabs(FieldInfo section, UiObject into)
    {
        float x = 0;
        var fields = ConfigFields.Of(BiomeSectionAttribute.Numbers(section));
        bool common = CommonOpen(section), walkers = BiomeSectionAttribute.Walkers(section);
        if (BiomeSectionAttribute.HasShared(section))
        {
            x += Tab(x, COMMON, common, () => ShowKey(section, ""), () => NewOf(fields, SharedAttribute.Of), into);
            x += BIOME_TABS_GAP;
        }

        foreach (var (key, title) in BiomeSectionAttribute.Keys(section))
            x += Tab(x, title, !common && key == SectionBiome(section), () => ShowKey(section, key),
                () => NewOf(fields, f => OnKeyTab(section, f, key)), into, biome: walkers ? null : key);
    }

    void AvatarsButton()
    {
        var button = DialogButton(tabBar, "Аватарки", "\uE465", TEXT, OpenRobotAvatars);
        At(button, TOP_RIGHT, TOP_RIGHT, Vector2.Zero, new(button.Size.X, TAB_H));
    }

    /// <summary>Adds a tab; returns the distance to the next one. fresh: returns the new values on this tab.</summary>
    float Tab(float x, string text, bool on, Action pick, Func<IEnumerable<FieldInfo>> fresh, UiObject into,
        string icon = "", string biome = null)
    {
        var ink = on ? ACCENT : MUTED;
        var tab = PointerArea(into, text);
        if (on) tab.Get<Image>().Color = PANEL2;
        if (fresh != null) FreshMark(tab, new(5.5f, -5.5f), fresh);
        var button = tab.Add<Button>();
        button.Tinted = false;
        button.Clicked += () =>
        {
            if (on) return;
            pick();
            Rebuild();
        };

        float lead = biome != null ? 28 : icon != "" ? 20 : 0;
        var label = Label(tab, text, TAB_FONT, ink, TextAlign.Left, bold: true);
        float textW = MathF.Ceiling(label.PreferredWidth), width = lead + TAB_PAD + textW + TAB_PAD;
        At(tab, TOP_LEFT, TOP_LEFT, new(x, 0), new(width, TAB_H));
        At(label, LEFT, LEFT, new(lead + TAB_PAD, 0), new(textW + 2, TAB_H));
        CenterCaps(label);

        if (biome != null) Icon(tab, Tex.One("biome_" + biome), Color.White, new(10, 0), new(24));
        else if (icon != "") At(Glyph(tab, icon, TAB_FONT, ink), LEFT, LEFT, new(12, 0), new(18, TAB_H));
        if (on) Fill(Panel(tab, "bar", ACCENT), Vector2.Zero, BOTTOM_RIGHT, Vector2.Zero, new(0, 2));
        return width + 4;
    }
}
