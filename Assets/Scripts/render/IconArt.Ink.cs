using System.Runtime.InteropServices;

namespace Tarnwel;

public static partial class IconArt
{
    /// <summary>
    /// What an icon is drawn with, in a square from 0 to 1 with y upward. Angles are in turns, counter-clockwise from the right.
    /// Lines are w wide, those of a box t. Shapes that overlap become one.
    /// </summary>
    public sealed partial class Ink
    {
        readonly record struct Seg(Vector2 A, Vector2 B, float Width);

        /// <summary>An arc from one angle to another, or a disc if it is solid.</summary>
        readonly record struct Ring(Vector2 Middle, float Radius, float Width, float From, float To, bool Solid);

        static readonly Vector2 MIDDLE = new(0.5f, 0.5f);

        readonly List<Seg> segs = [];
        readonly List<Ring> rings = [];
        readonly List<Vector2[]> patches = [];

        public Ink Line(float ax, float ay, float bx, float by, float w)
        {
            segs.Add(new(new(ax, ay), new(bx, by), w));
            return this;
        }

        /// <summary>Strokes from point to point.</summary>
        public Ink Path(float w, ReadOnlySpan<float> xy)
        {
            for (int i = 0; i + 3 < xy.Length; i += 2) Line(xy[i], xy[i + 1], xy[i + 2], xy[i + 3], w);
            return this;
        }

        public Ink Path(ReadOnlySpan<float> xy) => Path(STROKE, xy);
        public Ink Box(float x, float y, float w, float h, float t) =>
            Path(t, [x, y, x + w, y, x + w, y + h, x, y + h, x, y]);

        public Ink Circle(float cx, float cy, float r, float w) => Arc(cx, cy, r, 0, 1, w);
        public Ink Arc(float cx, float cy, float r, float from, float to, float w) =>
            Add(new(new(cx, cy), r, w, from, to, Solid: false));
        public Ink Dot(float cx, float cy, float r) => Add(new(new(cx, cy), r, Width: 0, From: 0, To: 0, Solid: true));

        /// <summary>A solid shape; where it crosses itself it has holes.</summary>
        public Ink Fill(ReadOnlySpan<float> xy)
        {
            var points = new Vector2[xy.Length / 2];
            for (int i = 0; i < points.Length; i++) points[i] = new(xy[2 * i], xy[2 * i + 1]);
            patches.Add(points);
            return this;
        }

        /// <summary>Turns everything drawn up to now about the icon's middle.</summary>
        public Ink Turn(float turns)
        {
            foreach (ref var s in CollectionsMarshal.AsSpan(segs)) s = s with { A = Turned(s.A, turns), B = Turned(s.B, turns) };
            foreach (ref var r in CollectionsMarshal.AsSpan(rings))
                r = r with { Middle = Turned(r.Middle, turns), From = r.From + turns, To = r.To + turns };
            foreach (var patch in patches)
                foreach (ref var p in patch.AsSpan()) p = Turned(p, turns);
            return this;
        }

        static Vector2 Turned(Vector2 p, float turns) => MIDDLE + Rotated(p - MIDDLE, turns);

        static Vector2 Rotated(Vector2 v, float turns) => Maths.Rotate(v, 2 * Maths.PI * turns);

        Ink Add(Ring ring)
        {
            rings.Add(ring);
            return this;
        }
    }
}
