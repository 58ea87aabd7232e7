namespace Tarnwel;

// What shooters need to know of it.
public abstract partial class Enemy
{
    /// <summary>It may be aimed at.</summary>
    public virtual bool Targetable => true;
    public virtual bool Flies => false;
    public virtual bool Underground => !Targetable;

    /// <summary>Flames don't set it alight.</summary>
    public virtual bool Shielded => false;

    /// <summary>Beams are drawn before this creature, not over everything.</summary>
    public virtual bool BeamInFront => false;

    public virtual float AimHeight => 9;
    public virtual Vector2 AimPoint => Pos + new Vector2(0, AimHeight);
    public virtual float AimRadius => AimHeight / 2;

    /// <summary>Where it will be after a time.</summary>
    public virtual Vector2 Ahead(float t) => new(X + Vx * t, Pos.Y);

    /// <summary>The area of its picture.</summary>
    [Unbuilt] public virtual float Size => 0;
    [Unbuilt] public float Width => 0;
    [Unbuilt] protected virtual float MeasureWidth() => 0;

    /// <summary>Half the band across its body at which shooters may aim.</summary>
    public float AimHalf => Width * 0.5f * Maths.Clamp01(GameConfig.I.robots.aimBand);
    public float AimGap(float x) => Math.Max(0, Math.Abs(X - x) - AimHalf);

    /// <summary>The point of that band nearest to its middle that a shooter can hit.</summary>
    [Unbuilt]
    public bool AimWithin<T>(T who, Func<T, Vector2, bool> ok, out Vector2 at)
    {
        at = default;
        return false;
    }

    /// <summary>Where missiles aim, off its middle.</summary>
    public virtual float BlastDx => 0;
    public virtual float BodyGap(float x) => Math.Abs(x - X);
    public virtual float DistanceTo(float x) => Math.Abs(x - X);
}
