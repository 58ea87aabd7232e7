namespace Tarnwel;

// Until the air is breathable, shots burst on an invisible dome in front of the eye. The dome only shows the hits: it stops no
// damage.
public partial class RiftBoss
{
    RiftShield shield;

    /// <summary>Seconds until the shield lights up again by itself, for a show.</summary>
    float demoT;

    bool ShieldUp => Alive && World.I.Lives() && !World.I.Breathable && Cfg.RiftShielded;

    /// <summary>Whether a place lies within the dome's outline, also while the shield is down.</summary>
    bool InShield(Vector2 p) => RiftDome.Holds(Local(p));

    /// <summary>Whether a blast at p, with a radius of "reach" pixels, touches the shield or misses it by no more than 2 pixels.</summary>
    bool ShieldTouch(Vector2 p, float reach)
    {
        const float MISS = 2;
        return ShieldUp && RiftDome.Nearest(Local(p), reach + 2 * MISS).Dist <= reach + MISS;
    }

    /// <summary>Lights up the shield where a shot has burst.</summary>
    /// <param name="power">How far the light spreads; 1 is usual.</param>
    public void ShieldHit(Vector2 at, float power)
    {
        // Pixels above and below the burst within which the nearest point of the shield is searched.
        const float SEARCH = 40;
        if (ShieldUp && RiftDome.Nearest(Local(at), SEARCH) is { Dist: < float.MaxValue } spot) ShieldAt(spot.S, power);
    }

    /// <param name="s">Pixels along the shield's rim, from the ground up.</param>
    void ShieldAt(float s, float power) => (shield ??= new(Object, side, Band + L_SHIELD)).Strike(s, power);

    void ShieldTick(float dt)
    {
        if (DemoShield && ShieldUp && (demoT -= dt) <= 0)
        {
            demoT = Vary(0.4f, 1.1f);
            ShieldAt(Vary(0.1f, 0.9f) * RiftDome.Length, SharedRandom.Chance(0.3f) ? SALVO_POWER : BULLET_POWER);
        }
        shield?.Tick(dt, clock, shown: ShieldUp && World.ViewDistance(X) < DRAW_RANGE);
    }
}
