namespace Tarnwel;

// Deaths, blows and signals in a loop, to be looked at.
public partial class World
{
    const float BOOM_EVERY = 0.9f, BOOM_NEAR = 50, BOOM_FAR = 150;
    const float NUKE_AFTER = 1.5f;
    const float HURT_FROM = 2, HURT_REFILL = 5;
    const int BLINK_ORDER = 7100;

    bool boomDemo;
    float boomT = 1, nukeT;

    /// <summary>Seconds between two blows, 0 for none.</summary>
    float hurtLoop;
    float hurtT;
    bool hurtRefill;

    /// <summary>Seconds until these robots fall and crawl home; −1 when there is nothing to show.</summary>
    float crawlersDemoT = -1;
    readonly List<Robot> crawlersDemoBots = [];

    bool blinkDemo, blinkSos;

    /// <summary>A creature dies on one side of the hero, a robot on the other.</summary>
    void BoomDemo(float delta)
    {
        if (!hero.Lives()) return;
        boomT -= delta;
        if (boomT > 0) return;
        boomT = BOOM_EVERY;
        int side = Dice.value < 0.5f ? -1 : 1;
        if (DrawCreature() is { } enemy)
        {
            enemy.Object.SetParent(Stage);
            enemy.Init(side, Day);
            enemy.X = hero.X + Dice.Range(BOOM_NEAR, BOOM_FAR) * side;
            Enemies.Add(enemy);
            enemy.Hit(float.PositiveInfinity);
        }
        var role = (Robot.Role)Dice.Range(0, Enum.GetValues<Robot.Role>().Length);
        SpawnRobot(-side, hero.X - Dice.Range(BOOM_NEAR, BOOM_FAR) * side, role)?.Damage(float.PositiveInfinity);
    }

    /// <summary>
    /// Draws a creature of this biome, but no brooder, since they die in another way; null if there is no other kind.
    /// </summary>
    static Enemy DrawCreature()
    {
        var breeds = RaidPlan.Breeds.Where(b => b.Weight > 0).ToList();
        while (breeds.Count > 0)
        {
            int i = Dice.Range(0, breeds.Count);
            var enemy = breeds[i].Make();
            if (enemy is not (null or Brooder)) return enemy;
            enemy?.Object.DiscardNow();
            breeds.RemoveAt(i);
        }
        return null;
    }

    void NukeDemo(float delta)
    {
        if (!hero.Lives() || hero.Status != Protagonist.Life.Crawling) return;
        nukeT += delta;
        if (nukeT >= NUKE_AFTER && hero.HitByEnemy(1)) nukeDemo = false;
    }

    void HurtLoop(float delta)
    {
        if (!hero.Lives() || !hero.IsWhole) return;
        if (hero.Energy < HURT_FROM) hurtRefill = true;
        if (hurtRefill)
        {
            hurtT = 0;
            if (hero.TankFull) hurtRefill = false;
            else if (hero.CanTakeEnergy) hero.Energy = Grams.Snap(hero.Energy + HURT_REFILL * delta);
            return;
        }
        hurtT += delta;
        if (hurtT >= hurtLoop && hero.HitByEnemy(1)) hurtT = 0;
    }

    /// <summary>A gunner of each weapon stands in front of the hero, and falls a moment later.</summary>
    public void CrawlersSetup()
    {
        const float FROM_HOME = 380, APART = 55, FALL_IN = 1.5f;
        PutHero(HomeX + FROM_HOME);
        hero.Energy = hero.MaxEnergy;
        var head = RobotParts.SoldierHead;
        for (int i = 0; i < head.Bodies.Count; i++)
        {
            var gunner = SpawnUnit(1, hero.X + (i + 1) * APART, head, head.Bodies[i], head.Chassis[i % head.Chassis.Count]);
            gunner.HoldGround = gunner.HoldFire = true;
            crawlersDemoBots.Add(gunner);
        }
        crawlersDemoT = FALL_IN;
    }

    void CrawlersDemo(float dt)
    {
        crawlersDemoT -= dt;
        if (crawlersDemoT > 0) return;
        crawlersDemoT = -1;
        foreach (var robot in crawlersDemoBots)
            if (robot.Lives()) robot.Damage(float.PositiveInfinity);
        crawlersDemoBots.Clear();
    }

    /// <summary>Every colour of the machines' lamps in every size.</summary>
    void BlinkDemo()
    {
        float x = -160, seed = 0;
        foreach (var color in (ReadOnlySpan<Color>)[Blinker.GARDENER, Blinker.BUILDER, Blinker.MINER, Blinker.ENERGY])
        {
            foreach (int height in (ReadOnlySpan<int>)[2, 3, 4, 6])
            {
                Blinker.Draw(new(x, 0), BLINK_ORDER, color, height, seed, call: true, fade: 1, steady: false, sos: blinkSos);
                x += 26;
                seed += 0.4f;
            }
            x += 22;
        }
    }
}
