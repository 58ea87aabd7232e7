namespace Tarnwel;

// What each kind of creature defines: its numbers, and how it walks, strikes and thinks in each tick. A long frame has several
// ticks, and dt is the seconds of one.
public abstract partial class Enemy
{
    /// <summary>
    /// Returns the hit points of a new creature, the same on every night. Called once, before <see cref="Build"/>: a kind with
    /// several bodies chooses one here.
    /// </summary>
    public virtual float HpFor() => 1;

    /// <summary>Pixels per second at which the creature walks while no dust storm slows it.</summary>
    public abstract float WalkSpeed { get; }

    /// <summary>Hit points that one blow takes from a wall, a robot, a turret's orb, the dome or a titan.</summary>
    public abstract float HitDamage { get; }

    /// <summary>The grams that one blow knocks out of a player.</summary>
    public abstract float Theft { get; }

    /// <summary>Makes the creature's sprites.</summary>
    protected abstract void Build();

    /// <summary>
    /// Moves the creature and lets it attack, for one tick. Not called while it flees, or while a dome, a titan or an aurora
    /// keeps it busy.
    /// </summary>
    protected abstract void Think(float dt, World w);

    /// <summary>
    /// Plays the creature's picture on, at 10 pictures per second. Called in every tick, before the creature moves.
    /// </summary>
    protected virtual void Animate(float dt) => Animate(dt, 10);

    /// <summary>
    /// Whether the creature chases prey: heroes and titans as well as robots. Otherwise it always walks straight to the base.
    /// </summary>
    public virtual bool HuntsRobots => true;

    /// <summary>Pixels from which the creature can hurt robots, who flee at least that far; 0 for close by.</summary>
    public virtual float RobotReach => 0;

    /// <summary>The robot or hero on which the creature sits; null for none.</summary>
    public virtual Entity Riding => null;

    /// <summary>
    /// Whether the creature is in the middle of an act that it finishes in <see cref="Think"/> even if the tree's dome or a titan
    /// is in reach.
    /// </summary>
    protected virtual bool MidAct => false;

    /// <summary>Whether the creature stops at the tree's dome and strikes it. False also for some that do so in their own way.</summary>
    protected virtual bool BitesDome => true;

    /// <summary>
    /// Whether the creature strikes the dome in its own way, in <see cref="Think"/>. BitesDome then has no effect.
    /// </summary>
    protected virtual bool OwnDomeAttack => false;

    /// <summary>Whether the creature stops at a titan and strikes it. False also for those that do so in their own way.</summary>
    protected virtual bool BitesTitan => true;

    /// <summary>Whether the creature now and then hops at the tree's twigs as it passes.</summary>
    protected virtual bool BrushesTree => true;

    /// <summary>Whether the creature leaps at the dome and at titans; otherwise it stands there and bites.</summary>
    protected virtual bool LeapsToStrike => true;

    /// <summary>Pixels by which a thick body strikes players, robots and titans from farther off; 0 for most kinds.</summary>
    protected virtual float Bulk => 0;

    /// <summary>Whether the sheets show the creature facing right.</summary>
    protected virtual bool FacesRight => false;

    /// <summary>Factor on how hard its blows shake the view; 0 for not at all.</summary>
    protected virtual float ShakeWeight => 0.3f;

    // What the creature does for one tick while it flees, or while a test stand has it patrol or stand still.
    // Rest is also called by LeapAt in the game.
    protected virtual void FleeStep(float dt, World w) => X += FleeDir(w) * speed * Cfg.fleeMultiplier * dt;
    protected virtual void Patrol(float dt, World w) => MoveX(PatrolDir(w) * speed * dt);
    protected virtual void Rest(float dt) { }

    /// <summary>Called instead of Think in every tick in which a dome drives it out or an aurora holds it.</summary>
    protected virtual void Evicted(float dt) { }

    /// <summary>
    /// Called before FleeStep in every tick in which the creature flees. It may strike in passing, and must let go of
    /// what it holds.
    /// </summary>
    protected virtual void StrikeOnRun(float dt, World w) { }

    /// <summary>Lets walkers run the creature over. Returns whether that has killed it.</summary>
    protected virtual bool Underfoot(World w) => false;

    /// <summary>Shows a strike, on the spot or towards a place. It does no harm.</summary>
    protected virtual void Swing() { }
    protected virtual void Swing(float targetX) => HopStrike(targetX);

    /// <summary>Takes the pose of a strike, also when a leap has missed.</summary>
    protected virtual void StrikePose() { }

    /// <summary>Walks by dx pixels, so that the legs move. A change of X alone shifts the creature without a step.</summary>
    public virtual void MoveX(float dx) => X += dx;

    /// <summary>Turns the creature without a move, −1 for left and 1 for right.</summary>
    void FaceTo(int dir) => FaceMove(dir * 0.01f);

    /// <summary>Turns the creature in the direction of a move.</summary>
    protected virtual void FaceMove(float dx)
    {
        if (Math.Abs(dx) < 0.001f) return;
        facing = dx > 0 ? 1 : -1;
        if (Spr.Lives()) Spr.FlipX = facing > 0 != FacesRight;
    }
}
