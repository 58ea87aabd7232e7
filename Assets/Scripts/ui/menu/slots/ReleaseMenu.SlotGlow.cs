namespace Tarnwel;

// The card of the slot in play has a shining frame: a spot on it follows the pointer, and while that rests, the frame flashes here
// and there. An empty slot shows the night.
public sealed partial class ReleaseMenu
{
    /// <summary>Seconds that the spot stays after the pointer has stopped, and that a flash lasts.</summary>
    const float GLOW_MOUSE_HOLD = 1.5f, GLOW_FLASH = 1.6f;

    /// <summary>How quickly the spot follows the pointer, as a rate per second.</summary>
    const float GLOW_FOLLOW = 18;

    /// <summary>Shader value for the picture's size, in both materials.</summary>
    static readonly int SIZE = Shaders.Id("_Size");

    /// <summary>
    /// Shader values for the frame. INK: its colour. FADE: its opacity. SPOTS: its bright spots, the pointer's and the two flashes,
    /// each with a place (X, Y) and a strength (Z).
    /// </summary>
    static readonly int INK = Shaders.Id("_Glow"), FADE = Shaders.Id("_Fade");
    static readonly int[] SPOTS = [Shaders.Id("_SpotA"), Shaders.Id("_SpotB"), Shaders.Id("_SpotC")];

    /// <summary>
    /// Shader values for an empty slot's sky. STARS: their picture. LIT: how far the card is selected. CLOCK: seconds by which the
    /// stars twinkle. TOP, MID, BOT: the sky's colours from the top down. HORIZON: the glow at its foot.
    /// </summary>
    static readonly int
        STARS = Shaders.Id("_Stars"), LIT = Shaders.Id("_Lit"), CLOCK = Shaders.Id("_UiTime"),
        TOP = Shaders.Id("_Top"), MID = Shaders.Id("_Mid"), BOT = Shaders.Id("_Bot"),
        HORIZON = Shaders.Id("_Glow");

    /// <summary>What glows over the horizon by night in healed and in poisoned air, like in Air.part.</summary>
    static readonly Color STARLIGHT = new(0.010f, 0.040f, 0.095f), GLIMMER = new(0.055f, 0.165f, 0.080f);

    Material glowMat;

    /// <summary>Place of the pointer's spot, in menu pixels from the picture's lower left corner.</summary>
    Vector2 glowMouse;

    /// <summary>Strength of the pointer's spot, 0 to 1. The flashes are weaker by as much.</summary>
    float glowMouseK;

    /// <summary>The pointer's place in the last frame, in pixels of the screen.</summary>
    Vector2 glowMouseWas;

    /// <summary>Real time at which the pointer last moved.</summary>
    double glowMouseT = -99;

    /// <summary>Running numbers of the two flashes that take turns; −1 at first. A new number brings a new place on the rim.</summary>
    readonly int[] glowFlashN = [-1, -1];
    readonly Vector2[] glowFlashAt = new Vector2[2];
    readonly Color[] nightCols = new Color[5];

    static Vector4 ShotSize => new(SHOT_W, SHOT_H, 0, 0);

    Material LiveGlow()
    {
        if (glowMat != null || Assets.Load<Material>("Materials/UiLiveGlow") is not { } shared) return glowMat;
        glowMat = new(shared);
        glowMat.Values.Set(SIZE, ShotSize);
        glowMat.Values.Set(INK, ACCENT);
        OwnedAssets.Hold(Object, glowMat);
        return glowMat;
    }

    /// <summary>Draws the shining frame of the card in play, around its picture.</summary>
    void LivePaint(SlotCard card, bool live, Face shot)
    {
        card.Live.Enabled = live && shot.Alpha > 0.004f;
        card.Glow.Enabled = card.Live.Enabled && LiveGlow() != null;
        if (!card.Live.Enabled) return;
        Box(card.Live.Box, 0, shot.Y, SHOT_W * shot.Scale, SHOT_H * shot.Scale);
        card.Live.Color = ACCENT.WithAlpha(shot.Alpha);
        if (!card.Glow.Enabled) return;
        Box(card.Glow.Box, 0, shot.Y, SHOT_W * shot.Scale, SHOT_H * shot.Scale);
        card.Glow.Material = glowMat;

        float spot = FollowPointer(card, shot.Y);
        glowMat.Values.Set(SPOTS[0], new Vector4(glowMouse, spot, 0));
        for (int k = 0; k < 2; k++)
        {
            var flash = Flash(k, Time.RealNow);
            glowMat.Values.Set(SPOTS[k + 1], flash with { Z = (1 - spot) * flash.Z });
        }
        glowMat.Values.Set(FADE, shot.Alpha);
    }

    /// <summary>Moves the pointer's spot after the pointer; returns its strength, 0 to 1.</summary>
    /// <param name="shotY">Height of the picture's middle above the card's, in menu pixels.</param>
    float FollowPointer(SlotCard card, float shotY)
    {
        var mouse = MousePos();
        if ((mouse - glowMouseWas).LengthSquared() > 0.25f) glowMouseT = Time.RealNow;
        glowMouseWas = mouse;
        bool wanted = card.Item.Rect.TryLocal(mouse, out var at) && Time.RealNow - glowMouseT < GLOW_MOUSE_HOLD;
        glowMouseK = Toward(glowMouseK, wanted, seconds: 0.5f);
        if (wanted)
        {
            Vector2 goal = at / px + new Vector2(SHOT_W / 2f, SHOT_H / 2f - shotY);
            float follow = glowMouseK > 0.01f ? Ease.Approach(GLOW_FOLLOW * Time.RealDelta) : 1;
            glowMouse += (goal - glowMouse) * follow;
        }
        return Ease.Smooth(glowMouseK);
    }

    /// <summary>Returns a flash's place (X, Y) and strength (Z).</summary>
    Vector4 Flash(int k, double now)
    {
        double phase = now / GLOW_FLASH + 0.5 * k;
        int n = (int)Math.Floor(phase);
        if (n != glowFlashN[k]) (glowFlashN[k], glowFlashAt[k]) = (n, RimPoint(SharedRandom.Value));
        float wave = Maths.Sin(MathF.PI * (float)(phase - n));
        return new(glowFlashAt[k], wave * wave, 0);
    }

    /// <summary>Returns a point on the picture's rim.</summary>
    /// <param name="u">Share of the way around, clockwise from the upper left corner.</param>
    internal static Vector2 RimPoint(float u)
    {
        float d = 2 * (SHOT_W + SHOT_H) * u;
        if (d < SHOT_W) return new(d, SHOT_H);
        if ((d -= SHOT_W) < SHOT_H) return new(SHOT_W, SHOT_H - d);
        if ((d -= SHOT_H) < SHOT_W) return new(SHOT_W - d, 0);
        return new(0, d - SHOT_W);
    }

    /// <summary>Returns the night sky of an empty slot, up to date; null if its material is missing.</summary>
    /// <param name="lit">How far the card is selected, 0 to 1.</param>
    Material NightSkyOf(SlotCard card, float lit)
    {
        if ((card.Sky ??= EmptySky()) is not { } sky) return null;
        sky.Values.Set(LIT, lit);
        sky.Values.Set(CLOCK, (float)Time.RealNow);
        NightColors(sky);
        return sky;
    }

    Material EmptySky()
    {
        if (Assets.Load<Material>("Materials/UiStars") is not { } shared) return null;
        var sky = new Material(shared);
        sky.Values.Set(SIZE, ShotSize);
        sky.Values.Set(STARS, Tex.Raw("stars"));
        OwnedAssets.Hold(Object, sky);
        return sky;
    }

    void NightColors(Material sky)
    {
        float at = Array.Find(SkyGradients.States, s => s.Id == "night").At;
        bool healed = World.I.Alive()?.Breathable ?? false;
        SkyGradients.Eval(at, healed ? SkyGradients.BLUE : SkyGradients.ACID, nightCols);
        sky.Values.Set(TOP, nightCols[0]);
        sky.Values.Set(MID, nightCols[1]);
        sky.Values.Set(BOT, nightCols[2]);
        sky.Values.Set(HORIZON, healed ? STARLIGHT : GLIMMER);
    }
}
