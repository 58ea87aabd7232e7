namespace Tarnwel;

/// <summary>Something under the ground that a hero marks with a beacon and pays for, and that miners then dig open.</summary>
public abstract class Deposit : Entity
{
    /// <summary>Seconds for which the deposit counts as being worked after a digger's last frame of work.</summary>
    const float WORK_LASTS = 0.25f;

    /// <summary>Pixels above the beacon or the ground at which sparks and dust appear.</summary>
    static readonly Vector2 ABOVE = new(0, 4);

    /// <summary>A beacon's look. At: its place, from the deposit's. Pips, Lamp: places of its price and its lamp, from At.</summary>
    protected sealed record BeaconKit(string Sheet, Vector2 At, Vector2 Pips, Vector2 Lamp);

    /// <summary>Whether the digging is paid for.</summary>
    public bool Ordered;

    /// <summary>The beacon, "bug" for short, that marks the deposit or flies to it; null without one.</summary>
    protected Beacon bug;

    /// <summary>Grams paid so far; 0 again once the digging is ordered.</summary>
    protected float paid;

    /// <summary>
    /// digT: seconds of digging done, added up over all diggers; while stone is wet, they count for more. regenT, growT: seconds
    /// that the deposit has lain empty, and has been growing again.
    /// </summary>
    protected float digT, regenT, growT;

    /// <summary>Seconds for which the deposit still counts as being dug.</summary>
    float workT;

    protected static GameConfig.ResourceCfg Cfg => GameConfig.I.resources;

    protected abstract BeaconKit Marker { get; }
    /// <summary>The claim by which miners hold their places here.</summary>
    protected abstract Robot.Claim Claim { get; }

    /// <summary>Grams that the digging costs.</summary>
    protected abstract int Cost { get; }

    /// <summary>Seconds that the digging takes one miner in dry weather.</summary>
    protected abstract float DigTime { get; }

    /// <summary>Whether the deposit is closed. Ore stays so until it is dug open, a rock only until the digging begins.</summary>
    protected abstract bool Raw { get; }
    /// <summary>Whether there is still something to dig: false from the opening until the deposit has grown again.</summary>
    public abstract bool Diggable { get; }

    /// <summary>How far the deposit is dug, 0 to 1; also 1 while there is nothing to dig.</summary>
    public float DugK => Diggable ? Maths.Clamp01(digT / Math.Max(0.01f, DigTime)) : 1;
    public Crew Diggers => Robot.CrewOf(Claim, this, Robot.DIG_CREW_SIZE);

    /// <summary>Whether a beacon has landed on the deposit.</summary>
    protected bool Tagged => bug is { Landed: true };

    public override bool CanAccept() => Tagged && Diggable && !Ordered;
    public override float Owed => Math.Max(0, Cost - paid);

    public override float Charge(float amount)
    {
        float poured = Grams.Pour(ref paid, Cost, amount);
        if (Grams.Enough(paid, Cost))
        {
            (Ordered, paid) = (true, 0);
            if (World.I.Lives()) World.I.Sparks(Pos + Marker.At + ABOVE);
            Sfx.At("heap_call", X);
        }
        return poured;
    }

    /// <summary>Drops a beacon from the sky.</summary>
    public void PlantBeacon() => bug ??= NewBeacon(Beacon.ThrowFrom(this, Marker.At, hero: null), landed: false);

    /// <summary>Orders the digging without payment, if the deposit is still closed and a beacon is there or on its way.</summary>
    public void ForceOrder()
    {
        if (bug != null && Raw) (Ordered, paid) = (true, 0);
    }

    /// <summary>Does one digger's work of a frame; true once the deposit is open.</summary>
    public abstract bool Dig(float dt);

    /// <summary>Counts one digger's work of a frame; true when that was the last, and the diggers are sent away.</summary>
    protected bool DigsThrough(float dt)
    {
        workT = WORK_LASTS;
        digT += dt * (Weather.I.Lives() ? Weather.I.DigPace : 1);
        if (digT < DigTime) return false;
        Ordered = false;
        Robot.ReleaseAll(Claim, this);
        if (World.I.Lives()) World.I.GroundPuff(Pos + ABOVE);
        Sfx.At("heap_done", X);
        return true;
    }

    /// <summary>
    /// Runs the beacon, which asks for grams or calls for miners. Without a beacon, a hero who comes by may throw one.
    /// </summary>
    protected void RunBeacon(float dt, bool wantsBeacon)
    {
        workT = Math.Max(0, workT - dt);
        if (bug != null)
        {
            bug.Tick(dt, calling: Ordered && workT <= 0, alive: Diggable);
            if (Diggable && !Ordered) bug.DrawNeed(Cost, paid);
        }
        else if (wantsBeacon && Beacon.Thrower(this, Marker.At) is { } hero)
            bug = NewBeacon(Beacon.ThrowFrom(this, Marker.At, hero), landed: false);
    }

    Beacon NewBeacon(Vector2 from, bool landed) =>
        new(this, Marker.Sheet, Marker.At, from, Band + L_GEAR, Marker.Pips, Marker.Lamp, landed);

    public virtual DepositSave Capture() => new()
    {
        x = X, ordered = Ordered, tagged = Tagged, paid = paid, digT = digT, regenT = regenT, growT = growT,
    };

    /// <summary>Restores what all deposits save. The phase must have been set.</summary>
    /// <param name="digging">Whether digging counts in the saved phase.</param>
    /// <param name="tagged">Whether the deposit gets its beacon back.</param>
    protected void RestoreWork(DepositSave s, bool digging, bool tagged)
    {
        (Ordered, paid, digT) = (s.ordered && Diggable, Math.Max(0, s.paid), digging ? Math.Max(0, s.digT) : 0);
        (regenT, growT) = (Math.Max(0, s.regenT), Math.Max(0, s.growT));
        Robot.ReleaseAll(Claim, this);
        if (tagged) bug ??= NewBeacon(Marker.At, landed: true);
    }
}
