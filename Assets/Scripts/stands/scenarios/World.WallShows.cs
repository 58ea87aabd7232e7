namespace Tarnwel;

// Prepares the base for launch keys: its walls, each a tier higher than the one before it, or their ruins.
public partial class World
{
    /// <summary>Share of its hit points that a damaged wall has left.</summary>
    const float WORN = 0.4f;

    /// <summary>
    /// Prepares the base for --demo, where DemoPilot steers the hero: a wall and the order for another one on each side, just
    /// before nightfall.
    /// </summary>
    void DemoSetup()
    {
        const float GRAMS = 2, SECONDS_TO_DUSK = 14;
        for (int side = -1; side <= 1; side += 2)
        {
            if (WallAt(side, 0) is { } inner) (inner.Level, inner.Hp) = (1, Wall.MaxHp(1));
            if (WallAt(side, 1) is { } next) next.Pending = true;
        }
        RefreshWalls();
        LeaveSavedPlace();
        hero.Energy = GRAMS;
        if (Station.Lives()) Station.Energy = ChargeStation.Capacity;
        ShowDay(DayLength - SECONDS_TO_DUSK);
    }

    /// <summary>Puts up walls, of which the second on each side is damaged.</summary>
    void WallsSetup() => EachInnerWall(static (wall, tier) =>
    {
        (wall.Level, wall.Pending) = (tier, false);
        wall.Hp = Wall.MaxHp(tier) * (wall.Slot == 1 ? WORN : 1);
    });

    void RuinsSetup() => EachInnerWall(static (wall, tier) =>
        (wall.Level, wall.Pending, wall.Paid, wall.Hp, wall.Ruin) = (0, false, 0, 0, tier));

    /// <summary>
    /// Sets up the walls between the base and the first cave, but for the outermost. The tier rises outward from 1 to 3.
    /// </summary>
    void EachInnerWall(Action<Wall, int> show)
    {
        for (int side = -1; side <= 1; side += 2)
            for (int slot = 0; slot < InnerWalls - 1; slot++)
                if (WallAt(side, slot) is { } wall) show(wall, Math.Min(slot + 1, 3));
        RefreshWalls();
    }
}
