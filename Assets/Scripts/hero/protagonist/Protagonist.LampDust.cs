namespace Tarnwel;

// In the dark, dust drifts through the light of the walker's headlight, which is "the beam" here.
public partial class Protagonist
{
    /// <summary>Number of specks in the beam.</summary>
    const int LAMP_MOTES = 18;

    /// <summary>Pixels from the lamp up to which dust is seen.</summary>
    const float LAMP_REACH = 70;

    /// <summary>Seconds in which the dust appears when the lamp goes on, and vanishes when it goes off.</summary>
    const float LAMP_FADE = 0.35f;

    /// <summary>Darkness, 0 to 1, above which dust is seen.</summary>
    const float LAMP_DARK = 0.25f;

    /// <summary>Darkness on top of LAMP_DARK at which the dust shows fully.</summary>
    const float LAMP_DARK_SPAN = 0.4f;

    static readonly Color LAMP_MOTE = new(1, 0.96f, 0.8f);

    /// <summary>Place of each speck: along the beam, from 0 to 1, and from its middle, from −1 to 1.</summary>
    readonly Vector2[] lampMotes = new Vector2[LAMP_MOTES];

    /// <summary>A random number for each speck, so that they drift and glint at different times.</summary>
    readonly float[] lampSeed = new float[LAMP_MOTES];
    bool lampReady;

    /// <summary>How far the dust has appeared, 0 to 1.</summary>
    float lampDustK;

    void LampDust()
    {
        float dt = Time.Delta;
        lampDustK = Maths.Toward(lampDustK, BeamLit ? 1 : 0, dt / LAMP_FADE);
        float shown = lampDustK * Ease.Smooth(appear) * Maths.Clamp01((LightCore.Dark(X) - LAMP_DARK) / LAMP_DARK_SPAN);
        if (shown <= 0.01f) return;
        if (!lampReady) ScatterLampMotes();
        // Dust outside isn't shown to a partner who is in a secret room; −1 leaves it visible to both.
        int outside = Secrets.OutsideLayer(SeatNo);
        using (new World.ViewScope(World.ViewOnly(outside > 0 ? outside : -1)))
            for (int i = 0; i < LAMP_MOTES; i++) DrawLampMote(i, Pos + VisorAt, shown, dt);
    }

    void ScatterLampMotes()
    {
        lampReady = true;
        for (int i = 0; i < LAMP_MOTES; i++)
        {
            lampMotes[i] = new(Vary(0, 1), Vary(-1, 1));
            lampSeed[i] = Vary(0, 10);
        }
    }

    void DrawLampMote(int i, Vector2 lamp, float shown, float dt)
    {
        float seed = lampSeed[i], now = WorldTime.Now;
        float along = Maths.Clamp01(Maths.Repeat(lampMotes[i].X + dt * (0.03f + 0.02f * Maths.Sin(seed)), 1));
        lampMotes[i].X = along;
        float across = Math.Clamp(lampMotes[i].Y + 0.25f * Maths.Sin(0.7f * now + seed), -1, 1);
        // The beam widens and sinks on its way.
        float x = lamp.X + LAMP_REACH * along * Facing, y = lamp.Y + (22 * along + 6) * across * 0.5f - 10 * along;
        float glint = 0.6f + 0.4f * Maths.Sin(3 * now + 5 * seed);
        float alpha = glint * 0.45f * shown * Maths.Clamp01(8 * along) * (1 - along) * (1 - 0.7f * Math.Abs(across));
        P.Rect(new(ToHalfPixel(x), ToHalfPixel(y)), new(0.5f, 0.5f), LAMP_MOTE.WithAlpha(alpha), ORDER_OVERLAY, unlit: true);
    }

    /// <summary>Rounds to the nearest half of a pixel.</summary>
    static float ToHalfPixel(float v) => Maths.Round(v * 2) / 2;
}
