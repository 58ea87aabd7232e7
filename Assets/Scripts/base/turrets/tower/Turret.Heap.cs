namespace Tarnwel;

// The heap of soil as which a turret begins: a hero throws a beacon onto it and pays, and a repairman digs out the dead printer
// that is to build the mast.
public partial class Turret
{
    /// <summary>Frames per second of the heap's opening.</summary>
    const float OPEN_FPS = 12;

    /// <summary>Pixels above the ground at which a digging robot aims.</summary>
    const float DIG_AIM_Y = 10;

    /// <summary>Pixels from the heap's foot to its beacon.</summary>
    static readonly Vector2 BUG_AT = new(26, 0);

    /// <summary>The beacon ("bug") that a hero threw here; null before that.</summary>
    Beacon bug;

    /// <summary>Whether the digging is paid.</summary>
    bool digOrdered;

    /// <summary>
    /// digPaid: grams. digT: seconds of digging done. workT: seconds for which a robot still counts as working. openT:
    /// not seconds, but frames of the heap's opening that have gone by.
    /// </summary>
    float digPaid, digT, workT, openT;

    /// <summary>Grams that the digging costs.</summary>
    public static int DigCost => Maths.RoundInt(Cfg.heapDigCost);

    bool StillHeap => State is Phase.Heap or Phase.Digging;

    /// <summary>Whether a beacon has landed on the heap.</summary>
    public bool Tagged => bug is { Landed: true };

    /// <summary>Whether the digging is paid and not finished; also true while a robot digs.</summary>
    public bool NeedsDig => digOrdered && StillHeap;

    /// <summary>Whether a robot is digging right now.</summary>
    public bool Working => workT > 0;

    /// <summary>How much of the heap is dug away, 0 to 1.</summary>
    public float DugK => State == Phase.Heap ? 0 : State == Phase.Digging ? DigSite.Share(digT, Cfg.heapDigTime) : 1;

    /// <summary>The robot that has taken on the digging, even if it is still on its way; null for none.</summary>
    public Robot Fixer => Robot.HolderOf(Robot.Claim.Heap, this);
    public Vector2 DigAim => Pos + new Vector2(0, DIG_AIM_Y);

    /// <summary>Lets a robot dig for one frame; returns true when the heap is dug away.</summary>
    public bool Dig(float dt)
    {
        if (!StillHeap) return true;
        if (State == Phase.Heap)
        {
            (State, digT) = (Phase.Digging, 0);
            Sfx.At("heap_start", X);
        }
        workT = DigSite.WORK_LINGERS;
        digT += dt;
        ShowDigging();
        if (DugK < 1) return false;
        SetSheet(deadF);
        State = Phase.Sealed;
        Robot.ReleaseAll(Robot.Claim.Heap, this);
        DropBeacon();
        Sfx.At("heap_done", X);
        return true;
    }

    void ShowDigging()
    {
        SetSheet(openF);
        Frame = (int)(DugK * Frames);
    }

    void TendHeap(float dt)
    {
        // Walkers pass in front of the heap, and behind the printer that comes out of it.
        if (OnFrontBand) Spr.Order = (StillHeap ? BandBehind : Band) + L_MAIN;
        workT = Math.Max(0, workT - dt);
        bug?.Tick(dt, calling: NeedsDig && !Working, alive: StillHeap);
        if (!StillHeap) DropBeacon();
        if (State != Phase.Heap) return;
        if (bug == null && Beacon.Thrower(this, BUG_AT) is { } hero) PlantBeacon(landed: false, hero);
        if (!digOrdered) bug?.DrawNeed(DigCost, digPaid);
    }

    void PlantBeacon(bool landed, Protagonist by = null) => bug ??= DigSite.NewBeacon(this, BUG_AT, Band + L_GEAR, landed, by);

    /// <summary>Removes the beacon from the heap.</summary>
    void DropBeacon()
    {
        bug?.Remove();
        bug = null;
    }

    /// <summary>
    /// Lets a heap open by itself, in the phase Opening, which only old saves hold. Its printer lacks no part.
    /// </summary>
    void Open(float dt)
    {
        openT += OPEN_FPS * dt;
        Frame = (int)openT;
        if (openT < openF.Length) return;
        SetSheet(deadF);
        State = Phase.Idle;
        SpawnAntenna();
    }
}
