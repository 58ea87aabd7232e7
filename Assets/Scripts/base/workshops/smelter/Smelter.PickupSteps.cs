namespace Tarnwel;

// The steps in which a drone fetches the finished engine, in their order.
public sealed partial class Smelter
{
    /// <summary>Lets the drone, which has come in above the roof, sink to its place over the engine.</summary>
    void Sink()
    {
        arrivedAbove = drone.Pos.Y - hoverBase.Y;
        Go(Pick.Wait);
    }

    void LowerRopes()
    {
        var (first, last) = Tex.InkX(cargoR.Sprite);
        hooks = CargoRopes.Hooks(engPx, engW, engH);
        drone.Hook(cargoR, half: (first < 0 ? engW : last - first + 1) / 2f, hooks, CargoRopes.FRONT, cargoSolid);
        drone.Ropes.Lower(DANGLE_LEN);
        Go(Pick.Lower);
    }

    /// <summary>Lets one arm after the other hang its rope on the engine. Each rope pulls the drone a little lower.</summary>
    /// <param name="before">Seconds in this step until the previous frame.</param>
    void HangRopes(float before)
    {
        for (int i = 0; i < ARMS; i++)
        {
            float now = AttachT(i), was = before - ATTACH_STEP * i;
            if (was < GRAB_AT && now >= GRAB_AT) (grabPt[i], pullWant) = (arms[i], pullWant + PULL_STEP);
            if (Within(now, GRAB_AT, GRAB_AT + PULL_T)) drone.Ropes.Grab(i, arms[i] + new Vector2(X, 0));
            if (was < GRAB_AT + PULL_T && now >= GRAB_AT + PULL_T) drone.Ropes.Latch(i);
        }
        // Each rope pulls the drone lower. The engine mustn't sink into its dock with it once the last one holds.
        drone.Rehang();
    }

    /// <summary>Where an arm's tip is to be: first at the end of its rope, then on the way to the engine with it.</summary>
    (Vector2 At, Grip Grip) RopeTarget(int arm)
    {
        Vector2 origin = new(X, 0);
        if (AttachT(arm) < GRAB_AT) return (drone.Ropes.End(arm) - origin, Grip.Quick);
        float dragged = Ease.Smooth((AttachT(arm) - GRAB_AT) / PULL_T);
        return (Maths.Lerp(grabPt[arm], cargoR.Object.Position + hooks[arm] - origin, dragged), Grip.Hold);
    }

    void FlyOff()
    {
        drone.Loaded = true;
        drone.ClearObstacles();
        drone.CarryTo(drop);
        Go(Pick.Away);
    }

    void Arrive()
    {
        drone.HoldHere();
        Go(Pick.Rest);
    }

    void SetDown()
    {
        drone.Unhook();
        drone.ClearShelf();
        (cargoR.Object.Position, cargoR.Order) = (Maths.Round(cargoR.Object.Position), groundOrder);
        Go(Pick.Reel);
        delivered?.Invoke(cargoR);
    }

    void SendHome()
    {
        drone.Jet.RemoveSolid(factorySolid);
        drone.FlyTo(drone.PadSpot);
        EndPickup();
        Reset();
    }

    /// <summary>Puts an engine that wasn't set down yet back on the dock, for the next drone.</summary>
    void LoseDrone()
    {
        if (pick == Pick.Reel) Reset();
        else
        {
            cargoR.Alive()?.Object.Discard();
            stage = Stage.Done;
        }
        EndPickup();
    }

    void EndPickup()
    {
        (drone, cargoR, cargoSolid, delivered, pick) = (null, null, null, null, Pick.None);
        pull = pullV = pullWant = 0;
        armsR.Order = Band + L_GEAR;
    }
}
