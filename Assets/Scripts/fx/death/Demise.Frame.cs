namespace Tarnwel;

public sealed partial class Demise
{
    /// <summary>
    /// One picture of a body as it was at the moment of death: from its texels to places in the world and back.
    /// </summary>
    public sealed class Frame
    {
        /// <summary>How often <see cref="RandomOpaque"/> tries to find an opaque pixel.</summary>
        const int TRIES = 12;

        /// <summary>Texels per unit that count at least, so that nothing is divided by 0.</summary>
        const float LEAST_PPU = 0.01f;

        public readonly Texture Tex;

        /// <summary>The picture's part of the sheet.</summary>
        public readonly Rect Rect;
        public readonly Vector2 Pivot;

        /// <summary>Texels per unit of the picture's object.</summary>
        public readonly float Ppu;
        public readonly bool Flip;
        public readonly int Order;
        readonly Matrix4x4 toWorld, toLocal;

        /// <summary>The frame's pixels, in rows of w; null if they aren't needed or can't be read.</summary>
        readonly Color32[] pixels;
        readonly int w;

        public Frame(SpriteRenderer r)
        {
            (Tex, Rect, Pivot) = (r.Sprite.Texture, r.Sprite.Rect, r.Sprite.PivotPixels);
            (Ppu, Flip, Order) = (Math.Max(r.Sprite.PixelsPerUnit, LEAST_PPU), r.FlipX, r.Order);
            (toWorld, toLocal) = (r.Object.LocalToWorld, r.Object.WorldToLocal);
        }

        /// <param name="room">Buffer for the pixels, used again for the next body.</param>
        public Frame(SpriteRenderer r, ref Color32[] room) : this(r)
        {
            if (Tarnwel.Tex.Pixels(r.Sprite, ref room, out w, out _)) pixels = room;
        }

        /// <summary>Returns the place of a texel on the picture's own object.</summary>
        /// <param name="px">Place in the sheet.</param>
        public Vector2 Local(Vector2 px)
        {
            var p = (px - new Vector2(Rect.X, Rect.Y) - Pivot) / Ppu;
            return Flip ? p with { X = -p.X } : p;
        }

        /// <summary>Returns the place of a texel in the world.</summary>
        public Vector2 World(Vector2 px) => Vector2.Transform(Local(px), toWorld);

        /// <summary>Returns the texel that shows a place in the world.</summary>
        public Vector2 Pixel(Vector2 world)
        {
            var local = Vector2.Transform(world, toLocal);
            return (Flip ? local with { X = -local.X } : local) * Ppu + new Vector2(Rect.X, Rect.Y) + Pivot;
        }

        /// <summary>Moves a texel into the picture if it lies outside.</summary>
        public Vector2 ClampInside(Vector2 px) => new(Math.Clamp(px.X, Rect.X, Rect.Right), Math.Clamp(px.Y, Rect.Y, Rect.Top));

        /// <summary>Whether a texel belongs to the picture and isn't clear.</summary>
        public bool Opaque(int x, int y)
        {
            if (x < Rect.X || x >= Rect.Right || y < Rect.Y || y >= Rect.Top) return false;
            return pixels == null || pixels[x - (int)Rect.X + (y - (int)Rect.Y) * w].A != 0;
        }

        /// <summary>
        /// Returns how high a cell's lowest opaque pixel lies above the cell's middle (below 0 as a rule), once the cell has turned.
        /// </summary>
        /// <param name="cell">Column and row of the cell in the sheet.</param>
        /// <param name="size">Side of a cell in texels.</param>
        /// <param name="turn">Radians, counter-clockwise.</param>
        public float LowestInk(Vector2 cell, float size, float turn)
        {
            // Number of texels that are tried along each side.
            const int PROBES = 16;
            var middle = World((cell + new Vector2(0.5f)) * size);
            float sin = Maths.Sin(turn), cos = Maths.Cos(turn), lowest = float.PositiveInfinity;
            for (int j = 0; j < PROBES; j++)
                for (int i = 0; i < PROBES; i++)
                {
                    var px = (cell + new Vector2(i + 0.5f, j + 0.5f) / PROBES) * size;
                    if (!Opaque((int)MathF.Floor(px.X), (int)MathF.Floor(px.Y))) continue;
                    var off = World(px) - middle;
                    lowest = Math.Min(lowest, sin * off.X + cos * off.Y);
                }
            return float.IsFinite(lowest) ? lowest : 0;
        }

        /// <summary>Returns a random opaque texel of the picture, or its middle if it has hardly any.</summary>
        public Vector2 RandomOpaque()
        {
            for (int i = 0; i < TRIES; i++)
            {
                int x = SharedRandom.Range((int)Rect.X, (int)Rect.Right), y = SharedRandom.Range((int)Rect.Y, (int)Rect.Top);
                if (Opaque(x, y)) return new(x + 0.5f, y + 0.5f);
            }
            return Rect.Center;
        }
    }
}
