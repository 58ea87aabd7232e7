namespace Tarnwel;

/// <summary>
/// Hurts the hero so that one can look at it: with --nuke once, while he crawls, and with --hurtloop=SECONDS again and again.
/// </summary>
sealed class HurtShow(World w)
{
    /// <summary>Seconds of crawling before the blow.</summary>
    const float NUKE_AFTER = 1.5f;

    /// <summary>Grams below which the pack is filled up again, and grams per second at which it fills.</summary>
    const float REFILL_BELOW = 2, REFILL_RATE = 5;

    /// <summary>Seconds since the hero began to crawl, and since the last blow or refill.</summary>
    float nukeT, hurtT;

    /// <summary>True from the moment at which the pack is nearly empty until it is full again. No blow falls meanwhile.</summary>
    bool hurtRefill;

    public void NukeDemo(float delta)
    {
        if (!w.hero.Lives() || w.hero.Status != Protagonist.Life.Crawling) return;
        nukeT += delta;
        if (nukeT >= NUKE_AFTER && w.hero.HitByEnemy(grams: 1)) w.nukeDemo = false;
    }

    public void HurtLoop(float delta)
    {
        if (!w.hero.Lives() || !w.hero.IsWhole) return;
        if (w.hero.Energy < REFILL_BELOW) hurtRefill = true;
        if (hurtRefill)
        {
            hurtT = 0;
            if (w.hero.TankFull) hurtRefill = false;
            else if (w.hero.CanTakeEnergy) w.hero.Energy = Grams.Snap(w.hero.Energy + REFILL_RATE * delta);
            return;
        }
        hurtT += delta;
        if (hurtT >= w.hurtLoop && w.hero.HitByEnemy(grams: 1)) hurtT = 0;
    }
}
