namespace Tarnwel;

// Turns the plan into movements of the hands.
public sealed partial class BotBrain
{
    /// <summary>Pixels per second below which a body counts as standing.</summary>
    const float STOP_V = 30;

    /// <summary>
    /// Boosting begins if the goal is further than START_D pixels and the boost cooler than COOL. It ends at STOP_D, or when the
    /// boost is as hot as HOT.
    /// </summary>
    const float BOOST_START_D = 220, BOOST_STOP_D = 110, BOOST_COOL = 0.55f, BOOST_HOT = 0.85f;

    /// <summary>Felt heat of the boost, from 0 to 1, at which the bot stops to let it cool, and at which it drives on.</summary>
    const float COOL_AT = 0.9f, COOL_DONE = 0.35f;

    /// <summary>FELT_ERR: how far off the felt heat may be. FELT_EVERY: seconds between two guesses.</summary>
    const float FELT_ERR = 0.15f, FELT_EVERY = 2;

    /// <summary>Seconds for which the bot watches at a wall: usually, and while creatures are there.</summary>
    const float LINGER = 4, LINGER_FOES = 9;

    bool boosting;
    float feltErr, feltAt = NEVER;

    /// <summary>
    /// patrolSide: the side that the bot watches, 0 before the first night. lingerUntil: game time until which it stays there; −1
    /// on the way.
    /// </summary>
    int patrolSide;
    float lingerUntil = -1;

    static GameConfig.WalkerCfg Drive => (Hero?.Kind ?? WalkerKind.Legs).Move;

    void Steer(float dt, float now)
    {
        if (now < peekUntil) Say("Загляну в рюкзак — сколько у меня?", Mood.Pack);
        else Say(plan?.What ?? "Соображаю, чем заняться", plan?.Mood ?? Mood.Think);
        var h = Hero;
        // Seconds of hesitation don't count as a stalled flow.
        if (hesitateT > 0) flowPlan = null;
        switch (plan == null || hesitateT > 0 ? Act.Cool : plan.Act)
        {
            case Act.Drive or Act.Home or Act.Explore or Act.Flee: Travel(h, now); break;
            case Act.Pay or Act.Take: Exchange(h, dt, now); break;
            case Act.Enter: EnterFactory(h, now); break;
            case Act.Patrol: Watch(h, now); break;
            case Act.Cool: Brake(h); break;
            case Act.Squash: Squash(h, now); break;
            case Act.Secret: SecretTick(h, now); break;
            case Act.Board: BoardTick(h, now); break;
            case Act.Escort: EscortTick(h); break;
            case Act.Orbit: OrbitTick(h, now); break;
        }
    }

    void Travel(Protagonist h, float now)
    {
        if (ProbeDue(now))
            Probe(now, $"до точки {plan.X - h.X:0}, скорость {h.Vx:0}, руль {hands.Axis:0}, за стенами {InsideWalls(h.X)}");
        if (DriveTo(h, plan.X, plan.Act == Act.Home ? 30 : 8, boost: true)) Brake(h);
    }

    void Watch(Protagonist h, float now)
    {
        if (!DriveTo(h, plan.X, 20, boost: true)) return;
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

    /// <summary>Drives a body to x; returns true once it stands within tol pixels.</summary>
    bool DriveTo(PlayerBody h, float x, float tol, bool boost)
    {
        float d = Math.Abs(x - h.X);
        if (d <= tol)
        {
            hands.Axis = 0;
            return Math.Abs(h.Vx) <= STOP_V;
        }
        int dir = Maths.Side(x - h.X);
        bool braking = h.Vx * dir > Drive.Cruise && d <= StopWay(h.Vx);
        hands.Axis = braking ? -dir : dir;
        var walker = h as Protagonist;
        float felt = walker != null ? Felt(walker) : 0;
        bool worth = boosting ? d > BOOST_STOP_D && felt < BOOST_HOT : d > BOOST_START_D && felt < BOOST_COOL;
        hands.Boost = boosting = boost && worth && !braking && walker is not { BoostLocked: true };
        return false;
    }

    /// <summary>Pixels that it takes to slow down to cruising speed by steering against the motion.</summary>
    static float StopWay(float vx) =>
        0.1f * Drive.Cruise + (vx * vx - Drive.Cruise * Drive.Cruise) / (2 * Math.Max(Drive.Turn, 20));

    void Brake(Protagonist h) => hands.Axis = Math.Abs(h.Vx) > Drive.Cruise + 5 ? -Maths.Side(h.Vx) : 0;

    /// <summary>Heat of the boost as it seems to the bot: a player has no gauge for it.</summary>
    float Felt(Protagonist h)
    {
        if (Time.Now - feltAt > FELT_EVERY) (feltAt, feltErr) = ((float)Time.Now, (2 * Draw() - 1) * FELT_ERR);
        return Maths.Clamp01(h.Heat + feltErr);
    }

    void Crawl(Protagonist h)
    {
        bool crawls = h.Status == Protagonist.Life.Crawling;
        hands.Axis = crawls && Away(HomeX) > 10 ? Maths.Side(HomeX - h.X) : 0;
        plan = null;
        Say(crawls ? "Разбит. Ползу к базе" : "Машина разбита", Mood.Wrecked);
    }
}
