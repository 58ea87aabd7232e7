namespace Tarnwel;

/// <summary>
/// How a pilot gets out of a kind of walker and in again. Each method with a t is a step, called in every frame: it draws what is
/// seen t seconds after the step began (AfterExit: after Exit began). A step that returns a bool is over when it returns false.
/// </summary>
public abstract class WalkerCabin(int glass)
{
    /// <summary>Index of the player's colour in <see cref="Seat.GLASS"/>.</summary>
    protected readonly int glass = glass;

    /// <summary>The walker's picture, its place and its facing.</summary>
    /// <param name="inHangar">True where no snow lies.</param>
    public readonly struct Spot(SpriteRenderer picture, float x, int face, bool inHangar = false)
    {
        public readonly SpriteRenderer Picture = picture;
        public readonly float X = x;
        public readonly int Face = Maths.Side(face);

        /// <summary>Returns the place of a pilot who climbs here: never lower than the snow lets him sink.</summary>
        public Vector2 OnSnow(Vector2 at) => inHangar ? at : at with { Y = Math.Max(at.Y, Astronaut.SnowHeight(at.X)) };
    }

    /// <summary>Seconds until the pilot is out.</summary>
    public abstract float ExitTime { get; }

    /// <summary>Pixels in front of the walker at which the pilot stands once he is out.</summary>
    public abstract float ExitForward { get; }

    /// <summary>Seconds until the pilot sits in the cabin.</summary>
    public abstract float BoardTime { get; }

    /// <summary>Pixels in front of the walker at which the pilot begins to climb in.</summary>
    public abstract float Foot { get; }

    /// <summary>Draws the cabin as it gets ready for a pilot who is about to leave. Called only when he leaves for a titan.</summary>
    public virtual void Prepare(Spot s, float t) { }

    /// <summary>
    /// Draws the pilot getting out, and gives his world x; NaN while he isn't seen. The call that returns false must give the
    /// place where he stands from then on.
    /// </summary>
    public abstract bool Exit(Spot s, float t, out float at);

    /// <summary>
    /// Draws the cabin as it closes behind a pilot who has left. The call that returns false must leave the cabin as
    /// <see cref="Hide"/> does.
    /// </summary>
    public virtual bool AfterExit(Spot s, float t) => false;

    /// <summary>Draws the cabin as it gets ready for a pilot who is coming. Called only when he comes from a titan.</summary>
    public virtual void Await(Spot s, float t) { }

    /// <summary>Draws the pilot getting in.</summary>
    public abstract bool Board(Spot s, float t);

    /// <summary>Draws the cabin as it closes over its pilot.</summary>
    public virtual bool AfterBoard(Spot s, float t) => false;

    /// <summary>Hides the cabin's own pictures, and shows the walker's at rest, with the cabin closed.</summary>
    public abstract void Hide(Spot s);

    /// <summary>Makes a picture of the cabin's own, hidden at first.</summary>
    public static SpriteRenderer Layer(SceneObject root, string name) => root.AddSprite(name, World.LitMaterial, shown: false);

    /// <summary>Shows a layer at a place in the world.</summary>
    protected static void Put(SpriteRenderer layer, Sprite sprite, Vector2 at, bool mirrored, int order)
    {
        (layer.Enabled, layer.Sprite, layer.FlipX, layer.Order) = (true, sprite, mirrored, order);
        layer.Object.Position = at;
    }

    protected static void Off(params ReadOnlySpan<Component> layers)
    {
        foreach (var layer in layers)
            if (layer.Lives()) layer.Enabled = false;
    }

    protected static void ShowBody(Spot s, Sprite sprite, bool mirrored)
    {
        if (s.Picture.Lives()) (s.Picture.Sprite, s.Picture.FlipX) = (sprite, mirrored);
    }
}
