namespace Tarnwel;

// Draws what lies on the ground, in chunks of 960 columns. Each is a box whose material reads the columns' heights from a texture
// of one row.
public partial class GroundCover
{
    /// <summary>Width of a chunk in columns.</summary>
    const int CHUNK_W = 960;

    /// <summary>Index of a chunk that isn't in use.</summary>
    const int FREE = int.MinValue;

    /// <summary>Pixels beside a view in which chunks are shown, too, because the view moves on later in the frame.</summary>
    const float CHUNK_PAD = 100;

    /// <summary>
    /// What the material gets. HeightsId: the columns' heights. PileId: the box's height in pixels, the x of the first of those
    /// columns, and the opacity.
    /// </summary>
    static readonly int HeightsId = Shaders.Id("_HeightTex"), PileId = Shaders.Id("_Pile");

    /// <param name="Kind">Kind of the texture, which has one or four numbers for a column.</param>
    /// <param name="Margin">Columns that a chunk knows beyond each of its ends.</param>
    /// <param name="Below">Pixels that a chunk reaches below the ground line.</param>
    protected sealed record Piles(string Name, Material Material, int Order, PixelKind Kind, int Margin, float Below);

    sealed class Chunk
    {
        public int Index = FREE;
        public Texture Heights;
        public MeshRenderer Box;
    }

    readonly List<Chunk> chunks = [];
    readonly List<int> wanted = [];
    protected Piles piles;

    /// <summary>Writes what the material is to know of a column. The texel has as many numbers as the piles' PixelKind.</summary>
    protected virtual void Describe(int column, Span<float> texel) => texel[0] = depths[column];

    /// <summary>Paints what lies on the ground. Called in pauses, too, because the view may widen then.</summary>
    protected abstract void ShowPiles();

    /// <summary>Shows the chunks that the views and the windows of <see cref="WallCams"/> see, and hides the others.</summary>
    /// <param name="headroom">Pixels that the material paints above the highest column.</param>
    protected void Paint(bool shown, float opacity, float headroom)
    {
        wanted.Clear();
        if (shown && piles.Material.Lives())
        {
            foreach (var view in Views) Want(view.X, view.HalfW);
            var windows = world.WatchSpans();
            for (int i = 0; i < windows?.Count; i++) Want(windows[i].x, windows[i].half);
        }
        foreach (var chunk in chunks)
            if (!wanted.Contains(chunk.Index)) (chunk.Index, chunk.Box.Enabled) = (FREE, false);
        foreach (int k in wanted)
        {
            var chunk = Find(k) ?? Find(FREE) ?? NewChunk();
            float rows = MathF.Ceiling(SendHeights(chunk, k) + headroom + piles.Below);
            (chunk.Index, chunk.Box.Enabled) = (k, true);
            (chunk.Box.Object.Position, chunk.Box.Object.Scale) = (new(k * CHUNK_W, -piles.Below), new(CHUNK_W, rows));
            chunk.Box.Values.Set(PileId, new Vector4(rows, k * CHUNK_W - piles.Margin, Maths.Clamp01(opacity), 0));
        }

        void Want(float x, float half)
        {
            for (int k = ChunkAt(x - half - CHUNK_PAD); k <= ChunkAt(x + half + CHUNK_PAD); k++)
                if (!wanted.Contains(k)) wanted.Add(k);
        }

        static int ChunkAt(float x) => Maths.FloorInt(x / CHUNK_W);
    }

    Chunk Find(int index)
    {
        foreach (var chunk in chunks)
            if (chunk.Index == index) return chunk;
        return null;
    }

    Chunk NewChunk()
    {
        var heights = new Texture(CHUNK_W + 2 * piles.Margin, 1, piles.Kind) { Name = piles.Name };
        var box = new SceneObject(piles.Name, Object).Add<MeshRenderer>();
        (box.Mesh, box.Material, box.Order) = (Mesh.UnitQuad, piles.Material, piles.Order);
        box.Values.Set(HeightsId, heights);
        OwnedAssets.Hold(box.Object, heights);
        chunks.Add(new() { Heights = heights, Box = box });
        return chunks[^1];
    }

    /// <summary>Sends a chunk's heights to the graphics card if they have changed. Returns the highest.</summary>
    float SendHeights(Chunk chunk, int index)
    {
        var sent = chunk.Heights.Floats;
        int each = sent.Length / chunk.Heights.Width, first = origin + index * CHUNK_W - piles.Margin;
        Span<float> row = stackalloc float[sent.Length];
        float highest = 0;
        for (int j = 0; j < chunk.Heights.Width; j++)
        {
            int column = Math.Clamp(first + j, 1, Last);
            Describe(column, row.Slice(j * each, each));
            highest = Math.Max(highest, Surface(column));
        }
        if (row.SequenceEqual(sent)) return highest;
        row.CopyTo(sent);
        chunk.Heights.Apply();
        return highest;
    }
}
