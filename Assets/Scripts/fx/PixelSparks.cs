namespace Tarnwel;

/// <summary>
/// A handful of sparks, each a single pixel with a trail. They belong to one machine or place, which calls Step.
/// </summary>
public sealed class PixelSparks
{
    /// <summary>The sparks' Z, a little in front of the machine that throws them.</summary>
    const float DEPTH = -0.04f;

    /// <summary>Share of its life for which a big spark covers 2 × 2 pixels. After that it is like the others.</summary>
    const float BIG = 0.3f;

    record struct Bit(SpriteRenderer Head, SpriteRenderer Tail)
    {
        /// <summary>Place and velocity.</summary>
        public Vector2 P, V;
        public float Age, Life;
        public bool Big, Splash;
        public readonly bool Free => !Head.Enabled;
    }

    readonly Bit[] bits;
    readonly Color[] steps;
    readonly float[] at;
    readonly float gravity, drag;

    /// <param name="steps">The colours that a spark goes through. Its trail has the next colour already.</param>
    /// <param name="at">Shares of a spark's life at which it takes the second colour, the third, and so on.</param>
    /// <param name="gravity">Pixels per second squared.</param>
    /// <param name="drag">Share of its speed that a spark loses per second.</param>
    public PixelSparks(SceneObject parent, string name, int count, int order, Material mat, Sprite pixel,
        Color[] steps, float[] at, float gravity, float drag)
    {
        (this.steps, this.at, this.gravity, this.drag) = (steps, at, gravity, drag);
        bits = new Bit[count];
        foreach (ref var bit in bits.AsSpan())
            bit = new(Make(parent, name, pixel, order + 1, mat), Make(parent, name + " trail", pixel, order, mat));
    }

    /// <summary>Makes a hidden pixel that never blocks the sun's rays.</summary>
    public static SpriteRenderer Make(SceneObject parent, string name, Sprite pixel, int order, Material mat)
    {
        var r = new SceneObject(name, parent).Add<SpriteRenderer>();
        (r.Sprite, r.Material, r.Order, r.Enabled) = (pixel, mat, order, false);
        SunShafts.Clear(r.Object);
        return r;
    }

    /// <summary>Makes a white picture of one pixel, also for plain rectangles and for what a shader paints.</summary>
    public static Sprite Pixel(Vector2 pivot) => Sprite.Painted("spark", 1, 1, pivot, [Color.White]);

    /// <summary>Makes a material for sparks: they cover what lies behind them, and don't add their light to it.</summary>
    public static Material Paint()
    {
        var paint = new Material(Assets.Load<Material>("Materials/SpriteSoft"));
        paint.Values.Set("_Add", 0f);
        return paint;
    }

    /// <summary>Throws a spark, unless all are in flight.</summary>
    /// <param name="splash">True if it throws two more when it meets the ground.</param>
    /// <param name="startU">Share of its life that is already over.</param>
    public void Emit(Vector2 p, Vector2 v, float life, bool big, bool splash = false, float startU = 0)
    {
        foreach (ref var bit in bits.AsSpan())
        {
            if (!bit.Free) continue;
            bit = bit with { P = p, V = v, Life = life, Age = life * startU, Big = big, Splash = splash };
            bit.Head.Enabled = bit.Tail.Enabled = true;
            return;
        }
    }

    public void Step(float dt, float alpha = 1)
    {
        foreach (ref var bit in bits.AsSpan())
        {
            if (bit.Free) continue;
            bit.V.Y -= gravity * dt;
            bit.V *= 1 - drag * dt;
            bit.P += bit.V * dt;
            bit.Age += dt;
            float gone = bit.Age / bit.Life;
            bool splashes = bit.Splash && bit.P.Y < 0;
            if (splashes || bit.P.Y < -1 || gone >= 1) bit.Head.Enabled = bit.Tail.Enabled = false;
            // A spark fades in the last quarter of its life.
            else Show(bit, gone, Maths.Clamp01(4 * (1 - gone)) * alpha);
            if (splashes) Splash(bit.P.X, 0.6f * bit.Life, Maths.Clamp01(gone));
        }
    }

    void Splash(float x, float life, float gone)
    {
        for (int side = -1; side <= 1; side += 2)
        {
            var speed = new Vector2(side * SharedRandom.Range(10f, 26f), SharedRandom.Range(12f, 26f));
            Emit(new(x, 0.5f), speed, life, big: false, startU: gone);
        }
    }

    void Show(in Bit bit, float gone, float alpha)
    {
        int step = 0;
        while (step < at.Length && at[step] <= gone) step++;
        bool big = bit.Big && gone < BIG;
        // An even number of pixels is centred on a corner of the grid, an odd one on the middle of a pixel.
        var head = big ? Maths.Round(bit.P) : Maths.Floor(bit.P) + new Vector2(0.5f);
        Place(bit.Head, head, steps[step].WithAlpha(alpha), big ? 2 : 1);

        float speed = bit.V.Length();
        var way = speed > 0.01f ? bit.V / speed * (big ? 1.5f : 1) : default;
        Place(bit.Tail, head - Maths.Round(way),
            steps[Math.Min(step + 1, steps.Length - 1)].WithAlpha(alpha * 0.75f * Math.Min(speed / 40, 1)), 1);
    }

    static void Place(SpriteRenderer pixel, Vector2 place, Color color, float size)
    {
        pixel.Color = color;
        (pixel.Object.Position, pixel.Object.Z, pixel.Object.Scale) = (place, DEPTH, new(size));
    }
}
