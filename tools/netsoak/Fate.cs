namespace Tarnwel.NetSoak;

/// <summary>
/// Keeps a match eventful however badly the pilots play. Both copies do the same to their worlds in the same ticks, going by
/// nothing but the world.
/// </summary>
sealed class Fate : Component
{
    /// <summary>Ticks between two gifts of energy and ore; from a blow to the ones that finish the wreck; and between those.</summary>
    const int GIFT_EVERY = 1200, FINISH_AFTER = 240, FINISH_EVERY = 60;

    /// <summary>Ticks that the match goes on without a whole walker before the host begins a new party.</summary>
    const int PATIENCE = 3600;

    public Scenario Scenario;
    int hopeless;

    protected override void OnLate()
    {
        if (!Lockstep.Running) return;
        var (world, tick) = (World.I, Dice.Tick);
        if (tick % GIFT_EVERY == 1) Give(world);
        if ((int)(Scenario.BlowEvery * 60) is > 0 and var every && tick >= every) Blow(tick / every, tick % every);
        bool someone = !world.GameOver && Seat.All.Any(static seat => seat.Hero.Lives() && seat.Hero.IsWhole);
        hopeless = someone || tick == 1 ? 0 : hopeless + 1;
        if (hopeless == (world.GameOver ? 1 : PATIENCE) && Lockstep.LocalSeat == 0) Scenes.Reload();
    }

    static void Give(World world)
    {
        world.Factory.RestoreLoaded(true);
        foreach (var seat in Seat.All)
            if (seat.Hero.Lives() && seat.Hero.IsWhole) seat.Hero.Energy = seat.Hero.MaxEnergy;
    }

    /// <summary>Each walker may crawl home from its first fall; its second is its end, and so on in turn.</summary>
    static void Blow(int round, int ticksInto)
    {
        bool fatal = round % 4 is 3 or 0;
        bool finishing = ticksInto is >= FINISH_AFTER and <= 2 * FINISH_AFTER && ticksInto % FINISH_EVERY == 0;
        if (ticksInto == 0 || fatal && finishing) Seat.All[round % 2].Hero.Alive()?.DebugHit();
    }
}
