using System.Runtime.InteropServices;

namespace Tarnwel;

public sealed partial class SecretLab
{
    /// <summary>The way of a plank's pixels, as points. It is laid again in every frame, because the hero may walk on.</summary>
    sealed class Route
    {
        /// <summary>
        /// Pixels from an arc's ends up to the point that bends it: between two masts, and across the hall. The arc itself rises
        /// only about half as high.
        /// </summary>
        const float HERO_RISE = 18, HALL_RISE = 40;

        /// <summary>Points of an arc between two masts, and of any other arc.</summary>
        const int HERO_STEPS = 8, ARC_STEPS = 16;

        /// <summary>
        /// How the bank's arc leaves the jar: pixels to its first control point, and pixels up for each pixel towards the till.
        /// </summary>
        const float ARC_OUT = 30, ARC_RISE = 1.5f;

        /// <summary>
        /// How that arc comes down on the till: pixels to its second control point, and pixels towards the jar for each pixel up.
        /// </summary>
        const float ARC_IN = 60, ARC_LEAN = 0.2f;

        readonly List<Vector2> points = [];

        /// <summary>Pixels from the first point to the last.</summary>
        public float Length { get; private set; }

        public void Clear()
        {
            points.Clear();
            Length = 0;
        }

        public void Add(Vector2 point)
        {
            if (points.Count > 0) Length += Vector2.Distance(points[^1], point);
            points.Add(point);
        }

        public void Add(Vector2 first, Vector2 second)
        {
            Add(first);
            Add(second);
        }

        public void Reverse() => points.Reverse();

        /// <summary>Returns the point this number of pixels from the start.</summary>
        public Vector2 Along(float s) => Polyline.At(CollectionsMarshal.AsSpan(points), s);

        /// <summary>Starts a new route: up the hero's mast, and over to the tip of a till's mast.</summary>
        public void FromHero(Protagonist hero, Vector2 tip)
        {
            var (top, foot) = MastOf(hero, tip);
            Clear();
            Add(foot, top);
            Curve((top + tip) / 2 + new Vector2(0, HERO_RISE), tip, HERO_STEPS);
        }

        /// <summary>Goes on from a till's tip and down the hero's mast. Returns the length up to the tip of that mast.</summary>
        public float ToHero(Protagonist hero, Vector2 tip)
        {
            var (top, foot) = MastOf(hero, tip);
            Curve((top + tip) / 2 + new Vector2(0, HERO_RISE), top, HERO_STEPS);
            float reach = Length;
            Add(foot);
            return reach;
        }

        /// <summary>Goes on across the hall.</summary>
        public void Arc(Vector2 to) =>
            Curve(new((points[^1].X + to.X) / 2, Math.Max(points[^1].Y, to.Y) + HALL_RISE), to, ARC_STEPS);

        /// <summary>Adds the points between the jar's mouth and a till's foot, without these two.</summary>
        /// <param name="outward">Whether the way leads from the jar to the till.</param>
        public void BankArc(Vector2 mouth, Vector2 foot, bool outward)
        {
            float side = mouth.X <= foot.X ? 1 : -1;
            var leaving = mouth + ARC_OUT * Vector2.Normalize(new(side, ARC_RISE));
            var arriving = foot + ARC_IN * Vector2.Normalize(new(-ARC_LEAN * side, 1));
            for (int k = 1; k < ARC_STEPS; k++)
            {
                float t = (outward ? k : ARC_STEPS - k) / (float)ARC_STEPS;
                Add(Maths.Lerp(Maths.Bezier(mouth, leaving, arriving, t), Maths.Bezier(leaving, arriving, foot, t), t));
            }
        }

        void Curve(Vector2 pull, Vector2 to, int steps)
        {
            var from = points[^1];
            for (int k = 1; k <= steps; k++) Add(Maths.Bezier(from, pull, to, k / (float)steps));
        }

        /// <summary>Returns the ends of the hero's mast; without him, those of a mast whose top is at the till's tip.</summary>
        static (Vector2 Top, Vector2 Foot) MastOf(Protagonist hero, Vector2 tip)
        {
            var top = hero.Alive()?.MastTip ?? tip;
            return (top, hero.Alive()?.pack?.MastFoot ?? top - new Vector2(0, MemoryPlank.PH));
        }
    }
}
