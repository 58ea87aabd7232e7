namespace Tarnwel;

/// <summary>A loose chunk of iron ore that tumbles, comes to rest, and waits for the drone.</summary>
public sealed partial class OreShard : Entity, IHaul
{
    /// <summary>Pixels per second squared by which a chunk falls.</summary>
    const float GRAVITY = 260;

    /// <summary>Shares of its speed that a chunk keeps: upwards when it hits the ground, and sideways in each step on it.</summary>
    const float BOUNCE = 0.42f, FRICTION = 0.6f;

    /// <summary>Pixels per second below which a chunk no longer bounces, and no longer rolls.</summary>
    const float SLOW_FALL = 26, SLOW_ROLL = 4;

    /// <summary>Times per second that the picture of a tumbling chunk is flipped over.</summary>
    const float TURNS = 9;

    /// <summary>Longest step in seconds. In longer ones a lying chunk gains enough speed to bounce for ever.</summary>
    const float LONGEST_STEP = 0.05f;
    static readonly Color SHINE = new(0.72f, 0.82f, 1);

    [Party] public static readonly List<OreShard> All = [];

    /// <summary>The heap that the chunk flew from; null for any other chunk.</summary>
    public IronPile From;

    Vector2 vel;

    /// <summary>Number of times that the picture has been flipped over, with a fraction.</summary>
    float spin;
    bool still;

    /// <param name="flipped">Whether the chunk is mirrored at first; null for one that becomes mirrored in its first frame.</param>
    public void Init(Vector2 at, Vector2 speed, bool? flipped = null)
    {
        Object.Position = new(at.X, Math.Max(at.Y, 0));
        vel = speed;
        TakeBand(BAND_FRONT, FRONT_SLOTS);
        MakeSprite(Tex.Frames("ore_chunk"), Band + L_MAIN);
        // While the chunk flies, its picture is mirrored whenever the whole part of spin is even.
        if (flipped is { } flip) (Spr.FlipX, spin) = (flip, flip ? 0 : 1);
        All.Add(this);
    }

    protected override void OnFrame()
    {
        for (float left = Time.Delta; left > 0 && !still; left -= LONGEST_STEP) Fly(Math.Min(left, LONGEST_STEP));
        float shine = 0.35f + 0.25f * Maths.Sin(2.1f * WorldTime.Now + 0.05f * X);
        P?.Glow(Pos + new Vector2(0, 8), 13, SHINE.WithAlpha(shine * 0.16f), Spr.Order - 1);
    }

    void Fly(float dt)
    {
        vel.Y -= GRAVITY * dt;
        var at = Pos + vel * dt;
        if (at.Y <= 0)
        {
            at.Y = 0;
            vel.X *= FRICTION;
            if (Math.Abs(vel.Y) >= SLOW_FALL)
            {
                vel.Y *= -BOUNCE;
                Puff(at.X, y: 1);
            }
            else
            {
                vel.Y = 0;
                if (Math.Abs(vel.X) < SLOW_ROLL)
                {
                    (still, vel, Spr.Order) = (true, default, BandBehind + L_MAIN);
                    Puff(at.X, y: 2);
                }
            }
        }
        if (World.I.Lives()) at.X = World.I.ClampToStage(at.X);
        Object.Position = at;
        spin += TURNS * dt;
        Spr.FlipX = (int)spin % 2 == 0;
    }

    static void Puff(float x, float y)
    {
        if (World.I.Lives()) World.I.GroundPuff(new(x, y));
    }

    protected override void OnGone() => All.Remove(this);

    public bool HaulReady => still && !Reserved;
    public bool Reserved { get; set; }
    public float HaulX => X;
    public Vector2 HaulAt() => Pos + new Vector2(0, Drone.ORE_TOP);
    public void Hauled() => Object.Discard();
}
