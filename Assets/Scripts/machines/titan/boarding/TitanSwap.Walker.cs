namespace Tarnwel;

// The walker's pictures: the empty one that stands in a scene, its cabin, and the doll that stands in for it.
public sealed partial class TitanSwap
{
    /// <summary>The doll's pixels per second.</summary>
    const float HERO_SPEED = 70;

    SceneObject heroRoot, cabinRoot;

    /// <summary>The empty walker's picture in a scene. While it goes by itself, the walker shows its own.</summary>
    SpriteRenderer heroBoard;
    WalkerCabin cabin;

    /// <summary>The empty walker's picture, with the cabin shut.</summary>
    Sprite parked;

    /// <summary>Stands in for the walker on a test stand that plays by itself; null while there is a real one.</summary>
    WholeBody doll;

    public SpriteRenderer HeroBoard => heroBoard;

    /// <summary>Parent of the lid, the ladder and the climbing pilot.</summary>
    public SceneObject CabinPictures => cabinRoot;

    WalkerKind Kind => Walker?.Kind ?? WalkerKind.Legs;

    /// <summary>Number of the player's colour, in which the cabin's glass and the pilot's helmet are painted.</summary>
    int Glass => Seat.All[Walker?.SeatNo ?? 0].Glass;
    WalkerCabin.Spot CabinSpot => new(heroBoard, heroX, -side);

    /// <summary>
    /// Binds another walker. Returns false while the titan is in use, and for a walker that is bound already or gone.
    /// </summary>
    public bool SetWalker(Protagonist p)
    {
        if (!p.Lives() || p == Walker || !InHero) return false;
        (Walker, autoOn) = (p, false);
        PackSaddle.Register(heroBoard, p);
        Dress();
        FollowWalker();
        return true;
    }

    /// <summary>Fills the list with the pictures of the empty walker while it goes by itself.</summary>
    public void WalkerLayers(List<SpriteRenderer> into)
    {
        into.Clear();
        if (autoOn && Walker.Lives()) Walker.VisibleLayers(into);
    }

    void MakeWalker()
    {
        heroRoot = new("walker", root);
        heroBoard = heroRoot.AddSprite("hero_board", World.LitMaterial, Protagonist.ORDER_WORLD, shown: false);
        if (Walker != null) PackSaddle.Register(heroBoard, Walker);
        else
        {
            doll = new(heroRoot, World.LitMaterial, Protagonist.ORDER_WORLD, Kind.Sheet);
            doll.Paint(Glass);
            doll.Face(-1);
        }
        Dress();
        PlaceHero();
    }

    /// <summary>
    /// Dresses the scene's figures. Called for every scene, because the pilot may have changed his walker or his colour.
    /// </summary>
    void Dress()
    {
        parked = GlassPaint.Frame(Kind.Sheet.Board, 0, Glass);
        cabinRoot?.Discard();
        cabinRoot = new("walker_cabin", root);
        cabin = Kind.NewCabin(cabinRoot, Glass);
    }

    void PlaceHero() => heroRoot.Position = new(heroX, 0);

    void FollowWalker()
    {
        if (Walker != null) heroX = Walker.X;
        PlaceHero();
    }

    /// <summary>Shows the walker itself, or else its flat empty picture.</summary>
    void ShowWalker(bool body)
    {
        heroBoard.Enabled = !body;
        Walker?.ShowBody(body);
        doll?.SetVisible(body);
        if (body) doll?.Idle(WorldTime.Now);
    }

    /// <summary>Turns the empty walker's flat picture to this side, with the cabin shut. Doesn't make it visible.</summary>
    void FaceEmptyWalker(int face) =>
        (heroBoard.Sprite, heroBoard.FlipX) = (parked, face * Kind.Sheet.BoardFace < 0);

    void ShowEmptyWalker(int face)
    {
        ShowWalker(body: false);
        FaceEmptyWalker(face);
    }

    void DriveDoll(float dt, float axis)
    {
        if (axis == 0) doll.Idle(WorldTime.Now);
        else WalkDoll(Math.Clamp(heroX + HERO_SPEED * axis * dt, lo, hi), Maths.Side(axis), dt);
    }

    /// <summary>Moves the doll to the spot; returns true once it is there.</summary>
    bool DollToSpot(float dt)
    {
        if (heroX != SpotX)
        {
            WalkDoll(Maths.Toward(heroX, SpotX, HERO_SPEED * dt), Maths.Side(SpotX - heroX), dt);
            return false;
        }
        doll.Face(-side);
        doll.Idle(WorldTime.Now);
        return true;
    }

    void WalkDoll(float to, int face, float dt)
    {
        heroX = to;
        doll.Face(face);
        doll.Walk(dt, fps: doll.WalkLen * HERO_SPEED / doll.Sheet.Stride, clock: WorldTime.Now);
        PlaceHero();
    }
}
