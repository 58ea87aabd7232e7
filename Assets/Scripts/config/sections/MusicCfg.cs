namespace Tarnwel;

public partial class GameConfig
{
    /// <summary>The soundtrack.</summary>
    [Serializable]
    public class MusicCfg
    {
        [Param("Саундтрек", "", "Выкл", "Вкл")]
        public float on = 0f;

        [Param("Громкость музыки", "", 0, 1, 0.05f)]
        public float volume = 0.7f;

        [Param("Кругов петли", "", 0, 8, 1, "шт")]
        public float loops = 3f;

        [Param("Горячие клавиши музыки", "", "Выкл", "Вкл")]
        public float hotkeys = 1f;

        [Param("Пауза в меню", "", "Выкл", "Вкл")]
        public float menuPause = 0f;
    }
}
