/*
 * Sets what the party meets on each visited biome, through two per-visit tables and several "from
 * this visit on" thresholds. The settings are floats; the members at the end turn them into whole
 * numbers and force them into a usable range, so game code can compare them with a visit number.
 * The tables are read through Ladder.At with the visit number, and the result is then rounded and
 * limited.
 */
namespace Tarnwel;

public partial class GameConfig
{
    /// <summary>What opens up as the party visits more biomes. Visits count from 1.</summary>
    [Serializable]
    public class ProgressCfg
    {
        [Param("Пещер на сторону",
            "Сколько пещер с каждой стороны от главной базы на биоме этого посещения — по одной на Константу.",
            1, 3, 1, "шт", restart: true)]
        public float[] caves = { 1f, 1f, 2f, 2f, 2f };

        [Param("Стартовая основа",
            "Сколько тварей с каждой стороны выходит в первую ночь на " +
            "биоме этого посещения; дальше прибавляется ночной прирост.",
            0, 30, 1, "шт")]
        public float[] baseWave = { 3f, 3f, 3f, 3f, 3f };

        [Param("Институт Титана — с посещения",
            "С какого посещённого биома на каждом новом стоит институт " +
            "робототехники с кодом от шахты Титана — пока зелёный код не добыт.",
            1, 5, 1, restart: true)]
        public float instituteFrom = 2f;

        [Param("Сорняк у дерева — с посещения", "С какого посещённого биома у дерева вырастает заражённый сорняк.", 1, 5, 1)]
        public float weedFrom = 2f;

        [Param("Аванпост — с посещения",
            "С какого посещённого биома на павших пещерах встают аванпосты с порталом.",
            1, 5, 1, restart: true)]
        public float outpostFrom = 1f;

        [Param("Лаборатория питомцев — с посещения",
            "С какого посещённого биома справа от солнечной станции стоит лаборатория питомцев.",
            1, 5, 1, restart: true)]
        public float petLabFrom = 2f;

        /// <summary>
        /// Rounds first, then raises anything negative to 0, so the wave size can be empty but not
        /// below that.
        /// </summary>
        public int BaseWaveAt(int visit) => Math.Max(0, Maths.RoundInt(Ladder.At(baseWave, visit)));
        /// <summary>
        /// Holds the count within 1 to 3 even if the table says otherwise: an entry of 0 gives 1,
        /// and 5 gives 3.
        /// </summary>
        public int CavesAt(int visit) => Math.Clamp(Maths.RoundInt(Ladder.At(caves, visit)), 1, 3);

        /// <summary>
        /// Visits count from 1, hence the lower limit: 0.4 rounds to 0 and becomes 1, meaning "from
        /// the first visit".
        /// </summary>
        public int InstituteFrom => Math.Max(1, Maths.RoundInt(instituteFrom));
        public int OutpostFrom => Math.Max(1, Maths.RoundInt(outpostFrom));
        public int PetLabFrom => Math.Max(1, Maths.RoundInt(petLabFrom));
    }
}
