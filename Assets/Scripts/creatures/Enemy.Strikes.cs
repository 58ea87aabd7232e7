namespace Tarnwel;

// Where it goes, and what comes with a blow.
public abstract partial class Enemy
{
    /// <summary>How far outside a wall it stops.</summary>
    [Unbuilt] public float WallStop => 0;

    /// <summary>The way it walks now: −1, 0 or 1.</summary>
    [Unbuilt] protected float Heading(World w) => 0;
    [Unbuilt] protected float FleeDir(World w) => 0;
    [Unbuilt] protected float PatrolDir(World w) => 0;

    /// <summary>How near to a player it strikes.</summary>
    [Unbuilt] protected float HeroReach(float radius) => 0;

    /// <summary>In the air to its target, or at it.</summary>
    [Unbuilt] protected virtual bool AtTarget => false;

    /// <summary>Is thrown back a little.</summary>
    [Unbuilt] protected void Recoil() { }

    /// <summary>Shakes the view of players near by.</summary>
    [Unbuilt] protected void ShakeHit(float k) { }
}
