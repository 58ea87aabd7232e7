namespace Tarnwel;

// Turns the plan into movements of the hands.
public sealed partial class BotBrain
{
    /// <summary>Pixels per second below which a body counts as standing.</summary>
    const float STOP_V = 30;

    /// <summary>
    /// Pixels to a plan's goal, and to the base on the way home, at which the bot stops. They are less than DONE_D and
    /// HOME_DONE_D, or else the bot would stand there and never be done.
    /// </summary>
    const float STOP_D = 8, HOME_STOP_D = 30;

    /// <summary>Pixels to the goal beyond which boosting may begin, and at which it ends.</summary>
    const float BOOST_START_D = 220, BOOST_STOP_D = 110;

    /// <summary>Heat of the boost, from 0 to 1, below which boosting may begin, and at which it ends.</summary>
    const float BOOST_COOL = 0.55f, BOOST_HOT = 0.85f;

    /// <summary>Felt heat of the boost, from 0 to 1, at which the bot stops to let it cool, and at which it drives on.</summary>
    const float COOL_AT = 0.9f, COOL_DONE = 0.35f;

    /// <summary>Greatest error of the heat that the bot feels.</summary>
    const float FELT_ERR = 0.15f;

    /// <summary>Seconds between two guesses of the heat.</summary>
    const float FELT_EVERY = 2;

    /// <summary>Seconds for which the bot watches a side of the base: usually, and if it meets creatures there.</summary>
    const float LINGER = 4, LINGER_FOES = 9;

    /// <summary>Whether the bot boosted in the last frame. Other limits hold for going on than for beginning.</summary>
    bool boosting;

    /// <summary>Present error of the felt heat, and the time at which it was drawn.</summary>
    float feltErr, feltAt = NEVER;

    /// <summary>The side that the bot watches, −1 or 1; 0 before its first watch.</summary>
    int patrolSide;

    /// <summary>
    /// Game time until which the bot watches this side; −1 while it walks there. In a titan, the time runs on the way there too.
    /// </summary>
    float lingerUntil = -1;

    /// <summary>Speeds of the bot's own walker. They are also used while it steers another body.</summary>
    static GameConfig.WalkerCfg Drive => (Hero?.Kind ?? WalkerKind.Legs).Move;

    void Steer(float dt, float now)
    {
        if (now < peekUntil) Say("Загляну в рюкзак — сколько у меня?", Mood.Pack);
        else Say(plan?.What ?? "Соображаю, чем заняться", plan?.Mood ?? Mood.Think);
        var hero = Hero;
        // Seconds of hesitation don't count as a stalled flow of energy.
        if (hesitateT > 0) flowPlan = null;
        switch (plan == null || hesitateT > 0 ? Act.Cool : plan.Act)
        {
            case Act.Drive or Act.Home or Act.Explore or Act.Flee: Travel(hero, now); break;
            case Act.Pay or Act.Take: Exchange(hero, dt, now); break;
            case Act.Enter: EnterFactory(hero, now); break;
            case Act.Patrol: Watch(hero, now); break;
            case Act.Cool: Brake(hero); break;
            case Act.Squash: Squash(hero, now); break;
            case Act.Secret: SecretTick(hero, now); break;
            case Act.Board: BoardTick(hero, now); break;
            case Act.Escort: EscortTick(hero); break;
            case Act.Orbit: OrbitTick(hero, now); break;
        }
    }

    void Travel(Protagonist hero, float now)
    {
        if (ProbeDue(now))
            Probe(now, $"до точки {plan.X - hero.X:0}, скорость {hero.Vx:0}, руль {hands.Axis:0}, " +
                $"за стенами {InsideWalls(hero.X)}");
        if (DriveTo(hero, plan.X, within: plan.Act == Act.Home ? HOME_STOP_D : STOP_D, boost: true)) Brake(hero);
    }

    void Watch(Protagonist hero, float now)
    {
        if (!DriveTo(hero, plan.X, within: 20, boost: true)) return;
        bool foes = FoesAt(patrolSide), left = patrolSide < 0;
        if (lingerUntil < 0) lingerUntil = now + (foes ? LINGER_FOES : LINGER);
        Feel = foes ? Mood.Fear : Mood.Watch;
        Doing = (SideHasWall(patrolSide), foes) switch
        {
            (true, true) => "Твари у стены! Смотрю, держатся ли наши",
            (true, false) => left ? "Левая стена держится. Погляжу ещё" : "Правая стена держится. Погляжу ещё",
            (false, true) => "Твари, а стены тут нет!",
            _ => left ? "Слева стены нет — стерегу край базы" : "Справа стены нет — стерегу край базы",
        };
    }

    /// <summary>Drives a body to x; returns true once it stands there.</summary>
    /// <param name="within">Pixels from x at which the body has arrived.</param>
    bool DriveTo(PlayerBody body, float x, float within, bool boost)
    {
        float away = Math.Abs(x - body.X);
        if (away <= within)
        {
            hands.Axis = 0;
            return Math.Abs(body.Vx) <= STOP_V;
        }
        int dir = Maths.Side(x - body.X);
        bool braking = body.Vx * dir > Drive.Cruise && away <= StopWay(body.Vx);
        hands.Axis = braking ? -dir : dir;
        var walker = body as Protagonist;
        float felt = walker != null ? Felt(walker) : 0;
        bool worth = boosting ? away > BOOST_STOP_D && felt < BOOST_HOT : away > BOOST_START_D && felt < BOOST_COOL;
        hands.Boost = boosting = boost && worth && !braking && walker is not { BoostLocked: true };
        return false;
    }

    /// <summary>
    /// Pixels that it takes to slow down to cruising speed by steering against the motion, and a tenth of a second's way to spare.
    /// </summary>
    static float StopWay(float vx) =>
        0.1f * Drive.Cruise + (vx * vx - Drive.Cruise * Drive.Cruise) / (2 * Math.Max(Drive.Turn, 20));

    /// <summary>Steers against the motion down to cruising speed, and then lets go: from there a walker stops at once.</summary>
    void Brake(Protagonist hero) => hands.Axis = Math.Abs(hero.Vx) > Drive.Cruise + 5 ? -Maths.Side(hero.Vx) : 0;

    /// <summary>Heat of the boost as it seems to the bot: a player has no gauge for it.</summary>
    float Felt(Protagonist hero)
    {
        if (Time.Now - feltAt > FELT_EVERY) (feltAt, feltErr) = ((float)Time.Now, (2 * Roll() - 1) * FELT_ERR);
        return Maths.Clamp01(hero.Heat + feltErr);
    }

    /// <summary>Steers a wrecked hero: he crawls home if he still can.</summary>
    void Crawl(Protagonist hero)
    {
        bool crawls = hero.Status == Protagonist.Life.Crawling;
        hands.Axis = crawls && FromHero(HomeX) > 10 ? Maths.Side(HomeX - hero.X) : 0;
        plan = null;
        Say(crawls ? "Разбит. Ползу к базе" : "Машина разбита", Mood.Wrecked);
    }
}
