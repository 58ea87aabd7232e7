using static Tarnwel.OozeBodyData;

namespace Tarnwel;

// How the ooze moves: it squeezes up through the gap bent over, rears, settles, wobbles, flinches and chews. Its body is made of
// lumps; each is placed anew in every frame, and the shader melts them into one.
public sealed partial class SaltOozeOut
{
    /// <summary>Pixels below its place at which the ooze starts to rise.</summary>
    const float RISE = 150;

    /// <summary>Radians by which the top leans while the ooze is bent over.</summary>
    const float BEND_TURN = 0.75f;

    /// <summary>Share by which the ooze is shorter while it is bent over.</summary>
    const float BEND_SHORT = 0.18f;

    /// <summary>How many times as wide as the gap a lump may be before it is squeezed.</summary>
    const float GAP_GIVE = 1.25f;

    /// <summary>Seconds of a flinch.</summary>
    const float FLINCH_TIME = 1.2f;

    /// <summary>Pixels around a wound that flinch.</summary>
    const float FLINCH_REACH = 40;

    /// <summary>Pixels by which the body is pulled toward a wound.</summary>
    const float FLINCH_PULL = 4;

    /// <summary>Seconds of a chew.</summary>
    const float CHEW_TIME = 0.8f;

    /// <summary>The ooze's age in seconds at its first chew.</summary>
    const float CHEW_FIRST = 1.6f;

    /// <summary>Seconds from the start of one chew to the next, in turn.</summary>
    static readonly float[] CHEWS = [2.0f, 2.6f, 1.8f, 2.7f, 2.2f, 2.4f, 1.9f, 2.6f];

    /// <summary>The lumps as they are now: middle in the world, and radii.</summary>
    readonly Vector4[] lumps = new Vector4[BODY.Length];

    /// <summary>Place of each lump in the den without wobbling, flinching and trembling.</summary>
    readonly Vector2[] lumpRest = new Vector2[BODY.Length];

    /// <summary>Pixels by which wobbling, flinching and trembling move each lump.</summary>
    readonly Vector2[] lumpMove = new Vector2[BODY.Length];

    /// <summary>Share by which each lump is wider than at rest.</summary>
    readonly float[] lumpGrow = new float[BODY.Length];

    /// <summary>The newest wounds, around which the body flinches: place in the den (X, Y), and world time (Z).</summary>
    readonly Vector3[] flinch = new Vector3[6];

    /// <summary>Number of all wounds so far. The next one takes the oldest one's place in "flinch".</summary>
    int flinchN;

    /// <summary>How far the ooze has risen, from 0 to 1.</summary>
    float rise;

    /// <summary>How far it is bent over: 1 at first, 0 when it stands upright.</summary>
    float bend;

    /// <summary>How far it has come free of the gap, from 0 to 1.</summary>
    float free;

    /// <summary>The ooze's age in seconds when its present or next chew starts, and when the last one heard did.</summary>
    float nextChew = CHEW_FIRST, chewHeard = -1;

    /// <summary>The entry of <see cref="CHEWS"/> that comes next.</summary>
    int chewIdx;

    /// <summary>Returns the place in the den of a point of the body, as it is risen and bent now.</summary>
    /// <param name="l">The point's place on the standing ooze, from BASE.</param>
    Vector2 Pose(Vector2 l)
    {
        // The higher a point lies, the more it is turned.
        var turn = Maths.Direction(Math.Max(l.Y, 0) * BEND_TURN * bend / HMAX);
        float high = (1 - BEND_SHORT * bend) * l.Y;
        var turned = new Vector2(l.X * turn.X - high * turn.Y, l.X * turn.Y + high * turn.X - RISE * (1 - rise));
        return BASE + turned;
    }

    /// <summary>Moves a place in the den toward the gap's middle, to this share of its distance.</summary>
    static Vector2 Squeezed(Vector2 p, float share) => new(GAP_X + (p.X - GAP_X) * share, p.Y);

    /// <summary>Returns the place of a point on the skin, which the gap squeezes less than the lumps.</summary>
    Vector2 OnSkin(Vector2 l) => Squeezed(Pose(l), Maths.Lerp(0.6f, 1, free));

    /// <summary>Places all lumps and plates.</summary>
    /// <param name="now">World time.</param>
    /// <param name="sinceDeath">Seconds since the ooze's death; below 0 while it lives.</param>
    void PoseBody(float now, float sinceDeath)
    {
        rise = Ease.Smooth(age / RISE_TIME);
        bend = 1 - Ease.OutBack((age - BEND_FROM) / BEND_TIME, swing: 1);
        free = Ease.Smooth((rise - 0.75f) * 4);

        // Once it stands, the ooze sways up and down for a while; before the statue bursts, it trembles by some pixels.
        float stood = age - STANDS, settle = stood > 0 ? Maths.Exp(-2 * stood) * Maths.Sin(9 * stood) : 0;
        float tremble = TREMBLE * Maths.Sin(60 * sinceDeath) * Ease.Smooth((sinceDeath - DIE_CRACK) / (DIE_BOOM - DIE_CRACK));
        for (int i = 0; i < BODY.Length; i++) PoseLump(i, now, settle, tremble);
        for (int i = 0; i < CELLS; i++)
        {
            seedAt[i] = OnSkin(OozeCrustKit.SEEDS[i]);
            crust[i] = new(W(seedAt[i]), Level(i), 0);
        }
    }

    /// <param name="settle">How far the ooze sways after it has stood up: 1 is flat and wide, −1 tall and narrow.</param>
    /// <param name="tremble">Pixels by which the statue trembles.</param>
    void PoseLump(int i, float now, float settle, float tremble)
    {
        var lump = BODY[i];
        float halfWidth = lump.Z, halfHeight = lump.W;
        var rest = Pose(new(lump.X, lump.Y));
        var at = Flinched(now, rest + Wobble(i));

        // In the gap a lump is narrower and taller. Breathing in for the fog makes it larger.
        float squeeze = Maths.Lerp(Math.Min(GapHalf(at.Y) * GAP_GIVE / halfWidth, 1), 1, free), swell = FogSwell(now);
        float wide = (1 + 0.03f * Maths.Sin(2.2f * clock + i)) * (1 + 0.08f * rage * Maths.Sin(9 * clock + i));
        wide *= 1 + 0.12f * swell;
        float tall = (1 + 0.2f * (1 - squeeze)) * (1 - 0.05f * settle) * (1 + 0.1f * swell);

        at = Squeezed(at + new Vector2(tremble, 0), squeeze);
        lumps[i] = new(W(at), halfWidth * squeeze * (1 + 0.06f * settle) * wide, halfHeight * tall);
        lumpRest[i] = Squeezed(rest, squeeze);
        (lumpMove[i], lumpGrow[i]) = (at - lumpRest[i], wide - 1);
    }

    /// <summary>Returns the pixels by which a lump wobbles: slowly at all times, and fast while the ooze rages.</summary>
    Vector2 Wobble(int i)
    {
        float aside = 0.8f * Maths.Sin(1.3f * i + 1.6f * clock) + 2.5f * rage * Maths.Sin(2.1f * i + 13 * clock);
        float up = 0.8f * Maths.Cos(1.3f * clock + i) + 2 * rage * Maths.Cos(11 * clock + i);
        return new(aside, up);
    }

    /// <summary>Lets the body flinch around a wound.</summary>
    /// <param name="wound">Its place in the den.</param>
    void Flinch(Vector2 wound, float now) => flinch[flinchN++ % flinch.Length] = new(wound, now);

    /// <summary>
    /// Returns where a place in the den is carried by the flinching: toward each fresh wound, and back and forth.
    /// </summary>
    Vector2 Flinched(float now, Vector2 at)
    {
        foreach (var wound in flinch.AsSpan(0, Math.Min(flinchN, flinch.Length)))
        {
            var way = new Vector2(wound.X, wound.Y) - at;
            float since = now - wound.Z, far = way.Length();
            if (since > FLINCH_TIME || far <= 0.1f) continue;
            float near = Math.Max(0, 1 - far / FLINCH_REACH);
            at += way / far * FLINCH_PULL * Maths.Cos(14 * since) * Maths.Exp(-5 * since) * near;
        }
        return at;
    }

    /// <summary>
    /// Goes on with the chewing and its sound, and returns how far the jaws are closed, 0 to 1. Called once a frame.
    /// </summary>
    float Chew()
    {
        float share = (age - nextChew) / CHEW_TIME;
        if (share >= 1)
        {
            nextChew += CHEWS[chewIdx];
            chewIdx = (chewIdx + 1) % CHEWS.Length;
        }
        if (share is < 0 or >= 1) return 0;
        if (chewHeard != nextChew && !Killed) Sfx.At("salt_ooze_chew", Voice);
        chewHeard = nextChew;
        float closed = Maths.Sin(Maths.PI * share);
        return closed * closed;
    }

    /// <summary>Whether a point of the world lies within the ooze's rippling skin.</summary>
    bool SolidAt(Vector2 p)
    {
        float ripple = 1 + 0.04f * Maths.Sin(0.23f * p.X + 0.11f * p.Y + 1.1f * clock);
        ripple += 0.03f * Maths.Sin(0.09f * p.X - 0.21f * p.Y - 0.8f * clock);
        return Field(lumps, p) > EDGE * ripple;
    }
}
