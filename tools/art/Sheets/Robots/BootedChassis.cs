using static Tarnwel.Art.Form;
using static Tarnwel.Art.RobotChassis;
using static Tarnwel.Art.WalkerKit;

namespace Tarnwel.Art;

/// <summary>
/// Robots' chassis with two legs in heavy boots. At rest a worker leans on a strut and taps his foot, and a gardener crosses his
/// legs. A soldier stands as he shoots, with a spade in the ground: his feet must not jump with every shot.
/// </summary>
static class BootedChassis
{
    /// <summary>A boot on the ground or in the air.</summary>
    /// <param name="Pitch">Radians by which its toe is up, on the heel; below 0 the heel is up, on the toe.</param>
    readonly record struct Boot(float X, float Up = 0, float Pitch = 0);

    /// <summary>How the chassis stands.</summary>
    /// <param name="Prop">How far what holds it at rest is out, from 0 to 1.</param>
    /// <param name="Facing">as in <see cref="Turn"/></param>
    readonly record struct Stance(Boot Near, Boot Far, float Prop = 0, float Facing = 1);

    /// <param name="Livery">colours</param>
    /// <param name="Birdlike">Whether the knees bend back. Such legs have a spade at the heel, others a strut.</param>
    /// <param name="Fold">Frames from the walk's first one, which isn't among them, to the stance at rest.</param>
    /// <param name="Work">The stance for work.</param>
    /// <param name="Life">Frames of the loop at rest, if there is one.</param>
    sealed record Kind(string Name, Livery Livery, int Mount, bool Birdlike, Stance[] Fold, Stance Work, Stance[]? Life = null);

    static readonly Kind[] Kinds =
    [
        new("chassis_biped", Worker, Mount: 19, Birdlike: false,
            Fold:
            [
                new(new(-1, Up: 3), new(-4), Prop: .25f),
                new(new(-5), new(-4), Prop: .5f),
                new(new(-5), new(1, Up: 2), Prop: .75f),
                new(new(-5), new(5), Prop: 1),
            ],
            Work: new(new(-7), new(7), Prop: 1),
            Life: Taps(new(new(-5), new(5), Prop: 1), new(new(-5), new(5, Pitch: .35f), Prop: 1))),
        new("chassis_garden_legs", Gardener, Mount: 20, Birdlike: false,
            Fold:
            [
                new(new(3, Up: 2), new(-4)),
                new(new(2, Up: 4, Pitch: -.4f), new(-4)),
                new(new(2, Up: 3, Pitch: -.8f), new(-4)),
                new(new(1, Pitch: -1.1f), new(-4)),
            ],
            Work: new(new(-7), new(7)),
            Life: Taps(new(new(1, Pitch: -1.1f), new(-4)), new(new(2, Up: 2, Pitch: -1), new(-4)))),
        new("chassis_chicken", Soldier, Mount: 21, Birdlike: true,
            Fold:
            [
                new(new(-2, Up: 3), new(-4)),
                new(new(-7), new(-3, Up: 2)),
                new(new(-7), new(3, Up: 3), Prop: .5f),
                new(new(-7), new(7), Prop: 1),
            ],
            Work: new(new(-7), new(7), Prop: 1)),
    ];

    public static readonly Sheet[] Sheets = [.. Kinds.SelectMany(Tapes)];

    static IEnumerable<Sheet> Tapes(Kind kind)
    {
        Sheet Tape(string tape, params Stance[] stances) => Chassis(kind.Name + tape, kind.Mount,
            (p, frame) => Stand(p, kind, stances[frame], kind.Mount), frames: stances.Length);
        yield return Chassis(kind.Name, kind.Mount, (p, frame) => Stand(p, kind, Stride(frame), kind.Mount + Bob(frame)),
            frames: Walk);
        yield return Tape("_fold", [Stride(0), .. kind.Fold]);
        yield return Tape("_stand", kind.Fold[^1]);
        yield return Tape("_work", kind.Work);
        yield return Tape("_turn", [.. Turn.Select(Shuffle)]);
        if (kind.Life != null) yield return Tape("_idle", kind.Life);
    }

    /// <summary>The loop of a chassis that taps its foot three times.</summary>
    static Stance[] Taps(Stance rest, Stance up) =>
        [.. Enumerable.Range(0, Loop).Select(i => i is 8 or 9 or 12 or 13 or 16 or 17 ? up : rest)];

    static Stance Stride(int frame)
    {
        Vector2 near = Step(frame, step: 3), far = Step(frame + Walk / 2, step: 3);
        return new(new(near.X - 2, near.Y), new(far.X + 2, far.Y));
    }

    /// <summary>
    /// On its way round a chassis trips on the spot. It may be off already, so no boot stays on the ground for more than a frame.
    /// </summary>
    static Stance Shuffle(float facing, int frame) =>
        new(new(-5, frame % 2 * 2), new(5, 2 - frame % 2 * 2), Facing: facing);

    static void Stand(Piece p, Kind kind, Stance stance, int top)
    {
        var (near, far, prop, facing) = stance;
        // The leg that was the near one until the chassis faced the viewer is the far one afterwards.
        var (behind, before) = facing < 0 ? (near, far) : (far, near);
        int side = facing < 0 ? 1 : -1;
        // Seen from the front, both legs are behind the belly.
        bool front = MathF.Abs(facing) < .5f;
        Leg(p, kind, V(-4 * side, top - 7), behind, facing, brighter: front ? -.5f : -1);
        if (front) Leg(p, kind, V(4 * side, top - 7), before, facing, brighter: 0);
        if (prop > 0 && !kind.Birdlike) Strut(p, V(-6, top - 7), prop);
        Belly(p, top, kind.Livery, facing: facing);
        if (!front) Leg(p, kind, V(4 * side, top - 7), before, facing, brighter: 0);
        if (prop > 0 && kind.Birdlike) Spade(p, V(before.X - 5, 0), prop);
        if (!front) Hub(p, V(side * (5 - MathF.Abs(facing)), top - 6), 3.4f, brighter: .5f);
    }

    /// <summary>A ribbed hose in a heavy boot, or a strut that bends back at a knee.</summary>
    /// <param name="brighter">Tones by which it is brighter than usual.</param>
    static void Leg(Piece p, Kind kind, Vector2 hip, Boot boot, float facing, float brighter)
    {
        var foot = V(boot.X, boot.Up);
        var hinge = foot + V(boot.Pitch > 0 ? -5 : 6, 0);
        var ankle = Vector2.Transform(foot + V(-facing, 4), Matrix3x2.CreateRotation(boot.Pitch, hinge));
        var knee = (hip + ankle) / 2 + V(facing * (kind.Birdlike ? -3.5f : .5f), 0);
        var hose = Edged(p, Capsule(knee, ankle, 2.7f).Or(Capsule(hip, knee, 2.7f)), Ramp.SteelLight.Brighter(brighter + .5f));
        for (float y = ankle.Y + 2; y < hip.Y && !kind.Birdlike; y += 2) p.Brighten(hose.And(Rows(y, y + 1)), -1.5f);

        float half = float.Lerp(4.5f, 6, MathF.Abs(facing));
        var leather = Edged(p, Pod(foot + V(.5f * facing, 1), half, 4.8f, boxy: 2.7f).And(Rows(foot.Y, 30))
            .Turned(hinge, boot.Pitch), kind.Livery.Trim.Brighter(brighter * .5f + .5f));
        var cap = facing == 1 ? Box(foot.X + 3, foot.Y, 5, 6) : Pod(foot + V(5 * facing, 1), 3.2f, 3, boxy: 2.7f);
        p.Coat(leather.And(cap.Turned(hinge, boot.Pitch)), Ramp.SteelLight.Brighter(.5f));
        p.Mark(Box(MathF.Round(foot.X + (facing + 1) / 2 - half), foot.Y, MathF.Round(2 * half), 1).Turned(hinge, boot.Pitch),
            Ramp.Rubber);
    }

    /// <summary>The strut on which a worker leans back. It slides out from behind his belly.</summary>
    /// <param name="root">Its upper end.</param>
    static void Strut(Piece p, Vector2 root, float length)
    {
        var foot = Vector2.Lerp(root, V(root.X - 10, 1), length);
        Edged(p, Capsule(root, Vector2.Lerp(root, foot, .6f), 1.9f), Ramp.Steel);
        Edged(p, Capsule(root, foot, 1.1f), Ramp.SteelLight.Brighter(1));
        if (length == 1) Edged(p, Box(foot.X - 3, 0, 6, 2), Ramp.Steel.Brighter(1));
    }

    /// <summary>A spade behind a soldier's heel, which digs in and takes the recoil.</summary>
    static void Spade(Piece p, Vector2 heel, float down)
    {
        var tip = V(heel.X - 7, 1 + 5 * (1 - down));
        Edged(p, Capsule(heel + V(0, 5), tip, 1.3f), Ramp.SteelLight);
        Edged(p, Box(tip.X - 2, tip.Y - 1, 3, 5), Ramp.SteelLight.Brighter(1));
    }
}
