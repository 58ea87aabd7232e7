namespace Tarnwel;

// Goes back to an empty tower, or to a saved state. For a part that was saved on the drone's ropes no workshop leads the drone
// any more, so this file does.
public partial class RocketAssembly
{
    /// <summary>
    /// What the drone does with a part that it carried when the party was saved. Away: it flies to the tower. Rest: it holds the
    /// part on its seat there. Reel: it has let go, and reels in its ropes. None: there is no such part.
    /// </summary>
    public enum Carry { None, Away, Rest, Reel }

    /// <summary>Pixels from the rocket's axis within which the drone has arrived.</summary>
    const float ARRIVED = 2;

    /// <summary>Seconds before the drone lets go, and the most that its ropes then take to come in.</summary>
    const float REST_TIME = 3, REEL_TIME = 5;

    /// <summary>Minimum alpha of a pixel that belongs to a module.</summary>
    const int OPAQUE = 9;

    Carry carry;

    /// <summary>Seconds since <see cref="carry"/> changed.</summary>
    float carryT;

    /// <summary>The part on the drone's ropes that comes from a save; null for none.</summary>
    SpriteRenderer carryR;

    /// <summary>Empties the tower at once.</summary>
    public void Reset()
    {
        DropCarried();
        (phase, clock, readyAt, next, fetching) = (Phase.Waiting, 0, -1, 0, false);
        (swapped, carryR, carry, previewing) = (null, null, Carry.None, false);
        for (int i = 0; i < PARTS; i++) (placed[i], mods[i].Enabled, mods[i].Sprite) = (false, false, full[i]);
        // The clamps stay shut around nothing until the assembly begins.
        SetClamps(PARTS);
        ParkArms();
        ClearEffects();
        EndSlowMotion();
        Draw();
    }

    /// <summary>Removes the part that the drone carries from a save, and sends the drone home.</summary>
    void DropCarried()
    {
        if (carry == Carry.None || !drone.Lives()) return;
        drone.Unhook();
        drone.ClearShelf();
        drone.FlyTo(drone.PadSpot);
        carryR.Alive()?.Object.Discard();
    }

    /// <summary>Puts the assembly into a saved state.</summary>
    /// <param name="n">Number of parts on the tower.</param>
    /// <param name="woke">Whether the drone had begun to fetch the parts.</param>
    /// <param name="carrying">Index of the part on the drone's ropes, or −1.</param>
    /// <param name="hang">Pixels from the drone's feet down to the foot of the part that it carries.</param>
    public void Restore(int n, bool woke, int carrying, float hang)
    {
        Reset();
        if (n <= 0 && !woke) return;
        next = Math.Clamp(n, 0, PARTS);
        for (int i = 0; i < next; i++) Seat(i);
        SetClamps(next);
        phase = next == PARTS ? Phase.Ready : Phase.Running;
        if (IsReady) lights.Set(1);
        else if (carrying == next) ResumeCarry(next, hang);
        Draw();
    }

    /// <summary>Puts a finished rocket on the tower at once.</summary>
    public void ForceReady() => Restore(PARTS, woke: true, carrying: -1, hang: 0);

    /// <summary>Hangs a part on the drone, and sends it to the tower.</summary>
    void ResumeCarry(int i, float hang)
    {
        var (sheet, seat, _) = MODS[i];
        if (!drone.Lives() || full[i] == null || Tex.Pixels(full[i], out int w, out int h) is not { } px) return;
        carryR = Root.Parent.AddSprite(sheet, World.LitMaterial, cargoOrder, full[i]);
        carryR.Object.Position = drone.Pos - new Vector2(0, Math.Max(hang, 0));
        var solid = new DroneJet.Solid(Array.ConvertAll(px, pixel => pixel.A >= OPAQUE), w, h);
        drone.Hook(carryR, CargoRopes.OpaqueWidth(px, w) / 2f, CargoRopes.Hooks(px, w, h), CargoRopes.FRONT, solid);
        drone.Ropes.SetAll();
        drone.Loaded = true;
        drone.CarryTo(new(AxisX, seat));
        (carry, carryT, fetching) = (Carry.Away, 0, true);
        Log.Info($"Сборка ракеты: дрон из записи несёт «{SourceOf(i)?.Name ?? sheet}» на вышку");
    }

    void CarryTick(float dt)
    {
        carryT += dt;
        switch (carry)
        {
            case Carry.Away when drone.Landed && Math.Abs(drone.Pos.X - AxisX) < ARRIVED:
                drone.HoldHere();
                (carry, carryT) = (Carry.Rest, 0);
                break;
            case Carry.Rest when carryT >= REST_TIME:
                drone.Unhook();
                drone.ClearShelf();
                (carry, carryT) = (Carry.Reel, 0);
                Delivered(next, carryR);
                break;
            case Carry.Reel when drone.RopesIn || carryT > REEL_TIME:
                drone.FlyTo(drone.PadSpot);
                (carry, carryR) = (Carry.None, null);
                break;
        }
    }
}
