namespace Tarnwel;

// Dens of the peaceful animals: one behind the first cave of each side, one in the forest and one in the oracle's dunes.
public sealed partial class World
{
    /// <summary>Minimum pixels between two dens.</summary>
    const float DENS_APART = 1200;

    /// <summary>Pixels between two places that are tried.</summary>
    const float DEN_STEP = 8;

    /// <summary>Half the width in pixels of the dunes' grotto, and of the free ground that it needs.</summary>
    const float GROTTO_HALF = 44, GROTTO_ROOM_HALF = 84;

    /// <summary>Greatest pixels from the dunes to their grotto.</summary>
    const float GROTTO_STRAY = 3000;

    /// <summary>The dens behind the first caves only. AllDens returns those of the forest and the dunes too.</summary>
    public readonly List<Den> Dens = [];

    /// <summary>The dens of the forest and of the oracle's dunes; null without that land, and DunesDen also without room.</summary>
    public Den WoodsDen, DunesDen;

    public void PlaceDens(List<DenSave> saved)
    {
        Dens.Clear();
        string line = "";
        int look = -1;
        for (int side = -1; side <= 1; side += 2)
        {
            var known = saved?.FindLast(den => den.x * side > 0);
            float x = known?.x ?? DenSpot(side);
            if (float.IsNaN(x))
            {
                line += $" {SideWord(side)} — нет места";
                continue;
            }
            look = known is { variant: >= 0 } ? known.variant : DenLook(look);
            var den = MakeDen("Den", x, -side, look);
            Dens.Add(den);
            line += $" {SideWord(side)}@{Whole(den.X)} (вид {look + 1}, {Whole(Math.Abs(den.X) - CAVE_X)} за пещерой)";
        }
        Log.Info("Разметчик, норы:" + line);
    }

    Den MakeDen(string name, float x, int facing, int look)
    {
        var den = Under<Den>(Stage);
        den.Object.Name = name;
        den.Init(x, facing, look);
        Keep(SpanAround(den.X, Den.Half), den);
        return den;
    }

    /// <summary>Picks a den's picture: not that of the other den (−1 for none), unless a launch key wants one.</summary>
    int DenLook(int other)
    {
        if (denDemo >= 1) return denDemo - 1;
        if (other < 0) return SharedRandom.Range(0, DenData.Looks);
        int look = SharedRandom.Range(0, DenData.Looks - 1);
        return look >= other ? look + 1 : look;
    }

    float DenSpot(int side)
    {
        var cfg = GameConfig.I.worldMap;
        float from = CAVE_X + Math.Max(0, Math.Min(cfg.denFrom, cfg.denTo)), edge = LayoutEdgeOf(side) - Den.Half;
        var windows = LayoutKeys();
        float x = Among(Math.Min(CAVE_X + Math.Max(cfg.denFrom, cfg.denTo), edge));
        return float.IsNaN(x) ? Among(edge) : x;

        float Among(float to)
        {
            var places = new List<float>();
            for (float d = from; d <= to; d += DEN_STEP)
            {
                float at = Maths.Round(d) * side;
                if (!DenNear(at) && DenFits(at, Den.Half, windows) && Readable(nameof(Den), at, Den.Half, top: float.NaN))
                    places.Add(at);
            }
            return OneOf(places);
        }
    }

    bool DenFits(float x, float half, List<Layout.Window> windows) =>
        GroundFree(x, half + CLEARANCE, half) &&
        !windows.Exists(key => x - half - CLEARANCE < key.SpanHi && x + half + CLEARANCE > key.SpanLo);

    bool DenNear(float x)
    {
        foreach (var den in AllDens())
            if (Math.Abs(den.X - x) < DENS_APART) return true;
        return false;
    }

    /// <param name="savedX">World x in the saved party; NaN for a den that is still to get its place.</param>
    public void PlaceWoodsDen(float savedX, int savedVariant)
    {
        WoodsDen = null;
        if (!LairSpan(Fauna.Haunt.Woods, out float lo, out float hi)) return;
        if (float.IsNaN(savedX)) (savedX, savedVariant) = (WoodsDenSpot(lo, hi), DenLook(other: -1));
        WoodsDen = MakeDen("WoodsDen", savedX, savedX <= forest.X ? 1 : -1, savedVariant);
        Log.Info($"Разметчик: нора в лесу@{Whole(WoodsDen.X)} (вид {savedVariant + 1}, лес {Whole(lo)}…{Whole(hi)})");
    }

    /// <summary>Finds a place for the forest's den: among the trees, else at their edge.</summary>
    float WoodsDenSpot(float lo, float hi)
    {
        var (half, windows, places) = (Den.Half, LayoutKeys(), new List<float>());
        for (float x = lo + half; x <= hi - half; x += DEN_STEP) Try(x);
        for (float away = 0; places.Count == 0 && away <= 2 * half; away += DEN_STEP)
        {
            Try(lo - away);
            Try(hi + away);
        }
        if (places.Count > 0) return OneOf(places);
        float middle = Maths.Round((lo + hi) / 2);
        Log.Error($"Разметчик: лесной норе нет чистого места ни в лесу, ни у его края — встала посреди леса, @{Whole(middle)}");
        return middle;

        void Try(float x)
        {
            x = Maths.Round(x);
            if (Math.Abs(x) <= LayoutEdgeOf(SideOf(x)) - half && DenFits(x, half, windows)) places.Add(x);
        }
    }

    /// <param name="savedX">World x in the saved party; NaN for a den that is still to get its place.</param>
    public void PlaceDunesDen(float savedX)
    {
        DunesDen = null;
        if (!LairSpan(Fauna.Haunt.Dunes, out float lo, out float hi)) return;
        if (float.IsNaN(savedX)) savedX = DunesDenSpot(lo, hi);
        if (float.IsNaN(savedX)) return;
        DunesDen = Under<Den>(Stage);
        DunesDen.Object.Name = "DunesDen";
        DunesDen.InitGrot(savedX, savedX <= oracleDunes.X ? 1 : -1);
        Keep(SpanAround(DunesDen.X, GROTTO_HALF), DunesDen);
        Log.Info($"Разметчик: грот Дюн@{Whole(DunesDen.X)} (Дюны {Whole(lo)}…{Whole(hi)})");
    }

    /// <summary>Finds a place for the dunes' grotto: on the dunes, else as near to them as there is room.</summary>
    float DunesDenSpot(float lo, float hi)
    {
        var (oracle, windows, places) = (OracleSpan(oracleDunes.X), LayoutKeys(), new List<float>());
        for (float x = MathF.Ceiling(lo + GROTTO_HALF); x <= hi - GROTTO_HALF; x += DEN_STEP) Try(x);
        for (float away = -GROTTO_HALF; places.Count == 0 && away <= GROTTO_STRAY; away += DEN_STEP)
        {
            Try(Maths.Round(lo - away));
            Try(Maths.Round(hi + away));
        }
        if (places.Count == 0) Log.Error("Разметчик: гроту Дюн нет места на Дюнах оракула");
        return OneOf(places);

        void Try(float x)
        {
            if (Math.Abs(x) <= LayoutEdgeOf(SideOf(x)) - GROTTO_HALF && !Touches(oracle.lo, oracle.hi, x, GROTTO_ROOM_HALF) &&
                !DenNear(x) && DenFits(x, GROTTO_ROOM_HALF, windows) && Readable(nameof(Den), x, GROTTO_HALF, top: float.NaN))
                places.Add(x);
        }
    }

    public List<DenSave> CaptureDens() =>
        [.. Dens.OrderBy(static den => den.X).Select(static den => new DenSave { x = den.X, variant = den.Variant })];
}
