/*
 * Holds the tunable numbers for the turret, from digging up its parts to driving it to another
 * wall. There are no methods here: a field's initializer is its default, and its Param gives the
 * label, then the lowest and highest value, the step and the unit. A Group heads the fields below
 * it until the next Group, so moving a field can put it under another heading.
 */
namespace Tarnwel;

public partial class GameConfig
{
    /// <summary>The turret: finding its parts, printing it, its orb, its fight and its moves.</summary>
    [Serializable]
    public class TurretCfg
    {
        [Group("Находки")]
        [Param("Цена раскопки кучи", "", 1, 20, 1, "г")]
        public float heapDigCost = 3f;

        [Param("Время раскопки кучи", "", 1, 60, 1, "с")]
        public float heapDigTime = 14f;

        [Param("Цена расчистки", "", 1, 20, 1, "г")]
        public float labCost = 3f;

        [Param("Время расчистки", "", 1, 60, 1, "с")]
        public float labClear = 12f;

        [Group("Зов спирали")]
        [Param("Голограмма: разворот", "", 0.2f, 3, 0.1f, "с")]
        public float spiralScreenTime = 0.9f;

        [Param("Голограмма: мигание", "", 0.3f, 4, 0.1f, "с")]
        public float spiralBlink = 1.3f;

        [Param("Голограмма: дальность", "", 20, 1000, 10, "пикс")]
        public float spiralHoloReach = 150f;

        [Group("Шар")]
        [Param("Цена откопки шара", "", 1, 20, 1, "г")]
        public float orbDigCost = 3f;

        [Param("Время откопки", "", 1, 60, 1, "с")]
        public float orbDigTime = 16f;

        [Param("Время ремонта шара", "", 1, 120, 1, "с")]
        public float orbFixTime = 30f;

        [Param("Новый шар за краем кадра", "", 0, 600, 10, "пикс")]
        public float orbUnseen = 200f;

        [Param("Шар всплывает с", "", 20, 300, 5, "пикс")]
        public float orbWake = 110f;

        [Param("Высота полёта", "", 20, 140, 2, "пикс")]
        public float orbFly = 58f;

        [Param("Скорость шара", "", 20, 300, 5, "пикс/с")]
        public float orbSpeed = 90f;

        [Param("Отцепляется у базы", "", 40, 400, 10, "пикс")]
        public float orbHome = 180f;

        [Param("Хватка свиты", "", 0, 1.2f, 0.05f)]
        public float orbCarry = 0.9f;

        /// <summary>
        /// Above orbSpeed (90), so an orb that has fallen behind in the retinue can go faster than
        /// in its ordinary flight. At orbGrip's 400 px/s² it takes 0.35 s to get from rest to 140.
        /// </summary>
        [Param("Догон в свите", "", 20, 400, 5, "пикс/с")]
        public float orbCatch = 140f;

        [Param("Разгон в свите", "", 50, 1500, 10, "пикс/с²")]
        public float orbGrip = 400f;

        [Param("Качка в свите", "", 0, 8, 0.1f, "пикс")]
        public float orbBob = 5f;

        [Param("Шар: марево", "", 0, 4, 0.1f, "пикс")]
        public float orbHaze = 1.6f;

        [Group("Печать")]
        [Param("Цена яруса", "", 1, 40, 1, "г")]
        public float tierCost = 5f;

        [Param("Время печати яруса", "", 1, 60, 1, "с")]
        public float tierPrint = 14f;

        [Group("Бой")]
        [Param("Урон выстрела", "", 1, 200, 1, "ед")]
        public float shotDamage = 34f;

        /// <summary>
        /// Limits the damage rate: 34 units every 8 s come to 4.25 a second at most.
        /// </summary>
        [Param("Между выстрелами", "", 1, 30, 0.5f, "с")]
        public float shotPeriod = 8f;

        [Param("Дальность", "", 100, 900, 10, "пикс")]
        public float shotRange = 370f;

        [Param("Мёртвая зона", "", 0, 160, 5, "°")]
        public float deadAngle = 65f;

        [Param("Прочность шара", "", 10, 400, 10, "ед")]
        public float orbHp = 40f;

        /// <summary>
        /// At 900 px/s a bolt crosses the whole shotRange of 370 px in about 0.41 s.
        /// </summary>
        [Param("Скорость сгустка", "", 100, 900, 10, "пикс/с")]
        public float boltSpeed = 900f;

        [Param("Прицеливание", "", 0.2f, 6, 0.1f, "с")]
        public float aimTime = 3.3f;

        /// <summary>
        /// A choice stored as a number: 0 is the first target met, 1 the largest. Swapping the two
        /// strings would turn the meaning of stored values around.
        /// </summary>
        [Param("Выбор цели", "", "Первая попавшаяся", "Самая крупная")]
        public float targetMode = 1f;

        /// <summary>
        /// At 26 px/s a stretch of 100 px takes about 3.8 s, not counting the pauses below.
        /// </summary>
        [Group("Переезд")]
        [Param("Скорость танка", "", 5, 120, 1, "пикс/с")]
        public float tankSpeed = 26f;

        [Param("Завод", "", 0, 5, 0.1f, "с")]
        public float tankCrank = 0.9f;

        [Param("Раздумье", "", 0, 5, 0.1f, "с")]
        public float tankThink = 1f;

        [Param("Складывание", "", 1, 20, 0.5f, "с")]
        public float foldTime = 5f;

        /// <summary>
        /// Comes before foldTime, so with the defaults the look and the folding take 1 + 5 = 6 s.
        /// </summary>
        [Param("Взгляд на стену перед складыванием", "", 0, 5, 0.1f, "с")]
        public float foldLook = 1f;

        /// <summary>
        /// Marked with restart, unlike the other values of the turret, so don't expect a change to
        /// show in a running game.
        /// </summary>
        [Param("Впереди стены", "", 50, 200, 5, "пикс", restart: true)]
        public float wallAhead = 100f;
    }
}
