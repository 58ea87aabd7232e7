using static Tarnwel.SecretHangarKit;

namespace Tarnwel;

/// <summary>
/// One place in the hangar: its lamp, the walker that stands there, and a copy of the player's backpack on that walker.
/// </summary>
sealed class HangarBay
{
    /// <summary>Random seed of the leftmost bay's backpack.</summary>
    const int PACK_SEED = 41;

    /// <summary>Sorting orders of the lit place and of the light's cone.</summary>
    const int ORDER_ON = 7703, ORDER_BEAMS = 7706;

    /// <summary>Width in pixels of the lamp's light on the floor and at the lamp.</summary>
    const float BEAM_FOOT = 84, BEAM_HEAD = 12;

    /// <summary>Width in pixels of the picture of the lamp's light.</summary>
    const int BEAM_WIDE = (int)BEAM_FOOT + 8;

    /// <summary>Opacity of the lamp's light.</summary>
    const float BEAM_POWER = 0.075f;
    static readonly Color BEAM = new(1, 0.93f, 0.78f);

    [Lasting(Because.ASSET)] static Sprite cone;

    /// <summary>Number of the bay from the left, 0 to 4. The bays fill in another order: see SecretHangarKit.Order.</summary>
    readonly int slot;
    readonly SceneObject root;

    /// <summary>The lit place, the glass tubes at its sides in the player's colour, their highlights, the lamp's light.</summary>
    readonly SpriteRenderer on, glass, glassHi, beam;

    /// <summary>Makes the walker pale while it is offered; null before the first time.</summary>
    SpriteRenderer veil;
    Backpack pack;

    public HangarBay(RoomShell shell, int slot, float x)
    {
        (this.slot, root, X) = (slot, shell.Root, x);
        var at = new Vector2(x - root.Position.X, 0);
        on = shell.Add(Tex.One("secret_hangar_on"), ORDER_ON, at);
        glass = shell.Add(Tex.One("secret_hangar_glass_on"), HangarHall.ORDER_GLASS, at);
        glassHi = shell.Add(Tex.One("secret_hangar_glass_on_hi"), HangarHall.ORDER_GLASS_HI, at);
        beam = shell.Add(Cone, ORDER_BEAMS, at);
        Parked = shell.Add(sprite: null, Secrets.ORDER_FRONT, at);
        Parked.Object.Name = $"hangar parked {slot + 1}";
    }

    public float X { get; }

    /// <summary>The picture of the walker that stands here.</summary>
    public SpriteRenderer Parked { get; }

    /// <summary>The kind of that walker; null while the bay is empty.</summary>
    public WalkerKind Kind { get; private set; }

    /// <summary>Where a pilot can board the walker; null if the bay is empty.</summary>
    public Rect? Zone => Kind == null ? null : BoardZone.Of(Parked);

    static Sprite Cone => cone = cone.Alive() ?? Sprite.Painted("hangar_beam", BEAM_WIDE, (int)LampH, new(0.5f, 0),
        static (x, y) =>
        {
            float down = 1 - (y + 0.5f) / LampH, half = Maths.Lerp(BEAM_HEAD, BEAM_FOOT, down) / 2;
            float aside = Math.Abs(x + 0.5f - BEAM_WIDE / 2) / half;

            // The light is a little weaker near the floor, and has soft edges.
            return Color.White.WithAlpha((1 - 0.15f * down) * Maths.Pow(Maths.Clamp01(1.2f - aside), 1.3f));
        }, Filtering.Smooth);

    /// <param name="lit">Whether the bay is in use yet: each new biome adds a bay. It may be empty all the same.</param>
    /// <param name="tint">The player's colour. Its alpha is the hall's opacity.</param>
    public void Light(bool lit, Color tint)
    {
        on.Enabled = glass.Enabled = glassHi.Enabled = beam.Enabled = lit;
        on.Color = glassHi.Color = Color.White.WithAlpha(tint.A);
        (glass.Color, beam.Color) = (tint, BEAM.WithAlpha(tint.A * BEAM_POWER));
    }

    /// <param name="kind">The walker that stands here; null leaves the bay empty.</param>
    /// <param name="glassColor">Index of its cabin glass's colour in Seat.GLASS.</param>
    /// <param name="seen">Opacity, 0 to 1.</param>
    public void Park(WalkerKind kind, int glassColor, float seen)
    {
        (Kind, Parked.Enabled) = (kind, kind != null);
        if (kind == null) return;
        Parked.Sprite = GlassPaint.Frame(kind.Sheet.Board, 0, glassColor);
        (Parked.FlipX, Parked.Color) = (SecretHangar.FaceAt(X) * kind.Sheet.BoardFace < 0, Color.White.WithAlpha(seen));
        if (BoardZone.Shown) BoardZone.Draw(Zone);
    }

    /// <summary>Shows in this frame, or hides, the lights and the arrow that offer the walker.</summary>
    public void Invite(bool offered)
    {
        if (offered) WalkerInvite.Show(ref veil, Parked, Kind);
        else WalkerInvite.Hide(ref veil, Parked);
    }

    /// <summary>Seats a shut backpack like the hero's on the bay's walker.</summary>
    /// <param name="walker">The walker's picture: the one in the bay, or the one that is still on its way to the bay.</param>
    public void ShowPack(SpriteRenderer walker, Protagonist hero, float seen, float dt)
    {
        if (walker is not { Enabled: true } || hero?.PackShape is not { } shape || !PackSaddle.SeatOf(walker, out var saddle))
        {
            if (pack != null) pack.Transform.Active = false;
            return;
        }
        if (pack?.Shape != shape) MakePack(shape);
        pack.Transform.Active = true;
        pack.Ride(walker.Object, saddle.At, saddle.Face, lift: 0);
        pack.Follow(walker.Order, seen);
        pack.Tick(dt);
    }

    void MakePack(PackShape shape)
    {
        pack?.Destroy();
        pack = new(root, shape, PackSaddle.OnBack(Parked.Order), PACK_SEED + slot) { Shut = true };
        foreach (var layer in pack.Transform.GetAll<SpriteRenderer>(inactiveToo: true)) layer.Material = World.UnlitMaterial;
    }
}
