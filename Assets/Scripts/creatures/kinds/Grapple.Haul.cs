namespace Tarnwel;

// How a grapple hauls the tree home, and where it carries it.
public sealed partial class Grapple
{
    /// <summary>Names of the developers' tuning table, and of the row in it, that hold <see cref="CarryPoint"/>.</summary>
    const string CARRY_TUNE = "grapple_carry", CARRY_KEY = "ноша";

    /// <summary>
    /// X and Y: pixels from the torso to the load, and the load's height. Z: from 0.5 on the load is mirrored with its carrier.
    /// </summary>
    static readonly Vector3 CARRY_DEF = new(43, -2, 0);

    /// <summary>
    /// Side of the grapple on which the load hangs: −1 for the left or 1 for the right, whichever way it faces; 0 before there is
    /// a load.
    /// </summary>
    int carrySide;

    /// <summary>Pixels by which turning about has shifted the grapple since it last chose its facing.</summary>
    float nudged;

    /// <summary>Whether the grapple goes back and forth for a show, and the world x at which it turns.</summary>
    bool pacing;
    float paceL, paceR;

    /// <summary>Where the load hangs; <see cref="CARRY_DEF"/> tells what the numbers mean.</summary>
    static Vector3 CarryPoint => Tune.Get(CARRY_TUNE, CARRY_KEY, CARRY_DEF);

    /// <summary>Half of what the turning sheet is wider than the hauling one: pixels by which the torso would jump.</summary>
    float TorsoOffset => turnFrames is [var turn, ..] && haulFrames is [var haul, ..] ? (turn.Rect.W - haul.Rect.W) / 2 : 0;

    // The load: pixels from the grapple's middle, height of its foot, and whether it is mirrored.
    public float CarryShift =>
        (CarryPoint.X - TorsoOffset) * (carrySide != 0 ? carrySide : facing) + (Doing == Task.About ? 0 : TorsoOffset * facing);

    public float CarryY => CarryPoint.Y + Lift - HaulBob;
    public bool CarryFlip => CarryPoint.Z >= 0.5f && (Doing == Task.About && stateT >= ABOUT_TIME / 2 ? facing > 0 : facing < 0);

    /// <summary>Lets the grapple go back and forth as if with a load, for a show.</summary>
    public void Pace(float left, float right)
    {
        (pacing, paceL, paceR) = (true, left, right);
        (X, facing) = (left, 1);
        Switch(Task.Haul);
    }

    void PaceStep(float dt)
    {
        if (Doing == Task.About) AboutStep();
        else if (facing < 0 ? X <= paceL : X >= paceR) StartAbout();
        else MoveX(speed * facing * HAUL_PACE * dt);
    }

    /// <summary>Returns the side to which the way home leads; 0 when no lair is left.</summary>
    int HaulSide(World w)
    {
        if (w.OnStand) return X < w.StageCenter ? -1 : 1;
        return w.HasLair(Side) ? Side : w.HasLair(-Side) ? -Side : 0;
    }

    void StartHaul(World w)
    {
        if (HaulSide(w) == -facing) StartAbout();
        else Switch(Task.Haul);
    }

    /// <summary>Begins to turn round. The torso stays in its place, though the turning sheet is wider.</summary>
    void StartAbout()
    {
        Switch(Task.About);
        Nudge(TorsoOffset * facing);
    }

    void AboutStep()
    {
        if (stateT < ABOUT_TIME) return;
        Nudge(TorsoOffset * facing);
        facing = -facing;
        Switch(Task.Haul);
    }

    void Nudge(float dx)
    {
        X += dx;
        nudged += dx;
    }

    protected override void FaceMove(float dx)
    {
        base.FaceMove(dx - nudged);
        nudged = 0;
    }

    void Haul(float dt, World w, TreeCore tree)
    {
        if (carrying && Tune.Active(CARRY_TUNE)) return;
        int side = HaulSide(w);
        // The last lair on this side has been destroyed. On a test stand the way home depends on X, which turning round changes.
        if (side == -facing && !w.OnStand)
        {
            StartAbout();
            return;
        }
        MoveX(speed * side * HAUL_PACE * dt);
        if (!w.BeyondLair(X)) return;
        if (carrying) tree.Stolen();
        Vanish();
    }
}
