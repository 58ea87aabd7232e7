namespace Tarnwel;

public sealed partial class WreckBurn
{
    /// <summary>Pixels row by row from the bottom, and the pivot among them.</summary>
    readonly record struct Picture(Color32[] Px, int W, int H, Vector2 Pivot)
    {
        /// <summary>Reads a sprite's pixels; they are transparent when it can't be read.</summary>
        public static Picture Of(Sprite sprite)
        {
            if (Tex.Pixels(sprite, out int w, out int h) is { } pixels) return new(pixels, w, h, sprite.PivotPixels);
            return Blank(Maths.RoundInt(sprite.Rect.W), Maths.RoundInt(sprite.Rect.H), sprite.PivotPixels);
        }

        public static Picture Blank(int w, int h, Vector2 pivot) => new(new Color32[w * h], w, h, pivot);

        public bool Has(int x, int y) => x >= 0 && x < W && y >= 0 && y < H;
        public bool Opaque(int x, int y) => Has(x, y) && Px[x + y * W].A > 0;

        /// <summary>Returns the index of the nearest pixel; −1 when nothing is painted there.</summary>
        public int InkAt(Vector2 at)
        {
            int x = Maths.RoundInt(at.X), y = Maths.RoundInt(at.Y);
            return Opaque(x, y) ? x + y * W : -1;
        }

        public Vector2 Place(int index) => new(index % W, index / W);
    }

    /// <summary>A layer that is painted pixel by pixel, with an unlit one for its glow above it.</summary>
    sealed class Piece
    {
        /// <summary>The piece's object.</summary>
        public readonly SceneObject T;

        /// <summary>Shows the piece without its glow.</summary>
        public readonly SpriteRenderer Sr;

        /// <summary>The picture before it was damaged.</summary>
        public readonly Picture Src;

        /// <summary>For each pixel whether it has crumbled away.</summary>
        public readonly bool[] Gone;

        /// <summary>
        /// For each pixel its turn, from 0 (first) to 1 (last), to appear, to be mended or to crumble. No sorting order.
        /// </summary>
        public readonly float[] Order;

        /// <summary>Speed in pixels per second.</summary>
        public Vector2 V;

        /// <summary>Seconds that a shard has flown; 0 for other pieces.</summary>
        public float Age;

        /// <summary>Whether a chunk of the cabin still flies; false for other pieces, also for shards in flight.</summary>
        public bool Flying;

        readonly Texture tex, glowTex;

        /// <param name="like">The layer from which the piece takes its material and flip.</param>
        public Piece(string name, SceneObject parent, Picture src, SpriteRenderer like, int order)
        {
            (Src, Gone, Order) = (src, new bool[src.Px.Length], new float[src.Px.Length]);
            Sr = Layer(name, parent, like.Material, order, out tex);
            T = Sr.Object;
            var glow = Layer("glow", T, World.UnlitMaterial, order + 1, out glowTex);
            Sr.FlipX = glow.FlipX = like.FlipX;
        }

        SpriteRenderer Layer(string name, SceneObject parent, Material material, int order, out Texture texture)
        {
            texture = Texture.Painted("wreck_" + name, Src.W, Src.H, new Color32[Src.Px.Length]);
            var sprite = Sprite.Whole(texture, Src.Pivot / new Vector2(Src.W, Src.H));
            var layer = parent.AddSprite(name, material, order, sprite);
            OwnedAssets.Hold(layer.Object, sprite, texture);
            return layer;
        }

        /// <summary>The pixels that the layer shows from the next Apply on.</summary>
        public Span<Color32> Out => tex.Pixels;

        /// <summary>Like Out, for the glow.</summary>
        public Span<Color32> GlowOut => glowTex.Pixels;

        /// <summary>Side to which the piece looks; −1 when it is shown mirrored.</summary>
        public int Side => SideOf(Sr);

        public Vector2 ToWorld(Vector2 px) => T.Position + (px + new Vector2(0.5f) - Src.Pivot) * new Vector2(Side, 1);
        public Vector2 ToWorld(int index) => ToWorld(Src.Place(index));

        public void Clear()
        {
            Out.Clear();
            GlowOut.Clear();
        }

        public void Apply()
        {
            tex.Apply();
            glowTex.Apply();
        }

        public void Kill()
        {
            if (T.Lives()) T.Discard();
        }
    }

    static int SideOf(SpriteRenderer r) => r.Object.WorldScale.X < 0 != r.FlipX ? -1 : 1;

    /// <summary>Makes a piece that lies or flies by itself, mirrored as its model is.</summary>
    Piece LoosePiece(string name, Picture src, Vector2 at, SpriteRenderer like, int order)
    {
        Piece piece = new(name, Object, src, like, order);
        (piece.T.Position, piece.T.Scale) = (at, new(Maths.Side(like.Object.WorldScale.X), 1));
        return piece;
    }
}
