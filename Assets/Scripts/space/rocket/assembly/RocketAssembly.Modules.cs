namespace Tarnwel;

// The pictures of the three parts on the tower. A part's plug sinks out of sight into the part below.
public partial class RocketAssembly
{
    /// <summary>Each part's sheet, the height of its foot on the tower, and the rows of its plug.</summary>
    static readonly (string Sheet, int Seat, int Plug)[] MODS =
    [
        ("starship_eng",  0,        0),
        ("starship_cmd",  CmdSeat,  CmdPlug),
        ("starship_nose", NoseSeat, CmdPlug),
    ];

    /// <summary>Side, in pixels, of the square above a seat in which its part is visible.</summary>
    const float SEAT_MASK = 400;

    /// <summary>
    /// Pixels from its seat, sideways and above, at which a hanging part is replaced by the tower's own picture of it.
    /// </summary>
    const float TAKE_OVER_X = 6, TAKE_OVER_Y = 40;

    /// <summary>In a preview the parts drop by themselves: pixels and seconds of a drop.</summary>
    const float DROP_HEIGHT = 60, DROP_TIME = 1.6f;

    /// <summary>Second of a preview at which the first part drops, and seconds from one part to the next.</summary>
    const float DROP_FIRST = 2, DROP_EVERY = 8;

    [Lasting(Because.CACHE)] static Sprite maskSprite;

    /// <summary>The parts on the tower.</summary>
    readonly SpriteRenderer[] mods = new SpriteRenderer[PARTS];

    /// <summary>Each part's whole picture, plug included.</summary>
    readonly Sprite[] full = new Sprite[PARTS];

    /// <summary>The drone's cargo that is hidden, because the tower's own picture stands in for it.</summary>
    SpriteRenderer swapped;
    bool previewing;

    public SpriteRenderer CmdModule => mods[1];

    /// <summary>Returns a module's picture without its lowest rows.</summary>
    public static Sprite Unplugged(Sprite whole, int plug)
    {
        if (plug <= 0 || whole == null) return whole;
        var box = whole.Rect;
        return new(whole, new(box.X, box.Y + plug, box.W, box.H - plug), pivot: new(0.5f, 0), whole.PixelsPerUnit);
    }

    /// <summary>Returns the pictures from which a flying rocket is stacked.</summary>
    public (Sprite Sprite, float Y, int Order)[] FlightModules() =>
        [.. MODS.Select((mod, i) => (Unplugged(full[i], mod.Plug), (float)(mod.Seat + mod.Plug), mods[i].Order))];

    /// <summary>Hides the rocket on the tower, because the flying rocket takes over.</summary>
    public void HideRocket()
    {
        foreach (var module in mods) module.Enabled = false;
        // The lights painted on the rocket must go, too.
        stale = true;
    }

    /// <summary>Drops all three parts into place, to look at.</summary>
    public void Preview()
    {
        Reset();
        (phase, next, previewing) = (Phase.Running, PARTS, true);
        Retract();
    }

    void BuildModules(int order)
    {
        for (int i = 0; i < PARTS; i++)
        {
            var (sheet, seat, plug) = MODS[i];
            full[i] = Tex.One(sheet);
            mods[i] = Root.AddSprite(sheet + "_in_tower", World.LitMaterial, order + i, full[i], new(AX, seat), shown: false);
            LightCore.Attach(mods[i], offset: 0, sheet, sheet + "_gate");
            if (plug == 0) continue;
            MaskSeat(mods[i], sheet + "_seat_mask", seat + plug);
            MeasureSeam(i - 1, full[i], plug + 1);
        }
    }

    /// <summary>Hides the plug of a part, which is all of it below height y.</summary>
    void MaskSeat(SpriteRenderer module, string name, float y)
    {
        if (!maskSprite.Lives()) maskSprite = Sprite.Whole(Texture.White, new(0.5f, 0), Texture.White.Width);
        var mask = new SceneObject(name, Root) { LocalPosition = new(AX, y), Scale = new(SEAT_MASK) }.Add<SpriteMask>();
        (mask.Sprite, mask.CustomRange, mask.BackOrder, mask.FrontOrder) = (maskSprite, true, module.Order - 1, module.Order);
        module.Masking = Masking.Inside;
    }

    /// <summary>Shows a part in its place on the tower, without the impact and the weld of <see cref="Place"/>.</summary>
    void Seat(int i)
    {
        placed[i] = true;
        ShowModule(i, new(AxisX, MODS[i].Seat));
    }

    void ShowModule(int i, Vector2 at) => (mods[i].Enabled, mods[i].Object.Position) = (true, at);

    /// <summary>While the drone lowers a part onto its seat, shows the tower's own picture of the part instead of the cargo.</summary>
    void Lowering()
    {
        if (Fetching < 0 || drone.CargoR.Alive() is not { } cargo) return;
        var (at, seat) = (cargo.Object.Position, MODS[next].Seat);
        if (cargo != swapped && (Math.Abs(at.X - AxisX) > TAKE_OVER_X || at.Y - seat > TAKE_OVER_Y)) return;
        (swapped, cargo.Enabled) = (cargo, false);
        ShowModule(next, new(at.X, Math.Max(at.Y, seat)));
    }

    /// <summary>Moves the parts of a preview down, one after the other, each until it is in its place.</summary>
    void DropPreviewed()
    {
        for (int i = 0; previewing && i < PARTS; i++)
        {
            float fallen = (clock - DROP_FIRST - DROP_EVERY * i) / DROP_TIME;
            if (placed[i] || fallen < 0) continue;
            if (fallen >= 1) Place(i);
            else ShowModule(i, new(AxisX, MODS[i].Seat + DROP_HEIGHT * (1 - Ease.Smooth(fallen))));
        }
    }
}
