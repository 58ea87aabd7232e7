namespace Tarnwel;

// Signs on the tank: pips for what has been paid, energy that runs through three cables into the building's wall, and fireflies
// when all is paid.
public partial class Annex
{
    /// <summary>Heights of the pips for what has been paid, and of the sign that calls for energy.</summary>
    const float PIPS_Y = 10.5f, CALL_Y = 39;

    /// <summary>Heights of the first cable at the tank and at the wall, and pixels from each cable down to the next.</summary>
    const float CABLE_Y = 24, PLUG_Y = 26, CABLE_STEP = 5;

    /// <summary>Pixels that a cable hangs through, and that it runs over the wall to its socket.</summary>
    const float CABLE_SAG = 3, PLUG_IN = 6;

    /// <summary>Side of a dot in pixels: as thick as a cable, so that all three stay apart.</summary>
    const float DOT = 2;

    /// <summary>Number of cables, of dots that run through each, and of fireflies.</summary>
    const int CABLES = 3, DOTS = 3, FIREFLIES = 5;

    /// <summary>Seconds in which the light of a payment runs into the building, and seconds of its flash there.</summary>
    const float PULSE_TIME = 0.9f, PULSE_FLASH = 0.3f;

    /// <summary>Seconds in which the fireflies appear or go.</summary>
    const float READY_FADE = 0.5f;

    static readonly Color FEED = new(0.45f, 0.95f, 1), BEAD = new(0.75f, 1, 1, 0.95f), FIREFLY = new(0.55f, 1, 0.8f);

    /// <summary>Times that a dot has run through its cable.</summary>
    float feedT;

    /// <summary>Seconds for which the fireflies have flown.</summary>
    float flyT;

    /// <summary>Opacity of the fireflies, 0 to 1.</summary>
    float readyK;

    /// <summary>Seconds since the last whole gram came in; negative while no light of a payment runs.</summary>
    float pulseT = -1;

    protected override void OnFrame()
    {
        float dt = Time.Delta;
        UpdateAntennaLight();
        DrawAntenna();
        DrawPulse(dt);
        if (Energy > 0) DrawFeed(dt);
        DrawFireflies(dt);
        PaintPips(Pos, Maths.RoundInt(Cost), Energy, PIPS_Y, PIP_TAKE, Band + L_LIGHT);
        if (CanAccept()) EnergyCall.Draw(this, Pos + new Vector2(0, CALL_Y), Band + L_LIGHT);
    }

    /// <summary>Draws the dots that run through the cables while energy is in the tank.</summary>
    void DrawFeed(float dt)
    {
        feedT += dt * (Energy / Math.Max(1, Cost) + 0.5f);
        for (int i = 0; i < CABLES; i++)
            for (int j = 0; j < DOTS; j++)
                P.Rect(CablePoint(i, Maths.Repeat(0.17f * i + j / (float)DOTS + feedT, 1)),
                    new(DOT, DOT), FEED.WithAlpha(0.9f), Band + L_GEAR, unlit: true);
    }

    /// <summary>Draws three beads of light that race to the wall and flash there.</summary>
    void DrawPulse(float dt)
    {
        // Height and radius of the flash at the wall.
        const float HIGH = 21, RADIUS = 11;
        if (pulseT < 0) return;
        pulseT += dt;
        if (pulseT < PULSE_TIME)
        {
            float way = 1.05f * Ease.Smooth(pulseT / PULSE_TIME);
            for (int i = 0; i < CABLES; i++)
            {
                var at = CablePoint(i, way - 0.025f * i);
                P.Glow(at + new Vector2(DOT, DOT) / 2, 7, FEED.WithAlpha(0.35f), Band + L_LIGHT);
                P.Rect(at - Vector2.UnitX, new(DOT + 2, DOT), BEAD, Band + L_LIGHT, unlit: true);
            }
            return;
        }
        float faded = (pulseT - PULSE_TIME) / PULSE_FLASH;
        if (faded >= 1) pulseT = -1;
        else Flash.Burst(new(hostEdge - PLUG_IN, HIGH), RADIUS, FEED, Band + L_LIGHT,
            (1 - faded) * Maths.Clamp01(6 * faded + 0.3f));
    }

    /// <summary>Lower left corner of a dot on cable i. k: share of the way from the tank, 0, to the wall, 1.</summary>
    public Vector2 CablePoint(int i, float k)
    {
        k = Maths.Clamp01(k);
        float y = Maths.Lerp(CABLE_Y, PLUG_Y, k) - CABLE_STEP * i - 4 * CABLE_SAG * k * (1 - k);
        return Maths.Round(Maths.Lerp(X - DECK_HALF, hostEdge - PLUG_IN, k), y);
    }

    void DrawFireflies(float dt)
    {
        readyK = Maths.Toward(readyK, Ready ? 1 : 0, dt / READY_FADE);
        if (readyK <= 0) return;
        flyT += dt;
        for (int i = 0; i < FIREFLIES; i++)
        {
            float phase = 1.37f * i;
            float aside = Maths.Sin(phase + (0.9f + 0.13f * i) * flyT), up = Maths.Sin(1.7f * phase + (1.3f + 0.11f * i) * flyT);
            float alpha = readyK * (0.65f + 0.3f * Maths.Sin(2 * phase + (i + 3) * flyT));
            var at = new Vector2(X + 10 * aside, 35.5f + 1.5f * i + 4.5f * up);
            P.Glow(at, 3.5f, FIREFLY.WithAlpha(0.25f * alpha), ORDER_OVERLAY);
            P.Rect(at - new Vector2(0.75f, 0.75f), new(1.5f, 1.5f), FIREFLY.WithAlpha(alpha), ORDER_OVERLAY, unlit: true);
        }
    }
}
