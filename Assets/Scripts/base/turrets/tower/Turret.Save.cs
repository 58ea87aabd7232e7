namespace Tarnwel;

// A turret's record in a saved game. The orb has its own record, and seats itself again.
public partial class Turret
{
    public TurretSave Capture() => new()
    {
        x = X, side = Side, state = (int)State, tiers = Tiers, paid = paid, printT = printT, driveTo = driveTo,
        digPaid = digPaid, digOrdered = digOrdered, digT = digT, tagged = Tagged,
    };

    /// <summary>
    /// Restores a turret. If it was driving to a new place, it stands up where it is and chooses its place again.
    /// </summary>
    public void Restore(TurretSave s)
    {
        if (!float.IsNaN(s.x)) X = s.x;
        if (s.side is -1 or 1) Side = s.side;
        (State, paid, printT, driveTo) = ((Phase)s.state, s.paid, s.printT, s.driveTo);
        (digPaid, digOrdered, digT) = (s.digPaid, s.digOrdered, s.digT);
        while (Tiers < Math.Min(s.tiers, TIERS)) RaiseTier();
        Robot.ReleaseAll(Robot.Claim.Heap, this);
        if (s.tagged && StillHeap) PlantBeacon(landed: true);
        if (Travelling || MastDone) State = MastDone ? Phase.Ready : Phase.Idle;
        if (State == Phase.Idle && TierPaid) AskForIron();
        switch (State)
        {
            case Phase.Heap: break;
            case Phase.Digging: ShowDigging(); break;
            case Phase.Sealed: SetSheet(deadF); break;
            case Phase.Ready: Spr.Enabled = false; break;
            default:
                SetSheet(deadF);
                SpawnAntenna();
                // The printer is awake already, and its antenna is out if it waits for energy.
                (liveT, antennaT) = (LIVE_WARM, CanAccept() ? antennaF.Length - 1 : 0);
                break;
        }
    }
}
