namespace Tarnwel;

/// <summary>The small pictures of the assembly screen, put together from boxes. A texel is two units of the interface.</summary>
static class AssemblyArt
{
    /// <summary>A box of texels from its lower left corner; white without a tone, so that the interface can colour it.</summary>
    readonly record struct Box(int X, int Y, int W, int H, Color? Tone = null);

    /// <summary>The padlock: its front, its shaded side, and its keyhole.</summary>
    public static readonly Color
        LOCK = new(1, 0.47f, 0.42f), LOCK_SHADE = new(0.7f, 0.29f, 0.27f), LOCK_HOLE = new(0.16f, 0.05f, 0.06f);

    /// <summary>Sizes in texels of an arrow button's plate, and of a pointer, which is a button without a plate.</summary>
    const int PLATE_W = 18, PLATE_H = 16, POINTER_W = 26, POINTER_H = 16;

    /// <summary>A pointer's dark rim, the line that leads to it, and its arrow.</summary>
    static readonly Color RIM = new(0.04f, 0.05f, 0.09f), LEAD = new(0.17f, 0.5f, 0.58f), BODY = new(0.24f, 0.78f, 0.86f);

    /// <summary>Heights of the columns of a pointer's arrow, from its back to its tip.</summary>
    static readonly int[] COLUMNS = [12, 12, 10, 10, 8, 8, 6, 6, 4, 2];

    [Lasting(Because.ASSET)] static Sprite plate, edge, wedge, pointerLight, pointer, checkMark, padlock;

    /// <summary>The eight-sided plate of an arrow button, and its rim.</summary>
    public static Sprite Plate => plate = plate.Alive() ?? Draw(PLATE_W, PLATE_H,
        new(2, 0, 14, 16), new(0, 2, 18, 12), new(1, 1, 16, 14));
    public static Sprite Edge => edge = edge.Alive() ?? Draw(PLATE_W, PLATE_H,
        new(2, 0, 14, 1), new(2, 15, 14, 1), new(0, 2, 1, 12), new(17, 2, 1, 12),
        new(1, 1, 1, 1), new(16, 1, 1, 1), new(1, 14, 1, 1), new(16, 14, 1, 1));

    /// <summary>The arrow on such a plate: a wedge that points to the right.</summary>
    public static Sprite Wedge => wedge = wedge.Alive() ?? Draw(PLATE_W, PLATE_H,
        new(6, 5, 2, 7), new(8, 6, 2, 5), new(10, 7, 2, 3), new(12, 8, 2, 1));

    /// <summary>The light on a pointer. It is as large as the pointer, so that it covers the pointer's arrow.</summary>
    public static Sprite PointerLight => pointerLight = pointerLight.Alive() ?? Draw(POINTER_W, POINTER_H, Arrow());

    /// <summary>An arrow to the right with a dark rim, and behind it a thin line that leads to what the arrow changes.</summary>
    public static Sprite Pointer => pointer = pointer.Alive() ?? Draw(POINTER_W, POINTER_H,
    [
        new(0, 5, 5, 5, RIM), new(4, 6, 10, 3, RIM), .. Arrow(RIM, rim: 1),
        new(1, 6, 3, 3, LEAD), new(4, 7, 9, 1, LEAD), .. Arrow(BODY),
    ]);

    /// <summary>A check mark.</summary>
    public static Sprite CheckMark => checkMark = checkMark.Alive() ?? Draw(22, 18,
        new(0, 10, 2, 3), new(2, 8, 2, 3), new(4, 6, 2, 3), new(6, 4, 2, 3), new(8, 6, 2, 3),
        new(10, 8, 2, 3), new(12, 10, 2, 3), new(14, 12, 2, 3), new(16, 14, 2, 3), new(18, 16, 2, 3));

    public static Sprite Padlock => padlock = padlock.Alive() ?? Draw(7, 8, LOCK_BOXES);

    static readonly Box[] LOCK_BOXES =
    [
        new(0, 0, 6, 5, LOCK), new(6, 0, 1, 5, LOCK_SHADE), new(3, 1, 1, 2, LOCK_HOLE),
        new(1, 5, 1, 2, LOCK), new(5, 5, 1, 2, LOCK_SHADE), new(2, 7, 3, 1, LOCK),
    ];

    /// <summary>Paints the padlock in the world, not in a menu.</summary>
    /// <param name="at">World place of its lower left corner.</param>
    public static void PaintLock(Painter p, Vector2 at, float alpha, int order)
    {
        foreach (var box in LOCK_BOXES)
        {
            var tone = box.Tone.Value;
            int layer = tone == LOCK_HOLE ? order + 1 : order;
            p.Rect(at + new Vector2(box.X, box.Y), new(box.W, box.H), tone.WithAlpha(alpha), layer, unlit: true);
        }
    }

    /// <param name="rim">Texels by which the arrow is larger on each side.</param>
    static Box[] Arrow(Color? tone = null, int rim = 0) =>
        [.. COLUMNS.Select((high, i) => new Box(14 + i - rim, (POINTER_H - high) / 2 - rim, 1 + 2 * rim, high + 2 * rim, tone))];

    static Sprite Draw(int w, int h, params ReadOnlySpan<Box> boxes)
    {
        var texture = new Texture(w, h) { Name = "assembly" };
        foreach (var box in boxes)
            for (int y = box.Y; y < Math.Min(box.Y + box.H, h); y++)
                for (int x = box.X; x < Math.Min(box.X + box.W, w); x++)
                    texture.Pixels[y * w + x] = box.Tone ?? Color.White;
        texture.Apply();
        return Sprite.Whole(texture, new(0.5f, 0.5f));
    }
}
