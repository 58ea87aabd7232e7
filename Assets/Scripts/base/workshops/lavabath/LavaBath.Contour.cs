namespace Tarnwel;

public sealed partial class LavaBath
{
    /// <summary>
    /// The path that flames take along one half of the hull: from the middle of its underside to above its rim.
    /// </summary>
    sealed class Contour
    {
        public const int MID = W / 2;

        /// <summary>Row at which the path ends.</summary>
        const int END_Y = B_TOP + 5;

        /// <summary>Points of the path, about a pixel apart, and at each one the direction away from the hull.</summary>
        readonly Vector2[] pts, nrm;

        /// <summary>Pixels along the path from its start to each point.</summary>
        readonly float[] ss;

        /// <param name="side">−1 for the left half of the hull, 1 for the right one.</param>
        public Contour(int side)
        {
            pts = Evenly(Outline(side));
            (ss, nrm) = (new float[pts.Length], new Vector2[pts.Length]);
            for (int i = 0; i < pts.Length; i++)
            {
                if (i > 0) ss[i] = ss[i - 1] + Vector2.Distance(pts[i], pts[i - 1]);
                var ahead = Vector2.Normalize(pts[Math.Min(i + 1, pts.Length - 1)] - pts[Math.Max(i - 1, 0)]);
                nrm[i] = new Vector2(ahead.Y, -ahead.X) * side;
            }
        }

        public float Length => ss[^1];

        /// <param name="s">Pixels from the start of the path.</param>
        /// <param name="normal">Direction away from the hull at that point.</param>
        public Vector2 At(float s, out Vector2 normal)
        {
            int found = Array.BinarySearch(ss, s), i = Math.Clamp((found < 0 ? ~found : found) - 1, 0, ss.Length - 2);
            normal = nrm[i];
            return Maths.Lerp(pts[i], pts[i + 1], Maths.Share(ss[i], ss[i + 1], s));
        }

        /// <summary>Returns how far along the path its point nearest to this one lies; distance sideways counts most.</summary>
        public float Nearest(Vector2 to)
        {
            int best = 0;
            for (int i = 1; i < pts.Length; i++)
                if (Miss(pts[i]) < Miss(pts[best])) best = i;
            return ss[best];

            float Miss(Vector2 point) => Math.Abs(point.X - to.X) + 0.2f * Math.Abs(point.Y - to.Y);
        }

        static List<Vector2> Outline(int side)
        {
            List<Vector2> points = [];
            for (int x = MID; x is >= BX0 and < BX1; x += side) points.Add(new(x + 0.5f, OuterBottom(x) - 0.5f));
            while (points[^1].Y < END_Y) points.Add(new((side < 0 ? BX0 : BX1) - 0.5f, points[^1].Y + 1));
            return points;
        }

        /// <summary>Fills the gaps between an outline's points with more points, about a pixel apart.</summary>
        static Vector2[] Evenly(List<Vector2> outline)
        {
            List<Vector2> points = [outline[0]];
            foreach (var to in outline)
            {
                var from = points[^1];
                for (int i = 1, steps = (int)Vector2.Distance(from, to); i <= steps; i++)
                    points.Add(Maths.Lerp(from, to, (float)i / steps));
            }
            return [.. points];
        }
    }
}
