namespace Tarnwel;

public sealed partial class Sandbox
{
    /// <summary>A button that leads to a test stand.</summary>
    /// <param name="At">The stand that it opens.</param>
    /// <param name="Icon">Draws its icon into a box, in a colour.</param>
    /// <param name="Tip">What is shown while the pointer is over it.</param>
    public sealed record Tab(Preset At, Action<UiObject, Color> Icon, string Tip, Color Tint);

    public static readonly Tab[] Tabs =
    [
        new(Preset.Empty,   CheatIcons.Soil,     "Пустая земля: ставить руками",                       CheatIcons.MUTED),
        new(Preset.Polygon, CheatIcons.Target,   "Стрельбище: стрелки против тварей",                  CheatIcons.PASTEL_RED),
        new(Preset.Garden,  CheatIcons.Sprout,   "Огород: дерево и садовники",                         CheatIcons.PASTEL_GREEN),
        new(Preset.Parade,  CheatIcons.Parade,   "Парад роботов: все машины в ряд",                    CheatIcons.PASTEL_BLUE),
        new(Preset.Yard,    CheatIcons.Tower,    "Двор турели: постройка мультфильмом",                CheatIcons.PASTEL_ORANGE),
        new(Preset.Fit,     CheatIcons.Ruler,    "Стыковка: подобрать место детали в принтере",        CheatIcons.PASTEL_BLUE),
        new(Preset.Packs,   CheatIcons.Backpack, "Полигон рюкзаков: зёрна энергии на спине героя",     CheatIcons.ACCENT),
        new(Preset.Titan,   CheatIcons.Titan,    "Полигон Титана: шаг, трогание, остановка",           CheatIcons.PASTEL_ORANGE),
        new(Preset.Rocket,  CheatIcons.Rocket,   "Полигон ракеты: тяжёлый дрон, вышка, части ракеты",  CheatIcons.PASTEL_BLUE),
    ];
}
