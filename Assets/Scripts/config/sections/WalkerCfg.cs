namespace Tarnwel;

public partial class GameConfig
{
    /// <summary>How a kind of walker travels: numbers common to all kinds, and this kind's percentages of them.</summary>
    [Serializable]
    public class WalkerCfg
    {
        [Group("Ровный ход"), Shared]
        [Param("Крейсерская скорость", "Общая крейсерская скорость без буста. На крейсерской инерции нет.", 30, 400, 5, "пикс/с")]
        public float cruiseSpeed = 100f;

        [Param("Набор крейсерской",
            "За сколько секунд шагоход набирает крейсерскую с места и встаёт, " +
            "когда ход отпущен. Разворот на крейсерской вдвое дольше.",
            0.02f, 1, 0.01f, "с")]
        public float cruiseGrip = 0.08f;

        [Group("Инерция"), Shared]
        [Param("Тяга против хода",
            "С каким ускорением шагоход тянет против хода, пока его несёт " +
            "инерция буста. Меньше — дальше проносит на развороте.",
            30, 1200, 10, "пикс/с²")]
        public float turnAccel = 195f;

        [Param("Накат", "Как быстро гаснет лишняя скорость после буста. Меньше — дольше накат.", 15, 1200, 10, "пикс/с²")]
        public float coast = 165f;

        [Group("Пересадка"), Shared]
        [Param("Пересадка: между шагоходами",
            "Сколько места между двумя шагоходами, которые встали лицом к лицу для пересадки: столько космонавт бежит пешком.",
            0, 80, 1, "пикс")]
        public float swapGap = 15f;

        [Group("Ровный ход")]
        [Param("Крейсерская скорость", "Крейсерская скорость этого вида в процентах от общей.", 20, 300, 5, "%")]
        public float cruisePct = 100f;

        [Param("Набор крейсерской",
            "За сколько этот вид набирает крейсерскую, в процентах от общего времени. Меньше — резче.",
            20, 300, 5, "%")]
        public float gripPct = 100f;

        [Group("Инерция")]
        [Param("Тяга против хода",
            "Тяга против хода у этого вида в процентах от общей. Больше — меньше проносит на развороте.",
            20, 300, 5, "%")]
        public float turnPct = 100f;

        [Param("Накат",
            "Как быстро этот вид теряет лишнюю скорость, в процентах от общего. Больше — короче накат.",
            20, 300, 5, "%")]
        public float coastPct = 100f;

        const float PERCENT = 0.01f;

        /// <summary>Lowest cruising speed, in pixels per second: with a 0 in the file, nobody could walk.</summary>
        const float LEAST_CRUISE = 5;

        /// <summary>Cruising speed in pixels per second.</summary>
        public float Cruise => Math.Max(LEAST_CRUISE, cruiseSpeed * cruisePct * PERCENT);

        /// <summary>Seconds from a standstill to cruising speed, and back.</summary>
        public float Grip => Math.Max(0.02f, cruiseGrip * gripPct * PERCENT);

        /// <summary>
        /// Pixels per second squared by which a walker above its cruising speed slows down while it is steered the other way.
        /// </summary>
        public float Turn => turnAccel * turnPct * PERCENT;

        /// <summary>Like <see cref="Turn"/>, but while it isn't steered the other way.</summary>
        public float Coast => coast * coastPct * PERCENT;
    }
}
