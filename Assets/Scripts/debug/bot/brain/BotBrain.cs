namespace Tarnwel;

/// <summary>
/// The bot's mind. It follows one plan at a time, looks for a better one at a person's pace, and moves the hands. Times are game
/// seconds, places and distances pixels, energy grams.
/// </summary>
public sealed partial class BotBrain(
    Bot bot, BotEyes eyes, BotHands hands, BotBrain.Level level, int seed, List<BotBrain.RosterLine> roster)
{
    public enum Level { Perfect, Average, Novice }
    public enum Mood { Think, Fear, Search, Energy, Build, Robots, Watch, Home, Cool, Tree, Pack, Wrecked, Done, Hunt }

    /// <summary>Number of robots of a role that are wanted from a sol on.</summary>
    public readonly record struct RosterLine(Robot.Role Job, int Count, int From);

    /// <summary>A time long before the run.</summary>
    const float NEVER = -99;

    /// <summary>What the bot is doing, in its own words.</summary>
    public string Doing { get; set; } = "Осматриваюсь";
    public Mood Feel { get; set; }

    /// <summary>The bot's own chance, so that its whims don't touch the world's.</summary>
    readonly Random dice = new(unchecked(seed * 31 + 7));

    /// <summary>Whether this machine's player is the second one, in a party that belongs to another machine.</summary>
    public static bool IsGuest => World.OwnSeat != 0;

    static World W => World.I.Alive();
    static Protagonist Hero => W?.Protagonist.Alive();

    /// <summary>Returns a random number from 0 to 1.</summary>
    float Roll() => (float)dice.NextDouble();

    public void Tick(float dt, float now)
    {
        // A frame in which the bot drove nowhere ends its boost.
        boosting &= hands.Boost;
        hands.Beam = hands.Boost = false;
        if (OutOfPlay(now) || OutOfWalker(now) || Strayed(now)) return;
        Glance(Hero, now);
        Ponder(dt, now);
        Steer(dt, now);
        // Holding the beam opens the backpack, and the bot sees how much is in it.
        if (now < peekUntil) hands.Beam = true;
    }

    /// <summary>Handles the moments in which the hero can't be steered; returns whether this is one.</summary>
    bool OutOfPlay(float now)
    {
        if (W is { GameOver: true }) return Wait("Всё. Партия окончена", Mood.Done);
        if (Hero == null) return Wait("Жду, пока мир проснётся", Mood.Think);
        if (IsGuest) return Wait("В гостях играю только первым игроком — веди сам", Mood.Watch);
        if (ReleaseMenu.IsOpen)
        {
            if (!hands.Busy) hands.Press(BotHands.Tap.Cancel);
            return Wait("Случайно открыл меню — закрываю", Feel);
        }
        if (Travels(now)) return true;
        if (W.ScreenSeat == 0)
        {
            hands.Axis = 0;
            ShopTick(W.Shop);
            return true;
        }
        if (W.MenuOpen) return Wait(Doing, Feel);
        if (!Hero.IsWhole)
        {
            Crawl(Hero);
            return true;
        }
        if (!Hero.InCutscene) return false;
        if (NearLift(Hero.X, within: 80)) return Wait("Лифт ракеты", Mood.Pack);
        return W.Workshop.Alive() is { State: PackWorkshop.Phase.Handing }
            ? Wait("Мастерская надевает мне новый рюкзак", Mood.Pack)
            : Wait("Меня ведут — жду", Feel);
    }

    /// <summary>
    /// Waits for the end of a trip between the planet and the platform, and acts for the visitor on the platform's deck. Returns
    /// whether the hero is on such a trip, alive or as a new body.
    /// </summary>
    bool Travels(float now)
    {
        bool away = RocketFlight.Active || RocketLanding.Active || ShuttleDrop.Active || Respawn.HeroAway;
        // After the trip the plan would seem to have taken too long.
        if (away) plan = null;
        else tripByRocket &= RocketDock.HeroAboard || plan?.Act == Act.Orbit;
        if (RocketFlight.I.Alive()?.visit is { ShuttleGone: false } visit)
        {
            PlatformTick(visit, now);
            return true;
        }
        if (!away && !Respawn.I.Lives() && !RocketDock.HeroAboard) return false;
        return Wait(RocketDock.HeroAboard || RocketFlight.Active ? "В ракете" : "Новое тело спускается — жду", Mood.Wrecked);
    }

    /// <summary>Steers the pilot on foot or in the titan; returns whether he is out of his walker.</summary>
    bool OutOfWalker(float now)
    {
        if (Astronaut.Active && AstroEscape.I.Alive() is { Out: true } && ParkedWalker.I.Lives())
        {
            Say(AstroEscape.I.TitanLost ? "Титан погиб — бегу к шагоходу!" : "Я пешком — бегу к шагоходу!", Mood.Fear);
            // The way to a walker in the hangar leads through its gate.
            bool outside = ParkedWalker.I.InHangar && !SecretHangar.SeatIn(W, seat: 0);
            float x = outside ? W.Hq.Hangar.Guests.DoorX : ParkedWalker.I.X;
            if (DriveTo(Astronaut.I, x, within: 8, boost: false)) PressEvery(1, ref boardPressAt, now);
            return true;
        }
        // Somebody is in the titan, or changes over: he or his partner.
        if (!TitanField.Busy || TitanField.I.PilotSeat != 0) return false;
        if (!TitanField.SeatIn(0)) return Wait("Пересаживаюсь", Feel);
        // The plan that led him into the titan is carried out.
        plan = null;
        TitanTick(TitanField.I, now);
        return true;
    }

    void Say(string doing, Mood feel) => (Doing, Feel) = (doing, feel);

    /// <summary>Lets go of the wheel; always true.</summary>
    bool Wait(string doing, Mood feel)
    {
        hands.Axis = 0;
        Say(doing, feel);
        return true;
    }

    /// <summary>Taps, unless the hands are busy or the last tap was less than "gap" seconds ago.</summary>
    bool PressEvery(float gap, ref float pressedAt, float now, BotHands.Tap tap = BotHands.Tap.Up)
    {
        if (now - pressedAt <= gap || hands.Busy) return false;
        pressedAt = now;
        hands.Press(tap);
        return true;
    }

    void Record(string kind, string text, string mood = "") => bot.Chronicle.Event(kind, text, Hero.X, mood);
}
