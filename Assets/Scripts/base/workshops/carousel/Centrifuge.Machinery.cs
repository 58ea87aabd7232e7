namespace Tarnwel;

// What moves: disk, flywheel, boiler's fan, glass, pillar, roof, and a platform, of which one sees only the cabin that it lifts.
public partial class Centrifuge
{
    /// <summary>Height of the glass's lower edge when raised and when lowered.</summary>
    const float GLASS_UP = 68, GLASS_DOWN = 22;

    /// <summary>Height in pixels of the glass itself.</summary>
    const float GLASS_H = 60;

    /// <summary>Seconds in which the glass is lowered. It rises more slowly, while the cabin is made.</summary>
    const float GLASS_TIME = 1.6f;

    /// <summary>Pixels from the axis to each strut that carries the glass.</summary>
    const float STRUT_DX = 48;

    /// <summary>Seconds in which the roof's shutter opens, the platform rises, and the pillar sinks.</summary>
    const float SHUTTER_TIME = 1.6f, RISE_TIME = 3, SINK_TIME = 1;

    /// <summary>Heights of the roof's shutter and of the ceiling.</summary>
    const float ROOF = 140, CEILING = 134;

    /// <summary>Half the width of the hall between the poles, and its height up to the tent's valance.</summary>
    const float HALL_HALF = 90, HALL_H = 114;

    /// <summary>Length of the pillar in pixels.</summary>
    const float PILLAR_H = 190;

    /// <summary>Pixels that the shutter slides, the platform rises and the pillar sinks.</summary>
    const float SLIDE = 92, RISE = 34, SINK = 16;

    /// <summary>Speed in radians per second above which the disk's pattern is a blur.</summary>
    const float W_SMEAR = 20;

    /// <summary>Points on which the pictures of the flywheel and of the boiler's fan stand.</summary>
    static readonly Vector2 FLYWHEEL = new(-100, 72), FAN = new(-100, 120);

    /// <summary>How far the roof's shutter is open, the platform has risen, and the pillar has sunk.</summary>
    readonly Travel shutter = new(SHUTTER_TIME), platformRise = new(RISE_TIME), pillarSink = new(SINK_TIME);
    SpriteRenderer pillar, disk, glass, strutL, strutR, shutterSr, front, tower, fly, fan;
    Sprite[] diskF, flyF, fanF;
    LightCore.Lamps frontLamps;

    /// <summary>The disk's angle and speed, and the angles of the flywheel and the fan, in radians.</summary>
    float theta, omega, flyA, fanA;

    /// <summary>Height of the glass's lower edge, and the height to which it is moving.</summary>
    float glassY = GLASS_UP, glassWant = GLASS_UP;

    /// <summary>The disk's speed as a share of its fastest.</summary>
    float SpeedShare => Maths.Clamp01(omega / WMAX);

    protected override (int W, int H) SolidSize => (380, 240);
    protected override SpriteRenderer[] SolidLayers() => [front, tower, shutterSr, glass, disk, pillar, pad.LegL, pad.LegR];

    /// <summary>
    /// A number that changes whenever the outline does. From left to right, its digits are the shutter's place in steps of 2 %, the
    /// legs' frame, the glass's height, and the platform's place in ninths.
    /// </summary>
    protected override int SolidShape =>
        shutter.Frame(51) * 1000000 + pad.LegFrame * 10000 + Maths.RoundInt(glassY) * 10 + platformRise.Frame(10);

    void MakeMachinery()
    {
        (diskF, flyF, fanF) = (Tex.Frames("cent_disk"), Tex.Frames("cent_fly"), Tex.Frames("cent_fan"));
        Layer("back", Tex.One("cent_back"), CX, 0, O_BACK);
        pillar = Layer("pillar", Tex.One("cent_pillar"), CX, 0, O_PILLAR);
        disk = Layer("disk", sprite: null, CX, 9, O_DISK);
        glass = Layer("glass", Tex.One("cent_glass"), CX, GLASS_UP, O_GLASS);
        strutL = Layer("strut", Tex.One("cent_strut"), 0, 0, O_GLASS);
        strutR = Layer("strut", strutL.Sprite, 0, 0, O_GLASS);
        shutterSr = Layer("shutter", Tex.One("cent_shutter"), CX, ROOF, O_SHUTTER);
        front = Layer("front", Tex.One("cent_front"), 0, 0, O_FRONT);
        tower = Layer("tower", Tex.One("cent_tower"), -106, 0, O_TOWER);
        fly = Layer("flywheel", sprite: null, FLYWHEEL.X, FLYWHEEL.Y, O_SPIN);
        fan = Layer("fan", sprite: null, FAN.X, FAN.Y, O_SPIN);
        front.Material = tower.Material = shutterSr.Material = Pallor.Winter;
        CoverHall();
        frontLamps = LightCore.Attach(front, offset: 1, "cent_front");
        LightCore.Attach(tower, offset: 1, "cent_tower");
    }

    /// <summary>Draws what hangs between the poles once more, without snow: the tent keeps it off the boxes with the prices.</summary>
    void CoverHall()
    {
        var whole = front.Sprite;
        var hall = new Rect(whole.Rect.X + whole.PivotPixels.X + CX - HALL_HALF, whole.Rect.Y, 2 * HALL_HALF, HALL_H);
        var bare = new Sprite(whole, hall, new(0.5f, 0));
        Layer("hall", bare, CX, 0, O_FRONT);
        OwnedAssets.Hold(Object, bare);
    }

    void MoveMachinery(float dt)
    {
        glassY = Maths.Toward(glassY, glassWant, (GLASS_UP - GLASS_DOWN) / GLASS_TIME * dt);
        theta += omega * dt;
        flyA = (flyA + (1.6f * omega + 0.35f) * dt) % (2 * Maths.PI);
        fanA = (fanA + (0.3f * omega + 1.5f) * dt) % (2 * Maths.PI);
        shutter.Step(dt);
        platformRise.Step(dt);
        pillarSink.Step(dt);
        if (shutter.Motion.Began) Sfx.At(shutter.Want > 0 ? "cent_shutter_open" : "cent_shutter_close", X);
        PlayLift(platformRise.Motion, RISE_TIME, "cent_rise_move", "cent_rise_stop");
    }

    void Draw()
    {
        // The frames of disk and fan cover a quarter of a turn, the flywheel's a sixth. A fast disk shows them at random, but
        // stands still in a pause.
        if (omega <= W_SMEAR || Time.Delta > 0)
            disk.Sprite = Turned(diskF, omega > W_SMEAR ? SharedRandom.Value : theta / (Maths.PI / 2));
        fly.Sprite = Turned(flyF, flyA / (Maths.PI / 3));
        fan.Sprite = Turned(fanF, fanA / (Maths.PI / 2));
        Place(glass, CX, glassY);
        Hang(strutL, CX - STRUT_DX);
        Hang(strutR, CX + STRUT_DX);
        Place(shutterSr, CX - Ease.Smooth(shutter.At) * SLIDE, ROOF);
        float risen = Maths.Round(Ease.Smooth(platformRise.At) * RISE);
        Place(pillar, CX, CEILING + risen - SINK * Ease.Smooth(pillarSink.At) - PILLAR_H);
        if (part.AtHome)
        {
            Place(part.Layer, CX, FLOOR + risen);
            part.Layer.Enabled = part.Valid && cabRows > 0;
        }
        RefreshSolid(now: false);
    }

    /// <summary>Hangs a strut at x. It is one row of pixels, stretched from the glass to the ceiling.</summary>
    void Hang(SpriteRenderer strut, float x)
    {
        float foot = Maths.Round(glassY) + GLASS_H;
        Place(strut, x, foot);
        strut.Object.Scale = new(1, Math.Max(1, CEILING - foot));
    }

    /// <summary>The frame for a part that has turned "rounds" times through its sheet.</summary>
    static Sprite Turned(Sprite[] sheet, float rounds) =>
        sheet is { Length: > 0 } ? sheet[(int)(rounds * sheet.Length) % sheet.Length] : null;
}
