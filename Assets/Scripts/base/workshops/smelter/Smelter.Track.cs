namespace Tarnwel;

public sealed partial class Smelter
{
    /// <summary>A value that changes over time. Its moves are added in the order of their times.</summary>
    internal sealed class Track(float start)
    {
        /// <summary>
        /// A segment: from T0 to T1 the value goes smoothly from A to B, or along the values Xs at the times Ts.
        /// </summary>
        readonly record struct S(float T0, float T1, float A, float B, float[] Ts = null, float[] Xs = null);

        readonly List<S> segs = [];

        /// <summary>Value after the last move that was added, whatever the time is now.</summary>
        public float V { get; private set; } = start;

        /// <summary>Adds a smooth change to v that takes dur seconds; returns the time at which it ends.</summary>
        public float Move(float t0, float dur, float v) => Append(new(t0, t0 + dur, V, v));

        /// <summary>Adds a change through the values xs; returns the time at which it ends.</summary>
        /// <param name="ts">When each value is reached, in seconds from t0.</param>
        public float Path(float t0, List<float> ts, List<float> xs) =>
            Append(new(t0, t0 + ts[^1], V, xs[^1], [.. ts.Select(time => t0 + time)], [.. xs]));

        float Append(S move)
        {
            segs.Add(move);
            V = move.B;
            return move.T1;
        }

        /// <summary>The value at time t.</summary>
        public float At(float t)
        {
            float value = segs.Count > 0 ? segs[0].A : V;
            foreach (var move in segs)
            {
                if (t < move.T0) break;
                if (t >= move.T1) value = move.B;
                else value = move.Ts == null ? Maths.Smooth(move.A, move.B, Maths.Share(move.T0, move.T1, t)) : Sample(move, t);
            }
            return value;
        }

        static float Sample(S path, float t)
        {
            int found = Array.BinarySearch(path.Ts, t), i = Math.Clamp(found < 0 ? ~found : found, 1, path.Ts.Length - 1);
            return Maths.Lerp(path.Xs[i - 1], path.Xs[i], Maths.Share(path.Ts[i - 1], path.Ts[i], t));
        }
    }
}
