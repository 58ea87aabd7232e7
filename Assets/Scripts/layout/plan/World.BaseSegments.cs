namespace Tarnwel;

// The row of buildings at the base: from the factory's annex to the headquarters, and from there to the charge station. The
// rocket's tower takes one of the two parts, the bank and the board of sols share the other.
public sealed partial class World
{
    /// <summary>Half widths in pixels of the rocket's tower, of the caravan's camp and of the bank.</summary>
    internal const float TOWER_HALF = LaunchTower.HALF_W, CARAVAN_HALF = CamelData.CAMP_W / 2f, BANK_HALF = Reactor.HALF_W;

    /// <summary>Pixels between two buildings, and between two places that are tried.</summary>
    internal const float ROW_GAP = 6, ROW_STEP = 2;

    /// <summary>Pixels that the bank keeps from the building on its left, on whichever side of the base it stands.</summary>
    const float BANK_FROM = 100;

    /// <summary>Side of the base on which the rocket's tower stands, −1 or 1.</summary>
    public int LaunchSide;

    /// <summary>Half width of what stands in the bank's place in this biome: the power bank, or the caravan's camp.</summary>
    internal static float BankHalf => Biomes.Current.Bank == BankKind.Caravan ? CARAVAN_HALF : BANK_HALF;

    /// <summary>World x of both ends of the row's ground, left (−1) or right (1) of the headquarters.</summary>
    internal (float lo, float hi) BaseSegment(int side) =>
        side > 0 ? (Hq.X + Hq.HALF_W, StationLeft()) : (AnnexEnd(FACTORY_DRAWN_HALF), Hq.X - Hq.HALF_W);

    /// <summary>World x of the right end of the factory's annex.</summary>
    /// <param name="withoutAnnex">Pixels from the factory's middle that stand in for it as long as there is no annex.</param>
    internal float AnnexEnd(float withoutAnnex) =>
        Factory.Lives() && Factory.Annex.Lives() ? Factory.Annex.SpanRight : FACTORY_X + withoutAnnex;

    static string SegmentName(int side) => side > 0 ? "между пристройкой базы и станцией" : "между пристройкой завода и базой";

    /// <summary>The ground of a segment that is taken: by buildings, wrecks, deposits and whatever else must stay in clear view.</summary>
    /// <param name="but">A building that doesn't count, nor do others of its kind; null to count all.</param>
    internal List<(float lo, float hi)> BaseStand(int side, Entity but = null)
    {
        var (lo, hi) = BaseSegment(side);
        string title = but.Lives() ? Layout.Find(but.GetType())?.Title : null;
        var stand = new List<(float lo, float hi)>();
        foreach (var key in LayoutKeys())
            if (key.Title != title && key.SpanHi > lo && key.SpanLo < hi) stand.Add((key.SpanLo, key.SpanHi));
        return stand;
    }

    /// <summary>Whether a wreck still fits in beside buildings a and b; true if no wreck is wanted.</summary>
    /// <param name="stand">Ground that other things take.</param>
    /// <param name="b">The same as a, if there is only one building.</param>
    internal static bool WreckHole(List<(float lo, float hi)> stand, (float lo, float hi) segment,
        (float lo, float hi) a, (float lo, float hi) b)
    {
        var cfg = GameConfig.I.robots;
        if (cfg.wreckBase < 0.5f || Tutorial) return true;
        float need = 2 * (Wreck.HalfFor(Robot.Role.Builder) + Math.Max(0, cfg.wreckBaseGap)), at = segment.lo;
        List<(float lo, float hi)> spans = [.. stand, a, b];
        foreach (var (lo, hi) in spans.OrderBy(static span => span.lo))
        {
            if (need <= lo - at) return true;
            at = Math.Max(at, hi);
        }
        return need <= segment.hi - at;
    }

    /// <summary>
    /// A place between two ends for the middle of a building; preferably one that suits it, and that leaves room for a wreck.
    /// Without any free place it stands in the middle.
    /// </summary>
    /// <param name="who">The building, for the log; in the dative.</param>
    /// <param name="note">Gets a remark on the place for the log.</param>
    /// <param name="suits">Whether a place suits the building; null if all do.</param>
    float RowSpot(int side, float first, float last, float half, string who, out string note, Predicate<float> suits = null)
    {
        var (segment, stand) = (BaseSegment(side), BaseStand(side));
        // KeySpansFree keeps CLEARANCE on both sides; in the row ROW_GAP is enough.
        // The second pass no longer keeps room for a wreck, and the third takes places that don't suit, too.
        for (int pass = 0; pass < 3; pass++)
        {
            var places = new List<float>();
            for (float x = MathF.Ceiling(first); x <= last; x += ROW_STEP)
                if (KeySpansFree(x, half + ROW_GAP - CLEARANCE) && (pass > 1 || suits == null || suits(x)) &&
                    (pass > 0 || WreckHole(stand, segment, SpanAround(x, half), SpanAround(x, half)))) places.Add(x);
            if (places.Count == 0) continue;
            note = $" ({SegmentName(side)}, промежуток {Whole(first)}…{Whole(last)})";
            return OneOf(places);
        }
        float middle = Maths.Round((first + last) / 2);
        note = " — места нет";
        Log.Warn($"Разметчик: {who} нет места {SegmentName(side)} ({Whole(first)}…{Whole(last)}) " +
            $"— встаёт в середину, {Whole(middle)}");
        return middle;
    }

    public void PlaceLaunchTower()
    {
        var (lo, hi) = BaseSegment(LaunchSide);
        float x = SavedPlaces.launchX;
        string note = "";
        if (float.IsNaN(x))
            x = RowSpot(LaunchSide, lo + ROW_GAP + TOWER_HALF, hi - ROW_GAP - TOWER_HALF, TOWER_HALF, "пусковой вышке", out note);
        Launch = Under<LaunchTower>(Stage);
        Launch.Init(x);
        ReserveKey(Launch);
        Log.Info($"Разметчик: пусковая вышка@{Whole(Launch.X)}{note}");
    }

    /// <summary>Where the middle of the bank may stand on a side.</summary>
    internal (float lo, float hi) ReactorBand(int side) => side > 0
        ? (Hq.X + Hq.HALF_W + BANK_FROM + BankHalf, StationLeft() - ROW_GAP - BankHalf)
        : (AnnexEnd(withoutAnnex: 0) + BANK_FROM + BankHalf, Hq.X - Hq.HALF_W - ROW_GAP - BankHalf);

    /// <summary>The bank's place across from the tower, and a note on it for the log. For "suits" see RowSpot.</summary>
    public float ReactorSpot(out string note, Predicate<float> suits = null)
    {
        int side = LaunchSide < 0 ? 1 : -1;
        var (lo, hi) = ReactorBand(side);
        return RowSpot(side, lo, hi, BankHalf, "банку", out note, suits);
    }
}
