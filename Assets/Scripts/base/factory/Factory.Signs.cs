namespace Tarnwel;

// Signs that are seen from afar: lit windows when the factory is ready, energy on its way to the sign over the door, a red board
// that calls for iron, and the hologram of a worker whom the base lacks.
public partial class Factory
{
    /// <summary>
    /// A lit window: its place from the factory's foot, its radius, and a phase that keeps neighbours from flickering together.
    /// </summary>
    readonly record struct Window(Vector2 At, float R, Color Col, float Phase);

    /// <summary>Share of their brightness by which the windows change per second.</summary>
    const float LIT_SPEED = 2;

    /// <summary>Share by which the windows' light slowly swells and sinks.</summary>
    const float BREATH_DEPTH = 0.22f;

    /// <summary>Pace of the light's swelling and sinking, in radians per second.</summary>
    const float BREATH_SPEED = 0.8f;

    /// <summary>Radius of a window's halo, as a multiple of the window's.</summary>
    const float HALO_SCALE = 3.6f;

    /// <summary>Opacity of a halo.</summary>
    const float HALO_ALPHA = 0.8f;

    /// <summary>Radius in pixels of the light around the whole building, before DrawWindows widens it by up to half.</summary>
    const float AURA_R = 144;

    /// <summary>Opacity of the light around the whole building.</summary>
    const float AURA_ALPHA = 0.2f;

    /// <summary>Arrows of the call for iron, and pixels from one to the next.</summary>
    const int NEED_ARROWS = 4;
    const float NEED_STEP = 7;

    /// <summary>Seconds in which light runs through all arrows of the call for iron.</summary>
    const float NEED_RUN = 0.9f;

    /// <summary>
    /// The board flashes twice in each NEED_PERIOD seconds, for NEED_FLASH seconds. The second flash comes NEED_AGAIN after
    /// the first.
    /// </summary>
    const float NEED_PERIOD = 1.8f, NEED_FLASH = 0.34f, NEED_AGAIN = 0.45f;

    /// <summary>Height in pixels of the middle of the call's board above its lower edge.</summary>
    const float NEED_BOARD_MIDDLE = 22;

    /// <summary>Intensity of the board's lamp in a flash.</summary>
    const float NEED_LAMP = 1.3f;

    /// <summary>Radius in pixels of the call's red glow behind the building.</summary>
    const float NEED_AURA_R = 25;

    /// <summary>Pulse of the call's red glow, in radians per second.</summary>
    const float NEED_AURA_BREATH = 1.6f;

    /// <summary>Factor for the glow's opacity.</summary>
    const float NEED_AURA_GAIN = 3;

    static readonly Color
        SKYLIGHT = new(0.75f, 0.9f, 1),
        FURNACE = new(1, 0.62f, 0.25f),
        SIGN = new(0.4f, 0.95f, 1),
        AURA = new(0.6f, 0.85f, 1),
        FLOW_COLOR = new(0.45f, 0.95f, 1, 0.9f),
        NEED_RED = new(1, 0.22f, 0.14f),
        NEED_DARK = new(0.45f, 0.08f, 0.07f);

    /// <summary>Places of the call's first arrow on its board, of the board, and of the glow behind the building.</summary>
    static readonly Vector2 NEED_AT = new(8, 1), NEED_BOARD = new(-87, 55), NEED_AURA_AT = new(-57, 42);

    /// <summary>Corners of the pipe from the annex to the sign.</summary>
    static readonly Vector2[] FLOW = [new(81, 13.5f), new(69, 13.5f), new(69, 75), new(18, 75), new(18, 90), new(0, 90)];

    static readonly Window[] WINDOWS =
    [
        new(new(-57.75f, 106.5f), 15,    SKYLIGHT, 0),
        new(new(-33.75f, 106.5f), 15,    SKYLIGHT, 0.9f),
        new(new(-9.75f,  106.5f), 15,    SKYLIGHT, 1.7f),
        new(new(14.25f,  106.5f), 15,    SKYLIGHT, 2.6f),
        new(new(38.25f,  106.5f), 15,    SKYLIGHT, 3.4f),
        new(new(62.25f,  106.5f), 15,    SKYLIGHT, 4.1f),
        new(new(54,      53.25f), 19.5f, FURNACE,  0.5f),
        new(new(0,       87),     27,    SIGN,     1.2f),
        new(new(-46.5f,  46.5f),  10.5f, SIGN,     2.2f),
    ];

    /// <summary>The lamp of the board that calls for iron. It is on while iron is missing.</summary>
    Light2D needLamp;

    /// <summary>Brightness of the light inside, from 0 to 1.</summary>
    float lit;

    /// <summary>Factor for the light inside, which slowly swells and sinks.</summary>
    float breath = 1;

    /// <summary>
    /// How far the dots of energy have run to the sign, in lengths of the pipe. They run faster the more energy the annex holds.
    /// </summary>
    float flowT;

    /// <summary>Whether a wall is ordered, and no builder is out who could raise it.</summary>
    static bool BuilderMissing
    {
        get
        {
            if (Blinker.Present(Robot.Role.Builder)) return false;
            foreach (var wall in World.I.Walls)
                if (wall.Lives() && wall.Pending) return true;
            return false;
        }
    }

    /// <summary>Whether the repair of the tree's plinth has been paid for, and no repairman is out.</summary>
    static bool RepairmanMissing => World.I.Plinth.Alive() is { NeedsFix: true } && !Blinker.Present(Robot.Role.Repairman);

    /// <summary>Called when the factory has become ready: sparks fly at its sign and at a corner of its pipe.</summary>
    void Wake()
    {
        Sfx.At("factory_gate", X);
        World.I.Sparks(Pos + FLOW[2]);
        World.I.Sparks(Pos + FLOW[^1]);
    }

    void Glow(bool ready, float dt)
    {
        lit = Maths.Toward(lit, ready ? 1 : 0, LIT_SPEED * dt);
        breath = 1 - BREATH_DEPTH + BREATH_DEPTH * (0.5f + 0.5f * Maths.Sin(BREATH_SPEED * WorldTime.Now));
        SetLamp(lampA, LAMP_A * breath);
        SetLamp(lampB, LAMP_B * breath);
        drawnLamps?.Set("окна", lit * breath);
        drawnLamps?.Set("пояс", 1 - Ruin);
        if (lit > 0.02f) DrawWindows(WorldTime.Now);
        if (!Annex.Lives() || !ready && Annex.Energy <= 0) return;
        flowT += dt * (Annex.Cost > 0 ? Annex.Energy / Annex.Cost + 0.5f : 1.5f);
        DrawFlow(FLOW, flowT, dots: ready ? 6 : 4, FLOW_COLOR);
    }

    void SetLamp(Light2D lamp, float intensity)
    {
        lamp.Enabled = lit > 0.05f;
        lamp.Intensity = intensity * LightCore.LightK(X) * lit;
    }

    void DrawWindows(float t)
    {
        float aura = (1.38f + 0.12f * breath) * AURA_R;
        P.Glow(Pos + new Vector2(0, 85.5f), aura, AURA.WithAlpha(lit * AURA_ALPHA * breath), Band + L_LIGHT);
        foreach (var window in WINDOWS)
        {
            float flicker = 0.78f + 0.22f * Maths.Sin(5.3f * t + window.Phase) * Maths.Sin(2.1f * t + 1.7f * window.Phase);
            float r = window.R * (0.9f + 0.1f * flicker), alpha = breath * lit * flicker;
            P.Glow(Pos + window.At, HALO_SCALE * r, window.Col.WithAlpha(HALO_ALPHA * alpha), Band + L_LIGHT);
            P.Glow(Pos + window.At, r, window.Col.WithAlpha(alpha), Band + L_LIGHT);
            P.Glow(Pos + window.At, 0.825f * r, window.Col.WithAlpha(alpha), Band + L_LIGHT);
        }
    }

    /// <summary>Hangs up the board that calls for iron. It is dark, and has a lamp that shines on wall and ground.</summary>
    void MakeBoard()
    {
        Object.AddSprite("iron call", World.LitMaterial, Band + L_GEAR, Tex.Pick(Tex.Frames("iron_call"), 0), NEED_BOARD);
        var middle = NEED_BOARD + new Vector2(0, NEED_BOARD_MIDDLE);
        needLamp = World.MakeLight(Object, middle, intensity: 0, NEED_RED, scale: 1.6f, managed: false);
        needLamp.Enabled = false;
    }

    /// <summary>
    /// Draws the call for iron: the board with a piece of ore on the wall over the belt flashes twice, and light runs through the
    /// arrows below it, to the side from which iron should come.
    /// </summary>
    void DrawStarving(float t)
    {
        float flash = NeedFlash(t % NEED_PERIOD), flare = flash * flash;
        float swell = Ease.Smooth(0.5f + 0.5f * Maths.Sin(NEED_AURA_BREATH * t));
        var aura = Pos + NEED_AURA_AT;
        float outer = (0.03f + 0.16f * swell + 0.07f * flare) * NEED_AURA_GAIN;
        float inner = (0.04f + 0.2f * swell + 0.1f * flare) * NEED_AURA_GAIN;
        P.Glow(aura, (1.2f + 0.6f * swell + 0.2f * flare) * NEED_AURA_R, NEED_RED.WithAlpha(outer), Band);
        P.Glow(aura, (0.7f + 0.4f * swell + 0.15f * flare) * NEED_AURA_R, NEED_RED.WithAlpha(inner), Band);

        var board = Pos + NEED_BOARD;
        P.Stretch(Tex.Pick(Tex.Frames("iron_call"), 1), board, Vector2.One, Color.White.WithAlpha(0.3f + 0.7f * flash),
            Band + L_LIGHT, unlit: true);
        var middle = board + new Vector2(0, NEED_BOARD_MIDDLE);
        P.Glow(middle, 26 + 30 * flash, NEED_RED.WithAlpha(0.2f + 0.8f * flash), Band + L_OVER);
        P.Haze(new(board.X, Pos.Y), 46, 9, NEED_RED.WithAlpha(flash), Band + L_OVER, unlit: true);
        needLamp.Intensity = NEED_LAMP * flash;

        var arrow = Tex.One("iron_call_arrow");
        float wave = t / NEED_RUN % 1 * (NEED_ARROWS + 1) - 1;
        for (int i = 0; i < NEED_ARROWS; i++)
        {
            float bright = Maths.Clamp01(1 - Math.Abs(wave - i));
            var at = board + NEED_AT - new Vector2(NEED_STEP * i, 0);
            P.Stretch(arrow, at, Vector2.One, Color.Lerp(NEED_DARK, NEED_RED, bright), Band + L_OVER, unlit: true);
        }
    }

    /// <summary>Brightness of the call's board, from 0 to 1. t: seconds since the first of its two flashes began.</summary>
    static float NeedFlash(float t)
    {
        if (t >= NEED_AGAIN) t -= NEED_AGAIN;
        return t < NEED_FLASH ? Maths.Sin(Maths.PI * t / NEED_FLASH) : 0;
    }
}
