namespace Tarnwel;

public partial class RocketAssembly
{
    /// <summary>A value that is scripted ahead of time, and eases from one key to the next.</summary>
    public sealed class Track
    {
        /// <summary>The least seconds between two keys.</summary>
        const float INSTANT = 0.001f;

        /// <summary>Seconds on the assembly's clock, ascending, and the value at each.</summary>
        readonly List<(float Time, float Value)> keys = [(0, 0)];

        /// <summary>The value after the last change, which may be yet to come.</summary>
        public float Last => keys[^1].Value;

        /// <summary>Drops all changes, and holds this value.</summary>
        public void Set(float value)
        {
            keys.Clear();
            keys.Add((0, value));
        }

        /// <summary>Adds a change: the value stays until "from", and has reached the new one at "until".</summary>
        public void To(float from, float until, float value)
        {
            if (from > keys[^1].Time) keys.Add((from, Last));
            keys.Add((Math.Max(until, keys[^1].Time + INSTANT), value));
        }

        public float At(float t)
        {
            if (t >= keys[^1].Time) return Last;
            int after = 0;
            while (keys[after].Time < t) after++;
            if (after == 0) return keys[0].Value;
            var (a, b) = (keys[after - 1], keys[after]);
            return Maths.Lerp(a.Value, b.Value, Ease.Smooth((t - a.Time) / (b.Time - a.Time)));
        }
    }
}
