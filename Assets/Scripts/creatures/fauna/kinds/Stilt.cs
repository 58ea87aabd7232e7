namespace Tarnwel;

/// <summary>A slow animal on long legs, too tall for its grotto: it crouches in the mouth.</summary>
public sealed class Stilt : Grazer
{
    /// <summary>
    /// Value of MouthLight from which the animal stands upright: 0 is the inner end of a grotto's mouth, 1 the mouth's middle.
    /// </summary>
    const float UPRIGHT = 0.98f;

    Strip crouch;

    protected override float Pace => PaceTimes(Cfg.stiltPace);
    protected override void Dress() => crouch = ActSheet("crouch");

    protected override bool Pose(out Strip act, out float share)
    {
        float light = MouthLight;
        (act, share) = (crouch, 1 - light);
        // Outside the mouth the light is −1.
        return light is >= 0 and < UPRIGHT;
    }
}
