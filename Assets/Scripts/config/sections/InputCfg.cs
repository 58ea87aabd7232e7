namespace Tarnwel;

public partial class GameConfig
{
    /// <summary>The gamepad and the service keys.</summary>
    [Serializable]
    public class InputCfg
    {
        [Group("Геймпад")]
        [Param("Мёртвая зона стика",
            "На какую долю хода надо отклонить стик вбок, чтобы герой тронулся. Дальше тяга плавно растёт с нуля и доходит до " +
            "полной чуть раньше упора.",
            0, 0.6f, 0.01f, "доля")]
        public float stickDeadZone = 0.4f;

        [Group("Служебные горячие клавиши")]
        [Param("Служебные клавиши",
            "Все служебные клавиши разом: P, Enter, цифры, Shift+колесо, R, M, K, L, Shift+W, I, B, ё, N, C, F2, F3, F4. " +
            "Кнопки панели читов работают и без них.",
            "Выкл", "Вкл")]
        public float hkOn = 1f;
    }
}
