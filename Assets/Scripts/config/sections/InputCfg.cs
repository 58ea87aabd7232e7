namespace Tarnwel;

public partial class GameConfig
{
    /// <summary>The gamepad, and the developers' keys.</summary>
    [Serializable]
    public class InputCfg
    {
        [Group("Геймпад")]
        [Param("Мёртвая зона стика",
            "На какую долю хода надо отклонить стик вбок, чтобы герой тронулся. " +
            "Дальше тяга плавно растёт с нуля и доходит до полной чуть раньше упора.",
            0, 0.6f, 0.01f, "доля")]
        public float stickDeadZone = 0.4f;

        [Group("Служебные горячие клавиши")]
        [Param("Служебные клавиши",
            "Все служебные клавиши разом: P, Enter, цифры, Shift+колесо, PgUp, PgDn, R, M, K, L, " +
            "Shift+W, I, B, ё, N, C, F2, F3, F4. Кнопки панели читов работают и без них.",
            "Выкл", "Вкл")]
        public float hkOn = 1f;

        /// <summary>Whether the developers' keys work now.</summary>
        public bool Hk => hkOn > 0.5f && !ReleaseMode.On;

        // One switch governs all developers' keys, but each key reads a property of its own. GameInput tells what each key does.
        public bool HkPin => Hk;
        public bool HkPause => Hk;
        public bool HkSpeed => Hk;
        public bool HkZoom => Hk;
        public bool HkRuler => Hk;
        public bool HkTape => Hk;
        public bool HkKill => Hk;
        public bool HkHp => Hk;
        public bool HkWalls => Hk;
        public bool HkIron => Hk;
        public bool HkBoost => Hk;
        public bool HkFill => Hk;
        public bool HkOxygen => Hk;
        public bool HkWallCams => Hk;
        public bool HkStops => Hk;
        public bool HkZones => Hk;
        public bool HkBot => Hk;
    }
}
