namespace Tarnwel;

/// <summary>
/// The warlord on the orbital platform. He creeps up on the visitor, waits by the shaft when the visitor boards the shuttle,
/// jumps after it, and falls above it. If a warlord is awaited below (World.WarlordAwaited) and none is up here when the
/// pod falls, one is made then.
/// </summary>
[NotSaved("воевода на платформе: его место пишет запись ракеты")]
public sealed partial class PlatformWarlord : Component
{
    /// <summary>
    /// Run, RunStop, Wait: he hurries to the shuttle's shaft and stands beside it. Dive, Fall: he jumps after the shuttle.
    /// Unfold: he comes out of the belt in the platform's hull.
    /// </summary>
    public enum Mode { Stand, Stroll, Run, RunStop, Wait, Dive, Fall, Unfold }

    const float IDLE_FPS = Warlord.IDLE_FPS, RUNSTOP_FPS = Warlord.RUNSTOP_FPS, UNFOLD_FPS = 17;

    /// <summary>Pixels that he keeps from the deck's ends.</summary>
    const float HALF = 26;

    /// <summary>Places to the right and left of the shaft where he waits, in pixels from it.</summary>
    const float WAIT_RIGHT = 56, WAIT_LEFT = -55;

    public static PlatformWarlord I;

    World w;
    PlatformVisit visit;

    /// <summary>The seat of the visitor whom he watches, or whose pod he follows.</summary>
    int seat;

    /// <summary>The platform on which he stands; null for one who is only made in his fall.</summary>
    OrbitalPlatform platform;
    SpriteRenderer sr;
    Sprite[] sIdle, sWalk, sRun, sRunStop, sDive, sBullet, sUnfold;

    Mode mode;
    float x, y;
    int face = -1;

    /// <summary>modeT: seconds in this mode. pauseT: seconds that he means to stand.</summary>
    float modeT, pauseT;

    public Mode Doing => mode;

    /// <summary>World x between which he walks on the deck.</summary>
    float Lo => PlatformVisit.DeckMin(platform) + HALF;
    float Hi => PlatformVisit.DeckMax(platform) - HALF;

    /// <summary>World x of the shuttle's shaft, and of the place beside it where he waits once a visitor has boarded.</summary>
    float ShaftX => visit.Bay.PodX;
    float WaitX => ShaftX + (x < ShaftX ? WAIT_LEFT : WAIT_RIGHT);

    /// <summary>Makes a warlord who unfolds as he comes out of the belt; null if one is there, or has left after the shuttle.</summary>
    public static PlatformWarlord Emerge(World w, OrbitalPlatform platform, float x, int order)
    {
        if (Make(w, platform, x, order) is not { } lord) return null;
        lord.Enter(Mode.Unfold);
        lord.Place(lord.sUnfold, 0);
        Log.Info($"Платформа: воевода вышел из ленты, x={Maths.RoundInt(x)}");
        return lord;
    }

    /// <summary>Makes a warlord who stands where a save had him; null in the same cases as Emerge.</summary>
    public static PlatformWarlord Restore(World w, OrbitalPlatform platform, float x, int order)
    {
        if (Make(w, platform, x, order) is not { } lord) return null;
        lord.Place(lord.sIdle, 0);
        Log.Info($"Платформа: воевода поднят из записи, x={Maths.RoundInt(lord.x)}");
        return lord;
    }

    static PlatformWarlord Make(World w, OrbitalPlatform platform, float x, int order)
    {
        if (!w.Lives() || !platform.Lives() || w.WarlordLeftPlatform || I.Lives()) return null;
        var lord = Rig(w, order);
        (lord.platform, lord.y) = (platform, platform.DeckY);
        lord.x = Math.Clamp(x, lord.Lo, lord.Hi);
        lord.Attach(PlatformVisit.Current);
        lord.Rest(least: 0.5f, most: 2);
        Log.Info($"Платформа: воевода гуляет по палубе, x={Maths.RoundInt(lord.x)}");
        return lord;
    }

    /// <summary>Makes a warlord without a place.</summary>
    static PlatformWarlord Rig(World w, int order)
    {
        var lord = I = new SceneObject("PlatformWarlord", w.OrbitRoot).Add<PlatformWarlord>();
        lord.w = w;
        Tex.Warm(Tex.WARLORD);
        (lord.sIdle, lord.sWalk) = (Tex.Frames("warlord_idle"), Tex.Frames("warlord_walk"));
        (lord.sRun, lord.sRunStop) = (Tex.Frames("warlord_run"), Tex.Frames("warlord_runstop"));
        (lord.sDive, lord.sBullet, lord.sUnfold) =
            (Tex.Frames("warlord_dive"), Tex.Frames("warlord_bullet"), Tex.Frames("warlord_unfold"));
        lord.sr = lord.Object.AddSprite("platform_warlord", World.LitMaterial, order);
        OrbitView.Add(lord.Object);
        return lord;
    }

    /// <summary>Lets him watch this visitor.</summary>
    public void Attach(PlatformVisit v)
    {
        if (v.Lives() && v.Bay != null) (visit, seat) = (v, v.SeatNo);
    }

    /// <summary>Gets the place where he stands; returns false once he has jumped.</summary>
    public bool OnDeck(out float deckX)
    {
        deckX = x;
        return mode is not (Mode.Dive or Mode.Fall);
    }

    protected override void OnGone()
    {
        if (I == this) I = null;
    }

    protected override void OnFrame()
    {
        if (w != World.I || OnDeck(out _) && !platform.Lives())
        {
            Object.Discard();
            return;
        }
        float dt = Time.Delta;
        using var orbit = World.Orbit(platform.Lives() ? platform.DeckY : y);
        if (dt > 0) Move(dt);
        if (mode == Mode.Fall) DrawTrail();
    }

    void Move(float dt)
    {
        modeT += dt;
        if (mode == Mode.Fall) Fall(dt);
        else if (mode == Mode.Dive) Dive();
        else Deck(dt);
    }

    void Enter(Mode m) => (mode, modeT, ft, stopping) = (m, 0, 0, false);

    /// <summary>Stands still for a random time between least and most seconds.</summary>
    void Rest(float least, float most)
    {
        Enter(Mode.Stand);
        pauseT = Dice.Range(least, most);
    }

    /// <summary>Plays a sheet once; returns false when it has ended.</summary>
    bool PlayOnce(Sprite[] sheet, float fps)
    {
        int frame = (int)(modeT * fps);
        if (frame < sheet.Length) Place(sheet, frame);
        return frame < sheet.Length;
    }

    /// <summary>Shows a frame of a sheet; numbers past the last one begin again.</summary>
    void Place(Sprite[] sheet, int frame)
    {
        if (sheet.Length > 0) sr.Sprite = sheet[frame % sheet.Length];
        (sr.FlipX, Object.Position) = (face < 0, Maths.Round(x, y));
    }
}
