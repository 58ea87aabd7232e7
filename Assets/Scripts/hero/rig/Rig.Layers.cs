namespace Tarnwel;

// The pictures of which a machine consists: order, colour, visibility, and what they cover.
public sealed partial class Rig
{
    [Lasting(Because.SCRATCH)]
    static readonly List<SpriteRenderer> boxLayers = [];

    Color tint = Color.White, chassisTint = Color.White;

    /// <summary>Opacity of each layer: 0 while it is still under the ground, otherwise 1.</summary>
    float chassisAlpha = 1, bodyAlpha = 1, headAlpha = 1;

    /// <summary>Value of <see cref="Low"/>, once it was asked for.</summary>
    SpriteRenderer[] low;

    public bool Visible
    {
        set
        {
            if (IsWhole)
            {
                whole.SetVisible(value);
                return;
            }
            chassis.Enabled = body.Enabled = head.Enabled = value;
            if (flame != null) flame.Enabled = value && flameFrames != null;
            if (!value) ShowDust(false);
        }
    }

    public bool PilotShown
    {
        set { if (IsWhole) whole.PilotShown = value; }
    }

    /// <summary>The picture of a machine that is drawn as a whole; null for others.</summary>
    public SpriteRenderer WholeRenderer => whole?.Renderer;

    public void SetOrder(int order)
    {
        whole?.SetOrder(order);
        chassis.Order = order;
        body.Order = order + 1;
        head.Order = order + 2;
        if (visorOld != null) visorOld.Order = order + 3;
        if (flame != null) flame.Order = order + 1;
    }

    public void Tint(Color c)
    {
        tint = c;
        Recolor();
    }

    /// <summary>Colours only the chassis, or a walker's legs, on top of the tint of the whole machine.</summary>
    public void TintChassis(Color c)
    {
        chassisTint = c;
        Recolor();
    }

    void Recolor()
    {
        whole?.SetColors(tint, chassisTint);
        var c = tint * chassisTint;
        chassis.Color = c with { A = c.A * chassisAlpha };
        body.Color = tint with { A = tint.A * bodyAlpha };
        head.Color = tint with { A = tint.A * headAlpha };
        if (flame != null) flame.Color = c with { A = c.A * chassisAlpha * FlameAlpha };
    }

    /// <summary>Paints the glass in the colour of a player's seat. Only a machine that is drawn as a whole shows it.</summary>
    /// <param name="glass">Number of the colour in Seat.GLASS. 0 leaves the glass as it is drawn.</param>
    public void Paint(int glass)
    {
        this.glass = glass;
        whole?.Paint(glass);
    }

    /// <summary>Shakes and colours a machine that is drawn as a whole, before it blows up.</summary>
    public void WholeShake(Vector2 offset, Color c)
    {
        if (!IsWhole) return;
        whole.SetOffset(offset);
        whole.SetColors(c, Color.White);
    }

    /// <summary>Lists the shown layers. Those of a machine that is drawn as a whole come without its tinted legs.</summary>
    /// <param name="legs">Whether to list only legs or chassis.</param>
    public void Layers(List<SpriteRenderer> into, bool legs)
    {
        into.Clear();
        if (IsWhole)
        {
            whole.Layers(into, legs);
            return;
        }
        if (chassis.Enabled) into.Add(chassis);
        if (legs) return;
        if (body.Enabled) into.Add(body);
        if (head.Enabled) into.Add(head);
    }

    /// <summary>Lists all shown layers, the legs too.</summary>
    public void AllLayers(List<SpriteRenderer> into)
    {
        Layers(into, legs: false);
        if (IsWhole) whole.Layers(into, legs: true);
    }

    public Vector2 HeadAt => head.Object.Position;

    /// <summary>The layers that sink into sand.</summary>
    public IReadOnlyList<SpriteRenderer> Low => IsWhole ? whole.Low : low ??= [chassis, body, head];

    /// <summary>Returns the rectangle in the world that the layers cover, without their clear edges; null if none is shown.</summary>
    /// <param name="legs">Whether only legs or chassis count.</param>
    public Rect? Box(bool legs)
    {
        Layers(boxLayers, legs);
        Rect? box = null;
        foreach (var layer in boxLayers)
            if (Tex.InkRect(layer) is { } ink) box = box is { } b ? Around(b, ink) : ink;
        boxLayers.Clear();
        return box;
    }

    /// <summary>Returns the smallest rectangle that holds both.</summary>
    internal static Rect Around(Rect a, Rect b) =>
        Rect.Between(Math.Min(a.X, b.X), Math.Min(a.Y, b.Y), Math.Max(a.Right, b.Right), Math.Max(a.Top, b.Top));

    /// <summary>Height of the highest layer's top; NaN without one, and for a machine that is drawn as a whole.</summary>
    public float Crown
    {
        get
        {
            if (IsWhole) return float.NaN;
            float top = Higher(float.NaN, chassis);
            return Higher(Higher(top, body), head);
        }
    }

    /// <summary>Returns a height (NaN for none yet) or, if it is higher, the top of a shown layer.</summary>
    static float Higher(float height, SpriteRenderer layer)
    {
        if (!layer.Enabled || !layer.Sprite.Lives()) return height;
        float top = layer.Bounds.Top;
        return height >= top ? height : top;
    }

    /// <summary>
    /// Part 0 is the body, 1 the head, 2 the chassis, as in the unit designer. The methods below count from the head down.
    /// </summary>
    public SpriteRenderer PartRenderer(int part)
    {
        if (IsWhole) return null;
        return part switch { 0 => body, 1 => head, 2 => chassis, _ => null };
    }

    SpriteRenderer Part(int part) => part switch { 0 => head, 1 => body, _ => chassis };

    /// <summary>Part 0 is the head, 1 the body, 2 the chassis.</summary>
    public Vector2 PartAt(int part) => Part(part).Object.LocalPosition;

    /// <summary>Part 0 is the head, 1 the body, 2 the chassis.</summary>
    public void HidePart(int part, bool hide) => Part(part).Enabled = !hide;

    /// <summary>
    /// Returns one of four places that glow when boosting has heated a machine that is drawn as a whole, counted from its foot:
    /// 0 and 1 on its near side, 2 and 3 on the far one. They are joints of its legs, or lie on the rear wheels of its tracks.
    /// </summary>
    public Vector2 WholeJoint(int j)
    {
        if (!IsWhole) return default;
        var at = whole.Joint(j);
        return at with { X = at.X * Facing };
    }
}
