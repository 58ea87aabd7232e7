/*
 * Gives the distances, shares and counts by which caves, walls, blocks of houses and single
 * backdrops are placed. Each district has its own upper block size and built-up share, while the
 * lower block size, overlaps and slits sit in one common group. Lengths are in pixels and shares
 * run from 0 to 1. The two fields marked restart are set apart from those that need none.
 */
namespace Tarnwel;

public partial class GameConfig
{
    /// <summary>How the layout planner spreads caves, walls and backdrops over the land.</summary>
    [Serializable]
    public class LayoutCfg
    {
        [Group("Биомы")]
        [Param("Константа", "", 3000, 6000, 100, "пикс", restart: true)]
        public float constant = 3500f;

        [Group("Окна чтения")]
        [Param("Окно: по бокам", "", 0, 120, 2, "пикс")]
        public float readSide = 5f;

        [Param("Окно: над вещью", "", 0, 160, 2, "пикс")]
        public float readTop = 0f;

        [Group("Запасы")]
        [Param("Невидимый запас", "", 0, 100, 1, "пикс")]
        public float clearance = 0f;

        [Group("Стены")]
        [Param("Стена не ближе к пещере", "", 0, 1500, 10, "пикс")]
        public float wallCaveGap = 500f;

        [Param("Перед стеной: пусто", "", 0, 400, 10, "пикс")]
        public float wallInside = 150f;

        [Group("Районы")]
        [Param("Пусто у базы", "", 0, 3000, 10, "пикс")]
        public float baseGap = 420f;

        /// <summary>
        /// Upper end of the houses in a block; the lower end is blockMin. With blockMin at 2 this
        /// gives 2 or 3 houses, while riftBlock at 2 leaves just one size. Keep the upper ends at
        /// or above blockMin.
        /// </summary>
        [Param("Между стенами: домов в квартале до", "", 1, 5, 1, "дом")]
        public float innerBlock = 3f;

        [Param("Между стенами: застройка", "", 0, 1, 0.05f, "доля")]
        public float innerCover = 0.45f;

        [Param("Пустошь: домов в квартале до", "", 1, 5, 1, "дом")]
        public float wasteBlock = 4f;

        [Param("Пустошь: застройка", "", 0, 1, 0.05f, "доля")]
        public float wasteCover = 0.6f;

        [Param("У разлома: домов в квартале до", "", 1, 5, 1, "дом")]
        public float riftBlock = 2f;

        [Param("У разлома: застройка", "", 0, 1, 0.05f, "доля")]
        public float riftCover = 0.1f;

        [Param("За разломом: домов в квартале до", "", 1, 5, 1, "дом")]
        public float farBlock = 4f;

        [Param("За разломом: застройка", "", 0, 1, 0.05f, "доля")]
        public float farCover = 0.7f;

        /// <summary>
        /// The second string of Biome repeats the field's name, and the compiler does not check it,
        /// so rename the two together.
        /// </summary>
        [Group("Кварталы")]
        [Biome("wastes", "blockMin"), Param("Домов в квартале от", "", 1, 5, 1, "дом")]
        public float blockMin = 2f;

        [Biome("wastes", "lapMin"), Param("Нахлёст от", "", 0.05f, 0.6f, 0.01f, "доля")]
        public float lapMin = 0.12f;

        [Biome("wastes", "lapMax"), Param("Нахлёст до", "", 0.05f, 0.8f, 0.01f, "доля")]
        public float lapMax = 0.38f;

        /// <summary>
        /// A chance per joint: at 0.25 about one joint in four gets a slit of 16 to 56 px, and the
        /// others overlap by lapMin to lapMax.
        /// </summary>
        [Biome("wastes", "slitChance"), Param("Просвет вместо нахлёста", "", 0, 1, 0.05f, "доля")]
        public float slitChance = 0.25f;

        [Biome("wastes", "slitMin"), Param("Просвет от", "", 8, 200, 2, "пикс")]
        public float slitMin = 16f;

        [Biome("wastes", "slitMax"), Param("Просвет до", "", 8, 300, 2, "пикс")]
        public float slitMax = 56f;

        [Biome("wastes", "backDim"), Param("Задний дом темнее", "", 0, 0.4f, 0.01f, "доля")]
        public float backDim = 0.1f;

        [Biome("wastes", "forestLap"), Param("Лес: заход домов", "", 0, 400, 4, "пикс")]
        public float forestLap = 40f;

        [Group("Штучные фоны")]
        [Param("Штучные фоны: зазор", "", 0, 120, 2, "пикс")]
        public float propGap = 12f;

        /// <summary>
        /// Counted per Constant, not per screen: 4 on a length of 3500 px means about one single
        /// backdrop per 875 px. Raising constant thins them out unless this grows too.
        /// </summary>
        [Param("Штучные фоны на Константу", "", 0, 20, 1, "шт")]
        public float propsPerConst = 4f;

        [Param("Штучные фоны: просвет", "", 0, 3000, 10, "пикс")]
        public float propApart = 300f;

        [Group("Купол садовников")]
        [Param("Купол садовников не дальше от постамента", "", 0, 3000, 10, "пикс", restart: true)]
        public float gardenDomeFar = 1500f;
    }
}
