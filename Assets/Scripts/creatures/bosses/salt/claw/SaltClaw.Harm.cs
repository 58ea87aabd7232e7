namespace Tarnwel;

// How a claw is hit and dies. Its object stays after that, for the stump.
public sealed partial class SaltClaw
{
    /// <summary>Number of splinters and of drops that a hit throws off.</summary>
    const int HIT_CHIPS = 9, HIT_DROPS = 6;

    /// <summary>Half the width in pixels of the arm above the ground, as it burns.</summary>
    const float FIRE_HALF = 7;

    /// <summary>The arm above the ground, which a shader draws.</summary>
    internal override Rect? FireBox => burning && Targetable ? new(X - FIRE_HALF, 0, 2 * FIRE_HALF, top) : null;

    /// <summary>Sets the claw on fire, but not under the sand. One that burns already goes on burning there.</summary>
    public override void Ignite()
    {
        if (!Underground) base.Ignite();
    }

    /// <summary>
    /// Hurts the claw. Under the sand only its own fire does: a walker or a titan that blows up at the den, and the fire of its
    /// wreck, would kill all three claws at once.
    /// </summary>
    public override void Hit(float dmg)
    {
        if (!Alive || Underground && !OwnFireHits) return;
        shake = 1;
        Sfx.At("salt_arm_hit", X);
        if (TrySplinters()) ThrowOff(Math.Max(top, 4));
        rock.Alive()?.Wounded();
        base.Hit(dmg);
    }

    /// <summary>Throws splinters and drops off a claw that stands this high, in pixels.</summary>
    void ThrowOff(float high)
    {
        for (int i = 0; i < HIT_CHIPS; i++) Splinter(new(X + Vary(-3, 3), high * Vary(0.35f, 0.9f)), pace: 70, life: 1.1f);
        for (int i = 0; i < HIT_DROPS; i++) Juice(new(X + Vary(-2, 2), high * Vary(0.2f, 0.6f)), pace: 55);
    }

    public override void Perish()
    {
        if (!Alive) return;
        Sfx.At("die_saltclaw", X);
        Shatter();
        Cut();
        Retire();
        rock.Alive()?.ClawDied();
    }

    /// <summary>Makes the claw dead, as if it had died at x some time ago.</summary>
    public void RestoreDead(float x)
    {
        (X, Hp, s, stump) = (x, 0, 0, Stump.Gone);
        Retire();
        arm.Hide();
    }

    void Retire()
    {
        Begin(Act.Dead);
        burning = false;
        World.I.Enemies.Remove(this);
    }

    /// <summary>Shows the death effect, which takes pictures apart. The arm stands as one picture for that moment.</summary>
    void Shatter()
    {
        if (arm.Snapshot(out var corner) is not { } picture) return;
        var sprite = Sprite.Whole(picture, Vector2.Zero);
        OwnedAssets.Hold(Object, sprite, picture);
        var still = Object.AddSprite("salt_arm_demise", World.LitMaterial, Band + LAYER_ARM, sprite).Object;
        (still.Scale, still.Position) = (Vector2.One / Object.WorldScale, corner);
        PlayDemise();
        still.Discard();
    }
}
