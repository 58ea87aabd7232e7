namespace Tarnwel;

// The bot knows its energy as a player does: from a look into the open backpack, and roughly after that.
public sealed partial class BotBrain
{
    /// <summary>
    /// Seconds for which the bot trusts its last look at the backpack, and grams by which its guess may be off.
    /// </summary>
    const float MEMORY_T = 10, MEMORY_ERR = 3;

    /// <summary>Seconds of beam that open the backpack.</summary>
    const float PEEK_T = 0.25f;

    /// <summary>Grams that make no difference.</summary>
    const float CRUMB = 0.05f;

    float seenMoney, seenAt = NEVER, peekUntil = -1;

    float Money => seenMoney + Math.Clamp(Hero.Energy - seenMoney, -MEMORY_ERR, MEMORY_ERR);

    /// <summary>What it keeps back when paying: the energy is also its armour.</summary>
    float Reserve => (W.IsNight ? 2.5f : 1) + (RedSoon ? 1.5f : 0) + (level == Level.Novice ? 0.5f : 0);

    /// <summary>A blood night or an eclipse is coming.</summary>
    static bool RedSoon => W.BloodToday || W.Eclipse.Lives() && W.Eclipse.Now != Eclipse.Kind.None;

    static float Cap => CapNow(Hero);

    /// <summary>The load that it counts on carrying.</summary>
    static float CapNow(Protagonist h) => h.pack.Lives() ? Math.Max(3, 0.8f * h.pack.Capacity) : 8;

    static bool Full(Protagonist h) => h.Energy >= h.MaxEnergy - CRUMB || h.TankFull;

    bool MoneyKnown(float now) => now - seenAt <= MEMORY_T;

    /// <summary>A press of the beam would neither pay anything nor call the rocket's lift.</summary>
    static bool CanPeek() => !(W.BeamCandidate.Lives() && W.BeamCandidate.CanAccept()) && !NearLift(Hero.X, 40);

    void Glance(Protagonist h, float now)
    {
        if (h.pack.Lives() && !h.pack.Covered) (seenMoney, seenAt) = (h.Energy, now);
    }
}
