namespace Tarnwel;

public partial class GameConfig
{
    [Serializable]
    public class MusicCfg
    {
        /// <summary>Counts for developers only: players always have music.</summary>
        [Param("Саундтрек", "Играет ли музыка. Включённая снова, она начинается с новой дорожки.", "Выкл", "Вкл")]
        public float on = 0f;

        [Param("Громкость музыки", "Громкость музыки.", 0, 1, 0.05f)]
        public float volume = 0.7f;

        /// <summary>Rounds of a track that an old music.json marks as a loop without saying how many. 0 counts as 1.</summary>
        [Param("Кругов петли",
            "Сколько кругов петли играет дорожка, у которой в старом music.json нет своего числа кругов. У остальных оно своё.",
            0, 8, 1, "шт")]
        public float loops = 3f;

        [Param("Горячие клавиши музыки",
            "Клавиши музыки: \\ — включить и выключить, [ — предыдущая, ] — следующая, = — нравится, − — не нравится.",
            "Выкл", "Вкл")]
        public float hotkeys = 1f;

        [Param("Пауза в меню", "Музыка замирает, пока открыты эти настройки.", "Выкл", "Вкл")]
        public float menuPause = 0f;

        public bool HotkeysOn => hotkeys > 0.5f && !ReleaseMode.On;
    }
}
