using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.WalkerKit;

namespace Tarnwel.Art;

/// <summary>
/// What all that robots stand on has in common. The belly belongs to the chassis, and every chassis ends in the same belt. Eight
/// frames make a walk. The game's RobotParts repeats the mounts, and tells how many pixels of ground pass in a walk.
/// </summary>
static class RobotChassis
{
    /// <summary>Number of frames in a walk, and so also the index of the frame after them: the stance for work.</summary>
    public const int Walk = 8;

    /// <summary>
    /// Frames of the loop in which legs at rest do something, once in eight seconds: feet that never rest would draw the eye.
    /// </summary>
    public const int Loop = 64;

    /// <summary>The colours of a family's bellies, and of its boots and hubs.</summary>
    public sealed record Livery(Ramp Tub, Ramp Trim);

    public static readonly Livery
        Worker = new(RobotRamps.Overall, RobotRamps.Boots), Gardener = new(Ramp.Copper, Ramp.Leaf),
        Soldier = new(Ramp.Olive, Ramp.RedCloth);

    /// <summary>
    /// Which way a chassis faces in each frame of its turn from right to left: 1 is right, 0 towards the viewer, -1 left. So does
    /// the body on it.
    /// </summary>
    public static readonly float[] Turn = [.75f, .4f, 0, -.4f, -.75f];

    /// <param name="mount">Height at which the game sets the body on it: RobotParts has the same.</param>
    /// <param name="half">Half the picture's width.</param>
    public static Sheet Chassis(string name, int mount, Action<Piece, int> build, int half = 22, int frames = Walk + 1) =>
        new(name, 2 * half, mount + 4, frames, foot: (half, 0), (c, frame) =>
        {
            var p = new Piece(-half, 0, 2 * half, mount + 4);
            build(p, frame);
            p.Put(c, relief: 0);
        });

    /// <summary>The belt reaches into the body, so that no gap opens when that bobs.</summary>
    /// <param name="facing">as in <see cref="Turn"/>: its buckle goes round with it</param>
    public static void Belly(Piece p, int top, Livery livery, float deep = 9, float facing = 1)
    {
        Edged(p, Pod(V(0, top), 11, deep, boxy: 2.7f).And(Rows(0, top + 1)), livery.Tub.Brighter(1));
        p.AddSmooth(Drum(-11, top - 2, 22, 3), Ramp.SteelDark);
        int wide = facing == 0 ? 4 : 3;
        p.Mark(Box(MathF.Round(5.5f * facing - wide / 2f), top - 2, wide, 2), Ramp.Hazard.Brighter(1.5f));
    }

    /// <summary>Five frames on the ground and three in the air; the step is the ground that passes in one frame.</summary>
    public static Vector2 Step(int frame, float step) => Vector2.Round((frame % Walk) switch
    {
        5 => V(-1.6f * step, 2),
        6 => V(0, 3),
        7 => V(1.6f * step, 2),
        var i => V((2 - i) * step, 0),
    });

    /// <summary>Pixels by which a chassis on legs is higher in a frame of its walk.</summary>
    public static int Bob(int frame) => frame % 4 > 1 ? 1 : 0;
}
