namespace Tarnwel;

public sealed partial class Puff
{
    // MOTES: number of a tiny creature's dots, of sparks, or of pebbles in dust. FLASH: colour of a tiny creature's dots; the
    // light of a burst has its colour from Boom.Tint. SPARK_SPREAD: factor on how far sparks and those dots fly; SMALL_SPREAD is
    // one more for the dots. BURST_LIFE: seconds of a burst's pictures, whatever LIFE is.
    // Names that end in INK are factors on opacity; those in RISE, GROW and FALL are pixels by which things rise, grow and fall
    // in the effect's whole life.
    [Knob("Сколько живёт",       0.15f, 2,    0.05f, "с")]       public static float LIFE = 0.55f;
    [Knob("Цвет вспышки",        0,     1,    0)]                public static Color FLASH = new(0.78f, 0.35f, 1);
    [Knob("Свет вспышки",        0,     1.5f, 0.05f)]            public static float GLOW_INK = 0.45f;
    [Knob("Ореол вспышки",       2,     60,   1,     "пикс")]    public static float GLOW_R = 14;
    [Knob("Ореол растёт",        0,     120,  2,     "пикс")]    public static float GLOW_GROW = 40;
    [Knob("Крупинок",            2,     16,   1)]                public static int MOTES = 5;
    [Knob("Пыль: клубов",        1,     6,    1)]                public static int GROUND_PUFFS = 3;
    [Knob("Пыль: подъём",        0,     40,   0.5f,  "пикс")]    public static float GROUND_RISE = 13.5f;
    [Knob("Пыль: радиус",        1,     20,   0.5f,  "пикс")]    public static float GROUND_R = 4.5f;
    [Knob("Пыль: растёт",        0,     30,   0.5f,  "пикс")]    public static float GROUND_GROW = 10.5f;
    [Knob("Пыль: густота",       0.05f, 1,    0.01f)]            public static float GROUND_INK = 0.45f;
    [Knob("Пыль: тяжесть",       0,     200,  5,     "пикс")]    public static float GROUND_FALL = 60;
    [Knob("Пыль: камешек",       0.5f,  6,    0.25f, "пикс")]    public static float GROUND_MOTE = 2.25f;
    [Knob("Искры: тяжесть",      0,     150,  1,     "пикс")]    public static float SPARK_FALL = 39;
    [Knob("Искры: размер",       0.5f,  5,    0.25f, "пикс")]    public static float SPARK_SIZE = 1.5f;
    [Knob("Искры: разлёт",       0.2f,  3,    0.05f)]            public static float SPARK_SPREAD = 1;
    [Knob("Вспышка удара",       0,     2,    0.05f)]            public static float FLARE_INK = 1;
    [Knob("Искра холодная",      0,     1,    0)]                public static Color SPARK_COLD = new(0.45f, 0.95f, 1);
    [Knob("Искра из-под бура",   0,     1,    0)]                public static Color SPARK_HOT = new(1, 0.96f, 0.78f);
    [Knob("Окалина остывшая",    0,     1,    0)]                public static Color SPARK_HOT_OLD = new(1, 0.52f, 0.12f);
    [Knob("Сварка: искра",       0,     1,    0)]                public static Color WELD_YOUNG = new(0.94f, 0.99f, 1);
    [Knob("Сварка: остывшая",    0,     1,    0)]                public static Color WELD_OLD = new(0.22f, 0.55f, 1);
    [Knob("Мелочь: разлёт",      0.2f,  2,    0.05f)]            public static float SMALL_SPREAD = 0.6f;
    [Knob("Мелочь: размер",      0.5f,  4,    0.25f, "пикс")]    public static float SMALL_SIZE = 1.5f;
    [Knob("Мелочь: тяжесть",     0,     80,   1,     "пикс")]    public static float SMALL_FALL = 12;
    [Knob("Дымок машины",        0,     1,    0)]                public static Color SMOKE = new(0.4f, 0.39f, 0.4f);
    [Knob("Дымок: живёт",        0.2f,  3,    0.05f, "с")]       public static float SMOKE_LIFE = 1.1f;
    [Knob("Дымок: клубов",       1,     5,    1)]                public static int SMOKE_PUFFS = 2;
    [Knob("Дымок: подъём",       0,     40,   0.5f,  "пикс")]    public static float SMOKE_RISE = 12;
    [Knob("Дымок: радиус",       0.5f,  10,   0.25f, "пикс")]    public static float SMOKE_R = 2.5f;
    [Knob("Дымок: растёт",       0,     20,   0.5f,  "пикс")]    public static float SMOKE_GROW = 4.5f;
    [Knob("Дымок: густота",      0.05f, 1,    0.01f)]            public static float SMOKE_INK = 0.35f;
    [Knob("Лента взрыва",        0.2f,  2,    0.02f, "с")]       public static float BURST_LIFE = 0.62f;
    [Knob("Цвет пыли",           0,     1,    0)]                public static Color DUST = new(0.59f, 0.56f, 0.54f);
    [Knob("Цвет камешков",       0,     1,    0)]                public static Color STONE = new(0.41f, 0.38f, 0.36f);
}
