namespace Tarnwel;

/// <summary>The headquarters in the middle of the base, where a walker comes home and a lost one is rebuilt.</summary>
public sealed partial class Hq : Entity
{
    /// <summary>Pixels: half the building's width, and half the ground at the gate that is kept clear.</summary>
    public const float HALF_W = 108, DOOR_HALF = 39;

    /// <summary>Height of the building in pixels. Its sheet is as high.</summary>
    public const int TOP_Y = 216;
    const string SHEET = "hq";

    /// <summary>Sorting orders of the layers, within the building's own.</summary>
    const int L_RUIN = 5, L_DRONE = 7;

    /// <summary>Sorting orders from the building's picture up to its lamps.</summary>
    const int LAMPS_ABOVE = 3;

    /// <summary>Power of the warm lamp near the ground, and of the cyan one halfway up.</summary>
    const float LAMP_LOW = 0.9f, LAMP_HIGH = 0.5f;

    /// <summary>Angle of a floodlight's cone in degrees, and its range in pixels.</summary>
    const float FLOOD_WIDTH = 40, FLOOD_RANGE = 150;

    static readonly Color LAMP_WARM = new(1, 0.8f, 0.56f), LAMP_CYAN = new(0.4f, 0.95f, 1);

    /// <summary>Colour of the balconies' rails, in front of the people.</summary>
    static readonly Color RAILS = new Color32(124, 130, 146, 255);

    /// <summary>The lamps under the lower deck, which light the yard. Angles in degrees: 90 is left, 180 down.</summary>
    static readonly (Vector2 At, float Angle, float Power)[] FLOODS =
    [
        (new(0, 78),   180, 1.1f),
        (new(-55, 80), 158, 0.9f),
        (new(55, 80),  202, 0.9f),
    ];

    /// <summary>Balconies on which people come out, in pixels from the sheet's upper left corner.</summary>
    static readonly Survivors.Balcony[] BALCONIES =
    [
        new(X0: 16,  X1: 199, Row: 117, Count: 5),
        new(X0: 28,  X1: 52,  Row: 74,  Count: 1),
        new(X0: 164, X1: 187, Row: 74,  Count: 1),
    ];

    /// <summary>The hall of parked walkers behind the gate.</summary>
    public SecretHangar Hangar;

    Decay decay;
    Light2D lampLow, lampHigh;
    LightCore.Lamps drawnLamps;
    SpriteRenderer drone;

    public void Init(float x)
    {
        X = x;
        BackgroundSounds.Add(this, "base", "bg_base", BaseSpan, varies: true);
        TakeBand(BAND_BUILDING, BUILDING_SLOTS);
        MakeSprite(Tex.Frames(SHEET), Band + L_MAIN);
        lampLow = World.MakeLight(Object, new(0, 30), LAMP_LOW, LAMP_WARM, scale: 2.2f, managed: false);
        lampHigh = World.MakeLight(Object, new(0, 116), LAMP_HIGH, LAMP_CYAN, scale: 0.8f, managed: false);
        decay = new(this, "hq_ruin", Band + L_RUIN, HALF_W, ruin: World.I.Pristine ? 0 : 1);
        drawnLamps = LightCore.Attach(Spr, LAMPS_ABOVE, SHEET);
        drone = Spr.Object.AddSprite("drone", World.LitMaterial, Band + L_DRONE, Tex.One("hq_drone"));
        foreach (var (at, angle, power) in FLOODS)
            LightCore.Flood(Object, at, angle, FLOOD_WIDTH, FLOOD_RANGE, LAMP_WARM, power);
        Survivors.Attach(this, sheetW: 2 * (int)HALF_W, sheetH: TOP_Y, RAILS, BALCONIES);
    }

    /// <summary>How ruined the headquarters is, 0 to 1.</summary>
    public float Ruin => decay?.Ruin ?? 0;

    /// <summary>Returns world x of both ends of the base, with its annexes.</summary>
    public (float left, float right) BaseSpan()
    {
        float left = X - HALF_W, right = X + HALF_W;
        if (!World.I.Lives()) return (left, right);
        foreach (var annex in World.I.Annexes)
            if (annex.Lives()) (left, right) = (Math.Min(left, annex.SpanLeft), Math.Max(right, annex.SpanRight));
        return (left, right);
    }

    /// <summary>Hides the painted drone, because the real one is parked in its place.</summary>
    public void HideDrone() => drone.Object.Active = false;

    protected override void OnFrame()
    {
        if (!World.I.Lives()) return;
        MoveGate();
        cooldown = Math.Max(0, cooldown - Time.Delta);
        if (!Spr.Lives()) return;
        DimLamps();
        if (P.Unseen(X - LIFE_REACH, Pos.Y, X + LIFE_REACH, Pos.Y + TOP_Y + GLOW_REACH)) return;
        DrawDoor();
        ShowLife(Time.Delta);
    }

    /// <summary>Lets the lamps shine more the darker it is around them, and less the more ruined the building is.</summary>
    void DimLamps()
    {
        float k = (1 - Ruin) * LightCore.LightK(X);
        lampLow.Intensity = LAMP_LOW * k;
        lampHigh.Intensity = LAMP_HIGH * k;
        if (drawnLamps != null) drawnLamps.Level = 1 - Ruin;
    }
}
