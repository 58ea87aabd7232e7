using static Tarnwel.Art.Form;
using static Tarnwel.Art.NewKit;
using static Tarnwel.Art.WalkerKit;

namespace Tarnwel.Art;

/// <summary>
/// The workers' legs in the second look: short, and nearly all boot. Who stands and has nothing to do taps with a toe.
/// </summary>
static class NewBiped
{
    /// <summary>Half the width, and the height, of its sheets, and the number of frames in a walk.</summary>
    const int Half = 22, High = 18, Cycle = 10;

    /// <summary>Where the feet are: the one that is nearer to the viewer, and the other.</summary>
    /// <param name="Toe">radians by which the farther foot's toe is raised</param>
    readonly record struct Stance(Vector2 Near, Vector2 Far, float Toe = 0);

    static readonly Stance Easy = new(V(-5.5f, 0), V(5.5f, 0));

    public static readonly Sheet[] Sheets =
    [
        Tape("chassis_biped_new", [.. Enumerable.Range(0, Cycle).Select(i =>
            new Stance(Step(i + Cycle / 2) - V(2, 0), Step(i) + V(2, 0)))]),
        Tape("chassis_biped_new_work", new Stance(V(-8, 0), V(7, 0))),
        Tape("chassis_biped_new_stand", Easy),
        // From the first frame of the walk to standing at ease.
        Tape("chassis_biped_new_fold", new(V(-7, 0), V(7, 0)), new(V(-6, 2), V(7, 0)), new(Easy.Near, V(6, 1)), Easy),
        Tape("chassis_biped_new_idle", [.. Enumerable.Range(0, 44).Select(i =>
            Easy with { Toe = i is 30 or 32 or 34 or 38 ? .4f : i is 31 or 33 ? .1f : 0 })]),
        // It turns on the far foot, and then on the other.
        new("chassis_biped_new_turn", 2 * Half, High, Turns, foot: (Half, 0), (c, picture) => Turn(c, picture, (half, turn) =>
            Paint(half, Easy with { Near = Easy.Near + V(0, turn == 1 ? 2 : turn == 2 ? 1 : 0) }, turn))),
    ];

    static Sheet Tape(string name, params Stance[] stances) =>
        new(name, 2 * Half, High, stances.Length, foot: (Half, 0), (c, frame) => Paint(c, stances[frame], turn: 0));

    /// <summary>Six frames on the ground, in which 2 pixels pass each, and four in the air.</summary>
    static Vector2 Step(int frame) => (frame % Cycle) switch
    {
        < 6 and var i => V(5 - 2 * i, 0),
        6 => V(-5, 2),
        7 => V(-1, 3),
        8 => V(3, 3),
        _ => V(6, 1),
    };

    static void Paint(Canvas c, Stance stance, int turn)
    {
        var p = new Piece(-Half, 0, 2 * Half, High);
        if (turn == Front) Hips(p, mount: 13);
        Leg(p, V(4, 9), stance.Far, turn, Way(turn, -1, 0), stance.Toe);
        if (turn < Front) Hips(p, mount: 13);
        Leg(p, V(-4, 9), stance.Near, turn, brighter: 0);
        p.Put(c, relief: 0);
    }

    /// <param name="brighter">Tones by which it is brighter than usual.</param>
    static void Leg(Piece p, Vector2 hip, Vector2 foot, int turn, float brighter, float toe = 0)
    {
        Edged(p, Capsule(hip, foot + V(-.5f, 4), 3.2f, 3.4f), RobotRamps.Overall.Brighter(brighter + 1));
        var heel = foot - V(5, 0);
        var boot = Pod(foot + V(Way(turn, .5f, 0), 0), Way(turn, 6, 5), 6.2f, boxy: 2.5f).And(Rows(foot.Y, 30));
        Edged(p, boot.Turned(heel, toe), RobotRamps.Boots.Brighter(brighter + .5f));
        p.Coat(boot.And(Rows(foot.Y, foot.Y + 1)).Turned(heel, toe), Ramp.Rubber);
    }
}
