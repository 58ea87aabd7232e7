namespace Tarnwel.Engine;

/// <summary>
/// Fills a box with whole tiles from the side where the sprite's pivot lies; the far edge cuts the last. Only the tiles in view
/// are made, so that a stretch of ground may be as long as the world.
/// </summary>
static class Tiles
{
    /// <summary>One tile along one axis: where it lies in the box, and its part of the picture, 0..1.</summary>
    public readonly record struct Piece(double From, double To, float Start, float End);

    /// <summary>The tiles along one axis of a box that starts at 0.</summary>
    public readonly struct Row
    {
        readonly double length, tile;
        readonly bool backward;
        readonly int first, end;

        /// <param name="backward">whole tiles run from the far end</param>
        public Row(double length, double tile, bool backward, double seenFrom, double seenTo)
        {
            (this.length, this.tile, this.backward) = (length, tile, backward);
            if (backward) (seenFrom, seenTo) = (length - seenTo, length - seenFrom);
            if (!(tile > 0) || !(length > 0)) return;
            first = (int)Math.Max(0, Math.Floor(seenFrom / tile));
            end = (int)Math.Min(Math.Ceiling(length / tile), Math.Ceiling(seenTo / tile));
        }

        public int Count => Math.Max(0, end - first);

        public Piece this[int i]
        {
            get
            {
                double from = (first + i) * tile, to = Math.Min((first + i + 1) * tile, length);
                float share = (float)((to - from) / tile);
                return backward ? new(length - to, length - from, 1 - share, 1) : new(from, to, 0, share);
            }
        }
    }

    public static void Add(Corners to, SpriteRenderer renderer, in SpriteLook look, in SpriteCorners.Spot place,
        in ViewSnapshot sight)
    {
        var sprite = renderer.Sprite!;
        var box = renderer.DrawnBox;
        var seen = Seen(renderer, sight);
        // A single column or row of texels looks the same when stretched, so one piece is enough.
        double tileW = sprite.Rect.W == 1 ? box.W : sprite.Rect.W / sprite.PixelsPerUnit;
        double tileH = sprite.Rect.H == 1 ? box.H : sprite.Rect.H / sprite.PixelsPerUnit;
        var across = new Row(box.W, tileW, sprite.Pivot.X > 0.5f, seen.Left - box.X, seen.Right - box.X);
        var up = new Row(box.H, tileH, sprite.Pivot.Y > 0.5f, seen.Bottom - box.Y, seen.Top - box.Y);
        for (int row = 0; row < up.Count; row++)
        {
            var v = up[row];
            for (int column = 0; column < across.Count; column++)
            {
                var u = across[column];
                var part = Rect.Between(
                    look.Uv.X + u.Start * look.Uv.W, look.Uv.Y + v.Start * look.Uv.H,
                    look.Uv.X + u.End * look.Uv.W, look.Uv.Y + v.End * look.Uv.H);
                SpriteCorners.AddBox(to, place, box.X + u.From, box.Y + v.From, box.X + u.To, box.Y + v.To, look, part);
            }
        }
    }

    /// <summary>The view in the renderer's own units, before mirroring.</summary>
    static WorldBox Seen(SpriteRenderer renderer, in ViewSnapshot sight)
    {
        ref readonly var at = ref renderer.Object.World;
        double left = double.PositiveInfinity, bottom = left, right = -left, top = -left;
        for (int corner = 0; corner < 4; corner++)
        {
            double seenX = (corner & 1) == 0 ? sight.Box.Left : sight.Box.Right;
            double seenY = (corner & 2) == 0 ? sight.Box.Bottom : sight.Box.Top;
            at.ToLocal(seenX, seenY, out double x, out double y);
            if (renderer.FlipX) x = -x;
            if (renderer.FlipY) y = -y;
            (left, right) = (Math.Min(left, x), Math.Max(right, x));
            (bottom, top) = (Math.Min(bottom, y), Math.Max(top, y));
        }
        return new(left, bottom, right, top);
    }
}
