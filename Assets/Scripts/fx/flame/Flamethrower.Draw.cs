namespace Tarnwel;

// One shader paints the jet, the burning ground, smoke and splats on a quad that covers them all. The painter draws the bits.
public sealed partial class Flamethrower
{
    /// <summary>Seconds in which a node or a puff stops following <see cref="DrawShift"/>.</summary>
    const float SHIFT_FADE = 0.3f;

    /// <summary>Pixels of room for the glow: around a node, around the mouth, below and above the burning ground.</summary>
    const float NODE_ROOM = 8, FLASH_ROOM = 4, POOL_BELOW = 24, POOL_ABOVE = 10;

    /// <summary>Tones of the fire, from the coolest to the hottest. Flamethrower.glsl has them too.</summary>
    static readonly Color32[] PAL =
    [
        new(122, 38, 28),  new(176, 58, 32),   new(216, 80, 36),   new(246, 124, 46),
        new(255, 168, 64), new(255, 210, 108), new(255, 240, 178), new(255, 253, 238),
    ];

    // The shader's values. Those in the plural, such as _FtNodes, are the numbers of entries in use in _FtNode and so on.
    static readonly int
        S_NODE = Shaders.Id("_FtNode"), S_NODES = Shaders.Id("_FtNodes"), S_PUFF = Shaders.Id("_FtPuff"),
        S_PUFFS = Shaders.Id("_FtPuffs"), S_POOL = Shaders.Id("_FtPool"), S_POOL0 = Shaders.Id("_FtPool0"),
        S_PROF = Shaders.Id("_FtProf"), S_PROF2 = Shaders.Id("_FtProf2"), S_FLASH = Shaders.Id("_FtFlash"),
        S_SPLAT = Shaders.Id("_FtSplat"), S_SPLATS = Shaders.Id("_FtSplats");

    /// <summary>Offset from the owner's place in play to the place where he is drawn. Young flame is drawn with it too.</summary>
    public Vector2 DrawShift;

    /// <summary>
    /// What the shader gets of each node, puff and splat: x, y, and two numbers more. For a node these are its age as a share of the
    /// flame's life, and its thickness; for a puff and a splat the radius, and how much of it is still there, 1 to 0.
    /// </summary>
    readonly Vector4[] vNodes = new Vector4[MAX_NODES], vPuffs = new Vector4[MAX_PUFFS], vSplats = new Vector4[MAX_SPLATS];
    MeshRenderer mr;

    /// <summary>Lower left and upper right corner of all that is to be drawn.</summary>
    Vector2 low, high;

    /// <summary>Whether flame comes out of the mouth now, which is drawn with a flash.</summary>
    bool Flashes => was && Streaming;

    void Build()
    {
        var material = Assets.Load<Material>("Materials/Flamethrower");
        if (material == null) Log.Error("Пламя огнемётчиков: нет материала Materials/Flamethrower");
        mr = new SceneObject("fire", Object).Add<MeshRenderer>();
        (mr.Mesh, mr.Material, mr.Order, mr.Enabled) = (Mesh.UnitQuad, material, order, false);
    }

    /// <summary>Returns where a piece of flame of this age, in seconds, is drawn.</summary>
    Vector2 Shifted(Vector2 at, float age) => at + DrawShift * Ease.Smooth(1 - age / SHIFT_FADE);

    /// <summary>Makes room in the picture for a box, given by its middle and half its size.</summary>
    void Cover(Vector2 at, Vector2 half) => (low, high) = (Vector2.Min(low, at - half), Vector2.Max(high, at + half));

    void Draw(bool shown)
    {
        mr.Enabled = false;
        if (!shown) return;
        DrawBits();
        (low, high) = (new(float.MaxValue), new(float.MinValue));
        int puffCount = PackPuffs(), splatCount = PackSplats();
        PackNodes();
        var flash = mouth + DrawShift;
        if (Flashes) Cover(flash, new(FLASH_ROOM));
        if (poolLive)
        {
            Cover(new(poolX0, poolY - POOL_BELOW), default);
            Cover(new(poolX0 + POOL_N, poolY + Prof.PoolHeight + POOL_ABOVE), default);
        }
        if (low.X > high.X || mr.Material == null) return;

        (low, high) = (Maths.Floor(low), new(MathF.Ceiling(high.X), MathF.Ceiling(high.Y)));
        (mr.Enabled, mr.Object.Position, mr.Object.Scale) = (true, low, high - low);
        var values = mr.Values;
        values.Set(S_NODE, vNodes);
        values.Set(S_NODES, nodes);
        values.Set(S_PUFF, vPuffs);
        values.Set(S_PUFFS, puffCount);
        values.Set(S_SPLAT, vSplats);
        values.Set(S_SPLATS, splatCount);
        values.Set(S_POOL, pool);
        values.Set(S_POOL0, new Vector4(poolX0, poolY, clock, Prof.Speed));
        values.Set(S_PROF, new Vector4(Prof.WidthStart, Prof.WidthEnd, Prof.Taper, Prof.Lick));
        values.Set(S_PROF2, new Vector4(Prof.PoolHeight, Prof.Glow, Prof.Flash, Prof.Life));
        values.Set(S_FLASH, new Vector4(flash, Flashes ? 1 : 0, 0));
    }

    // A node that hangs on the one before it has a positive thickness; a loose one has a negative one.
    void PackNodes()
    {
        for (int i = 0; i < nodes; i++)
        {
            var (node, at) = (jet[i], Shifted(jet[i].At, jet[i].Age));
            vNodes[i] = new(at, node.Age / Prof.Life, node.Joined ? node.Thickness : -node.Thickness);
            Cover(at, new(Prof.WidthEnd * Prof.Lick + NODE_ROOM));
        }
    }

    int PackPuffs()
    {
        int count = 0;
        foreach (ref var puff in puffs.AsSpan())
        {
            if (!puff.Live) continue;
            var (at, radius) = (Shifted(puff.At, puff.Age), Maths.Lerp(puff.R0, puff.R1, Ease.Approach(2 * puff.Age)));
            vPuffs[count++] = new(at, radius, Maths.Pow(1 - puff.Age / puff.Life, 0.8f));
            Cover(at, new(radius + 1));
        }
        return count;
    }

    int PackSplats()
    {
        int count = 0;
        foreach (ref var splat in splats.AsSpan())
        {
            if (!splat.Live) continue;
            float lived = splat.Age / splat.Life, radius = Maths.Lerp(0.7f, 1.3f, lived) * splat.R0;
            vSplats[count++] = new(splat.At, radius, 1 - lived);
            Cover(splat.At + new Vector2(0, radius), new(3 * radius));
        }
        return count;
    }

    void DrawBits()
    {
        if (Painter.I == null) return;
        foreach (ref var bit in bits.AsSpan())
        {
            if (!bit.Live || Tone(bit) is not { } tone) continue;
            var at = new Vector2(MathF.Floor(bit.At.X), MathF.Floor(bit.At.Y));
            Painter.I.Rect(at, Vector2.One, PAL[tone], order + 1, unlit: true);
            if (bit.Kind == Kind.Drip) Painter.I.Rect(at + Vector2.UnitY, Vector2.One, PAL[4], order + 1, unlit: true);
        }
    }

    /// <summary>
    /// Returns a bit's index in PAL. Bits darken as they age; embers blink at the end, and are null while dark.
    /// </summary>
    static int? Tone(in Speck bit) => (bit.Kind, bit.Age / bit.Life) switch
    {
        (Kind.Ember, >= 0.7f) when (int)(bit.Age * 30) % 2 == 0 => null,
        (Kind.FleshEmber, >= 0.75f) when (int)(bit.Age * 24) % 2 == 0 => null,
        (Kind.FleshEmber, < 0.15f) => 7,
        (Kind.Drip, _) or (Kind.Ember, < 0.3f) => 6,
        (Kind.FleshEmber, < 0.4f) or (Kind.Spark, < 0.6f) => 5,
        (Kind.Ember, < 0.65f) => 4,
        (Kind.FleshEmber, < 0.7f) or (Kind.Spark, _) => 3,
        _ => 1,
    };
}
