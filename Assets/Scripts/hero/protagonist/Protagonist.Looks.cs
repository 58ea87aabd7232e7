namespace Tarnwel;

// The walker's picture and lamps, and how it turns into another kind.
public partial class Protagonist
{
    static readonly Color HEADLIGHT = new(1, 0.94f, 0.80f), HALO = new(1, 0.96f, 0.90f);

    Light2D headlight, halo;

    /// <summary>Index of the colour in which the cabin's glass is painted now.</summary>
    int glassShown;
    bool lampsShown = true;

    /// <summary>Brightness of the halo, the light around the walker, 0 to 1. The headlight has beamK.</summary>
    float headlightK = 1;

    /// <summary>Brightness of the headlight's beam, 0 to 1.</summary>
    float beamK = 1;

    /// <summary>How far the walker has faded in, 0 to 1.</summary>
    float appear = 1;

    WalkerSheet Drawing => Kind.Sheet;

    /// <summary>The walker's picture, when it is drawn as a whole.</summary>
    public SpriteRenderer Picture => rig?.WholeRenderer;

    // Where the headlight is, on whole pixels like the lamp's picture: Visor if the walker faces right, VisorAt as it faces now.
    Vector2 Visor => new((int)Drawing.Visor.X, (int)Drawing.Visor.Y);
    Vector2 VisorAt => Visor with { X = Visor.X * Facing };

    /// <summary>Number in Seat.GLASS of the colour that the player has chosen for his cabin's glass.</summary>
    public int Glass => Seat.Of(this)?.Glass ?? glassShown;

    /// <summary>Whether a developer has chosen the kind by launch key.</summary>
    public static bool HasWalkerArg =>
        Array.Exists(LaunchKeys.OfWorld, key => key.StartsWith("--walker=", StringComparison.Ordinal));

    /// <summary>Puts the pictures of the walker's kind on its rig, at rest.</summary>
    void Dress()
    {
        rig.AssembleWhole(Drawing);
        glassShown = Glass;
        rig.Paint(glassShown);
        rig.Facing = Facing;
        rig.SnapIdle();
        PackSaddle.Register(Picture, this);
        if (AntennaLight.Lives()) AntennaLight.Object.LocalPosition = AntennaTip();
    }

    void MakeLamps()
    {
        LightCore.HeroLights(Object, Visor, Drawing.Halo, HEADLIGHT, HALO,
            beamOn: () => BeamLit, haloOn: () => BeamLit, seat: () => SeatNo, out headlight, out halo);
        AimLamp(VisorAt);
    }

    void AimLamp(Vector2 at)
    {
        if (!headlight.Lives()) return;
        headlight.Object.LocalPosition = LightCore.LampAt(at, Facing);
        headlight.Object.LocalAngle = LightCore.BeamAngle(Facing);
    }

    void LampTint(float k) => LampTint(k, k);

    /// <param name="k">Brightness of the halo. "beam" is that of the headlight's beam.</param>
    void LampTint(float k, float beam)
    {
        if (headlight.Lives()) headlight.Color = new(HEADLIGHT.R * beam, HEADLIGHT.G * beam, HEADLIGHT.B * beam);
        if (halo.Lives()) halo.Color = new(HALO.R * k, HALO.G * k, HALO.B * k);
    }

    void RepaintGlass()
    {
        if (Glass == glassShown) return;
        glassShown = Glass;
        rig.Paint(glassShown);
        DressWreck();
    }

    /// <summary>
    /// Turns the walker into the kind with a saved id, unless no kind has that id or a launch key names another.
    /// </summary>
    public void TakeKind(string id)
    {
        if (!HasWalkerArg) SetKind(Array.Find(WalkerKind.All, kind => kind.Id == id));
    }

    /// <summary>Turns the walker into another kind; does nothing if that is null.</summary>
    public void SetKind(WalkerKind kind)
    {
        if (kind == null || kind == Kind) return;
        Kind = kind;
        wholeStep = -1;
        sand.DropGhosts();
        Dress();
        DressWreck();
        Log.Info($"Шагоход: вид «{kind.Id}»");
    }
}
