/*
 * Holds the tunable numbers for walls: a price and a strength for each of three levels, then the
 * times of building and repair. With the defaults a higher level gives more strength for its
 * price: 20/3 is about 6.7, 40/5 is 8 and 60/7 is about 8.6.
 */
namespace Tarnwel;

public partial class GameConfig
{
    /// <summary>Walls: prices, strength, building and repair.</summary>
    [Serializable]
    public class WallCfg
    {
        [Param("Цена 1-го уровня", "", 1, 30, 1, "г")]
        public float cost1 = 3f;

        [Param("Цена 2-го уровня", "", 1, 30, 1, "г")]
        public float cost2 = 5f;

        [Param("Цена 3-го уровня", "", 1, 30, 1, "г")]
        public float cost3 = 7f;

        [Param("Прочность 1-го уровня", "", 1, 300, 1, "ед.")]
        public float hp1 = 20f;

        [Param("Прочность 2-го уровня", "", 1, 300, 1, "ед.")]
        public float hp2 = 40f;

        [Param("Прочность 3-го уровня", "", 1, 300, 1, "ед.")]
        public float hp3 = 60f;

        [Param("Время стройки", "", 1, 240, 0.5f, "с")]
        public float buildTime = 20f;

        /// <summary>
        /// A factor, so 1 makes a higher level no slower; at 1.5, one level up turns 20 s into 30
        /// s.
        /// </summary>
        [Param("Замедление за уровень", "", 1, 3, 0.1f, "×")]
        public float buildGrowth = 1.5f;

        [Param("Время починки", "", 1, 120, 1, "с")]
        public float repairTime = 10f;

        [Param("Лампа ремонта: тишина", "", 0, 30, 0.5f, "с")]
        public float repairLampQuiet = 3f;

        [Group("Забор базы")]
        [Param("Забор: такт звена", "", 0.1f, 1.5f, 0.02f, "с")]
        public float fenceStep = 0.4f;
    }
}
