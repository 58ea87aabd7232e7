namespace Tarnwel;

public partial class GameConfig
{
    /// <summary>How a kind of walker travels: numbers common to all kinds, and this kind's percentages of them.</summary>
    [Serializable]
    public class WalkerCfg
    {
        [Group("Ровный ход"), Shared]
        [Param("Крейсерская скорость", "", 30, 400, 5, "пикс/с")]
        public float cruiseSpeed = 100f;

        [Param("Набор крейсерской", "", 0.02f, 1, 0.01f, "с")]
        public float cruiseGrip = 0.08f;

        [Group("Инерция"), Shared]
        [Param("Тяга против хода", "", 30, 1200, 10, "пикс/с²")]
        public float turnAccel = 195f;

        [Param("Накат", "", 15, 1200, 10, "пикс/с²")]
        public float coast = 165f;

        [Group("Пересадка"), Shared]
        [Param("Пересадка: между шагоходами", "", 0, 80, 1, "пикс")]
        public float swapGap = 15f;

        [Group("Ровный ход")]
        [Param("Крейсерская скорость", "", 20, 300, 5, "%")]
        public float cruisePct = 100f;

        [Param("Набор крейсерской", "", 20, 300, 5, "%")]
        public float gripPct = 100f;

        [Group("Инерция")]
        [Param("Тяга против хода", "", 20, 300, 5, "%")]
        public float turnPct = 100f;

        [Param("Накат", "", 20, 300, 5, "%")]
        public float coastPct = 100f;
    }
}
