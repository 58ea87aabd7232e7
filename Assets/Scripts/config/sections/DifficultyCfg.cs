namespace Tarnwel;

public partial class GameConfig
{
    /// <summary>How hard the nights get.</summary>
    [Serializable]
    public class DifficultyCfg
    {
        [Group("Ночи", "WaveStrip")]
        [Param("Прибавка тварей за ночь",
            "На сколько тварей с каждой стороны больше в каждую следующую ночь на том же биоме, до множителя сложности. Тварь " +
            "прибавляется, когда набралась целая: 0,5 — по одной через ночь.",
            0, 20, 0.1f, "шт")]
        public float enemiesPerNight = 0.8f;

        [TitleNote("DifficultyNow")]
        [Param("Сложность", "Выбранная сложность — то же, что плашка с черепом в меню паузы.", "Лёгкая", "Норма", "Тяжёлая")]
        public float difficultyLevel = 1f;

        [Param("Множитель: лёгкая",
            "На лёгкой сложности на это умножаются ночной прирост тварей и частота защитников пещер.",
            0, 3, 0.05f, "×")]
        public float difficultyEasy = 0.7f;

        [Param("Множитель: норма", "То же на норме. Стартовая основа биома не умножается.", 0, 3, 0.05f, "×")]
        public float difficulty = 1f;

        [Param("Множитель: тяжёлая", "То же на тяжёлой.", 0, 3, 0.05f, "×")]
        public float difficultyHard = 1.3f;
    }
}
