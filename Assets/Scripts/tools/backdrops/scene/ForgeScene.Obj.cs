namespace Tarnwel;

// What a piece looks like: as the world's own scenery and props do.
public sealed partial class ForgeScene
{
    const int ORDER_BACK = -15, ORDER_PROP = -9, BACK_PLANES = 5;
    const float GHOST_ALPHA = 0.6f, DEPTH_STEP = 0.01f, LIVE_DEPTH = 0.001f;

    /// <summary>A piece on the screen.</summary>
    public sealed class Obj
    {
        public ForgeData.Item It;
        public SceneObject Go;
        public SpriteRenderer Body;

        /// <summary>The animated part on top; null for most pieces.</summary>
        public SpriteRenderer Live;
        public Sprite[] LiveFrames;
        public float Fps;
        public Vector2 LiveOff;

        /// <summary>True while the piece is still being placed.</summary>
        public bool Ghost;

        public bool Shown => Go.Active;

        /// <summary>Whether the piece can be seen and pointed at.</summary>
        public bool Pictured => Go.Active && Body.Sprite.Lives();
        public Rect Bounds => Body.Bounds;
    }

    static Material Unlit => Tarnwel.World.UnlitMaterial;

    /// <summary>The kind of prop to which a sheet belongs; null for a backdrop.</summary>
    public static PropKit.Kind? KindOf(string sheet)
    {
        foreach (var kind in PropKit.Kinds)
            if (kind.Sheet == sheet) return kind;
        return null;
    }

    Obj Make(ForgeData.Item it, bool ghost)
    {
        var o = new Obj { It = it, Ghost = ghost, Go = new("forge_" + it.sheet, root) };
        o.Body = o.Go.Add<SpriteRenderer>();
        if (KindOf(it.sheet) is { } kind && !string.IsNullOrEmpty(kind.Live))
        {
            o.Live = o.Go.AddSprite("live");
            (o.Fps, o.LiveOff) = (kind.Fps, new Vector2(kind.LiveX, kind.LiveY) + LiveShift(kind));
        }
        Dress(o);
        if (!ghost) objs.Add(o);
        return o;
    }

    /// <summary>
    /// The game hangs both sheets on pivots of their own; here every frame hangs on the middle of its lower edge.
    /// </summary>
    static Vector2 LiveShift(in PropKit.Kind kind)
    {
        if (Tex.Maybe(kind.Sheet) is not [var body, ..] || Tex.Maybe(kind.Live) is not [var live, ..]) return default;
        Vector2 shift = body.PivotPixels - live.PivotPixels;
        return shift with { X = shift.X + (live.Rect.W - body.Rect.W) / 2 };
    }

    /// <summary>Gives a piece its picture, light and order.</summary>
    void Dress(Obj o)
    {
        var it = o.It;
        float bright = it.prop && !Raw ? GameConfig.I.light.backdropBright : 1;
        var body = o.Body;
        body.Sprite = art.First(it.sheet);
        body.FlipX = it.flip;
        body.Material = (Raw ? Unlit : null) ?? (it.prop ? Pallor.Props : Pallor.Far);
        body.Color = new(bright, bright, bright, o.Ghost ? GHOST_ALPHA : 1);
        body.Order = it.prop ? ORDER_PROP : ORDER_BACK + Math.Clamp(it.order, 0, BACK_PLANES - 1);
        o.Go.Layer = 0;
        if (!it.prop && !Raw) SunShafts.Block(o.Go);
        if (o.Live == null) return;
        o.LiveFrames = art.Get(KindOf(it.sheet)?.Live);
        (o.Live.Material, o.Live.Color, o.Live.Order, o.Live.FlipX) = (body.Material, body.Color, body.Order + 1, it.flip);
        o.Live.Object.LocalPosition = o.LiveOff with { X = it.flip ? -o.LiveOff.X : o.LiveOff.X };
        o.Live.Object.LocalZ = -LIVE_DEPTH;
    }

    /// <summary>Puts all pieces where a camera at cx sees them.</summary>
    public void Pose(float cx)
    {
        foreach (var o in objs) Pose(o, cx);
        foreach (var o in ghosts) Pose(o, cx);
    }

    void Pose(Obj o, float cx)
    {
        bool shown = !HideAll && !o.It.hidden;
        if (o.Go.Active != shown) o.Go.Active = shown;
        if (!shown) return;
        o.Go.Position = new(ShownX(o.It, cx), o.It.y);
        o.Go.Z = -o.It.order * DEPTH_STEP;
        if (o.Live != null && o.LiveFrames is { Length: > 0 } frames)
            o.Live.Sprite = frames[(int)(long)(Math.Max(1, o.Fps) * Time.Now) % frames.Length];
    }

    /// <summary>The world that shows the pieces has gone on without them.</summary>
    public void Drop()
    {
        root.Discard();
        art.DropAll();
    }
}
