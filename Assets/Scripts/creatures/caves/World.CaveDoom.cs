namespace Tarnwel;

// What follows when a cave falls: the ground roars, the sky turns red, and pollen comes down. The next night to begin is a blood
// night. If there is a depot, drones build an outpost on the ruin.
public sealed partial class World
{
    /// <summary>Minimum seconds of the rumble when a cave falls.</summary>
    const float LEAST_RUMBLE = 0.5f;

    CavePollen CavePollen => field ??= new(this);

    /// <summary>Whether a cheat keeps the pollen falling.</summary>
    public bool PollenHeld => CavePollen.Held;

    /// <summary>Whether a fallen cave's pollen, or a cheat's, comes down. The thin fall of a blood night doesn't count.</summary>
    public bool PollenFalling => CavePollen.Falling;

    /// <summary>World x around which the pollen falls.</summary>
    public float PollenX => CavePollen.X;
    public void PollenTick(float dt) => CavePollen.Tick(dt);

    /// <summary>Keeps pollen falling around the place where the hero is now, or ends that: a cheat.</summary>
    public void HoldPollen(bool on) => CavePollen.Hold(on);

    /// <summary>World x of the first player's walker; 0 without one.</summary>
    internal float HeroX => hero.Lives() ? hero.X : 0;

    /// <summary>Begins all that follows when a cave has fallen.</summary>
    /// <param name="cave">The fallen cave; null for a show around the hero.</param>
    public void CaveFell(Cave cave)
    {
        var rifts = GameConfig.I.rifts;
        Sfx.Sky("cave_doom");
        Rumble(Math.Max(0, rifts.pollenShake), Math.Max(LEAST_RUMBLE, rifts.pollenShakeTime), rifts.pollenShakePeak,
            rifts.pollenShakeFreq, rifts.pollenShakeVert);
        CavePollen.Begin(cave.Lives() ? cave.X : HeroX);
        // The sol whose night will be red: this one, or the next if this night has begun.
        caveBloodSol = IsNight ? DifficultyIndex + 1 : DifficultyIndex;
        Redden();
        int tomorrow = DifficultyIndex + 1, lastBlood = BloodToday ? DifficultyIndex : LastBloodSol;
        // If tonight is a blood night, and not in look only, one planned for tomorrow is put off, and so is its red sky.
        SkyRedTomorrow = Scheduled(tomorrow, lastBlood);
        BloodTomorrow = caveBloodSol == tomorrow || SkyRedTomorrow;
        LogDoom();
        OutpostOnCave(cave, anyVisit: false);
    }

    /// <summary>
    /// Makes tonight red. If the night has begun, that is in look only, since its raid is out already; by day a larger raid is
    /// planned.
    /// </summary>
    void Redden()
    {
        if (IsNight && !BloodNight)
        {
            BloodNight = BloodDecor = true;
            if (hud.Lives()) hud.Flash("Кровавая ночь " + Day);
            Sfx.Sky("blood_night");
        }
        else if (!IsNight && !BloodToday)
        {
            BloodToday = true;
            // This sol may have had a red night before, and turned day again while the players were in space. A load tells by
            // this that another one is to come.
            LastBloodSol = Math.Min(LastBloodSol, DifficultyIndex - 1);
            ReplanNight(duskHold: true, "Пещера пала");
        }
    }

    void LogDoom()
    {
        string show = BloodDecor ? " (для вида)" : "";
        string next = caveBloodSol > DifficultyIndex ? ", завтра красный день и красная ночь" : "";
        Log.Info($"Пещера пала: ночь {Day} — красная{show}{next}, пыльца {CavePollen.SecondsLeft:0} с");
        GameTrace.Ev("пещера", $"пала — красная ночь {Day}, пыльца {CavePollen.SecondsLeft:0} с");
    }

    /// <summary>Has an outpost built where a cave has fallen, unless one stands there.</summary>
    /// <param name="anyVisit">Whether to build even on a visit to the biome that is too early for outposts, and at once.</param>
    public void OutpostOnCave(Cave c, bool anyVisit)
    {
        if (!c.Lives() || !anyVisit && BiomeVisit < GameConfig.I.progress.OutpostFrom) return;
        if (OutpostDepot.Nearest(c.X) is not { } depot) return;
        foreach (var outpost in Outpost.All)
            if (outpost.Lives() && Math.Abs(outpost.X - c.X) <= SAME_SPOT) return;
        OutpostBuild.Begin(MakeOutpost(c.X, SideOf(c.X), built: false), c, depot, SolNow, anyVisit);
    }

    /// <summary>Stores what fallen caves have brought, and also the state of both bosses.</summary>
    public void CaptureCaveDoom(WorldSave ws)
    {
        CavePollen.Capture(ws.caves);
        (ws.raid.caveBloodSol, ws.raid.bloodDecor) = (caveBloodSol, BloodDecor);
        var boss = RiftBoss.I.Alive();
        (ws.caves.riftDead, ws.caves.riftHp) = (boss is { Alive: false }, boss?.HpSaved ?? -1);
        if (boss != null) (ws.caves.riftQuiet, ws.caves.riftPause) = (boss.Guard.QuietFor, boss.Guard.Pause);
        if (!SaltRock.I.Lives()) return;
        SaltRock.I.Capture(out ws.caves.saltClawHp, out ws.caves.saltClawX, out ws.caves.saltCrust);
        (ws.caves.saltHpLost, ws.caves.saltDead) = (SaltRock.I.HpLost, !SaltRock.I.Alive);
        (ws.caves.saltQuiet, ws.caves.saltPause) = (SaltRock.I.Guard.QuietFor, SaltRock.I.Guard.Pause);
    }

    /// <summary>Restores the pollen and the red night. PartyRestorer restores the bosses.</summary>
    public void ResumeCaveDoom(WorldSave ws)
    {
        CavePollen.Resume(ws.caves);
        caveBloodSol = ws.raid.caveBloodSol;
        BloodDecor = ws.night && ws.raid.bloodDecor;
        // A blood night has a thin fall of its own, without a fallen cave.
        bool thinFall = BloodNight && GameConfig.I.rifts.minorOn > 0.5f;
        if (PollenFalling || thinFall) MonsterPollen.Ensure(this, settled: PollenFalling);
    }

    public void ResumeSaltRock(WorldSave ws)
    {
        if (!SaltRock.I.Lives() || ws.caves.saltClawHp is not { Length: > 0 } claws) return;
        SaltRock.I.RestoreHp(ws.caves.saltHpLost, ws.caves.saltDead);
        SaltRock.I.Restore(claws, ws.caves.saltClawX, ws.caves.saltCrust);
        (SaltRock.I.Guard.QuietFor, SaltRock.I.Guard.Pause) = (ws.caves.saltQuiet, ws.caves.saltPause);
    }
}
