namespace Tarnwel;

public partial class GameConfig
{
    /// <summary>Day and night, the board that counts them, and blood nights.</summary>
    [Serializable]
    public class WorldCfg
    {
        [Param("Длина дня", "", 15, 300, 5, "с")]
        public float dayLength = 170f;

        [Param("Длина ночи", "", 10, 300, 5, "с")]
        public float nightLength = 70f;

        [Param("Длина сумерек", "", 0, 90, 1, "с")]
        public float duskTime = 30f;

        [Param("Табло солов", "", "50 солов", "30 солов")]
        public float monthBoard = 1f;

        [Group("Лампы месяца на табло")]
        [Param("Сияние ламп", "", 0, 1, 0.05f)]
        public float boardHaloAlpha = 0.55f;

        [Param("Размах сияния", "", 0, 30, 1, "пикс")]
        public float boardHaloReach = 9f;

        [Param("Пульс сияния", "", 0, 1, 0.05f)]
        public float boardHaloPulse = 0.45f;

        [Param("Период пульса", "", 0.5f, 8, 0.1f, "с")]
        public float boardHaloPeriod = 2.6f;

        [Param("Свежая лампа: сколько", "", 0, 120, 1, "с")]
        public float boardHaloFresh = 25f;

        [Param("Свежая лампа: яркость", "", 0, 1, 0.05f)]
        public float boardHaloFreshBoost = 0.85f;

        [Group("Кровавая ночь")]
        [Param("Кровавая ночь раз в (суток)", "", 0, 30, 1, "сут")]
        public float bloodDays = 10f;

        [Param("Кровавая ночь: с какой ночи", "", 1, 20, 1)]
        public float bloodFrom = 5f;

        [Param("Кровавая ночь: отдых не меньше", "", 1, 10, 1, "сол")]
        public float bloodRest = 4f;

        [Mirror("hardness", "Ночи"), Param("Кровавая ночь: толпа больше", "", 1, 4, 0.05f, "×")]
        public float bloodWave = 1.75f;
    }
}
