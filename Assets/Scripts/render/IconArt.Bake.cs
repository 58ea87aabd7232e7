namespace Tarnwel;

public static partial class IconArt
{
    // Turns a drawing into pixels. This is done by each pixel's distance from the nearest ink, which is negative inside the
    // ink. Places and lengths are shares of the icon's width.
    public sealed partial class Ink
    {
        /// <summary>Half a block's diagonal and a little more, as a part of the icon's width.</summary>
        const float BLOCK_REACH = 0.70715f * BLOCK / SIZE;

        public Sprite Bake()
        {
            var picture = new Texture(SIZE, SIZE, mips: true) { Name = "icon", Filter = Filtering.SmoothMips };
            var near = new Ink();
            for (int y = 0; y < SIZE; y += BLOCK)
                for (int x = 0; x < SIZE; x += BLOCK)
                    BakeBlock(picture, x, y, near);
            picture.Apply();
            return Sprite.Whole(picture, MIDDLE, SIZE);
        }

        /// <summary>
        /// Makes a small picture. Its edges are soft over one pixel, so that a stroke one pixel wide that lies exactly on a pixel
        /// fills it.
        /// </summary>
        public Sprite BakeSmall(int side) => Sprite.Painted("icon", side, side, MIDDLE, (x, y) =>
            Color.White.WithAlpha(Maths.Clamp01(0.5f - side * Dist(new Vector2(x + 0.5f, y + 0.5f) / side))));

        /// <param name="near">is filled with the strokes that reach into this block, mostly only a few</param>
        void BakeBlock(Texture picture, int left, int bottom, Ink near)
        {
            const float REACH = FEATHER + BLOCK_REACH;
            var middle = new Vector2(left + BLOCK / 2, bottom + BLOCK / 2) / SIZE;
            near.Take(this, middle, REACH);
            bool solid = near.Dist(middle) < -REACH;
            for (int y = bottom; y < bottom + BLOCK; y++)
                for (int x = left; x < left + BLOCK; x++)
                    picture[x, y] = Color.White.WithAlpha(solid ? 1 : near.Cover(new Vector2(x + 0.5f, y + 0.5f) / SIZE));
        }

        /// <summary>Replaces these shapes by those of "all" that come nearer to a point than reach.</summary>
        void Take(Ink all, Vector2 p, float reach)
        {
            segs.Clear();
            rings.Clear();
            patches.Clear();
            foreach (var s in all.segs)
                if (ToSeg(p, s.A, s.B) - s.Width / 2 < reach) segs.Add(s);
            foreach (var r in all.rings)
                if (ToRing(p, r) < reach) rings.Add(r);
            foreach (var patch in all.patches)
                if (ToPoly(p, patch) < reach) patches.Add(patch);
        }

        float Cover(Vector2 p) => Maths.Clamp01((FEATHER - Dist(p)) / (2 * FEATHER));

        float Dist(Vector2 p)
        {
            float least = float.PositiveInfinity;
            foreach (var s in segs) least = Math.Min(least, ToSeg(p, s.A, s.B) - s.Width / 2);
            foreach (var r in rings) least = Math.Min(least, ToRing(p, r));
            foreach (var patch in patches) least = Math.Min(least, ToPoly(p, patch));
            return least;
        }

        static float ToSeg(Vector2 p, Vector2 a, Vector2 b)
        {
            var way = b - a;
            float square = way.LengthSquared();
            if (square < 1e-6f) return Vector2.Distance(p, a);
            float along = Maths.Clamp01(Vector2.Dot(p - a, way) / square);
            return Vector2.Distance(p, a + way * along);
        }

        static float ToRing(Vector2 p, Ring r)
        {
            float away = Vector2.Distance(p, r.Middle) - r.Radius;
            if (r.Solid) return away;
            if (OnArc(p - r.Middle, r)) return Math.Abs(away) - r.Width / 2;
            return Math.Min(Vector2.Distance(p, End(r, r.From)), Vector2.Distance(p, End(r, r.To))) - r.Width / 2;
        }

        /// <summary>Whether an arc spans a direction. One of a whole turn spans them all.</summary>
        static bool OnArc(Vector2 v, Ring r)
        {
            if (r.To - r.From >= 1) return true;
            float turn = Maths.Atan2(v.Y, v.X) / (2 * Maths.PI);
            return Maths.Repeat(turn - r.From, 1) <= Maths.Repeat(r.To - r.From, 1);
        }

        static Vector2 End(Ring r, float turn) => r.Middle + Rotated(new(r.Radius, 0), turn);

        static float ToPoly(Vector2 p, Vector2[] poly)
        {
            float least = float.PositiveInfinity;
            bool inside = false;
            for (int i = 0; i < poly.Length; i++)
            {
                Vector2 v = poly[i], u = poly[(i + 1) % poly.Length];
                least = Math.Min(least, ToSeg(p, u, v));
                if (p.Y < v.Y != p.Y < u.Y && p.X < v.X + (p.Y - v.Y) * (u.X - v.X) / (u.Y - v.Y)) inside = !inside;
            }
            return inside ? -least : least;
        }
    }
}
