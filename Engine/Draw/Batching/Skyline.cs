namespace Tarnwel.Engine;

/// <summary>
/// The view cut into upright strips. In each of them it knows how high a picture reaches, and up to where the land in front hides
/// all that is behind it. So the far hills cost only what looks out above the nearer ones.
/// </summary>
sealed class Skyline
{
    /// <summary>Number of strips. More follow the hills more closely, but cost more corners.</summary>
    public const int STRIPS = 20;

    /// <summary>
    /// World heights between which a thing is seen in a strip. Nothing shows through it below "Solid", which is −∞ if it hides nothing.
    /// </summary>
    public readonly record struct Stretch(double Low, double High, double Solid);

    /// <summary>Places in the drawing order of the things that hide others; the farthest first.</summary>
    readonly List<int> places = [];
    readonly List<SpriteRenderer> hills = [];

    /// <summary>For each hill and strip, the height below which this hill and the nearer ones hide everything behind.</summary>
    double[] hidden = new double[8 * STRIPS];

    /// <summary>
    /// While <see cref="Build"/> goes from the nearest hill to the farthest: for each strip, the height below which the hills
    /// so far hide everything behind.
    /// </summary>
    readonly double[] now = new double[STRIPS];

    /// <summary>
    /// Index of the first hill in front of the thing that <see cref="GoTo"/> moved on to; past the last hill if there is none.
    /// </summary>
    int next;

    /// <summary>The view's left edge, the width of one strip, and the view's lower edge, in world units.</summary>
    double left, wide, bottom;

    /// <summary>X of a strip's left edge. <see cref="STRIPS"/> gives the view's right edge.</summary>
    public double Edge(int strip) => left + wide * strip;

    /// <summary>Forgets the last view's hills, and cuts this view into strips.</summary>
    public void Clear(in ViewSnapshot sight)
    {
        places.Clear();
        hills.Clear();
        (left, wide, bottom) = (sight.Box.Left, (sight.Box.Right - sight.Box.Left) / STRIPS, sight.Box.Bottom);
    }

    /// <summary>Adds a thing whose picture hides what is behind it. The farthest comes first.</summary>
    public void Add(int place, SpriteRenderer hill)
    {
        places.Add(place);
        hills.Add(hill);
    }

    /// <summary>Works out what is hidden, when all hills are known.</summary>
    /// <param name="ground">the ground's place in the drawing order; it fills the view below "top"</param>
    public void Build(int ground, double top)
    {
        if (hidden.Length < places.Count * STRIPS) hidden = new double[places.Count * 2 * STRIPS];
        Array.Fill(now, bottom);
        bool pastGround = false;
        for (int i = places.Count - 1; i >= 0; i--)
        {
            if (places[i] < ground && !pastGround)
            {
                pastGround = true;
                for (int strip = 0; strip < STRIPS; strip++) now[strip] = Math.Max(now[strip], top);
            }
            var hill = hills[i];
            for (int strip = 0; strip < STRIPS; strip++)
            {
                // A hill may begin above what is hidden so far: what lies between can be seen.
                if (hill.Box.Bottom <= now[strip]) now[strip] = Math.Max(now[strip], Look(hill, strip).Solid);
                hidden[i * STRIPS + strip] = now[strip];
            }
        }
        next = 0;
    }

    /// <summary>
    /// Moves on to the thing at this place of the drawing order, which is drawn next. Places must come in ascending order.
    /// </summary>
    public void GoTo(int place)
    {
        while (next < places.Count && places[next] <= place) next++;
    }

    /// <summary>What is seen of a thing in each strip, which may be nothing.</summary>
    /// <param name="upright">whether its columns tell how high it reaches; if not, it is as high as its box everywhere</param>
    public void Find(SpriteRenderer thing, bool upright, Span<Stretch> seen)
    {
        for (int strip = 0; strip < STRIPS; strip++)
        {
            var (low, high, solid) = upright ? Look(thing, strip) : new(thing.Box.Bottom, thing.Box.Top, double.NegativeInfinity);
            if (next < places.Count) low = Math.Max(low, hidden[next * STRIPS + strip]);
            seen[strip] = new(low, high, solid);
        }
    }

    /// <summary>Whether a thing's picture stands upright in the world, so that its columns tell how high it reaches.</summary>
    public static bool StandsUpright(SpriteRenderer thing)
    {
        ref readonly var at = ref thing.Object.World;
        var sprite = thing.Sprite!;
        if (at.RightY != 0 || at.UpX != 0 || at.RightX <= 0 || at.UpY <= 0 || thing.FlipX || thing.FlipY) return false;
        if (thing.ShownPart.W > 0 || sprite.ShapePoints != null || sprite.Texture.Filter != Filtering.Point) return false;
        bool tiled = thing.TiledSize != default;
        return !(tiled && (sprite.Pivot.X > 0.5f || thing.TiledSize.Y != sprite.Bounds.H)) && sprite.Silhouette != null;
    }

    /// <summary>
    /// How high a thing reaches in a strip. The result is a texel too high, and its solid part a texel too low, so that rounding
    /// never shows.
    /// </summary>
    Stretch Look(SpriteRenderer thing, int strip)
    {
        ref readonly var box = ref thing.Box;
        double from = Edge(strip), to = Edge(strip + 1);
        var sprite = thing.Sprite!;
        double across = thing.Object.World.RightX / sprite.PixelsPerUnit, up = thing.Object.World.UpY / sprite.PixelsPerUnit;
        bool whole = box.Left <= from && box.Right >= to;
        int first = (int)Math.Floor((Math.Max(from, box.Left) - box.Left) / across) - 1;
        int last = (int)Math.Ceiling((Math.Min(to, box.Right) - box.Left) / across) + 1;
        // Nothing but the two columns added above: the thing lies beside the strip.
        if (last - first <= 2) return new(box.Bottom, box.Bottom, double.NegativeInfinity);
        var (ink, solid) = sprite.Silhouette!.Among(first, last);
        return new(box.Bottom, Math.Min(box.Bottom + (ink + 1) * up, box.Top),
            whole && solid > 1 ? box.Bottom + (solid - 1) * up : double.NegativeInfinity);
    }
}
