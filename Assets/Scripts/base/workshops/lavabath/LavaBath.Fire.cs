using static System.Runtime.InteropServices.CollectionsMarshal;
using static Tarnwel.PixCanvas;

namespace Tarnwel;

public sealed partial class LavaBath
{
    /// <summary>
    /// The burner's flames, which are only shown. They rise to the hull, then crawl along it outwards and up its walls.
    /// </summary>
    sealed class Fire(LavaBath bath, int seed)
    {
        /// <summary>
        /// A flame. Once it crawls along the hull, On is the contour that it follows, Along its distance on that in pixels, Speed
        /// its speed there, and Gap its distance from the hull.
        /// </summary>
        struct Flame
        {
            public Vector2 At, V;
            public float Age, Life, Along, Speed, Gap;
            public Contour On;
        }

        /// <summary>Flames that are born per second at full power.</summary>
        const float PER_SECOND = 110;

        /// <summary>Upward pull on a flame, in pixels per second squared.</summary>
        const float LIFT = 40;

        /// <summary>Widest gap in pixels between a flame and the hull.</summary>
        const float WIDEST_GAP = 3.2f;

        /// <summary>Speed in pixels per second that makes a flame's tail one pixel longer.</summary>
        const float SPEED_PER_PIXEL = 12;

        /// <summary>Length of the longest tail in pixels.</summary>
        const int LONGEST_TAIL = 4;

        /// <summary>The burner: its height, and x of its left and right end.</summary>
        const int BURNER_Y = 9, BURNER_FROM = 26, BURNER_TO = 152;

        /// <summary>Maximum number of flames that can be born in one frame.</summary>
        const int MOST_AT_ONCE = 63;

        /// <summary>Colours of a flame from its birth to its end.</summary>
        static readonly Color32[] FLAME = [C(120, 210, 255), C(255, 238, 170), C(255, 150, 40), C(216, 76, 20), C(120, 40, 26)];
        static readonly Contour LEFT = new(-1), RIGHT = new(1);

        readonly Random rng = new(seed);
        readonly List<Flame> flames = [];

        public void Step(float dt, float power)
        {
            if (dt <= 0) return;
            for (int born = Poisson(PER_SECOND * power * dt); born > 0; born--)
                flames.Add(new()
                {
                    At = new(Vary(BURNER_FROM, BURNER_TO), BURNER_Y), V = new(Vary(-3, 3), Vary(14, 24)), Life = Vary(0.9f, 1.6f),
                });
            for (int i = flames.Count - 1; i >= 0; i--)
            {
                ref var flame = ref AsSpan(flames)[i];
                var from = flame.At;
                if (flame.On == null) Rise(ref flame, dt);
                if (flame.On != null) Crawl(ref flame, dt);
                flame.V = (flame.At - from) / dt;
                if ((flame.Age += dt) >= flame.Life || flame.Along >= flame.On?.Length) flames.RemoveAt(i);
            }
        }

        void Rise(ref Flame flame, float dt)
        {
            flame.V += new Vector2(Vary(-14, 14), LIFT) * dt;
            var next = flame.At + flame.V * dt;
            float hull = OuterBottom(Math.Clamp((int)next.X, BX0, BX1 - 1)) - 1;
            if (next.Y < hull)
            {
                flame.At = next;
                return;
            }
            flame.On = next.X >= Contour.MID ? RIGHT : LEFT;
            flame.Along = flame.On.Nearest(new(next.X, hull));
            (flame.Speed, flame.Gap) = (Math.Abs(flame.V.X) + Vary(8, 16), Vary(0, 1.2f));
        }

        void Crawl(ref Flame flame, float dt)
        {
            flame.Speed += Vary(55, 85) * dt;
            flame.Along += flame.Speed * dt;
            flame.Gap = Math.Clamp(flame.Gap + Vary(-6, 7) * dt, 0, WIDEST_GAP);
            flame.At = flame.On.At(flame.Along, out var normal) + flame.Gap * normal;
        }

        /// <summary>Returns a random number of flames; "mean" is the average.</summary>
        int Poisson(float mean)
        {
            float limit = Maths.Exp(-mean), product = 1;
            int count = 0;
            while (count < MOST_AT_ONCE && (product *= rng.NextSingle()) > limit) count++;
            return count;
        }

        public void Draw()
        {
            foreach (ref var flame in AsSpan(flames))
            {
                float age = flame.Age / flame.Life, speed = flame.V.Length();
                var head = FLAME[age switch { < 0.12f => 0, < 0.35f => 1, < 0.6f => 2, < 0.82f => 3, _ => 4 }];
                var tail = FLAME[age < 0.6f ? 2 : 3];
                for (int i = 0; i <= Math.Min(speed / SPEED_PER_PIXEL, LONGEST_TAIL); i++)
                {
                    var at = Maths.Round(i == 0 ? flame.At : flame.At - i / speed * flame.V);
                    if (at.Y >= BURNER_Y) bath.Put(at, i == 0 ? head : tail);
                }
            }
        }

        float Vary(float from, float to) => rng.Vary(from, to);
    }
}
