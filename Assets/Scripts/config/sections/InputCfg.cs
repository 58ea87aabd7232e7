namespace Tarnwel;

public partial class GameConfig
{
    /// <summary>The gamepad and the service keys.</summary>
    [Serializable]
    public class InputCfg
    {
        [Group("Геймпад")]
        [Param("Мёртвая зона стика", "", 0, 0.6f, 0.01f, "доля")]
        public float stickDeadZone = 0.4f;

        [Group("Служебные горячие клавиши")]
        [Param("Служебные клавиши", "", "Выкл", "Вкл")]
        public float hkOn = 1f;
    }
}
