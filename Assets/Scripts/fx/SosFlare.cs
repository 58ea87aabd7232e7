namespace Tarnwel;

/// <summary>The red flare by which a downed player calls the other. Its burst lights both players' screens.</summary>
[NotSaved("фаер горит секунды: пускают новый")]
public sealed partial class SosFlare : Component
{
    /// <summary>Seconds of thrust.</summary>
    const float THRUST_T = 0.3f;

    /// <summary>Seconds after the burst in which its light reaches full strength.</summary>
    const float EDGE_UP = 0.12f;

    /// <summary>Pixels per second at the launch.</summary>
    const float V0 = 60;

    /// <summary>Gravity in pixels per second squared.</summary>
    const float G = 260;

    /// <summary>Rate per second at which the flare loses its sideways speed.</summary>
    const float DRAG = 0.8f;

    /// <summary>Strength of its light up to which a flare counts as out.</summary>
    const float FAINT = 0.01f;

    public static readonly Color RED = new(1, 0.204f, 0.157f, 1);

    [Party] static readonly List<SosFlare> all = [];

    /// <summary>The player who fired the flare.</summary>
    public int Seat;

    /// <summary>World x at which the flare was fired.</summary>
    public float X;

    /// <summary>Where the flare burst; (0, 0) until then.</summary>
    public Vector2 BurstAt;

    Vector2 pos, vel;

    /// <summary>Seconds since the launch: now, and at the burst (−1 before it).</summary>
    float t, burstT = -1;

    /// <summary>Upward thrust in pixels per second squared.</summary>
    float accel;
    int order;

    /// <summary>Seconds in which the burst's light fades.</summary>
    static float Fade => Math.Max(GameConfig.I.coop.flareFade, 0.05f);
    float SinceBurst => t - burstT;

    /// <summary>Strength now of the red light on both players' screens, 0 to 1.</summary>
    public float EdgeNow
    {
        get
        {
            if (burstT < 0) return 0;
            if (SinceBurst < EDGE_UP) return Ease.Smooth(SinceBurst / EDGE_UP);
            return 1 - Ease.Smooth((SinceBurst - EDGE_UP) / Fade);
        }
    }

    /// <summary>Launches a flare; null if there is no world.</summary>
    public static SosFlare Launch(Vector2 from, int seat, int order)
    {
        if (!World.I.Lives()) return null;
        var flare = new SceneObject("SosFlare", World.I.Object).Add<SosFlare>();
        (flare.pos, flare.X, flare.Seat, flare.order) = (from, from.X, seat, order);
        flare.vel = new(Vary(-6, 6), V0);
        flare.accel = Thrust(GameConfig.I.coop.flareHeight - from.Y);
        all.Add(flare);
        Sfx.At("coop_flare_launch", from.X, from.Y);
        flare.Ignite();
        GameTrace.Ev("фаер", $"{(seat == 1 ? "второй" : "первый")} x={Maths.RoundInt(from.X)}");
        return flare;
    }

    /// <summary>Returns the thrust with which a flare climbs "rise" pixels; at least as strong as gravity.</summary>
    static float Thrust(float rise)
    {
        // With a thrust of G + u the flare climbs A·u² + B·u + C pixels; this solves it for u.
        const float A = THRUST_T * THRUST_T / (2 * G), B = THRUST_T * (THRUST_T / 2 + V0 / G), C = V0 * (THRUST_T + V0 / (2 * G));
        return rise <= C ? G : G + (MathF.Sqrt(B * B + 4 * A * (rise - C)) - B) / (2 * A);
    }

    /// <summary>The brightest flare that this seat has fired; null while none shines, as before the burst.</summary>
    public static SosFlare Own(int seat) => Brightest(seat, own: true);

    /// <summary>The brightest flare that the other seat has fired; null while none shines.</summary>
    public static SosFlare Calling(int seat) => Brightest(seat, own: false);

    /// <param name="own">True for the seat's own flares, false for those of the other seat.</param>
    static SosFlare Brightest(int seat, bool own)
    {
        SosFlare best = null;
        foreach (var flare in all)
            if (flare.Seat == seat == own && flare.EdgeNow > (best?.EdgeNow ?? FAINT)) best = flare;
        return best;
    }

    protected override void OnFrame()
    {
        t += Time.Delta;
        if (burstT < 0) Rise(Time.Delta);
        else if (SinceBurst > Fade + EDGE_UP) Object.Discard();
        else DrawFlash();
    }

    void Rise(float dt)
    {
        bool thrusting = t < THRUST_T;
        // Seconds of thrust in this frame: counted exactly, so that the flare climbs as high at few frames per second.
        float thrust = Math.Clamp(THRUST_T - (t - dt), 0, dt), before = vel.Y;
        vel = new(vel.X * Maths.Exp(-DRAG * dt), before + thrust * accel - dt * G);
        pos += dt * new Vector2(vel.X, (before + vel.Y) / 2);
        Trail(thrusting, dt);
        DrawCore(thrusting);
        if (!thrusting && vel.Y <= 0) Burst();
    }

    void Burst()
    {
        (BurstAt, burstT) = (pos, t);
        Sfx.At("coop_flare_burst", pos.X, pos.Y);
        ThrowStars();
    }

    protected override void OnGone() => all.Remove(this);
}
