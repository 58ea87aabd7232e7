using static Tarnwel.GlassworksKit;

namespace Tarnwel;

// Each gram of energy that is beamed into a mirror's cabinet makes it click, and a click turns the mirror. The mirrors' rays heat
// the lens, and the lens melts the plug.
public sealed partial class Glassworks
{
    /// <summary>Seconds in which the lens heats up fully, and in which it cools down.</summary>
    const float HEAT_RISE = 2.5f, HEAT_FALL = 4;

    /// <summary>Heat from which the lens melts the plug.</summary>
    const float WHITE_HOT = 0.999f;

    /// <summary>Frames per second of the melting plug.</summary>
    const float MELT_FPS = 12;

    /// <summary>Seconds after sunrise in which the rays appear, and in which they reach their full power.</summary>
    const float RISE_SHOW = 0.8f, RISE_FULL = 70;

    /// <summary>Power of the rays at sunrise.</summary>
    const float RISE_START = 0.3f;

    /// <summary>Pixels from the lens's middle within which a ray strikes it.</summary>
    const float LENS_HIT = 9.5f;

    /// <summary>Cycles of its sheet by which a gear turns for one click.</summary>
    const float GEAR_TEETH = 1.5f;

    /// <summary>The mirrors from left to right.</summary>
    public readonly GlassMirror[] Mirrors = new GlassMirror[3];

    readonly GlassRay[] rays = new GlassRay[3];

    /// <summary>For each mirror the position in which it stands.</summary>
    readonly int[] pos = [.. Start];

    readonly SpriteRenderer[] gears = new SpriteRenderer[2];
    readonly Sprite[][] gearFrames = new Sprite[2][];

    /// <summary>For each gear the cycles of its sheet that it has turned: now, and before its last click.</summary>
    readonly float[] gearPhase = [0, 0], gearFrom = [0, 0];

    /// <summary>For each gear how much of its last turn is done, 0 to 1.</summary>
    readonly float[] gearT = [1, 1];

    SpriteRenderer lens, plug;
    Sprite[] lensFrames, plugFrames;
    GlassMelt melt;

    /// <summary>How hot the lens is, 0 to 1.</summary>
    float heat;

    /// <summary>Seconds since sunrise. A world that begins by day starts with RISE_FULL.</summary>
    float risen = RISE_FULL;

    /// <summary>Frames of the plug that have melted; −1 before the melt and after a load.</summary>
    float meltT = -1;

    /// <summary>Seconds until the first cabinet clicks by itself, which only DebugSolve asks for; 0 or less otherwise.</summary>
    float autoClick = -1;

    /// <summary>Whether the plug has melted.</summary>
    public bool Open { get; private set; }

    /// <summary>Whether the mirrors have been woken.</summary>
    public bool Woken { get; private set; }

    /// <summary>Whether any mirror is waking or turning now.</summary>
    public bool Busy => Array.Exists(Mirrors, static mirror => mirror.Lives() && mirror.Busy);

    /// <summary>Brightness of the sun on the mirrors, 0 to 1.</summary>
    public static float Sun => World.I.Alive() is { IsNight: false } w ? Maths.Clamp01(w.Daylight) : 0;

    /// <summary>Number of frames of a melt. A plug without pictures melts in the usual time.</summary>
    int MeltFrames => plugFrames is { Length: > 0 } ? plugFrames.Length : MeltN;

    void BuildPuzzle()
    {
        for (int i = 0; i < Mirrors.Length; i++)
        {
            (Mirrors[i] = new SceneObject("GlassMirror", Object).Add<GlassMirror>()).Init(this, i, X + MirrorX[i]);
            (rays[i] = new SceneObject("GlassRay").Add<GlassRay>()).Init(Object, i, Derelict.SoftSprite(band: false));
        }
        for (int i = 0; i < gears.Length; i++)
            gears[i] = Mount(gearFrames[i] = Tex.Maybe(i == 0 ? "glass_gears_a" : "glass_gears_b"), Gears[i]);
        lens = Mount(lensFrames = Tex.Maybe("glass_lens"), LensSprite);
        plug = Mount(plugFrames = Tex.Maybe("glass_plug"), Plug);
        (melt = new SceneObject("GlassMelt").Add<GlassMelt>()).Init(Object, X + Plug.X);
    }

    /// <summary>
    /// Called when a cabinet clicks. The first click anywhere wakes all mirrors; each later one turns the cabinet's own mirrors
    /// by a step.
    /// </summary>
    public void Click(int cabinet)
    {
        if (Open) return;
        if (!Woken)
        {
            Woken = true;
            for (int i = 0; i < Mirrors.Length; i++) Mirrors[i].Wake(PosAngle[i][pos[i]], PosDeg[i][pos[i]]);
            return;
        }
        foreach (int i in Link[cabinet])
        {
            pos[i] = (pos[i] + 1) % Positions;
            Mirrors[i].Turn(PosAngle[i][pos[i]], PosDeg[i][pos[i]]);
        }
        if (Train[cabinet] is >= 0 and var gear) (gearFrom[gear], gearT[gear]) = (gearPhase[gear], 0);
    }

    protected override void OnFrame()
    {
        if (melt == null) return;
        // Somebody inside couldn't leave if a damaged save said that the way is closed.
        Open |= Secret.AnyInside;
        float dt = Time.Delta, sun = Sun;
        Glow();
        TurnGears(dt);
        int aimed = Shine(sun, dt);
        float goal = sun * aimed / Mirrors.Length;
        heat = Maths.Toward(heat, goal, dt / (heat < goal ? HEAT_RISE : HEAT_FALL));
        if (!Open) Melt(aimed == Mirrors.Length && heat >= WHITE_HOT, dt);
        if (autoClick > 0 && (autoClick -= dt) <= 0) Click(cabinet: 0);

        lens.Sprite = Tex.PickShare(lensFrames, heat);
        plug.Sprite = Tex.Pick(plugFrames, Open ? MeltFrames : (int)meltT);
        melt.Step(meltT, dt);
    }

    void TurnGears(float dt)
    {
        for (int i = 0; i < gears.Length; i++)
        {
            if (gearT[i] >= 1) continue;
            gearT[i] = Math.Min(1, gearT[i] + dt / GlassMirror.CLICK_TIME);
            gearPhase[i] = gearFrom[i] + GEAR_TEETH * GlassMirror.ClickTurn(gearT[i]);
            gears[i].Sprite = Tex.Pick(gearFrames[i], (int)(Maths.Repeat(gearPhase[i], 1) * (gearFrames[i]?.Length ?? 0)));
        }
    }

    /// <summary>Casts the rays; returns how many mirrors stand still with their ray on the lens.</summary>
    int Shine(float sun, float dt)
    {
        risen = sun <= GlassRay.DARK ? 0 : risen + dt;
        float power = Maths.Smooth(RISE_START, 1, risen / RISE_FULL), shown = sun * Ease.OutQuad(risen / RISE_SHOW);
        var middle = Lens + new Vector2(X, 0);

        // Whoever is in a room doesn't see the rays; a partner outside does.
        int layer = Secrets.StreetFront(out bool hidden), aimed = 0;
        float seen = hidden ? 0 : 1;
        using var view = new World.ViewScope(World.ViewOnly(World.IsViewOnlyLayer(layer) ? layer : -1));
        for (int i = 0; i < Mirrors.Length; i++)
        {
            var mirror = Mirrors[i];
            rays[i].Step(mirror.Live, mirror.BeamFrom, mirror.BeamDeg, shown, power, middle, LENS_HIT, dt, seen);
            if (!mirror.Busy && rays[i].Aim == GlassRay.Hit.Lens) aimed++;
        }
        return aimed;
    }

    /// <summary>Melts the plug. Once begun, the melt runs to its end, whatever the sun and the mirrors do.</summary>
    void Melt(bool hot, float dt)
    {
        if (meltT < 0 && !hot) return;
        meltT = Math.Max(meltT, 0) + MELT_FPS * dt;
        Open = meltT >= MeltFrames;
        if (Open) Log.Info("Стеклодувня: пробка расплавлена — проход открыт");
    }
}
