namespace Tarnwel;

public static partial class Layout
{
    /// <summary>
    /// A silhouette: for each column of pixels the lowest solid one. What stands lower than that can be seen under it.
    /// </summary>
    /// <param name="from">Pixels from the anchor to the first column.</param>
    /// <param name="sole">For each column the height of its lowest solid pixel; infinity for an empty one.</param>
    /// <param name="top">Height at which the pictures end.</param>
    public sealed class Bulk(string title = "", int from = 0, float[] sole = null, float top = 0)
    {
        /// <summary>In Behind, stands for every title.</summary>
        public const string ANY = "*";

        const byte SOLID = 128;

        readonly float[] sole = sole ?? [];

        public string Title = title;

        /// <summary>World x of the silhouette's anchor.</summary>
        public float Offset;

        /// <summary>The titles of things that may stand in front of it; null for none.</summary>
        public List<string> Behind;

        /// <summary>True if buildings may not stand in front of it, even when Behind holds ANY.</summary>
        public bool NoBuildings;

        /// <summary>Whether this is a prop or a building. Props keep a distance from each other and from buildings.</summary>
        public bool Prop, Building;
        public float Top = top;

        public int Width => sole.Length;

        /// <summary>World x of the silhouette's left end.</summary>
        public float Lo => Offset + from;

        /// <summary>World x of the silhouette's right end.</summary>
        public float Hi => Lo + Width;

        /// <summary>Left end of the bulk, relative to the anchor.</summary>
        public float LocalLo => from;

        /// <summary>Right end of the bulk, relative to the anchor.</summary>
        public float LocalHi => from + Width;

        /// <summary>Makes the silhouette of solid rectangles, given relative to the anchor; those below the ground don't count.</summary>
        public static Bulk Of(string title, params Rect[] rects)
        {
            float top = 0, left = float.PositiveInfinity, right = float.NegativeInfinity;
            foreach (var r in rects)
                if (r.Top > 0) (top, left, right) = (Math.Max(top, r.Top), Math.Min(left, r.X), Math.Max(right, r.Right));
            if (left > right) return new(title);

            int from = Maths.FloorInt(left);
            float[] sole = Empty(Maths.CeilInt(right) - from);
            foreach (var r in rects)
            {
                if (r.Top <= 0) continue;
                int end = Math.Min(Maths.CeilInt(r.Right) - from, sole.Length);
                for (int i = Math.Max(Maths.FloorInt(r.X) - from, 0); i < end; i++) sole[i] = Math.Min(sole[i], Math.Max(r.Y, 0));
            }
            return new(title, from, sole, top);
        }

        /// <summary>Makes the silhouette of some sprites, each with the x of its pivot, relative to the anchor.</summary>
        public static Bulk OfSprites(string title, params (Sprite sprite, float x)[] parts)
        {
            int from = int.MaxValue, end = int.MinValue;
            float top = 0;
            foreach (var (sprite, x) in parts)
            {
                if (!sprite.Lives()) continue;
                top = Math.Max(top, sprite.Rect.H - sprite.PivotPixels.Y);
                int first = Maths.FloorInt(x - sprite.PivotPixels.X);
                (from, end) = (Math.Min(from, first), Math.Max(end, first + (int)sprite.Rect.W));
            }
            if (end <= from) return new(title);

            float[] sole = Empty(end - from);
            foreach (var (sprite, x) in parts)
                if (sprite.Lives()) Lay(sprite, sole, Maths.FloorInt(x - sprite.PivotPixels.X) - from);

            int lo = Array.FindIndex(sole, float.IsFinite), hi = Array.FindLastIndex(sole, float.IsFinite);
            return lo < 0 ? new(title) : new(title, from + lo, sole[lo..(hi + 1)], top);
        }

        static float[] Empty(int width)
        {
            float[] sole = new float[width];
            Array.Fill(sole, float.PositiveInfinity);
            return sole;
        }

        /// <summary>Adds a sprite to the silhouette. A sheet whose pixels can't be read counts as solid.</summary>
        /// <param name="at">Column of the silhouette in which the sprite begins.</param>
        static void Lay(Sprite sprite, float[] sole, int at)
        {
            float pivot = sprite.PivotPixels.Y;
            byte[] alpha = Tex.ReadAlpha(sprite, out int w, out int h);
            if (h - pivot <= 0) return;
            for (int c = 0; c < w; c++)
            {
                int row = 0;
                if (alpha != null)
                    while (row < h && alpha[row * w + c] < SOLID) row++;
                if (row < h) sole[at + c] = Math.Min(sole[at + c], Math.Max(row - pivot, 0));
            }
        }

        /// <summary>Whether the silhouette covers a part of an area.</summary>
        public bool Hides(Window window)
        {
            int end = Math.Min(Width, Maths.CeilInt(window.Hi - Offset) - from);
            for (int i = Math.Max(0, Maths.FloorInt(window.Lo - Offset) - from); i < end; i++)
                if (sole[i] < window.Top) return true;
            return false;
        }

        /// <summary>Whether the silhouette may stand behind the thing to which an area belongs.</summary>
        public bool Allows(Window window) =>
            Behind != null && (Behind.Contains(window.Title) || Behind.Contains(ANY) && !(NoBuildings && window.Building));

        /// <summary>Whether the silhouette overlaps an area, judged by its ends alone.</summary>
        public bool Meets(Window window) => window.Hi > Lo && window.Lo < Hi;

        /// <summary>Pixels of ground that both silhouettes take.</summary>
        public float Overlap(Bulk other) => Math.Max(0, Math.Min(Hi, other.Hi) - Math.Max(Lo, other.Lo));
    }
}
