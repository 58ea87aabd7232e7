namespace Tarnwel;

/// <summary>
/// A pad that unfolds for a hero and shows four glyphs. The institute's gives the titan's code away. The shaft's tries a wrong
/// one in red until the code is found, and then unlocks the shaft.
/// </summary>
public sealed partial class CodePad
{
    public enum Kind { Shaft, Institute }

    /// <summary>
    /// Run: the glyphs change. Show: a wrong code blinks and then stands. Blink: the right one blinks. Hold: sparks run into the
    /// shaft. Done: the shaft is unlocked. Keep: the institute's pad goes on showing the code.
    /// </summary>
    public enum Phase { Hidden, Deploy, Run, Show, Hold, Blink, Fold, Done, Keep }

    /// <summary>Number of different glyphs. A code has TitanKey.LENGTH of them.</summary>
    public const int GLYPH_COUNT = 16;

    /// <summary>Seconds in which the pad unfolds, and folds.</summary>
    const float DEPLOY = 0.9f, FOLD = 0.9f;

    /// <summary>Seconds until one more glyph stops changing.</summary>
    const float RUN_STEP = 0.4f;

    /// <summary>Seconds for which a wrong code is shown.</summary>
    const float RED_STAND = 3;

    /// <summary>Seconds in which sparks run into the shaft.</summary>
    const float CHARGE = 1.3f;

    /// <summary>Seconds that a changing glyph stays.</summary>
    const float RUN_FLICK = 0.045f;

    /// <summary>Seconds that a wrong code is on, or off, while it blinks.</summary>
    const float BLINK = 0.16f;

    /// <summary>Seconds of RED_STAND in which the wrong code blinks; for the rest it stands still.</summary>
    const float RED_BLINK = 1.6f;

    /// <summary>The pad's name among all that may slow the world.</summary>
    const string SLOW = "codepad";

    /// <summary>Maximum seconds for which the world is slowed.</summary>
    const float SLOW_HOLD = 30;

    /// <summary>Seconds for which the right code is on, off, on …</summary>
    static readonly float[] GREEN_RHYTHM =
        [0.04f, 0.04f, 0.04f, 0.05f, 0.05f, 0.06f, 0.07f, 0.09f, 0.1f, 0.13f, 0.15f, 0.2f, 0.25f, 0.3f];
    static readonly float GreenBlink = GREEN_RHYTHM.Sum();

    /// <summary>Lower left corner of the pad in the world.</summary>
    readonly float x, baseY;
    readonly int order;
    readonly Kind kind;

    /// <summary>code: the glyphs that are shown in the end. shown: those that flicker until then.</summary>
    readonly int[] code = new int[TitanKey.LENGTH], shown = new int[TitanKey.LENGTH];
    Phase phase;

    /// <summary>t: seconds in this phase. flick: seconds until the glyphs change again.</summary>
    float t, flick;

    /// <summary>green: the code is the right one. slowing: the pad slows the world.</summary>
    bool green, slowing;

    /// <param name="x">Left edge of the pad.</param>
    /// <param name="baseY">Height of what the pad stands on.</param>
    public CodePad(float x, float baseY, int order, Kind kind)
    {
        (this.x, this.baseY, this.order, this.kind) = (Maths.Round(x), Maths.Round(baseY), order, kind);
        if (kind != Kind.Institute || !TitanKey.Found) return;
        Pick();
        phase = Phase.Keep;
    }

    /// <summary>Whether the pad has shown the right code and folded away.</summary>
    public bool Folded => phase == Phase.Done;

    /// <summary>Whether the pad shows a wrong code.</summary>
    public bool Red => phase == Phase.Show;

    /// <summary>Number of glyphs that no longer change.</summary>
    int Settled => phase switch
    {
        Phase.Deploy => 0,
        Phase.Run => Math.Min(TitanKey.LENGTH, (int)(t / RUN_STEP)),
        _ => TitanKey.LENGTH,
    };

    /// <summary>Unfolds the pad for a hero who is near, or makes it try another code while it shows a wrong one.</summary>
    public void Approach()
    {
        if (phase is not (Phase.Hidden or Phase.Show)) return;
        bool unfolds = phase == Phase.Hidden;
        Go(unfolds ? Phase.Deploy : Phase.Run);
        Pick();
        if (kind == Kind.Institute && !TitanKey.Found)
        {
            TitanKey.Found = true;
            // The shaft will soon open and show its titan.
            Tex.ReadAhead(Tex.TITAN);
        }
        if (!unfolds || !green) return;
        slowing = true;
        var cfg = GameConfig.I.pack;
        SlowMotion.Begin(SLOW, cfg.workshopSlow, cfg.workshopSlowIn, SLOW_HOLD, cfg.workshopSlowOut);
    }

    /// <summary>Updates the pad, which keeps its own pace in a slowed world.</summary>
    public void Tick(float dt)
    {
        dt = SlowMotion.Unslowed(dt);
        if (phase is Phase.Hidden or Phase.Fold or Phase.Done or Phase.Keep) Unslow();
        t += dt;
        if (phase is (Phase.Deploy or Phase.Run) && (flick -= dt) <= 0) Flicker();
        Advance(dt);
        Draw();
        TickFlow(dt);
    }

    /// <summary>Lets the world's speed come back if the pad has slowed it. Call this when the pad gets no more ticks.</summary>
    public void Unslow()
    {
        if (slowing) SlowMotion.Release(SLOW);
        slowing = false;
    }

    void Advance(float dt)
    {
        if (phase == Phase.Hold) Charge(dt);
        switch (phase)
        {
            case Phase.Deploy when t >= DEPLOY: Go(Phase.Run); break;
            case Phase.Run when t >= RUN_STEP * TitanKey.LENGTH: Go(green ? Phase.Blink : Phase.Show); break;
            case Phase.Show when t >= RED_STAND: Go(Phase.Fold); break;
            case Phase.Blink when t >= GreenBlink: Go(kind == Kind.Institute ? Phase.Keep : Phase.Hold); break;
            case Phase.Fold when t >= FOLD: Go(green ? Phase.Done : Phase.Hidden); break;
            case Phase.Hold when t >= CHARGE:
                Sfx.At("titan_pad_unlock", x);
                Go(Phase.Fold);
                break;
        }
    }

    void Go(Phase next)
    {
        (phase, t) = (next, 0);
        string sound = next switch
        {
            Phase.Deploy => "titan_pad_out",
            Phase.Run => "titan_pad_digits",
            Phase.Show => "titan_pad_bad",
            Phase.Hold => "titan_pad_charge",
            Phase.Blink => "titan_pad_ok",
            _ => null,
        };
        if (sound != null) Sfx.At(sound, x);
    }

    /// <summary>Chooses the code to show: the right one if it is known or this is the institute, otherwise a wrong one.</summary>
    void Pick()
    {
        green = kind == Kind.Institute || TitanKey.Found;
        TitanKey.Code.CopyTo(code, 0);
        while (!green && code.AsSpan().SequenceEqual(TitanKey.Code)) TitanKey.Fill(code, 0, SharedRandom.Range);
    }

    void Flicker()
    {
        flick = RUN_FLICK;
        Array.Copy(code, shown, Settled);
        TitanKey.Fill(shown, Settled, SharedRandom.Range);
    }

    /// <summary>Whether the right code is lit t seconds after it has begun to blink.</summary>
    static bool GreenOn(float t)
    {
        for (int i = 0; i < GREEN_RHYTHM.Length; i++)
            if ((t -= GREEN_RHYTHM[i]) < 0) return i % 2 == 0;
        return true;
    }
}
