namespace Tarnwel;

// The platform's warlord dives into the shaft and falls above the pod, until the air holds him back.
public sealed partial class PlatformWarlord
{
    /// <summary>Frames per second of the dive, and of the fall, in which he is drawn as a bullet.</summary>
    const float DIVE_FPS = 24, BULLET_FPS = 24;

    /// <summary>Frames of the dive in which its sound plays, and in which he leaves the deck.</summary>
    const int DIVE_HEARD = 7, DIVE_GROUND = 10;

    /// <summary>Pixels that he hops up at the start of the dive.</summary>
    const float HOP = 10;

    /// <summary>Pace of the hop at the start of the dive, as a multiple of the dive's.</summary>
    const float HOP_PACE = 1.3f;

    /// <summary>Pixels below the deck at which the dive ends.</summary>
    const float DIVE_DEEP = 40;

    /// <summary>Pixels above him at which his streak begins.</summary>
    const float TRAIL_FROM = 28;

    /// <summary>Full length of the streak, and the seconds in which it grows to that.</summary>
    const float TRAIL_LEN = 280, TRAIL_GROW = 0.8f;

    /// <summary>Height of the pod in pixels.</summary>
    const float POD_TOP = ShuttleDrop.POD_H;

    /// <summary>Pixels above the pod at which he falls while he keeps up, and to which he drifts after that.</summary>
    const float REL_NEAR = 34, REL_FAR = 1100;

    /// <summary>Pixels above the pod at which he is gone.</summary>
    const float REL_GONE = 900;

    /// <summary>Pixels above the pod at which he appears if he is made only when it falls.</summary>
    const float CHASE_FROM = 320;

    /// <summary>Radians per second at which the springs would swing that hold him at REL_NEAR and at REL_FAR.</summary>
    const float OMEGA_NEAR = 1.3f, OMEGA_FAR = 0.8f;

    /// <summary>Seconds after which he still has 41% of his way sideways to the pod to go.</summary>
    const float SIDEWAYS_TIME = 0.35f;

    /// <summary>Altitudes of the pod in pixels. Below BEHIND_ALT he falls behind; in the bay it has BAY_ALT.</summary>
    const float BEHIND_ALT = 6800, BAY_ALT = FlightCore.TOP;

    [Lasting(Because.CATALOG)]
    static readonly WarlordStreak TRAIL = new(Core: 2, Color.White.WithAlpha(0.8f), Glow: [0.5f, 0.26f]);

    /// <summary>x0, diveTo: start and end of the dive. deckY: height of the deck.</summary>
    float x0, diveTo, deckY;

    /// <summary>divePlayed: the sound of the dive has been played. behind: he no longer keeps up with the pod.</summary>
    bool divePlayed, behind;

    /// <summary>rel, relV: height above the pod's top, and its speed. fxV: speed sideways.</summary>
    float rel, relV, fxV;

    /// <summary>
    /// Makes a warlord who falls after the first seat's pod; null if none is awaited, if there is one already, or if the pod is
    /// too low.
    /// </summary>
    public static PlatformWarlord Chase(World w, int order)
    {
        if (!w.Lives() || I.Lives() || !w.WarlordAwaited) return null;
        if (!PodOf(seat: 0, out var pod, out float alt) || alt < BEHIND_ALT) return null;
        var lord = Rig(w, order);
        (lord.x, lord.y) = (pod.X, pod.Y + POD_TOP + CHASE_FROM);
        lord.StartFall();
        lord.Place(lord.sBullet, 0);
        Log.Info("Челнок: воевода летит следом на новый биом");
        return lord;
    }

    /// <summary>
    /// Gets the place and the altitude of a player's pod that falls or is about to; returns false if there is none. A second
    /// player without a pod of his own sits in the first one's.
    /// </summary>
    static bool PodOf(int seat, out Vector2 at, out float alt)
    {
        (at, alt) = (default, 0);
        if ((ShuttleDrop.Of(seat) ?? ShuttleDrop.I) is { Falling: true } drop) (at, alt) = (drop.PodAt, drop.Alt);
        else if ((RocketFlight.Of(seat) ?? RocketFlight.I)?.visit.Alive()?.Bay is { } bay)
            (at, alt) = (new(bay.PodX, bay.PodY), BAY_ALT);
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
        if (PodOf(seat, out var pod, out _)) rel = y - pod.Y - POD_TOP;
    }

    void Fall(float dt)
    {
        if (!PodOf(seat, out var pod, out float alt))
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
        if (!behind || rel <= REL_GONE) return;
        Log.Info("Челнок: воевода отстал и ушёл вверх");
        Object.Discard();
    }

    void DrawTrail()
    {
        float from = Maths.Round(y) + TRAIL_FROM;
        TRAIL.Draw(Maths.Round(x), from, from + TRAIL_LEN * Ease.Smooth(modeT / TRAIL_GROW), sr.Order - 1);
    }
}
