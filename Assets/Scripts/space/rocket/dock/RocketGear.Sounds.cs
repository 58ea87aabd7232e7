namespace Tarnwel;

public partial class RocketGear
{
    readonly MotionSound gateSound = new(), gangSound = new(), mastSound = new(), riseSound = new(), unpackSound = new(),
        liftOutSound = new(), liftSound = new();

    /// <summary>
    /// Plays the sounds of what moves at a rocket whose axis and base are at this place. Rise and Unpack move the knob, which is
    /// the gangway's winch.
    /// </summary>
    void PlaySounds(float x, float y)
    {
        gateSound.Watch(   Gate,    x + NICHE_OUT,               "rocket_gate_open",   "rocket_gate_close", y: y);
        gangSound.Watch(   Gangway, x + (GANG_X0 + GANG_X1) / 2, "rocket_gangway_out", "rocket_gangway_in", y: y);
        mastSound.Watch(   Mast,    x + MAST_X,                  "rocket_mast_down",   "rocket_mast_up",    y: y);
        riseSound.Watch(   Rise,    x + NICHE_OUT,               "rocket_knob_up",     "rocket_knob_down",  y: y);
        unpackSound.Watch( Unpack,  x + MAST_X,                  "rocket_knob_unpack", "rocket_knob_pack",  y: y);
        liftOutSound.Watch(LiftOut, x + LIFT_X,                  "rocket_lift_out",    "rocket_lift_in",    y: y);
        liftSound.Watch(LiftY, x + LIFT_X, loop: "rocket_lift_move", stop: "rocket_lift_stop", owner: mask.Object, y: y);
    }
}
