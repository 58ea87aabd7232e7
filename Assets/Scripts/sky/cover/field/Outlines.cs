namespace Tarnwel;

/// <summary>
/// The drawn shapes of the things that snow and pollen lie against. The list is made again each second, over several frames if it is
/// long, while the last one stays in use.
/// </summary>
/// <param name="origin">The column of x = 0.</param>
public sealed class Outlines(World world, int origin)
{
    /// <summary>Seconds between two lists, and between two searches for things that are in none of the world's lists.</summary>
    const float SPANS_ALL_EVERY = 1, UNLISTED_EVERY = 2;

    /// <summary>Pixels to each side of the awake ground within which things are still listed.</summary>
    const float GATHER_PAD = 800;

    /// <summary>Height up to which things are left out.</summary>
    const float LOWEST_TOP = 2;

    /// <summary>Pixels added beside a thing's outermost feet.</summary>
    const float FOOT_PAD = 1.5f;

    /// <summary>Columns that are marked in one frame.</summary>
    const int COVER_COLS = 400;

    /// <summary>A thing's box, its outermost feet and its solid pixels.</summary>
    public readonly record struct Span(Rect Box, float FootLo, float FootHi, SpriteRenderer Sr, DrawnShape Shape)
    {
        public bool StillThere => Sr.Lives() && Sr.Sprite.Lives();

        /// <summary>World x of the thing's outermost foot on a side: −1 left, 1 right.</summary>
        public float Foot(int side) => side < 0 ? FootLo : FootHi;
        public bool SolidAt(Vector2 at) =>
            at.X >= Box.X && at.X <= Box.Right && at.Y <= Box.Top && StillThere && Shape.SolidAt(Sr, at);
    }

    /// <summary>One list of things, and the columns that they cover.</summary>
    sealed class Survey(int columns)
    {
        public readonly List<Span> Spans = [];

        /// <summary>
        /// For each column the index in Spans of the thing over it. An entry with another Number than the list's is left from an older
        /// list: nothing covers that column now.
        /// </summary>
        public readonly (int Number, int Span)[] Columns = new (int, int)[columns];

        /// <summary>The list's number, from 1; −1 before it is first made.</summary>
        public int Number = -1;
    }

    readonly List<Span> near = [];

    /// <summary>Pictures of things that are in none of the world's lists, such as the ends of the map.</summary>
    readonly List<SpriteRenderer> unlisted = [];
    readonly List<MapEdge> ends = [];
    Survey ready = new(2 * origin + 1), next = new(2 * origin + 1);

    /// <summary>Seconds since the last list was begun, and since the last search for unlisted things.</summary>
    float age = float.PositiveInfinity, unlistedAge = float.PositiveInfinity;

    /// <summary>Number of lists so far.</summary>
    int surveys;

    /// <summary>The thing and the column with which the work on the next list goes on.</summary>
    int atSpan, atColumn;

    /// <summary>True while the next list is being made.</summary>
    bool building;

    public List<Span> All => ready.Spans;

    /// <summary>The things near the views.</summary>
    public ReadOnlySpan<Span> Near => System.Runtime.InteropServices.CollectionsMarshal.AsSpan(near);

    /// <summary>Height of the highest thing near the views.</summary>
    public float NearTop { get; private set; }

    /// <summary>Whether a thing has solid pixels over this column. thing: which one.</summary>
    public bool Covers(int column, out Span thing)
    {
        var (number, span) = ready.Columns[column];
        thing = number == ready.Number ? ready.Spans[span] : default;
        return number == ready.Number;
    }

    /// <summary>Works on the next list, and puts it to use once it is complete.</summary>
    /// <param name="awake">The ground around the views, on which things are listed.</param>
    /// <param name="jumped">True if a view has jumped to new ground, which needs a complete list in this frame.</param>
    public void Refresh(float dt, ColumnRanges awake, bool jumped)
    {
        age += dt;
        if ((unlistedAge += dt) >= UNLISTED_EVERY) FindUnlisted();
        if (jumped || !building && age >= SPANS_ALL_EVERY) Begin(awake);
        if (!building || !MarkColumns(jumped || ready.Number < 0 ? int.MaxValue : COVER_COLS)) return;
        (ready, next, building) = (next, ready, false);
    }

    /// <summary>Fills <see cref="Near"/> and <see cref="NearTop"/> from the things that stand on these columns.</summary>
    public void FindNear(ColumnRanges active)
    {
        near.Clear();
        NearTop = 0;
        foreach (var span in ready.Spans)
        {
            if (!span.StillThere || !active.Meets(span.Box.X + origin, span.Box.Right + origin)) continue;
            near.Add(span);
            NearTop = Math.Max(NearTop, span.Box.Top);
        }
    }

    /// <summary>Finds what is in none of the world's lists: the ends of the map, the rift boss and the salt rock.</summary>
    void FindUnlisted()
    {
        unlistedAge = 0;
        unlisted.Clear();
        ends.Clear();
        world.MainStage.GetAll(ends);
        foreach (var end in ends) end.Object.GetAll(unlisted);
        if (RiftBoss.I.Lives()) RiftBoss.I.Object.GetAll(unlisted);
        if (SaltRock.I.Lives()) unlisted.AddRange(SaltRock.I.Pieces);
    }

    /// <summary>Begins the next list: collects the things, whose columns are then marked bit by bit.</summary>
    void Begin(ColumnRanges awake)
    {
        (age, building, atSpan, atColumn, next.Number) = (0, true, 0, 0, ++surveys);
        next.Spans.Clear();
        Gather(world.Walls, awake);
        Gather(world.Rocks, awake);
        Gather(world.Wrecks, awake);
        Gather(world.Annexes, awake);
        Gather(world.Cocoons, awake);
        Gather(world.Turrets, awake);
        Gather(world.Caves, awake);
        foreach (var sr in unlisted) Add(sr, awake);
    }

    void Gather<T>(List<T> things, ColumnRanges awake) where T : Entity
    {
        foreach (var thing in things)
            if (thing.Lives() && thing.Enabled) Add(thing.Spr, awake);
    }

    void Add(SpriteRenderer sr, ColumnRanges awake)
    {
        if (!sr.Lives() || !sr.Enabled || !sr.Object.ActiveInTree) return;
        var box = sr.Bounds;
        if (box.Top <= LOWEST_TOP || !awake.Meets(box.X + origin - GATHER_PAD, box.Right + origin + GATHER_PAD)) return;
        if (DrawnShape.Of(sr.Sprite) is not { } shape) return;
        float a = DrawnShape.WorldX(sr, shape.FootL), b = DrawnShape.WorldX(sr, shape.FootR);
        next.Spans.Add(new(box, Math.Min(a, b) - FOOT_PAD, Math.Max(a, b) + FOOT_PAD, sr, shape));
    }

    /// <summary>Marks up to "budget" more columns. Returns true when all are done.</summary>
    bool MarkColumns(int budget)
    {
        for (; atSpan < next.Spans.Count; atSpan++, atColumn = 0)
        {
            var span = next.Spans[atSpan];
            if (!span.StillThere) continue;
            int last = Math.Min(origin + Maths.RoundInt(span.Box.Right), 2 * origin);
            for (atColumn = Math.Max(atColumn, origin + Maths.RoundInt(span.Box.X)); atColumn <= last; atColumn++)
            {
                if (budget-- <= 0) return false;
                if (span.Shape.Column(span.Sr, atColumn - origin + 0.5f, out _)) next.Columns[atColumn] = (next.Number, atSpan);
            }
        }
        return true;
    }
}
