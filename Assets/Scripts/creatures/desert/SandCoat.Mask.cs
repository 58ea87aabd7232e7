namespace Tarnwel;

// The robot's shape at the moment of the hit, and where the sand lands on it.
public sealed partial class SandCoat
{
    /// <summary>Greatest width and height in pixels of a robot on which sand is shown.</summary>
    const int MAX_SIZE = 512;

    /// <summary>Alpha, 0 to 255, from which a pixel counts as part of the robot.</summary>
    const int OPAQUE = 128;

    /// <summary>Pixels to either side of the hit within which sand sticks to the front.</summary>
    const float SPLASH = 16;

    /// <summary>Share of the grains on the robot's upper edges that are aimed at the hit.</summary>
    const float AIMED = 0.75f;

    /// <summary>Chance that a grain which landed farther than 2 × SPLASH from the hit is thrown again.</summary>
    const float AGAIN = 0.6f;

    /// <summary>How often an aimed grain is offered another place, which it takes if that is nearer to the hit.</summary>
    const int TRIES = 6;

    static readonly Color32[] SAND = [new(222, 196, 148), new(190, 160, 116), new(240, 224, 186), new(170, 136, 98)];

    /// <summary>The cells that the robot covers, from the bottom row up.</summary>
    bool[] mask;

    /// <summary>Width and height of the mask in cells.</summary>
    int w, h;

    bool Solid(int x, int y) => x >= 0 && x < w && y >= 0 && y < h && mask[y * w + x];

    /// <summary>Whether nothing of the robot lies below this cell, so that a grain there falls off.</summary>
    bool Free(int x, int y)
    {
        while (--y >= 0)
            if (Solid(x, y)) return false;
        return true;
    }

    /// <summary>Takes the robot's shape; false when there is none, or too large a one.</summary>
    bool Trace(out Vector2 corner)
    {
        corner = new(Maths.FloorInt(layers.Min(l => l.Bounds.X)), Maths.FloorInt(layers.Min(l => l.Bounds.Y)));
        w = Maths.CeilInt(layers.Max(l => l.Bounds.Right) - corner.X) + 1;
        h = Maths.CeilInt(layers.Max(l => l.Bounds.Top) - corner.Y) + 1;
        if (w > MAX_SIZE || h > MAX_SIZE) return false;
        mask = new bool[w * h];
        foreach (var layer in layers) Cover(layer, corner);
        return mask.Contains(true);
    }

    void Cover(SpriteRenderer layer, Vector2 corner)
    {
        if (Tex.Pixels(layer.Sprite, out int columns, out int rows) is not { } pixels) return;
        var box = layer.Bounds;
        for (int i = 0; i < pixels.Length; i++)
        {
            if (pixels[i].A < OPAQUE) continue;
            int column = layer.FlipX ? columns - 1 - i % columns : i % columns;
            int x = Maths.FloorInt(box.X + (column + 0.5f) * box.W / columns - corner.X);
            int y = Maths.FloorInt(box.Y + (i / columns + 0.5f) * box.H / rows - corner.Y);
            mask[y * w + x] = true;
        }
    }

    /// <summary>Lays TOP_GRAINS grains on the robot's upper edges, from where they run down, and the rest on its front.</summary>
    /// <param name="hit">Place of the hit in cells, which are pixels from the mask's lower left corner.</param>
    void Strew(Vector2 hit)
    {
        Vector2[] cells = [.. Enumerable.Range(0, mask.Length).Where(i => mask[i]).Select(i => new Vector2(i % w, i / w))];
        var top = Array.FindAll(cells, c => !Solid((int)c.X, (int)c.Y + 1));
        var front = Array.FindAll(cells, c => Math.Abs(c.X - hit.X) <= SPLASH && c.Y >= hit.Y - 1.5f * SPLASH);
        for (int i = 0; i < TOP_GRAINS; i++)
        {
            var cell = Near(top, hit);
            cell.Y = Math.Min(h - 1, cell.Y + SharedRandom.Range(0, 3));
            grains[i] = GrainAt(cell, side: SharedRandom.Chance(0.5f) ? -1 : 1, wait: Vary(0, 0.25f));
        }
        for (int i = TOP_GRAINS; i < grains.Length; i++)
        {
            grains[i].Off = front.Length == 0;
            if (grains[i].Off) continue;
            // The higher one of two places, so that more sand sticks to the upper part.
            var (one, other) = (SharedRandom.Pick(front), SharedRandom.Pick(front));
            grains[i] = GrainAt(one.Y >= other.Y ? one : other, side: 0, wait: Vary(0, 0.35f));
        }
    }

    static Vector2 Near(Vector2[] cells, Vector2 hit)
    {
        var cell = SharedRandom.Pick(cells);
        for (int tries = SharedRandom.Chance(AIMED) ? TRIES : 0; tries > 0; tries--)
        {
            var other = SharedRandom.Pick(cells);
            if ((other - hit).Length() < (cell - hit).Length()) cell = other;
        }
        return (cell - hit).Length() > 2 * SPLASH && SharedRandom.Chance(AGAIN) ? SharedRandom.Pick(cells) : cell;
    }

    static Grain GrainAt(Vector2 cell, int side, float wait) =>
        new() { X = (int)cell.X, Y = (int)cell.Y, Side = side, Wait = wait, Color = SharedRandom.Pick(SAND) };
}
