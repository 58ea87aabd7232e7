namespace Tarnwel;

/// <summary>Walls that a launch key puts up or tears down, each a tier higher than the one before it.</summary>
public partial class World
{
    const float WORN = 0.4f;

    /// <summary>The second of each side is damaged.</summary>
    void WallsSetup() => EachInnerWall(static (wall, tier) =>
    {
        (wall.Level, wall.Pending) = (tier, false);
        wall.Hp = Wall.MaxHp(tier) * (wall.Slot == 1 ? WORN : 1);
    });

    void RuinsSetup() => EachInnerWall(static (wall, tier) =>
        (wall.Level, wall.Pending, wall.Paid, wall.Hp, wall.Ruin) = (0, false, 0, 0, tier));

    void EachInnerWall(Action<Wall, int> show)
    {
        for (int side = -1; side <= 1; side += 2)
            for (int slot = 0; slot < InnerWalls - 1; slot++)
                if (WallAt(side, slot) is { } wall) show(wall, Math.Min(slot + 1, 3));
        RefreshWalls();
    }
}
