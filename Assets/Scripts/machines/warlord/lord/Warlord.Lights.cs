namespace Tarnwel;

// What shines on the warlord: his head's soft light, the red lights while players can pay him for an attack, the dots of his price;
// and the hot air.
public partial class Warlord
{
    /// <summary>Pixels from the rim of his cap down to the head's light, and to the hot air.</summary>
    const float GLOW_DROP = 5, HAZE_DROP = 6;

    /// <summary>Width of the hot air in pixels.</summary>
    const float HAZE_WIDTH = 22;

    /// <summary>Height in pixels from which on he counts as in the air.</summary>
    const float ALOFT = 2;

    /// <summary>How quickly the dots of the price, and the red lights, come and go, per second.</summary>
    const float PIP_FADE = 3, STANCE_FADE = 2;

    /// <summary>How often per second the red lights run through their slot.</summary>
    const float STANCE_SPEED = 0.7f;

    /// <summary>Left edge of the foremost dot, in pixels from his middle, when he faces right.</summary>
    const float PIPS_RIGHT = -2;

    /// <summary>Size of a dot, and pixels from one to the next.</summary>
    const float PIPS_SIZE = 1, PIPS_STEP = 2;

    /// <summary>Red lights in a slot, and pixels of each.</summary>
    const int STANCE_DOTS = 3, STANCE_TAIL = 3;

    /// <summary>Share of a run by which the second slot's lights are ahead.</summary>
    const float STANCE_STAGGER = 0.17f;

    /// <summary>Share of a slot over which lights fade at its ends.</summary>
    const float STANCE_EDGE = 0.2f;

    /// <summary>How much the red lights colour the head's light, 0 to 1.</summary>
    const float STANCE_GLOW_TINT = 0.55f;

    /// <summary>Radius and opacity of the glow around a red light.</summary>
    const float STANCE_HALO = 3, STANCE_HALO_ALPHA = 0.3f;

    /// <summary>Strength below which lights aren't drawn.</summary>
    const float FAINTEST = 0.01f;

    static readonly Color GLOW_COL = new(0.72f, 0.86f, 1), STANCE_COL = new(1, 0.16f, 0.1f);

    /// <summary>The two slots in his body where the red lights run: height relative to the rim, and half the length.</summary>
    [Lasting(Because.CATALOG)] static readonly float[] STANCE_DY = [-2, -5], STANCE_HALF = [7.5f, 4.5f];

    Light2D glow;

    /// <summary>
    /// All from 0 to 1. pipShow, stance: how far the price and the red lights have faded in. stanceRun: how far the lights have
    /// run.
    /// </summary>
    float pipShow, stance, stanceRun;

    bool Hovers => Jelly && lift > ALOFT;

    /// <summary>Whole pixels from the ground up to the rim of his cap.</summary>
    float RimHeight => lift + MathF.Floor(RimNow);

    void MakeLights()
    {
        // Glow places the light, and sets its strength and size.
        glow = World.MakeLight(Object, offset: default, intensity: 0, GLOW_COL, scale: 1, managed: false);
        HeatHaze.Attach(Object, HAZE_WIDTH, on: () => Hovers, strength: static () => Cfg.haze,
            top: () => lift + RimNow - HAZE_DROP, front: [Spr]);
    }

    void Shine(float dt)
    {
        if (Hovers) Sfx.Hold(this, "warlord_levitate", X, Maths.Clamp01(lift / Math.Max(1, Cfg.hover)));
        UpdateAntennaLight();
        DrawAntenna();
        bool ready = BattleStance;
        stance = Maths.Toward(stance, ready ? 1 : 0, STANCE_FADE * dt);
        stanceRun = (stanceRun + STANCE_SPEED * dt) % 1;
        pipShow = Maths.Toward(pipShow, ready && !PaidUp ? 1 : 0, PIP_FADE * dt);
        Glow();
        // The slots are still seen as he begins to turn into a jellyfish.
        if (Spider || mode == Mode.Gather && ft < strip.Length / 4f) DrawStance();
        if (Spider && pipShow > FAINTEST) DrawPips();
    }

    void Glow()
    {
        if (!glow.Lives()) return;
        var cfg = GameConfig.I.light;
        glow.Object.LocalPosition = new(0, RimNow - GLOW_DROP);
        glow.Color = Color.Lerp(GLOW_COL, STANCE_COL, Ease.Smooth(stance) * STANCE_GLOW_TINT);
        float hour = Maths.Lerp(Maths.Clamp01(cfg.warlordGlowDay), 1, LightCore.Dark(X));
        glow.Intensity = World.MostAir * Math.Max(0, cfg.warlordGlow) * hour;
        World.SetLightScale(glow, Math.Max(1, cfg.warlordGlowRadius) / World.LIGHT_REACH);
    }

    void DrawStance()
    {
        float shown = Ease.Smooth(stance);
        if (shown <= FAINTEST) return;
        for (int slot = 0; slot < STANCE_DY.Length; slot++)
            for (int dot = 0; dot < STANCE_DOTS; dot++)
                DrawRunningLight(slot, (STANCE_STAGGER * slot + dot / (float)STANCE_DOTS + stanceRun) % 1, shown);
    }

    /// <param name="run">Place in the slot, from 0 at the end nearer to the base to 1 at the other.</param>
    void DrawRunningLight(int slot, float run, float shown)
    {
        float half = STANCE_HALF[slot], at = (2 * run - 1) * half, y = RimHeight + STANCE_DY[slot];
        float alpha = shown * Maths.Clamp01(Math.Min(run, 1 - run) / STANCE_EDGE);
        for (int behind = 0; behind < STANCE_TAIL && at - behind >= -half; behind++)
        {
            var color = STANCE_COL.WithAlpha(alpha * (1 - behind / (float)STANCE_TAIL));
            P.Rect(new(X + (at - behind) * Side - 0.5f, y), Vector2.One, color, Band + L_LIGHT, unlit: true);
        }
        P.Glow(new(X + at * Side, y + 0.5f), STANCE_HALO, STANCE_COL.WithAlpha(alpha * STANCE_HALO_ALPHA), Band + L_LIGHT);
    }

    /// <summary>Draws the dots of his price on the band of his cap, from the middle backwards.</summary>
    void DrawPips()
    {
        float middle = PIPS_RIGHT + PIPS_SIZE / 2 - (Price - 1) * PIPS_STEP / 2;
        Beacon.NeedPips(new(X + Face * middle, RimHeight), Price, paid, PIPS_SIZE, PIPS_STEP, Band + L_LIGHT, pipShow);
    }
}
