namespace Tarnwel;

// Shows the portal's state. t: seconds since its waking began. clock: the world's seconds.
public partial class Outpost
{
    /// <summary>Frames per second of the camp's moving layers. A wave of 8 frames thus turns by 5 radians per second.</summary>
    const float BACK_FPS = 6.3661976f;

    /// <summary>Seconds of the lamps' loop, and how many times longer that of the arc between the horns is.</summary>
    const float LOOP = 1.68f, ARC_SLOW = 2;

    /// <summary>Brightness of the glow at night, and the share of it that is left by day.</summary>
    const float GLOW_POWER = 2.2f, GLOW_DAY = 0.15f;

    /// <summary>Minimum half width and half height of the field in pixels.</summary>
    const float THINNEST = 0.01f;

    /// <summary>How far the field must be open to be drawn, 0 to 1.</summary>
    const float UNSEEN = 0.001f;

    /// <summary>
    /// Each of the eight bolts opens the field by a step, and the last one swings beyond that. MOST_STEPS: steps to which it may
    /// swing. OVER_STEP: share by which the field would grow in a whole ninth step.
    /// </summary>
    const float MOST_STEPS = 8.4f, OVER_STEP = 0.05f;

    static readonly int T_ID = Shaders.Id("_T"), GROW_ID = Shaders.Id("_Grow"), NIGHT_ID = Shaders.Id("_Night");

    /// <summary>Frames that the camp's layers have played.</summary>
    float campFrame;

    /// <summary>Whether the arc has closed with a pop, which it does once in each waking.</summary>
    bool arcPopped;

    bool Awake => Now != State.Sleep;

    /// <summary>
    /// True while the portal falls asleep: its state is Sleep already, but its lamps and spikes are still to go.
    /// </summary>
    bool Dozing => !Awake && dozeT >= 0;

    /// <summary>Brightness of lamps, arc and motes, which die away from 1 to 0 while the portal falls asleep.</summary>
    float Fade => Dozing ? 1 - Ease.Smooth(dozeT / DOZE_LAMPS) : 1;

    /// <summary>
    /// Returns the half width, the half height, and the height of the middle of a field that is open by this share.
    /// </summary>
    public static Vector3 Axes(float open)
    {
        float steps = open * BOLTS;
        if (steps < 1) return new(Math.Max(SLIT.X * steps, THINNEST), Math.Max(SLIT.Y * steps, THINNEST), SLIT.Z);
        float at = Math.Min(steps, MOST_STEPS) - 1;
        int last = STEP_G.Length - 1, i = Math.Min((int)at, last - 1);
        float size = at > last ? 1 + (at - last) * OVER_STEP : Maths.LerpUnclamped(STEP_G[i], STEP_G[i + 1], at - i);
        return SLIT + (FULL - SLIT) * size;
    }

    /// <param name="t">
    /// Seconds since the payment that woke the portal: 0 while it sleeps, at least T_OPEN once it is open.
    /// </param>
    /// <param name="clock">The world's time, by which what moves in a loop is drawn.</param>
    void Draw(float t, float clock)
    {
        for (int i = 0; i < layers.Length; i++)
            if (layerF[i].Length > 1) layers[i].Sprite = layerF[i][(int)campFrame % layerF[i].Length];
        for (int pair = 0; pair < PAIRS; pair++) spikes[pair].Sprite = Tex.PickShare(spikeF[pair], SpikeExt(pair, t));
        ShowLamps(t, clock);
        ShowArc(t, clock);
        ShowField(clock);
        if (P != null && !P.Unseen(Pos + CENTER, SEEN_HALF, SEEN_HALF)) DrawDetails(t, clock);
    }

    /// <summary>
    /// How far a pair of spikes is out, 0 to 1. They come out from the lowest up, and go in from the highest down.
    /// </summary>
    float SpikeExt(int pair, float t) =>
        Awake ? Maths.Clamp01((t - T_SPIKES - PAIR_STEP * pair) / PAIR_DUR)
        : Dozing ? 1 - Maths.Clamp01((dozeT - DOZE_SPIKES - PAIR_STEP * (PAIRS - 1 - pair)) / PAIR_DUR) : 0;

    static Sprite Looped(Sprite[] frames, float clock, float seconds) =>
        Tex.Pick(frames, (int)(Maths.Repeat(clock, seconds) / seconds * frames.Length));

    void ShowLamps(float t, float clock)
    {
        float level = Awake ? Maths.Clamp01((t - T_LAMPS) / LAMP_DUR) : Dozing && Fade > 0 ? 1 : 0;
        lit.Enabled = level > 0;
        if (!lit.Enabled) return;
        lit.Color = Color.White.WithAlpha(Fade);
        lit.Sprite = level < 1 ? Tex.Pick(litOnF, (int)(level * litOnF.Length)) : Looped(litF, clock, LOOP);
    }

    void ShowArc(float t, float clock)
    {
        float since = t - T_SECOND_STRIKE - ARC_START, grown = Maths.Clamp01(since / ARC_GROW);
        float level = Awake ? (grown >= 1 ? 1 : 0) : Dozing ? Fade : 0;
        arc.Enabled = level > 0;
        if (arc.Enabled)
            (arc.Sprite, arc.Color) = (Looped(arcF, clock, LOOP * ARC_SLOW), Color.White.WithAlpha(Ease.Smooth(level)));
        if (!Awake) arcPopped = false;
        if (!Awake || grown <= 0) return;

        Sfx.Hold(this, "outpost_arc", X, Ease.Smooth(grown));
        if (grown >= 1 && !arcPopped) ArcPop();
        if (P == null) return;
        if (grown < 1) ArcGrow(Ease.Smooth(grown) / 2, clock);
        else if (since - ARC_GROW < ARC_POP) ArcFlash((since - ARC_GROW) / ARC_POP);
    }

    void ShowField(float clock)
    {
        float open = Opened, uncollapsed = 1 - Maths.Clamp01(Collapse), power = Maths.Clamp01(open) * uncollapsed;
        fieldPic.Enabled = uncollapsed > UNSEEN && open > UNSEEN;
        glow.Intensity = fieldPic.Enabled ? power * GLOW_POWER * Maths.Lerp(GLOW_DAY, 1, LightCore.Dark(X)) : 0;
        if (!fieldPic.Enabled) return;
        Sfx.Hold(this, "outpost_field", X, power);
        if (fieldMat == null) return;

        var axes = Axes(open);
        fieldPic.Color = Color.White.WithAlpha(Maths.Clamp01(Cfg.fieldAlpha));
        fieldMat.Values.Set(T_ID, clock);
        fieldMat.Values.Set(NIGHT_ID, LightCore.Dark(X));
        fieldMat.Values.Set(GROW_ID, new Vector4(
            Math.Max(uncollapsed * axes.X, THINNEST), Math.Max(uncollapsed * axes.Y, THINNEST),
            Maths.Lerp(CLOT_AT.Y, axes.Z, uncollapsed), open));
    }
}
