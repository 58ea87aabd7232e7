namespace Tarnwel;

// What a kind is and does. Walking, striking and thinking are called frame by frame.
public abstract partial class Enemy
{
    [Unbuilt] public virtual float HpFor(int day) => 1;
    [Unbuilt] public virtual float WalkSpeed => 0;

    /// <summary>What one blow does to walls, the dome and the titan.</summary>
    [Unbuilt] public virtual float HitDamage => 0;

    /// <summary>The grams that one blow knocks out of a player.</summary>
    [Unbuilt] public virtual float Theft => 0;

    /// <summary>Makes its body.</summary>
    [Unbuilt] protected virtual void Build() { }
    [Unbuilt] protected virtual void Think(float dt, World w) { }
    [Unbuilt] protected virtual void Animate(float dt) { }

    /// <summary>Goes after robots on its way.</summary>
    public virtual bool HuntsRobots => true;

    /// <summary>How far off it hurts robots; 0 for close by.</summary>
    public virtual float RobotReach => 0;

    /// <summary>The robot that it rides.</summary>
    public virtual Entity Riding => null;

    protected virtual bool BitesDome => true;

    /// <summary>Attacks the dome in its own way.</summary>
    protected virtual bool OwnDomeAttack => false;
    protected virtual bool BitesTitan => true;
    protected virtual bool BrushesTree => true;

    /// <summary>Strikes by leaping; else it stands and bites.</summary>
    protected virtual bool LeapsToStrike => true;

    /// <summary>How much of its body reaches beyond its sheet.</summary>
    protected virtual float Bulk => 0;

    /// <summary>How far its body reaches forward.</summary>
    [Unbuilt] protected virtual float Front => 0;

    /// <summary>Its sheets look to the right.</summary>
    protected virtual bool FacesRight => false;

    /// <summary>How hard its blows shake the view.</summary>
    protected virtual float ShakeWeight => 0.3f;

    /// <summary>A frame in flight, on patrol, standing still, or driven out from under a dome.</summary>
    [Unbuilt] protected virtual void FleeStep(float dt, World w) { }
    [Unbuilt] protected virtual void Patrol(float dt, World w) { }
    protected virtual void Rest() { }
    protected virtual void Evicted(float dt) { }

    /// <summary>A frame in which it may strike while it flees.</summary>
    protected virtual void StrikeOnRun(float dt, World w) { }

    /// <summary>True when it does nothing more in this frame, having been run over.</summary>
    protected virtual bool Underfoot(World w) => false;

    protected virtual void Swing() { }
    [Unbuilt] protected virtual void Swing(float targetX) { }
    protected virtual void StrikePose() { }

    public virtual void MoveX(float dx) => X += dx;
    [Unbuilt] protected virtual void FaceMove(float dx) { }

    /// <summary>Held by an aurora, and harmless.</summary>
    [Unbuilt] public virtual bool Spellbound => false;
    [Unbuilt] protected virtual void Awed(float dt, World w, float was) { }
}
