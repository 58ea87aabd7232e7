namespace Tarnwel;

// A storm heaps sand against the walls, on the side from which it blows.
public partial class Duststorm
{
    /// <summary>Strength of dust above which sand heaps up.</summary>
    const float DRIFTS_FROM = 0.4f;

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

    /// <summary>Draws the sand at a wall: a slope of whole columns that falls away from it.</summary>
    void Mound(Painter painter, Wall wall, float high, int side)
    {
        // Width of a heap as a multiple of its height.
        const float WIDE = 3.2f;
        int order = wall.Spr.Lives() ? wall.Spr.Order + 1 : Entity.BAND_BUILDING;
        Color body = new(0.88f * veil.R, 0.86f * veil.G, 0.84f * veil.B, 1);
        Color top = new(Math.Min(1.08f * veil.R, 1), Math.Min(1.07f * veil.G, 1), Math.Min(1.05f * veil.B, 1), 1);
        float wide = WIDE * high;
        for (int d = 0; d < wide; d++)
        {
            float y = high * Ease.Smooth(1 - d / wide);
            if (y < 0.5f) return;
            float x = side > 0 ? wall.X + Wall.HALF_W + d : wall.X - Wall.HALF_W - d - 1;
            painter.Rect(new(x, 0), new(1, y), body, order);
            painter.Rect(new(x, y - 1), Vector2.One, top, order);
        }
    }
}
