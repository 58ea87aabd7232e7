namespace Tarnwel;

// What can be done to the things on the stand.
public sealed partial class Garden
{
    /// <summary>Pays what the plinth asks for.</summary>
    public void PayTree()
    {
        if (Tree?.Plinth.Alive() is not { } plinth) return;
        if (!plinth.Paid) plinth.Charge(Plinth.FixCost);
        else if (plinth.Want > 0) plinth.Charge(plinth.Want - plinth.Paying);
    }

    /// <summary>Shows how a tree of a given level is robbed. No button asks for it so far.</summary>
    public void StealDemo(int level)
    {
        AddTree();
        if (Tree == null) return;
        Tree.StealShowcase(level);
        w.SendHeroHome();
        pan = Math.Clamp(Tree.X, -HALF, HALF);
        w.PlaceCamera(pan, World.StandZoom);
    }

    /// <summary>Takes one hit point off the dome, which may break it.</summary>
    public void CrackDome() => Tree?.HitDome(damage: 1);
    public void SmashDome() => Tree?.Shatter();

    /// <summary>Lets the tree and its dome grow a level at once.</summary>
    public void GrowTree() => Tree?.Boost();

    /// <summary>Makes the tree fully grown, and begins the day on which it releases its oxygen.</summary>
    public void BurstOxygen() => Tree?.BurstOxygen(toNoon: -1, unpaid: 0);
    public void ParchTree() => Tree?.Parch();

    /// <summary>Orders the next tier of the newest wall that can have one.</summary>
    public void RaiseWall()
    {
        if (!IsOpen) return;
        for (int i = roster.Walls.Count - 1; i >= 0; i--)
            if (roster.Walls[i].Lives() && roster.Walls[i].Order()) return;
    }

    /// <summary>Drops a beacon onto every deposit. OrderAll then orders the digging without payment.</summary>
    public void TagAll() => EachDeposit(static deposit => deposit.PlantBeacon());
    public void OrderAll() => EachDeposit(static deposit => deposit.ForceOrder());

    void EachDeposit(Action<Deposit> act)
    {
        if (!IsOpen) return;
        foreach (var deposit in (Deposit[])[.. roster.OreNodes, .. roster.Rocks])
            if (deposit.Lives()) act(deposit);
    }

    /// <summary>Keeps the robots where they stand, or lets them drive again.</summary>
    public void ToggleStill()
    {
        if (IsOpen) Still = !Still;
    }

    /// <summary>Makes every robot show its work.</summary>
    public void ActAll()
    {
        if (!IsOpen) return;
        foreach (var robot in roster.Robots)
            if (robot.Lives()) robot.ShowAction();
    }

    /// <summary>Destroys the robots. The creatures just vanish, and don't count as kills.</summary>
    public void KillAll()
    {
        const float DEADLY = 9999;
        if (!IsOpen) return;
        foreach (var robot in roster.Robots.ToArray())
            if (robot.Lives()) robot.Damage(DEADLY);
        foreach (var foe in roster.Enemies.ToArray())
            if (foe.Lives()) foe.Vanish();
    }

    /// <summary>Lets the meadow grow from nothing.</summary>
    public void MeadowGrow()
    {
        // Pixels. A meadow without any width wouldn't begin to grow.
        const float SEED = 0.01f;
        MeadowPaused = false;
        SetMeadow(SEED);
    }

    public void MeadowFull() => SetMeadow(Meadow.StandFull);
    public void MeadowClear() => SetMeadow(0);

    void SetMeadow(float width) => Meadow.StandSet(width);

    /// <summary>Stops the meadow's growth, or lets it go on.</summary>
    public void MeadowPause() => MeadowPaused = !MeadowPaused;

    /// <summary>Switches the meadow between its usual growth and a fast one.</summary>
    public void MeadowSpeed() => MeadowFast = !MeadowFast;

    /// <summary>Places the meadow's plants at random again.</summary>
    public void MeadowReroll()
    {
        const int SALTS = 100000;
        GroundDecor.StandSalt = SharedRandom.Range(1, SALTS);
    }
}
