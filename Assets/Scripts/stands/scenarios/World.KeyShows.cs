namespace Tarnwel;

// Sets up the scenarios that the launch keys asked for.
public partial class World
{
    /// <summary>Pixels from the hero to the stand of the great machines, and to that of the starship.</summary>
    const float SCALES_FROM = 160, STARSHIP_FROM = 120;

    /// <summary>
    /// Sets up the first scenes in each boot, before the camera has found the hero. Most are set up again after a flight or a
    /// resync, but whatever the party has kept of them must not be added once more: that is what KeysAreNew tells.
    /// </summary>
    public void KeyShows()
    {
        heroWhereSaved = !Fresh;
        PayPlinth();
        // The scenes are set up around the hero.
        FindPlace();
        if (!float.IsNaN(atX)) PutHero(atX);
        if (demo) DemoSetup();
        if (wallsDemo) WallsSetup();
        if (warlordDemo != null) WarlordSetup();
        if (outpostDemo != null) OutpostSetup();
        if (ruinsDemo) RuinsSetup();
        if (scalesDemo) ScaleStand.Spawn(this, hero.X + SCALES_FROM);
        ShowYard();
        ShowPet();
        ShowLab();
        ShowPetTrap();
        if (starshipDemo) StarshipStand.Spawn(this, hero.X + STARSHIP_FROM);
        if (flameDemo) ShowFlames();
        if (saltDemo) SaltRockSetup();
        // The acid fruits' scene puts up the titan itself, after it has moved the hero.
        if (titanDemo && acidFruitDemo == 0) ShowTitan();
        ShowColossus();
        if (walkersDemo) ShowWalkers();
        ShowBlockades();
        if (noCavesDemo || clearedDemo) ShowCleared();
        if (haulDemo && KeysAreNew) ShowHaul();
        if (shaftReady && KeysAreNew) TitanWreckPart.ClearAll();
        if (inTitanDemo) ShowInTitan();
    }

    /// <summary>
    /// Late in each boot, lets the second player in, or puts an absent one's memory planks into the bank, and sets up the other
    /// scenes.
    /// </summary>
    public void KeyShowsLate()
    {
        ShowHour();
        if (coopDemo || Lockstep.Pair) JoinSecond(inPlace: true);
        else if (!FlightCover.Active) BankAbsentSecond();
        if (bodiesKey >= 0) SpareBodies = Math.Min(bodiesKey, Respawn.BODIES);
        if (visitedKey) PlatformVisited = true;
        ShowBoss();
        RaidRange.Begin(this);
        BackdropForge.Begin(this);
        if (IsSandbox && Sandbox.Lives()) BeginStand();
        ShowTurrets();
        if (KeysAreNew) ShowDeposits();
        ShowEnergy();
        ShowDesert();
        if (KeysAreNew) ShowPlights();
        WorkshopShow.ShowWorkshop();
        ShowPlace();
        ShowHerds();
        if (KeysAreNew) CrewShow.ShowCrews();
        ShowFinds();
        ShowThawAndBite();
        if (crawlersDemo) CrawlersSetup();
        ShowTree();
        if (KeysAreNew) ShowDomeFight();
        if (beamDemo && KeysAreNew) BeamSetup();
        if (squashDemo) SquashSetup();
        if (acidFruitDemo > 0 && KeysAreNew) AcidFruitSetup();
        BringAlong();
    }

    /// <summary>Sends the party's approved rocket into orbit, from where it comes to the tower.</summary>
    void SendRocketUp()
    {
        rocketHomeDemo = true;
        (RibbonsLeft, RocketApproved, RocketAt) = (0, true, "");
    }

    /// <summary>Sets once more what launch keys have set in orbit: the saved party has its own ribbons and its own rocket.</summary>
    internal void ShowOrbit()
    {
        if (continued) return;
        if (rocketHomeDemo) SendRocketUp();
        if (ribbonsKey >= 0) RibbonsLeft = ribbonsKey;
    }

    /// <summary>Sets a time of day, or lets a special night come.</summary>
    void ShowHour()
    {
        // The sky's clock counts 1 for a day and 1 for a night.
        const float MIDNIGHT = 1.5f;

        // Seconds until the night begins.
        const float TO_DUSK = 2;
        if (NightDemo) ShowDay(DayLength - TO_DUSK);
        if (StarsDemo) SkyClock(MIDNIGHT);
        if (bloodNightDemo)
        {
            BloodToday = true;
            ReplanNight(duskHold: true, "Ключ --bloodnight");
        }
        if (pollenDemo) PollenDemo();
    }

    /// <summary>Puts the hero where a launch key wants him, whatever other scenes have done with him.</summary>
    void ShowPlace()
    {
        const float BESIDE_BELT = 84;
        if (!float.IsNaN(atX)) PutHero(atX);
        if (oreDemo && Factory.Lives() && Factory.Belt.Lives()) PutHero(Factory.Belt.X + BESIDE_BELT);
    }

    /// <summary>Finds the x for a hero who is to begin at a landmark.</summary>
    void FindPlace()
    {
        // Pixels from each place to the hero.
        const float BESIDE_TREE = 200, BESIDE_SHAFT = 480, BEFORE_EDGE = 120, BESIDE_YARD = 160;
        if (treeDemo && !gatherDemo && float.IsNaN(atX))
        {
            hero.Facing = SideOf(worldTree.X);
            atX = worldTree.X - BESIDE_TREE * hero.Facing;
        }
        if (atForest && forest.Lives()) atX = forest.X;
        if (atBoard && Board.Lives()) atX = Board.X;
        if (atInstitute && !float.IsNaN(InstituteX)) atX = InstituteX;
        if (atCave && Caves.Count > 0) atX = Caves.MinBy(cave => Math.Abs(cave.X)).X;
        if (atShaft && !float.IsNaN(TitanShaftX)) atX = TitanShaftX - (shaftReady ? BESIDE_SHAFT : 0);
        if (atEdge) atX = HalfOf(side: 1) - BEFORE_EDGE;
        if (atYard && !float.IsNaN(YardX)) atX = YardX + YardRoomOf(side: -1) / 2 + BESIDE_YARD;
    }

    /// <summary>
    /// Brings the second player along to where scenes have put the first one, and the titan if a scene has put him into that.
    /// </summary>
    void BringAlong()
    {
        const float BEHIND = 60;
        if (!heroMoved || !NoStandOpen) return;
        if (TitanField.SeatIn(0) && !titanPlaced) TitanField.I.Resume(hero.X, TitanField.I.TitanFace, pilot: true, hp: float.NaN);
        if (!Seat.Two || !Seat.Second.Hero.Lives() || ColossusField.Keeps(seat: 1)) return;
        // In a loaded party he may sit in the titan, or be about to be put back on his feet.
        AstroEscape.Of(1)?.Object.DiscardNow();
        TitanField.I.Alive()?.CheatLeave(seat: 1);
        Seat.Second.Hero.SkipLeave();
        Seat.Second.Hero.X = (Player.Alive() ?? hero).X - BEHIND;
    }

    /// <summary>Pays for the plinth of the tree if a scene is to be seen there, or repairs it at once.</summary>
    void PayPlinth()
    {
        if (!worldTree.Lives() || worldTree.Plinth.Alive() is not { Ready: false } plinth) return;
        if (hintSpadeDemo) plinth.FixNow();
        else if (treeDemo) plinth.Charge(Plinth.FixCost);
    }

    /// <summary>Puts up the stand for the heavy drone's flame, and the hero beside it.</summary>
    void ShowFlames()
    {
        const float BESIDE = 150;
        if (!Hq.Lives()) return;
        PutHero(Hq.X + BESIDE);
        FlameStand.Spawn(this);
    }

    /// <summary>Puts spare walkers in a row to the right of the hero: one of each kind but his own.</summary>
    void ShowWalkers()
    {
        const float FIRST = 150, APART = 110;
        int placed = 0;
        foreach (var kind in WalkerKind.All)
            if (kind != hero.Kind) SpareWalker.Spawn(this, kind, hero.X + FIRST + APART * placed++, face: -1);
    }

    /// <summary>Sets up the scenes at the tree: its dome, a weed, a thief, a drought, or the tree torn out.</summary>
    void ShowTree()
    {
        if (!worldTree.Lives()) return;
        if (domeDemo) worldTree.Showcase(domeDemoLevel);
        if (weedDemo && KeysAreNew) WeedSetup();
        if (stealLevel >= 0)
        {
            worldTree.StealShowcase(stealLevel);
            PutHero(worldTree.X);
        }
        if (parchDemo) worldTree.Parch();
        if (lostDemo) worldTree.LostDemo(level: 2);
    }

    public Robot SpawnParadeRobot(float x, Robot.Role role) => SpawnRobot(side: 1, x, role);
}
