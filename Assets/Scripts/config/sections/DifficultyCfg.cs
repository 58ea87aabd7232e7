namespace Tarnwel;

public partial class GameConfig
{
    /// <summary>How hard the nights get.</summary>
    [Serializable]
    public class DifficultyCfg
    {
        [Group("Ночи", "WaveStrip")]
        [Param("Прибавка тварей за ночь",
            "На сколько тварей с каждой стороны больше в каждую следующую ночь на том же биоме, до " +
            "множителя сложности. Тварь прибавляется, когда набралась целая: 0,5 — по одной через ночь.",
            0, 20, 0.1f, "шт")]
        public float enemiesPerNight = 0.8f;

        // 0: easy, 1: normal, 2: hard.
        [TitleNote("DifficultyNow")]
        [Param("Сложность", "Выбранная сложность — то же, что плашка с черепом в меню паузы.", "Лёгкая", "Норма", "Тяжёлая")]
        public float difficultyLevel = 1f;

        [Param("Множитель: лёгкая",
            "На лёгкой сложности на это умножаются ночной прирост тварей и частота защитников пещер.",
            0, 3, 0.05f, "×")]
        public float difficultyEasy = 0.7f;

        // The multiplier of the normal difficulty only. DifficultyK returns that of the chosen difficulty.
        [Param("Множитель: норма",
            "На норме на это умножаются ночной прирост тварей и частота защитников пещер. Стартовая основа биома не умножается.",
            0, 3, 0.05f, "×")]
        public float difficulty = 1f;

        [Param("Множитель: тяжёлая",
            "На тяжёлой сложности на это умножаются ночной прирост тварей и частота защитников пещер.",
            0, 3, 0.05f, "×")]
        public float difficultyHard = 1.3f;

        /// <summary>Numbers of the nights for which the strip in the settings window shows the crowd.</summary>
        public static readonly int[] STRIP_NIGHTS = [1, 3, 5, 10, 20];

        // Added before rounding down: 2.1 × 30 comes out a little below 63, and would lose a creature.
        const float CRUMB = 0.001f;

        /// <summary>Multiplier of the chosen difficulty, times the one for two players if two play.</summary>
        public float DifficultyK
        {
            get
            {
                int level = Maths.RoundInt(difficultyLevel);
                float k = Math.Max(0, level < 1 ? difficultyEasy : level == 1 ? difficulty : difficultyHard);
                return Seat.Two || RaidRange.Pair ? k * Math.Max(0, I.coop.coopDifficulty) : k;
            }
        }

        /// <summary>Number of creatures that come from each side on the first night of the present biome.</summary>
        public static int Base => I.progress.BaseWaveAt(World.BiomeVisit);

        /// <summary>
        /// Returns how many more creatures come from each side on this night than on night 1.
        /// </summary>
        public int Grown(int night) =>
            Maths.FloorInt(DifficultyK * Math.Max(0, enemiesPerNight) * Math.Max(0, night - 1) + CRUMB);

        /// <summary>Returns the number of creatures that come from each side on a night.</summary>
        /// <param name="night">Number of the night in this biome, from 1.</param>
        /// <param name="blood">Whether it is a blood night, which brings more of them.</param>
        public int Wave(int night, bool blood) =>
            Math.Max(0, Maths.RoundInt((Base + Grown(night)) * (blood ? I.world.bloodWave : 1)));

        public string DifficultyNow()
        {
            int night = World.I.Lives() ? Math.Max(1, World.I.DifficultyIndex) : 1;
            return $"(сейчас: индекс сложности {night} — {Wave(night, blood: false)} с одной стороны)";
        }

        public NightStrip WaveStrip()
        {
            var world = World.I;
            int today = world.Lives() ? Math.Max(1, world.DifficultyIndex) : 0;
            float latest = Math.Max(STRIP_NIGHTS[^1], today);

            var strip = new NightStrip { Caption = "количество тварей — на одну сторону" };
            foreach (int night in STRIP_NIGHTS)
                strip.Items.Add(new(night, Today: false, Wave(night, blood: false), night / latest));
            if (today > 0) strip.Items.Add(new(today, Today: true, Wave(today, world.BloodToday), today / latest));
            return strip;
        }
    }
}
