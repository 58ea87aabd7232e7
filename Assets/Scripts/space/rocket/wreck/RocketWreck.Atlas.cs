namespace Tarnwel;

// Cuts the rocket into pieces and paints each at many angles, a little in each frame, while the station's arms still swing the
// rocket. A "turn" is one of these angles.
public sealed partial class RocketWreck
{
    /// <summary>Number of angles at which each piece is painted.</summary>
    const int ANGLES = 16;

    /// <summary>Side of an atlas in texels. What doesn't fit goes into another one.</summary>
    const int ATLAS_W = 2048;

    /// <summary>Number of renderers that are made beforehand, and of those that are made in one frame.</summary>
    const int POOL = 200, POOL_A_FRAME = 12;

    /// <summary>The preparation, which goes on by one step a frame.</summary>
    readonly IEnumerator<bool> preparing;

    /// <summary>Does one more step of the preparation; returns false when there is none left.</summary>
    bool Prepare() => preparing.MoveNext();

    IEnumerator<bool> Preparation()
    {
        for (int m = 0; m < MODULES; m++)
        {
            Cut(m);
            yield return true;
        }
        List<Chunk> all = [.. bigs, .. chunks.OrderByDescending(static chunk => chunk.Cell)];
        all.ForEach(static chunk => chunk.Frames = new Sprite[ANGLES]);
        foreach (var page in Pack(all).GroupBy(static place => place.Page))
        {
            var atlas = new Texture(ATLAS_W, page.Max(static place => place.Y + place.Chunk.Cell)) { Name = "rocket_wreck" };
            OwnedAssets.Hold(root, atlas);
            foreach (var (chunk, turn, _, x, y) in page)
            {
                PaintTurn(chunk, turn, atlas, x, y);
                if (turn == ANGLES - 1) yield return true;
            }
            atlas.Apply(dropCopy: true);
        }
        all.ForEach(static chunk => chunk.Px = null);
        while (renderers < POOL)
        {
            pool.Push(MakeRenderer());
            if (renderers % POOL_A_FRAME == 0) yield return true;
        }
    }

    /// <summary>Returns a square in an atlas for every turn of every piece, on shelves from the bottom up.</summary>
    static IEnumerable<(Chunk Chunk, int Turn, int Page, int X, int Y)> Pack(List<Chunk> all)
    {
        int page = 0, x = 0, y = 0, shelf = 0;
        foreach (var chunk in all)
            for (int turn = 0; turn < ANGLES; turn++)
            {
                if (x + chunk.Cell > ATLAS_W) (x, y, shelf) = (0, y + shelf, 0);
                if (y + chunk.Cell > ATLAS_W) (page, x, y, shelf) = (page + 1, 0, 0, 0);
                yield return (chunk, turn, page, x, y);
                (x, shelf) = (x + chunk.Cell, Math.Max(shelf, chunk.Cell));
            }
    }

    /// <summary>Paints a piece in one of its turns into a square of the atlas.</summary>
    void PaintTurn(Chunk chunk, int turn, Texture atlas, int left, int bottom)
    {
        var (cell, by) = (chunk.Cell, Maths.Direction(turn * MathF.Tau / ANGLES));
        var pixels = atlas.Pixels;
        for (int row = 0; row < cell; row++)
        for (int column = 0; column < cell; column++)
        {
            float dx = column + 0.5f - cell / 2f, dy = row + 0.5f - cell / 2f;
            int x = Maths.FloorInt(by.X * dx + by.Y * dy + chunk.W / 2f);
            int y = Maths.FloorInt(by.X * dy - by.Y * dx + chunk.H / 2f);
            bool within = (uint)x < chunk.W && (uint)y < chunk.H;
            pixels[(bottom + row) * ATLAS_W + left + column] = within ? chunk.Px[y * chunk.W + x] : default;
        }
        OwnedAssets.Hold(root, chunk.Frames[turn] = new(atlas, new(left, bottom, cell, cell), new(0.5f)));
    }
}
