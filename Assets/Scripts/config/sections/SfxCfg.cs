namespace Tarnwel;

public partial class GameConfig
{
    /// <summary>Sounds: volume, reach and voices.</summary>
    [Serializable]
    public class SfxCfg
    {
        [Param("Звуки включены", "", "Выкл", "Вкл")]
        public float sfxOn = 1f;

        [Param("Громкость звуков", "", 0, 1, 0.05f)]
        public float sfx = 0.7f;

        [Param("Разброс высоты", "", 0, 10, 0.5f, "%")]
        public float pitchJitter = 3f;

        [Group("Слышимость")]
        [Param("Расстояние до начала звука", "", 0, 4000, 20, "пикс")]
        public float sfxReach = 600f;

        [Param("Расстояние до важных звуков", "", 0, 4000, 20, "пикс")]
        public float loudReach = 1000f;

        [Group("Голоса")]
        [Param("Голосов всего", "", 8, 32, 1)]
        public float voices = 32f;

        [Param("Копий одного звука", "", 1, 12, 1)]
        public float perSound = 10f;

        [Param("Повтор не чаще", "", 0, 0.2f, 0.01f, "с")]
        public float repeatGap = 0.02f;
    }
}
