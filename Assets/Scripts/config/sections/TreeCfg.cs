/*
 * Carries the balance of the tree from repairing its plinth to the green world after its oxygen is
 * released. Costs, yields and growth times are set stage by stage, followed by care and withering,
 * the opening of the dome, the oxygen show, and then the sky, lawn, birds and weed. The class has
 * no logic: initializers give defaults and attributes give labels and ranges. Units change between
 * neighbours (seconds, sols, shares of a longer period, per second, per minute), so read the unit
 * before copying a value.
 */
namespace Tarnwel;

public partial class GameConfig
{
    /// <summary>The tree: its plinth, flask, growth and thirst, the release of its oxygen, and the green that follows.</summary>
    [Serializable]
    public class TreeCfg
    {
        [Group("Отладка")]
        [Param("Отладка дерева", "", "Выкл", "Вкл")]
        public float debug = 0f;

        [Group("Постамент")]
        [Param("Цена ремонта постамента", "", 1, 30, 1, "г")]
        public float fixCost = 6f;

        [Param("Ремонт постамента", "", 20, 400, 10, "с")]
        public float fixTime = 60f;

        [Param("Оседание наноса", "", 0.05f, 0.6f, 0.05f, "доля")]
        public float sandShare = 0.2f;

        /// <summary>
        /// Counted in whole nights through the step of 1, though stored as a float; 0 means no
        /// nights of hunting.
        /// </summary>
        [Group("Выдранное дерево")]
        [Param("Ночей охоты", "", 0, 10, 1, "ноч")]
        public float lostNights = 3f;

        /// <summary>
        /// The digit is the stage. Costs of 4, 5, 6, 7 and 8 g total 30 g. Each stage has its own
        /// field, so adding a sixth means a new field as well as a change wherever a stage number
        /// selects its cost.
        /// </summary>
        [Group("Колба")]
        [Param("Колба 1: просит", "", 1, 60, 1, "г")]
        public float domeCost1 = 4f;

        [Param("Колба 2: просит", "", 1, 60, 1, "г")]
        public float domeCost2 = 5f;

        [Param("Колба 3: просит", "", 1, 60, 1, "г")]
        public float domeCost3 = 6f;

        [Param("Колба 4: просит", "", 1, 60, 1, "г")]
        public float domeCost4 = 7f;

        [Param("Колба 5: просит", "", 1, 60, 1, "г")]
        public float domeCost5 = 8f;

        [Param("Колба: стройка", "", 10, 240, 5, "с")]
        public float domeTime = 30f;

        [Param("Колба: здоровье", "", 1, 200, 1, "ед.")]
        public float domeHp = 25f;

        /// <summary>
        /// Pixels of damage closed per second, not health points, so it cannot be compared directly
        /// with domeHp.
        /// </summary>
        [Param("Колба: заделка, пикс/с", "", 0.5f, 100, 0.5f, "пикс/с")]
        public float mendRate = 7f;

        [Param("Уборка осколков", "", 5, 120, 1, "с")]
        public float sweepTime = 26f;

        [Param("Колба: газ уходит", "", 0.5f, 10, 0.1f, "с")]
        public float gasFade = 3f;

        [Param("Колба: газ наливается", "", 0.5f, 10, 0.1f, "с")]
        public float gasFill = 3.2f;

        [Param("Полив", "", 5, 120, 1, "с")]
        public float fillTime = 26f;

        /// <summary>
        /// Yield for the stage in the name. The five defaults are 2 to 6 g, each 2 g less than the
        /// dome cost of the same stage, and add up to 20 g.
        /// </summary>
        [Group("Дерево отдаёт")]
        [Param("Дерево 1: отдаёт", "", 0, 60, 1, "г")]
        public float treeStore1 = 2f;

        [Param("Дерево 2: отдаёт", "", 0, 60, 1, "г")]
        public float treeStore2 = 3f;

        [Param("Дерево 3: отдаёт", "", 0, 60, 1, "г")]
        public float treeStore3 = 4f;

        [Param("Дерево 4: отдаёт", "", 0, 60, 1, "г")]
        public float treeStore4 = 5f;

        [Param("Дерево 5: отдаёт", "", 0, 60, 1, "г")]
        public float treeStore5 = 6f;

        /// <summary>
        /// The digit names the stage being reached, so growTime1 covers 0 to 1. The defaults rise
        /// from 10 to 50 s and total 150 s of growth, apart from any time lost to waiting or
        /// thirst.
        /// </summary>
        [Group("Рост по ступеням")]
        [Param("Рост 0 → 1", "", 3, 600, 1, "с")]
        public float growTime1 = 10f;

        [Param("Рост 1 → 2", "", 3, 600, 1, "с")]
        public float growTime2 = 20f;

        [Param("Рост 2 → 3", "", 3, 600, 1, "с")]
        public float growTime3 = 30f;

        [Param("Рост 3 → 4", "", 3, 600, 1, "с")]
        public float growTime4 = 40f;

        [Param("Рост 4 → 5", "", 3, 600, 1, "с")]
        public float growTime5 = 50f;

        [Group("Рост и уход")]
        [Param("Работа садовника", "", 1, 30, 1, "с")]
        public float workTime = 6f;

        [Param("Посадка", "", 4, 40, 1, "с")]
        public float plantTime = 15f;

        /// <summary>
        /// Time until thirst sets in; witherTime then covers the decline. The defaults give 90 + 60
        /// = 150 s for both periods.
        /// </summary>
        [Param("Жажда", "", 10, 400, 10, "с")]
        public float thirstTime = 90f;

        [Param("Увядание", "", 10, 400, 10, "с")]
        public float witherTime = 60f;

        [Param("Озеленение", "", 1, 60, 1, "с")]
        public float greenTime = 6f;

        /// <summary>
        /// A share, not seconds. Half of the 90 s thirstTime is 45 s, so changing thirstTime moves
        /// this moment too.
        /// </summary>
        [Param("Полив в ожидании", "", 0.1f, 1, 0.05f, "доля")]
        public float waitWaterAt = 0.5f;

        [Param("Увядание: редеет крона", "", 0, 0.6f, 0.02f, "доля")]
        public float witherThin = 0.12f;

        /// <summary>
        /// Grams lost per second. Over the 60 s witherTime it amounts to 3 g: more than the 2 g of
        /// a first-stage tree, half the 6 g of a fifth-stage one.
        /// </summary>
        [Param("Увядание: утечка", "", 0, 1, 0.01f, "г/с")]
        public float witherLeak = 0.05f;

        [Param("Увядание: газ убывает", "", 0, 0.95f, 0.05f, "доля")]
        public float witherGas = 0.6f;

        [Param("Листопад", "", 0, 40, 0.5f, "шт/с")]
        public float leafFall = 10f;

        [Param("Листопад: пригоршня", "", 0, 60, 1, "шт")]
        public float leafHandful = 14f;

        /// <summary>
        /// Paid for releasing the oxygen, apart from the dome costs; its range allows 0, unlike
        /// theirs.
        /// </summary>
        [Group("Финал: снятие купола")]
        [Param("Цена выпуска кислорода", "", 0, 40, 1, "г")]
        public float openCost = 15f;

        [Param("Снятие купола", "", 3, 40, 1, "с")]
        public float openTime = 9f;

        [Param("Вольный рост", "", 5, 600, 5, "с")]
        public float freeRise = 30f;

        [Group("Ожидание выпуска")]
        [Param("Ожидание: приближение", "", 10, 300, 5, "с")]
        public float oxyWaitNear = 60f;

        [Param("Ожидание: яркость", "", 0, 2, 0.05f, "×")]
        public float oxyWaitGlow = 1f;

        /// <summary>
        /// Starting rate in bubbles per second, rising to 22 at oxyBoilTo. The steam pair uses jets
        /// per minute, so the numbers are not comparable.
        /// </summary>
        [Param("Кипение: пузырей сперва", "", 0, 10, 0.1f, "шт/с")]
        public float oxyBoilFrom = 1.5f;

        [Param("Кипение: пузырей к выпуску", "", 0, 40, 1, "шт/с")]
        public float oxyBoilTo = 22f;

        /// <summary>
        /// Six jets a minute is one every 10 s; oxySteamTo at 150 is one every 0.4 s.
        /// </summary>
        [Param("Пар: струй сперва", "", 0, 60, 1, "раз/мин")]
        public float oxySteamFrom = 6f;

        [Param("Пар: струй к выпуску", "", 0, 300, 5, "раз/мин")]
        public float oxySteamTo = 150f;

        /// <summary>
        /// Per minute: 40 means a jolt about every 1.5 s. Zero must be handled before turning the
        /// rate into an interval.
        /// </summary>
        [Param("Кипение: толчки стекла", "", 0, 120, 2, "раз/мин")]
        public float oxyBoilShake = 40f;

        /// <summary>
        /// Length of the release, and the base for the shares below. Stretching it stretches the
        /// gathering and faceting with it, but not delays given in seconds, such as oxyShakeDelay.
        /// </summary>
        [Group("Выход кислорода в небо")]
        [Param("Выход кислорода: срок", "", 4, 60, 1, "с")]
        public float oxyTime = 14f;

        /// <summary>
        /// Share of oxyTime: 0.35 of 14 s is 4.9 s. With the 0.15 of oxyFacet, 2.1 s, the first two
        /// phases take half the show. At their maximums, 0.7 and 0.5, they would exceed the whole.
        /// </summary>
        [Param("Выход кислорода: сбор", "", 0.05f, 0.7f, 0.05f, "доля")]
        public float oxyGather = 0.35f;

        [Param("Выход кислорода: огранка", "", 0.05f, 0.5f, 0.05f, "доля")]
        public float oxyFacet = 0.15f;

        [Param("Выход кислорода: пыльца", "", 8, 400, 4, "шт")]
        public float oxyMotes = 120f;

        [Param("Выход кислорода: клубы", "", 4, 200, 2, "шт")]
        public float oxyPuffs = 54f;

        [Param("Выход кислорода: высота", "", 0.2f, 4, 0.1f, "×")]
        public float oxyRise = 0.55f;

        [Param("Выход кислорода: разлёт", "", 0.2f, 4, 0.1f, "×")]
        public float oxySpread = 2.8f;

        [Param("Выход кислорода: волна", "", 0, 60, 1, "пикс")]
        public float oxyWave = 16f;

        /// <summary>
        /// Full turns, with a sign: negative values twist the other way and 0 gives no twist.
        /// </summary>
        [Param("Выход кислорода: закрутка", "", -6, 6, 0.2f, "об")]
        public float oxySpin = 2.2f;

        [Param("Выход кислорода: крупность", "", 0.2f, 3, 0.1f, "×")]
        public float oxySize = 1f;

        [Param("Шквал: ширь", "", 100, 1500, 20, "пикс")]
        public float oxyGale = 360f;

        [Param("Шквал: густота", "", 0, 400, 10, "шт")]
        public float oxyGaleN = 70f;

        [Param("Шквал: длина росчерка", "", 4, 80, 2, "пикс")]
        public float oxyGaleLen = 14f;

        [Param("Шквал: высота", "", -200, 400, 10, "пикс")]
        public float oxyGaleUp = 50f;

        /// <summary>
        /// Limit on one side of the gathering, as the name says half. At 16 px per machine, 700 px
        /// has room for 43 whole places per side; a bigger crowd needs more width or a smaller
        /// oxyGatherGap.
        /// </summary>
        [Group("Голубое зарево")]
        [Param("Сбор к выпуску: предел шири", "", 200, 2000, 20, "пикс")]
        public float oxyGatherHalf = 700f;

        [Param("Сбор к выпуску: место на машину", "", 4, 80, 1, "пикс")]
        public float oxyGatherGap = 16f;

        [Param("Сбор к выпуску: рывок", "", 1, 1.5f, 0.05f, "×")]
        public float oxyGatherRush = 1.5f;

        [Param("Зарево: отсрочка", "", 0, 20, 0.5f, "с")]
        public float oxyBloomDelay = 6f;

        /// <summary>
        /// A share of a period, while oxyBloomDelay just above is in seconds.
        /// </summary>
        [Param("Зарево: срок", "", 0.1f, 1, 0.05f, "доля")]
        public float oxyBloomT = 1f;

        [Param("Зарево: ширь", "", 100, 3000, 20, "пикс")]
        public float oxyBloom = 1000f;

        [Param("Зарево: мягкость края", "", 0.02f, 1, 0.02f, "доля")]
        public float oxyBloomSoft = 0.6f;

        [Param("Зарево: сила", "", 0, 1, 0.05f, "доля")]
        public float oxyBloomK = 0.66f;

        /// <summary>
        /// Seconds of delay. Nine plus the 3 s of oxyShakeTime ends at 12 s, inside a 14 s release
        /// counted from the same start; shortening oxyTime can leave the shake running past it.
        /// </summary>
        [Group("Тряска при выпуске")]
        [Param("Тряска: отсрочка", "", 0, 30, 0.5f, "с")]
        public float oxyShakeDelay = 9f;

        [Param("Тряска: сила", "", 0, 12, 0.5f, "пикс")]
        public float oxyShakeAmp = 3f;

        [Param("Тряска: длительность", "", 0.3f, 5, 0.1f, "с")]
        public float oxyShakeTime = 3f;

        [Group("Небо после кислорода")]
        [Param("Небо голубеет", "", 3, 300, 1, "с")]
        public float skyTime = 15f;

        /// <summary>
        /// Speed of the blue front. With a 2 s oxyBlend, the band still changing colour behind it
        /// is about 200 px wide, so a faster wave also has a softer edge.
        /// </summary>
        [Param("Волна синевы: скорость", "", 20, 2000, 10, "пикс/с")]
        public float oxyRush = 100f;

        [Param("Волна синевы: перелив", "", 0.2f, 10, 0.1f, "с")]
        public float oxyBlend = 2f;

        [Param("Затишье перед выпуском", "", 5, 240, 5, "с")]
        public float openHush = 45f;

        [Group("Зеваки")]
        [Param("Сбор зевак", "", 3, 60, 1, "с")]
        public float marvelTime = 14f;

        // Biomes without a number of their own have fresh grass.
        public float grassDry = 0f;

        /// <summary>
        /// Desert value for grassDry, which is 0 elsewhere unless a biome has its own. The link is
        /// the string "grassDry", which the compiler does not check, so renaming that field means
        /// changing the string too.
        /// </summary>
        [Group("Жухлая трава")]
        [Biome("desert", "grassDry"), Param("Трава: жухлость", "", 0, 1, 0.05f, "доля")]
        public float grassDryDesert = 0.5f;

        /// <summary>
        /// Read with lawnPerSol: growing at 3500 px per sol, the lawn covers 660 px in about 0.19
        /// of a sol.
        /// </summary>
        [Group("Лужайка")]
        [Param("Лужайка: ширина", "", 60, 1600, 10, "пикс")]
        public float lawnHalf = 660f;

        [Param("Лужайка: за сол", "", 20, 20000, 10, "пикс/сол")]
        public float lawnPerSol = 3500f;

        /// <summary>
        /// Twice the growth rate, so a lawn disappears in half the time it took to spread.
        /// </summary>
        [Param("Лужайка: угасание за сол", "", 20, 20000, 10, "пикс/сол")]
        public float lawnFadePerSol = 7000f;

        /// <summary>
        /// First of three timed steps: infected for 1 s, withered for 3, then sinking for 4, or 8 s
        /// altogether. The first two may be zero; lawnSinkTime may not.
        /// </summary>
        [Param("Лужайка: заражённое стоит", "", 0, 20, 0.1f, "с")]
        public float lawnSickTime = 1f;

        [Param("Лужайка: жухлое стоит", "", 0, 30, 0.1f, "с")]
        public float lawnDryTime = 3f;

        [Param("Лужайка: жухлое уходит в землю за", "", 0.1f, 20, 0.1f, "с")]
        public float lawnSinkTime = 4f;

        [Param("Лужайка: выжженный след лежит", "", 0, 600, 1, "с")]
        public float lawnAshTime = 10f;

        [Param("Лужайка: густота в середине", "", 0.05f, 1, 0.05f, "доля")]
        public float lawnCenter = 1f;

        [Param("Пучки: густота", "", 0, 2, 0.05f, "×")]
        public float lawnTufts = 1f;

        [Param("Бахрома: густота", "", 0, 2, 0.05f, "×")]
        public float lawnFringe = 1f;

        [Param("Лужайка: всход", "", 0.5f, 60, 0.5f, "с")]
        public float lawnSproutTime = 6f;

        /// <summary>
        /// A percentage from 0 to 100, while lawnTufts and lawnFringe are multipliers: 50 here is
        /// half, but 1 there is the normal amount.
        /// </summary>
        [Param("Вкрапления: густота", "", 0, 100, 1, "%")]
        public float lawnAccents = 50f;

        /// <summary>
        /// Width of the thinning border. Taken inward from a 660 px reach, 500 leaves 160 px of
        /// full lawn; the slider goes to 1500, more than the default lawn has.
        /// </summary>
        [Group("Край лужайки")]
        [Param("Край лужайки: сход на нет", "", 10, 1500, 5, "пикс")]
        public float lawnEdge = 500f;

        [Param("Край лужайки: проплешины", "", 0, 1, 0.05f, "доля")]
        public float lawnBald = 0.75f;

        [Param("Край лужайки: размер проплешин", "", 20, 600, 5, "пикс")]
        public float lawnBaldStep = 110f;

        /// <summary>
        /// In sols, whereas lawnPlinthTime, also about the plinth, is in seconds. Moss therefore
        /// follows the length of the day and the plinth lawn does not.
        /// </summary>
        [Group("Мох на постаменте")]
        [Param("Мох на постаменте: зарастает за", "", 0.2f, 10, 0.1f, "сол")]
        public float mossSols = 2f;

        [Group("Лужайка на постаменте")]
        [Param("На постаменте: вырастает за", "", 10, 3600, 10, "с")]
        public float lawnPlinthTime = 160f;

        [Param("Божья коровка: раз в (секунд)", "", 0, 3600, 10, "с")]
        public float lawnBugEvery = 60f;

        [Param("Пчёлка: раз в (секунд)", "", 0, 3600, 10, "с")]
        public float lawnBeeEvery = 30f;

        [Group("Птицы")]
        [Param("Птицы: через сколько после кислорода", "", 0, 5, 0.05f, "сол")]
        public float birdDelay = 0.5f;

        [Param("Птицы: стаек разом не больше", "", 1, 6, 1, "шт")]
        public float birdFlocks = 1f;

        /// <summary>
        /// Earliest gap between flocks, with birdGapMax as the latest. Keep this one lower; the
        /// defaults allow 20 to 60 s.
        /// </summary>
        [Param("Птицы: новая стайка не раньше", "", 2, 300, 1, "с")]
        public float birdGapMin = 20f;

        [Param("Птицы: новая стайка не позже", "", 2, 600, 1, "с")]
        public float birdGapMax = 60f;

        /// <summary>
        /// Smallest flock, birdMax the largest. When drawing whole numbers, note that Unity's
        /// integer Random.Range leaves out its upper bound, so reaching 6 needs 7 there.
        /// </summary>
        [Param("Птицы: в стайке от", "", 1, 6, 1, "шт")]
        public float birdMin = 2f;

        [Param("Птицы: в стайке до", "", 1, 6, 1, "шт")]
        public float birdMax = 6f;

        /// <summary>
        /// First tree stage at which the weed can appear, with weedTo as the last. The labels
        /// include both ends, so 3 and 5 cover stages 3, 4 and 5.
        /// </summary>
        [Group("Сорняк")]
        [Param("Сорняк: со ступени", "", 0, 5, 1)]
        public float weedFrom = 3f;

        [Param("Сорняк: по ступень", "", 0, 5, 1)]
        public float weedTo = 5f;

        /// <summary>
        /// A minimum distance to the hero: raising it makes the weed rarer to meet, not more
        /// common.
        /// </summary>
        [Param("Сорняк: герой дальше", "", 0, 10000, 50, "пикс")]
        public float weedHeroAway = 2000f;

        /// <summary>
        /// The restart flag applies here and to weedZone because both set out places at the start
        /// of a game.
        /// </summary>
        [Param("Сорняк: от края постамента", "", 0, 600, 5, "пикс", restart: true)]
        public float weedGap = 25f;

        [Param("Сорняк: безопасная зона", "", 0, 400, 5, "пикс", restart: true)]
        public float weedZone = 25f;

        [Param("Сорняк: граммов до взрыва", "", 1, 20, 1, "г")]
        public float weedGrams = 6f;

        [Param("Сорняк: вянет за", "", 1, 60, 0.5f, "с")]
        public float weedWilt = 15f;

        /// <summary>
        /// Limits how far the watering robot strays from the weed. The hop of 140 px is shorter
        /// than this 250 px reach; making hops longer than the reach would leave little room to
        /// move.
        /// </summary>
        [Param("Лейка у сорняка: отходит не дальше", "", 40, 1000, 10, "пикс")]
        public float weedFussReach = 250f;

        [Param("Лейка у сорняка: за сорняк к дереву", "", 20, 400, 5, "пикс")]
        public float weedFussTree = 80f;

        [Param("Лейка у сорняка: перебежка", "", 20, 600, 10, "пикс")]
        public float weedFussHop = 140f;

        [Param("Лейка у сорняка: к самому стеблю", "", 0, 1, 0.05f)]
        public float weedFussNear = 0.45f;

        /// <summary>
        /// Shortest pause between moves, with weedFussPauseMax as the longest; keep them in that
        /// order. Both at zero would remove standing still altogether.
        /// </summary>
        [Param("Лейка у сорняка: стоит от", "", 0, 20, 0.1f, "с")]
        public float weedFussPauseMin = 0.8f;

        [Param("Лейка у сорняка: стоит до", "", 0, 20, 0.1f, "с")]
        public float weedFussPauseMax = 3.5f;
    }
}
