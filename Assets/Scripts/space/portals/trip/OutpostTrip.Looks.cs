namespace Tarnwel;

// Decides which body is seen and how badly it glitches, and what the player's screen shows.
public partial class OutpostTrip
{
    /// <summary>Beats per second in which flickers and crackles are counted.</summary>
    const int BEAT_RATE = 20;

    /// <summary>Seconds in which the walker fades in after the burst.</summary>
    const float FADE_IN = 0.15f;

    /// <summary>
    /// Seconds in which the view grows light again once the player is on his way out. It darkens while his time runs out.
    /// </summary>
    const float DARK_FADE = 0.3f;

    /// <summary>Index of the pink in the portal's colours (CR).</summary>
    const int PINK = 6;

    /// <summary>Seconds for which a last shiver lasts, and for which the burst jolts the screen.</summary>
    const float BLINK_LEN = 0.12f, JOLT_LEN = 0.4f;

    /// <summary>
    /// Strength of the glitch at the beginning of each form: a walker, a creature, a walker, another creature, a walker for good.
    /// </summary>
    static readonly float[] FORM_GLITCH = [1, 0.85f, 0.7f, 0.55f, 0.4f];

    /// <summary>Share of the glitch's strength that is left at its end.</summary>
    const float GLITCH_LEFT = 0.4f;

    /// <summary>The last shivers: seconds after the last change, and their strength.</summary>
    static readonly (float At, float Strength)[] BLINKS = [(0.6f, 0.45f), (1.05f, 0.38f), (1.45f, 0.3f), (1.9f, 0.22f)];

    readonly List<SpriteRenderer> layers = [];
    PortalGlitchCover cover;
    PortalMorph morph;
    PortalScreen screen;
    bool heroShown = true;

    /// <summary>Seconds in which the haze clears after the burst.</summary>
    static float HazeSeconds => Math.Max(Cfg.fxFade, 0.1f);

    /// <summary>
    /// Whether the murk around the clear middle of a seat's view is at full strength. It shows a copy of the view from before
    /// water and hot air were drawn.
    /// </summary>
    public static bool InMurk(int seat) => Of(seat)?.screen.Alive() is { K: >= 1 };

    void MakeLooks() => (cover, morph) = (new(seed: seat * 37 + 5), PortalMorph.Make(Object));

    void ShowHero(bool on)
    {
        if (on != heroShown) hero.ShowBody(heroShown = on);
    }

    /// <summary>Shows the hero's body as it is in this step of the trip.</summary>
    void HeroGlitch()
    {
        var light = LightCore.GlobalOf(seat).WithAlpha(1);
        morph.Show(t, HeroX, light);
        if (step == Step.Rise) RiseLooks(light);
        else if (step == Step.Merge) MeltLooks(light);
        else cover.Release();
    }

    /// <summary>
    /// Shows the walker on his way in: he glitches ever harder, turns pink and fades, while his pixels pour into the slit.
    /// </summary>
    void MeltLooks(Color light)
    {
        const float FADE_FROM = 0.45f, FIRST_GLITCH = 0.3f, LAST_GLITCH = 1.2f;
        var tint = Color.Lerp(light, CR[PINK], Merged).WithAlpha(1 - Ease.Smooth(Maths.Share(FADE_FROM, 1, Merged)));
        hero.AllLayers(layers);
        cover.Apply(layers, Maths.Lerp(FIRST_GLITCH, LAST_GLITCH, Merged), tint);
    }

    /// <summary>Shows the hero after the burst. For a moment after each change the old and the new look take turns.</summary>
    void RiseLooks(Color light)
    {
        float since = t - hitT, inForm = formNow < 0 ? GLITCH_LEN : since - formAt[formNow];
        bool showOld = inForm < GLITCH_LEN / 2 && (int)(since * BEAT_RATE) % 2 == 0, creature = Creature(formNow);
        // As a creature the hero is a puppet, and his own body is hidden.
        ShowHero(formNow >= 0 && (creature ? showOld : !(showOld && oldPuppet.Lives())));
        if (puppet.Lives()) puppet.Visible = !(showOld && creature);
        if (oldPuppet.Lives()) oldPuppet.Visible = showOld && !creature;

        layers.Clear();
        if (heroShown) hero.AllLayers(layers);
        puppet.Alive()?.Layers(layers);
        oldPuppet.Alive()?.Layers(layers);
        cover.Apply(layers, Glitch(since, inForm), light.WithAlpha(formNow == 0 ? Maths.Clamp01(inForm / FADE_IN) : 1));
    }

    /// <summary>Returns how badly the hero glitches, from 0 for not at all to 1.</summary>
    /// <param name="since">Seconds since the burst.</param>
    /// <param name="inForm">Seconds since the current form began.</param>
    float Glitch(float since, float inForm)
    {
        float strength = inForm < GLITCH_LEN ? Maths.Lerp(1, GLITCH_LEFT, inForm / GLITCH_LEN) * FORM_GLITCH[formNow] : 0;
        foreach (var blink in BLINKS)
            if (since - formAt[LAST_FORM] - blink.At is >= 0 and < BLINK_LEN) strength = Math.Max(strength, blink.Strength);
        return strength;
    }

    /// <summary>Sets haze, darkness and glitches on the player's screen.</summary>
    void ScreenFx()
    {
        const float HAZE_IN = 0.5f, BURST_JOLT = 3;
        if (!screen.Lives()) return;
        if (hitT >= 0)
        {
            screen.Fade((t - hitT) / HazeSeconds);
            screen.Jolt = Maths.Lerp(BURST_JOLT, 1, (t - hitT) / JOLT_LEN);
            screen.Dark = screen.Blackout = timedOut ? 1 - Ease.Smooth((t - hitT) / Math.Max(Cfg.darkLift, 0.05f)) : 0;
            return;
        }
        float left = 1 - Maths.Clamp01((t - exitT) / DARK_FADE);
        screen.K = Ease.Smooth((t - T_DIVE0) / HAZE_IN);
        if (timedOut) (screen.Dark, screen.Blackout) = (1, 1);
        else if (step == Step.Under) (screen.Dark, screen.Blackout) = (dark, black);
        else (screen.Dark, screen.Blackout) = (left * exitDark, left * exitBlack);
    }
}
