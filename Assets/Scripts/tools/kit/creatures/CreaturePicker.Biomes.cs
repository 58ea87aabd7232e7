namespace Tarnwel;

// Icons of the biomes: chips filter a list, tabs choose one biome.
public static partial class CreaturePicker
{
    const float BIOME_ICON = 24, BIOME_GAP = 2;
    const string ALL = "all";

    /// <summary>
    /// Whether a creature passes the filter, a set of biomes' numbers. An empty set lets all pass, and a creature without a card
    /// (null) always passes.
    /// </summary>
    public static bool Shows(HashSet<int> set, Bestiary.Card card) =>
        set.Count == 0 || card == null || Biomes.All.Any(biome => set.Contains(biome.Number) && card.LivesOn(biome));

    /// <summary>
    /// Makes a row of chips that switch biomes in a set on and off; a right click leaves only that biome in it. Returns each chip
    /// with its biome's number, 0 for the chip "all". Call PaintChips whenever the set has changed.
    /// </summary>
    public static List<(UiObject Chip, int Biome)> BiomeChips(UiObject parent, HashSet<int> set, Vector2 anchor, float x, float y,
        Action changed)
    {
        List<(UiObject, int)> chips = [(BiomeIcon(parent, ALL, anchor, ref x, y, () => Change(set.Clear), BIOME_ICON), 0)];
        foreach (var biome in Biomes.All)
        {
            int number = biome.Number;
            var chip = BiomeIcon(parent, biome.Key, anchor, ref x, y, () => Change(() => Toggle(number)), BIOME_ICON);
            chip.Add<RightClick>().Init(() => Change(() =>
            {
                set.Clear();
                set.Add(number);
            }));
            chips.Add((chip, number));
        }
        PaintChips(chips, set);
        return chips;

        void Toggle(int number)
        {
            if (!set.Remove(number)) set.Add(number);
        }

        void Change(Action change)
        {
            change();
            changed?.Invoke();
        }
    }

    /// <summary>Lights the icons of the biomes in a set. An empty set stands for all biomes.</summary>
    public static void PaintChips(List<(UiObject Chip, int Biome)> chips, HashSet<int> set)
    {
        foreach (var (chip, number) in chips)
        {
            string sheet = Array.Find(Biomes.All, biome => biome.Number == number)?.Key ?? ALL;
            bool lit = set.Count == 0 || set.Contains(number);
            chip.Get<Image>().Sprite = Sign(lit ? sheet : sheet + "_off");
        }
    }

    /// <summary>Makes a row with an icon for each biome; returns its width.</summary>
    public static float BiomeTabs(UiObject parent, int current, Vector2 anchor, float x, float y, Action<int> pick, float size)
    {
        float from = x;
        foreach (var biome in Biomes.All)
        {
            string sheet = biome.Number == current ? biome.Key + "_sel" : biome.Key;
            BiomeIcon(parent, sheet, anchor, ref x, y, () => pick(biome.Number), size);
        }

        return Math.Max(0, x - from - BIOME_GAP);
    }

    /// <summary>Makes a biome's icon, and moves x on to the next icon's place.</summary>
    public static UiObject BiomeIcon(
        UiObject parent, string sheet, Vector2 anchor, ref float x, float y, Action click, float size)
    {
        var icon = new UiObject("biome " + sheet, parent);
        icon.Add<Image>().Sprite = Sign(sheet);
        icon.Add<Button>().Clicked += click;
        SettingsMenu.At(icon, anchor, new(0, 0.5f), new(x, y), new(size));
        x += size + BIOME_GAP;
        return icon;
    }

    static Sprite Sign(string sheet) => Tex.One("biome_" + sheet);
}
