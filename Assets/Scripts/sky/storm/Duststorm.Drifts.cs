namespace Tarnwel;

// A storm heaps sand against the walls, on the side from which it blows.
public partial class Duststorm
{
    /// <summary>Strength of dust above which sand heaps up.</summary>
    const float DRIFTS_FROM = 0.4f;

    /// <summary>Greatest height of a heap in pixels.</summary>
    const int DRIFT_MOST = 30;

    /// <summary>Pixels that a heap reaches away from its wall, as a multiple of its height.</summary>
    const float DRIFT_WIDE = 4.5f;

    /// <summary>Pixels of the wall's foot that lie under sand.</summary>
    const int BURIED = (int)(2 * Wall.HALF_W) + 8;

    /// <summary>Pictures of heaps by their height, made when they are first needed. The wall stands to their right.</summary>
    [Lasting(Because.CACHE)] static readonly Sprite[] heaps = new Sprite[DRIFT_MOST + 1];

    /// <summary>
    /// The heaps of sand, each High pixels tall at the wall. A heap keeps its side (−1 left, 1 right) when the wind turns.
    /// </summary>
    readonly List<(Wall Wall, int Side, float High)> drifts = [];

    void Drifts(World world, Painter painter, float wind, float dust, float dt)
    {
        bool grows = dust > DRIFTS_FROM;
        if (grows) BeginDrifts(world, side: wind >= 0 ? -1 : 1);
        // A heap goes down twice as fast as it grows.
        float most = Math.Max(Cfg.driftHeight, 0), step = most * dt / Math.Max(grows ? Cfg.driftGrow : Cfg.driftGrow / 2, 1);
        for (int i = drifts.Count - 1; i >= 0; i--)
        {
            var (wall, side, high) = drifts[i];
            high = Maths.Toward(high, grows ? dust * most : 0, step);
            if (!wall.Lives() || !wall.Solid || high <= 0 && !grows) drifts.RemoveAt(i);
            else
            {
                drifts[i] = (wall, side, high);
                Mound(painter, wall, high, side);
            }
        }
    }

    void BeginDrifts(World world, int side)
    {
        foreach (var wall in world.Walls)
            if (wall.Lives() && wall.Solid && !Known(wall)) drifts.Add((wall, side, 0));
    }

    bool Known(Wall wall)
    {
        foreach (var drift in drifts)
            if (drift.Wall == wall) return true;
        return false;
    }

    /// <summary>Draws the sand at a wall.</summary>
    void Mound(Painter painter, Wall wall, float high, int side)
    {
        int height = Math.Min(Maths.RoundInt(high), DRIFT_MOST);
        if (height < 1) return;
        int order = wall.Spr.Lives() ? wall.Spr.Order + 1 : Entity.BAND_BUILDING;
        var heap = heaps[height] ??= Heap(height);
        // A warmer colour than that of the dust in the air, which would hide the heap.
        Color sand = new(Math.Min(1.2f * veil.R, 1), veil.G, 0.8f * veil.B);
        painter.Stretch(heap, new(wall.X + side * Wall.HALF_W, 0), new(-side, 1), sand, order);
    }

    /// <summary>
    /// Paints a heap: a long slope with ripples that rises to the wall, and a low tongue that has run on past the wall's foot.
    /// </summary>
    static Sprite Heap(int high)
    {
        int wide = (int)(DRIFT_WIDE * high);
        return Sprite.Painted("sand_heap", wide + BURIED, high + 1, new((float)wide / (wide + BURIED), 0), (x, y) =>
        {
            float top = Crest(x, high, wide), deep = top - y;
            if (deep <= 0) return default;
            // The dark edge sets the sand off from the dust behind it.
            if (deep <= 1) return Tone(0.36f);
            if (deep <= 3) return Tone(1);
            // Ripples run along the slope, each a few pixels long. Below them the heap lies in its own shade.
            int row = (int)(deep + 0.1f * x);
            bool ripple = row % 5 == 4 && Maths.Hash01(x / 9 + 31 * (row / 5)) < 0.6f;
            return Tone(ripple ? 0.56f : deep < 0.5f * top + 2 ? 0.88f : 0.72f);
        });

        static Color32 Tone(float bright) => new Color(bright, bright, bright);
    }

    /// <summary>Returns the height of a heap's surface at a column of its picture.</summary>
    static float Crest(int x, int high, int wide)
    {
        float waves = 0.7f * Maths.Sin(0.6f * x) * Maths.Share(0, 4, high);
        if (x < wide) return high * Ease.Smooth((x + 4f) / wide) + waves;
        // The tongue stays low, so that the wall's lights can be seen.
        float past = (x - wide) / (float)BURIED;
        return high * (0.25f + 0.75f * Maths.Share(0.25f, 0, past)) * Maths.Share(1, 0.6f, past) + waves;
    }
}
