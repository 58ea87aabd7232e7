namespace Tarnwel;

/// <summary>A slow wader, too tall for its grotto: it crouches in the mouth.</summary>
public sealed class Stilt : Grazer
{
    /// <summary>Daylight, 0 to 1, from which the animal stands upright.</summary>
    const float UPRIGHT = 0.98f;

    Strip crouch;

    protected override float Pace => PaceTimes(Cfg.stiltPace);
    protected override void Dress() => crouch = ActSheet("crouch");

    /// <summary>Returns true for a pose that replaces the usual sheets; "share" says how far into it, 0 to 1.</summary>
    protected override bool Pose(out Strip act, out float share)
    {
        float light = MouthLight;
        (act, share) = (crouch, 1 - light);
        return light is >= 0 and < UPRIGHT;
    }
}
