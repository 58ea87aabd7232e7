namespace Tarnwel;

// How a pilot climbs out through the walker's cabin, and in again.
public sealed partial class AstroEscape
{
    /// <summary>Maximum pixels from a walker's middle forward to where its pilot steps off.</summary>
    const float STEP_OFF = 45;

    WalkerCabin cabin;
    SceneObject cabinRoot;
    SpriteRenderer[] cabinLayers;

    /// <summary>Kind of walker, colour and layer for which the cabin is drawn now.</summary>
    WalkerKind cabinKind;
    int cabinGlass, cabinLayer;
    bool cabinUnlit;

    /// <summary>Seconds since the pilot began to climb out, while the cabin is still closing behind him; −1 otherwise.</summary>
    float afterT = -1;

    /// <summary>Parent of the lid, the ladder and the climbing pilot.</summary>
    public SceneObject CabinPictures => cabinRoot;

    /// <summary>World x at which the pilot begins to climb in.</summary>
    float Foot => walker.X + cabin.Foot * walker.Face;

    /// <summary>
    /// Lets the first player's pilot climb out where the walker stands. If it looks at water or at the end of his way, it turns
    /// round: once over a strait he could wade on, and his walker couldn't follow.
    /// </summary>
    public static void ExitWalker(World w)
    {
        if (Of(seat: 0) == null && ParkedWalker.WalkerOf(seat: 0) is { } hero)
        {
            float ground = hero.X + STEP_OFF * hero.Facing;
            if (Water.Ashore(w.HoldX(ground), hero.X, keep: 0) != ground) hero.Facing = -hero.Facing;
        }
        if (ClimbOut(w, seat: 0, inHangar: false) is { } escape)
            Log.Info($"Космонавт: вылезает из шагохода в x={Whole(escape.walker.X)}");
    }

    public static void ExitInHangar(World w, int seat)
    {
        if (ClimbOut(w, seat, inHangar: true) is not { } escape) return;
        Log.Info($"Космонавт: вылезает из шагохода в ангаре, x={Whole(escape.walker.X)}");
        GameTrace.Ev(TRACE, $"вылез в ангаре x={Whole(escape.walker.X)}");
    }

    /// <summary>Lets a seat's pilot climb out; null if he is out already, or has no walker.</summary>
    static AstroEscape ClimbOut(World w, int seat, bool inHangar)
    {
        if (Of(seat) != null || ParkedWalker.WalkerOf(seat) is not { } hero || Astronaut.Of(seat) == null) return null;
        var escape = New(w, seat, Phase.Exit);
        escape.Park(hero.X, hero.Facing, inHangar);
        escape.A.Enter();
        escape.A.Place(hero.X, hero.Facing);
        return escape;
    }

    protected override void OnLate()
    {
        // He climbs from the next frame on, but sits in the open cabin already. It is drawn only now because the hangar has just
        // put the walker's picture, which the cabin follows, in front of the room.
        if (phase != Phase.Exit || t > 0 || !walker.Lives()) return;
        DressCabin();
        cabin.Exit(walker.Spot, t: 0, out _);
    }

    void Park(float x, int face, bool inHangar)
    {
        walker = ParkedWalker.Show(w, seat, x, face);
        walker.InHangar = inHangar;
    }

    void MakeCabin()
    {
        cabinRoot.Discard();
        cabinRoot = new("cabin", Object);
        (cabinKind, cabinGlass, cabinUnlit, cabinLayer) = (Kind, Glass, false, -1);
        cabin = Kind.NewCabin(cabinRoot, Glass);
        cabinLayers = cabinRoot.GetAll<SpriteRenderer>(inactiveToo: true);
    }

    /// <summary>
    /// Gives the cabin the light, the colour and the layer of the walker's picture, and hides both together: a pilot may leave
    /// the hangar while his cabin still closes.
    /// </summary>
    void DressCabin()
    {
        if (!walker.Lives()) return;
        cabinRoot.Active = walker.Sprite.Enabled;
        foreach (var sprite in cabinLayers) sprite.Color = walker.Sprite.Color;
        if (cabinUnlit != walker.InHangar)
        {
            cabinUnlit = walker.InHangar;
            var material = cabinUnlit ? World.UnlitMaterial : World.LitMaterial;
            foreach (var sprite in cabinLayers) sprite.Material = material;
        }
        if (cabinLayer == walker.Object.Layer) return;
        cabinLayer = walker.Object.Layer;
        SecretGuests.Layer(cabinRoot, cabinLayer);
        if (leftRoot.Lives()) SecretGuests.Layer(leftRoot, cabinLayer);
    }

    /// <summary>Lets ladders go in and canopies close while the pilot walks away.</summary>
    void FinishExits(float dt)
    {
        // The copy of the walker left behind stays until SpareWalker or SecretHangar shows the walker, in this frame or the next.
        if (leftCabin == null) leftRoot.Discard();
        else if (!leftCabin.AfterExit(leftSpot, leftT += dt)) leftCabin = null;
        if (afterT < 0) return;
        afterT += dt;
        if (!walker.Lives() || !cabin.AfterExit(walker.Spot, afterT)) afterT = -1;
    }

    void ExitStep()
    {
        if (cabin.Exit(walker.Spot, t, out float at))
        {
            if (!float.IsNaN(at)) A.Place(at, walker.Face);
            return;
        }
        afterT = t;
        Release(at, walker.Face);
        if (target == null) return;
        Go(Phase.ToTarget);
        A.WalkTo(target.X, target.X < at ? -1 : 1);
    }

    void GoToLadder()
    {
        seek = false;
        Go(Phase.ToLadder);
        WalkerInvite.Hide(ref veil, walker.Sprite);
        A.WalkTo(Foot, -walker.Face);
    }

    void Climb()
    {
        A.Hide();
        // A cabin that is still closing behind him opens again from the start.
        if (afterT >= 0) cabin.Hide(walker.Spot);
        afterT = -1;
        Go(Phase.Board);
        Log.Info("Космонавт: лезет в шагоход");
        // His own picture is gone from this frame on, so the cabin's takes over at once.
        BoardStep();
    }

    void BoardStep()
    {
        if (cabin.Board(walker.Spot, t)) return;
        Go(Phase.Stow);
        StowStep();
    }

    void StowStep()
    {
        if (cabin.AfterBoard(walker.Spot, t)) return;
        cabin.Hide(walker.Spot);
        ParkedWalker.Hide(seat);
        A.Board(walker.X, walker.Face);
        // From here on he may leave the place where the game began.
        w.IntroWall = false;
        Log.Info("Космонавт: в шагоходе, едешь дальше");
        if (w.StatsHere) GameStats.Mark("walker_in");
        GameTrace.Ev(TRACE, $"сел в шагоход x={Whole(walker.X)}");
        Object.Discard();
    }
}
