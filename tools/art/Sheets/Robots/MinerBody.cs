using static Tarnwel.Art.Form;
using static Tarnwel.Art.RobotBodies;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.Timing;
using static Tarnwel.Art.WalkerKit;

namespace Tarnwel.Art;

/// <summary>The miner, with a hopper of ore on its back and a drill in its arms.</summary>
static class MinerBody
{
    /// <summary>
    /// Half the width of the base sheet. From column 37 on (Wreck.DRILL_FROM) it shows the drill alone, which the game
    /// cuts out to lay it beside a wreck.
    /// </summary>
    const int Half = 26;

    /// <summary>Pictures of the spinning drill for each pose of the body.</summary>
    const int Spins = 4;

    public static readonly Sheet[] Sheets =
    [
        Body("body_worker_drill", high: 33, (p, pose) =>
        {
            int thrust = pose is Fire or Push ? 1 : 0;
            Hopper(p);
            Chest(p, RobotRamps.Miner, half: 11);
            Drill(p, thrust, thread: pose * 4 / 3);
            Arm(p, V(-6, 9), V(3 + thrust, 5), RobotRamps.Miner);
        }, half: Half),
        Body("body_worker_drill_spin", high: 33, (p, frame) => Bite(p, frame / Spins, frame % Spins), half: Half + 4,
            frames: Poses * Spins),
        Body("body_worker_drill_idle", high: 46, DustOff, frames: DustFrames, deep: 14),
        BodyTurn.Sheet("body_worker_drill", "head_worker_miner", neck: 15, (p, turn) =>
        {
            p.Aside(turn.Shift(BodyTurn.Back, 18, late: 8), () => Hopper(p));
            Chest(p, RobotRamps.Miner, half: 11);
            // How much of the drill's length one sees.
            float seen = turn.X(BodyTurn.Chest, 1) / .866f, side = 6 * (1 - seen);
            if (!turn.Behind(BodyTurn.FarArm)) Arm(p, V(turn.X(BodyTurn.FarArm, 11.5f), 9), V(side, 4), RobotRamps.Miner);
            DrillAhead(p, seen);
            Arm(p, V(turn.X(BodyTurn.NearArm, 11.5f), 9), V(3 * seen - side, 5 - side / 6), RobotRamps.Miner);
        }),
    ];

    /// <summary>The drill at work. Pushed into the rock, it shakes the whole robot, and the ore in the hopper jumps.</summary>
    static void Bite(Piece p, int pose, int spin)
    {
        bool pushed = pose is Fire or Push;
        int shake = pushed ? spin % 2 : 0, thrust = pushed ? 2 : 0;
        Hopper(p, jump: pushed ? spin : 0);
        p.Aside(V(pushed ? 1 : 0, 0), () => Chest(p, RobotRamps.Miner, half: 11));
        p.Aside(V(0, shake), () => Drill(p, thrust, thread: spin));
        Arm(p, V(pushed ? -5 : -6, 9), V(3 + thrust, 5 + shake), RobotRamps.Miner);
    }

    const int DustFrames = 38;

    /// <summary>
    /// It knocks the dust off its drill with two slaps, holds it up before its moustache and blows away the rest, as from the
    /// muzzle of a gun. The tip glints; it lets the drill run for a moment and lowers it.
    /// </summary>
    static void DustOff(Piece p, int frame)
    {
        const int Slap = 5, Slap2 = 9, Blow = 16, Glint = 24, Run = 28, Low = 32;
        bool runs = frame is >= Run and < Low;
        // Turn of the drill in hundredths of a radian. A slap knocks its tip down.
        float lift = Keyed(frame, (0, default), (Slap - 1, new(25)), (Slap, new(-20)), (Slap + 3, new(25)), (Slap2, new(-25)),
            (Slap2 + 3, new(10)), (Blow - 2, new(80)), (Low, new(80)), (DustFrames - 3, new(-8)), (DustFrames - 1, default)).X
            / 100;
        var held = V(3, 5) + V(-1, -.6f) * lift * 2;
        var hand = frame switch
        {
            Slap - 2 or Slap2 - 2 => V(7, 11),
            Slap - 1 or Slap2 - 1 => V(9, 15),
            Slap or Slap2 => V(13, 11),
            Slap + 1 or Slap2 + 1 => V(12, 12),
            _ => held,
        };
        Hopper(p, jump: frame is Slap or Slap2 ? 1 : runs ? frame : 0);
        Chest(p, RobotRamps.Miner, half: 11);
        p.Aside(V(0, runs ? frame % 2 : 0), () => Drill(p, 0, thread: runs ? frame * 3 : 0, lift));
        Arm(p, V(-6, 9), hand, RobotRamps.Miner);
        Crumbs(p, frame - Slap, many: 7);
        Crumbs(p, frame - Slap2, many: 5);
        Breath(p, frame - Blow);
        if (frame is >= Glint and < Glint + 3) Glitter(p, V(4, 6) + Toward(lift) * 20, frame == Glint + 1 ? 4 : 2);
    }

    /// <summary>A cloud that leaps off the drill at a slap, and the crumbs that fall out of it.</summary>
    static void Crumbs(Piece p, int age, int many)
    {
        if (age is < 0 or > 6) return;
        for (int i = 0; i < many; i++)
        {
            float along = i / (many - 1f), x = 13 + 13 * along + age * (.2f + 1.4f * Noise.Roll(i, 1));
            float rise = 5 * Hump(along * .8f + .1f) + age * (1 + 2 * Noise.Roll(i, 2));
            if (age < 5) Puff(p, V(x, 6 + rise), 2 + 2 * Noise.Roll(i, 3) - age * .5f);
            var crumb = Box(MathF.Floor(x), MathF.Floor(3 - 2 * along - age * age * .6f), 2, 1 + i % 2);
            p.Mark(crumb, Ramp.Copper.NoOutline.Brighter(1));
        }
    }

    /// <summary>What it blows off the tip: a jet at first, then a cloud that drifts away.</summary>
    static void Breath(Piece p, int age)
    {
        if (age is < 0 or > 7) return;
        for (int i = 0; i < 5; i++)
        {
            float flown = age * 3.4f - i * 2.4f;
            if (flown > 0)
                Puff(p, V(16 + flown, 20 + flown * .12f + i % 2 * 3), Math.Min(1.4f + flown * .3f, 5.6f - age * .6f));
        }
    }

    static void Puff(Piece p, Vector2 at, float radius)
    {
        if (radius > .7f) p.Mark(Ball(at, radius), Ramp.Dust.NoOutline.Brighter(.5f));
    }

    /// <summary>A hopper with lumps of ore.</summary>
    /// <param name="jump">Number of the picture in which they jump; 0 while they lie still.</param>
    static void Hopper(Piece p, int jump = 0)
    {
        int lump = 0;
        foreach (var (x, y) in ((int, int)[])[(-16, 20), (-19, 17), (-13, 17)])
        {
            int up = jump > 0 && (jump + lump++) % 3 == 0 ? 2 : 0;
            Edged(p, Chamfer(x - 3, y - 3 + up, 6, 6, cut: 1.6f, cutBelow: 1), Ramp.Copper.Brighter(1), bevel: 1);
        }
        p.Add(Poly(-17, 2, -22, 15, -9, 15, -9, 2), Ramp.Steel.Brighter(.5f));
        p.Add(Box(-23, 14, 14, 2), Ramp.SteelLight.Brighter(.5f));
    }

    /// <summary>The drill, which points forward.</summary>
    /// <param name="thrust">Pixels by which it is pushed forward.</param>
    /// <param name="thread">Pixels by which the thread has moved on; with four it looks as before.</param>
    /// <param name="lift">Radians by which its tip is raised.</param>
    static void Drill(Piece p, int thrust, int thread, float lift = 0)
    {
        Form Held(Form form) => form.Turned(V(4, 6), lift);
        var bit = p.AddSmooth(Held(Tapered(V(12 + thrust, 6), V(24 + thrust, 6), (Share: 0, Half: 5.4f), (.4f, 4.2f), (1, .6f))),
            Ramp.SteelLight.Brighter(1));
        for (int x = 9 + thread % 4; x < 25 + thrust; x += 4)
            p.Brighten(bit.And(Held(Poly(x, 0, x + 3, 12, x + 4.3f, 12, x + 1.3f, 0))), -2);
        Edged(p, Held(Rod(V(4, 6), V(11, 6), 4.6f)), Ramp.Steel);
        Edged(p, Held(Rod(V(10 + thrust, 6), V(13 + thrust, 6), 6)), Ramp.Hazard.Brighter(.5f));
    }

    /// <summary>The drill as it turns to the viewer, until one looks at its tip.</summary>
    /// <param name="seen">Share of its length that one sees.</param>
    static void DrillAhead(Piece p, float seen)
    {
        float round = 1 - seen;
        Edged(p, Capsule(V(4 * seen, 6), V(10 * seen, 6), 4.6f), Ramp.Steel);
        Edged(p, Ball(V(12 * seen, 6), 2 + 4 * round, 6), Ramp.Hazard.Brighter(.5f));
        var bit = p.AddSmooth(Ball(V(13.5f * seen, 6), 1 + 3.6f * round, 4.6f), Ramp.SteelLight.Brighter(1));
        if (seen > .1f)
            bit = bit.Or(p.AddSmooth(Tapered(V(13.5f * seen, 6), V(25 * seen, 6), (Share: 0, Half: 4.6f), (.4f, 3.8f), (1, .6f)),
                Ramp.SteelLight.Brighter(1)));
        for (float r = 1.6f; r < 5; r += 2)
            p.Brighten(bit.And(Ring(V(13.5f * seen + (5 - r) * 2.4f * seen, 6), r + .5f, r - .5f)), -2);
        p.Mark(Ball(V(25 * seen, 6), .8f), Ramp.Ivory.Brighter(2));
    }
}
