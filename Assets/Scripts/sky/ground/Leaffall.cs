namespace Tarnwel;

/// <summary>One falling leaf: a few pixels that flutter down, slide a little, lie for a while and fade.</summary>
public sealed partial class Leaffall : Component
{
    /// <summary>The dome inside of which the leaf stays; a radius of 0 means none.</summary>
    /// <param name="ArchY">Height from which on the glass bends inward.</param>
    public record struct Glass(float X, float ArchY, float R);

    /// <summary>Seconds after which a leaf vanishes, wherever it is.</summary>
    const float MAX_LIFE = 40;

    /// <summary>Rate per second at which a push fades in the air, and at which a leaf on the ground stops sliding.</summary>
    const float PUSH_DRAG = 1.1f, SLIDE_DRAG = 8;

    /// <summary>at: the leaf's place in the world. push: pixels per second that a push still adds to its own movement.</summary>
    Vector2 at, push;

    /// <summary>Height at which the leaf lands.</summary>
    float ground;

    /// <summary>Pixels per second to the side and down.</summary>
    float drift, fall;

    /// <summary>The leaf's sway: pixels to each side, radians per second, and where it begins.</summary>
    float amp, omega, phase;

    /// <summary>The leaf's turning: radians per second, and the angle at which it begins.</summary>
    float spin, turn;
    int order;
    Glass glass;

    /// <summary>Seconds since the leaf began to fall.</summary>
    float age;

    /// <summary>Pixels per second at which the leaf slides over the ground.</summary>
    float slide;

    /// <summary>Seconds that the leaf has lain, and seconds after which it is gone.</summary>
    float lie, lieFor;

    /// <summary>faceUp: whether a leaf that lies shows its lighter face.</summary>
    bool landed, faceUp;

    /// <param name="wither">How dry the leaf is, 0 to 1.</param>
    public void Init(Vector2 from, float groundY, float wither, int order, Glass glass = default, Vector2 push = default)
    {
        (at, ground, this.order, this.glass, this.push) = (from, groundY, order, glass, push);
        // The drier leaves are, the more of them are large.
        float dry = Maths.Clamp01(wither), big = Maths.Clamp01((dry - 0.3f) / 0.55f);
        Colour(Maths.Clamp01(dry + SharedRandom.Range(-0.2f, 0.35f)));
        shade = SharedRandom.Range(1, 4);
        rows = SharedRandom.Value < big ? 2 : 1;
        if (rows == 2) len = SharedRandom.Value < 0.7f * big ? 4 : 3;
        else len = SharedRandom.Value < 0.5f ? 2 : 3;

        // Large leaves sway wide and sink slowly.
        bool slow = rows == 2;
        fall = (slow ? 0.6f : 1) * SharedRandom.Range(22f, 32f);
        amp = (slow ? 1.6f : 1) * SharedRandom.Range(2.5f, 5.5f);
        omega = (slow ? 0.75f : 1) * SharedRandom.Range(1.6f, 3f);
        phase = SharedRandom.Range(0f, 2 * Maths.PI);
        spin = (slow ? 0.55f : 1) * SharedRandom.Range(0.6f, 1.6f) * Maths.PI;
        turn = SharedRandom.Range(0f, 2 * Maths.PI);
        drift = SharedRandom.Range(-5f, 5f);
        lieFor = (2.5f + 5 * dry) * SharedRandom.Range(0.75f, 1.3f);
    }

    /// <summary>Makes this a dry crumb of a single pixel instead of a leaf.</summary>
    public void InitCrumb(Vector2 from, float groundY, int order, Glass glass, Vector2 push)
    {
        Init(from, groundY, wither: 1, order, glass, push);
        (len, rows, tones, tint) = (1, 1, DRY, BROWN);
        shade = SharedRandom.Range(1, 3);
        fall = SharedRandom.Range(34f, 48f);
        amp = SharedRandom.Range(0.5f, 1.5f);
        lieFor = SharedRandom.Range(1f, 2.5f);
    }

    protected override void OnFrame()
    {
        float dt = Fx.Dt;
        age += dt;
        if (age >= MAX_LIFE || landed && lie >= lieFor)
        {
            Object.Discard();
            return;
        }
        if (landed)
        {
            lie += dt;
            slide *= Maths.Exp(-SLIDE_DRAG * dt);
            at.X += dt * slide;
        }
        else Fly(dt);
        KeepIn();
        if (Painter.I is not { } p) return;
        if (landed) DrawLying(p);
        else DrawFlying(p);
    }

    void Fly(float dt)
    {
        float c = Maths.Cos(phase + omega * age);
        push *= Maths.Exp(-PUSH_DRAG * dt);
        // The leaf falls fastest in the middle of its sway, and slowest at both ends.
        float vx = push.X + drift + amp * omega * c, vy = push.Y - fall * Ease.Approach(3 * age) * (0.35f + 0.65f * c * c);
        at += new Vector2(vx, vy) * dt;
        if (at.Y > ground) return;
        at.Y = ground;
        landed = true;
        slide = 0.4f * vx;
        faceUp = Maths.Cos(turn + spin * age) >= 0;
    }

    /// <summary>Keeps the leaf inside the dome: it slips down the glass.</summary>
    void KeepIn()
    {
        if (glass.R <= 0) return;
        float dx = at.X - glass.X, dy = Math.Max(at.Y - glass.ArchY, 0), off = MathF.Sqrt(dx * dx + dy * dy);
        if (off <= glass.R) return;
        at.X = glass.X + dx * glass.R / off;
        if (dy > 0) at.Y = glass.ArchY + dy * glass.R / off;
        (drift, slide, amp) = (0, 0, Math.Min(amp, 1.5f));
        push = new(0, Math.Min(push.Y, 0));
    }
}
