namespace Tarnwel;

// What has fallen off a house lies in heaps around its foot.
public sealed partial class Backdrop
{
    /// <summary>Mixed into the house's seed, so that the heaps have random numbers of their own.</summary>
    const int RUBBLE_SEED = 0x5BD1E995;

    /// <summary>Sheets of rubble behind the house, in front of it, and in front of its door, where only low pieces lie.</summary>
    static readonly string[]
        BACK =
        [
            "rub_chunk_l0", "rub_chunk_l1", "rub_slab_0", "rub_slab_1", "rub_beam_0", "rub_beam_1", "rub_comb_0", "rub_chunk_m0",
            "rub_chunk_m1", "rub_pipe_0",
        ],
        FRONT =
        [
            "rub_chunk_s0", "rub_chunk_s1", "rub_chunk_s2", "rub_chunk_m0", "rub_chunk_m1", "rub_chunk_m2", "rub_pipe_0",
            "rub_pipe_1", "rub_cable", "rub_crate", "rub_barrel", "rub_glass", "rub_comb_1", "rub_dish", "rub_head", "rub_chair",
            "rub_beam_0",
        ],
        LOW = ["rub_chunk_s0", "rub_chunk_s1", "rub_chunk_s2", "rub_glass", "rub_cable"];

    /// <summary>A piece of rubble.</summary>
    /// <param name="X">Pixels from the house's middle to the piece's.</param>
    /// <param name="Sink">Pixels by which the piece lies in the ground.</param>
    /// <param name="Back">Whether the piece lies behind the house.</param>
    public readonly record struct Piece(string Sheet, float X, int Sink, bool Back);

    /// <summary>
    /// Plans a house's rubble: a mound and some pieces behind each end of the house, the same in front of it, a few pieces along
    /// its foot, and mostly one more mound beside the door. All distances are pixels. A save knows each piece by its index, as a
    /// bit of an int: raise PLAN if a seed gives another pile than before, and never plan more than 32 pieces.
    /// </summary>
    public static List<Piece> Pile(BackdropBuilder.Plan plan, int seed)
    {
        const double DOOR_MOUND_CHANCE = 0.7;
        var rnd = new Random(seed ^ RUBBLE_SEED);
        var pieces = new List<Piece>();
        foreach (var (side, edge) in ((int, int)[])[(-1, plan.FootLeft), (1, plan.FootRight)])
        {
            int away = Within(0, 20), size = Within(1, 2);
            Mound(size, edge + side * away, back: true);
            for (int n = Within(2, 4); n > 0; n--) Lay(BACK, edge, side, near: -16, far: 36, least: 0, most: 6, back: true);
        }
        foreach (var (side, edge) in ((int, int)[])[(-1, plan.FootLeft), (1, plan.FootRight)])
        {
            int away = Within(-12, 12), size = Pick([0, 1, 1, 2]);
            Mound(size, edge + side * away, back: false);
            for (int n = Within(3, 6); n > 0; n--) Lay(FRONT, edge, side, near: -28, far: 32, least: 2, most: 6, back: false);
        }

        int reach = Math.Max(16, Maths.RoundInt((plan.FootRight - plan.FootLeft) / 2f) - 12);
        for (int n = Within(2, 5); n > 0; n--)
        {
            float x = (plan.FootLeft + plan.FootRight) / 2f + Within(-reach, reach);
            bool atDoor = Math.Abs(x) < plan.Door + 12;
            pieces.Add(new(Pick(atDoor ? LOW : FRONT), x, Sink: Within(2, 4), Back: false));
        }
        if (rnd.NextDouble() >= DOOR_MOUND_CHANCE) return pieces;
        int way = rnd.Next(2) == 0 ? -1 : 1, besideDoor = Within(plan.Door + 16, Math.Max(plan.Door + 18, reach));
        Mound(size: 0, way * besideDoor, back: false);
        return pieces;

        // Returns a random whole number from lo to hi, both included.
        int Within(int lo, int hi) => rnd.Next(lo, hi + 1);
        T Pick<T>(T[] list) => list[rnd.Next(list.Length)];

        // Lays a mound; there are two pictures for each of its sizes, 0 to 2.
        void Mound(int size, float x, bool back) => pieces.Add(new($"rub_mound_{size}_{Within(0, 1)}", x, Sink: 0, back));

        // Lays a piece between "near" and "far" pixels from an end of the house, sunk by "least" to "most" pixels.
        void Lay(string[] sheets, int edge, int side, int near, int far, int least, int most, bool back)
        {
            string sheet = Pick(sheets);
            int away = Within(near, far);
            pieces.Add(new(sheet, edge + side * away, Within(least, most), back));
        }
    }

    /// <summary>Returns the x for a picture's middle at which its pixels fit the world's: a half one for an odd width.</summary>
    public static float PieceX(Sprite sprite, float x) =>
        Maths.Round(x) + (sprite.Lives() && (int)sprite.Rect.W % 2 != 0 ? 0.5f : 0);

    /// <summary>Returns the area of a piece, from the middle of the house's foot.</summary>
    public static Rect PieceRect(Sprite sprite, Piece piece) =>
        new(PieceX(sprite, piece.X) - sprite.Rect.W / 2, -piece.Sink, sprite.Rect.W, sprite.Rect.H);
}
