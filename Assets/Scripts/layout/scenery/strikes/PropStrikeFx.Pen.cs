using static Tarnwel.PropStrikeKit;

namespace Tarnwel;

public static partial class PropStrikeFx
{
    /// <summary>Sorting order of what the pen draws: in front of heroes and plants, behind snow and pollen.</summary>
    public const int ORDER = 7205;

    /// <summary>Sorting order in front of the props and behind the ground.</summary>
    const int ORDER_BURIED = 0;

    /// <summary>
    /// Draws a strike pixel by pixel, for this frame. Places count from the prop's foot. Dots underground aren't drawn; a painted
    /// frame (Picture) may reach there.
    /// </summary>
    public sealed class Pen
    {
        /// <summary>Opacity up to which nothing is drawn.</summary>
        const float FAINT = 0.02f;

        /// <summary>World x of the prop.</summary>
        public float X;

        /// <summary>Pixels by which the prop itself must be moved now, for a jolt. What the pen draws doesn't move with it.</summary>
        public Vector2 Shake;

        /// <param name="a">Opacity.</param>
        /// <param name="lit">True for a dot that is as dark as its surroundings; false for one that shines.</param>
        public void Dot(float x, float y, Color32 c, float a = 1, bool lit = false)
        {
            var at = new Vector2(MathF.Floor(x + 0.5f) + X, MathF.Floor(y + 0.5f));
            if (a > FAINT && at.Y >= 0) Painter.I?.Rect(at, Vector2.One, ((Color)c).WithAlpha(Math.Min(a, 1)), ORDER, !lit);
        }

        /// <summary>Draws a glow of three rings, from a bright core to a faint rim.</summary>
        /// <param name="r">Radius in pixels.</param>
        /// <param name="a">Opacity.</param>
        public void Glow(float x, float y, float r, Color32 c, float a)
        {
            if (a <= FAINT) return;
            int reach = Maths.CeilInt(r);
            for (int up = -reach; up <= reach; up++)
                for (int right = -reach; right <= reach; right++)
                {
                    float inside = 1 - MathF.Sqrt(up * up + right * right) / r;
                    float ring = inside switch { > 0.66f => 0.8f, > 0.33f => 0.45f, _ => 0.2f };
                    if (inside >= 0) Dot(x + right, y + up, c, a * ring);
                }
        }

        /// <summary>Draws a painted frame with its pivot at x and y, mirrored for a way of −1.</summary>
        /// <param name="buried">Whether the ground hides what is below its line.</param>
        public void Picture(Sprite frame, float x, float y, int way, bool buried)
        {
            var at = new Vector2(MathF.Floor(x + 0.5f) + X, MathF.Floor(y + 0.5f));
            if (frame != null) Painter.I?.Stretch(frame, at, new(way, 1), Color.White, buried ? ORDER_BURIED : ORDER);
        }

        /// <summary>Draws a cross whose arms fade outward.</summary>
        /// <param name="arm">Length of an arm in pixels.</param>
        /// <param name="a">Opacity of the middle.</param>
        public void Star(float x, float y, int arm, float a, Color32 core, Color32 ray)
        {
            Dot(x, y, core, a);
            for (int i = 1; i <= arm; i++)
            {
                float faded = a * (1 - (i - 1) / (arm + 0.5f));
                Dot(x - i, y, ray, faded);
                Dot(x + i, y, ray, faded);
                Dot(x, y - i, ray, faded);
                Dot(x, y + i, ray, faded);
            }
        }

        public void Star(float x, float y, int arm, float a) => Star(x, y, arm, a, White, Vein[4]);

        /// <summary>Draws bits that were thrown from a point, as they are now.</summary>
        /// <param name="first">First bit's number. Bits with one number fly alike, so each burst of a strike has its own.</param>
        /// <param name="n">How many bits there are.</param>
        /// <param name="t0">Time at which they were thrown, in seconds since the strike began; t is the present one.</param>
        /// <param name="spread">Most pixels per second to each side.</param>
        /// <param name="up">Pixels per second upward, on average.</param>
        /// <param name="life">Seconds after which a bit is gone, on average.</param>
        /// <param name="cols">Colours that the bits have in turn.</param>
        /// <param name="g">Gravity, in pixels per second squared; below 0 is down.</param>
        public void Bits(int seed, int first, int n, Vector2 at, float t, float t0, float spread, float up, float life,
            ReadOnlySpan<Color32> cols, float g = BITS_FALL, bool lit = false)
        {
            for (int i = 0; i < n; i++)
            {
                var luck = new Luck(seed, first + i);
                if (!During(t, t0, luck.Between(0.7f, 1.3f, roll: 3) * life, out float share)) continue;
                var p = Fly(at, new(luck.Across(2 * spread, roll: 0), luck.Between(0.5f, 1.5f, roll: 1) * up), g, t - t0);
                Dot(p.X, p.Y, cols[i % cols.Length], 1 - Ease.InCubic(share), lit);
            }
        }
    }
}
