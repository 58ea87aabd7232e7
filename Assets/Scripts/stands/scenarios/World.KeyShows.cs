namespace Tarnwel;

/// <summary>Sets up the scenarios that the launch keys asked for.</summary>
public partial class World
{
    /// <summary>Before the party begins, and at the end of the boot.</summary>
    [Unbuilt]
    public void KeyShows()
    {
        if (wallsDemo) WallsSetup();
        if (ruinsDemo) RuinsSetup();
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
        ShowTree();
        ShowPlace();
        ShowCrews();
        if (pollenDemo) PollenDemo();
    }

    /// <summary>The hero begins where a key wants him.</summary>
    void ShowPlace()
    {
        if (atBoard && Board.Lives()) atX = Board.X;
        if (atInstitute && !float.IsNaN(InstituteX)) atX = InstituteX;
        if (atCave && Caves.Count > 0) atX = Caves.MinBy(cave => Math.Abs(cave.X)).X;
        if (atShaft && !float.IsNaN(TitanShaftX)) atX = TitanShaftX - (shaftReady ? 480 : 0);
        if (atEdge) atX = HalfOf(1) - 120;
        if (!float.IsNaN(atX)) PutHero(atX);
        if (oreDemo && Factory.Lives() && Factory.Belt.Lives()) PutHero(Factory.Belt.X + 84);
    }

    /// <summary>The tree under its dome, robbed, or dry.</summary>
    void ShowTree()
    {
        if (!worldTree.Lives()) return;
        if (domeDemo) worldTree.Showcase(domeDemoLevel);
        if (stealLevel >= 0) worldTree.StealShowcase(stealLevel);
        if (parchDemo) worldTree.Parch();
        if (lostDemo) worldTree.LostDemo(2);
    }

    /// <summary>Creatures and herds around the backpack workshop's dome.</summary>
    [Unbuilt] public void SpawnDomeGuests() { }

    /// <summary>Two walkers of different height before a backdrop, to judge the scale of people.</summary>
    [Unbuilt] public void SpawnStrollers() { }
    [Unbuilt]
    public Stroller MakeStroller(string sheet, float from, float to, float start, float speed, string caption) => null;

    [Unbuilt] public Robot SpawnParadeRobot(float x, Robot.Role role) => null;
}
