namespace Tarnwel.NetSoak;

/// <summary>
/// Keeps a match eventful however badly the pilots play. Both copies do the same to their worlds in the same ticks, going by
/// nothing but the world.
/// </summary>
sealed class ScriptedEvents : Component
{
    /// <summary>Ticks between two gifts of energy and ore, and between the blows that finish a wreck.</summary>
    const int GIFT_EVERY = 1200, FINISH_EVERY = 60;

    /// <summary>Ticks without a whole walker after which the host begins a new party. When the game is over, he does so at once.</summary>
    const int PATIENCE = 3600;

    /// <summary>Ticks on the ground after which travellers are lifted at the earliest.</summary>
    const int SHORTEST_STAY = 300;

    public Scenario Scenario;

    /// <summary>Ticks without a whole walker, and ticks on the ground.</summary>
    int hopeless, grounded;

    /// <summary>Whether the walker that was felled last is to be finished too, instead of crawling home.</summary>
    bool doomed;

    protected override void OnLate()
    {
        if (!Lockstep.Running) return;
        var (world, tick) = (World.I, Dice.Tick);
        if (Scenario.Armed && tick == 1) world.Turrets.ForEach(static turret => turret.DebugArm());
        grounded = ShuttleDrop.Active || RocketFlight.Active ? 0 : grounded + 1;
        if (Scenario.BiomeCount > 0 && grounded == Math.Max(Scenario.Stay * 60, SHORTEST_STAY)) Lift();
        if (tick % GIFT_EVERY == 1) Give(world);
        if ((int)(Scenario.BlowEvery * 60) is > 0 and var every && tick >= every) Blow(tick / every, tick % every);
        bool someone = !world.GameOver && Seat.All.Any(static seat => seat.Hero.Lives() && seat.Hero.IsWhole);
        hopeless = someone || tick == 1 ? 0 : hopeless + 1;
        if (hopeless >= (world.GameOver ? 1 : PATIENCE) && Lockstep.LocalSeat == 0) Scenes.Reload();
    }

    /// <summary>Puts the rocket onto the orbital platform, with both players aboard wherever their walkers stood.</summary>
    static void Lift()
    {
        RocketDock.I.TakeAboard(seat: 1);
        RocketFlight.Platform();
    }

    /// <summary>Gives the factory ore for a robot, and fills up each walker that isn't wrecked.</summary>
    static void Give(World world)
    {
        world.Factory.loaded = true;
        foreach (var seat in Seat.All)
            if (seat.Hero.Lives() && seat.Hero.IsWhole) seat.Hero.Energy = seat.Hero.MaxEnergy;
    }

    /// <summary>
    /// Fells the walkers in turn. Of every four rounds, the first two leave each of them wrecked, so that it may crawl home; the
    /// others are its end.
    /// </summary>
    void Blow(int round, int ticksInto)
    {
        var hero = Seat.All[round % 2].Hero;
        if (ticksInto == 0) doomed = round % 4 is 3 or 0;
        doomed &= hero.Lives() && hero.Status != Protagonist.Life.Dead && !hero.lying;
        if (ticksInto == 0 || doomed && ticksInto % FINISH_EVERY == 0) hero.Alive()?.DebugHit();
    }
}
