using static Tarnwel.World;

namespace Tarnwel;

/// <summary>New acid plants grow at every dawn until there are enough; cocoons hang around living caves.</summary>
sealed class WildPlants(World w)
{
    /// <summary>Minimum pixels from the base, and from the end of the map, to an acid plant.</summary>
    const float FROM = 700, EDGE = 300;

    /// <summary>Minimum pixels between two acid plants.</summary>
    const float ACID_APART = 900;

    /// <param name="atStart">True while a world is made. At later dawns no plant appears where a player sees it.</param>
    public void GrowAcidPlants(bool atStart)
    {
        int want = CaveCount * Math.Max(0, Maths.RoundInt(GameConfig.I.worldMap.acidCount));
        int missing = want - AcidPlant.All.Count(static plant => plant.Lives() && !plant.Crushed);
        if (missing <= 0) return;
        var busy = AcidForbidden();
        string line = "Разметчик: кислотные растения —";
        for (; missing > 0; missing--)
        {
            float x = AcidPlantSpot(unseen: !atStart, busy);
            if (float.IsNaN(x))
            {
                line += " нет места";
                break;
            }
            line += $" {Whole(w.MakeAcidPlant(x, SharedRandom.Range(0, AcidPlant.Variants)).X)}";
        }
        Log.Info(line);
    }

    /// <summary>Stretches of ground where no acid plant may grow, because of what stands there.</summary>
    List<(float lo, float hi)> AcidForbidden()
    {
        var busy = new List<(float lo, float hi)>();
        foreach (var cabin in Scenes.All<SecretCabin>()) Add(cabin);
        Add(w.Institute);
        Add(w.Workshop);
        if (!float.IsNaN(TitanShaftX)) busy.Add(SpanAround(TitanShaftX, SHAFT_HALF));
        string own = Layout.Find(nameof(AcidPlant)).Title;
        foreach (var key in w.LayoutKeys())
            if (!key.Loose && key.Title != own) busy.Add((key.Lo, key.Hi));
        return busy;

        void Add(Component thing)
        {
            if (!thing.Lives()) return;
            // An empty span, which is widened to all that is drawn.
            var span = w.DrawnSpan(thing, (float.PositiveInfinity, float.NegativeInfinity));
            if (span.lo < span.hi) busy.Add(span);
        }
    }

    float AcidPlantSpot(bool unseen, List<(float lo, float hi)> busy) =>
        w.SpotAmong([-1, 1], FROM, WORLD_HALF - EDGE, AcidPlant.HALF, nameof(AcidPlant), x =>
            ToCave(x) >= CocoonRing && !NearFactory(x) && AcidApart(x, ACID_APART) && BeyondWalls(x, AcidPlant.HALF) &&
            !(unseen && w.OnScreen(x, AcidPlant.HALF)) &&
            !Overlaps(busy, x - AcidPlant.HALF - CLEARANCE, x + AcidPlant.HALF + CLEARANCE), ACID_GAPS);

    /// <summary>Whether no acid plant, crushed ones included, is within "apart" pixels.</summary>
    static bool AcidApart(float x, float apart)
    {
        foreach (var plant in AcidPlant.All)
            if (plant.Lives() && Math.Abs(plant.X - x) < apart) return false;
        return true;
    }

    /// <summary>Whether a plant may stand at x. The settings may want them outside the walls only.</summary>
    bool BeyondWalls(float x, float half)
    {
        if (GameConfig.I.worldMap.acidOutside < 0.5f) return true;
        float wall = w.OuterWallX(SideOf(x));
        return wall <= 0 || Math.Abs(x) >= wall + WALL_HALF + half + CLEARANCE;
    }

    /// <summary>Lets old cocoons wither that nobody has touched, and hangs new ones around each cave, at most two.</summary>
    /// <param name="atStart">True while a new world is made: no cocoon withers, and new ones come a little later.</param>
    public void GrowCocoons(bool atStart)
    {
        var cfg = GameConfig.I.worldMap;
        // Half a sol less, so that they go at dawn and not in the middle of a day.
        float life = (Math.Max(cfg.cocoonLifeSols, 0.05f) - 0.5f) * SolLength;
        if (!atStart)
            foreach (var cocoon in w.Cocoons)
                if (cocoon.Lives()) cocoon.WitherIfUntouched(life);
        foreach (var cave in w.Caves)
        {
            if (!cave.Lives() || !cave.Alive) continue;
            int side = SideOf(cave.X);
            float away = Math.Abs(cave.X), roll = Dice.value;
            int want = roll < cfg.cocoonNone ? 0 : roll < cfg.cocoonNone + cfg.cocoonTwo ? 2 : 1;
            int have = w.Cocoons.Count(cocoon =>
                cocoon.Lives() && cocoon.Hanging && !cocoon.Withering && SideOf(cocoon.X) == side &&
                Math.Abs(Math.Abs(cocoon.X) - away) <= CocoonRing);
            for (; have < want; have++) w.SpawnCocoon(cave, atStart);
        }
    }
}
