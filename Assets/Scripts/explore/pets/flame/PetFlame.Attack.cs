using static Tarnwel.PetFlameData;

namespace Tarnwel;

// The pet aims by tilting its head, frame by frame, and fires when the head points near enough at its target.
public sealed partial class PetFlame
{
    /// <summary>Rows of MUZZLE per second through which the head tilts towards a target, and back to level.</summary>
    const float AIM_SPEED = 60, AIM_BACK = 30;

    /// <summary>
    /// The pet fires while its head is at most AIM_SLACK degrees off and the target at most CONE pixels behind its mouth.
    /// </summary>
    const float AIM_SLACK = 8, CONE = 7;

    /// <summary>
    /// Seconds for which the flame goes on. AFTER_BURN: once its target has caught fire. SPIT: at a small creature. LOST: after
    /// the pet has lost its aim.
    /// </summary>
    const float AFTER_BURN = 0.25f, SPIT = 0.13f, LOST = 0.35f;

    /// <summary>How far the head is tilted down: the row of MUZZLE that it has reached, with a fraction; 0 is level.</summary>
    float aimK;

    /// <summary>Seconds for which this pet's flame has gone on after the target had caught fire.</summary>
    float doneT;

    /// <summary>Seconds of flame in this shot.</summary>
    float shotT;

    /// <summary>Seconds for which the flame has gone on since the pet lost its aim.</summary>
    float lostT;

    /// <summary>Whether flame comes out of the mouth in this frame.</summary>
    bool firing;

    /// <summary>Whether the flame in the air is a spit, which ignites at once.</summary>
    bool spitting;

    int Pose => Math.Clamp(Maths.RoundInt(aimK), 0, MUZZLE.Length - 1);

    static bool Small(Enemy e) => e is Leech or SandFleas;

    /// <summary>
    /// Turns a row of the mouth's tables (x, y, and degrees below level) into a place and a direction in the world.
    /// </summary>
    (Vector2 At, Vector2 Dir) Mouth(Vector2 body, Vector3 row) =>
        (body + new Vector2(row.X * face, row.Y), Maths.Direction(row.Z * Maths.TO_RADIANS) * new Vector2(face, -1));

    (Vector2 At, Vector2 Dir) Muzzle(int k) => Mouth(Stand, MUZZLE[k]);

    protected override Sprite WorkFrame(float t) => Tex.Pick(look.Work, Pose);
    protected override void DropTask() => Stop(firing);

    protected override bool Work(float dt)
    {
        bool wasFiring = firing;
        firing = false;
        if (!CanAimAt(target)) return Stop(wasFiring);
        // A target that burns already needs no flame.
        if (target.OnFire && !wasFiring && doneT <= 0) return Stop(shot: false);
        if (TakeAim(dt) && cool <= 0) return Shoot(dt);

        firing = wasFiring && cool <= 0 && !Small(target) && lostT < LOST;
        lostT = firing ? lostT + dt : 0;
        if (wasFiring && !firing) Rest();
        return false;
    }

    /// <summary>
    /// Turns the pet's head towards the target, which takes some frames; returns true once the flame would reach it.
    /// </summary>
    bool TakeAim(float dt)
    {
        const float LEAST_AHEAD = 0.5f;
        var from = Muzzle(Pose).At;
        var way = fire.Aim(from, target) - from;
        float ahead = way.X * face, angle = Maths.Atan2(-way.Y, Math.Max(ahead, LEAST_AHEAD)) / Maths.TO_RADIANS;
        aimK = Maths.Toward(aimK, Maths.Share(MUZZLE[0].Z, MUZZLE[^1].Z, angle) * (MUZZLE.Length - 1), AIM_SPEED * dt);
        return Math.Abs(angle - MUZZLE[Pose].Z) <= AIM_SLACK && ahead >= -CONE && way.Length() <= Cfg.flameReach;
    }

    /// <summary>Does one frame of a shot; returns true when the job is done.</summary>
    bool Shoot(float dt)
    {
        (lostT, firing) = (0, true);
        shotT += dt;
        if (!Small(target)) return target.OnFire && (doneT += dt) >= AFTER_BURN && Stop(shot: true);
        // A single frame may be longer than a spit, and the flame comes out only after it.
        (spitting, firing) = (true, shotT < SPIT || !fire.Streaming);
        if (!firing) Rest();
        return false;
    }

    /// <summary>Ends the job, and returns true for Work to return. A shot, hit or miss, is followed by a rest.</summary>
    bool Stop(bool shot)
    {
        if (shot) Rest();
        (firing, target, doneT) = (false, null, 0);
        return true;
    }

    void Rest() => (coughT, shotT, doneT, cool) = (0, 0, 0, Cfg.flameCooldown);

    void RunFlame(float dt)
    {
        // The spit ends with its jet, not with the fire on the ground, whose end differs between two players' computers.
        spitting &= firing || fire.Streaming;
        // flameShield: what the flame takes per second from the shield of a creature that has one.
        (fire.Prof.Reach, fire.Damage, fire.DrawShift) = (Cfg.flameReach, Cfg.flameShield, Bob);
        fire.IgniteAfter = spitting ? 0 : Cfg.flameIgnite;
        var (at, dir) = Muzzle(Pose);
        // The flame comes down where the target is, which may wade through a strait.
        float ground = Water.Floor(X + STAND_K * Cfg.flameReach * face);
        // Fire on the street burns on when the pet enters a room, and would be drawn on the room's floor.
        fire.Tick(dt, Visible && firing, at, dir, ground, shown: Visible && !InRoom);
        if (Visible && firing) Sfx.Hold(fire, "pet_flame_fire", at.X, y: at.Y);
    }
}
