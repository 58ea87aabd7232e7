namespace Tarnwel;

// Without crust the ooze answers the titan's rockets with a column of salt fog, in which they and his cannon's bolts burst early.
// A formula says how thick the fog is, so that all machines agree; the smoke is only its picture.
public sealed partial class SaltOozeOut
{
    /// <summary>Seconds for which the ooze breathes in, and for which it blows.</summary>
    const float FOG_SWELL = 0.35f, FOG_EXHALE = 1.6f;

    /// <summary>Seconds in which the cloud fades at the end.</summary>
    const float FOG_FADE = 1.5f;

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

    /// <summary>
    /// The fog's picture in pixels: its width, how far it begins below the maw, how far its middle lies in front of that, and how
    /// far it reaches above the column.
    /// </summary>
    const float FOG_W = 280, FOG_BELOW = 20, FOG_AHEAD = 74, FOG_HEAD = 34;

    /// <summary>Pixels per second at which the wisps rise, and pixels after which their pattern repeats.</summary>
    const float FOG_STREAM = 64, FOG_PERIOD = 4096;

    /// <summary>Any number, from which the wisps follow.</summary>
    const float FOG_SEED = 13;

    /// <summary>Number of sparks of a shot that bursts in the fog.</summary>
    const int BURST_SPARKS = 18;

    /// <summary>Values of the shader SaltFog.glsl, which tells what they hold.</summary>
    static readonly int FOG_A = Shaders.Id("_A"), FOG_B = Shaders.Id("_B");

    /// <summary>World time at which the last blow begins, also while the ooze still breathes in.</summary>
    float fogAt = float.NegativeInfinity;

    /// <summary>Value of <see cref="fogAt"/> for the last blow whose sound was played.</summary>
    float fogHeard = float.NegativeInfinity;

    /// <summary>World time from which the next blow may come.</summary>
    float fogReady;

    /// <summary>Number of sparks, with its fraction, that are still to appear.</summary>
    float sparkCarry;

    /// <summary>Height of the fog that is seen, and how much of it is left, from 0 to 1.</summary>
    float fogTop, fogShown;

    /// <summary>The fog's picture, from the first blow on.</summary>
    SpriteRenderer fog;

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

        return FOG_MOST * Maths.Exp(-aside * aside - beyond * beyond) * FogHeld(t);
    }

    /// <summary>Share of the cloud that is there: it appears within half a second, and fades at the end.</summary>
    static float FogHeld(float t) => Ease.Smooth(2 * t) * (1 - Ease.Smooth((t - FogLife + FOG_FADE) / FOG_FADE));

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
        float t = now - fogAt;
        bool blows = t >= 0 && t <= FogLife;
        if (blows) fogTop = RiseAt(t) + FOG_HEAD;
        // When the ooze dies, its last fog still thins out.
        fogShown = blows ? FogHeld(t) : Maths.Toward(fogShown, 0, dt / FOG_FADE);
        fog?.Enabled = fogShown > 0;
        if (fogShown > 0)
            (fog ??= MakeFog()).Values.Set(FOG_B, new Vector4(fogTop, now * FOG_STREAM % FOG_PERIOD, fogShown, 0));
        if (!blows) return;
        if (fogHeard != fogAt) Sfx.At("salt_fog_exhale", Voice);
        fogHeard = fogAt;
        for (sparkCarry += FOG_SPARKS * dt; sparkCarry >= 1; sparkCarry--) Sparkle(t);
    }

    SpriteRenderer MakeFog()
    {
        var sprite = Sprite.Whole(Texture.White, new(0.5f, 0), Texture.White.Width);
        var made = rock.Object.AddSprite("salt_fog", Assets.Load<Material>("Materials/SaltFog"), sr.Order + 3, sprite);
        OwnedAssets.Hold(made.Object, sprite);
        made.Object.Position = W(Maw - new Vector2(FOG_AHEAD, FOG_BELOW));
        made.Object.Scale = new(FOG_W, FOG_BELOW + RiseTop + FOG_HEAD);
        made.Values.Set(FOG_A, new Vector4(W(Maw), rock.Side, FOG_SEED));
        return made;
    }

    void Sparkle(float t)
    {
        var at = new Vector2(W(DriftAt(t) + Vary(-60, 60)), Maw.Y + Vary(-40, RiseAt(t) + 40));
        if (FogAt(at) > FOG_SPARKLES)
            Motes.Emit(at, new(Vary(-4, 4), Vary(-2, 6)), life: Vary(0.3f, 0.6f), Color.White, size: 1, twinkle: 12,
                order: sr.Order + 4);
    }
}
