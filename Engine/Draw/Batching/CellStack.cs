using System.Runtime.InteropServices;

namespace Tarnwel.Engine;

/// <summary>
/// Enlarges the small pictures of <see cref="CellPictures"/>, one texel for each pixel of the art, into the view. Where several
/// lie on one another, one draw mixes them all and writes each pixel once, which takes a third of the time of one draw each.
/// </summary>
sealed class CellStack(Skyline skyline)
{
    /// <summary>Maximum number of pictures mixed in one draw; the material has a pass for each number up to this one.</summary>
    const int MOST = 10;

    /// <summary>A small picture: its enlarged rectangle, in units of the world relative to the eye.</summary>
    /// <param name="Uv">where the eye would lie on the texture that holds all pictures</param>
    /// <param name="Step">how far one goes on that texture for each unit of the world</param>
    /// <param name="Solid">nothing shows through</param>
    /// <param name="Stretches">
    /// number of the first of its stretches, which tell for each strip of the view what is seen of it; −1 when all of it is seen
    /// </param>
    public readonly record struct Piece(
        float Left, float Bottom, float Right, float Top, Vector2 Uv, Vector2 Step, bool Solid, int Stretches)
    {
        public Vector2 At(float x, float y) => Uv + new Vector2(x, y) * Step;
    }

    /// <summary>What is seen of a picture in one strip: from "Low" to "High", and nothing shows through below "Solid".</summary>
    readonly record struct Stretch(float Low, float High, float Solid);

    /// <summary>Rectangles in which the same number of pictures ("high") lie on one another.</summary>
    sealed class Pile(int high)
    {
        readonly Mesh mesh = new() { Name = "cells" };
        readonly List<Vector3> places = [];

        /// <summary>For each corner its places on the texture: each list holds those of two pictures.</summary>
        readonly List<Vector4>[] pairs = [.. Enumerable.Range(0, (high + 1) / 2).Select(_ => new List<Vector4>())];

        public void Clear()
        {
            places.Clear();
            foreach (var pair in pairs) pair.Clear();
        }

        /// <summary>Adds one corner; every four make a rectangle.</summary>
        public void Add(float x, float y, ReadOnlySpan<Piece> pieces)
        {
            places.Add(new(x, y, 0));
            for (int i = 0; i < pieces.Length; i += 2)
            {
                Vector2 one = pieces[i].At(x, y), two = i + 1 < pieces.Length ? pieces[i + 1].At(x, y) : default;
                pairs[i / 2].Add(new(one, two.X, two.Y));
            }
        }

        public void Draw(RenderTexture picture, in Blend mix)
        {
            if (places.Count == 0) return;
            mesh.SetPositions(CollectionsMarshal.AsSpan(places));
            for (int i = 0; i < pairs.Length; i++) mesh.SetUv(i, CollectionsMarshal.AsSpan(pairs[i]));
            mesh.SetQuads(places.Count / 4);
            enlarged.Use(high - 1, PictureFrom.Texture, picture).PutAt(Matrix4x4.Identity);
            Gl.Mix(mix);
            mesh.Draw();
        }
    }

    static readonly Material enlarged = new("Enlarged", Shader.OfEngine("Enlarged"));

    /// <summary>
    /// Piles by the number of pictures in them. Solid ones hide all that is behind them, open ones let it show through.
    /// </summary>
    readonly Pile[] solid = Piles(), open = Piles();

    /// <summary>
    /// rows: heights at which a picture begins or ends. columns: where one of the present band does, from left to right.
    /// </summary>
    readonly List<float> rows = [], columns = [];
    bool ready;

    /// <summary>Pictures in the present band, in its present column, and in the present strip; the farthest back first.</summary>
    readonly List<Piece> band = [], pile = [], inStrip = [];
    readonly List<Stretch> stretches = [];

    /// <summary>The strips' edges relative to the eye.</summary>
    readonly float[] edges = new float[Skyline.STRIPS + 1];

    static Pile[] Piles() => [.. Enumerable.Range(1, MOST).Select(high => new Pile(high))];

    public void Clear() => stretches.Clear();

    /// <summary>Notes what is seen of a picture in each strip, and returns the number of the first stretch.</summary>
    /// <param name="hides">whether it hides what is behind its solid part</param>
    public int Add(ReadOnlySpan<Skyline.Stretch> seen, bool hides, in ViewSnapshot sight)
    {
        int first = stretches.Count;
        for (int i = 0; i <= seen.Length; i++) edges[i] = (float)(skyline.Edge(i) - sight.EyeX);
        foreach (var (low, high, solid) in seen)
        {
            float full = hides ? (float)(solid - sight.EyeY) : float.NegativeInfinity;
            stretches.Add(new((float)(low - sight.EyeY), (float)(high - sight.EyeY), full));
        }
        return first;
    }

    /// <param name="pieces">the farthest back first</param>
    /// <param name="picture">the texture that holds all small pictures</param>
    public void Draw(ReadOnlySpan<Piece> pieces, RenderTexture picture)
    {
        if (!ready) GetReady(picture);
        foreach (var pile in solid) pile.Clear();
        foreach (var pile in open) pile.Clear();
        bool parted = false;
        foreach (ref readonly var piece in pieces) parted |= piece.Stretches >= 0;
        if (!parted) AddAll(pieces);
        for (int strip = 0; strip < Skyline.STRIPS && parted; strip++)
        {
            inStrip.Clear();
            foreach (ref readonly var piece in pieces) AddPart(piece, strip);
            AddAll(CollectionsMarshal.AsSpan(inStrip));
        }

        // High piles come first: pictures for which a full pile had no room lie in a lower one and must come on top.
        for (int i = MOST - 1; i >= 0; i--) solid[i].Draw(picture, Blend.Replace);
        for (int i = MOST - 1; i >= 0; i--) open[i].Draw(picture, Blend.Premultiplied);
    }

    /// <summary>Adds what is seen of a piece in a strip: a solid part, and the ragged one on top of it.</summary>
    void AddPart(in Piece piece, int strip)
    {
        float left = Math.Max(piece.Left, edges[strip]), right = Math.Min(piece.Right, edges[strip + 1]);
        if (right <= left) return;
        var part = piece with { Left = left, Right = right };
        if (piece.Stretches >= 0)
        {
            var (low, high, solid) = stretches[piece.Stretches + strip];
            part = part with { Bottom = Math.Max(piece.Bottom, low), Top = Math.Min(piece.Top, high) };
            if (solid > part.Bottom && !piece.Solid)
            {
                solid = Math.Min(solid, part.Top);
                if (solid > part.Bottom) inStrip.Add(part with { Top = solid, Solid = true });
                part = part with { Bottom = solid };
            }
        }
        if (part.Top > part.Bottom) inStrip.Add(part);
    }

    void AddAll(ReadOnlySpan<Piece> pieces)
    {
        rows.Clear();
        foreach (ref readonly var piece in pieces) AddEdges(rows, piece.Bottom, piece.Top);
        for (int i = 0; i + 1 < rows.Count; i++) AddBand(pieces, rows[i], rows[i + 1]);
    }

    /// <summary>
    /// Draws an empty rectangle from each pile: the driver compiles what it needs on the first use, which would hold up the game.
    /// </summary>
    void GetReady(RenderTexture picture)
    {
        ready = true;
        Span<Piece> pieces = new Piece[MOST];
        pieces.Fill(new(0, 0, 1, 1, Uv: default, Step: default, Solid: false, Stretches: -1));
        for (int high = 1; high <= MOST; high++)
            foreach (var (piles, mix) in ((Pile[], Blend)[])[(solid, Blend.Replace), (open, Blend.Premultiplied)])
            {
                piles[high - 1].Clear();
                AddBox(piles[high - 1], 0, 0, 0, 0, pieces[..high]);
                piles[high - 1].Draw(picture, mix);
            }
    }

    /// <summary>Draws a single picture that mixes with what is there in its own way.</summary>
    public void Draw(in Piece piece, RenderTexture picture, in Blend mix)
    {
        open[0].Clear();
        pile.Clear();
        pile.Add(piece);
        AddBox(open[0], piece.Left, piece.Bottom, piece.Right, piece.Top, CollectionsMarshal.AsSpan(pile));
        open[0].Draw(picture, mix);
    }

    static void AddEdges(List<float> sorted, float from, float to)
    {
        foreach (float edge in (ReadOnlySpan<float>)[from, to])
        {
            int at = sorted.BinarySearch(edge);
            if (at < 0) sorted.Insert(~at, edge);
        }
    }

    /// <summary>
    /// Adds a band across the view, with no picture's upper or lower edge inside. Their left and right edges cut it into columns.
    /// </summary>
    void AddBand(ReadOnlySpan<Piece> pieces, float bottom, float top)
    {
        band.Clear();
        columns.Clear();
        foreach (ref readonly var piece in pieces)
        {
            if (piece.Bottom > bottom || piece.Top < top) continue;
            band.Add(piece);
            AddEdges(columns, piece.Left, piece.Right);
        }
        for (int i = 0; i + 1 < columns.Count; i++)
        {
            float left = columns[i], right = columns[i + 1];
            pile.Clear();
            foreach (ref readonly var piece in CollectionsMarshal.AsSpan(band))
            {
                if (piece.Left > left || piece.Right < right) continue;
                if (piece.Solid) pile.Clear();
                pile.Add(piece);
            }
            AddPile(CollectionsMarshal.AsSpan(pile), left, bottom, right, top);
        }
    }

    void AddPile(ReadOnlySpan<Piece> pieces, float left, float bottom, float right, float top)
    {
        for (int i = 0; i < pieces.Length; i += MOST)
        {
            var part = pieces[i..Math.Min(i + MOST, pieces.Length)];
            AddBox((part[0].Solid ? solid : open)[part.Length - 1], left, bottom, right, top, part);
        }
    }

    static void AddBox(Pile to, float left, float bottom, float right, float top, ReadOnlySpan<Piece> pieces)
    {
        to.Add(left, bottom, pieces);
        to.Add(right, bottom, pieces);
        to.Add(right, top, pieces);
        to.Add(left, top, pieces);
    }
}
