namespace Tarnwel;

// A gardener's trip into the tree: up on the plinth's lift, along the rim to the dome's door, in, and all the way back.
public partial class Robot
{
    /// <summary>Steps of a gardener's trip, in their order. Away: on the way home from the tree.</summary>
    enum Visit { None, ToLift, OnLift, ToDoor, Inside, Leaving, Down, Away }

    /// <summary>Height in pixels of the plinth's rim above the ground.</summary>
    const float RIM = 27;

    /// <summary>Pixels from the tree to the ends of the rim. A gardener who is thrown beyond them falls to the ground.</summary>
    const float RIM_END = 100;

    /// <summary>Pixels from where it works beyond which a robot counts as thrown or carried away.</summary>
    const float KNOCKED_AWAY = 8;

    Visit visit;

    /// <summary>
    /// What the tree's lift and door read. liftRider: the robot has got on the lift, which goes up and waits there. liftHome: it
    /// wants to ride down. liftCut: it wants the way into the dome open.
    /// </summary>
    public bool liftRider, liftHome, liftCut;

    /// <summary>Whether the robot is on the tree's lift, on the plinth or in the dome.</summary>
    public bool Aloft => visit is >= Visit.OnLift and <= Visit.Down;

    bool OnLift => visit is Visit.OnLift or Visit.Down;

    /// <summary>Returns the world x at which the robot waits for work.</summary>
    float GardenHome(World w) => Gardener && DomeOf(w) is { } dome ? dome.X : CampX;

    /// <summary>
    /// Does a step of the trip into the tree; returns false if there is none. quit: the robot has to come back.
    /// </summary>
    bool GardenJob(float dt, World w, bool quit)
    {
        if (w.Tree.Alive() is not { } tree)
        {
            if (Aloft) LeaveTree();
            DropLift();
            return false;
        }
        if (Aloft && Math.Abs(X - tree.X) > RIM_END || OnLift && Math.Abs(X - tree.LiftX) > KNOCKED_AWAY) LeaveTree();
        bool wanted = !quit && gardenDuty == tree && GardenWanted(tree, Job);
        bool taken = VisitStep(dt, w, tree, wanted, quit);
        Perch(Aloft ? tree.Plinth : null);
        return taken;
    }

    /// <summary>Goes on with the visit to the tree; returns false if there is none and none is wanted.</summary>
    bool VisitStep(float dt, World w, TreeCore tree, bool wanted, bool quit)
    {
        switch (visit)
        {
            case Visit.None:
                if (!wanted) return false;
                visit = Visit.ToLift;
                break;
            case Visit.ToLift when wanted: GoToLift(dt, w, tree); break;
            case Visit.ToLift:
                DropLift();
                StandAt(height: 0);
                visit = Visit.Away;
                break;
            case Visit.OnLift:
                if (!wanted)
                {
                    if (HoldsLift(tree)) liftHome = true;
                    visit = Visit.Down;
                }
                Ride(dt, tree);
                if (wanted && tree.LiftUp) visit = Visit.ToDoor;
                break;
            case Visit.ToDoor when wanted: GoIn(dt, tree); break;
            case Visit.ToDoor: visit = Visit.Leaving; break;
            case Visit.Inside:
                StandAt(RIM);
                if (Math.Abs(tree.DoorX - X) > KNOCKED_AWAY) MoveTo(tree.DoorX, dt);
                else
                {
                    Halt(dt);
                    facing = 1;
                    working = true;
                }
                if ((quit || !GardenAtWork(tree, Job)) && !seeding) visit = Visit.Leaving;
                break;
            case Visit.Leaving: GoOut(dt, tree); break;
            case Visit.Down:
                Ride(dt, tree);
                if (!tree.LiftDown) break;
                StandAt(height: 0);
                DropLift();
                visit = Visit.Away;
                break;
            case Visit.Away:
                StandAt(height: 0);
                if (MoveTo(GardenHome(w), dt)) visit = Visit.None;
                break;
        }
        return true;
    }

    /// <summary>Goes to the lift, which takes one gardener at a time. The others wait at home.</summary>
    void GoToLift(float dt, World w, TreeCore tree)
    {
        if (!TakeLift(tree)) MoveTo(GardenHome(w), dt);
        else if (MoveTo(tree.LiftX, dt) && tree.LiftDown)
        {
            liftRider = true;
            visit = Visit.OnLift;
        }
    }

    /// <summary>Rides the lift up or down. A robot that was pushed aside on it steps back to its middle.</summary>
    void Ride(float dt, TreeCore tree)
    {
        if (MoveTo(tree.LiftX, dt)) X = tree.LiftX;
        StandAt(tree.LiftY);
    }

    void GoIn(float dt, TreeCore tree)
    {
        if (HoldsLift(tree)) liftCut = true;
        StandAt(RIM);
        if (!MoveTo(tree.DoorX, dt) || !tree.PortalOpen) return;
        visit = Visit.Inside;
        tree.Begin(Job);
    }

    void GoOut(float dt, TreeCore tree)
    {
        liftCut = false;
        if (!HoldsLift(tree))
        {
            StandAt(height: 0);
            visit = Visit.Away;
            return;
        }
        StandAt(RIM);
        if (!MoveTo(tree.LiftX, dt)) return;
        liftRider = liftHome = true;
        visit = Visit.Down;
    }

    /// <summary>Lets a thrown gardener fall from where he leaves the plinth's rim, if he comes down beyond its end.</summary>
    /// <param name="left">Share of the throw's time that is left.</param>
    void FallOffRim(TreeCore tree, float left)
    {
        float beyond = Math.Abs(X + knockDx * left * left - tree.X) - RIM_END;
        if (beyond <= 0) return;
        // Share of the time that is left at the end of the rim: a throw covers less and less ground.
        float atEnd = Maths.Sqrt(beyond / Math.Abs(knockDx)), fallen = Math.Max(0, 1 - left / atEnd);
        StandAt(RIM * (1 - fallen * fallen));
    }

    /// <summary>Puts the robot this many pixels above the ground.</summary>
    void StandAt(float height)
    {
        this.height = height;
        rig.Raise = chassisLift + new Vector2(0, height);
    }

    /// <summary>
    /// Brings a robot that can't work now down from the tree, the way it went up. On the ground it only lets the lift go, and
    /// this returns false.
    /// </summary>
    bool Descend(float dt, World w)
    {
        if (!Aloft)
        {
            DropLift();
            return false;
        }
        GardenJob(dt, w, quit: true);
        if (!Aloft) Perch(on: null);
        return true;
    }

    /// <summary>Takes the robot out of the tree at once, without the way back.</summary>
    void LeaveTree()
    {
        DropLift();
        if (visit == Visit.None) return;
        bool aloft = Aloft;
        visit = Visit.None;
        // A broken robot bursts up there, where it was.
        if (dying || Hp <= 0) return;
        StandAt(height: 0);
        Perch(on: null);
        FoldArms();
        if (!Grabbed || !aloft) return;
        // A seized robot isn't animated, so its picture has to come down here.
        rig.DropTool();
        PuppetIdle(facing);
    }

    /// <summary>Called by a tree that jumps to another state while the robot is in it.</summary>
    public void QuitTree() => LeaveTree();

    bool HoldsLift(TreeCore tree) => tree != null && liftHeld == tree;

    /// <summary>Takes the tree's lift if no other gardener has it; returns whether it is this robot's now.</summary>
    bool TakeLift(TreeCore tree)
    {
        if (HoldsLift(tree)) return true;
        if (tree.Guest.Lives()) return false;
        DropLift();
        liftHeld = tree;
        return true;
    }

    void DropLift()
    {
        liftHeld = null;
        liftRider = liftCut = liftHome = false;
    }
}
