namespace Tarnwel;

/// <summary>
/// The test stand for turrets: one goes through its whole life there, from the heap of soil to the armed tower that drives
/// after a new wall, with robots, iron, laboratories, an orb and creatures around it.
/// </summary>
public sealed partial class TurretYard : TestStand
{
    /// <summary>Pixels that the hero can go to either side of the middle.</summary>
    public const float HALF = 3000;

    /// <summary>
    /// Pixels beyond the yard's ends within which a thing still counts as in the yard, and at which the hero is taken back.
    /// </summary>
    const float MARGIN = 60, HERO_OUT = 200;

    public static bool Inside(float x) => Math.Abs(x) <= HALF + MARGIN;

    protected override void SetUp()
    {
        w.PlaceCamera(0, World.StandZoom);
        Build();
    }

    /// <summary>
    /// Takes over the two turrets off to the side. If one begs for iron, none falls by itself, as before the save. The printer
    /// part isn't saved, so it is brought again.
    /// </summary>
    public override void Resumed()
    {
        (demo, beg) = (TurretAt(DEMO_X), TurretAt(BEG_X));
        noIron = beg != null;
        if (demo is { WantsPart: true }) ShowPartDrop();
    }

    protected override void PackUp()
    {
        StopShow();
        fixTest = wreckTest = false;
        Forget();
    }

    public void Restart()
    {
        if (!IsOpen) return;
        StopShow();
        w.WipeStage();
        Forget();
        Build();
    }

    public override void Tick(float dt)
    {
        if (!w.hero.Lives()) return;
        if (fixTest) FixStep(dt);
        if (wreckTest) WreckStep(dt);
        if (!IsOpen) return;
        if (!HeroHere || Math.Abs(w.hero.X) > HALF + HERO_OUT) AddHero();
        if (w.HasIronRequest && !noIron && !ShardHere) DropShard();
        if (ShowRunning) ShowStep(dt);
        else w.FollowHero(dt);
    }

    /// <summary>Brings the hero to where he begins, repaired and fully charged.</summary>
    public void AddHero()
    {
        if (!IsOpen || !w.hero.Lives()) return;
        w.hero.Restore();
        w.BringHero(World.OrbTrace ? HERO_BY_ORB : HERO_START);
    }

    void MoveHero(float x)
    {
        if (HeroHere) w.BringHero(x);
    }
}
