using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>
/// The base's small hauler: the workers' pale face and yellow helmet between two ducted rotors, on two claws. Its foot point
/// lies between the tips of the claws, which hold a load 3 pixels below the load's top.
/// </summary>
static class HaulDrone
{
    /// <summary>Frames of each sheet. In them the amber lamp blinks once while the drone sleeps, and twice in flight.</summary>
    const int Frames = 8;

    public static readonly Sheet
        Asleep = new("drone_sleep", 52, 28, Frames, foot: (26, 2), (c, frame) => Paint(c, frame, spread: 8, awake: false)),
        Flying = new("drone_fly", 52, 28, Frames, foot: (26, 2), (c, frame) => Paint(c, frame, spread: 7, awake: true)),
        Aiming = new("drone_aim", 52, 28, Frames, foot: (26, 2),
            (c, i) => Paint(c, i, spread: 11 + i / 2 % 2, awake: true, down: 2));

    /// <param name="spread">Pixels from the middle to the tip of each claw.</param>
    /// <param name="down">How far the eye looks down, in steps of 0.7 pixels.</param>
    static void Paint(Canvas c, int frame, int spread, bool awake, int down = 0)
    {
        foreach (int side in (int[])[-1, 1])
        {
            Claw(c, side, spread);
            c.Paint(Capsule(V(side * 6, 11), V(side * 14, 14), 1.3f), Ramp.SteelDark.Brighter(1), Relief.Strong);
        }
        c.Paint(Box(-4, 3, 8, 3), Ramp.Copper, Relief.Strong);
        c.Paint(Pod(V(0, 10.5f), 8.5f, 6, boxy: 3), Ramp.Ivory.Brighter(1), Relief.Strong);
        c.Paint(Ball(V(0, 12), 8.5f, 6.5f).And(Box(-9, 13, 18, 7)), Ramp.Hazard.Brighter(1), Relief.Strong);
        c.Paint(Pod(V(3, 9.5f - down / 2), 5.4f, 2.8f, boxy: 4), Ramp.Rubber.Darker(1), Relief.Soft);
        if (awake) c.Light(V(4.5f, 9.5f - down * .7f), radius: 1.7f, Ramp.Cyan, lightScale: .3f, power: .7f);
        else c.Line(V(3, 9), V(6, 9), Ramp.Cyan, frame < Frames / 2 ? Tone.Base : Tone.Shadow);
        c.Rivets(V(-6, 10));
        foreach (int side in (int[])[-1, 1]) Rotor(c, side * 15, awake ? frame + side + 1 : -1);
        c.Paint(Box(-2, 18, 3, 1), Ramp.SteelDark.Brighter(1));
        if (awake ? frame % 4 < 2 : frame == 0) c.Light(V(-.5f, 19.5f), radius: 1.2f, Ramp.Amber, lightScale: .25f, power: .6f);
    }

    /// <summary>An arm with an elbow, and a hook that points inward.</summary>
    static void Claw(Canvas c, int side, int spread)
    {
        Vector2 elbow = V(side * (spread + 2), 5), tip = V(side * spread, spread > 8 ? 1 : .5f);
        c.Paint(Capsule(V(side * 4, 6), elbow, 1.2f), Ramp.Steel, Relief.Strong);
        c.Paint(Capsule(elbow, tip, 1.6f, .9f), Ramp.SteelLight, Relief.Strong);
        c.Dot(elbow.X - .5f, elbow.Y, Ramp.Copper, Tone.Lit);
    }

    /// <summary>A rotor seen from the side, whose blades flash by, longer and shorter.</summary>
    /// <param name="turn">Frame of its turn, which takes four; −1 for a rotor that rests.</param>
    static void Rotor(Canvas c, int x, int turn)
    {
        c.Paint(Pod(V(x, 15.5f), 6.5f, 2.4f, boxy: 3.5f), Ramp.Teal.Brighter(1), Relief.Strong);
        c.Paint(Box(x - 1, 14, 2, 3), Ramp.Ivory.Brighter(1), Relief.None);
        c.Paint(Box(x - 1, 18, 2, 2), Ramp.SteelDark.Brighter(1));
        int reach = turn < 0 ? 5 : (turn % 4) switch { 0 => 8, 1 => 5, 2 => 2, _ => 6 };
        c.Line(V(x - reach, 20), V(x + reach - 1, 20), Ramp.SteelLight, turn < 0 ? Tone.Base : Tone.High);
    }
}
