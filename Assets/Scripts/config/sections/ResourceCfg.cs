/*
 * Sets the economy of the game: how much crystal and iron lies on the map, what digging costs and
 * how long it takes, and how the station, power bank and caravan store or multiply energy. Most of
 * it is plain floats read by other code, with the hints in the attributes stating their rules. The
 * power bank also has its arithmetic here: ReactorInCap rounds the inlet size, ReactorGain counts
 * complete portions, and ReactorOutCap adds the two. ReactorNote and CaravanNote turn current
 * settings into summary text and change nothing.
 */
namespace Tarnwel;

public partial class GameConfig
{
    /// <summary>Crystal and iron, how they are mined, and the places that store and trade energy.</summary>
    [Serializable]
    public class ResourceCfg
    {
        /// <summary>
        /// Counted per Constant and per side: with two Constants on a side, the default gives 2 × 2
        /// = 4 veins there.
        /// </summary>
        [Group("Кристалл")]
        [Param("Жилы кристалла",
            "Сколько жил кристалла на каждую Константу с каждой стороны. Хотя бы одна есть всегда.",
            0, 20, 1, "шт", restart: true)]
        public float crystalCount = 2f;

        [Param("Энергии в кристалле", "Сколько граммов в целом кристалле.", 1, 32, 1, "г")]
        public float crystalEnergy = 12f;

        [Param("Время раскопки кристалла", "За сколько секунд шахтёр разбивает купол, пока не выйдет кристалл.", 1, 40, 1, "с")]
        public float crystalDig = 30f;

        /// <summary>
        /// Regrowth has two stages in a row: 60 s of waiting, then 5 s of crystalGrow, so a vein is
        /// back about 65 s after it empties.
        /// </summary>
        [Param("Восстановление кристалла",
            "Через сколько секунд на месте опустевшей жилы начинает расти новая. Самая первая, у базы, не отрастает.",
            5, 600, 5, "с")]
        public float crystalRegen = 60f;

        [Param("Прорастание кристалла", "За сколько секунд новая жила выходит из земли.", 1, 20, 1, "с")]
        public float crystalGrow = 5f;

        /// <summary>
        /// Paid before digging, so a whole crystal of 12 g leaves a profit of 9 g.
        /// </summary>
        [Param("Цена разработки кристалла", "Сколько граммов берёт жучок, чтобы позвать шахтёра к жиле.", 1, 10, 1, "г")]
        public float crystalCost = 3f;

        [Group("Железо")]
        [Param("Залежи железа", "Сколько залежей железа на каждую Константу с каждой стороны.", 0, 30, 1, "шт", restart: true)]
        public float ironCount = 3f;

        /// <summary>
        /// The percentage applies to ironCount, not to all deposits on the side: 70% of 3 is 2.1
        /// before any rounding, even when several Constants multiply the total.
        /// </summary>
        [Param("Железо: из них в лесу",
            "Сколько залежей лежит в лесу мёртвых деревьев, гуще к его середине, — в " +
            "процентах от числа на одну Константу. Остальные разбросаны, хотя бы одна.",
            0, 100, 5, "%", restart: true)]
        public float ironForest = 70f;

        [Param("Время вскрытия железа", "За сколько секунд шахтёр вскрывает залежь.", 1, 45, 1, "с")]
        public float ironDig = 20f;

        /// <summary>
        /// The ore returns first and the rock closes over it afterwards, so the full cycle is 90 +
        /// 4 = 94 s at the defaults.
        /// </summary>
        [Param("Восстановление железа",
            "Через сколько секунд пустая залежь снова полна руды. Потом над ней ещё отрастает камень.",
            10, 300, 5, "с")]
        public float ironRegen = 90f;

        [Param("Отрастание камня железа", "Сколько секунд после этого камень над жилой поднимается обратно.", 1, 20, 1, "с")]
        public float ironGrow = 4f;

        [Param("Цена разработки железа", "Сколько граммов берёт жучок, чтобы позвать шахтёра к залежи.", 1, 10, 1, "г")]
        public float ironCost = 3f;

        [Group("Большая куча железа")]
        [Param("Время раскопки большой кучи",
            "За сколько секунд шахтёр раскапывает большую кучу до конца. По пути открываются три куска руды.",
            5, 180, 1, "с")]
        public float pileDig = 36f;

        [Param("Цена раскопки большой кучи", "Сколько граммов берёт жучок, чтобы позвать шахтёра к большой куче.", 1, 20, 1, "г")]
        public float pileCost = 3f;

        /// <summary>
        /// A switch stored as a float, with 0 for off and 1 for on. Off, the countdown of pileRegen
        /// runs even while the dug-out ore still lies on the ground.
        /// </summary>
        [Param("Не растёт, пока выкопанное не унесли",
            "Включено — отсчёт до новой кучи ждёт, пока все три выброшенных куска ещё лежат на земле.",
            "Выкл", "Вкл")]
        public float pileWaitHaul = 0f;

        [Param("Восстановление большой кучи", "Через сколько секунд раскопанная куча начинает отрастать.", 10, 900, 10, "с")]
        public float pileRegen = 180f;

        [Param("Отрастание большой кучи", "За сколько секунд она отрастает.", 2, 30, 1, "с")]
        public float pileGrow = 8f;

        [Group("Куча, надутая ветром")]
        [Param("Ветровая куча: снова через, от",
            "Через сколько солов самое раннее после раскопки ветер может надуть новую кучу.",
            0, 10, 1, "сол")]
        public float windAgainMin = 1f;

        [Param("Ветровая куча: снова через, до",
            "Через сколько солов самое позднее ветер может за это взяться.",
            0, 10, 1, "сол")]
        public float windAgainMax = 3f;

        /// <summary>
        /// Rolled once each morning after the waiting period of windAgainMin to windAgainMax sols.
        /// At 50% a new pile takes two mornings on average.
        /// </summary>
        [Param("Ветровая куча: шанс в утро",
            "Когда срок вышел — с какой вероятностью новая куча появляется каждое утро.",
            0, 100, 5, "%")]
        public float windChance = 50f;

        /// <summary>
        /// The range begins at the default of 300, so the setting can only push wind piles farther
        /// from the middle of the world.
        /// </summary>
        [Param("Ветровая куча: от базы не ближе", "Ближе этого к середине мира ветровая куча не ложится.", 300, 3000, 50, "пикс")]
        public float pileNear = 300f;

        /// <summary>
        /// Changes how the salvo looks, not how fast the pile is dug; that pace comes from pileDig.
        /// </summary>
        [Group("Ракетный залп шахтёра")]
        [Param("Ракеток в залпе",
            "Сколько крошечных ракет шахтёр пускает за один залп. Куча от их числа раскапывается не быстрее.",
            1, 12, 1, "шт")]
        public float salvoRockets = 7f;

        /// <summary>
        /// Each gap varies by half either way, so 0.07 gives 0.035 to 0.105 s. Seven rockets have
        /// six gaps, about 0.42 s from first launch to last.
        /// </summary>
        [Param("Ракетки друг за другом",
            "Сколько секунд в среднем между двумя пусками одного залпа, плюс-минус половина.",
            0, 0.5f, 0.01f, "с")]
        public float salvoStagger = 0.07f;

        [Param("Пауза между залпами",
            "Сколько секунд шахтёр ждёт после последней воткнувшейся ракетки до следующего залпа.",
            0.1f, 5, 0.1f, "с")]
        public float salvoPause = 0.9f;

        /// <summary>
        /// The flight time limits override this speed: at 120 px/s, a path under 36 px still takes
        /// 0.3 s and one over 168 px still takes 1.4 s.
        /// </summary>
        [Param("Скорость ракетки",
            "С какой скоростью ракетка летит по дуге. Летит она не меньше 0,3 и не больше 1,4 секунды.",
            40, 400, 5, "пикс/с")]
        public float salvoSpeed = 120f;

        /// <summary>
        /// The rise is at most half of this value: 26 px of arc lifts a rocket no more than 13 px.
        /// </summary>
        [Param("Высота дуги залпа",
            "Насколько выгнута дуга: ракетка поднимается не выше чем на половину " +
            "этого. У каждой свой выгиб, и залп расходится веером.",
            4, 80, 1, "пикс")]
        public float salvoArc = 26f;

        [Param("Разброс попаданий", "На сколько попадания расходятся от середины цели — в процентах ширины кучи.", 0, 50, 1, "%")]
        public float salvoScatter = 40f;

        /// <summary>
        /// Lower edge of the band that rockets hit, with salvoDepthHi as the upper. Both follow the
        /// pile's height at that spot: where it is 50 px high, the band runs from 10 to 30 px.
        /// </summary>
        [Param("Попадания в толщу: от",
            "Ниже этого ракетки не втыкаются — в процентах высоты кучи в этом месте.",
            0, 100, 5, "%")]
        public float salvoDepthLo = 20f;

        [Param("Попадания в толщу: до", "Выше этого они не втыкаются.", 0, 100, 5, "%")]
        public float salvoDepthHi = 60f;

        [Param("Ракетка тлеет до взрыва", "Сколько секунд воткнувшаяся ракетка тлеет до взрыва.", 0, 3, 0.05f, "с")]
        public float salvoFuse = 1f;

        /// <summary>
        /// Spreads the explosions around salvoFuse: 1 s with 50% gives fuses from 0.5 to 1.5 s.
        /// </summary>
        [Param("Разнобой взрывов", "На сколько процентов срок каждой ракетки короче или длиннее.", 0, 100, 5, "%")]
        public float salvoFuseJitter = 50f;

        [Param("Сила взрыва ракетки",
            "Во сколько раз больше пыли, дыма, комьев и осколков от каждой ракетки и когда куча лопается. Ноль — ни следа.",
            0, 3, 0.1f, "×")]
        public float salvoBlast = 1f;

        [Group("Станция")]
        [Param("Бак станции", "Сколько граммов хранит станция.", 1, 30, 1, "г")]
        public float capacity = 6f;

        /// <summary>
        /// Its range reaches 30 but the tank's size limits it, so raising this above capacity has
        /// no effect unless capacity grows too.
        /// </summary>
        [Param("Запас на старте", "Сколько граммов в ней в начале игры. Не больше бака.", 0, 30, 1, "г", restart: true)]
        public float startEnergy = 3f;

        /// <summary>
        /// Holds for full light. At 0.12 g/s the station needs 25 s to fill from 3 g to 6 g.
        /// </summary>
        [Param("Солнечные панели", "Сколько граммов в секунду собирают солнечные панели на полном свету.", 0, 2, 0.01f, "г/с")]
        public float solarRate = 0.12f;

        /// <summary>
        /// Separates collecting from giving, so the station doesn't hand out tiny amounts as they
        /// arrive. Once empty, it needs about 8.3 s of full sun to reach 1 g again.
        /// </summary>
        [Param("Порог отдачи",
            "Станция отдаёт, только накопив столько граммов. Начав, отдаёт всё — и копит до порога снова.",
            0, 6, 1, "г")]
        public float minGive = 1f;

        [Param("Цена заказа юнита",
            "Сколько граммов берёт пристройка завода, прежде чем открыть ворота.",
            1, 12, 1, "г", restart: true)]
        public float orderCost = 2f;

        [Param("Цена переоснащения",
            "Сколько граммов берёт пристройка, которую на стенде ставят отдельно от завода. В партии таких нет.",
            1, 12, 1, "г", restart: true)]
        public float refitCost = 2f;

        /// <summary>
        /// The second argument matches the name of the ReactorNote method below; keep the two the
        /// same when renaming.
        /// </summary>
        [Group("Повербанк", "ReactorNote", level: 2, parent: "Банки денег")]
        [Param("Повербанк: ёмкость входа",
            "Сколько граммов вмещает вход повербанка. Больше за ночь не прореагирует.",
            1, 30, 1, "г", restart: true)]
        public float reactorCap = 15f;

        /// <summary>
        /// Only complete portions count, because ReactorGain rounds down: a stake of 14 g gives two
        /// portions and 15 g gives three. CRUMB lets 4.996 g still pass as 5. A value below 1 makes
        /// the gain 0, which also keeps the division away from zero.
        /// </summary>
        [Param("Повербанк: вклад на прибавку",
            "За каждые столько внесённых граммов реакция к утру даёт прибавку.",
            1, 30, 1, "г", restart: true)]
        public float reactorPer = 5f;

        [Param("Повербанк: прибавка", "Сколько граммов прибавляет каждая полная порция вклада.", 0, 10, 1, "г", restart: true)]
        public float reactorBonus = 1f;

        /// <summary>
        /// Asked of each camel separately: three camels take 18 g and bring back 27 g a day later,
        /// a gain of 9 g.
        /// </summary>
        [Group("Караван", "CaravanNote", level: 2)]
        [Param("Караван: вклад верблюда",
            "Сколько граммов берёт каждый верблюд, прежде чем встать. Встали все — караван уходит.",
            1, 30, 1, "г")]
        public float caravanAsk = 6f;

        [Param("Караван: привоз верблюда",
            "Сколько граммов золотым песком привозит каждый верблюд ровно через сутки.",
            1, 60, 1, "г")]
        public float caravanBring = 9f;

        [Param("Караван: верблюдов наибольшее",
            "До скольких верблюдов вырастает караван: второй приходит со второго похода, третий — с третьего.",
            1, 3, 1, "шт")]
        public float caravanMax = 3f;

        [Param("Караван: скорость",
            "С какой скоростью идёт караван. Оазисы — в половине суток пути от стоянки.",
            5, 60, 1, "пикс/с", restart: true)]
        public float caravanSpeed = 20f;

        // Grams added before rounding down, so that a rounding error doesn't cost a whole portion.
        const float CRUMB = 0.005f;

        /// <summary>Returns the grams that the power bank adds to a stake by morning.</summary>
        public float ReactorGain(float stake) =>
            reactorPer < 1 || reactorBonus <= 0 ? 0 : MathF.Floor((stake + CRUMB) / reactorPer) * reactorBonus;

        /// <summary>Grams that the power bank's inlet holds.</summary>
        public float ReactorInCap => Math.Max(1, Maths.Round(reactorCap));

        /// <summary>Grams that the power bank's outlet holds: a full inlet and what that gains.</summary>
        public float ReactorOutCap => ReactorInCap + ReactorGain(ReactorInCap);

        /// <summary>
        /// Builds its text from the rounded capacities, so it follows the settings. At the defaults
        /// the inlet is 15 g, floor(15.005 / 5) × 1 adds 3 g, and the note shows 15 g in and 18 g
        /// by morning.
        /// </summary>
        public string ReactorNote() =>
            $"полный вход {ReactorInCap:0} г → утром {Maths.RoundInt(ReactorOutCap)} г; реакция — только при полном входе";

        /// <summary>
        /// Depends on the world section too, since the length of day and night decides how far the
        /// oases lie.
        /// </summary>
        public string CaravanNote()
        {
            var world = I.world;
            // Half a full day of travel at caravan speed, which is treated as at least 5 px/s.
            // With a day of 300 and a night of 180, speed 20 gives 20 × 480 × 0.5 = 4800 px.
            float oasis = Math.Max(5, caravanSpeed) * (world.dayLength + world.nightLength) * 0.5f;
            return $"вклад {Maths.RoundInt(caravanAsk)} г → через сутки {Maths.RoundInt(caravanBring)} г у каждого; " +
                $"оазисы в {Maths.RoundInt(oasis)} пикс от стоянки";
        }
    }
}
