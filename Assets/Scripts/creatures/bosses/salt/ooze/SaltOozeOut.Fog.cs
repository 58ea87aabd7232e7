namespace Tarnwel;

// Without crust the ooze answers the titan's rockets with a column of salt fog, in which they and his cannon's bolts burst early.
// A formula says how thick the fog is, so that all machines agree; the smoke is only its picture.
public sealed partial class SaltOozeOut
{
    /// <summary>Seconds for which the ooze breathes in, and for which it blows.</summary>
    const float FOG_SWELL = 0.35f, FOG_EXHALE = 1.6f;

    /// <summary>Seconds in which the cloud fades at the end.</summary>
    const float FOG_FADE = 1.5f;

    /// <summary>Puffs per second while the ooze blows.</summary>
    const float FOG_RATE = 120;

    /// <summary>Sparks per second. Those in thin fog aren't shown.</summary>
    const float FOG_SPARKS = 25;

    /// <summary>Pixels that the cloud drifts away from the maw, toward the headquarters.</summary>
    const float FOG_REACH = 55;

    /// <summary>Pixels by which the cloud widens for each one that it rises.</summary>
    const float FOG_WIDEN = 0.2f;

    /// <summary>Density of the thickest fog.</summary>
    const float FOG_MOST = 1.2f;

    /// <summary>Densities above which shots may burst in the fog, and above which it sparkles.</summary>
    const float FOG_THICK = 0.3f, FOG_SPARKLES = 0.4f;

    /// <summary>
    /// The column rises like 1 − e^−x, where x grows from 0 to FOG_STAND in its rise time. FOG_STOOD is the share of its height
    /// that it has reached by then.
    /// </summary>
    const float FOG_STAND = 3, FOG_STOOD = 0.950213f;

    /// <summary>Minimum and maximum pixels that a puff flies from the maw. Its first speed follows from that.</summary>
    const float FOG_V_LO = 60, FOG_V_HI = 230;

    /// <summary>
    /// Share of that way that a puff really flies: at full length it would leave the fog's picture, which would cut the cloud off
    /// along an upright edge.
    /// </summary>
    const float FOG_HELD = 0.5f;

    /// <summary>Pixels by which the column winds to either side, and radians of its waves from the foot to the top.</summary>
    const float FOG_SWAY = 22, FOG_WAVES = 9;

    /// <summary>Minimum and maximum pixels of a puff's size.</summary>
    const float FOG_SIZE_LO = 7, FOG_SIZE_HI = 12;

    /// <summary>
    /// How hard a puff is jostled, in pixels per second squared, and how fast it rises by itself, in pixels per second.
    /// </summary>
    const float FOG_JIT = 20, FOG_RISE = 2;

    /// <summary>Width and height of the fog's picture in pixels.</summary>
    const int FOG_W = 300, FOG_H = 560;
    const int FOG_SEED = 13;

    /// <summary>Number of sparks of a shot that bursts in the fog.</summary>
    const int BURST_SPARKS = 18;

    static readonly Color32[] FOG_PAL = [new(140, 136, 160), new(178, 174, 196), new(214, 211, 228), new(244, 243, 251)];

    /// <summary>World time at which the last blow begins, also while the ooze still breathes in.</summary>
    float fogAt = float.NegativeInfinity;

    /// <summary>Value of <see cref="fogAt"/> for the last blow whose sound was played.</summary>
    float fogHeard = float.NegativeInfinity;

    /// <summary>World time from which the next blow may come.</summary>
    float fogReady;

    /// <summary>Numbers of puffs and sparks, with fractions, that are still to appear.</summary>
    float fogCarry, sparkCarry;
    WarlordSmoke fog;

    /// <summary>Place of the maw in the den.</summary>
    static Vector2 Maw => OozeBodyData.BASE + OozeBodyData.MAW_AT;
    static float FogLife => Math.Max(B.saltFogLife, 1);
    static float RiseDrag => FOG_STAND / Math.Max(B.saltFogRise, 0.1f);
    static float RiseTop => Math.Max(B.saltFogUp, 0) / FOG_STOOD;

    /// <summary>The column's height in pixels, t seconds after the blow began.</summary>
    static float RiseAt(float t) => RiseTop * (1 - Maths.Exp(-RiseDrag * Math.Max(t, 0)));

    /// <summary>The column's middle (x in the den), t seconds after the blow began.</summary>
    static float DriftAt(float t) => Maw.X - FOG_REACH * Ease.Smooth(t / FOG_EXHALE);

    /// <summary>Begins to breathe in for a blow, if the ooze is bare and has rested.</summary>
    void Exhale(float now)
    {
        if (now < fogReady || !Naked) return;
        fogAt = now + FOG_SWELL;
        // FogRest is 1 in play, and more only in the run that measures speed.
        fogReady = fogAt + Math.Max(B.saltFogCooldown, 0) * Bench.FogRest;
        Sfx.At("salt_fog_inhale", Voice);
    }

    /// <summary>
    /// Returns how much the ooze is swollen with its breath, 0 to 1: it jumps to 0.61 as the breath begins, is greatest halfway
    /// through it, and is gone 0.2 seconds into the blow.
    /// </summary>
    float FogSwell(float now)
    {
        float t = now - fogAt;
        return t < 0.2f ? Math.Max(0, 1 - Math.Abs(t + FOG_SWELL / 2) / 0.45f) : 0;
    }

    /// <summary>Returns how thick the fog is at a point of the world.</summary>
    public float FogAt(Vector2 at)
    {
        float t = WorldTime.Now - fogAt;
        if (t < 0 || t > FogLife) return 0;
        float column = RiseAt(t), spread = Ease.Smooth(t / 2), foot = Maw.Y - 10 * spread;

        // How far the point lies beside the column, and below or above it, in widths of its soft edge.
        float aside = (ToDen(at).X - DriftAt(t)) / (18 + 50 * spread + FOG_WIDEN * column);
        float beyond = (at.Y - Math.Clamp(at.Y, foot, foot + column)) / (14 + 34 * spread);

        // The cloud appears within half a second, and fades at the end.
        float held = Ease.Smooth(2 * t) * (1 - Ease.Smooth((t - FogLife + FOG_FADE) / FOG_FADE));
        return FOG_MOST * Maths.Exp(-aside * aside - beyond * beyond) * held;
    }

    /// <summary>Decides by the dice whether a shot that is here for a frame bursts in the fog, and shows the burst.</summary>
    public bool FogBurst(Vector2 at, float dt)
    {
        float density = FogAt(at);
        if (density <= FOG_THICK || Dice.value >= density * B.saltFogBlow * dt) return false;
        Flash.Burst(at, radius: 22, new(1, 0.99f, 0.96f), sr.Order + 4, soft: true);
        for (int i = 0; i < BURST_SPARKS; i++)
            Motes.Emit(at, SharedRandom.OnCircle * Vary(30, 120), life: Vary(0.5f, 1.1f), SharedRandom.Pick(SaltTones.CHIP),
                size: 1, accel: new(0, -120), twinkle: 9, order: sr.Order + 4);
        return true;
    }

    void FogTick(float dt, float now)
    {
        // Place in the den of the middle of the fog's picture.
        const float FIELD_X = 120;
        float t = now - fogAt;
        if (t < 0 || t > FogLife + FOG_EXHALE) return;
        if (!fog.Lives())
        {
            fog = new SceneObject("salt_fog", rock.Object).Add<WarlordSmoke>();
            fog.Init(W(FIELD_X), y0: 0, FOG_W, FOG_H, sr.Order + 3, FOG_PAL, FOG_SEED);
        }
        if (fogHeard != fogAt) Sfx.At("salt_fog_exhale", Voice);
        fogHeard = fogAt;
        if (t < FOG_EXHALE)
            for (fogCarry += FOG_RATE * dt; fogCarry >= 1; fogCarry--) Blow(t);
        for (sparkCarry += FOG_SPARKS * dt; sparkCarry >= 1; sparkCarry--) Sparkle(t);
    }

    /// <summary>Adds a puff, which fans out from the maw and climbs to a height of its own in the column.</summary>
    void Blow(float t)
    {
        var way = FOG_HELD * Vary(FOG_V_LO, FOG_V_HI) * (1 - 0.4f * t / FOG_EXHALE) *
            Maths.Direction(Maths.PI + Vary(-0.7f, 0.45f));
        float high = Vary(0, 1), sway = FOG_SWAY * (1 + Maths.Sin(FOG_WAVES * high + fogAt));
        fog.Add(W(Maw + new Vector2(-6, Vary(-4, 4))), RiseDrag * new Vector2((way.X - sway) * rock.Side, way.Y + high * RiseTop),
            life: FogLife * Vary(0.9f, 1.25f), size: Vary(FOG_SIZE_LO, FOG_SIZE_HI), drag: RiseDrag, rise: FOG_RISE * RiseDrag,
            jit: FOG_JIT, amt: 1);
    }

    void Sparkle(float t)
    {
        var at = new Vector2(W(DriftAt(t) + Vary(-60, 60)), Maw.Y + Vary(-40, RiseAt(t) + 40));
        if (FogAt(at) > FOG_SPARKLES)
            Motes.Emit(at, new(Vary(-4, 4), Vary(-2, 6)), life: Vary(0.3f, 0.6f), Color.White, size: 1, twinkle: 12,
                order: sr.Order + 4);
    }
}
