namespace Tarnwel;

// When the weed pops, it throws juice, shell, sprigs of leaves, tendrils (Bit.Worm) and its maw. All of it is only for show.
public sealed partial class Weed
{
    /// <summary>Size in pixels of the canvas on which the bits are painted.</summary>
    const int BITS_W = 240, BITS_H = 150;

    /// <summary>Number of drops from each segment of the stalk, and of bits of flesh from the head.</summary>
    const int DROPS = 26, FLESH_BITS = 9;
    const float PI = Maths.PI;

    enum Bit { Drop, Shell, Sprig, Worm, Flesh, Maw }

    /// <summary>
    /// A thrown bit. Places are in pixels from the root, with x toward the weed's facing, and angles in radians. V: speed. Wig:
    /// phase of a torn tendril's wriggling. Col, Size: only a drop's. Rest: whether the bit lies still.
    /// </summary>
    struct Piece
    {
        public Bit Kind;
        public Vector2 At, V;
        public float Ang, Spin, Wig;
        public Color32 Col;
        public int Size;
        public bool Rest;
    }

    readonly List<Piece> pieces = [];

    /// <summary>The canvas on which all pieces are painted, and its renderer.</summary>
    WeedArt.Canvas bits;
    SpriteRenderer bitsSr;

    void Burst()
    {
        bits = new(BITS_W, BITS_H, "weed_bits");
        bitsSr = Layer("bits", bits, Band + L_MAIN + 2);
        for (int segment = 0; segment < WeedArt.SEGS; segment++)
        {
            var at = spine.Point((segment + 0.5f) / WeedArt.SEGS);
            for (int i = 0; i < DROPS; i++) ThrowDrop(at);
            for (int side = -1; side <= 1; side += 2)
            {
                var v = ThrowVelocity(WeedArt.Mirrored(0.5f, side) + Vary(-0.5f, 0.5f), Vary(40, 85), up: 40);
                Add(new() { Kind = Bit.Shell, At = at + new Vector2(4 * side, 0), V = v, Spin = Vary(-9, 9) });
                if (segment < WeedArt.SEGS - 1) ThrowGrowth(at + new Vector2(3 * side, 4), side);
            }
        }
        ThrowHead(spine.Top);
    }

    /// <summary>Returns the velocity of a bit thrown at an angle, with "up" pixels per second more upwards.</summary>
    static Vector2 ThrowVelocity(float angle, float speed, float up) => Maths.Direction(angle) * speed + new Vector2(0, up);

    void ThrowDrop(Vector2 from) => Add(new()
    {
        Kind = Bit.Drop,
        At = from + new Vector2(Vary(-5, 5), 0),
        V = ThrowVelocity(SharedRandom.Chance(0.8f) ? Vary(-0.2f, PI + 0.2f) : Vary(0, 2 * PI), Vary(30, 120), up: 30),
        Col = SharedRandom.Pick(SharedRandom.Chance(0.6f) ? WeedArt.JUICE_G : WeedArt.JUICE_M),
        Size = SharedRandom.Chance(0.3f) ? 2 : 1,
    });

    /// <summary>Throws a joint's leaves and one of its tendrils.</summary>
    void ThrowGrowth(Vector2 from, int side)
    {
        float angle = WeedArt.Mirrored(0.8f, side) + Vary(-0.4f, 0.4f), speed = Vary(35, 75);
        Add(new() { Kind = Bit.Sprig, At = from, V = ThrowVelocity(angle, speed, up: 30), Spin = Vary(-7, 7) });
        var v = ThrowVelocity(angle + Vary(-0.6f, 0.6f), speed, up: 50);
        Add(new() { Kind = Bit.Worm, At = from, V = v with { X = v.X * 1.2f }, Spin = Vary(-5, 5) });
    }

    void ThrowHead(Vector2 top)
    {
        for (int i = 0; i < FLESH_BITS; i++)
        {
            var v = ThrowVelocity(Vary(0.1f, PI - 0.1f), Vary(40, 100), up: 40);
            Add(new() { Kind = Bit.Flesh, At = top + new Vector2(0, 7), V = v });
        }
        Add(new() { Kind = Bit.Maw, At = top + new Vector2(0, 8), V = new(25 * SharedRandom.Side, 150), Spin = 10 });
    }

    void Add(Piece piece) => pieces.Add(piece with { Ang = Vary(0, 2 * PI), Wig = Vary(0, 2 * PI) });
}
