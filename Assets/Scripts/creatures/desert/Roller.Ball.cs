namespace Tarnwel;

// The ball of sand: how it grows, shields the beetle and breaks. Its radius grows from R0, that of a new pellet, to R;
// a pellet that was hit is smaller.
public sealed partial class Roller
{
    /// <summary>Hit points of a pellet, as which each ball begins.</summary>
    const float PELLET_HP = 1;

    /// <summary>Rate per second at which a hit's flash, ballFlash, fades.</summary>
    const float BALL_FLASH_FADE = 4;

    static readonly Color SAND = new Color32(188, 164, 128), SAND_DARK = new Color32(112, 92, 70);

    /// <summary>Hit points of the ball; 0 without one.</summary>
    float ballHp;

    /// <summary>Radians by which the ball has turned, and how warm it looks from a hit, from 1 down to 0.</summary>
    float ballAng, ballFlash;

    public bool HasBall => ballHp > 0;

    /// <summary>Radius of the ball in whole pixels, as it is drawn; 1 without a ball.</summary>
    public int BallR => Math.Clamp((int)MathF.Round(BallRadius(ballHp)), 1, R);

    /// <summary>Hit points of a full ball.</summary>
    static float BallMax => Math.Max(PELLET_HP, BeastParts.Roller.ShieldHp);

    public override bool Shielded => HasBall;
    public override float AimHeight => HasBall ? Math.Max(8, BallR) : 10;
    public override Vector2 AimPoint => HasBall ? new(BallX(BallR), Pos.Y + BallR) : base.AimPoint;
    public override Vector2 Ahead(float t) => base.Ahead(t) + new Vector2(HasBall ? (BallR + BALL_GAP) * face : 0, 0);
    public override float BodyGap(float x) => Math.Min(base.BodyGap(x), Math.Abs(x - AimPoint.X));
    protected override float Front => HasBall ? 2 * BallR + BALL_GAP : 12;

    /// <summary>Pixels from x to the creature, or to what it pushes in front of it.</summary>
    public override float DistanceTo(float x) =>
        HasBall && (x - X) * face > 0 ? Math.Max(0, (x - X) * face - Front) : Math.Abs(x - X);

    static float BallRadius(float hp)
    {
        if (hp < PELLET_HP) return R0 * Math.Max(0, hp);
        return R0 + (R - R0) * (BallMax <= PELLET_HP ? 1 : Maths.Clamp01((hp - PELLET_HP) / (BallMax - PELLET_HP)));
    }

    /// <summary>Returns world x of the middle of a ball of this radius.</summary>
    float BallX(float r) => X + (r + BALL_GAP) * face;

    /// <summary>Turns the ball and lets it pick up sand over a stretch in pixels.</summary>
    void Gather(float moved)
    {
        ballAng += moved / Math.Max(1, BallRadius(ballHp));
        ballHp = Math.Min(BallMax, ballHp + moved * (BallMax - PELLET_HP) / Math.Max(1, Cfg.rollerGrow));
    }

    /// <summary>Hurts the ball if there is one. It takes all of a hit, also of one that breaks it.</summary>
    public override void Hit(float dmg)
    {
        if (!HasBall)
        {
            base.Hit(dmg);
            return;
        }
        float r = BallRadius(ballHp), at = BallX(r);
        ballFlash = 1;
        ballHp -= dmg;
        if (ballHp <= 0) Break(at, r);
        else
        {
            Sfx.At("roller_chip", at);
            if (TrySplinters()) Burst(at + 0.6f * r * face, n: (int)MathF.Round(dmg) + 4, spread: 40, up: 50, r);
        }
    }

    void BreakBall() => Break(BallX(BallRadius(ballHp)), BallRadius(ballHp));

    void Break(float at, float r)
    {
        ballHp = 0;
        Sfx.At("roller_break", at);
        Burst(at, n: 18, spread: 60, up: 80, r);
        if (act is Act.Roll or Act.Ram) Begin(Act.Tumble);
    }

    public override void Perish()
    {
        // A beetle can be slain ball and all, as under a colossus. Any ball then leaves no more sand than a new pellet.
        if (HasBall)
        {
            ballHp = 0;
            Burst(BallX(BallRadius(PELLET_HP)), n: 12, spread: 50, up: 70, R0);
        }
        base.Perish();
    }

    /// <summary>Throws n grains off a ball of radius r; spread and up are their greatest speeds in pixels per second.</summary>
    void Burst(float x, int n, float spread, float up, float r)
    {
        for (int i = 0; i < n; i++)
        {
            var at = new Vector2(x + 0.5f * Dice.Range(-r, r), Dice.Range(0.5f, Math.Max(1, 1.5f * r)));
            var vel = new Vector2(Dice.Range(-spread, spread), Dice.Range(0.4f * up, up));
            float life = Dice.Range(0.3f, 0.8f);
            Motes.Emit(at, vel, life, Dice.value < 0.5f ? SAND : SAND_DARK, size: 1, accel: new(0, -180), order: Band + 5);
        }
    }
}
