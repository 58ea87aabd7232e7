using static Tarnwel.World;

namespace Tarnwel;

/// <summary>Scenes of launch keys: iron heaps near the base with a miner at work on them.</summary>
sealed class PileShow(World w)
{
    /// <summary>
    /// Pixels from the base at which the search for a place ends, and at which it begins for a single heap. The hero also stands
    /// at NEAR if there is no place for two heaps.
    /// </summary>
    const float FAR = 890, NEAR = 220;

    /// <summary>Pixels from the heap to the miner, and to the hero.</summary>
    const float MINER_BESIDE = 113, HERO_BESIDE = 123;

    /// <summary>Pixels from the base to a heap that found no free ground.</summary>
    const float CROWDED = 323;

    /// <summary>Pixels from the hero to each of two heaps.</summary>
    const float FIRST_PILE = 200, SECOND_PILE = 400;

    /// <summary>Pixels from the hero to the view's middle when there are two heaps.</summary>
    const float PAIR_VIEW = 150;

    /// <summary>Greatest pixels from the base to each of two heaps.</summary>
    const float PAIR_REACH = 900;

    /// <summary>Minimum pixels to other things, tried in turn.</summary>
    static readonly float[] GAPS = [60, 20, 0];

    public void IronPileDemo()
    {
        if (!w.hero.Lives() || !w.Hq.Lives()) return;
        int side = w.Board.Lives() && w.Board.X > w.Hq.X ? -1 : 1;
        float x = DemoPileX(side, out bool shove);
        var pile = MakePile(x, IronPile.Kind.Renew, shove);
        int home = w.Hq.X < pile.X ? -1 : 1;
        SendMiner(pile.X + home * MINER_BESIDE, side);
        w.PutHero(pile.X - home * HERO_BESIDE);
        Log.Info($"Большая куча: показ у {Whole(pile.X)} (база {Whole(w.Hq.X)}{(shove ? ", соседей раздвинули" : "")}), " +
            "шахтёр идёт копать залпом");
    }

    public void WindPileDemo()
    {
        if (!w.hero.Lives() || !w.Hq.Lives()) return;
        float x = DemoPairX(out bool shove);
        var first = MakePile(x + FIRST_PILE, IronPile.Kind.Renew, shove);
        var second = MakePile(x + SECOND_PILE, IronPile.Kind.Wind, shove);
        float middle = Maths.Round((first.X + second.X) / 2);
        SendMiner(middle, middle < w.Hq.X ? -1 : 1);
        w.PutHero(x);
        w.hero.Facing = 1;
        w.SnapCamera(x + PAIR_VIEW, zoom: false);
        Log.Info($"Кучи: показ — большая @{Whole(first.X)}, ветровая @{Whole(second.X)} " +
            $"(герой @{Whole(x)}{(shove ? ", соседей раздвинули" : "")}), шахтёр между ними");
    }

    IronPile MakePile(float x, IronPile.Kind kind, bool shove)
    {
        var pile = w.MakeIronPile(x, kind);
        if (shove) w.PushAside(x, IronPile.HALF);
        pile.PlantBeacon();
        pile.ForceOrder();
        return pile;
    }

    /// <param name="side">Side of the base for which the miner works: −1 left, 1 right.</param>
    void SendMiner(float x, int side) =>
        w.SpawnUnit(side, x, RobotParts.WorkerHead, RobotParts.BodyFor(Robot.Role.Miner), RobotParts.DefaultChassis);

    /// <summary>Returns the x of the free ground nearest to the base, if possible with room around it.</summary>
    /// <param name="shove">Whether other things have to be pushed aside.</param>
    float DemoPileX(int side, out bool shove)
    {
        if (!Spot(NEAR, side, piles: [0], out float x, out shove))
        {
            Log.Warn("Большая куча: у базы тесно — показ встаёт вплотную, без свободного места");
            x = Maths.Round(w.Hq.X + side * CROWDED);
        }
        return x;
    }

    /// <summary>Returns an x for the hero with free ground for two heaps beside it.</summary>
    /// <param name="shove">Whether other things have to be pushed aside.</param>
    float DemoPairX(out bool shove)
    {
        if (!Spot(from: 0, side: 1, [FIRST_PILE, SECOND_PILE], out float x, out shove))
        {
            Log.Warn("Кучи: у базы тесно — показ --windpile встаёт вплотную, без свободного места");
            x = Maths.Round(w.Hq.X + NEAR);
        }
        return x;
    }

    /// <summary>Finds the place nearest to the base, but not nearer than "from"; returns false if there is none.</summary>
    /// <param name="side">Side of the base that is tried first: −1 left, 1 right.</param>
    /// <param name="piles">Distances from the place to the heaps.</param>
    /// <param name="shove">True if other things have to be pushed aside.</param>
    bool Spot(float from, int side, float[] piles, out float x, out bool shove)
    {
        shove = false;
        foreach (float gap in GAPS)
            if (Ring(pile => w.GroundFree(pile, gap, IronPile.HALF), out x)) return true;
        shove = Ring(pile => w.StaticFree(pile, IronPile.HALF), out x);
        return shove;

        bool Ring(Func<float, bool> free, out float at)
        {
            for (float d = from; d <= FAR; d += SEARCH_STEP)
                for (int i = 0; i < 2; i++)
                {
                    float place = at = Maths.Round(w.Hq.X + d * (i == 0 ? side : -side));
                    if (Array.TrueForAll(piles, pile => Math.Abs(place + pile - w.Hq.X) <= PAIR_REACH && free(place + pile)))
                        return true;
                }
            at = float.NaN;
            return false;
        }
    }
}
