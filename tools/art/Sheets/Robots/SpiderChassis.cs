using static Tarnwel.Art.Form;
using static Tarnwel.Art.RobotChassis;
using static Tarnwel.Art.WalkerKit;

namespace Tarnwel.Art;

/// <summary>
/// Robots' chassis with six armoured legs. At rest they draw them in and lock their knees. A worker then drums with his near feet
/// as if with fingers, and a gardener rakes the soil. A soldier stands as he shoots: his feet must not jump with every shot.
/// </summary>
static class SpiderChassis
{
    /// <summary>A leg's place: -1 for the hind one, 0 for the middle one, 1 for the front one.</summary>
    public readonly record struct Seat(int I, bool Near)
    {
        /// <summary>Three legs step together, and then the other three.</summary>
        public bool Leads => I == 0 == Near;
    }

    /// <summary>What a leg does.</summary>
    /// <param name="Tuck">How far it is drawn in, from 0 to 1.</param>
    /// <param name="Off">Where its foot is beside the usual place.</param>
    readonly record struct Act(float Tuck = 0, Vector2 Off = default);

    /// <param name="Depth">How far it lies towards the viewer; below 0 it is behind the belly.</param>
    readonly record struct Limb(Vector2 Hip, Vector2 Knee, Vector2 Foot, float Depth);

    /// <summary>All legs, back to front.</summary>
    public static readonly Seat[] Seats = [new(-1, false), new(1, false), new(0, false), new(-1, true), new(1, true), new(0, true)];

    public static readonly Sheet[] Sheets =
    [
        .. Tapes("chassis_hexapod", Worker, mount: 14, rest: 1, Drum),
        .. Tapes("chassis_garden_spider", Gardener, mount: 11, rest: 1, Rake),
        .. Tapes("chassis_soldier_spider", Soldier, mount: 14, rest: .5f),
    ];

    /// <param name="rest">How far the legs are drawn in at rest.</param>
    /// <param name="life">What a leg does in a frame of the loop at rest. Null for those who shoot at rest.</param>
    static IEnumerable<Sheet> Tapes(string name, Livery livery, int mount, float rest, Func<Seat, int, Act>? life = null)
    {
        Sheet Tape(string tape, int frames, Func<Seat, int, Act> act) => Chassis(name + tape, mount, (p, frame) =>
        {
            int top = mount + (tape == "" ? Bob(frame) : 0);
            Stand(p, livery, top, mount - 5, [.. Seats.Select(seat => Placed(seat, top, act(seat, frame)))]);
        }, half: 28, frames);

        yield return Tape("", Walk, (seat, frame) => new(Off: Stride(seat, frame)));
        yield return Tape("_fold", 5, (seat, frame) => Fold(seat, frame, rest));
        yield return Tape("_stand", 1, (_, _) => new(rest));
        yield return Tape("_work", 1, (_, _) => new(life == null ? rest : rest / 2));
        yield return Chassis(name + "_turn", mount, (p, frame) =>
        {
            var limbs = Seats.Select(seat => Turned(seat, mount, frame)).OrderBy(limb => limb.Depth);
            Stand(p, livery, mount, mount - 5, [.. limbs], Turn[frame]);
        }, half: 28, Turn.Length);
        if (life != null) yield return Tape("_idle", Loop, life);
    }

    static Vector2 Stride(Seat seat, int frame) => Step(frame + (seat.Leads ? 0 : Walk / 2), step: 2);

    /// <summary>Three legs are drawn in first, then the others: a foot that moves is in the air.</summary>
    static Act Fold(Seat seat, int frame, float rest)
    {
        float done = Timing.Progress(frame, seat.Leads ? 0 : 2, seat.Leads ? 2 : 4);
        return new(done * rest, Stride(seat, frame: 0) * (1 - done) + V(0, done == .5f ? 3 : 0));
    }

    static Act Drum(Seat seat, int frame)
    {
        bool up = seat.Near && frame is >= 8 and < 23 && (frame - 8) % 5 == 1 - seat.I;
        return new(1, V(0, up ? 3 : 0));
    }

    /// <summary>Three strokes of the near front leg: it reaches out and draws its foot back over the ground.</summary>
    static Act Rake(Seat seat, int frame)
    {
        if (seat is not (1, true) || frame is < 8 or >= 23) return new(1);
        var (reach, up) = ((frame - 8) % 5) switch { 0 => (.6f, 4), 1 => (1, 0), 2 => (.7f, 0), 3 => (.35f, 0), _ => (0f, 0) };
        return new(1 - reach, V(5 * reach, up));
    }

    static Limb Placed(Seat seat, int top, Act act)
    {
        int i = seat.I;
        float usual = seat.Near ? i * 19 : i * 12 + 2;
        var foot = Vector2.Round(V(usual * (1 - .3f * act.Tuck), 0) + act.Off);
        Vector2 walking = V((usual + act.Off.X) * .75f + i, top - (i == 0 ? 5 : 3));
        Vector2 locked = V(usual * .85f + i, top + (i == 0 ? -5 : 1));
        var knee = Vector2.Lerp(walking, locked, act.Tuck) + V(0, act.Off.Y / 2);
        return new(V(i * 6, top - 5), knee, foot, seat.Near ? 1 : -1);
    }

    /// <summary>A leg in the turn: the chassis is seen from ever more to its front, and scuttles round.</summary>
    static Limb Turned(Seat seat, int top, int frame)
    {
        var (sin, cos) = MathF.SinCos((frame + 1) * MathF.PI / 6);
        // From above: ahead, and to the side that is near at first.
        float ahead = seat.I * 17, aside = (seat.I == 0 ? 17 : 11) * (seat.Near ? 1 : -1);
        float x = ahead * cos - aside * sin, depth = ahead * sin + aside * cos;
        var foot = V(MathF.Round(x), seat.Leads == (frame % 2 == 0) ? 2 : 0);
        return new(V(x * .35f, top - 5), V(x * .85f, top - 3 + foot.Y / 2), foot, depth);
    }

    static void Stand(Piece p, Livery livery, int top, float deep, Limb[] limbs, float facing = 1)
    {
        foreach (var limb in limbs.Where(limb => limb.Depth < 0)) Leg(p, livery, limb);
        Belly(p, top, livery, deep, facing);
        foreach (var limb in limbs.Where(limb => limb.Depth >= 0)) Leg(p, livery, limb);
    }

    static void Leg(Piece p, Livery livery, Limb limb)
    {
        var (hip, knee, foot, depth) = limb;
        float brighter = depth < 0 ? -1 : .5f;
        Edged(p, Capsule(hip, knee, 1.8f), Ramp.SteelLight.Brighter(brighter));
        var shin = Edged(p, Tapered(knee, foot, (Share: -.15f, Half: 1.6f), (.2f, 3.2f), (.65f, 2.4f), (1, 1)),
            livery.Trim.Brighter(brighter));
        p.Coat(shin.And(Rows(foot.Y, foot.Y + 3)), Ramp.SteelLight);
        if (depth >= 0) p.Mark(Ball(knee, 1.6f), Ramp.Steel.Brighter(1));
    }
}
