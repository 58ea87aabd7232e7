namespace Tarnwel;

// While a lost hero comes back and nobody else is on the ground, the biome waits for him: it is emptied of creatures and stands
// shortly before morning.
public sealed partial class World
{
    /// <summary>
    /// The biome in which each player's hero died, until he is back on the ground. Empty or null while he lives, and for one whom
    /// a shuttle brings back by itself.
    /// </summary>
    public readonly string[] DeathAt = ["", ""];

    /// <summary>Whether no more creatures come out in this night.</summary>
    public bool RespawnCalm { get; private set; }

    /// <summary>Whether a player has lost his hero, and isn't back on the ground yet.</summary>
    public bool IsLost(int seat) => Respawn.Of(seat) != null || !string.IsNullOrEmpty(DeathAt[seat]);

    /// <summary>Notes that a player's hero died in this biome, until ClearDeath forgets it.</summary>
    public void MarkDeath(int seat)
    {
        if (seat >= 0 && seat < DeathAt.Length) DeathAt[seat] = Biomes.Current.Key;
    }

    public void ClearDeath(int seat)
    {
        if (seat >= 0 && seat < DeathAt.Length) DeathAt[seat] = null;
    }

    /// <summary>Like RespawnMorning, but does nothing while the biome already waits for a hero.</summary>
    public void RespawnMorningOnce()
    {
        if (!respawnHold) RespawnMorning();
    }

    /// <summary>Sends the creatures away, sets the clock shortly before morning, and stops the biome until a hero comes down.</summary>
    public void RespawnMorning()
    {
        int sent = 0;
        foreach (var enemy in Enemies.ToArray())
        {
            // A boss's limbs stay, or a hero's death would win him half the fight.
            if (!enemy.Lives() || enemy.OwnerSaves) continue;
            enemy.Dismiss();
            sent++;
        }
        float lead = Math.Clamp(GameConfig.I.space.respawnLead, 0, NightLength);
        // By day, the rest of the day passes at once.
        if (!IsNight)
        {
            quietClock = true;
            UpdateTime(Math.Max(0, DayLength - CycleT));
            quietClock = false;
        }
        if (IsNight) CycleT = NightLength - lead;
        // Creatures that were still to come tonight stay away.
        while (RaidPlanned && raidOut < schedule.Count) TakeNext();
        SettleLight();
        HoldForRespawn(on: true);
        Log.Info($"Возрождение: тварей убрано {sent}, часы с сола {Day} — за {lead:0.#} с до утра сола {Day + 1}, " +
            "биом стоит до спуска героя");
        GameTrace.Ev("возрождение", $"за {lead:0.#} с до утра сола {Day + 1}");
    }

    /// <summary>
    /// Stops or restarts the biome while its hero is away. The night that he left stays calm after that. Time goes on if the
    /// other player lies wrecked, who would see neither himself nor the base in a biome that stands still.
    /// </summary>
    public void HoldForRespawn(bool on)
    {
        respawnHold = on && !SomebodyDown;
        RespawnCalm |= on;
        ApplyHold();
    }

    /// <summary>Lets the biome go on if HoldForRespawn has stopped it.</summary>
    public void RespawnDescent()
    {
        if (!respawnHold) return;
        HoldForRespawn(on: false);
        foreach (var crawler in Crawler.All)
            if (crawler.Lives()) crawler.FreshDay();
        float left = IsNight ? NightLength - CycleT : 0;
        Log.Info($"Возрождение: герой спускается — до утра сола {Day + 1} {left:0.#} с");
    }
}
