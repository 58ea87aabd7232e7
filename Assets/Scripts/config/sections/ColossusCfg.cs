namespace Tarnwel;

public partial class GameConfig
{
    /// <summary>The colossus, the walking fortress with riders.</summary>
    [Serializable]
    public class ColossusCfg
    {
        [Group("Шаг")]
        [Param("Толчок от шага", "", 0, 12, 0.25f, "пикс")]
        public float stepShake = 3f;

        [Param("Сколько гаснет толчок", "", 0.05f, 1.5f, 0.05f, "с")]
        public float stepShakeTime = 0.45f;

        [Group("Лифт")]
        [Param("Ход лифта", "", 0.5f, 8, 0.1f, "с")]
        public float liftTime = 2.8f;

        [Group("Пушка")]
        [Param("Заряд пушки", "", 1, 20, 0.5f, "с")]
        public float gunCharge = 6f;

        [Group("Буст")]
        [Param("Буст: быстрее в", "", 1, 2, 0.05f, "×")]
        public float boostK = 1.5f;

        [Param("Буст: запас", "", 1, 30, 0.5f, "с")]
        public float boostTime = 5f;

        [Param("Буст: перезарядка", "", 1, 60, 0.5f, "с")]
        public float boostRecharge = 5f;
    }
}
