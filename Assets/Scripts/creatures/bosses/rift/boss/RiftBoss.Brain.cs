namespace Tarnwel;

// Chooses what the boss does next: sleep, watch, strike, or rub its eye.
public partial class RiftBoss
{
    /// <summary>
    /// Sleep, Wake, Watch, Doze: the arm is inside the rock. Emerge, Retract: it comes out and goes in. Hold: it is raised and
    /// waits. Windup, Slam: a blow from above. Coil, Sweep: one along the ground. Recoil: the arm lies where its blow has landed.
    /// Return: it rises again. Rewind: the backswing for a second slam. Hang: a feint stops in the air. Rub: it rubs the eye.
    /// </summary>
    public enum Phase
    {
        Sleep, Wake, Watch, Hold,
        Windup, Slam, Recoil, Return,
        Doze, Hang, Rewind, Coil,
        Sweep, Emerge, Retract, Rub,
    }

    /// <summary>Seconds of calm after which the raised arm goes in, and after which it rubs the eye under a blue sky.</summary>
    const float HOLD_LINGER = 1.5f, ITCH_T = 0.4f;

    /// <summary>Seconds without a reason to be awake after which the eye shuts.</summary>
    const float LOSE_T = 4;

    /// <summary>Least seconds of a hold, and of rubbing, before a blow. Rage cuts only the rubbing short.</summary>
    const float HOLD_REST = 0.25f, RUB_REST = 0.2f;

    /// <summary>Seconds that the arm lies between the two slams of a double blow.</summary>
    const float SHORT_RECOIL = 0.3f;

    /// <summary>
    /// Seconds of each phase, laid out as above; 0 for one that doesn't end by itself, and for Hang, whose time is rolled.
    /// </summary>
    static readonly float[] DUR =
    [
        0,     0.8f,  0,     0,
        0.7f,  0.35f, 0.85f, 0.5f,
        1,     0,     0.35f, 0.6f,
        0.42f, 0.38f, 1.2f,  0,
    ];

    Phase phase;

    /// <summary>
    /// pt: seconds in this phase. calmT: seconds that the raised arm has waited. farT: seconds without a reason to be awake,
    /// which is somebody near, a recent hit or somebody to spit at.
    /// </summary>
    float pt, calmT, farT;

    public Phase Doing => phase;

    bool Striking => phase is Phase.Windup or Phase.Slam or Phase.Recoil or Phase.Return or Phase.Hang or Phase.Rewind
        or Phase.Coil or Phase.Sweep or Phase.Emerge;

    bool EyeOpen => phase is not (Phase.Sleep or Phase.Wake or Phase.Doze);

    /// <summary>Share of the phase that is over; 0 in one without an end.</summary>
    float Progress => Dur(phase) > 0 ? Maths.Clamp01(pt / Dur(phase)) : 0;

    float Dur(Phase p) => p == Phase.Hang ? hangDur : p == Phase.Recoil && hitsLeft > 0 ? SHORT_RECOIL : DUR[(int)p];

    /// <summary>Returns the hero or robot near enough to draw a blow, of several the one nearest to the boss; null for none.</summary>
    Entity Quarry(World w, PlayerBody hero)
    {
        Entity nearest = hero.Lives() && hero.IsWhole && Close(hero.X, HERO_HALF) ? hero : null;
        foreach (var robot in w.Robots)
        {
            if (!robot.Lives() || robot.Hp <= 0 || robot.Sheltered || !Close(robot.X, ROBOT_HALF)) continue;
            if (nearest == null || Math.Abs(robot.X - X) < Math.Abs(nearest.X - X)) nearest = robot;
        }
        return nearest;
    }

    void Decide(float dt, World w, Entity quarry)
    {
        bool threat = Alive && (quarry != null || TitanField.Living is { } titan && Close(titan.X, TITAN_HALF));
        provokeT = Math.Max(0, provokeT - dt);
        farT = threat || provokeT > 0 || angry ? 0 : farT + dt;
        Sky(w);
        angry = Alive && Grudge(w);
        Think(dt, threat);
    }

    void Think(float dt, bool threat)
    {
        pt += dt;
        MoveArm(dt);
        switch (phase)
        {
            case Phase.Sleep when Alive && (threat || provokeT > 0 || angry || Blue): Go(Phase.Wake); break;
            case Phase.Watch: Watch(threat); break;
            case Phase.Hold: Hold(dt, threat); break;
            case Phase.Rub when dead || !Blue: Go(Phase.Retract); break;
            case Phase.Rub when threat && pt > RUB_REST || TakeRage(): StartBlow(emerge: true); break;
            case var _ when Progress >= 1: Finish(); break;
        }
    }

    void Watch(bool threat)
    {
        if (dead) Go(Phase.Doze);
        else if (threat || TakeRage()) StartBlow(emerge: true);
        else if (Blue) Go(Phase.Rub);
        else if (!angry && farT > LOSE_T) Go(Phase.Doze);
    }

    void Hold(float dt, bool threat)
    {
        calmT += dt;
        if (pt > HOLD_REST && (threat || TakeRage())) StartBlow(emerge: false);
        else if (Blue && calmT > ITCH_T) Go(Phase.Rub);
        else if (calmT > HOLD_LINGER) Go(Phase.Retract);
    }

    /// <summary>Goes on to the next phase when one has run its time.</summary>
    void Finish()
    {
        if (phase is Phase.Slam or Phase.Sweep) Impact(phase == Phase.Sweep);
        calmT = 0;
        Go(phase switch
        {
            Phase.Wake                                 => Phase.Watch,
            Phase.Windup or Phase.Emerge or Phase.Coil => Strike,
            Phase.Hang or Phase.Rewind                 => Phase.Slam,
            Phase.Slam or Phase.Sweep                  => Phase.Recoil,
            Phase.Recoil                               => hitsLeft > 0 ? Phase.Rewind : Phase.Return,
            Phase.Return                               => Phase.Hold,
            Phase.Retract                              => dead ? Phase.Doze : Phase.Watch,
            _                                          => Phase.Sleep,
        });
    }

    void Go(Phase to)
    {
        if (to != phase && SoundOf(to) is { } sound) Sfx.At(sound, AimX);
        (phase, pt) = (to, 0);
        pose.CopyTo(fromPose, 0);
    }

    static string SoundOf(Phase begun) => begun switch
    {
        Phase.Wake                                 => "rift_eye_open",
        Phase.Doze                                 => "rift_eye_close",
        Phase.Windup or Phase.Rewind or Phase.Coil => "rift_windup",
        Phase.Hang                                 => "rift_feint",
        Phase.Sweep                                => "rift_sweep",
        Phase.Emerge                               => "rift_arm_out",
        Phase.Retract                              => "rift_arm_in",
        _                                          => null,
    };
}
