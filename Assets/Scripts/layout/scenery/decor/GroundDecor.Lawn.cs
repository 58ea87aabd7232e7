namespace Tarnwel;

// The meadow's picture: tufts, a fringe of turf along the ground, and accents, which are flowers and the like. Each place for
// a plant has a fixed roll, and the plant stands while the meadow is denser there than that.
public sealed partial class GroundDecor
{
    /// <summary>Number of places for tufts in a cell.</summary>
    const int LAWN_SUB = 3;

    /// <summary>Pixels from one piece of fringe to the next.</summary>
    const int FRINGE_W = 8;

    const int ORDER_FRONT = Entity.ORDER_DECOR_FRONT;
    const int ORDER_ASH = ORDER_FRONT - 1, ORDER_ACCENT = ORDER_FRONT + 1, ORDER_FRINGE = ORDER_FRONT + 2;

    /// <summary>Index of the smallest tuft, of which the meadow's rim has the most.</summary>
    const int EDGE_TUFT = 11;

    /// <summary>
    /// Places with a roll below EDGE_ROLL, the only ones that have grass at the rim, get the smallest tuft with the chance
    /// EDGE_SHARE.
    /// </summary>
    const float EDGE_SHARE = 0.4f, EDGE_ROLL = 0.25f;

    /// <summary>Frames of one gust, which the sheets of tufts and flowers show. The fringe doesn't sway.</summary>
    const int SWAY_FRAMES = 16;

    // Keys of a plant's random numbers, for Rnd.
    const int TUFT_KIND = 7, TUFT_EDGE = 8, TUFT_ROLL = 11, MIRRORED = 12, TUFT_WHERE = 13, FRINGE_ROLL = 92, FRINGE_KIND = 93;

    /// <summary>A plant in its place.</summary>
    /// <param name="Salt">Settles the plant's random numbers.</param>
    /// <param name="Roll">Density of the meadow, 0 to 1, above which the plant stands.</param>
    /// <param name="Drop">Pixels by which the plant stands lower than others.</param>
    readonly record struct Plant(Piece Piece, int Salt, float X, float Roll, int Order, int Drop = 0)
    {
        public bool Flip => Rnd(Salt, MIRRORED) > 0.5f;
    }

    static readonly Piece[] LAWN = Base([0.9f, 0.9f, 0.9f, 0.9f, 0.9f, 0.75f, 0.75f, 0.75f, 0.75f, 0.4f, 0.4f, 0.15f]);
    static readonly Piece[] FRINGE = Fringe(count: 12);
    static readonly float LAWN_TOTAL = LAWN.Sum(piece => piece.Weight);

    /// <summary>Factors on the meadow's density, for tufts and for the fringe.</summary>
    static float TuftK => Math.Max(GameConfig.I.tree.lawnTufts, 0);
    static float FringeK => Math.Max(GameConfig.I.tree.lawnFringe, 0);

    /// <summary>The meadow's tufts. The weights tell how common each one is.</summary>
    static Piece[] Base(float[] weights) =>
        [.. weights.Select((weight, i) => new Piece($"decor_lawn_base{i + 1}", weight, SWAY_FRAMES, Fps: 12, Sink: 2))];

    static Piece[] Fringe(int count) =>
        [.. Enumerable.Range(1, count).Select(n => new Piece($"decor_lawn_fringe{n}", Weight: 1, Sink: 4))];

    /// <summary>Draws the meadow in the cells "from" to "to".</summary>
    void DrawMeadow(int from, int to, Meadow meadow)
    {
        int left = from * CELL, right = (to + 1) * CELL;
        if (ShowLawn)
        {
            for (int i = from * LAWN_SUB; i < (to + 1) * LAWN_SUB; i++) DrawTuft(i, meadow);
            int last = Maths.CeilInt(right / (float)FRINGE_W);
            for (int i = Maths.FloorInt(left / (float)FRINGE_W); i <= last; i++) DrawFringe(i, meadow);
        }
        if (!ShowAccents || AccentK <= 0) return;
        int end = Maths.CeilInt(right / ACCENT_STEP) + 1;
        for (int i = Maths.FloorInt(left / ACCENT_STEP) - 1; i <= end; i++) DrawAccent(i, meadow);
    }

    void DrawTuft(int number, Meadow meadow)
    {
        int salt = number + StandSalt * 31;
        float x = (number + Rnd(salt, TUFT_WHERE)) * CELL / LAWN_SUB;
        float density = meadow.At(x) * TuftK, roll = Rnd(salt, TUFT_ROLL);
        if (density <= roll) return;
        var piece = PickLawn(salt, roll);
        if (!UnderThing(piece, x)) Place(meadow, new(piece, salt, x, roll, ORDER_FRONT), density, risen: meadow.Was(x) * TuftK);
    }

    /// <summary>
    /// Draws a piece of fringe. The fringe closes long before the tufts do, and runs on under things, a pixel lower.
    /// </summary>
    void DrawFringe(int number, Meadow meadow)
    {
        const float HALF = FRINGE_W / 2f;
        // Other salts than the tufts have, so that the two don't repeat each other.
        int salt = 7 * number + 90001 + StandSalt * 131;
        float x = number * FRINGE_W + HALF, density = meadow.At(x);
        if (density <= 0 || Water.Over(x)) return;
        Ash(meadow, x, density, salt);
        var piece = Among(FRINGE, Rnd(salt, FRINGE_KIND));
        int drop = MeadowGap.Covers(x - HALF, x + HALF) ? 1 : 0;
        var fringe = new Plant(piece, salt, x, Rnd(salt, FRINGE_ROLL), ORDER_FRINGE, drop);
        Place(meadow, fringe, MathF.Sqrt(density) * FringeK, risen: MathF.Sqrt(meadow.Was(x)) * FringeK);
    }

    /// <summary>Draws a plant as its ground has it: burning, growing again, or whole.</summary>
    /// <param name="density">The density, 0 to 1, to which the grass is growing there.</param>
    /// <param name="risen">The density of the grass that has fully risen.</param>
    void Place(Meadow meadow, in Plant plant, float density, float risen)
    {
        if (Water.Over(plant.X)) return;
        var scar = meadow.ScarAt(plant.X);
        if (scar.On)
        {
            float burning = scar.Age - Rnd(plant.Salt, CATCHES_FIRE) * Meadow.CATCH_SPREAD;
            bool sunk = burning >= Meadow.Dead;
            // Until it has sunk away, the share of grass that the fire found; then the share that has come back.
            var (share, risenShare) = sunk ? (scar.Grown, scar.GrownWas) : (scar.Alive, scar.Alive);
            if (plant.Order == ORDER_FRINGE) (share, risenShare) = (MathF.Sqrt(share), MathF.Sqrt(risenShare));
            (density, risen) = (density * share, risen * risenShare);
            if (!sunk && burning >= 0)
            {
                if (plant.Roll < density) Burn(plant, burning);
                return;
            }
        }
        float rise = Meadow.Rise(density, risen, plant.Roll);
        if (rise > 0) Lay(plant, rise);
    }

    static Piece PickLawn(int salt, float roll) =>
        roll < EDGE_ROLL && Rnd(salt, TUFT_EDGE) < EDGE_SHARE ? LAWN[EDGE_TUFT] : PickWeighted(salt);

    static Piece PickWeighted(int salt) => Weighted(LAWN, Rnd(salt, TUFT_KIND) * LAWN_TOTAL);

    static T Among<T>(T[] all, float share) => all[Maths.FloorInt(share * all.Length) % all.Length];

    /// <summary>Whether a plant would stand under a thing that keeps the meadow off.</summary>
    static bool UnderThing(in Piece piece, float x)
    {
        float half = Tex.One(piece.Sheet)?.Rect.W / 2 ?? 0;
        return MeadowGap.Covers(x - half, x + half);
    }
}
