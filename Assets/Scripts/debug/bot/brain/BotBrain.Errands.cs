namespace Tarnwel;

// Fetches a memory plank from a secret place, and leads a turret's orb to its mast.
public sealed partial class BotBrain
{
    enum SecretPhase { GoIn, Inside, GoOut }

    /// <summary>Pixels from the cabin's middle to its door (see SecretKit), and to where the bot opens the chest.</summary>
    const float CABIN_DOOR = 57, CABIN_CHEST = -60;

    /// <summary>Pixels from the middle of the forest's hiding place to where the bot opens the chest.</summary>
    const float FOREST_CHEST = 138;

    /// <summary>Seconds in a secret room after which the bot gives up its chest.</summary>
    const float SECRET_STAY = 25;

    /// <summary>Seconds between two tries at a door.</summary>
    const float SECRET_GAP = 1.2f;

    /// <summary>Pixels from an orb or a mast at which the bot stops.</summary>
    const float ESCORT_NEAR = 40;

    /// <summary>Pixels from which the bot waits for an orb that lags behind.</summary>
    const float ESCORT_LAG = 140;

    SecretPhase secretPhase;

    /// <summary>Game times at which the bot last pressed the key at a door, and at which it came into the room.</summary>
    float secretPressAt = NEVER, secretAt;

    /// <summary>The orb that the bot leads, and the turret to whose mast.</summary>
    TurretOrb escortOrb;
    Turret escortTo;

    void SecretTick(Protagonist hero, float now)
    {
        // The plan leads to the cabin's door or to the middle of the forest's hiding place; only its x tells which.
        bool inCabin = cabin.Lives() && Math.Abs(plan.X - cabin.X - CABIN_DOOR) < 1;
        bool inside = inCabin ? cabin.Inside : grove.Lives() && grove.Inside;
        if (secretPhase == SecretPhase.Inside)
        {
            OpenChest(hero, inCabin ? "cabin" : "forest", inCabin ? cabin.X + CABIN_CHEST : plan.X + FOREST_CHEST, now);
            return;
        }
        bool goesIn = secretPhase == SecretPhase.GoIn;
        Doing = goesIn ? "Вхожу в тайник" : "Выхожу из тайника";
        if (goesIn && inside) (secretAt, secretPhase) = (now, SecretPhase.Inside);
        else if (!goesIn && !inside) plan = null;
        else if (DriveTo(hero, plan.X, within: 6, boost: false)) PressEvery(SECRET_GAP, ref secretPressAt, now);
    }

    void OpenChest(Protagonist hero, string key, float x, float now)
    {
        Say("Внутри. Иду к сундуку за планкой памяти", Mood.Pack);
        bool taken = !ChestLeft(key);
        if (taken) Record("plank", $"взял планку памяти из сундука ({key})", "pack");
        if (taken || now - secretAt > SECRET_STAY) secretPhase = SecretPhase.GoOut;
        // Only a new press of the beam takes a plank: holding it does nothing.
        else if (DriveTo(hero, x, within: 10, boost: false)) hands.Beam = (int)(now * 3) % 2 == 0;
    }

    /// <summary>Leads the bot out of a secret room whose door it has opened by accident. Returns whether it is in one.</summary>
    bool Strayed(float now)
    {
        if (plan?.Act == Act.Secret || SecretGuests.Where(seat: 0) is not { } room) return false;
        Say("Не туда зашёл — выхожу", Mood.Think);
        if (DriveTo(Hero, room.DoorX, within: 6, boost: false)) PressEvery(SECRET_GAP, ref secretPressAt, now);
        return true;
    }

    void EscortTick(Protagonist hero)
    {
        var orb = escortOrb.Alive();
        bool free = orb is { Broken: false, State: not (TurretOrb.Phase.Seating or TurretOrb.Phase.Seated) };
        if (free && (orb.State < TurretOrb.Phase.Rising || orb.State == TurretOrb.Phase.Home))
        {
            bool circles = orb.State == TurretOrb.Phase.Home;
            Doing = circles ? "Шар кружит над базой — еду за ним" : "Подъезжаю к шару — пусть проснётся";
            DriveTo(hero, orb.X, ESCORT_NEAR, boost: false);
        }
        else if (free && escortTo.Lives())
        {
            bool lags = FromHero(orb.X) > ESCORT_LAG;
            Doing = lags ? "Жду шар — отстал" : "Веду шар турели к мачте";
            if (lags) Brake(hero);
            else DriveTo(hero, escortTo.X, ESCORT_NEAR, boost: false);
        }
        else
        {
            if (orb is { Seated: true }) Record("orb", "шар сел на мачту — турель готова", "build");
            plan = null;
        }
    }
}
