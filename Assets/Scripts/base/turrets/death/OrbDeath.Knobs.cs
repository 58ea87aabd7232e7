namespace Tarnwel;

public partial class OrbDeath
{
    [Knob("Искр во вспышке", 0, 300, 1)] public static int SPARKS = 90;
    [Knob("Раскалённых крошек", 0, 150, 1)] public static int SHARDS = 42;
    [Knob("Кусков скорлупы", 0, 40, 1)] public static int CHUNKS = 11;
    [Knob("Огоньков уходит вверх", 0, 40, 1)] public static int WISPS = 12;
    [Knob("Тяжесть", 0, 800, 5, "пикс/с²")] public static float GRAVITY = 300;
    [Knob("Разлёт крошек", 20, 400, 5, "пикс/с")] public static float SHARD_SPEED = 140;
    [Knob("Уголёк тлеет: от", 0.5f, 15, 0.1f, "с")] public static float EMBER_MIN = 3;
    [Knob("Уголёк тлеет: до", 0.5f, 20, 0.1f, "с")] public static float EMBER_MAX = 7.5f;
    [Knob("Дым: клубов в секунду", 0, 80, 1)] public static float SMOKE_RATE = 26;
    [Knob("Дым идёт", 0, 8, 0.1f, "с")] public static float SMOKE_TIME = 2.6f;
    [Knob("Пыль оседает", 0.5f, 12, 0.1f, "с")] public static float DUST_LIFE = 4.6f;
    [Knob("Свет вспышки", 0, 30, 0.1f)] public static float FLASH_LIGHT = 7;
    [Knob("Зарево гаснет", 0.2f, 12, 0.1f, "с")] public static float GLOW_FADE = 3.6f;
    [Knob("Тряска разрыва", 0, 14, 0.1f, "пикс")] public static float SHAKE = 5;
    [Knob("Белая вспышка кадра", 0, 1, 0.01f)] public static float BLINK = 0.28f;

    /// <summary>
    /// Sorting orders. EMBER_ORDER: pieces that smoulder on the ground. FRONT: the orb once it bursts. AIR_ORDER: flying pieces.
    /// BLINK_ORDER: the flash over the whole view.
    /// </summary>
    const int EMBER_ORDER = 7512, DUST_ORDER = 7514, SMOKE_ORDER = 7515, FRONT = 7516, AIR_ORDER = 7520, BLINK_ORDER = 7605;

    /// <summary>
    /// CORE to DIM: a glowing piece as it cools. SHELL, CINDER: pieces of the shell and crumbs that have gone cold. SOUL: the
    /// wisps that rise. SMOKE_LIT: fresh smoke, lit by the fire. LIGHT: the light that the burst casts. BLINK_COL: the flash.
    /// </summary>
    static readonly Color
        CORE = new(1, 0.894f, 0.816f), HOT = new(0.988f, 0.612f, 0.455f), FIRE = new(0.925f, 0.345f, 0.22f),
        RED = new(0.745f, 0.18f, 0.149f), EMBER = new(0.478f, 0.118f, 0.106f), DIM = new(0.275f, 0.086f, 0.086f),
        SHELL = new(0.15f, 0.17f, 0.22f), CINDER = new(0.12f, 0.11f, 0.12f), SOUL = new(0.91f, 0.22f, 0.17f),
        SMOKE = new(0.17f, 0.16f, 0.19f), SMOKE_LIT = new(0.36f, 0.17f, 0.14f), DUST = new(0.62f, 0.56f, 0.52f),
        LIGHT = new(1, 0.52f, 0.28f), BLINK_COL = new(1, 0.93f, 0.86f);

    /// <summary>Heat below which a piece's glow dies away.</summary>
    const float DARK = 0.13f;

    static Color HeatColor(float heat) => heat switch
    {
        >= 0.86f => CORE,
        >= 0.66f => HOT,
        >= 0.46f => FIRE,
        >= 0.28f => RED,
        >= DARK => EMBER,
        _ => DIM.WithAlpha(Maths.Clamp01(heat / DARK)),
    };
}
