/*
 * Keeps the balance numbers of two bosses, each on its own settings tab: the eye, mostly under
 * names with rift, and the slime, under names with salt. The class is plain data, with float
 * fields, defaults and attributes that describe the rows. Some attributes refer to other fields,
 * sections or groups by strings, which the compiler does not check, so a renamed field or heading
 * has to be changed in those strings too. Units differ between fields that look alike, so read the
 * last argument of Param before copying a number.
 */
namespace Tarnwel;

public partial class GameConfig
{
    /// <summary>The bosses: the eye of the main rift and the slime of the desert.</summary>
    [Serializable]
    public class BossCfg
    {
        [Tab("Босс-Глаз")]
        [Group("Босс — Глаз")]
        [Param("Босс — Глаз: пиявки с", "", 0, 400, 5, "пикс")]
        public float riftWatch = 100f;

        /// <summary>
        /// The range goes below zero, so this distance may be negative, and code that uses it must
        /// not take it for a length. By default the hand strikes from 12 pixels, well inside the
        /// 100 of riftWatch.
        /// </summary>
        [Param("Босс — Глаз: бьёт рукой с", "", -20, 200, 1, "пикс")]
        public float riftStrike = 12f;

        [Param("Босс — Глаз: тряска в эпицентре", "", 0, 40, 0.5f, "пикс")]
        public float riftSlamShake = 16f;

        /// <summary>
        /// The distance at which the shake has died out, starting from riftSlamShake at the
        /// epicentre. It exceeds the 480 of riftSlamReach, so between 480 and 700 pixels the blow
        /// is felt in the picture but pushes nobody.
        /// </summary>
        [Param("Босс — Глаз: тряска гаснет к", "", 100, 2000, 10, "пикс")]
        public float riftSlamShakeFade = 700f;

        [Param("Босс — Глаз: подскок от удара", "", 0, 80, 1, "пикс")]
        public float riftSlamHop = 28f;

        /// <summary>
        /// Robots are thrown by a distance in pixels, while riftSlamKnock below gives the hero a
        /// speed in pixels per second. The two numbers can't be compared or swapped.
        /// </summary>
        [Param("Босс — Глаз: отлёт роботов", "", 0, 300, 5, "пикс")]
        public float riftSlamPush = 100f;

        [Param("Босс — Глаз: отброс героя", "", 0, 800, 10, "пикс/с")]
        public float riftSlamKnock = 220f;

        [Param("Босс — Глаз: докуда толчок", "", 100, 1000, 10, "пикс")]
        public float riftSlamReach = 480f;

        [Param("Босс — Глаз: здоровье", "", 0, 5000, 10)]
        public float riftHp = 990f;

        [Param("Босс — Глаз: заживает ночью", "", "Выкл", "Вкл")]
        public float riftNightHeal = 0f;

        /// <summary>
        /// Mirror names another section and a group in it, here the bosses' group under hardness.
        /// The slime's saltDefendK points to the same place, which puts both multipliers side by
        /// side.
        /// </summary>
        [Mirror("hardness", "Боссы"), Param("Босс — Глаз: множитель сложности", "", 0.5f, 5, 0.1f, "×")]
        public float bossDefendK = 1.1f;

        /// <summary>
        /// Measured in the same grams as the hero's tank: with the default tank of 6, six thefts of
        /// 1 empty it.
        /// </summary>
        [Param("Босс — Глаз: кража энергии", "", 0, 6, 0.5f, "г")]
        public float riftTheft = 1f;

        [Param("Босс — Глаз: урон Титану", "", 0, 60, 1)]
        public float riftTitanDamage = 8f;

        /// <summary>
        /// The first string names the field to follow, the second the flag that says whether to
        /// follow it. Both must match the field names exactly.
        /// </summary>
        [Link("riftTitanDamage", "riftRobotLinked"), Param("Босс — Глаз: урон роботу", "", 0, 60, 1)]
        public float riftRobotDamage = 8f;

        // Keeps the damage to a robot equal to that to the titan; without a row.
        public float riftRobotLinked = 1f;

        [Param("Босс — Глаз: отскок Титана", "", 0, 600, 10, "пикс")]
        public float riftTitanKnock = 60f;

        [Param("Босс — Глаз: отлёт обломков", "", 0, 300, 5, "пикс")]
        public float riftWreckToss = 70f;

        /// <summary>
        /// Height and gravity together set the flight. Reaching 40 pixels against 900 px/s² takes a
        /// start of √(2 × 900 × 40) ≈ 268 px/s and about 0.6 s up and down. Raising riftWreckFall
        /// shortens the flight but not the height.
        /// </summary>
        [Param("Босс — Глаз: подброс обломков", "", 0, 150, 1, "пикс")]
        public float riftWreckHop = 40f;

        [Param("Босс — Глаз: тяжесть обломков", "", 100, 4000, 50, "пикс/с²")]
        public float riftWreckFall = 900f;

        [Param("Босс — Глаз: герой будто стрелял", "", "Нет", "Да")]
        public float riftHeroFoe = 0f;

        [Param("Босс — Глаз: плевок раз в (секунд)", "", 1, 30, 0.5f, "с")]
        public float riftSpitEvery = 2f;

        [Param("Босс — Глаз: скорость плевка", "", 100, 1000, 10, "пикс/с")]
        public float riftSpitSpeed = 380f;

        [Param("Босс — Глаз: дуга плевка", "", 0, 0.5f, 0.01f)]
        public float riftSpitArc = 0.12f;

        /// <summary>
        /// With a spit every 2 seconds and puddles that last 8, about four can lie at once if each
        /// spit leaves one. Changing either number changes how much ground is covered.
        /// </summary>
        [Param("Босс — Глаз: лужа держится", "", 0, 60, 1, "с")]
        public float riftPuddleLife = 8f;

        [Param("Босс-Глаз: сторона", "", "Справа", "Случайно")]
        public float riftSideRandom = 1f;

        /// <summary>
        /// This field and the next two are labelled for the bosses in general, though they stand on
        /// the eye's tab. A change made for the eye can reach the slime as well.
        /// </summary>
        [Mirror("rifts", "Пещера под атакой"), Param("Боссы: зона выпуска защитников", "", 50, 4000, 10, "пикс")]
        public float bossSiegeHold = 700f;

        [Mirror("rifts", "Пещера под атакой"), Param("Боссы: бой после попадания", "", 1, 30, 1, "с")]
        public float bossSiegeAfterHit = 8f;

        [Mirror("rifts", "Пещера под атакой"), Param("Боссы: затишье днём", "", 0, 60, 1, "с")]
        public float bossCalmDay = 10f;

        [Group("Босс — Глаз: кислотный щит")]
        [Param("Кислотный щит", "", "Нет", "Да")]
        public float riftShield = 1f;

        /// <summary>
        /// 0 gives the shield an acid colour of its own, 1 the colour of the boss.
        /// </summary>
        [Param("Щит: цвет", "", "Кислотный", "Как босс")]
        public float riftShieldColor = 1f;

        [Param("Щит: размах разводов", "", 8, 160, 1, "пикс")]
        public float riftShieldReach = 58f;

        [Param("Щит: вглубь купола", "", 4, 60, 1, "пикс")]
        public float riftShieldFace = 34f;

        [Param("Щит: гаснет за", "", 0.3f, 4, 0.05f, "с")]
        public float riftShieldLife = 1.15f;

        [Tab("Пустынная жижа")]
        [Group("Жижа — когти")]
        [Param("Жижа: урон когтя", "", 0, 20, 0.5f, "ед.")]
        public float saltClawDamage = 3f;

        [Param("Жижа: кража энергии", "", 0, 6, 0.05f, "г")]
        public float saltClawTheft = 1f;

        [Param("Жижа: жизнь когтя", "", 1, 200, 1, "ед.")]
        public float saltClawHp = 20f;

        /// <summary>
        /// The claw's life is split into phases with a time for each: warning, standing, sinking,
        /// rest, drawing back and coiling. Lengthening one phase leaves the others as they are but
        /// slows the whole round.
        /// </summary>
        [Param("Жижа: коготь стоит", "", 0.5f, 15, 0.1f, "с")]
        public float saltClawStand = 2f;

        [Param("Жижа: коготь уползает", "", 0.5f, 10, 0.1f, "с")]
        public float saltClawSink = 1.5f;

        [Param("Жижа: щупальце ползёт", "", 5, 200, 1, "пикс/с")]
        public float saltClawCrawl = 80f;

        [Param("Жижа: вот-вот выскочит", "", 0, 3, 0.05f, "с")]
        public float saltClawWarn = 0.4f;

        /// <summary>
        /// How far from the rock a claw can get. At the crawl of 80 px/s the full 220 pixels take
        /// 2.75 s, so a larger reach also means a longer approach. saltClawHit is the much smaller
        /// distance, 16 pixels, within which it strikes.
        /// </summary>
        [Param("Жижа: достаёт от скалы", "", 20, 600, 5, "пикс")]
        public float saltClawReach = 220f;

        [Param("Жижа: бьёт в пределах", "", 2, 60, 1, "пикс")]
        public float saltClawHit = 16f;

        [Param("Жижа: передышка", "", 0, 10, 0.1f, "с")]
        public float saltClawRest = 0.75f;

        [Param("Жижа: щупальце отходит", "", 0.3f, 6, 0.1f, "с")]
        public float saltClawBack = 0.9f;

        [Param("Жижа: щупальце качнётся", "", 0.2f, 5, 0.1f, "с")]
        public float saltClawCoil = 0.5f;

        [Group("Жижа — удар когтя: отброс и тряска")]
        [Param("Жижа: подброс шагохода", "", 0, 80, 1, "пикс")]
        public float saltClawWalkerHop = 18f;

        /// <summary>
        /// A speed for the walker, but a distance in pixels for the titan and the robot below. The
        /// 160 here is therefore not five times the titan's 33.
        /// </summary>
        [Param("Жижа: отброс шагохода", "", 0, 600, 5, "пикс/с")]
        public float saltClawWalkerKnock = 160f;

        [Param("Жижа: подброс Титана", "", 0, 40, 0.5f, "пикс")]
        public float saltClawTitanHop = 18f;

        [Param("Жижа: отброс Титана", "", 0, 120, 1, "пикс")]
        public float saltClawTitanKnock = 33f;

        [Param("Жижа: подброс робота", "", 0, 60, 1, "пикс")]
        public float saltClawRobotHop = 14f;

        [Param("Жижа: отброс робота", "", 0, 120, 1, "пикс")]
        public float saltClawRobotKnock = 22f;

        /// <summary>
        /// Pulls down what the claw tosses up. A hop of 18 pixels at 900 px/s² starts at √(2 × 900
        /// × 18) = 180 px/s and lasts 0.4 s. The row starts at 200, which keeps zero away from
        /// anything that divides by it.
        /// </summary>
        [Param("Жижа: тяжесть подброса", "", 200, 3000, 10, "пикс/с²")]
        public float saltClawGravity = 900f;

        [Param("Жижа: тряска от когтя", "", 0, 20, 0.1f, "пикс")]
        public float saltClawShake = 14.3f;

        [Param("Жижа: тряска от когтя, срок", "", 0.05f, 2, 0.05f, "с")]
        public float saltClawShakeTime = 0.45f;

        [Param("Жижа: тряска от обрубка", "", 0, 20, 0.1f, "пикс")]
        public float saltClawStumpShake = 7.5f;

        [Param("Жижа: тряска от обрубка, срок", "", 0.05f, 2, 0.05f, "с")]
        public float saltClawStumpShakeTime = 0.35f;

        [Group("Жижа — жизнь")]
        [Param("Жижа: жизнь", "", 0, 5000, 10, "ед.")]
        public float saltHp = 990f;

        [Group("Жижа — защитники")]
        [Mirror("hardness", "Боссы"), Param("Жижа: множитель сложности", "", 0.5f, 5, 0.1f, "×")]
        public float saltDefendK = 1.1f;

        [Group("Жижа — соляной туман")]
        [Param("Жижа: туман — перезарядка", "", 1, 120, 0.5f, "с")]
        public float saltFogCooldown = 13.5f;

        [Param("Жижа: туман держится", "", 1, 20, 0.5f, "с")]
        public float saltFogLife = 8f;

        [Param("Жижа: туман поднимается", "", 0, 800, 10, "пикс")]
        public float saltFogUp = 300f;

        /// <summary>
        /// Rising 300 pixels in 5 s makes 60 px/s on average. The fog lasts 8 s by saltFogLife, so
        /// a rise longer than that would leave it no time at full height.
        /// </summary>
        [Param("Жижа: туман встаёт за", "", 0.2f, 20, 0.1f, "с")]
        public float saltFogRise = 5f;

        [Param("Жижа: туман сбивает ракеты", "", 0, 20, 0.5f)]
        public float saltFogBlow = 4f;

        /// <summary>
        /// The wait comes before the regrowth: 0.6 s and then 2 s, so a broken crust is whole again
        /// after about 2.6 s.
        /// </summary>
        [Group("Жижа — корка")]
        [Param("Жижа: корка ждёт", "", 0, 10, 0.05f, "с")]
        public float saltCrustDelay = 0.6f;

        [Param("Жижа: корка отрастает", "", 0.2f, 20, 0.1f, "с")]
        public float saltCrustRegrow = 2f;

        [Group("Жижа — выход: землетрясение и волна")]
        [Param("Жижа: землетрясение", "", 0, 8, 0.1f, "с")]
        public float saltQuakeTime = 8f;

        [Param("Жижа: землетрясение, сила", "", 0, 20, 0.1f, "пикс")]
        public float saltQuakeShake = 3.5f;

        [Param("Жижа: удар выхода", "", 0, 30, 0.1f, "пикс")]
        public float saltQuakeHit = 15f;

        [Param("Жижа: удар выхода, срок", "", 0.05f, 3, 0.05f, "с")]
        public float saltQuakeHitTime = 3f;

        /// <summary>
        /// At 380 px/s the wave needs about 0.95 s to run its 360 pixels. The kicks below are
        /// weaker than those of the claw, for instance a walker's hop of 6 pixels against 18, and
        /// keep the same split of units.
        /// </summary>
        [Param("Жижа: волна достаёт", "", 0, 1200, 10, "пикс")]
        public float saltWaveReach = 360f;

        [Param("Жижа: волна бежит", "", 20, 1500, 10, "пикс/с")]
        public float saltWaveSpeed = 380f;

        [Param("Жижа: вал волны", "", 0, 80, 1, "пикс")]
        public float saltWaveRidge = 30f;

        [Param("Жижа: волна — подброс шагохода", "", 0, 60, 0.5f, "пикс")]
        public float saltWaveWalkerHop = 6f;

        [Param("Жижа: волна — отброс шагохода", "", 0, 600, 5, "пикс/с")]
        public float saltWaveWalkerKnock = 90f;

        [Param("Жижа: волна — подброс Титана", "", 0, 30, 0.5f, "пикс")]
        public float saltWaveTitanHop = 2.5f;

        [Param("Жижа: волна — отброс Титана", "", 0, 120, 1, "пикс")]
        public float saltWaveTitanKnock = 8f;

        [Param("Жижа: волна — подброс робота", "", 0, 40, 0.5f, "пикс")]
        public float saltWaveRobotHop = 5f;

        [Param("Жижа: волна — отброс робота", "", 0, 120, 1, "пикс")]
        public float saltWaveRobotKnock = 12f;
    }
}
