namespace Tarnwel;

// The meadow's picture: tufts, a fringe of turf along the ground, and flowers. Each place for a plant has a fixed roll, and
// the plant stands while the meadow is denser there than that.
public sealed partial class GroundDecor
{
    /// <summary>Number of tufts in a cell.</summary>
    const int LAWN_SUB = 3;

    /// <summary>Pixels from one piece of fringe to the next.</summary>
    const int FRINGE_W = 8;

    const int ORDER_FRONT = Entity.ORDER_DECOR_FRONT;
    const int ORDER_ASH = ORDER_FRONT - 1, ORDER_ACCENT = ORDER_FRONT + 1, ORDER_FRINGE = ORDER_FRONT + 2;

    /// <summary>Index of the small tuft that grows at the meadow's rim.</summary>
    const int EDGE_TUFT = 11;

    /// <summary>At the rim, each place with a roll below EDGE_ROLL gets the small tuft with the chance EDGE_SHARE.</summary>
    const float EDGE_SHARE = 0.4f, EDGE_ROLL = 0.25f;

    /// <summary>Frames in one gust of a plant's sheet.</summary>
    const int SWAY_FRAMES = 16;

    // What is drawn from a plant's number.
    const int TUFT_KIND = 7, TUFT_EDGE = 8, TUFT_ROLL = 11, MIRRORED = 12, TUFT_WHERE = 13, FRINGE_ROLL = 92, FRINGE_KIND = 93;

    static readonly Piece[] LAWN = Base([0.9f, 0.9f, 0.9f, 0.9f, 0.9f, 0.75f, 0.75f, 0.75f, 0.75f, 0.4f, 0.4f, 0.15f]);
    static readonly Piece[] FRINGE = Fringe(12);
    static readonly float LAWN_TOTAL = LAWN.Sum(piece => piece.Weight);

    static float TuftK => Math.Max(GameConfig.I.tree.lawnTufts, 0);
    static float FringeK => Math.Max(GameConfig.I.tree.lawnFringe, 0);

    static Piece[] Base(float[] weights) =>
        [.. weights.Select((weight, i) => new Piece($"decor_lawn_base{i + 1}", weight, SWAY_FRAMES, Fps: 12, Sink: 2))];

    static Piece[] Fringe(int count) =>
        [.. Enumerable.Range(1, count).Select(n => new Piece($"decor_lawn_fringe{n}", Weight: 1, Sink: 4))];

    void DrawMeadow(int from, int to, Meadow meadow, ref int used)
    {
        int left = from * CELL, right = (to + 1) * CELL;
        if (ShowLawn)
        {
            for (int i = from * LAWN_SUB; i < (to + 1) * LAWN_SUB; i++) DrawTuft(i, meadow, ref used);
            int last = Maths.CeilInt(right / (float)FRINGE_W);
            for (int i = Maths.FloorInt(left / (float)FRINGE_W); i <= last; i++) DrawFringe(i, meadow, ref used);
        }
        if (!ShowAccents || AccentK <= 0) return;
        int end = Maths.CeilInt(right / ACCENT_STEP) + 1;
        for (int i = Maths.FloorInt(left / ACCENT_STEP) - 1; i <= end; i++) DrawAccent(i, meadow, ref used);
    }

    void DrawTuft(int number, Meadow meadow, ref int used)
    {
        int salt = number + StandSalt * 31;
        float roll = Rnd(salt, TUFT_ROLL), x = (number + Rnd(salt, TUFT_WHERE)) * CELL / LAWN_SUB, m = meadow.At(x) * TuftK;
        if (m <= roll) return;
        var piece = PickLawn(salt, roll);
        if (!UnderThing(piece, x)) Place(meadow, piece, salt, x, m, meadow.Was(x) * TuftK, roll, ORDER_FRONT, ref used);
    }

    /// <summary>
    /// Draws a piece of fringe. The fringe closes long before the tufts do, and runs on under things, a pixel lower.
    /// </summary>
    void DrawFringe(int number, Meadow meadow, ref int used)
    {
        const float HALF = FRINGE_W / 2f;
        int salt = 7 * number + 90001 + StandSalt * 131;
        float x = number * FRINGE_W + HALF, m = meadow.At(x);
        if (m <= 0 || Water.Over(x)) return;
        Ash(meadow, x, m, salt, ref used);
        var piece = Among(FRINGE, Rnd(salt, FRINGE_KIND));
        float dense = MathF.Sqrt(m) * FringeK, was = MathF.Sqrt(meadow.Was(x)) * FringeK;
        int drop = MeadowGap.Covers(x - HALF, x + HALF) ? 1 : 0;
        Place(meadow, piece, salt, x, dense, was, Rnd(salt, FRINGE_ROLL), ORDER_FRINGE, ref used, drop);
    }

    /// <summary>
    /// Draws a plant as its ground has it: burning, growing again, or whole; m and was are the densities there.
    /// </summary>
    void Place(Meadow meadow, in Piece piece, int salt, float x, float m, float was, float roll, int order, ref int used,
        int drop = 0)
    {
        if (Water.Over(x)) return;
        var scar = meadow.ScarAt(x);
        float age = scar.Age - Rnd(salt, CATCHES) * CATCH_SPREAD;
        if (scar.On && age >= 0)
        {
            if (age < Meadow.Dead)
            {
                if (roll < scar.Alive * m) Burn(piece, salt, x, age, order, ref used);
                return;
            }
            m *= order == ORDER_FRINGE ? MathF.Sqrt(scar.Grown) : scar.Grown;
            was *= order == ORDER_FRINGE ? MathF.Sqrt(scar.GrownWas) : scar.GrownWas;
        }
        float rise = Meadow.Rise(m, was, roll);
        if (rise > 0) Lay(piece, salt, x, rise, order, ref used, drop);
    }

    static Piece PickLawn(int salt, float roll) =>
        roll < EDGE_ROLL && Rnd(salt, TUFT_EDGE) < EDGE_SHARE ? LAWN[EDGE_TUFT] : PickWeighted(salt);

    static Piece PickWeighted(int salt) => Weighted(LAWN, Rnd(salt, TUFT_KIND) * LAWN_TOTAL);

    static T Among<T>(T[] all, float share) => all[Maths.FloorInt(share * all.Length) % all.Length];

    static bool UnderThing(in Piece piece, float x)
    {
        float half = Tex.One(piece.Sheet)?.Rect.W / 2 ?? 0;
        return MeadowGap.Covers(x - half, x + half);
    }
}
