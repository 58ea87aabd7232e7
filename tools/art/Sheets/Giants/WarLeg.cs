using static Tarnwel.Art.Form;
using static Tarnwel.Art.WarPart;

namespace Tarnwel.Art;

/// <summary>
/// A foot. Ankle: where the ankle would be with the heel down. Heel, Tilt: radians by which the heel and the toes are raised.
/// </summary>
readonly record struct WarFoot(Vector2 Ankle, float Heel = 0, float Tilt = 0)
{
    /// <summary>
    /// The foot on its way to another place, in an arc of this height. t goes from 0 to 1; outside of that the foot rests.
    /// </summary>
    public WarFoot StepTo(WarFoot goal, float t, float lift)
    {
        if (t <= 0 || t >= 1) return t <= 0 ? this : goal;
        // At least a pixel above the ground, so that WarLeg.Planted knows the foot to be on its way.
        float k = Noise.Ease(t), arc = 1 + lift * MathF.Sin(t * MathF.PI);
        return new(Vector2.Lerp(Ankle, goal.Ankle, k) + V(0, arc), float.Lerp(Heel, goal.Heel, k),
            float.Lerp(Tilt, goal.Tilt, k));
    }

    public WarFoot Moved(float x) => this with { Ankle = Ankle + V(x, 0) };
}

/// <summary>A posed leg: its joints, and the radians by which each bone has turned from its rest.</summary>
readonly record struct LegJoints(Vector2 Hip, Vector2 Knee, Vector2 Ankle, Vector2 Ball, float Thigh, float Shin, float Heel,
    float Toe);

/// <summary>A limb of two bones, given by its joints at rest. Its knee points forward, or backward if Bends is −1.</summary>
/// <param name="ToBall">From the ankle to the ball of the foot.</param>
sealed record WarLeg(Vector2 Hip, Vector2 Knee, Vector2 Ankle, Vector2 ToBall, int Bends = 1)
{
    /// <summary>Pixels that a machine covers in one frame of its walk.</summary>
    public const int PixelsPerFrame = 2;

    /// <summary>Whether the foot is on the ground.</summary>
    public bool Planted(WarFoot foot) => foot.Ankle.Y <= Ankle.Y;

    /// <summary>
    /// Returns where the ankle of a level foot is in a walk, seen from the walking machine, and how far its swing has come: 0
    /// while it is down. It lands in frame 0.
    /// </summary>
    /// <param name="cycle">Frames of the whole walk cycle.</param>
    /// <param name="planted">Last frame of it in which the foot is down.</param>
    /// <param name="lands">X at which the foot comes down.</param>
    /// <param name="lift">Pixels that the foot rises on its way.</param>
    public (Vector2 Ankle, float Swing) Tread(int frame, int cycle, int planted, float lands, float lift)
    {
        int f = (frame % cycle + cycle) % cycle;
        if (f <= planted) return (V(lands - PixelsPerFrame * f, Ankle.Y), 0);
        float t = (f - planted) / (float)(cycle - planted), over = PixelsPerFrame * cycle * Noise.Ease(t);
        return (V(lands - PixelsPerFrame * f + over, Ankle.Y + 1 + lift * MathF.Pow(MathF.Sin(t * MathF.PI), .8f)), t);
    }

    /// <summary>Poses the leg between its hip and its foot.</summary>
    public LegJoints Reach(Vector2 hip, WarFoot foot)
    {
        float heel = foot.Tilt - foot.Heel;
        Vector2 ball = foot.Ankle + Rotate(ToBall, foot.Tilt), ankle = ball - Rotate(ToBall, heel);
        float upper = (Knee - Hip).Length(), lower = (Ankle - Knee).Length(), far = (ankle - hip).Length();
        float bend = MathF.Acos(Math.Clamp((upper * upper + far * far - lower * lower) / (2 * upper * far), -1, 1));
        var knee = hip + Rotate((ankle - hip) / far * upper, bend * Bends);
        return new(hip, knee, ankle, ball, AngleBetween(Knee - Hip, knee - hip), AngleBetween(Ankle - Knee, ankle - knee), heel, foot.Tilt);
    }

    /// <summary>The angle from one direction to another in radians, positive counterclockwise.</summary>
    public static float AngleBetween(Vector2 from, Vector2 to) => MathF.Atan2(from.X * to.Y - from.Y * to.X, Vector2.Dot(from, to));
}
