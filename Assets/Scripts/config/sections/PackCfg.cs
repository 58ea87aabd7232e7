/*
 * Tunes the backpack: how grains move inside it, how it reacts to hits and empty payments, and how
 * the workshop and the oracle hand out new ones. Grain physics works in pixels and seconds, so
 * gravity, drag and kicks must be tuned against each other. The places that give packs work by
 * distance from the hero, with a larger one for waking and a smaller one for handing over. The
 * last groups time the pouring of planks, the second rider's change of pack and the slow motion of
 * the first meeting.
 */
namespace Tarnwel;

public partial class GameConfig
{
    /// <summary>The backpack: the grains inside, its look and knocks, and the places that give out bigger ones.</summary>
    [Serializable]
    public class PackCfg
    {
        /// <summary>
        /// In percent, not as a share from 0 to 1: 20 means a fifth faster per level.
        /// </summary>
        [Group("Уровни")]
        [Param("Ускорение приёма за уровень", "", 0, 50, 1, "%")]
        public float intakePerLevel = 20f;

        /// <summary>
        /// Three choices stored by index: 0 keeps grains on the grid, 1 moves them by fractions, 2
        /// lets them tumble.
        /// </summary>
        [Group("Физика зёрен")]
        [Param("Зёрна", "", "По сетке", "Дробно", "Кувырком")]
        public float grains = 1f;

        /// <summary>
        /// Falling from rest at 320 px/s², a grain covers 10 px in 0.25 s, leaving air drag aside.
        /// </summary>
        [Param("Тяжесть", "", 40, 1200, 10, "пикс/с²")]
        public float gravity = 320f;

        [Param("Трение зёрен", "", 0, 1.5f, 0.05f)]
        public float friction = 0.3f;

        [Param("Округлость зёрен", "", 0, 1, 0.05f)]
        public float round = 0.5f;

        [Param("Сыпучесть", "", 0, 1.2f, 0.05f)]
        public float scatter = 0.4f;

        [Param("Трение о стенку", "", 0, 1.5f, 0.05f)]
        public float wallFriction = 0.3f;

        /// <summary>
        /// The range stops at 0.8, so a bounce cannot give back the full speed and grains can come
        /// to rest.
        /// </summary>
        [Param("Упругость", "", 0, 0.8f, 0.05f)]
        public float bounce = 0.2f;

        [Param("Сопротивление воздуха", "", 0, 8, 0.1f, "1/с")]
        public float drag = 0.4f;

        [Group("Носильщик")]
        [Param("Инерция содержимого", "", 0, 1.5f, 0.05f)]
        public float inertia = 0.45f;

        [Param("Тряска от шага", "", 0, 3, 0.05f)]
        public float stepShake = 0.6f;

        [Group("Вид")]
        [Param("Закрывается через", "", 0.5f, 30, 0.5f, "с")]
        public float closeAfter = 6f;

        /// <summary>
        /// A colour kept in a float as 0xRRGGBB. A float holds whole numbers exactly up to 2^24, so
        /// no 24-bit colour is rounded; 0x191919 is 1644825.
        /// </summary>
        [Param("Фон полости", "", color: true)]
        public float voidColor = 0x191919;

        [Group("Приход и расход")]
        [Param("Распад на молекулы", "", 0.05f, 1.5f, 0.05f, "с")]
        public float meltTime = 0.4f;

        [Group("Удар")]
        [Param("Вспышка удара", "", 0.05f, 1, 0.01f, "с")]
        public float hitFlash = 0.2f;

        [Param("Искр от удара", "", 0, 80, 1)]
        public float hitSparks = 24f;

        [Param("Разлёт искр", "", 20, 300, 5, "пикс/с")]
        public float hitSparkSpeed = 95f;

        /// <summary>
        /// How high this throws a grain depends on gravity: at 55 px/s against 320 px/s² it rises
        /// about 4.7 px. Doubling the kick makes the rise four times as high.
        /// </summary>
        [Param("Подброс зёрен", "", 0, 200, 5, "пикс/с")]
        public float hitKick = 55f;

        [Group("Платить нечем")]
        [Param("Встряска пустого", "", 0, 6, 0.5f, "пикс")]
        public float emptyShake = 2f;

        [Param("Встряска: затухает за", "", 0.05f, 1.5f, 0.05f, "с")]
        public float emptyShakeTime = 0.4f;

        /// <summary>
        /// Works with the fade time: 11 swings a second over 0.4 s give about 4 swings before the
        /// shake dies out.
        /// </summary>
        [Param("Встряска: частота", "", 2, 30, 0.5f, "1/с")]
        public float emptyShakeRate = 11f;

        [Group("Сундук с планкой памяти")]
        [Param("Сундук: открывается за", "", 20, 200, 5, "пикс")]
        public float chestOpenDist = 120f;

        [Group("Потерянные планки")]
        [Param("Висят на высоте", "", 0, 80, 1, "пикс")]
        public float lostPlankHeight = 32f;

        [Param("Забрать с", "", 20, 200, 5, "пикс")]
        public float lostPlankDist = 90f;

        [Param("Между планками", "", 0, 2, 0.05f, "с")]
        public float lostPlankGap = 0.2f;

        [Group("Мастерская рюкзаков", level: 2, parent: "Прокачки рюкзака")]
        [Param("Мастерская: суток печати", "", 1, 10, 1, "сол")]
        public float workshopDays = 3f;

        /// <summary>
        /// Keep this above workshopHand, so that the workshop wakes before the hero reaches the
        /// handing point: here at 170 px, then 110. The oracle below has the same order, 240 and
        /// 120.
        /// </summary>
        [Param("Мастерская: просыпается за", "", 40, 400, 5, "пикс")]
        public float workshopWake = 170f;

        [Param("Мастерская: выдача за", "", 20, 300, 5, "пикс")]
        public float workshopHand = 110f;

        /// <summary>
        /// Signed, so the point can lie on either side; the oracle's default is negative, -45.
        /// </summary>
        [Param("Мастерская: точка опоры на выдаче", "", -200, 200, 1, "пикс")]
        public float workshopPackAt = 40f;

        [Param("Мастерская: ход руки", "", 10, 300, 5, "пикс/с")]
        public float workshopArm = 45f;

        [Param("Мастерская: кряхтение руки", "", 0, 3, 0.05f, "с")]
        public float workshopCreak = 0.6f;

        [Param("Мастерская: свет", "", 0, 4, 0.05f)]
        public float workshopLight = 1.2f;

        [Param("Мастерская: вспышка пробуждения", "", 0, 6, 0.1f)]
        public float workshopFlash = 1.8f;

        [Param("Мастерская: тряска пробуждения", "", 0, 12, 0.5f, "пикс")]
        public float workshopQuake = 5f;

        [Param("Мастерская: купол", "", 0, 1, 0.05f)]
        public float workshopDome = 0.7f;

        [Param("Мастерская: сдвиг от остова", "", -600, 600, 5, "пикс")]
        public float workshopShift = 0f;

        [Group("Песочный оракул", level: 2)]
        [Param("Оракул: просыпается за", "", 40, 600, 5, "пикс")]
        public float oracleWake = 240f;

        [Param("Оракул: выдача за", "", 20, 300, 5, "пикс")]
        public float oracleHand = 120f;

        [Param("Оракул: точка опоры на выдаче", "", -200, 200, 1, "пикс")]
        public float oraclePackAt = -45f;

        /// <summary>
        /// The pause comes once, after the grams, and the gap between each two planks: three planks
        /// take 0.4 + 2 × 0.25 = 0.9 s.
        /// </summary>
        [Group("Мастерская: перелив планок", level: 2)]
        [Param("Планки: после граммов", "", 0, 3, 0.05f, "с")]
        public float workshopPlankPause = 0.4f;

        [Param("Планки: между планками", "", 0, 3, 0.05f, "с")]
        public float workshopPlankGap = 0.25f;

        [Group("Мастерская: рюкзак второго", level: 2)]
        [Param("Второй: подскок старого", "", 0, 120, 1, "пикс/с")]
        public float workshopShedHop = 34f;

        /// <summary>
        /// The old pack lies for 1.2 s and then melts for 0.8 s, so it is gone 2 s after it comes
        /// to rest.
        /// </summary>
        [Param("Второй: старый лежит", "", 0, 10, 0.1f, "с")]
        public float workshopShedLie = 1.2f;

        [Param("Второй: старый тает", "", 0.1f, 5, 0.05f, "с")]
        public float workshopShedFade = 0.8f;

        /// <summary>
        /// The new pack waits 0.25 s and settles for 0.8 s, 1.05 s in all, timed apart from the old
        /// one's melting.
        /// </summary>
        [Param("Второй: новый ждёт", "", 0, 2, 0.05f, "с")]
        public float workshopArriveDelay = 0.25f;

        [Param("Второй: новый над седлом", "", 0, 60, 1, "пикс")]
        public float workshopArriveLift = 14f;

        [Param("Второй: новый садится", "", 0.1f, 4, 0.05f, "с")]
        public float workshopArriveTime = 0.8f;

        [Param("Второй: перелёт", "", 0, 4, 0.1f)]
        public float workshopArriveSpring = 1.7f;

        /// <summary>
        /// A factor on the speed of time: at 0.4, one real second moves the game on by 0.4 s, and
        /// at 1 there is no slowing.
        /// </summary>
        [Group("Мастерская: первая встреча", level: 2)]
        [Param("Мастерская: замедление", "", 0.1f, 1, 0.05f, "×")]
        public float workshopSlow = 0.4f;

        /// <summary>
        /// The default lies between the waking and handing distances, so a hero walking up meets
        /// them in turn: 170 wakes, 120 slows, 110 hands over.
        /// </summary>
        [Param("Мастерская: замедление за", "", 60, 600, 5, "пикс")]
        public float workshopSlowReach = 120f;

        [Param("Мастерская: вход в замедление", "", 0.1f, 5, 0.1f, "с")]
        public float workshopSlowIn = 0.4f;

        /// <summary>
        /// An upper limit on the slowing, so a hero who stands still does not stay in slow motion.
        /// </summary>
        [Param("Мастерская: замедление не дольше", "", 1, 30, 0.5f, "с")]
        public float workshopSlowHold = 4f;

        [Param("Мастерская: выход из замедления", "", 0.1f, 5, 0.1f, "с")]
        public float workshopSlowOut = 0.8f;
    }
}
