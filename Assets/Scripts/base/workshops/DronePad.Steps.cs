namespace Tarnwel;

// The steps in which the heavy drone takes a part off the pad and sets it down at its goal, in their order.
public partial class DronePad
{
    void FireRopes(HeavyDrone d)
    {
        cargo.R.Object.SetParent(host.Parent);
        (liftFrom, layered) = (CargoAt.Y, false);
        d.Hook(cargo.R, cargo.Half, CargoRopes.Hooks(cargo.Px, cargo.W, cargo.H), CargoRopes.FRONT, cargo.Solid);
        d.FireRopes();
        Go(Pick.Ropes);
    }

    /// <summary>
    /// Puts the weight on the ropes. A drone whose engines have stopped starts them first, while the clamps still hold its feet.
    /// </summary>
    void TakeWeight(HeavyDrone d)
    {
        (d.Loaded, spooled) = (true, d.Parked);
        d.ClearObstacles();
        if (spooled) Climb(d);
        else ClampWant = 0;
        Go(Pick.Release);
    }

    void Unclamp(HeavyDrone d)
    {
        if (d.SpoolLeft <= UNCLAMP_LEAD) ClampWant = 0;
        if (ClampWant > 0 || ClampT > 0) return;
        if (!spooled) Climb(d);
        Go(Pick.Lift);
    }

    static void Climb(HeavyDrone d) => d.HoverAt(d.Pos + new Vector2(0, LIFT_CLIMB));

    void SetOff(HeavyDrone d)
    {
        d.CarryTo(drop);
        Go(Pick.Away);
    }

    void Carry(HeavyDrone d)
    {
        if (!awaySent && Math.Abs(CargoAt.X - perch.X) > AWAY_FROM)
        {
            (awaySent, LegWant) = (true, 0);
            Away?.Invoke();
        }
        if (!LandedAt(drop.X)) return;
        d.HoldHere();
        Go(Pick.Rest);
    }

    void SetDown(HeavyDrone d)
    {
        d.Unhook();
        d.ClearShelf();
        (cargo.R.Object.Position, cargo.R.Order) = (Maths.Round(CargoAt.X, CargoAt.Y), groundOrder);
        if (cargo.Name != null) cargo.R.Object.Name = cargo.Name;
        delivered?.Invoke(cargo.R);
        delivered = null;
        Go(Pick.Reel);
    }

    void Dismiss(HeavyDrone d)
    {
        d.Unperch();
        d.FlyTo(d.PadSpot);
        EndJob();
        Done?.Invoke(d);
    }

    /// <summary>
    /// Ends the job of a drone that has vanished. A part that it had set down stays there; any other vanishes, too.
    /// </summary>
    void LoseDrone()
    {
        var (gone, setDown) = (Drone, pick == Pick.Reel);
        if (!setDown) cargo.R.Alive()?.Object.Discard();
        EndJob();
        ClampWant = 0;
        if (setDown) Done?.Invoke(gone);
        else Lost?.Invoke();
    }

    void EndJob()
    {
        (Drone, cargo, delivered, LegWant) = (null, null, null, 0);
        Go(Pick.Idle);
    }
}
