using static Tarnwel.World;

namespace Tarnwel;

/// <summary>
/// Finds places for the dunes in which pets are stuck: by turns on the two sides, behind the first cave. In a biome with a
/// glassworks they lie behind the last cave on the boss's side, and beyond the last place for a wall on the other.
/// </summary>
sealed class PetTrapSpots(World w)
{
    /// <summary>Pixels between two places that are tried.</summary>
    const float STEP = 10;

    /// <summary>Returns the world x for the trap of the biome's i-th pet; NaN without room.</summary>
    public float PetTrapSpot(int i)
    {
        bool glassworks = !float.IsNaN(w.plannedGlassworksX);
        int first = glassworks ? Maths.Side(w.plannedGlassworksX)
            : w.petTraps.Count > 0 ? Maths.Side(w.petTraps[0].X) : SharedRandom.Side;
        int side = i % 2 == 0 ? first : -first;
        bool deadEnd = glassworks && side != BossSide;

        var spots = TrapSpots(side, deadEnd ? LastWallOf(side) : CaveAt(glassworks ? CaveCount : 1));
        if (spots.Count == 0 && deadEnd && (spots = TrapSpots(side, CaveAt(1))).Count > 0)
            Log.Warn("Разметчик: за последней стеной тупика бархану питомца тесно — встаёт ближе к базе");
        if (spots.Count == 0 && (spots = TrapSpots(-side, CaveAt(1))).Count > 0)
            Log.Warn("Разметчик: бархану питомца тесно на своей стороне — встаёт на другой");
        if (spots.Count > 0) return Maths.Round(OneOf(spots));

        string where = deadEnd ? "в тупике" : glassworks ? "на стороне Босса" : "на своей стороне";
        Log.Error($"Разметчик: бархану питомца «{Biomes.Current.Pets[i]}» нет места {where}");
        return float.NaN;
    }

    /// <summary>Pixels from the middle to the last place for a wall on a side, built or not; 0 if it has none.</summary>
    float LastWallOf(int side) => w.Walls.Where(wall => wall.Lives()).Select(wall => wall.X * side).Append(0).Max();

    /// <summary>World x of all free places from this distance outward where nothing behind a trap makes it hard to see.</summary>
    List<float> TrapSpots(int side, float near)
    {
        var (passport, bulks, spots) = (Layout.Find(typeof(DuneTrap)), w.LayoutBulks(), new List<float>());
        for (float d = near + PetTrapHalf, far = w.LayoutEdgeOf(side) - PetTrapHalf; d <= far; d += STEP)
        {
            bool inArena = side == BossSide && ArenaLo < d + PetTrapHalf && d - PetTrapHalf < ArenaLo + ARENA;
            // A trap may lie only where crystal could.
            if (inArena || w.CrystalWhy(d * side, ring: 0, PetTrapHalf) != CrystalReasons.FREE) continue;
            var window = Layout.WindowOf(passport.Title, d * side - passport.Half, d * side + passport.Half, passport.Height);
            if (bulks.TrueForAll(b => b.Allows(window) || !b.Meets(window) || !b.Hides(window))) spots.Add(d * side);
        }
        return spots;
    }
}
