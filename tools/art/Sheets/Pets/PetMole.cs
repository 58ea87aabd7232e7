using static Tarnwel.Art.GrazerRamps;
using static Tarnwel.Art.HerdPen;
using static Tarnwel.Art.Mass;
using static Tarnwel.Art.Timing;

namespace Tarnwel.Art;

/// <summary>The miner pet: a mole in a helmet, with a drill for a nose.</summary>
static class PetMole
{
    /// <param name="Lift">Pixels by which all of it is off the ground.</param>
    /// <param name="Rump">Pixels by which its trunk is raised.</param>
    /// <param name="Head">Offset of its head.</param>
    /// <param name="Helmet">Offset of its helmet.</param>
    /// <param name="Tail">Pixels by which the end of its tail is raised; below 0 it is lowered.</param>
    /// <param name="Spin">The drill's grooves move on with each number.</param>
    /// <param name="Dark">Whether the lamp on its helmet is out.</param>
    readonly record struct Act(HerdPose Pose = default, int Lift = 0, int Rump = 0, (int X, int Y) Head = default,
        (int X, int Y) Helmet = default, float Tail = 0, int Spin = 0, bool Dark = false);

    /// <summary>Pixels above the ground in each frame of a hop, and pixels by which the head moves as it knocks.</summary>
    static readonly int[] Hop = [0, 3, 5, 7, 7, 6, 3, 0], Knock = [0, 1, 2, 2, -2, -1, 2, 2, -2, -1, 2, 2, -2, -1, 0, 0];

    static readonly HerdPose Shut = new(Blink: true);

    public static readonly Sheet[] Sheets =
    [
        Of("idle", frames: 1, _ => new()),
        Of("breath", frames: 16, i => new(new(Blink: i is 12 or 13), Rump: i is > 3 and < 11 ? 1 : 0,
            Head: (0, i is > 5 and < 12 ? 1 : 0), Tail: Wave(i, period: 16))),
        Of("walk", frames: 8, i => new(new(Phase: i / 8f, Stride: 16), Head: (0, i % 4 / 2), Tail: Wave(i, period: 8))),
        Of("run", frames: 16, i => new(new(Phase: i / 8f, Stride: 20), Lift: Hop[i % 8] / 3, Head: (1, -(i % 8 / 4)),
            Helmet: (0, i % 8 is 5 or 6 ? 1 : 0), Tail: Wave(i, period: 8) - 1, Spin: i / 2)),
        Of("drill", frames: 8, i => new(new(Phase: i / 4f, Stride: 4, Blink: true), Rump: 1, Head: (1 + i % 2, -1),
            Helmet: (0, i / 2 % 2), Tail: Wave(i, period: 4), Spin: i)),
        Of("joy", frames: 16, i => new(new(Phase: i / 4f, Stride: 8, Blink: true), Lift: Hop[i % 8], Head: (0, 1),
            Helmet: (0, i % 8 is > 3 and < 7 ? 2 : 0), Tail: Wave(i, period: 4), Spin: i)),
        Of("tap", frames: 16, i =>
            new(new(Blink: Knock[i] < 0), Head: (0, Knock[i]), Helmet: (0, Knock[i] == -2 ? 1 : 0), Dark: i is > 0 and < 12)),
        Of("shake", frames: 16, i => i is < 2 or > 13 ? new(Shut)
            : new(Shut, Rump: i % 2, Head: (i % 4 / 2 * 2 - 1, 0), Helmet: (1 - i % 4 / 2 * 2, i % 2), Tail: Wave(i, period: 4))),
        Of("stuck", frames: 16, i =>
            new(new(Phase: i / 4f, Stride: 8, Blink: i % 8 < 5), Rump: i / 2 % 2, Head: (0, 2 + i / 4 % 2),
                Tail: Wave(i, period: 4), Spin: i)),
    ];

    static Sheet Of(string name, int frames, Func<int, Act> act) =>
        new("pet_miner_" + name, 48, 36, frames, foot: (22, 2), (c, i) =>
        {
            var standing = c.Layer();
            Paint(standing, act(i));
            c.Lay(standing, rise: _ => act(i).Lift);
        });

    static void Paint(Canvas c, Act act)
    {
        var pen = new HerdPen(c, act.Pose);
        var trunk = pen.At(0, act.Rump);
        Skin paw = Coat(Peach, bright: .35f);
        trunk.Grow(Limb((X: -10, Y: 7, Radius: 1.2f), (-13, 8 + act.Tail, 1), (-14.5f + act.Tail, 11 + act.Tail, .8f)), paw);
        trunk.Leg((-7, 4, 2), foot: -6, early: .5f, wide: 1.2f, paw, toe: 2);
        trunk.Leg((0, 5, 1.8f), foot: -1, early: 0, wide: 1.3f, paw, toe: 2);
        trunk.Grow(Egg(-4, 8.5f, 8, 6), Coat(Slate, bright: .2f).Belly(Coat(Cream, bright: .5f), side: -.65f));
        // Straps and the buckle on its back.
        trunk.Set(-8, 3, Cocoa, "..32", ".32.", ".32.", "32..", "32..", "32..", "32..", "32..", "21..", ".21.", ".11.");
        trunk.Set(-9, 8, Honey, ".44.", "4..3", ".32.");

        var head = pen.At(5 + act.Head.X, 10 + act.Head.Y);
        // The drill, in two pictures that make its thread turn.
        head.Set(6, -4, Ramp.SteelLight, act.Spin % 2 == 0
            ? ["41........", "4514......", "35145.....", "3413514...", "231341354.", "1213213...", "121121....", "11........"]
            : ["14........", "1451......", "51451.....", "4135145...", "313413514.", "2132132...", "211211....", "11........"]);
        head.Grow(Egg(0, 0, 6.2f, 5.6f), Coat(Cream, bright: .6f));
        // The drill's red ring, an eye, a cheek and the mouth.
        head.Set(5, -4, Poppy, ".4", "34", "33", "33", "23", "22", ".1");
        head.Eye(0, -2);
        head.Set(-3, -4, Cream, "bb....", "....11");

        // The helmet with its lamp.
        var helmet = head.At(act.Helmet.X, act.Helmet.Y);
        helmet.Grow(Egg(-.5f, 4, 6, 6).Above(4), Coat(Honey, bright: .3f).Wet());
        helmet.Set(-7, 3, Honey, "344444444333333", ".+++++++++++...");
        helmet.Set(3, 6, Ramp.Steel, "32", "21", "11");
        helmet.Set(5, 6, act.Dark ? Ramp.Steel : Ramp.Amber, "3.", "44", "3.");
    }
}
