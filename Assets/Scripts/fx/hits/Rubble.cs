namespace Tarnwel;

/// <summary>Pieces of a picture that fly off and come to rest, or one whole strip of it that drops and breaks.</summary>
public sealed partial class Rubble : Component
{
    // BOUNCE and FRICTION are the shares of its speed, upward and sideways, that a piece keeps when it bounces, so a high FRICTION
    // lets it slide far. SLAB_GRAVITY is a factor on GRAVITY.
    [Knob("Сколько живёт", 0.2f, 5,   0.05f, "с")]       public static float LIFE = 1.1f;
    [Knob("Тяжесть",       0,    600, 5,     "пикс/с²")] public static float GRAVITY = 210;
    [Knob("Отскок",        0,    1,   0.01f)]            public static float BOUNCE = 0.36f;
    [Knob("Трение",        0,    1,   0.01f)]            public static float FRICTION = 0.55f;
    [Knob("Тяжесть плиты", 0.2f, 5,   0.05f)]            public static float SLAB_GRAVITY = 1.5f;

    /// <summary>Speed of a bounce, in pixels per second, below which a piece stays down.</summary>
    const float REST_SPEED = 12;

    /// <summary>How far from the middle of the picture's foot pieces start, as a share of how far they were in it.</summary>
    const float CLOSER = 0.8f;

    struct Piece
    {
        public SpriteRenderer Sr;
        public Vector2 Pos, Vel;

        /// <summary>Seconds that are left. A slab's don't run: it ends when it lands.</summary>
        public float Life;

        /// <summary>Pixels above the ground, or above a strait's water, at which the piece lands.</summary>
        public float Above;

        /// <summary>Height at which the piece would land here.</summary>
        public readonly float Floor => Above + Water.Floor(Pos.X);
    }

    Piece[] pieces;

    /// <summary>The picture that drops in one piece; null for a burst of small pieces.</summary>
    Sprite slab;
    int order;

    /// <summary>Throws small pieces of a picture.</summary>
    /// <param name="side">Direction in which most pieces fly, −1 to 1.</param>
    /// <param name="spread">Pixels per second: the random speed to either side; 0.8 × side × spread is added to it.</param>
    /// <param name="up">Greatest speed upwards.</param>
    /// <param name="floor">Height at which they land; NaN for that of the burst.</param>
    public static void Burst(Sprite src, Vector2 at, int order, int count, float side = 0, float spread = 26, float up = 90,
        float floor = float.NaN, bool sound = false)
    {
        if (!src.Lives() || !World.I.Lives()) return;
        var rubble = new SceneObject("Rubble", World.I.Stage).Add<Rubble>();
        rubble.order = order;
        rubble.pieces = new Piece[Math.Max(count, 0)];
        if (float.IsNaN(floor)) floor = at.Y;
        foreach (ref var piece in rubble.pieces.AsSpan())
        {
            var cut = rubble.Cut(src, out var offset);
            piece = rubble.Make(cut, at + offset, floor + Vary(0.5f, 2.5f), LIFE * Vary(0.7f, 1.2f));
            piece.Vel = new(0.8f * side * spread + Vary(-spread, spread), Vary(0.35f, 1) * up);
        }
        if (sound) Sfx.At("debris", at.X);
    }

    /// <summary>Drops the picture in one piece.</summary>
    /// <param name="owned">True if the picture is destroyed with the slab.</param>
    public static void Slab(Sprite strip, Vector2 at, int order, bool flip, float floor = 0, bool owned = false)
    {
        if (!strip.Lives() || !World.I.Lives()) return;
        var rubble = new SceneObject("Slab", World.I.Stage).Add<Rubble>();
        (rubble.slab, rubble.order) = (strip, order);
        rubble.pieces = [rubble.Make(strip, at, floor, life: 1)];
        rubble.pieces[0].Sr.FlipX = flip;
        if (owned) OwnedAssets.Hold(rubble.Object, strip);
    }

    /// <summary>Cuts a small random part out of the picture. offset: where it begins to fly, from the picture's foot.</summary>
    Sprite Cut(Sprite src, out Vector2 offset)
    {
        var all = src.Rect;
        float w = Math.Min(SharedRandom.Range(2, 6), (int)all.W), h = Math.Min(SharedRandom.Range(2, 6), (int)all.H);
        float x = MathF.Floor(Vary(all.X, all.X + all.W - w)), y = MathF.Floor(Vary(all.Y, all.Y + all.H - h));
        offset = new Vector2(x - all.X - all.W / 2, y - all.Y) * CLOSER + new Vector2(0, 3);
        var cut = new Sprite(src, new(x, y, w, h), new(0.5f), src.PixelsPerUnit);
        OwnedAssets.Hold(Object, cut);
        return cut;
    }

    Piece Make(Sprite sprite, Vector2 at, float floor, float life)
    {
        var sr = new SceneObject("piece", Object) { Position = at }.Add<SpriteRenderer>();
        (sr.Sprite, sr.Material, sr.Order) = (sprite, World.LitMaterial, order);
        return new() { Sr = sr, Pos = at, Above = floor - Water.Floor(at.X), Life = life };
    }

    protected override void OnFrame()
    {
        float dt = Fx.Dt;
        bool moving = false;
        foreach (ref var piece in pieces.AsSpan())
        {
            if (piece.Life <= 0) continue;
            if (slab.Lives()) Drop(ref piece, dt);
            else Fly(ref piece, dt);
            if (piece.Life <= 0) piece.Sr.Enabled = false;
            else moving = true;
        }
        if (!moving) Object.Discard();
    }

    void Drop(ref Piece piece, float dt)
    {
        piece.Vel.Y -= dt * GRAVITY * SLAB_GRAVITY;
        piece.Pos += piece.Vel * dt;
        piece.Sr.Object.Position = piece.Pos;
        if (piece.Pos.Y > piece.Floor) return;

        piece.Life = 0;
        var at = piece.Pos with { Y = piece.Floor };
        Burst(slab, at, order, count: 6, side: 0, spread: 20, up: 45);
        World.I.DragDust(at, dir: 1, strength: 0.35f);
        World.I.DragDust(at, dir: -1, strength: 0.35f);
    }

    static void Fly(ref Piece piece, float dt)
    {
        piece.Life -= dt;
        piece.Vel.Y -= dt * GRAVITY;
        piece.Pos += piece.Vel * dt;
        if (piece.Vel.Y < 0 && piece.Pos.Y < piece.Floor)
        {
            piece.Pos.Y = piece.Floor;
            piece.Vel = new(piece.Vel.X * FRICTION, piece.Vel.Y * -BOUNCE);
            if (piece.Vel.Y < REST_SPEED) piece.Vel = new(piece.Vel.X / 2, 0);
        }
        piece.Sr.Object.Position = piece.Pos;
        piece.Sr.Color = Color.White.WithAlpha(Maths.Clamp01(2.5f * piece.Life));
    }
}
