namespace Tarnwel;

// The contest of the day: every plan that makes sense is offered, and the highest score wins. On a tie the earlier one does.
// Scores are points; Dist and Risk return the points that a plan loses for a long way and for a late return.
public sealed partial class BotBrain
{
    /// <summary>
    /// A trip that leads nearer to the first caves than this many pixels, or past them, needs a load of energy.
    /// </summary>
    const float BEFORE_CAVES = 200;

    /// <summary>Pixels behind a squad's last robot at which the bot follows.</summary>
    const float BEHIND_SQUAD = 90;

    /// <summary>The best plan offered until now.</summary>
    Plan leader;

    /// <summary>Best score of the plans that were refused because the bot carries too little energy for them.</summary>
    float farWant;

    /// <summary>Lets the errands of the day compete; returns the plan with the highest score, or null.</summary>
    Plan Contest(float now)
    {
        (leader, farWant) = (null, 0);
        bool wantRobots = RobotsLacking(out var job) >= 1;
        // With forced input, the bot's makeshift when its virtual device fails, it can't order in the factory.
        if (wantRobots && W.Factory.Alive() is { Ready: true } factory && DoorOpens && hands.Kind != BotHands.Device.Forced)
        {
            float score = 86 - Dist(factory.X);
            Offer(new(Act.Enter, factory.X, score, "Еду в цех за " + JobAcc(job), Mood.Robots) { Job = job });
        }
        OfferPack();
        var saving = OfferPayments(wantRobots, now);
        if (Money > Reserve + 2) Offer(PiggyWall(now));
        OfferRefuelling(saving, now);
        OfferFights(now);
        Offer(EscortPlan());
        OfferTurretSites(now);
        OfferRocket();
        OfferTitan();
        Offer(SecretPlan());
        OfferTitanCode();
        Offer(Explore(score: 12, "Ищу кристаллы, коконы и спутники"));
        return leader;
    }

    /// <summary>Enters a plan into the contest, unless it is out of reach, too dangerous, or needs more energy.</summary>
    void Offer(Plan candidate)
    {
        if (candidate == null || OutOfReach(candidate.X)) return;
        if (LacksLoad(candidate))
        {
            farWant = Math.Max(farWant, candidate.Score);
            return;
        }
        if (InLair(candidate.X) || candidate.Act != Act.Orbit && NearLift(candidate.X, within: 45)) return;
        if (!candidate.Brave && candidate.Act != Act.Squash && Hot(candidate.X)) return;
        if (leader == null || candidate.Score > leader.Score) leader = candidate;
    }

    /// <summary>Whether a plan leads to the caves or past them, and the bot carries too little energy for that.</summary>
    bool LacksLoad(Plan candidate)
    {
        if (candidate.Act is Act.Take or Act.Home or Act.Flee) return false;
        if (FromHome(candidate.X) <= World.CAVE_X - BEFORE_CAVES) return false;
        if (candidate.Target is PackWorkshop workshop && (W.ZeroSol || workshop.State == PackWorkshop.Phase.Ready)) return false;
        return Money < (IsLabTrip(candidate) ? 5 : 0.8f * Cap);
    }

    /// <summary>An order for which the bot carries too little energy yet, and the order's score.</summary>
    /// <param name="Need">Grams that the bot must carry for it, besides its reserve.</param>
    readonly record struct Saving(BotEyes.Seen For, float Need, float Score);

    /// <summary>Offers every payment, except those for which the bot should refuel first; returns the best of these.</summary>
    Saving OfferPayments(bool wantRobots, float now)
    {
        Saving saving = default;
        foreach (var seen in Payable(now))
        {
            float worth = Worth(seen, wantRobots);
            if (worth <= 0) continue;
            float score = worth - (seen.Kind == "lab" ? 0 : Dist(seen.X)) - Risk(seen.X);
            float owed = seen.Thing.Owed, need = Math.Min(owed, Cap - Reserve - 0.5f);
            if (seen.Kind == "warlord") need = Math.Max(need, 0.85f * Cap - Reserve);
            if (owed > 0.01f && need - CRUMB > Money - Reserve && MayRefuel(now))
            {
                if (score > saving.Score) saving = new(seen, need, score);
                continue;
            }
            var payment = Aim(Act.Pay, seen.Thing, score, Describe(seen), MoodOf(seen));
            payment.Floor = seen.Kind == "reactor_in" ? 0.5f * Cap : 0;
            payment.Brave = seen.Kind == "crawler" && (SquadOut() != null || Money >= Math.Max(0.4f * Cap, 3));
            Offer(payment);
        }
        return saving;
    }

    void OfferRefuelling(Saving saving, float now)
    {
        var source = NearestSource(now, insideOnly: false);
        if (source != null && saving.For != null)
        {
            string what = "Коплю на целый заказ: " + Lower(Describe(saving.For));
            Offer(Take(source, saving.Score - 3, what) with { Enough = Reserve + saving.Need + 0.3f });
        }
        if (!MayRefuel(now)) return;
        if (source != null && Money < 0.9f * Cap)
            Offer(Take(source, (Cap - Money) * 2 + 40 - Risk(source.X), Hoarding(source.Kind)));
        var station = W.Station;
        if (eyes.Knows(station) && station.CanSupply() && Money < 0.95f * Cap && !Shunned(station, now))
            Offer(Aim(Act.Take, station, score: 50 - Dist(station.X), "Выкачиваю солнечную станцию до дна", Mood.Energy));
        if (source != null && farWant > 0) Offer(Take(source, farWant - 2, "Набираю полный рюкзак перед вылазкой за пещеры"));
    }

    static Plan Take(BotEyes.Seen s, float worth, string what) => Aim(Act.Take, s.Thing, worth - Dist(s.X), what, Mood.Energy);

    /// <summary>Returns the words for draining a source of this kind to have energy in store.</summary>
    static string Hoarding(string kind) => kind switch
    {
        "cocoon" => "Выкачиваю кокон — энергия впрок",
        "satellite" => "Выкачиваю упавший спутник — энергия впрок",
        _ => "Запасаю энергию впрок у " + Name(kind),
    };

    void OfferFights(float now)
    {
        if (LeechToSquash(Hero, now) is { } prey)
        {
            string what = prey is SandFleas ? "Блохи! Раздавлю с разгона" : "Пиявка! Раздавлю с разгона";
            Offer(Aim(Act.Squash, prey, score: 66, what, Mood.Hunt) with { Limit = 25 });
        }
        var squad = SquadOut();
        // The bot begins to shield robots with a lot of energy, and goes on until it has little.
        shielding = shielding ? Money > Math.Max(0.35f * Cap, 3) : Money >= Math.Max(0.6f * Cap, 6);
        // World x of a creature that the bot drives against, to save a robot by its own shield; NaN for none.
        float foe = shielding ? ShieldTarget() : float.NaN;
        if (!float.IsNaN(foe) && !InLair(foe))
        {
            string what =
                squad != null ? "Прикрываю отряд собой — бейте по пещере!" : "Тварь бьёт наших — влезу, щит её отбросит";
            Offer(new(Act.Drive, foe, Score: 87 - Dist(foe), what, Mood.Hunt) { Limit = 15, Brave = true });
        }
        if (squad == null) return;
        float rear = SquadRear(squad) - BEHIND_SQUAD * squad.Side;
        if (InLair(rear)) return;
        var follow = Trip(rear, worth: 84, "Иду за отрядом воеводы — подниму павших", Mood.Robots);
        Offer(follow with { Limit = 30, Brave = true });
    }
}
