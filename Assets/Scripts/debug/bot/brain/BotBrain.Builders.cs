namespace Tarnwel;

// Makes plans for single errands, and finds their targets. A result of null or NaN means that the errand makes no sense now.
public sealed partial class BotBrain
{
    /// <summary>Pixels behind the outer wall at which the bot watches.</summary>
    const float PATROL_IN = 40;

    /// <summary>Pixels from home at which the bot watches on a side without a wall.</summary>
    const float PATROL_BARE = 60;

    /// <summary>Pixels within which the bot looks for leeches and sand fleas, which can be run over.</summary>
    const float SQUASH_SEE = 420;

    /// <summary>Share of the boost that the bot needs to run over a leech or a flea.</summary>
    const float SQUASH_BOOST = 0.6f;

    /// <summary>Pixels from a robot within which a creature counts as attacking it.</summary>
    const float AT_ROBOT = 70;

    /// <summary>Pixels that the bot keeps from the eye in the rock (RiftBoss) while it explores.</summary>
    const float BOSS_BERTH = LAIR + 120;

    /// <summary>Pixels that the bot keeps from the end of the map while it explores.</summary>
    const float EDGE_BERTH = 200;

    /// <summary>Pixels from home up to which the bot strolls once everything is known.</summary>
    const float STROLL = 1600;

    /// <summary>Returns the thing nearest to the hero, or null if none is within reach.</summary>
    static T Nearest<T>(IEnumerable<T> things, Func<T, float> x, float reach = float.MaxValue) where T : class =>
        things.Where(thing => FromHero(x(thing)) < reach).MinBy(thing => FromHero(x(thing)));

    /// <summary>
    /// Plans to store energy in a wall that wouldn't be ready by night: all but a gram is paid now, the rest at dawn.
    /// </summary>
    Plan PiggyWall(float now)
    {
        var walls = Payable(now).Where(s => s.Thing is Wall wall && !Hot(s.X) && !UpgradeInTime(wall) && wall.Owed > 1.5f);
        if (Nearest(walls, s => s.X, reach: 700) is not { Thing: Wall piggy } seen) return null;
        string what = $"Поздно строить — откладываю энергию в {WallName(piggy)}, утром доплачу";
        return Aim(Act.Pay, piggy, score: 46 - Dist(seen.X), what, Mood.Build) with { KeepOwed = 1 };
    }

    /// <summary>X at which a creature attacks a robot outside the walls by day, or NaN.</summary>
    float ShieldTarget()
    {
        if (W.IsNight) return float.NaN;
        var attackers = eyes.EnemiesInView
            .Where(e => e.Lives() && !InsideWalls(e.X) && Robots.Any(r => Math.Abs(r.X - e.X) < AT_ROBOT));
        return Nearest(attackers, e => e.X)?.X ?? float.NaN;
    }

    /// <summary>Whether the boost is locked, or too hot. Felt is its heat as the bot guesses it, 0 to 1.</summary>
    bool CoolNeeded(Protagonist hero) => hero.BoostLocked || Felt(hero) > COOL_AT;

    static Plan CoolPlan() => new(Act.Cool, Hero.X, Score: 95, "Шасси перегрелось — стою, остываю", Mood.Cool);
    static Plan BoardPlan(TitanField titan, float score, string what) => new(Act.Board, BoardX(titan), score, what, Mood.Hunt);

    Plan Patrol()
    {
        if (patrolSide == 0) patrolSide = Roll() < 0.5f ? -1 : 1;
        float wall = OuterWall(patrolSide), x = HomeX + patrolSide * (wall > 0 ? wall - PATROL_IN : PATROL_BARE);
        bool foes = FoesAt(patrolSide), left = patrolSide < 0;
        string what = wall <= 0 ? "Ночь. Стены там нет — стерегу базу"
            : foes ? $"Твари у {(left ? "левой" : "правой")} стены! Еду посмотреть"
            : $"Ночь. Еду проверить {(left ? "левую" : "правую")} стену";
        return new(Act.Patrol, x, Score: 70, what, foes ? Mood.Fear : Mood.Watch) { Limit = 90 };
    }

    AcidPlant AcidToCrush(Protagonist hero, float now)
    {
        if (hero.BoostLocked || Felt(hero) > 0.3f) return null;
        var ripe = AcidPlant.All.Where(p => p.Lives() && !p.Crushed && !Shunned(p, now));
        return Nearest(ripe.Where(p => eyes.InView(p.FruitX) && !InLair(p.FruitX) && !Hot(p.FruitX)), p => p.FruitX, FAR);
    }

    Enemy LeechToSquash(Protagonist hero, float now)
    {
        if (hero.BoostLocked || Felt(hero) > 1 - SQUASH_BOOST) return null;
        var soft = eyes.EnemiesInView
            .Where(e => BotEyes.Present(e) && e.Enabled && e.Squashable && !Shunned(e, now) && !InLair(e.X));
        return Nearest(soft, e => e.X, SQUASH_SEE);
    }

    /// <summary>
    /// Plans a way to the nearest ground not yet seen. It leads to the caves and beyond them only on a calm morning, with a load of
    /// energy.
    /// </summary>
    Plan Explore(float score, string what)
    {
        bool bold = !W.IsNight && !RedSoon && DayLeft > 0.5f * World.DayLength && Money >= 0.8f * Cap;
        float hi = bold ? World.WORLD_HALF - EDGE_BERTH : Math.Min(World.CAVE_X - BEFORE_CAVES, World.WORLD_HALF), lo = -hi;
        if (Boss is { } b && b.X > HomeX) hi = Math.Min(hi, b.X - BOSS_BERTH);
        else if (Boss != null) lo = Math.Max(lo, Boss.X + BOSS_BERTH);
        float x = eyes.Unexplored(Hero.X, Math.Max(lo, WayEnd(side: -1)), Math.Min(hi, WayEnd(side: 1)));
        if (float.IsNaN(x)) (x, what) = (HomeX + (Roll() < 0.5f ? -1 : 1) * Roll() * STROLL, "Объезжаю знакомые места");
        x = Math.Clamp(x, WayEnd(side: -1), WayEnd(side: 1));
        return new(Act.Explore, x, score - Dist(x) - Risk(x), what, Mood.Search) { Limit = 90 };
    }

    /// <summary>Plans to wake a turret's orb that has been dug out, and to lead it to a free mast.</summary>
    Plan EscortPlan()
    {
        static bool Follows(TurretOrb.Phase state) =>
            state is TurretOrb.Phase.Dug or TurretOrb.Phase.Escort or TurretOrb.Phase.Home;
        var orb = W.Orbs.Find(o => o.Lives() && !o.Broken && Follows(o.State));
        if (orb == null) return null;
        var turret = W.Turrets.Where(t => t.Lives() && t.MastDone && !t.Orb.Lives()).MinBy(t => Math.Abs(t.X - orb.X));
        bool asleep = orb.State == TurretOrb.Phase.Dug;
        if ((asleep ? orb.X : turret?.X) is not { } x || Hot(x) || Risk(x) > 0) return null;
        (escortOrb, escortTo) = (orb, turret);
        string what = asleep ? "Бужу шар турели" : "Веду шар турели к мачте";
        return new(Act.Escort, x, (turret != null ? 84 : 80) - Dist(x), what, Mood.Build) { Limit = 120 };
    }

    Plan SecretPlan()
    {
        FindSecrets();
        var (x, what) =
            cabin.Lives() && ChestLeft("cabin") ? (cabin.X + CABIN_DOOR, "Загляну в кабину на остове — там сундук")
            : grove.Lives() && ChestLeft("forest") ? (grove.X, "Загляну в тайник в лесу — там сундук")
            : default;
        if (what == null || Hot(x) || Risk(x) > 0) return null;
        return new(Act.Secret, x, Score: 54 - Dist(x), what, Mood.Search) { Limit = 70 };
    }
}
