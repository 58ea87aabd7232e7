namespace Tarnwel;

public partial class GameConfig
{
    /// <summary>Crystal, iron, and the places that store and trade energy.</summary>
    [Serializable]
    public class ResourceCfg
    {
        [Group("Кристалл")]
        [Param("Жилы кристалла", "", 0, 20, 1, "шт", restart: true)]
        public float crystalCount = 2f;

        [Param("Энергии в кристалле", "", 1, 32, 1, "г")]
        public float crystalEnergy = 12f;

        [Param("Время раскопки кристалла", "", 1, 40, 1, "с")]
        public float crystalDig = 30f;

        [Param("Восстановление кристалла", "", 5, 600, 5, "с")]
        public float crystalRegen = 60f;

        [Param("Прорастание кристалла", "", 1, 20, 1, "с")]
        public float crystalGrow = 5f;

        [Param("Цена разработки кристалла", "", 1, 10, 1, "г")]
        public float crystalCost = 3f;

        [Group("Железо")]
        [Param("Залежи железа", "", 0, 30, 1, "шт", restart: true)]
        public float ironCount = 3f;

        [Param("Железо: из них в лесу", "", 0, 100, 5, "%", restart: true)]
        public float ironForest = 70f;

        [Param("Время вскрытия железа", "", 1, 45, 1, "с")]
        public float ironDig = 20f;

        [Param("Восстановление железа", "", 10, 300, 5, "с")]
        public float ironRegen = 90f;

        [Param("Отрастание камня железа", "", 1, 20, 1, "с")]
        public float ironGrow = 4f;

        [Param("Цена разработки железа", "", 1, 10, 1, "г")]
        public float ironCost = 3f;

        [Group("Большая куча железа")]
        [Param("Время раскопки большой кучи", "", 5, 180, 1, "с")]
        public float pileDig = 36f;

        [Param("Цена раскопки большой кучи", "", 1, 20, 1, "г")]
        public float pileCost = 3f;

        [Param("Не растёт, пока выкопанное не унесли", "", "Выкл", "Вкл")]
        public float pileWaitHaul = 0f;

        [Param("Восстановление большой кучи", "", 10, 900, 10, "с")]
        public float pileRegen = 180f;

        [Param("Отрастание большой кучи", "", 2, 30, 1, "с")]
        public float pileGrow = 8f;

        [Group("Куча, надутая ветром")]
        [Param("Ветровая куча: снова через, от", "", 0, 10, 1, "сол")]
        public float windAgainMin = 1f;

        [Param("Ветровая куча: снова через, до", "", 0, 10, 1, "сол")]
        public float windAgainMax = 3f;

        [Param("Ветровая куча: шанс в утро", "", 0, 100, 5, "%")]
        public float windChance = 50f;

        [Param("Ветровая куча: от базы не ближе", "", 300, 3000, 50, "пикс")]
        public float pileNear = 300f;

        [Group("Ракетный залп шахтёра")]
        [Param("Ракеток в залпе", "", 1, 12, 1, "шт")]
        public float salvoRockets = 7f;

        [Param("Ракетки друг за другом", "", 0, 0.5f, 0.01f, "с")]
        public float salvoStagger = 0.07f;

        [Param("Пауза между залпами", "", 0.1f, 5, 0.1f, "с")]
        public float salvoPause = 0.9f;

        [Param("Скорость ракетки", "", 40, 400, 5, "пикс/с")]
        public float salvoSpeed = 120f;

        [Param("Высота дуги залпа", "", 4, 80, 1, "пикс")]
        public float salvoArc = 26f;

        [Param("Разброс попаданий", "", 0, 50, 1, "%")]
        public float salvoScatter = 40f;

        [Param("Попадания в толщу: от", "", 0, 100, 5, "%")]
        public float salvoDepthLo = 20f;

        [Param("Попадания в толщу: до", "", 0, 100, 5, "%")]
        public float salvoDepthHi = 60f;

        [Param("Ракетка тлеет до взрыва", "", 0, 3, 0.05f, "с")]
        public float salvoFuse = 1f;

        [Param("Разнобой взрывов", "", 0, 100, 5, "%")]
        public float salvoFuseJitter = 50f;

        [Param("Сила взрыва ракетки", "", 0, 3, 0.1f, "×")]
        public float salvoBlast = 1f;

        [Group("Станция")]
        [Param("Бак станции", "", 1, 30, 1, "г")]
        public float capacity = 6f;

        [Param("Запас на старте", "", 0, 30, 1, "г", restart: true)]
        public float startEnergy = 3f;

        [Param("Солнечные панели", "", 0, 2, 0.01f, "г/с")]
        public float solarRate = 0.12f;

        [Param("Порог отдачи", "", 0, 6, 1, "г")]
        public float minGive = 1f;

        [Param("Цена заказа юнита", "", 1, 12, 1, "г", restart: true)]
        public float orderCost = 2f;

        [Param("Цена переоснащения", "", 1, 12, 1, "г", restart: true)]
        public float refitCost = 2f;

        [Group("Повербанк", "ReactorNote", level: 2, parent: "Банки денег")]
        [Param("Повербанк: ёмкость входа", "", 1, 30, 1, "г", restart: true)]
        public float reactorCap = 15f;

        [Param("Повербанк: вклад на прибавку", "", 1, 30, 1, "г", restart: true)]
        public float reactorPer = 5f;

        [Param("Повербанк: прибавка", "", 0, 10, 1, "г", restart: true)]
        public float reactorBonus = 1f;

        [Group("Караван", "CaravanNote", level: 2)]
        [Param("Караван: вклад верблюда", "", 1, 30, 1, "г")]
        public float caravanAsk = 6f;

        [Param("Караван: привоз верблюда", "", 1, 60, 1, "г")]
        public float caravanBring = 9f;

        [Param("Караван: верблюдов наибольшее", "", 1, 3, 1, "шт")]
        public float caravanMax = 3f;

        [Param("Караван: скорость", "", 5, 60, 1, "пикс/с", restart: true)]
        public float caravanSpeed = 20f;
    }
}
