/*
 * Collects the titan's numbers: durability and repair, hauling its wreck, stomping, boarding,
 * autopilot, boost, weapons, and its rise from the shaft. The values are defaults with panel
 * attributes, and no logic runs here. Many only make sense combined, such as rope stiffness with
 * friction or boost time with recharge. Distances are in pixels and times in seconds, while
 * multipliers and shares are relative to some other speed.
 */
namespace Tarnwel;

public partial class GameConfig
{
    /// <summary>The titan, the giant war machine that a pilot boards.</summary>
    [Serializable]
    public class TitanCfg
    {
        [Group("Прочность")]
        [Param("Запас прочности", "", 1, 500, 1)]
        public float hp = 100f;

        /// <summary>
        /// Points per second: at 0.5, restoring all 100 points takes 200 s. TreeCfg has a field of
        /// the same name measured in pixels per second.
        /// </summary>
        [Param("Ремонт у базы", "", 0, 10, 0.1f, "в с")]
        public float mendRate = 0.5f;

        [Param("Ремонт: ремонтники поодаль", "", 0, 100, 1, "пикс")]
        public float mendSpread = 22f;

        [Param("Ремонт: разброс мест", "", 0, 50, 1, "пикс")]
        public float mendJitter = 8f;

        [Param("Ремонт: дальность луча", "", 0, 200, 1, "пикс")]
        public float mendReach = 60f;

        [Group("Взрыв")]
        [Param("Взрыв: радиус", "", 0, 2000, 10, "пикс")]
        public float blastRadius = 600f;

        [Group("Волок")]
        [Param("Волок: цена", "", 1, 20, 1, "г")]
        public float haulPrice = 2f;

        /// <summary>
        /// A share of the builder's pace, not a speed: 0.45 turns 48 px/s into 21.6.
        /// </summary>
        [Param("Волок: ход строителя", "", 0.05f, 1, 0.05f)]
        public float haulSpeed = 0.45f;

        [Param("Волок: длина троса", "", 4, 80, 1, "пикс")]
        public float haulRope = 22f;

        /// <summary>
        /// Pull per pixel of stretch, which links it to the friction values. At 40, the rope must
        /// stretch 3 px to overcome haulStatic at 120, and 2 px to balance haulKinetic at 80.
        /// </summary>
        [Param("Волок: упругость троса", "", 1, 200, 1, "пикс/с² на пикс")]
        public float haulStiff = 40f;

        [Param("Волок: трение покоя", "", 0, 600, 5, "пикс/с²")]
        public float haulStatic = 120f;

        /// <summary>
        /// Keep this below haulStatic. The difference makes the wreck stick first and then slide;
        /// if sliding friction were higher, a wreck would stall as soon as it broke loose.
        /// </summary>
        [Param("Волок: трение скольжения", "", 0, 600, 5, "пикс/с²")]
        public float haulKinetic = 80f;

        [Param("Удар обломка о дно", "", 0, 10, 0.25f, "пикс")]
        public float wreckThud = 3.5f;

        [Param("Обломок долетает до дна за", "", 0.05f, 5, 0.05f, "с")]
        public float wreckFallTime = 0.8f;

        [Param("Ремонт в шахте", "", 5, 600, 5, "с")]
        public float repairTime = 40f;

        /// <summary>
        /// Shake from an ordinary step. The attacking stomp has its own stompHitShake and fade
        /// time, so the two can be tuned apart.
        /// </summary>
        [Group("Топот")]
        [Param("Толчок от шага", "", 0, 8, 0.25f, "пикс")]
        public float stompShake = 1.5f;

        [Param("Сколько гаснет толчок", "", 0.05f, 1, 0.05f, "с")]
        public float stompTime = 0.3f;

        [Group("Топот по тварям")]
        [Param("Топот: урон", "", 0, 50, 0.5f)]
        public float stompDamage = 10f;

        [Param("Топот: достаёт", "", 10, 200, 1, "пикс")]
        public float stompReach = 70f;

        /// <summary>
        /// Lift of 1.15 s plus a pause of 0.5 s makes a cycle of at least 1.65 s, so 10 damage per
        /// stomp is at most about 6 per second against one target.
        /// </summary>
        [Param("Топот: нога поднимается за", "", 0.2f, 3, 0.05f, "с")]
        public float stompLift = 1.15f;

        [Param("Топот: передышка", "", 0, 3, 0.05f, "с")]
        public float stompPause = 0.5f;

        [Param("Топот: тряска", "", 0, 30, 0.5f, "пикс")]
        public float stompHitShake = 10f;

        [Param("Топот: тряска гаснет за", "", 0.05f, 2, 0.05f, "с")]
        public float stompHitShakeTime = 0.7f;

        [Group("Шаг по пиявкам")]
        [Param("Шаг давит пиявок: достаёт", "", 0, 200, 1, "пикс")]
        public float leechStepReach = 60f;

        /// <summary>
        /// Distance in front of the titan; with 56 px behind it, the zone is 132 px long and leans
        /// forward.
        /// </summary>
        [Group("Пересадка")]
        [Param("Зона пересадки: впереди", "", 0, 300, 1, "пикс")]
        public float swapFront = 76f;

        [Param("Зона пересадки: за спиной", "", 0, 300, 1, "пикс")]
        public float swapBack = 56f;

        [Group("Автопилот шагохода")]
        [Param("Шагоход: отстаёт на", "", 0, 600, 5, "пикс")]
        public float walkerFollowGap = 140f;

        [Param("Шагоход: навстречу космонавту", "", 0, 300, 5, "пикс")]
        public float walkerMeetGap = 50f;

        [Param("Шагоход: от стены", "", 0, 200, 1, "пикс")]
        public float walkerWallGap = 100f;

        [Param("Шагоход: разгон", "", 0.1f, 4, 0.05f, "с")]
        public float walkerRamp = 2f;

        [Group("Буст")]
        [Param("Буст: быстрее в", "", 1, 2, 0.05f, "×")]
        public float boostK = 1.5f;

        /// <summary>
        /// Five seconds at 1.5 times speed followed by five of recharge average 1.25 times normal
        /// speed.
        /// </summary>
        [Param("Буст: запас", "", 1, 30, 0.5f, "с")]
        public float boostTime = 5f;

        [Param("Буст: перезарядка", "", 1, 60, 0.5f, "с")]
        public float boostRecharge = 5f;

        [Group("Ракетница")]
        [Param("Ракетница ближе не бьёт", "", 0, 400, 10, "пикс")]
        public float mortarMin = 100f;

        [Param("Урон ракеты", "", 0, 60, 0.5f, "ед")]
        public float rocketDamage = 8f;

        /// <summary>
        /// Zero is allowed and leaves the burst no radius, so code that scales damage by distance
        /// over radius must avoid dividing by it.
        /// </summary>
        [Param("Радиус разрыва", "", 0, 80, 1, "пикс")]
        public float rocketRadius = 22f;

        [Group("Пушка")]
        [Param("Урон пушки", "", 0, 500, 5)]
        public float cannonDamage = 40f;

        [Group("Автозалп")]
        [Param("Автозалп", "", "Выкл", "Вкл")]
        public float autoSalvo = 1f;

        [Param("Дальность автозалпа", "", 150, 1500, 10, "пикс")]
        public float autoRange = 330f;

        [Param("Перезарядка автозалпа", "", 0, 20, 0.5f, "с")]
        public float autoReload = 3f;

        [Group("Шахта")]
        [Param("Время подъёма", "", 1, 30, 0.5f, "с")]
        public float hatchRise = 20f;

        [Param("Разгон подъёма", "", 1, 5, 0.1f)]
        public float hatchAccel = 2f;

        /// <summary>
        /// An interval: 0.3 s over the 20 s rise gives about 66 tremors. Lengthening hatchRise adds
        /// more of them.
        /// </summary>
        [Param("Толчки подъёма: каждые", "", 0.05f, 3, 0.05f, "с")]
        public float hatchTremorEvery = 0.3f;

        [Param("Толчки подъёма: сила", "", 0, 6, 0.1f, "пикс")]
        public float hatchTremor = 1.7f;

        /// <summary>
        /// A time multiplier, where smaller is slower. At 0.4, 8 real seconds advance scaled game
        /// time by 3.2 s.
        /// </summary>
        [Group("Шахта: Титан ждёт пилота")]
        [Param("Шахта: замедление", "", 0.1f, 1, 0.05f, "×")]
        public float shaftSlow = 0.4f;

        [Param("Шахта: замедление за", "", 60, 800, 5, "пикс")]
        public float shaftSlowReach = 260f;

        [Param("Шахта: вход в замедление", "", 0.1f, 5, 0.1f, "с")]
        public float shaftSlowIn = 0.4f;

        /// <summary>
        /// Caps the slowdown, so a pilot who stays away cannot hold the game in slow motion.
        /// </summary>
        [Param("Шахта: замедление не дольше", "", 1, 60, 0.5f, "с")]
        public float shaftSlowHold = 8f;

        [Param("Шахта: выход из замедления", "", 0.1f, 5, 0.1f, "с")]
        public float shaftSlowOut = 0.8f;
    }
}
