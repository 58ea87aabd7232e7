namespace Tarnwel;

// The leg that a blown-up walker on legs leaves standing: it buckles. It can also shudder, but at present nothing makes it.
public partial class HeroScrap
{
    /// <summary>Pixels by which the shuddering leg shakes, at the beginning and at the end.</summary>
    const float SHAKE_AMP0 = 0.4f, SHAKE_AMP1 = 2.2f;

    /// <summary>Times per second that it shakes, at the beginning and at the end.</summary>
    const float SHAKE_HZ0 = 7, SHAKE_HZ1 = 22;

    /// <summary>Seconds in which the leg buckles.</summary>
    const float BUCKLE_TIME = 0.35f;

    /// <summary>Share of its height by which the buckling leg is squashed for a moment, half-way through SQUASH_TIME.</summary>
    const float BUCKLE_SQUASH = 0.1f;

    /// <summary>Seconds from the beginning of the squash to its end.</summary>
    const float SQUASH_TIME = 0.56f;

    /// <summary>The picture of the buckled leg.</summary>
    SpriteRenderer brace;

    /// <summary>How far that picture has faded in, 0 to 1.</summary>
    float blend;

    /// <summary>
    /// shakeT, buckleT: seconds since the leg began to shudder and to buckle, −1 before; buckleT runs on once it has buckled.
    /// shakeFor: seconds for which it shudders. shakePhase: angle of its shaking in radians.
    /// </summary>
    float shakeT = -1, buckleT = -1, shakeFor, shakePhase;

    /// <summary>Leaves the near leg, which the code calls the chassis, standing at x.</summary>
    /// <param name="braced">Picture of the leg once it has buckled.</param>
    public void InitChassis(float x, Sprite pose, Sprite braced, int face)
    {
        X = x;
        Dress(pose, face);
        brace = Spr.Object.AddSprite("brace", Spr.Material, Band + L_MAIN + 1, braced);
        brace.FlipX = Spr.FlipX;
        brace.Color = Color.White.WithAlpha(0);
    }

    /// <summary>Makes the leg shake ever harder for some seconds. Nothing in the game calls this at present.</summary>
    public void Shudder(float time)
    {
        shakeT = 0;
        shakeFor = time;
    }

    public void Buckle()
    {
        buckleT = 0;
        cooling = true;
        World.I.GroundPuff(Pos + new Vector2(0, 3));
    }

    /// <summary>Moves the leg that is left standing: it shakes, buckles and sinks.</summary>
    /// <param name="sink">Pixels by which it has sunk into the ground.</param>
    void Stand(float dt, float sink)
    {
        float aside = 0, squash = 0;
        if (shakeT >= 0 && shakeT < shakeFor)
        {
            shakeT += dt;
            float s = Maths.Clamp01(shakeT / shakeFor);
            s *= s;
            shakePhase += 2 * Maths.PI * Maths.Lerp(SHAKE_HZ0, SHAKE_HZ1, s) * dt;
            aside = Maths.Lerp(SHAKE_AMP0, SHAKE_AMP1, s) * Maths.Sin(shakePhase);
        }
        if (buckleT >= 0)
        {
            buckleT += dt;
            blend = Ease.Smooth(buckleT / BUCKLE_TIME);
            squash = BUCKLE_SQUASH * Maths.Sin(Maths.PI * Maths.Clamp01(buckleT / SQUASH_TIME));
        }
        Spr.Object.LocalPosition = new(aside, -sink);
        Spr.Object.Scale = new(1 + 0.5f * squash, 1 - squash);
    }
}
