namespace Tarnwel;

// He dives into the shaft and falls above the pod, until the air holds him back.
public sealed partial class PlatformWarlord
{
    const float DIVE_FPS = 24, BULLET_FPS = 24;

    /// <summary>Frames of the dive in which it is heard, and in which he leaves the deck.</summary>
    const int DIVE_HEARD = 7, DIVE_GROUND = 10;

    /// <summary>
    /// Pixels of his hop; its pace, as a multiple of the dive's; and pixels below the deck at which the dive ends.
    /// </summary>
    const float HOP = 10, HOP_PACE = 1.3f, DIVE_DEEP = 40;

    /// <summary>
    /// The streak: pixels above him at which it begins, its full length, and seconds in which it grows to that.
    /// </summary>
    const float TRAIL_FROM = 28, TRAIL_LEN = 280, TRAIL_GROW = 0.8f;

    /// <summary>
    /// Pixels above the pod's top: while he keeps up, where he drifts after that, where he is gone, and where a chase begins.
    /// </summary>
    const float POD_TOP = 64, REL_NEAR = 34, REL_FAR = 1100, REL_GONE = 900, CHASE_FROM = 320;

    /// <summary>
    /// Rates of the spring that holds him there, in radians per second; and seconds in which he follows the pod sideways.
    /// </summary>
    const float OMEGA_NEAR = 1.3f, OMEGA_FAR = 0.8f, SIDEWAYS_TIME = 0.35f;

    /// <summary>The pod's altitude under which he falls behind, and the one that it has in its bay.</summary>
    const float BEHIND_ALT = 6800, BAY_ALT = 9000;

    [Lasting(Because.CATALOG)] static readonly WarlordStreak TRAIL = new(2, Color.White.WithAlpha(0.8f), [0.5f, 0.26f]);

    /// <summary>The dive leads from here to there.</summary>
    float x0, diveTo, deckY;
    bool divePlayed, behind;

    /// <summary>His height above the pod's top, and the rates of that and of his place.</summary>
    float rel, relV, fxV;

    /// <summary>Dives after the first seat's pod, if he is awaited on the ground.</summary>
    public static PlatformWarlord Chase(World w, int order)
    {
        if (!w.Lives() || I.Lives() || !w.WarlordAwaited || !PodNow(out var pod, out float alt) || alt < BEHIND_ALT) return null;
        var lord = Rig(w, order);
        (lord.x, lord.y) = (pod.X, pod.Y + POD_TOP + CHASE_FROM);
        lord.StartFall();
        lord.Place(lord.sBullet, 0);
        Log.Info("Челнок: воевода летит следом на новый биом");
        return lord;
    }

    static bool PodNow(out Vector2 at, out float alt)
    {
        (at, alt) = (default, 0);
        if (ShuttleDrop.I is { Falling: true } drop) (at, alt) = (drop.PodAt, drop.Alt);
        else if (RocketFlight.I.Alive()?.visit.Alive()?.Bay is { } bay) (at, alt) = (new(bay.PodX, bay.PodY), BAY_ALT);
        else return false;
        return true;
    }

    void StartDive()
    {
        (w.WarlordLeftPlatform, w.WarlordFollows) = (true, true);
        (x0, diveTo, deckY) = (x, ShaftX, y);
        FaceShaft();
        Enter(Mode.Dive);
        Log.Info("Платформа: воевода прыгает в шахту за челноком");
    }

    void Dive()
    {
        float frame = modeT * DIVE_FPS;
        if (!divePlayed && frame >= DIVE_HEARD)
        {
            divePlayed = true;
            Sfx.At("warlord_dive", x, y);
        }
        if (frame >= DIVE_GROUND && frame < sDive.Length)
        {
            float u = (frame - DIVE_GROUND) / (sDive.Length - DIVE_GROUND);
            x = Maths.Smooth(x0, diveTo, u);
            y = deckY + HOP * Maths.Sin(Maths.PI * Math.Min(HOP_PACE * u, 1)) - DIVE_DEEP * u * u;
        }
        if (!PlayOnce(sDive, DIVE_FPS)) StartFall();
    }

    void StartFall()
    {
        Enter(Mode.Fall);
        if (PodNow(out var pod, out _)) rel = y - pod.Y - POD_TOP;
    }

    void Fall(float dt)
    {
        if (!PodNow(out var pod, out float alt))
        {
            Object.Discard();
            return;
        }
        behind |= alt < BEHIND_ALT;
        var (height, omega) = behind ? (REL_FAR, OMEGA_FAR) : (REL_NEAR, OMEGA_NEAR);
        relV += (omega * omega * (height - rel) - 2 * omega * relV) * dt;
        rel += relV * dt;
        (x, y) = (Maths.Damp(x, pod.X, ref fxV, SIDEWAYS_TIME, dt), pod.Y + POD_TOP + rel);
        Sfx.Hold(this, "warlord_bullet", x, y: y);
        Place(sBullet, (int)(modeT * BULLET_FPS));
        float from = Maths.Round(y) + TRAIL_FROM;
        TRAIL.Draw(Maths.Round(x), from, from + TRAIL_LEN * Ease.Smooth(modeT / TRAIL_GROW), sr.Order - 1);
        if (!behind || rel <= REL_GONE) return;
        Log.Info("Челнок: воевода отстал и ушёл вверх");
        Object.Discard();
    }
}
