namespace Tarnwel;

// The bay's pictures.
public sealed partial class ShuttleBay
{
    /// <summary>Height of the shut gates' upper edge relative to the deck, in pixels.</summary>
    const float GATE_Y = -127;

    /// <summary>Pixels that the bridge's picture reaches below the deck.</summary>
    const float BRIDGE_H = 8;

    /// <summary>Pixels from the pod's foot down to the lower edge of the picture in which it is printed.</summary>
    const float PRINT_PAD = 3;

    /// <summary>Height of the waiting sign above the deck, in pixels.</summary>
    const float WAIT_Y = 66;

    /// <summary>The row of the deck in the platform's picture, from its top.</summary>
    const float DECK_ROW = 110;

    /// <summary>Sorting orders, counted from the bay's. The panel is the screen that shows how far loading has come.</summary>
    const int O_POD = -1, O_PANEL = 1, O_DOOR = 2, O_GATE = 3, O_BRIDGE = 4, O_WAIT = 5, O_HOLO = 6;

    readonly List<SceneObject> parts = [];

    /// <summary>
    /// printer: the new pod while it is printed in place of the last one. waitMe, waitYou: the two robots of the waiting sign.
    /// </summary>
    SpriteRenderer pod, door, gate, printer, waitMe, waitYou;

    /// <summary>The pod's doorway, through which alone an astronaut in the pod is visible.</summary>
    SpriteMask arch;
    Sprite[] doorF, gateF, printF;

    public int PodOrder => order + O_POD;

    /// <summary>Sorting order of an astronaut in the pod.</summary>
    public int DeepOrder => order;

    /// <summary>Sorting order of an astronaut who gets into the pod or out of it, behind its door.</summary>
    public int AstroOrder => order + 1;

    /// <summary>Place of the middle of the lower edge of the screen that shows how far loading has come.</summary>
    public Vector2 LoaderSpot =>
        new(left + ShuttleLoader.X + ShuttleLoader.W / 2, DeckY + DECK_ROW - ShuttleLoader.Y - ShuttleLoader.H);

    public void Destroy()
    {
        foreach (var part in parts) part.Alive()?.Discard();
        Holo.Destroy();
    }

    void MakeParts(SceneObject parent)
    {
        (doorF, gateF, printF) = (Tex.Frames("shuttle_door"), Tex.Frames("shuttle_gate"), Tex.Frames("shuttle_pod_print"));
        pod = Layer(parent, "shuttle_pod", O_POD);
        pod.Sprite = Tex.One("shuttle_pod");
        door = Layer(parent, "shuttle_door", O_DOOR);
        gate = Layer(parent, "shuttle_gate", O_GATE, new(PodX, DeckY + GATE_Y));
        Layer(parent, "shuttle_bridge", O_BRIDGE, new(PodX + 0.5f, DeckY - BRIDGE_H)).Sprite = Tex.One("shuttle_bridge");
        printer = Layer(parent, "shuttle_pod_print", O_POD, new(PodX, Maths.Round(DeckY + POD_TOP - PRINT_PAD)));
        waitMe = WaitHalf(parent, "shuttle_wait_me", second: false, PodX - WaitSign.HALF);
        waitYou = WaitHalf(parent, "shuttle_wait_you", second: true, PodX + 1);

        arch = new SceneObject("shuttle_arch", pod.Object) { LocalPosition = default }.Add<SpriteMask>();
        (arch.Sprite, arch.CustomRange, arch.BackOrder, arch.FrontOrder) = (Tex.Pick(doorF, 0), true, PodOrder, DeepOrder);
    }

    /// <param name="above">Sorting order, counted from the bay's.</param>
    SpriteRenderer Layer(SceneObject parent, string name, int above, Vector2 at = default)
    {
        var layer = parent.AddSprite(name, World.LitMaterial, order + above);
        layer.Object.Position = at;
        OrbitView.Add(layer.Object);
        parts.Add(layer.Object);
        return layer;
    }

    /// <summary>Makes one robot of the waiting sign: "me", or with "second" "you".</summary>
    SpriteRenderer WaitHalf(SceneObject parent, string name, bool second, float x)
    {
        var half = Layer(parent, name, O_WAIT, new(x, DeckY + WAIT_Y));
        int height = WaitSign.GLYPH.Length;
        half.Material = World.UnlitMaterial;
        var pixels = WaitSign.Pixels(second, WaitSign.HALF, height, ox: 0, oy: 0);
        half.Sprite = Sprite.Painted(name, WaitSign.HALF, height, pivot: Vector2.Zero, pixels);
        OwnedAssets.Hold(half.Object, half.Sprite, half.Sprite.Texture);
        return half;
    }

    void Draw()
    {
        pod.Enabled = door.Enabled = !PodGone;
        pod.Object.Position = door.Object.Position = new(PodX, PodY);
        door.Sprite = Tex.PickShare(doorF, doorK);
        gate.Sprite = Tex.PickShare(gateF, gateK);
        printer.Enabled = PodGone && printT >= 0;
        printer.Sprite = Tex.Pick(printF, Maths.FloorInt(printT * PRINT_FPS));
        waitMe.Enabled = waitYou.Enabled = waitK > 0;
        (waitMe.Color, waitYou.Color) = (WaitSign.Me(waitT, Ease.Smooth(waitK)), WaitSign.You(waitT, Ease.Smooth(waitK)));
    }
}
