namespace Tarnwel;

// Where shooters can hit a creature.
public abstract partial class Enemy
{
    /// <summary>Number of points that shooters try on each side of a creature's middle.</summary>
    const int AIM_STEPS = 4;

    /// <summary>Accuracy in pixels with which shooters find the edge of what covers a creature.</summary>
    const float AIM_FINE = 0.5f;

    /// <summary>Seconds for which robots still fear a creature that has gone under the ground: it may come up again.</summary>
    const float FEARED_BELOW = 5;

    /// <summary>World time at which shooters could last aim at the creature.</summary>
    float seenAt = float.NegativeInfinity;

    /// <summary>Whether shooters may aim at the creature: neither under the ground nor in its last act, when nothing hurts it.</summary>
    public virtual bool Targetable => !Doomed;
    public virtual bool Flies => false;

    /// <summary>Whether the creature counts as below the ground: whenever nobody may aim at it.</summary>
    public bool Underground => !Targetable;

    /// <summary>Whether robots know that the creature is there.</summary>
    public bool Noticed => Targetable || WorldTime.Now - seenAt < FEARED_BELOW;

    /// <summary>Whether flames can't set the creature alight, and wear its shield down instead.</summary>
    public virtual bool Shielded => false;

    /// <summary>Whether laser beams at this creature are drawn in front of everything, not just in front of it.</summary>
    public virtual bool BeamInFront => false;

    /// <summary>Pixels from the creature's place up to where shooters aim.</summary>
    public virtual float AimHeight => 9;
    public virtual Vector2 AimPoint => Pos + new Vector2(0, AimHeight);

    /// <summary>Pixels from <see cref="AimPoint"/> within which a flame meets the creature.</summary>
    public virtual float AimRadius => AimHeight / 2;

    /// <summary>Expected foot point, after t seconds, of what shooters hit first: the creature, or the ball that it pushes.</summary>
    public virtual Vector2 Ahead(float t) => new(X + Vx * t, Pos.Y);

    /// <summary>Half the width, in pixels, of the part of the body at which shooters may aim.</summary>
    public float AimHalf => Width * 0.5f * Maths.Clamp01(GameConfig.I.robots.aimBand);

    /// <summary>Pixels from x to the part of the body at which shooters may aim.</summary>
    public float AimGap(float x) => Math.Max(0, Math.Abs(X - x) - AimHalf);

    /// <summary>Finds the point nearest to the body's middle that a shooter can hit; false if there is none.</summary>
    /// <param name="who">The shooter, or whatever "ok" needs of him.</param>
    /// <param name="ok">Whether he can hit a point.</param>
    public bool AimWithin<T>(T who, Func<T, Vector2, bool> ok, out Vector2 at)
    {
        var middle = at = AimPoint;
        if (ok(who, middle)) return true;
        float half = AimHalf;
        if (half < AIM_FINE) return false;
        float best = float.PositiveInfinity;
        for (int side = -1; side <= 1; side += 2)
        {
            float missed = 0;
            for (int i = 1; i <= AIM_STEPS; i++)
            {
                float off = half * i / AIM_STEPS;
                if (best <= off) break;
                if (!ok(who, middle + new Vector2(side * off, 0)))
                {
                    missed = off;
                    continue;
                }
                float hit = Narrow(who, ok, middle, side, missed, off);
                if (hit < best) (best, at) = (hit, middle + new Vector2(side * hit, 0));
                break;
            }
        }
        return best < float.PositiveInfinity;
    }

    /// <summary>Finds where misses turn into hits: halves the stretch between the two until it is short enough.</summary>
    static float Narrow<T>(T who, Func<T, Vector2, bool> ok, Vector2 middle, int side, float missed, float hit)
    {
        while (hit - missed > AIM_FINE)
        {
            float between = (missed + hit) / 2;
            if (ok(who, middle + new Vector2(side * between, 0))) hit = between;
            else missed = between;
        }
        return hit;
    }

    /// <summary>Pixels from the creature's <see cref="Entity.X"/> to where rockets aim; above 0 to the right.</summary>
    public virtual float BlastDx => 0;

    /// <summary>Pixels from x to where a rocket meets the body: to the middle of most kinds.</summary>
    public virtual float BodyGap(float x) => Math.Abs(x - X);

    /// <summary>Pixels from x to the creature, or to what it pushes in front of it.</summary>
    public virtual float DistanceTo(float x) => Math.Abs(x - X);
}
