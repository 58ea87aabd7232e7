/*
 * Holds the thresholds that decide when a help hologram is due. The spade, can and harvester hints
 * go by the hero's distance in pixels, the rocket and tree hints by days, and the walking, boost
 * and interaction hints by a term paired with an amount to reach. HintIcons ties a group to the
 * hologram kinds it concerns, so a new kind needs its own entry there.
 */
namespace Tarnwel;

public partial class GameConfig
{
    /// <summary>Holograms that help a player who is stuck.</summary>
    [Serializable]
    public class HintCfg
    {
        /// <summary>
        /// A two-way choice is stored as a float, 0 for the first label and 1 for the second. By
        /// default debugging is therefore off and the hints below are on.
        /// </summary>
        [Group("Общее")]
        [Param("Режим отладки", "", "Выкл", "Вкл")]
        public float debug = 0f;

        [Param("Тайные подсказки", "", "Выкл", "Вкл")]
        public float on = 1f;

        [Param("Вспышка над головой", "", 2, 30, 1, "с")]
        public float flash = 10f;

        [Param("Обучение: исчезает через", "", 0, 3, 0.1f, "с")]
        public float learnHideDelay = 0.5f;

        [Param("Обучение: пауза", "", 0.5f, 15, 0.5f, "с")]
        public float learnPause = 3f;

        [Group("Лопата")]
        [HintIcons(HintHolo.Kind.Spade), Param("Герой ближе", "", 50, 600, 10, "пикс")]
        public float spadeReach = 200f;

        [Group("Лейка")]
        [HintIcons(HintHolo.Kind.Can), Param("Герой ближе", "", 50, 600, 10, "пикс")]
        public float canReach = 200f;

        [Group("Шестирукий сборщик")]
        [HintIcons(HintHolo.Kind.Harvest), Param("Герой ближе", "", 50, 600, 10, "пикс")]
        public float harvestReach = 200f;

        /// <summary>
        /// Counted in days, in quarter steps. The first showing and the repeat have separate waits:
        /// 3 days for the first, then 1 for the next.
        /// </summary>
        [Group("Ракета")]
        [HintIcons(HintHolo.Kind.Rocket), Param("Пора улетать за воеводой", "", 0.25f, 10, 0.25f, "сут")]
        public float warlordSols = 3f;

        [Param("Повторный показ", "", 0.25f, 10, 0.25f, "сут")]
        public float warlordAgainSols = 1f;

        [Param("Пора улетать за ключом от шахты Титана", "", 0.25f, 10, 0.25f, "сут")]
        public float keySols = 3f;

        [Param("Повторный показ", "", 0.25f, 10, 0.25f, "сут")]
        public float keyAgainSols = 1f;

        [Group("Дерево")]
        [HintIcons(HintHolo.Kind.Tree), Param("Выращивай дерево, чтобы убить босса", "", 0.25f, 10, 0.25f, "сут")]
        public float treeSols = 1f;

        [Param("Повторный показ", "", 0.25f, 10, 0.25f, "сут")]
        public float treeAgainSols = 1f;

        /// <summary>
        /// Term and distance form a pair: 100 px in 20 s for the cosmonaut, 200 px in the same time
        /// for the walker. Changing one alone changes the average speed asked for, here 5 and 10
        /// px/s.
        /// </summary>
        [Group("Ходьба")]
        [HintIcons(HintHolo.Kind.Walk, HintHolo.Kind.Stick), Param("Срок: космонавт", "", 3, 300, 1, "с")]
        public float astroWalkSeconds = 20f;

        [Param("Пройти: космонавт", "", 1, 1000, 1, "пикс")]
        public float astroWalkPx = 100f;

        [Param("Срок: шагоход", "", 3, 300, 1, "с")]
        public float walkSeconds = 20f;

        [Param("Проехать: шагоход", "", 1, 1000, 1, "пикс")]
        public float walkPx = 200f;

        /// <summary>
        /// Minutes here, unlike the seconds of the walking group: 2 means 120 s in which to drive
        /// the 300 px below.
        /// </summary>
        [Group("Буст")]
        [HintIcons(HintHolo.Kind.Shift, HintHolo.Kind.PadXbox, HintHolo.Kind.PadPs), Param("Срок", "", 0.5f, 30, 0.5f, "мин")]
        public float boostMinutes = 2f;

        [Param("Проехать", "", 1, 5000, 10, "пикс")]
        public float boostPx = 300f;

        [Group("Кнопка взаимодействия")]
        [HintIcons(HintHolo.Kind.Down, HintHolo.Kind.PadFaceXbox, HintHolo.Kind.PadFacePs)]
        [Param("Срок", "", 0.5f, 30, 0.5f, "мин")]
        public float giveMinutes = 3f;

        [Param("Отдать", "", 0.1f, 10, 0.1f, "г")]
        public float giveGrams = 1f;
    }
}
