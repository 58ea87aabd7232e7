namespace Tarnwel;

// The bot plans with its energy as a player knows it: exactly after a look into the open backpack, and roughly later.
public sealed partial class BotBrain
{
    /// <summary>Seconds for which the bot trusts its last look at the backpack.</summary>
    const float MEMORY_T = 10;

    /// <summary>
    /// Grams up to which the bot notices a change of its energy since its last look; it misses the rest of a larger one.
    /// </summary>
    const float MEMORY_ERR = 3;

    /// <summary>Seconds for which the bot holds the beam to open the backpack.</summary>
    const float PEEK_T = 0.25f;

    /// <summary>Grams that make no difference.</summary>
    const float CRUMB = 0.05f;

    /// <summary>Grams at the last look into the backpack, and the time of that look.</summary>
    float seenMoney, seenAt = NEVER;

    /// <summary>Time until which the beam is held to open the backpack.</summary>
    float peekUntil = -1;

    /// <summary>Grams that the bot believes it has.</summary>
    float Money => seenMoney + Math.Clamp(Hero.Energy - seenMoney, -MEMORY_ERR, MEMORY_ERR);

    /// <summary>Grams that the bot keeps back when it pays, because energy also protects the hero.</summary>
    float Reserve => (W.IsNight ? 2.5f : 1) + (RedSoon ? 1.5f : 0) + (level == Level.Novice ? 0.5f : 0);

    /// <summary>Whether a blood night or an eclipse is coming or under way.</summary>
    static bool RedSoon => W.BloodToday || W.Eclipse.Lives() && W.Eclipse.Now != Eclipse.Kind.None;

    static float Cap => CapNow(Hero);

    /// <summary>
    /// Grams that the bot counts as a full load: 80 percent of what the backpack can hold, but at least 3; 8 without a backpack.
    /// </summary>
    static float CapNow(Protagonist hero) => hero.pack.Lives() ? Math.Max(3, 0.8f * hero.pack.Capacity) : 8;

    static bool Full(Protagonist hero) => hero.Energy >= hero.MaxEnergy - CRUMB || hero.TankFull;

    bool MoneyKnown(float now) => now - seenAt <= MEMORY_T;

    /// <summary>Whether a short press of the beam would neither pay for anything nor call the rocket's lift.</summary>
    static bool CanPeek() => !(W.BeamCandidate.Lives() && W.BeamCandidate.CanAccept()) && !NearLift(Hero.X, within: 40);

    /// <summary>Begins to hold the beam, which opens the backpack.</summary>
    void LookIntoBackpack(float now) => peekUntil = now + PEEK_T;

    /// <summary>Reads the energy off the backpack if that is open.</summary>
    void Glance(Protagonist hero, float now)
    {
        if (hero.pack.Lives() && !hero.pack.Covered) (seenMoney, seenAt) = (hero.Energy, now);
    }
}
