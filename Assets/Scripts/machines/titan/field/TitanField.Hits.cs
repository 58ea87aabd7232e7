namespace Tarnwel;

// What bosses and creatures do to the titan.
public partial class TitanField
{
    /// <summary>
    /// Place at which the rift boss aims its spit, and around which a spit hits: pixels behind the titan's X, and above its feet.
    /// </summary>
    const float HIT_BACK = 15, HIT_UP = 120;

    /// <summary>Seconds within which several hits make one sound.</summary>
    const float HIT_SOUND_GAP = 0.12f;

    /// <summary>How quickly a knock moves the titan: after t seconds, e to the power of −KNOCK_RATE · t is left of it.</summary>
    const float KNOCK_RATE = 9;

    /// <summary>Pixels below which the rest of a knock is dropped.</summary>
    const float LEAST_KNOCK = 0.5f;

    /// <summary>The layer of the rig above which smoke and fire are drawn.</summary>
    const int FRONT_LAYER = 4;

    readonly TitanDamageFx dmgFx = new();

    /// <summary>World time at which a hit was last heard.</summary>
    float lastHitSound = -1;

    /// <summary>Pixels that the titan is still to be pushed.</summary>
    float knockLeft;

    /// <summary>The titan, while there is one that can be hurt.</summary>
    public static TitanField Living => I.Alive() is { BodyAlive: true } titan ? titan : null;

    /// <summary>Hit points; 0 for a titan that dies.</summary>
    public float Hp
    {
        // The settings may lower the maximum at any time.
        get => Math.Min(field, MaxHp);
        private set;
    }
    public float MaxHp => Math.Max(1, Cfg.hp);
    public Vector2 HitCenter => new(X - HIT_BACK * rig.Facing, rig.Object.Position.Y + HIT_UP);

    public float BodyX => X;
    public bool BodyAlive => Hp > 0 && Enabled && Object.ActiveInTree;
    public void BodyHit(float dmg) => Hit(dmg);

    public void Hit(float dmg)
    {
        if (dmg <= 0 || Hp <= 0) return;
        float dealt = Math.Min(dmg, Hp);
        Hp -= dealt;
        if (WorldTime.Now - lastHitSound > HIT_SOUND_GAP)
        {
            lastHitSound = WorldTime.Now;
            Sfx.At("titan_hit", X);
        }
        HpView.TitanDamage(this, dealt);
        if (Hp <= 0) Die();
    }

    /// <summary>
    /// Called when a boss's spit has struck this point: pushes the titan to the side "away" (−1 or 1), and lifts it as high as a
    /// slam right beside it would. The damage comes separately, by Hit.
    /// </summary>
    public void SpitHit(Vector2 at, int away)
    {
        var bosses = GameConfig.I.bosses;
        (spitT, spitAt, sparkLeft) = (0, at - Body.Position, SPARKS);
        knockLeft = bosses.riftTitanKnock * away;
        GroundJolt.Bump(Body, bosses.riftSlamHop * GroundJolt.TITAN_HOP);
    }

    /// <summary>Makes the titan hop "hop" pixels high for some seconds, and pushes it dx pixels away from a blow at fromX.</summary>
    public void Kick(float fromX, float hop, float time, float dx)
    {
        if (dx > 0) knockLeft = dx * (Math.Abs(X - fromX) < 1 ? -rig.Facing : Maths.Side(X - fromX));
        GroundJolt.Bump(Body, hop, time);
    }

    /// <summary>Pushes the titan dx pixels, over some frames.</summary>
    public void Shove(float dx) => knockLeft = dx;

    void ApplyShove(float dt)
    {
        if (Math.Abs(knockLeft) < LEAST_KNOCK)
        {
            knockLeft = 0;
            return;
        }
        float step = knockLeft * Ease.Approach(KNOCK_RATE * dt);
        knockLeft -= step;
        swap.Shove(step);
    }

    void ShowDamage(float dt) => dmgFx.Tick(rig, Hp, MaxHp, dt, rig.LayerRenderer(FRONT_LAYER).Alive()?.Order ?? ORDER);
}
