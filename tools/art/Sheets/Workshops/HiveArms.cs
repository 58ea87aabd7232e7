using static Tarnwel.Art.Form;
using static Tarnwel.Art.HiveRamps;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.ShopFittings;

namespace Tarnwel.Art;

/// <summary>
/// The parts of the hive's arms. All frames are square, and the game puts their middle on a joint (Hive.Arm knows half the size
/// of mount and joint). A bone points to the right in its first frame and turns counter-clockwise from there.
/// </summary>
static class HiveArms
{
    /// <summary>Frames of a bone, one for each direction in which it can point. The game's Hive.Arm repeats the number.</summary>
    const int Directions = 64;

    public static readonly Sheet[] Bones = [Upper(9), Upper(13), Upper(15), Fore(8), Fore(13), Fore(15)];

    public static readonly Sheet[] Mounts =
    [
        Square("hive_mount_floor", 14, frames: 1, (p, _) => p.Add(Chamfer(-5, -2, 10, 4, cut: 2), Ramp.Steel.Brighter(.5f))),
        Square("hive_mount_wall", 14, frames: 1, (p, _) => p.Add(Chamfer(-3, -5, 6, 10, cut: 2, cutBelow: 2),
            Ramp.Steel.Brighter(.5f))),
        Square("hive_mount_rail", 14, frames: 1, (p, _) =>
        {
            p.Add(Chamfer(-6, -2, 12, 7, cut: 1, cutBelow: 2), Honey.Brighter(.5f));
            foreach (int x in (int[])[-4, 3]) p.Dot(x, 3, Ramp.Rubber, Tone.Shadow);
        }),
    ];

    public static readonly Sheet Joint = Square("hive_joint", 6, frames: 1,
        (p, _) => p.Mark(Ball(default, 2.1f), Ramp.SteelLight.Brighter(1)));

    /// <summary>The welder's arc.</summary>
    public static readonly Sheet Glow = Square("hive_glow", 6, frames: 3, (p, frame) =>
    {
        p.Mark(Ball(default, frame == 1 ? 2.2f : 3), Ramp.Amber.Brighter(frame == 2 ? 0 : .5f));
        p.Mark(Ball(default, frame == 0 ? 2.2f : 1.2f), Ramp.Amber.Brighter(3));
    });

    static Sheet Upper(int length) => Square($"hive_arm_u{length}", 2 * length + 8, Directions, (p, frame) =>
    {
        var way = Toward(frame * MathF.Tau / Directions);
        p.Mark(Rod(default, way * length, 1.1f), Ramp.SteelLight.Brighter(1));
        p.Mark(Rod(default, way * length * .7f, 1.8f), Honey);
    });

    /// <summary>The forearm, which ends in a pair of pincers.</summary>
    static Sheet Fore(int length) => Square($"hive_arm_f{length}", 2 * length + 8, Directions, (p, frame) =>
    {
        Vector2 way = Toward(frame * MathF.Tau / Directions), across = V(-way.Y, way.X), wrist = way * (length - 3);
        p.Mark(Rod(default, wrist, 1.1f), Ramp.SteelLight.Brighter(.5f));
        foreach (int side in Sides)
            p.Mark(Capsule(wrist + across * side, way * length + across * side * 1.4f, .7f), Ramp.SteelLight.Brighter(1));
        p.Mark(Ball(wrist, 1.7f), Ramp.Red);
    });

    static Sheet Square(string name, int size, int frames, Action<Piece, int> build) =>
        new(name, size, size, frames, foot: (size / 2, 0), (c, frame) =>
        {
            var p = new Piece(-size / 2, -size / 2, size, size);
            build(p, frame);
            p.Put(c, V(0, size / 2));
        });
}
