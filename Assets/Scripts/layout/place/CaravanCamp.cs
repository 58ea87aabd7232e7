using static Tarnwel.World;

namespace Tarnwel;

/// <summary>
/// The camp of the caravan, which is the desert's power bank. Its camels enter an oasis half a sol's walk to the left, and come
/// out of one on the right.
/// </summary>
sealed class CaravanCamp(World w)
{
    /// <summary>The camp lies to the left of the caravan's x. Pixels from there to its left end, and its width.</summary>
    const float CAMP_LEFT = Caravan.HALF_W, CAMP_WIDE = CamelData.CAMP_W;

    /// <summary>Share of an oasis, its heart, that is kept free of all but ore and crystal.</summary>
    const float OASIS_CORE = 0.4f;

    /// <summary>Minimum pixels from an oasis to large things, such as workshops.</summary>
    const float OASIS_MARGIN = 40;

    /// <summary>Minimum pixels from a cave's middle to an oasis.</summary>
    const float OASIS_OFF_CAVE = 260;

    /// <summary>Pixels between two places that are tried, and to the farthest one.</summary>
    const float OASIS_STEP = 20, FARTHEST = 900;

    /// <summary>Maximum pixels by which a loaded party's camp moves. That is enough to get clear of a single mast.</summary>
    const float FARTHEST_MOVE = 60;

    /// <summary>Half the width of an oasis that isn't painted.</summary>
    const float PLAIN_OASIS = 200;

    public void PlaceCaravan(CaravanSave saved)
    {
        bool known = saved is { has: true } && !float.IsNaN(saved.x + saved.oasisL + saved.oasisR);
        string note = "";
        // A new caravan stands where other biomes have the power bank (Reactor).
        float x = known ? saved.x : CaravanAt(w.ReactorSpot(out note, CamelsFit));
        var (left, right) = known ? (saved.oasisL, saved.oasisR) : (
            OasisSpot(Caravan.Slot0Of(x) - Caravan.OasisReach, OasisHalf("oasis_left")),
            OasisSpot(Caravan.Slot0Of(x) + Caravan.OasisReach, OasisHalf("oasis_right")));
        w.Caravan = Under<Caravan>(w.Stage);
        w.Caravan.Init(x, left, right, fresh: !known);
        w.Keep(CampSpan(x), w.Caravan);
        oasisCores.Clear();
        oasisCores.Add(SpanAround(left, OASIS_CORE * OasisHalf("oasis_left")));
        oasisCores.Add(SpanAround(right, OASIS_CORE * OasisHalf("oasis_right")));
        foreach (var core in oasisCores) w.Keep(core, w.Caravan);
        if (!known)
            Log.Info($"Разметчик: банк: караван@{Whole(x)}, " +
                $"лагерь {Whole(x - CAMP_LEFT)}…{Whole(x - CAMP_LEFT + CAMP_WIDE)}{note}; " +
                $"оазисы {Whole(left)} и {Whole(right)} (полсуток хода — {Whole(Caravan.OasisReach)})");
    }

    /// <summary>Returns the caravan's x for a camp whose middle is at "camp".</summary>
    static float CaravanAt(float camp) => camp - CAMP_WIDE / 2 + CAMP_LEFT;

    /// <summary>Whether a hero's beam can choose each lying camel of a camp whose middle is at "camp".</summary>
    public bool CamelsFit(float camp) => CamelsStandClear(CaravanAt(camp));

    /// <summary>Like CamelsFit, for a caravan at x.</summary>
    bool CamelsStandClear(float x) => Caravan.MastTips(x).All(w.ClearOfOtherMasts);

    /// <summary>
    /// Moves the camp of a loaded party a little if a camel lies right under another mast there. Earlier versions let the camels
    /// rest over the charge station, which no beam could choose any more.
    /// </summary>
    public void MoveOffMasts()
    {
        float from = w.Caravan.X;
        if (CamelsStandClear(from)) return;
        List<float> places = [];
        for (float away = ROW_STEP; away <= FARTHEST_MOVE; away += ROW_STEP) places.AddRange([from - away, from + away]);
        places.RemoveAll(x => !CamelsStandClear(x));
        if (places.Count == 0) return;
        int free = places.FindIndex(x => !OnOthersGround(CampSpan(x)));
        w.Caravan.X = places[Math.Max(free, 0)];
        w.Keep(CampSpan(w.Caravan.X), w.Caravan);
        Log.Info($"Караван: стоянка {Whole(from)} была под чужой мачтой — теперь {Whole(w.Caravan.X)}");
    }

    /// <summary>The ground of the camp of a caravan at x.</summary>
    static (float lo, float hi) CampSpan(float x) => (x - CAMP_LEFT, x - CAMP_LEFT + CAMP_WIDE);

    /// <summary>Whether somebody other than the caravan has reserved a part of this ground.</summary>
    bool OnOthersGround((float lo, float hi) camp) =>
        w.keySpans.Exists(span => span.owner != w.Caravan && camp.lo < span.hi && camp.hi > span.lo && w.Holds(span));

    static float OasisHalf(string sheet) => Tex.Maybe(sheet) is [var picture, ..] ? picture.Rect.W / 2 : PLAIN_OASIS;

    /// <summary>Returns the free place nearest to the wanted one; without any, the wanted one itself.</summary>
    float OasisSpot(float want, float half)
    {
        for (float away = 0; away <= FARTHEST; away += OASIS_STEP)
        {
            if (OasisFree(want + away, half)) return want + away;
            if (OasisFree(want - away, half)) return want - away;
        }
        Log.Warn($"Разметчик: оазису каравана нет свободного места у {Whole(want)} — встаёт как есть");
        return Math.Clamp(want, WorldLo + half, WorldHi - half);
    }

    bool OasisFree(float x, float half)
    {
        float lo = x - half - OASIS_MARGIN, hi = x + half + OASIS_MARGIN;
        if (lo < WorldLo || hi > WorldHi || Overlaps(bigSpans, lo, hi)) return false;
        if (lo < shaftZone.hi && hi > shaftZone.lo) return false;
        if (w.Institute.Lives() && Touches(lo, hi, w.Institute.X, INSTITUTE_HALF)) return false;
        foreach (var workshop in new Entity[] { w.RocketHive, w.RocketCarousel, w.RocketSmelter })
        {
            if (!workshop.Lives()) continue;
            var span = w.DrawnSpan(workshop, SpanAround(workshop.X, 0));
            if (lo < span.hi && hi > span.lo) return false;
        }
        for (int k = 1; k <= CaveCount; k++)
            if (Touches(lo, hi, CaveAt(k), OASIS_OFF_CAVE) || Touches(lo, hi, -CaveAt(k), OASIS_OFF_CAVE)) return false;
        // The oases of a slow caravan lie close to the base.
        float core = OASIS_CORE * half;
        return !Touches(x - core, x + core, w.Hq.X, Hq.HALF_W) && !TouchesWallAndStop(x - core, x + core);
    }

    /// <summary>Whether a stretch touches a wall, its turret's stop or the ground between them.</summary>
    static bool TouchesWallAndStop(float lo, float hi)
    {
        for (int side = -1; side <= 1; side += 2)
            foreach (float slot in WallSlots(side))
            {
                var (from, to) = Joined(SpanAround(WallSpot(slot * side), WALL_HALF),
                    SpanAround(TurretStop(slot, side), TURRET_HALF));
                if (lo < to && hi > from) return true;
            }
        return false;
    }

    /// <summary>For a launch key: shows a full caravan, in its camp or on a trip, and brings the hero to it.</summary>
    public void CaravanSetup()
    {
        if (!w.Caravan.Lives())
        {
            Log.Warn("caravan: каравана на этом биоме нет — он у Пустыни (--biome=desert)");
            return;
        }
        w.Caravan.DebugDemo(w.caravanTrip);
        if (!w.hero.Lives()) return;
        w.PutHero(w.Caravan.SlotX(0) - 40);
        w.hero.Energy = Math.Max(w.hero.Energy, 3);
    }
}
