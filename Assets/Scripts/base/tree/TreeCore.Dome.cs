namespace Tarnwel;

// The glass dome: builders raise it, creatures and weather wear it down, repairmen sweep up its shards.
public partial class TreeCore
{
    /// <summary>Maximum number of builders who raise a dome together.</summary>
    public const int MAX_DOMERS = 3;

    /// <summary>Number of pictures of a dome's cracks. The first shows whole glass.</summary>
    const int CRACK_FRAMES = 24;

    /// <summary>Seconds for which the dome counts as being worked after a robot's last frame of work.</summary>
    const float WORK_LASTS = 0.25f;

    /// <summary>Number of places that are swept, one after the other.</summary>
    const int SWEEPS = 3;

    /// <summary>
    /// Pixels from the tree to the builders of a dome, to the places that are swept, and to the robot that sweeps each of them.
    /// There must be MAX_DOMERS builders, and SWEEPS places and robots.
    /// </summary>
    static readonly float[] RAISE_AT = [-88, 0, 88], SWEEP_AT = [-64, 0, 64], SWEEP_FROM = [-96, -6, 92];

    public TreeDome Dome { get; private set; }

    /// <summary>Size of the dome that stands, 1 to 5; 0 for none.</summary>
    public int DomeLevel { get; private set; }
    public float DomeHeight => DOME_H[DomeLevel];

    /// <summary>
    /// In Stage.Building how much of the new dome stands, 0 to 1; in Stage.Opening how much of the old one. In other stages it
    /// tells nothing.
    /// </summary>
    float domeGrow;

    /// <summary>
    /// Share of the old dome that stands, from its foot up: it comes down while a new one replaces it, and at the release.
    /// </summary>
    float OldDomeShare => OwnStage switch { Stage.Building => 1 - domeGrow, Stage.Opening => domeGrow, Stage.Open => 0, _ => 1 };

    /// <summary>Damage that the glass has taken.</summary>
    public float Wear { get; private set; }

    /// <summary>Whether thieves are called, as the dome over a tree worth stealing has broken.</summary>
    bool raidCall;

    /// <summary>
    /// Seconds for which robots still count as raising the dome, waiting to raise it, mending its cracks, and sweeping.
    /// </summary>
    float domeWork, domeWait, mendWork, sweepWork;

    static float DomeHp => Math.Max(1, Cfg.domeHp);

    /// <summary>Whether the dome stands where creatures can attack it.</summary>
    public bool DomeStandsUp => DomeLevel >= 1 && OwnStage is not (Stage.Building or Stage.Opening or Stage.Open);

    /// <summary>Whether the dome has cracks that are worth mending: it stands, and isn't being taken down.</summary>
    public bool DomeCracked => DomeLevel >= 1 && Cracks >= 1 && OldDomeShare >= 1;

    /// <summary>Number of the picture of cracks that is shown; 0 for whole glass.</summary>
    public int Cracks =>
        Wear <= 0 ? 0 : Math.Clamp(Maths.CeilInt(Wear / DomeHp * (CRACK_FRAMES - 1) - 0.0001f), 1, CRACK_FRAMES - 1);

    /// <summary>Returns the greatest damage at which a picture of cracks is shown.</summary>
    static float FrameWear(int frame) => DomeHp * Math.Max(0, frame) / (CRACK_FRAMES - 1);

    /// <summary>
    /// Returns a point beside the glass where it is widest: to the left if "side" is −1, to the right if it is 1.
    /// </summary>
    /// <param name="k">Height of the point as a share of the dome's.</param>
    public Vector2 DomeSide(int side, float k) => new(X + DOME_HALF * side, Object.Position.Y + DeckY + DomeHeight * k);

    public void HitDome(float damage)
    {
        if (!DomeStandsUp || damage <= 0) return;
        Wear += damage;
        crackPalette = Cracks;
        healDone = 0;
        if (Wear >= DomeHp)
        {
            Shatter();
            return;
        }
        Sfx.At("dome_crack", X);
        ShowCracks();
    }

    public void Shatter()
    {
        if (DomeLevel < 1) return;
        Sfx.At("dome_shatter", X);
        Wear = Swept = gasFill = 0;
        Shards = true;
        DomeLevel = 0;
        raidCall = Level > 0;
        if (Plinth.Lives()) Plinth.ClearAsk();
        Go(Stage.NeedDome);
        Show();
    }

    /// <summary>Whether the dome is paid and needs builders. In Stage.NeedDome it is still to be paid.</summary>
    public bool NeedsDome => At == Stage.Building;
    public Crew DomeCrew() => Robot.CrewOf(Robot.Claim.Dome, this, MAX_DOMERS);
    public int Domers => Robot.CountOf(Robot.Claim.Dome, this);
    public bool DomeBusy => domeWork > 0;

    /// <summary>Whether builders wait for a gardener to leave.</summary>
    public bool DomeWaits => domeWait > 0;

    /// <summary>Returns world x at which a builder stands.</summary>
    public float DomeWorkX(int slot) => X + RAISE_AT[Math.Clamp(slot, 0, MAX_DOMERS - 1)];

    /// <summary>The size of the dome that is built next, or stands already.</summary>
    int NextDomeLevel => Math.Clamp(Math.Max(Level + 1, DomeLevel), 1, TOP_LEVEL);

    /// <summary>The point where the builders' beams meet.</summary>
    public Vector2 DomeApex
    {
        get
        {
            // Height of a dome without a sheet, and pixels below its top at which the beams meet.
            const float USUAL_HIGH = 66, BELOW_TOP = 3;
            float high = Tex.Maybe(TreeSheets.Dome[NextDomeLevel]) is [var dome, ..] ? dome.Rect.H : USUAL_HIGH;
            return new(X, high + DeckY + Object.Position.Y - BELOW_TOP);
        }
    }

    /// <summary>Does one builder's work of a frame; false while it can't go on.</summary>
    public bool RaiseDome(float dt)
    {
        if (At != Stage.Building) return false;
        domeWork = WORK_LASTS;
        if (domeGrow <= 0 && Occupied)
        {
            domeWait = WORK_LASTS;
            return false;
        }
        domeGrow = Maths.Clamp01(domeGrow + dt / Math.Max(0.1f, Cfg.domeTime));
        return true;
    }

    /// <summary>Whether shards of the last dome lie on the plinth.</summary>
    public bool Shards { get; private set; }

    /// <summary>Share of the shards that is swept up, 0 to 1.</summary>
    public float Swept { get; private set; }
    public bool NeedsSweep => Shards && Swept < 1 && Plinth.Lives() && Plinth.Ready;

    /// <summary>Number of the place that is swept now.</summary>
    public int SweepSlot => Math.Clamp((int)(Swept * SWEEPS), 0, SWEEPS - 1);
    public bool SweepBusy => sweepWork > 0;

    /// <summary>World place that is swept, and world x of the robot that sweeps it.</summary>
    public Vector2 SweepPoint(int slot) => new(X + SWEEP_AT[Math.Clamp(slot, 0, SWEEPS - 1)], DeckY + 9);
    public float SweepStandX(int slot) => X + SWEEP_FROM[Math.Clamp(slot, 0, SWEEPS - 1)];

    public void Sweep(float dt)
    {
        if (!Shards) return;
        HoldSweep();
        Swept = Maths.Clamp01(Swept + dt / Math.Max(0.1f, Cfg.sweepTime));
        if (Swept >= 1)
        {
            Shards = false;
            Swept = 0;
        }
        Show();
    }

    /// <summary>Lets the shards count as being swept for another moment.</summary>
    public void HoldSweep() => sweepWork = WORK_LASTS;

    /// <summary>Lets the robots' work on the dome lapse when they no longer go on with it.</summary>
    void CountDownWork(float dt)
    {
        domeWork = Math.Max(0, domeWork - dt);
        mendWork = Math.Max(0, mendWork - dt);
        sweepWork = Math.Max(0, sweepWork - dt);
        domeWait = Math.Max(0, domeWait - dt);
    }
}
