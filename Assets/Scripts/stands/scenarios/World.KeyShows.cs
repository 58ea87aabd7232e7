namespace Tarnwel;

/// <summary>Sets up the scenarios that the launch keys asked for.</summary>
public partial class World
{
    /// <summary>Pixels from the hero to these stands.</summary>
    const float STARSHIP_FROM = 120, SCALES_FROM = 160;

    /// <summary>Before the party begins, and at the end of the boot.</summary>
    [Unbuilt]
    public void KeyShows()
    {
        if (wallsDemo) WallsSetup();
        if (warlordDemo != null) WarlordSetup();
        if (outpostDemo != null) OutpostSetup();
        if (ruinsDemo) RuinsSetup();
        if (saltDemo) SaltRockSetup();
        if (titanDemo && acidFruitDemo == 0) ShowTitan();
        ShowYard();
        ShowColossus();
        if (walkersDemo) ShowWalkers();
        if (noCavesDemo || clearedDemo) ShowCleared();
        if (haulDemo && Fresh) ShowHaul();
        if (shaftReady && Fresh) TitanWreckPart.ClearAll();
        if (inTitanDemo) ShowInTitan();
        if (scalesDemo) ScaleStand.Spawn(this, hero.X + SCALES_FROM);
        if (starshipDemo) StarshipStand.Spawn(this, hero.X + STARSHIP_FROM);
        if (flameDemo) ShowFlame();
    }

    [Unbuilt]
    public void KeyShowsLate()
    {
        if (NightDemo) CycleT = DayLength - 2;
        if (StarsDemo) SkyClock(1.5f);
        if (bloodNightDemo)
        {
            BloodToday = true;
            ReplanNight(true, "Ключ --bloodnight");
        }
        if (coopDemo || Lockstep.Pair) JoinSecond(inPlace: true);
        else if (!FlightCover.Active) BankAbsentSecond();
        if (bodiesKey >= 0) SpareBodies = Math.Min(bodiesKey, Respawn.BODIES);
        ShowBoss();
        if (IsSandbox && Sandbox.Lives()) BeginStand();
        if (propShow != null) PropShowSetup();
        if (propBite != null) PropBiteSetup();
        ShowTree();
        ShowDeposits();
        ShowTurrets();
        ShowEnergy();
        ShowDesert();
        ShowPlights();
        ShowPlace();
        ShowWorkshop();
        ShowHerds();
        ShowPet();
        ShowLab();
        ShowPetTrap();
        ShowFinds();
        ShowCrews();
        ShowBlockades();
        if (acidFruitDemo > 0) AcidFruitSetup();
        if (pollenDemo) PollenDemo();
        RaidRange.Begin(this);
        BackdropForge.Begin(this);
    }

    void ShowFlame()
    {
        const float BESIDE = 150;
        if (Hq.Lives()) PutHero(Hq.X + BESIDE);
        FlameStand.Spawn(this);
    }

    /// <summary>The hero begins where a key wants him.</summary>
    void ShowPlace()
    {
        if (atForest && forest.Lives()) atX = forest.X;
        if (atBoard && Board.Lives()) atX = Board.X;
        if (atInstitute && !float.IsNaN(InstituteX)) atX = InstituteX;
        if (atCave && Caves.Count > 0) atX = Caves.MinBy(cave => Math.Abs(cave.X)).X;
        if (atShaft && !float.IsNaN(TitanShaftX)) atX = TitanShaftX - (shaftReady ? 480 : 0);
        if (atEdge) atX = HalfOf(1) - 120;
        if (atYard && !float.IsNaN(YardX)) atX = YardX + YardRoomOf(-1) / 2 + 160;
        if (!float.IsNaN(atX)) PutParty(atX);
        if (oreDemo && Factory.Lives() && Factory.Belt.Lives()) PutHero(Factory.Belt.X + 84);
    }

    void PutParty(float x)
    {
        const float BEHIND = 60;
        PutHero(x);
        if (!Seat.Two || !Seat.Second.Hero.Lives()) return;
        Seat.Second.Hero.SkipLeave();
        Seat.Second.Hero.X = x - BEHIND;
    }

    /// <summary>A spare walker of every other kind stands in a row before the hero.</summary>
    void ShowWalkers()
    {
        const float FIRST = 150, APART = 110;
        int placed = 0;
        foreach (var kind in WalkerKind.All)
            if (kind != hero.Kind) SpareWalker.Spawn(this, kind, hero.X + FIRST + APART * placed++, -1);
    }

    /// <summary>The tree under its dome, robbed, or dry.</summary>
    void ShowTree()
    {
        if (!worldTree.Lives()) return;
        if (domeDemo) worldTree.Showcase(domeDemoLevel);
        if (weedDemo) WeedSetup();
        if (stealLevel >= 0)
        {
            worldTree.StealShowcase(stealLevel);
            PutHero(worldTree.X);
        }
        if (parchDemo) worldTree.Parch();
        if (lostDemo) worldTree.LostDemo(2);
    }

    /// <summary>Two walkers of different height before a backdrop, to judge the scale of people.</summary>
    [Unbuilt] public void SpawnStrollers() { }
    [Unbuilt]
    public Stroller MakeStroller(string sheet, float from, float to, float start, float speed, string caption) => null;

    [Unbuilt] public Robot SpawnParadeRobot(float x, Robot.Role role) => null;
}
