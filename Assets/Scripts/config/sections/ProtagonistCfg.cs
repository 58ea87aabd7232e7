/*
 * Keeps the tuning numbers for the player's walker in its two main states: lying wrecked and being
 * rebuilt, and running with a boost. The fields are plain floats with starting values, and the
 * Param attributes carry the label, range, step and unit. Several fields only make sense together,
 * such as tank, refill and unlockAt, or shieldPush and shieldPushTime, so a change to one should
 * be checked against its partners. Groups with level 2 are subheadings under the boost group.
 */
namespace Tarnwel;

public partial class GameConfig
{
    /// <summary>The piloted walker: its wreck and rebuilding, its blast, its shield and its boost.</summary>
    [Serializable]
    public class ProtagonistCfg
    {
        [Param("Скорость ползком", "", 5, 70, 1, "пикс/с")]
        public float crawlSpeed = 55f;

        [Param("Сборка на базе", "", 1, 60, 0.5f, "с")]
        public float rebuildTime = 8f;

        [Param("Перезарядка воскрешения", "", 0, 180, 1, "с")]
        public float reviveCooldown = 30f;

        [Param("Радиус взрыва", "", 0, 200, 1, "пикс")]
        public float blastRadius = 40f;

        /// <summary>
        /// Measures transparency, not opacity: raising it makes the smoke fainter.
        /// </summary>
        [Param("Прозрачность дыма лежачего", "", 0, 1, 0.02f)]
        public float wreckSmokeClear = 0.1f;

        [Param("Высота дыма лежачего", "", 20, 400, 5, "пикс")]
        public float wreckSmokeHeight = 80f;

        [Param("Размер клубов дыма лежачего", "", 0.3f, 4, 0.05f, "×")]
        public float wreckSmokeSize = 1.1f;

        [Group("Отлёт корпуса")]
        [Param("Отлёт корпуса", "", 0, 400, 5, "пикс")]
        public float tossDist = 200f;

        [Param("Высота дуги", "", 5, 200, 5, "пикс")]
        public float tossHeight = 70f;

        [Param("Отскоков корпуса", "", 0, 5, 1)]
        public float tossBounces = 2f;

        /// <summary>
        /// The range stops at 0.8, below 1, so a bounce returns less than it received and the hull
        /// comes to rest.
        /// </summary>
        [Param("Упругость отскока", "", 0.1f, 0.8f, 0.05f)]
        public float tossBounce = 0.5f;

        [Group("Пламя на месте взрыва")]
        [Param("Пламя: сколько горит", "", 0, 15, 0.5f, "с")]
        public float fireTime = 6f;

        [Param("Пламя: ширина", "", 5, 120, 1, "пикс")]
        public float fireHalf = 30f;

        /// <summary>
        /// Damage per second: a target that stays in the flames for the whole 6 s of fireTime takes
        /// 60.
        /// </summary>
        [Param("Пламя: урон", "", 0, 40, 0.5f, "/с")]
        public float fireDps = 10f;

        [Group("Щит при ударе")]
        [Param("Щит: радиус", "", 0, 200, 1, "пикс")]
        public float shieldRadius = 56f;

        [Param("Щит: отброс", "", 0, 150, 1, "пикс")]
        public float shieldPush = 70f;

        /// <summary>
        /// The ring has three values over its course. With 0.08, 0 and 0 it is visible only in the
        /// first half and has faded out by the middle.
        /// </summary>
        [Group("Щит: кольцо")]
        [Param("Кольцо: в начале", "", 0, 1, 0.01f)]
        public float shieldRingStart = 0.08f;

        [Param("Кольцо: в середине", "", 0, 1, 0.01f)]
        public float shieldRingMid = 0f;

        [Param("Кольцо: в конце", "", 0, 1, 0.01f)]
        public float shieldRingEnd = 0f;

        /// <summary>
        /// Together with shieldPush this sets how hard the push feels: 70 px in 0.35 s is 200 px/s
        /// on average.
        /// </summary>
        [Param("Щит: время толчка", "", 0.05f, 2, 0.01f, "с")]
        public float shieldPushTime = 0.35f;

        [Group("Буст")]
        [Param("Потолок под бустом", "", 45, 600, 5, "пикс/с")]
        public float maxSpeed = 210f;

        /// <summary>
        /// Units are px/s³, so this is how fast the acceleration itself grows. Starting from zero
        /// acceleration, the speed gained after t seconds is 500·t², which takes about 0.28 s to go
        /// from dashSpeed 170 to maxSpeed 210.
        /// </summary>
        [Param("Нарастание разгона", "", 30, 2400, 20, "пикс/с³")]
        public float accelRise = 1000f;

        [Param("Плата за нажатие", "", 0.05f, 0.6f, 0.01f)]
        public float tapCost = 0.2f;

        /// <summary>
        /// Seconds of boost in a full tank, so 10 means one second of boost uses a tenth of it.
        /// </summary>
        [Param("Объём бака", "", 1, 20, 0.5f, "с")]
        public float tank = 10f;

        /// <summary>
        /// A share of the tank per second, independent of tank's size: 0.25 refills an empty tank
        /// in 4 s, or in 2 s with restK at 2.
        /// </summary>
        [Param("Восстановление", "", 0.02f, 1, 0.01f, "доля/с")]
        public float refill = 0.25f;

        [Param("Восстановление на стоянке", "", 1, 4, 0.1f, "×")]
        public float restK = 2f;

        [Param("Штраф за перегрев", "", 0, 10, 0.5f, "с")]
        public float penalty = 8f;

        /// <summary>
        /// A share of the full tank. At the 0.25 refill rate, going from empty to 0.35 takes 1.4 s.
        /// </summary>
        [Param("Порог разблокировки", "", 0.05f, 0.9f, 0.05f)]
        public float unlockAt = 0.35f;

        [Param("Короткое нажатие", "", 0.05f, 0.6f, 0.01f, "с")]
        public float tapTime = 0.25f;

        [Param("Стартовый рывок", "", 100, 400, 5, "пикс/с")]
        public float dashSpeed = 170f;

        /// <summary>
        /// The range starts at 1, so acid rain can only raise the boost; rainHeat below ends at 1
        /// and can only lower the heating.
        /// </summary>
        [Param("Буст под кислотным дождём", "", 1, 3, 0.05f, "×")]
        public float acidSpeed = 2f;

        [Param("Нагрев под дождём", "", 0.1f, 1, 0.05f, "×")]
        public float rainHeat = 0.5f;

        [Group("Остывание", level: 2, parent: "Буст")]
        [Param("Остывание: длится", "", 0.5f, 8, 0.1f, "с")]
        public float coolLife = 3f;

        [Param("Остывание: первый залп", "", 0, 30, 1)]
        public float coolBurst = 12f;

        /// <summary>
        /// A rate, unlike coolBurst, which is a single count: over the 3 s of coolLife a steady 16
        /// per second gives 48 puffs.
        /// </summary>
        [Param("Остывание: пар в секунду", "", 0, 40, 1, "в с")]
        public float coolJets = 16f;

        [Param("Остывание: густота пара", "", 0.2f, 3, 0.05f, "×")]
        public float coolSteam = 1.5f;

        [Param("Остывание: капли в секунду", "", 0, 80, 1, "в с")]
        public float coolDrips = 30f;

        [Param("Остывание: холод ходовой", "", 0, 1, 0.05f)]
        public float coolTint = 1f;

        [Group("Факел", level: 2)]
        [Param("Факел: длина", "", 20, 140, 1, "пикс")]
        public float jetLen = 60f;

        [Param("Кислотный факел: длина", "", 20, 180, 1, "пикс")]
        public float acidJetLen = 71f;

        [Param("Кислотные капли", "", 0, 80, 1, "в с")]
        public float acidDrops = 30f;

        [Group("Хромота перегрева", level: 2)]
        [Param("Хромота: глубина", "", 0, 1, 0.05f)]
        public float limpDepth = 0.85f;

        [Param("Хромота: длина", "", 0.05f, 0.6f, 0.01f, "с")]
        public float limpTime = 0.4f;
    }
}
