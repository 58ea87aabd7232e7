using static Tarnwel.Art.Form;
using static Tarnwel.Art.NewKit;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.WalkerKit;

namespace Tarnwel.Art;

/// <summary>
/// The gardeners' two legs in the second look, in rubber boots. Who stands and has nothing to do knocks the soil off his soles.
/// </summary>
static class NewGardenLegs
{
    /// <summary>Half the width, and the height, of its sheets; height of the mount, and number of frames in a walk.</summary>
    const int Half = 22, High = 20, Mount = 15, Cycle = 9;

    /// <summary>Pixels of ground that pass in a walk.</summary>
    const float Stride = 19;

    /// <summary>
    /// Sway and bob of the hips in each frame of the walk. Body and head follow the same table in the game's RobotLook.
    /// </summary>
    static readonly Vector2[] Sway = [V(0, 0), V(0, 0), V(1, 0), V(1, 1), V(1, 0), V(1, 0), V(1, 0), V(1, 1), V(0, 0)];

    /// <param name="Pitch">Radians by which the toe is up, on the heel; below 0 the heel is up, on the toe.</param>
    readonly record struct Boot(float X, float Up = 0, float Pitch = 0);

    /// <param name="Soil">How long ago soil has come off the near boot, in frames; 0 for none.</param>
    readonly record struct Stance(Boot Near, Boot Far, Vector2 Hips = default, float Facing = 1, int Soil = 0);

    static readonly Stance Easy = new(new(-5), new(5));

    public static readonly Sheet[] Sheets =
    [
        Tape("", [.. Enumerable.Range(0, Cycle).Select(Walk)]),
        Tape("_fold", [Walk(0), new(new(2, 2), new(-2)), new(new(-5), new(-2)), new(new(-5), new(2, 2)), Easy]),
        Tape("_stand", Easy),
        Tape("_work", new Stance(new(-7), new(7))),
        Tape("_turn", [.. RobotChassis.Turn.Select((facing, i) =>
            new Stance(new(-5, i % 2 * 2), new(5, 2 - i % 2 * 2), Facing: facing))]),
        Tape("_idle", [.. Enumerable.Range(0, RobotChassis.Loop).Select(Knock)]),
    ];

    static Sheet Tape(string tape, params Stance[] stances) =>
        new("chassis_garden_legs_new" + tape, 2 * Half, High, stances.Length, foot: (Half, 0), (c, frame) =>
        {
            var p = new Piece(-Half, 0, 2 * Half, High);
            Paint(p, stances[frame]);
            p.Put(c, relief: 0);
        });

    static Stance Walk(int frame) => new(Step(frame, lands: 1, at: 3), Step(frame, lands: 5, at: 5), Sway[frame]);

    /// <summary>Six frames on the ground and three in the air.</summary>
    /// <param name="lands">The frame in which the boot comes down, and "at" where.</param>
    static Boot Step(int frame, int lands, int at)
    {
        int i = (frame - lands + Cycle) % Cycle;
        // The ground doesn't pass in whole pixels: both feet must take the same steps as it does.
        float Passed(int after) => MathF.Round((lands + after) * Stride / Cycle) - MathF.Round(lands * Stride / Cycle);
        return i switch
        {
            < 5 => new(at - Passed(i)),
            5 => new(at - Passed(5), Pitch: -.35f),
            6 => new(at - 9, Up: 3, Pitch: -.5f),
            7 => new(at - 4, Up: 3),
            _ => new(at + 1, Up: 2, Pitch: .25f),
        };
    }

    /// <summary>The near boot comes up, knocks three times against the other, and soil falls out of its sole.</summary>
    static Stance Knock(int frame) => (frame - 30) switch
    {
        0 or 10 => Easy with { Near = new(-5, 1) },
        1 or 9 => Easy with { Near = new(-5, 3, -.3f) },
        2 or 4 or 6 => Easy with { Near = new(-3, 3, -.3f), Soil = frame - 31 },
        3 or 5 or 7 or 8 => Easy with { Near = new(-6, 3, -.3f), Soil = frame - 31 },
        _ => Easy,
    };

    static void Paint(Piece p, Stance stance)
    {
        var (near, far, hips, facing, soil) = stance;
        // The leg that was the near one until the chassis faced the viewer is the far one afterwards.
        var (behind, before) = facing < 0 ? (near, far) : (far, near);
        int side = facing < 0 ? 1 : -1;
        bool front = MathF.Abs(facing) < .5f;
        Leg(p, V(-4 * side, 9) + hips, behind, facing, brighter: front ? 0 : -1);
        if (front) Leg(p, V(4 * side, 9) + hips, before, facing, brighter: 0);
        p.Aside(hips, () => Hips(p, Mount, Ramp.Copper));
        if (!front) Leg(p, V(4 * side, 9) + hips, before, facing, brighter: 0);
        for (int i = 0; i < 3 && soil > 0; i++) Crumb(p, i, soil - 2 * i);
    }

    /// <summary>A crumb falls for three frames, and lies on the ground for the rest of the time.</summary>
    static void Crumb(Piece p, int i, int age)
    {
        if (age > 0) p.Dot(-6 + 3 * i, Math.Max(3 - age, 0), Ramp.Soil.NoOutline, Tone.Base);
    }

    /// <summary>A rubber boot with a pale rim and sole, and what is seen of the leg above it.</summary>
    /// <param name="brighter">Tones by which it is brighter than usual.</param>
    static void Leg(Piece p, Vector2 hip, Boot boot, float facing, float brighter)
    {
        var foot = V(boot.X, boot.Up);
        var hinge = foot + V((boot.Pitch > 0 ? -5 : 5) * facing, 0);
        Form Tilted(Form form) => form.Turned(hinge, boot.Pitch * facing);
        var shaft = V(boot.X - 1.5f * facing, boot.Up);
        var calf = Vector2.Transform(shaft + V(0, 7), Matrix3x2.CreateRotation(boot.Pitch * facing, hinge));
        p.AddSmooth(Capsule(hip, calf, 2.8f), Ramp.Copper.Brighter(brighter + 1), relief: 0);

        float half = float.Lerp(4.6f, 6, MathF.Abs(facing));
        var rubber = Pod(foot + V(.5f * facing, 1), half, 4.6f, boxy: 2.5f).And(Rows(foot.Y, 30))
            .Or(Poly(shaft.X - 3.5f, foot.Y + 2, shaft.X - 4, foot.Y + 8, shaft.X + 4, foot.Y + 8, shaft.X + 3.5f, foot.Y + 2));
        Edged(p, Tilted(rubber), Ramp.Leaf.Brighter(brighter + .5f));
        p.Coat(Tilted(rubber.And(Rows(foot.Y + 7, foot.Y + 9))), Ramp.Ivory.Brighter(.5f));
        p.Coat(Tilted(rubber.And(Rows(foot.Y, foot.Y + 1))), Ramp.Ivory.Darker(.5f));
    }
}
