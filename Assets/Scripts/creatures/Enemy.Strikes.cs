namespace Tarnwel;

// Where it goes and how it strikes.
public abstract partial class Enemy
{
    /// <summary>What a leap follows: where the target is (not a number once it is gone), how fast it was, its body.</summary>
    protected readonly record struct Mark(Func<float> X, float Vx, Func<Rect?> Body);

    /// <summary>How far outside a wall it stops.</summary>
    [Unbuilt] public float WallStop => 0;

    /// <summary>The way it walks now: −1, 0 or 1.</summary>
    [Unbuilt] protected float Heading(World w) => 0;
    [Unbuilt] protected float FleeDir(World w) => 0;
    [Unbuilt] protected float PatrolDir(World w) => 0;

    [Unbuilt] protected float HeroReach(float radius) => 0;

    /// <summary>In the air to its target, or at it.</summary>
    [Unbuilt] protected virtual bool AtTarget => false;
    [Unbuilt] protected bool Leaping => false;
    [Unbuilt] protected bool LeapReady => false;

    /// <summary>Leaps at a target within reach and does this on contact; true while it is busy with it.</summary>
    [Unbuilt]
    protected bool LeapAt(float dt, float targetX, float touch, ref float cooldown, Action onHit, float interval, Mark? mark = null) => false;
    [Unbuilt] protected bool LeapAtWall(float dt, Wall wall, ref float cooldown, Action<Wall> onHit, float interval) => false;
    [Unbuilt] protected void HopStrike(float targetX, Action onHit = null) { }

    /// <summary>It has struck without a leap; the next one waits.</summary>
    [Unbuilt] protected void AttackDone() { }

    [Unbuilt] protected static Mark MarkOf(Robot r) => default;
    [Unbuilt] protected static Mark MarkOf(PlayerBody b) => default;

    /// <summary>Is thrown back a little.</summary>
    [Unbuilt] protected void Recoil() { }

    /// <summary>Shakes the view of players near by.</summary>
    [Unbuilt] protected void ShakeHit(float k) { }

    /// <summary>How far a picture reaches to one side of its pivot, without its clear edges.</summary>
    [Unbuilt] protected static float InkAhead(Sprite[] sheet, bool right) => 0;
    [Unbuilt] protected static float InkWidth(Sprite[] sheet) => 0;
}
