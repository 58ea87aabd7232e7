namespace Tarnwel;

// A wreck rises out of the ground, is thrown by a boss's blow, and crumbles when its robot gets up.
public partial class Wreck
{
    /// <summary>Seconds in which a wreck rises out of the ground, and in which it crumbles.</summary>
    const float RISE_TIME = 1.5f, CRUMBLE_TIME = 0.45f;

    /// <summary>Pixels below the ground at which the rise begins.</summary>
    const float RISE_DEPTH = 16;

    /// <summary>Pixels by which a wreck first rises too high.</summary>
    const float RISE_OVERSHOOT = 1.8f;

    /// <summary>Shaking of a rising wreck: pixels to each side, and radians per second.</summary>
    const float RISE_SHAKE = 1.4f, RISE_SHAKE_RATE = 47;

    /// <summary>Shares of the rise at which the wreck goes too high, stops shaking, and stops raising dust.</summary>
    const float OVERSHOOT_FROM = 0.62f, SHAKE_UNTIL = 0.8f, DUST_UNTIL = 0.85f;

    /// <summary>Seconds between two puffs of dust when the rise begins, and by how many that grows until it ends.</summary>
    const float RISE_DUST_EVERY = 0.12f, RISE_DUST_SLOWER = 0.18f;

    /// <summary>Height and length of the bounce, as a share of the throw's.</summary>
    const float BOUNCE_K = 0.22f;

    /// <summary>Seconds since the wreck began to rise, and since it began to crumble; −1 while it does neither.</summary>
    float riseT = -1, crumbleT = -1;

    /// <summary>World time at which the wreck was thrown, or began to bounce; −1 while it lies.</summary>
    float tossAt = -1;

    /// <summary>Seconds until a rising wreck throws up dust again.</summary>
    float riseDustT;

    /// <summary>
    /// The throw. tossX0: its start. tossDx, tossH: pixels sideways and up. tossDur: its seconds. tossG: its gravity.
    /// </summary>
    float tossX0, tossDx, tossH, tossDur, tossG;

    /// <summary>True while the wreck bounces after a throw.</summary>
    bool tossBounce;

    /// <summary>Whether the throw is high enough for a bounce after it.</summary>
    bool WillBounce => !tossBounce && tossH * BOUNCE_K >= 1;

    public bool Flying => tossAt >= 0;
    bool IsRising => riseT >= 0;
    bool IsCrumbling => crumbleT >= 0;

    /// <summary>Place where the wreck will lie once it is no longer thrown.</summary>
    public float RestX => Flying ? tossX0 + tossDx * Hops : X;

    /// <summary>Length of the throw with its bounce, as a share of the throw's.</summary>
    float Hops => WillBounce ? 1 + BOUNCE_K : 1;

    /// <summary>Makes the wreck rise out of the ground.</summary>
    public void Emerge()
    {
        riseT = riseDustT = 0;
        Rise(0);
        World.I.GroundPuff(Pos + new Vector2(0, 3));
        Sfx.At("wreck_rise", X);
    }

    /// <summary>Puts the picture where it is when a share k of the rise is over.</summary>
    void Rise(float k)
    {
        float left = 1 - k, shake = k < SHAKE_UNTIL ? left * Maths.Sin(riseT * RISE_SHAKE_RATE) * RISE_SHAKE : 0;
        float lift = RISE_OVERSHOOT * Maths.Sin(Maths.PI * Maths.Share(OVERSHOOT_FROM, 1, k)) - RISE_DEPTH * left * left * left;
        Spr.Object.LocalPosition = Maths.Round(shake, lift);
    }

    /// <summary>Goes on with the rise.</summary>
    void Rising(float dt)
    {
        riseT += dt;
        float k = Maths.Clamp01(riseT / RISE_TIME);
        Rise(k);
        riseDustT -= dt;
        if (riseDustT <= 0 && k < DUST_UNTIL) RiseDust(k);
        if (k < 1) return;
        riseT = -1;
        Spr.Object.LocalPosition = default;
        DustBothWays(strength: 0.35f);
    }

    void RiseDust(float k)
    {
        riseDustT = k * RISE_DUST_SLOWER + RISE_DUST_EVERY;
        int side = SharedRandom.Side;
        World.I.DragDust(Pos + new Vector2(side * Vary(4, HALF), 0), side, (1 - k) * 0.55f);
        if (SharedRandom.Chance(0.4f)) World.I.GroundPuff(Pos + new Vector2(Vary(-HALF, HALF) * 0.7f, 2));
    }

    void DustBothWays(float strength)
    {
        World.I.DragDust(Pos, dir: 1, strength);
        World.I.DragDust(Pos, dir: -1, strength);
    }

    /// <summary>
    /// Throws the wreck. dx, height: pixels. g: gravity in pixels per second squared. It lands a little aside if another mast there
    /// would keep the beam away from it.
    /// </summary>
    public void Toss(float dx, float height, float g)
    {
        if (IsCrumbling || IsRising || Flying || g <= 0 || height <= 0) return;
        StartToss(X, dx, height, g, bounce: false);
        tossDx += (World.I.ClearOfMasts(this) - RestX) / Hops;
        World.I.DragDust(Pos, Maths.Side(dx), strength: 0.45f);
    }

    void StartToss(float x0, float dx, float height, float g, bool bounce)
    {
        (tossAt, tossX0, tossDx, tossH, tossG, tossBounce) = (WorldTime.Now, x0, dx, height, g, bounce);
        tossDur = GroundJolt.FlightTime(height, g);
    }

    /// <summary>Goes on with the throw or the bounce.</summary>
    void Flight()
    {
        float a = Maths.Clamp01((WorldTime.Now - tossAt) / Math.Max(tossDur, 0.01f));
        Object.Position = new(tossX0 + tossDx * a, 4 * tossH * a * (1 - a));
        if (a < 1) return;
        World.I.GroundPuff(Pos + new Vector2(0, 2));
        World.I.DragDust(Pos, Maths.Side(tossDx), tossBounce ? 0.3f : 0.55f);
        if (WillBounce) StartToss(X, tossDx * BOUNCE_K, tossH * BOUNCE_K, tossG, bounce: true);
        else tossAt = -1;
    }

    /// <summary>Begins to crumble. The wreck is gone CRUMBLE_TIME seconds later.</summary>
    public void Crumble()
    {
        crumbleT = 0;
        Rubble.Burst(Spr.Sprite, Pos, Band + L_MAIN + 1, count: 10, spread: 24, up: 60);
        DustBothWays(strength: 0.5f);
    }

    /// <summary>Goes on crumbling.</summary>
    void Crumbling(float dt)
    {
        crumbleT += dt;
        float k = Maths.Clamp01(crumbleT / CRUMBLE_TIME);
        Spr.Color = Spr.Color.WithAlpha(Maths.Smooth(1, 0, k));
        if (drill.Lives()) drill.Color = Spr.Color;
        UpdateAntennaLight();
        DrawAntenna();
        if (k >= 1) Object.Discard();
    }
}
