namespace Tarnwel;

/// <summary>A grazer that stands its ground in front of a player, with its sting raised.</summary>
public sealed class Stinger : Grazer
{
    /// <summary>Seconds in which the sting goes up, or down again.</summary>
    const float RAISE_TIME = 0.7f;

    /// <summary>Pixels that a player must be beyond the alarming distance before the animal calms down.</summary>
    const float CALM_SLACK = 16;

    Strip sting;
    bool alert;

    /// <summary>How far the sting is raised, from 0 to 1.</summary>
    float raise;

    protected override void Dress() => sting = ActSheet("sting");

    protected override void Listen(float dt, World w)
    {
        if (SpookAtCreature(w) || !Calm)
        {
            alert = false;
            return;
        }
        float gap = PlayerGap(w, out int toward), near = Math.Max(0, Cfg.stingerNear);
        if (gap < near) (alert, facing) = (true, toward);
        else if (gap > near + CALM_SLACK) alert = false;
    }

    protected override void Think(float dt, World w)
    {
        raise = Maths.Toward(raise, alert ? 1 : 0, dt / RAISE_TIME);
        if (alert || raise > 0) Stand(dt);
        else base.Think(dt, w);
    }

    protected override bool Pose(out Strip act, out float share)
    {
        // An energy dome may drive the animal out while its sting is up.
        if (vx != 0) raise = 0;
        (act, share) = (sting, raise);
        return raise > 0;
    }
}
