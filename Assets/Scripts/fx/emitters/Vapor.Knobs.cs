namespace Tarnwel;

public sealed partial class Vapor
{
    // A "calibre" is the size of the creature that died; 1 is a usual one. BREATH: seconds in which all puffs come out. BLOOM:
    // seconds for which haze glows where the creature died. PUFF_PER, SPARK_PER: added to the base number for each calibre.
    // PUFF_RISE and SPARK_RISE are accelerations: pixels per second squared, whatever the slider says. DRAG: rate per second at
    // which the air slows them.
    [Knob("Цвет дымки",       0,     1,  0)]               public static Color HAZE = new(0.34f, 0.78f, 1);
    [Knob("Цвет искры",       0,     1,  0)]               public static Color CORE = new(0.85f, 0.98f, 1);
    [Knob("Калибр: мельче",   0.1f,  2,  0.05f)]           public static float SCALE_MIN = 0.4f;
    [Knob("Калибр: крупнее",  0.5f,  8,  0.05f)]           public static float SCALE_MAX = 3.2f;
    [Knob("Выдох",            0.05f, 2,  0.05f, "с")]      public static float BREATH = 0.45f;
    [Knob("Клубов",           0,     20, 1)]               public static float PUFF_BASE = 3;
    [Knob("Клубов на калибр", 0,     20, 0.5f)]            public static float PUFF_PER = 4.5f;
    [Knob("Клуб живёт: от",   0.1f,  4,  0.05f, "с")]      public static float PUFF_LIFE_MIN = 0.9f;
    [Knob("Клуб живёт: до",   0.1f,  6,  0.05f, "с")]      public static float PUFF_LIFE_MAX = 1.5f;
    [Knob("Всплытие",         0,     80, 1,     "пикс/с")] public static float PUFF_RISE = 16;
    [Knob("Вязкость воздуха", 0,     4,  0.05f)]           public static float PUFF_DRAG = 0.85f;
    [Knob("Дымка на месте",   0,     2,  0.05f, "с")]      public static float BLOOM = 0.5f;
    [Knob("Искр",             0,     20, 1)]               public static float SPARK_BASE = 2;
    [Knob("Искр на калибр",   0,     20, 0.5f)]            public static float SPARK_PER = 2.4f;
    [Knob("Искра живёт: от",  0.1f,  4,  0.05f, "с")]      public static float SPARK_LIFE_MIN = 0.9f;
    [Knob("Искра живёт: до",  0.1f,  6,  0.05f, "с")]      public static float SPARK_LIFE_MAX = 1.7f;
    [Knob("Искра всплывает",  0,     60, 1,     "пикс/с")] public static float SPARK_RISE = 9;
    [Knob("Искра вязнет",     0,     4,  0.05f)]           public static float SPARK_DRAG = 1.25f;
}
