using static Tarnwel.IronPileData;

namespace Tarnwel;

/// <summary>
/// A heap of rubble with three chunks of iron in it. A hero marks it with a beacon and pays; miners then shoot darts at it until it
/// bursts, and the drone fetches the chunks.
/// </summary>
public sealed partial class IronPile : Entity, MinerSalvo.ITarget
{
    /// <summary>Renew: grows again where it was. Wind: was blown together by the wind, and doesn't.</summary>
    public enum Kind { Renew, Wind }

    public const string SHEET = "iron_pile", WIND_SHEET = "wind_pile";
    const string RIM_SHEET = "iron_pile_rim", WIND_RIM_SHEET = "wind_pile_rim";

    /// <summary>Half the heap's width in pixels.</summary>
    public const float HALF = 43;
    public const int CHUNKS = 3;

    /// <summary>Seconds for which the pile counts as being worked after a digger's last frame of work.</summary>
    const float WORK_LASTS = 0.25f;

    /// <summary>Seconds of further work after which a dug out heap bursts without a dart.</summary>
    const float RIPE_WAIT = 4;

    /// <summary>The place beside the heap of its beacon, "bug" for short; and the beacon's pips and lamp, seen from there.</summary>
    static readonly Vector2 BUG_AT = new(36, 0), BUG_PIPS = new(0, 3), BUG_LAMP = new(2.5f, 5.5f);

    [Party] public static readonly List<IronPile> All = [];

    public Kind Variety;

    /// <summary>Whether the digging is paid for.</summary>
    public bool Ordered;

    /// <summary>The beacon that marks the heap or flies to it; null without one.</summary>
    Beacon bug;
    bool burst;

    /// <summary>Grams paid so far.</summary>
    float paid;

    /// <summary>
    /// Seconds of digging so far, all miners' added up, and seconds for which a ripe heap has been dug on without a break.
    /// </summary>
    float digT, ripeT;

    /// <summary>Seconds for which the heap still counts as being dug.</summary>
    float workT;

    static GameConfig.ResourceCfg Cfg => GameConfig.I.resources;

    public static int Cost => Maths.RoundInt(Cfg.pileCost);
    public bool Renews => Variety == Kind.Renew;

    /// <summary>Whether there is still something to dig, be it paid for or not.</summary>
    public bool Diggable => !burst;
    float Share => Maths.Clamp01(digT / Math.Max(Cfg.pileDig, 0.5f));

    /// <summary>How far the heap is dug, 0 to 1.</summary>
    public float DugK => burst ? 1 : Share;

    /// <summary>Whether the next blast bursts the heap.</summary>
    public bool Ripe => !burst && Share >= 1;

    /// <summary>Whether a beacon has landed on the heap.</summary>
    public bool Tagged => bug is { Landed: true };
    public bool BeingWorked => workT > 0;
    public Crew Diggers => Robot.CrewOf(Robot.Claim.Pile, this, Robot.DIG_CREW_SIZE);

    public void Init(float x, Kind kind)
    {
        (X, Variety) = (x, kind);
        TakeBand(BAND_FRONT, FRONT_SLOTS);
        Dress();
        SetupAntenna();
        All.Add(this);
        ChooseFrame();
    }

    protected override void OnGone() => All.Remove(this);

    public override bool HasAntenna() => CanAccept();
    public override Vector2 AntennaFoot() => BUG_AT + new Vector2(0, 6);
    public override float AntennaLen() => GameConfig.I.beam.bugMast;
    public override bool CanAccept() => Tagged && !burst && !Ordered;
    public override float Owed => Math.Max(0, Cost - paid);

    public override float Charge(float amount)
    {
        float poured = Grams.Pour(ref paid, Cost, amount);
        if (Grams.Enough(paid, Cost))
        {
            (Ordered, paid) = (true, 0);
            World.I.Alive()?.Sparks(Pos + BUG_AT + new Vector2(0, 4));
            Sfx.At("heap_call", X);
        }
        return poured;
    }

    /// <summary>Drops a beacon from the sky.</summary>
    public void PlantBeacon()
    {
        if (!burst) bug ??= NewBeacon(thrower: null, landed: false);
    }

    /// <summary>Orders the digging without payment, if the heap has a beacon.</summary>
    public void ForceOrder()
    {
        if (bug != null && !burst) (Ordered, paid) = (true, 0);
    }

    Beacon NewBeacon(Protagonist thrower, bool landed) =>
        new(this, "beacon_ore", BUG_AT, Beacon.ThrowFrom(this, BUG_AT, thrower), Band + L_GEAR, BUG_PIPS, BUG_LAMP, landed);

    /// <summary>Does one miner's work of a frame; true once the heap has burst.</summary>
    public bool Dig(float dt)
    {
        if (burst) return true;
        if (digT <= 0) Sfx.At("heap_start", X);
        workT = WORK_LASTS;
        digT += dt * (Weather.I.Lives() ? Weather.I.DigPace : 1);
        return false;
    }

    protected override void OnFrame()
    {
        float dt = Time.Delta;
        workT = Math.Max(0, workT - dt);
        if (!World.I.Lives()) return;
        if (!burst) Stand(dt);
        else if (Renews) Regrow(dt);
        else Vanish(dt);
        UpdateAntennaLight();
        DrawAntenna();
    }

    void Stand(float dt)
    {
        Call(dt);
        ripeT = Ripe && BeingWorked ? ripeT + dt : 0;
        if (ripeT > RIPE_WAIT)
        {
            Burst();
            return;
        }
        ChooseFrame();
        Tremble(dt);
        Shine(weight: 1);
        Glint(dt);
    }

    /// <summary>
    /// Runs the beacon, which asks for grams or calls for miners. Without a beacon, a hero who comes by throws one.
    /// </summary>
    void Call(float dt)
    {
        if (bug != null)
        {
            bug.Tick(dt, calling: Ordered && !BeingWorked, alive: true);
            if (!Ordered) bug.DrawNeed(Cost, paid);
        }
        else if (Beacon.Thrower(this, BUG_AT) is { } hero) bug = NewBeacon(hero, landed: false);
    }

    /// <summary>Returns the heap's height in a frame, in pixels; 0 beside the heap. Column: from the heap's middle.</summary>
    public static int Surface(int frame, int column) =>
        frame is >= 0 and < DIG + SLUMP && column is >= -MID and < W - MID ? SURFACE[W * frame + column + MID] : 0;
}
