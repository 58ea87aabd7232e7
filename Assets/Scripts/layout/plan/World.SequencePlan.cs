namespace Tarnwel;

// The order of the large things is drawn by lot, again and again, until one fits between the caves.
public sealed partial class World
{
    /// <summary>Orders that are drawn before the planner gives up.</summary>
    const int SEQ_TRIES = 400;

    /// <summary>Minimum pixels, on top of BIG_GAP, from the base to the workshop that stands before the first cave.</summary>
    const float CONST0_FACTORY_FROM = 1250;

    /// <summary>
    /// World x of the planned iron heap behind each cave, by side and cave, from 1. Empty if the places of the large things come
    /// from a save.
    /// </summary>
    [Party] internal static readonly Dictionary<(int side, int k), float> seqPileX = [];

    /// <summary>A planned workshop's place: 0 the hive, 1 the carousel, 2 the smelter.</summary>
    public static float SeqFactoryX(int f) => seqFactoryX[f];

    /// <summary>What an attempt has drawn: on which side things stand.</summary>
    /// <param name="Glass">the side of the glassworks; the oracle's dunes lie on the other</param>
    /// <param name="First">number of the workshop before the first cave, as in SeqFactoryX</param>
    /// <param name="Others">numbers of the other two: the one on FirstSide, and the one across</param>
    record SidesDrawn(int Derelict, int Forest, int Glass, int First, int FirstSide, List<int> Others);

    /// <summary>
    /// Puts the large things in an order that fits; false when there is none. Returns the world x of each, NaN for those that this
    /// biome lacks.
    /// </summary>
    /// <param name="wreck">Outline of the derelict.</param>
    /// <param name="wood">Outline of the forest.</param>
    /// <param name="glass">Outline of the glassworks.</param>
    /// <param name="dunes">Outline of the oracle's dunes.</param>
    public bool SequencePlan(Layout.Bulk wreck, Layout.Bulk wood, Layout.Bulk glass, Layout.Bulk dunes, out float derelictX,
        out float forestX, out float glassX, out float dunesX, out float shaftX)
    {
        (seqGlass, seqDunes) = (glass, dunes);
        ForgetSequence();
        for (int attempt = 1; attempt <= SEQ_TRIES; attempt++)
        {
            var draw = DrawSides();
            var (leftRow, rightRow) = (DrawRow(draw, side: -1), DrawRow(draw, side: 1));
            if (leftRow == null || rightRow == null) continue;
            if (LayRow(leftRow, side: -1) is not { } left || LayRow(rightRow, side: 1) is not { } right) continue;
            float near = FirstWorkshopAt(draw);
            if (FactoriesWanted && float.IsNaN(near)) continue;

            var places = new float[Enum.GetValues<Big>().Length];
            Array.Fill(places, float.NaN);
            Note(left, side: -1, places);
            Note(right, side: 1, places);
            if (FactoriesWanted) seqFactoryX[draw.First] = Center(Big.Factory, draw.First, draw.FirstSide, near, wreck, wood);
            (derelictX, forestX, shaftX) = (places[(int)Big.Derelict], places[(int)Big.Forest], places[(int)Big.Shaft]);
            (glassX, dunesX, InstituteX) = (places[(int)Big.Glassworks], places[(int)Big.Dunes], places[(int)Big.Institute]);
            var boss = BossSide < 0 ? left : right;
            // The map gets longer on the boss's side, by RUBBER_R, if the things there need more room than it has.
            (RUBBER_R, ArenaLo, Const0FactorySide) = (MathF.Ceiling(boss.Overhang), boss.ArenaLo, draw.FirstSide);
            Log.Info($"Разметчик: порядок крупного — лево {Describe(left.Laid)} · право {Describe(right.Laid)} · " +
                $"в первой Константе {Name(Big.Factory, draw.First)}@{Whole(seqFactoryX[draw.First])} (попытка {attempt}), " +
                $"резина у Глаза {Whole(RUBBER_R)}");
            return true;
        }
        derelictX = forestX = glassX = dunesX = shaftX = float.NaN;
        Log.Error("Разметчик: порядка крупного, что влезает даже с резиной, не нашлось — крупного нет");
        return false;

        SideRow LayRow(List<(Big kind, int f)> things, int side)
        {
            var row = new SideRow(side, things, (kind, f) => Width(kind, f, wreck, wood));
            return row.Lay() ? row : null;
        }

        // Pixels from the base to the near end of the workshop before the first cave; NaN if it doesn't fit or none is wanted.
        float FirstWorkshopAt(SidesDrawn draw)
        {
            if (!FactoriesWanted) return float.NaN;
            float from = BIG_GAP + CONST0_FACTORY_FROM;
            float to = CaveAt(1) - CaveFree - BIG_GAP - Width(Big.Factory, draw.First, wreck, wood);
            return to < from ? float.NaN : Maths.Round(SharedRandom.Range(from, to));
        }

        void Note(SideRow row, int side, float[] places)
        {
            // f is a workshop's number, or that of the cave in front of a pile.
            foreach (var (kind, f, lo, _) in row.Laid)
            {
                float x = Center(kind, f, side, lo, wreck, wood);
                if (kind == Big.Factory) seqFactoryX[f] = x;
                else if (kind == Big.Pile) seqPileX[(side, f)] = x;
                else places[(int)kind] = x;
            }
        }
    }

    static void ForgetSequence()
    {
        ArenaLo = InstituteX = float.NaN;
        Const0FactorySide = 0;
        Array.Fill(seqFactoryX, float.NaN);
        seqPileX.Clear();
    }

    static SidesDrawn DrawSides()
    {
        int derelict = SharedRandom.Side, forest = SharedRandom.Side, glass = Biomes.Current.Glassworks ? SharedRandom.Side : 1;
        // The smelter never stands in front of the first cave.
        int first = SharedRandom.Value < 0.5f ? 0 : 1, firstSide = SharedRandom.Side;
        List<int> others = [1 - first, 2];
        SharedRandom.Shuffle(others);
        return new(derelict, forest, glass, first, firstSide, others);
    }

    /// <summary>
    /// One side's things in their order, with a workshop's number as f; null if the workshop finds no place among them.
    /// </summary>
    static List<(Big kind, int f)> DrawRow(SidesDrawn draw, int side)
    {
        var biome = Biomes.Current;
        var row = new List<(Big kind, int f)>();
        if (biome.Forest && draw.Forest == side) row.Add((Big.Forest, 0));
        if (biome.Glassworks && draw.Glass == side) row.Add((Big.Glassworks, 0));
        if (biome.OracleDunes && draw.Glass != side) row.Add((Big.Dunes, 0));
        if (InstituteWanted && side != BossSide) row.Add((Big.Institute, 0));
        if (biome.Shaft && side == BossSide) row.Add((Big.Shaft, 0));
        SharedRandom.Shuffle(row);

        bool wrecked = biome.Derelict && draw.Derelict == side;
        if (wrecked) row.Insert(0, (Big.Derelict, 0));
        // The derelict stays first. If a workshop stands before the first cave, none comes right behind that cave, unless the
        // biome has nothing else to put there.
        int from = wrecked || draw.FirstSide == side && !OnlyWorkshops ? 1 : 0;
        var places = new List<int>();
        for (int i = from; i <= row.Count; i++) places.Add(i);
        SharedRandom.Shuffle(places);
        if (!FactoriesWanted) return row;
        if (places.Count == 0) return null;
        row.Insert(places[0], (Big.Factory, draw.Others[draw.FirstSide == side ? 0 : 1]));
        return row;
    }

    /// <summary>
    /// Whether the rocket's workshops are the only large things here, as in the megapolis once the titan's code is known.
    /// </summary>
    static bool OnlyWorkshops =>
        !InstituteWanted && Biomes.Current is { Derelict: false, Forest: false, Glassworks: false, OracleDunes: false, Shaft: false };

    /// <summary>Rounds a place for the log; NaN becomes 0.</summary>
    internal static int Whole(float x) => float.IsNaN(x) ? 0 : Maths.RoundInt(x);
}
