namespace Tarnwel;

// How a piece is shown: like the world's own scenery and props.
public sealed partial class ForgeScene
{
    /// <summary>Sorting orders of backdrops, which take BACK_PLANES orders from the first on, and of props.</summary>
    const int ORDER_BACK = -15, BACK_PLANES = 5, ORDER_PROP = -9;

    /// <summary>Opacity of a piece that isn't placed yet.</summary>
    const float GHOST_ALPHA = 0.6f;

    /// <summary>Distance in depth between pieces of neighbouring orders, and between a piece and its animated part.</summary>
    const float DEPTH_STEP = 0.01f, LIVE_DEPTH = 0.001f;

    /// <summary>A piece on the screen. It: the piece as it is saved. Go: the scene object that shows it.</summary>
    public sealed class Obj
    {
        public ForgeData.Item It;
        public SceneObject Go;
        public SpriteRenderer Body;

        /// <summary>The animated part on top; null for most pieces.</summary>
        public SpriteRenderer Live;
        public Sprite[] LiveFrames;
        public float Fps;

        /// <summary>Pixels from the piece to its animated part, while the piece isn't flipped.</summary>
        public Vector2 LiveOff;

        /// <summary>True while the piece is still being placed.</summary>
        public bool Ghost;

        public bool Shown => Go.Active;

        /// <summary>Whether the piece can be seen and pointed at.</summary>
        public bool Visible => Go.Active && Body.Sprite.Lives();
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
        var piece = new Obj { It = it, Ghost = ghost, Go = new("forge_" + it.sheet, root) };
        piece.Body = piece.Go.Add<SpriteRenderer>();
        if (KindOf(it.sheet) is { } kind && !string.IsNullOrEmpty(kind.Live))
        {
            piece.Live = piece.Go.AddSprite("live");
            (piece.Fps, piece.LiveOff) = (kind.Fps, new Vector2(kind.LiveX, kind.LiveY) + LiveShift(kind));
        }
        Dress(piece);
        if (!ghost) objs.Add(piece);
        return piece;
    }

    /// <summary>
    /// Returns how far the animated part must move: in the game both sheets have pivots of their own, but here every frame is
    /// placed by the middle of its lower edge.
    /// </summary>
    static Vector2 LiveShift(in PropKit.Kind kind)
    {
        if (Tex.Maybe(kind.Sheet) is not [var body, ..] || Tex.Maybe(kind.Live) is not [var live, ..]) return default;
        Vector2 shift = body.PivotPixels - live.PivotPixels;
        return shift with { X = shift.X + (live.Rect.W - body.Rect.W) / 2 };
    }

    /// <summary>Gives a piece its picture, light and order.</summary>
    void Dress(Obj piece)
    {
        var it = piece.It;
        float bright = it.prop && !Raw ? GameConfig.I.light.backdropBright : 1;
        var body = piece.Body;
        body.Sprite = art.First(it.sheet);
        body.FlipX = it.flip;
        body.Material = Raw ? Unlit : it.prop ? Pallor.Props : Pallor.Far;
        body.Color = new(bright, bright, bright, piece.Ghost ? GHOST_ALPHA : 1);
        body.Order = it.prop ? ORDER_PROP : ORDER_BACK + Math.Clamp(it.order, 0, BACK_PLANES - 1);
        // By its layer a far piece blocks the sun's rays.
        piece.Go.Layer = 0;
        if (!it.prop && !Raw) SunShafts.Block(piece.Go);
        if (piece.Live == null) return;
        piece.LiveFrames = art.Get(KindOf(it.sheet)?.Live, body: it.sheet);
        var live = piece.Live;
        (live.Material, live.Color, live.Order, live.FlipX) = (body.Material, body.Color, body.Order + 1, it.flip);
        live.Object.LocalPosition = piece.LiveOff with { X = it.flip ? -piece.LiveOff.X : piece.LiveOff.X };
        live.Object.LocalZ = -LIVE_DEPTH;
    }

    /// <summary>Puts all pieces where a camera at cx sees them.</summary>
    public void Pose(float cx)
    {
        foreach (var piece in objs) Pose(piece, cx);
        foreach (var piece in ghosts) Pose(piece, cx);
    }

    void Pose(Obj piece, float cx)
    {
        bool shown = !HideAll && !piece.It.hidden;
        if (piece.Go.Active != shown) piece.Go.Active = shown;
        if (!shown) return;
        piece.Go.Position = new(ShownX(piece.It, cx), piece.It.y);
        piece.Go.Z = -piece.It.order * DEPTH_STEP;
        if (piece.Live != null && piece.LiveFrames is { Length: > 0 } frames)
            piece.Live.Sprite = frames[(int)(Math.Max(1, piece.Fps) * Time.Now) % frames.Length];
    }

    /// <summary>Discards all pieces and their pictures.</summary>
    public void Drop()
    {
        root.Discard();
        art.DropAll();
    }
}
