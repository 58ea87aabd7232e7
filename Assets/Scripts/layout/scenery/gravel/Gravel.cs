namespace Tarnwel;

/// <summary>Stones that spill from a falling wall: lumps that roll, shards that tumble and slide, and crumbs.</summary>
public sealed partial class Gravel : Component
{
    enum Kind { Lump, Shard, Crumb }

    struct Bit
    {
        public SpriteRenderer Sr;
        public Sprite[] Frames;
        public Kind Kind;
        public Vector2 Pos, Vel;

        /// <summary>Seconds that are left, seconds in the air, and pixels moved sideways, which turn a lump.</summary>
        public float Life, Air, Rolled;
        public bool Grounded;

        public readonly bool Lump => Kind == Kind.Lump;
        public readonly float W => Frames[0].Rect.W;
    }

    // Counts are those of a wall of the first level. BOUNCE and LAND_KEEP: shares of the upward and the sideways speed that a
    // lump keeps when it lands; shards and crumbs keep half as much.
    [Knob("Комочков",            0,    60,  1,     "шт")]      static int LUMPS = 14;
    [Knob("Осколков",            0,    60,  1,     "шт")]      static int SHARDS = 12;
    [Knob("Крошки",              0,    120, 1,     "шт")]      static int CRUMBS = 30;
    [Knob("Прибавка за уровень", 0,    2,   0.05f)]            static float PER_LEVEL = 0.4f;
    [Knob("Разлёт",              0,    300, 1,     "пикс/с")]  static float SPEED = 90;
    [Knob("Подброс",             0,    400, 1,     "пикс/с")]  static float UP = 110;
    [Knob("Тяжесть",             0,    800, 5,     "пикс/с²")] static float GRAVITY = 320;
    [Knob("Отскок",              0,    1,   0.01f)]            static float BOUNCE = 0.34f;
    [Knob("Удар о грунт",        0,    1,   0.01f)]            static float LAND_KEEP = 0.82f;
    [Knob("Торможение комочка",  0,    200, 1,     "пикс/с²")] static float ROLL_DRAG = 6;
    [Knob("Торможение осколка",  0,    400, 1,     "пикс/с²")] static float SLIDE_DRAG = 45;
    [Knob("Подскоки на ходу",    0,    4,   0.05f, "раз/с")]   static float HOPS = 3;
    [Knob("Сколько живёт",       0.5f, 20,  0.1f,  "с")]       static float LIFE = 7;
    [Knob("Угасание",            0.1f, 8,   0.05f, "с")]       static float FADE = 2.8f;

    /// <summary>Pixels per second below which a bounce ends, and above which a rolling lump may hop.</summary>
    const float REST_SPEED = 14, HOP_SPEED = 18;

    /// <summary>The share of stones that fly across the wall's middle.</summary>
    const float INWARD = 0.2f;

    /// <summary>Minimum height in pixels up to which stones start, for a wall that has all but sunk away.</summary>
    const float LOWEST_TOP = 4;

    /// <summary>Frames per second of a shard that tumbles through the air.</summary>
    const float TUMBLE_FPS = 14;

    Bit[] bits;

    /// <summary>Pixels above the ground at which the stones land.</summary>
    float above;

    /// <summary>
    /// Lets stones burst from a wall: the more, the higher its level. They start up to "top" pixels above the ground.
    /// </summary>
    public static void Burst(Vector2 at, int order, int level, float top, float halfW)
    {
        float k = PER_LEVEL * Math.Max(level - 1, 0) + 1;
        int lumpCount = Maths.RoundInt(k * LUMPS), shardCount = Maths.RoundInt(k * SHARDS);
        int crumbCount = Maths.RoundInt(k * CRUMBS);
        if (!World.I.Lives() || lumpCount + shardCount + crumbCount <= 0) return;
        Bake();
        var gravel = new SceneObject("Gravel", World.I.Stage).Add<Gravel>();
        gravel.Init(at, order, Math.Max(top, LOWEST_TOP), halfW, lumpCount, shardCount, crumbCount);
    }

    void Init(Vector2 at, int order, float top, float halfW, int lumpCount, int shardCount, int crumbCount)
    {
        (bits, above) = (new Bit[lumpCount + shardCount + crumbCount], at.Y - Water.Floor(at.X));
        for (int i = 0; i < bits.Length; i++)
        {
            // speed, life: factors on SPEED and LIFE.
            var (kind, shapes, speed, life) = i switch
            {
                _ when i < lumpCount => (Kind.Lump, lumps, 1, 1),
                _ when i < lumpCount + shardCount => (Kind.Shard, shards, 0.9f, 0.8f),
                _ => (Kind.Crumb, crumbs, 1.25f, 0.6f),
            };
            var frames = SharedRandom.Pick(shapes);
            // Where the stone starts, as a share of half the wall's width. Those from the ends fly farther.
            float off = 0.8f * Vary(-1, 1), way = Maths.Side(off) * (SharedRandom.Chance(INWARD) ? -1 : 1);
            bits[i] = new()
            {
                Sr = Object.AddSprite(kind.ToString(), World.LitMaterial, kind == Kind.Crumb ? order + 1 : order, frames[0]),
                Frames = frames,
                Kind = kind,
                Pos = at + new Vector2(off * halfW, Vary(1, top)),
                Vel = new(Vary(0.6f, 1.1f) * (0.35f + 0.8f * Math.Abs(off)) * way * SPEED * speed, UP * Vary(0.2f, 1)),
                Life = LIFE * Vary(0.75f, 1.25f) * life,
                Rolled = Vary(0, ROLL_FRAMES),   // some pixels: lumps start out turned differently
            };
            Place(bits[i]);
        }
    }

    protected override void OnFrame()
    {
        float dt = Fx.Dt;
        if (dt <= 0) return;
        bool any = false;
        foreach (ref var b in bits.AsSpan())
        {
            if (b.Life <= 0) continue;
            any = true;
            b.Life -= dt;
            if (b.Grounded) Roll(ref b, dt);
            else Fly(ref b, dt);
            if (b.Grounded && Water.Deep(b.Pos.X)) b.Life = 0;
            b.Rolled += Math.Abs(b.Vel.X) * dt;
            (b.Sr.Color, b.Sr.Enabled) = (Color.White.WithAlpha(Ease.Smooth(b.Life / Math.Max(FADE, 0.01f))), b.Life > 0);
            Place(b);
        }
        if (!any) Object.Discard();
    }

    /// <summary>Height at which a stone lies at x. A beach slopes down to the water.</summary>
    float FloorAt(float x) => above + Water.Floor(x);

    void Roll(ref Bit b, float dt)
    {
        b.Vel.X = Maths.Toward(b.Vel.X, 0, (b.Lump ? ROLL_DRAG : SLIDE_DRAG) * dt);
        b.Pos.X += b.Vel.X * dt;
        b.Pos.Y = FloorAt(b.Pos.X);
        bool hops = b.Lump && Math.Abs(b.Vel.X) > HOP_SPEED && SharedRandom.Chance(HOPS * dt);
        if (hops) (b.Grounded, b.Vel.Y) = (false, Vary(12, 26));
    }

    void Fly(ref Bit b, float dt)
    {
        b.Air += dt;
        b.Vel.Y -= GRAVITY * dt;
        b.Pos += b.Vel * dt;
        float floor = FloorAt(b.Pos.X);
        if (b.Vel.Y >= 0 || b.Pos.Y > floor) return;
        b.Pos.Y = floor;
        b.Vel *= new Vector2(LAND_KEEP, -BOUNCE) * (b.Lump ? 1 : 0.5f);
        if (b.Vel.Y < REST_SPEED) (b.Grounded, b.Vel.Y) = (true, 0);
    }

    static void Place(in Bit b)
    {
        if (b.Lump)
        {
            int turn = Maths.FloorInt(b.Rolled / (b.W * Maths.PI / ROLL_FRAMES));
            b.Sr.Sprite = b.Frames[Maths.Repeat(b.Vel.X < 0 ? -turn : turn, ROLL_FRAMES)];
        }
        else if (!b.Grounded) b.Sr.Sprite = b.Frames[Maths.FloorInt(b.Air * TUMBLE_FPS) % b.Frames.Length];
        b.Sr.Object.Position = Maths.Round(b.Pos.X - b.W / 2, b.Pos.Y);
    }
}
