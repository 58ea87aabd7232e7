namespace Tarnwel;

// What the weed is painted on, and the line that it is painted along.
public static partial class WeedArt
{
    /// <summary>Takes the pixels that the weed is painted with.</summary>
    public interface IPut
    {
        void Put(Vector2 at, Color32 c);
    }

    /// <summary>A texture with x = 0 in its middle column. It clears only the pixels that were set.</summary>
    public sealed class Canvas(int w, int h, string name) : IPut
    {
        public readonly Texture Tex = Texture.Painted(name, w, h, new Color32[w * h]);
        readonly List<int> touched = [];

        public void Put(Vector2 at, Color32 c)
        {
            int column = Maths.FloorInt(at.X) + w / 2, row = Maths.FloorInt(at.Y);
            if (column < 0 || column >= w || row < 0 || row >= h) return;
            ref var pixel = ref Tex.Pixels[column + row * w];
            if (pixel.A == 0) touched.Add(column + row * w);
            pixel = c;
        }

        public void Clear()
        {
            var pixels = Tex.Pixels;
            foreach (int i in touched) pixels[i] = default;
            touched.Clear();
        }

        public void Upload() => Tex.Apply();
    }

    /// <summary>Number of stretches into which the stalk's centre line is cut.</summary>
    const int SPINE_N = 150;

    /// <summary>The stalk's centre line, as samples from the root to the top.</summary>
    public sealed class Spine
    {
        public readonly Vector2[] Points = new Vector2[SPINE_N + 1];

        /// <summary>The line's direction at each sample, in radians from straight up toward +x; always 0 at the root.</summary>
        public readonly float[] A = new float[SPINE_N + 1];

        public Spine(float lie) => Bend(droop: 0, lie);

        public Vector2 Top => Points[SPINE_N];

        /// <summary>Returns the index of the sample at a share of the stalk: 0 is the root, 1 the top.</summary>
        public static int At(float s) => Math.Clamp(Maths.RoundInt(SPINE_N * s), 0, SPINE_N);
        public Vector2 Point(float s) => Points[At(s)];

        /// <summary>
        /// Bends the line. A drooping stalk sinks into an S; a lying one runs along the ground in a low arch. Both values are
        /// from 0 to 1.
        /// </summary>
        public void Bend(float droop, float lie)
        {
            for (int i = 1; i <= SPINE_N; i++)
            {
                float s = (float)i / SPINE_N;
                Vector2 standing = new(droop * 4.5f * Maths.Sin(2 * Maths.PI * s), (1 - 0.22f * droop) * HEIGHT * s);
                Vector2 lying = new(HEIGHT * 0.9f * Maths.Pow(s, 1.3f), 4 * Maths.Sin(Maths.PI * s));
                Points[i] = Maths.Lerp(standing, lying, lie);
                var step = Points[i] - Points[i - 1];
                A[i] = Maths.Atan2(step.X, step.Y);
            }
        }
    }
}
