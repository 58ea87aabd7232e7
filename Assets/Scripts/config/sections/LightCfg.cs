/*
 * Stores the numbers for the game's lighting: the glow of the ground at night, the hero's
 * headlight and halo, lamps and machines, darkness inside places, and haze over backdrops. Several
 * lights have a strength and a separate daytime share, so day and night can be tuned apart.
 * Strengths may go above 1, while values marked as shares stay between 0 and 1. Distances are in
 * pixels, angles in degrees and times in seconds.
 */
namespace Tarnwel;

public partial class GameConfig
{
    /// <summary>Light and haze: headlight, lamps, daylight, darkness inside places, and pale backdrops.</summary>
    [Serializable]
    public class LightCfg
    {
        [Group("Ночь")]
        [Param("Кровавая ночь: набег красного", "", 0, 60, 0.5f, "с")]
        public float bloodFade = 10f;

        [Param("Земля ночью: подсветка", "", 0, 10, 0.05f)]
        public float groundGlow = 3f;

        [Param("Земля ночью: ближний хребет", "", 0, 10, 0.05f)]
        public float groundGlowFore = 2.5f;

        [Param("Земля ночью: глубина", "", 20, 600, 10, "пикс")]
        public float groundGlowDepth = 180f;

        [Param("Земля ночью: пятна", "", 0, 1, 0.05f)]
        public float groundGlowPatch = 0.5f;

        [Group("Свет героя")]
        [Param("Фара: сила", "", 0, 4, 0.05f)]
        public float beamPower = 1.3f;

        [Param("Фара: дальность", "", 40, 800, 5, "пикс")]
        public float beamRange = 380f;

        [Param("Фара: ширина луча", "", 10, 160, 1, "°")]
        public float beamWidth = 60f;

        [Param("Фара: мягкость края", "", 0, 1, 0.05f)]
        public float beamSoft = 0.6f;

        [Param("Фара: спад", "", 0, 1, 0.05f)]
        public float beamFade = 0.6f;

        /// <summary>
        /// Positive degrees tilt the beam down, and negative ones, to -20, tilt it up.
        /// </summary>
        [Param("Фара: наклон вниз", "", -20, 40, 1, "°")]
        public float beamTilt = 3f;

        [Param("Фара: высота", "", 0, 1, 0.05f, "доля")]
        public float beamHeight = 0.61f;

        /// <summary>
        /// Moving the beam's origin back makes it already have some width where it passes the hero;
        /// at 0 it starts from a point there.
        /// </summary>
        [Param("Фара: исток позади", "", 0, 80, 1, "пикс")]
        public float beamBack = 14f;

        [Param("Свечение героя: сила", "", 0, 2, 0.05f)]
        public float haloPower = 0.6f;

        [Param("Свечение героя: радиус", "", 20, 200, 5, "пикс")]
        public float haloRadius = 75f;

        /// <summary>
        /// The core lies inside the halo, yet its range reaches 60 while haloRadius can go down to
        /// 20. Keep it below the radius.
        /// </summary>
        [Param("Свечение героя: ядро", "", 0, 60, 1, "пикс")]
        public float haloCore = 12f;

        /// <summary>
        /// At 0 the hero's own light is gone by day, at 1 it is as strong as at night.
        /// </summary>
        [Param("Свет героя днём", "", 0, 1, 0.05f, "доля")]
        public float heroDay = 0f;

        /// <summary>
        /// Taken as a share of the night strength: with lampPower at 1, lamps keep 0.12 of their
        /// light by day.
        /// </summary>
        [Group("Огни")]
        [Param("Огни днём", "", 0, 1, 0.01f, "доля")]
        public float lampDay = 0.12f;

        [Param("Огни: сила", "", 0, 4, 0.05f)]
        public float lampPower = 1f;

        [Param("Свет построек: сила", "", 0, 4, 0.05f)]
        public float floodPower = 1f;

        [Param("Свет роботов: сила", "", 0, 4, 0.05f)]
        public float robotLight = 1f;

        [Param("Свет жучка: сила", "", 0, 4, 0.05f)]
        public float beaconLight = 0.7f;

        [Param("Свет жучка: досвет", "", 10, 120, 1, "пикс")]
        public float beaconReach = 45f;

        [Param("Свет воеводы: сила", "", 0, 2, 0.01f)]
        public float warlordGlow = 0.9f;

        /// <summary>
        /// Much higher than lampDay, so the warlord still stands out by day: 0.8 of a strength of
        /// 0.9 is 0.72.
        /// </summary>
        [Param("Свет воеводы днём", "", 0, 1, 0.01f, "доля")]
        public float warlordGlowDay = 0.8f;

        [Param("Свет воеводы: радиус", "", 10, 160, 1, "пикс")]
        public float warlordGlowRadius = 48f;

        [Param("Свет построек: мягкость края", "", 0, 1, 0.05f)]
        public float floodSoft = 0.9f;

        [Param("Огни: свечение рисунка", "", 0, 1, 0.05f, "доля")]
        public float lampPixels = 1f;

        [Group("Дневной объём")]
        [Param("Небесный свет", "", 0, 0.6f, 0.01f, "доля")]
        public float skyShare = 0.2f;

        [Param("Небесный свет: высота", "", 8, 200, 2, "пикс")]
        public float skyHeight = 56f;

        [Group("Марево")]
        [Param("Подушка: марево", "", 0, 4, 0.1f, "пикс")]
        public float hoverHaze = 1.2f;

        [Group("Свет суток и дымка")]
        [Param("Плотность дымки", "", 0, 0.8f, 0.02f)]
        public float haze = 0.28f;

        [Group("Секретки")]
        [Param("Секретки: темнота мира", "", 0, 1, 0.01f)]
        public float secretDark = 0.9f;

        [Param("Секретки: дверной проём", "", 0, 1, 0.01f)]
        public float secretDoor = 0.6f;

        /// <summary>
        /// Replaces secretDoor while the doorway is active. The default rise from 0.6 to 0.8 is
        /// what marks the change, so equal values would hide it.
        /// </summary>
        [Param("Секретки: дверной проём активен", "", 0, 1, 0.01f)]
        public float secretDoorNear = 0.8f;

        [Param("Секретки: окантовка", "", 0, 6, 1)]
        public float secretRim = 1f;

        /// <summary>
        /// The three places have separate strengths: the forest is darkest at 0.95, the wreck next
        /// at 0.9, and houses only 0.35. The limit and the entry distance below have no place of
        /// their own in their labels.
        /// </summary>
        [Group("Темнота внутри")]
        [Param("Темнота в лесу", "", 0, 1, 0.05f)]
        public float forestGloom = 0.95f;

        [Param("Темнота в остове", "", 0, 1, 0.05f)]
        public float derelictGloom = 0.9f;

        [Param("Темнота у домов", "", 0, 1, 0.05f)]
        public float backdropGloom = 0.35f;

        [Param("Темнота: предел", "", 0.05f, 1, 0.05f)]
        public float gloomFloor = 0.4f;

        /// <summary>
        /// Darkness comes in over this distance rather than at once, so a short place may end
        /// before it is full.
        /// </summary>
        [Param("Темнота: вход", "", 10, 800, 10, "пикс")]
        public float gloomRamp = 360f;

        [Group("Свет суток")]
        [Param("Свет на грунте", "", 0, 1, 0.05f)]
        public float groundLight = 0.7f;

        /// <summary>
        /// Counted back from the end of the night: at 20, dawn begins 20 s before it.
        /// </summary>
        [Param("Рассвет до конца ночи", "", 0, 30, 0.5f, "с")]
        public float dawnLead = 20f;

        /// <summary>
        /// A whole number brings the moon back to where it began the night; a quarter step such as
        /// 1.25 ends it elsewhere on the circle.
        /// </summary>
        [Param("Оборотов луны за ночь", "", 0.25f, 8, 0.25f, "круг")]
        public float moonTurns = 1f;

        [Group("Фоны первого уровня")]
        [Param("Фоны: яркость", "", 0.3f, 1, 0.02f)]
        public float backdropBright = 0.9f;

        /// <summary>
        /// The range 0 to 1 with a step of 1 makes this an on/off switch, though it has no named
        /// choices.
        /// </summary>
        [Param("Фоны: мерило роста", "", 0, 1, 1)]
        public float peopleTrial = 0f;

        [Group("Бледность фонов")]
        [Param("Бледность штучных фонов", "", 0, 1, 0.05f)]
        public float propPallor = 0.25f;

        [Param("Бледность крупных фонов", "", 0, 1, 0.05f)]
        public float bigPallor = 0.08f;

        [Group("Задники")]
        [Param("Задники: параллакс", "", 0.1f, 1, 0.05f, "×")]
        public float sceneryParallax = 0.6f;

        [Param("Задники: в дымке", "", 0, 1, 0.05f)]
        public float farPallor = 0.55f;

        [Group("Ночная дымка задников")]
        [Param("Ночная дымка: сила", "", 0, 1, 0.05f)]
        public float nightHazePower = 0.8f;

        /// <summary>
        /// A multiplier, not a share: 0.5 halves the lightness, 1 keeps it, 2 doubles it.
        /// </summary>
        [Param("Ночная дымка: светлота", "", 0.1f, 2, 0.05f, "×")]
        public float nightHazeLight = 0.5f;

        [Param("Ночная дымка: контраст", "", 0, 1, 0.05f)]
        public float nightHazeContrast = 0.35f;

        [Param("Ночная дымка: свои цвета", "", 0, 1, 0.05f)]
        public float nightHazeColor = 0.2f;

        [Param("Ночная дымка: синева", "", 0, 1, 0.05f)]
        public float nightHazeBlue = 0.6f;
    }
}
