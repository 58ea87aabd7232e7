/*
 * Holds the tunable numbers of the night's creatures: life, entry into the nightly draw, damage,
 * theft, pauses, ranges and speeds, plus the bites of hostile scenery. The values are public
 * floats with defaults, and the attributes above them carry the label, the hint and the slider's
 * range and step. Unit ties a row to a creature, and the rows of one creature may lie far apart:
 * the leech has its life, draw, bites and speed in four places. Counts, biome masks and a packed
 * colour are floats too. SunProof and BiteNote read these fields and change nothing, so they need
 * no order of calls.
 */
namespace Tarnwel;

public partial class GameConfig
{
    /// <summary>The creatures of the night: who comes when, how strong, how fast, and what it does.</summary>
    [Serializable]
    public class EnemyCfg
    {
        // Hints of the rows that most creatures have.
        const string HP = "Сколько у неё жизней. То же число показывает конструктор юнитов.";
        /// <summary>
        /// Attribute arguments must be compile-time constants, so a shared hint has to stay const;
        /// a static readonly string would not compile here. Since nights are counted anew on each
        /// biome, a value of 3 means the third night there, not the third night of the game.
        /// </summary>
        const string FROM = "С какой ночи она выходит с толпой. На каждом биоме ночи считаются заново.";
        /// <summary>
        /// A weight means something only beside the other weights in the same draw. On the third
        /// night of a biome with mask 1 the leech (3), the boogie (2.5) and the frog (2) can come,
        /// 7.5 in all, so the leech takes 3 / 7.5 = 40% of the draws.
        /// </summary>
        const string WEIGHT = "Как часто она выпадает в жеребьёвке ночной толпы: вдвое больше — вдвое чаще. Ноль — никогда.";
        /// <summary>
        /// Zero has opposite meanings in neighbouring rows: here it lifts the limit, while a weight
        /// of zero shuts the creature out of the draw. To keep a creature away, set its weight to
        /// zero, not this.
        /// </summary>
        const string LIMIT = "Сколько их самое большее за ночь, с обеих сторон вместе. Ноль — без предела.";

        // Such a row is a mask with a bit for each biome; −1 stands for all of them.
        const string HOMES = "На каких биомах она живёт.";
        /// <summary>
        /// Damage is counted in strength and theft in grams of the hero's backpack. They are
        /// separate scales with separate rows, so raising one leaves the other as it was.
        /// </summary>
        const string DAMAGE = "Сколько прочности один удар отнимает у робота, Титана, стены или стекла колбы.";
        const string THEFT = "Сколько граммов один удар выбивает из рюкзака героя.";

        /// <summary>
        /// By far the largest life here: at burnDps = 1 fire alone needs 90 s to kill it, against
        /// 13 s for the sand whale. The grapple has no first night, weight, limit or homes row in
        /// this class.
        /// </summary>
        [Unit("Крючник"), Param("Жизни", HP, 0.1f, 200, 0.1f, "ед.")]
        public float grappleHp = 90f;

        [Unit("Пиявка"), Param("Жизни", HP, 0.1f, 200, 0.1f, "ед.")]
        public float leechHp = 1f;

        [Unit("Лягушка"), Param("Жизни", HP, 0.1f, 200, 0.1f, "ед.")]
        public float frogHp = 3f;

        [Unit("Буравчик"), Param("Жизни", HP, 0.1f, 200, 0.1f, "ед.")]
        public float gimletHp = 5f;

        /// <summary>
        /// This life belongs to the eye, so it can be lost only while the eye is out. How long that
        /// is depends on periscopeWatch and the other phases of its cycle.
        /// </summary>
        [Unit("Перископ"), Param("Жизни", "Сколько жизней у глаза. До тела под песком не достать.", 0.1f, 200, 0.1f, "ед.")]
        public float periscopeHp = 7f;

        [Unit("Навозник"), Param("Жизни", HP, 0.1f, 200, 0.1f, "ед.")]
        public float rollerHp = 2f;

        /// <summary>
        /// The number is for one vertebra, so the life of a piece grows with its length: ten
        /// vertebrae have 10 together, and a piece of four has 4. Raising this by 1 adds 10 to a
        /// whole chain.
        /// </summary>
        [Unit("Позвонец")]
        [Param("Жизни",
            "Сколько жизней у каждого позвонка; у кусков разорванной цепи — столько же на позвонок.",
            0.1f, 200, 0.1f, "ед.")]
        public float chainHp = 1f;

        /// <summary>
        /// Life of one flea, not of the flock. With sandFleaFlockMin and sandFleaFlockMax at 3 and
        /// 5, a flock has 1.5 to 2.5 life in all.
        /// </summary>
        [Unit("Песчаные блохи"), Param("Жизни", "Сколько жизней у одной блохи из стайки.", 0.1f, 200, 0.1f, "ед.")]
        public float sandFleaHp = 0.5f;

        [Unit("Песчаный скат"), Param("Жизни", HP, 0.1f, 200, 0.1f, "ед.")]
        public float saltwingHp = 1f;

        [Unit("Песчаный кит"), Param("Жизни", HP, 0.1f, 200, 0.1f, "ед.")]
        public float sandwhaleHp = 13f;

        /// <summary>
        /// A colour packed into a float, which is why the row has no range. A float holds whole
        /// numbers exactly up to 16,777,216, so any 24-bit colour survives; a fourth byte on top
        /// would lose its low bits. Opacity is therefore a row of its own, underAlpha.
        /// </summary>
        [Group("Подземье")]
        [Param("Тень: цвет", "Цвет силуэта всего, что под землёй; один на всех тварей.", color: true)]
        public float underDark = 0x1C0E12;

        /// <summary>
        /// A fraction from 0 to 1, apart from the colour in underDark. At the default of 1 the
        /// silhouette fully hides the ground behind it.
        /// </summary>
        [Param("Тень: непрозрачность", "Насколько этот силуэт непрозрачен поверх грунта.", 0, 1, 0.01f)]
        public float underAlpha = 1f;

        /// <summary>
        /// On a biome with mask 1 the leech is the one creature whose first night is 1. The frog
        /// joins on night 2 and the boogie on night 3.
        /// </summary>
        [Unit("Пиявка"), Param("Выходит с ночи", FROM, 1, 60, 1)]
        public float leechFrom = 1f;

        [Unit("Пиявка"), Param("Вес в жеребьёвке", WEIGHT, 0, 10, 0.1f)]
        public float leechWeight = 3f;

        [Unit("Пиявка"), Param("Не больше за ночь", LIMIT, 0, 20, 1, "шт")]
        public float leechMax = 0f;

        /// <summary>
        /// The mask is a sum of powers of two: 1 is the first biome's bit, 2 the second's, and 3
        /// would be both. The top of the range, 1023, is ten bits set. Zero has no bit set and so
        /// names no biome. A float holds all these numbers exactly.
        /// </summary>
        [Unit("Пиявка"), Homes, Param("Биомы", HOMES, -1, 1023, 1)]
        public float leechHomes = 1f;

        [Unit("Бабайка"), Param("Урон", DAMAGE, 0, 20, 0.5f, "ед.")]
        public float boogieDamage = 1f;

        [Unit("Бабайка"), Param("Кража энергии", THEFT, 0, 6, 0.5f, "г")]
        public float boogieTheft = 1f;

        [Unit("Бабайка"), Param("Выходит с ночи", FROM, 1, 60, 1)]
        public float boogieFrom = 3f;

        [Unit("Бабайка"), Param("Вес в жеребьёвке", WEIGHT, 0, 10, 0.1f)]
        public float boogieWeight = 2.5f;

        [Unit("Бабайка"), Param("Не больше за ночь", LIMIT, 0, 20, 1, "шт")]
        public float boogieMax = 0f;

        /// <summary>
        /// −1 has all bits set in two's complement, so it also covers biomes added later. 1023
        /// would cover just the lowest ten bits.
        /// </summary>
        [Unit("Бабайка"), Homes, Param("Биомы", HOMES, -1, 1023, 1)]
        public float boogieHomes = -1f;

        [Unit("Лягушка"), Param("Урон", DAMAGE, 0, 20, 0.5f, "ед.")]
        public float frogDamage = 1f;

        [Unit("Лягушка"), Param("Кража энергии", THEFT, 0, 6, 0.5f, "г")]
        public float frogTheft = 1f;

        [Unit("Лягушка"), Param("Выходит с ночи", FROM, 1, 60, 1)]
        public float frogFrom = 2f;

        [Unit("Лягушка"), Param("Вес в жеребьёвке", WEIGHT, 0, 10, 0.1f)]
        public float frogWeight = 2f;

        [Unit("Лягушка"), Param("Не больше за ночь", LIMIT, 0, 20, 1, "шт")]
        public float frogMax = 0f;

        [Unit("Лягушка"), Homes, Param("Биомы", HOMES, -1, 1023, 1)]
        public float frogHomes = 1f;

        [Unit("Песчаные блохи"), Param("Выходит с ночи", FROM, 1, 60, 1)]
        public float sandFleaFrom = 1f;

        [Unit("Песчаные блохи"), Param("Вес в жеребьёвке", WEIGHT, 0, 10, 0.1f)]
        public float sandFleaWeight = 2.6f;

        /// <summary>
        /// The row counts flocks rather than fleas, as the weight above draws a whole flock. The
        /// first night has a cap of its own in sandFleaFirst.
        /// </summary>
        [Unit("Песчаные блохи"), Param("Не больше за ночь", LIMIT, 0, 20, 1, "шт")]
        public float sandFleaMax = 0f;

        /// <summary>
        /// This cap is for one side, unlike the nightly limit, which counts both sides together.
        /// With 2 a side and up to 5 fleas in a flock, the first night brings at most 2 × 2 × 5 =
        /// 20 fleas. Zero drops this special cap and does not ban the flocks.
        /// </summary>
        [Unit("Песчаные блохи")]
        [Param("В первую ночь — с каждой стороны",
            "В первую ночь этого вида — не больше стольких стаек с каждой стороны. Ноль — как в любую другую.",
            0, 20, 1, "шт")]
        public float sandFleaFirst = 2f;

        [Unit("Песчаные блохи"), Homes, Param("Биомы", HOMES, -1, 1023, 1)]
        public float sandFleaHomes = 2f;

        [Unit("Буравчик"), Param("Выходит с ночи", FROM, 1, 60, 1)]
        public float gimletFrom = 6f;

        [Unit("Буравчик"), Param("Вес в жеребьёвке", WEIGHT, 0, 10, 0.1f)]
        public float gimletWeight = 2f;

        [Unit("Буравчик"), Param("Не больше за ночь", LIMIT, 0, 20, 1, "шт")]
        public float gimletMax = 0f;

        [Unit("Буравчик"), Homes, Param("Биомы", HOMES, -1, 1023, 1)]
        public float gimletHomes = 2f;

        [Unit("Перископ"), Param("Выходит с ночи", FROM, 1, 60, 1)]
        public float periscopeFrom = 5f;

        [Unit("Перископ"), Param("Вес в жеребьёвке", WEIGHT, 0, 10, 0.1f)]
        public float periscopeWeight = 0.7f;

        /// <summary>
        /// The limit covers both sides together, so at 1 just one side of the base can have a
        /// periscope in a given night.
        /// </summary>
        [Unit("Перископ"), Param("Не больше за ночь", LIMIT, 0, 20, 1, "шт")]
        public float periscopeMax = 1f;

        [Unit("Перископ"), Homes, Param("Биомы", HOMES, -1, 1023, 1)]
        public float periscopeHomes = 2f;

        [Unit("Навозник"), Param("Выходит с ночи", FROM, 1, 60, 1)]
        public float rollerFrom = 8f;

        [Unit("Навозник"), Param("Вес в жеребьёвке", WEIGHT, 0, 10, 0.1f)]
        public float rollerWeight = 1f;

        [Unit("Навозник"), Param("Не больше за ночь", LIMIT, 0, 20, 1, "шт")]
        public float rollerMax = 0f;

        [Unit("Навозник"), Homes, Param("Биомы", HOMES, -1, 1023, 1)]
        public float rollerHomes = 2f;

        [Unit("Позвонец"), Param("Выходит с ночи", FROM, 1, 60, 1)]
        public float chainFrom = 2f;

        [Unit("Позвонец"), Param("Вес в жеребьёвке", WEIGHT, 0, 10, 0.1f)]
        public float chainWeight = 1.5f;

        [Unit("Позвонец"), Param("Не больше за ночь", LIMIT, 0, 20, 1, "шт")]
        public float chainMax = 0f;

        [Unit("Позвонец"), Homes, Param("Биомы", HOMES, -1, 1023, 1)]
        public float chainHomes = 2f;

        [Unit("Песчаный скат"), Param("Выходит с ночи", FROM, 1, 60, 1)]
        public float saltwingFrom = 7f;

        [Unit("Песчаный скат"), Param("Вес в жеребьёвке", WEIGHT, 0, 10, 0.1f)]
        public float saltwingWeight = 2f;

        [Unit("Песчаный скат"), Param("Не больше за ночь", LIMIT, 0, 20, 1, "шт")]
        public float saltwingMax = 0f;

        [Unit("Песчаный скат"), Homes, Param("Биомы", HOMES, -1, 1023, 1)]
        public float saltwingHomes = 2f;

        [Unit("Песчаный кит"), Param("Выходит с ночи", FROM, 1, 60, 1)]
        public float sandwhaleFrom = 9f;

        /// <summary>
        /// On the ninth night of a biome with mask 2 the weights add up to 14.3, so the whale takes
        /// 0.5 / 14.3, about 3.5% of the draws. Adding a creature to that biome thins this share
        /// further.
        /// </summary>
        [Unit("Песчаный кит"), Param("Вес в жеребьёвке", WEIGHT, 0, 10, 0.1f)]
        public float sandwhaleWeight = 0.5f;

        [Unit("Песчаный кит"), Param("Не больше за ночь", LIMIT, 0, 20, 1, "шт")]
        public float sandwhaleMax = 0f;

        [Unit("Песчаный кит"), Homes, Param("Биомы", HOMES, -1, 1023, 1)]
        public float sandwhaleHomes = 2f;

        [Unit("Горилла"), Param("Урон", DAMAGE, 0, 20, 0.5f, "ед.")]
        public float gorillaDamage = 3f;

        [Unit("Горилла"), Param("Кража энергии", THEFT, 0, 6, 0.5f, "г")]
        public float gorillaTheft = 1f;

        /// <summary>
        /// Separate from gorillaDamage, which is for a blow at close range. With a stone each
        /// gorillaThrowInterval of 3.4 s, a thrower deals about 2 / 3.4 = 0.6 strength a second.
        /// </summary>
        [Unit("Горилла")]
        [Param("Урон камня",
            "Сколько прочности камень метателя отнимает у робота, Титана, стены или шара турели.",
            0, 20, 0.5f, "ед.")]
        public float gorillaRockDamage = 2f;

        [Unit("Горилла"), Param("Выходит с ночи", FROM, 1, 60, 1)]
        public float gorillaFrom = 4f;

        [Unit("Горилла"), Param("Вес в жеребьёвке", WEIGHT, 0, 10, 0.1f)]
        public float gorillaWeight = 1.5f;

        [Unit("Горилла"), Param("Не больше за ночь", LIMIT, 0, 20, 1, "шт")]
        public float gorillaMax = 2f;

        [Unit("Горилла"), Homes, Param("Биомы", HOMES, -1, 1023, 1)]
        public float gorillaHomes = -1f;

        [Unit("Копач"), Param("Урон", DAMAGE, 0, 20, 0.5f, "ед.")]
        public float diggerDamage = 1f;

        [Unit("Копач"), Param("Кража энергии", THEFT, 0, 6, 0.5f, "г")]
        public float diggerTheft = 1f;

        [Unit("Копач"), Param("Выходит с ночи", FROM, 1, 60, 1)]
        public float diggerFrom = 6f;

        [Unit("Копач"), Param("Вес в жеребьёвке", WEIGHT, 0, 10, 0.1f)]
        public float diggerWeight = 1.5f;

        [Unit("Копач"), Param("Не больше за ночь", LIMIT, 0, 20, 1, "шт")]
        public float diggerMax = 0f;

        [Unit("Копач"), Homes, Param("Биомы", HOMES, -1, 1023, 1)]
        public float diggerHomes = 1f;

        /// <summary>
        /// Damage of one gulp, not of a whole visit. The visit ends by gliderDrink: 2 / 0.35 is
        /// about 5.7, so it takes six gulps to reach it. Changing this number changes the length of
        /// a visit more than its total.
        /// </summary>
        [Unit("Планер")]
        [Param("Урон",
            "Сколько прочности планер отнимает за глоток у машины, за " +
            "клевок у шара турели и за удар у Титана или стекла колбы.",
            0, 20, 0.05f, "ед.")]
        public float gliderDamage = 0.35f;

        /// <summary>
        /// The same gulp as in gliderDamage, but taken from the hero in grams. If the two differ, a
        /// visit to the hero and a visit to a robot take a different number of gulps to reach
        /// gliderDrink.
        /// </summary>
        [Unit("Планер"), Param("Кража энергии", "Сколько граммов планер выпивает из рюкзака героя за глоток.", 0, 6, 0.05f, "г")]
        public float gliderTheft = 0.35f;

        [Unit("Планер"), Param("Выходит с ночи", FROM, 1, 60, 1)]
        public float gliderFrom = 5f;

        [Unit("Планер"), Param("Вес в жеребьёвке", WEIGHT, 0, 10, 0.1f)]
        public float gliderWeight = 2.4f;

        [Unit("Планер"), Param("Не больше за ночь", LIMIT, 0, 20, 1, "шт")]
        public float gliderMax = 0f;

        [Unit("Планер"), Homes, Param("Биомы", HOMES, -1, 1023, 1)]
        public float gliderHomes = 1f;

        [Unit("Плевун")]
        [Param("Урон",
            "Сколько прочности плевок отнимает у робота, Титана, стены или шара турели. Вблизи плевун не бьёт.",
            0, 20, 0.5f, "ед.")]
        public float spitterDamage = 1f;

        [Unit("Плевун"), Param("Кража энергии", THEFT, 0, 6, 0.5f, "г")]
        public float spitterTheft = 1f;

        [Unit("Плевун"), Param("Выходит с ночи", FROM, 1, 60, 1)]
        public float spitterFrom = 7f;

        [Unit("Плевун"), Param("Вес в жеребьёвке", WEIGHT, 0, 10, 0.1f)]
        public float spitterWeight = 1f;

        [Unit("Плевун"), Param("Не больше за ночь", LIMIT, 0, 20, 1, "шт")]
        public float spitterMax = 2f;

        [Unit("Плевун"), Homes, Param("Биомы", HOMES, -1, 1023, 1)]
        public float spitterHomes = 1f;

        [Unit("Матка"), Param("Урон", DAMAGE, 0, 20, 0.5f, "ед.")]
        public float brooderDamage = 1f;

        [Unit("Матка"), Param("Кража энергии", THEFT, 0, 6, 0.5f, "г")]
        public float brooderTheft = 1f;

        [Unit("Матка"), Param("Выходит с ночи", FROM, 1, 60, 1)]
        public float brooderFrom = 8f;

        [Unit("Матка"), Param("Вес в жеребьёвке", WEIGHT, 0, 10, 0.1f)]
        public float brooderWeight = 0.8f;

        [Unit("Матка"), Param("Не больше за ночь", LIMIT, 0, 20, 1, "шт")]
        public float brooderMax = 2f;

        [Unit("Матка"), Homes, Param("Биомы", HOMES, -1, 1023, 1)]
        public float brooderHomes = 1f;

        /// <summary>
        /// One jerk at a seized machine. With shakeInterval = 0.7 s this is about 1 / 0.7 = 1.4
        /// strength a second, while blows at a wall follow attackInterval and give 1 a second.
        /// </summary>
        [Unit("Трясун")]
        [Param("Урон",
            "Сколько прочности трясун отнимает за рывок у схваченной машины и за удар у стены, Титана или стекла колбы.",
            0, 20, 0.5f, "ед.")]
        public float shakerDamage = 1f;

        [Unit("Трясун")]
        [Param("Кража энергии",
            "Сколько граммов он вытряхивает из рюкзака героя за рывок или выбивает из его обломка.",
            0, 6, 0.5f, "г")]
        public float shakerTheft = 1f;

        [Unit("Трясун"), Param("Выходит с ночи", FROM, 1, 60, 1)]
        public float shakerFrom = 9f;

        /// <summary>
        /// On the ninth night of a biome with mask 1 the weights add up to 15.2, which leaves the
        /// shaker 0.5 / 15.2, about 3.3% of the draws.
        /// </summary>
        [Unit("Трясун"), Param("Вес в жеребьёвке", WEIGHT, 0, 10, 0.1f)]
        public float shakerWeight = 0.5f;

        [Unit("Трясун"), Param("Не больше за ночь", LIMIT, 0, 20, 1, "шт")]
        public float shakerMax = 2f;

        [Unit("Трясун"), Homes, Param("Биомы", HOMES, -1, 1023, 1)]
        public float shakerHomes = 1f;

        /// <summary>
        /// Multiplies the walking speed of whichever chassis the boogie has: 76 px/s on paws
        /// becomes 114, and 57 on the sole becomes 85.5. At 1, the low end of the range, it leaves
        /// no faster than it came.
        /// </summary>
        [Group("Твари")]
        [Param("Множитель бегства", "Во сколько раз быстрее бабайка уходит к пещере.", 1, 4, 0.1f, "×")]
        public float fleeMultiplier = 1.5f;

        /// <summary>
        /// Creatures that strike by leaping do not follow this pause; their rhythm is made of
        /// leapTime, leapHit, leapBackTime and leapPause. Changing this therefore leaves their
        /// strikes as frequent as before.
        /// </summary>
        [Param("Интервал ударов по стене",
            "Сколько секунд между ударами тварей, которые бьют с места, без прыжка (матка, трясун), и между ударами на бегу.",
            0.1f, 5, 0.1f, "с")]
        public float attackInterval = 1f;

        /// <summary>
        /// At 1 a second, the number of lives left equals the seconds left to burn: a flea lasts
        /// 0.5 s, a frog 3 s, a sand whale 13 s. Burning does not go out by itself, so this sets
        /// how soon the creature dies, not whether it does; at 0 fire takes no life.
        /// </summary>
        [Group("Горение")]
        [Param("Урон горения в секунду",
            "Сколько жизней в секунду теряет горящая тварь. Горит она до самой смерти.",
            0, 20, 0.1f, "/с")]
        public float burnDps = 1f;

        [Unit("Пиявка"), Param("Кража энергии", "Сколько граммов один укус выбивает из рюкзака героя.", 0, 6, 0.01f, "г")]
        public float leechTheft = 0.25f;

        /// <summary>
        /// Small because a leech bites several times. Four bites, the default of leechBitesLeft,
        /// take 4 × 0.25 = 1 strength, as much as one blow of a boogie.
        /// </summary>
        [Unit("Пиявка")]
        [Param("Урон", "Сколько прочности один укус отнимает у робота, Титана или стекла колбы.", 0, 20, 0.05f, "ед.")]
        public float leechDamage = 0.25f;

        /// <summary>
        /// Four bites have three pauses between them, so at 0.8 s a leech needs at least 2.4 s to
        /// use up its bites.
        /// </summary>
        [Unit("Пиявка"), Param("Пауза между укусами", "Сколько секунд пиявка отдыхает после укуса.", 0.1f, 5, 0.1f, "с")]
        public float leechBiteInterval = 0.8f;

        /// <summary>
        /// Counts bites up to and including the fatal one. Zero switches the count off, and the
        /// leech then bites until something else kills it, so lowering the number from 1 to 0 makes
        /// it last longer, not shorter.
        /// </summary>
        [Unit("Пиявка")]
        [Param("Гибнет на укусе", "На каком по счёту укусе пиявка разрывает себя. Ноль — от укусов не гибнет.", 0, 20, 1)]
        public float leechBitesLeft = 4f;

        [Unit("Пиявка")]
        [Param("Дальность укуса", "С какого расстояния пиявка достаёт героя; в прыжке — дальше.", 3, 45, 1, "пикс")]
        public float leechBiteRadius = 14f;

        /// <summary>
        /// Depth into the victim's silhouette, not distance to it. It applies to a leech that has
        /// leapt; leechBiteRadius is the reach from outside.
        /// </summary>
        [Unit("Пиявка")]
        [Param("Глубина укуса",
            "На сколько пикселей прыгнувшая пиявка входит в силуэт жертвы, прежде чем укусить.",
            0, 20, 1, "пикс")]
        public float leechBiteSink = 10f;

        /// <summary>
        /// Lower end of the pause, with leechJumpMax as the upper one. The sliders overlap, so keep
        /// this at or below the other when moving either.
        /// </summary>
        [Unit("Пиявка"), Param("Прыжок пиявки, от", "Самая короткая пауза между прыжками пиявки.", 0.3f, 10, 0.1f, "с")]
        public float leechJumpMin = 1.4f;

        [Unit("Пиявка"), Param("Прыжок пиявки, до", "Самая длинная пауза между прыжками.", 0.3f, 15, 0.1f, "с")]
        public float leechJumpMax = 3.6f;

        [Unit("Пиявка")]
        [Param("Пиявка сквозь кладку", "За сколько секунд пиявка протискивается сквозь всю толщу стены.", 0.5f, 10, 0.5f, "с")]
        public float leechWallTime = 2f;

        /// <summary>
        /// A fraction of the machine's top speed with boost. sandFleaSquashSpeed is a fraction of
        /// the ordinary speed without boost, so the two numbers cannot be compared directly.
        /// </summary>
        [Unit("Пиявка")]
        [Param("Пиявку давит с", "С какой доли потолка буста машина давит пиявку, а не отпихивает.", 0.3f, 1, 0.05f, "×")]
        public float leechSquashSpeed = 0.8f;

        [Unit("Пиявка")]
        [Param("Размазывание пиявки",
            "Сколько секунд размазывается раздавленная пиявка. Тёмное пятно лежит ещё полминуты.",
            0.5f, 6, 0.1f, "с")]
        public float leechSquashTime = 2.2f;

        /// <summary>
        /// Flock size sets the strength of the whole group, since life, damage and theft are given
        /// per flea. Three to five fleas with one bite each take 0.6 to 1 strength, or 0.3 to 0.5
        /// g. Keep this at or below sandFleaFlockMax.
        /// </summary>
        [Unit("Песчаные блохи")]
        [Param("Блох в стайке, от", "Сколько блох самое меньшее в стайке; решает жребий, когда она выходит.", 1, 12, 1, "шт")]
        public float sandFleaFlockMin = 3f;

        [Unit("Песчаные блохи"), Param("Блох в стайке, до", "Сколько блох в стайке самое большее.", 1, 12, 1, "шт")]
        public float sandFleaFlockMax = 5f;

        [Unit("Песчаные блохи")]
        [Param("Кража энергии", "Сколько граммов укус одной блохи выбивает из рюкзака героя.", 0, 6, 0.01f, "г")]
        public float sandFleaTheft = 0.1f;

        [Unit("Песчаные блохи")]
        [Param("Урон", "Сколько прочности укус одной блохи отнимает у робота, Титана или стекла колбы.", 0, 20, 0.05f, "ед.")]
        public float sandFleaDamage = 0.2f;

        /// <summary>
        /// At 1 a flea spends itself on its first bite, so the pause in sandFleaRecover matters
        /// after a throw that did not bite. Zero means bites do not kill it.
        /// </summary>
        [Unit("Песчаные блохи")]
        [Param("Гибнет на укусе", "На каком по счёту укусе блоха разрывает себя. Ноль — от укусов не гибнет.", 0, 20, 1)]
        public float sandFleaBitesLeft = 1f;

        /// <summary>
        /// The shortest possible pause: a random part is added on top, so the average is longer
        /// than 0.7 s.
        /// </summary>
        [Unit("Песчаные блохи")]
        [Param("Пауза между бросками",
            "Сколько секунд отскочившая блоха приходит в себя до нового броска, плюс случайная доля.",
            0.1f, 5, 0.1f, "с")]
        public float sandFleaRecover = 0.7f;

        [Unit("Песчаные блохи"), Param("Бросок с", "С какого расстояния от жертвы блоха бросается.", 8, 80, 1, "пикс")]
        public float sandFleaLunge = 40f;

        /// <summary>
        /// Counted from the moment the flock is already at its victim, not from the start of its
        /// way there. Keep it at or below sandFleaBurrowMax.
        /// </summary>
        [Unit("Песчаные блохи")]
        [Param("Под песком, от",
            "Сколько секунд самое меньшее стайка сидит под песком у жертвы, прежде чем выскочить.",
            0.2f, 5, 0.1f, "с")]
        public float sandFleaBurrowMin = 0.5f;

        [Unit("Песчаные блохи"), Param("Под песком, до", "Сколько секунд самое большее.", 0.2f, 5, 0.1f, "с")]
        public float sandFleaBurrowMax = 1.5f;

        [Unit("Песчаные блохи")]
        [Param("Ошибки на охоте", "Как часто какая-нибудь блоха высовывается, пока стайка ползёт под песком.", 0, 1, 0.05f)]
        public float sandFleaSlip = 0.3f;

        /// <summary>
        /// The default above 1 means that ordinary driving merely pushes a flea away: the machine
        /// has to go a tenth faster than its usual pace to crush it.
        /// </summary>
        [Unit("Песчаные блохи")]
        [Param("Блоха давит с",
            "С какой доли обычного хода, без буста, машина давит блоху, а не отпихивает.",
            0.3f, 2, 0.05f, "×")]
        public float sandFleaSquashSpeed = 1.1f;

        [Unit("Песчаные блохи"), Param("Раздавливание блохи", "Сколько секунд длится раздавливание.", 0.5f, 6, 0.1f, "с")]
        public float sandFleaSquashTime = 2.2f;

        [Unit("Буравчик"), Param("Урон", DAMAGE, 0, 20, 0.5f, "ед.")]
        public float gimletDamage = 1f;

        [Unit("Буравчик"), Param("Кража энергии", THEFT, 0, 6, 0.05f, "г")]
        public float gimletTheft = 1f;

        /// <summary>
        /// Measured from the drill to the victim's side, not between their middles, so the width of
        /// the victim does not change it. Beyond this distance the gimlet has to close in first, by
        /// hops or by crawling.
        /// </summary>
        [Unit("Буравчик")]
        [Param("Удар с",
            "На каком расстоянии от сверла до бока жертвы буравчик бьёт с места. Дальше — подпрыгивает или подползает.",
            2, 40, 1, "пикс")]
        public float gimletReach = 12f;

        /// <summary>
        /// Hops in a row, and a strike starts the count afresh. At 28 px each, six hops cover 168
        /// px; that is how far a target must get to outlast one series.
        /// </summary>
        [Unit("Буравчик")]
        [Param("Прыжков до цели",
            "Сколько неуклюжих прыжков подряд делает буравчик на поверхности, догоняя цель. После удара счёт заново.",
            0, 10, 1, "шт")]
        public float gimletHops = 6f;

        /// <summary>
        /// Adds to gimletStrikeTime: 0.4 s of strike and 0.6 s of rest make about one strike a
        /// second at a target within reach.
        /// </summary>
        [Unit("Буравчик")]
        [Param("Пауза между ударами", "Сколько секунд он сидит в боевой форме между ударами.", 0.1f, 3, 0.05f, "с")]
        public float gimletRecover = 0.6f;

        /// <summary>
        /// The gimlet goes through this phase and then gimletFormTime before it can fight: 0.45 +
        /// 0.2 = 0.65 s after it starts to climb out.
        /// </summary>
        [Unit("Буравчик")]
        [Param("Вылезает за", "За сколько секунд он выбирается из песка. Пока лезет — беспомощен.", 0.1f, 2, 0.05f, "с")]
        public float gimletRiseTime = 0.45f;

        [Unit("Буравчик")]
        [Param("Принимает форму за", "За сколько секунд, выбравшись, он принимает боевую форму.", 0.1f, 2, 0.05f, "с")]
        public float gimletFormTime = 0.2f;

        /// <summary>
        /// Changes the speed but not the length of a hop, as the 28 px are in the drawing. At 0.3 s
        /// a hop makes about 93 px/s, faster than the 66 px/s of speedGimlet under the sand.
        /// </summary>
        [Unit("Буравчик")]
        [Param("Прыжок за",
            "Сколько секунд длится один прыжок. Длина его, 28 пикселей, — в самом рисунке.",
            0.2f, 1.5f, 0.05f, "с")]
        public float gimletHopTime = 0.3f;

        /// <summary>
        /// The drill touches on frame 6 of 16, so a longer strike also lands later. With even
        /// frames at 0.4 s, the touch falls between 0.125 and 0.15 s after the start.
        /// </summary>
        [Unit("Буравчик")]
        [Param("Удар за",
            "Сколько секунд длится удар сверлом. Сверло достаёт на шестом кадре из шестнадцати.",
            0.2f, 1.5f, 0.05f, "с")]
        public float gimletStrikeTime = 0.4f;

        /// <summary>
        /// Works together with gimletDodgeRadius: the rocket must be both this close in time and
        /// due to land that near. A larger value gives it more time to get away.
        /// </summary>
        [Unit("Буравчик")]
        [Param("Замечает ракету за", "За сколько секунд до попадания ракеты буравчик замечает её и ныряет.", 0.2f, 3, 0.05f, "с")]
        public float gimletDodge = 1.2f;

        [Unit("Буравчик")]
        [Param("Ракета ближе чем", "Насколько близко должна лечь ракета, чтобы он стал уворачиваться.", 5, 120, 1, "пикс")]
        public float gimletDodgeRadius = 30f;

        /// <summary>
        /// The default equals gimletDodgeRadius, so even the shortest retreat is as long as the
        /// distance at which a rocket alarms it. At 66 px/s the crawl alone takes 0.45 s for 30 px
        /// and 0.83 s for 55 px. Keep this at or below gimletRetreatMax.
        /// </summary>
        [Unit("Буравчик")]
        [Param("Отход от ракеты, от", "На сколько самое меньшее он отползает под песком, увернувшись.", 5, 150, 1, "пикс")]
        public float gimletRetreatMin = 30f;

        [Unit("Буравчик"), Param("Отход от ракеты, до", "На сколько он отползает самое большее.", 5, 150, 1, "пикс")]
        public float gimletRetreatMax = 55f;

        [Unit("Перископ")]
        [Param("Урон", "Сколько прочности упавший шмат песка отнимает у всего, что попало в брызги.", 0, 20, 0.5f, "ед.")]
        public float periscopeDamage = 0.5f;

        [Unit("Перископ")]
        [Param("Кража энергии", "Сколько граммов шмат выбивает из рюкзака героя, упав рядом.", 0, 6, 0.05f, "г")]
        public float periscopeTheft = 1f;

        /// <summary>
        /// Measured from the middle of the near wall on its own side, not from the hero. The two
        /// rows below are also measured from that wall, so moving the eye does not change whom it
        /// may shoot at.
        /// </summary>
        [Unit("Перископ")]
        [Param("Глаз от стены",
            "Где перископ всплывает ночью: на таком расстоянии от середины ближней стены своей стороны.",
            40, 600, 5, "пикс")]
        public float periscopeStandoff = 260f;

        /// <summary>
        /// Twice the robots' distance by default, so the hero draws fire well before robots do. The
        /// distance counts on both sides of the wall; standing behind it is no cover from being
        /// chosen.
        /// </summary>
        [Unit("Перископ")]
        [Param("Герой у стены ближе",
            "Перископ бьёт по герою, когда тот ближе этого к стене перед ним — с любой её стороны.",
            0, 600, 5, "пикс")]
        public float periscopeHeroNear = 200f;

        [Unit("Перископ")]
        [Param("Роботы у стены ближе", "Перископ бьёт по роботам, которые ближе этого к той же стене.", 0, 600, 5, "пикс")]
        public float periscopeRobotNear = 100f;

        [Unit("Перископ"), Param("Брызги шмата", "В каком радиусе от места падения шмат задевает всё.", 4, 60, 1, "пикс")]
        public float periscopeSplash = 16f;

        /// <summary>
        /// Speed along the path, not sideways. With the apex at 180 px, a throw over 260 px travels
        /// no less than two straight lines by way of the apex, about 444 px, so it flies for at
        /// least 0.89 s.
        /// </summary>
        [Unit("Перископ")]
        [Param("Скорость шмата",
            "С какой скоростью шмат летит по своему пути: почти отвесно вверх, дугой и почти отвесно вниз.",
            60, 1200, 10, "пикс/с")]
        public float periscopeShellSpeed = 500f;

        /// <summary>
        /// One height for all distances, so even a near target leaves time to move: up and down 180
        /// px is 360 px, or 0.72 s at 500 px/s. Raising the apex lengthens the flight of near and
        /// far throws alike.
        /// </summary>
        [Unit("Перископ")]
        [Param("Высота полёта шмата",
            "На какую высоту над землёй поднимается шмат; одна для любого расстояния.",
            40, 400, 5, "пикс")]
        public float periscopeShellApex = 180f;

        /// <summary>
        /// First phase of the cycle, followed by periscopeWatch and periscopeRest: 1.4 + 2.5 + 2.5
        /// = 6.4 s from one throw to the next.
        /// </summary>
        [Unit("Перископ")]
        [Param("Набирает силу",
            "Сколько секунд тело под песком набирает силу перед броском. Песок вспухает и дрожит.",
            0.2f, 5, 0.1f, "с")]
        public float periscopeCharge = 1.4f;

        /// <summary>
        /// The window in which a laser can reach the eye. At 2.5 s of a 6.4 s cycle it is about two
        /// fifths of the time; shortening it makes the periscope both safer and quicker to throw
        /// again.
        /// </summary>
        [Unit("Перископ")]
        [Param("Смотрит",
            "Сколько секунд глаз торчит после броска — смотрит, куда попал. Всё это время до него достаёт лазер.",
            0.3f, 8, 0.1f, "с")]
        public float periscopeWatch = 2.5f;

        [Unit("Перископ"), Param("Пауза между ударами", "Сколько секунд он отдыхает под песком, спрятав глаз.", 0, 10, 0.1f, "с")]
        public float periscopeRest = 2.5f;

        /// <summary>
        /// A head start over the crowd of its own side. 15 s holds two full cycles of 6.4 s, so
        /// several lumps may fall before the crowd reaches the wall.
        /// </summary>
        [Unit("Перископ")]
        [Param("Раньше толпы",
            "За сколько секунд до того, как толпа его стороны дойдёт до стены, он уже на месте и начинает бросать.",
            0, 30, 0.5f, "с")]
        public float periscopeAhead = 15f;

        /// <summary>
        /// How long before the turret's clot arrives the eye goes down. It concerns the turret; a
        /// laser still reaches the eye while it watches.
        /// </summary>
        [Unit("Перископ"), Param("Приседает за", "За сколько секунд до сгустка турели глаз приседает.", 0.03f, 1, 0.01f, "с")]
        public float periscopeDuckLead = 0.15f;

        /// <summary>
        /// The size of the ball has no part in the damage. A bigger ball only has more life, so
        /// rollerGrow changes how hard it is to stop, not how hard it hits.
        /// </summary>
        [Unit("Навозник")]
        [Param("Урон",
            "Сколько прочности один таран шаром отнимает у стены, робота, Титана или стекла колбы. Размер шара не важен.",
            0, 20, 0.5f, "ед.")]
        public float rollerDamage = 0.5f;

        [Unit("Навозник"), Param("Кража энергии", "Сколько граммов один таран выбивает из рюкзака героя.", 0, 6, 0.05f, "г")]
        public float rollerTheft = 1f;

        [Unit("Навозник")]
        [Param("Пауза между таранами",
            "Сколько секунд навозник стоит на голове, уперев шар в цель, до нового тарана.",
            0.1f, 5, 0.05f, "с")]
        public float rollerCooldown = 1f;

        /// <summary>
        /// A distance, not a time. At speedRoller = 36 px/s, 100 px takes about 2.8 s; a faster
        /// beetle grows its ball sooner.
        /// </summary>
        [Unit("Навозник")]
        [Param("Шар докатывается за",
            "За сколько пикселей пути шарик вырастает в большой шар. Вместе с ним растут и жизни шара.",
            20, 600, 5, "пикс")]
        public float rollerGrow = 100f;

        /// <summary>
        /// Run at rollerRunSpeed, 90 px at 60 px/s takes 1.5 s. With the 2.8 s of rolling after it,
        /// a lost ball costs the beetle over four seconds before it has a big one again.
        /// </summary>
        [Unit("Навозник")]
        [Param("Удирает без шара", "На сколько пикселей жук убегает, потеряв шар, прежде чем скатать новый.", 10, 400, 5, "пикс")]
        public float rollerFlee = 90f;

        /// <summary>
        /// Damage of one piece's bite, whatever its length. A chain torn in three can therefore
        /// bite three times as much as a whole one, while its life in all does not grow.
        /// </summary>
        [Unit("Позвонец")]
        [Param("Урон",
            "Сколько прочности укус любого куска отнимает у стены, робота, Титана или стекла колбы.",
            0, 20, 0.5f, "ед.")]
        public float chainDamage = 1f;

        [Unit("Позвонец"), Param("Кража энергии", "Сколько граммов один укус выбивает из рюкзака героя.", 0, 6, 0.05f, "г")]
        public float chainTheft = 1f;

        [Unit("Песчаный скат")]
        [Param("Урон",
            "Сколько прочности один удар жалом отнимает у робота, Титана, шара турели или стекла колбы.",
            0, 20, 0.5f, "ед.")]
        public float saltwingDamage = 1f;

        [Unit("Песчаный скат")]
        [Param("Кража энергии", "Сколько граммов один удар жалом выбивает из рюкзака героя.", 0, 6, 0.05f, "г")]
        public float saltwingTheft = 1f;

        /// <summary>
        /// The strike itself and the hover of saltwingPerch come on top: 1.6 + 0.35 + 0.45 = 2.4 s
        /// between strikes at least, before any flight to the target.
        /// </summary>
        [Unit("Песчаный скат")]
        [Param("Пауза между ударами", "Сколько секунд скат кружит после удара, прежде чем зайти снова.", 0, 10, 0.1f, "с")]
        public float saltwingCooldown = 1.6f;

        [Unit("Песчаный скат")]
        [Param("Выбирает цель", "Сколько секунд он висит, выбрав новую цель, и после каждого удара.", 0, 3, 0.05f, "с")]
        public float saltwingPerch = 0.35f;

        [Unit("Песчаный скат"), Param("Удар вниз", "Сколько секунд длится удар вниз — по машинам и герою.", 0.15f, 4, 0.05f, "с")]
        public float saltwingStingDownTime = 0.45f;

        [Unit("Песчаный скат")]
        [Param("Удар вперёд",
            "Сколько секунд длится удар вперёд — по шару турели, колбе и корпусу Титана.",
            0.15f, 4, 0.05f, "с")]
        public float saltwingStingFwdTime = 0.45f;

        /// <summary>
        /// Tolerance for a target that moves during the strike. The longer saltwingStingDownTime
        /// is, the less speed it takes to slip out: at 0.45 s, 10 px is passed at about 22 px/s.
        /// </summary>
        [Unit("Песчаный скат")]
        [Param("Удар с", "Насколько цель может сдвинуться от места, куда он целил, и всё же получить удар.", 1, 40, 1, "пикс")]
        public float saltwingReach = 10f;

        /// <summary>
        /// From speed v it needs v² / 2a to stop: at 90 px/s that is 8100 / 280, about 29 px. This
        /// stays well inside saltwingDive = 90; a much smaller value would carry it past the
        /// target.
        /// </summary>
        [Unit("Песчаный скат")]
        [Param("Разгон", "Насколько быстро скат меняет скорость в полёте. Меньше — дальше проносит.", 20, 600, 10, "пикс/с²")]
        public float saltwingAccel = 140f;

        [Unit("Песчаный скат"), Param("Снижение", "За сколько пикселей до цели он начинает снижаться.", 20, 300, 5, "пикс")]
        public float saltwingDive = 90f;

        [Unit("Песчаный кит")]
        [Param("Урон",
            "Сколько прочности шмат песка отнимает у робота, в которого попал, и у всего, что задели брызги.",
            0, 20, 0.5f, "ед.")]
        public float sandwhaleDamage = 0.4f;

        [Unit("Песчаный кит")]
        [Param("Кража энергии", "Сколько граммов шмат выбивает из рюкзака героя, упав рядом.", 0, 6, 0.05f, "г")]
        public float sandwhaleTheft = 1f;

        /// <summary>
        /// Where the whale stops and throws, not how far a lump can fly. It is less than the
        /// periscope's stand-off of 260 px, so the whale comes closer.
        /// </summary>
        [Unit("Песчаный кит"), Param("Дальность броска", "На каком расстоянии от цели кит встаёт и бросает.", 40, 500, 5, "пикс")]
        public float sandwhaleRange = 170f;

        /// <summary>
        /// The pause in sandwhaleCooldown starts after the throw, so one lump takes 1.9 + 3.5 = 5.4
        /// s in all.
        /// </summary>
        [Unit("Песчаный кит"), Param("Бросок", "Сколько секунд длится весь бросок.", 0.5f, 6, 0.05f, "с")]
        public float sandwhaleThrowTime = 1.9f;

        [Unit("Песчаный кит")]
        [Param("Пауза между бросками",
            "Сколько секунд после броска кит летит, прежде чем снова полезть в мешок.",
            0, 15, 0.1f, "с")]
        public float sandwhaleCooldown = 3.5f;

        [Unit("Песчаный кит"), Param("Разгон", "Насколько быстро кит меняет скорость в полёте.", 10, 600, 10, "пикс/с²")]
        public float sandwhaleAccel = 90f;

        [Unit("Позвонец")]
        [Param("Пауза между рывками", "Сколько секунд кусок стоит после рывка до следующего.", 0.1f, 5, 0.05f, "с")]
        public float chainCooldown = 1f;

        /// <summary>
        /// The head counts. A piece of six goes over a first-level wall and a piece of five gnaws
        /// it, so tearing a chain can turn climbers into gnawers. At 1 even a lone head climbs.
        /// </summary>
        [Unit("Позвонец")]
        [Param("Лезет через стену с",
            "Кусок хотя бы из стольких позвонков, считая голову, перелезает " +
            "стену первого уровня аркой. Кто короче — грызёт кладку.",
            1, 11, 1, "позв.")]
        public float chainClimbMin = 6f;

        /// <summary>
        /// Also sets the reach of the attack: the frog leaps at a victim from up to 1.3 × 105 =
        /// 136.5 px. Making the jump longer makes the frog attack from farther away.
        /// </summary>
        [Unit("Лягушка")]
        [Param("Прыжок лягушки", "Длина прыжка. На жертву лягушка прыгает с расстояния до 1,3 прыжка.", 45, 225, 5, "пикс")]
        public float frogJumpLen = 105f;

        [Unit("Лягушка"), Param("Передышка лягушки", "Сколько секунд лягушка сидит между прыжками.", 0.2f, 3, 0.1f, "с")]
        public float frogRest = 0.8f;

        /// <summary>
        /// An interval, so a smaller number gives more pollen: 0.06 s is about 17 specks a second.
        /// Zero is the exception and means none at all.
        /// </summary>
        [Unit("Лягушка")]
        [Param("Пыльца лягушки в прыжке",
            "Сколько секунд между пылинками заразы, которые сыплются с лягушки в прыжке. Ноль — не сыплются.",
            0, 0.5f, 0.01f, "с")]
        public float frogPollenEvery = 0.06f;

        [Param("Радиус захвата протагониста", "На каком расстоянии бабайка бьёт героя.", 3, 60, 1, "пикс")]
        public float stealRadius = 18f;

        /// <summary>
        /// Smaller than stealRadius, so a boogie has to come closer to a robot to take its tool
        /// than to the hero to strike him.
        /// </summary>
        [Param("Радиус захвата робота", "На каком расстоянии бабайка отбирает у робота инструмент.", 3, 60, 1, "пикс")]
        public float demoteRadius = 11f;

        [Unit("Горилла"), Param("Дальность броска гориллы", "Как далеко метатель бросает камень.", 60, 450, 5, "пикс")]
        public float gorillaThrowRange = 180f;

        [Unit("Горилла"), Param("Пауза между бросками", "Сколько секунд метатель отдыхает между камнями.", 0.5f, 10, 0.1f, "с")]
        public float gorillaThrowInterval = 3.4f;

        /// <summary>
        /// The total for one visit, in grams or in strength according to the victim. It is reached
        /// in gulps of gliderTheft or gliderDamage, so it sets how long the glider stays.
        /// </summary>
        [Unit("Планер")]
        [Param("Сколько пьёт планер",
            "Сколько граммов (из героя) или прочности (из робота) планер выпивает за один заход.",
            0.25f, 6, 0.25f, "ед.")]
        public float gliderDrink = 2f;

        [Unit("Планер")]
        [Param("Планер замечает шар",
            "На каком расстоянии планер, летя мимо турели, замечает шар в чаше и летит его клевать.",
            0, 600, 10, "пикс")]
        public float gliderOrbSpot = 150f;

        [Unit("Планер"), Param("Разгон планера", "Насколько быстро планер меняет скорость в полёте.", 20, 600, 10, "пикс/с²")]
        public float gliderAccel = 110f;

        /// <summary>
        /// Has to leave room for braking with gliderAccel. The fastest glider, at 113 px/s, needs
        /// 113² / 220, about 58 px, to stop, which fits into 90.
        /// </summary>
        [Unit("Планер")]
        [Param("Снижение планера", "За сколько пикселей до жертвы планер начинает снижаться к её макушке.", 20, 300, 5, "пикс")]
        public float gliderDive = 90f;

        [Unit("Плевун"), Param("Дальность плевка", "С какого расстояния плевун бьёт по кладке.", 60, 450, 5, "пикс")]
        public float spitRange = 165f;

        [Unit("Плевун")]
        [Param("Пауза между плевками", "Сколько секунд плевун набирает давление между залпами.", 0.5f, 10, 0.1f, "с")]
        public float spitInterval = 2.8f;

        /// <summary>
        /// Sideways speed alone, so the time of flight follows from the distance along the ground:
        /// from spitRange = 165 px it is 165 / 300 = 0.55 s.
        /// </summary>
        [Unit("Плевун"), Param("Скорость плевка", "Скорость плевка вбок.", 60, 900, 10, "пикс/с")]
        public float spitSpeed = 300f;

        /// <summary>
        /// Killing a brooder releases this many leeches. Six of them, with four bites each at 0.25,
        /// can take 6 strength in all, far more than one blow of the brooder itself.
        /// </summary>
        [Unit("Матка"), Param("Выводок матки", "Сколько пиявок выходит из лопнувшей матки.", 1, 10, 1, "шт")]
        public float brooderHatch = 6f;

        [Unit("Трясун")]
        [Param("Пауза между рывками",
            "Сколько секунд между рывками, которыми трясун трясёт схваченную машину.",
            0.2f, 3, 0.1f, "с")]
        public float shakeInterval = 0.7f;

        /// <summary>
        /// May be negative, and the creature then stands that many pixels inside the masonry
        /// instead of before it.
        /// </summary>
        [Param("Зазор до стены",
            "Сколько пикселей остаётся между тварью и кладкой, когда она стоит у стены и бьёт.",
            -12, 24, 1, "пикс")]
        public float wallGap = 1f;

        /// <summary>
        /// Used for the way there and the way back. At leapTime = 0.11 s the leap goes at 200 px/s,
        /// and at leapBackTime = 0.16 s the rebound at about 138 px/s.
        /// </summary>
        [Group("Удар прыжком")]
        [Param("Прыжок: длина",
            "С какого расстояния тварь прыгает на цель. Столько же она летит к удару и столько же — отскакивая.",
            6, 80, 1, "пикс")]
        public float leapLen = 22f;

        [Param("Прыжок: высота", "Высота прыжка; на ней она и бьёт.", 2, 60, 1, "пикс")]
        public float leapHigh = 10f;

        [Param("Прыжок: время", "За сколько секунд она долетает до цели.", 0.01f, 1, 0.001f, "с")]
        public float leapTime = 0.11f;

        [Param("Прыжок: удар", "На сколько секунд она задерживается у цели в миг удара.", 0, 0.5f, 0.001f, "с")]
        public float leapHit = 0.04f;

        [Param("Отскок: время",
            "За сколько секунд она отскакивает по той же дуге. Столько же падает тварь, которую отбросил щит.",
            0.01f, 1, 0.001f, "с")]
        public float leapBackTime = 0.16f;

        /// <summary>
        /// Counted from landing, so a whole round is 0.11 + 0.04 + 0.16 + 1.5 = 1.81 s, or about
        /// 0.55 strikes a second. The pause is most of it, which makes this the row that sets the
        /// damage of leapers over time.
        /// </summary>
        [Param("Прыжок: пауза",
            "Сколько секунд тварь стоит, приземлившись, до нового прыжка. Одинаково для всех прыгунов и целей.",
            0, 10, 0.01f, "с")]
        public float leapPause = 1.5f;

        /// <summary>
        /// The creature aims where the victim would be if it kept its pace, so steady running does
        /// not save it; a change of pace does. Over 0.11 s, 4 px means a change of more than about
        /// 36 px/s. A larger number is harder to dodge.
        /// </summary>
        [Param("Прыжок: увернуться (честный промах)",
            "По бегущей цели тварь прыгает с упреждением. Если к касанию цель ушла от этого места дальше — промах.",
            0, 40, 0.5f, "пикс")]
        public float leapDodge = 4f;

        /// <summary>
        /// A second condition beside leapDodge: the nose must also have entered the drawing of the
        /// victim. At 0 it has to do so without any allowance.
        /// </summary>
        [Param("Нос: допуск",
            "Удар прыгуна засчитан, только если его нос — передний край " +
            "морды в кадре — вошёл в рисунок жертвы, с таким допуском.",
            0, 8, 0.5f, "пикс")]
        public float noseSlack = 1f;

        /// <summary>
        /// A time, so the way covered while rising depends on the chassis: in 1.6 s a dragonfly
        /// glider at 113 px/s flies about 180 px, a bladder one at 49 px/s about 78 px.
        /// </summary>
        [Group("Летуны")]
        [Param("Взлёт из устья", "За сколько секунд летун, вылетев из пещеры, набирает свою высоту.", 0, 6, 0.1f, "с")]
        public float flyerRise = 1.6f;

        [Group("Ход по шасси")]
        [Unit("Бабайка")]
        [Param("Бабайка на лапах", "Скорость бабайки на лапах. Лента шага идёт по пройденному пути.", 8, 300, 1, "пикс/с")]
        public float speedBoogieLegs = 76f;

        [Unit("Бабайка"), Param("Бабайка на подошве", "Скорость бабайки, которая ползёт на подошве.", 8, 300, 1, "пикс/с")]
        public float speedBoogieCrawl = 57f;

        [Unit("Бабайка"), Param("Бабайка на прыжковых", "Скорость бабайки на прыжковых ногах.", 8, 300, 1, "пикс/с")]
        public float speedBoogieHop = 99f;

        [Unit("Бабайка"), Param("Бабайка на щупальцах", "Скорость бабайки на щупальцах.", 8, 300, 1, "пикс/с")]
        public float speedBoogieTentacles = 69f;

        [Unit("Горилла"), Param("Горилла на кулаках", "Скорость гориллы, которая идёт на кулаках.", 8, 300, 1, "пикс/с")]
        public float speedGorillaKnuckle = 65f;

        [Unit("Горилла"), Param("Горилла на тумбах", "Скорость гориллы на тумбах.", 8, 300, 1, "пикс/с")]
        public float speedGorillaStump = 39f;

        [Unit("Горилла"), Param("Горилла на подушке", "Скорость гориллы на подушке.", 8, 300, 1, "пикс/с")]
        public float speedGorillaHover = 91f;

        [Unit("Копач"), Param("Копач на лапах-лопатах", "Скорость копача с лапами-лопатами.", 8, 300, 1, "пикс/с")]
        public float speedDiggerPaws = 53f;

        [Unit("Копач"), Param("Копач кольчатый", "Скорость кольчатого копача.", 8, 300, 1, "пикс/с")]
        public float speedDiggerWorm = 37f;

        [Unit("Копач"), Param("Копач на толкачах", "Скорость копача на толкачах.", 8, 300, 1, "пикс/с")]
        public float speedDiggerPusher = 71f;

        [Unit("Планер"), Param("Планер перепончатый", "Скорость полёта планера с перепонками.", 8, 300, 1, "пикс/с")]
        public float speedGliderMembrane = 75f;

        [Unit("Планер"), Param("Планер стрекозиный", "Скорость полёта стрекозиного планера.", 8, 300, 1, "пикс/с")]
        public float speedGliderDragon = 113f;

        [Unit("Планер"), Param("Планер пузырный", "Скорость полёта планера на пузыре.", 8, 300, 1, "пикс/с")]
        public float speedGliderBladder = 49f;

        [Unit("Плевун"), Param("Плевун на треножнике", "Скорость плевуна на треножнике.", 8, 300, 1, "пикс/с")]
        public float speedSpitterTripod = 75f;

        [Unit("Плевун"), Param("Плевун на ходулях", "Скорость плевуна на ходулях.", 8, 300, 1, "пикс/с")]
        public float speedSpitterStilts = 98f;

        [Unit("Плевун"), Param("Плевун на подошве", "Скорость плевуна на подошве.", 8, 300, 1, "пикс/с")]
        public float speedSpitterPad = 41f;

        [Unit("Матка"), Param("Скорость", "Скорость матки. Шасси у неё одно, четвероногое.", 8, 300, 1, "пикс/с")]
        public float speedBrooder = 50f;

        [Unit("Трясун"), Param("Скорость", "Скорость трясуна. Шасси у него одно, на птичьих ногах.", 8, 300, 1, "пикс/с")]
        public float speedShaker = 75f;

        [Unit("Крючник")]
        [Param("Урон", "Сколько прочности один удар отнимает у Титана и у всего, во что попал.", 0, 20, 0.5f, "ед.")]
        public float grappleDamage = 1f;

        [Unit("Крючник"), Param("Кража энергии", THEFT, 0, 6, 0.5f, "г")]
        public float grappleTheft = 1f;

        /// <summary>
        /// Speed towards the tree. On the way back with its load it is a fifth slower, 56 × 0.8 =
        /// 44.8 px/s, so this one number changes both legs.
        /// </summary>
        [Unit("Крючник")]
        [Param("Скорость",
            "Скорость крючника на пути к дереву. К разлому с ношей он пятится на пятую часть медленнее.",
            8, 300, 1, "пикс/с")]
        public float speedGrapple = 56f;

        /// <summary>
        /// A mean rather than a steady speed: the wave of the body makes the leech now faster, now
        /// slower around it.
        /// </summary>
        [Unit("Пиявка")]
        [Param("Скорость", "С какой скоростью ползёт пиявка. Волна тела рвёт её ход вокруг этого числа.", 8, 300, 1, "пикс/с")]
        public float speedLeech = 41f;

        /// <summary>
        /// Used on the retreat alone. To speed up the frog's approach, change frogJumpLen or
        /// frogRest instead.
        /// </summary>
        [Unit("Лягушка")]
        [Param("Скорость отхода",
            "С какой скоростью лягушка отходит к разлому. В остальное время она прыгает.",
            8, 300, 1, "пикс/с")]
        public float speedFrog = 76f;

        [Unit("Песчаные блохи"), Param("Скорость", "Скорость стайки блох.", 8, 300, 1, "пикс/с")]
        public float speedSandFlea = 26f;

        [Unit("Буравчик")]
        [Param("Скорость под песком", "Скорость буравчика под песком. На поверхности он только прыгает.", 8, 300, 1, "пикс/с")]
        public float speedGimlet = 66f;

        [Unit("Перископ"), Param("Скорость под песком", "Скорость тела перископа под песком.", 8, 300, 1, "пикс/с")]
        public float speedPeriscope = 58f;

        [Unit("Навозник")]
        [Param("Скорость с шаром", "Скорость навозника, который катит шар, пятясь на голове.", 4, 120, 1, "пикс/с")]
        public float speedRoller = 36f;

        [Unit("Навозник"), Param("Скорость без шара", "Скорость навозника, который убегает без шара.", 8, 200, 1, "пикс/с")]
        public float rollerRunSpeed = 60f;

        /// <summary>
        /// Speed of the longest chain and the lower of two ends; chainSpeedOne is the other.
        /// Shorter pieces lie between 40 and 66 px/s, so tearing a chain makes its parts faster.
        /// Keep this below chainSpeedOne, or the order turns round.
        /// </summary>
        [Unit("Позвонец")]
        [Param("Скорость целой цепи",
            "Скорость целой цепи из десяти позвонков. Куски короче — быстрее, вплоть до одной головы.",
            4, 150, 1, "пикс/с")]
        public float speedChain = 40f;

        [Unit("Песчаный скат"), Param("Скорость полёта", "Скорость полёта ската.", 8, 300, 1, "пикс/с")]
        public float speedSaltwing = 90f;

        [Unit("Песчаный кит"), Param("Скорость полёта", "Скорость полёта кита.", 8, 300, 1, "пикс/с")]
        public float speedSandwhale = 55f;

        [Unit("Позвонец")]
        [Param("Скорость одной головы", "Скорость куска из одного черепа на собственных ножках.", 4, 200, 1, "пикс/с")]
        public float chainSpeedOne = 66f;

        // Numbers of creatures.
        [Group("Не боятся солнца")]
        [Creature]
        [Param("Не боятся солнца", "Этих тварей не прогоняет рассвет. Домой их отправит только выпуск кислорода.", 0, 99, 1)]
        public float[] sunProof = { 1f, 11f, 15f };

        /// <summary>
        /// Starts a chase, and chaseLose ends it. Between 110 and 220 px a creature keeps up a
        /// chase it has begun but does not begin a new one; without that gap, prey at the border
        /// would switch the chase on and off. Keep chaseLose the larger.
        /// </summary>
        [Group("Погоня")]
        [Param("Тварь замечает добычу с",
            "На каком расстоянии тварь замечает героя или машину и идёт за ними.",
            20, 400, 5, "пикс")]
        public float chaseSee = 110f;

        [Param("Тварь бросает погоню с",
            "Насколько далеко должна уйти добыча, чтобы тварь бросила погоню и пошла дальше к базе.",
            20, 800, 5, "пикс")]
        public float chaseLose = 220f;

        /// <summary>
        /// The second argument names the method BiteNote below as a plain string, so the two must
        /// be renamed together. The chance is in percent, not a fraction: 20 is one stop in five,
        /// and a bite of propBiteGrams = 0.5 then costs 0.1 g a stop on average.
        /// </summary>
        [Group("Кусачие фоны", "BiteNote")]
        [Param("Кусачие фоны: шанс удара",
            "С какой вероятностью враждебный фон — щупальце, шипы, улей, нарост заразы — бьёт героя, вставшего на его след.",
            0, 100, 0.5f, "%")]
        public float propBiteChance = 20f;

        /// <summary>
        /// The draw comes after standing this long, so a hero who keeps moving faster than
        /// propBiteStill is not put to it.
        /// </summary>
        [Param("Кусачие фоны: сколько стоять",
            "Сколько секунд надо простоять на таком следе, чтобы сработал жребий.",
            0, 5, 0.1f, "с")]
        public float propBiteDwell = 0.1f;

        /// <summary>
        /// A threshold of speed rather than full rest, so a slow drift still counts as standing. At
        /// 0 no speed is below it, and the hero would not count as standing at all.
        /// </summary>
        [Param("Кусачие фоны: «стоит» — это медленнее", "Медленнее этого герой считается стоящим.", 0, 60, 1, "пикс/с")]
        public float propBiteStill = 10f;

        [Param("Кусачие фоны: с какого сола", "Раньше этого сола враждебные фоны не бьют.", 1, 30, 1, "сол")]
        public float propBiteFrom = 2f;

        [Param("Кусачие фоны: урон",
            "Сколько граммов выбивает такой удар. Доли грамма так и отнимаются долями.",
            0, 3, 0.05f, "г")]
        public float propBiteGrams = 0.5f;

        /// <summary>
        /// The starting speed of the push, directed away from the middle of the scenery. It dies
        /// down, so the way covered is shorter than the speed alone suggests.
        /// </summary>
        [Param("Кусачие фоны: отброс",
            "С какой скоростью удар отбрасывает героя от середины фона. Гаснет она, как накат.",
            0, 400, 10, "пикс/с")]
        public float propBiteKnock = 200f;

        /// <summary>Whether dawn fails to drive this creature away.</summary>
        public bool SunProof(int creature) => CreatureList.Has(sunProof, creature, 1);

        /// <summary>
        /// Puts the bite rows into one Russian sentence, made anew from the current values at each
        /// call. With the defaults it says: a blow on average once in 5 stops, from 0.1 s, from sol
        /// 2. The grams and the knock are not in it.
        /// </summary>
        public string BiteNote()
        {
            // Has to come before the division below: with a chance of 0 the quotient would be
            // infinite and could not be rounded to a number of stops.
            if (propBiteChance <= 0) return "не бьют";
            // With a chance of p percent a stop, a blow comes on average once in 100 / p stops: 20
            // gives 5, and 15 gives 6.67, shown as a whole number. The field is a float, so the
            // division keeps its fraction until it is rounded. The dwell shows at most one
            // decimal, which matches the slider's step of 0.1.
            return $"удар в среднем раз на {Maths.RoundInt(100 / propBiteChance)} остановок на чужом фоне " +
                $"(от {propBiteDwell:0.#} с), с {Maths.RoundInt(propBiteFrom)}-го сола";
        }
    }
}
