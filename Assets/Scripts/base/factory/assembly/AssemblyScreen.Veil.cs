namespace Tarnwel;

// The veil, a dark sheet over the world, and the building that is drawn in front of it.
public partial class AssemblyScreen
{
    /// <summary>
    /// Pixels: height of the lift, on which the robot to be made is shown, in the middle of its sway, and how far it sways up and
    /// down.
    /// </summary>
    const float LIFT_Y = 9, BOB = 3;

    /// <summary>Pace of the lift's sway, in radians per second.</summary>
    const float BOB_PACE = 1.6f;

    /// <summary>Pixels by which the veil is larger than the view.</summary>
    const float VEIL_EDGE = 4;

    /// <summary>Sorting orders of the veil, and of the lit building in front of it.</summary>
    const int ORDER_VEIL = 8000, ORDER_SPOTLIGHT = 8100;

    /// <summary>Sorting order of what stands on the lift.</summary>
    protected const int ORDER_ABOVE_VEIL = 8200;

    /// <summary>Colours of the veil, and of a lit building whose screen names no other.</summary>
    static readonly Color VEIL = new(0.005f, 0.008f, 0.02f, 0.985f), SPOT_DIM = new(0.42f, 0.45f, 0.55f);

    /// <summary>Buffers for the things that only one player may see, and for their pictures.</summary>
    readonly List<SceneObject> privates = [];
    readonly List<Renderer> privateParts = [];
    SpriteRenderer veil;

    /// <summary>Whether the next three fields hold the looks that the building has outside the screen.</summary>
    bool spotSaved;
    int spotOrder;
    Color spotColor;
    Material spotMaterial;

    /// <summary>Seconds that the lift has swayed.</summary>
    float bobT;

    /// <summary>The camera that the seat looks through.</summary>
    Camera Eye => Shared && World.I.Lives() ? World.I.ViewCamera(SeatIndex) : Camera.Main;

    /// <summary>The drawing layer that only this player's view shows.</summary>
    protected int PrivateLayer => Shared ? World.ViewOnlyLayer(SeatIndex) : 0;

    void MakeVeil()
    {
        veil = Object.AddSprite("veil", World.UnlitMaterial, ORDER_VEIL, new(Texture.White, new(0, 0, 1, 1), new(0.5f, 0.5f)));
        veil.Color = VEIL;
        veil.Object.Active = false;
    }

    void ShowVeil()
    {
        if (IsLocal) Sfx.Ui("ui_open");
        veil.Object.Layer = PrivateLayer;
        veil.Object.Active = true;
        veiled = this;
        FitVeil(Eye);
        spotSaved = Spotlight is { } lit && lit.Spr.Lives();
        if (spotSaved) (spotOrder, spotColor, spotMaterial) = (Spotlight.Spr.Order, Spotlight.Spr.Color, Spotlight.Spr.Material);
        if (!Shared)
        {
            ApplySpot(on: true);
            return;
        }
        // The first view's looks hold until another view is placed. Over the network, the host's machine never places one.
        SpotFor(view: 0);
        World.I.Alive()?.ViewPlaced += SpotFor;
    }

    void HideVeil()
    {
        if (World.I.Lives()) World.I.ViewPlaced -= SpotFor;
        veil.Object.Active = false;
        if (veiled == this) veiled = null;
        ApplySpot(on: false);
        spotSaved = false;
    }

    void FitVeil(Camera eye)
    {
        if (!eye.Lives()) return;
        float height = 2 * eye.HalfHeight;
        veil.Object.Position = eye.Object.Position;
        veil.Object.Scale = new(height * eye.Aspect + VEIL_EDGE, height + VEIL_EDGE);
    }

    /// <summary>Lights up the building only in the view of the player who opened the screen.</summary>
    void SpotFor(int view) => ApplySpot(view == SeatIndex);

    /// <summary>Lights up the building in front of the veil, or puts its own looks back.</summary>
    void ApplySpot(bool on)
    {
        if (spotSaved && Spotlight is { } lit && lit.Spr.Lives())
        {
            lit.Spr.Order = on ? ORDER_SPOTLIGHT : spotOrder;
            lit.Spr.Color = on ? SpotTone : spotColor;
            lit.Spr.Material = on && SpotUnlit ? UnlitFor(lit) : spotMaterial;
        }
        Shade(on);
    }

    /// <summary>The material that shows a building in its plain colours. Where it snows, its snow stays on it.</summary>
    static Material UnlitFor(Entity building) =>
        SnowCore.I.Lives() && SnowCore.Wintry(building) ? Pallor.WinterUnlit : World.UnlitMaterial;

    /// <summary>Hides what stands on the lift from the other player.</summary>
    void KeepPrivate()
    {
        if (!Shared) return;
        privates.Clear();
        Privates(privates);
        foreach (var one in privates)
        {
            privateParts.Clear();
            one.GetAll(privateParts, inactiveToo: true);
            foreach (var part in privateParts) part.Object.Layer = PrivateLayer;
        }
    }
}
