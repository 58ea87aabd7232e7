namespace Tarnwel;

/// <summary>The ruined institute of robotics. The pad on its terrace shows the code of the titan's shaft.</summary>
[NotSaved("институт: место пишет карта мира, код — запись Титана")]
public sealed class TitanInstitute : Entity
{
    /// <summary>Half the width of the ruin in pixels.</summary>
    public const float HALF_W = 430;

    /// <summary>
    /// Pixels: from the ruin's left edge to the pad's middle, from the ground up to the pad's terrace, and the pad's width.
    /// </summary>
    internal const float PAD_X = 758, PAD_Y = 56, PAD_W = 20;

    /// <summary>Pixels from the pad within which a walker, even an empty one, unfolds it.</summary>
    const float NEAR = 150;

    /// <summary>Sorting orders of the ruin and its layers.</summary>
    const int ORDER = 1, PAD_ORDER = 2, GLOW_ORDER = 6, GLOW_BACK_ORDER = 0;

    /// <summary>Sorting orders from the ruin's picture up to its lamps.</summary>
    const int LAMPS_ABOVE = 3;

    const float FLOOD_FALLOFF = 0.7f;

    /// <summary>
    /// The floodlights: place in pixels from the ruin's middle, direction in degrees (0 is up, 90 left), degrees between the edges
    /// of the cone, pixels that it reaches, colour, and brightness.
    /// </summary>
    static readonly (float X, float Y, float Angle, float Width, float Range, int Rgb, float Power)[] FLOODS =
    [
        (173, 232, 180, 80, 110, 0xFFD68C, 0.7f),
        ( 40,   4, -14, 55, 140, 0xFFE0A8, 1),
        (170,   4,  16, 55, 140, 0xFFE0A8, 1),
        (-38,  32, 180, 90,  60, 0xFFE8B8, 0.9f),
        ( 10,  32, 180, 90,  60, 0xFFE8B8, 0.9f),
        ( 92,  32, 180, 90,  60, 0xFFE8B8, 0.9f),
        (154,  32, 180, 90,  60, 0xFFE8B8, 0.8f),
    ];

    CodePad pad;
    SpriteRenderer glow, glowBack;

    /// <summary>Whether a walker was near the pad in the last frame.</summary>
    bool near;

    /// <summary>Place of the pad's middle.</summary>
    public float PadX => X - HALF_W + PAD_X;

    public void Init(float x)
    {
        X = x;
        Tex.Warm(Tex.INSTITUTE);
        BackgroundSounds.Add(this, "institute", "bg_institute", () => (X - HALF_W, X + HALF_W));
        MakeSprite(Tex.Frames("titan_institute"), ORDER).Material = Pallor.Big;
        Spr.Values.Set("_Wintry", 1f);   // snow may lie on the ruin
        pad = new(PadX - PAD_W / 2, PAD_Y, PAD_ORDER, CodePad.Kind.Institute);
        LightCore.Attach(Spr, LAMPS_ABOVE, "titan_institute");
        LightCore.Attach(Layer("titan_institute_lamps", ORDER, Pallor.Big), LAMPS_ABOVE, "titan_institute_lamps");
        var unlit = World.UnlitMaterial;
        glow = Layer("titan_institute_glow", GLOW_ORDER, unlit);
        glowBack = Layer("titan_institute_glow_back", GLOW_BACK_ORDER, unlit);
        foreach (var (dx, y, angle, width, range, rgb, power) in FLOODS)
        {
            var light = LightCore.Flood(Object, new(dx, y), angle, width, range, Color32.Of(rgb), power);
            (light.InnerAngle, light.Falloff) = (0, FLOOD_FALLOFF);
        }
    }

    SpriteRenderer Layer(string sheet, int order, Material material) => Object.AddSprite(sheet, material, order, Tex.One(sheet));

    protected override void OnFrame()
    {
        if (pad == null || !World.I.Lives()) return;
        glow.Color = glowBack.Color = Color.White.WithAlpha(LightCore.Dark(X));
        bool was = near;
        near = World.I.ProtagonistNear(PadX).Alive() is { } hero && Math.Abs(hero.X - PadX) < NEAR;
        if (near && !was) pad.Approach();
        pad.Tick(Time.Delta);
    }
}
