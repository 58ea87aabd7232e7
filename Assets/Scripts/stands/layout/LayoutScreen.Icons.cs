namespace Tarnwel;

// Icons for the places that matter. The list of places in Inspector.Places.cs has them too.
public sealed partial class LayoutScreen
{
    /// <param name="Factory">Whether the place makes a part of the rocket.</param>
    /// <param name="Own">Whether a biome has a place that only some have; null for one whose button shows in all biomes.</param>
    public sealed record IconKind(string Key, string Glyph, string Tip, Color Color, bool Factory = false,
        Func<BiomeCard, bool> Own = null);

    const string BOSS_GLYPH = "\uE221";

    /// <summary>Font size of an icon, and side of the box in whose middle it stands.</summary>
    const int ICON_SIZE = 22;
    const float ICON_BOX = 28;
    static readonly Color BOSS_INK = new(1, 0.35f, 0.3f);

    public static readonly IconKind[] ICON_KINDS =
    [
        new("smelter",    "\uE0D2", "Купель (фабрика двигателя)", new(1, 0.55f, 0.15f),     Factory: true),
        new("institute",  "\uE234", "Институт робототехники",     new(0.25f, 0.9f, 0.8f)),
        new("carousel",   "\uE3E7", "Карусель (фабрика кабины)",  new(0.45f, 0.75f, 1),     Factory: true),
        new("tree",       "\uE2F3", "Дерево",                     new(0.35f, 0.9f, 0.35f)),
        new("lab",        "\uE0D5", "Лаборатории турели",         new(0.7f, 0.82f, 0.9f)),
        new("pack",       "\uE2C8", "Прокачка рюкзака",           new(1, 0.5f, 0.75f),      Own: HasPacks),
        new("forest",     "\uE2F5", "Лес",                        new(0.15f, 0.55f, 0.25f), Own: static b => b.Forest),
        new("glassworks", "\uE0D6", "Стеклодувня",                new(0.2f, 0.85f, 0.6f),   Own: static b => b.Glassworks),
        new("depot",      "\uE3E6", "Склад запчастей аванпоста",  new(0.72f, 0.45f, 1)),
        new("shaft",      "\uE1D6", "Шахта Титана",               new(1, 0.55f, 0.15f)),
        new("hive",       "\uE523", "Улей (фабрика обтекателя)",  new(1, 0.85f, 0.2f),      Factory: true),
    ];

    static bool HasPacks(BiomeCard biome) => biome.Derelict || biome.OracleDunes;

    static bool IconOn(string key) => key switch
    {
        "wall" => lit[GLOW_WALLS],
        "cave" => lit[GLOW_CAVES],
        _ => !iconsOff.Contains(key),
    };

    /// <summary>Returns the icon of a place, or "?" for an unknown key.</summary>
    public static (string glyph, Color color) IconLook(string key)
    {
        if (key == "boss") return (BOSS_GLYPH, BOSS_INK);
        if (key is "wall" or "cave")
        {
            var glow = GLOWS[key == "wall" ? GLOW_WALLS : GLOW_CAVES];
            return (glow.Glyph, glow.Color);
        }
        return Array.Find(ICON_KINDS, kind => kind.Key == key) is { } found ? (found.Glyph, found.Color) : ("?", Color.White);
    }

    /// <summary>Returns a kind's tip. For backpacks it adds where they come from in this biome.</summary>
    static string KindTip(IconKind kind)
    {
        if (kind.Key != "pack") return kind.Tip;
        var biome = Biomes.Current;
        return kind.Tip + (biome.Derelict ? " (Мастерская рюкзаков)" : biome.OracleDunes ? " (Песочный оракул)" : "");
    }

    /// <summary>Places that have an icon in this world: their x and the icon's key.</summary>
    List<(float x, string key)> places = [];

    /// <summary>Puts the icons of the places within view onto a host: one of the picture's two rows, or the lens.</summary>
    /// <param name="host">Number of the host.</param>
    void FitIcons(int host, Rect view)
    {
        var on = Of(host);
        int icons = 0;
        if (view.W > 0)
            foreach (var (x, key) in places)
            {
                if (x < view.X || x > view.Right || !IconOn(key)) continue;
                var icon = PoolGlyph(on.Glyphs, icons++, on.Icons, ICON_SIZE);
                (icon.Text, icon.Color) = IconLook(key);
                var middle = new Vector2((x - view.X) / view.W, 0.5f);
                Place(icon.Box, middle, middle, new(ICON_BOX, ICON_BOX), MIDDLE);
            }
        on.Glyphs.HideFrom(icons);
    }
}
