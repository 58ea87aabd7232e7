namespace Tarnwel;

// Boards the titan, and decides what to do with it.
public sealed partial class BotBrain
{
    /// <summary>Pixels from the boss at which the titan stands to fight it.</summary>
    const float TITAN_RANGE = 480;

    /// <summary>Shares of the titan's hit points below which it goes home, and from which it sets out against the boss.</summary>
    const float TITAN_HURT = 0.5f, TITAN_READY = 0.85f;

    /// <summary>Pixels within which the titan notices creatures at night.</summary>
    const float TITAN_SEE = 640;

    /// <summary>Pixels up to which the titan's weapons reach a creature. It walks nearer to one that is farther off.</summary>
    const float TITAN_REACH = 360;

    /// <summary>Pixels from a creature at which the titan stops when it had to walk nearer.</summary>
    const float TITAN_STANCE = 300;

    /// <summary>Pixels from home at which the titan stands guard, and up to which it counts as being at home.</summary>
    const float TITAN_POST = 300;

    /// <summary>Least seconds between two changes of the side that the titan guards. The way there is part of them.</summary>
    const float TITAN_WATCH = 8;

    /// <summary>Pixels from the goal at which the titan has arrived.</summary>
    const float TITAN_THERE = 25;

    /// <summary>Pixels from its post at which the titan is on guard there: more than TITAN_THERE, where it stops.</summary>
    const float AT_POST = 30;

    /// <summary>
    /// Pixels in front of the titan's middle. BOARD_AT: the place at which the bot stops to climb in. BOARD_BACK, BOARD_FRONT:
    /// the limits between which it can.
    /// </summary>
    const float BOARD_AT = 10, BOARD_BACK = -50, BOARD_FRONT = 70;

    /// <summary>Pixels from the titan's middle outwards that must still be inside the walls: parked by day, and on guard.</summary>
    const float PARK_MARGIN = 80, GUARD_MARGIN = 60;

    /// <summary>Seconds between two tries to get in or out.</summary>
    const float BOARD_GAP = 1.5f;

    /// <summary>Time of the last try to get in or out.</summary>
    float boardPressAt = NEVER;

    /// <summary>The titan while nobody is in it; null if the partner is, or there is none.</summary>
    static TitanField EmptyTitan => TitanField.Busy ? null : TitanField.I.Alive();

    /// <summary>Whether the titan can be left where it stands: inside the walls, or near home on a side without any.</summary>
    static bool Sheltered(TitanField titan) =>
        SideHasWall(SideOf(titan.TitanX)) ? InsideWalls(titan.TitanX) : FromHome(titan.TitanX) < TITAN_POST;

    static float BoardX(TitanField titan) => titan.TitanX + BOARD_AT * titan.TitanFace;

    /// <summary>Drives the hero to the titan and climbs in. Gives the plan up if the titan is gone or taken.</summary>
    void BoardTick(Protagonist hero, float now)
    {
        if (EmptyTitan is not { Hp: > 0 } titan)
        {
            plan = null;
            return;
        }
        bool beside = (hero.X - titan.TitanX) * titan.TitanFace is > BOARD_BACK and < BOARD_FRONT && Math.Abs(hero.Vx) < STOP_V;
        if (DriveTo(hero, BoardX(titan), within: 10, boost: true) || beside) PressEvery(BOARD_GAP, ref boardPressAt, now);
    }

    void TitanTick(TitanField titan, float now)
    {
        if (titan.Hp < TITAN_HURT * titan.MaxHp)
            TitanTo(titan, HomeX, face: 0, "Титан ранен — веду домой, пусть латают", Mood.Home);
        else if (titan.NeedsMend && !TitanFit(titan) && !W.IsNight && FromHome(titan.TitanX) < TITAN_POST)
            TitanTo(titan, HomeX, face: 0, "Титана латают — жду", Mood.Home);
        else if (Boss is { } b && W.OxygenFreed && !CavesInWay())
            TitanTo(titan, b.X - TITAN_RANGE * SideOf(b.X), SideOf(b.X), "Иду Титаном на главный разлом!", Mood.Hunt);
        else if (W.IsNight) TitanGuards(titan, now);
        else TitanParks(titan, now);
    }

    /// <summary>
    /// Walks the titan behind the nearest wall, and leaves it there for the day. A pilot can change over only beside his walker.
    /// </summary>
    void TitanParks(TitanField titan, float now)
    {
        float inside = InsideX(titan.TitanX, PARK_MARGIN);
        if (Math.Abs(inside - titan.TitanX) > TITAN_THERE)
        {
            TitanTo(titan, inside, face: 0, "Утро — завожу Титана за стены", Mood.Home);
            return;
        }
        if (!titan.Swap.Near)
        {
            TitanTo(titan, titan.Swap.HeroX, face: 0, "Утро — веду Титана к шагоходу, пора пересаживаться", Mood.Home);
            return;
        }
        Wait("Утро — Титан за стеной, вылезаю, пора по делам", Mood.Think);
        PressEvery(BOARD_GAP, ref boardPressAt, now);
    }

    /// <summary>Fights the nearest creature in sight. Without one, the titan guards both sides of the base by turns.</summary>
    void TitanGuards(TitanField titan, float now)
    {
        // Pixels to the nearest creature, negative to the left; TITAN_SEE if none is near.
        float toFoe = TITAN_SEE;
        foreach (var e in eyes.EnemiesInView)
            if (e.Lives() && Math.Abs(e.X - titan.TitanX) < Math.Abs(toFoe)) toFoe = e.X - titan.TitanX;
        if (toFoe < TITAN_SEE)
        {
            int face = Maths.Side(toFoe);
            float stance = titan.TitanX + (Math.Abs(toFoe) > TITAN_REACH ? toFoe - TITAN_STANCE * face : 0);
            TitanTo(titan, InsideX(stance, GUARD_MARGIN), face, "Титан бьёт тварей у стены", Mood.Hunt);
            return;
        }
        // If the night began in the titan, no patrol has chosen a side yet.
        if (patrolSide == 0) patrolSide = 1;
        float post = InsideX(HomeX + patrolSide * TITAN_POST, GUARD_MARGIN);
        TitanTo(titan, post, patrolSide, "Титан сторожит базу", Mood.Watch);
        if (Math.Abs(titan.TitanX - post) < AT_POST && now > lingerUntil) (patrolSide, lingerUntil) = (-patrolSide, now + TITAN_WATCH);
    }

    /// <param name="face">Side to which the titan turns once it is there; 0 leaves it as it stands.</param>
    void TitanTo(TitanField titan, float x, int face, string doing, Mood feel)
    {
        Say(doing, feel);
        hands.Axis = Math.Abs(x - titan.TitanX) > TITAN_THERE ? Maths.Side(x - titan.TitanX) : face != titan.TitanFace ? face : 0;
    }
}
