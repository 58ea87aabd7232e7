namespace Tarnwel;

/// <summary>What --booms shows: again and again a creature dies on one side of the hero, and a robot on the other.</summary>
sealed class BoomShow(World w)
{
    /// <summary>Seconds from one pair of deaths to the next.</summary>
    const float EVERY = 0.9f;

    /// <summary>Minimum and maximum pixels from the hero at which they die.</summary>
    const float NEAR = 50, FAR = 150;

    /// <summary>Seconds until the next deaths.</summary>
    float boomT = 1;

    public void BoomDemo(float delta)
    {
        if (!w.hero.Lives()) return;
        boomT -= delta;
        if (boomT > 0) return;
        boomT = EVERY;
        int side = Dice.value < 0.5f ? -1 : 1;
        if (RandomCreature() is { } enemy)
        {
            enemy.Object.SetParent(w.Stage);
            enemy.Init(side);
            enemy.X = w.hero.X + Dice.Range(NEAR, FAR) * side;
            w.Enemies.Add(enemy);
            enemy.Hit(float.PositiveInfinity);
        }
        var role = (Robot.Role)Dice.Range(0, Enum.GetValues<Robot.Role>().Length);
        w.SpawnRobot(-side, w.hero.X - Dice.Range(NEAR, FAR) * side, role).Damage(float.PositiveInfinity);
    }

    /// <summary>
    /// Makes a creature of any biome, picked at random; null if there is none. Brooders are left out: they die in another way.
    /// </summary>
    static Enemy RandomCreature()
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
}
