/*
 * Holds the tunable numbers of the aurora: when it comes, how it burns and looks, when creatures
 * freeze and what light it casts. There is no logic here, only public float fields with defaults.
 * The Param attributes give label, range, step and unit for a settings row, but a plain assignment
 * is not checked against them. Unlike the other config sections, the class is not nested in
 * GameConfig, so its name takes no such prefix.
 */
namespace Tarnwel;

/// <summary>The northern lights, at which creatures freeze in awe.</summary>
[Serializable]
public class AuroraCfg
{
    [Group("Когда")]
    [Param("Не появляется в первые", "", 0, 30, 1, "сут")]
    public float quietDays = 2f;

    [Param("Северное сияние раз в (суток)", "", 0, 30, 0.5f, "сут")]
    public float everyDays = 9f;

    /// <summary>
    /// The two ends of one span, 0.8 to 0.95 by default, are independent rows: moving lastMin does
    /// not move lastMax.
    /// </summary>
    [Param("Горит от", "", 0.05f, 1, 0.05f)]
    public float lastMin = 0.8f;

    [Param("Горит до", "", 0.05f, 1, 0.05f)]
    public float lastMax = 0.95f;

    [Param("Разгорается за", "", 1, 120, 1, "с")]
    public float fadeIn = 25f;

    [Param("Гаснет за", "", 1, 120, 1, "с")]
    public float fadeOut = 30f;

    [Group("Вид")]
    [Param("Сила", "", 0, 3, 0.05f)]
    public float strength = 1.6f;

    [Param("Разброс силы", "", 0, 1, 0.05f)]
    public float strengthSpread = 0.25f;

    [Param("Полотнищ", "", 1, 3, 1)]
    public float bands = 2f;

    [Param("Плавное", "", "Нет", "Да")]
    public float smooth = 1f;

    [Param("Пиксель", "", 1, 6, 1, "пикс")]
    public float pixel = 1f;

    [Param("Ступени яркости", "", 2, 16, 1)]
    public float steps = 7f;

    [Param("Параллакс", "", 0, 1, 0.01f)]
    public float parallax = 0f;

    [Param("Нижняя кромка", "", -0.5f, 0.9f, 0.01f)]
    public float baseY = 0.27f;

    [Param("Волна кромки", "", 0, 1, 0.01f)]
    public float sway = 0.25f;

    [Param("Высота полотнища", "", 0.05f, 1.5f, 0.01f)]
    public float length = 0.45f;

    [Param("Размер по высоте", "", 0.2f, 4, 0.05f, "×")]
    public float heightScale = 1f;

    [Param("Лучи", "", 0, 1, 0.05f)]
    public float rays = 0.8f;

    [Param("Скорость", "", 0, 5, 0.05f, "×")]
    public float speed = 1f;

    [Param("Складки", "", 0, 3, 0.05f)]
    public float fold = 1f;

    /// <summary>
    /// Colours are 0xRRGGBB integers kept in a float. A float holds whole numbers exactly up to
    /// 16777216, and the largest colour, 0xFFFFFF, is 16777215, so no digit is lost. A fourth byte
    /// for alpha would not fit.
    /// </summary>
    [Param("Зелёный", "", color: true)]
    public float green = 0x3CFF8C;

    [Param("Нижняя кромка: цвет", "", color: true)]
    public float edge = 0xFF50B8;

    [Param("Верх", "", color: true)]
    public float top = 0xFF3454;

    [Group("Твари")]
    [Param("Застывают с", "", 0.05f, 1, 0.05f)]
    public float aweAt = 0.5f;

    [Param("Перелив на тварях", "", 0, 3, 0.05f)]
    public float glow = 1f;

    [Group("Свет")]
    [Param("Свет на мир", "", 0, 1, 0.01f)]
    public float light = 0.6f;

    [Param("Цвет света", "", color: true)]
    public float lightColor = 0x46E6A0;
}
