namespace Tarnwel;

/// <summary>
/// The mouth of the titan's shaft: three tiers of sliding lids over a pit, and a deck that lifts the folded titan. The owner
/// calls Tick.
/// </summary>
public sealed partial class TitanHatch : Component
{
    /// <summary>
    /// Holding: the titan has come up and stands there folded for a moment. Up: the lids are open and nothing moves, whether the
    /// titan stands on top, is still below or is missing.
    /// </summary>
    public enum Phase { Closed, Opening, Rising, Settling, Holding, Unfolding, Up, Folding, Sinking, Closing }

    // To these sizes the art tool's HatchSheets cuts the pictures, so they must change together: Top to END_LAP, but not AXIS and
    // DEPTH.

    /// <summary>Height of the shut lids in pixels.</summary>
    public const float Top = 37;

    /// <summary>Half the width of the open mouth in pixels.</summary>
    public const float OPEN_HALF = 82;

    /// <summary>Pixels from the shaft's middle to the titan's, to the right, and down to its feet while it is below.</summary>
    public const float AXIS = 2, DEPTH = 172;

    /// <summary>
    /// Pixels from the ground down to the lower edge of the track and of the strip of pit that one sees, and from the titan's
    /// feet down to that of the deck.
    /// </summary>
    const float TRACK_H = 2, PIT_H = 7, DECK_H = 5;

    /// <summary>Pixels by which a buffer overlaps the end of its track.</summary>
    const float END_LAP = 4;

    const int PIT_ORDER = Entity.ORDER_UNDERGROUND;

    /// <summary>Sorting orders from the lids up to sparks and dust.</summary>
    const int FX_ABOVE = 8;

    /// <summary>True if the titan stays below when the lids are open.</summary>
    public bool HoldTitan;

    TitanRig rig;
    SpriteRenderer deck;

    /// <summary>t: seconds in this phase. clock: seconds in all.</summary>
    float t, clock;

    /// <summary>True if the lids open again as soon as they have closed.</summary>
    bool again;

    public Phase State { get; private set; }
    public float X => Object.Position.X;

    /// <summary>True unless the lids are open and the deck is at rest: a shut hatch is busy, too.</summary>
    public bool Busy => State != Phase.Up;
    public bool IsClosed => State == Phase.Closed;

    /// <summary>Whether no titan belongs to the hatch.</summary>
    public bool Empty => !rig.Lives();

    /// <summary>Pixels from the middle to the outer ends of the tracks on which the lids slide.</summary>
    public float TrackEnd { get; private set; }

    /// <summary>Half the width of the open pit in pixels; 0 while the lids are shut or the deck is at the top.</summary>
    public float PitHalf => deck.Object.LocalPosition.Y < -DECK_H - SETTLE ? Gap(0) : 0;

    /// <summary>Whether the titan stands at rest on the raised deck.</summary>
    public bool TitanOnTop =>
        !Empty && State == Phase.Up && Math.Abs(rig.Object.Position.X - X - AXIS) <= 1
        && rig.Object.Position.Y > -1 && rig.Standing;

    /// <param name="titan">Null for an empty shaft.</param>
    public void Init(TitanRig titan, int order)
    {
        Layer("back", "titan_hatch_back", order - 1);
        for (int side = -1; side <= 1; side += 2) MakeSide(side, side < 0 ? "l" : "r", order);
        fxOrder = order + FX_ABOVE;
        var pit = Layer("pit", "titan_hatch_pit", PIT_ORDER, new(0, -PIT_H));
        deck = Layer("deck", "titan_hatch_deck", PIT_ORDER + 1);
        deck.Masking = Masking.Inside;
        var mask = new SceneObject("pit_mask", Object) { LocalPosition = new(0, -PIT_H) }.Add<SpriteMask>();
        (mask.Sprite, mask.CustomRange, mask.BackOrder, mask.FrontOrder) = (pit.Sprite, true, PIT_ORDER, deck.Order);
        Carry(titan);
    }

    /// <summary>Makes one side's lids, their track with a buffer at its end, and the gas tanks or cabin behind them.</summary>
    void MakeSide(int side, string name, int order)
    {
        float track = Beside("track_", OPEN_HALF, -TRACK_H, PIT_ORDER);
        Beside("yard_", OPEN_HALF, 0, order);
        TrackEnd = OPEN_HALF + track;
        Beside("end_", TrackEnd - END_LAP, 0, order);
        for (int tier = 0; tier < TIERS; tier++)
            tiers[tier, (side + 1) / 2] = Layer($"tier{tier}{name}", $"titan_hatch3_{tier}_{name}", order + tier + 1);

        // Lays a picture outwards from a distance, and returns its width.
        float Beside(string part, float from, float y, int at)
        {
            var layer = Layer(part + name, "titan_hatch_" + part + name, at);
            float wide = layer.Sprite?.Rect.W ?? 0;
            layer.Object.LocalPosition = new((from + wide / 2) * side, y);
            return wide;
        }
    }

    SpriteRenderer Layer(string name, string sheet, int order, Vector2 at = default)
    {
        var layer = Object.AddSprite(name, World.LitMaterial, order, Tex.One(sheet), at);
        LightCore.Attach(layer, offset: 1, sheet);
        return layer;
    }

    /// <summary>Puts a folded titan onto the deck, below shut lids.</summary>
    public void Carry(TitanRig titan)
    {
        rig = titan;
        Bury();
    }

    /// <summary>Opens the lids, and raises the titan unless HoldTitan; one that stands on the deck is taken down first.</summary>
    public void Play()
    {
        if (TitanOnTop)
        {
            again = true;
            Go(Phase.Folding);
        }
        else if (State is Phase.Closed or Phase.Up)
        {
            Bury();
            Go(Phase.Opening);
        }
    }

    /// <summary>Shuts the lids, unless the titan stands between them.</summary>
    public void Close()
    {
        if (State == Phase.Up && !TitanOnTop) Go(Phase.Closing);
    }

    /// <summary>Takes the titan down and shuts the lids over it.</summary>
    public void Stow()
    {
        if (!TitanOnTop) return;
        again = false;
        Go(Phase.Folding);
    }

    /// <summary>Shows the titan on the deck, at once.</summary>
    public void Raise() => Set(Phase.Up, lifted: true);

    /// <summary>Opens the lids at once; the titan lies below them.</summary>
    public void Opened() => Set(Phase.Up, lifted: false);

    /// <summary>Shuts the lids at once; the titan lies below them.</summary>
    public void Bury() => Set(Phase.Closed, lifted: false);

    /// <summary>Changes to a phase at once. lifted: whether the titan stands on top, and not folded at the pit's bottom.</summary>
    void Set(Phase phase, bool lifted)
    {
        (State, t) = (phase, 0);
        Array.Fill(stage, phase == Phase.Up ? 1 : 0);
        Array.Fill(landed, phase == Phase.Up);
        SetLids();
        PlaceTitan(lifted ? 0 : -DEPTH);
        rig.Alive()?.ShowFold(lifted ? -1 : FULLY_FOLDED);
    }

    void Go(Phase phase)
    {
        (State, t, tremorAt, riseCue) = (phase, 0, 0, false);
        Array.Clear(voiced);
        Log.Info($"Шахта: {phase}");
        if (phase == Phase.Holding) Sfx.At("titan_lift_ready", X);
        if (phase == Phase.Unfolding) Sfx.At("titan_arm_unfold", X);
    }

    public void Tick(float dt)
    {
        t += dt;
        clock += dt;
        Effects(dt);
        switch (State)
        {
            case Phase.Opening: OpenLids(dt); break;
            case Phase.Rising: Rise(); break;
            case Phase.Settling: Settle(); break;
            case Phase.Holding when t >= HOLD_T: Go(Phase.Unfolding); break;
            case Phase.Unfolding: Unfold(); break;
            case Phase.Folding: Fold(); break;
            case Phase.Sinking: Sink(); break;
            case Phase.Closing: CloseLids(dt); break;
        }
    }

    void Shake(float pixels, float seconds) => World.I.Alive()?.Shake(pixels, seconds, X, swell: false);
}
