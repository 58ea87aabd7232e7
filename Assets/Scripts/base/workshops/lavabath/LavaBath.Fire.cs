using static System.Runtime.InteropServices.CollectionsMarshal;
using static Tarnwel.PixCanvas;

namespace Tarnwel;

public sealed partial class LavaBath
{
    /// <summary>The burner's flames. They rise to the hull, then crawl along it outwards and up its walls. Only shown.</summary>
    sealed class Fire(LavaBath bath, int seed)
    {
        /// <summary>A flame that crawls has a contour, a distance along it, a speed, and a gap to the hull.</summary>
        struct Flame
        {
            public Vector2 At, V;
            public float Age, Life, Along, Speed, Gap;
            public Contour On;
        }

        const float PER_SECOND = 110, LIFT = 40, WIDEST_GAP = 3.2f, SPEED_PER_PIXEL = 12;
        const int BURNER_Y = 9, BURNER_FROM = 26, BURNER_TO = 152, MOST_AT_ONCE = 63, LONGEST_TAIL = 4;

        static readonly Color32[] FLAME = [C(120, 210, 255), C(255, 238, 170), C(255, 150, 40), C(216, 76, 20), C(120, 40, 26)];
        static readonly Contour LEFT = new(-1), RIGHT = new(1);

        readonly Random rng = new(seed);
        readonly List<Flame> p = [];

        public void Step(float dt, float power)
        {
            if (dt <= 0) return;
            for (int born = Poisson(PER_SECOND * power * dt); born > 0; born--)
                p.Add(new()
                {
                    At = new(U(BURNER_FROM, BURNER_TO), BURNER_Y), V = new(U(-3, 3), U(14, 24)), Life = U(0.9f, 1.6f),
                });
            for (int i = p.Count - 1; i >= 0; i--)
            {
                ref var flame = ref AsSpan(p)[i];
                var from = flame.At;
                if (flame.On == null) Rise(ref flame, dt);
                if (flame.On != null) Crawl(ref flame, dt);
                flame.V = (flame.At - from) / dt;
                if ((flame.Age += dt) >= flame.Life || flame.Along >= flame.On?.Length) p.RemoveAt(i);
            }
        }

        void Rise(ref Flame flame, float dt)
        {
            flame.V += new Vector2(U(-14, 14), LIFT) * dt;
            var next = flame.At + flame.V * dt;
            float hull = OuterBottom(Math.Clamp((int)next.X, BX0, BX1 - 1)) - 1;
            if (next.Y < hull)
            {
                flame.At = next;
                return;
            }
            flame.On = next.X >= Contour.MID ? RIGHT : LEFT;
            flame.Along = flame.On.Nearest(new(next.X, hull));
            (flame.Speed, flame.Gap) = (Math.Abs(flame.V.X) + U(8, 16), U(0, 1.2f));
        }

        void Crawl(ref Flame flame, float dt)
        {
            flame.Speed += U(55, 85) * dt;
            flame.Along += flame.Speed * dt;
            flame.Gap = Math.Clamp(flame.Gap + U(-6, 7) * dt, 0, WIDEST_GAP);
            flame.At = flame.On.At(flame.Along, out var normal) + flame.Gap * normal;
        }

        int Poisson(float lam)
        {
            float limit = Maths.Exp(-lam), product = 1;
            int count = 0;
            while (count < MOST_AT_ONCE && (product *= rng.NextSingle()) > limit) count++;
            return count;
        }

        public void Draw()
        {
            foreach (ref var flame in AsSpan(p))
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

        float U(float from, float to) => from + (to - from) * rng.NextSingle();
    }
}
