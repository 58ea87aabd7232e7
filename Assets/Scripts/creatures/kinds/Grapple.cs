namespace Tarnwel;

/// <summary>
/// The thief of the tree. It climbs the plinth, hooks the trunk, tugs it loose and hauls it to its lair. Killed on the way,
/// it lets the tree go.
/// </summary>
public sealed partial class Grapple : Enemy
{
    /// <summary>
    /// What the grapple does now, in the order of a theft. In Rear it draws back its hook to throw it. In Turn it stands for a
    /// moment with its load. Whenever Haul leads the other way than it faces, it turns round first, in About. Without a tree
    /// worth stealing it goes from Come to Haul, with nothing to carry.
    /// </summary>
    public enum Task { Come, Climb, Rear, Grab, Pull, Load, Turn, Down, Haul, About }

    /// <summary>Seconds that each task takes. A tug at the tree is a pull and a rest.</summary>
    const float CLIMB_TIME = 1.6f, REAR_TIME = 1.1f, GRAB_TIME = 0.9f, LOAD_TIME = 1.4f, TURN_TIME = 0.7f, ABOUT_TIME = 1.2f;
    const float TUG_PULL = 0.75f, TUG_REST = 0.3f;

    /// <summary>Pixels from the trunk at which the grapple stops, and the height of the plinth's deck.</summary>
    const float REACH = 34, DECK = Plinth.DECK;

    /// <summary>
    /// TUGGED: how far tugging alone pulls the tree out, 0 to 1; loading does the rest. TUG_KEPT: share of a pull that remains
    /// when the tree springs back.
    /// </summary>
    const float TUGGED = 0.75f, TUG_KEPT = 0.82f;

    /// <summary>Speed on the way home, also without a tree, as a share of the usual speed.</summary>
    const float HAUL_PACE = 0.8f;

    /// <summary>Seconds that the grapple has spent on its task; while it pulls, on the present tug.</summary>
    float stateT;

    /// <summary>Number of finished tugs at the tree that is being pulled out.</summary>
    int tugs;

    /// <summary>
    /// carrying: the grapple has the tree. fromGround: it picked the tree up from the ground, and didn't pull it out. aloft: it
    /// stands on the plinth.
    /// </summary>
    bool carrying, fromGround, aloft;

    public Task Doing { get; private set; }

    public override float HpFor() => BeastParts.Grapple.BodyHp;
    public override float WalkSpeed => BeastParts.Grapple.Speed(gear: null);

    /// <summary>Hit points that a blow takes from the titan. The grapple strikes nobody else.</summary>
    public override float HitDamage => Cfg.grappleDamage;

    /// <summary>Without effect: the grapple strikes no player. The tree is stolen otherwise, see Steal.</summary>
    public override float Theft => Cfg.grappleTheft;
    public override float AimHeight => 34;

    /// <summary>False: the grapple turns aside for nobody.</summary>
    public override bool HuntsRobots => false;
    protected override bool FacesRight => true;
    protected override bool BitesDome => false;

    /// <summary>Whether the creature is in an act that it finishes even if the tree's dome or a titan is in reach.</summary>
    protected override bool MidAct => Doing != Task.Come;

    /// <summary>Whether the grapple pulls at the tree or loads it.</summary>
    public bool Pulls => !carrying && Doing is Task.Pull or Task.Load;

    public int TugsNeeded => World.I.Lives() && World.I.Tree.Lives() ? World.I.Tree.Level * 2 + 2 : 2;
    bool AtTree => Doing == Task.Climb || aloft;

    /// <summary>Sends the grapple home, unless it is busy with the tree.</summary>
    public override void Dawn()
    {
        if (!carrying && !pacing && !AtTree) base.Dawn();
    }

    /// <summary>Walks home, but first finishes climbing down or turning round.</summary>
    protected override void FleeStep(float dt, World w)
    {
        stateT += dt;
        if (Doing == Task.About) AboutStep();
        else if (Doing != Task.Down) base.FleeStep(dt, w);
        else if (stateT >= CLIMB_TIME) Switch(Task.Come);
    }

    /// <summary>
    /// Under the northern lights a grapple at work just stops: a stroll would take it off the plinth, or its load away from it.
    /// </summary>
    protected override void Awed(float dt, World w, float was)
    {
        if (!MidAct) base.Awed(dt, w, was);
    }

    public override void Perish()
    {
        if (!pacing && World.I.Tree.Alive() is { } tree)
        {
            if (carrying) tree.Drop(X);
            else tree.Rescue();
        }
        base.Perish();
    }

    protected override void Think(float dt, World w)
    {
        // One that goes back and forth for a show (pacing) needs no tree.
        if (!pacing && !w.Tree.Lives())
        {
            Patrol(dt, w);
            return;
        }
        stateT += dt;
        if (pacing) PaceStep(dt);
        else Steal(dt, w, w.Tree);

        // For the second time in this frame, so the looping sheets run twice as fast.
        Animate(dt);
    }

    void Steal(float dt, World w, TreeCore tree)
    {
        if (AtTree && !carrying && (!tree.CanBeUprooted || Math.Abs(tree.X - X) > REACH + 1)) LoseHold();
        SetAloft(aloft);
        switch (Doing)
        {
            case Task.Come: Come(dt, w, tree); break;
            case Task.Climb when stateT >= CLIMB_TIME:
                SetAloft(on: true);
                Switch(Task.Rear);
                break;
            case Task.Rear when stateT >= REAR_TIME:
                Switch(Task.Grab);
                Sfx.At("grapple_throw", X);
                break;
            case Task.Grab when stateT >= GRAB_TIME: Switch(Task.Pull); break;
            case Task.Pull: Pull(tree); break;
            case Task.Load: Load(tree); break;
            case Task.Turn when stateT >= TURN_TIME && aloft: ClimbDown(); break;
            case Task.Turn when stateT >= TURN_TIME: StartHaul(w); break;
            case Task.Down when stateT >= CLIMB_TIME && !carrying: Switch(Task.Come); break;
            case Task.Down when stateT >= CLIMB_TIME: StartHaul(w); break;
            case Task.Haul: Haul(dt, w, tree); break;
            case Task.About: AboutStep(); break;
        }
    }

    void Switch(Task next) => (Doing, stateT) = (next, 0);

    void SetAloft(bool on) => (aloft, Y) = (on, on ? DECK : 0);

    /// <summary>
    /// Lets the grapple climb down and begin again: a shield has shoved it away from the trunk, or the tree can't be stolen any more.
    /// </summary>
    void LoseHold()
    {
        tugs = 0;
        if (aloft) ClimbDown();
        else Switch(Task.Come);
    }

    void ClimbDown()
    {
        SetAloft(on: false);
        Switch(Task.Down);
    }

    void Come(float dt, World w, TreeCore tree)
    {
        if (!tree.WorthStealing)
        {
            StartHaul(w);
            return;
        }
        float off = (tree.LostOnGround ? tree.lostX : tree.X) - X;
        if (Math.Abs(off) > REACH) MoveX(Math.Sign(off) * speed * dt);
        else if (!tree.LostOnGround) Switch(Task.Climb);
        else
        {
            carrySide = facing;
            tree.PickLost(this);
            carrying = fromGround = true;
            Switch(Task.Load);
        }
    }

    void Pull(TreeCore tree)
    {
        int needed = TugsNeeded;
        float pull = stateT / TUG_PULL;
        float loose = Maths.Clamp01((tugs + (pull < 1 ? pull : TUG_KEPT)) / needed * TUGGED);
        tree.Uproot(this, loose, loadX: float.NaN, loadY: float.NaN);
        tree.shake = pull < 1 ? (0.4f + 0.6f * pull) * 2 * Maths.Sin(41 * WorldTime.Now) : 0;
        if (stateT < TUG_PULL + TUG_REST) return;
        stateT = 0;
        if (++tugs < needed) return;
        carrySide = facing;
        Switch(Task.Load);
    }

    /// <summary>Takes up the uprooted tree, to carry it off.</summary>
    void Load(TreeCore tree)
    {
        if (!fromGround)
        {
            tree.shake = 0;
            tree.Uproot(this, Maths.Lerp(TUGGED, 1, stateT / LOAD_TIME), X + CarryShift - tree.X, CarryY);
        }
        if (stateT < LOAD_TIME) return;
        if (!carrying) tree.Carry(this);
        carrying = true;
        Switch(Task.Turn);
    }
}
