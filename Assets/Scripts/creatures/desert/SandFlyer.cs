namespace Tarnwel;

/// <summary>
/// What the desert's two flyers share: they drift heavily through the air. Neither walls nor the tree's dome stop them,
/// but energy domes do.
/// </summary>
public abstract class SandFlyer : Enemy
{
    /// <summary>Pixels ahead for which a flyer steers when it has no place to go to.</summary>
    protected const float ONWARD = 200;

    /// <summary>Height in pixels at which the creature flies. Its picture (Y) may be higher or lower for a moment.</summary>
    protected float y;

    /// <summary>Speeds in pixels per second: along the ground and upward.</summary>
    protected float vx, vy;

    public override bool Flies => true;
    protected override bool OwnDomeAttack => true;
    protected override bool BitesTitan => false;
    protected override bool BrushesTree => false;
    protected override bool LeapsToStrike => false;
    protected override bool FacesRight => true;

    /// <summary>How fast its speed changes in flight, in pixels per second squared. It brakes harder for an attack.</summary>
    protected abstract float Accel { get; }

    protected void Drift(float wantVx, float wantVy, float accel, float dt)
    {
        vx = Maths.Toward(vx, wantVx, accel * dt);
        vy = Maths.Toward(vy, wantVy, accel * dt);
        MoveX(vx * dt);
        Y = y += vy * dt;
    }

    /// <summary>Lets the flyer glide to a halt, from which it sets off again once the aurora is gone.</summary>
    protected override void Awed(float dt, World w, float was)
    {
        Drift(wantVx: 0, wantVy: 0, Accel, dt);
        base.Awed(dt, w, was);
    }

    /// <summary>Flees for one frame, and goes back to its usual height.</summary>
    /// <param name="cruise">That height in pixels.</param>
    /// <param name="climb">Pixels per second at which it rises or sinks to there.</param>
    protected void FlyOff(World w, float cruise, float climb, float dt)
    {
        facing = Maths.Side(FleeDir(w));
        vx = Maths.Toward(vx, facing * speed * Cfg.fleeMultiplier, Accel * dt);
        MoveX(vx * dt);
        Y = y = Maths.Toward(y, cruise, climb * dt);
    }
}
