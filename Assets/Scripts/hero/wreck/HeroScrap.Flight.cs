namespace Tarnwel;

// How pieces of a blown-up walker fly off: up in an arc, turning, and down with a bounce and a short slide.
public partial class HeroScrap
{
    /// <summary>Seconds of the flight.</summary>
    const float FLY_TIME = 0.6f;

    /// <summary>Pixels by which the arc rises.</summary>
    const float FLY_LIFT = 26;

    /// <summary>Pixels by which the far leg flies backward.</summary>
    const float FLY_BACK = 30;

    /// <summary>Degrees by which the far leg turns.</summary>
    const float SPIN = 270;

    /// <summary>A piece's bounce: pixels at first, how quickly it dies down, and its pace in radians per second.</summary>
    const float BOUNCE_UP = 3, BOUNCE_DAMP = 7, BOUNCE_FREQ = 13;

    /// <summary>Pixels that a piece slides on, and how quickly that ends.</summary>
    const float SLIDE = 3, SLIDE_DAMP = 5;

    /// <summary>Degrees by which a piece rocks when it has come down.</summary>
    const float WOBBLE = 10;

    /// <summary>Places where the flight begins and ends.</summary>
    Vector2 from, to;

    /// <summary>Share of the flight that is done, from 0 to 1, and the seconds since it ended.</summary>
    float flyT, settleT;

    /// <summary>Angle in degrees at which the piece comes down.</summary>
    float spinEnd;

    /// <summary>Side to which the piece slides, −1 or 1.</summary>
    int travel = -1;

    /// <summary>Throws off the far leg, which the code calls an arm. It flies backward.</summary>
    public void InitArm(Vector2 at, Sprite sprite, int face)
    {
        // The leg comes down lying on its side, so its width is then its height.
        float half = sprite.Lives() ? sprite.Bounds.W / 2 : 0;
        Launch(at, sprite, face, -(FLY_BACK + SLIDE), way: -1, SPIN, half);
    }

    /// <param name="fly">Pixels that the piece flies and slides, forward above 0.</param>
    /// <param name="spin">Degrees by which the piece turns on its flight.</param>
    /// <param name="rest">Pixels above the ground, or above a strait's water, at which the piece's middle comes to lie.</param>
    public void InitPiece(Vector2 at, Sprite sprite, int face, float fly, float spin, float rest) =>
        Launch(at, sprite, face, fly, fly >= 0 ? 1 : -1, spin, rest);

    /// <param name="way">Side to which the piece flies, seen from the walker: 1 is forward, −1 backward.</param>
    void Launch(Vector2 at, Sprite sprite, int face, float fly, int way, float spin, float rest)
    {
        isArm = true; // true for every piece that flies
        Dress(sprite, face);
        travel = way * facing;
        spinEnd = spin * facing;
        from = at;
        float end = Maths.Round(at.X + fly * facing);
        to = new(end - SLIDE * travel, rest + Water.Floor(end));
        Place(at, degrees: 0, sink: 0);
    }

    void Place(Vector2 at, float degrees, float sink)
    {
        Object.Position = at - new Vector2(0, sink);
        Spr.Object.LocalAngle = degrees;
    }

    void Fly(float dt, float sink)
    {
        if (flyT >= 1)
        {
            Settle(dt, sink);
            return;
        }
        flyT = Math.Min(1, flyT + dt / FLY_TIME);
        float left = 1 - flyT, gone = 1 - left * left;
        float y = Maths.Lerp(from.Y, to.Y, flyT) + 4 * flyT * left * FLY_LIFT;
        Place(new(Maths.Lerp(from.X, to.X, gone), y), gone * spinEnd, sink);
        if (flyT < 1) return;
        cooling = true;
        World.I.MachinePuff(to + new Vector2(0, 1), big: false);
    }

    void Settle(float dt, float sink)
    {
        settleT += dt;
        float fade = Maths.Exp(-BOUNCE_DAMP * settleT), swing = Maths.Sin(BOUNCE_FREQ * settleT);
        float slid = Ease.Approach(SLIDE_DAMP * settleT) * SLIDE * travel;
        Place(new(to.X + slid, to.Y + BOUNCE_UP * fade * Math.Abs(swing)), spinEnd + swing * WOBBLE * fade * facing, sink);
    }
}
