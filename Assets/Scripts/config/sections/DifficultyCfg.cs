namespace Tarnwel;

public partial class GameConfig
{
    /// <summary>How hard the nights get.</summary>
    [Serializable]
    public class DifficultyCfg
    {
        [Group("Ночи", "WaveStrip")]
        [Param("Прибавка тварей за ночь", "", 0, 20, 0.1f, "шт")]
        public float enemiesPerNight = 0.8f;

        [TitleNote("DifficultyNow"), Param("Сложность", "", "Лёгкая", "Норма", "Тяжёлая")]
        public float difficultyLevel = 1f;

        [Param("Множитель: лёгкая", "", 0, 3, 0.05f, "×")]
        public float difficultyEasy = 0.7f;

        [Param("Множитель: норма", "", 0, 3, 0.05f, "×")]
        public float difficulty = 1f;

        [Param("Множитель: тяжёлая", "", 0, 3, 0.05f, "×")]
        public float difficultyHard = 1.3f;
    }
}
