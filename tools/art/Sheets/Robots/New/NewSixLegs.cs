using static Tarnwel.Art.Form;
using static Tarnwel.Art.SpiderChassis;

namespace Tarnwel.Art;

/// <summary>
/// How the six-legged chassis of the second look walk, settle down and turn. All their feet are placed from above and then seen
/// from where the viewer stands.
/// </summary>
/// <param name="Half">Half the width, and High the height, of the sheets.</param>
/// <param name="Reach">Pixels from the middle to the outermost feet.</param>
/// <param name="Cycle">Number of frames in a walk. In as many as "Planted" says a foot is on the ground.</param>
/// <param name="Pace">Pixels of ground that pass in a frame.</param>
sealed record NewSixLegs(string Name, int Half, int High, float Reach, int Cycle, int Planted, float Pace,
    Action<Piece, NewSixLegs.Pose> Paint)
{
    /// <summary>A leg as the viewer sees it.</summary>
    /// <param name="Side">Where it points: 1 is right, −1 left.</param>
    /// <param name="Depth">1 is towards the viewer, −1 away from him.</param>
    /// <param name="Rest">How far it has settled down, from 0 to 1.</param>
    public readonly record struct Leg(Seat Seat, Vector2 Foot, float Side, float Depth, float Rest);

    /// <param name="Legs">All six, back to front.</param>
    /// <param name="Rest">How far the chassis has settled down, from 0 to 1.</param>
    /// <param name="Facing">1 is right, 0 towards the viewer, −1 left.</param>
    /// <param name="Up">Pixels by which the walk has raised it.</param>
    /// <param name="Tick">Frame of the loop at rest.</param>
    public readonly record struct Pose(Leg[] Legs, float Rest, float Facing = 1, int Up = 0, int Tick = 0)
    {
        public IEnumerable<Leg> Far => Legs.Where(leg => leg.Depth < 0);
        public IEnumerable<Leg> Near => Legs.Where(leg => leg.Depth >= 0);
    }

    /// <param name="work">How far it stays settled for work.</param>
    /// <param name="life">Where a foot is in a frame of the loop at rest, beside its place; null without a loop.</param>
    public IEnumerable<Sheet> Tapes(float work, Func<Seat, int, Vector2>? life = null)
    {
        yield return Tape("", Cycle, frame =>
            new(Seen(seat => (0, Stride(seat, frame))), Rest: 0, Up: frame * 4 / Cycle % 2));
        yield return Tape("_fold", 5, frame =>
            new(Seen(seat => Settling(seat, frame)), Rest: Timing.Progress(frame, 0, 4)));
        yield return Tape("_stand", 1, _ => new(Seen(_ => (1, default)), Rest: 1));
        yield return Tape("_work", 1, _ => new(Seen(_ => (work, default)), Rest: 1));
        yield return Tape("_turn", TurnView.Frames, Turning);
        if (life != null)
            yield return Tape("_idle", RobotChassis.Loop, frame =>
                new(Seen(seat => (1, life(seat, frame))), Rest: 1, Tick: frame));
    }

    Sheet Tape(string tape, int frames, Func<int, Pose> pose) =>
        new(Name + tape, 2 * Half, High, frames, foot: (Half, 0), (c, frame) =>
        {
            var p = new Piece(-Half, 0, 2 * Half, High);
            Paint(p, pose(frame));
            p.Put(c, relief: 0);
        });

    Vector2 Stride(Seat seat, int frame)
    {
        int i = (frame + (seat.Leads ? 0 : Cycle / 2)) % Cycle;
        float back = (Planted - 1) / 2f;
        if (i < Planted) return V((back - i) * Pace, 0);
        float swung = (i - Planted + 1f) / (Cycle - Planted + 1);
        return V((2 * swung - 1) * back * Pace, MathF.Round(3.4f * Timing.Hump(swung)));
    }

    /// <summary>Three legs go to their places first, then the others: a foot that moves is in the air.</summary>
    (float, Vector2) Settling(Seat seat, int frame)
    {
        float done = Timing.Progress(frame, seat.Leads ? 0 : 2, seat.Leads ? 2 : 4);
        return (done, Stride(seat, frame: 0) * (1 - done) + V(0, done == .5f ? 3 : 0));
    }

    /// <summary>
    /// It scuttles round on the spot. As it may be off already, no foot stays on the ground for more than a frame. The first and
    /// the last picture lie between those of the turn and the one at rest.
    /// </summary>
    Pose Turning(int frame)
    {
        float angle = (frame + 1) * MathF.PI / (TurnView.Frames + 1);
        float settled = frame % (TurnView.Frames - 1) == 0 ? .35f : 0;
        return new(Seen(seat => (settled, V(0, seat.Leads == (frame % 2 == 0) ? 2 : 0)), angle), Rest: 0, MathF.Cos(angle));
    }

    /// <param name="act">Returns how far a leg has settled, and where its foot is beside its place.</param>
    /// <param name="angle">Radians by which the chassis has turned to the viewer.</param>
    Leg[] Seen(Func<Seat, (float Settled, Vector2 Off)> act, float angle = 0)
    {
        var (sin, cos) = MathF.SinCos(angle);
        return [.. Seats.Select(seat =>
        {
            var (rest, off) = act(seat);
            float ahead = seat.I * (1 - .25f * rest), aside = (seat.I == 0 ? 1 : .65f) * (seat.Near ? 1 : -1);
            float depth = ahead * sin + aside * cos, side = (ahead * cos - aside * sin) * (.86f + .14f * depth);
            return new Leg(seat, Vector2.Round(V(side * Reach + off.X * cos, off.Y)), side, depth, rest);
        }).OrderBy(leg => leg.Depth)];
    }
}
