namespace Tarnwel;

// Offers the day's plans that cost no energy: trips to places, into the titan and up to the orbital platform.
public sealed partial class BotBrain
{
    /// <summary>Pixels from a workshop within which a pay mast belongs to it.</summary>
    const float WORKSHOP_HALF = 400;

    /// <summary>Plans a trip. Its score loses points for the way there (Dist) and for the danger (Risk).</summary>
    /// <param name="worth">Score of a trip without way and danger: about 100 for what can't wait, near 0 for pastimes.</param>
    static Plan Trip(float x, float worth, string what, Mood mood) => new(Act.Drive, x, worth - Dist(x) - Risk(x), what, mood);

    /// <summary>Plans a trip that is worth any distance, but not the risk of a night outside.</summary>
    /// <param name="limit">Seconds after which the bot gives up.</param>
    static Plan Pilgrimage(Entity to, float worth, float limit, string what, Mood mood) =>
        Aim(Act.Drive, to, worth - Risk(to.X), what, mood) with { Limit = limit };

    void OfferPack()
    {
        var workshop = W.Workshop;
        if (!BotEyes.Present(workshop)) return;
        if (workshop.State == PackWorkshop.Phase.Ready && W.Day >= 4)
            Offer(Pilgrimage(workshop, worth: 92, limit: 90, "Новый рюкзак готов — еду забирать", Mood.Pack));
        else if (workshop.State == PackWorkshop.Phase.Asleep)
            Offer(Pilgrimage(workshop, worth: 96, limit: 120,
                "Сначала — в мастерскую рюкзаков: кошелёк станет вдвое больше", Mood.Pack));
    }

    /// <summary>
    /// Offers trips to buried turrets and laboratories. The hero drops a beacon there, and robots dig them out.
    /// </summary>
    void OfferTurretSites(float now)
    {
        if (TurretsReady()) return;
        foreach (var turret in W.Turrets)
            if (Wanted(turret) && turret.State == Turret.Phase.Heap && !turret.Tagged)
                Offer(Trip(turret.X, worth: 87, "Еду к стоянке турели — брошу жучка, закажу раскопку", Mood.Build)
                    with { Target = turret, Limit = 60 });
        foreach (var lab in W.Labs)
            if (Wanted(lab) && lab.State == TurretLab.Phase.Buried && !lab.Tagged)
                Offer(Pilgrimage(lab, TurretWaitsPart() ? 92 : 84, limit: 90,
                    "Еду к лаборатории турели за пещеру — брошу жучка", Mood.Build));

        bool Wanted(Entity site) => site.Lives() && ArmedOn(SideOf(site.X)) == 0 && !Shunned(site, now);
    }

    void OfferRocket()
    {
        if (!RedSoon)
        {
            OfferFactory(World.HiveX, W.RocketHive, "«Улей»");
            OfferFactory(World.CarouselX, W.RocketCarousel, "«Карусель»");
            OfferFactory(World.SmelterX, W.RocketSmelter, "«Купель»");
        }
        if (W.RocketBuild.Alive() is { IsReady: false, Woke: false } && PartsReady() == 3 && W.Hq.Lives())
        {
            const string WHAT = "Все части ракеты готовы — еду к базе, пусть собирают";
            Offer(new(Act.Drive, W.Hq.X, Score: 85 - Dist(W.Hq.X), WHAT, Mood.Build));
        }
        // The rocket doesn't start without the second player, so he has to go up first.
        bool partnerReady = !Seat.Two || RocketDock.SeatUp(1);
        if (RocketReady && partnerReady && !W.PlatformVisited && DayLeft > 0.5f * World.DayLength && eyes.EnemiesInView.Count == 0)
            Offer(new(Act.Orbit, LiftX, Score: 90 - Dist(LiftX), "Ракета готова — лечу на платформу за воеводой", Mood.Search)
                { Limit = 90 });
    }

    /// <summary>
    /// Offers a first look at a workshop that has still to make its part of the rocket. Once its masts are known, paying them
    /// competes with other payments.
    /// </summary>
    void OfferFactory(float x, RocketWorkshop shop, string name)
    {
        if (float.IsNaN(x) || !shop.Lives() || shop.Ready || shop.Shipped) return;
        // The bot calls the pay masts of all three workshops "hive".
        if (eyes.Memory.Exists(s => s.Kind == "hive" && Math.Abs(s.X - x) < WORKSHOP_HALF)) return;
        Offer(Trip(x, worth: 80, $"Еду к фабрике {name} за пещеры — что ей нужно", Mood.Build) with { Limit = 90 });
    }

    void OfferTitan()
    {
        var titan = EmptyTitan;
        if (TitanFit(titan) && !CavesInWay() && Boss != null && W.OxygenFreed)
            Offer(BoardPlan(titan, score: 95, "Путь чист — сажусь в Титана, иду на главный разлом!"));
        if (titan is { Hp: > 0 } && !Sheltered(titan))
            Offer(BoardPlan(titan, score: 92, "Титан за стенами — сажусь и веду домой, беречь") with { Brave = true });
        if (TitanShaft.I.Alive() is { State: TitanShaft.Stage.Ready } shaft)
            Offer(new(Act.Drive, shaft.X, Score: 70 - Dist(shaft.X),
                "Титан готов — еду к шахте, пусть поднимается", Mood.Hunt));
    }

    void OfferTitanCode()
    {
        if (!TitanKey.Found && eyes.Knows(W.Institute))
            Offer(Trip(W.Institute.PadX, worth: 46, "Загляну к пульту института — там код шахты Титана", Mood.Search));
        if (TitanKey.Found && TitanShaft.I.Alive() is { Open: false } shaft)
            Offer(Trip(shaft.PadX, worth: 50, "Код есть — открываю шахту Титана", Mood.Build));
    }
}
