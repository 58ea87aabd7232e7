namespace Tarnwel;

// Where a creature goes when it isn't hunting: to and fro on a test stand, home, and wherever it is pushed.
public abstract partial class Enemy
{
    /// <summary>Pixels of a step back.</summary>
    const float RECOIL_BACK = 7.5f;

    /// <summary>Pixels per second of a step back.</summary>
    const float RECOIL_SPEED = 39;

    /// <summary>Minimum seconds of a push.</summary>
    const float LEAST_SHOVE = 0.01f;

    float patrolDir = -1;

    /// <summary>Pixels that are left of a step back.</summary>
    float recoil;

    /// <summary>The last push: its pixels, the seconds since it began, and the seconds that it takes.</summary>
    float shoveDx, shoveT, shoveDur;

    /// <summary>Whether a push still moves the creature.</summary>
    protected bool Pushed => shoveT < shoveDur;

    /// <summary>Whether the trace already tells that the creature has lost its home.</summary>
    bool orphanTold;

    /// <summary>Returns the direction of a patrol, −1 or 1, and turns it round at the ends of the test stand.</summary>
    protected float PatrolDir(World w)
    {
        if (w.PolygonOpen && X <= Polygon.PatrolMin) patrolDir = 1;
        else if (w.PolygonOpen && X >= Polygon.PatrolMax) patrolDir = -1;
        return patrolDir;
    }

    /// <summary>Returns the direction of the way home: out to the cave, or back in if the creature is behind one.</summary>
    protected float FleeDir(World w) => w.Lives() && w.Backyard(X) ? -Side : Side;

    /// <summary>
    /// Finds a side with a lair to flee to: the creature's own, or else the one from which it came. Returns false without one.
    /// </summary>
    protected bool FindHome(World w)
    {
        if (w.Homeless(Side) && !w.Homeless(origin)) Side = origin;
        return !w.Homeless(Side);
    }

    /// <summary>Sends the creature home. Without a home it attacks instead.</summary>
    public virtual void Flee()
    {
        if (World.I.Lives() && !FindHome(World.I)) Orphaned();
        else State = St.Flee;
    }

    /// <summary>Makes a creature without a home attack to the end.</summary>
    void Orphaned()
    {
        State = St.Walk;
        Relight();
        if (orphanTold) return;
        orphanTold = true;
        GameTrace.Ev("тварь", $"без дома, в атаку на базу: {GetType().Name} x={X:0}");
    }

    /// <summary>
    /// Turns back a creature that has walked through the base and on across the whole map: it belongs to that side from now on.
    /// </summary>
    void TurnBack(World w)
    {
        bool crossed = X * Side < 0 && !w.OnStand;
        if (crossed && (w.BeyondCave(this) || w.ClampToStage(X) != X)) Side = -Side;
    }

    /// <summary>Moves the creature home for one frame; false when it has no home any more and attacks instead.</summary>
    /// <param name="was">Its world x in this frame after pushes and leaps, before it walks.</param>
    bool Escape(float dt, World w, float was)
    {
        if (!FindHome(w))
        {
            Orphaned();
            return false;
        }
        // Distance from the map's middle to the cave behind which the creature is; NaN if it is behind none.
        float rear = w.RearDen(X);
        StrikeOnRun(dt, w);
        if (!AtTarget && !Doomed) FleeStep(dt, w);
        HoldAtDome(was);
        FaceMove(X - was);
        if (float.IsNaN(rear))
        {
            if (!w.PolygonOpen) IntoCave();
            if (w.BeyondCave(this)) Dismiss();
            return true;
        }
        // Behind a cave a creature finishes its hop, then runs inwards. One that a dome pushes outwards is removed at once.
        float toDen = Math.Abs(X) - rear;
        bool carriedOff = !MidAct && Math.Abs(X) > Math.Abs(was) + 0.001f;
        if (!carriedOff) SinkInto(toDen);
        if (carriedOff || toDen <= 0.5f) Dismiss();
        return true;
    }

    /// <summary>Pushes the creature by dx pixels, to the left if that is negative, within this number of seconds.</summary>
    public void Shove(float dx, float time)
    {
        (shoveDx, shoveT, shoveDur) = (dx, 0, Math.Max(LEAST_SHOVE, time));
        if (Leaping) leapShoved = true;
    }

    /// <summary>Moves the creature on in a push that has begun.</summary>
    void Shoved(float dt)
    {
        if (!Pushed || AtTarget) return;
        float before = shoveT;
        shoveT = Math.Min(shoveDur, shoveT + dt);
        X += shoveDx * (Eased(shoveT) - Eased(before));
    }

    /// <summary>Returns the share of the push that is done after t seconds. It is fast at first.</summary>
    float Eased(float t)
    {
        float left = 1 - t / shoveDur;
        return 1 - left * left;
    }

    /// <summary>Makes the creature step back a little, away from the base.</summary>
    protected void Recoil() => recoil = RECOIL_BACK;

    void StepBack(float dt)
    {
        if (recoil <= 0 || AtTarget) return;
        float step = Math.Min(recoil, RECOIL_SPEED * dt);
        X += step * Side;
        recoil -= step;
    }

    /// <summary>Lets the creature run out from under an energy dome; false if it isn't under one.</summary>
    bool LeaveDome(float dt)
    {
        if (!EnergyDome.Under(X, Front, Side, out int dir, out float outX)) return false;
        Evicted(dt);
        MoveX(dir * speed * EnergyDome.LEAVE * dt);
        if (dir * (X - outX) > 0) X = outX;
        return true;
    }

    /// <summary>Keeps a creature that is born beside a dome from starting inside it.</summary>
    /// <param name="was">World x of its parent, on whose side of the dome it stays.</param>
    public void KeepOutOfDome(float was) => HoldAtDome(was);

    /// <summary>Puts a creature that has come under an energy dome back at its edge.</summary>
    /// <param name="was">World x from which the creature came, on whose side of the dome it stays.</param>
    protected void HoldAtDome(float was)
    {
        float held = EnergyDome.Hold(X, was, Front, Side, AimHeight / 2);
        if (held != X) X = held;
    }

    /// <summary>Puts the creature to the left of x, with its nose at x.</summary>
    public void PutNoseAt(float x) => X = x - Front;
}
