namespace Tarnwel;

/// <summary>
/// The clouds of bad weather: three planes of puffs, a deck that lowers over the sky, and scuds that race below it.
/// </summary>
public sealed partial class Clouds
{
    /// <summary>Height of the view, as a multiple of the usual one, above which all clouds hang in front of the hills.</summary>
    const float FRONT_AT = 1.75f;

    /// <summary>
    /// Seconds in which clouds fade out, and in again, when they move in front of the hills or back behind them.
    /// </summary>
    const float SWAP_TIME = 0.12f;

    /// <summary>Sorting order of clouds that hang in front of the hills.</summary>
    const int ORDER_FRONT = -5;

    /// <summary>Strength of dust at which clouds begin to fade, and at which they are gone.</summary>
    const float DUST_HIDE_FROM = 0.5f, DUST_HIDE_TO = 0.9f;

    /// <summary>The share of their opacity that puffs keep under a full deck.</summary>
    const float UNDER_DECK = 0.3f;

    /// <summary>The share of a rising view's lift by which clouds sink.</summary>
    const float CLOUD_LIFT = 0.85f;

    /// <summary>Pixels beyond the edge of the view at which clouds enter and leave.</summary>
    const float MARGIN = 16;

    /// <summary>Distance from one cloud to the next behind it.</summary>
    const float Z_STEP = 0.01f;

    /// <summary>Opacity below which a cloud isn't drawn.</summary>
    const float FAINT = 0.004f;

    /// <summary>Seconds between two reports in a simulation's log.</summary>
    const float REPORT_GAP = 30;

    /// <summary>Brightness of the lightning inside the clouds, and its place and size.</summary>
    static readonly int GlimmerId = Shaders.Id("_Glimmer"), GlimmerAtId = Shaders.Id("_GlimmerAt");

    readonly SceneObject root;

    /// <summary>What clouds have in place of the usual material while lightning inside them lights them up.</summary>
    readonly Material litWithin = Assets.Load<Material>("Materials/Cloud") ?? World.LitMaterial;

    /// <summary>Whether they have it now.</summary>
    bool glimmers;

    /// <summary>Every picture, with the sorting order that it has in the usual view.</summary>
    readonly List<(SpriteRenderer Sr, int Order)> pictures = [];

    readonly bool sim = LaunchKeys.Has("--sim");

    /// <summary>Seconds of a simulation so far, and at which of them the next report is due.</summary>
    float simT, simNext = REPORT_GAP;

    /// <summary>
    /// False until the first step. That one moves the clouds on until they are in their places: a loaded party may begin under a
    /// closed sky.
    /// </summary>
    bool begun;

    /// <summary>Whether all clouds hang in front of the hills now.</summary>
    bool front;

    /// <summary>Share of their opacity that all clouds have while they change over to the front or back.</summary>
    float swap = 1;

    public Clouds(SceneObject parent)
    {
        root = new("clouds", parent);
        planes = Array.ConvertAll(PLANES, Build);
        BuildDeck();
        BuildScuds();
    }

    public void Tick(float dt)
    {
        if (World.I.Alive() is not { } w || Weather.I.Alive() is not { } wx) return;
        dt = begun ? Math.Max(dt, 0) : DECK_TIME;
        begun = true;
        // While only the first player flies, his view is wide but without hills: the one on the ground counts.
        var eye = World.FirstAloft && !w.SecondAloft && w.Second2 is { } second ? second : w.ViewCam;
        float halfW = eye.HalfWidth / SkyEye.ScaleOf(eye), dustK = 1 - Maths.Share(DUST_HIDE_FROM, DUST_HIDE_TO, wx.Dust);
        Layer(SkyEye.RelativeViewHeight(eye) > FRONT_AT);
        Canopy(dt, wx, dustK);
        float cap = dustK * Maths.Lerp(1, UNDER_DECK, deckK);
        int seen = 0;
        foreach (var plane in planes) seen += Puffs(dt, plane, wx, w.CameraX, halfW, cap);
        Scuds(dt, wx, w.CameraX, halfW);
        if (sim) Report(dt, seen);
    }

    /// <summary>Puts the clouds where the current view sees them. Both halves of a split screen show one sky.</summary>
    public void Place()
    {
        if (World.I.Alive() is not { } w || !w.ViewCam.Lives()) return;
        var eye = new SkyEye(w.ViewCam);
        float anchor = w.SkyAnchorX, drop = w.CloudDrop + CLOUD_LIFT * Math.Max(World.SkyLiftNow, World.LiftNow);
        foreach (var plane in planes)
            foreach (var puff in plane.Puffs)
                Put(puff.Sr, eye, puff.X - anchor * plane.Kind.Parallax, puff.Y, drop);
        foreach (var scud in scuds) Put(scud.Sr, eye, scud.X - anchor * K_SCUD, scud.Y, drop);
        foreach (var layer in decks)
            if (layer.Sr.Enabled) PlaceDeck(layer, eye, anchor, w.ViewHalf, drop);
        PlaceGlimmer(eye, w.ViewCam.HalfWidth, drop);
    }

    /// <summary>Lets the lightning that stays inside the clouds shine where the current view sees them.</summary>
    void PlaceGlimmer(in SkyEye eye, float halfW, float drop)
    {
        var (at, half, bright) = Lightning.I.Alive()?.Glimmer ?? default;
        if (glimmers != bright > 0)
        {
            glimmers = bright > 0;
            foreach (var (sr, order) in pictures)
                // The fill has no billows that could shine, and scuds fly below the lightning.
                if (sr != deckFill && order != ORDER_SCUD) sr.Material = glimmers ? litWithin : World.LitMaterial;
        }
        if (!glimmers) return;
        float x = eye.At.X + at.X * halfW, y = eye.Spot(x: 0, at.Y, drop).Y;
        litWithin.Values.Set(GlimmerId, bright);
        litWithin.Values.Set(GlimmerAtId, new Vector4(x, y, 1 / (eye.Scale * half.X), 1 / (eye.Scale * half.Y)));
    }

    static void Put(SpriteRenderer sr, in SkyEye eye, float x, float y, float drop)
    {
        if (sr.Enabled) (sr.Object.Position, sr.Object.Scale) = (eye.Spot(x, Maths.Round(y), drop), new(eye.Scale));
    }

    /// <summary>
    /// Moves all clouds in front of the hills or back behind them, with a short fade. That goes on in a pause too, as the zoom
    /// does.
    /// </summary>
    /// <param name="inFront">Whether they belong in front, which they do in a distant view.</param>
    void Layer(bool inFront)
    {
        swap = Maths.Toward(swap, front == inFront ? 1 : 0, Time.RealDelta / SWAP_TIME);
        if (front == inFront || swap > 0) return;
        front = inFront;
        foreach (var (sr, order) in pictures) sr.Order = front ? ORDER_FRONT : order;
    }

    SpriteRenderer Picture(string name, int order, float z, Sprite sprite = null)
    {
        var sr = root.AddSprite(name, World.LitMaterial, order, sprite, shown: false);
        sr.Object.LocalZ = z;
        SunShafts.Block(sr.Object);
        pictures.Add((sr, order));
        return sr;
    }

    static Sprite[] Shapes(string prefix, int count) => [.. Enumerable.Range(0, count).Select(i => Tex.One($"{prefix}_{i}"))];

    /// <summary>Pixels from the middle of the view at which a cloud is just out of sight.</summary>
    static float Edge(SpriteRenderer sr, float halfW) => (sr.Sprite?.Bounds.W ?? 0) / 2 + halfW + MARGIN;

    /// <summary>A grey that lightning turns white.</summary>
    Color Shade(float grey, float flash, float alpha)
    {
        float c = Maths.Lerp(grey, 1, flash);
        return new(c, c, c, alpha * swap);
    }

    void Report(float dt, int seen)
    {
        simT += dt;
        if (simT < simNext) return;
        simNext += REPORT_GAP;
        int all = PLANES.Sum(kind => kind.Puffs), flying = scuds.Count(scud => scud.Flying);
        Log.Info(FormattableString.Invariant($"clouds={seen}/{all} deck={decks[^1].Y:F0} scud={flying}"));
    }
}
