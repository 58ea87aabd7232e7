namespace Tarnwel;

public partial class DroneJet
{
    /// <summary>Tiny flames of many small drones, drawn together: each a short column of pixels under its nozzle.</summary>
    public sealed class Swarm
    {
        /// <summary>Dots in the longest flame.</summary>
        const int MAX_LEN = 12;

        /// <summary>Flickers of a flame per second.</summary>
        const float FLICK = 14;

        /// <summary>Share by which a flame's length changes as it flickers.</summary>
        const float BREATH = 0.45f;

        /// <summary>Seconds by which a flame's lean lags behind the drone's motion.</summary>
        const float LAG = 0.08f;

        /// <summary>
        /// Pixels by which a dot must be off its place before it is moved; moving it at once would make it shimmer.
        /// </summary>
        const float SLACK = 0.7f;

        /// <summary>Colours from the nozzle to the tip.</summary>
        static readonly Color32[] TONE = [new(255, 236, 170), new(232, 180, 92), new(240, 140, 52), new(198, 100, 34)];

        readonly record struct Noz(Vector2 At, Vector2 Carry, float Thrust, float Seed);

        readonly List<Noz> noz = [];

        /// <summary>For each nozzle, the pixels by which its flame leans to the side for every two dots of its length.</summary>
        readonly List<float> tipAt = [];

        /// <summary>For each nozzle, the pixels by which each dot of its flame is drawn to the side.</summary>
        readonly List<int[]> pose = [];
        DotBatch dots;
        float clock;

        public static Swarm Create(SceneObject parent, int order) => new() { dots = new(parent, "jet_swarm", order) };

        /// <summary>Adds a flame for this frame. Call it in the same order in every frame.</summary>
        /// <param name="carry">Velocity of the drone, in pixels per second.</param>
        /// <param name="thrust">Length of the flame as a multiple of the one that Tick is given; 0 for no flame.</param>
        /// <param name="seed">Any number of its own, by which the flame flickers out of step with the others.</param>
        public void Nozzle(Vector2 at, Vector2 carry, float thrust, float seed) => noz.Add(new(at, carry, thrust, seed));

        /// <param name="length">Dots in a flame of thrust 1.</param>
        /// <param name="drift">Pixels by which flames lean back for every two dots, in per cent of the drone's speed.</param>
        public void Tick(float dt, float length, float drift)
        {
            long began = FrameProf.Start();
            dt = Math.Clamp(dt, 0, LONGEST_TICK);
            clock += dt;
            float follows = Ease.Approach(dt / LAG);
            dots.Begin();
            for (int i = 0; i < noz.Count; i++)
            {
                if (i == pose.Count)
                {
                    pose.Add(new int[MAX_LEN]);
                    tipAt.Add(0);
                }
                tipAt[i] += follows * (-noz[i].Carry.X * drift / 100 - tipAt[i]);
                if (Math.Max(noz[i].Thrust, 0) * length is > 0 and var dotsLong) Draw(noz[i], dotsLong, tipAt[i], pose[i]);
            }
            dots.End();
            noz.Clear();
            FrameProf.Add(FrameProf.JET, began);
        }

        public void Destroy()
        {
            dots.Destroy();
            noz.Clear();
        }

        void Draw(Noz flame, float length, float lean, int[] aside)
        {
            float lengthNoise = Noise(13.7f * flame.Seed + FLICK * clock);
            float tipNoise = Noise(29.3f * flame.Seed + 1.9f * FLICK * clock + 7);
            length = Math.Max(0.6f, length * (1 + BREATH * (2 * lengthNoise - 1)));
            int count = Math.Clamp(Maths.CeilInt(length), 1, MAX_LEN), last = count - 1;
            float left = flame.At.X - 0.5f;
            for (int k = 0; k < count; k++)
            {
                float wanted = Math.Clamp(lean * k * 0.5f, -k, k), x = left;
                if (Math.Abs(wanted - aside[k]) > SLACK) aside[k] = Maths.FloorInt(wanted + 0.5f);
                var color = TONE[Tone(k, count)];
                if (k == last && k > 0)
                {
                    color.A = (byte)(255 * Maths.Clamp01((0.45f * tipNoise + 0.55f) * (length - last)));
                    // Now and then the tip jumps a pixel aside.
                    if (tipNoise > 0.86f) x += lengthNoise > 0.5f ? 1 : -1;
                }
                dots.Put(x + aside[k], flame.At.Y - k - 1, 1, 1, color);
            }
            // Now and then a spark comes off the tip.
            if (tipNoise < 0.07f) dots.Put(left + aside[last], flame.At.Y - count - 1.5f, 1, 1, TONE[3] with { A = 140 });
        }

        /// <summary>Index in TONE for the dot k of a flame of n dots.</summary>
        static int Tone(int k, int n)
        {
            if (k == 0) return 0;
            if (n < 3) return 1;
            return k == n - 1 ? 3 : Math.Min(1 + (2 * k - 2) / (n - 2), 2);
        }

        static float Noise(float x)
        {
            int i = Maths.FloorInt(x);
            return Maths.Lerp(Lattice(i), Lattice(i + 1), Ease.Smooth(x - i));
        }

        static float Lattice(int i)
        {
            uint h = (uint)i * 0x9e3779b1;
            h = (h ^ h >> 15) * 739982445;
            return ((h ^ h >> 12) & 0xFFFF) / 65535f;
        }
    }
}
