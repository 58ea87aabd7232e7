/*
 * Holds the numbers of the walking fortress: the jolt of its step, its lift, its gun and its
 * boost. The fields are plain floats, and the second argument of each Param is the help text for
 * the player, so a change in behaviour must be reflected there too.
 */
namespace Tarnwel;

public partial class GameConfig
{
    /// <summary>The colossus, the walking fortress with riders.</summary>
    [Serializable]
    public class ColossusCfg
    {
        [Group("Шаг")]
        [Param("Толчок от шага",
            "Толчок кадра, когда Колосс ставит ногу. Вставая и трогаясь, он ступает мягче.",
            0, 12, 0.25f, "пикс")]
        public float stepShake = 3f;

        [Param("Сколько гаснет толчок", "Сколько секунд гаснет толчок.", 0.05f, 1.5f, 0.05f, "с")]
        public float stepShakeTime = 0.45f;

        [Group("Лифт")]
        [Param("Ход лифта", "За сколько секунд площадка лифта доходит от брюха до земли — и обратно.", 0.5f, 8, 0.1f, "с")]
        public float liftTime = 2.8f;

        [Group("Пушка")]
        [Param("Заряд пушки",
            "Сколько секунд заряжается пушка, пока седок держит «вверх» или действие. Отпустили — заряд уходит.",
            1, 20, 0.5f, "с")]
        public float gunCharge = 6f;

        [Group("Буст")]
        [Param("Буст: быстрее в",
            "Во сколько раз быстрее Колосс идёт вперёд, пока хоть один седок держит буст.",
            1, 2, 0.05f, "×")]
        public float boostK = 1.5f;

        [Param("Буст: запас", "На сколько секунд буста хватает полного запаса — четырёх шкал на корме.", 1, 30, 0.5f, "с")]
        public float boostTime = 5f;

        /// <summary>
        /// Together with boostTime this sets the average gain. With 5 s of boost at 1.5× and 5 s of
        /// refilling at 1×, constant use comes to 1.25× over the round.
        /// </summary>
        [Param("Буст: перезарядка", "За сколько секунд шкалы наполняются с пустых. Пока не наполнятся, буста нет.", 1, 60, 0.5f, "с")]
        public float boostRecharge = 5f;
    }
}
