/*
 * Picks the standing or fallen cave nearest the world's middle on the side that the key's ending
 * names, makes sure it has fallen, and then either starts a build there or shows a finished
 * outpost. The hero ends up on the middle's side of it, facing outward.
 */
namespace Tarnwel;

// Shows an outpost for a launch key: standing and asleep, or being built.
public partial class World
{
    void OutpostSetup()
    {
        if (!hero.Lives()) return;
        int side = outpostDemo.EndsWith("left") ? -1 : 1;
        // Comparison binds tighter than ==, so this matches the cave's sign with the side; a cave
        // at exactly 0 counts as left.
        var cave = Caves.Where(c => c.Lives() && c.X > 0 == side > 0).MinBy(c => Math.Abs(c.X));
        if (cave == null)
        {
            Log.Warn($"Аванпост: на стороне {side} нет пещеры — ставить не на что");
            return;
        }
        if (cave.Alive) cave.SetFallen();
        if (outpostDemo.StartsWith("build")) ShowOutpostBuild(cave, side);
        else ShowOutpost(cave, side);
        hero.Facing = side;
    }

    void ShowOutpostBuild(Cave cave, int side)
    {
        const float SPARE_DEPOT_X = 600, BEFORE_CAVE = 260;
        if (OutpostDepot.Nearest(cave.X) == null) MakeOutpostDepot(SPARE_DEPOT_X * side);
        OutpostOnCave(cave, anyVisit: true);
        PutHero(cave.X - BEFORE_CAVE * side);
        Log.Info($"Аванпост: стройка на глазах у пещеры {Whole(cave.X)}");
    }

    void ShowOutpost(Cave cave, int side)
    {
        const float BEFORE_RECEIVER = 200;
        // An outpost already within SAME_SPOT of the cave is reused, so no second one is stacked
        // on it.
        var outpost = Outpost.All.Find(post => post.Lives() && Math.Abs(post.X - cave.X) <= SAME_SPOT)
            ?? MakeOutpost(cave.X, side, built: true);
        PutHero(outpost.Receiver.X - BEFORE_RECEIVER * side);
        hero.Energy = hero.MaxEnergy;
        Log.Info($"Аванпост: показ у пещеры {Whole(cave.X)}, приёмник у {Whole(outpost.Receiver.X)}, " +
            $"цена {GameConfig.I.outpost.Price} г");
    }
}
