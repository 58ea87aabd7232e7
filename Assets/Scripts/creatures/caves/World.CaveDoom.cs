namespace Tarnwel;

// What follows when a cave falls: the ground roars, the sky turns red, the night is a blood night, and pollen comes down.
public sealed partial class World
{
    const float LEAST_RUMBLE = 0.5f;

    float pollenLeft;

    /// <summary>A cheat keeps the pollen falling.</summary>
    public bool PollenHeld { get; private set; }
    public bool PollenFalling => PollenHeld || pollenLeft > 0;

    /// <summary>It falls around here.</summary>
    public float PollenX { get; private set; }

    public void PollenTick(float dt) => pollenLeft = Math.Max(0, pollenLeft - dt);

    public void HoldPollen(bool on)
    {
        PollenHeld = on;
        if (!on) return;
        PollenX = HeroX;
        MonsterPollen.Ensure(this, false);
    }

    float HeroX => hero.Lives() ? hero.X : 0;

    /// <param name="c">The fallen cave; null for a show around the hero.</param>
    public void CaveFell(Cave c)
    {
        var rifts = GameConfig.I.rifts;
        Sfx.Sky("cave_doom");
        Rumble(Math.Max(0, rifts.pollenShake), Math.Max(LEAST_RUMBLE, rifts.pollenShakeTime), rifts.pollenShakePeak,
            rifts.pollenShakeFreq, rifts.pollenShakeVert);
        PollenX = c.Lives() ? c.X : HeroX;
        pollenLeft = Math.Max(pollenLeft, Math.Max(1, rifts.pollenTime));
        MonsterPollen.Ensure(this, false);
        caveBloodSol = IsNight ? DifficultyIndex + 1 : DifficultyIndex;
        Redden();
        BloodTomorrow = caveBloodSol == DifficultyIndex + 1 || Scheduled(DifficultyIndex + 1, BloodToday ? DifficultyIndex : LastBloodSol);
        TellOfDoom();
        OutpostOnCave(c, false);
    }

    /// <summary>By night only the look changes: the raid is out already. By day a larger one is planned.</summary>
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
            ReplanNight(true, "Пещера пала");
        }
    }

    void TellOfDoom()
    {
        string show = BloodDecor ? " (для вида)" : "";
        string next = caveBloodSol > DifficultyIndex ? ", завтра красный день и красная ночь" : "";
        Log.Info($"Пещера пала: ночь {Day} — красная{show}{next}, пыльца {pollenLeft:0} с");
        GameTrace.Ev("пещера", $"пала — красная ночь {Day}, пыльца {pollenLeft:0} с");
    }

    public void OutpostOnCave(Cave c, bool anyVisit)
    {
        if (!c.Lives() || !anyVisit && BiomeVisit < GameConfig.I.progress.OutpostFrom) return;
        if (OutpostDepot.Nearest(c.X) is not { } depot) return;
        foreach (var outpost in Outpost.All)
            if (outpost.Lives() && Math.Abs(outpost.X - c.X) <= SAME_SPOT) return;
        OutpostBuild.Begin(MakeOutpost(c.X, SideOf(c.X), false), c, depot, SolNow, anyVisit);
    }

    public void CaptureCaveDoom(WorldSave ws)
    {
        (ws.caves.pollenX, ws.caves.pollenLeft) = (PollenX, pollenLeft);
        (ws.raid.caveBloodSol, ws.raid.bloodDecor) = (caveBloodSol, BloodDecor);
        var boss = RiftBoss.I.Alive();
        (ws.caves.riftDead, ws.caves.riftHp) = (boss is { Alive: false }, boss?.HpSaved ?? -1);
        if (!SaltRock.I.Lives()) return;
        SaltRock.I.Capture(out ws.caves.saltClawHp, out ws.caves.saltClawX, out ws.caves.saltCrust);
        (ws.caves.saltHpLost, ws.caves.saltDead) = (SaltRock.I.HpLost, !SaltRock.I.Alive);
    }

    public void ResumeCaveDoom(WorldSave ws)
    {
        (PollenX, pollenLeft) = (ws.caves.pollenX, ws.caves.pollenLeft);
        caveBloodSol = ws.raid.caveBloodSol;
        BloodDecor = ws.night && ws.raid.bloodDecor;
        RedSky.Settle();
        if (ws.caves.riftDead && RiftBoss.I.Lives()) RiftBoss.I.RestoreBuried();
        if (PollenFalling) MonsterPollen.Ensure(this, true);
    }

    public void ResumeSaltRock(WorldSave ws)
    {
        if (!SaltRock.I.Lives() || ws.caves.saltClawHp is not { Length: > 0 } claws) return;
        SaltRock.I.RestoreHp(ws.caves.saltHpLost, ws.caves.saltDead);
        SaltRock.I.Restore(claws, ws.caves.saltClawX, ws.caves.saltCrust);
    }
}
