/*
 * Holds the settings of the ground fog: when it comes and for how long, how tall and dense it
 * stands, and how it drifts and is coloured. There is no logic here, only fields with a starting
 * value and an attribute that gives label, range, step and unit. Yes/no choices and colours are
 * floats too, so a reader must turn them back into a flag or a colour.
 */
namespace Tarnwel;

/// <summary>Thick fog over the ground.</summary>
[Serializable]
public class FogCfg
{
    [Group("Когда")]
    [Param("Туман утром", "", "Нет", "Да")]
    public float morning = 1f;

    [Param("Туман днём", "", "Нет", "Да")]
    public float day = 0f;

    [Param("Туман ночью", "", "Нет", "Да")]
    public float night = 0f;

    [Param("Не появляется в первые", "", 0, 30, 1, "сут")]
    public float quietDays = 2f;

    [Param("Туман раз в (суток)", "", 0, 20, 0.5f, "сут")]
    public float everyDays = 5f;

    /// <summary>
    /// Lower end of the length; keep it no higher than lastMax, as each has its own slider and
    /// their ranges overlap from 10 to 600.
    /// </summary>
    [Param("Длится от", "", 10, 600, 5, "с")]
    public float lastMin = 40f;

    [Param("Длится до", "", 10, 900, 5, "с")]
    public float lastMax = 80f;

    [Param("Проступает за", "", 1, 120, 1, "с")]
    public float fadeIn = 18f;

    [Param("Тает за", "", 1, 120, 1, "с")]
    public float fadeOut = 24f;

    [Param("В кровавую ночь", "", "Нет", "Да")]
    public float bloodNight = 1f;

    [Param("Туман в утренний штиль", "", 0, 1, 0.05f)]
    public float calmChance = 0.6f;

    [Group("Высота")]
    [Param("Обычная высота", "", 5, 360, 1, "пикс")]
    public float height = 30f;

    /// <summary>
    /// A share without a unit, unlike height in pixels: 0.25 of 30 is 7.5 pixels.
    /// </summary>
    [Param("Разброс высоты", "", 0, 1, 0.05f)]
    public float heightSpread = 0.25f;

    [Param("Доля высокого", "", 0, 1, 0.05f)]
    public float tallChance = 0.15f;

    [Param("Высокий до", "", 20, 360, 5, "пикс")]
    public float tallMax = 180f;

    [Param("Мягкость кромки", "", 1, 120, 1, "пикс")]
    public float soft = 16f;

    [Group("Вид")]
    [Param("Густота", "", 0, 1, 0.05f)]
    public float density = 0.7f;

    [Param("Разброс густоты", "", 0, 0.5f, 0.05f)]
    public float densitySpread = 0.15f;

    [Param("Перед машинами", "", 0, 1, 0.05f)]
    public float frontShare = 0.5f;

    [Param("Размер клубов", "", 20, 600, 5, "пикс")]
    public float scale = 140f;

    [Param("Языки", "", 0, 4, 0.1f)]
    public float warp = 1.5f;

    /// <summary>
    /// Signed, so the fog can drift either way; at 6 it covers 360 pixels in a minute.
    /// </summary>
    [Param("Ветер", "", -60, 60, 1, "пикс/с")]
    public float drift = 6f;

    [Param("Жизнь", "", 0, 0.5f, 0.01f)]
    public float churn = 0.05f;

    [Param("Ночью темнее до", "", 0, 1, 0.05f)]
    public float nightBright = 0.22f;

    [Param("Цвет", "", color: true)]
    public float color = 0xDCE4EE;

    [Param("Морозный туман", "", color: true)]
    public float frostColor = 0xE4EEFA;

    [Param("Красный туман", "", color: true)]
    public float redColor = 0x9E4053;

    [Param("Красный ночью ярче", "", 0, 1, 0.05f)]
    public float redNight = 0.7f;
}
