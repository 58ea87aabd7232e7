namespace Tarnwel;

// The wings that follow the sun, the glint on them, and the signs of how much is in the tank.
public sealed partial class ChargeStation
{
    /// <summary>Seconds that the wings need from one end of their swing to the other.</summary>
    const float PANEL_SWING = 3;

    /// <summary>Frames per second of the glint on the wings.</summary>
    const float GLINT_FPS = 12;

    /// <summary>Value of glintT while there is no glint.</summary>
    const float NO_GLINT = -1;

    /// <summary>Height in pixels of the row of dots that show the grams in the tank. The wings have nothing to do with it.</summary>
    const float PANEL_Y = 67;

    /// <summary>Height in pixels of the bottom of the tank.</summary>
    const float TANK_Y = 18;

    /// <summary>Brightness of the ring lamps when the tank is empty, as a share of that when it is full.</summary>
    const float RINGS_EMPTY = 0.2f;

    /// <summary>Dashes that rise in front of a station that gives energy, and the size of one in pixels.</summary>
    const int DASHES = 3;
    static readonly Vector2 DASH = new(6, 3);

    /// <summary>Times per second that a dash rises.</summary>
    const float DASH_RUNS = 1.1f;

    /// <summary>Height at which a dash begins, and pixels that it rises.</summary>
    const float DASH_FROM = 18, DASH_RISE = 46;

    static readonly Color DASH_COLOR = new(1, 0.82f, 0.4f, 0.85f);

    /// <summary>Frame of the wings, with its fraction. By day it goes toward the one that faces the sun.</summary>
    float panel;
    int PanelFrame => Math.Clamp(Maths.RoundInt(panel), 0, Math.Max(Frames - 1, 0));

    SpriteRenderer glint;

    /// <summary>The glint's pictures for each frame of the wings.</summary>
    Sprite[][] glintSheets;

    /// <summary>Frames since the glint began.</summary>
    float glintT = NO_GLINT;

    /// <summary>The energy that is seen in the tank, and its pictures from the empty tank to the full one.</summary>
    SpriteRenderer liquid;
    Sprite[] levels;

    void BuildLiquid()
    {
        levels = Tex.Frames("base_liquid");
        liquid = Spr.Object.AddSprite("liquid", World.UnlitMaterial, Band + L_LIQUID, at: new(0, TANK_Y));
    }

    void BuildGlint()
    {
        glintSheets = [.. Enumerable.Range(0, Frames).Select(i => Tex.Frames("base_glint" + i))];
        glint = Spr.Object.AddSprite("glint", World.LitMaterial, Band + L_GLINT, shown: false);
    }

    void FollowSun(float dt)
    {
        if (Frames < 2 || World.I.IsNight) return;
        int last = Frames - 1;
        panel = Maths.Toward(panel, Maths.Clamp01(World.I.CycleT / World.DayLength) * last, last / PANEL_SWING * dt);
        Frame = PanelFrame;
    }

    /// <summary>Draws the glint on the wings. When the harvest of sunlight ends, it still runs to the end of its round.</summary>
    void Glint(float dt)
    {
        if (glintT < 0 && !Harvesting || glintSheets.Length == 0 || glintSheets[PanelFrame] is not { Length: > 0 } sheet) return;
        glintT = Math.Max(glintT, 0);
        int round = (int)glintT / sheet.Length;
        glintT += GLINT_FPS * dt;
        if (!Harvesting && (int)glintT / sheet.Length > round) glintT = NO_GLINT;
        glint.Enabled = glintT >= 0;
        if (!glint.Enabled) return;
        glint.Sprite = sheet[(int)glintT % sheet.Length];
        glint.Color = Color.White.WithAlpha(1 - Ruin);
    }

    void ShowCharge()
    {
        if (drawnLamps != null)
        {
            drawnLamps.Level = 1 - Ruin;
            drawnLamps.Set("кольца", Maths.Lerp(RINGS_EMPTY, 1, Capacity > 0 ? Energy / Capacity : 0));
        }
        liquid.Sprite = Tex.PickShare(levels, Capacity > 0 ? Energy / Capacity : 0);
        PaintPips(Pos, Maths.RoundInt(Capacity), Energy, PANEL_Y, PIP_GIVE, Band + L_PIPS, glow: true);
        if (!Supplying) return;
        for (int i = 0; i < DASHES; i++)
        {
            float risen = Maths.Repeat(DASH_RUNS * WorldTime.Now + i / (float)DASHES, 1);
            P.Rect(Pos + new Vector2(-DASH.X / 2, DASH_FROM + DASH_RISE * risen), DASH, DASH_COLOR, Band + L_PIPS);
        }
    }
}
