namespace Tarnwel;

// The launch key "--aurora" calls for the northern lights. Together with "--night", two creatures of every breed that raids may
// bring come out to look at them.
public sealed partial class Aurora
{
    /// <summary>Creatures of each breed that come out.</summary>
    const int OF_A_BREED = 2;

    /// <summary>Pixels from the cave to the first creature, and from each creature to the next.</summary>
    const float ROW_START = 10, ROW_STEP = 14;

    void Demonstrate(World w)
    {
        demo = false;
        Begin();
        if (w.NightDemo) ShowBreeds(w);
    }

    static void ShowBreeds(World w)
    {
        float from = w.hero.Alive()?.X ?? 0;
        if (w.Caves.Where(c => c.Lives() && c.Alive).MinBy(c => Math.Abs(c.X - from)) is not { } cave) return;
        int side = cave.X < 0 ? -1 : 1, placed = 0;
        foreach (var breed in RaidPlan.Breeds.Where(breed => breed.Weight > 0))
            for (int i = 0; i < OF_A_BREED; i++)
            {
                var enemy = breed.Make();
                RaidPlan.Dress(enemy, new()
                {
                    Breed = breed,
                    Body = Nth(breed.Alien?.Bodies, i),
                    Chassis = Nth(breed.Alien?.Chassis, i),
                    Gear = Nth(breed.Beast?.Gears, i),
                });
                w.Hatch(enemy, side);
                enemy.X = cave.X - (ROW_START + ROW_STEP * placed++) * side;
                enemy.Emerge(dir: 0);
            }
    }

    static T Nth<T>(IReadOnlyList<T> parts, int i) => parts is { Count: > 0 } ? parts[i % parts.Count] : default;
}
