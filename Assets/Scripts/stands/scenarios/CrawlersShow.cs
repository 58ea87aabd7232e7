namespace Tarnwel;

/// <summary>
/// What --crawlers shows: gunners with each weapon stand in front of the hero, fall a moment later, and crawl home.
/// </summary>
sealed class CrawlersShow(World w)
{
    /// <summary>Seconds until the gunners fall; −1 when there are none.</summary>
    float crawlersDemoT = -1;
    readonly List<Robot> crawlersDemoBots = [];

    public void CrawlersSetup()
    {
        const float FROM_HOME = 380, APART = 55, FALL_IN = 1.5f;
        w.PutHero(w.HomeX + FROM_HOME);
        w.hero.Energy = w.hero.MaxEnergy;
        var head = RobotParts.SoldierHead;
        for (int i = 0; i < head.Bodies.Count; i++)
        {
            var chassis = head.Chassis[i % head.Chassis.Count];
            var gunner = w.SpawnUnit(side: 1, w.hero.X + (i + 1) * APART, head, head.Bodies[i], chassis);
            gunner.HoldGround = gunner.HoldFire = true;
            crawlersDemoBots.Add(gunner);
        }
        crawlersDemoT = FALL_IN;
    }

    public void CrawlersDemo(float dt)
    {
        if (crawlersDemoT < 0) return;
        crawlersDemoT -= dt;
        if (crawlersDemoT > 0) return;
        crawlersDemoT = -1;
        foreach (var robot in crawlersDemoBots)
            if (robot.Lives()) robot.Damage(float.PositiveInfinity);
        crawlersDemoBots.Clear();
    }
}
