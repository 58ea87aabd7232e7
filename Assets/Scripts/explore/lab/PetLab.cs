namespace Tarnwel;

/// <summary>
/// The domed building where pets live, and where the memory planks are kept that heroes find. The couriers, two drones that
/// bring the pets, sleep on its decks.
/// </summary>
[NotSaved("лаборатория питомцев: что в ней, пишет зал питомцев (PetHall.Capture)")]
public sealed class PetLab : Entity
{
    /// <summary>Height of the decks on which the couriers sleep, in pixels.</summary>
    public const int DECK_Y = 65;

    /// <summary>Width and height of the building in pixels.</summary>
    const int WIDE = 224, TALL = 152;

    /// <summary>Number of the buildings' sorting bands, from the rear, among which the lab gets one.</summary>
    const int BAND_SLOTS = 8;

    /// <summary>Frames per second of the gate.</summary>
    const float GATE_FPS = 24;

    /// <summary>The hatch in the roof, in pixels: half its width, its height above the ground, and the rows of its rim.</summary>
    const int HATCH_HALF = 25, HATCH_Y = 151, RIM_ROWS = 1;

    /// <summary>Height of the flat collar around the hatch.</summary>
    const int COLLAR_Y = 149;

    /// <summary>Radius of the dome, and the height at which it begins.</summary>
    const int DOME_R = 78, SHOULDER_Y = 61;

    /// <summary>Highest alpha of a clear pixel, through which the couriers' flames pass.</summary>
    const int CLEAR = 8;

    static readonly Vector2[] DECKS = [new(-64, DECK_Y), new(63, DECK_Y)];

    /// <summary>The balconies on which people come out once the biome is safe, and the colour of their rails.</summary>
    static readonly Survivors.Balcony[] BALCONIES =
        [new(X0: 14, X1: 69, Row: 122, Count: 2), new(X0: 154, X1: 209, Row: 122, Count: 2)];
    static readonly Color RAILS = new Color32(196, 202, 212);

    SpriteRenderer gate;
    SpriteRenderer[] sleepers;
    Sprite[] gateFrames;

    /// <summary>The gate's frame, with a fraction.</summary>
    float gateF;

    /// <summary>The gate's picture in the world.</summary>
    internal Rect Gate => gate.Bounds;

    /// <summary>Whether the couriers are bringing a pet in, so that nobody can pass the gate.</summary>
    public bool Busy;

    /// <summary>The couriers that have the hatch and the decks to themselves, until they sleep; null for none.</summary>
    public TwinCouriers Visitors;

    /// <summary>The hall behind the lab's gate.</summary>
    public SecretLab Inside { get; private set; }

    /// <summary>How far the gate is open, 0 to 1.</summary>
    public float GateOpen => GateLast > 0 ? gateF / GateLast : 1;
    int GateLast => gateFrames.Length - 1;

    /// <summary>Whether the two couriers are seen asleep on their decks.</summary>
    public bool TwinsHome
    {
        get => sleepers[0].Enabled;
        set => sleepers[0].Enabled = sleepers[1].Enabled = value;
    }

    public Vector2 HatchAt => new(X, HATCH_Y);

    /// <summary>The building's material; the couriers paint the hatch's rim with it.</summary>
    public Material Look => Spr.Material;

    /// <summary>The outline around which the couriers' flames flow; null without a picture.</summary>
    public DroneJet.Solid Solid => field ??= MakeSolid();

    /// <summary>Makes the lab, with the two couriers asleep on its decks.</summary>
    public static PetLab Spawn(World w, float x)
    {
        var lab = new SceneObject("PetLab", w.Stage).Add<PetLab>();
        lab.Init(x);
        return lab;
    }

    void Init(float x)
    {
        X = x;
        TakeBand(BAND_BUILDING, BAND_SLOTS);
        MakeSprite(Tex.Frames("lab_dome"), Band + L_MAIN);
        LightCore.Attach(Spr, offset: 0, "lab_dome");
        gateFrames = Tex.Frames("lab_gate");
        gate = Child("gate", Tex.Pick(gateFrames, 0), at: default, Band + L_MAIN + 1, flip: false);
        var asleep = Tex.PickShare(Tex.Frames("twin_sleep"), 1);
        sleepers =
        [
            Child("twin L", asleep, DECKS[0], Band + L_MAIN + 2, flip: false),
            Child("twin R", asleep, DECKS[1], Band + L_MAIN + 2, flip: true),
        ];
        TwinsHome = true;
        Inside = new SceneObject("secret lab").Add<SecretLab>();
        Inside.Init(this);
        Survivors.Attach(this, WIDE, TALL, RAILS, BALCONIES);
    }

    SpriteRenderer Child(string name, Sprite s, Vector2 at, int order, bool flip)
    {
        var child = Object.AddSprite(name, World.LitMaterial, order, s, at);
        child.FlipX = flip;
        return child;
    }

    /// <summary>Returns the place of a courier's deck: 0 for the left one, 1 for the right one.</summary>
    public Vector2 DeckAt(int i) => new Vector2(X, 0) + DECKS[i];

    /// <summary>Returns the roof's height at a world x; 0 beside the building.</summary>
    public float RoofAt(float x) => Math.Abs(x - X) switch
    {
        < HATCH_HALF => COLLAR_Y,
        < DOME_R and var d => SHOULDER_Y + MathF.Sqrt(DOME_R * DOME_R - d * d),
        < WIDE / 2 => SHOULDER_Y,
        _ => 0,
    };

    /// <summary>Returns the hatch's top row, which is drawn again in front of a pet that sinks through it.</summary>
    public Sprite RimSprite(out Vector2 at)
    {
        var corner = new Vector2(-HATCH_HALF, HATCH_Y - RIM_ROWS);
        at = corner + new Vector2(X, 0);
        if (Spr.Sprite is not { } dome) return null;
        corner += dome.PivotPixels;
        return new(dome, new(dome.Rect.X + corner.X, dome.Rect.Y + corner.Y, 2 * HATCH_HALF, RIM_ROWS), default);
    }

    DroneJet.Solid MakeSolid()
    {
        if (Spr.Sprite is not { } dome || Tex.Pixels(dome, out int w, out int h) is not { } pixels) return null;
        var corner = Pos - dome.PivotPixels;
        return new(Array.ConvertAll(pixels, pixel => pixel.A > CLEAR), w, h)
        {
            At = (Maths.RoundInt(corner.X), Maths.RoundInt(corner.Y)),
        };
    }

    protected override void OnFrame()
    {
        if (!World.I.Lives() || !gate.Lives() || GateLast < 1) return;
        float was = gateF;
        gateF = Maths.Toward(gateF, !Busy && Inside.GateWanted() ? GateLast : 0, GATE_FPS * Time.Delta);
        if (was <= 0 && gateF > 0) Sfx.At("lab_gate_open", X);
        else if (was >= GateLast && gateF < GateLast) Sfx.At("lab_gate_close", X);
        gate.Sprite = Tex.Pick(gateFrames, Maths.FloorInt(gateF + 0.5f));
    }
}
