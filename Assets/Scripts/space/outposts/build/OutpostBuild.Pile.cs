namespace Tarnwel;

// What happens at the depot: a pair of drones waits until its piece lies free, hooks it, and lifts it clear of the others.
public partial class OutpostBuild
{
    /// <summary>
    /// PILE_WAIT: pixels above a piece at which a pair of drones waits until nothing lies on the piece. LIFT_UP: pixels above the
    /// pile to which a part is lifted.
    /// </summary>
    const float PILE_WAIT = 22, LIFT_UP = 16;

    /// <summary>
    /// Seconds of a lift, besides those for its height: for every part, for one that lies turned, and for a mirrored one.
    /// </summary>
    const float LIFT_BASE = 0.4f, TURN_EXTRA = 0.3f, SPIN_EXTRA = 0.2f;

    /// <summary>Pixels per second at which a part rises.</summary>
    const float LIFT_RATE = 110;

    /// <summary>Seconds in which the ropes tighten.</summary>
    const float TENSE = 0.14f;

    /// <summary>Share of the rise after which the drones follow.</summary>
    const float DRONES_AFTER = 0.3f;

    /// <summary>The goal for FlyPair at which the ropes reach down to the top of the piece in the pile.</summary>
    Vector2 OverPiece(Cargo c) => depot.Pos + c.Piece.Center + new Vector2(0, c.PosedHalf - c.Geo.HookL.Y);

    /// <summary>Whether other pieces still lie on this one.</summary>
    bool Pressed(Cargo c)
    {
        foreach (int row in c.Piece.Above)
            if (depot.Has(DepotPile.All[row].Frame)) return true;
        return false;
    }

    void ToDepot(Pair pair, Cargo c, float dt)
    {
        bool busy = Pressed(c) || depot.CraneBusy;
        if (!FlyPair(pair, OverPiece(c) + new Vector2(0, busy ? PILE_WAIT : 0), dt) || busy || !pair.Stowed) return;
        pair.From = c.P = depot.Pos + c.Piece.Center;
        c.MakeHold(depot.PileRoot);
        c.Pose(u: 0, shown: false);
        pair.A.Rope.Aim([c.HookNow(c.Geo.HookL, u: 0)], front: [true], DRONE_ORDER - 1);
        pair.B.Rope.Aim([c.HookNow(c.Geo.HookR, u: 0)], front: [false], DRONE_ORDER - 1);
        pair.A.Rope.Fire();
        pair.B.Rope.Fire();
        pair.Go(Step.Grab);
    }

    void Grab(Pair pair, Cargo c, float dt)
    {
        FlyPair(pair, OverPiece(c), dt);
        if (!pair.A.Rope.Set || !pair.B.Rope.Set) return;
        depot.Take(c.Piece.Frame);
        c.Grabbed = true;
        if (jobs.TrueForAll(static job => job.Grabbed)) LetDepot();

        var center = c.Piece.Center;
        float half = Math.Max(c.Geo.Width / 2, c.PosedHalf);
        (pair.Acc, pair.Out, pair.DA, pair.DB) = (default, false, pair.A.P - Bob(pair.A), pair.B.P - Bob(pair.B));
        pair.Clear = depot.Pos.Y + Math.Max(depot.TopIn(center.X - half, center.X + half), center.Y + c.PosedHalf);
        pair.To = new(pair.From.X, pair.Clear + LIFT_UP + c.Geo.Height / 2);
        pair.LiftT = LIFT_BASE + (pair.To.Y - pair.From.Y) / LIFT_RATE
            + (c.Piece.Angle != 0 ? TURN_EXTRA : 0) + (c.Piece.Flip ? SPIN_EXTRA : 0);
        pair.Go(Step.Lift);
        c.Pose(u: 0, shown: true);
    }

    void Lift(Pair pair, Cargo c, float dt)
    {
        float risen = Maths.Share(TENSE, pair.LiftT, pair.T), u = Ease.Smooth(risen);
        c.P = Maths.Lerp(pair.From, pair.To, u);
        c.Pose(u, shown: true);
        pair.A.Rope.SetHook(0, c.HookNow(c.Geo.HookL, u));
        pair.B.Rope.SetHook(0, c.HookNow(c.Geo.HookR, u));

        var foot = pair.To + c.Geo.Base - c.Geo.Mid;
        var (a, b) = Spots(c, foot, ROPE_CARRY);
        float follow = Ease.Smooth(Maths.Share(DRONES_AFTER, 1, risen));
        Lead(pair.A, Maths.Lerp(pair.DA, a, follow), dt);
        Lead(pair.B, Maths.Lerp(pair.DB, b, follow), dt);
        pair.LastV = pair.MeanV;

        if (!pair.Out && c.P.Y - c.Geo.Height / 2 >= pair.Clear)
        {
            pair.Out = true;
            c.AttachTo(Object, DRONE_ORDER - 1);
            Puff(new(c.P.X, pair.Clear));
        }
        if (pair.T < pair.LiftT) return;
        // P was the place of the part's middle, and is that of its foot from now on.
        (c.P, c.V, c.Lifted) = (foot, default, true);
        pair.A.Rope.SetHook(0, c.Geo.HookL);
        pair.B.Rope.SetHook(0, c.Geo.HookR);
        pair.Go(Step.Carry);
    }
}
