namespace Tarnwel;

// Chooses the best plan of the moment. Danger comes first. At night the first plan of a fixed order is taken, and by day whatever
// is urgent, or else the winner of a contest.
public sealed partial class BotBrain
{
    /// <summary>Pixels at which a creature makes the bot flee; fewer by day while a squad is out.</summary>
    const float FLEE_AT = 150, FLEE_AT_WITH_SQUAD = 110;

    /// <summary>Seconds for which the bot doesn't top up after a source gave nothing. By day an empty tank doesn't wait.</summary>
    const float REFUEL_PAUSE = 20;

    /// <summary>Whether the bot has the energy to throw creatures off the robots with its own shield.</summary>
    bool shielding;

    /// <summary>The best plan now; null if every candidate of the day was refused.</summary>
    Plan Best(float now) => Escape() ?? (W.IsNight ? NightPlan(now) : Urgent(now) ?? Contest(now));

    bool MayRefuel(float now) => now - fullAt > REFUEL_PAUSE;

    /// <summary>Plans to get out of a boss's lair, or away from creatures; null without a threat, or if the bot dares to stay.</summary>
    Plan Escape()
    {
        if (InLair(Hero.X)) return new(Act.Flee, LairEdge(), Score: 130, "Здесь логово босса — ухожу!", Mood.Fear);
        if (plan is { Brave: true } && Money > 3 || shielding && !float.IsNaN(ShieldTarget())) return null;
        float radius = !W.IsNight && SquadOut() != null ? FLEE_AT_WITH_SQUAD : FLEE_AT;
        bool outside = !InsideWalls(Hero.X);
        if (!Threats.Any(e => FromHero(e.X) <= radius && (outside || InsideWalls(e.X)))) return null;
        float x = FleeX(Hero);
        string what = outside && InsideWalls(x) ? "Твари рядом! Отхожу за стены" : "Твари рядом — бегу от них, где их нет";
        return new(Act.Flee, x, Score: 120, what, Mood.Fear);
    }

    Plan NightPlan(float now)
    {
        if (Money < 0.95f * Cap && MayRefuel(now) && NearestSource(now, insideOnly: true) is { } source)
            return Aim(Act.Take, source.Thing, score: 92, $"Подзаправлюсь у {Name(source.Kind)} — ночь длинная", Mood.Energy);
        if (NightPayment(now) is { } payment) return payment;
        if (CoolNeeded(Hero)) return CoolPlan();
        if (EmptyTitan is { } titan && titan.Hp > TITAN_HURT * titan.MaxHp)
            return BoardPlan(titan, score: 93, "Ночь — сажусь в Титана сторожить стены");
        return Patrol();
    }

    /// <summary>Plans one of the few payments that are worth making in the dark.</summary>
    Plan NightPayment(float now)
    {
        float spend = Money - Reserve;
        var open = Payable(now);
        if (spend > 2 && open.FirstOrDefault(s => s.Kind == "crawler" && CanRescue(s.X)) is { } fallen)
        {
            const string WHAT = "Павший военный — поднимаю, пока не истлел";
            return Aim(Act.Pay, fallen.Thing, score: 94, WHAT, Mood.Robots) with { Brave = true };
        }
        if (open.FirstOrDefault(s => IsDeposit(s) && InsideWalls(s.X) && spend > Math.Max(s.Thing.Owed, 1)) is { } order)
            return Aim(Act.Pay, order.Thing, score: 91, Describe(order) + " — внутри стен, хоть и ночь", MoodOf(order));
        if (spend > 0.5f && open.FirstOrDefault(s => s.Thing is Wall wall && IsFirstWall(wall) && !Hot(s.X)) is { } gap)
            return Aim(Act.Pay, gap.Thing, score: 93, "Стены с этой стороны нет — строю, хоть и ночь", Mood.Build);
        return spend > 2 && PiggyWall(now) is { } piggy && InsideWalls(Homeward(piggy.X, way: 60))
            ? piggy with { Score = 90 }
            : null;
    }

    /// <summary>Things that could be paid when they were last seen.</summary>
    IEnumerable<BotEyes.Seen> Payable(float now) =>
        eyes.Memory.Where(s => s.Accepts && !Shunned(s.Thing, now) && !OutOfReach(s.X));

    /// <summary>
    /// Whether the bot dares to go to a fallen fighter: he lies behind the walls or just outside, or close by while it has plenty of
    /// energy.
    /// </summary>
    bool CanRescue(float x) => InsideWalls(Homeward(x, way: 160)) || Money >= Math.Max(0.5f * Cap, 4) && FromHero(x) < 400;

    static bool IsDeposit(BotEyes.Seen s) => s.Kind is "ore" or "rock" or "pile";

    /// <summary>Returns the x that lies "way" pixels nearer to the headquarters.</summary>
    static float Homeward(float x, float way) => x - SideOf(x) * way;

    /// <summary>Plans what can't wait by day: the way home, cooling down or an empty tank; null when nothing presses.</summary>
    Plan Urgent(float now)
    {
        // Seconds that the way home takes, with some to spare.
        float homeNeed = RideTime(FromHero(HomeX)) + 12 + (RedSoon ? 25 : 0);
        if (DayLeft < homeNeed + 40 && FromHero(HomeX) > FAR && AcidRun(now) is { } acid) return acid;
        if (DayLeft < homeNeed) return new(Act.Home, HomeX, Score: 88, "Скоро ночь — еду за стены", Mood.Home) { Limit = 150 };
        if (CoolNeeded(Hero) && eyes.EnemiesInView.Count == 0) return CoolPlan();
        if (Money > Reserve + 0.3f) return null;
        return NearestSource(now, insideOnly: false) is { } source
            ? Aim(Act.Take, source.Thing, score: 80, "Бак пуст — заправляюсь у " + Name(source.Kind), Mood.Energy)
            : Explore(score: 30, "Бак пуст. Где взять энергию — не знаю. Ищу");
    }

    /// <summary>Plans to crush an acid fruit, which speeds the walker up, when home is far and the night near.</summary>
    Plan AcidRun(float now)
    {
        if (AcidToCrush(Hero, now) is not { } plant) return null;
        if ((plant.FruitX - Hero.X) * (HomeX - Hero.X) <= 0 || FromHero(plant.FruitX) >= 500) return null;
        return new(Act.Squash, plant.FruitX, Score: 89, "Домой далеко — раздавлю кислотную ягоду и долечу", Mood.Hunt)
        {
            Target = plant, Limit = 25,
        };
    }
}
